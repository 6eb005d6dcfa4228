/*
 * Joins the slice reducers into one and adds the clearing of the app's state, which concerns them
 * all. The initial state is computed once, when the module is run, and serves both as the start
 * and as what a clearing goes back to. Other modules may compare slices with it by identity, as
 * `persistStore` does to see whether column settings are still untouched.
 */
import { combineReducers, type Reducer } from 'redux';
import { authReducer } from '../auth/authSlice';
import { userReducer } from '../auth/userSlice';
import { appReducer } from '../core/store/appSlice';
import type { StoreAction } from '../core/store/createAction';
import { failedLoadsReducer } from '../core/store/failedLoads';
import { reportingReducer } from '../core/store/reportingSlice';
import { RootActionType, type RootState } from '../core/store/rootState';
import { cannyReducer } from '../features/account/feedback/cannySlice';
import { alertsReducer } from '../features/alerts/alertsSlice';
import { watchlistsColumnsConfigReducer } from '../features/detail-view/watchlistsColumnsConfigSlice';
import { marketReducer } from '../features/markets/marketSlice';
import { moversReducer } from '../features/movers/moversSlice';
import { securityAnalysisReducer } from '../features/security/securityAnalysisSlice';
import { watchlistsReducer } from '../features/watchlists/watchlistsSlice';
import { userRecordsReducer } from './userRecords';

/**
 * Makes a slice of `RootState` without a reducer a compile error. `never` as the action lets each
 * reducer declare just the actions it knows.
 */
type SliceReducers = {
  [Slice in keyof RootState]: (
    state: RootState[Slice] | undefined,
    action: never,
  ) => RootState[Slice];
};

const reducers: SliceReducers = {
  app: appReducer,
  auth: authReducer,
  user: userReducer,
  watchlists: watchlistsReducer,
  movers: moversReducer,
  canny: cannyReducer,
  market: marketReducer,
  reporting: reportingReducer,
  securityAnalysis: securityAnalysisReducer,
  alerts: alertsReducer,
  watchlistsColumnsConfig: watchlistsColumnsConfigReducer,
  userRecords: userRecordsReducer,
  failedLoads: failedLoadsReducer,
};

/** The same object for an action that nobody handles, so that nothing downstream recomputes. */
const reduceSlices = combineReducers(reducers) as unknown as Reducer<RootState, StoreAction>;

/**
 * With no state given, each slice reducer answers with its own initial value.
 */
export const initialRootState = reduceSlices(undefined, { type: '' });

export const rootReducer: typeof reduceSlices = (state = initialRootState, action) => {
  if (action.type !== RootActionType.CLEAR_APP_STATE) return reduceSlices(state, action);
  // These two outlive the clearing because they are taken from the old state; the rest of `app`
  // starts anew.
  const { appVersion, versionAllowlist } = state.app;
  // A signed-out user goes straight to the start screen, without the splash screen.
  const app = { ...initialRootState.app, isAppLoaded: true, appVersion, versionAllowlist };
  // The other slices are the very objects of the start, not copies, so comparing them by identity
  // still works after a sign-out.
  return { ...initialRootState, app };
};
