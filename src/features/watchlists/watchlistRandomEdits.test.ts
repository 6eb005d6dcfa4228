import fc from 'fast-check';
import type { StoreAction } from '../../core/store/createAction';
import { moveItem } from '../../design/reorder/moveItem';
import { getBodyForMYWUpdate, type Watchlist } from '../../services/watchlists';
import { securityAnalysisActionCreators as star } from '../security/securityAnalysisSlice';
import {
  type EditTickersRow,
  getPlace,
  getTickerLoadingData,
  ListItemType,
} from './editing/tickerRows';
import { type Plan, startWatchlistsApp } from './testing/testWatchlists';
import { createSectionKey } from './watchlistModel';
import { getWatchlistGroups } from './watchlistSections';
import { watchlistsActionCreators as actions } from './watchlistsSlice';

jest.useFakeTimers();

/** More than the usual ones, for a long run. */
const RUNS = Number(process.env.RUNS ?? 30);
const SEEDS: number[] = (process.env.SEEDS ?? '1,2,3').split(',').map(Number);

const wait = (time = 60_000) => jest.advanceTimersByTimeAsync(time);

const KINDS = {
  add: 3,
  remove: 3,
  restore: 2,
  drag: 4,
  addGroup: 1,
  renameGroup: 1,
  removeGroup: 2,
  restoreGroup: 3,
  orderGroups: 2,
  collapse: 1,
  rename: 1,
  star: 2,
  pick: 1,
  reload: 1,
  create: 1,
};
type Kind = keyof typeof KINDS;

const WAYS = {
  goesWell: {},
  isRefused: { status: 400 },
  isNotReached: { status: 503 },
  losesItsAnswer: { answer: { failure: 'Network Error' } },
  breaksAfterwards: { answer: { status: 500 } },
} satisfies Record<string, Plan>;

const edit = fc.record({
  kind: fc.constantFrom(
    ...Object.entries(KINDS).flatMap(([kind, weight]) => Array<Kind>(weight).fill(kind as Kind)),
  ),
  /** Of all that can be chosen, as a share. */
  which: fc.nat(99),
  where: fc.nat(99),
  pause: fc.constantFrom(0, 0, 20, 300),
});
const request = fc.record({
  arrives: fc.constantFrom(0, 40, 400),
  delay: fc.constantFrom(0, 40, 400),
  way: fc.oneof(
    { weight: 5, arbitrary: fc.constant('goesWell' as const) },
    { weight: 1, arbitrary: fc.constantFrom(...(Object.keys(WAYS) as (keyof typeof WAYS)[])) },
  ),
});

const ALL = [...'ABCDEFGH'];

