import type { NavigationState } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { holdPresses } from '../../core/platform/holdPresses';

interface StackLayoutProps {
  state: NavigationState;
  children: ReactNode;
}

const StackLayout = ({ state, children }: StackLayoutProps) => {
  const { key } = state.routes[state.index];
  const shownKey = useRef(key);
  // Before the screen is drawn: no press may begin on it and end on the cover.
  useLayoutEffect(() => {
    if (shownKey.current === key) return undefined;
    shownKey.current = key;
    return holdPresses();
  }, [key]);
  return children;
};

/** The `layout` of every stack: a screen that comes to the front takes no press at first. */
export const stackLayout = ({ state, children }: StackLayoutProps) => (
  <StackLayout state={state}>{children}</StackLayout>
);
