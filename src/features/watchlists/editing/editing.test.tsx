/*
 * Runs the hooks behind the two lists, and the title editor itself, on the store of a test app.
 * Each test starts with the watchlist `w1` loaded, which holds A and B in Unclassified and C in
 * Group, whose key is `g`. A test makes its changes, lets the fake clock run and compares what is
 * shown with what the service holds. `planSaves` sets the delay and the status of the answers to
 * come, so it has to be called before the changes it is meant for.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ContextType, ReactNode } from 'react';
import { BackHandler } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { createStringItem, createUlmDataRow } from '../../../data/engine/dataItems';
import { moveItem } from '../../../design/reorder/moveItem';
import { NoInsets } from '../../../design/testing/NoInsets';
import type { Watchlist } from '../../../services/watchlists';
import { startWatchlistsApp } from '../testing/testWatchlists';
import { getWatchlistGroups } from '../watchlistSections';
import { getCurrentWatchlist } from '../watchlistsSelectors';
import { watchlistsActionCreators as actions } from '../watchlistsSlice';
import { EditWatchlistGroup } from './EditWatchlistGroup';
import { buildMoveData, isTicker } from './tickerRows';
import { useGroupEditing } from './useGroupEditing';
import { useLabelledRows } from './useLabelledRows';
import { useTickerEditing } from './useTickerEditing';

// Delayed answers arrive only when `wait` moves this clock, so a test can look at the state
// between a change and its answer.
jest.useFakeTimers();

let app: ReturnType<typeof startWatchlistsApp>;
/**
 * Read by the wrapper when it renders, so a test must set it before that.
 */
let groupParams: object | undefined;
const goBack = jest.fn();
const navigation = {
  goBack,
  // A screen that slides out has lost the focus already.
  isFocused: () => goBack.mock.calls.length === 0,
  addListener: () => () => {},
  setOptions: () => {},
} as unknown as ContextType<typeof NavigationContext>;

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={app.store}>
    <NoInsets>
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={{ key: 'sheet', name: 'sheet', params: groupParams }}>
          {children}
        </NavigationRouteContext>
      </NavigationContext>
    </NoInsets>
  </Provider>
);

/**
 * The default of a minute outlasts all the delays planned below, the longest of which is 1000 ms.
 * The async variant also lets promises settle between the timers.
 */
const wait = (time = 60_000) => act(() => jest.advanceTimersByTimeAsync(time));
/**
 * Selects the watchlist from the store, so that the hook gets the new one after each save, as it
 * does on the screen.
 */
const mount = <Result,>(useSegment: (watchlist: Watchlist) => Result) =>
  renderHook(() => useSegment(useSelector(getCurrentWatchlist)!), { wrapper });

/** What the service holds, as the tab shows it: "Unclassified:AB Group:C". */
const getStored = () =>
  getWatchlistGroups([], app.getStored('w1'))
    .map(({ title, tickers }) => `${title}:${tickers.map(({ id }) => id).join('')}`)
    .join(' ');

// The calls of `goBack` must be cleared, since `isFocused` counts them: one left from an earlier
// test would make the sheet seem gone from the start.
beforeEach(async () => {
  goBack.mockClear();
  app = startWatchlistsApp();
  app.send(actions.getWatchListByIdOnNavigationRequest('w1'));
  await wait();
});
afterEach(() => act(() => app.signOut()));

