import NetInfo from '@react-native-community/netinfo';
import { AppState } from 'react-native';
import { defer, filter, first, merge, NEVER, type Observable, Subject, timer } from 'rxjs';
import { appReturns$ } from '../core/store/appReturns';
import { parseErrorStatusCode } from '../services/errors';

const FIRST_PAUSE = 4000;
const LONGEST_PAUSE = 45_000;
/** The service has answered, and will answer the same. */
const REFUSALS: readonly unknown[] = [403, 404];

/** A plain text is the app's own word that there is nothing to ask for. */
export const isRefusal = (error: unknown) =>
  typeof error === 'string' || REFUSALS.includes(parseErrorStatusCode(error));

/** Fires when the user is back at a screen whose live rows have gone on meanwhile. */
export const looks$ = new Subject<void>();

/** Longer after each failure, and not the same on all phones. */
const getPause = (failures: number) =>
  Math.min(FIRST_PAUSE * 2 ** (failures - 1), LONGEST_PAUSE) * (1 - Math.random() / 4);

/**
 * For what has failed so many times in a row: the next moment that is worth another try. That is
 * after a pause, or when the app or the network comes back. What is refused gets no pause, but another
 * try at the next look.
 */
export const nextTry = (
  error: unknown,
  failures: number,
  request$: Observable<unknown> = NEVER,
): Observable<unknown> =>
  defer(() => {
    if (isRefusal(error)) return merge(looks$, appReturns$, request$);
    // What is known of the network may be a minute old.
    void NetInfo.refresh();
    const pause$ = timer(getPause(failures)).pipe(
      // Behind other apps nobody waits, and the return leads here too.
      filter(() => AppState.currentState !== 'background'),
    );
    return merge(pause$, appReturns$, request$);
  }).pipe(first());
