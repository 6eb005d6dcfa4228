import { initialState as auth, authReducer } from '../auth/authSlice';
import { initialState as user, userReducer } from '../auth/userSlice';
import { initialState as app, appReducer } from '../core/store/appSlice';
import type { StoreAction } from '../core/store/createAction';
import { initialState as failedLoads, failedLoadsReducer } from '../core/store/failedLoads';
import { initialState as reporting, reportingReducer } from '../core/store/reportingSlice';
import { RootActionType, type RootState } from '../core/store/rootState';
import { initialState as canny, cannyReducer } from '../features/account/feedback/cannySlice';
import { initialState as alerts, alertsReducer } from '../features/alerts/alertsSlice';
import {
  initialState as watchlistsColumnsConfig,
  watchlistsColumnsConfigReducer,
} from '../features/detail-view/watchlistsColumnsConfigSlice';
import { initialState as market, marketReducer } from '../features/markets/marketSlice';
import { initialState as movers, moversReducer } from '../features/movers/moversSlice';
import {
  initialState as securityAnalysis,
  securityAnalysisReducer,
} from '../features/security/securityAnalysisSlice';
import {
  initialState as watchlists,
  watchlistsReducer,
} from '../features/watchlists/watchlistsSlice';
import { initialState as userRecords, userRecordsReducer } from './userRecords';

export const initialRootState: RootState = {
  app,
  auth,
  user,
  watchlists,
  movers,
  canny,
  market,
  reporting,
  securityAnalysis,
  alerts,
  watchlistsColumnsConfig,
  userRecords,
  failedLoads,
};

type SliceReducers = {
  [Slice in keyof RootState]: (state: RootState[Slice], action: never) => RootState[Slice];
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

const slices = Object.keys(reducers) as (keyof RootState)[];

/** The same object for an action that nobody handles, so that nothing downstream recomputes. */
export const rootReducer = (state = initialRootState, action: StoreAction): RootState => {
  if (action.type === RootActionType.CLEAR_APP_STATE) {
    // A signed-out user goes straight to the start screen, without the splash screen.
    return {
      ...initialRootState,
      app: {
        ...app,
        isAppLoaded: true,
        appVersion: state.app.appVersion,
        versionAllowlist: state.app.versionAllowlist,
      },
    };
  }
  const changes = slices
    .map(slice => {
      const reduce = reducers[slice] as (state: unknown, action: StoreAction) => unknown;
      return [slice, reduce(state[slice], action)] as const;
    })
    .filter(([slice, next]) => next !== state[slice]);
  return changes.length > 0 ? { ...state, ...Object.fromEntries(changes) } : state;
};
