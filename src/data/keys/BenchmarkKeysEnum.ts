/** The same statistics for the benchmark. */
export const BenchmarkKeysEnum = {
  TOTAL_RETURN_CAGR_ALL_TIME: 'AllCAGR_adj_bm',
  ANNUALIZED_EXCESS_RETURNS: 'ann_ex_ret_bm',
  ALL_TIME_STANDARD_DEVIATION_ANNUALIZED: 'stddev_ann_all_bm',
  DOWNSIDE_DEVIATION_ANNUALIZED: 'ds_dev_ann_bm',
  MAX_DRAWDOWN: 'max_draw_bm',
  STOCK_MARKET_CORRELATION: 'mkt_corr_bm',
  SHARPE_RATIO: 'sharpe_bm',
  SORTINO_RATIO: 'sortino_bm',
  CALMAR_RATIO: 'calmar_bm',
  SKEWNESS: 'skewness_bm',
  EXCESS_KURTOSIS: 'kurtosis_ex_bm',
  POSITIVE_MONTHS: 'posmon_bm',
} as const;
