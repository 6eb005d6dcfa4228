import '../../core/texts';
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { authActionCreators } from '../../auth/authSlice';
import type { PushMessageData } from '../../core/model/alerts';
import { setRootNavigator } from '../../core/navigation/navigator';
import {
  createNavigator,
  createSignedInTree,
  Nothing,
} from '../../core/navigation/testing/testNavigator';
import { appActionCreators } from '../../core/store/appSlice';
import { initServices } from '../../services';
import { PushNotificationService } from '../../services/push/PushNotificationService';
import { replaceNetwork } from '../../services/testing/testNetwork';
import { getRootRoute } from '../navigation/getRootRoute';
import { signedIn, startApp } from '../testing/testApp';
import { usePushMessages } from './usePushMessages';

jest.useFakeTimers();

/** The phone's side. Each listener is that of the app which was started last. */
const mockPhone = {
  isGranted: true,
  lastPress: null as unknown,
  onPress: (_press: unknown) => {},
};
jest.mock('expo-notifications', () => ({
  AndroidImportance: { HIGH: 6 },
  IosAuthorizationStatus: { PROVISIONAL: 3, EPHEMERAL: 4 },
  getPermissionsAsync: async () => ({ granted: mockPhone.isGranted, canAskAgain: true }),
  requestPermissionsAsync: jest.fn(async () => ({ granted: false })),
  addPushTokenListener: () => ({ remove() {} }),
  dismissAllNotificationsAsync: jest.fn(async () => {}),
  setNotificationChannelAsync: jest.fn(async () => {}),
  setNotificationHandler: jest.fn(),
  addNotificationResponseReceivedListener: (listener: never) =>
    (mockPhone.onPress = listener) && { remove() {} },
  getLastNotificationResponse: () => mockPhone.lastPress,
  clearLastNotificationResponse: () => (mockPhone.lastPress = null),
}));
const library = jest.mocked(Notifications);

const run = (step: () => unknown) =>
  act(async () => {
    step();
    // Not all timers: a signed-in user's inbox is polled for ever.
    await jest.advanceTimersByTimeAsync(1000);
  });

beforeEach(() => {
  jest.clearAllMocks();
  Platform.OS = 'ios';
  Object.assign(mockPhone, { isGranted: true, lastPress: null });
});

