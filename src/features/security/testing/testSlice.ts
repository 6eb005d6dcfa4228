/*
 * Builds a store for tests in which the real reducers and epics run over a fake service that
 * answers with a delay. startSlice puts its fakes into the shared UlmDataService and DataService,
 * so the latest call owns them and two slices cannot be served side by side. A test sends actions
 * to the store, lets time pass, and then reads the slice, the action types or the request bodies.
 */
import { applyMiddleware, createStore } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import { merge, type Observable } from 'rxjs';
import { sleep } from '../../../core/sleep';
import { appReducer } from '../../../core/store/appSlice';
import type { StoreAction } from '../../../core/store/createAction';
import type { RootState } from '../../../core/store/rootState';
import { createProvider, FakeSocket } from '../../../data/engine/testing/fakeService';
import type { KeysRequestBody } from '../../../data/engine/wireFormats';
import { DataService, UlmDataService } from '../../../services';
import { alertsReducer } from '../../alerts/alertsSlice';
import { watchlistsReducer } from '../../watchlists/watchlistsSlice';
import { securityAnalysisEpics } from '../securityAnalysisEpics';
import { securityAnalysisReducer } from '../securityAnalysisSlice';

/** How long the service takes over each request, in milliseconds. */
export const ANSWER_TIME = 100;

type Security = Record<string, unknown>;

/**
 * One date for all values, so that figures in a test differ only where the test makes them differ.
 */
export const at = (value: number) => ({ value, date: 1709647200000 });

/** What the service knows of an American share, under the names of its answers. */
export const createSecurity = (ticker: string, values?: Security): Security => ({
  t: ticker,
  t_n: `${ticker} Inc.`,
  t_cat: 'Equity',
  t_u: 'USD',
  t_live: true,
  trading_country: 'US',
  p_l: at(10),
  p_b: at(9),
  p_b_adj: at(9),
  ...values,
});

/** For tests: the slice with its epics and the data engine, over a service that knows these. */
export const startSlice = (securities: Record<string, Security>) => {
  // The list is static and would otherwise still hold the sockets of the test before.
  FakeSocket.all = [];
  // An object and not a plain boolean, so that a test can switch it later and the closure below
  // sees the change.
  const service = { isAway: false };
  const requests: KeysRequestBody[] = [];
  const { provider, client } = createProvider(securities);
  // Kept before `post` is replaced; the new function would otherwise call itself without end.
  const answer = client.post;
  client.post = async (path, body) => {
    // Noted before the delay, so a request can be seen at once, and also when it fails afterwards.
    requests.push(body as KeysRequestBody);
    await sleep(ANSWER_TIME);
    // Looked at after the delay: a request sent at 0 ms fails if the service goes away at 50 ms,
    // and succeeds if it is back by 100 ms.
    if (service.isAway) throw new Error('away');
    return answer(path, body);
  };
  UlmDataService.provider = provider;
  DataService.secureRequest = client as unknown as typeof DataService.secureRequest;

  const types: string[] = [];
  const middleware = createEpicMiddleware<StoreAction, StoreAction, RootState>();
  // Noting the types in the reducer also catches the actions that the epics send, and the one with
  // which Redux sets up the state.
  const store = createStore((state: RootState | undefined, action: StoreAction) => {
    types.push(action.type);
    return {
      app: appReducer(state?.app, action as never),
      alerts: alertsReducer(state?.alerts, action as never),
      watchlists: watchlistsReducer(state?.watchlists, action as never),
      securityAnalysis: securityAnalysisReducer(state?.securityAnalysis, action as never),
    } as RootState;
  }, applyMiddleware(middleware));
  // The epics can run only once the middleware belongs to a store, so this has to follow
  // createStore.
  middleware.run((action$, state$) =>
    merge(...securityAnalysisEpics.map(epic => epic(action$ as Observable<never>, state$))),
  );
  return { store, types, requests, service, getSlice: () => store.getState().securityAnalysis };
};
