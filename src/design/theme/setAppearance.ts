import { Appearance } from 'react-native';
import { AppearanceThemes, isDarkTheme, type Themes } from './themes';

/** Sets the colour scheme of the system's own parts of the app, such as its dialogs. */
export const setAppearance = (name: Themes) =>
  Appearance.setColorScheme(isDarkTheme(name) ? AppearanceThemes.DARK : AppearanceThemes.LIGHT);
