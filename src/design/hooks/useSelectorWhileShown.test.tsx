import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { TabsContainer } from '../tabs/TabsContainer';
import { useSelectorWhileShown } from './useSelectorWhileShown';

const tabs = ['A', 'B', 'C'].map(key => ({ key, title: key }));

const Page = ({ name }: { name: string }) => (
  <Text testID="page">{name + useSelectorWhileShown(String)}</Text>
);

const read = () =>
  screen
    .getAllByTestId('page', { includeHiddenElements: true })
    .map(({ props }) => props.children)
    .join(' ');

afterEach(() => jest.useRealTimers());

it('follows the store only where somebody can see it', () => {
  jest.useFakeTimers();
  const store = createStore((quotes: number = -1) => quotes + 1);
  const quote = () => act(() => void store.dispatch({ type: 'QUOTE' }));
  let isFocused = true;
  const listeners: (() => void)[] = [];
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_: string, listener: () => void) => {
      listeners.push(listener);
      return () => {};
    },
  };
  const setFocused = (value: boolean) => {
    isFocused = value;
    act(() => listeners.forEach(listener => listener()));
  };
  render(
    <Provider store={store}>
      <NavigationContext value={navigation as never}>
        <TabsContainer renderScene={key => <Page name={key} />} tabs={tabs} />
      </NavigationContext>
    </Provider>,
  );
  act(() => jest.runOnlyPendingTimers());
  quote();
  expect(read()).toBe('A1 B0 C0');

  fireEvent(screen.UNSAFE_getByType(TabView), 'swipeStart');
  expect(read()).toMatch('A1 B1');
  quote();
  expect(read()).toMatch('A2 B2');
  fireEvent(screen.UNSAFE_getByType(TabView), 'swipeEnd');
  quote();
  expect(read()).toMatch('A3 B2');

  setFocused(false);
  quote();
  expect(read()).toMatch('A3');
  setFocused(true);
  expect(read()).toMatch('A4');
});
