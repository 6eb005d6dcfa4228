/*
 * Checks what the alert screens show and which actions their switches send. Tests of whole screens
 * go through start, which builds a store from three reducers, opens the alerts screen in a stack
 * and records the action types. Nothing answers a request there, so a test plays the service by
 * sending the success action itself. The single components at the end are rendered from props,
 * without a store.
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
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import type { AlertDevice, AlertRecord } from '../../core/model/alerts';
import type { StoreAction } from '../../core/store/createAction';
import type { UlmDataRow } from '../../data/engine/dataItems';
import {
  securityAnalysisActionCreators,
  securityAnalysisReducer,
} from '../security/securityAnalysisSlice';
import { watchlistsReducer } from '../watchlists/watchlistsSlice';
import { alertsActionCreators, alertsReducer, type AlertsState, initialState } from './alertsSlice';
import { DataNotificationBody } from './priceAlert/DataNotificationBody';
import { SecurityNotificationMenu } from './priceAlert/SecurityNotificationMenu';
import { getWatchlistAlerts } from './security/getWatchlistAlerts';
import { SecurityNotifications } from './security/SecurityNotifications';
import { WatchlistNotifications } from './security/WatchlistNotifications';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();
const Nothing = () => null;

const phone = { id: 'phone', current: true } as AlertDevice;
/**
 * Only the enabled flag differs between rows, so the same alert serves for switching on and
 * switching off.
 */
const releases = (enabled: boolean): AlertRecord => ({
  id: 'releases',
  type: 'security_press_releases',
  entityId: 'eq-aaaaaa',
  enabled,
});
const price: AlertRecord = {
  id: 'price',
  type: 'security_data',
  entityId: 'eq-aaaaaa',
  dataType: 'price',
  operator: 'gt',
  targetValue: 1250,
  frequency: 'once',
  enabled: true,
  entityName: 'AAA',
  entityData: { currency: 'EUR' },
};

/**
 * The id serves both as the row's key and as its tickerULX, so the row describes the same security
 * in both places.
 */
const showQuote = (id: string, ticker: string) =>
  securityAnalysisActionCreators.updateQuoteboxData([
    {
      id,
      ticker: { tickerULX: id, value: ticker },
      category: { value: 'Equity' },
      lastDate: { isLive: true },
    } as unknown as UlmDataRow,
  ]);

/** The alerts of AAA, over a store without epics. */
const start = (alerts: Partial<AlertsState>) => {
  // Holds the types in the order in which they reach the alerts reducer, so a test can check the
  // sequence as well as the content.
  const types: string[] = [];
  const store = createStore(
    combineReducers({
      // The seed enters as the default state: createStore first calls the reducer with undefined,
      // and later calls pass the state on.
      alerts: (state = { ...initialState, ...alerts }, action: StoreAction) => {
        types.push(action.type);
        return alertsReducer(state, action as never);
      },
      securityAnalysis: securityAnalysisReducer,
      watchlists: watchlistsReducer,
    }),
  );
  const send = (action: StoreAction) => act(() => void store.dispatch(action as never));
  // The quote has to be there before the alerts screen opens, as it tells which security the page
  // is about.
  send(showQuote('eq-aaaaaa', 'AAA'));
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen component={Nothing} name="PAGE" />
          <Stack.Screen component={SecurityNotifications} name="ALERTS" />
          <Stack.Screen component={SecurityNotificationMenu} name="MENU" />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // PAGE stays below ALERTS in the stack, so a screen that closes too much would land there.
  act(() => navigation.navigate('ALERTS'));
  // Drops what the setup sent. The array is emptied in place because the reducer goes on pushing
  // into this very one.
  types.length = 0;
  return { types, send };
};

// The fixed time makes ages exact: from March 5 to March 8, both at noon, is the "3 d" expected
// below.
beforeEach(() => jest.useFakeTimers({ now: Date.parse('2024-03-08T12:00:00Z') }));
afterEach(() => jest.useRealTimers());

const REGISTER = 'REGISTER_CURRENT_DEVICE_REQUEST';
const CREATE = 'CREATE_ALERT_REQUEST';
const TOGGLE = 'TOGGLE_ALERT_REQUEST';

