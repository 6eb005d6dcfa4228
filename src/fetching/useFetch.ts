import { type PagesOptions, usePages } from './usePages';

/** Loads a list whose pages are numbered from 1. An empty one ends it. */
export const useFetch = <T>(loadPage: (page: number) => Promise<T[]>, options?: PagesOptions) =>
  usePages<T, number>(async (page = 1) => {
    const results = await loadPage(page);
    return { results, next: results.length > 0 ? page + 1 : undefined };
  }, options);
