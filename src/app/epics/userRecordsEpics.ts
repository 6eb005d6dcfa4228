import { ofType, type StateObservable } from 'redux-observable';
import { exhaustMap, filter, first, map, merge, type Observable, of, skip, switchMap } from 'rxjs';
import { type AuthAction, AuthActionType } from '../../auth/authSlice';
import { userActionCreators } from '../../auth/userSlice';
import { type AppAction, appActionCreators, AppActionType } from '../../core/store/appSlice';
import type { StoreAction } from '../../core/store/createAction';
import { getAuth, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { renewUserRecords } from '../../core/store/userRecords';
import { whenAll } from '../../core/store/whenAll';
import { alertsActionCreators } from '../../features/alerts/alertsSlice';
import {
  type WatchlistsAction,
  watchlistsActionCreators,
} from '../../features/watchlists/watchlistsSlice';
import { renewals$ } from '../../fetching/renewals';
import { ALL_RECORDS, RECORD_ARRIVALS } from '../userRecords';
import { beforeLong } from './beforeLong';

/** All that belongs to the signed-in user. Each load repeats itself until it comes. */
const request = (getWatchlists: WatchlistsAction): Observable<StoreAction> =>
  of(userActionCreators.loadUserData(), getWatchlists, alertsActionCreators.alertsInit());

/** Whether each load has ended, the one or the other way. */
const haveLoadsEnded = ({ userRecords, failedLoads }: RootState) =>
  ALL_RECORDS.every(kind => userRecords[kind] ?? failedLoads[kind]);

export const loadAuthorizedDataEpic = (
  action$: Observable<AppAction>,
  state$: StateObservable<RootState>,
): Observable<StoreAction> =>
  action$.pipe(
    ofType(AppActionType.LOAD_AUTHORIZED_DATA, AppActionType.LOAD_AUTHORIZED_DATA_on_token_update),
    switchMap(() =>
      merge(
        request(watchlistsActionCreators.getWatchListsStructureRequestFromAppStart()),
        // The screens say what they lack.
        beforeLong(state$.pipe(first(haveLoadsEnded))).pipe(
          map(() => appActionCreators.appStarted()),
        ),
      ).pipe(untilSignedOut(action$)),
    ),
  );

/**
 * A log-in tells of both successes, a sign-up of the second alone. The records are loaded once, and
 * a new user's alerts with them: they would have none until the next start.
 */
export const loadAfterSignInEpic = (action$: Observable<AuthAction>): Observable<StoreAction> =>
  action$.pipe(
    ofType(AuthActionType.SIGN_IN_SUCCESS, AuthActionType.SIGN_UP_SUCCESS),
    exhaustMap(({ type }) =>
      merge(
        whenAll(action$, Object.values(RECORD_ARRIVALS)).pipe(
          map(() => appActionCreators.dataLoadingStop()),
        ),
        request(
          type === AuthActionType.SIGN_IN_SUCCESS
            ? watchlistsActionCreators.getWatchListsStructureRequestFromSignIn()
            : watchlistsActionCreators.getWatchListsStructureRequestFromSignUp(),
        ),
      ).pipe(untilSignedOut(action$)),
    ),
  );

/** Another device may have changed them since. */
export const renewUserRecordsEpic = (
  _: Observable<StoreAction>,
  state$: StateObservable<RootState>,
): Observable<StoreAction> =>
  renewals$.pipe(
    skip(1),
    filter(() => getAuth(state$.value).isLogged),
    map(() => renewUserRecords()),
  );

export const userRecordsEpics = [loadAuthorizedDataEpic, loadAfterSignInEpic, renewUserRecordsEpic];
