/*
 * Builds compound growth columns for revenue, EBIT, EBITDA and EPS. `horizons` crosses six spans
 * of years with three reporting bases, so each record gets 6 × 3 = 18 columns.
 */
import { getDataPeriodAliasKey, KeyRequestPeriod } from '../../../data/engine/keyRequests';
import { EquityReportedFinancialKeysEnum as FinancialKey } from '../../../data/keys/EquityReportedFinancialKeysEnum';
import { ValueFormatTemplates as Format } from '../../../data/keys/ValueFormatTemplates';
import {
  COMPANY_CATEGORIES,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../../../data/records/categories';
import { labelPair } from '../../../data/records/periodLabels';
import { createRecordBuilder } from '../../../data/records/recordBuilders';
import type { UlmDataRecord } from '../../../data/records/UlmDataRecord';
import { columnOption } from './columnOptions';
import { text } from './columnTexts';

const record = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  subCategory: SubCategory.GROWTH_RATES,
  availableAssetCategories: COMPANY_CATEGORIES,
});

/**
 * Matched by position with the keys passed to `horizons`. A new span needs a new key at the same
 * place in each of the four lists, or years and data no longer agree.
 */
const HORIZONS = [1, 2, 3, 5, 7, 10];

/**
 * Each row holds the request period, the long label and the short label. The bases vary fastest,
 * so the columns run 1Y TTM, 1Y FQ, 1Y FY, 2Y TTM and so on.
 */
const BASES = [
  [KeyRequestPeriod.LTM, `${text('trailing')} 12M`, 'TTM'],
  [KeyRequestPeriod.QUARTERLY, text('quarterly'), 'FQ'],
  [KeyRequestPeriod.ANNUAL, text('annual'), 'FY'],
] as const;

/** Takes a key for each of the horizons. */
const horizons = (keys: readonly string[]) =>
  HORIZONS.flatMap((years, index) =>
    BASES.map(([period, label, shortLabel]) =>
      columnOption(
        labelPair(`${years}Y CAGR ${label}`, `${years}Y ${shortLabel}`),
        getDataPeriodAliasKey(keys[index], period),
        Format.percentage2D,
      ),
    ),
  );

/**
 * For revenue, index 2 pairs 3 years with `TRCAGR3`; with the annual basis this gives the short
 * label "3Y FY". The first column, 1Y TTM, supplies the entry's key, which its other columns carry
 * as `parentId`.
 */
export const historicalGrowthCAGR: readonly UlmDataRecord[] = [
  record(
    'TOTAL_REV_1YR_ANN_GROWTH',
    `% ${text('rev')}`,
    null,
    horizons([
      FinancialKey.REVG1Y,
      FinancialKey.TRCAGR2,
      FinancialKey.TRCAGR3,
      FinancialKey.TRCAGR5,
      FinancialKey.TRCAGR7,
      FinancialKey.TRCAGR10,
    ]),
    { isPopular: true },
  ),
  record(
    'EBIT_1YR_ANN_GROWTH',
    '% EBIT',
    null,
    horizons([
      FinancialKey.EBITCAGR1,
      FinancialKey.EBITCAGR2,
      FinancialKey.EBITCAGR3,
      FinancialKey.EBITCAGR5,
      FinancialKey.EBITCAGR7,
      FinancialKey.EBITCAGR10,
    ]),
    { isPopular: false },
  ),
  record(
    'EBITDA_1YR_ANN_GROWTH',
    '% EBITDA',
    null,
    horizons([
      FinancialKey.EBITDACAGR1,
      FinancialKey.EBITDACAGR2,
      FinancialKey.EBITDACAGR3,
      FinancialKey.EBITDACAGR5,
      FinancialKey.EBITDACAGR7,
      FinancialKey.EBITDACAGR10,
    ]),
    { isPopular: false },
  ),
  record(
    'EPS_1YR_ANN_GROWTH',
    '% EPS',
    null,
    horizons([
      FinancialKey.EPSG1Y,
      FinancialKey.EPSCAGR2,
      FinancialKey.EPSCAGR3,
      FinancialKey.EPSCAGR5,
      FinancialKey.EPSCAGR7,
      FinancialKey.EPSCAGR10,
    ]),
    { isPopular: false },
  ),
];
