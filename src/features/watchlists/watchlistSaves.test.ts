import { appActionCreators } from '../../core/store/appSlice';
import { moveItem } from '../../design/reorder/moveItem';
import { renewShown } from '../../fetching/renewals';
import {
  adjustUnclassifiedWatchlistSection,
  getBodyForMYWUpdate,
  type Watchlist,
} from '../../services/watchlists';
import { moversActionCreators } from '../movers/moversSlice';
import { securityAnalysisActionCreators } from '../security/securityAnalysisSlice';
import { collapsedWatchlistGroup } from './sectionCollapsedState';
import { toMove } from './moves';
import { startWatchlistsApp } from './testing/testWatchlists';
import * as model from './watchlistModel';
import { getWatchlistGroups } from './watchlistSections';
import {
  watchlistsActionCreators as actions,
  initialState,
  WatchListsActionType,
} from './watchlistsSlice';

let mockKeys = 0;
jest.mock('nanoid/non-secure', () => ({ nanoid: () => `new-${++mockKeys}` }));
jest.useFakeTimers();

const groupKey = 'custom';
const wait = (time = 60_000) => jest.advanceTimersByTimeAsync(time);
const add = (ULX: string) => actions.getAddWatchlistTickerRequest({ ULX });
const remove = (ULX: string) => actions.getDeleteWatchlistTickerRequest({ ULXs: [ULX] });
const collapse = actions.getCollapsedWatchlistGroupRequest({ groupId: 'g', collapsed: true });
const rename = (title: string, id = 'w1') => actions.getUpdateWatchlistTitleRequest({ id, title });
const swapGroups = actions.getUpdateWatchlistSectionOrderRequest({
  id: 'g',
  order: ['g', 'unclassified'],
});
const isCollapsed = (watchlist?: Watchlist) => watchlist?.groups[0].sections[1].collapsed;

let app: ReturnType<typeof startWatchlistsApp>;
const getCurrent = () => app.getState().currentWatchlist!;

beforeEach(async () => {
  mockKeys = 0;
  app = startWatchlistsApp();
  app.send(actions.getWatchListByIdOnMountRequest('w1'));
  await wait();
  app.takeCalls();
});
afterEach(() => app.signOut());

/** What the star of a security page does. */
const star = (id: string, ULX: string, { send }: Pick<typeof app, 'send'> = app) =>
  send(securityAnalysisActionCreators.getAddWatchlistTickerRequest({ groupId: id, ULX }));
const unstar = (id: string, ULX: string) =>
  app.send(securityAnalysisActionCreators.getDeleteWatchlistTickerRequest({ groupId: id, ULX }));

it('saves quick mixed edits one after the other, and no answer takes back what shows', async () => {
  app.planSaves({ delay: 500 }, { delay: 50 }, { delay: 50 });
  app.send(add('X'));
  await wait(25);
  app.send(collapse, rename('Mine'));
  const shown = new Set<string>();
  const stop = app.store.subscribe(() =>
    shown.add(`${getCurrent().title} ${isCollapsed(getCurrent())}`),
  );
  await wait(25);
  app.send(remove('A'));
  await wait(440);
  expect(app.takeCalls()).toEqual(['GET w1', 'PUT w1']);
  expect(app.getState().edits).toHaveLength(4);

  await wait();
  stop();
  expect(app.takeCalls()).toEqual(['PUT w1', 'PATCH w1', 'GET w1', 'PUT w1']);
  expect(app.getStored('w1')).toMatchObject({ title: 'Mine', ULXs: ['B', 'C', 'X'] });
  expect(isCollapsed(app.getStored('w1'))).toBe(true);
  expect([...shown]).toEqual(['Mine true']);
  expect(app.getState()).toMatchObject({ edits: [], failedEdit: 0 });
  expect(app.getFollowed()).toEqual(['BCX']);
});

it('reloads after a running save, and the next save builds on both', async () => {
  app.planSaves({ arrives: 800 });
  app.send(add('X'), actions.getWatchListByIdOnMountRequest('w1'));
  await wait(790);
  expect(app.takeCalls()).toEqual(['GET w1', 'PUT w1']);
  await wait(20);
  expect(app.takeCalls()).toEqual(['GET w1']);
  app.send(add('Y'));
  await wait();
  expect(app.getStored('w1').ULXs).toEqual(['A', 'B', 'C', 'X', 'Y']);
});

