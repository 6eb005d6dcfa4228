import { useEffect, useRef, useState } from 'react';
import type { Category } from '../../core/model/category';
import { useDebouncedValue } from '../../fetching/useDebouncedValue';
import { useFetch } from '../../fetching/useFetch';
import { TickerService } from '../../services';
import type { TickerSearchResult } from './tickerSearchResult';

const TYPING_PAUSE = 300;

/** The securities that match a text, page by page; popular ones for an empty text. */
export const useSearchTickers = (text = '', category?: Category) => {
  const searchString = useDebouncedValue(text, TYPING_PAUSE);
  const { error, refresh, ...search } = useFetch(
    async nextPage => {
      const { data } = await TickerService.search<TickerSearchResult>({
        searchString,
        page: nextPage,
        primaryOnly: false,
        ...(category && { category }),
      });
      return data.data;
    },
    { getsOld: false },
  );

  /** What the rows, or those that are loading, belong to. */
  const [searched, setSearched] = useState({ searchString, category });
  const isFirst = useRef(true);
  useEffect(() => {
    if (isFirst.current) {
      isFirst.current = false;
      return;
    }

    setSearched({ searchString, category });
    refresh();
  }, [searchString, category, refresh]);

  return {
    ...search,
    refresh,
    /** Why there are no rows for this text. A further page that failed is asked for again unseen. */
    failure: search.results.length === 0 ? error : null,
    searchedText: searched.searchString,
    /** Another one for each text and category. */
    searchKey: `${searched.category} ${searched.searchString}`,
    /** Whether the answer for just this text and category is there. */
    isSettled:
      !search.isLoading && searched.searchString === text && searched.category === category,
  };
};
