import { defer, finalize, type Observable, type ObservableInput, switchMap } from 'rxjs';

/** Settles when all work that has been handed in so far has ended. */
let allEnded: Promise<unknown> = Promise.resolve();

/**
 * Starts `work` when all work handed in earlier has ended, failed or been unsubscribed. Every save
 * of a watchlist sends the whole document, so it must build on the answer of the one before it.
 *
 * The turn passes by promise, never at once: the store has taken the last actions by then, and a
 * sign-out has reached everything that waits before any of it can start.
 */
export const inTurn = <T>(work: () => ObservableInput<T>): Observable<T> =>
  defer(() => {
    const turn = allEnded;
    let end = () => {};
    const ended = new Promise<void>(resolve => (end = resolve));
    allEnded = turn.then(() => ended);
    return defer(() => turn).pipe(
      switchMap(() => work()),
      finalize(end),
    );
  });
