/** Return and risk of a portfolio against the market. */
export const ModelPortfolioKeysEnum = {
  ANNUALIZED_EXCESS_RETURNS: 'ann_ex_ret',
  STOCK_MARKET_CORRELATION: 'mkt_corr',
  ALPHA_ALL_TIME: 'alpha_all',
  R_SQUARED: 'r2',
  CALMAR_RATIO: 'calmar',
  ACTIVE_RETURN: 'act_ret',
  TRACKING_ERROR: 'track_err',
  INFORMATION_RATIO: 'info',
  EXCESS_KURTOSIS: 'kurtosis_ex',
  UPSIDE_CAPTURE_RATIO_PCT: 'up_cap_pct',
  DOWNSIDE_CAPTURE_RATIO_PCT: 'down_cap_pct',
  OVERALL_CAPTURE: 'overcap',
  TOTAL_RETURN_CAGR_ALL_TIME: 'AllCAGR_adj',
} as const;
