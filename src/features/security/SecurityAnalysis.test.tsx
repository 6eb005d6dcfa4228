/*
 * Drives the security page inside a real stack navigator and store, against fake sockets and
 * answers given on fake timers. All pages share one slice that holds the quote box and overview of
 * a single security, so many tests check who owns it while pages are pushed, covered and closed.
 * Helpers read the texts of the mounted pages, the ids in the slice and the requests sent. Time
 * has to be advanced for answers to arrive and for idle pages to rest.
 */
import 'react-native-gesture-handler/jestSetup';
import { readTexts, rowOf, SHIMMER } from '../overview-tables/testing/testTables';
import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { AlertRecord } from '../../core/model/alerts';
import { appActionCreators } from '../../core/store/appSlice';
import type { StoreAction } from '../../core/store/createAction';
import type { UlmDataRow } from '../../data/engine/dataItems';
import { FakeSocket } from '../../data/engine/testing/fakeService';
import * as themeHook from '../../design/hooks/useTheme';
import { Icon } from '../../design/icon/Icon';
import { initServices } from '../../services';
import { replaceNetwork } from '../../services/testing/testNetwork';
import { alertsActionCreators } from '../alerts/alertsSlice';
import * as displayValue from '../overview-tables/cells/UIDisplayValue';
import { watchlistsActionCreators } from '../watchlists/watchlistsSlice';
import { SecurityAnalysis } from './SecurityAnalysis';
import { securityAnalysisActionCreators } from './securityAnalysisSlice';
import { ANSWER_TIME, at, createSecurity, startSlice } from './testing/testSlice';

// A plain element name stands in for the native view, which Jest cannot run.
jest.mock('react-native-webview', () => ({ WebView: 'PlatformWebView' }));

const securities = {
  'eq-usfull': createSecurity('USFL', { t_ind: 'Semiconductors' }),
  'eq-losses': createSecurity('LOSS', { t_ind: 'Airlines' }),
  'eq-second': createSecurity('SCND', { t_u: 'CAD', trading_country: 'CA' }),
  'et-eulist': createSecurity('EUBL', { t_cat: 'ETF', trading_country: 'DE' }),
  'id-anyidx': createSecurity('INDX', { t_cat: 'Index' }),
  'eq-noname': createSecurity(''),
};

const PAGE = 'SECURITY_ANALYSIS';
const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();
const Nothing = () => null;

/**
 * Advances the timers inside act, so that the renders they cause are done before the next
 * assertion.
 */
const wait = (time = 2000) => act(() => jest.advanceTimersByTimeAsync(time));
const push = (id: string, tickerValue?: string) =>
  act(() => navigation.dispatch(StackActions.push(PAGE, { item: { id, tickerValue } })));
const cover = () => act(() => navigation.dispatch(StackActions.push('OTHER')));
const goBack = () => act(() => navigation.goBack());
/**
 * The names from the lowest screen up, which show whether a page has closed itself.
 */
const getRoutes = () => navigation.getRootState()?.routes.map(({ name }) => name);

/** What the mounted pages show below their headers, from the lowest. */
const readPages = () => screen.UNSAFE_getAllByType(SecurityAnalysis).map(page => readTexts(page));

