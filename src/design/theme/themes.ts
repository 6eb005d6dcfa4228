import type { ValueOf } from '../../core/model/types';
import { MIDNIGHT_THEME_INSTANCE, ORIGINAL_THEME_INSTANCE, type ThemeColors } from './colors';

/** The value is what is stored as the chosen theme. */
export const Themes = {
  ORIGINAL_THEME: 'ORIGINAL_THEME',
  MIDNIGHT_THEME: 'MIDNIGHT_THEME',
} as const;
export type Themes = ValueOf<typeof Themes>;

/** The choice to follow the system, offered next to the theme names. */
export const AutoTheme = { AUTO: 'auto' } as const;

/** The system's colour schemes. */
export const AppearanceThemes = { LIGHT: 'light', DARK: 'dark' } as const;
export type AppearanceThemes = ValueOf<typeof AppearanceThemes>;

export interface AppTheme {
  name: Themes;
  colors: ThemeColors;
}

export const ORIGINAL_THEME = (): ThemeColors => ORIGINAL_THEME_INSTANCE;
export const MIDNIGHT_THEME = (): ThemeColors => MIDNIGHT_THEME_INSTANCE;

/** In the order in which the theme settings list them. */
export const THEMES: Readonly<Record<Themes, () => ThemeColors>> = {
  ORIGINAL_THEME,
  MIDNIGHT_THEME,
};

export const getTheme = (name: Themes): AppTheme => ({ name, colors: THEMES[name]() });

export const DEFAULT_THEME = getTheme(Themes.ORIGINAL_THEME);
export const DEFAULT_DARK_THEME = getTheme(Themes.MIDNIGHT_THEME);

export const isDarkTheme = (name: Themes) => name === Themes.MIDNIGHT_THEME;

export const transpileAppearanceThemeToMobileTheme = (scheme?: string | null): Themes =>
  scheme === AppearanceThemes.DARK ? Themes.MIDNIGHT_THEME : Themes.ORIGINAL_THEME;
