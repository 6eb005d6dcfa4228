import { AppearanceThemes, isDarkTheme, type Themes } from './themes';

/** Scroll bars and field controls take the page's colour scheme. */
export const setAppearance = (name: Themes) => {
  document.documentElement.style.colorScheme = isDarkTheme(name)
    ? AppearanceThemes.DARK
    : AppearanceThemes.LIGHT;
};
