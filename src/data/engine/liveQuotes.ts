import type { ULX } from '../../core/model/types';
import { CommonMarketPriceKeysEnum as PriceKey } from '../keys/CommonMarketPriceKeysEnum';
import { getAdjDataKeyItem } from './keyRequests';
import {
  getAPIRequestDTOKey,
  getUlmDataKeyRequestDTOs,
  isFormulaResource,
  isUlmDataKeyResource,
  type UlmDataResource,
} from './keyResources';
import { MarketPeriodStatus } from './marketPeriod';
import type { KeyDataRecord, WSULXDataItem } from './wireFormats';

/** The keys that live quotes keep up to date. */
export const ULM_WS_KEYS: readonly string[] = [
  PriceKey.MARKET_STATE,
  PriceKey.BASE_PRICE,
  PriceKey.LAST_PRICE,
  PriceKey.LAST_UPDATED,
  PriceKey.POST_PRICE,
  PriceKey.PRE_PRICE,
  PriceKey.AVG_VOLUME,
  PriceKey.VOLUME,
  PriceKey.PRE_VOLUME,
  PriceKey.POST_VOLUME,
];
const liveKeys = new Set(ULM_WS_KEYS);

/** Whether a live quote can change the resource's value. */
export const isLiveDataKeyResource = (resource: UlmDataResource): boolean => {
  if (isUlmDataKeyResource(resource)) {
    return getUlmDataKeyRequestDTOs(resource).some(({ key }) => liveKeys.has(key));
  }
  return isFormulaResource(resource) && resource.requiredColumnKeys.some(key => liveKeys.has(key));
};

/** New values of one instrument, in the shapes of a keys answer. */
export interface LiveKeyDataUpdate {
  readonly id: ULX;
  readonly data: KeyDataRecord;
}

/**
 * Quotes are measured on the adjusted base, so only that one moves. The plain base price belongs
 * to the market cap of its load and must stay with it.
 */
const ADJUSTED_BASE_PRICE = getAPIRequestDTOKey(getAdjDataKeyItem(PriceKey.BASE_PRICE));

const toLiveData = (quote: WSULXDataItem): KeyDataRecord => {
  const isPreMarket = quote.period === MarketPeriodStatus.PRE_MARKET;
  const data: Record<string, unknown> = { [PriceKey.MARKET_STATE]: quote.period };
  // Before the session the base of the day before holds, but basePrice tells whether there is any.
  if (quote.basePrice) {
    data[ADJUSTED_BASE_PRICE] = isPreMarket
      ? { value: quote.basePriceBefore, date: quote.baseDateBefore }
      : { value: quote.basePrice, date: quote.baseDate };
  }
  if (quote.marketTime) {
    data[PriceKey.LAST_PRICE] = { value: quote.marketPrice, date: quote.marketTime };
    data[PriceKey.LAST_UPDATED] = quote.marketTime;
  }
  if (quote.postTime) {
    data[PriceKey.POST_PRICE] = { value: quote.postPrice, date: quote.postTime };
  }
  if (quote.preTime) {
    data[PriceKey.PRE_PRICE] = { value: quote.prePrice, date: quote.preTime };
  }
  if (!isPreMarket) {
    if (quote.avgVolume !== null) data[PriceKey.AVG_VOLUME] = quote.avgVolume;
    if (quote.marketVolume !== null) data[PriceKey.VOLUME] = quote.marketVolume;
  }
  if (quote.preVolume !== null) data[PriceKey.PRE_VOLUME] = quote.preVolume;
  if (quote.postVolume !== null) data[PriceKey.POST_VOLUME] = quote.postVolume;
  return data;
};

/** One update for each quote, in their order. */
export const transformUlmDataWSItems = (quotes: readonly WSULXDataItem[]): LiveKeyDataUpdate[] =>
  quotes.map(quote => ({ id: quote.id, data: toLiveData(quote) }));
