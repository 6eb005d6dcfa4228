import type { KeyDate } from './wireFormats';

/*
 * A text stands for its calendar day on the device, whatever time follows it; a number is an
 * instant in epoch milliseconds. `new Date(text)` would read a bare date as midnight in UTC, which
 * in America is the evening before.
 *
 * Each live quote compares thousands of dates, so days are plain numbers here, such as 20240501.
 */

const LENIENT_DATE = /^\D*(\d{1,4})\D+(\d{1,2})\D+(\d{1,2})/;
const DASH = 45;

const toDayNumber = (year: number, month: number, day: number) =>
  month >= 1 && month <= 12 && day >= 1 && day <= 31 ? year * 10_000 + month * 100 + day : NaN;

/** The number that the digits from `start` to `end` make; NaN with any other character. */
const readDigits = (text: string, start: number, end: number) => {
  let number = 0;
  for (let i = start; i < end; i++) {
    const digit = text.charCodeAt(i) - 48;
    if (!(digit >= 0 && digit <= 9)) return NaN;
    number = number * 10 + digit;
  }
  return number;
};

const readYearFirst = (text: string) =>
  text.charCodeAt(4) === DASH && text.charCodeAt(7) === DASH
    ? toDayNumber(readDigits(text, 0, 4), readDigits(text, 5, 7), readDigits(text, 8, 10))
    : NaN;

const readYearLast = (text: string) =>
  text.charCodeAt(2) === DASH && text.charCodeAt(5) === DASH
    ? toDayNumber(readDigits(text, 6, 10), readDigits(text, 0, 2), readDigits(text, 3, 5))
    : NaN;

const readDay = (text: string): number => {
  const day = readYearFirst(text);
  if (!Number.isNaN(day)) return day;
  const match = LENIENT_DATE.exec(text);
  return match ? toDayNumber(+match[1], +match[2], +match[3]) : NaN;
};

const toMidnight = (day: number) =>
  new Date(Math.trunc(day / 10_000), (Math.trunc(day / 100) % 100) - 1, day % 100);

/** The instant of a date field; NaN when it cannot be read. */
export const convertToDate = (date: unknown): number => {
  if (typeof date === 'number') return date;
  return typeof date === 'string' ? toMidnight(readDay(date)).getTime() : NaN;
};

/** The day of a date field on the device; NaN when it cannot be read. */
const getDay = (date: unknown): number => {
  if (typeof date === 'string') return readDay(date);
  const instant = new Date(typeof date === 'number' ? date : NaN);
  return toDayNumber(instant.getFullYear(), instant.getMonth() + 1, instant.getDate());
};

export const isSameDay = (a: unknown, b: unknown) => getDay(a) === getDay(b);

/** Negative, 0 or positive as the first date is earlier, the same or later; NaN when unreadable. */
export const compareDates = (a: unknown, b: unknown): number =>
  typeof a === 'string' && typeof b === 'string'
    ? readDay(a) - readDay(b)
    : convertToDate(a) - convertToDate(b);

const pad = (part: number) => (part < 10 ? `0${part}` : String(part));

/** "YYYY-MM-DD" of an instant, in the device's time zone. */
export const formatDate = (instant: number): string => {
  const date = new Date(instant);
  return `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
};

/** All columns of a row write the time of its last price, one after the other. */
let written = { instant: 0, day: '1970-01-01' };

/** Writes an instant as its day in UTC; a text stays as it is. */
export const toUlmDateFormat = <T>(date: T): T | string => {
  if (typeof date !== 'number') return date;
  if (date !== written.instant) {
    const day = new Date(date);
    if (Number.isNaN(day.getTime())) return date;
    written = { instant: date, day: day.toISOString().slice(0, 10) };
  }
  return written.day;
};

/** The point in time that a date item shows: bare dates are local days, all else is an instant. */
export const toPointInTime = (date: KeyDate | Date | boolean | null | undefined): Date | null => {
  if (!date || date === true) return null;
  if (typeof date !== 'string' || date.length !== 10) return new Date(date);
  const day = date.charCodeAt(2) === DASH ? readYearLast(date) : readYearFirst(date);
  return toMidnight(day);
};
