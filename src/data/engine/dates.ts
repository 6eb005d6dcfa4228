import type { KeyDate } from './wireFormats';

/*
 * A text stands for its calendar day, whatever time follows it; a number is an instant in epoch
 * milliseconds. Where the two meet, days are those of UTC, never the device's: New York's close is
 * on Saturday in Dubai, and would count as a new day's price there. From Tokyo to New York a session
 * lies within one day of UTC, and those that begin earlier at least end in it.
 */

const DAY = 24 * 60 * 60 * 1000;
const YEAR_FIRST = /^\d{4}-\d\d-\d\d/;
const YEAR_LAST = /^(\d\d)-(\d\d)-(\d{4})/;
const LENIENT_DATE = /^\D*(\d{1,4})\D+(\d{1,2})\D+(\d{1,2})/;

const toMidnight = (year: number, month: number, day: number) =>
  month >= 1 && month <= 12 && day >= 1 && day <= 31 ? Date.UTC(year, month - 1, day) : NaN;

const readMidnight = (text: string) => {
  const match = LENIENT_DATE.exec(text);
  return match ? toMidnight(+match[1], +match[2], +match[3]) : NaN;
};

/** Each batch of quotes compares the same few texts thousands of times. */
const midnights = new Map<string, number>();
const MAX_MIDNIGHTS = 10_000;

/** The instant of a date field; NaN when it cannot be read. */
export const convertToDate = (date: unknown): number => {
  if (typeof date === 'number') return date;
  if (typeof date !== 'string') return NaN;
  let midnight = midnights.get(date);
  if (midnight === undefined) {
    if (midnights.size >= MAX_MIDNIGHTS) midnights.clear();
    midnights.set(date, (midnight = readMidnight(date)));
  }
  return midnight;
};

export const isSameDay = (a: unknown, b: unknown) =>
  Math.floor(convertToDate(a) / DAY) === Math.floor(convertToDate(b) / DAY);

/** Negative, 0 or positive as the first date is earlier, the same or later; NaN when unreadable. */
export const compareDates = (a: unknown, b: unknown) => convertToDate(a) - convertToDate(b);

/** Nearly all quotes are of the same day. */
let written = { day: 0, text: '1970-01-01' };

/** "YYYY-MM-DD" of an instant; empty for an invalid one. */
const formatDate = (instant: number): string => {
  const day = Math.floor(instant / DAY);
  if (day !== written.day) {
    const date = new Date(instant);
    if (Number.isNaN(date.getTime())) return '';
    written = { day, text: date.toISOString().slice(0, 10) };
  }
  return written.text;
};

/** The day of a date field as "YYYY-MM-DD"; empty when it cannot be read. */
export const toDay = (date: unknown) => formatDate(convertToDate(date));

/** Writes an instant as its day; a text stays as it is. */
export const toUlmDateFormat = <T>(date: T): T | string =>
  typeof date === 'number' ? formatDate(date) || date : date;

/**
 * The point in time that a date item shows: bare dates are local days, all else is an instant.
 * `new Date(text)` would read a bare date as midnight in UTC, which in America is the evening before.
 */
export const toPointInTime = (date: KeyDate | Date | boolean | null | undefined): Date | null => {
  if (!date || date === true) return null;
  if (typeof date !== 'string' || date.length !== 10) return new Date(date);
  const text = date[2] === '-' ? date.replace(YEAR_LAST, '$3-$1-$2') : date;
  const day = new Date(YEAR_FIRST.test(text) ? convertToDate(text) : NaN);
  return new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate());
};
