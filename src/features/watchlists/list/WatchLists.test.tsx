import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { appActionCreators, appReducer } from '../../../core/store/appSlice';
import type { StoreAction } from '../../../core/store/createAction';
import { failedLoadsReducer } from '../../../core/store/failedLoads';
import { createUlmDataRow, type UlmDataRow } from '../../../data/engine/dataItems';
import { NoInsets } from '../../../design/testing/NoInsets';
import { renewShown } from '../../../fetching/renewals';
import { startHub } from '../../news/testing/testHub';
import { SecurityRow } from '../../quotes/rows/SecurityRow';
import { createWatchlistObject } from '../watchlistModel';
import { watchlistsActionCreators as actions, watchlistsReducer } from '../watchlistsSlice';
import { TabletToast } from './TabletToast';
import { WatchLists, type WatchListsRouteParams } from './WatchLists';

jest.mock('../../../core/platform/isTablet', () => ({ isTablet: true }));
// Unless it knows that it is on a phone, `connect` tells its children nothing until it draws again.
jest.mock('react-redux', () => {
  Object.defineProperty(globalThis, 'navigator', { value: { product: 'ReactNative' } });
  return jest.requireActual('react-redux');
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (time = 0) => act(() => jest.advanceTimersByTimeAsync(time));

const navigation = {
  isFocused: () => true,
  addListener: () => () => {},
  setOptions: () => {},
} as unknown as ContextType<typeof NavigationContext>;

const createWatchlist = (id: string, ULXs: string[]) => ({
  ...createWatchlistObject(id, ULXs),
  id,
});
const createRow = (id: string, price: number) =>
  ({
    id,
    ticker: { value: id, name: `${id} Inc.` },
    lastPrice: { value: price },
  }) as unknown as UlmDataRow;

/** The screen without epics: `asked` is what it has sent since it was last called. */
const open = async (firstParams?: WatchListsRouteParams) => {
  const hub = startHub();
  const reducer = combineReducers({
    app: appReducer,
    failedLoads: failedLoadsReducer,
    watchlists: watchlistsReducer,
  });
  const sent: StoreAction[] = [];
  const store = createStore(
    (state: ReturnType<typeof reducer> | undefined, action: StoreAction) => {
      sent.push(action);
      return reducer(state, action as never);
    },
  );
  store.dispatch(actions.getWatchlistsStructureSuccess(['A', 'B'].map(id => ({ id, title: id }))));
  const draw = (params?: WatchListsRouteParams) => (
    <Provider store={store}>
      <NoInsets>
        <NavigationContext value={navigation}>
          <NavigationRouteContext value={{ key: 'k', name: 'WATCHLISTS', params }}>
            <WatchLists />
          </NavigationRouteContext>
        </NavigationContext>
      </NoInsets>
    </Provider>
  );
  sent.length = 0;
  render(draw(firstParams));
  await wait();
  const send = async (action: StoreAction) => {
    act(() => {
      store.dispatch(action);
      sent.pop();
    });
    await wait();
  };
  return {
    hub,
    send,
    activate: (id: string) =>
      send(appActionCreators.setWatchlistsActiveItemSuccess({ id, label: id })),
    answer: (id: string, ULXs: string[]) =>
      send(actions.getWatchListByIdOnPickWLSuccess(createWatchlist(id, ULXs))),
    asked: () => sent.splice(0),
    goTo: async (params: WatchListsRouteParams) => {
      screen.rerender(draw(params));
      await wait();
    },
  };
};

const getTab = (name: string) => screen.getByRole('tab', { name });
const isLifted = () =>
  screen
    .UNSAFE_getAllByType(View)
    .some(({ props }) => StyleSheet.flatten(props.style)?.paddingBottom === 80);

it('remembers the first watchlist, loads it once, and ignores parameters that name nothing', async () => {
  const { answer, asked } = await open({ watchlistId: 'gone', initialTab: 'charts' });
  expect(asked()).toEqual([
    actions.getWatchListByIdOnMountRequest('A'),
    appActionCreators.setWatchlistActiveItemFromWLEdit({ id: 'A', label: 'A' }),
  ]);
  expect(getTab('Watchlist')).toBeSelected();
  await answer('A', ['a']);
  act(renewShown);
  expect(asked()).toEqual([actions.getWatchListByIdOnNavigationRequest('A')]);
});

it("opened on a news tab it lets the rows rest, and asks for no other one's news", async () => {
  const params = { watchlistId: 'B', initialTab: 'news' };
  const { activate, answer, asked, goTo, hub } = await open(params);
  expect(getTab('News')).toBeSelected();
  expect(asked().slice(-2)).toEqual([
    appActionCreators.setWatchlistsActiveItemFromWLFilter({ id: 'B', label: 'B' }),
    // Still the active one: the choice goes through the device's storage first.
    actions.getWatchListByIdOnPickWLRequest('A'),
  ]);
  await answer('A', ['a']);
  await activate('B');
  expect(asked()).toEqual([actions.getWatchListByIdOnPickWLRequest('B')]);
  await answer('B', ['b']);
  expect((await hub.getRequests()).map(([, , body]) => body)).toEqual([{ ULXs: ['b'] }]);

  await wait(30_000);
  expect(asked()).toEqual([actions.getWatchListTickersUnsubscribe()]);
  await goTo({ initialTab: 'WATCHLIST' });
  expect(asked().pop()).toEqual(actions.getWatchListByIdOnMountRequest('B'));
  await goTo({ initialTab: 'PRESS_RELEASES' });
  fireEvent.press(getTab('Transcripts'));
  await goTo({ initialTab: 'PRESS_RELEASES' });
  expect(getTab('Press Releases')).toBeSelected();
});

it('a news tab asks again for a watchlist that could not be loaded, also at its first visit', async () => {
  const { activate, answer, asked, send } = await open();
  const load = actions.getWatchListByIdOnPickWLRequest('A');
  const visit = async (name: string) => {
    fireEvent.press(getTab(name));
    await wait();
    return asked();
  };
  await activate('A');
  await send(actions.getWatchListByIdOnMountFailure());
  expect(await visit('News')).toContainEqual(load);
  await answer('A', ['a']);
  expect(await visit('Transcripts')).not.toContainEqual(load);
});

it('a watchlist is no longer empty once a ticker is on its way to it', async () => {
  const { activate, answer, send } = await open();
  await activate('A');
  await answer('A', []);
  screen.getByText('No tickers in this watchlist');
  const add = actions.getAddWatchlistTickerRequest({ ULX: 'a' });
  await send(add);
  expect(screen.queryByText('No tickers in this watchlist')).toBeNull();
  const failure = { ...actions.getAddWatchlistTickerFailure(), failedEdit: add.editId };
  await send(failure);
  screen.getByText('No tickers in this watchlist');
});

it('a quote draws one row, and a row keeps its values for its own security alone', async () => {
  const { activate, answer, send } = await open();
  await activate('A');
  await answer('A', ['a', 'b', 'c']);
  const getRows = () => screen.UNSAFE_getAllByType(SecurityRow).map(({ props }) => props);
  const getPrices = () => getRows().map(({ isLoading, value }) => (isLoading ? '…' : value));
  const [a, b] = [createRow('a', 1), createRow('b', 2)];
  await send(actions.getWatchListTickersUpdate([a, b]));
  expect(getPrices()).toEqual([1, 2, '…']);

  // What is drawn again has new properties.
  const before = getRows();
  await send(actions.getWatchListTickersUpdate([a, createRow('b', 3)]));
  expect(getRows().map((row, index) => row !== before[index])).toEqual([false, true, false]);

  await send(actions.getWatchListTickersUpdate([{ id: 'a' } as UlmDataRow]));
  expect(getPrices()).toEqual([1, 3, '…']);
  await answer('A', ['c', 'b']);
  expect(getPrices()).toEqual(['…', 3]);

  // The service has answered without it. It is not waited for again when the rows restart.
  for (const entries of [{ ticker: undefined }, {}]) {
    await send(actions.getWatchListTickersUpdate([createUlmDataRow('c', entries)]));
    screen.getByText('No data available');
    expect(getPrices()).toEqual([3]);
  }
});

it('a toast lifts the banner', async () => {
  const { send } = await open();
  expect(isLifted()).toBe(false);
  await send(appActionCreators.showSuccessMessage('Saved'));
  expect(isLifted()).toBe(true);
});

it('the banner stays lifted a second longer than the pop-up shows', async () => {
  const draw = (timeout: number) => (
    <NoInsets>
      <TabletToast
        isVisible
        onClose={jest.fn()}
        onPress={jest.fn()}
        withConcurrentPopupTimeout={timeout}
      />
    </NoInsets>
  );
  render(draw(0));
  expect(isLifted()).toBe(false);
  screen.rerender(draw(3000));
  await wait(3000);
  screen.rerender(draw(0));
  await wait(999);
  expect(isLifted()).toBe(true);
  await wait(1);
  expect(isLifted()).toBe(false);
});
