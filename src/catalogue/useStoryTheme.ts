import { useMemo, useState } from 'react';
import { useTheme } from '../design/hooks/useTheme';
import type { ThemeContextValue } from '../design/theme/ThemeContext';
import { DEFAULT_THEME, getTheme, Themes, THEMES } from '../design/theme/themes';

/** The app's theme until it is flipped. Never stored, and nothing in a story can change it. */
export const useStoryTheme = () => {
  const { name: appThemeName } = useTheme().theme;
  const [flippedName, setFlippedName] = useState<Themes>();
  const name = flippedName ?? appThemeName;
  const value = useMemo<ThemeContextValue>(
    () => ({ theme: name in THEMES ? getTheme(name) : DEFAULT_THEME, setTheme: () => {} }),
    [name],
  );
  const flip = () =>
    setFlippedName(name === Themes.ORIGINAL_THEME ? Themes.MIDNIGHT_THEME : Themes.ORIGINAL_THEME);
  return { value, flip };
};