describe('the tickers', () => {
  // The list starts as `|AB|C`. A ticker is looked up by its id, which finds the first row if it
  // is in two sections.
  const open = () => {
    const { result, unmount } = mount(useTickerEditing);
    const indexOf = (ULX: string) => result.current.rows.findIndex(({ id }) => id === ULX);
    return {
      result,
      unmount,
      /** A removed ticker in small letters, a header as a bar. */
      read: () =>
        result.current.rows
          .map(row => (isTicker(row) ? (row.deleted ? row.id.toLowerCase() : row.id) : '|'))
          .join(''),
      toggle: (ULX: string) => act(() => result.current.toggle(result.current.rows[indexOf(ULX)])),
      // Headers count as steps: B dragged by 1 in `|AB|C` passes the header and gives `|A|BC`.
      drag: (ULX: string, by: number) =>
        act(() => result.current.move(indexOf(ULX), indexOf(ULX) + by)),
    };
  };

  it.each([1, 2, 3, 4, 5])('random quick edits are stored as they are shown (%i)', async seed => {
    // The same seed gives the same edits, so a failure can be repeated. Seed 1 becomes 48271, and
    // `random(4)` then gives 3.
    const random = (count: number) => (seed = (seed * 48271) % 2147483647) % count;
    app.send(
      ...[...'DEFG'].map(ULX => actions.getAddWatchlistTickerRequest({ ULX, groupId: 'g' })),
      actions.getAddWatchlistGroupRequest({ groupTitle: 'Last' }),
    );
    await wait();
    let { result, toggle, unmount } = open();
    for (let round = 0; round < 10; round++) {
      for (let step = 0; step < 5; step++) {
        // To the groups and back, while saves wait.
        if (random(4) === 0 && !result.current.rows.some(row => row.deleted)) {
          // A list that is opened anew has no rows for removed tickers. Fewer than seven would be
          // left, and the pick below could find none.
          unmount();
          ({ result, toggle, unmount } = open());
        }
        const { rows } = result.current;
        // Seven tickers: A, B and C from the start and the four added above.
        const ticker = rows.filter(isTicker)[random(7)];
        app.planSaves({ delay: random(300) });
        // A removed ticker is always restored, and another is removed once in four times on
        // average. The target of a move starts at 1, because nothing may get before the first
        // header.
        if (ticker.deleted || random(4) === 0) toggle(ticker.id);
        else act(() => result.current.move(rows.indexOf(ticker), 1 + random(rows.length - 1)));
        // Up to 99 ms, while a save may take up to 299, so that new edits are made with earlier
        // ones still unanswered.
        await wait(random(100));
      }
      // Taken before the wait: the service has to end up with what the list showed right after the
      // last edit.
      const { groups } = buildMoveData(result.current.rows);
      await wait();
      // The titles are cut off, which turns `Unclassified:AB Group:C` into `AB C`.
      expect(getStored().replace(/\w+:/g, '')).toBe(
        groups.map(({ tickers }) => tickers.join('')).join(' '),
      );
    }
  });

  it('a removed ticker stays in the list, and comes back to its place with two more saves', async () => {
    const { read, toggle } = open();
    // Drops what was logged while the watchlist loaded, so that just the saves of this test are
    // compared.
    app.types.length = 0;
    toggle('A');
    await wait();
    expect([read(), getStored()]).toEqual(['|aB|C', 'Unclassified:B Group:C']);
    toggle('A');
    await wait();
    expect([read(), getStored()]).toEqual(['|AB|C', 'Unclassified:AB Group:C']);
    // The first save is the removal; the other two belong to the restoration.
    expect(app.types.filter(type => /^WATCH_LISTS.*REQUEST/.test(type))).toEqual([
      'WATCH_LISTS_on_delete_ticker_REQUEST',
      'WATCH_LISTS_on_add_ticker_REQUEST',
      'WATCH_LISTS_re_add_ticker_REQUEST',
    ]);
  });

  it('a ticker in two sections is removed from both, and restored to one', async () => {
    // A deep copy, so that the second A is not pushed into the object that the service gave out.
    const twice = JSON.parse(JSON.stringify(app.getStored('w1'))) as Watchlist;
    twice.groups[0].sections[1].ULXs!.push('A');
    app.send(actions.getWatchListByIdOnNavigationSuccess(twice));
    const { result, read, toggle } = open();
    // Two headers, B, C and A twice make six rows, so the id alone would not do as a key.
    expect(new Set(result.current.rows.map(({ key }) => key)).size).toBe(6);
    toggle('A');
    expect(read()).toBe('|aB|aC');
    // Row 4 of `|aB|aC` is the A in the group. Restoring it there also drops the removed A of the
    // other section.
    act(() => result.current.toggle(result.current.rows[4]));
    await wait();
    expect([read(), getStored()]).toEqual(['|B|AC', 'Unclassified:B Group:AC']);
  });

  it('after a failed save the stored state shows, and other marks stay', async () => {
    const { read, toggle, drag } = open();
    // The drag fails at once and the removal of C is answered after 1000 ms, so at 500 ms the drag
    // is undone while C is still being saved.
    app.planSaves({ status: 500 }, { delay: 1000 });
    drag('A', 1);
    toggle('C');
    await wait(500);
    expect(read()).toBe('|AB|c');
    await wait();
    expect([read(), getStored()]).toEqual(['|AB|c', 'Unclassified:AB Group:']);
  });

  it('a drag after a failure is counted without the failed change', async () => {
    app.send(actions.getAddWatchlistTickerRequest({ ULX: 'D' }));
    await wait();
    const { toggle, drag } = open();
    app.planSaves({ status: 500 }, { delay: 1000 });
    toggle('A');
    toggle('C');
    await wait(500);
    // By now A is back and the rows are `|ABD|c`, so D goes from 3 to 2 and lands between A and B.
    drag('D', -1);
    await wait();
    expect(getStored()).toBe('Unclassified:ADB Group:');
  });

  it('a drag behind a change that fails ends beside the same tickers', async () => {
    app.send(actions.getAddWatchlistTickerRequest({ ULX: 'D' }));
    await wait();
    const { toggle, drag } = open();
    // The removal of A is still waiting when B is dragged: `|aBD|C` becomes `|aDB|C`. Once A is
    // back, B must still follow D, although its position has shifted by one.
    app.planSaves({ status: 500, delay: 500 });
    toggle('A');
    drag('B', 1);
    await wait();
    expect(getStored()).toBe('Unclassified:ADB Group:C');
  });

  it.each([
    ['stays', { delay: 800 }, '|B|CX'],
    ['goes if its save fails', { delay: 800, status: 500 }, '|B|C'],
  ])('what the search sheet has added shows at once and %s', async (_, answer, rows) => {
    const { result, read, toggle } = open();
    toggle('A');
    await wait();
    app.planSaves(answer);
    act(() => app.send(actions.getAddWatchlistTickerRequest({ ULX: 'X', groupId: 'g' })));
    // What `EditTickers` does when the search sheet closes. The removed A loses its row by this,
    // while X shows before its save is answered.
    act(() => result.current.rebuild());
    expect(read()).toBe('|B|CX');
    await wait();
    expect(read()).toBe(rows);
  });

  it.each([
    ['keeps its marks', actions.getDeleteWatchlistTickerRequest({ ULXs: ['A'] }), '|B|c'],
    ['gets a new group', actions.getAddWatchlistGroupRequest({ groupTitle: 'New' }), '|AB|c|'],
  ])('a list that is opened and edited while a change waits %s', async (_, change, rows) => {
    // The change is unanswered when the list opens, so the answer comes after C has been marked
    // and must not undo that mark.
    app.planSaves({ delay: 800 });
    app.send(change);
    const { read, toggle } = open();
    toggle('C');
    await wait();
    expect(read()).toBe(rows);
  });

  it('labels outlast a removal, and a ticker without symbol shows its ULX', async () => {
    const { result } = mount(watchlist => {
      const editing = useTickerEditing(watchlist);
      return { ...editing, labelled: useLabelledRows(editing.rows, watchlist.ULXs) };
    });
    const getLabels = () => result.current.labelled.filter(isTicker).map(({ label }) => label);
    // C gets a row without `t` below, which makes its label fall back to the ULX.
    const named = (ULX: string) => createUlmDataRow(ULX, { t: createStringItem(`${ULX}.US`) });
    await wait();
    expect(getLabels()).toEqual(['', '', '']);
    const rows$ = app.getRows$();
    act(() => rows$.next([named('A'), named('B'), createUlmDataRow('C')]));

    act(() => result.current.move(1, 2));
    await wait();
    // A new order of the same tickers must not start a new subscription.
    expect(app.getRows$()).toBe(rows$);

    // After the move the rows are `|BA|C`, so row 1 is B.
    act(() => result.current.toggle(result.current.rows[1]));
    await wait();
    await wait();
    // B is no longer followed, yet it has to keep the label it had before.
    expect(app.getFollowed()).toEqual(['AC']);
    act(() => app.getRows$().next([named('A'), createUlmDataRow('C')]));
    expect(getLabels()).toEqual(['B.US', 'A.US', 'C']);
  });
});

