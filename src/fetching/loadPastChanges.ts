import { defer, filter, mergeMap, type Observable, scan, startWith, withLatestFrom } from 'rxjs';
import type { AppAction } from '../core/store/appSlice';
import type { StoreAction } from '../core/store/createAction';
import type { FailedLoadsAction } from '../core/store/failedLoads';
import { untilSignedOut } from '../core/store/untilSignedOut';
import { RENEW_USER_RECORDS, type UserRecords } from '../core/store/userRecords';
import { keepTrying } from './keepTrying';

interface Load<T, Answer> {
  /** What has asked for it. */
  request: StoreAction;
  call: () => Promise<{ data: T }>;
  /** The user's changes of what is loaded: as they are made, and as the service confirms them. */
  changes: readonly string[];
  /** Puts what the store holds for the changed ids into the answer. */
  keepChanged: (answer: T, changedIds: readonly string[]) => T;
  succeed: (loaded: T) => Answer[];
}

type Changed = { id?: string } | string | boolean;

const getId = (changed: Changed) =>
  typeof changed === 'object' ? (changed.id ?? '') : String(changed);

/**
 * Loads what belongs to the user, until it comes. An answer may be older than a change made while it
 * was on its way: of those the store knows best.
 */
export const loadPastChanges = <T, Answer extends StoreAction>(
  records: UserRecords,
  action$: Observable<StoreAction>,
  { request, call, changes, keepChanged, succeed }: Load<T, Answer>,
): Observable<Answer | AppAction | FailedLoadsAction> => {
  const changedIds$ = action$.pipe(
    filter(({ type }) => changes.includes(type)),
    scan(
      (ids: string[], { payload }: { payload?: unknown }) => [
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
    keepTrying<Answer>(records, {
      action$,
      isQuiet: () => request.type === RENEW_USER_RECORDS,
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
