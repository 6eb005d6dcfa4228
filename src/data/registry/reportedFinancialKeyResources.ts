/*
 * Makes the resources for reported financial figures, as a full list or for one key on demand.
 * Both ways share the same makers, so a key that is looked up gets the same loader as in the list.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import {
  getDataPeriodKeyItem,
  KeyRequestPeriod,
  parseDataPeriodAliasKey,
} from '../engine/keyRequests';
import { createUlmDataKeyResource, type UlmDataKeyResource } from '../engine/keyResources';
import { FrequencyEnum, reportedFinancial } from '../vendor/reportedFinancial';
import { createRequestResource } from './createRequestResource';
import { once } from './once';
import { reportedFinancialKeys } from './reportedFinancialKeys';

/**
 * Takes no separate key, unlike the default resource, which keeps the bare key although its
 * request names a period.
 */
const createPeriodResource = (key: string, period: KeyRequestPeriod) =>
  createRequestResource(KeyHandlerType.FINANCIAL_NUMBER, getDataPeriodKeyItem(key, period));

/** Without a period, a key stands for the latest quarter or for the last twelve months. */
const createDefaultResource = (key: string) => {
  // A key without an entry counts as not quarterly and so falls to LTM.
  const isQuarterly = reportedFinancial[key]?.[1] === FrequencyEnum.quarterly;
  const period = isQuarterly ? KeyRequestPeriod.QUARTERLY : KeyRequestPeriod.LTM;
  return createUlmDataKeyResource({
    key,
    loader: {
      handlerType: KeyHandlerType.FINANCIAL_NUMBER,
      data: [getDataPeriodKeyItem(key, period)],
    },
  });
};

/**
 * Gives four resources per key: the bare one, then LTM, quarterly and annual.
 */
export const reportedFinancialKeyResources = () =>
  reportedFinancialKeys.flatMap(key => [
    createDefaultResource(key),
    createPeriodResource(key, KeyRequestPeriod.LTM),
    createPeriodResource(key, KeyRequestPeriod.QUARTERLY),
    createPeriodResource(key, KeyRequestPeriod.ANNUAL),
  ]);

const getKnownKeys = once(() => new Set(reportedFinancialKeys));

export const findReportedFinancialKeyResource = (key: string): UlmDataKeyResource | undefined => {
  // Turns away foreign keys before the set of known keys has to be built.
  if (!key.startsWith('f_')) return undefined;
  if (getKnownKeys().has(key)) return createDefaultResource(key);
  // A string result means no period was found, and the bare key was already tried above.
  const request = parseDataPeriodAliasKey(key);
  return typeof request !== 'string' && getKnownKeys().has(request.key)
    ? createRequestResource(KeyHandlerType.FINANCIAL_NUMBER, request)
    : undefined;
};