const start = () => {
  const slice = startSlice(securities);
  render(
    <Provider store={slice.store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen component={Nothing} name="TABS" />
          <Stack.Screen component={Nothing} name="OTHER" />
          <Stack.Screen component={SecurityAnalysis} name={PAGE} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  /** Whose quote box and overview the slice holds. */
  const getHeld = () => [
    slice.getSlice().quoteboxData[0]?.id,
    slice.getSlice().overviewData[0]?.id,
  ];
  // Shortens each request to one word: its currency if it has one, 'quote' if it asks for several
  // keys, otherwise its single key. A page in Canadian dollars thus reads as ['quote', 'CAD'].
  const getAsked = () =>
    slice.requests
      .map(({ keys, currency }) => ({ keys: keys.map(({ key }) => key), currency }))
      .map(({ keys, currency }) => currency ?? (keys.length > 1 ? 'quote' : keys[0]));
  return { ...slice, getHeld, getAsked };
};

/**
 * Sends a live quote to the open sockets that carry this security. Entries are read by position,
 * with the volume as the eleventh, so none may be left out; gaps are filled with null. A page
 * without such a socket gets nothing, which makes this a test of being live.
 */
const sendQuote = async (id: string, volume: number) => {
  const { date } = at(0);
  const noTrade = [null, null, null];
  const quote = [
    id,
    date,
    9,
    date,
    9,
    date,
    ...noTrade,
    10,
    volume,
    date,
    ...noTrade,
    70,
    'market',
  ];
  FakeSocket.open.filter(({ ULXs }) => ULXs.includes(id)).forEach(socket => socket.send(quote));
  await wait();
};
/**
 * The figure is the text that follows its label.
 */
const readVolume = (texts: string[]) => texts[texts.indexOf('Volume') + 1];

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// The second column lists the expected requests. Only the first security sends one for its
// currency as well, and only its page shows 'Key Data'.
it.each([
  ['eq-second', ['quote', 'CAD']],
  ['et-eulist', ['quote']],
  ['id-anyidx', ['quote']],
])('%s asks for %j, and leaves nothing running', async (id, asked) => {
  const { store, getAsked, getHeld } = start();
  // The ticker from the route fills the header at once, and gives way to the fetched one.
  push(id, 'FROM ROUTE');
  expect(screen.getByText('FROM ROUTE')).toBeTruthy();
  await wait(ANSWER_TIME);
  await wait();
  expect(getAsked()).toEqual(asked);
  expect(screen.queryByText('FROM ROUTE')).toBeNull();
  expect(readPages()[0].includes('Key Data')).toBe(asked.length > 1);
  expect(store.getState().app.recentTickers).toEqual([id]);

  goBack();
  await wait();
  await wait();
  // Closing the last page empties the slice and closes its sockets.
  expect(getHeld()).toEqual([undefined, undefined]);
  expect(FakeSocket.open).toEqual([]);
});

// A page that closes itself leaves no trace among the recent securities.
it.each(['eq-zzzzzz', '123:GENERATED', 'eq-noname'])('closes the page of %s', async id => {
  const { store } = start();
  push(id);
  await wait();
  expect(getRoutes()).toEqual(['TABS']);
  expect(store.getState().app.recentTickers).toEqual([]);
});

it('an unknown security closes its own page, not a screen above it', async () => {
  start();
  push('eq-zzzzzz');
  cover();
  await wait();
  // The page is not on top, so it stays for now. It closes after the user has come back to it.
  expect(getRoutes()).toEqual(['TABS', PAGE, 'OTHER']);
  goBack();
  await wait();
  expect(getRoutes()).toEqual(['TABS']);
});

/**
 * The first wait brings the quote, and the second gives the overview time to follow.
 */
const open = async (id: string) => {
  push(id);
  await wait(ANSWER_TIME);
  await wait();
};

it('a page above another never shows its figures, and gives the slice back', async () => {
  const { getHeld } = start();
  await open('eq-usfull');
  const [first] = readPages();
  expect(first).toContain('Semiconductors');

  push('eq-losses');
  // The new page empties the slice as soon as it is pushed, before any answer.
  expect(getHeld()).toEqual([undefined, undefined]);
  // Checks the steps between the answers too, since figures of the wrong security could show for
  // just a moment.
  for (let answers = 0; answers < 4; answers += 1) {
    const [below, above] = readPages();
    expect(below).toEqual(first);
    expect(above.join()).not.toMatch(/USFL|Semiconductors/);
    await wait(ANSWER_TIME);
  }
  expect(readPages()[1]).toContain('Airlines');

  goBack();
  // On the way back the lower page keeps its texts while its data is fetched again.
  for (let answers = 0; answers < 4; answers += 1) {
    expect(readPages()[0]).toEqual(first);
    await wait(ANSWER_TIME);
  }
  await wait(5000);
  expect(getHeld()).toEqual(['eq-usfull', 'eq-usfull']);
  // The right texts could be left over from before; a new volume on the screen proves that the
  // page is live again.
  await sendQuote('eq-usfull', 4321);
  expect(readPages().map(readVolume)).toEqual(['4,321']);
});

it('a page that closes above one of the same security leaves that one live', async () => {
  const { getAsked } = start();
  await open('eq-usfull');
  await open('eq-usfull');
  goBack();
  await wait(5000);
  await wait();
  await sendQuote('eq-usfull', 4321);
  expect(readPages().map(readVolume)).toEqual(['4,321']);
  // Two openings and one return make three.
  expect(getAsked().filter(request => request === 'USD')).toHaveLength(3);
});

it('a page below a screen of another kind rests after a while, and keeps the slice', async () => {
  const { getAsked, getHeld } = start();
  await open('eq-usfull');
  const [texts] = readPages();
  cover();
  // Twenty seconds under another screen are too short for the page to rest: nothing is asked again
  // and the socket stays open.
  await wait(20_000);
  goBack();
  await wait(20_000);
  expect(getAsked()).toEqual(['quote', 'USD']);
  expect(FakeSocket.open).toHaveLength(1);

  cover();
  // After 32 seconds the socket is closed, but the slice keeps its data because no other security
  // page needs it.
  await wait(32_000);
  expect(FakeSocket.open).toEqual([]);
  expect(getHeld()).toEqual(['eq-usfull', 'eq-usfull']);
  goBack();
  // The kept slice shows the old texts at once, before the new requests are answered.
  expect(readPages()).toEqual([texts]);
  await wait();
  expect(getAsked()).toEqual(['quote', 'USD', 'USD', 'quote']);
  await sendQuote('eq-usfull', 4321);
  expect(readPages().map(readVolume)).toEqual(['4,321']);
});

it('star and bell tell of their own security, also below another page', async () => {
  const { store } = start();
  const send = (action: StoreAction) => act(() => void store.dispatch(action));
  // Acts as the service's answer on whether the currently marked security is in a watchlist.
  const mark = (isULXIncluded: boolean) =>
    send(
      watchlistsActionCreators.getWatchListsStructureWithULXSuccess([
        { id: 'w1', title: 'Mine', isULXIncluded },
      ]),
    );
  // Finds the filled icons by name, from the lowest page up; other icons add nothing to the list.
  const readMarks = () =>
    screen
      .UNSAFE_getAllByType(Icon)
      .flatMap(({ props }) => /Solid(Star|Bell)/.exec(props.icon)?.[1] ?? []);
  // One alert is switched off and one belongs to a watchlist, so a bell is due only for eq-losses.
  const alerts = [
    { entityId: 'eq-usfull', enabled: false },
    { entityId: 'w1', enabled: true },
    { entityId: 'eq-losses', enabled: true },
  ] as AlertRecord[];
  send(alertsActionCreators.getAlertsSuccess(alerts));

  await open('eq-usfull');
  mark(true);
  expect(readMarks()).toEqual(['Star']);
  await open('eq-losses');
  expect(readMarks()).toEqual(['Star', 'Bell']);
  // This answer concerns eq-losses, now on top. The star of eq-usfull below must stay.
  mark(false);
  expect(readMarks()).toEqual(['Star', 'Bell']);

  goBack();
  await wait(5000);
  // After the return the mark belongs to eq-usfull again, so the next answer does remove its star.
  expect([store.getState().watchlists.markedULX, readMarks()]).toEqual(['eq-usfull', ['Star']]);
  mark(false);
  expect(readMarks()).toEqual([]);
});

// A toast needs both the wish to show it and a good answer.
it.each([
  [true, 200, 'Up again'],
  [true, 404, undefined],
  [false, 200, undefined],
])('a notification, to be shown (%s) and answered with %d', async (isShown, status, toast) => {
  const requests = replaceNetwork(() => ({ status, data: { body: 'Up again' } }));
  initServices();
  const { store, types } = start();
  const params = {
    item: { id: 'id-anyidx' },
    notificationId: '../n',
    showNotificationToast: isShown,
  };
  act(() => navigation.dispatch(StackActions.push(PAGE, params)));
  await wait();
  // The notification is marked as read in all three cases, whether or not it is shown.
  expect(types.filter(type => type === 'MARK_NOTIFICATIONS_AS_READ_REQUEST')).toHaveLength(1);
  expect(store.getState().app.toast?.message).toBe(toast);
  // The id is encoded before it goes into the path: '../n' becomes '..%2Fn' and stays one segment.
  const asked = requests.flatMap(({ url }) => url.split('/me/notifications/')[1] ?? []);
  expect(asked).toEqual(isShown ? ['..%2Fn'] : []);
});

it('a page that is given another security starts afresh', async () => {
  const { getHeld } = start();
  await open('eq-usfull');
  // The route stays the same and only its params change, so the page has to drop the old data
  // itself.
  act(() => navigation.dispatch(CommonActions.setParams({ item: { id: 'eq-losses' } })));
  expect(readTexts().join()).not.toMatch(/USFL|Key Data/);
  await wait(ANSWER_TIME);
  // After one answer time a part of the page is still loading.
  expect(readPages()[0]).toContain(SHIMMER);
  await wait();
  expect(readPages()[0]).toContain('Airlines');
  expect(getHeld()).toEqual(['eq-losses', 'eq-losses']);
});

it('a new row draws the quote and the cells that it changes, and nothing else', async () => {
  const cells = jest.spyOn(displayValue, 'UIDisplayValue');
  const { store, getSlice } = start();
  await open('eq-usfull');
  const { updateOverviewData, updateQuoteboxData } = securityAnalysisActionCreators;
  const { quoteboxData, overviewData } = getSlice();
  // Lays the new values over a copy of the current row, so the rest of the row keeps its values.
  const change = ([row]: readonly UlmDataRow[], values: Record<string, number>) =>
    ({ ...row, ...rowOf(row.id, values) }) as UlmDataRow;
  // Every text, card and page asks for the theme when it is drawn.
  const drawn = jest.spyOn(themeHook, 'useTheme');
  // Forgets the cells drawn on opening, so that the later count covers the updates alone.
  cells.mockClear();

  const send = (action: StoreAction) => act(() => void store.dispatch(action));
  // Changes a part of the store that the page does not show, and so must draw nothing.
  send(appActionCreators.setRecentTickers([]));
  expect(drawn).not.toHaveBeenCalled();

  send(updateQuoteboxData([change(quoteboxData, { lastPrice: 11 })]));
  expect(screen.getByText('11.00')).toBeTruthy();
  // The figures' block, its pill, the arrow and six texts: not the bar, nor anything below.
  expect(drawn.mock.calls.length).toBeLessThanOrEqual(10);
  drawn.mockClear();

  act(() => {
    store.dispatch(
      updateOverviewData([change(overviewData, { volume: 48123456, relativeVolume: 1.234 })]),
    );
  });
  // Of all the overview's cells just the two with new values are drawn, once each.
  expect(cells.mock.calls.map(([{ value }]) => value)).toEqual([48123456, 1.234]);
  expect(drawn).toHaveBeenCalled();
  expect(drawn.mock.calls.length).toBeLessThan(20);
});
