import { catchError, defer, mergeMap, type Observable, throwError } from 'rxjs';
import { UDMService } from '../../services';
import { isNotFound } from '../../services/errors';
import { getGoneActions, type WatchlistsAction } from './watchlistsActions';

/**
 * For a load of a watchlist: one that another device has deleted leaves this one as well. The list of
 * watchlists tells, since a service that is being renewed may not know any.
 */
export const leaveIfGone =
  <T>(id: string, failure: T[]) =>
  (source$: Observable<T>): Observable<T | WatchlistsAction> =>
    source$.pipe(
      catchError(error => {
        if (!isNotFound(error)) return throwError(() => error);
        return defer(() => UDMService.getWatchlistsStructure()).pipe(
          mergeMap(({ data }) => {
            if (data.some(watchlist => watchlist.id === id)) throw error;
            return [...failure, ...getGoneActions(id)];
          }),
        );
      }),
    );
