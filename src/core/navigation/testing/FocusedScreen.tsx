import { NavigationContext } from '@react-navigation/native';
import type { ContextType, ReactNode } from 'react';

export const focusedNavigation = {
  isFocused: () => true,
  addListener: () => () => undefined,
  navigate: jest.fn(),
};

/** For tests: its children are on a screen that the user sees. */
export const FocusedScreen = ({ children }: { children: ReactNode }) => (
  <NavigationContext.Provider
    value={focusedNavigation as unknown as ContextType<typeof NavigationContext>}
  >
    {children}
  </NavigationContext.Provider>
);
