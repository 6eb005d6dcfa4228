/*
 * Builds the chart records that compare reported results with estimates. Five figures each yield
 * two records from the same series, one for actual against estimate and one for the surprise, and
 * a single price reaction record stands between the two groups. The period options come from
 * shared helpers, which receive the figure's key together with its unit.
 */
import { Category } from '../../../core/model/category';
import { EquityEstimateVsActualKeys } from '../../keys/EquityEstimateVsActualKeys';
import { UlmDataSubCategory as SubCategory, UlmDataCategory } from '../categories';
import {
  createEstVsActualPeriodOptions,
  createEstVsActualSurpriseChangePeriodOptions,
  createPriceEarningsPeriodOptions,
} from '../financials/financialPeriodOptions';
import { createRecordBuilder } from '../recordBuilders';
import type { UlmDataRecord } from '../UlmDataRecord';
import { AMOUNT, PER_SHARE, type Unit } from '../units';
import { EstimateVsActualDataKey } from './EstimateVsActualDataKey';

/**
 * The id is a closed union because it completes property names in two key objects: EBIT leads to
 * EST_VS_ACTUAL_EBIT and EST_VS_ACTUAL_EBIT_SURPRISE. A new figure needs all of these names to
 * exist.
 */
type Row = readonly [
  id: 'SALES' | 'EBITDA' | 'EBIT' | 'EPS' | 'EPS_GAAP',
  name: string,
  unit: Unit,
  words: readonly string[],
];

const rows: readonly Row[] = [
  ['SALES', 'Sales', AMOUNT, ['sales', 'revenues']],
  ['EBITDA', 'EBITDA', AMOUNT, ['ebitda']],
  ['EBIT', 'EBIT', AMOUNT, ['ebit']],
  ['EPS', 'EPS', PER_SHARE, ['eps']],
  ['EPS_GAAP', 'EPS GAAP', PER_SHARE, ['eps gaap', 'eps', 'gaap']],
];

/**
 * Resolved once so that both records of a figure read the same key with the same format and axis.
 */
const figures = rows.map(([id, name, unit, words]) => {
  const key = EquityEstimateVsActualKeys[`EST_VS_ACTUAL_${id}`];
  return { id, name, words, series: { key, ...unit } };
});

/**
 * The figure's own words are set among the common ones, so searching "surprise" or "actual" can
 * reach every record here, the price reaction included.
 */
const toKeywords = (words: readonly string[]) => [
  'earnings',
  ...words,
  'surprise',
  'earnings surprise',
  'actual',
  'estimate',
  'actual vs estimate',
];

const record = createRecordBuilder({
  category: UlmDataCategory.ASSET_SPECIFIC,
  subCategory: SubCategory.EQUITY_SPECIAL,
  availableAssetCategories: [Category.EQUITY],
});

/** Series of charts only: none of them is a column. */
export const estimatesVsActualDataRecords: readonly UlmDataRecord[] = [
  ...figures.map(({ id, name, words, series }) =>
    record(
      EstimateVsActualDataKey[`EST_VS_ACTUAL_${id}`],
      `${name} Actual vs Estimate`,
      `${name} Actual vs Estimate`,
      createEstVsActualPeriodOptions(series),
      { yLabel: `${name} Act-Est`, searchKeywords: toKeywords(words) },
    ),
  ),
  record(
    EstimateVsActualDataKey.PRICE_EARNINGS_REACTION,
    'Post Price % Reaction',
    'Post Price % Reaction',
    createPriceEarningsPeriodOptions(EquityEstimateVsActualKeys.EST_VS_ACTUAL_SALES),
    { isPopular: false, searchKeywords: toKeywords(['price reaction', 'reaction', 'change']) },
  ),
  ...figures.map(({ id, name, words, series }) =>
    record(
      EstimateVsActualDataKey[`EST_VS_ACTUAL_${id}_SURPRISE`],
      `${name} Actual vs Estimate Surprise`,
      `${name} Surprise`,
      createEstVsActualSurpriseChangePeriodOptions(series),
      { searchKeywords: toKeywords(words) },
    ),
  ),
];
