/*
 * Connects the inbox to the service: loads the notifications, marks them as read, deletes them and
 * polls for new ones. The load is told of the other epics' requests and successes, since its
 * answer may be older than such a change. Polling makes no call of its own: it dispatches a
 * refresh, which the load epic picks up.
 */
import { ofType, type StateObservable } from 'redux-observable';
import { catchError, from, interval, map, type Observable, switchMap } from 'rxjs';
import { type AppAction, appActionCreators } from '../../core/store/appSlice';
import type { FailedLoadsAction } from '../../core/store/failedLoads';
import { reportFailure } from '../../core/store/reportFailure';
import { getAlerts, getAuth, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { repeatFailedLoads } from '../../core/store/userRecords';
import { keepRecords, loadPastChanges } from '../../fetching/loadPastChanges';
import { AlertsService } from '../../services';
import { type AlertsAction, alertsActionCreators, AlertsActionType } from './alertsSlice';

const POLL_INTERVAL_MS = 60_000;

/**
 * The three requests share one `switchMap`, so a newer one drops the answer of a load still under
 * way, whichever kind either is.
 */
export const getNotificationsEpic = (
  action$: Observable<AlertsAction>,
  state$: StateObservable<RootState>,
): Observable<AlertsAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(
      AlertsActionType.GET_NOTIFICATIONS_REQUEST,
      AlertsActionType.GET_NOTIFICATIONS_on_start_up_REQUEST,
      AlertsActionType.GET_NOTIFICATIONS_REFRESH_REQUEST,
    ),
    switchMap(request =>
      loadPastChanges('alerts', action$, {
        request,
        // Successes count as changes beside requests: a press made before the load began may be
        // confirmed only during it, and the answer can still lack it.
        call: () => AlertsService.getNotifications(),
        changes: [
          AlertsActionType.MARK_NOTIFICATIONS_AS_READ_REQUEST,
          AlertsActionType.MARK_NOTIFICATIONS_AS_READ_SUCCESS,
          AlertsActionType.DELETE_NOTIFICATION_REQUEST,
          AlertsActionType.DELETE_NOTIFICATION_SUCCESS,
        ],
        keepChanged: keepRecords(() => getAlerts(state$.value).notifications),
        succeed: notifications => [alertsActionCreators.getNotificationsSuccess(notifications)],
      }),
    ),
  );

/**
 * `catchError` sits on the inner stream, so a failed call ends only that stream and the epic goes
 * on listening.
 */
export const markNotificationsAsReadEpic = (
  action$: Observable<AlertsAction>,
): Observable<AlertsAction | AppAction> =>
  action$.pipe(
    ofType(AlertsActionType.MARK_NOTIFICATIONS_AS_READ_REQUEST),
    switchMap(({ payload: ids }) =>
      from(AlertsService.markAsRead(ids)).pipe(
        map(() => alertsActionCreators.markNotificationsAsReadSuccess(ids)),
        catchError(reportFailure),
        untilSignedOut(action$),
      ),
    ),
  );

/**
 * Only the id reaches the service, but the success action carries the whole record on.
 */
export const deleteNotificationEpic = (
  action$: Observable<AlertsAction>,
): Observable<AlertsAction | AppAction> =>
  action$.pipe(
    ofType(AlertsActionType.DELETE_NOTIFICATION_REQUEST),
    switchMap(({ payload: notification }) =>
      from(AlertsService.deleteNotification(notification.id)).pipe(
        map(() => alertsActionCreators.deleteNotificationSuccess(notification)),
        catchError(reportFailure),
        untilSignedOut(action$),
      ),
    ),
  );

/**
 * `interval` first emits after a full period, so the start-up request itself covers the first
 * minute. Another start-up request restarts the timer instead of adding a second one.
 */
export const pollForNotificationsEpic = (
  action$: Observable<AlertsAction>,
  state$: StateObservable<RootState>,
): Observable<AlertsAction | AppAction | ReturnType<typeof repeatFailedLoads>> =>
  action$.pipe(
    ofType(AlertsActionType.GET_NOTIFICATIONS_on_start_up_REQUEST),
    switchMap(() =>
      interval(POLL_INTERVAL_MS).pipe(
        map(() => {
          // Read anew at each tick, as the flags change while the timer runs.
          const { loadingNotifications, refreshingNotifications } = getAlerts(state$.value);
          const isUnderWay = loadingNotifications || refreshingNotifications;
          // `map` has to return an action at every tick, so one with nothing to do yields
          // `ignoreError`.
          if (!getAuth(state$.value).isLogged) return appActionCreators.ignoreError();
          // Refreshing during a load would cancel it through the `switchMap` above and start over.
          if (!isUnderWay) return alertsActionCreators.getNotificationsRefreshRequest();
          // What has failed is repeated anyway, but not what was refused.
          return state$.value.failedLoads.alerts === 'failed'
            ? appActionCreators.ignoreError()
            : repeatFailedLoads();
        }),
        untilSignedOut(action$),
      ),
    ),
  );

export const inboxEpics = [
  deleteNotificationEpic,
  getNotificationsEpic,
  markNotificationsAsReadEpic,
  pollForNotificationsEpic,
];
