import { useCallback, useEffect, useState } from 'react';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import type { CursorPage } from '../../../services/pubHubLists';

interface Paging<T> {
  /** A new object for each load. Only the answer to this one counts. */
  request: { cursor?: string };
  next?: string;
  results: T[];
  isLoading: boolean;
  error: unknown;
}

const startLoading = <T>(results: T[] = [], cursor?: string): Paging<T> => ({
  request: { cursor },
  results,
  isLoading: true,
  error: null,
});

/**
 * Loads a list in which each page names the next one. A failed page ends it, until `refresh`.
 * Every load calls the newest `fetchPage`; a new one by itself loads nothing.
 */
export const useFetchWithCursor = <T>(fetchPage: (cursor?: string) => Promise<CursorPage<T>>) => {
  const [{ request, results, isLoading, error }, setPaging] = useState(() => startLoading<T>());
  const load = useSteadyCallback(fetchPage);

  useEffect(() => {
    const finish = (getOutcome: (earlier: T[]) => Partial<Paging<T>>) =>
      setPaging(paging =>
        paging.request === request
          ? { ...paging, ...getOutcome(paging.results), isLoading: false }
          : paging,
      );
    load(request.cursor)
      .then(page => {
        const cursor = page.pagination?.next;
        // A page that names itself would be appended for ever.
        const next = cursor && cursor !== request.cursor ? cursor : undefined;
        finish(earlier => ({
          results: request.cursor ? [...earlier, ...page.results] : page.results,
          next,
        }));
      })
      .catch((failure: unknown) => finish(() => ({ error: failure })));
  }, [load, request]);

  const fetchNextPage = useCallback(
    () => setPaging(paging => (paging.next ? startLoading(paging.results, paging.next) : paging)),
    [],
  );

  /** Empties the list. From a later page it goes back to the first, which is then loaded. */
  const reset = useCallback(
    () =>
      setPaging(paging =>
        paging.request.cursor ? startLoading() : { ...paging, results: [], next: undefined },
      ),
    [],
  );

  const refresh = useCallback(() => setPaging(startLoading()), []);

  return { results, isLoading, error, fetchNextPage, reset, refresh };
};
