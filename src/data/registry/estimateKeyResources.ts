/*
 * Declares the resources for analysts' estimates and reported actuals, and can also find one of
 * them by its key. Keys without a period become plain dated numbers; the others are crossed with
 * fiscal or relative periods and become labelled numbers. The lookup parses the period out of the
 * key and checks the rest against the same key lists, so it can build one resource without
 * building the whole lists. A change to which keys go with which periods must be made in the lists
 * and in the lookup alike.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import {
  getDataPeriodKeyItem,
  getDataRPeriodKeyItem,
  type KeyRequestDTO,
  KeyRequestPeriod,
  KeyRequestRelativePeriod,
  KeyRequestRelativePeriodWithoutAll,
  parseDataPeriodAliasKey,
  parseRelativeDataPeriodAliasKey,
  relativePeriodsList,
} from '../engine/keyRequests';
import type { UlmDataKeyResource } from '../engine/keyResources';
import {
  EquityReportedEstimateNrelCidKeys,
  EquityReportedEstimateNrelTidKeys,
  EquityReportedEstimateRelCidKeys,
  EquityReportedEstimateRelTidKeys,
} from '../keys/EquityReportedEstimateKeys';
import {
  EquityReportedEstimateNperCidKeys,
  EquityReportedEstimateNperTidKeys,
} from '../keys/EquityReportedEstimateNperKeys';
import { createRequestResource } from './createRequestResource';
import { createSingleKeyResources } from './createSingleKeyResources';
import { once } from './once';

/** Price targets of the listing, then targets, growth and ratings of the company. */
export const nperEstimateKeyResources = () => [
  ...createSingleKeyResources(
    KeyHandlerType.NUMBER_DATE,
    Object.values(EquityReportedEstimateNperTidKeys),
    { field: 'value' },
    true,
  ),
  ...createSingleKeyResources(
    KeyHandlerType.NUMBER_DATE,
    Object.values(EquityReportedEstimateNperCidKeys),
    { field: 'value' },
  ),
];

// Estimates are asked for by relative period, actuals by fiscal period; some actuals by both.

const companyEstimates: readonly string[] = Object.values(EquityReportedEstimateRelCidKeys);
const shareEstimates: readonly string[] = Object.values(EquityReportedEstimateRelTidKeys);
const companyActuals: readonly string[] = Object.values(EquityReportedEstimateNrelCidKeys);
const shareActuals: readonly string[] = Object.values(EquityReportedEstimateNrelTidKeys);
const companyActualsByRelativePeriod: readonly string[] = [
  EquityReportedEstimateNrelCidKeys.EST_ACT_EBIT,
  EquityReportedEstimateNrelCidKeys.EST_ACT_EBITDA,
  EquityReportedEstimateNrelCidKeys.EST_ACT_NET_INCOME_NORM,
  EquityReportedEstimateNrelCidKeys.EST_ACT_ADJUSTED_FFO,
  EquityReportedEstimateNrelCidKeys.EST_ACT_ADJUSTED_FFO_SHARE,
];

const createLabelResource = (request: KeyRequestDTO) =>
  createRequestResource(KeyHandlerType.NUMBER_DATE_LABEL, request);

const byFiscalPeriod = (keys: readonly string[]) =>
  keys.flatMap(key =>
    Object.values(KeyRequestPeriod).map(period =>
      createLabelResource(getDataPeriodKeyItem(key, period)),
    ),
  );

const byRelativePeriod = (
  keys: readonly string[],
  periods: readonly KeyRequestRelativePeriod[] = relativePeriodsList,
) =>
  keys.flatMap(key =>
    periods.map(period => createLabelResource(getDataRPeriodKeyItem(key, period))),
  );

/**
 * The five company actuals by relative period leave out `ALL`, unlike the estimates, which use the
 * default list. Share estimates appear both here and in the list below.
 */
export const cidEstimateLabelKeyResources = () => [
  ...byRelativePeriod([...companyEstimates, ...shareEstimates]),
  ...byFiscalPeriod(companyActuals),
  ...byRelativePeriod(companyActualsByRelativePeriod, KeyRequestRelativePeriodWithoutAll),
];

export const tidEstimateLabelKeyResources = () => [
  ...byRelativePeriod([...shareActuals, ...shareEstimates]),
  ...byFiscalPeriod(shareActuals),
];

/**
 * These two sets mirror the lists above. The five company actuals are kept out of the second one
 * because they need the extra check on `ALL`.
 */
const getFiscalPeriodKeys = once(() => new Set([...companyActuals, ...shareActuals]));
const getRelativePeriodKeys = once(
  () => new Set([...companyEstimates, ...shareEstimates, ...shareActuals]),
);

/** The resource of either list above that has this key. */
export const findEstimateLabelKeyResource = (key: string): UlmDataKeyResource | undefined => {
  // Cheap way out for keys of other kinds, before any parsing.
  if (!key.startsWith('fest_')) return undefined;
  const relative = parseRelativeDataPeriodAliasKey(key);
  // The parsers answer with a string when the key has no period of their kind. A key that does
  // parse as relative is settled here and is not tried as a fiscal one, even if it turns out to be
  // unknown.
  if (typeof relative !== 'string') {
    const isKnown =
      getRelativePeriodKeys().has(relative.key) ||
      (companyActualsByRelativePeriod.includes(relative.key) &&
        relative.params?.relativePeriod !== KeyRequestRelativePeriod.ALL);
    return isKnown ? createLabelResource(relative) : undefined;
  }
  const fiscal = parseDataPeriodAliasKey(key);
  return typeof fiscal !== 'string' && getFiscalPeriodKeys().has(fiscal.key)
    ? createLabelResource(fiscal)
    : undefined;
};
