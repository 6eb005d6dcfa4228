/*
 * Declares the growth figures of each main estimate item, as a difference and as a percentage.
 * Annual figures are compared with the year before, quarterly ones with the quarter before and
 * with the same quarter a year before. Where a comparison reaches back past the first estimate, a
 * reported actual takes the place of the base. Most bases can be requested directly, but the
 * year-ago bases of the first three quarters are picked from a list.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import {
  getDataPeriodKeyItem,
  getDataRPeriodKeyItem,
  KeyRequestPeriod,
  KeyRequestRelativePeriod,
} from '../engine/keyRequests';
import { createUlmDataKeyResource, type KeyResourceInput } from '../engine/keyResources';
import { EstimateCalculationsDataKey } from './EstimateCalculationsDataKey';
import { mainEstimateItems } from './mainEstimateItems';

type Item = (typeof mainEstimateItems)[number];
const YEARS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
const QUARTERS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11] as const;
type Year = (typeof YEARS)[number];
type Quarter = (typeof QUARTERS)[number];
/** What is compared with what, as the keys name it. */
type Comparison =
  'ACTUAL_YOY' | `EST_FY${Year}_YOY` | `EST_FQ${Quarter}_YOY` | `EST_FQ${Quarter}_QOQ`;

/**
 * Both resources get the same `last` and `base`, so the difference and the percentage under one
 * comparison cannot drift apart.
 */
const change = (
  { name, useCustomCurrency }: Item,
  comparison: Comparison,
  last: KeyResourceInput,
  base: KeyResourceInput,
) => [
  createUlmDataKeyResource({
    key: EstimateCalculationsDataKey[`${name}_${comparison}_CHG` as const],
    loader: { handlerType: KeyHandlerType.NUMBER_CHG, data: { last, base }, useCustomCurrency },
  }),
  createUlmDataKeyResource({
    key: EstimateCalculationsDataKey[`${name}_${comparison}_PCT` as const],
    loader: { handlerType: KeyHandlerType.CHG_PCT, data: { last, base }, useCustomCurrency },
  }),
];

const year = (item: Item, n: Year) =>
  getDataRPeriodKeyItem(item.estimate, KeyRequestRelativePeriod[`FY${n}` as const]);

const quarter = (item: Item, n: Quarter) =>
  getDataRPeriodKeyItem(item.estimate, KeyRequestRelativePeriod[`FQ${n}` as const]);

const changesOf = (item: Item) => {
  // `FY0` and `FQ0` have no earlier estimate to be compared with, so these latest actuals serve as
  // their bases. `lastQuarter` is also the year-ago base of `FQ3`: four quarters before it is the
  // one just before `FQ0`. From `FQ4` on the base is an estimate again, `FQ0` for `FQ4`.
  const lastYear = getDataPeriodKeyItem(item.actual, KeyRequestPeriod.ANNUAL);
  const lastQuarter = getDataPeriodKeyItem(item.actual, KeyRequestPeriod.QUARTERLY);
  return [
    ...change(item, 'ACTUAL_YOY', lastYear, item.previousAnnualActual),
    ...YEARS.flatMap(n =>
      change(
        item,
        `EST_FY${n}_YOY`,
        year(item, n),
        n === 0 ? lastYear : year(item, (n - 1) as Year),
      ),
    ),
    ...QUARTERS.flatMap(n =>
      change(
        item,
        `EST_FQ${n}_QOQ`,
        quarter(item, n),
        n === 0 ? lastQuarter : quarter(item, (n - 1) as Quarter),
      ),
    ),
    ...QUARTERS.slice(3).flatMap(n =>
      change(
        item,
        `EST_FQ${n}_YOY`,
        quarter(item, n),
        n === 3 ? lastQuarter : quarter(item, (n - 4) as Quarter),
      ),
    ),
  ];
};

/**
 * The first three quarters are compared with reported ones that no request can name; they stand in
 * the list of past quarters, the latest first.
 */
const changesAgainstPastQuarters = (item: Item) =>
  ([0, 1, 2] as const).flatMap(n => {
    // With the latest past quarter at index 0, the quarter four before `FQ0` is at index 3, that
    // for `FQ1` at 2 and that for `FQ2` at 1.
    const loader = {
      data: { arr: item.quarterlyActuals, last: quarter(item, n) },
      options: { index: 3 - n },
      useCustomCurrency: item.useCustomCurrency,
    };
    return [
      createUlmDataKeyResource({
        key: EstimateCalculationsDataKey[`${item.name}_EST_FQ${n}_YOY_CHG` as const],
        loader: { ...loader, handlerType: KeyHandlerType.ARR_NUMBER_CHG },
      }),
      createUlmDataKeyResource({
        key: EstimateCalculationsDataKey[`${item.name}_EST_FQ${n}_YOY_PCT` as const],
        loader: { ...loader, handlerType: KeyHandlerType.ARR_CHG_PCT },
      }),
    ];
  });

export const estimateCalculationKeyResources = () => [
  ...mainEstimateItems.flatMap(changesOf),
  ...mainEstimateItems.flatMap(changesAgainstPastQuarters),
];