// Each row gives a name, the seeded state and the action types in order. An empty list means that
// the press sent nothing at all; CREATE before REGISTER would fail, since arrays are compared
// place by place.
it.each<[string, Partial<AlertsState>, string[]]>([
  ['registers this phone before it creates an alert', {}, [REGISTER, CREATE]],
  ['registers it before it switches one on', { alerts: [releases(false)] }, [REGISTER, TOGGLE]],
  ['never registers to switch off', { alerts: [releases(true)] }, [TOGGLE]],
  ['registers no second time', { devices: [phone] }, [CREATE]],
  ['waits for a running change', { loading: true }, []],
  ['waits until this phone has been looked up', { loadingCurrentDevice: true }, []],
])('the switch %s', (_, state, expected) => {
  const { types } = start(state);
  fireEvent.press(screen.getByRole('switch', { name: 'Press Releases' }));
  expect(types).toEqual(expected);
});

it("keeps to its security's price alerts when another page takes the quotes over", () => {
  const { send } = start({
    alerts: [
      price,
      { ...price, id: 'ratio', dataType: 'price_per_earnings', targetValue: 20 },
      { ...price, id: 'other', entityId: 'eq-bbbbbb', targetValue: 30 },
    ],
  });
  // The two actions imitate another page: it lets go of the quotes of AAA, then fills the same
  // slice with those of BBB.
  send(securityAnalysisActionCreators.unsubscribeQuoteboxData());
  send(showQuote('eq-bbbbbb', 'BBB'));
  expect(screen.getByText('AAA Notifications')).toBeTruthy();
  // The pattern matches lines that begin with "Above". The price alert of eq-bbbbbb, with the
  // target 30, must not add a second one.
  expect(screen.getAllByText(/^Above/)).toEqual([screen.getByText('Above 1,250.00 EUR')]);
});

it('closes the menu of an alert that has gone, and nothing below it', () => {
  const { send } = start({ alerts: [price] });
  act(() => navigation.navigate('MENU', { alert: price }));
  expect(screen.getByText('AAA Alert')).toBeTruthy();
  send(alertsActionCreators.getAlertsSuccess([]));
  // Gives the closing time to finish and a second one time to show: going back twice would end at
  // PAGE instead of ALERTS.
  act(() => jest.advanceTimersByTime(2000));
  expect(navigation.getCurrentRoute()?.name).toBe('ALERTS');
});

const matchedAt = '2024-03-05T12:00:00Z';
// The fields are laid over the price alert, which is enabled, runs once and has the target 1250.
// The last trigger appears only in the row that is both stopped and "once"; the enabled row and
// the daily one have a matchedAt as well, yet leave it out. The P/E line carries no currency
// although the record has EUR.
it.each<[Partial<AlertRecord>, string]>([
  [{ matchedAt }, 'Active • Once'],
  [{ enabled: false }, 'Stopped • Once'],
  [{ enabled: false, matchedAt }, 'Stopped • Last Triggered: 3 d • Once'],
  [{ enabled: false, matchedAt, frequency: 'every_day' }, 'Stopped • Each day'],
  [{ dataType: 'price_per_earnings', operator: 'lt' }, 'P/E below 1,250.00'],
])('describes an alert with %j as "%s"', (fields, line) => {
  render(<DataNotificationBody {...price} {...fields} />);
  expect(screen.getByText(line)).toBeTruthy();
});

it('lists the watchlists that hold a security and whose like alert is on', () => {
  const names = ['Holds', 'Lacks', 'Off', 'News'];
  // Each name but "Holds" misses one condition: "Lacks" does not contain the security, "Off" has a
  // disabled alert, and "News" has an alert of another type than press releases.
  const watchlists = names.map(id => ({ id, title: id, isULXIncluded: id !== 'Lacks' }));
  const alerts = names.map((id): AlertRecord => ({
    id,
    entityId: id,
    entityName: id,
    type: id === 'News' ? 'watchlist_news' : 'watchlist_press_releases',
    enabled: id !== 'Off',
  }));
  render(
    <WatchlistNotifications
      alertTypes={['security_press_releases']}
      getWatchlistAlerts={type => getWatchlistAlerts(watchlists, alerts, type)}
    />,
  );
  expect(names.filter(name => screen.queryByText(name))).toEqual(['Holds']);
});
