import { StatusBar } from 'react-native';
import { getThemeName, setThemeName } from '../../services/storage/secureStorage';
import { getBarStyleFromBgColor } from './getBarStyleFromBgColor';
import { syncPageTheme } from './syncPageTheme';
import {
  type AppTheme,
  DEFAULT_DARK_THEME,
  DEFAULT_THEME,
  getTheme,
  type Themes,
  THEMES,
} from './themes';

const isThemeName = (name: string): name is Themes => Object.keys(THEMES).includes(name);

/** A name that no longer exists gives the dark theme. */
const getStoredTheme = (name: string): AppTheme =>
  isThemeName(name) ? getTheme(name) : DEFAULT_DARK_THEME;

export const loadTheme = async (): Promise<AppTheme> => {
  const name = await getThemeName();
  const theme = name ? getStoredTheme(name) : DEFAULT_THEME;
  syncPageTheme(theme);
  return theme;
};

/** Stores the choice first; the caller hands the result to `setTheme`. */
export const changeTheme = async (name: Themes): Promise<AppTheme> => {
  await setThemeName(name);
  const theme = getTheme(name);
  StatusBar.setBarStyle(getBarStyleFromBgColor(theme.colors['secondary-background']));
  syncPageTheme(theme);
  return theme;
};
