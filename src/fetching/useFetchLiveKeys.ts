import { useCallback, useState } from 'react';
import { filter, retry, switchMap, tap, timer } from 'rxjs';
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
  /** The last failure. It is never cleared, but each one is a new object. */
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
): LiveKeys => {
  const [state, setState] = useState<LiveKeys>({ isLoading: false, data: [] });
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
            error: (error: unknown) =>
              setState(current => ({ ...current, isLoading: false, error })),
          }),
          retry({ delay: nextTry, resetOnSuccess: true }),
        )
        .subscribe(data => setState(({ error }) => ({ isLoading: false, data, answered, error })));
      return () => subscription.unsubscribe();
    }, [ULXs, keys, currency, delay]),
  );
  return state;
};
