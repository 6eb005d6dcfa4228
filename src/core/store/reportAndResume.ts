import { concat, merge, NEVER, type Observable, switchMap, take } from 'rxjs';
import { nextReturn$ } from './appReturns';
import { reportFailure } from './reportFailure';

/**
 * For `catchError`, where the rows of an open screen have failed: they begin anew when the app or
 * the network is back. Otherwise old prices would stand there like live ones.
 */
export const reportAndResume = <T>(
  error: unknown,
  rows$: Observable<T>,
  /** Further occasions to begin anew. */
  retry$: Observable<unknown> = NEVER,
) =>
  concat(
    reportFailure(error),
    merge(nextReturn$, retry$).pipe(
      take(1),
      switchMap(() => rows$),
    ),
  );
