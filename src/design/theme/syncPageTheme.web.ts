import { setAppearance } from './setAppearance';
import type { AppTheme } from './themes';

/** The page behind the app, its scroll bars and field controls follow the theme. */
export const syncPageTheme = ({ name, colors }: AppTheme) => {
  setAppearance(name);
  document.body.style.backgroundColor = colors['primary-background'];
};
