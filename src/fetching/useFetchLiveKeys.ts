import { useCallback, useState } from 'react';
import { filter, retry, Subject, switchMap, tap, timer } from 'rxjs';
import type { ULX } from '../core/model/types';
import type { UlmDataRow } from '../data/engine/dataItems';
import { hasValues } from '../data/engine/hasValues';
import { loadLiveRows } from '../services/loadLiveRows';
import { nextTry } from './nextTry';
import { useWhileSeen } from './useWhileSeen';

export interface LiveKeysRequest {
  keys: readonly string[];
  currency?: string;
}

interface LiveKeys {
  isLoading: boolean;
  /** Stays from one look to the next, until new rows come. */
  data: UlmDataRow[];
  /** What `data` answers. After a change of keys or currency that is still the request before. */
  answered?: LiveKeysRequest;
  /** The first failure since rows have come last. The load is repeated until they do. */
  error?: unknown;
}

/**
 * Live rows while the user sees the caller. It goes by the lists themselves, so they must be the same
 * objects from render to render.
 */
export const useFetchLiveKeys = (
  ULXs: readonly ULX[],
  keys: readonly string[],
  currency?: string,
  /** How long to wait before anything is asked, in milliseconds. */
  delay = 0,
) => {
  const [state, setState] = useState<LiveKeys>({ isLoading: false, data: [] });
  const [reloads$] = useState(() => new Subject<void>());
  useWhileSeen(
    useCallback(() => {
      if (ULXs.length === 0 || keys.length === 0) return undefined;
      setState(current => ({ ...current, isLoading: true }));
      const answered = { keys, currency };
      const subscription = timer(delay)
        .pipe(
          switchMap(() => loadLiveRows(ULXs, keys, currency)),
          filter(([first]) => hasValues(first)),
          tap({
            error: (failure: unknown) =>
              setState(({ error, ...current }) => ({
                ...current,
                isLoading: false,
                error: error ?? failure,
              })),
          }),
          retry({
            delay: (error, failures) => nextTry(error, failures, reloads$),
            resetOnSuccess: true,
          }),
        )
        .subscribe(data => setState({ isLoading: false, data, answered }));
      return () => subscription.unsubscribe();
    }, [ULXs, keys, currency, delay, reloads$]),
  );
  /** Does not wait for the next try. */
  const reload = useCallback(() => {
    setState(current => ({ ...current, isLoading: true }));
    reloads$.next();
  }, [reloads$]);
  return { ...state, reload };
};
