/*
 * Reduces the part of a time series from a start day on to one figure: a total, an average, an
 * extreme, the distance from an extreme, or a spread. The handler settles the start first, narrows
 * the series with the last price if there is one, and packs the result with the start instant and
 * field name into a selection. The helpers for totals and extremes filter that selection by day
 * themselves, so they also work on a series nobody has cut. The operator finally decides which
 * helper runs and which date the item bears.
 */
import type { ValueOf } from '../../../core/model/types';
import { getChangeInValue, getPercentageChange } from '../changeMath';
import { createNumberDateItem } from '../dataItems';
import { arrayStartRangeDates, type Series } from '../series';
import type { NamedInputs, UlmDataHandler } from '../types';
import { containsValue, getField, isEmptyArray } from '../values';
import type { KeyDate, KeyValueRecord } from '../wireFormats';

export const MathOperationsType = {
  COUNT: 'Count',
  SUM: 'Sum',
  AVG: 'Average',
  MEDIAN: 'Median',
  MAX: 'Maximum',
  MAX_DIFFERENCE: 'Maximum Difference',
  MAX_DIFFERENCE_PCT: 'Maximum Difference Pct',
  MIN: 'Minimum',
  MIN_DIFFERENCE: 'Minimum Difference',
  MIN_DIFFERENCE_PCT: 'Minimum Difference Pct',
  RANGE: 'Range',
} as const;
export type MathOperationsType = ValueOf<typeof MathOperationsType>;

interface Selection {
  readonly arr: Series;
  /** Epoch milliseconds. */
  readonly startDate: number;
  readonly valueKey: string;
}

/** Days are read as UTC here. It cancels out: start and entries are read alike. */
const toInstant = (date: KeyDate | null | undefined) => new Date(date ?? NaN).getTime();

const read = (entry: KeyValueRecord, valueKey: string) =>
  (entry as Readonly<Record<string, unknown>>)[valueKey] as number | null | undefined;

/** The start day counts. */
const select = ({ arr, startDate }: Selection) =>
  arr.filter(({ date }) => toInstant(date) >= startDate);

const sum = (entries: Series, valueKey: string): number | undefined => {
  // No entries add up to 0, while entries that all lack the field give undefined, so the two cases
  // stay apart.
  if (!entries.length) return 0;
  let total: number | undefined;
  for (const entry of entries) {
    const value = read(entry, valueKey);
    // A null counts as 0 but still makes the total a number; an undefined value is passed over. So
    // 2, null, undefined gives 2.
    if (value !== undefined) total = (total ?? 0) + (value ?? 0);
  }
  return total;
};

export const getSumOfArray = (selection: Selection) => sum(select(selection), selection.valueKey);

export const getAvgOfArray = (selection: Selection) => {
  const entries = select(selection);
  // The divisor counts entries without a value too: 2, null, undefined averages 2 / 3. An empty
  // selection is 0 / 0, hence NaN and not 0.
  return (sum(entries, selection.valueKey) ?? NaN) / entries.length;
};

/** The first of the entries with the largest value, or with sign -1 the smallest. */
const getExtreme = (selection: Selection, sign: 1 | -1) => {
  let extreme: KeyValueRecord | undefined;
  let extremeValue = -Infinity;
  for (const entry of select(selection)) {
    const value = read(entry, selection.valueKey);
    if (typeof value !== 'number' || Number.isNaN(value)) continue;
    // The sign turns the search for a minimum into one for a maximum: for 5, 3, 3 it compares -5,
    // -3, -3 and keeps the first 3, as the strict comparison lets no tie replace it.
    if (!extreme || sign * value > extremeValue) {
      extreme = entry;
      extremeValue = sign * value;
    }
  }
  return extreme;
};
export const getMaxOfArray = (selection: Selection) => getExtreme(selection, 1);
export const getMinOfArray = (selection: Selection) => getExtreme(selection, -1);

