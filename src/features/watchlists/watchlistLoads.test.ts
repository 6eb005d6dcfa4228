/*
 * Tests how watchlists are loaded and saved by sending actions to a started app and reading its
 * store, with the clock and the network in the hands of the test. Planned answers go to requests
 * in the order in which these are made, so the order of the sends decides which request is late or
 * fails. Answers arrive only while `wait` advances the fake clock. The service starts with two
 * watchlists, w1 with the securities A, B and C and w2 with D, and a created one gets the id
 * `new`.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { firstValueFrom } from 'rxjs';
import { appActionCreators } from '../../core/store/appSlice';
import { repeatFailedLoads } from '../../core/store/userRecords';
import type { UlmDataRow } from '../../data/engine/dataItems';
import { getWatchlistById$ } from './getWatchlistById';
import { startWatchlistsApp } from './testing/testWatchlists';
import { watchlistsActionCreators as actions } from './watchlistsSlice';

jest.useFakeTimers();

/**
 * The async variant also lets promises settle between timers, so a request made in answer to an
 * earlier one gets its turn within the same call. The default second is longer than the longest
 * delay planned here, 800 ms.
 */
const wait = (time = 1000) => jest.advanceTimersByTimeAsync(time);
const {
  getWatchListByIdOnMountRequest: focus,
  getWatchListTickersUnsubscribe: blur,
  getWatchListByIdOnPickWLRequest: pick,
  getWatchListByIdOnRefreshRequest: pull,
} = actions;

let app: ReturnType<typeof startWatchlistsApp>;
const getCurrentId = () => app.getState().currentWatchlist?.id;
const getTitles = () => app.getState().watchlistsStructure.map(({ title }) => title);

const listeners = new Set<(state: NetInfoState) => void>();
const loseAndFindNetwork = async () => {
  // Offline comes first, so that the second value is a change back to online and not a repetition.
  for (const isInternetReachable of [false, true]) {
    // Walks over a copy, because a Set also visits entries added during the walk, and a listener
    // may subscribe or unsubscribe when it hears the news.
    [...listeners].forEach(listener => listener({ isInternetReachable } as NetInfoState));
  }
  await wait();
};

