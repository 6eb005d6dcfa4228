/*
 * Measures how far prices move within a window: volatility, z-score, yearly low and high, position
 * in the range, distance from an extreme, and range width. Most handlers cut the series between a
 * start and the last price and then make one pass over it. The low and high search is shared with
 * the position handler and tells input still loading from a window without numbers. The range
 * width is the one figure here with a memory, kept in the metadata of the previous item.
 */
import type { ValueOf } from '../../../core/model/types';
import { getChangeInValue, getPercentageChange } from '../changeMath';
import {
  createNumberDateItem,
  createNumberDifferencePercentageItem,
  createNumberItem,
} from '../dataItems';
import { calculateZScore } from '../indicators';
import { arrayStartRange, arrayStartRangeDates, type Series } from '../series';
import type { NamedInputs, UlmDataHandler } from '../types';
import {
  containsValue,
  getMaxValue,
  getMinValue,
  isDatesEqual,
  isEmptyArray,
  isNotLoaded,
  type ValuedRecord,
} from '../values';
import type { KeyValueRecord } from '../wireFormats';
import { ulmNumberChgDataHandler } from './changes';

const TRADING_DAYS = 252;

type SeriesWindow = NamedInputs<'arr' | 'last' | 'start'>;

/**
 * Besides narrowing the type it rejects an empty array, so callers need no separate test.
 */
const isSeries = (arr: unknown): arr is Series => Array.isArray(arr) && arr.length > 0;

/** The yearly volatility of daily returns, in percent. No mean is subtracted. */
export const ulmVolatilityDataHandler: UlmDataHandler<SeriesWindow> = ({
  data: { arr, last, start },
}) => {
  if (!isSeries(arr) || !containsValue(last) || !containsValue(start)) return null;
  const closes = arrayStartRange(arr, start, last);
  if (!closes) return null;
  // A return needs two closes, so there is one return fewer than there are closes.
  const count = closes.length - 1;
  let squares = 0;
  // The series runs from the newest close, so the next index holds the earlier close, the base of
  // the return.
  for (let i = 0; i < count; i++) squares += getPercentageChange(closes[i], closes[i + 1]) ** 2;
  // Returns of 0.01 and -0.01 have squares adding up to 0.0002; times 252 / 2 that is 0.0252, and
  // its root in percent is about 15.87.
  const volatility = 100 * Math.sqrt((TRADING_DAYS / count) * squares);
  // A single close leads to NaN and unchanged closes to 0; both end as null.
  return volatility ? createNumberDateItem(volatility, last.date) : null;
};

/** The change as a fraction; null without a number to measure it from. */
export const calculateValuePercentageChange = (
  base: KeyValueRecord | null | undefined,
  value: number | KeyValueRecord,
): number | null => {
  const baseValue = base?.value;
  if (typeof baseValue !== 'number') return null;
  return getPercentageChange(
    typeof value === 'number' ? value : (value.value as number),
    baseValue,
  );
};

export const ulmZScoreDataHandler: UlmDataHandler<
  NamedInputs<'last' | 'base' | 'yearVolatility'>
> = ({ data: { last, base, yearVolatility } }) => {
  if (!containsValue(yearVolatility) || !containsValue(last) || !containsValue(base)) return null;
  const change = calculateValuePercentageChange(base, last);
  const score = change === null ? null : calculateZScore(change, yearVolatility.value);
  // A null score fails this test as well, so a base without a number ends here.
  return Number.isFinite(score) ? createNumberDateItem(score, last.date) : null;
};

/** The lowest and highest value after the start; undefined while an input is not loaded. */
export const vhGetYearLowHigh = (
  inputs: readonly [arr: unknown, last: unknown, start: unknown],
): { readonly low: number; readonly high: number } | null | undefined => {
  // Must come before the checks below, which would report input that is still loading as null.
  if (isNotLoaded(inputs)) return undefined;
  const [arr, last, start] = inputs;
  if (isEmptyArray(arr) || !containsValue(last) || isDatesEqual(start, last)) return null;
  let low = Infinity;
  let high = -Infinity;
  for (const { value } of arrayStartRangeDates(arr as Series, start, last)) {
    if (typeof value !== 'number' || Number.isNaN(value)) continue;
    if (value < low) low = value;
    if (value > high) high = value;
  }
  // If no number was found, low is still Infinity and high -Infinity, so the comparison fails and
  // null results.
  return low <= high ? { low, high } : null;
};

/** Where the last price lies in the range: 0 at its low, 1 at its high. */
export const ulmYearRangePctDataHandler: UlmDataHandler<SeriesWindow> = ({
  data: { arr, last, start },
}) => {
  const range = vhGetYearLowHigh([arr, last, start]);
  // Loading and empty both end as null here; callers that need the difference use the function
  // above.
  if (!range) return null;
  const { low, high } = range;
  // With a low of 80 and a high of 120, a last price of 110 gives 0.75.
  return createNumberItem(((last as ValuedRecord).value - low) / (high - low));
};

/** Which extreme of a series is looked for. */
export const DomainType = { MAX_HIGH: 'max', MIN_LOW: 'min' } as const;
export type DomainType = ValueOf<typeof DomainType>;

export const ulmRangeStatsDataHandler: UlmDataHandler<
  SeriesWindow,
  { readonly domainType?: DomainType }
> = ({ data: { arr, last, start }, options }) => {
  if (isEmptyArray(arr) || !containsValue(last) || !containsValue(start)) return null;
  // Without a domain type the highest value is looked for.
  const sign = options?.domainType === DomainType.MIN_LOW ? -1 : 1;
  let extreme: ValuedRecord | null = null;
  for (const point of arrayStartRangeDates(arr as Series, start, last)) {
    if (!containsValue(point)) continue;
    // The strict comparison keeps the first of equal extremes. The differences below run from that
    // extreme to the last price: 90 against a high of 120 is -30, or -0.25 as a fraction.
    if (!extreme || sign * point.value > sign * extreme.value) extreme = point;
  }
  return (
    extreme &&
    createNumberDifferencePercentageItem({
      value: extreme.value,
      date: extreme.date,
      difference: getChangeInValue(last.value, extreme.value),
      differencePct: getPercentageChange(last.value, extreme.value),
    })
  );
};

/**
 * The width of the 52-week range, in price units. Both ends move with live prices: they travel in
 * the item and come back with the next quote.
 */
export const ulmMinMaxRangeHandler: UlmDataHandler<NamedInputs<'min' | 'max' | 'last'>> = ({
  data,
  prevItemValue,
}) => {
  const { last } = data;
  if (!containsValue(last)) return null;
  const previous = prevItemValue?.metadata;
  // The ends of the previous item take precedence over the stored ones, or a high reached earlier
  // in the day would be lost. From 80 to 120, a quote of 125 gives a width of 45; a later 70 gives
  // 55, since 125 came back with the item.
  const min = getMinValue<KeyValueRecord>(last, (previous?.min ?? data.min) as KeyValueRecord);
  const max = getMaxValue<KeyValueRecord>(last, (previous?.max ?? data.max) as KeyValueRecord);
  // The maximum stands in as the last price and the minimum as the base, so their change is the
  // width.
  return ulmNumberChgDataHandler({ data: { last: max, base: min }, metadata: { min, max } });
};
