/*
 * Makes the resources for ranking keys, either all at once or for a single key. Both ways rest on
 * the same families, each a list of inputs, middles and suffixes: one multiplies them out, the
 * other takes a key apart and looks up its pieces.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import type { UlmDataKeyResource } from '../engine/keyResources';
import {
  buildQuantKey,
  CohortType,
  marginAndRatiosQuantInputKeys,
  priceAndPerformanceQuantInputKeys,
  quantCurrencyKeys,
  QuantKeyCohortSuffix,
  QuantKeyULXSuffix,
  selfHistoryQuantInputKeys,
  selfHistorySuffixes,
  SelfPeriodType,
  valuationQuantInputKeys,
} from '../quant/quantKeyGrammar';
import { createSingleKeyResources } from './createSingleKeyResources';
import { once } from './once';

// The families of ranking keys, in the service's order. The tables of these keys take long to build;
// their grammar says the same.
const getFamilies = once(() => {
  const companyInputs = [...marginAndRatiosQuantInputKeys, ...valuationQuantInputKeys];
  const cohorts = Object.values(CohortType);
  const cohortSuffixes = Object.values(QuantKeyCohortSuffix);
  const ulxSuffixes = Object.values(QuantKeyULXSuffix);
  // The wide string type lets `includes` below take any piece of an unknown key.
  const families: readonly (readonly (readonly string[])[])[] = [
    [companyInputs, cohorts, cohortSuffixes],
    [companyInputs, cohorts, ulxSuffixes],
    [priceAndPerformanceQuantInputKeys, cohorts, cohortSuffixes],
    [priceAndPerformanceQuantInputKeys, cohorts, ulxSuffixes],
    [selfHistoryQuantInputKeys, Object.values(SelfPeriodType), selfHistorySuffixes],
  ];
  return families;
});

/**
 * Goes one key at a time because the currency flag holds for a whole call and differs from key to
 * key.
 */
const createQuantResource = (key: string): UlmDataKeyResource =>
  createSingleKeyResources(
    KeyHandlerType.NUMBER_DATE,
    [key],
    { field: 'value' },
    quantCurrencyKeys.has(key),
  )[0];

export const quantKeyResources = () =>
  getFamilies().flatMap(([inputs, middles, suffixes]) =>
    inputs.flatMap(input =>
      middles.flatMap(middle =>
        suffixes.map(suffix => createQuantResource(buildQuantKey(input, middle, suffix))),
      ),
    ),
  );

/** An input may hold "_", the two parts behind it never do. */
const QUANT_KEY = /^(.+)_([^_]+)_([^_]+)$/;

/**
 * Checks a key without building the full list.
 */
export const findQuantKeyResource = (key: string): UlmDataKeyResource | undefined => {
  // The first group is greedy, so "a_b_c_d" splits into "a_b", "c" and "d".
  const parts = QUANT_KEY.exec(key)?.slice(1);
  // All three pieces must fit the same family; pieces that are known only from different families
  // give undefined.
  return parts && getFamilies().some(family => family.every((part, i) => part.includes(parts[i])))
    ? createQuantResource(key)
    : undefined;
};
