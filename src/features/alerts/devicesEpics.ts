/*
 * Loads, registers, switches and deletes the devices that receive alerts, and finds out which of
 * them is this phone. Registering this phone takes a push token first, then creates the device and
 * stores its id locally. After a plain or refreshing load, that stored id is looked up among the
 * devices in the store to set the mark of this phone. Failed calls become actions, so the epics go
 * on listening, and the work of most epics ends on sign-out through `untilSignedOut`.
 */
import { ofType, type StateObservable } from 'redux-observable';
import { catchError, from, map, type Observable, of, switchMap, take } from 'rxjs';
import { type NewDevice, Platform } from '../../core/model/alerts';
import { getDeviceName, isIOS } from '../../core/platform/device';
import { type AppAction, appActionCreators } from '../../core/store/appSlice';
import type { FailedLoadsAction } from '../../core/store/failedLoads';
import { failWith } from '../../core/store/failWith';
import { reportFailure } from '../../core/store/reportFailure';
import { getAlerts, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { RENEW_USER_RECORDS, type RenewAction } from '../../core/store/userRecords';
import { keepRecords, loadPastChanges } from '../../fetching/loadPastChanges';
import { AlertsService, AuthService } from '../../services';
import {
  NOTIFICATIONS_BLOCKED,
  PushNotificationService,
} from '../../services/push/PushNotificationService';
import { AsyncStorageAPI } from '../../services/storage/AsyncStorageAPI';
import { type AlertsAction, alertsActionCreators, AlertsActionType } from './alertsSlice';

/**
 * Toggles and deletions count as changes from their request on, since the reducer shows them then.
 * Registrations add their device at the success, so that is what is listed for them.
 */
export const getDevicesEpic = (
  action$: Observable<AlertsAction | RenewAction>,
  state$: StateObservable<RootState>,
): Observable<AlertsAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(
      AlertsActionType.GET_DEVICES_REQUEST,
      AlertsActionType.GET_DEVICES_REFRESH_REQUEST,
      RENEW_USER_RECORDS,
    ),
    switchMap(request =>
      loadPastChanges('alerts', action$, {
        request,
        call: () => AlertsService.getDevices(),
        changes: [
          AlertsActionType.REGISTER_CURRENT_DEVICE_SUCCESS,
          AlertsActionType.CREATE_DEVICE_SUCCESS,
          AlertsActionType.TOGGLE_DEVICE_REQUEST,
          AlertsActionType.TOGGLE_DEVICE_SUCCESS,
          AlertsActionType.DELETE_DEVICE_REQUEST,
          AlertsActionType.DELETE_DEVICE_on_sign_out_REQUEST,
          AlertsActionType.DELETE_DEVICE_SUCCESS,
        ],
        keepChanged: keepRecords(() => getAlerts(state$.value).devices),
        succeed: devices => [alertsActionCreators.getDevicesSuccess(devices)],
      }),
    ),
  );

/**
 * Shared by both kinds of registration, which therefore end with the same failure action and lower
 * the same flags.
 */
const creationFailed = failWith(alertsActionCreators.createDeviceFailure);

/**
 * The failure hands back the device as it was in the payload, so `withSwitchOf` undoes the flip
 * that the reducer made at the request.
 */
export const toggleDeviceEpic = (
  action$: Observable<AlertsAction>,
): Observable<AlertsAction | AppAction> =>
  action$.pipe(
    ofType(AlertsActionType.TOGGLE_DEVICE_REQUEST),
    switchMap(({ payload: device }) => {
      const enabled = !device.enabled;
      return from(AlertsService.updateDevice(device.id, { enabled })).pipe(
        map(() => alertsActionCreators.toggleDeviceSuccess({ ...device, enabled })),
        catchError(failWith(() => alertsActionCreators.toggleDeviceFailure(device))),
        untilSignedOut(action$),
      );
    }),
  );

/** The user's address may have been changed on another device since it was loaded here. */
const createDevice = async ({ name, token, platform }: NewDevice) => {
  // A device other than an e-mail one is created with the given token. For e-mail the token is
  // ignored and the address is read from the profile just before the call.
  if (platform !== Platform.email) return AlertsService.createDevice(name, token, platform);
  const { data: profile } = await AuthService.getUserProfile();
  return AlertsService.createDevice(name, profile.email ?? '', platform);
};

export const createDeviceEpic = (
  action$: Observable<AlertsAction>,
): Observable<AlertsAction | AppAction> =>
  action$.pipe(
    ofType(AlertsActionType.CREATE_DEVICE_REQUEST),
    switchMap(({ payload: device }) =>
      from(createDevice(device)).pipe(
        map(({ data }) => alertsActionCreators.createDeviceSuccess(data)),
        catchError(creationFailed),
        untilSignedOut(action$),
      ),
    ),
  );

