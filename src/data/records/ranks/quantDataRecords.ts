/*
 * Turns the ranked figures of quantInputItems into catalogue records of percentile ranks for
 * equities. Each figure becomes one record, and each group it is compared with becomes one column
 * option, whose key is built from the input key, the comparison and the metric. The three exported
 * lists differ only in their source items and subcategory.
 */
import { Category } from '../../../core/model/category';
import { ValueFormatTemplates } from '../../keys/ValueFormatTemplates';
import {
  buildQuantKey,
  CohortType,
  QuantKeyULXSuffix,
  SelfPeriodType,
} from '../../quant/quantKeyGrammar';
import { UlmDataCategory, UlmDataSubCategory } from '../categories';
import { labelPair } from '../periodLabels';
import { createRecordBuilder, periodOption, tablePart } from '../recordBuilders';
import type { UlmDataRecord } from '../UlmDataRecord';
import {
  QUANT_MARGINS_AND_RATIOS_DATA_ITEMS,
  QUANT_PRICE_AND_PERFORMANCE_DATA_ITEMS,
  QUANT_VALUATION_DATA_ITEMS,
  type QuantInputItem,
} from './quantInputItems';
import {
  type QuantComparison,
  type QuantMetric,
  ulmQuantCategoryTypeLabels,
  ulmQuantMetricLabels,
} from './quantLabels';

/** From the nearest peers outwards. */
const COHORTS: readonly QuantComparison[] = [
  CohortType.COUNTRY,
  CohortType.COUNTRY_SECTOR,
  CohortType.REGIONAL,
  CohortType.REGIONAL_SECTOR,
  CohortType.GLOBAL,
  CohortType.GLOBAL_SECTOR,
];
/**
 * Taken from the enum's values, so a member added there becomes an option here and needs a label
 * of its own.
 */
const HISTORIES: readonly QuantComparison[] = Object.values(SelfPeriodType);

/**
 * The suffix keeps the record's id distinct from the bare input key.
 */
const quantFavoriteId = (inputKey: string) => `${inputKey}_quant`;

/**
 * Joins the comparison and the metric with a space, long with long and short with short.
 */
const buildQuantOptionLabels = (comparison: QuantComparison, metric: QuantMetric) => {
  const start = ulmQuantCategoryTypeLabels[comparison];
  const end = ulmQuantMetricLabels[metric];
  return labelPair(
    `${start.periodLabel} ${end.periodLabel}`,
    `${start.periodShortLabel} ${end.periodShortLabel}`,
  );
};

const createQuantOption = (inputKey: string, comparison: QuantComparison, metric: QuantMetric) =>
  periodOption(
    buildQuantOptionLabels(comparison, metric),
    ValueFormatTemplates.rankValue,
    tablePart(buildQuantKey(inputKey, comparison, metric)),
  );

/**
 * The subcategory is left out, because it differs between the lists and is passed with each
 * record.
 */
const record = createRecordBuilder({
  category: UlmDataCategory.QUANT,
  availableAssetCategories: [Category.EQUITY],
});

/**
 * A figure without selfHistory gets the six cohorts only; otherwise the histories follow them. The
 * metric is fixed to the percentile rank, in step with the label's ending.
 */
const createQuantRecordsForInputKey = (
  { inputKey, labels, selfHistory }: QuantInputItem,
  subCategory: UlmDataSubCategory,
) =>
  record(
    quantFavoriteId(inputKey),
    `${labels.label} (Percentile Rank)`,
    labels.shortLabel,
    (selfHistory ? [...COHORTS, ...HISTORIES] : COHORTS).map(comparison =>
      createQuantOption(inputKey, comparison, QuantKeyULXSuffix.ULX_PERCENTILE_RANK),
    ),
    { subCategory },
  );

export const quantMarginsAndRatiosDataRecords: readonly UlmDataRecord[] =
  QUANT_MARGINS_AND_RATIOS_DATA_ITEMS.map(item =>
    createQuantRecordsForInputKey(item, UlmDataSubCategory.RATIOS),
  );

export const quantValuationDataRecords: readonly UlmDataRecord[] = QUANT_VALUATION_DATA_ITEMS.map(
  item => createQuantRecordsForInputKey(item, UlmDataSubCategory.VALUATION),
);

export const quantPrinceAndPerformanceDataRecords: readonly UlmDataRecord[] =
  QUANT_PRICE_AND_PERFORMANCE_DATA_ITEMS.map(item =>
    createQuantRecordsForInputKey(item, UlmDataSubCategory.PRICE_PERFORMANCE),
  );
