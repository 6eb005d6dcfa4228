import type { ValueOf } from '../types';

/** The groups of the graph picker. Titles: "graphs:graphGroups." and the value. */
export const GraphGroup = {
  PRICE: 'price',
  VALUATION: 'valuation',
  INCOME_STATEMENT: 'income-statement',
  BALANCE_SHEET: 'balance-sheet',
  ESTIMATES: 'estimates',
  PROFITABILITY: 'profitability',
} as const;
export type GraphGroup = ValueOf<typeof GraphGroup>;

/** The periods in which a graph of fundamentals can be drawn. Titles: "graphs:graphSubTypes.". */
export const GraphSubType = {
  NTM: 'ntm',
  LTM: 'ltm',
  INDICATED: 'indicated',
  FQ: 'fq',
  FY: 'fy',
  Q: 'q',
} as const;
export type GraphSubType = ValueOf<typeof GraphSubType>;

/**
 * The graphs of the security page. Titles: "graphs:graphTypes." and the value. Records have a
 * `GraphType` of their own.
 */
export const GraphType = {
  PRICE: 'price',
  PRICE_CHANGE_PCT: 'price-change-pct',
  TOTAL_RETURN_PCT: 'total-return-pct',
  SHORT_INTEREST_PCT: 'short-interest-pct',
  DRAWDOWN_FROM_PEAK: 'drawdown-from-peak',
  P_E: 'p-e',
  EV_EBITDA: 'ev-ebitda',
  PRICE_BOOK: 'price-book',
  EV_SALES: 'ev-sales',
  P_FCF: 'p-fcf',
  DIVIDEND_YIELD: 'dividend-yield',
  REVENUE: 'revenue',
  EBITDA: 'ebitda',
  EBIT: 'ebit',
  OPERATING_INCOME: 'operating-income',
  DILUTED_EPS: 'diluted-eps',
  DIVIDENDS_PER_SHARE: 'dividends-per-share',
  FCF: 'fcf',
  NET_DEBT: 'net-debt',
  SHARES_OUTSTANDING: 'shares-outstanding',
  EST_SALES: 'est-sales',
  EST_EPS: 'est-eps',
  ROE: 'roe',
  ROC: 'roc',
  GROSS_MARGIN: 'gross-margin',
  EBITDA_MARGIN: 'ebitda-margin',
  NET_INCOME_MARGIN: 'net-income-margin',
} as const;
export type GraphType = ValueOf<typeof GraphType>;
