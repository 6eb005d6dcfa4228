/**
 * Holds the column keys that the benchmarks request, the sparkline's apart so they can drop it.
 */
export const SPARKLINE = 'sparkline_1Y';

/** A well-filled table of a watchlist. */
export const COLUMNS = [
  'ticker',
  'sector',
  'lastPrice',
  'today-value-change',
  'today-change-pct',
  'chg3mPct_adj',
  '10yCAGR',
  'evs',
  'pe',
  'mkt',
  'chg52wHighPct',
  'relativeVolume',
  'rsi14d',
  'f_r-LTM',
  'dy',
  SPARKLINE,
];
