/** Compound annual growth of price and total return. The app computes these. */
export const CagrDataKey = {
  TOTAL_RETURN_CAGR_3Y: '3yCAGR_adj',
  TOTAL_RETURN_CAGR_5Y: '5yCAGR_adj',
  TOTAL_RETURN_CAGR_10Y: '10yCAGR_adj',
  PRICE_RETURN_CAGR_3Y: '3yCAGR',
  PRICE_RETURN_CAGR_5Y: '5yCAGR',
  PRICE_RETURN_CAGR_10Y: '10yCAGR',
} as const;
