/** Price series, beta and volatility of an equity. */
export const EquityPerformancePriceKeysEnum = {
  PRICE_RANGE: 'p_crd',
  PERFORMANCE: 'pe_52w',
  BETA: 'eq_beta',
  VOLATILITY: 'eq_vol',
  YEAR_VOLATILITY: 'v_1y',
  MONTH_VOLATILITY: 'v_1m',
} as const;
