/*
 * Keeps a page number that callers can set or raise by one; it loads nothing.
 */
import { useCallback, useState } from 'react';

export const usePagination = (firstPage = 1) => {
  const [page, setPage] = useState(firstPage);
  const fetchNextPage = useCallback(() => setPage(current => current + 1), []);
  return { page, setPage, fetchNextPage };
};
