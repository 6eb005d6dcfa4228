import fc from 'fast-check';
import { rootActionCreators } from '../../core/store/rootState';
import { moveItem } from '../../design/reorder/moveItem';
import { getBodyForMYWUpdate, type Watchlist } from '../../services/watchlists';
import { securityAnalysisActionCreators as star } from '../security/securityAnalysisSlice';
import {
  type EditTickersRow,
  getPlace,
  getTickerLoadingData,
  ListItemType,
} from './editing/tickerRows';
import { toMove } from './moves';
import { type Plan, startWatchlistsApp } from './testing/testWatchlists';
import type { EditRequest } from './watchlistEdits';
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
  delete: 1,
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
  /** Which of the user's two has it made. */
  device: fc.constantFrom(0, 0, 1),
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

/** What an edit makes of a fact: one thing, or one of several. */
type Effect = (before: unknown) => unknown[];

type App = ReturnType<typeof startWatchlistsApp>;

/** In which group each ticker stands, what the groups are called, which are folded. */
const readFacts = (app: App) =>
  new Map<string, unknown>(
    app.getStoredIds().flatMap(id => {
      const watchlist = app.getStored(id);
      return [
        [`${id} title`, watchlist.title] as const,
        ...watchlist.groups[0].sections.flatMap(({ key, title, collapsed = false, ULXs = [] }) => [
          [`${id} group ${key}`, title] as const,
          [`${id} fold ${key}`, collapsed] as const,
          ...ULXs.map(ULX => [`${id} ${ULX}`, key] as const),
        ]),
      ];
    }),
  );

/** Two devices of one user, and what the user can do on them. */
const start = async (plans: Plan[]) => {
  const app = startWatchlistsApp();
  const failed = new Set<number>();
  const effects: { fact: string; effect: Effect; editId: number }[] = [];
  /** The new watchlist will begin with them. */
  const first = new Map<string, unknown>([
    ['new group unclassified', 'Unclassified'],
    ['new fold unclassified', false],
    ...readFacts(app),
  ]);
  const removedGroups = new Set<string>();
  let isCreated = false;

  /** A failed edit may have been made all the same. */
  const getAllowed = (fact: string) =>
    effects
      .filter(one => one.fact === fact)
      .reduce(
        (before, { effect, editId }) => {
          const after = before.flatMap(effect);
          return [...new Set(failed.has(editId) ? [...before, ...after] : after)];
        },
        [first.get(fact)],
      );

  const openDevice = async ({ send, getState, store }: ReturnType<typeof app.openDevice>) => {
    store.subscribe(() => failed.add(getState().failedEdit));
    send(actions.getWatchListByIdOnMountRequest('w1'));
    await wait();
    const getShown = () => getState().currentWatchlist!;
    let removedGroup: { title: string; place: number; tickers: string[] } | undefined;

    const perform = (kind: Kind, which: number, where: number) => {
      const shown = getShown();
      const id = shown.id!;
      const pick = <T>(list: readonly T[], share = which) =>
        list[Math.floor((list.length * share) / 100)];
      const rows = getTickerLoadingData(shown.ULXs, shown);
      const groups = getWatchlistGroups([], shown);
      const keys = groups.map(({ key }) => key);
      const groupId = pick(keys);
      const group = `${id} group ${groupId}`;
      const ticker = pick(shown.ULXs) ?? 'A';
      const isBusy = getState().isGroupAddLoading || getState().isGroupRemoveLoading;
      const title = `Title ${which}`;

      const ask = (request: EditRequest, facts: Record<string, Effect>) => {
        const { editId } = request;
        effects.push(...Object.entries(facts).map(([fact, effect]) => ({ fact, effect, editId })));
        send(request);
      };
      /** The group may be gone by then, or may never have come. */
      const within =
        (key = 'unclassified') =>
        () =>
          removedGroups.has(key) || getAllowed(`${id} group ${key}`).includes(undefined)
            ? [key, 'unclassified']
            : [key];
      /** Those of the tickers that stand in one group get into another. */
      const moveAll = (from: string, to: string, moved: readonly string[]) =>
        Object.fromEntries(
          moved.map(ULX => [`${id} ${ULX}`, (key: unknown) => [key === from ? to : key]]),
        );
      const moveTo = (row: EditTickersRow, others: EditTickersRow[]) => {
        const place = 1 + Math.floor((others.length * where) / 100);
        return getPlace([...others.slice(0, place), row, ...others.slice(place)], row.id);
      };

      switch (kind) {
        case 'add': {
          const place = { ULX: pick(ALL), groupId: pick(keys, where) };
          return ask(actions.getAddWatchlistTickerRequest(place), {
            [`${id} ${place.ULX}`]: within(place.groupId),
          });
        }
        case 'remove':
          return ask(actions.getDeleteWatchlistTickerRequest({ ULXs: [ticker] }), {
            [`${id} ${ticker}`]: () => [undefined],
          });
        case 'drag': {
          const row = rows.find(one => one.id === ticker);
          if (!row) return undefined;
          const place = moveTo(
            row,
            rows.filter(other => other !== row),
          );
          return ask(actions.getDropWatchlistTickerRequest(place), {
            [`${id} ${ticker}`]: key => (key ? within(place.groupId)() : [undefined]),
          });
        }
        case 'restore': {
          const ULX = pick(ALL.filter(one => !shown.ULXs.includes(one)));
          if (!ULX) return undefined;
          const place = moveTo({ id: ULX, key: ULX, type: ListItemType.TICKER, label: '' }, rows);
          const facts = { [`${id} ${ULX}`]: within(place.groupId) };
          ask(actions.getAddWatchlistTickerRequest({ ULX, groupId: place.groupId }), facts);
          return ask(actions.getReAddWatchlistTickerRequest(place), facts);
        }
        case 'star': {
          const request = { groupId: pick(['w1', 'w2'], where), ULX: pick(ALL) };
          const fact = `${request.groupId} ${request.ULX}`;
          return which % 2
            ? ask(star.getAddWatchlistTickerRequest(request), {
                [fact]: key => [key ?? 'unclassified'],
              })
            : ask(star.getDeleteWatchlistTickerRequest(request), {
                [fact]: () => [undefined],
              });
        }
        case 'addGroup': {
          const request = actions.getAddWatchlistGroupRequest({ groupTitle: title });
          return ask(request, { [`${id} group ${request.payload.groupId}`]: () => [title] });
        }
        case 'removeGroup': {
          const { tickers } = pick(groups);
          if (isBusy || groupId === 'unclassified') return undefined;
          removedGroup = {
            title,
            place: keys.indexOf(groupId),
            tickers: tickers.map(one => one.id),
          };
          removedGroups.add(groupId);
          return ask(actions.getDeleteWatchlistGroupRequest({ groupId }), {
            [group]: () => [undefined],
            ...moveAll(groupId, 'unclassified', ALL),
          });
        }
        case 'restoreGroup': {
          if (isBusy || !removedGroup) return undefined;
          const { place, tickers, title: restoredTitle } = removedGroup;
          const key = `restored-${effects.length}`;
          const request = actions.getAddWatchlistGroupRequest({
            groupId: key,
            groupTitle: restoredTitle,
            restored: { order: [...keys.slice(0, place), key, ...keys.slice(place)], tickers },
          });
          return ask(request, {
            [`${id} group ${key}`]: () => [restoredTitle],
            ...moveAll('unclassified', key, tickers),
          });
        }
        case 'renameGroup':
          return ask(actions.getEditWatchlistGroupTitleRequest({ groupId, groupTitle: title }), {
            [group]: old => [old && title],
          });
        case 'orderGroups': {
          const [from, to] = [keys.indexOf(groupId), keys.indexOf(pick(keys, where))];
          const items = moveItem(
            keys.map(key => ({ id: key })),
            from,
            to,
          );
          return send(actions.getUpdateWatchlistSectionOrderRequest(toMove({ items, from, to })));
        }
        case 'collapse': {
          const collapsed = where > 50;
          return ask(actions.getCollapsedWatchlistGroupRequest({ groupId, collapsed }), {
            [`${id} fold ${groupId}`]: () => [collapsed],
          });
        }
        case 'rename':
          return ask(actions.getUpdateWatchlistTitleRequest({ id, title }), {
            [`${id} title`]: () => [title],
          });
        case 'pick':
          return send(actions.getWatchListByIdOnPickWLRequest(pick(['w1', 'w2'])));
        case 'create':
          if (isCreated) return undefined;
          isCreated = true;
          first.set('new title', title);
          return send(actions.getAddWatchlistRequest(title));
        case 'delete':
          return send(actions.getDeleteWatchlistRequest('new'));
        case 'reload':
          return send(actions.getWatchListByIdOnRefreshRequest(id));
      }
    };
    return { send, getState, getShown, perform };
  };

  const devices = [await openDevice(app), await openDevice(app.openDevice())];
  app.takeCalls();
  app.plan(...plans);

  const expectNothingLost = () => {
    const facts = readFacts(app);
    for (const fact of new Set(effects.map(one => one.fact))) {
      const [id, kind] = fact.split(' ');
      // A fold goes with its group.
      if (!app.getStoredIds().includes(id) || (kind === 'fold' && !facts.has(fact))) continue;
      expect([fact, getAllowed(fact)]).toEqual([fact, expect.arrayContaining([facts.get(fact)])]);
    }
  };
  return { ...app, devices, expectNothingLost };
};
const readTickers = (watchlist: Watchlist) =>
  getWatchlistGroups([], watchlist).map(({ key, title, tickers }) => [
    key,
    title,
    ...tickers.map(({ id }) => id),
  ]);

