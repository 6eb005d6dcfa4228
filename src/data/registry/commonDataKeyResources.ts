/*
 * Declares the resources for a security's prices, volumes, changes, descriptive texts and risk
 * figures. Each entry pairs a public key with a handler type and the service keys that the handler
 * needs as input; nothing is fetched or calculated here. Small helpers cover the common shapes,
 * while entries with several named inputs or options spell them out. Previous prices are generated
 * from a list of periods, and the context fields of fund holdings from an enum, so extending those
 * lists also extends the result.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import { getAdjDataKeyItem } from '../engine/keyRequests';
import {
  createUlmDataKeyResource,
  type KeyResourceInput,
  type KeyResourceLoader,
  UniqEtfContextKey,
} from '../engine/keyResources';
import { CommonDataKey } from '../keys/CommonDataKey';
import { CommonLimitsForHistoricalPriceKeysEnum } from '../keys/CommonLimitsForHistoricalPriceKeysEnum';
import { CommonMarketPriceKeysEnum } from '../keys/CommonMarketPriceKeysEnum';
import { CommonMetaKeysEnum } from '../keys/CommonMetaKeysEnum';
import { CommonPerformancePriceKeysEnum } from '../keys/CommonPerformancePriceKeysEnum';
import { CommonPriceKeysEnum } from '../keys/CommonPriceKeysEnum';
import {
  EquityCompanyEventsKeys,
  EquityReportedEstimateNperCidKeys,
} from '../keys/EquityReportedEstimateNperKeys';
import { createSingleKeyResources } from './createSingleKeyResources';
import { IndicatorsDataKey } from './IndicatorsDataKey';

/**
 * Shorthand for a resource whose loader has only a handler type, data and perhaps options. Data
 * may be a list, as for a single number, or an object with named inputs, as for `last` and `base`
 * of a change. It has no way to pass `useCustomCurrency`, which is why the `LAST_PRICE_CURR` entry
 * below calls `createUlmDataKeyResource` directly. When `options` is left out, the loader still
 * has that property, holding undefined.
 */
const create = (
  key: string,
  handlerType: KeyResourceLoader['handlerType'],
  data: KeyResourceLoader['data'],
  options?: KeyResourceLoader['options'],
) => createUlmDataKeyResource({ key, loader: { handlerType, data, options } });

/** The engine puts the row's own id in place of the answer to `tickerULX`. */
const ticker = (key: string, value: string, name?: string) =>
  create(key, KeyHandlerType.TICKER_ITEM, {
    value,
    tickerULX: CommonMetaKeysEnum.TICKER,
    ...(name && { name }),
    last: CommonMarketPriceKeysEnum.LAST_PRICE,
  });

/**
 * The public key and the source need not match, and one source may serve several keys: `COUNTRY`
 * and `TRADING_COUNTRY` both read the trading country, while `FULL_COUNTRY` reads the company's
 * country.
 */
const text = (key: string, source: string) => create(key, KeyHandlerType.STRING, [source]);

/**
 * For a number without a date. Take care with the average volumes, where equal names do not mean
 * equal sources: the public `AVG_VOLUME` reads `AVG_VOLUME_10D`, and the market's own `AVG_VOLUME`
 * is published as `AVG_MARKET_TIME_VOLUME`.
 */
const number = (key: string, source: string) => create(key, KeyHandlerType.NUMBER, [source]);

/**
 * Unlike the two helpers above, this one accepts any resource input and not just a string, because
 * the adjusted previous prices pass the item built by `getAdjDataKeyItem`.
 */
const datedNumber = (key: string, source: KeyResourceInput) =>
  create(key, KeyHandlerType.NUMBER_DATE, [source]);

/**
 * Each entry here is pasted into three enum member names: `CLOSE_PRICE_1W`, `PREV_PRICE_1W` and
 * `PREV_PRICE_1W_ADJ` for `1W`. A new period therefore needs all three members first. `as const`
 * keeps the entries as literal types, which lets the compiler check those names; as plain strings
 * they could not index the enums.
 */
const PREVIOUS_PRICE_PERIODS = [
  '1D',
  '5D',
  '1W',
  '1M',
  '3M',
  '6M',
  '1Y',
  'MTD',
  'QTD',
  'YTD',
  '3Y',
  '5Y',
  '10Y',
  'ALL',
] as const;

