/** Low and high of the day and of the last 52 weeks. */
export const CommonLimitsForHistoricalPriceKeysEnum = {
  // The day's low, despite the name; the next one is the day's high.
  FIRST_CLOSE_PRICE: 'p_min_1d',
  LAST_CLOSE_PRICE: 'p_max_1d',
  LOW_52W: 'low_52w',
  HIGH_52W: 'high_52w',
} as const;