it('saves into the watchlist that was shown, although another is by then', async () => {
  app.planSaves({ delay: 100 });
  app.send(actions.getWatchListByIdOnPickWLRequest('w2'), add('X'), collapse);
  app.send(actions.getAddWatchlistGroupRequest({ groupTitle: 'New', needsToRefresh: true }));
  await wait();
  expect(app.getStored('w1')).toMatchObject({
    ULXs: ['A', 'B', 'C', 'X'],
    groups: [{ sectionsOrder: ['unclassified', 'g', 'new-1'] }],
  });
  expect([app.getStored('w1'), app.getStored('w2')].map(isCollapsed)).toEqual([true, false]);
  expect(app.getState()).toMatchObject({ isGroupAddLoading: false, edits: [] });
  expect(getCurrent()).toEqual(app.getStored('w2'));
  expect(app.getFollowed()).toEqual(['D']);
});

it('lets the star of a security page save between two edits', async () => {
  app.send(actions.getWatchListsStructureWithULXRequest('S'));
  await wait();
  app.planSaves({ delay: 300 }, { delay: 200 }, { delay: 100 });
  app.send(add('X'));
  star('w1', 'S');
  app.send(remove('A'));
  await wait();
  expect(app.getStored('w1').ULXs).toEqual(['B', 'C', 'X', 'S']);
  expect(getCurrent()).toEqual(app.getStored('w1'));
  const getMarks = () => app.getState().watchlistsStructureWithULX.map(one => one.isULXIncluded);
  expect(getMarks()).toEqual([true, false]);

  star('w2', 'S');
  await wait();
  expect([getCurrent().id, getMarks()]).toEqual(['w1', [true, true]]);
  app.send(actions.getWatchListsStructureWithULXRequest('T'));
  expect(getMarks()).toEqual([]);
});

it('marks what the star has asked for until its save ends, also when that fails', async () => {
  const getShown = () => [
    ...app.getState().watchlistsStructureWithULX.map(({ isULXIncluded }) => isULXIncluded),
    app.getState().edits.length,
  ];
  app.send(actions.getWatchListsStructureWithULXRequest('A'));
  await wait();
  app.takeCalls();
  app.planSaves({ delay: 100, status: 500 }, { delay: 100 });
  star('w2', 'A');
  unstar('w1', 'A');
  expect(getShown()).toEqual([false, true, 2]);
  await wait(150);
  expect(getShown()).toEqual([false, false, 1]);
  expect(app.store.getState().app.toast?.message).toBe('Something went wrong');
  await wait();
  expect(getShown()).toEqual([false, false, 0]);
  expect(app.takeCalls().slice(-3)).toEqual(['GET w1', 'PUT w1', 'GET v2/structure']);
  expect(app.getStored('w1').ULXs).toEqual(['B', 'C']);
});

it('a late save of the star leaves the marks to the security that is open by then', async () => {
  app.planSaves({ delay: 300 });
  app.send(actions.getWatchListsStructureWithULXRequest('S'));
  star('w1', 'S');
  await wait(100);
  app.send(actions.getWatchListsStructureWithULXRequest('D'));
  const getMarks = () => app.getState().watchlistsStructureWithULX.map(one => one.isULXIncluded);
  await wait(100);
  expect(getMarks()).toEqual([false, true]);
  await wait();
  expect([app.getState().markedULX, getMarks()]).toEqual(['D', [false, true]]);
  expect(app.getStored('w1').ULXs).toContain('S');
});

