/*
 * Answers the alert actions of the store with calls to the alerts service and turns the results
 * into success or failure actions. Loads of the user and the alerts go through `loadPastChanges`,
 * which is told which actions change the same records. A loaded, created or updated alert is
 * followed by a hydrate request, whose epic reads the alerts back from the store to add names. The
 * reducer runs before an epic sees an action, so a switch already shows its new position while the
 * call is under way, and a failure has to carry the value to go back to.
 */
import { ofType, type StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  defer,
  EMPTY,
  finalize,
  from,
  groupBy,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  pairwise,
  switchMap,
  throwError,
  withLatestFrom,
} from 'rxjs';
import type { AlertRecord, AlertUpdate, NewAlert } from '../../core/model/alerts';
import type { AppAction } from '../../core/store/appSlice';
import type { FailedLoadsAction } from '../../core/store/failedLoads';
import { failWith } from '../../core/store/failWith';
import { reportFailure } from '../../core/store/reportFailure';
import { getAlerts, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { RENEW_USER_RECORDS, type RenewAction } from '../../core/store/userRecords';
import { whenAll } from '../../core/store/whenAll';
import { keepTrying } from '../../fetching/keepTrying';
import { keepRecords, loadPastChanges } from '../../fetching/loadPastChanges';
import { AlertsService } from '../../services';
import { isNotFound } from '../../services/errors';
import { type AlertsAction, alertsActionCreators, AlertsActionType } from './alertsSlice';
import { getAlert } from './getAlert';
import { hydrateAlerts, withHydration } from './hydrateAlerts';
import { trackSwitchOutcomes } from './switchOutcomes';

/**
 * The wait for the four answers stands before the requests because `merge` subscribes in order: it
 * is listening before the first request goes out, so no answer can slip past it.
 */
export const alertsInitEpic = (action$: Observable<AlertsAction>): Observable<AlertsAction> =>
  action$.pipe(
    ofType(AlertsActionType.ALERTS_INIT),
    switchMap(() =>
      merge(
        whenAll(action$, [
          AlertsActionType.GET_ALERT_USER_SUCCESS,
          AlertsActionType.GET_DEVICES_SUCCESS,
          AlertsActionType.GET_ALERTS_SUCCESS,
          AlertsActionType.GET_NOTIFICATIONS_SUCCESS,
        ]).pipe(map(() => alertsActionCreators.alertsInitSuccess())),
        of(
          alertsActionCreators.getAlertUserRequest(),
          alertsActionCreators.getDevicesRequest(),
          alertsActionCreators.getAlertsRequest(),
          alertsActionCreators.getNotificationsOnStartUpRequest(),
        ),
      ).pipe(untilSignedOut(action$)),
    ),
  );

/**
 * A later request replaces a load that is still running. `RENEW_USER_RECORDS` has no case in
 * `alertsReducer`, so a load that it starts shows no loading flag.
 */
export const getAlertUserEpic = (
  action$: Observable<AlertsAction | RenewAction>,
  state$: StateObservable<RootState>,
): Observable<AlertsAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(
      AlertsActionType.GET_ALERT_USER_REQUEST,
      AlertsActionType.GET_ALERT_USER_REFRESH_REQUEST,
      RENEW_USER_RECORDS,
    ),
    switchMap(request =>
      loadPastChanges('alerts', action$, {
        request,
        call: () => AlertsService.getMe(),
        changes: [
          AlertsActionType.TOGGLE_ALERT_USER_REQUEST,
          AlertsActionType.TOGGLE_ALERT_USER_SUCCESS,
        ],
        // Takes the flag from the store as it is at the time of the call and the rest from the
        // answer: with `false` in the answer and `true` in the store, the user gets `true`.
        keepChanged: user => ({ ...user, enabled: getAlerts(state$.value).enabled }),
        succeed: user => [alertsActionCreators.getAlertUserSuccess(user)],
      }),
    ),
  );

/** For `catchError`: puts a switch back to where it stands on the service, then reports why. */
const switchBack =
  (outcome: Promise<boolean>, toFailure: (kept: boolean) => AlertsAction) => (error: unknown) =>
    from(outcome).pipe(mergeMap(kept => failWith(() => toFailure(kept))(error)));

