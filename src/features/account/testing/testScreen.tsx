/*
 * Renders one element as the only screen of a stack, inside a safe area and a navigation
 * container, so that navigation hooks and insets work under test.
 */
import 'react-native-gesture-handler/jestSetup';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

const Stack = createStackNavigator();
/**
 * Without initial metrics the provider waits for a native measurement before it renders its
 * children, and under test none comes.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

const InStack = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Screen">{() => children}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  </SafeAreaProvider>
);

/** For tests: one screen with its header. */
export const showScreen = (content: ReactElement) => render(content, { wrapper: InStack });