it.each([
  ['an added ticker', add('X')],
  ['a removed ticker', remove('A')],
  ['a dragged ticker', actions.getDropWatchlistTickerRequest({ ULX: 'A', groupId: 'g' })],
  ['a new group', actions.getAddWatchlistGroupRequest({ groupTitle: 'N', needsToRefresh: true })],
  ['a removed group', actions.getDeleteWatchlistGroupRequest({ groupId: 'g' })],
  ['a group’s title', actions.getEditWatchlistGroupTitleRequest({ groupId: 'g', groupTitle: 'N' })],
  ['an order of groups', swapGroups],
  ['a collapse', collapse],
  ['a rename', rename('Mine')],
  ['a deletion', actions.getDeleteWatchlistRequest('w2')],
  ['an order of watchlists', actions.getUpdateWatchListsStructureRequest({ order: [] })],
])('reports the failure of %s, leaves nothing waiting and saves on', async (_, change) => {
  app.planSaves({ status: 400, delay: 100 });
  app.send(change, add('Y'));
  await wait(200);
  expect(app.getToast()).toBe('Refused');
  expect(app.getStored('w1').ULXs).toEqual(['A', 'B', 'C', 'Y']);
  expect(getCurrent()).toEqual(app.getStored('w1'));
  expect(app.getState()).toMatchObject({
    failedEdit: change.editId,
    edits: [],
    isGroupAddLoading: false,
    isGroupRemoveLoading: false,
    watchlistNeedsToRefresh: false,
  });
});

it('refuses a change without a watchlist, and waits for no answer', async () => {
  app.signOut();
  app.send(collapse, actions.getAddWatchlistGroupRequest({ groupTitle: 'New' }));
  await wait(10);
  expect([app.getToast(), app.takeCalls()]).toEqual(['No watchlist data', []]);
  expect(app.getState()).toEqual({ ...initialState, failedEdit: expect.any(Number) });
});

it('drops what waits at the sign-out, ignores what is on its way, and serves the next user', async () => {
  app.planSaves({ delay: 5000 });
  app.send(
    remove('A'),
    add('X'),
    collapse,
    rename('Mine'),
    actions.getWatchListByIdOnMountRequest('w1'),
  );
  await wait(100);
  app.signOut();
  await wait(100);
  expect([app.takeCalls(), app.getFollowed()]).toEqual([['GET w1', 'PUT w1'], []]);
  expect(app.getState()).toEqual(initialState);

  app.send(actions.getWatchListByIdOnMountRequest('w2'));
  await wait(100);
  expect(getCurrent().id).toBe('w2');
  const state = app.getState();
  await wait();
  expect(app.getState()).toBe(state);
});

it('lets the movers follow the tickers of their source, and of no other watchlist', async () => {
  app.send(actions.getWatchListTickersUnsubscribe());
  app.send(appActionCreators.setMoversActiveItemSuccess({ id: 'w2', label: '' }), add('X'));
  await wait();
  expect(app.getFollowed()).toEqual([]);

  // Their own load is from before the save, and comes after it.
  app.planSaves({ delay: 500 });
  app.send(appActionCreators.setMoversActiveItemSuccess({ id: 'w1', label: '' }));
  app.send(moversActionCreators.getWatchListRequest('w1'), add('Y'));
  await wait();
  expect(app.getFollowed()).toEqual(['ABCXY']);
  app.send(remove('A'));
  await wait();
  expect(app.getFollowed()).toEqual(['BCXY']);
  unstar('w1', 'B');
  await wait();
  expect(app.getFollowed()).toEqual(['CXY']);
  star('w1', 'S');
  await wait();
  expect(app.getFollowed()).toEqual(['CXYS']);

  // What was taken out here may be put back on another device.
  renewShown();
  await wait();
  unstar('w1', 'S');
  await wait();
  star('w1', 'S', app.openDevice());
  await wait();
  expect(app.getFollowed()).toEqual(['CXY']);
  renewShown();
  await wait();
  expect(app.getFollowed()).toEqual(['CXYS']);
});

