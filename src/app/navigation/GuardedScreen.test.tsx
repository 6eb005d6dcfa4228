/*
 * Checks that a guarded page never leaves its user stuck, both as a plain page and as a slide-up
 * one. `open` renders a small navigator with the real layouts over a bare Redux store, goes to the
 * route, and returns the store with the types of the actions it has received. The tests then
 * change the store or the shared `title` to make the page wait, fail or recover.
 */
import 'react-native-gesture-handler/jestSetup';
import '../../core/texts';
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { HomeTabsStackRoutes, PrivateStackRoutes } from '../../core/navigation/routes';
import { REPEAT_FAILED_LOADS, type UserRecordsState } from '../../core/store/userRecords';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { NoInsets } from '../../design/testing/NoInsets';
import { CrashReportService } from '../../services/trackers/CrashReportService';
import { guardedPageLayout } from './guardedPageLayout';
import { modalScreenOptions } from './screenOptions';
import { slideUpLayout } from './slideUpLayout';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();

/** Of a record that is not what it should be. */
let title: unknown;

/**
 * Draws `title` in the header and in the body. A text works; an object makes React throw while
 * rendering, which is how the second test breaks the page.
 */
const Screen = () => {
  useScreenHeader({ title: title as string });
  return <Text>{title as string}</Text>;
};
const Home = () => <Text>Home</Text>;

const ALL: UserRecordsState = { profile: true, watchlists: true };

const open = (route: string, userRecords = ALL) => {
  const types: string[] = [];
  // The only action that changes this state is `SET`, which replaces whole top-level keys. Others
  // just leave their type in `types`.
  const store = createStore((state: object = { userRecords }, { type, payload }: any) => {
    types.push(type);
    return type === 'SET' ? { ...state, ...payload } : state;
  });
  render(
    <Provider store={store}>
      <NoInsets>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenLayout={guardedPageLayout} screenOptions={{ animation: 'none' }}>
            <Stack.Screen component={Home} name="HOME" />
            <Stack.Screen component={Screen} name={HomeTabsStackRoutes.EditProfile} />
            <Stack.Group screenLayout={slideUpLayout} screenOptions={modalScreenOptions}>
              <Stack.Screen component={Screen} name={PrivateStackRoutes.WatchlistsStructure} />
            </Stack.Group>
          </Stack.Navigator>
        </NavigationContainer>
      </NoInsets>
    </Provider>,
  );
  act(() => navigation.navigate(route));
  return { store, types };
};

/**
 * Route, the record it needs, and the accessible name of its way back, which differs between the
 * two layouts.
 */
const routes = [
  [HomeTabsStackRoutes.EditProfile, 'profile', 'Back'],
  [PrivateStackRoutes.WatchlistsStructure, 'watchlists', 'Done'],
] as const;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each(routes)('%s waits for the %s, and leads back meanwhile', (route, kind, back) => {
  title = 'There';
  const { store, types } = open(route, { ...ALL, [kind]: undefined });
  expect(screen.queryByText('There')).toBeNull();
  expect(screen.queryByText('Reload')).toBeNull();
  // A failed load is what turns the silent wait into an offer to reload.
  act(() => void store.dispatch({ type: 'SET', payload: { failedLoads: { [kind]: 'failed' } } }));
  fireEvent.press(screen.getByText('Reload'));
  expect(types.at(-1)).toBe(REPEAT_FAILED_LOADS);
  expect(screen.getByRole('button', { name: back })).toBeTruthy();
  act(() => void store.dispatch({ type: 'SET', payload: { userRecords: ALL } }));
  // `getAllByText`, since the title may be found in both header and body, and `getByText` throws
  // on two matches.
  expect(screen.getAllByText('There')).not.toHaveLength(0);
});

it.each(routes)('%s reports that it cannot be drawn, and leads back', (route, _, back) => {
  jest.spyOn(console, 'error').mockImplementation();
  const report = jest.spyOn(CrashReportService, 'sendCrashReport');
  title = { text: 'There' };
  open(route);
  expect(report).toHaveBeenCalled();
  title = 'There';
  fireEvent.press(screen.getByText('Reload'));
  expect(screen.getAllByText('There')).not.toHaveLength(0);

  // Broken again and opened anew, so that this time the way back is pressed on the notice and not
  // on a recovered page.
  title = { text: 'There' };
  act(() => navigation.goBack());
  act(() => navigation.navigate(route));
  fireEvent.press(screen.getByRole('button', { name: back }));
  // Runs what the press has left on the fake clock before the route is read.
  act(() => jest.runAllTimers());
  expect(navigation.getCurrentRoute()?.name).toBe('HOME');
});
