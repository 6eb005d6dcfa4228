import { catchError, defer, map, type Observable } from 'rxjs';
import type { ULX } from '../../core/model/types';
import type { appActionCreators } from '../../core/store/appSlice';
import { reportFailure } from '../../core/store/reportFailure';
import i18n from '../../core/texts';
import { UDMService } from '../../services';
import type { Watchlist } from '../../services/watchlists';

export type SavedWatchlist = Watchlist & { id: string };

/** A call that answers with a watchlist, as a stream. An answer without one is a failure. */
export const requestWatchlist = (call: () => Promise<Watchlist | undefined>) =>
  defer(call).pipe(
    map(watchlist => {
      if (!watchlist?.id) throw new Error(i18n.t('errors:no_watchlist_data'));
      return watchlist as SavedWatchlist;
    }),
  );

export const fetchWatchlist = (id: string) =>
  requestWatchlist(() => UDMService.getWatchListById(id));

/** Tell the two apart by `'watchlist' in result`. */
export type WatchlistLookup =
  { watchlist: Watchlist; ULX: ULX } | ReturnType<typeof appActionCreators.catchApiSecureError>;

/** Never fails: in place of the watchlist comes the action that reports the error. */
export const getWatchlistById$ = ({
  groupId,
  ULX,
}: {
  groupId: string;
  ULX: ULX;
}): Observable<WatchlistLookup> =>
  fetchWatchlist(groupId).pipe(
    map(watchlist => ({ watchlist, ULX })),
    catchError(reportFailure),
  );
