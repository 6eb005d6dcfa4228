/*
 * Builds the keys that show how far an estimate has moved from its earlier states, as an amount
 * and as a percentage. Estimates for relative periods have one key per earlier state, period and
 * form; the NTM estimates have no period and get their key from the earlier state alone. Relative
 * keys can also be resolved one by one: the key is split, its earlier state leads back to the
 * current estimate, and the same maker as for the list builds the resource. The tables behind this
 * are made on first use and then kept.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import {
  getDataRPeriodKeyItem,
  getRelativePeriodAliasKey,
  type KeyRequestRelativePeriod,
  KeyRequestRelativePeriodWithoutAll,
  parseRelativeDataPeriodAliasKey,
} from '../engine/keyRequests';
import { createUlmDataKeyResource, type UlmDataKeyResource } from '../engine/keyResources';
import {
  EquityNTMEstimatesCIDKeysEnum,
  EquityNTMEstimatesTIDKeysEnum,
} from '../keys/EquityNTMEstimatesKeysEnum';
import {
  EquityReportedEstimateRelCidKeys,
  EquityReportedEstimateRelTidKeys,
} from '../keys/EquityReportedEstimateKeys';
import * as revisions from './estimateRevisions';
import { once } from './once';

/** An estimate, its earlier states, and whether it is an amount in the currency asked for. */
type RevisedEstimate = readonly [last: string, revisions.RevisionKeys, useCustomCurrency: boolean];

/**
 * Each row must pair an estimate with the earlier states of the same statistic, which the compiler
 * can't check. EPS_GAAP goes with the NUM keys because it is the number of estimates; the average
 * is EPS_GAAP_MEAN.
 */
const getRevisedEstimates = once((): readonly RevisedEstimate[] => [
  [EquityReportedEstimateRelCidKeys.REVENUE_EST, revisions.EST_REVENUE_AVG_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.REVENUE_HIGH_EST, revisions.EST_REVENUE_HIGH_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.REVENUE_LOW_EST, revisions.EST_REVENUE_LOW_DATA_KEYS, true],
  [
    EquityReportedEstimateRelCidKeys.REVENUE_MEDIAN_EST,
    revisions.EST_REVENUE_MEDIAN_DATA_KEYS,
    true,
  ],
  [EquityReportedEstimateRelCidKeys.REVENUE_NUM_EST, revisions.EST_REVENUE_NUM_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.REV_STDDEV_EST, revisions.EST_REVENUE_STDDEV_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBITDA_EST, revisions.EST_EBITDA_AVG_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBITDA_HIGH_EST, revisions.EST_EBITDA_HIGH_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBITDA_LOW_EST, revisions.EST_EBITDA_LOW_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBITDA_MEDIAN_EST, revisions.EST_EBITDA_MEDIAN_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBITDA_NUM_EST, revisions.EST_EBITDA_NUM_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBITDA_STDDEV_EST, revisions.EST_EBITDA_STDDEV_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBIT_EST, revisions.EST_EBIT_AVG_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBIT_HIGH_EST, revisions.EST_EBIT_HIGH_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBIT_LOW_EST, revisions.EST_EBIT_LOW_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBIT_MEDIAN_EST, revisions.EST_EBIT_MEDIAN_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBIT_NUM_EST, revisions.EST_EBIT_NUM_DATA_KEYS, true],
  [EquityReportedEstimateRelCidKeys.EBIT_STDDEV_EST, revisions.EST_EBIT_STDDEV_DATA_KEYS, true],
  [EquityReportedEstimateRelTidKeys.EPS_NORM_EST, revisions.EST_EPS_AVG_KEYS, false],
  [EquityReportedEstimateRelTidKeys.EPS_NORM_HIGH_EST, revisions.EST_EPS_HIGH_KEYS, false],
  [EquityReportedEstimateRelTidKeys.EPS_NORM_LOW_EST, revisions.EST_EPS_LOW_KEYS, false],
  [EquityReportedEstimateRelTidKeys.EPS_NORM_MEDIAN_EST, revisions.EST_EPS_MEDIAN_KEYS, false],
  [EquityReportedEstimateRelTidKeys.IQ_EPS_NORM_NUM_EST, revisions.EST_EPS_NUM_KEYS, false],
  [EquityReportedEstimateRelTidKeys.EPS_NORM_STDDEV_EST, revisions.EST_EPS_STDDEV_KEYS, false],
  [EquityReportedEstimateRelTidKeys.EPS_GAAP, revisions.EST_GAAP_EPS_NUM_KEYS, false],
  [EquityReportedEstimateRelTidKeys.EPS_GAAP_HIGH, revisions.EST_GAAP_EPS_HIGH_KEYS, false],
  [EquityReportedEstimateRelTidKeys.EPS_GAAP_LOW, revisions.EST_GAAP_EPS_LOW_KEYS, false],
  [EquityReportedEstimateRelTidKeys.EPS_GAAP_MEAN, revisions.EST_GAAP_EPS_AVG_KEYS, false],
  [EquityReportedEstimateRelTidKeys.EPS_GAAP_MEDIAN, revisions.EST_GAAP_EPS_MEDIAN_KEYS, false],
  [EquityReportedEstimateRelTidKeys.EPS_GAAP_STANDART, revisions.EST_GAAP_EPS_STDDEV_KEYS, false],
]);

/** Amounts of the company; the estimates per share don't follow the currency. */
export const convertCurrencyEstimateKeys: readonly string[] = Object.values(
  EquityNTMEstimatesCIDKeysEnum,
);

