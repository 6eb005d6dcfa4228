import { useFocusEffect } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import type { ULX } from '../../../core/model/types';
import { CommonMetaKeysEnum } from '../../../data/keys/CommonMetaKeysEnum';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { useFetchKeys } from '../../../fetching/useFetchKeys';
import type { Categories } from './formatRows';

const KEYS = [CommonMetaKeysEnum.CATEGORY];

/**
 * The category of each security; nothing until the first request has ended. After a failure there
 * is none for any of them, and they are asked for again at the next focus.
 */
export const useCategories = (ULXs: readonly ULX[]): Categories | undefined => {
  const [keys, setKeys] = useState(KEYS);
  const { data, error } = useFetchKeys(ULXs, keys);
  useFocusEffect(
    useSteadyCallback(() => {
      // A new list is a new request.
      if (error) setKeys([...KEYS]);
    }),
  );
  const hasFailed = !!error || keys !== KEYS;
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
