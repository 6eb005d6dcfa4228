/*
 * Builds the keys for the 52-week high and low: their values, their dates, the price's distance
 * from them and the range between them. All but the range go through `extreme`, which wraps the
 * final handler in MIN_MAX_ITEM; the range takes high, low and last price together. Whether
 * adjusted data is used depends on the text of the key, not on an argument.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import { getAdjDataKeyItem } from '../engine/keyRequests';
import { createUlmDataKeyResource } from '../engine/keyResources';
import { CommonLimitsForHistoricalPriceKeysEnum } from '../keys/CommonLimitsForHistoricalPriceKeysEnum';
import { CommonMarketPriceKeysEnum } from '../keys/CommonMarketPriceKeysEnum';
import { RangeStatsDataKey } from './RangeStatsDataKey';

/**
 * `extreme` tells a high from a low by comparing with HIGH_52W, so it must get these bare keys and
 * do the wrapping itself. An item wrapped beforehand would not match.
 */
const { HIGH_52W, LOW_52W } = CommonLimitsForHistoricalPriceKeysEnum;
const { LAST_PRICE } = CommonMarketPriceKeysEnum;

/**
 * The extreme moves with the live price. `handlerType` says what becomes of it: the figure itself
 * or the price's distance from it.
 */
const extreme = (key: string, limit: string, handlerType: KeyHandlerType) =>
  createUlmDataKeyResource({
    key,
    loader: {
      handlerType: KeyHandlerType.MIN_MAX_ITEM,
      data: key.endsWith('-adj')
        ? { init: getAdjDataKeyItem(limit), last: getAdjDataKeyItem(LAST_PRICE) }
        : { init: limit, last: LAST_PRICE },
      options: limit === HIGH_52W ? { handlerType, isMax: true } : { handlerType },
    },
  });

/**
 * For HIGH_52W_DIFFERENCE_PCT, `extreme` passes HIGH_52W as `init`, LAST_PRICE as `last`, and
 * CHG_PCT with `isMax: true` as options; a low leaves `isMax` out. A value key and its date key
 * have equal loaders and differ only in name. A new adjusted key must have a value ending in
 * "-adj", or it would silently read plain data.
 */
export const rangeStatsKeyResources = () => [
  extreme(RangeStatsDataKey.HIGH_52W_VALUE, HIGH_52W, KeyHandlerType.NUMBER_DATE),
  extreme(RangeStatsDataKey.HIGH_52W_DATE, HIGH_52W, KeyHandlerType.NUMBER_DATE),
  extreme(RangeStatsDataKey.LOW_52W_VALUE, LOW_52W, KeyHandlerType.NUMBER_DATE),
  extreme(RangeStatsDataKey.LOW_52W_DATE, LOW_52W, KeyHandlerType.NUMBER_DATE),
  extreme(RangeStatsDataKey.HIGH_52W_VALUE_ADJ, HIGH_52W, KeyHandlerType.NUMBER_DATE),
  extreme(RangeStatsDataKey.HIGH_52W_DATE_ADJ, HIGH_52W, KeyHandlerType.NUMBER_DATE),
  extreme(RangeStatsDataKey.LOW_52W_VALUE_ADJ, LOW_52W, KeyHandlerType.NUMBER_DATE),
  extreme(RangeStatsDataKey.LOW_52W_DATE_ADJ, LOW_52W, KeyHandlerType.NUMBER_DATE),
  extreme(RangeStatsDataKey.HIGH_52W_DIFFERENCE, HIGH_52W, KeyHandlerType.NUMBER_CHG),
  extreme(RangeStatsDataKey.HIGH_52W_DIFFERENCE_PCT, HIGH_52W, KeyHandlerType.CHG_PCT),
  extreme(RangeStatsDataKey.LOW_52W_DIFFERENCE, LOW_52W, KeyHandlerType.NUMBER_CHG),
  extreme(RangeStatsDataKey.LOW_52W_DIFFERENCE_PCT, LOW_52W, KeyHandlerType.CHG_PCT),
  createUlmDataKeyResource({
    key: RangeStatsDataKey.RANGE_52W_VALUE,
    loader: {
      handlerType: KeyHandlerType.MIN_MAX_RANGE,
      data: { max: HIGH_52W, min: LOW_52W, last: LAST_PRICE },
    },
  }),
  extreme(RangeStatsDataKey.HIGH_52W_DIFFERENCE_ADJ, HIGH_52W, KeyHandlerType.NUMBER_CHG),
  extreme(RangeStatsDataKey.HIGH_52W_DIFFERENCE_PCT_ADJ, HIGH_52W, KeyHandlerType.CHG_PCT),
  extreme(RangeStatsDataKey.LOW_52W_DIFFERENCE_ADJ, LOW_52W, KeyHandlerType.NUMBER_CHG),
  extreme(RangeStatsDataKey.LOW_52W_DIFFERENCE_PCT_ADJ, LOW_52W, KeyHandlerType.CHG_PCT),
];
