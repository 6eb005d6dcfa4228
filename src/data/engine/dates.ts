import type { KeyDate } from './wireFormats';

const CALENDAR_DATE = /^([12]\d{3})-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])/;
const LENIENT_DATE = /^\D*(\d{1,4})\D+(\d{1,2})\D+(\d{1,2})/;
const BARE_DATE = /^(\d{4})-(\d{2})-(\d{2})$/;
const BARE_DATE_YEAR_LAST = /^(\d{2})-(\d{2})-(\d{4})$/;

const toLocalMidnight = (year: number, month: number, day: number) =>
  month >= 1 && month <= 12 && day >= 1 && day <= 31
    ? new Date(year, month - 1, day).getTime()
    : NaN;

/**
 * The instant of a date field, in epoch milliseconds; NaN when it cannot be read.
 * A text stands for the local midnight of its day, whatever time follows: `new Date(text)` would
 * read a bare date as midnight in UTC, the evening before in America.
 */
export const convertToDate = (date: unknown): number => {
  if (typeof date === 'number') return date;
  if (typeof date !== 'string') return NaN;
  const match = CALENDAR_DATE.exec(date) ?? LENIENT_DATE.exec(date);
  return match ? toLocalMidnight(+match[1], +match[2], +match[3]) : NaN;
};

const pad = (part: number) => (part < 10 ? `0${part}` : String(part));

/** "YYYY-MM-DD" of an instant, in the device's time zone. */
export const formatDate = (instant: number): string => {
  const date = new Date(instant);
  return `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
};

/** Writes an instant as its day in UTC; a text stays as it is. */
export const toUlmDateFormat = <T>(date: T): T | string => {
  if (typeof date !== 'number') return date;
  const day = new Date(date);
  return Number.isNaN(day.getTime()) ? date : day.toISOString().slice(0, 10);
};

/** The point in time that a date item shows: bare dates are local days, all else is an instant. */
export const toPointInTime = (date: KeyDate | Date | boolean | null | undefined): Date | null => {
  if (!date || date === true) return null;
  if (typeof date !== 'string') return new Date(date);
  const yearFirst = BARE_DATE.exec(date);
  if (yearFirst) return new Date(toLocalMidnight(+yearFirst[1], +yearFirst[2], +yearFirst[3]));
  const yearLast = BARE_DATE_YEAR_LAST.exec(date);
  if (yearLast) return new Date(toLocalMidnight(+yearLast[3], +yearLast[1], +yearLast[2]));
  return new Date(date);
};
