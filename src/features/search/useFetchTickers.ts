import { useMemo } from 'react';
import type { Category } from '../../core/model/category';
import type { ULX } from '../../core/model/types';
import { CommonMetaKeysEnum } from '../../data/keys/CommonMetaKeysEnum';
import { useFetchKeys } from '../../fetching/useFetchKeys';
import type { TickerSearchResult } from './tickerSearchResult';

/** The keys of the data service for each field of a row. */
const TICKER_DATA_KEYS = {
  country: CommonMetaKeysEnum.TRADING_COUNTRY,
  category: CommonMetaKeysEnum.CATEGORY,
  ticker: CommonMetaKeysEnum.TICKER,
  name: CommonMetaKeysEnum.COMPANY_NAME,
  exchange: CommonMetaKeysEnum.TICKER_EXHANGE,
} as const;
const keys = Object.values(TICKER_DATA_KEYS);
const fields = Object.entries(TICKER_DATA_KEYS);

/** Search rows for given securities, in their order. Unknown ones are left out. */
export const useFetchTickers = (ULXs: readonly ULX[], category?: Category) => {
  const { data, isLoading } = useFetchKeys(ULXs, keys);
  const results = useMemo(
    () =>
      ULXs.flatMap((ULX): TickerSearchResult[] => {
        const record = data?.[ULX];
        if (!record) return [];
        return [{ ULX, ...Object.fromEntries(fields.map(([field, key]) => [field, record[key]])) }];
      }).filter(row => !category || row.category === category),
    [ULXs, data, category],
  );
  return { results, isLoading };
};
