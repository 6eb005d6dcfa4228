import { useEffect, useState } from 'react';
import type { ULX } from '../core/model/types';
import { DataService } from '../services';

type TickersData = Record<ULX, Record<string, unknown>>;

interface FetchedKeys {
  isLoading: boolean;
  data: TickersData | null;
  error?: unknown;
}

/**
 * Loads a set of data keys once for each pair of lists. It goes by the lists themselves: one that
 * is built during the render would ask for ever.
 */
export const useFetchKeys = (ULXs: readonly ULX[], keys: readonly string[]): FetchedKeys => {
  const [state, setState] = useState<FetchedKeys>({ isLoading: false, data: null });
  useEffect(() => {
    if (ULXs.length === 0 || keys.length === 0) {
      // The answer for the lists before is no longer waited for.
      setState(current => (current.isLoading ? { ...current, isLoading: false } : current));
      return;
    }
    let isCurrent = true;

    setState(({ data }) => ({ isLoading: true, data }));
    DataService.getTickersData([...ULXs], [...keys]).then(
      answer => {
        if (isCurrent) setState({ isLoading: false, data: answer.data?.ULX ?? {} });
      },
      (error: unknown) => {
        if (isCurrent) setState(({ data }) => ({ isLoading: false, data, error }));
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [ULXs, keys]);
  return state;
};