/**
 * Rows carry no currency flag; it follows from the enum that the estimate belongs to.
 */
const getRevisedNtmEstimates = (): readonly (readonly [string, revisions.RevisionKeys])[] => [
  [EquityNTMEstimatesCIDKeysEnum.EST_SALES_AVG_NTM, revisions.EST_SALES_NTM_KEYS],
  [EquityNTMEstimatesCIDKeysEnum.EST_EBITDA_AVG_NTM, revisions.EST_EBITDA_NTM_KEYS],
  [EquityNTMEstimatesCIDKeysEnum.EST_EBIT_AVG_NTM, revisions.EST_EBIT_NTM_KEYS],
  [EquityNTMEstimatesTIDKeysEnum.EST_EPS_AVG_NTM, revisions.EST_EPS_NTM_KEYS],
  [EquityNTMEstimatesTIDKeysEnum.EST_EPS_GAAP_AVG_NTM, revisions.EST_EPS_GAAP_NTM_KEYS],
  [EquityNTMEstimatesTIDKeysEnum.EST_DPS_AVG_NTM, revisions.EST_DPS_NTM_KEYS],
];

/**
 * Gives two resources for each earlier state, the amount before the percentage.
 */
export const ntmRevisionKeyResources = () =>
  getRevisedNtmEstimates().flatMap(([last, revisionKeys]) => {
    // True for the three CID rows (sales, EBITDA, EBIT) and false for the three per-share TID
    // rows.
    const useCustomCurrency = convertCurrencyEstimateKeys.includes(last);
    return Object.values(revisionKeys).flatMap(base => [
      createUlmDataKeyResource({
        key: revisions.generateRevisionEstimateKey(base, 'chg'),
        loader: { handlerType: KeyHandlerType.NUMBER_CHG, data: { last, base }, useCustomCurrency },
      }),
      createUlmDataKeyResource({
        key: revisions.generateRevisionEstimateKey(base, 'chgPct'),
        loader: { handlerType: KeyHandlerType.CHG_PCT, data: { last, base }, useCustomCurrency },
      }),
    ]);
  });

/**
 * A suffix is both the end of the key and the choice of handler, so the two can't drift apart.
 * REVISION_KEY spells out the same suffixes and must change along with this table.
 */
const SUFFIXES = { _chg: KeyHandlerType.NUMBER_CHG, _chgPct: KeyHandlerType.CHG_PCT } as const;
type Suffix = keyof typeof SUFFIXES;

/**
 * Asks for both sides in the same relative period, so that the estimate for one period is never
 * compared with an earlier state of another. The key is named after the earlier state, not the
 * current estimate, since one estimate has several earlier states.
 */
const createRevisionResource = (
  [last, , useCustomCurrency]: RevisedEstimate,
  base: string,
  period: KeyRequestRelativePeriod,
  suffix: Suffix,
) =>
  createUlmDataKeyResource({
    key: getRelativePeriodAliasKey(base, period) + suffix,
    loader: {
      handlerType: SUFFIXES[suffix],
      data: {
        last: getDataRPeriodKeyItem(last, period),
        base: getDataRPeriodKeyItem(base, period),
      },
      useCustomCurrency,
    },
  });

/**
 * The number of resources is the count of earlier states times the count of periods times two,
 * which is why single keys have their own lookup.
 */
export const revisionKeyResources = () =>
  getRevisedEstimates().flatMap(estimate =>
    Object.values(estimate[1]).flatMap(base =>
      KeyRequestRelativePeriodWithoutAll.flatMap(period => [
        createRevisionResource(estimate, base, period, '_chg'),
        createRevisionResource(estimate, base, period, '_chgPct'),
      ]),
    ),
  );

/**
 * Turns the table round, from earlier state to its row. An earlier state may stand in one row
 * only: with a duplicate the map would keep the later row, while the list would build both.
 */
const getEstimateByRevisionKey = once(
  () =>
    new Map(
      getRevisedEstimates().flatMap(estimate =>
        Object.values(estimate[1]).map(base => [base, estimate] as const),
      ),
    ),
);

/**
 * The end anchor decides between the suffixes: "fest_a_rp_f1_chgPct" splits into "fest_a_rp_f1"
 * and "_chgPct", as a bare "_chg" would leave "Pct" over.
 */
const REVISION_KEY = /^(fest_.+_rp_f.+)(_chg(?:Pct)?)$/;

/**
 * The resource's key is put together again from the parsed parts instead of being copied, so
 * parsing an alias and building one must be exact opposites.
 */
export const findRevisionKeyResource = (key: string): UlmDataKeyResource | undefined => {
  // Without a match the empty array leaves `alias` undefined, and the check below ends the search.
  const [, alias, suffix] = REVISION_KEY.exec(key) ?? [];
  const request = alias && parseRelativeDataPeriodAliasKey(alias);
  // A string from the parser means the alias holds no relative period.
  if (!request || typeof request === 'string') return undefined;
  // Undefined for a well-formed key whose earlier state is in no row; the final expression then
  // returns undefined too.
  const estimate = getEstimateByRevisionKey().get(request.key);
  const period = request.params?.relativePeriod;
  // The cast holds because the pattern lets through just the two suffixes that SUFFIXES has.
  return (
    estimate && period && createRevisionResource(estimate, request.key, period, suffix as Suffix)
  );
};
