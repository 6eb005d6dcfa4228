import {
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  type Observable,
  switchMap,
  tap,
  timer,
} from 'rxjs';

/** How quotes come. "resting": nobody is there to look at them, and all sockets are closed. */
export type Connection = 'open' | 'lost' | 'resting';

/** New sockets begin with the last quotes, so a short break has cost next to nothing. */
const SHORT_BREAK = 5000;
const MINUTE = 60_000;
/** How long sockets may take to open after a rest before the values are asked for without them. */
const PATIENCE = 2000;
/** A service that restarts loses all phones in one moment. */
const SPREAD = 3000;

/**
 * Fires when values are to be loaded because their quotes have not come: once a minute while the
 * sockets stay away, and once when they are back.
 */
export const watchMissedQuotes = (connection$: Observable<Connection>): Observable<unknown> =>
  defer(() => {
    /** Since when quotes may be missing. */
    let since = Infinity;
    return connection$.pipe(
      distinctUntilChanged(),
      switchMap(connection => {
        const now = Date.now();
        switch (connection) {
          case 'resting':
            since = -Infinity;
            return EMPTY;
          case 'lost':
            since = Math.min(since, now);
            return timer(Math.max(since + MINUTE - now, PATIENCE), MINUTE).pipe(
              tap(() => (since = Date.now())),
            );
          case 'open': {
            const isAfterRest = since === -Infinity;
            const wasLong = now - since >= SHORT_BREAK;
            return timer(isAfterRest ? 0 : Math.random() * SPREAD).pipe(
              tap(() => (since = Infinity)),
              filter(() => wasLong),
            );
          }
        }
      }),
    );
  });
