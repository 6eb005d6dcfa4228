import type { ValueOf } from './types';

/** An instrument's category, as the service writes it. */
export const Category = {
  ECONOMIC: 'Economic',
  FOREX: 'Forex',
  MUTUAL_FUNDS: 'Mutual Funds',
  FUTURES: 'Futures',
  ETF: 'ETF',
  EQUITY: 'Equity',
  INDEX: 'Index',
  BONDS: 'Bonds',
  CLOSED_END_FUNDS: 'Closed-End Funds',
  PREFERRED_SECURITY: 'Preferred Security',
  WARRANTS: 'Warrants',
  AB_TICKER: 'A-B',
  CRYPTO: 'Crypto',
} as const;
export type Category = ValueOf<typeof Category>;

/* Tabs of the security page by category, in order. Deep links and push messages name them so. */
export const EquityTabRoute = {
  OVERVIEW: 'OVERVIEW',
  ESTIMATES: 'ESTIMATES',
  PRICE_TARGET: 'PRICE_TARGET',
  GRAPHS: 'GRAPHS',
  NEWS: 'NEWS',
  TRANSCRIPTS: 'TRANSCRIPTS',
  PRESS_RELEASES: 'PRESS_RELEASES',
} as const;
export type EquityTabRoute = ValueOf<typeof EquityTabRoute>;

export const ETFTabRoute = {
  OVERVIEW: 'OVERVIEW',
  GRAPHS: 'GRAPHS',
} as const;
export type ETFTabRoute = ValueOf<typeof ETFTabRoute>;

export const MFTabRoute = {
  OVERVIEW: 'OVERVIEW',
  GRAPHS: 'GRAPHS',
} as const;
export type MFTabRoute = ValueOf<typeof MFTabRoute>;

export const DefaultTabRoute = {
  GRAPHS: 'GRAPHS',
} as const;
export type DefaultTabRoute = ValueOf<typeof DefaultTabRoute>;

/** Tabs of the watchlists screen. */
export const WatchlistTab = {
  WATCHLIST: 'WATCHLIST',
  NEWS: 'NEWS',
  TRANSCRIPTS: 'TRANSCRIPTS',
  PRESS_RELEASES: 'PRESS_RELEASES',
} as const;
export type WatchlistTab = ValueOf<typeof WatchlistTab>;
