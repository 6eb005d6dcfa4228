import { applyMiddleware, createStore, type Middleware } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import type { StoreAction } from '../../core/store/createAction';
import type { RootState } from '../../core/store/rootState';
import { connectHttp } from '../connectHttp';
import { rootEpic } from '../epics/rootEpic';
import { initialRootState, rootReducer } from '../rootReducer';

export const signedIn = { auth: { ...initialRootState.auth, isLogged: true } };

/** For tests: the app without its screens, and the types of all actions, which grow as they come. */
export const startApp = (state: Partial<RootState> = {}) => {
  const types: string[] = [];
  const record: Middleware = () => next => action => {
    types.push((action as StoreAction).type);
    return next(action);
  };
  const epics = createEpicMiddleware<StoreAction, StoreAction, RootState>();
  const store = createStore(
    rootReducer,
    { ...initialRootState, ...state },
    applyMiddleware(record, epics),
  );
  epics.run(rootEpic);
  connectHttp(store);
  return {
    store,
    types,
    isLogged: () => store.getState().auth.isLogged,
    getToast: () => store.getState().app.toast?.message,
  };
};