/** What every screen that shows a security asks for. */
export const commonDataKeyResources = () => [
  ticker(CommonDataKey.TICKER, CommonMetaKeysEnum.TICKER, CommonMetaKeysEnum.COMPANY_NAME),
  ticker(
    CommonDataKey.LAST_PRICE_TICKER,
    CommonMetaKeysEnum.TICKER,
    CommonMetaKeysEnum.COMPANY_NAME,
  ),
  ticker(CommonDataKey.TICKER_STRING, CommonMetaKeysEnum.TICKER, CommonMetaKeysEnum.COMPANY_NAME),
  ticker(CommonDataKey.NAME, CommonMetaKeysEnum.COMPANY_NAME, CommonMetaKeysEnum.COMPANY_NAME),
  ticker(CommonDataKey.TICKER_IDENTIFIER, CommonMetaKeysEnum.TICKER_IDENTIFIER),
  create(CommonDataKey.UNIT, KeyHandlerType.UNIT, {
    unit: CommonMetaKeysEnum.UNIT,
    category: CommonMetaKeysEnum.CATEGORY,
    ticker: CommonMetaKeysEnum.TICKER_IDENTIFIER,
  }),
  create(CommonDataKey.Z_SCORE, KeyHandlerType.Z_SCORE, {
    last: CommonMarketPriceKeysEnum.LAST_PRICE,
    base: CommonMarketPriceKeysEnum.BASE_PRICE,
    yearVolatility: CommonPerformancePriceKeysEnum.YEAR_VOLATILITY,
  }),
  create(CommonDataKey.RELATIVE_VOLUME, KeyHandlerType.RELATIVE_VOLUME, {
    volume: CommonMarketPriceKeysEnum.VOLUME,
    avgVolumeLive: CommonMarketPriceKeysEnum.AVG_VOLUME,
    avgVolumeEOD: CommonMarketPriceKeysEnum.AVG_VOLUME_10D,
    marketState: CommonMarketPriceKeysEnum.MARKET_STATE,
  }),
  create(CommonDataKey.NEXT_EARNINGS_DATE, KeyHandlerType.NEXT_REPORT_DATE, {
    event: EquityCompanyEventsKeys.NEXT_EARNINGS_DATE,
  }),
  create(CommonDataKey.TODAY_CHANGE_VALUE, KeyHandlerType.NUMBER_CHG, {
    last: CommonMarketPriceKeysEnum.LAST_PRICE,
    base: getAdjDataKeyItem(CommonMarketPriceKeysEnum.BASE_PRICE),
  }),
  create(CommonDataKey.TODAY_CHANGE_PCT, KeyHandlerType.CHG_PCT, {
    last: CommonMarketPriceKeysEnum.LAST_PRICE,
    base: getAdjDataKeyItem(CommonMarketPriceKeysEnum.BASE_PRICE),
  }),
  create(
    CommonDataKey.TODAY_LOW_PRICE,
    KeyHandlerType.MIN_MAX_ITEM,
    {
      init: CommonLimitsForHistoricalPriceKeysEnum.FIRST_CLOSE_PRICE,
      last: CommonMarketPriceKeysEnum.LAST_PRICE,
    },
    { handlerType: KeyHandlerType.NUMBER_DATE },
  ),
  create(
    CommonDataKey.TODAY_HIGH_PRICE,
    KeyHandlerType.MIN_MAX_ITEM,
    {
      init: CommonLimitsForHistoricalPriceKeysEnum.LAST_CLOSE_PRICE,
      last: CommonMarketPriceKeysEnum.LAST_PRICE,
    },
    { handlerType: KeyHandlerType.NUMBER_DATE, isMax: true },
  ),
  create(CommonDataKey.PARENT, KeyHandlerType.BOOLEAN_TO_STRING, [CommonMetaKeysEnum.IS_PARENT]),
  create(CommonDataKey.RANGE_52W, KeyHandlerType.PERFORMANCE, [
    CommonPerformancePriceKeysEnum.PERFORMANCE,
  ]),

  number(CommonDataKey.VOLUME, CommonMarketPriceKeysEnum.VOLUME),
  number(CommonDataKey.AVG_VOLUME, CommonMarketPriceKeysEnum.AVG_VOLUME_10D),
  number(CommonDataKey.AVG_MARKET_TIME_VOLUME, CommonMarketPriceKeysEnum.AVG_VOLUME),
  number(CommonMarketPriceKeysEnum.POST_VOLUME, CommonMarketPriceKeysEnum.POST_VOLUME),
  number(CommonMarketPriceKeysEnum.PRE_VOLUME, CommonMarketPriceKeysEnum.PRE_VOLUME),
  number(IndicatorsDataKey.BETA_2Y, CommonPerformancePriceKeysEnum.BETA_2Y),
  create(CommonDataKey.NOTIONAL_VOLUME, KeyHandlerType.TIMES_VALUES, [
    CommonMarketPriceKeysEnum.LAST_PRICE,
    CommonMarketPriceKeysEnum.VOLUME,
  ]),

  datedNumber(CommonDataKey.LAST_PRICE, CommonMarketPriceKeysEnum.LAST_PRICE),
  createUlmDataKeyResource({
    key: CommonDataKey.LAST_PRICE_CURR,
    loader: {
      handlerType: KeyHandlerType.NUMBER_DATE,
      data: [CommonMarketPriceKeysEnum.LAST_PRICE_CURR],
      useCustomCurrency: true,
    },
  }),
  datedNumber(CommonDataKey.BASE_PRICE, CommonMarketPriceKeysEnum.BASE_PRICE),
  datedNumber(CommonMarketPriceKeysEnum.POST_PRICE, CommonMarketPriceKeysEnum.POST_PRICE),
  datedNumber(CommonMarketPriceKeysEnum.PRE_PRICE, CommonMarketPriceKeysEnum.PRE_PRICE),
  datedNumber(CommonDataKey.TODAY_OPEN_PRICE, CommonPriceKeysEnum.OPEN_PRICE),
  ...PREVIOUS_PRICE_PERIODS.flatMap(period => {
    // For `1D` the two variables differ: `close` is `CLOSE_PRICE_1D`, while `adjusted` is
    // `BASE_PRICE`. For any other period, such as `3M`, both are the same close, and only the
    // wrapping by `getAdjDataKeyItem` below tells the adjusted request from the plain one.
    const close = CommonPriceKeysEnum[`CLOSE_PRICE_${period}` as const];
    // The live quotes carry the adjusted base price, so the latest adjusted close is that one.
    const adjusted = period === '1D' ? CommonMarketPriceKeysEnum.BASE_PRICE : close;
    // Two resources per period, the close as it is and the adjusted one, so the 14 periods give
    // 28. The plain `PREV_PRICE_1D` keeps reading the close; only its `_ADJ` twin reads the base
    // price.
    return [
      datedNumber(CommonDataKey[`PREV_PRICE_${period}` as const], close),
      datedNumber(CommonDataKey[`PREV_PRICE_${period}_ADJ` as const], getAdjDataKeyItem(adjusted)),
    ];
  }),
  ...createSingleKeyResources(KeyHandlerType.NUMBER_DATE, [
    CommonPerformancePriceKeysEnum.BETA_ALL_TIME,
    CommonPerformancePriceKeysEnum.ALL_TIME_STANDARD_DEVIATION_ANNUALIZED,
    CommonPerformancePriceKeysEnum.DOWNSIDE_DEVIATION_ANNUALIZED,
    CommonPerformancePriceKeysEnum.MAX_DRAWDOWN,
    CommonPerformancePriceKeysEnum.SHARPE_RATIO,
    CommonPerformancePriceKeysEnum.SORTINO_RATIO,
    CommonPerformancePriceKeysEnum.TREYNOR_RATIO_1PCT,
    CommonPerformancePriceKeysEnum.SKEWNESS,
    CommonPerformancePriceKeysEnum.POSITIVE_MONTHS,
  ]),
  create(CommonDataKey.LAST_UPDATED, KeyHandlerType.DATE, [
    CommonMarketPriceKeysEnum.LAST_PRICE,
    CommonMetaKeysEnum.TICKER_IS_LIVE,
  ]),

  text(CommonDataKey.CATEGORY, CommonMetaKeysEnum.CATEGORY),
  text(CommonDataKey.MARKET_PERIOD_STATUS, CommonMarketPriceKeysEnum.MARKET_STATE),
  text(CommonDataKey.COUNTRY, CommonMetaKeysEnum.TRADING_COUNTRY),
  text(CommonDataKey.TRADING_COUNTRY, CommonMetaKeysEnum.TRADING_COUNTRY),
  text(CommonDataKey.FULL_COUNTRY, CommonMetaKeysEnum.COMPANY_COUNTRY),
  text(CommonDataKey.SECTOR, CommonMetaKeysEnum.SECTOR),
  text(CommonDataKey.INDUSTRY, CommonMetaKeysEnum.INDUSTRY),
  text(CommonDataKey.DESCRIPTION, CommonMetaKeysEnum.DESCRIPTION),
  text(CommonDataKey.ISIN, CommonMetaKeysEnum.ISIN),
  text(CommonDataKey.NEXT_EARNINGS_STATUS, EquityCompanyEventsKeys.NEXT_EARNINGS_DATE_STATUS),
  text(CommonDataKey.NEXT_EARNINGS_TIME, EquityCompanyEventsKeys.NEXT_EARNINGS_TIME),
  create(CommonMetaKeysEnum.COMPANY_SITE, KeyHandlerType.HYPERLINK, [
    CommonMetaKeysEnum.COMPANY_SITE,
  ]),
  create(CommonDataKey.TOTAL_NUM_ANALYST_RATINGS, KeyHandlerType.ADD_NUMBERS, [
    EquityReportedEstimateNperCidKeys.EST_AR_HIGHEST,
    EquityReportedEstimateNperCidKeys.EST_AR_HIGH,
    EquityReportedEstimateNperCidKeys.EST_AR_NEUTRAL,
    EquityReportedEstimateNperCidKeys.EST_AR_LOW,
    EquityReportedEstimateNperCidKeys.EST_AR_LOWEST,
  ]),
  // Never requested: the service sends the context with each holding of a fund.
  ...Object.values(UniqEtfContextKey)
    .filter(key => key !== UniqEtfContextKey.CONTEXT)
    .map(key => create(key, KeyHandlerType.CONTEXT, [UniqEtfContextKey.CONTEXT], { field: key })),
];
