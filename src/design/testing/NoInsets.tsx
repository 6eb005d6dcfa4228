import type { ReactNode } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const insets = { top: 0, right: 0, bottom: 0, left: 0 };

/** For tests: a window of which the system covers nothing. */
export const NoInsets = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>
);
