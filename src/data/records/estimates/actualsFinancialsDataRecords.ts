/*
 * Builds the data records for reported, adjusted company figures such as EBITDA and EPS. A table
 * of items supplies key, labels, format and search words, and each item becomes one record whose
 * period options share the item's value format. The options start with the fixed fiscal periods
 * and go on with relative years and quarters, each reading an alias key derived from the item's
 * key. Only table parts are passed, so no option here gets a graph part.
 */
import {
  getDataPeriodAliasKey,
  getRelativePeriodAliasKey,
  KeyRequestPeriod,
  KeyRequestRelativePeriodWithoutAll,
} from '../../engine/keyRequests';
import {
  EquityReportedEstimateNrelCidKeys as CidKey,
  EquityReportedEstimateNrelTidKeys as TidKey,
} from '../../keys/EquityReportedEstimateKeys';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import {
  ESTIMATED_CATEGORIES,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../categories';
import { UlmPeriodLabels } from '../periodLabels';
import { createRecordBuilder, periodOption, tablePart } from '../recordBuilders';
import type { UlmDataRecord, ValueFormat } from '../UlmDataRecord';
import { UlmDataRelativeActualPeriodLabels } from './relativePeriodLabels';

export interface ActualsFinancialsItem {
  /**
   * Serves twice: as the id handed to the record builder and as the base from which the alias key
   * of every period is derived.
   */
  readonly key: string;
  readonly label: string;
  readonly shortLabel: string;
  readonly valueFormat: ValueFormat;
  readonly searchKeywords: readonly string[];
}

const item = (
  key: string,
  label: string,
  shortLabel: string,
  valueFormat: ValueFormat,
  searchKeywords: readonly string[],
): ActualsFinancialsItem => ({ key, label, shortLabel, valueFormat, searchKeywords });

// prettier-ignore
export const ACTUALS_FINANCIALS_ITEMS: readonly ActualsFinancialsItem[] = [
  item(CidKey.EST_ACT_EBITDA, 'EBITDA, Adjusted', 'EBITDA, Adj.', Format.currency, ['ebitda', 'EBITDA', 'Actual', 'actual', 'adjusted']),
  item(CidKey.EST_ACT_EBIT, 'EBIT, Adjusted', 'EBIT, Adj.', Format.currency, ['ebit', 'EBIT', 'Actual', 'actual', 'adjusted']),
  item(TidKey.EST_ACT_EPS_NORM, 'EPS, Adjusted', 'EPS, Adj.', Format.price2D, ['eps', 'EPS', 'Actual', 'actual', 'adjusted']),
  item(CidKey.EST_ACT_NET_INCOME_NORM, 'Net Income, Adjusted', 'Net Income, Adj.', Format.currency, ['net', 'income', 'net income', 'Actual', 'actual', 'adjusted']),
  item(CidKey.EST_ACT_ADJUSTED_FFO, 'Adjusted FFO', 'AFFO', Format.currency, ['ffo', 'affo', 'Actual', 'actual', 'adjusted', 'operations', 'operation', 'funds']),
  item(CidKey.EST_ACT_ADJUSTED_FFO_SHARE, 'Adjusted FFO / Share', 'AFFO / Share', Format.price2D, ['ffo', 'affo', 'Actual', 'actual', 'adjusted', 'operations', 'operation', 'funds', 'affo/share']),
];

/** Unlike in the statements, the year comes first. */
const FISCAL_PERIODS = ['ANNUAL', 'QUARTERLY', 'LTM'] as const;

/** The last five years and the last eight quarters. */
const REPORTED_PERIODS = KeyRequestRelativePeriodWithoutAll.filter(name =>
  /^(fy[0-4]|fq[0-7])$/.test(name),
);

/**
 * Each name in FISCAL_PERIODS must exist in both UlmPeriodLabels and KeyRequestPeriod, because it
 * indexes both. The relative periods keep the order of KeyRequestRelativePeriodWithoutAll, since
 * the filter only drops names: fy4 and fq7 pass, while fy5 and fq8 do not.
 */
const createActualsPeriodOptions = ({ key, valueFormat }: ActualsFinancialsItem) => [
  ...FISCAL_PERIODS.map(name =>
    periodOption(
      UlmPeriodLabels[name],
      valueFormat,
      tablePart(getDataPeriodAliasKey(key, KeyRequestPeriod[name])),
    ),
  ),
  ...REPORTED_PERIODS.map(name =>
    periodOption(
      UlmDataRelativeActualPeriodLabels[name],
      valueFormat,
      tablePart(getRelativePeriodAliasKey(key, name)),
    ),
  ),
];

/**
 * Files the records under the income statement; createEstimatesBuilder would set the estimates
 * category instead.
 */
const record = createRecordBuilder({
  category: UlmDataCategory.FINANCIALS,
  subCategory: SubCategory.INCOME_STATEMENT,
  availableAssetCategories: ESTIMATED_CATEGORIES,
});

export const actualsFinancialsDataRecords: readonly UlmDataRecord[] = ACTUALS_FINANCIALS_ITEMS.map(
  actual =>
    record(actual.key, actual.label, actual.shortLabel, createActualsPeriodOptions(actual), {
      searchKeywords: actual.searchKeywords,
    }),
);