/** What a user can do to the watchlist that is shown. */
const start = async (plans: Plan[]) => {
  const app = startWatchlistsApp();
  app.send(actions.getWatchListByIdOnMountRequest('w1'));
  await wait();
  app.takeCalls();
  app.plan(...plans);

  const getShown = () => app.getState().currentWatchlist!;
  const failed = new Set<number>();
  app.store.subscribe(() => failed.add(app.getState().failedEdit));
  /** Each time that a ticker was to be added to a watchlist or removed from it. */
  const wishes = [...'ABC'].map(ULX => ({ id: 'w1', ULX, isHeld: true, editId: -1 }));
  wishes.push({ id: 'w2', ULX: 'D', isHeld: true, editId: -1 });
  const change = (
    ULX: string,
    isHeld: boolean,
    request: StoreAction & { editId: number },
    id = getShown().id!,
  ) => {
    wishes.push({ id, ULX, isHeld, editId: request.editId });
    app.send(request);
  };
  let removedGroup: { title: string; place: number; tickers: string[] } | undefined;

  const perform = (kind: Kind, which: number, where: number) => {
    const shown = getShown();
    const pick = <T>(list: readonly T[], share = which) =>
      list[Math.floor((list.length * share) / 100)];
    const rows = getTickerLoadingData(shown.ULXs, shown);
    const groups = getWatchlistGroups([], shown);
    const keys = groups.map(({ key }) => key);
    const groupId = pick(keys);
    const ticker = pick(shown.ULXs) ?? 'A';
    const isBusy = app.getState().isGroupAddLoading || app.getState().isGroupRemoveLoading;
    const moveTo = (row: EditTickersRow, others: EditTickersRow[]) => {
      const place = 1 + Math.floor((others.length * where) / 100);
      return getPlace([...others.slice(0, place), row, ...others.slice(place)], row.id, getShown());
    };
    const title = `Title ${which}`;
    switch (kind) {
      case 'add': {
        const ULX = pick(ALL);
        return change(
          ULX,
          true,
          actions.getAddWatchlistTickerRequest({ ULX, groupId: pick(keys, where) }),
        );
      }
      case 'remove':
        return change(ticker, false, actions.getDeleteWatchlistTickerRequest({ ULXs: [ticker] }));
      case 'drag': {
        const row = rows.find(({ id }) => id === ticker);
        if (!row) return undefined;
        const place = moveTo(
          row,
          rows.filter(other => other !== row),
        );
        return change(ticker, true, actions.getDropWatchlistTickerRequest(place));
      }
      case 'restore': {
        const ULX = pick(ALL.filter(one => !shown.ULXs.includes(one)));
        if (!ULX) return undefined;
        const row = { id: ULX, key: ULX, type: ListItemType.TICKER, label: '' };
        change(
          ULX,
          true,
          actions.getAddWatchlistTickerRequest({ ULX, groupId: moveTo(row, rows).groupId }),
        );
        return change(ULX, true, actions.getReAddWatchlistTickerRequest(moveTo(row, rows)));
      }
      case 'star': {
        const id = pick(['w1', 'w2'], where);
        const request = { groupId: id, ULX: pick(ALL) };
        return which % 2
          ? change(request.ULX, true, star.getAddWatchlistTickerRequest(request), id)
          : change(request.ULX, false, star.getDeleteWatchlistTickerRequest(request), id);
      }
      case 'addGroup':
        return app.send(
          actions.getAddWatchlistGroupRequest({ groupTitle: title, needsToRefresh: true }),
        );
      case 'removeGroup': {
        const { tickers } = pick(groups);
        if (isBusy || groupId === 'unclassified') return undefined;
        removedGroup = {
          title,
          place: keys.indexOf(groupId),
          tickers: tickers.map(({ id }) => id),
        };
        return app.send(actions.getDeleteWatchlistGroupRequest({ groupId }));
      }
      case 'restoreGroup': {
        if (isBusy || !removedGroup) return undefined;
        const { place, tickers } = removedGroup;
        const restored = createSectionKey();
        return app.send(
          actions.getAddWatchlistGroupRequest({
            groupId: restored,
            groupTitle: removedGroup.title,
            restored: {
              sectionsOrder: [...keys.slice(0, place), restored, ...keys.slice(place)],
              tickers: tickers.filter(ULX => shown.ULXs.includes(ULX)),
            },
          }),
        );
      }
      case 'renameGroup':
        return app.send(actions.getEditWatchlistGroupTitleRequest({ groupId, groupTitle: title }));
      case 'orderGroups': {
        const order = moveItem(keys, keys.indexOf(groupId), keys.indexOf(pick(keys, where)));
        return app.send(actions.getUpdateWatchlistSectionOrderRequest(order));
      }
      case 'collapse':
        return app.send(
          actions.getCollapsedWatchlistGroupRequest({ groupId, collapsed: where > 50 }),
        );
      case 'rename':
        return app.send(actions.getUpdateWatchlistTitleRequest({ id: shown.id!, title }));
      case 'pick':
        return app.send(actions.getWatchListByIdOnPickWLRequest(pick(['w1', 'w2'])));
      case 'create':
        return app.getStoredIds().length > 2
          ? undefined
          : app.send(actions.getAddWatchlistRequest(title));
      case 'reload':
        return app.send(actions.getWatchListByIdOnRefreshRequest(shown.id!));
    }
  };

  /** As the last wish that was granted, or as one after it: a failure may hide that it was, too. */
  const getMayHold = (id: string, ULX: string) => {
    const own = wishes.filter(wish => wish.id === id && wish.ULX === ULX);
    const all = [{ isHeld: false, editId: -1 }, ...own];
    return all
      .slice(all.findLastIndex(({ editId }) => !failed.has(editId)))
      .map(({ isHeld }) => isHeld);
  };
  return { ...app, getShown, perform, getMayHold };
};

const readTickers = (watchlist: Watchlist) =>
  getWatchlistGroups([], watchlist).map(({ key, title, tickers }) => [
    key,
    title,
    ...tickers.map(({ id }) => id),
  ]);

it.each(SEEDS)(
  'what the user is shown is what the service holds, whatever happens on the way (%i)',
  async seed => {
    await fc.assert(
      fc.asyncProperty(
        fc.array(edit, { minLength: 1, maxLength: 12 }),
        fc.array(request, { maxLength: 20 }),
        async (edits, ways) => {
          const app = await start(ways.map(({ way, ...times }) => ({ ...times, ...WAYS[way] })));
          try {
            for (const { kind, which, where, pause } of edits) {
              app.perform(kind, which, where);
              if (pause) await wait(pause);
            }
            await wait();
            expect(app.getState()).toMatchObject({ edits: [], isGroupAddLoading: false });
            const isKnown = app.requests.every(
              ({ method }, index) =>
                method !== 'GET' || (ways[index]?.way ?? 'goesWell') === 'goesWell',
            );
            if (isKnown)
              expect(readTickers(app.getShown())).toEqual(
                readTickers(app.getStored(app.getShown().id!)),
              );
            app.dropPlans();
            for (const id of app.getStoredIds()) {
              const stored = app.getStored(id);
              for (const ULX of ALL)
                expect([ULX, app.getMayHold(id, ULX)]).toEqual([
                  ULX,
                  expect.arrayContaining([stored.ULXs.includes(ULX)]),
                ]);
              expect(
                readTickers(stored)
                  .flatMap(([, , ...ULXs]) => ULXs)
                  .sort(),
              ).toEqual([...stored.ULXs].sort());
              // A collapse or a name whose save has failed goes out with the next change.
              app.send(actions.getWatchListByIdOnPickWLRequest(id));
              await wait();
              app.send(actions.getAddWatchlistTickerRequest({ ULX: 'Z' }));
              await wait();
              expect(getBodyForMYWUpdate(app.getShown())).toEqual(
                getBodyForMYWUpdate(app.getStored(id)),
              );
            }
          } finally {
            app.signOut();
          }
        },
      ),
      { numRuns: RUNS, seed },
    );
  },
);
