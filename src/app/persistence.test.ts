/*
 * Runs the real root reducer and `persistStore` against a storage kept in a Map, with fake timers
 * in place of waiting. A test puts a text into the storage, lets the restore finish or time out,
 * dispatches actions, and then looks at the store or at the text written back. Time has to be
 * moved on after each step, because reads and writes both wait on timers.
 */
import { createStore } from 'redux';
import { authActionCreators } from '../auth/authSlice';
import { appActionCreators } from '../core/store/appSlice';
import { rootActionCreators } from '../core/store/rootState';
import { watchlistsColumnsConfigActionCreators } from '../features/detail-view/watchlistsColumnsConfigSlice';
import { PERSIST_KEY, persistStore, RESTORE_TIMEOUT, withPersistence } from './persistence';
import { initialRootState, rootReducer } from './rootReducer';

const { updateDetailViewWatchlistsListSuccess } = watchlistsColumnsConfigActionCreators;
/**
 * A watchlist's column settings with one default column, so that a test can tell columns that were
 * changed from those left alone.
 */
const config = (watchlistId: string) => ({ watchlistId, columns: ['p_l'] });

/**
 * Starts one app on a device. Passing the same `items` to two calls gives two browser tabs with
 * one storage; `stored` as null leaves there what the other has put in.
 */
const setUp = (stored: string | null, readTime = 0, items = new Map<string, string>()) => {
  if (stored !== null) items.set(PERSIST_KEY, stored);
  const storage = {
    // Even a `readTime` of 0 goes through a timer, so nothing is restored before the first `wait`.
    // The delay holds for the read before each write as well.
    getItem: (key: string) =>
      new Promise<string | null>(resolve =>
        setTimeout(() => resolve(items.get(key) ?? null), readTime),
      ),
    setItem: jest.fn(async (key: string, value: string) => void items.set(key, value)),
  };
  // The wrapped reducer is needed here: `rootReducer` alone does not handle the action that brings
  // the stored state in.
  const store = createStore(withPersistence(rootReducer));
  return {
    store,
    storage,
    persistor: persistStore(store, storage),
    getStored: () => JSON.parse(items.get(PERSIST_KEY) ?? 'null'),
  };
};

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

/**
 * The async variant also lets promises settle between timers. Without that, the chain of read,
 * merge and write would stop at its first `await`.
 */
const wait = (time: number) => jest.advanceTimersByTimeAsync(time);

it('keeps the shape of what is on people’s devices', async () => {
  const { store, getStored } = setUp(null);
  await wait(1);
  store.dispatch(authActionCreators.signUpSuccess());
  store.dispatch(appActionCreators.setAppVersion('1.0.0.1'));
  store.dispatch(appActionCreators.setRecentTickers(['eq-m36fk8']));
  store.dispatch(appActionCreators.showErrorMessage('not kept'));
  await wait(1000);
  // When this fails, phones hold records of the old shape. Read those as well, or choose another
  // device key and take over what users would miss. Then change the record here.
  expect(getStored()).toEqual({
    app: {
      appVersion: '1.0.0.1',
      closedWebBanner: false,
      askedToEnableNotifications: false,
      recentTickers: ['eq-m36fk8'],
      askedToReviewAtRecentTickersLength: 0,
    },
    auth: { isLogged: true },
    watchlistsColumnsConfig: { data: [] },
  });
});

// In the last case the tickers are a string where a list belongs and are dropped,
// `closedWebBanner` has the right kind and stays, and `isAppLoaded` is ignored since it is not
// among the persisted fields.
it.each([
  ['nothing stored', null, initialRootState.app],
  ['text that is no record', '{"app":', initialRootState.app],
  [
    'a field of another kind',
    '{"app":{"recentTickers":"eq-m36fk8","closedWebBanner":true,"isAppLoaded":true}}',
    { ...initialRootState.app, closedWebBanner: true },
  ],
])('starts with %s', async (_, stored, app) => {
  const { store, persistor } = setUp(stored);
  await wait(1);
  expect(persistor.isRestored()).toBe(true);
  expect(store.getState().app).toEqual(app);
});

it('writes the state of the moment, so that a signed-out user does not come back', async () => {
  const { store, getStored } = setUp('{"auth":{"isLogged":true}}');
  await wait(1);
  expect(store.getState().auth.isLogged).toBe(true);
  store.dispatch(appActionCreators.closeWebBanner());
  // Half of the write delay of 100 ms: the write for the banner is pending when the state is
  // cleared, and must take the state as it is at its end.
  await wait(50);
  store.dispatch(rootActionCreators.clearAppState());
  await wait(1000);
  expect(getStored().auth).toEqual({ isLogged: false });
});

it('writes nothing for actions that change nothing', async () => {
  const { store, storage } = setUp('{"app":{"appVersion":"1"}}');
  await wait(1000);
  // Only calls from here on count. Neither action touches a persisted field, so the comparison
  // with what was last saved has to stop the write.
  storage.setItem.mockClear();
  store.dispatch(appActionCreators.showErrorMessage('x'));
  store.dispatch(appActionCreators.ignoreError());
  await wait(1000);
  expect(storage.setItem).not.toHaveBeenCalled();
});

