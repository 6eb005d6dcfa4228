/** The intraday price series. */
export const CommonIntradayPriceKeysEnum = {
  INTRADAY: 'p_live',
} as const;
