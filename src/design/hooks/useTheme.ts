import { useContext } from 'react';
import { weakMapMemoize } from 'reselect';
import type { ThemeColors } from '../theme/colors';
import { ThemeContext } from '../theme/ThemeContext';
import type { AppTheme } from '../theme/themes';

type StyleFactory<Styles> = (colors: ThemeColors) => Styles;

const NO_STYLES = {};

/** Every label of every live table asks for its styles, so each factory runs once a theme. */
const getThemeStyles = weakMapMemoize(
  <Styles>(factory: StyleFactory<Styles>, colors: ThemeColors): Styles => factory(colors),
);

/** The current theme, and the factory's styles in its colours. */
export function useTheme(): { styles: Record<string, never>; theme: AppTheme };
export function useTheme<Styles>(factory: StyleFactory<Styles>): {
  styles: Styles;
  theme: AppTheme;
};
export function useTheme<Styles>(factory?: StyleFactory<Styles>) {
  const { theme } = useContext(ThemeContext);
  return { styles: factory ? getThemeStyles(factory, theme.colors) : NO_STYLES, theme };
}
