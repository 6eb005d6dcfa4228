import { useMemo } from 'react';
import type { ULX } from '../core/model/types';
import { DataService } from '../services';
import { useLoad } from './useLoad';

/**
 * Loads a set of data keys for each pair of lists. It goes by the lists themselves: one that is
 * built during the render would ask for ever.
 */
export const useFetchKeys = (ULXs: readonly ULX[], keys: readonly string[]) => {
  const load = useMemo(() => {
    if (ULXs.length === 0 || keys.length === 0) return undefined;
    return async () => (await DataService.getTickersData([...ULXs], [...keys])).data?.ULX ?? {};
  }, [ULXs, keys]);
  const { isLoading, data = null, error } = useLoad(load);
  return { isLoading, data, error };
};
