import { ofType } from 'redux-observable';
import {
  catchError,
  concat,
  defer,
  from,
  mergeMap,
  type Observable,
  startWith,
  switchMap,
} from 'rxjs';
import { type AppAction, appActionCreators } from '../core/store/appSlice';
import type { StoreAction } from '../core/store/createAction';
import {
  type FailedLoadsAction,
  failedLoadsActionCreators,
  type LoadName,
} from '../core/store/failedLoads';
import { REPEAT_FAILED_LOADS } from '../core/store/userRecords';
import { parseErrorStatusCode } from '../services/errors';
import { CrashReportService } from '../services/trackers/CrashReportService';
import { isRefusal, nextTry } from './nextTry';

interface Options<T> {
  action$: Observable<StoreAction>;
  /** Whether an action brings what the screen waits for. Rows without values do not. */
  brings?: (action: T) => boolean;
  /** The request's own answer to each failure. */
  getFailure?: () => T[];
  /** Whether the user hears nothing, since what is shown stays. */
  isQuiet?: () => boolean;
}

const { loadBeginsAnew, loadFailed } = failedLoadsActionCreators;

/**
 * Begins a stream of an open screen anew until it comes: otherwise old prices would stand there like
 * live ones. The user hears of the first failure alone.
 */
export const keepTrying =
  <T extends StoreAction>(
    load: LoadName,
    { action$, brings = () => true, getFailure = () => [], isQuiet = () => false }: Options<T>,
  ) =>
  (source$: Observable<T>): Observable<T | AppAction | FailedLoadsAction> =>
    defer(() => {
      let failures = 0;
      const request$ = action$.pipe(ofType(REPEAT_FAILED_LOADS));
      return source$.pipe(
        mergeMap((action): (T | FailedLoadsAction)[] => {
          if (failures === 0 || !brings(action)) return [action];
          failures = 0;
          return [loadBeginsAnew(load), action];
        }),
        catchError((error, again$: Observable<T | AppAction | FailedLoadsAction>) => {
          failures += 1;
          const answers: (T | AppAction | FailedLoadsAction)[] = [
            ...getFailure(),
            loadFailed(load, isRefusal(error) ? 'refused' : 'failed'),
          ];
          if (failures === 1 && !isQuiet()) {
            answers.push(appActionCreators.catchApiSecureError(error));
          } else if ((parseErrorStatusCode(error) ?? 0) >= 500) {
            // The action above reports what it tells the user.
            void CrashReportService.sendApiErrorReport(error).catch(() => undefined);
          }
          return concat(
            from(answers),
            nextTry(error, failures, request$).pipe(switchMap(() => again$)),
          );
        }),
        startWith(loadBeginsAnew(load)),
      );
    });
