import type { ValueOf } from './types';

/** The step shown in the sign-up progress. */
export const SignUpFlowStep = { SignUp: 1, UserFirstName: 2, UserWorkplace: 3 } as const;
export type SignUpFlowStep = ValueOf<typeof SignUpFlowStep>;

/** How an account signs in. Only "email_password" has a password of its own. */
export const IdentityProvider = {
  Google: 'google',
  Azure: 'azure',
  Okta: 'okta',
  EmailPassword: 'email_password',
} as const;
export type IdentityProvider = ValueOf<typeof IdentityProvider>;

export const NewsType = {
  news: 'news',
  rssNews: 'rssNews',
  trendingNews: 'trendingNews',
  transcript: 'transcript',
  newsletters: 'newsletters',
  pressRelease: 'pressRelease',
} as const;
export type NewsType = ValueOf<typeof NewsType>;

/** The kinds that the content hub's query for recent items takes. */
export const PublicationType = {
  mtn: 'mtn',
  rss: 'rss',
  transcripts: 'transcripts',
  pressRelease: 'pressRelease',
} as const;
export type PublicationType = ValueOf<typeof PublicationType>;

export { Sort } from './dataModel';

export const WatchlistColumnSortingOrder = {
  ASC: 'asc',
  DESC: 'desc',
} as const;
export type WatchlistColumnSortingOrder = ValueOf<typeof WatchlistColumnSortingOrder>;

export const MoversMode = {
  Top: 'top',
  Bottom: 'bottom',
} as const;
export type MoversMode = ValueOf<typeof MoversMode>;

export const MOVERS_TAB = {
  GAINERS: 'gainers',
  LOSERS: 'losers',
  ACTIVES: 'actives',
} as const;
export type MOVERS_TAB = ValueOf<typeof MOVERS_TAB>;

/* Chart parameters. They go into the address of the service's chart page as they stand. */

export const TimeFrame = {
  FRAME_1D: '-1 day',
  FRAME_5D: '-5 days',
  FRAME_10D: '-10 days',
  FRAME_MTD: 'mtd',
  // In the plural like the others.
  FRAME_1M: '-1 months',
  FRAME_QTD: 'qtd',
  FRAME_3M: '-3 months',
  FRAME_6M: '-6 months',
  FRAME_YTD: 'ytd',
  FRAME_1Y: '-1 years',
  FRAME_3Y: '-3 years',
  FRAME_5Y: '-5 years',
  FRAME_10Y: '-10 years',
  FRAME_15Y: '-15 years',
  FRAME_20Y: '-20 years',
  FRAME_30Y: '-30 years',
  FRAME_ALL: 'all',
} as const;
export type TimeFrame = ValueOf<typeof TimeFrame>;

export const IntraDayTimeFrames: readonly TimeFrame[] = [
  TimeFrame.FRAME_1D,
  TimeFrame.FRAME_5D,
  TimeFrame.FRAME_10D,
];

export const Frequency = {
  INTRADAY: 'intraday',
  DAILY: 'daily',
  WEEKLY: 'weekly',
  MONTHLY: 'monthly',
  YEARLY: 'yearly',
} as const;
export type Frequency = ValueOf<typeof Frequency>;

export const YScaleType = {
  LINEAR: 'scale-linear',
  LOG: 'scale-log',
  LINKED_LOG: 'scale-linked-log',
  LINKED_LINEAR: 'scale-linked-linear',
  LINKED_PERCENTAGE: 'scale-linked-percentage',
} as const;
export type YScaleType = ValueOf<typeof YScaleType>;

export const LegendType = {
  NONE: 'none',
  STANDARD: 'standard',
  SECURITIES_LIST: 'security-list',
  LOT: 'lot',
} as const;
export type LegendType = ValueOf<typeof LegendType>;

export const LegendDisplayItem = {
  LEGEND_ITEM_TICKER: 'ticker',
  LEGEND_ITEM_SECURITY_NAME: 'securityName',
  LEGEND_ITEM_INDICATOR_LABEL: 'indicatorLabel',
  LEGEND_ITEM_VALUE: 'value',
} as const;
export type LegendDisplayItem = ValueOf<typeof LegendDisplayItem>;

export const YAxisType = {
  NONE: 'none',
  DEFAULT_AXIS: 'y-two-line',
  LEFT_DEFAULT_AXIS: 'y-left-default',
  NOS_AXIS: 'y-nos',
  NOS_AXIS_LABEL: 'y-nos-label',
  NOS_AXIS_VALUE: 'y-nos-value',
  // The same axis as `DEFAULT_AXIS`.
  TWO_LINE_AXIS: 'y-two-line',
  GRAY_AXIS: 'y-gray-marker',
} as const;
export type YAxisType = ValueOf<typeof YAxisType>;

export const ChartTheme = {
  ORIGINAL: 'UlmaraOriginal',
  DARK: 'UlmaraBlue',
  OCEAN_BLUE: 'UlmaraOceanBlue',
  BLACK_TERMINAL: 'UlmaraBlack',
  PITCH_BLACK: 'PitchBlack',
  OLD: 'UlmaraV3',
} as const;
export type ChartTheme = ValueOf<typeof ChartTheme>;

export const GraphStyleType = {
  AREA: 'area',
  BASELINE: 'baseline',
  BAR: 'bar',
  LINE: 'line',
  CANDLESTICK_HOLLOW: 'candlestick-hollow',
  CANDLESTICK_FILLED: 'candlestick-filled',
  RANGE_HOOP: 'range-hoop',
  PRICE_LINE: 'price-line',
  PRICE_BAR: 'price-bar',
  PRICE_AREA: 'price-area',
  OHLC: 'ohlc',
  VOLUME_NONE: 'volume-none',
  VOLUME_SHARES: 'volume-shares',
  VOLUME_NOTIONAL: 'volume-notional',
} as const;
export type GraphStyleType = ValueOf<typeof GraphStyleType>;

export const GraphStylePreset = {
  // A real value: the chart page is asked with an empty text.
  NONE: '',
  STANDARD_HISTORICAL: 'preset-standard',
  PERFORMANCE: 'preset-performance',
} as const;
export type GraphStylePreset = ValueOf<typeof GraphStylePreset>;
