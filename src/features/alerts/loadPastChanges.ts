import { defer, filter, mergeMap, type Observable, scan, startWith, withLatestFrom } from 'rxjs';
import type { AppAction } from '../../core/store/appSlice';
import type { FailedLoadsAction } from '../../core/store/failedLoads';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { keepTrying } from '../../fetching/keepTrying';
import { type AlertsAction, alertsActionCreators } from './alertsSlice';

interface Load<T> {
  call: () => Promise<{ data: T }>;
  /** The user's changes of what is loaded: as they are made, and as the service confirms them. */
  changes: readonly AlertsAction['type'][];
  /** Puts what the store holds for the changed ids into the answer. */
  keepChanged: (answer: T, changedIds: readonly string[]) => T;
  succeed: (loaded: T) => AlertsAction[];
}

type Changed = { id: string } | string | boolean;

const getId = (changed: Changed) => (typeof changed === 'object' ? changed.id : String(changed));

/** An answer may be older than a change made while it was on its way: of those the store knows best. */
export const loadPastChanges = <T>(
  action$: Observable<AlertsAction>,
  { call, changes, keepChanged, succeed }: Load<T>,
): Observable<AlertsAction | AppAction | FailedLoadsAction> => {
  const changedIds$ = action$.pipe(
    filter(({ type }) => changes.includes(type)),
    scan(
      (ids: string[], { payload }) => [
        ...ids,
        ...[payload as Changed | Changed[]].flat().map(getId),
      ],
      [],
    ),
    startWith<string[]>([]),
  );
  return defer(call).pipe(
    withLatestFrom(changedIds$),
    mergeMap(([{ data }, ids]) => succeed(ids.length > 0 ? keepChanged(data, ids) : data)),
    // The screens show a loader until the load succeeds.
    keepTrying<AlertsAction>('alerts', {
      action$,
      getFailure: () => [alertsActionCreators.loadAlertsDataFailure()],
    }),
    untilSignedOut(action$),
  );
};

/** The `keepChanged` of a list. A record that the user has deleted is no longer among the stored. */
export const keepRecords =
  <T extends { id: string }>(getStored: () => readonly T[]) =>
  (answer: readonly T[], changedIds: readonly string[]): T[] => {
    const stored = getStored().filter(({ id }) => changedIds.includes(id));
    return [
      ...answer.flatMap(record =>
        changedIds.includes(record.id) ? stored.filter(({ id }) => id === record.id) : record,
      ),
      ...stored.filter(({ id }) => !answer.some(record => record.id === id)),
    ];
  };