describe('the groups', () => {
  const open = () => {
    const { result, unmount } = mount(useGroupEditing);
    // The rows as they were at first, so `rows[0]` stays the unclassified section even after a
    // swap.
    const { rows } = result.current;
    const getRow = () => result.current.rows.find(({ key }) => key === 'g')!;
    return {
      unmount,
      // A removed group has a minus before its label.
      read: () => result.current.rows.map(row => (row.deleted ? '-' : '') + row.label).join(' '),
      toggle: () => act(() => result.current.toggle(getRow())),
      toggleUnclassified: () => act(() => result.current.toggle(rows[0])),
      swap: () =>
        act(() => {
          // The same shape that `ReorderList` hands to `onDragEnd`: the items in their new order
          // and both positions.
          const items = moveItem(result.current.rows, 0, 1);
          result.current.reorder({ items, from: 0, to: 1 });
        }),
    };
  };

  it('a removed group comes back with its tickers, to its place, as often as one likes', async () => {
    const { read, toggle, toggleUnclassified, swap } = open();
    // Has no effect: the first round still expects the section without a minus.
    toggleUnclassified();
    for (const [shown, stored] of [
      ['Unclassified -Group', 'Group:C Unclassified:AB'],
      ['-Group Unclassified', 'Unclassified:AB Group:C'],
    ]) {
      toggle();
      // Ignored while the removal is on its way.
      toggle();
      await wait();
      // The tickers of a removed group move to Unclassified, so C is found there until the group
      // is back.
      expect([read(), getStored()]).toEqual([shown, 'Unclassified:ABC']);
      toggle();
      // Follows at once, so the group is dragged while its restoration is still being saved. The
      // second round starts from the swapped order.
      swap();
      await wait();
      expect(getStored()).toBe(stored);
    }
  });

  it('a group comes back with a ticker whose drag still waited when the list was built', async () => {
    app.planSaves({ delay: 800 });
    // The drop is unanswered when the list opens. The removal has to remember A as one of the
    // group's tickers, or just C would come back.
    app.send(actions.getDropWatchlistTickerRequest({ ULX: 'A', groupId: 'g' }));
    const { toggle } = open();
    toggle();
    await wait();
    toggle();
    await wait();
    expect(getStored()).toBe('Unclassified:B Group:CA');
  });

  it('a restoration is completed when the list is closed before its answer', async () => {
    const { toggle, unmount } = open();
    toggle();
    await wait();
    app.planSaves({ delay: 800 });
    toggle();
    // Nothing is mounted when the answer arrives, and still C must get back into its group.
    unmount();
    await wait();
    expect(getStored()).toBe('Unclassified:AB Group:C');
  });

  it('a new title shows while it is being saved, and goes if that fails', async () => {
    const { read } = open();
    const rename = actions.getEditWatchlistGroupTitleRequest({ groupId: 'g', groupTitle: 'Banks' });
    // The failure comes first, while the old title is still `Group`; after the success there would
    // be another one to return to.
    for (const [answer, title] of [
      [{ status: 500 }, 'Group'],
      [{}, 'Banks'],
    ] as const) {
      app.planSaves({ ...answer, delay: 800 });
      act(() => app.send(rename));
      expect(read()).toBe('Unclassified Banks');
      await wait();
      expect(read()).toBe(`Unclassified ${title}`);
    }
  });

  it('what fails is taken back, and a later group swallows no tickers', async () => {
    const { read, toggle, swap } = open();
    // Each change fails on its own and must leave the list as it was, so the second starts from
    // the same rows.
    for (const change of [swap, toggle]) {
      app.planSaves({ status: 500 });
      change();
      await wait();
      expect(read()).toBe('Unclassified Group');
    }
    toggle();
    await wait();
    app.planSaves({ status: 500 });
    toggle();
    await wait();
    expect(read()).toBe('Unclassified -Group');
    // The failed restoration leaves C in Unclassified. A new group with the same title must not be
    // taken for the removed one and receive C.
    act(() => app.send(actions.getAddWatchlistGroupRequest({ groupTitle: 'Group' })));
    await wait();
    expect(getStored()).toBe('Unclassified:ABC Group:');
  });
});

