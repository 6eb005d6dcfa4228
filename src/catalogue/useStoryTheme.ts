import { useMemo, useState } from 'react';
import { useTheme } from '../design/hooks/useTheme';
import type { ThemeContextValue } from '../design/theme/ThemeContext';
import { type AppTheme, DEFAULT_THEME, Themes, THEMES } from '../design/theme/themes';

const getTheme = (name: Themes): AppTheme =>
  name in THEMES ? { name, colors: THEMES[name]() } : DEFAULT_THEME;

/** The app's theme until it is flipped. Never stored, and nothing in a story can change it. */
export const useStoryTheme = () => {
  const { name: appThemeName } = useTheme().theme;
  const [flippedName, setFlippedName] = useState<Themes>();
  const name = flippedName ?? appThemeName;
  const value = useMemo<ThemeContextValue>(
    () => ({ theme: getTheme(name), setTheme: () => {} }),
    [name],
  );
  const flip = () =>
    setFlippedName(name === Themes.ORIGINAL_THEME ? Themes.MIDNIGHT_THEME : Themes.ORIGINAL_THEME);
  return { value, flip };
};
