import { first, forkJoin, type Observable } from 'rxjs';
import type { StoreAction } from './createAction';

/** Emits once, as soon as an action of each of these types has come. */
export const whenAll = (action$: Observable<StoreAction>, types: readonly string[]) =>
  forkJoin(types.map(awaited => action$.pipe(first(({ type }) => type === awaited))));
