import type { StateObservable } from 'redux-observable';
import { merge, Observable, Subject, type Subscription } from 'rxjs';
import type { StoreAction } from '../../core/store/createAction';
import { rootActionCreators, type RootState } from '../../core/store/rootState';
import { repeatFailedLoads } from '../../core/store/userRecords';
import { createUlmDataRow, type UlmDataRow } from '../../data/engine/dataItems';
import type { UlmDataProvider } from '../../data/engine/UlmDataProvider';
import { UDMService, UlmDataService } from '../../services';
import { replaceNetwork } from '../../services/testing/testNetwork';
import type { Watchlist } from '../../services/watchlists';
import { getGoneActions } from '../watchlists/watchlistsActions';
import { moversEpics } from './moversEpics';
import { initialState, moversActionCreators } from './moversSlice';

jest.useFakeTimers();

const {
  subscribeMoversByETFData,
  unsubscribeMoversByETFData,
  getWatchListRequest,
  getWatchListSuccess,
  unsubscribeMoversByWatchList,
  updateActiveWatchlistOnAddTicker,
} = moversActionCreators;

const watchlist = { id: 'w1', title: 'Mine', ULXs: ['eq-000001'], groups: [] } as Watchlist;
/** The movers screen asks for it, and the service answers. */
const followWatchlist = [getWatchListRequest('w1'), getWatchListSuccess(watchlist)];

let running: Subscription | undefined;
afterEach(() => running?.unsubscribe());

/** Runs the epics over live data that only says which streams are open. */
const start = () => {
  const open: Record<string, Subject<UlmDataRow[]>> = {};
  const follow = (name: string) =>
    new Observable<UlmDataRow[]>(subscriber => {
      open[name] = new Subject();
      open[name].subscribe(subscriber);
      return () => delete open[name];
    });
  UlmDataService.provider = {
    loadStaticULXsData: ({ ULXs }: { ULXs: string[] }) => follow(ULXs.join()),
    loadStaticHoldingsULXData: ({ ULX }: { ULX: string }) => follow(ULX),
  } as unknown as UlmDataProvider;
  const action$ = new Subject<StoreAction>();
  const answers: StoreAction[] = [];
  const state$ = { value: { movers: initialState } } as StateObservable<RootState>;
  running = merge(
    ...moversEpics.map(epic => epic(action$.asObservable() as Observable<never>, state$)),
  ).subscribe(answer => {
    answers.push(answer);
    action$.next(answer);
  });
  const send = (...actions: StoreAction[]) => actions.forEach(action => action$.next(action));
  return { send, open, answers };
};

it.each([
  ['an index', [subscribeMoversByETFData('et-1')], ['et-1']],
  ['another index', [subscribeMoversByETFData('et-1'), subscribeMoversByETFData('et-2')], ['et-2']],
  ['a closed index', [subscribeMoversByETFData('et-1'), unsubscribeMoversByETFData()], []],
  ['a watchlist', followWatchlist, ['eq-000001']],
  [
    'a changed watchlist',
    [getWatchListRequest('w1'), updateActiveWatchlistOnAddTicker(watchlist)],
    ['eq-000001'],
  ],
  [
    'nothing of a watchlist that is changed while nobody sees its movers',
    [
      ...followWatchlist,
      unsubscribeMoversByWatchList(),
      updateActiveWatchlistOnAddTicker(watchlist),
    ],
    [],
  ],
  ['an index after a watchlist', [...followWatchlist, subscribeMoversByETFData('et-1')], ['et-1']],
  ['nothing after the sign-out', [...followWatchlist, rootActionCreators.clearAppState()], []],
])('follows only %s', (_, actions, streams) => {
  const { send, open } = start();
  send(...actions);
  expect(Object.keys(open)).toEqual(streams);
});

it('drops the answer for a watchlist that was given up', async () => {
  replaceNetwork(() => ({ data: { data: { ...watchlist, tickersListGroups: [] } } }));
  UDMService.init();
  const { send, open } = start();
  send(subscribeMoversByETFData('et-1'), getWatchListRequest('w1'));
  expect(Object.keys(open)).toEqual([]);
  send(subscribeMoversByETFData('et-2'));
  await jest.runAllTimersAsync();
  expect(Object.keys(open)).toEqual(['et-2']);
});

it('waits for values, but not those of an empty watchlist, and survives a failed stream', () => {
  const { send, open, answers } = start();
  const getTypes = () => answers.splice(0).map(({ type }) => type);
  send(...followWatchlist);
  getTypes();
  open['eq-000001'].next([createUlmDataRow('eq-000001')]);
  expect(getTypes()).toEqual([]);
  open['eq-000001'].next([]);
  expect(getTypes()).toEqual(['MOVERS_BY_WATCHLIST_UPDATE']);
  open['eq-000001'].error(new Error('away'));
  expect(getTypes()).toEqual(['LOAD_FAILED', 'CATCH_API_SECURE_ERROR']);
  send(getWatchListSuccess(watchlist));
  expect(Object.keys(open)).toEqual(['eq-000001']);
});

it.each([
  ['an index', [subscribeMoversByETFData('et-1')], 'et-1'],
  ['a watchlist', followWatchlist, 'eq-000001'],
])(
  'a "Reload" asks anew for %s each time that it has failed, and only then',
  (_, actions, name) => {
    const { send, open } = start();
    send(...actions);
    for (let failures = 0; failures < 2; failures++) {
      const running = open[name];
      send(repeatFailedLoads());
      expect(open[name]).toBe(running);
      running.error(new Error('away'));
      expect(open).toEqual({});
      send(repeatFailedLoads());
      expect(Object.keys(open)).toEqual([name]);
    }
  },
);

it('gives up a watchlist that another device has deleted', async () => {
  replaceNetwork(({ url }) => (url.endsWith('/structure') ? { data: [] } : { status: 404 }));
  UDMService.init();
  const { send, answers } = start();
  send(getWatchListRequest('w1'));
  await jest.advanceTimersByTimeAsync(100_000);
  expect(answers.slice(-2)).toEqual(getGoneActions('w1'));
});

it('a "Reload" asks anew for a watchlist that was not answered', async () => {
  const answers = [{ status: 503 }, { data: { data: { ...watchlist, tickersListGroups: [] } } }];
  replaceNetwork(() => answers.shift()!);
  UDMService.init();
  const { send, open } = start();
  send(getWatchListRequest('w1'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(open).toEqual({});
  send(repeatFailedLoads());
  await jest.advanceTimersByTimeAsync(1000);
  expect(Object.keys(open)).toHaveLength(1);
});
