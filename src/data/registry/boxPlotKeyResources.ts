/*
 * Builds the resources that give the spread around an estimate: mean, low, median, high and
 * standard deviation bundled under one key for the box plot handler. Price target statistics carry
 * no period and yield a single resource. The other estimates come from a table of related keys,
 * which is crossed with the relative periods, so each row yields one resource per period. In both
 * cases the resource's key is derived from the mean's key.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import {
  getDataRPeriodKeyItem,
  getRelativePeriodAliasKey,
  KeyRequestRelativePeriodWithoutAll,
} from '../engine/keyRequests';
import { createUlmDataKeyResource } from '../engine/keyResources';
import {
  EquityReportedEstimateRelCidKeys,
  EquityReportedEstimateRelTidKeys,
} from '../keys/EquityReportedEstimateKeys';
import { EquityReportedEstimateNperTidKeys } from '../keys/EquityReportedEstimateNperKeys';
import { createBoxPlotKey } from './createBoxPlotKey';

/**
 * Each row ties together the five statistics of one measure, so they must all belong to the same
 * measure. Only `mean` goes into the resource's key; two rows with the same `mean` would therefore
 * produce the same keys.
 */
const getEstimates = () => [
  {
    mean: EquityReportedEstimateRelCidKeys.REVENUE_EST,
    low: EquityReportedEstimateRelCidKeys.REVENUE_LOW_EST,
    median: EquityReportedEstimateRelCidKeys.REVENUE_MEDIAN_EST,
    high: EquityReportedEstimateRelCidKeys.REVENUE_HIGH_EST,
    stddev: EquityReportedEstimateRelCidKeys.REV_STDDEV_EST,
  },
  {
    mean: EquityReportedEstimateRelCidKeys.EBITDA_EST,
    low: EquityReportedEstimateRelCidKeys.EBITDA_LOW_EST,
    median: EquityReportedEstimateRelCidKeys.EBITDA_MEDIAN_EST,
    high: EquityReportedEstimateRelCidKeys.EBITDA_HIGH_EST,
    stddev: EquityReportedEstimateRelCidKeys.EBITDA_STDDEV_EST,
  },
  {
    mean: EquityReportedEstimateRelCidKeys.EBIT_EST,
    low: EquityReportedEstimateRelCidKeys.EBIT_LOW_EST,
    median: EquityReportedEstimateRelCidKeys.EBIT_MEDIAN_EST,
    high: EquityReportedEstimateRelCidKeys.EBIT_HIGH_EST,
    stddev: EquityReportedEstimateRelCidKeys.EBIT_STDDEV_EST,
  },
  {
    mean: EquityReportedEstimateRelTidKeys.EPS_NORM_EST,
    low: EquityReportedEstimateRelTidKeys.EPS_NORM_LOW_EST,
    median: EquityReportedEstimateRelTidKeys.EPS_NORM_MEDIAN_EST,
    high: EquityReportedEstimateRelTidKeys.EPS_NORM_HIGH_EST,
    stddev: EquityReportedEstimateRelTidKeys.EPS_NORM_STDDEV_EST,
  },
  {
    mean: EquityReportedEstimateRelTidKeys.EPS_GAAP_MEAN,
    low: EquityReportedEstimateRelTidKeys.EPS_GAAP_LOW,
    median: EquityReportedEstimateRelTidKeys.EPS_GAAP_MEDIAN,
    high: EquityReportedEstimateRelTidKeys.EPS_GAAP_HIGH,
    stddev: EquityReportedEstimateRelTidKeys.EPS_GAAP_STANDART,
  },
];

/**
 * The price target is written out by hand because it passes plain keys, without a period, and has
 * an extra `num` input that the table rows lack. For the rest, the same `period` goes into the key
 * and into all five inputs, so that one box never mixes periods. With five rows, adding one
 * relative period adds five resources.
 */
export const boxPlotKeyResources = () => [
  createUlmDataKeyResource({
    key: createBoxPlotKey(EquityReportedEstimateNperTidKeys.PRICE_TARGET),
    loader: {
      handlerType: KeyHandlerType.BOX_PLOT_STATS,
      data: {
        mean: EquityReportedEstimateNperTidKeys.PRICE_TARGET,
        low: EquityReportedEstimateNperTidKeys.LOW_TARGET_PRICE,
        median: EquityReportedEstimateNperTidKeys.MEDIAN_TARGET_PRICE,
        high: EquityReportedEstimateNperTidKeys.HIGH_TARGET_PRICE,
        stddev: EquityReportedEstimateNperTidKeys.TARGET_PRICE_STDDEV,
        num: EquityReportedEstimateNperTidKeys.TARGET_PRICE_NUM,
      },
    },
  }),
  ...getEstimates().flatMap(({ mean, low, median, high, stddev }) =>
    KeyRequestRelativePeriodWithoutAll.map(period =>
      createUlmDataKeyResource({
        key: createBoxPlotKey(getRelativePeriodAliasKey(mean, period)),
        loader: {
          handlerType: KeyHandlerType.BOX_PLOT_STATS,
          data: {
            mean: getDataRPeriodKeyItem(mean, period),
            low: getDataRPeriodKeyItem(low, period),
            median: getDataRPeriodKeyItem(median, period),
            high: getDataRPeriodKeyItem(high, period),
            stddev: getDataRPeriodKeyItem(stddev, period),
          },
        },
      }),
    ),
  ),
];
