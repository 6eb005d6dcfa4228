import type { ValueOf } from '../../../core/model/types';
import { CohortType, QuantKeyULXSuffix, SelfPeriodType } from '../../quant/quantKeyGrammar';
import { labelPair, type PeriodLabelPair } from '../periodLabels';

/** What a security is ranked among: other securities, or its own past. */
export type QuantComparison = ValueOf<typeof CohortType> | ValueOf<typeof SelfPeriodType>;

export const ulmQuantCategoryTypeLabels: Readonly<Record<QuantComparison, PeriodLabelPair>> = {
  [CohortType.GLOBAL]: labelPair('Global', 'Global'),
  [CohortType.GLOBAL_SECTOR]: labelPair('Global Sector', 'Global Sec'),
  [CohortType.REGIONAL]: labelPair('Region', 'Region'),
  [CohortType.REGIONAL_SECTOR]: labelPair('Region Sector', 'Region Sec'),
  [CohortType.COUNTRY]: labelPair('Country', 'Country'),
  [CohortType.COUNTRY_SECTOR]: labelPair('Country Sector', 'Country Sec'),
  [SelfPeriodType.SELF_10_YEAR]: labelPair('10-Year History', '10Y'),
  [SelfPeriodType.SELF_20_YEAR]: labelPair('20-Year History', '20Y'),
};

export const ulmQuantMetricLabels = {
  [QuantKeyULXSuffix.ULX_PERCENTILE_RANK]: labelPair('Rank', 'R'),
} as const;
export type QuantMetric = keyof typeof ulmQuantMetricLabels;
