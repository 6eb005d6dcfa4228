import { setFocusRing } from './focusRing';
import { setAppearance } from './setAppearance';
import type { AppTheme } from './themes';

/** The page behind the app, its scroll bars, field controls and focus ring follow the theme. */
export const syncPageTheme = ({ name, colors }: AppTheme) => {
  setAppearance(name);
  setFocusRing(colors);
  document.body.style.backgroundColor = colors['primary-background'];
};