beforeEach(() => {
  // The stub has to be in place before the app starts, or listeners added during the start would
  // miss the news from `loseAndFindNetwork`.
  jest.mocked(NetInfo.addEventListener).mockImplementation(listener => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  app = startWatchlistsApp();
});
afterEach(() => app.signOut());

describe('a watchlist', () => {
  it('that is chosen shows at once, and a slow answer for the old one changes nothing', async () => {
    // The load of w1 answers at 800 ms. That of w2 starts at 10 ms and answers at about 110 ms, so
    // the check at 120 ms sees w2 while w1 is still under way, and the further second lets the
    // late answer of w1 arrive.
    app.plan({ delay: 800 }, { delay: 100 });
    app.send(focus('w1'));
    await wait(10);
    app.send(pick('w2'));
    await wait(110);
    expect(getCurrentId()).toBe('w2');
    await wait();
    expect([getCurrentId(), app.getFollowed()]).toEqual(['w2', ['D']]);
  });

  // Both cases end with the watchlist in the store and no subscription: leaving the tab cancels
  // the interest in live rows but not the load, and a navigation request asks for none.
  it.each([
    ['the tab was left meanwhile', [focus('w1'), blur()]],
    ['a news tab asked for it', [actions.getWatchListByIdOnNavigationRequest('w1')]],
  ])('is stored without live rows when %s', async (_, requests) => {
    app.send(...requests);
    await wait();
    expect([getCurrentId(), app.getFollowed()]).toEqual(['w1', []]);
  });

  it('that is new has live rows of its own, also when a quiet load takes the place of its first', async () => {
    app.send(focus('w1'));
    await wait();
    app.send(actions.getAddWatchlistRequest('Banks'));
    await wait();
    // Both requests go out without a wait between them, so the second load meets the first one
    // still running. The ticker added afterwards shows that the interest in live rows has outlived
    // the first load.
    app.send(pick('new'), actions.getWatchListByIdOnNavigationRequest('new'));
    await wait();
    app.send(actions.getAddWatchlistTickerRequest({ ULX: 'E' }));
    await wait();
    expect(app.getFollowed()).toEqual(['E']);
  });

  it('that fails is reported, and comes with the network', async () => {
    app.plan({ status: 503 });
    app.send(focus('w2'));
    await wait();
    expect([getCurrentId(), app.getToast()]).toEqual([undefined, expect.any(String)]);
    // No action asks for w2 again: the return of the network alone repeats the failed load, and
    // the live rows follow it.
    await loseAndFindNetwork();
    expect([getCurrentId(), app.getFollowed()]).toEqual(['w2', ['D']]);
  });

  it('that is shown stays, live and without a word, when its reload fails', async () => {
    app.send(focus('w1'));
    await wait();
    // One refusal is for the load on focus, the other for the pull.
    app.plan({ status: 503 }, { status: 503 });
    app.send(blur(), focus('w1'));
    await wait();
    const rows$ = app.getRows$();
    app.send(pull('w1'));
    await wait();
    // Identity matters here: the same stream means that the failed reload did not subscribe anew.
    expect(app.getRows$()).toBe(rows$);
    expect([app.getToast(), app.getState().isRefreshing]).toEqual([undefined, false]);
  });

  it('whose save has lost its answer is loaded anew, if need be once the network is back', async () => {
    app.send(focus('w1'));
    await wait();
    const remove = (ULX: string) =>
      app.send(actions.getDeleteWatchlistTickerRequest({ ULXs: [ULX] }));
    const getShown = () => app.getState().currentWatchlist?.ULXs.join('');
    // The service carries out the save and only its answer is lost. The error is therefore shown,
    // and yet the reload finds A gone.
    app.planSaves({ answer: { failure: 'away' } });
    remove('A');
    await wait();
    expect([app.getToast(), getShown()]).toEqual(['away', 'BC']);
    // Three requests follow: the first is answered as usual, the save of B loses its answer, and
    // the reload is refused. With no word on whether B was removed, BC stays until the network
    // returns and a new load shows C.
    app.plan({}, { answer: { failure: 'away' } }, { status: 503 });
    remove('B');
    await wait();
    expect(getShown()).toBe('BC');
    await loseAndFindNetwork();
    expect([getShown(), app.getFollowed()]).toEqual(['C', ['C']]);
  });

  it('marks its securities once the network is back', async () => {
    app.plan({ status: 503 });
    app.send(actions.getWatchListsStructureWithULXRequest('D'));
    await wait();
    const getMarks = () => app.getState().watchlistsStructureWithULX.map(one => one.isULXIncluded);
    expect(getMarks()).toEqual([]);
    await loseAndFindNetwork();
    // One mark for each watchlist in their order: D is not in w1 but is in w2.
    expect(getMarks()).toEqual([false, true]);
  });

  it('is looked up with its error as a value', async () => {
    // `firstValueFrom` subscribes at once, but its promise is awaited only after the clock has
    // moved. Awaiting it first would hang, as no timer would run.
    const result = firstValueFrom(getWatchlistById$({ groupId: 'none', ULX: 'A' }));
    await wait();
    expect(await result).toMatchObject({ type: 'CATCH_API_SECURE_ERROR' });
  });
});

describe('live rows', () => {
  const rows = [{ id: 'A' }, { id: 'B', ticker: { value: 'B' } }] as unknown as UlmDataRow[];

  it('keep their values when they fail, and resume with the tickers of then', async () => {
    app.send(focus('w1'));
    await wait();
    // The second batch brings A alone. B must remain in the store all the same, so batches are
    // merged and do not replace each other.
    app.getRows$().next(rows);
    app.getRows$().next([rows[0]]);
    app.getRows$().error(new Error('away'));
    // X is added while the rows are down. The subscription made on reconnection must include it,
    // hence ABCX and not the ABC of the first one.
    app.send(actions.getAddWatchlistTickerRequest({ ULX: 'X' }));
    await wait();
    expect([app.getToast(), app.getState().watchlistTickers]).toEqual(['away', rows]);
    await loseAndFindNetwork();
    expect(app.getFollowed()).toEqual(['ABCX']);
    app.send(blur());
    expect(app.getFollowed()).toEqual([]);
  });

  // Each function is one way for the wait for rows to end. In the last, D is the only security of
  // w2, so once it is deleted there are no rows left to wait for.
  it.each<[string, () => unknown]>([
    ['come', () => app.getRows$().next(rows)],
    ['fail', () => app.getRows$().error(new Error('away'))],
    ['are stopped', () => app.send(blur())],
    ['are those of another watchlist', () => app.send(pick('w1'))],
    [
      'will never come',
      () => app.send(actions.getDeleteWatchlistTickerRequest({ ULXs: ['D'] }), pull('w2')),
    ],
  ])('end a refresh when they %s', async (_, end) => {
    app.send(focus('w2'), pull('w2'));
    await wait();
    // The watchlist itself has been loaded by now. The refresh goes on because no rows have come
    // yet.
    expect(app.getState().isRefreshing).toBe(true);
    end();
    await wait();
    expect(app.getState().isRefreshing).toBe(false);
  });
});

describe('the list of watchlists', () => {
  // Sets the header and the movers to the same watchlist, so that a test can tell how each of them
  // reacts when it is renamed or deleted.
  const choose = (id: string, label: string) =>
    app.send(
      appActionCreators.setWatchlistsActiveItemSuccess({ id, label }),
      appActionCreators.setMoversActiveItemSuccess({ id, label }),
    );

  it('gains a created one, which becomes the remembered one; a failure changes nothing', async () => {
    app.plan({ status: 400 });
    app.send(actions.getAddWatchlistRequest('Lost'));
    await wait();
    expect([app.getToast(), app.getState().isLoading, getTitles().length]).toEqual([
      'Refused',
      false,
      2,
    ]);

    // The creation answers first and the load of w1 only after 500 ms. The late answer must not
    // take the place of the new watchlist, although w1 was asked for last.
    app.plan({}, { delay: 500 });
    app.send(actions.getAddWatchlistRequest('Tech'), focus('w1'));
    await wait();
    // Index 0 is the refused creation of Lost, which is why the body of Tech is at 1.
    expect(app.requests[1].body).toEqual({
      title: 'Tech',
      ULXs: [],
      columnGroups: [],
      isPublic: false,
      tickersListGroups: [
        {
          key: 'custom',
          type: 'tickersList',
          columnKey: '',
          title: 'Tech',
          ULXsOrder: [],
          sectionsOrder: [],
          sections: [{ key: 'unclassified', title: 'Unclassified', ULXs: [] }],
        },
      ],
    });
    expect([getCurrentId(), getTitles()]).toEqual(['new', ['List w1', 'List w2', 'Tech']]);
    expect(await AsyncStorage.getItem('WATCHLISTSACTIVE_ITEM')).toBe('{"id":"new","label":"Tech"}');
  });

  it('gains one whose creation has lost only its answer', async () => {
    app.planSaves({ answer: { failure: 'away' } });
    app.send(actions.getAddWatchlistRequest('Tech'));
    await wait();
    expect([app.getToast(), getTitles()]).toEqual(['away', ['List w1', 'List w2', 'Tech']]);
  });

  it.each([
    ['a load', pull('w1')],
    ['an edit', actions.getDeleteWatchlistTickerRequest({ ULXs: ['A'] })],
    ['a rename', actions.getUpdateWatchlistTitleRequest({ id: 'w1', title: 'One' })],
    ['a deletion', actions.getDeleteWatchlistRequest('w1')],
  ])('loses one that another device has deleted when %s tells of it', async (_, request) => {
    app.send(focus('w1'));
    choose('w1', 'List w1');
    await wait();
    // The other device works on the same service, while this app still lists w1 and learns of the
    // deletion only from the answer to its next request.
    app.openDevice().send(actions.getDeleteWatchlistRequest('w1'));
    await wait();
    app.send(request);
    await wait();
    const { watchlistsActiveItem, moversActiveItem } = app.store.getState().app;
    // The header moves on to the next watchlist, whereas the movers fall back to an index.
    expect([getTitles(), watchlistsActiveItem?.label, moversActiveItem?.label]).toEqual([
      ['List w2'],
      'List w2',
      'Nasdaq 100',
    ]);
  });

  it('keeps all while the service answers for a moment as if it knew none', async () => {
    // One 404 is not enough to drop w1 from the list. The failure is kept as `refused`, and
    // repeating the failed loads brings the watchlist.
    app.plan({ status: 404 });
    app.send(focus('w1'));
    choose('w1', 'List w1');
    await wait();
    expect([getTitles(), app.store.getState().failedLoads.watchlist]).toEqual([
      ['List w1', 'List w2'],
      'refused',
    ]);
    app.send(repeatFailedLoads());
    await wait();
    expect(getCurrentId()).toBe('w1');
  });

  it('lets header and movers follow each of two quick renames and deletions', async () => {
    const getLabels = () => {
      const { watchlistsActiveItem, moversActiveItem } = app.store.getState().app;
      return [watchlistsActiveItem?.label, moversActiveItem?.label];
    };
    app.send(actions.getAddWatchlistRequest('Third'));
    await wait();
    choose('w1', 'List w1');
    app.send(
      actions.getUpdateWatchlistTitleRequest({ id: 'w1', title: 'One' }),
      actions.getUpdateWatchlistTitleRequest({ id: 'w2', title: 'Two' }),
    );
    await wait();
    expect([getLabels(), app.getState().currentWatchlist?.title]).toEqual([
      ['One', 'One'],
      'Third',
    ]);
    // The second deletion also takes away w2, the next in line after w1, so the header has to end
    // at Third.
    app.send(actions.getDeleteWatchlistRequest('w1'), actions.getDeleteWatchlistRequest('w2'));
    await wait();
    expect([getLabels(), app.getStoredIds()]).toEqual([['Third', 'Nasdaq 100'], ['new']]);
  });

  it('is reloaded after the last of two drags, not between them', async () => {
    app.send(
      actions.getUpdateWatchListsStructureRequest({ order: ['w1', 'w2'] }),
      actions.getUpdateWatchListsStructureRequest({ id: 'w1', order: ['w2', 'w1'] }),
    );
    await wait();
    const save = ['GET structure', 'PUT structure'];
    // Each drag reads the structure before it writes. A single read closes the row, where a reload
    // after each drag would have added another between the two saves.
    expect(app.takeCalls()).toEqual([...save, ...save, 'GET structure']);
    expect(getTitles()).toEqual(['List w2', 'List w1']);
  });

  const swap = actions.getUpdateWatchListsStructureRequest({ id: 'w1', order: ['w2', 'w1'] });
  it.each([
    [
      'a rename',
      actions.getUpdateWatchlistTitleRequest({ id: 'w1', title: 'One' }),
      ['One', 'List w2'],
    ],
    ['a deletion', actions.getDeleteWatchlistRequest('w1'), ['List w2']],
    ['a drag', swap, ['List w2', 'List w1']],
  ])(
    'never loses %s to an older answer, before the save or after it',
    async (_, change, titles) => {
      // With 100 and 500 ms the older load answers before the save, with 500 and 100 ms after it.
      for (const [load, save] of [
        [100, 500],
        [500, 100],
      ]) {
        // `beforeEach` ran only once for both pairs, so the second needs an app with an unchanged
        // service.
        app.signOut();
        app = startWatchlistsApp();
        app.plan({ delay: load }, { delay: save });
        app.send(actions.getWatchListsStructureRequestFromRefresh(), change);
        // Collects every distinct list of titles from the send onwards. Just one may appear, the
        // changed one: a brief return of the old titles would add a second entry, which a look at
        // the final state would miss.
        const shown = new Set<string>();
        const stop = app.store.subscribe(() => shown.add(getTitles().join()));
        await wait();
        stop();
        expect([[...shown], app.getState().isRefreshing]).toEqual([[titles.join()], false]);
      }
    },
  );
});
