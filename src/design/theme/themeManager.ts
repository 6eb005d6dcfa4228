import { StatusBar } from 'react-native';

import { getThemeName, setThemeName } from '../../services/secureStorage';
import { getBarStyleFromBgColor } from './getBarStyleFromBgColor';
import { DEFAULT_DARK_THEME, DEFAULT_THEME, THEMES, type AppTheme, type Themes } from './themes';

const isThemeName = (name: string): name is Themes => Object.keys(THEMES).includes(name);

/** The theme to start with. Whoever stored a name that no longer exists gets the dark one. */
export const loadTheme = async (): Promise<AppTheme> => {
  const name = await getThemeName();
  if (!name) {
    return DEFAULT_THEME;
  }
  return isThemeName(name) ? { name, colors: THEMES[name]() } : DEFAULT_DARK_THEME;
};

/** Stores the choice first; the caller hands the result to `setTheme`. */
export const changeTheme = async (name: Themes): Promise<AppTheme> => {
  await setThemeName(name);
  const colors = THEMES[name]();
  StatusBar.setBarStyle(getBarStyleFromBgColor(colors['secondary-background']));
  return { name, colors };
};