it.each(SEEDS)(
  'two devices lose nothing of each other, and show what the service holds (%i)',
  async seed => {
    await fc.assert(
      fc.asyncProperty(
        fc.array(edit, { minLength: 1, maxLength: 12 }),
        fc.array(request, { maxLength: 25 }),
        async (edits, ways) => {
          const app = await start(ways.map(({ way, ...times }) => ({ ...times, ...WAYS[way] })));
          let last = app.devices[0];
          try {
            for (const { device, kind, which, where, pause } of edits) {
              // Those of one may wait for each other, the two never save at the same time.
              if (last !== app.devices[device]) await wait();
              last = app.devices[device];
              last.perform(kind, which, where);
              if (pause) await wait(pause);
            }
            await wait();
            app.dropPlans();
            await wait();
            app.expectNothingLost();
            const shown = app.devices[0].getShown();
            // What another has changed is not known here before the next load.
            if (edits.every(({ device }) => device === 0) && app.getStoredIds().includes(shown.id!))
              expect(readTickers(shown)).toEqual(readTickers(app.getStored(shown.id!)));
            for (const { getState, getShown, send } of app.devices) {
              expect(getState()).toMatchObject({ edits: [], isGroupAddLoading: false });
              for (const id of app.getStoredIds()) {
                send(actions.getWatchListByIdOnPickWLRequest(id));
                await wait();
                send(actions.getAddWatchlistTickerRequest({ ULX: 'Z' }));
                await wait();
                expect(getBodyForMYWUpdate(getShown())).toEqual(
                  getBodyForMYWUpdate(app.getStored(id)),
                );
              }
            }
          } finally {
            app.devices.forEach(({ send }) => send(rootActionCreators.clearAppState()));
          }
        },
      ),
      { numRuns: RUNS, seed },
    );
  },
);