it.each([
  ['still loses no column settings', undefined, ['a', 'b']],
  ['keeps the columns chosen since', 'c', ['c', 'a', 'b']],
])('shows the app after five seconds and %s', async (_, chosen, kept) => {
  const { store, storage, persistor, getStored } = setUp(
    JSON.stringify({
      app: { appVersion: '1' },
      watchlistsColumnsConfig: { data: [config('a'), config('b')] },
    }),
    6000,
  );
  // The read takes 6000 ms and the limit is 5000: at 4999 the app still waits, one millisecond
  // later it shows without the stored state.
  await wait(RESTORE_TIMEOUT - 1);
  expect(persistor.isRestored()).toBe(false);
  await wait(1);
  expect(persistor.isRestored()).toBe(true);
  store.dispatch(appActionCreators.setAppVersion('2'));
  store.dispatch(authActionCreators.signUpSuccess());
  if (chosen) store.dispatch(updateDetailViewWatchlistsListSuccess([config(chosen)] as never));
  await wait(500);
  // At 5500 ms the read is still under way, and writing starts only after it. An earlier write
  // would replace settings not yet seen.
  expect(storage.setItem).not.toHaveBeenCalled();
  // The read ends at 6000 ms, the write waits 100 and reads again for 6000, so the text is stored
  // at about 12100 ms, well before 15500.
  await wait(10_000);
  expect(getStored()).toMatchObject({
    app: { appVersion: '2' },
    auth: { isLogged: true },
    watchlistsColumnsConfig: { data: kept.map(config) },
  });
});

it('starts signed out, with all else, after a start that was too slow for the session', async () => {
  const stored = {
    app: { recentTickers: ['eq-m36fk8'] },
    watchlistsColumnsConfig: { data: [config('a')] },
  };
  const { store, getStored } = setUp(JSON.stringify({ ...stored, auth: { isLogged: true } }), 6000);
  await wait(RESTORE_TIMEOUT);
  store.dispatch(appActionCreators.setAppVersion('2'));
  // Leaves room for both slow reads. The columns and tickers survive, but the late `isLogged:
  // true` is not taken over.
  await wait(20_000);
  expect(getStored()).toMatchObject({ ...stored, auth: { isLogged: false } });
});

it('keeps what other tabs of the browser have stored since this one was opened', async () => {
  const items = new Map<string, string>();
  const configs = [config('tech'), config('energy'), config('gone')];
  const stored = JSON.stringify({
    app: { recentTickers: ['eq-usfull'] },
    watchlistsColumnsConfig: { data: configs },
  });
  const tabs = [setUp(stored, 0, items), setUp(null, 0, items)];
  await wait(1);
  const [first, second] = tabs.map(({ store }) => store);
  const setColumns = (watchlistId: string, columns: string[]) =>
    watchlistsColumnsConfigActionCreators.updateWatchlistColumns({ watchlistId, columns } as never);

  const added = config('added');
  // The first tab drops 'gone' and adds 'added'. The second never hears of it: its own list below
  // still has 'gone', and 'added' with the default column.
  first.dispatch(updateDetailViewWatchlistsListSuccess([...configs.slice(0, 2), added] as never));
  first.dispatch(setColumns('tech', ['pe']));
  first.dispatch(setColumns('added', ['eps']));
  first.dispatch(appActionCreators.setRecentTickers(['cr-btcusd', 'eq-usfull']));
  await wait(500);
  second.dispatch(appActionCreators.setRecentTickers(['eq-m36fk8', 'eq-usfull']));
  second.dispatch(updateDetailViewWatchlistsListSuccess([...configs, added] as never));
  second.dispatch(setColumns('energy', ['mkt']));
  await wait(500);
  // Each tab's own changes win, and what a tab left alone comes from the device: 'tech' from the
  // first, 'energy' from the second. 'gone' stays away, and the tickers of both are joined, the
  // latest writer's first.
  expect(tabs[0].getStored()).toMatchObject({
    app: { recentTickers: ['eq-m36fk8', 'eq-usfull', 'cr-btcusd'] },
    watchlistsColumnsConfig: {
      data: [
        { watchlistId: 'tech', columns: ['pe'] },
        { watchlistId: 'energy', columns: ['mkt'] },
        { watchlistId: 'added', columns: ['eps'] },
      ],
    },
  });

  // A log-out takes everything of the user's off the device.
  second.dispatch(authActionCreators.signUpSuccess());
  // The sign-in must be saved first. A sign-out is recognised by the last saved state being signed
  // in; otherwise the stored records would be merged back in.
  await wait(500);
  second.dispatch(rootActionCreators.clearAppState());
  await wait(500);
  expect(tabs[0].getStored()).toMatchObject({
    app: { recentTickers: [] },
    watchlistsColumnsConfig: { data: [] },
  });
});
