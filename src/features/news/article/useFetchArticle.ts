import { useCallback } from 'react';
import { useLoad } from '../../../fetching/useLoad';
import type { ArticleRouteParams } from '../ArticleRouteParams';
import { fetchArticle } from './fetchArticle';

/** An article stays until the next one has loaded, or has failed to. */
export const useFetchArticle = (newsItem: ArticleRouteParams['newsItem']) => {
  const { data, error, ...load } = useLoad(
    useCallback(async () => ({ newsItem, content: await fetchArticle(newsItem) }), [newsItem]),
  );
  const isThere = data?.newsItem === newsItem;
  return { ...load, content: data?.content ?? null, error: isThere ? undefined : error };
};
