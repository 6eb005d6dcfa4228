import { Category } from '../../core/model/category';
import type { ValueOf } from '../../core/model/types';

/**
 * Where a record is filed. Some values stand in the subcategories as well: what is meant for one
 * must not be compared with the other.
 */
export const UlmDataCategory = {
  SEARCH_RESULTS_CATEGORY: 'Search Results',
  FAVORITES_CATEGORY: 'Saved Favorites',
  POPULAR_CATEGORY: 'Popular Selections',
  PORTFOLIO_CATEGORY: 'Portfolio Tools',
  USER_COLUMNS_CATEGORY: 'Custom Columns & Formulas',
  MARKET_DATA: 'Market Data',
  SECURITY_INFO: 'Security Information',
  ASSET_SPECIFIC: 'Asset Specific',
  FINANCIALS: 'Financials',
  ESTIMATES: 'Analyst Estimates',
  QUANT: 'Percentile Ranks',
  VALUATION: 'Valuation',
  INCOME_STATEMENT: 'Income Statement',
  BALANCE_SHEET: 'Balance Sheet',
  CASH_FLOW: 'Cash Flow Statement',
  RATIOS: 'Margins & Ratios',
  GROWTH_RATES: 'Growth Rates, CAGR %',
  FA_MARKET_DATA: 'Historical Market Data',
  FA_ESTIMATES: 'Historical Analyst Estimates',
} as const;
export type UlmDataCategory = ValueOf<typeof UlmDataCategory>;

export const UlmDataSubCategory = {
  BASIC_MARKET_DATA: 'Basic Market Data',
  EXTENDED_MARKET_DATA: 'Extended Hours',
  PRICE: 'Price',
  PRICE_PERFORMANCE: 'Price & Performance',
  INDICATORS: 'Technical Indicators',
  EQUITY_SPECIAL: 'Equity',
  ETF_SPECIAL: 'ETF',
  MUTUAL_FUND_SPECIAL: 'Mutual Fund',
  VALUATION: 'Valuation',
  INCOME_STATEMENT: 'Income Statement',
  BALANCE_SHEET: 'Balance Sheet',
  CASH_FLOW: 'Cash Flow Statement',
  RATIOS: 'Margins & Ratios',
  GROWTH_RATES: 'Growth Rates, CAGR %',
  EST_RATINGS: 'Ratings',
  PRICE_TARGETS: 'Price Target',
  FORWARD_ESTIMATES: 'Forward Estimates',
  FORWARD_GROWTH_RATES: 'Forward Growth',
  FORWARD_REVISIONS: 'Estimate Revisions',
} as const;
export type UlmDataSubCategory = ValueOf<typeof UlmDataSubCategory>;

export const ALL_EX_ECON_CATEGORIES: readonly Category[] = [
  Category.FOREX,
  Category.MUTUAL_FUNDS,
  Category.FUTURES,
  Category.ETF,
  Category.EQUITY,
  Category.CLOSED_END_FUNDS,
  Category.PREFERRED_SECURITY,
  Category.WARRANTS,
  Category.INDEX,
  Category.BONDS,
];

/** Everything but comparisons of two instruments. */
export const A_TICKER_CATEGORIES_LIST: readonly Category[] = [
  Category.ECONOMIC,
  Category.CRYPTO,
  ...ALL_EX_ECON_CATEGORIES,
];

export const AB_TICKER_CATEGORIES_LIST: readonly Category[] = [Category.AB_TICKER];

export const ALL_CATEGORIES_LIST: readonly Category[] = [
  ...A_TICKER_CATEGORIES_LIST,
  ...AB_TICKER_CATEGORIES_LIST,
];

export const DAILY_SECURITIES: readonly Category[] = [...ALL_EX_ECON_CATEGORIES, Category.CRYPTO];

export const TRADED_CATEGORIES: readonly Category[] = [
  Category.EQUITY,
  Category.ETF,
  Category.CLOSED_END_FUNDS,
  Category.PREFERRED_SECURITY,
  Category.WARRANTS,
];

/** Securities whose issuer reports financial statements. */
export const COMPANY_CATEGORIES: readonly Category[] = [
  Category.EQUITY,
  Category.CLOSED_END_FUNDS,
  Category.PREFERRED_SECURITY,
  Category.WARRANTS,
];

/** Shares and rights to shares. */
export const SHARE_CATEGORIES: readonly Category[] = [
  Category.EQUITY,
  Category.PREFERRED_SECURITY,
  Category.WARRANTS,
];

/** Securities that analysts cover. */
export const ESTIMATED_CATEGORIES: readonly Category[] = [
  Category.EQUITY,
  Category.PREFERRED_SECURITY,
];

/** Search words of records that exist for many periods. */
export const PERIOD_SEARCH_KEYWORDS: readonly string[] = [
  '1d',
  '5d',
  '1w',
  '1m',
  '3m',
  '6m',
  'ytd',
  'mtd',
  'qtd',
  '1y',
  '3y',
  '5y',
  '10y',
  'all',
];
