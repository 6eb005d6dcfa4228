import '../core/texts';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { authActionCreators } from '../auth/authSlice';
import { appActionCreators } from '../core/store/appSlice';
import type { RootState } from '../core/store/rootState';
import { repeatFailedLoads } from '../core/store/userRecords';
import { renewShown } from '../fetching/renewals';
import { getFreshToken, TOKEN_REFRESH_PATH } from '../services/getFreshToken';
import { setAccessToken } from '../services/storage/secureStorage';
import { type Answer, makeToken, replaceNetwork } from '../services/testing/testNetwork';
import { getRootRoute } from './navigation/getRootRoute';
import { signedIn, startApp } from './testing/testApp';

const ALERT_PATHS = ['me', 'me/devices', 'me/alerts', 'me/notifications'].map(
  path => `/alerts-service/${path}`,
);

const exp = Math.floor(Date.now() / 1000) + 3600;
const pair = {
  jwt: makeToken({ _id: 'u1', email: 'a@b.example', exp }),
  refreshToken: makeToken({ _id: 'u1', exp }),
};

let answers: Record<string, Answer | (() => Promise<Answer>)>;

const start = (state?: Partial<RootState>) => {
  const app = startApp(state);
  app.store.dispatch(appActionCreators.appStart());
  return app;
};

const late = (answer: Answer) => () =>
  new Promise<Answer>(resolve => setTimeout(() => resolve(answer), 15_000));

const wait = (time: number) => jest.advanceTimersByTimeAsync(time);

beforeEach(async () => {
  jest.useFakeTimers();
  replaceNetwork(({ url }) => {
    const path = new URL(url).pathname.replace(/^(\/prod)?(\/api\/v3)?/, '');
    const answer = answers[path] ?? { data: [] };
    return typeof answer === 'function' ? answer() : answer;
  });
  answers = {
    '/data/config/app-version-allowlist': { data: ['1.0.0'] },
    '/authentication/login': { data: pair },
    '/users/profile': { data: { id: 'u1' } },
    '/alerts-service/me': { data: { enabled: true } },
  };
  await AsyncStorage.clear();
  await setAccessToken(pair.jwt, pair.refreshToken);
});
afterEach(() => {
  delete process.env.EXPO_PUBLIC_APP_VERSION;
  jest.useRealTimers();
});

it('starts step by step on a new phone', async () => {
  const { types } = start();
  await wait(1499);
  expect(
    types.filter(type => !/IGNORE_ERROR|ACTIVE_ITEM_SUCCESS|LOAD_BEGINS_ANEW/.test(type)),
  ).toEqual([
    'APP_START',
    'GET_API_ENVIRONMENT',
    'SET_API_ENVIRONMENT',
    'CHECK_VERSION_ALLOWLIST',
    'SET_VERSION_ALLOWLIST',
    'CHECK_APP_VERSION',
    'LOAD_MOVERS_ACTIVE_ITEM',
    'LOAD_WATCHLISTS_ACTIVE_ITEM',
    'SET_APP_VERSION',
    'CHECK_APP_VERSION_FINISHED',
    'CHECK_AUTHORIZATION',
  ]);
  expect(await AsyncStorage.getItem('API_ENVIRONMENT')).toBe('QA');
  await wait(1);
  expect(types.at(-1)).toBe('APP_STARTED');
});

it('reads back what the device remembers and ignores what it cannot read', async () => {
  await AsyncStorage.multiSet([
    ['API_ENVIRONMENT', 'PROD'],
    ['MOVERS_ACTIVE_ITEM', '{"id":"et-n5kqqt","label":"S&P 500","subLabel":"SPX"}'],
    ['WATCHLISTSACTIVE_ITEM', '{"id":'],
  ]);
  const { store } = start();
  await wait(1500);
  expect(store.getState().app).toMatchObject({
    isAppLoaded: true,
    apiEnvironment: 'PROD',
    moversActiveItem: { id: 'et-n5kqqt', label: 'S&P 500', subLabel: 'SPX' },
  });
  expect(store.getState().app.watchlistsActiveItem).toBeUndefined();
});

it('logs in, and loads what belongs to the user', async () => {
  const { store, types } = start();
  await wait(1500);
  store.dispatch(
    authActionCreators.signInRequest({
      email: 'a@b.example',
      password: 'abcde1',
      sessionSource: 'MOBILE',
    }),
  );
  await wait(100);
  const order = [
    'SIGN_IN_REQUEST',
    'SEND_REPORT_LOG_REQUEST',
    'SET_TOKEN',
    'SET_TOKEN_SUCCESS',
    'SIGN_IN_SUCCESS',
    'SIGN_UP_SUCCESS',
  ];
  expect(types.filter(type => order.includes(type))).toEqual(order);
  expect(types).toContain('DATA_LOADING_STOP');
  const loads = types.filter(type => /GET_(USER_PROFILE|WATCH_LISTS_STRUCTURE)_REQ/.test(type));
  expect(loads).toHaveLength(2);
  expect(store.getState()).toMatchObject({
    auth: { isLogged: true },
    user: { userProfile: { id: 'u1' } },
    alerts: { enabled: true },
  });
});

