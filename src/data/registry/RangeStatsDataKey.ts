/** The 52-week range, which moves with the live price. */
export const RangeStatsDataKey = {
  HIGH_52W_VALUE: 'high52w',
  HIGH_52W_DATE: 'high52w-date',
  HIGH_52W_DIFFERENCE: 'chg52wHigh',
  HIGH_52W_DIFFERENCE_PCT: 'chg52wHighPct',
  LOW_52W_VALUE: 'low52w',
  LOW_52W_DATE: 'low52w-date',
  LOW_52W_DIFFERENCE: 'chg52wLow',
  LOW_52W_DIFFERENCE_PCT: 'chg52wLowPct',
  // The width in units of the price, despite the "Pct" in its value.
  RANGE_52W_VALUE: 'rangePct52Week',
  HIGH_52W_VALUE_ADJ: 'high52w-adj',
  HIGH_52W_DATE_ADJ: 'high52w-date-adj',
  HIGH_52W_DIFFERENCE_ADJ: 'chg52wHigh-adj',
  HIGH_52W_DIFFERENCE_PCT_ADJ: 'chg52wHighPct-adj',
  LOW_52W_VALUE_ADJ: 'low52w-adj',
  LOW_52W_DATE_ADJ: 'low52w-date-adj',
  LOW_52W_DIFFERENCE_ADJ: 'chg52wLow-adj',
  LOW_52W_DIFFERENCE_PCT_ADJ: 'chg52wLowPct-adj',
  // Nothing provides this one.
  RANGE_52W_VALUE_ADJ: 'rangePct52Week-adj',
} as const;
