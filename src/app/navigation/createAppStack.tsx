import type { NavigationState, ParamListBase } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { type ComponentProps, type ReactNode, useLayoutEffect, useRef } from 'react';
import { holdPresses } from '../../core/platform/holdPresses';
import { guardedPageLayout } from './guardedPageLayout';

interface StackLayoutProps {
  state: NavigationState;
  children: ReactNode;
}

/** A screen that comes to the front takes no press at first: it may be meant for the one before. */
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

const screenOptions: StackNavigationOptions = { headerShown: false, cardStyle: { flex: 1 } };

/** A stack of the app's pages. All stacks are made here, for what every one of them needs. */
export const createAppStack = <Params extends ParamListBase>() => {
  const Stack = createStackNavigator<Params>();
  const Navigator = (props: ComponentProps<typeof Stack.Navigator>) => (
    <Stack.Navigator
      layout={({ state, children }) => <StackLayout state={state}>{children}</StackLayout>}
      screenLayout={guardedPageLayout}
      screenOptions={screenOptions}
      {...props}
    />
  );
  return { ...Stack, Navigator };
};
