import { merge, type Observable, take, timer } from 'rxjs';

const PATIENCE = 2000;

/** For what the app can do without at its start: emits at the first value, or after a while. */
export const beforeLong = (value$: Observable<unknown>): Observable<unknown> =>
  merge(value$, timer(PATIENCE)).pipe(take(1));