describe('the title editor', () => {
  const group = { key: 'g', title: 'Group' };

  // The columns are the way out, the group to edit, the typed title, what is stored after
  // Unclassified, and how often the sheet goes back. An undefined title leaves the field as it
  // opened, whereas an empty one clears it.
  it.each([
    ['Done', undefined, undefined, 'Group:C New Group:', 1],
    ['Done', undefined, '', 'Group:C', 0],
    ['Done', group, 'Banks', 'Banks:C', 1],
    ['Done', group, '', 'Group:C', 0],
    ['back', undefined, undefined, 'Group:C', 1],
    ['back', undefined, '', 'Group:C', 1],
    ['back', undefined, 'Banks', 'Group:C Banks:', 1],
    ['back', group, 'New Group', 'New Group:C', 1],
    ['back', group, '', 'Group:C', 1],
  ])('%s, twice, on %j with the title %j', async (way, watchlistGroup, title, stored, backs) => {
    // Must be there before the render, as the sheet registers its handler for the back button
    // while mounting.
    const listen = jest.spyOn(BackHandler, 'addEventListener');
    groupParams = { watchlistGroup };
    render(<EditWatchlistGroup />, { wrapper });
    const field = screen.getByDisplayValue(watchlistGroup?.title ?? 'New Group');
    if (title !== undefined) fireEvent.changeText(field, title);
    // The second press comes before any time has passed. It must neither save again nor go back
    // again.
    for (let press = 0; press < 2; press++) {
      // The back button is pressed by calling the handler that was registered last.
      if (way === 'Done') fireEvent.press(screen.getByText('Done'));
      else act(() => void (listen.mock.lastCall![1] as () => boolean)());
    }
    await wait();
    expect(getStored()).toBe(`Unclassified:AB ${stored}`);
    expect(goBack).toHaveBeenCalledTimes(backs);
  });
});