it.each([1, 2, 3, 4, 5])(
  'ends random run %i as if each change had waited for the one before',
  async seed => {
    let state = seed * 7919;
    const random = (limit: number) => (state = (state * 48271) % 2147483647) % limit;
    const pick = <T>(list: readonly T[]) => list[random(list.length)];
    const expected: Record<string, Watchlist> = {
      w1: app.getStored('w1'),
      w2: app.getStored('w2'),
    };
    let expectedOrder = app.getStoredIds();
    let newGroups = 0;
    for (let i = 0; i < 1500; i++)
      app.plan({ arrives: random(60), delay: random(4) ? random(60) : random(600) });

    const change = (watchlist: Watchlist, step: number): Watchlist => {
      const id = watchlist.id!;
      const target = { watchlist, groupKey };
      const keys = watchlist.groups[0].sections.map(({ key }) => key);
      const [ULX, sectionKey, title] = [pick([...'ABCDEFGHIJ']), pick(keys), `Title ${step}`];
      const drag = <T>(list: readonly T[]) => {
        const [from, to] = [random(list.length), random(list.length)];
        return { items: moveItem(list, from, to), from, to };
      };
      const kinds = [
        ...[
          actions.getAddWatchlistTickerRequest,
          actions.getReAddWatchlistTickerRequest,
          actions.getDropWatchlistTickerRequest,
        ].map(request => () => {
          const action = request({ ULX, groupId: sectionKey });
          app.send(action);
          const isDrop = action.type === WatchListsActionType.WATCH_LISTS_drop_ticker_REQUEST;
          return isDrop && !watchlist.ULXs.includes(ULX)
            ? watchlist
            : model.dropTickerIdsToWatchlist({ ...target, ULXs: [ULX], sectionKey });
        }),
        () => {
          app.send(remove(ULX));
          return model.removeTickerIdsFromWatchlist({ watchlist, ULXs: [ULX] });
        },
        () => {
          const key = `new-${++newGroups}`;
          app.send(actions.getAddWatchlistGroupRequest({ groupTitle: title }));
          const added = model.addWatchlistGroupSection({
            ...target,
            sectionKey: key,
            sectionTitle: title,
          });
          const order = watchlist.groups[0].sectionsOrder;
          return model.setWatchlistGroupSectionOrder({
            watchlist: added,
            groupKey,
            sectionsOrder: [...(order?.length ? order : keys), key],
          });
        },
        () => {
          app.send(actions.getDeleteWatchlistGroupRequest({ groupId: sectionKey }));
          return model.removeGroupSectionFromWatchlist({ ...target, sectionKey });
        },
        () => {
          app.send(
            actions.getEditWatchlistGroupTitleRequest({ groupId: sectionKey, groupTitle: title }),
          );
          return model.setWatchlistGroupSectionTitle({ ...target, sectionKey, title });
        },
        () => {
          const shown = getWatchlistGroups([], watchlist).map(({ key }) => ({ id: key }));
          const move = toMove(drag(shown));
          const sectionsOrder = move.order;
          app.send(actions.getUpdateWatchlistSectionOrderRequest(move));
          return model.setWatchlistGroupSectionOrder({ ...target, sectionsOrder });
        },
        () => {
          const collapsed = !random(2);
          app.send(actions.getCollapsedWatchlistGroupRequest({ groupId: sectionKey, collapsed }));
          return collapsedWatchlistGroup(sectionKey, collapsed, watchlist);
        },
        () => {
          app.send(rename(title, id));
          return { ...watchlist, title };
        },
        () => {
          star(id, ULX);
          return watchlist.ULXs.includes(ULX)
            ? watchlist
            : model.dropTickerIdsToWatchlist({ ...target, ULXs: [ULX] });
        },
        () => {
          const move = toMove(drag(app.getState().watchlistsStructure));
          expectedOrder = [...move.order];
          app.send(actions.getUpdateWatchListsStructureRequest(move));
          return watchlist;
        },
        () => {
          app.send(actions.getWatchListByIdOnPickWLRequest(pick(['w1', 'w2'])));
          return watchlist;
        },
      ];
      return adjustUnclassifiedWatchlistSection(pick(kinds)());
    };

    const expectSame = (actual: Watchlist, id: string) =>
      expect(getBodyForMYWUpdate(actual)).toEqual(getBodyForMYWUpdate(expected[id]));

    // In bursts, each checked: later changes would cover the loss of an earlier one.
    for (let step = 1; step <= 300; step++) {
      const id = getCurrent().id!;
      expected[id] = change(expected[id], step);
      await wait(random(2) * random(300));
      if (step % 10 > 0) continue;
      await wait();
      expectedOrder.forEach(one => expectSame(app.getStored(one), one));
      expectSame(getCurrent(), getCurrent().id!);
      expect(app.getStoredIds()).toEqual(expectedOrder);
      expect(app.getState()).toMatchObject({
        watchlistsStructure: expectedOrder.map(one => ({ id: one, title: expected[one].title })),
        edits: [],
        failedEdit: 0,
      });
    }
  },
);
