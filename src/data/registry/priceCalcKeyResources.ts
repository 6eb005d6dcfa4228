/*
 * Builds the price change keys, each as a pair of an amount and a percentage over the same two
 * prices. `change` makes the pair, `yearChange` feeds it the two ends of a calendar year, and
 * `extendedHoursChange` makes a like pair for the market-specific handlers. The exported function
 * runs these over the frames and years: 14 frames in three sets and 24 years in two sets, with
 * four extended-hours keys, come to 184 resources. The sets differ in which last price they use
 * and in whether the closes are adjusted.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import {
  getAdjDataKeyItem,
  getCustomAdjPriceDataKeyItem,
  getCustomPriceDataKeyItem,
} from '../engine/keyRequests';
import { createUlmDataKeyResource, type KeyResourceInput } from '../engine/keyResources';
import { CommonMarketPriceKeysEnum } from '../keys/CommonMarketPriceKeysEnum';
import { CommonPriceKeysEnum } from '../keys/CommonPriceKeysEnum';
import { PriceCalcDataKey } from '../keys/PriceCalcDataKey';
import { HistoricalPriceCalcDataKey } from './HistoricalPriceCalcDataKey';

/** Each time frame with the closes that it is measured from. */
const FRAMES = [
  ['1D', CommonMarketPriceKeysEnum.BASE_PRICE, CommonPriceKeysEnum.BASE_PRICE_HISTORICAL],
  ['5D', CommonPriceKeysEnum.CLOSE_PRICE_5D, CommonPriceKeysEnum.CLOSE_PRICE_5D_HISTORICAL],
  ['1W', CommonPriceKeysEnum.CLOSE_PRICE_1W, CommonPriceKeysEnum.CLOSE_PRICE_1W_HISTORICAL],
  ['1M', CommonPriceKeysEnum.CLOSE_PRICE_1M, CommonPriceKeysEnum.CLOSE_PRICE_1M_HISTORICAL],
  ['3M', CommonPriceKeysEnum.CLOSE_PRICE_3M, CommonPriceKeysEnum.CLOSE_PRICE_3M_HISTORICAL],
  ['6M', CommonPriceKeysEnum.CLOSE_PRICE_6M, CommonPriceKeysEnum.CLOSE_PRICE_6M_HISTORICAL],
  ['1Y', CommonPriceKeysEnum.CLOSE_PRICE_1Y, CommonPriceKeysEnum.CLOSE_PRICE_1Y_HISTORICAL],
  ['3Y', CommonPriceKeysEnum.CLOSE_PRICE_3Y, CommonPriceKeysEnum.CLOSE_PRICE_3Y_HISTORICAL],
  ['5Y', CommonPriceKeysEnum.CLOSE_PRICE_5Y, CommonPriceKeysEnum.CLOSE_PRICE_5Y_HISTORICAL],
  ['10Y', CommonPriceKeysEnum.CLOSE_PRICE_10Y, CommonPriceKeysEnum.CLOSE_PRICE_10Y_HISTORICAL],
  ['MTD', CommonPriceKeysEnum.CLOSE_PRICE_MTD, CommonPriceKeysEnum.CLOSE_PRICE_MTD_HISTORICAL],
  ['QTD', CommonPriceKeysEnum.CLOSE_PRICE_QTD, CommonPriceKeysEnum.CLOSE_PRICE_QTD_HISTORICAL],
  ['YTD', CommonPriceKeysEnum.CLOSE_PRICE_YTD, CommonPriceKeysEnum.CLOSE_PRICE_YTD_HISTORICAL],
  ['ALL', CommonPriceKeysEnum.CLOSE_PRICE_ALL, CommonPriceKeysEnum.CLOSE_PRICE_ALL],
] as const;

// Fixed by the keys that there are: no year after 2023 has any.
const YEARS = [
  2023, 2022, 2021, 2020, 2019, 2018, 2017, 2016, 2015, 2014, 2013, 2012, 2011, 2010, 2009, 2008,
  2007, 2006, 2005, 2004, 2003, 2002, 2001, 2000,
] as const;

/**
 * Returns the amount first and the percentage second, as an array for `flatMap` to flatten. Both
 * keys are plain strings to the compiler, so swapping them would go unnoticed and give each key
 * the other's handler.
 */
