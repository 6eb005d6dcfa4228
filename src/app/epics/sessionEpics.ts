import { ofType, type StateObservable } from 'redux-observable';
import {
  concatMap,
  exhaustMap,
  filter,
  first,
  map,
  merge,
  type Observable,
  of,
  switchMap,
} from 'rxjs';
import { type AuthAction, authActionCreators, AuthActionType } from '../../auth/authSlice';
import type { UserAction } from '../../auth/userSlice';
import { type AppAction, appActionCreators } from '../../core/store/appSlice';
import { type ReportingAction, reportingActionCreators } from '../../core/store/reportingSlice';
import {
  getAlerts,
  type RootAction,
  rootActionCreators,
  type RootState,
} from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import i18n from '../../core/texts';
import {
  type AlertsAction,
  alertsActionCreators,
  AlertsActionType,
} from '../../features/alerts/alertsSlice';
import {
  type WatchlistsAction,
  watchlistsActionCreators,
} from '../../features/watchlists/watchlistsSlice';
import { loadUserRecords } from './loadUserRecords';

/*
 * Where a session begins and ends. These epics set work going in the features, which the sign-in
 * itself does not know.
 */

type SessionAction =
  | AuthAction
  | UserAction
  | WatchlistsAction
  | AlertsAction
  | AppAction
  | RootAction
  | ReportingAction;

const findCurrentDevice = (state: RootState) =>
  getAlerts(state).devices.find(({ current }) => current);

/**
 * Removes this phone's push registration first, when there is one. The removal's success comes
 * back as another request, which then finds none.
 */
export const signOutEpic = (
  action$: Observable<SessionAction>,
  state$: StateObservable<RootState>,
): Observable<SessionAction> =>
  action$.pipe(
    ofType(AuthActionType.SIGN_OUT_REQUEST, AuthActionType.SIGN_OUT_on_token_expired_REQUEST),
    concatMap((): Observable<SessionAction> => {
      const device = findCurrentDevice(state$.value);
      return device
        ? of(alertsActionCreators.deleteDeviceOnSignOutRequest(device))
        : of(
            reportingActionCreators.sendReportLogRequest(AuthActionType.SIGN_OUT_REQUEST),
            rootActionCreators.clearAppState(),
            authActionCreators.signOutSuccess(),
          );
    }),
  );

/**
 * A session that the service has ended is over, also when the registration cannot be removed. The
 * removal takes its time, and the user is told again why the start screen shows.
 */
const endDeadSessionEpic = (
  action$: Observable<SessionAction>,
  state$: StateObservable<RootState>,
): Observable<SessionAction> =>
  action$.pipe(
    ofType(AuthActionType.SIGN_OUT_on_token_expired_REQUEST),
    filter(() => !!findCurrentDevice(state$.value)),
    switchMap(() =>
      merge(
        action$.pipe(
          ofType(AlertsActionType.DELETE_DEVICE_on_sign_out_FAILURE),
          first(),
          map(() => authActionCreators.signOutRequest()),
          untilSignedOut(action$),
        ),
        action$.pipe(
          ofType(AuthActionType.SIGN_OUT_SUCCESS),
          first(),
          map(() => appActionCreators.showErrorMessage(i18n.t('errors:authorization_error'))),
        ),
      ),
    ),
  );

/**
 * A log-in tells of both successes, a sign-up of the second alone. The records are loaded once, and
 * a new user's alerts with them: they would have none until the next start.
 */
export const loadAfterSignInEpic = (
  action$: Observable<SessionAction>,
): Observable<SessionAction> =>
  action$.pipe(
    ofType(AuthActionType.SIGN_IN_SUCCESS, AuthActionType.SIGN_UP_SUCCESS),
    exhaustMap(({ type }) =>
      loadUserRecords(
        action$,
        type === AuthActionType.SIGN_IN_SUCCESS
          ? watchlistsActionCreators.getWatchListsStructureRequestFromSignIn()
          : watchlistsActionCreators.getWatchListsStructureRequestFromSignUp(),
        appActionCreators.dataLoadingStop(),
      ),
    ),
  );

export const sessionEpics = [signOutEpic, endDeadSessionEpic, loadAfterSignInEpic];