it('starts without the user’s records that are late, and loads what has failed by itself', async () => {
  const former = answers;
  answers = {
    ...former,
    '/users/profile': late({ data: { id: 'u1' } }),
    ...Object.fromEntries(ALERT_PATHS.map(path => [path, { status: 503 }])),
  };
  const { store, types, getToast } = start(signedIn);
  const isOpen = () => store.getState().app.isAppLoaded;
  await wait(1900);
  expect(isOpen()).toBe(false);
  expect(getToast()).toBe('Something went wrong');
  await wait(200);
  expect(isOpen()).toBe(true);
  expect(store.getState()).toMatchObject({
    userRecords: { watchlists: true },
    failedLoads: { alerts: 'failed' },
  });

  const countReports = () => types.filter(type => type === 'SHOW_TOAST_MESSAGE').length;
  const reports = countReports();
  await wait(10_000);
  answers = former;
  await wait(20_000);
  expect(store.getState().userRecords).toEqual({ profile: true, watchlists: true, alerts: true });
  expect(countReports()).toBe(reports);
  store.dispatch(authActionCreators.signOutRequest());
  expect(store.getState().userRecords).toEqual({});
});

it('has what another device has changed once it may be old, and says nothing of it', async () => {
  const { store, getToast } = start(signedIn);
  await wait(100);
  const before = store.getState();
  const alert = { id: 'a1', type: 'security_news', entityId: 'eq-usfull', enabled: true };
  Object.assign(answers, {
    '/users/profile': { data: { id: 'u1', lastName: 'Hood' } },
    '/users/watchlists/structure': { data: [{ id: 'w1', title: 'Tech' }] },
    '/alerts-service/me/alerts': { status: 503 },
    '/data/keys': { data: { ULX: { 'eq-usfull': { t: 'USFL' } } } },
  });
  const flags: unknown[] = [];
  store.subscribe(() => {
    const { loadingAlerts, refreshingAlerts, loadingDevices } = store.getState().alerts;
    flags.push(
      loadingAlerts,
      refreshingAlerts,
      loadingDevices,
      store.getState().watchlists.isRefreshing,
    );
  });
  renewShown();
  await wait(1000);
  answers['/alerts-service/me/alerts'] = { data: [alert] };
  await wait(5000);
  expect(store.getState()).toMatchObject({
    user: { userProfile: { lastName: 'Hood' } },
    watchlists: { watchlistsStructure: [{ id: 'w1' }] },
    alerts: { alerts: [{ id: 'a1' }] },
    userRecords: before.userRecords,
  });
  expect(flags).not.toContain(true);
  expect(getToast()).toBeUndefined();
});

it('opens at once when all loads have ended, one of them with a failure', async () => {
  answers['/users/watchlists/structure'] = { status: 503 };
  const { store } = start(signedIn);
  await wait(100);
  expect(store.getState()).toMatchObject({
    app: { isAppLoaded: true },
    userRecords: { profile: true, alerts: true },
    failedLoads: { watchlists: 'failed' },
  });
});

it('takes an alert user that is no record for a failed load', async () => {
  const former = answers['/alerts-service/me'];
  answers['/alerts-service/me'] = { data: null };
  const { store, getToast } = start(signedIn);
  await wait(100);
  expect(getToast()).toBe('Something went wrong');
  answers['/alerts-service/me'] = former;
  store.dispatch(repeatFailedLoads());
  await wait(100);
  expect(store.getState().userRecords.alerts).toBe(true);
});

it.each([
  ['fails', { status: 503 }, 100],
  ['is late', late({ failure: 'Timeout' }), 2100],
])(
  'goes on when the list of allowed versions %s, and closes once it demands it',
  async (_, answer, time) => {
    process.env.EXPO_PUBLIC_APP_VERSION = '1.0.0';
    const path = '/data/config/app-version-allowlist';
    answers[path] = answer;
    const { store } = start(signedIn);
    await wait(time);
    expect(getRootRoute(store.getState())).toBe('PRIVATE');
    answers[path] = { data: ['0.9.0'] };
    await wait(20_000);
    expect(getRootRoute(store.getState())).toBe('UPDATE');
    store.dispatch(authActionCreators.signOutRequest());
    expect(getRootRoute(store.getState())).toBe('UPDATE');
  },
);

it('waits for what the device remembers, and asks it again', async () => {
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('Busy'));
  const { store } = start(signedIn);
  await wait(100);
  expect(store.getState()).toMatchObject({
    app: { isAppLoaded: false },
    failedLoads: { device: 'failed' },
  });
  await wait(5000);
  expect(store.getState().app.isAppLoaded).toBe(true);
});

it('signs out when the service has ended the session', async () => {
  for (const path of ['/users/profile', TOKEN_REFRESH_PATH]) answers[path] = { status: 401 };
  await AsyncStorage.multiSet([
    ['API_ENVIRONMENT', 'QA'],
    ['MOVERS_ACTIVE_ITEM', '{"id":"a","label":"A"}'],
  ]);
  const { store, getToast } = start(signedIn);
  await wait(100);
  expect(store.getState()).toMatchObject({ app: { isAppLoaded: true }, auth: { isLogged: false } });
  expect(getToast()).toMatch('This session has been closed');
  expect(await AsyncStorage.getAllKeys()).toEqual(['API_ENVIRONMENT']);
  expect(await getFreshToken()).toBeUndefined();
});

it('lets no late answer for one user reach the next', async () => {
  const { store } = start(signedIn);
  await wait(100);
  expect(store.getState().user.userProfile).toEqual({ id: 'u1' });
  store.dispatch(appActionCreators.loadAuthorizedData());
  store.dispatch(authActionCreators.signOutRequest());
  await wait(100);
  expect(store.getState().user.userProfile).toBeUndefined();
  expect(store.getState().alerts.enabled).toBe(false);
});
