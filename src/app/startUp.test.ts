import '../core/texts';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppState, type AppStateStatus } from 'react-native';
import { authActionCreators } from '../auth/authSlice';
import { appActionCreators } from '../core/store/appSlice';
import type { RootState } from '../core/store/rootState';
import { repeatFailedLoads } from '../core/store/userRecords';
import { getFreshToken, TOKEN_REFRESH_PATH } from '../services/getFreshToken';
import { setAccessToken } from '../services/storage/secureStorage';
import { type Answer, makeToken, replaceNetwork } from '../services/testing/testNetwork';
import { signedIn, startApp } from './testing/testApp';

const exp = Math.floor(Date.now() / 1000) + 3600;
const pair = {
  jwt: makeToken({ _id: 'u1', email: 'a@b.example', exp }),
  refreshToken: makeToken({ _id: 'u1', exp }),
};

let answers: Record<string, Answer | Promise<Answer>>;

const start = (state?: Partial<RootState>) => {
  const app = startApp(state);
  app.store.dispatch(appActionCreators.appStart());
  return app;
};

const wait = (time: number) => jest.advanceTimersByTimeAsync(time);

let changeAppState: (state: AppStateStatus) => void;

beforeEach(async () => {
  jest.useFakeTimers();
  replaceNetwork(({ url }) => {
    const path = new URL(url).pathname.replace(/^(\/prod)?(\/api\/v3)?/, '');
    return answers[path] ?? { data: [] };
  });
  answers = {
    '/data/config/app-version-allowlist': { data: ['1.0.0'] },
    '/authentication/login': { data: pair },
    '/users/profile': { data: { id: 'u1' } },
    '/alerts-service/me': { data: { enabled: true } },
  };
  await AsyncStorage.clear();
  await setAccessToken(pair.jwt, pair.refreshToken);
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = listener as typeof changeAppState;
    return { remove: () => undefined };
  });
});
afterEach(() => {
  jest.useRealTimers();
});

it('starts step by step on a new phone', async () => {
  const { types } = start();
  await wait(1499);
  expect(
    types.filter(type => type !== 'IGNORE_ERROR' && !/ACTIVE_ITEM_SUCCESS/.test(type)),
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

it.each([
  ['profile', '/users/profile'],
  ['watchlists', '/users/watchlists/structure'],
  ['alerts', '/alerts-service/me/devices'],
] as const)(
  'after a log-in, loads the %s again that an outage has withheld',
  async (kind, path) => {
    const former = answers[path];
    const { store, types } = start();
    await wait(1500);
    answers[path] = { status: 503 };
    store.dispatch(appActionCreators.setToken(pair.jwt, pair.refreshToken));
    await wait(100);
    const all = { profile: 'loaded', watchlists: 'loaded', alerts: 'loaded' };
    expect(store.getState().userRecords).toEqual({ ...all, [kind]: 'failed' });
    store.dispatch(repeatFailedLoads());
    await wait(100);
    expect(store.getState().userRecords[kind]).toBe('failed');
    answers[path] = former;
    changeAppState('background');
    changeAppState('active');
    await wait(100);
    expect(store.getState().userRecords).toEqual(all);
    expect(types).toContain('DATA_LOADING_STOP');
    store.dispatch(authActionCreators.signOutRequest());
    expect(store.getState().userRecords).toEqual({});
  },
);

it.each([
  [
    'the allow-list',
    '/data/config/app-version-allowlist',
    { failure: 'Network Error' },
    'Network Error',
  ],
  ['a user’s data', '/alerts-service/me/alerts', { status: 503 }, 'Something went wrong'],
] as const)(
  'stays on the splash screen without %s, and goes on when the user comes back',
  async (_, path, answer, toast) => {
    const former = answers[path];
    answers[path] = answer;
    const { store, getToast } = start(signedIn);
    await wait(5000);
    expect(getToast()).toBe(toast);
    expect(store.getState().app.isAppLoaded).toBe(false);
    changeAppState('background');
    answers[path] = former;
    await wait(60_000);
    expect(store.getState().app.isAppLoaded).toBe(false);
    changeAppState('active');
    await wait(100);
    expect(store.getState().app.isAppLoaded).toBe(true);
  },
);

it('takes an alert user that is no record for a failed load', async () => {
  const former = answers['/alerts-service/me'];
  answers['/alerts-service/me'] = { data: null };
  const { store, getToast } = start(signedIn);
  await wait(100);
  expect(getToast()).toBe('Something went wrong');
  answers['/alerts-service/me'] = former;
  store.dispatch(repeatFailedLoads());
  await wait(100);
  expect(store.getState().app.isAppLoaded).toBe(true);
});

it('goes on by itself when the network was back before the call gave up', async () => {
  const path = '/data/config/app-version-allowlist';
  const former = answers[path];
  answers[path] = new Promise(resolve =>
    setTimeout(() => resolve({ failure: 'Network Error' }), 30_000),
  );
  const { store, getToast } = start(signedIn);
  await wait(10_000);
  changeAppState('background');
  changeAppState('active');
  answers[path] = former;
  await wait(19_000);
  expect(store.getState().app.isAppLoaded).toBe(false);
  await wait(2000);
  expect(getToast()).toBe('Network Error');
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
