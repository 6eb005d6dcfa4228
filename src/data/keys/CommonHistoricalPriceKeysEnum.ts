/** Series of closes and candles. */
export const CommonHistoricalPriceKeysEnum = {
  ARRAY_CLOSE_PRICES: 'p_close_range',
  ARRAY_CLOSE_PRICES_HISTORICAL: 'p_close_range_h',
  ARRAY_CANDLE_PRICES_HISTORICAL: 'p_candle_range_h',
  ARRAY_CANDLE_PRICES: 'p_candle_range',
} as const;
