import { isRecord } from '../../core/checks';
import { getPercentageChange } from './changeMath';
import { createNumberDateItem } from './dataItems';
import { compareDates, convertToDate, isSameDay, toPointInTime } from './dates';
import type { KeyDate, KeyValueRecord } from './wireFormats';

/*
 * What the value handlers ask about their inputs. An input is whatever the service sent, so every
 * question takes anything and never fails.
 */

export interface ValuedRecord extends KeyValueRecord {
  readonly value: number;
}
export interface DatedRecord extends KeyValueRecord {
  readonly date: KeyDate;
}
type AnyRecord = Readonly<Record<string, unknown>>;

const holds = (input: unknown, field: string) => isRecord(input) && input[field] != null;

// These two are asked most of all, and a call is dear on a phone: they make none.
export const containsValue = (input: unknown): input is ValuedRecord =>
  (input as KeyValueRecord | null | undefined)?.value != null;
export const containsDate = (input: unknown): input is DatedRecord =>
  (input as KeyValueRecord | null | undefined)?.date != null;
export const isNotContainValue = (input: unknown) => !containsValue(input);
export const isNotContainDate = (input: unknown) => !containsDate(input);
export const isNotContainMeta = (input: unknown) => !holds(input, '_meta');
export const isNotContainArr = (input: unknown) => !holds(input, 'arr');
export const isNotContainValues = (...inputs: readonly unknown[]) => inputs.some(isNotContainValue);
export const isNotContainDates = (...inputs: readonly unknown[]) => inputs.some(isNotContainDate);

export const isContainNegativeValues = (...records: readonly KeyValueRecord[]) =>
  records.some(({ value }) => (value as number) < 0);

export const isEmptyArray = (input: unknown) => {
  if (Array.isArray(input) || typeof input === 'string') return input.length === 0;
  return !isRecord(input) || Object.keys(input).length === 0;
};

/** Whether an input has not arrived yet; null has arrived, as no value. */
export const isNotLoaded = (inputs: readonly unknown[]) => inputs.includes(undefined);

/** A field by its path, such as "name" or "owner.name". */
export const getField = (input: unknown, path: string): unknown =>
  path
    .split('.')
    .reduce<unknown>((value, name) => (isRecord(value) ? value[name] : undefined), input);

export const isDatesEqual = (a: unknown, b: unknown) =>
  containsDate(a) && containsDate(b) && compareDates(a.date, b.date) === 0;

export const isStartLessThanEqualLastDate = (start: unknown, last: unknown) =>
  containsDate(start) && containsDate(last) && compareDates(start.date, last.date) <= 0;

/** The test that matches a day's text with an instant of that day. */
export const isDatesSameDay = (a: unknown, b: unknown) =>
  containsDate(a) && containsDate(b) && isSameDay(a.date, b.date);

export const isDateLive = (record: KeyValueRecord, reference: unknown) =>
  isStartLessThanEqualLastDate(reference, record);

/** The lower of two; the first one on a tie. */
export const getMinValue = <T extends KeyValueRecord>(first: T, second?: T | null): T =>
  !second || first.value! <= second.value! ? first : second;

/** The higher of two; the first one on a tie. */
export const getMaxValue = <T extends KeyValueRecord>(first: T, second?: T | null): T =>
  !second || first.value! >= second.value! ? first : second;

/** The latest date among the fields of a record, as it stands there. */
export const getLatestDateFromDataObject = (data: AnyRecord): KeyDate | null => {
  let latest: KeyDate | null = null;
  let latestInstant = NaN;
  for (const key in data) {
    const date = (data[key] as KeyValueRecord | null | undefined)?.date;
    if (!date) continue;
    const instant = convertToDate(date);
    if (latest === null || instant >= latestInstant) {
      latest = date;
      latestInstant = instant;
    }
  }
  return latest;
};

/** A moving average as an item: itself, or how far the last price is from it. */
export const createMANumberDateItem = ({
  isDifferenceValue,
  last,
  indicator,
}: {
  readonly isDifferenceValue: boolean;
  readonly last: ValuedRecord;
  readonly indicator: ValuedRecord;
}) =>
  isDifferenceValue
    ? createNumberDateItem(getPercentageChange(last.value, indicator.value), last.date)
    : createNumberDateItem(indicator.value, indicator.date);

/** A record with one field: the value and date of the payload, or null. */
export const toDataKeyRecord = ({
  key,
  payload,
}: {
  readonly key: string;
  readonly payload: unknown;
}): Record<string, Pick<KeyValueRecord, 'date' | 'value'> | null> => ({
  [key]: key && containsValue(payload) ? { date: payload.date, value: payload.value } : null,
});

/** Whether the last price is of an earlier day than today. */
export const isLastPriceStail = ({ last }: { readonly last?: unknown }) => {
  const day = containsDate(last) ? toPointInTime(last.date) : null;
  if (!day) return false;
  return Date.now() >= new Date(day.getFullYear(), day.getMonth(), day.getDate() + 1).getTime();
};

const PERIODS: Readonly<Record<string, string>> = {
  D: 'Daily',
  M: 'Monthly',
  Q: 'Quarterly',
  Y: 'Yearly',
};
export const getPeriodString = (period: string): string | null =>
  Object.hasOwn(PERIODS, period) ? PERIODS[period] : null;
