import { useCallback, useEffect, useRef, useState } from 'react';
import type { ValueOf } from '../core/model/types';
import { usePagination } from './usePagination';

const LoadState = { Loading: 'loading', Loaded: 'loaded', Failed: 'failed' } as const;

/**
 * Loads a list page by page. `loadPage` is the one of the render in which the page changed: a new
 * loader takes effect with the next page, or at once with `refresh`.
 */
export const useFetch = <T>(loadPage: (page: number) => Promise<T[]>) => {
  const { page, setPage, fetchNextPage: goToNextPage } = usePagination();
  /** Counts up to ask for the same page again. */
  const [attempt, setAttempt] = useState(0);
  const [results, setResults] = useState<T[]>([]);
  const [isLoading, setLoading] = useState(true);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const [error, setError] = useState<unknown>();
  const hasMorePages = useRef(true);
  const loadState = useRef<ValueOf<typeof LoadState>>(LoadState.Loading);
  /** An answer counts only for the newest request. */
  const newest = useRef(0);

  useEffect(() => {
    newest.current += 1;
    const request = newest.current;
    const finish = (state: typeof loadState.current) => {
      loadState.current = state;
      setLoading(false);
      setLoadingMore(false);
    };
    loadState.current = LoadState.Loading;
    setLoading(page === 1);
    setLoadingMore(page > 1);
    setError(undefined);
    loadPage(page)
      .then(answer => {
        if (request !== newest.current) return;
        if (answer.length === 0) hasMorePages.current = false;
        setResults(earlier => (page === 1 ? answer : [...earlier, ...answer]));
        finish(LoadState.Loaded);
      })
      .catch((failure: unknown) => {
        if (request !== newest.current) return;
        setError(failure);
        finish(LoadState.Failed);
      });
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [page, attempt]);

  /** Does nothing while a page loads and after the last one. A failed page is asked for again. */
  const fetchNextPage = useCallback(() => {
    if (loadState.current === LoadState.Loading || !hasMorePages.current) return;
    if (loadState.current === LoadState.Failed) setAttempt(count => count + 1);
    else goToNextPage();
    loadState.current = LoadState.Loading;
  }, [goToNextPage]);

  /** Starts again from page 1. The rows stay until its answer. */
  const refresh = useCallback(() => {
    newest.current += 1;
    loadState.current = LoadState.Loading;
    hasMorePages.current = true;
    setLoading(true);
    setPage(1);
    // Page 1 may be the present one.
    setAttempt(count => count + 1);
  }, [setPage]);

  return { results, page, isLoading, isLoadingMore, error, fetchNextPage, refresh };
};
