import type { ValueOf } from '../../../core/types';

/** What a live multiple is taken on. */
export const LiveValuationCalculationType = {
  PRIMARY_SHARE_PRICE: 'share-price',
  MARKET_CAP: 'mkt',
  ENTERPRISE_VAL: 'ev',
} as const;
export type LiveValuationCalculationType = ValueOf<typeof LiveValuationCalculationType>;
