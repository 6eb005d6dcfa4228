import { usePages } from '../../../fetching/usePages';
import type { CursorPage } from '../../../services/pubHubLists';

/** Loads a list in which each page names the next one. */
export const useFetchWithCursor = <T>(fetchPage: (cursor?: string) => Promise<CursorPage<T>>) => {
  const { isLoading, isLoadingMore, ...paging } = usePages<T, string>(async cursor => {
    const { results, pagination } = await fetchPage(cursor);
    const next = pagination?.next;
    // A page that names itself would be appended for ever.
    return { results, next: next && next !== cursor ? next : undefined };
  });
  return { ...paging, isLoading: isLoading || isLoadingMore };
};
