/*
 * Builds the record that compares analysts' price targets with the stock price in percent. Each of
 * its four options pairs a table column with a chart, and the two read different keys: the column
 * loads a ready percentage change, while the chart is given the target price key.
 */
import { EquityReportedEstimateNperTidKeys as Key } from '../../keys/EquityReportedEstimateNperKeys';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { PriceTargetDifferenceDataKey } from '../../registry/PriceTargetDifferenceDataKey';
import { UlmDataSubCategory as SubCategory } from '../categories';
import { AxisGroupCategory as Axis, GraphType } from '../graphTypes';
import { UlmPeriodLabels } from '../periodLabels';
import { keyGraphPart, periodOption, tablePart } from '../recordBuilders';
import { LdeCellType as Cell } from '../tableCells';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';
import { createEstimatesBuilder } from './createEstimatesBuilder';

/**
 * The statistic picks both the label and the column key, so 'LOW' reads LOW_PRICE_TARGET_CHG_PCT.
 * The chart key and command ending come separately and must be passed for the same statistic.
 */
const distance = (statistic: 'AVERAGE' | 'MEDIAN' | 'LOW' | 'HIGH', key: string, ending: string) =>
  periodOption(
    UlmPeriodLabels[statistic],
    Format.percentage2D_adj,
    tablePart(
      PriceTargetDifferenceDataKey[`${statistic}_PRICE_TARGET_CHG_PCT`],
      Cell.VALUE_CHG_PCT_CELL,
    ),
    keyGraphPart(key, Axis.RETURNS, ending, { type: GraphType.PRICE_CHG_PCT }),
  );

const record = createEstimatesBuilder(SubCategory.PRICE_TARGETS);

export const priceGraphTargetDataRecords: readonly UlmDataRecord[] = [
  record(Id.EST_PRICE_TARGET_DIFFERENCE, 'Price Target vs. Stock Price, %', 'Target %', [
    distance('AVERAGE', Key.PRICE_TARGET, 'avg'),
    distance('MEDIAN', Key.MEDIAN_TARGET_PRICE, 'med'),
    distance('LOW', Key.LOW_TARGET_PRICE, 'low'),
    distance('HIGH', Key.HIGH_TARGET_PRICE, 'high'),
  ]),
];
