import { ofType, type StateObservable } from 'redux-observable';
import {
  catchError,
  EMPTY,
  from,
  ignoreElements,
  merge,
  mergeMap,
  Observable,
  switchMap,
} from 'rxjs';
import { getAlerts, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { AlertsService } from '../../services';
import { PushNotificationService } from '../../services/push/PushNotificationService';
import { type AlertsAction, AlertsActionType } from './alertsSlice';

const renewedToken$ = new Observable<string>(subscriber =>
  PushNotificationService.onTokenRefresh(token => subscriber.next(token)),
);

/**
 * Tells the service of a changed token: when the system renews it, and when a load of the devices
 * shows that it has changed meanwhile. Nobody hears of a failure; the next load tries again.
 */
const renewPushTokenEpic = (
  action$: Observable<AlertsAction>,
  state$: StateObservable<RootState>,
): Observable<never> => {
  // Newer than the record in the store. Asking for the token fires the renewal too: one call does.
  let sent: { id: string; token: string; isAnswered?: boolean } | undefined;

  const checkedToken$ = action$.pipe(
    ofType(AlertsActionType.LOAD_CURRENT_DEVICE_SUCCESS),
    switchMap(() => {
      if (sent?.isAnswered) sent = undefined;
      return from(PushNotificationService.getTokenIfPermitted()).pipe(
        catchError(() => EMPTY),
        untilSignedOut(action$),
      );
    }),
  );

  return merge(renewedToken$, checkedToken$).pipe(
    mergeMap(token => {
      const device = getAlerts(state$.value).devices.find(({ current }) => current);
      if (!device || !token || token === (sent?.id === device.id ? sent : device).token) {
        return EMPTY;
      }
      const change = { id: device.id, token, isAnswered: false };
      sent = change;
      return AlertsService.updateDevice(device.id, { token })
        .catch(() => undefined)
        .finally(() => (change.isAnswered = true));
    }),
    ignoreElements(),
  );
};

export const pushTokenEpics = [renewPushTokenEpic];
