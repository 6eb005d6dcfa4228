import { ofType, type StateObservable } from 'redux-observable';
import {
  catchError,
  defer,
  EMPTY,
  from,
  ignoreElements,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  retry,
  switchMap,
  takeUntil,
  takeWhile,
} from 'rxjs';
import { type AuthAction, authActionCreators, AuthActionType } from '../../auth/authSlice';
import { type AppAction, appActionCreators } from '../../core/store/appSlice';
import { type ReportingAction, reportingActionCreators } from '../../core/store/reportingSlice';
import {
  getAlerts,
  type RootAction,
  rootActionCreators,
  RootActionType,
  type RootState,
} from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import i18n from '../../core/texts';
import {
  type AlertsAction,
  alertsActionCreators,
  AlertsActionType,
} from '../../features/alerts/alertsSlice';
import { nextTry } from '../../fetching/nextTry';
import { AlertsService } from '../../services';
import { PushNotificationService } from '../../services/push/PushNotificationService';
import { AsyncStorageAPI } from '../../services/storage/AsyncStorageAPI';
import { clearToken } from '../../services/tokens';
import { UserIdentityService } from '../../services/trackers/UserIdentityService';

/*
 * All steps of a log-out, in their order. Only the store is emptied elsewhere, in rootReducer.ts.
 */

/** Whether the service has just taken this phone, with its push token, off its list. */
let isPhoneRemoved = false;

type Action = AuthAction | AlertsAction | AppAction | RootAction | ReportingAction;

/**
 * A session that the service has ended is over, also when the registration cannot be removed. The
 * clearing takes away the message that has told the user why, so it comes again.
 */
const endAnyway = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(AlertsActionType.DELETE_DEVICE_on_sign_out_FAILURE, RootActionType.CLEAR_APP_STATE),
    takeWhile(({ type }) => type !== RootActionType.CLEAR_APP_STATE, true),
    map(({ type }) =>
      type === RootActionType.CLEAR_APP_STATE
        ? appActionCreators.showErrorMessage(i18n.t('errors:authorization_error'))
        : authActionCreators.signOutRequest(),
    ),
  );

/** A phone that is registered for push messages is removed first, which needs the session. */
export const signOutEpic = (
  action$: Observable<Action>,
  state$: StateObservable<RootState>,
): Observable<Action> =>
  action$.pipe(
    ofType(AuthActionType.SIGN_OUT_REQUEST, AuthActionType.SIGN_OUT_on_token_expired_REQUEST),
    mergeMap(({ type }): Observable<Action> => {
      const device = getAlerts(state$.value).devices.find(({ current }) => current);
      if (!device) {
        return of(
          reportingActionCreators.sendReportLogRequest(AuthActionType.SIGN_OUT_REQUEST),
          rootActionCreators.clearAppState(),
          authActionCreators.signOutSuccess(),
        );
      }
      const removal = of(alertsActionCreators.deleteDeviceOnSignOutRequest(device));
      return type === AuthActionType.SIGN_OUT_REQUEST
        ? removal
        : merge(endAnyway(action$), removal);
    }),
  );

/** Asks for the log-out again, which now finds no device. After a failure the user has to. */
export const deleteDeviceOnSignOutEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(AlertsActionType.DELETE_DEVICE_on_sign_out_REQUEST),
    switchMap(({ payload: device }) =>
      from(AlertsService.deleteDevice(device.id)).pipe(
        mergeMap(() => {
          isPhoneRemoved = true;
          return of(
            alertsActionCreators.deleteDeviceOnSignOutSuccess(device),
            alertsActionCreators.deleteDeviceSuccess(device),
            authActionCreators.signOutRequest(),
          );
        }),
        catchError(error =>
          of(
            appActionCreators.catchApiSecureError(error),
            alertsActionCreators.deleteDeviceOnSignOutFailure(),
          ),
        ),
        untilSignedOut(action$),
      ),
    ),
  );

/**
 * For a phone that the service may still send messages to. Others keep their token: iOS may refuse
 * the next one for a while.
 */
const deletePushToken = (action$: Observable<Action>): Observable<never> =>
  defer(PushNotificationService.deleteToken).pipe(
    // Android needs the network for it.
    retry({ delay: nextTry }),
    takeUntil(action$.pipe(ofType(AlertsActionType.REGISTER_CURRENT_DEVICE_REQUEST))),
    ignoreElements(),
  );

/** Takes off the phone what it has of the user. The removal of an account comes here, too. */
export const clearAppStateEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(RootActionType.CLEAR_APP_STATE),
    switchMap(() => {
      void AsyncStorageAPI.clearOnLogout().catch(() => undefined);
      // They tell of the former user's alerts.
      void PushNotificationService.dismissMessages().catch(() => undefined);
      // Empties the pair in memory at once, so that the trackers meet an anonymous user.
      void clearToken().catch(() => undefined);
      void UserIdentityService.identifyUser().catch(() => undefined);
      const tokenDeletion$ = isPhoneRemoved ? EMPTY : deletePushToken(action$);
      isPhoneRemoved = false;
      return merge(of(appActionCreators.ignoreError()), tokenDeletion$);
    }),
  );

export const signOutEpics = [signOutEpic, deleteDeviceOnSignOutEpic, clearAppStateEpic];
