import type { StateObservable } from 'redux-observable';
import { catchError, merge, type Observable, share } from 'rxjs';
import { authEpics } from '../../auth/authEpics';
import { userEpics } from '../../auth/userEpics';
import type { StoreAction } from '../../core/store/createAction';
import type { RootState } from '../../core/store/rootState';
import { cannyEpics } from '../../features/account/feedback/cannyEpics';
import { alertsEpics } from '../../features/alerts/alertsEpics';
import { devicesEpics } from '../../features/alerts/devicesEpics';
import { inboxEpics } from '../../features/alerts/inboxEpics';
import { pushTokenEpics } from '../../features/alerts/pushTokenEpics';
import { columnsConfigEpics } from '../../features/detail-view/columnsConfigEpics';
import { marketEpics } from '../../features/markets/marketEpics';
import { moversEpics } from '../../features/movers/moversEpics';
import { securityAnalysisEpics } from '../../features/security/securityAnalysisEpics';
import { watchlistsEpics } from '../../features/watchlists/watchlistsEpics';
import { reportingEpics } from '../../services/trackers/reportingEpics';
import {
  catchApiErrorEpic,
  catchApiSecureErrorEpic,
  loadMoversActiveItemEpic,
  loadWatchlistsActiveItemEpic,
  setMoversActiveItemEpic,
  setTokenEpic,
  setWatchlistsActiveItemEpic,
} from './appEpics';
import { signOutEpics } from './signOutEpics';
import {
  checkAppVersionEpic,
  checkAuthorizationEpic,
  checkVersionAllowlistEpic,
  getAPIEnvironmentEpic,
  loadTokenEpic,
  setAPIEnvironmentEpic,
  startAppEpic,
} from './startUpEpics';
import { userRecordsEpics } from './userRecordsEpics';

export type AnyEpic = (
  action$: Observable<never>,
  state$: StateObservable<RootState>,
) => Observable<StoreAction>;

/**
 * Every epic of the app, in the order in which an action reaches them. Lists, not an object:
 * several modules export epics of the same name, and a spread would drop one of them silently.
 */
const epics: readonly AnyEpic[] = [
  ...signOutEpics,
  catchApiErrorEpic,
  catchApiSecureErrorEpic,
  checkAppVersionEpic,
  checkAuthorizationEpic,
  checkVersionAllowlistEpic,
  getAPIEnvironmentEpic,
  loadMoversActiveItemEpic,
  loadTokenEpic,
  loadWatchlistsActiveItemEpic,
  setAPIEnvironmentEpic,
  setMoversActiveItemEpic,
  setTokenEpic,
  setWatchlistsActiveItemEpic,
  startAppEpic,
  ...userRecordsEpics,
  ...authEpics,
  ...userEpics,
  ...watchlistsEpics,
  ...columnsConfigEpics,
  ...moversEpics,
  ...marketEpics,
  ...securityAnalysisEpics,
  ...cannyEpics,
  ...reportingEpics,
  ...alertsEpics,
  ...devicesEpics,
  ...inboxEpics,
  ...pushTokenEpics,
];

export const rootEpic = (
  action$: Observable<StoreAction>,
  state$: StateObservable<RootState>,
): Observable<StoreAction> => {
  const shared = action$.pipe(share());
  // One failing epic does not end the others.
  const restart = catchError<StoreAction, Observable<StoreAction>>((error, epic$) => {
    // Never the error itself: it carries the request's headers.
    console.error(String(error));
    return epic$;
  });
  return merge(
    ...epics.map(epic => epic(shared.pipe(share()) as Observable<never>, state$).pipe(restart)),
  );
};