const change = (
  changeKey: string,
  percentageKey: string,
  last: KeyResourceInput,
  base: KeyResourceInput,
) => [
  createUlmDataKeyResource({
    key: changeKey,
    loader: { handlerType: KeyHandlerType.NUMBER_CHG, data: { last, base } },
  }),
  createUlmDataKeyResource({
    key: percentageKey,
    loader: { handlerType: KeyHandlerType.CHG_PCT, data: { last, base } },
  }),
];

/**
 * A year runs from its own January 1 to the next one: 2023 takes `last` at 2024-01-01 and `base`
 * at 2023-01-01. The live price plays no part, not even for the newest year. Both ends go through
 * the same `getClose`, so they are either both plain or both adjusted.
 */
const yearChange = (
  changeKey: string,
  percentageKey: string,
  year: number,
  getClose: (date: string) => KeyResourceInput,
) => change(changeKey, percentageKey, getClose(`${year + 1}-01-01`), getClose(`${year}-01-01`));

/**
 * `market` is the key of the pre-market or post-market price and is the only input that differs
 * between the two calls. The regular last and base prices go along with it, as does the market
 * state, so these handlers get four inputs where `change` passes two.
 */
const extendedHoursChange = (changeKey: string, percentageKey: string, market: string) => {
  // One object serves both resources below, so the amount and the percentage rest on the same
  // inputs. A change made to it in place would reach both.
  const data = {
    market,
    last: CommonMarketPriceKeysEnum.LAST_PRICE,
    base: CommonMarketPriceKeysEnum.BASE_PRICE,
    periodStatus: CommonMarketPriceKeysEnum.MARKET_STATE,
  };
  // The order matches that of `change`: amount, then percentage. The caller spreads the result,
  // since there is no list to run over.
  return [
    createUlmDataKeyResource({
      key: changeKey,
      loader: { handlerType: KeyHandlerType.NUMBER_CHG_MARKET_SPECIFIC, data },
    }),
    createUlmDataKeyResource({
      key: percentageKey,
      loader: { handlerType: KeyHandlerType.CHG_PCT_MARKET_SPECIFIC, data },
    }),
  ];
};

/** Adjusted changes compare the plain last price, which needs no adjustment, with adjusted closes. */
export const priceCalcKeyResources = () => [
  ...FRAMES.flatMap(([frame, base]) =>
    change(
      PriceCalcDataKey[`CHG_PRICE_${frame}` as const],
      PriceCalcDataKey[`CHG_PRICE_PCT_${frame}` as const],
      CommonMarketPriceKeysEnum.LAST_PRICE,
      base,
    ),
  ),
  ...YEARS.flatMap(year =>
    yearChange(
      PriceCalcDataKey[`CHG_PRICE_${year}` as const],
      PriceCalcDataKey[`CHG_PRICE_PCT_${year}` as const],
      year,
      getCustomPriceDataKeyItem,
    ),
  ),
  ...YEARS.flatMap(year =>
    yearChange(
      PriceCalcDataKey[`CHG_PRICE_${year}_ADJ` as const],
      PriceCalcDataKey[`CHG_PRICE_PCT_${year}_ADJ` as const],
      year,
      getCustomAdjPriceDataKeyItem,
    ),
  ),
  ...FRAMES.flatMap(([frame, base]) =>
    change(
      PriceCalcDataKey[`CHG_PRICE_${frame}_ADJ` as const],
      PriceCalcDataKey[`CHG_PRICE_PCT_${frame}_ADJ` as const],
      CommonMarketPriceKeysEnum.LAST_PRICE,
      getAdjDataKeyItem(base),
    ),
  ),
  ...extendedHoursChange(
    PriceCalcDataKey.PRE_MARKET_CHG_PRICE,
    PriceCalcDataKey.PRE_MARKET_CHG_PRICE_PCT,
    CommonMarketPriceKeysEnum.PRE_PRICE,
  ),
  ...extendedHoursChange(
    PriceCalcDataKey.POST_MARKET_CHG_PRICE,
    PriceCalcDataKey.POST_MARKET_CHG_PRICE_PCT,
    CommonMarketPriceKeysEnum.POST_PRICE,
  ),
  ...FRAMES.flatMap(([frame, , historicalBase]) =>
    change(
      HistoricalPriceCalcDataKey[`CHG_PRICE_${frame}_ADJ` as const],
      HistoricalPriceCalcDataKey[`CHG_PRICE_PCT_${frame}_ADJ` as const],
      CommonPriceKeysEnum.LAST_PRICE_HISTORICAL,
      getAdjDataKeyItem(historicalBase),
    ),
  ),
];
