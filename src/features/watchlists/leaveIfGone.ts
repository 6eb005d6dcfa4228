import { catchError, type Observable, throwError } from 'rxjs';
import { isNotFound } from '../../services/errors';
import { getGoneActions, type WatchlistsAction } from './watchlistsActions';

/** For a load of a watchlist: one that another device has deleted leaves this one as well. */
export const leaveIfGone =
  <T>(id: string, failure: T[]) =>
  (source$: Observable<T>): Observable<T | WatchlistsAction> =>
    source$.pipe(
      catchError(error =>
        isNotFound(error) ? [...failure, ...getGoneActions(id)] : throwError(() => error),
      ),
    );
