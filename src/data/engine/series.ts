import { convertToDate, toDay } from './dates';
import { containsDate, type ValuedRecord } from './values';
import type { KeyDate, KeyValueRecord } from './wireFormats';

/*
 * Windows of dated series. The service sends them newest first, and one stored list feeds several
 * resources and every live quote: nothing here changes it.
 */

export type Series = readonly KeyValueRecord[];

export interface SeriesPoint {
  readonly value: number;
  /** "YYYY-MM-DD" */
  readonly date: KeyDate | null | undefined;
  readonly close: number;
}

const toPoint = ({ value, date }: KeyValueRecord): SeriesPoint => {
  const close = value as number;
  return { value: close, date, close };
};

const toLastPoint = ({ value, date }: ValuedRecord): SeriesPoint => ({
  value,
  date: toDay(date),
  close: value,
});

/** The series with the last value in front; it replaces the stored value of its own day. */
export const addLastToArray = (series: Series, last: ValuedRecord): SeriesPoint[] => {
  const points = series.map(toPoint);
  if (!points.length) return points;
  const lastPoint = toLastPoint(last);
  return toDay(series[0].date) === lastPoint.date
    ? [lastPoint, ...points.slice(1)]
    : [lastPoint, ...points];
};

/**
 * The values newer than the start, newest first, with the last value in front when the series has
 * none of its day; null when the start is not in the series.
 */
export const arrayStartRange = (
  series: Series,
  start: KeyValueRecord,
  last: ValuedRecord,
): number[] | null => {
  const startDay = toDay(start.date);
  const lastDay = toDay(last.date);
  let position = series.findIndex(({ date }) => date === startDay);
  if (position < 0) position = series.findIndex(({ date }) => date === start.date);
  if (position < 0) return null;
  const values = series.slice(0, position).map(({ value }) => value as number);
  return series.some(({ date }) => date === lastDay) ? values : [last.value, ...values];
};

/** How many entries are newer than the first one (in time) that is dated on or after the start. */
const countAfterStart = (series: Series, start: unknown) => {
  if (!containsDate(start)) return series.length;
  const startInstant = convertToDate(start.date);
  if (Number.isNaN(startInstant)) return -1;
  let low = 0;
  let high = series.length;
  while (low < high) {
    const middle = (low + high) >>> 1;
    if (convertToDate(series[middle].date) >= startInstant) low = middle + 1;
    else high = middle;
  }
  // `low` entries are dated on or after the start, and the oldest of them is left out too.
  return low - 1;
};

interface StoredWindow {
  readonly newestDay: string;
  /** Oldest first. */
  readonly points: readonly SeriesPoint[];
  /** The points without the newest. Set once a last value of the same day has asked for them. */
  olderPoints?: readonly SeriesPoint[];
  /** How many points the window has, -1 when every entry is older than the start. */
  readonly count: number;
}

/**
 * The converted windows of each stored list, by start date. Live quotes ask for the same windows
 * again and again, and converting hundreds of points each time would outweigh all other columns.
 */
const storedWindows = new WeakMap<Series, Map<unknown, StoredWindow>>();

const getStoredWindow = (series: Series, start: unknown): StoredWindow => {
  let windows = storedWindows.get(series);
  if (!windows) storedWindows.set(series, (windows = new Map()));
  const startDate = containsDate(start) ? start.date : null;
  let window = windows.get(startDate);
  if (!window) {
    const count = countAfterStart(series, start);
    const points = series.slice(0, Math.max(count, 0)).reverse().map(toPoint);
    window = { newestDay: toDay(series[0].date), points, count };
    windows.set(startDate, window);
  }
  return window;
};

/**
 * The entries after the start, oldest first, on request with the last value at the end. The first
 * entry dated on or after the start is left out, also when it is of a later day than the start.
 */
export function arrayStartRangeDates(
  series: Series,
  start: unknown,
  last: ValuedRecord,
  includeLast: true,
): SeriesPoint[];
export function arrayStartRangeDates(
  series: Series,
  start: unknown,
  last?: unknown,
  includeLast?: boolean,
): KeyValueRecord[];
export function arrayStartRangeDates(
  series: Series,
  start: unknown,
  last?: unknown,
  includeLast = false,
): KeyValueRecord[] {
  if (!series.length) return [];
  if (!includeLast) {
    const count = countAfterStart(series, start);
    return count > 0 ? series.slice(0, count).reverse() : [];
  }
  const window = getStoredWindow(series, start);
  const lastPoint = toLastPoint(last as ValuedRecord);
  const replacesNewest = window.newestDay === lastPoint.date;
  // Without a stored point left on or after the start, the last value is itself the one left out.
  if (window.count < (replacesNewest ? 1 : 0)) return [];
  // One copy of the right size: a pushed point would make it grow, and be copied once more.
  // Joining two lists is faster than joining a list and a point.
  if (!replacesNewest) return window.points.concat([lastPoint]);
  window.olderPoints ??= window.points.slice(0, -1);
  return window.olderPoints.concat([lastPoint]);
}
