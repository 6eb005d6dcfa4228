/*
 * Builds two groups of price target keys. The first follows each target statistic over time,
 * setting today's value against the one a window earlier. The second sets the average, high,
 * median and low targets against the market price. Both express a comparison as `last` and `base`
 * and yield an amount and a percentage; in the second group the percentage has its own handler and
 * inputs.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import { createUlmDataKeyResource } from '../engine/keyResources';
import { CommonMarketPriceKeysEnum } from '../keys/CommonMarketPriceKeysEnum';
import { CommonMetaKeysEnum } from '../keys/CommonMetaKeysEnum';
import { EquityMarketcapFinancialKeysEnum } from '../keys/EquityMarketcapFinancialKeysEnum';
import {
  EquityReportedEstimateNperCidKeys,
  EquityReportedEstimateNperTidKeys,
} from '../keys/EquityReportedEstimateNperKeys';
import { PriceTargetCalcDataKey } from './PriceTargetCalcDataKey';
import { PriceTargetDifferenceDataKey } from './PriceTargetDifferenceDataKey';

/**
 * Each name serves as a member of EquityReportedEstimateNperTidKeys as it stands, and as the start
 * of the names of the earlier values and of the output keys.
 */
const STATISTICS = [
  'TARGET_PRICE_NUM',
  'HIGH_TARGET_PRICE',
  'LOW_TARGET_PRICE',
  'PRICE_TARGET',
  'MEDIAN_TARGET_PRICE',
  'TARGET_PRICE_STDDEV',
] as const;

/** The service's keys spell the year with a small "y". */
const WINDOWS = [
  ['1W', '1W'],
  ['1M', '1M'],
  ['3M', '3M'],
  ['6M', '6M'],
  ['1Y', '1y'],
  ['YTD', 'YTD'],
  ['QTD', 'QTD'],
  ['MTD', 'MTD'],
] as const;

/**
 * Gives 96 resources: six statistics by eight windows by two forms.
 */
export const priceTargetCalcKeyResources = () =>
  STATISTICS.flatMap(statistic =>
    WINDOWS.flatMap(([window, earlier]) => {
      // The two spellings of a window meet here: PRICE_TARGET over a year reads PRICE_TARGET_1y as
      // `base` but is published as PRICE_TARGET_1Y_CHG. TARGET_PRICE_NUM is a count, not an
      // amount, so it must not be converted to a currency.
      const loader = {
        data: {
          last: EquityReportedEstimateNperTidKeys[statistic],
          base: EquityReportedEstimateNperTidKeys[`${statistic}_${earlier}` as const],
        },
        useCustomCurrency: statistic !== 'TARGET_PRICE_NUM',
      };
      // Spreading copies only the outer loader; both resources still share one `data` object.
      return [
        createUlmDataKeyResource({
          key: PriceTargetCalcDataKey[`${statistic}_${window}_CHG` as const],
          loader: { ...loader, handlerType: KeyHandlerType.NUMBER_CHG },
        }),
        createUlmDataKeyResource({
          key: PriceTargetCalcDataKey[`${statistic}_${window}_PCT_CHG` as const],
          loader: { ...loader, handlerType: KeyHandlerType.CHG_PCT },
        }),
      ];
    }),
  );

/**
 * The amount compares the target for this listing with its price. The percentage compares the target
 * for the company's primary listing with the price there.
 */
const difference = (
  name: 'AVERAGE' | 'HIGH' | 'MEDIAN' | 'LOW',
  target: string,
  primaryTarget: string,
) => [
  createUlmDataKeyResource({
    key: PriceTargetDifferenceDataKey[`${name}_PRICE_TARGET_CHG` as const],
    loader: {
      handlerType: KeyHandlerType.NUMBER_CHG,
      data: { base: CommonMarketPriceKeysEnum.LAST_PRICE, last: target },
      useCustomCurrency: true,
    },
  }),
  createUlmDataKeyResource({
    key: PriceTargetDifferenceDataKey[`${name}_PRICE_TARGET_CHG_PCT` as const],
    loader: {
      handlerType: KeyHandlerType.CHG_PCT_PRIMARY_PRICE,
      data: {
        isPrimary: CommonMetaKeysEnum.IS_PARENT,
        mkt: EquityMarketcapFinancialKeysEnum.TRUE_MARKETCAP_NATIVE_CURRENCY,
        so: EquityMarketcapFinancialKeysEnum.SO,
        base: CommonMarketPriceKeysEnum.LAST_PRICE,
        last: primaryTarget,
      },
    },
  }),
];

/**
 * The first target is the one for this listing and the second the primary one. Both parameters are
 * plain strings, so the compiler wouldn't notice a swap.
 */
export const priceTargetDifferenceKeyResources = () => [
  ...difference(
    'AVERAGE',
    EquityReportedEstimateNperTidKeys.PRICE_TARGET,
    EquityReportedEstimateNperCidKeys.PRICE_TARGET_PRIMARY,
  ),
  ...difference(
    'HIGH',
    EquityReportedEstimateNperTidKeys.HIGH_TARGET_PRICE,
    EquityReportedEstimateNperCidKeys.HIGH_TARGET_PRICE_PRIMARY,
  ),
  ...difference(
    'MEDIAN',
    EquityReportedEstimateNperTidKeys.MEDIAN_TARGET_PRICE,
    EquityReportedEstimateNperCidKeys.MEDIAN_TARGET_PRICE_PRIMARY,
  ),
  ...difference(
    'LOW',
    EquityReportedEstimateNperTidKeys.LOW_TARGET_PRICE,
    EquityReportedEstimateNperCidKeys.LOW_TARGET_PRICE_PRIMARY,
  ),
];
