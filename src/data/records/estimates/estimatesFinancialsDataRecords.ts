/*
 * Expands the mapping of estimated figures into one item per statistic and then into one record
 * per item. The first step settles labels, search words, format, axis and vendor id; the second
 * adds the periods. Every record has an option for each relative period, and records with a
 * twelve-month key have an NTM option in front. The items are exported as well, so changes to
 * their shape reach beyond the records.
 */
import {
  getRelativePeriodAliasKey,
  KeyRequestRelativePeriodWithoutAll,
} from '../../engine/keyRequests';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { reportedEstimates } from '../../vendor/estimateItemIds';
import { UlmDataSubCategory as SubCategory } from '../categories';
import { AxisGroupCategory as Axis } from '../graphTypes';
import { UlmPeriodLabels } from '../periodLabels';
import { keyGraphPart, periodOption, tablePart } from '../recordBuilders';
import type { UlmDataRecord, ValueFormat } from '../UlmDataRecord';
import { createEstimatesBuilder } from './createEstimatesBuilder';
import { ESTIMATE_FINANCIALS_MAPPING } from './estimateFinancialsMapping';
import { EstimateValueType } from './EstimateValueType';
import { UlmDataRelativeForwardPeriodLabels } from './relativePeriodLabels';

/** One statistic of one estimated figure. */
export interface EstimateFinancialsItem {
  readonly key: string;
  readonly ntmKey?: string;
  /** 0 where the vendor has none. */
  readonly dataItemId: number;
  readonly label: string;
  readonly shortLabel: string;
  readonly searchKeywords: readonly string[];
  readonly isPopular: boolean;
  readonly valueFormat: ValueFormat;
  readonly axisGroupCategory: Axis;
}

/**
 * Typed as a full Record, so a new statistic does not compile until it has both endings. The
 * leading spaces matter, since the endings are appended directly to the label.
 */
const LABEL_ENDINGS: Readonly<Record<EstimateValueType, readonly [long: string, short: string]>> = {
  [EstimateValueType.LOW]: [' Consensus Low', ' - Est Low'],
  [EstimateValueType.HIGH]: [' Consensus High', ' - Est High'],
  [EstimateValueType.COUNT]: [' Consensus Analyst Count', ' - Est #'],
  [EstimateValueType.AVERAGE]: [' Consensus Average', ' - Est Avg'],
  [EstimateValueType.MEDIAN]: [' Consensus Median', ' - Est Med'],
  [EstimateValueType.STANDARD_DEVIATION]: [' Consensus Std Dev', ' - Est StdDev'],
};

const CONSENSUS_WORDS = ['analyst consensus', 'consensus', 'estimate', 'estimates', 'est'];

/**
 * "Sales | Revenues" with the short label "Revenues" and HIGH gives "Sales | Revenues Consensus
 * High" and "Revenues - Est High". Without a short label, "EBIT" gives "EBIT - Est High".
 */
const generateEstimateLabel = ({
  label,
  shortLabel = label,
  type,
}: {
  label: string;
  shortLabel?: string;
  type: EstimateValueType;
}) => {
  const [long, short] = LABEL_ENDINGS[type];
  return { label: label + long, shortLabel: shortLabel + short };
};

export const EST_FINANCIALS_MAIN_ITEMS: readonly EstimateFinancialsItem[] =
  ESTIMATE_FINANCIALS_MAPPING.flatMap(family =>
    family.keys.map(({ type, isPopular = false, ...keys }) => {
      const labels = generateEstimateLabel({ ...family, type });
      // The number of analysts is a plain count whatever the figure measures, so it must not take
      // over the family's currency or per-share format, nor its axis.
      const isCount = type === EstimateValueType.COUNT;
      return {
        ...keys,
        dataItemId: reportedEstimates[keys.key] ?? 0,
        ...labels,
        searchKeywords: [...labels.label.split(' '), ...family.searchKeywords, ...CONSENSUS_WORDS],
        isPopular,
        valueFormat: isCount ? Format.integer : family.valueFormat,
        axisGroupCategory: isCount ? Axis.COUNT : family.axisGroupCategory,
      };
    }),
  );

const createEstimatePeriodOptions = ({
  key,
  ntmKey,
  dataItemId,
  valueFormat,
  axisGroupCategory,
}: EstimateFinancialsItem) => {
  // The table part reads an alias key made for the period, while the graph part keeps the plain
  // key and is given the period separately.
  const forward = KeyRequestRelativePeriodWithoutAll.map(name =>
    periodOption(
      UlmDataRelativeForwardPeriodLabels[name],
      valueFormat,
      tablePart(getRelativePeriodAliasKey(key, name)),
      keyGraphPart(key, axisGroupCategory, name, { financialForwardPeriod: name }),
    ),
  );
  // Families without a twelve-month key end here, with the relative periods alone.
  if (!ntmKey) return forward;
  // The NTM series has a key of its own, so its graph needs no period. This is also the one option
  // that carries dataItemId.
  const graph = keyGraphPart(ntmKey, axisGroupCategory);
  return [
    periodOption(UlmPeriodLabels.NTM, valueFormat, tablePart(ntmKey), graph, dataItemId),
    ...forward,
  ];
};

const record = createEstimatesBuilder(SubCategory.FORWARD_ESTIMATES);

export const estimatesFinancialsDataRecords: readonly UlmDataRecord[] =
  EST_FINANCIALS_MAIN_ITEMS.map(item =>
    record(item.key, item.label, item.shortLabel, createEstimatePeriodOptions(item), {
      isPopular: item.isPopular,
      searchKeywords: item.searchKeywords,
    }),
  );
