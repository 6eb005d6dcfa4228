import { useMemo } from 'react';
import type { NewsType } from '../../../core/model/appTypes';
import { PubHubService, type RecentNewsRequest } from '../../../services/PubHubService';
import { normalizeRecentNewsListData } from './normalizers';
import { toPublicationTypes } from './publicationTypes';
import { useFetchWithCursor } from './useFetchWithCursor';

type RecentNewsFilter = Omit<RecentNewsRequest, 'publicationTypes' | 'limit' | 'next'>;

/** Publications of several kinds in one feed. Other arguments take effect with the next load. */
export const useFetchRecentNews = (
  types: readonly NewsType[],
  filter: RecentNewsFilter = {},
  limit = 100,
) => {
  const { results: records, ...paging } = useFetchWithCursor(next => {
    if (types.length === 0) return Promise.reject('No types provided');
    if (Object.keys(filter).length === 0) return Promise.reject('No params provided');
    const publicationTypes = toPublicationTypes(types);
    return PubHubService.fetchRecentNews({ ...filter, publicationTypes, limit, next });
  });
  const results = useMemo(() => normalizeRecentNewsListData(records), [records]);
  return { ...paging, results };
};
