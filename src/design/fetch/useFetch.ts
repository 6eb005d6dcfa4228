import { useCallback, useEffect, useRef, useState } from 'react';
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
  const loadState = useRef<(typeof LoadState)[keyof typeof LoadState]>(LoadState.Loading);
  const restart = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (page < 1) return;
    // An answer counts only for the run and the page that asked for it.
    let isCurrent = true;
    const finish = (state: typeof loadState.current) => {
      loadState.current = state;
      setLoading(false);
      setLoadingMore(false);
    };
    loadState.current = LoadState.Loading;
    setLoading(page === 1);
    setLoadingMore(page > 1);
    setError(undefined);
    loadPage(page).then(
      answer => {
        if (!isCurrent) return;
        if (answer.length === 0) hasMorePages.current = false;
        setResults(earlier => (page === 1 ? answer : [...earlier, ...answer]));
        finish(LoadState.Loaded);
      },
      (failure: unknown) => {
        if (!isCurrent) return;
        setError(failure);
        finish(LoadState.Failed);
      },
    );
    return () => {
      isCurrent = false;
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [page, attempt]);

  useEffect(() => () => clearTimeout(restart.current), []);

  /** Does nothing while a page loads and after the last one. A failed page is asked for again. */
  const fetchNextPage = useCallback(() => {
    if (loadState.current === LoadState.Loading || !hasMorePages.current) return;
    if (loadState.current === LoadState.Failed) setAttempt(count => count + 1);
    else goToNextPage();
    loadState.current = LoadState.Loading;
  }, [goToNextPage]);

  /** Starts again from page 1. The rows stay until its answer. */
  const refresh = useCallback(() => {
    loadState.current = LoadState.Loading;
    setLoading(true);
    // By way of page 0, which loads nothing: page 1 may be the present one.
    setPage(0);
    clearTimeout(restart.current);
    restart.current = setTimeout(() => {
      hasMorePages.current = true;
      setPage(1);
    });
  }, [setPage]);

  return { results, page, isLoading, isLoadingMore, error, fetchNextPage, refresh };
};