/**
 * Catches its own errors, so a refusal by the service is reported as a failed creation and does
 * not reach `withoutToken`, which is meant for a missing token.
 */
const createCurrentDevice = (name: string, token: string) =>
  from(AlertsService.createDevice(name, token, isIOS ? Platform.ios : Platform.android)).pipe(
    map(({ data }) => {
      // Not waited for, and a failure is swallowed: the device is registered either way. Without
      // the stored id, a later lookup finds no match and ends without setting a mark.
      void AsyncStorageAPI.setCurrentDeviceId(data.id).catch(() => undefined);
      // The mark is added here because the service cannot tell which device is this phone.
      return alertsActionCreators.registerCurrentDeviceSuccess({ ...data, current: true });
    }),
    catchError(creationFailed),
  );

/** A user who allows no notifications gets no message, unless only the system's settings help. */
const withoutToken = (error: unknown) => {
  // Compares the message, so the push service must throw this very constant for the hint about the
  // settings to appear.
  if (error instanceof Error && error.message === NOTIFICATIONS_BLOCKED) {
    PushNotificationService.alertManualActivation();
  }
  // The first action lowers `loading`, which the request has raised; without it the screen would
  // go on waiting.
  return of(alertsActionCreators.createDeviceFailure(), appActionCreators.ignoreError());
};

/**
 * The inner `switchMap` starts the creation once the token is there. `untilSignedOut` stands last
 * so that it covers both steps.
 */
export const registerCurrentDeviceEpic = (
  action$: Observable<AlertsAction>,
): Observable<AlertsAction | AppAction> =>
  action$.pipe(
    ofType(AlertsActionType.REGISTER_CURRENT_DEVICE_REQUEST),
    switchMap(() =>
      from(PushNotificationService.getToken()).pipe(
        switchMap(token => createCurrentDevice(getDeviceName(), token)),
        catchError(withoutToken),
        untilSignedOut(action$),
      ),
    ),
  );

/** A quiet load keeps the mark as it is: while this phone is looked up, its switches rest. */
export const getCurrentDeviceEpic = (action$: Observable<AlertsAction>): Observable<AlertsAction> =>
  action$.pipe(
    ofType(AlertsActionType.GET_DEVICES_REQUEST, AlertsActionType.GET_DEVICES_REFRESH_REQUEST),
    switchMap(() => action$.pipe(ofType(AlertsActionType.GET_DEVICES_SUCCESS), take(1))),
    map(() => alertsActionCreators.loadCurrentDeviceRequest()),
  );

/**
 * A failed read counts as no stored id. That `catchError` stands before `map` so that the lookup
 * still ends with an action, as `loadingCurrentDevice` would otherwise stay set.
 */
export const loadCurrentDeviceIdEpic = (
  action$: Observable<AlertsAction>,
  state$: StateObservable<RootState>,
): Observable<AlertsAction> =>
  action$.pipe(
    ofType(AlertsActionType.LOAD_CURRENT_DEVICE_REQUEST),
    switchMap(() =>
      from(AsyncStorageAPI.getCurrentDeviceId()).pipe(
        catchError(() => of(undefined)),
        map(storedId => {
          // Reads the devices after storage has answered, so a device that was added or removed
          // during the read is taken into account.
          const current = getAlerts(state$.value).devices.find(({ id }) => id === storedId);
          return current
            ? alertsActionCreators.loadCurrentDeviceSuccess(current)
            : alertsActionCreators.loadCurrentDeviceFinish();
        }),
        untilSignedOut(action$),
      ),
    ),
  );

/**
 * The reducer has removed the device at the request. The success repeats that, and an error is
 * handed to `reportFailure`.
 */
export const deleteDeviceEpic = (
  action$: Observable<AlertsAction>,
): Observable<AlertsAction | AppAction> =>
  action$.pipe(
    ofType(AlertsActionType.DELETE_DEVICE_REQUEST),
    switchMap(({ payload: device }) =>
      from(AlertsService.deleteDevice(device.id)).pipe(
        map(() => alertsActionCreators.deleteDeviceSuccess(device)),
        catchError(reportFailure),
        untilSignedOut(action$),
      ),
    ),
  );

/**
 * A new device epic has to be added here as well as exported.
 */
export const devicesEpics = [
  createDeviceEpic,
  deleteDeviceEpic,
  getCurrentDeviceEpic,
  getDevicesEpic,
  loadCurrentDeviceIdEpic,
  registerCurrentDeviceEpic,
  toggleDeviceEpic,
];
