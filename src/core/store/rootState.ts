import type { AuthState } from '../../auth/authSlice';
import type { UserState } from '../../auth/userSlice';
import type { CannyState } from '../../features/account/feedback/cannySlice';
import type { AlertsState } from '../../features/alerts/alertsSlice';
import type { WatchlistsColumnsConfigState } from '../../features/detail-view/watchlistsColumnsConfigSlice';
import type { MarketState } from '../../features/markets/marketSlice';
import type { MoversState } from '../../features/movers/moversSlice';
import type { SecurityAnalysisState } from '../../features/security/securityAnalysisSlice';
import type { WatchlistsState } from '../../features/watchlists/watchlistsSlice';
import type { AppSliceState } from './appSlice';
import { type ActionOf, createAction } from './createAction';
import type { FailedLoadsState } from './failedLoads';
import type { ReportingState } from './reportingSlice';
import type { UserRecordsState } from './userRecords';

export interface RootState {
  app: AppSliceState;
  auth: AuthState;
  user: UserState;
  watchlists: WatchlistsState;
  movers: MoversState;
  canny: CannyState;
  market: MarketState;
  reporting: ReportingState;
  securityAnalysis: SecurityAnalysisState;
  alerts: AlertsState;
  watchlistsColumnsConfig: WatchlistsColumnsConfigState;
  userRecords: UserRecordsState;
  failedLoads: FailedLoadsState;
}

export const RootActionType = {
  CLEAR_APP_STATE: 'CLEAR_APP_STATE',
} as const;
export const rootActionCreators = {
  clearAppState: () => createAction(RootActionType.CLEAR_APP_STATE),
};
export type RootAction = ActionOf<typeof rootActionCreators>;

export const getApp = (state: RootState) => state.app;
export const getAuth = (state: RootState) => state.auth;
export const getUser = (state: RootState) => state.user;
export const getUserProfile = (state: RootState) => state.user.userProfile;
export const getWatchlists = (state: RootState) => state.watchlists;
export const getWatchlistsColumnsConfig = (state: RootState) => state.watchlistsColumnsConfig;
export const getMovers = (state: RootState) => state.movers;
export const getMarket = (state: RootState) => state.market;
export const getSecurityAnalysis = (state: RootState) => state.securityAnalysis;
export const getAlerts = (state: RootState) => state.alerts;
