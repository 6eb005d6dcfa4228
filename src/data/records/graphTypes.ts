import type { ValueOf } from '../../core/model/types';

/** The kinds of series in the graph part of a record. The security page has a `GraphType` of its own. */
export const GraphType = {
  G_PRICE: 'price',
  G_PRICE_LINE: 'g-price-line',
  G_PRICE_PERFORMANCE: 'g-price-performance',
  MOVING_AVG: 'ma',
  EXPONENTIAL_MOVING_AVG: 'ema',
  RSI: 'rsi',
  MACD: 'macd',
  VOLUME: 'volume',
  NOTIONAL_VOLUME: 'notional-volume',
  VOLUME_SHARES: 'volume-shares',
  BOLLINGER_BANDS: 'bollinger-bands',
  // The chart spells this one so.
  BOLLINGER_BANDS_PERC: 'bollinger-band-perce',
  BOLLINGER_BANDWIDTH: 'bollinger-bandwidth',
  STOCHASTIC: 'stochastic',
  RATE_OF_CHANGE: 'rate-of-change',
  FORWARD_RATE_OF_CHANGE: 'forward-rate-of-change',
  REALIZED_VOLATILITY: 'realized-volatility',
  BETA_RELATIVE_TO_SECURITY: 'beta-relative-to-security',
  MAXIMUM_DRAWDOWN: 'drawdown-from-peak',
  FORWARD_PRICE_CHANGE: 'forward-price-change',
  PRICE_CAGR: 'price-cagr',
  TOTAL_RETURN_CAGR: 'total-return-cagr',
  HISTORICAL_PRICE_CHANGE: 'historical-price-change',
  HISTORICAL_PRICE_CHANGE_VALUE: 'historical-price-change-value',
  PRICE_CHG_PCT: 'estpt-percentage-price-target',
  PREMIUM_DISCOUNT_PCT: 'premium-discount',
  GF_PRICE_FREQUENCY: 'gf-price-frequency',
  AVWAP: 'avwap',
  SPREAD_DIFFERENCE: 'spread-difference',
  GF: 'gf',
  GFEST: 'gfest',
  GS: 'gs',
  GS_CUSTOM: 'gs-holdings',
  GIP: 'gip',
  GIP_PERFORMANCE: 'gip-performance',
  GR: 'gr',
  GC: 'gc',
  GM: 'gm',
  GMA: 'gma',
  LOW_HIGH_MEAN_ACTUAL: 'low-high-mean-actual',
  PRICE_EARNINGS_REACTION: 'price-earnings-reaction',
  INVESTMENT_GROWTH: 'investment-growth',
  PRICE_RETURN: 'price-return',
  PRICE_RETURN_PERIODIC: 'price-return-periodic',
  GM_PERIODIC: 'gm-periodic',
  TNA: 'tna',
  PERIODIC_SUMS: 'periodic-sums',
  RELATIVE_RATIO: 'relative-ratio',
  ROLLING_SUMS: 'rolling-sums',
  SURPRISE_CHANGE_VALUE: 'surprise-change-value',
  SURPRISE_CHANGE_PCT_VALUE: 'surprise-change-pct-value',
} as const;
export type GraphType = ValueOf<typeof GraphType>;

/** Series of one group share a value axis. */
export const AxisGroupCategory = {
  COUNT: 'count',
  PRICE: 'price',
  RETURNS: 'returns',
  INVESTMENT: 'investment',
  FINANCIALS: 'financials',
  POSITION: 'position',
  MACD: 'macd',
  RSI: 'rsi',
  BBW: 'bbw',
  SCALE: 'scale',
  CORRELATION: 'correlation',
  VOLATILITY: 'volatility',
  YIELDS: 'yields',
  MULTIPLES: 'multiples',
  MARGINS: 'margins',
} as const;
export type AxisGroupCategory = ValueOf<typeof AxisGroupCategory>;

/** The chart command of a data key: "f_ebitda" and "fq" give "gf.ebitda-fq". */
export const generateGFCommand = (key?: string, period?: string): string => {
  if (!key) {
    return 'g.empty';
  }
  const start = key.indexOf('_') + 1;
  const name = start < key.length ? key.slice(start) : key;
  return period ? `gf.${name}-${period}` : `gf.${name}`;
};
