/** Growth rates up to the last historical close instead of the live price. */
export const HistoricalCagrDataKey = {
  PRICE_RETURN_CAGR_3Y: '3yCAGR_h',
  PRICE_RETURN_CAGR_5Y: '5yCAGR_h',
  PRICE_RETURN_CAGR_10Y: '10yCAGR_h',
  TOTAL_RETURN_CAGR_3Y: '3yCAGR_h_adj',
  TOTAL_RETURN_CAGR_5Y: '5yCAGR_h_adj',
  TOTAL_RETURN_CAGR_10Y: '10yCAGR_h_adj',
} as const;
