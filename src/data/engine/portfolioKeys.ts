// No screen uses this yet.
import type { ValueOf } from '../../core/model/types';

/** The columns that a user's portfolio adds to a table of instruments. */
export const PredefinedCustomColumnKey = {
  NOTES: 'p_notes',
  QUANTITY: 'p_qty',
  AVG_COST: 'p_cps',
  TOTAL_COST: 'p_tc',
  ANNUALIZED_CAGR: 'p_cagr',
  MARKET_VALUE: 'p_mv',
  TOTAL_GAIN_LOSS_CHG: 'p_tlgchg',
  TOTAL_GAIN_LOSS_CHG_PCT: 'p_tlgpct',
  WEIGHT: 'p_weight',
  MY_PRICE_TARGET: 'my_price_target',
  MY_PRICE_TARGET_DIFF: 'my_price_target_diff',
  MY_PRICE_TARGET_DIFF_PCT: 'my_price_target_diff_pct',
  GAIN_LOSS_CHG_1D: 'p_tlgchg-1d',
  GAIN_LOSS_CHG_1W: 'p_tlgchg-1w',
  GAIN_LOSS_CHG_1M: 'p_tlgchg-1m',
  GAIN_LOSS_CHG_3M: 'p_tlgchg-3m',
  GAIN_LOSS_CHG_6M: 'p_tlgchg-6m',
  GAIN_LOSS_CHG_1Y: 'p_tlgchg-1y',
  GAIN_LOSS_CHG_3Y: 'p_tlgchg-3y',
  GAIN_LOSS_CHG_5Y: 'p_tlgchg-5y',
  GAIN_LOSS_CHG_10Y: 'p_tlgchg-10y',
  GAIN_LOSS_CHG_YTD: 'p_tlgchg-ytd',
  GAIN_LOSS_CHG_MTD: 'p_tlgchg-mtd',
  GAIN_LOSS_CHG_QTD: 'p_tlgchg-qtd',
  PURCHASE_DATE: 'p_pdate',
} as const;
export type PredefinedCustomColumnKey = ValueOf<typeof PredefinedCustomColumnKey>;

/** Ten of the same columns under the portfolio's own names. */
export const PortfolioKey = {
  MYD_PORTFOLIO_QTY: 'p_qty',
  MYD_PORTFOLIO_CPS: 'p_cps',
  MYD_PORTFOLIO_PDATE: 'p_pdate',
  MYD_PORTFOLIO_TC: 'p_tc',
  MYD_PORTFOLIO_MV: 'p_mv',
  MYD_PORTFOLIO_WEIGHT: 'p_weight',
  MYD_PORTFOLIO_TGLCHG: 'p_tlgchg',
  MYD_PORTFOLIO_TGLPCT: 'p_tlgpct',
  MYD_PORTFOLIO_NOTES: 'p_notes',
  MYD_PORTFOLIO_CAGR: 'p_cagr',
} as const;
export type PortfolioKey = ValueOf<typeof PortfolioKey>;
