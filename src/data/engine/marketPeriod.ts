import type { ValueOf } from '../../core/model/types';

/** The trading session of a quote. */
export const MarketPeriodStatus = {
  PRE_MARKET: 'pre',
  MARKET: 'market',
  POST_MARKET: 'post',
} as const;
export type MarketPeriodStatus = ValueOf<typeof MarketPeriodStatus>;
