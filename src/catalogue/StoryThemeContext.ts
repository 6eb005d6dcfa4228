import { createContext } from 'react';
import type { ThemeContextValue } from '../design/theme/ThemeContext';
import { DEFAULT_THEME } from '../design/theme/themes';

/** The theme of the stories alone: the viewer around them keeps that of the app. */
export const StoryThemeContext = createContext<ThemeContextValue>({
  theme: DEFAULT_THEME,
  setTheme: () => {},
});