const getRange = (arr: Series, valueKey: string) => {
  const values = arr
    .map(entry => getField(entry, valueKey))
    .filter((value): value is number => typeof value === 'number' && !Number.isNaN(value));
  // Without this exit the reductions below would throw, since they have no initial value. A single
  // number gives a range of 0.
  if (!values.length) return null;
  return values.reduce((a, b) => Math.max(a, b)) - values.reduce((a, b) => Math.min(a, b));
};

const getOldest = (arr: Series) =>
  arr.reduce<KeyValueRecord | null>((oldest, entry) => {
    // Skipping undated entries is what makes the non-null assertion on the next line hold.
    if (entry.date == null) return oldest;
    return !oldest || entry.date < oldest.date! ? entry : oldest;
  }, null);

interface AggregateOptions {
  readonly mathOperator: MathOperationsType;
  readonly valueKey?: string;
  /** Without a start the whole series counts. */
  readonly showDataWithNoStartMatch?: boolean;
}

/** A figure over the part of a series since a start, such as the fund flows of a month. */
export const ulmMathOperationsDataHandler: UlmDataHandler<
  NamedInputs<'arr' | 'start', 'last'>,
  AggregateOptions
> = ({ data, options }) => {
  if (isEmptyArray(data.arr) || !Array.isArray(data.arr) || !options) return null;
  const { mathOperator, valueKey = 'value', showDataWithNoStartMatch } = options;
  const series: Series = data.arr;
  const given = containsValue(data.start) ? data.start : null;
  // A start without a value counts as not given. The oldest dated entry steps in only if the
  // option asks for it; otherwise there is no figure.
  const start = given ?? (showDataWithNoStartMatch ? getOldest(series) : null);
  if (!start) return null;

  const last = data.last as KeyValueRecord | null | undefined;
  const arr = last ? arrayStartRangeDates(series, start, last, true) : series;
  if (!arr.length) return null;
  // If the start has no date this instant is NaN, no comparison with it succeeds, and the
  // selection is empty.
  const selection = { arr, startDate: toInstant(start.date), valueKey };

  const toExtremeItem = (extreme: KeyValueRecord | undefined) =>
    extreme ? createNumberDateItem(extreme.value, extreme.date) : null;
  const toDifferenceItem = (
    extreme: KeyValueRecord | undefined,
    difference: (value: number, base: number) => number,
  ) => {
    // The distance runs from the extreme to the last price, or to the first entry when there is no
    // last: a last of 90 under a high of 100 gives -10. The item is dated by this reference, not
    // by the day of the extreme.
    const reference = last ?? series[0];
    return extreme
      ? createNumberDateItem(
          difference(reference.value as number, extreme.value as number),
          reference.date,
        )
      : null;
  };

  // Sums, averages and ranges describe a period and bear its start date; a plain extreme bears its
  // own day.
  switch (mathOperator) {
    case MathOperationsType.SUM:
      return createNumberDateItem(getSumOfArray(selection), start.date);
    case MathOperationsType.AVG:
      return createNumberDateItem(getAvgOfArray(selection), start.date);
    case MathOperationsType.MAX:
      return toExtremeItem(getMaxOfArray(selection));
    case MathOperationsType.MIN:
      return toExtremeItem(getMinOfArray(selection));
    case MathOperationsType.MAX_DIFFERENCE:
      return toDifferenceItem(getMaxOfArray(selection), getChangeInValue);
    case MathOperationsType.MAX_DIFFERENCE_PCT:
      return toDifferenceItem(getMaxOfArray(selection), getPercentageChange);
    case MathOperationsType.MIN_DIFFERENCE:
      return toDifferenceItem(getMinOfArray(selection), getChangeInValue);
    case MathOperationsType.MIN_DIFFERENCE_PCT:
      return toDifferenceItem(getMinOfArray(selection), getPercentageChange);
    case MathOperationsType.RANGE: {
      const range = getRange(arr, valueKey);
      return range === null ? null : createNumberDateItem(range, start.date);
    }
    default:
      return null;
  }
};