describe('a press', () => {
  const container = createNavigationContainerRef<ParamListBase>();
  const Private = createSignedInTree();
  const Stack = createNavigator();
  const Root = ({ hasInsets = true }) => {
    const route = useSelector(getRootRoute);
    setRootNavigator(container);
    usePushMessages(container);
    if (!hasInsets) return null;
    return (
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen component={route === 'PRIVATE' ? Private : Nothing} name={route} />
        </Stack.Navigator>
      </NavigationContainer>
    );
  };

  const launch = async (state: object = signedIn) => {
    replaceNetwork(() => new Promise(() => {}));
    initServices();
    const { store } = startApp(state);
    render(
      <Provider store={store}>
        <Root />
      </Provider>,
    );
    await run(() => {});
    act(() => void store.dispatch(appActionCreators.appStarted()));
    await run(() => {});
    return store;
  };

  type Route = { name: string; params?: object; state?: { routes: Route[] } };
  const leavesOf = (routes: Route[]): Route[] =>
    routes.flatMap(route => (route.state ? leavesOf(route.state.routes) : route));
  /** The screens that were given parameters, the lowest first. */
  const getOpened = () =>
    leavesOf(container.getRootState()?.routes ?? [])
      .filter(({ params }) => params)
      .map(({ name, params }) => [name, params]);

  let lastId = 0;
  const pressOf = (data: unknown, identifier = `m${++lastId}`) => ({
    notification: {
      request:
        Platform.OS === 'ios'
          ? { identifier, content: { data: null }, trigger: { type: 'push', payload: data } }
          : { identifier, content: { data }, trigger: { type: 'push' } },
    },
  });
  const press = async (response: unknown) => {
    act(() => mockPhone.onPress((mockPhone.lastPress = response)));
    await run(() => {});
  };

  const message = { entityId: 'eq-nobuys', id: 'p1', sourceType: 'rssNews', notificationId: 'n1' };
  const release = { ...message, type: 'security_press_releases' };
  const article = (type: string) => [
    'ARTICLE',
    { newsItem: { id: 'p1', type }, notificationId: 'n1' },
  ];
  const security = (params: object) => [
    'SECURITY_ANALYSIS',
    { item: { id: 'eq-nobuys' }, ...params },
  ];
  const watchlist = (initialTab: string) => [
    'WATCHLISTS',
    { watchlistId: 'eq-nobuys', initialTab },
  ];
  const RELEASE = [security({ initialTab: 'PRESS_RELEASES' }), article('pressRelease')];

  it.each([
    ['security_news', [security({ initialTab: 'NEWS' }), article('rssNews')]],
    ['security_press_releases', RELEASE],
    ['watchlist_news', [watchlist('NEWS'), article('rssNews')]],
    ['watchlist_press_releases', [watchlist('PRESS_RELEASES'), article('pressRelease')]],
    ['security_data', [security({ notificationId: 'n1', showNotificationToast: true })]],
    ['watchlist_data', []],
  ])('on a message of type %s opens its screens', async (type, screens) => {
    await launch();
    await press(pressOf({ ...message, type }));
    expect(getOpened()).toEqual(screens);
  });

  it.each([
    ['watchlist_news', article('rssNews')],
    ['security_data', security({ notificationId: 'n1', showNotificationToast: false })],
  ])('twice on an inbox row of type %s opens one screen', async (type, opened) => {
    await launch();
    const open = () => PushNotificationService.handleNavigation({ ...message, type }, false);
    await run(() => [open(), open()]);
    expect(getOpened()).toEqual([opened]);
  });

  it('opens nothing for a message that lacks what its route needs', async () => {
    await launch();
    const changes: Partial<Record<keyof PushMessageData, unknown>>[] = [
      { type: 'constructor' },
      { type: undefined },
      { entityId: '../users' },
      { entityId: ['eq-nobuys'] },
      { type: 'security_data', entityId: undefined },
      { type: 'watchlist_press_releases', entityId: '' },
      { id: '' },
      { id: '..' },
      { type: 'security_news', sourceType: 'gossip' },
    ];
    for (const change of changes) await press(pressOf({ ...release, ...change }));
    await press(pressOf(null));
    expect(getOpened()).toEqual([]);
  });

  it.each(['ios', 'android'] as const)(
    'that launched the app on %s waits for the screens, and counts once',
    async system => {
      Platform.OS = system;
      const response = pressOf(release);
      mockPhone.lastPress = response;
      await launch();
      expect([getOpened(), mockPhone.lastPress]).toEqual([RELEASE, null]);
      await run(() => container.goBack());
      await press(response);
      expect([getOpened(), mockPhone.lastPress]).toEqual([[RELEASE[0]], null]);
    },
  );

  it('that opens a new window for the running app waits for its navigator', async () => {
    const store = await launch();
    screen.unmount();
    mockPhone.lastPress = pressOf(release);
    const windowOf = (hasInsets: boolean) => (
      <Provider store={store}>
        <Root hasInsets={hasInsets} />
      </Provider>
    );
    render(windowOf(false));
    await run(() => {});
    screen.rerender(windowOf(true));
    await run(() => {});
    expect(getOpened()).toEqual(RELEASE);
  });

  it('is dropped while nobody is signed in', async () => {
    const failure = jest.spyOn(console, 'error');
    mockPhone.lastPress = pressOf(release);
    const store = await launch({});
    await press(pressOf(release));
    await run(() => store.dispatch(authActionCreators.signUpSuccess()));
    expect([container.getCurrentRoute()?.name, failure.mock.calls]).toEqual(['MARKETS', []]);
  });

  it('has a banner to land on, on Android in a channel made before the question', async () => {
    Platform.OS = 'android';
    await launch();
    const [[handler]] = library.setNotificationHandler.mock.calls;
    expect(await handler?.handleNotification({} as never)).toMatchObject({
      shouldShowBanner: true,
    });
    mockPhone.isGranted = false;
    await PushNotificationService.requestPermission();
    const { calls, invocationCallOrder } = library.setNotificationChannelAsync.mock;
    expect(calls.map(([id]) => id)).toEqual(['default', 'default']);
    expect(invocationCallOrder[1]).toBeLessThan(
      library.requestPermissionsAsync.mock.invocationCallOrder[0],
    );
  });
});
