/*
 * Turns the lists of compound growth rates into records, one per item, with one table option per
 * estimate year. A single function builds them all, and each list gets its own exported array so
 * that the growth rate records can slot them in figure by figure.
 */
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { COMPANY_CATEGORIES, UlmDataSubCategory as SubCategory } from '../categories';
import { periodOption, tablePart } from '../recordBuilders';
import { LdeCellType as Cell, UlmDataTableWidth as Width } from '../tableCells';
import type { UlmDataRecord } from '../UlmDataRecord';
import { createEstimatesBuilder } from './createEstimatesBuilder';
import {
  type EstimateCagrItem,
  ESTIMATES_CAGR_DATA_ITEMS,
  ESTIMATES_EBITDA_CAGR_DATA_ITEMS,
  ESTIMATES_EPS_CAGR_DATA_ITEMS,
  ESTIMATES_EPS_GAAP_CAGR_DATA_ITEMS,
  ESTIMATES_REVENUE_CAGR_DATA_ITEMS,
} from './estimateCagrItems';
import { ESTIMATE_YEARS, ulmYearLabels } from './ulmYearLabels';

/**
 * Replaces the builder's default ESTIMATED_CATEGORIES: the traits given here are spread last and
 * therefore win.
 */
const record = createEstimatesBuilder(SubCategory.FORWARD_GROWTH_RATES, {
  availableAssetCategories: COMPANY_CATEGORIES,
});

/**
 * Labels and resource keys are both looked up by year, so they cannot drift apart, and the options
 * follow the order of ESTIMATE_YEARS. No graph part is passed.
 */
export const createCagrRecord = ({
  favoriteId,
  labels,
  resourceKeys,
}: EstimateCagrItem): UlmDataRecord =>
  record(
    favoriteId,
    labels.label,
    labels.shortLabel,
    ESTIMATE_YEARS.map(year =>
      periodOption(
        ulmYearLabels[year],
        Format.percentage2D_adj,
        tablePart(resourceKeys[year], Cell.VALUE_CHG_PCT_CELL, {
          width: Width.large,
          isTextColored: true,
        }),
      ),
    ),
  );

export const estimatesEpsCagrDataRecords: readonly UlmDataRecord[] =
  ESTIMATES_EPS_CAGR_DATA_ITEMS.map(createCagrRecord);

export const estimatesEpsGaapCagrDataRecords: readonly UlmDataRecord[] =
  ESTIMATES_EPS_GAAP_CAGR_DATA_ITEMS.map(createCagrRecord);

export const estimatesRevenueCagrDataRecords: readonly UlmDataRecord[] =
  ESTIMATES_REVENUE_CAGR_DATA_ITEMS.map(createCagrRecord);

export const estimatesEbitdaCagrDataRecords: readonly UlmDataRecord[] =
  ESTIMATES_EBITDA_CAGR_DATA_ITEMS.map(createCagrRecord);

/**
 * Starts with the EBIT rate, which therefore follows the EBIT growth records where the arrays are
 * joined.
 */
export const estimatesCagrDataRecords: readonly UlmDataRecord[] =
  ESTIMATES_CAGR_DATA_ITEMS.map(createCagrRecord);
