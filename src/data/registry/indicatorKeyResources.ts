/*
 * Builds the resources that pair a handler with its inputs for chart series, report dates, growth
 * rates, averages, volatilities and RSI, and for the model portfolio and benchmark keys. Private
 * makers such as `growth` fix the shape of a loader, and the exported functions run over frames,
 * periods or key sets and pass them the members to use. Many member names are put together from
 * those parts, so the lists and the enums must agree. Nothing is kept between calls: an exported
 * function builds its array anew.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import { getAdjDataKeyItem, getDataPeriodKeyItem, KeyRequestPeriod } from '../engine/keyRequests';
import { createUlmDataKeyResource, type KeyResourceInput } from '../engine/keyResources';
import { BenchmarkKeysEnum } from '../keys/BenchmarkKeysEnum';
import { CagrDataKey } from '../keys/CagrDataKey';
import { CommonMarketPriceKeysEnum } from '../keys/CommonMarketPriceKeysEnum';
import { CommonPerformancePriceKeysEnum } from '../keys/CommonPerformancePriceKeysEnum';
import { CommonPriceKeysEnum } from '../keys/CommonPriceKeysEnum';
import { EquityReportedFinancialKeysEnum } from '../keys/EquityReportedFinancialKeysEnum';
import { EtfMetaKeysEnum } from '../keys/EtfMetaKeysEnum';
import { ModelPortfolioKeysEnum } from '../keys/ModelPortfolioKeysEnum';
import { createSingleKeyResources } from './createSingleKeyResources';
import { CustomDateDataKey } from './CustomDateDataKey';
import { HistoricalCagrDataKey } from './HistoricalCagrDataKey';
import { IndicatorsDataKey } from './IndicatorsDataKey';
import { NumberDateArrayDataKey } from './NumberDateArrayDataKey';

/**
 * Inputs may be plain keys or request items, which lets plain and adjusted series share this
 * maker. `includeLast` travels as an option because it is a setting, not data to load.
 */
const series = (
  key: string,
  arr: KeyResourceInput,
  start: KeyResourceInput,
  last: KeyResourceInput,
  includeLast: boolean,
) =>
  createUlmDataKeyResource({
    key,
    loader: {
      handlerType: KeyHandlerType.NUMBER_DATE_ARRAY,
      data: { arr, start, last },
      options: { includeLast },
    },
  });

/**
 * A new frame needs a `CLOSE_PRICE_` member as its start and three output members: `SPARKLINE_`,
 * `SPARKLINE_` with `_ADJ`, and `FUND_FLOW_RANGE_`.
 */
const SERIES_FRAMES = ['1M', '3M', '6M', 'YTD', '1Y'] as const;

/**
 * Gives 15 resources, three sets of five frames. Within a set only the key and the start change:
 * SPARKLINE_1M and SPARKLINE_1Y both read PRICE_RANGE, one with CLOSE_PRICE_1M and the other with
 * CLOSE_PRICE_1Y. The `_ADJ` set wraps all three inputs, so that one series doesn't mix adjusted
 * and plain prices.
 */
export const numberDateArrayKeyResources = () => [
  ...SERIES_FRAMES.map(frame =>
    series(
      NumberDateArrayDataKey[`SPARKLINE_${frame}` as const],
      CommonPerformancePriceKeysEnum.PRICE_RANGE,
      CommonPriceKeysEnum[`CLOSE_PRICE_${frame}` as const],
      CommonMarketPriceKeysEnum.LAST_PRICE,
      true,
    ),
  ),
  ...SERIES_FRAMES.map(frame =>
    series(
      NumberDateArrayDataKey[`SPARKLINE_${frame}_ADJ` as const],
      getAdjDataKeyItem(CommonPerformancePriceKeysEnum.PRICE_RANGE),
      getAdjDataKeyItem(CommonPriceKeysEnum[`CLOSE_PRICE_${frame}` as const]),
      getAdjDataKeyItem(CommonMarketPriceKeysEnum.LAST_PRICE),
      true,
    ),
  ),
  ...SERIES_FRAMES.map(frame =>
    series(
      NumberDateArrayDataKey[`FUND_FLOW_RANGE_${frame}` as const],
      EtfMetaKeysEnum.EtfFundFlows,
      CommonPriceKeysEnum[`CLOSE_PRICE_${frame}` as const],
      CommonMarketPriceKeysEnum.LAST_PRICE,
      // A price is no flow.
      false,
    ),
  ),
];

/** The date that comes with the earnings per share of a period. */
const reportDate = (key: string, period: KeyRequestPeriod) =>
  createUlmDataKeyResource({
    key,
    loader: {
      handlerType: KeyHandlerType.DATE,
      data: [getDataPeriodKeyItem(EquityReportedFinancialKeysEnum.EPS, period)],
    },
  });

/**
 * The two annual keys send the same request and differ only in the name under which the date is
 * read.
 */
export const customDateKeyResources = () => [
  reportDate(CustomDateDataKey.FINANCIAL_REPORT_DATE_QTR, KeyRequestPeriod.QUARTERLY),
  reportDate(CustomDateDataKey.FINANCIAL_REPORT_DATE_YR, KeyRequestPeriod.ANNUAL),
  reportDate(CustomDateDataKey.FISCAL_YEAR_ENDING, KeyRequestPeriod.ANNUAL),
];

/**
 * The loader carries no number of years, so the span depends on which close the caller passes as
 * `base`.
 */
const growth = (key: string, last: KeyResourceInput, base: KeyResourceInput) =>
  createUlmDataKeyResource({
    key,
    loader: { handlerType: KeyHandlerType.CAGR_PCT, data: { last, base } },
  });

