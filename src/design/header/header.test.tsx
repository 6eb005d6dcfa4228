import 'react-native-gesture-handler/jestSetup';
import '../../core/texts';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { useScreenHeader } from './ScreenHeader';
import type { TopNavigationProps } from './TopNavigation';

const Stack = createStackNavigator();

const renderScreens = (first: TopNavigationProps, second: TopNavigationProps) => {
  const First = ({ navigation }: { navigation: { navigate: (name: string) => void } }) => {
    const [count, setCount] = useState(0);
    useScreenHeader({ ...first, subtitle: `count ${count}` }, [count > 1]);
    return (
      <>
        <Text onPress={() => navigation.navigate('SECOND')}>go on</Text>
        <Text onPress={() => setCount(count + 1)}>add</Text>
      </>
    );
  };
  const Second = () => {
    useScreenHeader(second);
    return <Text>second screen</Text>;
  };
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen component={First} name="FIRST" />
        <Stack.Screen component={Second} name="SECOND" />
      </Stack.Navigator>
    </NavigationContainer>,
  );
};

it('goes back from a pushed screen, then calls its handler', () => {
  const leave = jest.fn();
  renderScreens({ title: 'First' }, { title: 'Second', onBackPress: leave });
  expect(screen.queryByLabelText('Back')).toBeNull();
  fireEvent.press(screen.getByText('go on'));
  fireEvent.press(screen.getByLabelText('Back'));
  expect(leave).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('second screen')).toBeNull();
});

it('leaves all to the handler on a first screen, and keeps the list of icons as it is', () => {
  const openList = jest.fn();
  const leftIcons = [{ iconName: 'faRegularBell', onPress: jest.fn() }] as const;
  renderScreens({ onBackPress: openList, backIcon: 'faRegularListUl', leftIcons }, {});
  fireEvent.press(screen.getByLabelText('list ul'));
  expect(openList).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText('add'));
  expect(screen.getAllByLabelText('list ul')).toHaveLength(1);
  expect(leftIcons).toHaveLength(1);
});

it('brings new properties to the header with the watched values alone', () => {
  renderScreens({ title: 'First' }, {});
  fireEvent.press(screen.getByText('add'));
  screen.getByText('count 0');
  fireEvent.press(screen.getByText('add'));
  screen.getByText('count 2');
});
