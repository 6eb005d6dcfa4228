import { useMemo } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { NewsType } from '../../../core/model/appTypes';
import { useFetch } from '../../../fetching/useFetch';
import type { NewsRecord } from '../../../services/pubHubLists';
import { NEWS_LIMIT } from '../newsCatalogue';
import type { NewsItem } from '../NewsItem';
import type { NewsSource } from '../NewsSource';
import { fetchMultipleNewsListByType, fetchNewsListByType, toCursorPage } from './newsRequests';
import { normalizeNewsListData } from './normalizers';
import { useFetchRecentNews } from './useFetchRecentNews';
import { useFetchWithCursor } from './useFetchWithCursor';

export interface NewsFeed<Item = NewsItem> {
  /** Newest first. */
  results: readonly Item[];
  /** Of numbered pages, only the first counts. */
  isLoading: boolean;
  /** Why the last request failed, else null. */
  error: unknown;
  fetchNextPage: () => void;
  refresh: () => void;
  /** Another one when a newer list has taken the place of the results. */
  version: number;
  /** For the list on the screen. A newer one waits until this one is read. */
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
}

const UNMERGEABLE: NewsFeed = {
  results: [],
  isLoading: false,
  error: 'Cannot merge news types pagination',
  fetchNextPage: () => {},
  refresh: () => {},
  version: 0,
  onScroll: () => {},
};

const isRecent = ({ type }: NewsSource) => type === NewsType.news || type === NewsType.rssNews;
const isByCursor = ({ type }: NewsSource) => type === NewsType.pressRelease;
const isNumbered = (source: NewsSource) => !isRecent(source) && !isByCursor(source);

const useNormalized = (feed: NewsFeed<NewsRecord>): NewsFeed => {
  const results = useMemo(() => normalizeNewsListData(feed.results), [feed.results]);
  return { ...feed, results };
};

/** The first source gives the filter for all. */
const useRecentFeed = (sources: NewsSource[], limit: number): NewsFeed => {
  const { ULX, params } = sources[0] ?? {};
  const types = sources.map(({ type }) => type);
  return useFetchRecentNews(types, { ULXs: ULX ? [ULX] : undefined, ...params }, limit);
};

const useCursorFeed = (sources: NewsSource[], limit: number) =>
  useNormalized(
    useFetchWithCursor(cursor =>
      sources.length === 1
        ? fetchNewsListByType(sources[0], limit, cursor).then(toCursorPage)
        : Promise.reject('A cursor pages exactly one source'),
    ),
  );

const useNumberedFeed = (sources: NewsSource[], limit: number) =>
  useNormalized(useFetch(page => fetchMultipleNewsListByType(sources, limit, (page - 1) * limit)));

/**
 * The feed of some sources, paged as their types need it. Sources that are paged in different ways
 * do not mix. Other arguments take effect with the next load.
 */
export const useFetchNews = (sources: readonly NewsSource[], limit = NEWS_LIMIT): NewsFeed => {
  // Hooks cannot be left out. A loader without sources sends nothing, and nobody reads it.
  const recent = useRecentFeed(sources.filter(isRecent), limit);
  const byCursor = useCursorFeed(sources.filter(isByCursor), limit);
  const numbered = useNumberedFeed(sources.filter(isNumbered), limit);

  if ([isRecent, isByCursor, isNumbered].every(isKind => sources.some(isKind))) return UNMERGEABLE;
  if (sources.some(isRecent)) return recent;
  return sources.some(isByCursor) ? byCursor : numbered;
};
