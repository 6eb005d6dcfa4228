/*
 * Assembles the forward growth records: year and quarter changes, compound rates and one five-year
 * EPS rate. Growth items arrive as key lists without labels, and the labels are matched to them by
 * position. The final array groups the records by figure, with the changes first and the compound
 * rates after them.
 */
import { EquityReportedEstimateNperCidKeys } from '../../keys/EquityReportedEstimateNperKeys';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { SHARE_CATEGORIES, UlmDataSubCategory as SubCategory } from '../categories';
import { AxisGroupCategory as Axis } from '../graphTypes';
import { UlmPeriodLabels } from '../periodLabels';
import { keyGraphPart, periodOption, tablePart } from '../recordBuilders';
import { UlmDataTableWidth as Width } from '../tableCells';
import type { UlmDataRecord } from '../UlmDataRecord';
import { createEstimatesBuilder } from './createEstimatesBuilder';
import {
  EST_EBIT_GROWTH_RATES_ITEMS,
  EST_EBITDA_GROWTH_RATES_ITEMS,
  EST_EPS_GAAP_GROWTH_RATES_ITEMS,
  EST_EPS_GROWTH_RATES_ITEMS,
  EST_REVENUES_GROWTH_RATES_ITEMS,
  type EstimateGrowthRatesItem,
} from './estimateGrowthRatesItems';
import {
  estimatesCagrDataRecords,
  estimatesEbitdaCagrDataRecords,
  estimatesEpsCagrDataRecords,
  estimatesEpsGaapCagrDataRecords,
  estimatesRevenueCagrDataRecords,
} from './estimatesCagrDataRecords';
import { UlmDataRelativeForwardPeriodLabelsArr } from './relativePeriodLabels';

/**
 * The shared label list must hold the years first and end with the twelve quarters. A list of 12
 * keys then takes the last 12 labels, and one of 22 takes the last 22. An empty list would make
 * slice(-0) return every label, but the result is still empty because the options are mapped from
 * the keys.
 */
const createEstimatePeriodOptions = ({ arr, cellType, valueFormat }: EstimateGrowthRatesItem) => {
  // A list without years begins at the first quarter.
  const labels = UlmDataRelativeForwardPeriodLabelsArr.slice(-arr.length);
  return arr.map((key, index) =>
    periodOption(
      labels[index],
      valueFormat,
      tablePart(key, cellType, { width: Width.large, isTextColored: true }),
    ),
  );
};

const record = createEstimatesBuilder(SubCategory.FORWARD_GROWTH_RATES, {
  availableAssetCategories: SHARE_CATEGORIES,
});

/**
 * The short label is passed first as the record's id, so rewording it also changes the id.
 */
const createEstimateGrowthRatesRecord = (item: EstimateGrowthRatesItem) =>
  record(item.shortLabel, item.label, item.shortLabel, createEstimatePeriodOptions(item), {
    searchKeywords: item.searchKeywords,
  });

const { EST_EPS_GROWTH_5Y } = EquityReportedEstimateNperCidKeys;
/**
 * Written by hand because it has a single NTM option instead of a run of periods, and unlike the
 * other records here it has a graph part.
 */
const fiveYearEpsGrowthRecord = record(
  EST_EPS_GROWTH_5Y,
  'EPS Estimate 5Y Growth Rate',
  'EPS 5Y Fwd Growth',
  [
    periodOption(
      UlmPeriodLabels.NTM,
      Format.percentage2D,
      tablePart(EST_EPS_GROWTH_5Y),
      keyGraphPart(EST_EPS_GROWTH_5Y, Axis.RETURNS),
      100167,
    ),
  ],
  { yLabel: 'EPS Fwd 5Y %' },
);

/**
 * EBIT has no compound rate array of its own; its rate leads the general array, which is why that
 * one comes last.
 */
export const estimatesGrowthRatesDataRecords: readonly UlmDataRecord[] = [
  ...EST_EPS_GROWTH_RATES_ITEMS.map(createEstimateGrowthRatesRecord),
  ...estimatesEpsCagrDataRecords,
  fiveYearEpsGrowthRecord,
  ...EST_EPS_GAAP_GROWTH_RATES_ITEMS.map(createEstimateGrowthRatesRecord),
  ...estimatesEpsGaapCagrDataRecords,
  ...EST_REVENUES_GROWTH_RATES_ITEMS.map(createEstimateGrowthRatesRecord),
  ...estimatesRevenueCagrDataRecords,
  ...EST_EBITDA_GROWTH_RATES_ITEMS.map(createEstimateGrowthRatesRecord),
  ...estimatesEbitdaCagrDataRecords,
  ...EST_EBIT_GROWTH_RATES_ITEMS.map(createEstimateGrowthRatesRecord),
  ...estimatesCagrDataRecords,
];
