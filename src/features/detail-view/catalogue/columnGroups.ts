import type { ValueOf } from '../../../core/model/types';

/** The most columns that a watchlist shows beside its tickers. */
export const COLUMN_LIMIT = 15;

/** Each value is the group's title too. */
export const ColumnGroup = {
  COMPANY_INFO: 'Company Info',
  PRICE: 'Price',
  PERFORMANCE: 'Performance',
  VALUATION: 'Valuation',
  FINANCIALS: 'Financials',
  ESTIMATES_GROWTH: 'Estimates Growth',
  HISTORICAL_GROWTH_CAGR: 'Historical Growth (CAGR)',
} as const;
export type ColumnGroup = ValueOf<typeof ColumnGroup>;

export const CAROUSEL_COLUMN_GROUPS = Object.values(ColumnGroup).map(key => ({ key, title: key }));
