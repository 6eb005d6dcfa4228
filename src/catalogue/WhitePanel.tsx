import type { ReactNode } from 'react';
import { Flex } from '../design/layout/Flex';
import { ThemeContext } from '../design/theme/ThemeContext';
import { DEFAULT_THEME } from '../design/theme/themes';

const LIGHT = { theme: DEFAULT_THEME, setTheme: () => {} };
const white = { backgroundColor: 'white' };

/** White in both themes, and so are its texts dark in both. */
export const WhitePanel = ({ children }: { children: ReactNode }) => (
  <Flex padding={12} style={white} width="Fill">
    <ThemeContext value={LIGHT}>{children}</ThemeContext>
  </Flex>
);
