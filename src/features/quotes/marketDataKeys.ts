import { CommonDataKey } from '../../data/keys/CommonDataKey';
import { CommonMarketPriceKeysEnum } from '../../data/keys/CommonMarketPriceKeysEnum';
import { PriceCalcDataKey } from '../../data/keys/PriceCalcDataKey';

/** Exactly what a security row shows. */
export const MARKET_DATA_KEYS = [
  CommonDataKey.TICKER,
  CommonDataKey.CATEGORY,
  CommonDataKey.LAST_PRICE,
  CommonDataKey.TODAY_CHANGE_VALUE,
  CommonDataKey.TODAY_CHANGE_PCT,
  CommonMarketPriceKeysEnum.PRE_PRICE,
  PriceCalcDataKey.PRE_MARKET_CHG_PRICE,
  PriceCalcDataKey.PRE_MARKET_CHG_PRICE_PCT,
  CommonMarketPriceKeysEnum.POST_PRICE,
  PriceCalcDataKey.POST_MARKET_CHG_PRICE,
  PriceCalcDataKey.POST_MARKET_CHG_PRICE_PCT,
  CommonDataKey.MARKET_PERIOD_STATUS,
  CommonDataKey.LAST_UPDATED,
] as const;