export const toggleAlertUserEpic = (
  action$: Observable<AlertsAction>,
  state$: StateObservable<RootState>,
): Observable<AlertsAction | AppAction> => {
  // Made once for the epic and not per press, so that successive presses share one tracker.
  const getOutcome = trackSwitchOutcomes();
  // `pairwise` gives the states before and after the latest change. The reducer has built a new
  // state for this press by now, so the first of the pair is the one from before it.
  return action$.pipe(
    ofType(AlertsActionType.TOGGLE_ALERT_USER_REQUEST),
    // The payload does not tell the former flag: without a device the switch shows off all the same.
    withLatestFrom(state$.pipe(pairwise())),
    switchMap(([{ payload: current }, [formerState]]) => {
      // The same negation as in the reducer: a payload of `true` shows `false` at once and sends
      // `false` here.
      const after = !current;
      // One promise serves both the tracker and the stream below, so a press sends one request. A
      // newer press makes `switchMap` drop the stream, but the tracker still holds the promise.
      const call = AlertsService.updateMe({ enabled: after });
      const outcome = getOutcome('user', { before: getAlerts(formerState).enabled, after, call });
      return from(call).pipe(
        map(() => alertsActionCreators.toggleAlertUserSuccess(after)),
        catchError(switchBack(outcome, alertsActionCreators.toggleAlertUserFailure)),
        untilSignedOut(action$),
      );
    }),
  );
};

/**
 * Gives both actions in this order for `mergeMap` or a load to send out. The success must come
 * first: the hydrate epic reads the alerts from the store, where the reducer has to have put them.
 */
const thenHydrate = (success: AlertsAction) => [
  success,
  alertsActionCreators.hydrateAlertsRequest(),
];

/**
 * The changes name toggles and deletions by request and by success, because the reducer shows them
 * at the request already. Creating and updating touch the list at their success, so their requests
 * are left out.
 */
export const getAlertsEpic = (
  action$: Observable<AlertsAction | RenewAction>,
  state$: StateObservable<RootState>,
): Observable<AlertsAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(
      AlertsActionType.GET_ALERTS_REQUEST,
      AlertsActionType.GET_ALERTS_REFRESH_REQUEST,
      RENEW_USER_RECORDS,
    ),
    switchMap(request =>
      loadPastChanges('alerts', action$, {
        request,
        call: () => AlertsService.getAlerts(),
        changes: [
          AlertsActionType.CREATE_ALERT_SUCCESS,
          AlertsActionType.TOGGLE_ALERT_REQUEST,
          AlertsActionType.TOGGLE_ALERT_SUCCESS,
          AlertsActionType.UPDATE_ALERT_SUCCESS,
          AlertsActionType.DELETE_ALERT_REQUEST,
          AlertsActionType.DELETE_ALERT_SUCCESS,
        ],
        keepChanged: keepRecords(() => getAlerts(state$.value).alerts),
        succeed: alerts =>
          thenHydrate(
            alertsActionCreators.getAlertsSuccess(
              // A quiet load leaves the names in their places until the new ones are there.
              request.type === RENEW_USER_RECORDS
                ? withHydration(alerts, getAlerts(state$.value).alerts)
                : alerts,
            ),
          ),
      }),
    ),
  );

export const hydrateAlertsEpic = (
  action$: Observable<AlertsAction>,
  state$: StateObservable<RootState>,
): Observable<AlertsAction | AppAction | FailedLoadsAction> => {
  // A function and not a value, since the alerts may change while the names are fetched. The
  // result is combined with what the store has when it arrives, not with the list the work began
  // with.
  const storedAlerts = () => getAlerts(state$.value).alerts;
  const hydrate = () => {
    // `defer` runs this anew for each subscription, so another attempt gets its own controller; an
    // aborted one could not be used again. `finalize` also runs on unsubscribing, so a newer
    // hydrate request stops the work of the older one.
    const work = new AbortController();
    return from(hydrateAlerts(storedAlerts(), work.signal)).pipe(finalize(() => work.abort()));
  };
  return action$.pipe(
    ofType(AlertsActionType.HYDRATE_ALERTS_REQUEST),
    switchMap(() =>
      defer(hydrate).pipe(
        map(hydrated =>
          alertsActionCreators.hydrateAlertsSuccess(withHydration(storedAlerts(), hydrated)),
        ),
        // Until then the alerts have bars for names.
        keepTrying<AlertsAction>('alerts', {
          action$,
          // One alert without a name makes this `false`. An empty list counts as quiet, as `every`
          // is `true` for it.
          isQuiet: () => storedAlerts().every(alert => alert.entityName),
        }),
        untilSignedOut(action$),
      ),
    ),
  );
};

/**
 * The alert of a switch is created by its first press, which may have been one on another device. A
 * twin would tell the user everything twice.
 */
const createAlert = async (alert: NewAlert) => {
  // An alert with a `dataType` skips the search for a twin and is created directly.
  if (alert.dataType) return AlertsService.createAlert(alert);
  const { data: alerts } = await AlertsService.getAlerts();
  // Searches the service's present list and not the store, which may not know of a press on
  // another device yet. A match is switched on and keeps its id; `withAdded` in the reducer then
  // replaces its row if it is listed.
  const known = getAlert(alerts, alert.entityId, alert.type);
  return known
    ? AlertsService.updateAlert(known.id, { enabled: true })
    : AlertsService.createAlert(alert);
};