/**
 * Gives 12 resources, six for each key set. Price returns use plain inputs and total returns
 * adjusted closes: CagrDataKey.TOTAL_RETURN_CAGR_5Y sets the plain LAST_PRICE against the adjusted
 * CLOSE_PRICE_5Y. Both key sets must have the same six member names, since one callback serves
 * them.
 */
export const cagrKeyResources = () =>
  (
    [
      // Quotes move only the plain last price, which needs no adjustment.
      [CagrDataKey, CommonMarketPriceKeysEnum.LAST_PRICE, CommonMarketPriceKeysEnum.LAST_PRICE],
      [
        HistoricalCagrDataKey,
        CommonPriceKeysEnum.LAST_PRICE_HISTORICAL,
        getAdjDataKeyItem(CommonPriceKeysEnum.LAST_PRICE_HISTORICAL),
      ],
    ] as const
  ).flatMap(([keys, last, adjustedLast]) => [
    growth(keys.PRICE_RETURN_CAGR_3Y, last, CommonPriceKeysEnum.CLOSE_PRICE_3Y),
    growth(keys.PRICE_RETURN_CAGR_5Y, last, CommonPriceKeysEnum.CLOSE_PRICE_5Y),
    growth(keys.PRICE_RETURN_CAGR_10Y, last, CommonPriceKeysEnum.CLOSE_PRICE_10Y),
    growth(
      keys.TOTAL_RETURN_CAGR_3Y,
      adjustedLast,
      getAdjDataKeyItem(CommonPriceKeysEnum.CLOSE_PRICE_3Y),
    ),
    growth(
      keys.TOTAL_RETURN_CAGR_5Y,
      adjustedLast,
      getAdjDataKeyItem(CommonPriceKeysEnum.CLOSE_PRICE_5Y),
    ),
    growth(
      keys.TOTAL_RETURN_CAGR_10Y,
      adjustedLast,
      getAdjDataKeyItem(CommonPriceKeysEnum.CLOSE_PRICE_10Y),
    ),
  ]);

/** An indicator that the service knows as of the last close and the app carries on with the price. */
const liveIndicator = (
  key: string,
  handlerType: KeyHandlerType,
  indicator: string,
  options: Readonly<Record<string, unknown>>,
) =>
  createUlmDataKeyResource({
    key,
    loader: {
      handlerType,
      data: { last: CommonMarketPriceKeysEnum.LAST_PRICE, indicator },
      options,
    },
  });

/**
 * Has no last price among its inputs, unlike `liveIndicator`, so a new quote doesn't enter into
 * the figure.
 */
const volatility = (key: string, source: string) =>
  createUlmDataKeyResource({
    key,
    loader: {
      handlerType: KeyHandlerType.NUMBER_DATE,
      data: [source],
      options: { field: 'value' },
    },
  });

/**
 * A new period needs SMA and EMA members in CommonPerformancePriceKeysEnum, and in
 * IndicatorsDataKey both the plain and the `_DIFFERENCE` ones.
 */
const AVERAGE_PERIODS = [5, 8, 10, 20, 21, 50, 100, 150, 200, 250, 300] as const;

/**
 * Gives 50 resources: 11 periods by two kinds by two forms make 44, then come four volatilities
 * and two RSI keys.
 */
export const indicatorKeyResources = () => [
  ...AVERAGE_PERIODS.flatMap(period =>
    (['SMA', 'EMA'] as const).flatMap(kind => {
      // Both forms start from this one input; `isDifferenceValue` alone tells the handler which is
      // wanted. `kind` also names the handler, so SMA and EMA must stay members of KeyHandlerType.
      const average = CommonPerformancePriceKeysEnum[`${kind}_${period}D` as const];
      return [
        liveIndicator(
          IndicatorsDataKey[`${kind}_${period}D` as const],
          KeyHandlerType[kind],
          average,
          { period, isDifferenceValue: false },
        ),
        liveIndicator(
          IndicatorsDataKey[`${kind}_${period}D_DIFFERENCE` as const],
          KeyHandlerType[kind],
          average,
          { period, isDifferenceValue: true },
        ),
      ];
    }),
  ),
  volatility(IndicatorsDataKey.VOLATILITY_1M, CommonPerformancePriceKeysEnum.MONTH_VOLATILITY),
  volatility(IndicatorsDataKey.VOLATILITY_3M, CommonPerformancePriceKeysEnum.QUARTER_VOLATILITY),
  volatility(
    IndicatorsDataKey.VOLATILITY_6M,
    CommonPerformancePriceKeysEnum.SEMI_ANNUAL_VOLATILITY,
  ),
  volatility(IndicatorsDataKey.VOLATILITY_1Y, CommonPerformancePriceKeysEnum.YEAR_VOLATILITY),
  liveIndicator(
    IndicatorsDataKey.RSI_10D,
    KeyHandlerType.RSI,
    CommonPerformancePriceKeysEnum.RSI_10D,
    { period: 10 },
  ),
  liveIndicator(
    IndicatorsDataKey.RSI_14D,
    KeyHandlerType.RSI,
    CommonPerformancePriceKeysEnum.RSI_14D,
    { period: 14 },
  ),
];

/**
 * Takes its keys from the enum itself, so a new member gets a resource without a change here.
 */
export const modelPortfolioKeyResources = () =>
  createSingleKeyResources(KeyHandlerType.NUMBER_DATE, Object.values(ModelPortfolioKeysEnum), {
    field: 'value',
  });

export const benchmarkKeyResources = () =>
  createSingleKeyResources(KeyHandlerType.NUMBER_DATE, Object.values(BenchmarkKeysEnum), {
    field: 'value',
  });
