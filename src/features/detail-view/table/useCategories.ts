import { useMemo } from 'react';
import type { ULX } from '../../../core/model/types';
import { CommonMetaKeysEnum } from '../../../data/keys/CommonMetaKeysEnum';
import { useFetchKeys } from '../../../fetching/useFetchKeys';
import type { Categories } from './formatRows';

const KEYS = [CommonMetaKeysEnum.CATEGORY];

/**
 * The category of each security; nothing until the first request has ended. After a failure there
 * is none for any of them until they come.
 */
export const useCategories = (ULXs: readonly ULX[]): Categories | undefined => {
  const { data, error } = useFetchKeys(ULXs, KEYS);
  const hasFailed = !!error;
  return useMemo(() => {
    if (!data && !hasFailed) return undefined;
    const categories = new Map<ULX, string>();
    for (const id of Object.keys(data ?? {})) {
      const category = data?.[id]?.[CommonMetaKeysEnum.CATEGORY];
      if (typeof category === 'string') categories.set(id, category);
    }
    return categories;
  }, [data, hasFailed]);
};