export const createAlertEpic = (
  action$: Observable<AlertsAction>,
): Observable<AlertsAction | AppAction> =>
  action$.pipe(
    ofType(AlertsActionType.CREATE_ALERT_REQUEST),
    switchMap(({ payload: alert }) =>
      from(createAlert(alert)).pipe(
        mergeMap(({ data }) => thenHydrate(alertsActionCreators.createAlertSuccess(data))),
        catchError(failWith(alertsActionCreators.createAlertFailure)),
        untilSignedOut(action$),
      ),
    ),
  );

/** Deleted on another device: its row must not stay here. */
const reloadIfGone = (error: unknown) =>
  isNotFound(error) ? of(alertsActionCreators.getAlertsRefreshRequest()) : EMPTY;

/** A press replaces only an earlier one on the same alert: the failure of another must be told. */
export const toggleAlertEpic = (
  action$: Observable<AlertsAction>,
): Observable<AlertsAction | AppAction> => {
  // Shared by the streams of all alerts, which is why each outcome is asked for under the alert's
  // id.
  const getOutcome = trackSwitchOutcomes();
  const send = (alert: AlertRecord) => {
    const after = !alert.enabled;
    const call = AlertsService.updateAlert(alert.id, { enabled: after });
    const outcome = getOutcome(alert.id, { before: alert.enabled, after, call });
    // `concat` finishes putting the switch back before it asks for a reload, and the reload
    // follows just when the service does not know the alert.
    return from(call).pipe(
      map(() => alertsActionCreators.toggleAlertSuccess({ ...alert, enabled: after })),
      catchError(error =>
        concat(
          switchBack(outcome, enabled =>
            alertsActionCreators.toggleAlertFailure({ ...alert, enabled }),
          )(error),
          reloadIfGone(error),
        ),
      ),
      untilSignedOut(action$),
    );
  };
  // Gives each alert id a stream of its own. With a single `switchMap`, a press on alert B would
  // drop the pending answer for alert A; here it replaces just an earlier press on B.
  return action$.pipe(
    ofType(AlertsActionType.TOGGLE_ALERT_REQUEST),
    map(({ payload }) => payload),
    groupBy(({ id }) => id),
    mergeMap(presses$ => presses$.pipe(switchMap(send))),
  );
};

/** Another device may have changed what the user has left as it was. */
const updateAlert = async ({ id, ...changes }: AlertUpdate) => {
  const { data: alerts } = await AlertsService.getAlerts();
  // Stays undefined when the alert is gone. Spreading that adds nothing, and the call still goes
  // out, so that its error can reach `reloadIfGone`.
  const known = alerts.find(alert => alert.id === id);
  // The user's changes win over the service's values: a new `targetValue` of 12 is sent with the
  // `operator` and `frequency` known there. A key present in the changes with the value
  // `undefined` would win too, so unchanged fields must be left out.
  const { operator, targetValue, frequency } = { ...known, ...changes };
  return AlertsService.updateAlert(id, { id, operator, targetValue, frequency });
};

export const updateAlertEpic = (
  action$: Observable<AlertsAction>,
): Observable<AlertsAction | AppAction> => {
  // Needs no switching back on failure: the reducer sets `loading` at the request and leaves the
  // alert alone until the success.
  const send = (update: AlertUpdate) =>
    from(updateAlert(update)).pipe(
      mergeMap(({ data }) => thenHydrate(alertsActionCreators.updateAlertSuccess(data))),
      catchError(error =>
        concat(failWith(alertsActionCreators.updateAlertFailure)(error), reloadIfGone(error)),
      ),
      untilSignedOut(action$),
    );
  return action$.pipe(
    ofType(AlertsActionType.UPDATE_ALERT_REQUEST),
    map(({ payload }) => payload),
    groupBy(({ id }) => id),
    mergeMap(updates$ => updates$.pipe(switchMap(send))),
  );
};

/**
 * The row is gone from the store since the request. The first `catchError` must stand before
 * `map`, so that a missing alert still ends in a success; other errors are thrown on to the second
 * one, which reports them.
 */
export const deleteAlertEpic = (
  action$: Observable<AlertsAction>,
): Observable<AlertsAction | AppAction> =>
  action$.pipe(
    ofType(AlertsActionType.DELETE_ALERT_REQUEST),
    switchMap(({ payload: alert }) =>
      from(AlertsService.deleteAlert(alert.id)).pipe(
        // Deleted on another device already: the user has what was asked for.
        catchError(error => (isNotFound(error) ? of(undefined) : throwError(() => error))),
        map(() => alertsActionCreators.deleteAlertSuccess(alert)),
        catchError(reportFailure),
        untilSignedOut(action$),
      ),
    ),
  );

/**
 * A new alert epic has to be added here as well as exported.
 */
export const alertsEpics = [
  alertsInitEpic,
  createAlertEpic,
  deleteAlertEpic,
  getAlertUserEpic,
  getAlertsEpic,
  hydrateAlertsEpic,
  toggleAlertEpic,
  toggleAlertUserEpic,
  updateAlertEpic,
];
