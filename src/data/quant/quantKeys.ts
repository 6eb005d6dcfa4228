import {
  buildQuantKey,
  CohortType,
  marginAndRatiosQuantInputKeys,
  priceAndPerformanceQuantInputKeys,
  QuantKeyCohortSuffix,
  QuantKeyULXSuffix,
  selfHistoryQuantInputKeys,
  selfHistorySuffixes,
  SelfPeriodType,
  valuationQuantInputKeys,
} from './quantKeyGrammar';

// Building these tables takes tens of milliseconds on a phone: nothing that runs while the app starts
// may import this file.

type QuantKeys = Readonly<Record<string, string>>;

const product = (
  inputs: readonly string[],
  middles: readonly string[],
  suffixes: readonly string[],
): QuantKeys => {
  const keys: Record<string, string> = {};
  for (const input of inputs) {
    for (const middle of middles) {
      for (const suffix of suffixes) {
        const key = buildQuantKey(input, middle, suffix);
        keys[`QUANT_${key.replace(/[.-]/g, '_').toUpperCase()}`] = key;
      }
    }
  }
  return keys;
};

const companyInputs = [...marginAndRatiosQuantInputKeys, ...valuationQuantInputKeys];
const cohorts = Object.values(CohortType);
const cohortSuffixes = Object.values(QuantKeyCohortSuffix);
const ulxSuffixes = Object.values(QuantKeyULXSuffix);

export const QuantCompanyCohortKeys = product(companyInputs, cohorts, cohortSuffixes);
export const QuantCompanyUlxKeys = product(companyInputs, cohorts, ulxSuffixes);
export const QuantTradingCohortKeys = product(
  priceAndPerformanceQuantInputKeys,
  cohorts,
  cohortSuffixes,
);
export const QuantTradingUlxKeys = product(priceAndPerformanceQuantInputKeys, cohorts, ulxSuffixes);
export const QuantSelfHistoryKeys = product(
  selfHistoryQuantInputKeys,
  Object.values(SelfPeriodType),
  selfHistorySuffixes,
);

/** Every ranking key that the service knows. */
export const allQuantKeys: readonly string[] = [
  QuantCompanyCohortKeys,
  QuantCompanyUlxKeys,
  QuantTradingCohortKeys,
  QuantTradingUlxKeys,
  QuantSelfHistoryKeys,
].flatMap(keys => Object.values(keys));
