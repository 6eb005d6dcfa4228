import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { act, render } from '@testing-library/react-native';
import { Profiler } from 'react';
import { Provider } from 'react-redux';
import { applyMiddleware, createStore } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import { merge, type Observable } from 'rxjs';
import { majorMarketsULXs } from '../../core/model/marketTickers';
import type { StoreAction } from '../../core/store/createAction';
import { rootActionCreators, type RootState } from '../../core/store/rootState';
import { createProvider, FakeSocket } from '../../data/engine/testing/fakeService';
import type { UlmDataProvider } from '../../data/engine/UlmDataProvider';
import { UlmDataService } from '../../services';
import { marketEpics } from './marketEpics';
import { MarketRow } from './MarketRow';
import { marketActionCreators, marketReducer } from './marketSlice';

const { subscribeMajorMarketData, unsubscribeMajorMarketData } = marketActionCreators;

const [first, second, third] = majorMarketsULXs;

const DATE = 1709647200000;
const at = (value: number) => ({ value, date: DATE });

/** Before the opening: every row has a second line. */
const preMarketQuote = {
  t: 'TICK',
  t_n: 'Name',
  t_live: true,
  mar_state: 'pre',
  p_l: at(10),
  p_b: at(9),
  p_b_adj: at(9),
  pre_p: at(11),
};

const createQuote = (id: string, prePrice: number) => [
  id,
  DATE,
  10,
  DATE,
  9,
  DATE,
  prePrice,
  5,
  DATE,
  10,
  7,
  DATE,
  null,
  null,
  null,
  70,
  'pre',
];

const start = (provider: Partial<UlmDataProvider>) => {
  UlmDataService.provider = provider as UlmDataProvider;
  const actions: string[] = [];
  const middleware = createEpicMiddleware<StoreAction, StoreAction, RootState>();
  const store = createStore((state: RootState | undefined, action: StoreAction) => {
    actions.push(action.type);
    return { market: marketReducer(state?.market, action as never) } as RootState;
  }, applyMiddleware(middleware));
  middleware.run((action$, state$) =>
    merge(...marketEpics.map(epic => epic(action$ as Observable<never>, state$))),
  );
  return { store, actions, getMarket: () => store.getState().market };
};

const settle = (time = 0) => act(() => jest.advanceTimersByTimeAsync(time));

beforeEach(() => {
  FakeSocket.all = [];
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

it('asks once for all rows, follows their quotes, and stops when the screen loses the focus', async () => {
  const values = Object.fromEntries(majorMarketsULXs.map(({ id }) => [id, preMarketQuote]));
  const { provider, requests } = createProvider(values);
  const { store, getMarket } = start(provider);
  store.dispatch(subscribeMajorMarketData());
  // Rows without values have come by now.
  expect(getMarket().isLoading).toBe(true);
  await settle();
  expect(getMarket()).toMatchObject({ isLoading: false });
  expect(getMarket().major[0].lastPrice).toMatchObject({ value: 10 });
  expect(requests.map(({ ids }) => ids.length)).toEqual([majorMarketsULXs.length]);

  await settle(1000);
  expect(FakeSocket.open).toHaveLength(1);
  store.dispatch(unsubscribeMajorMarketData());
  await settle(2000);
  expect(FakeSocket.open).toHaveLength(0);
  expect(getMarket().major[0].lastPrice).toMatchObject({ value: 10 });
});

it('reports a failed load, and loads again when the network is back', async () => {
  let setReachable = (_isInternetReachable: boolean) => {};
  jest.mocked(NetInfo.addEventListener).mockImplementation(listener => {
    setReachable = isInternetReachable => listener({ isInternetReachable } as NetInfoState);
    return () => {};
  });
  const { provider, client } = createProvider({ [first.id]: preMarketQuote });
  const { post } = client;
  client.post = () => Promise.reject(new Error('away'));
  const { store, actions, getMarket } = start(provider);
  store.dispatch(subscribeMajorMarketData());
  await settle();
  expect(actions).toContain('CATCH_API_SECURE_ERROR');

  client.post = post;
  setReachable(false);
  setReachable(true);
  await settle();
  expect(getMarket().isLoading).toBe(false);
  store.dispatch(rootActionCreators.clearAppState());
  await settle(2000);
  expect(FakeSocket.open).toHaveLength(0);
});

it('draws one row for one quote, also while every row has a second line', async () => {
  const rows = [first, second, third];
  const { provider } = createProvider(
    Object.fromEntries(rows.map(({ id }) => [id, preMarketQuote])),
  );
  const { store } = start(provider);
  const drawn = new Set<string>();
  const screen = render(
    <Provider store={store}>
      {rows.map(item => (
        <Profiler key={item.id} id={item.label} onRender={id => drawn.add(id)}>
          <MarketRow item={item} list="major" />
        </Profiler>
      ))}
    </Provider>,
  );
  act(() => void store.dispatch(subscribeMajorMarketData()));
  await settle(1000);
  expect(screen.getAllByText('11.00')).toHaveLength(3);
  drawn.clear();

  FakeSocket.open[0].send(createQuote(second.id, 12));
  await settle(1000);
  expect(screen.getAllByText('12.00')).toHaveLength(1);
  expect([...drawn]).toEqual([second.label]);
});
