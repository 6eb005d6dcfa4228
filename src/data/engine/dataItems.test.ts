/** @jest-environment ./src/data/engine/testing/timeZoneEnvironment.ts */
import {
  createDropdownLabelItem,
  createNumberItem,
  createOptionalDateItem,
  createPerformanceItem,
  createReportItem,
  createUlmDataRow,
} from './dataItems';
import { toUlmDateFormat } from './dates';
import { getUlmDataItemDate, getUlmDataItemValue } from './itemAccessors';
import { describeInTimeZones } from './testing/timeZones';
import {
  getLatestDateFromDataObject,
  isDatesEqual,
  isDatesSameDay,
  isLastPriceStail,
} from './values';

afterEach(() => jest.useRealTimers());

describe('reading a row', () => {
  const row = createUlmDataRow('eq-a', {
    empty: null,
    number: createNumberItem(null),
    range: createPerformanceItem({ high: 0 }),
    report: createReportItem('Confirmed', '2024-05-01', true, null),
  });

  it.each([
    ['missing', 0],
    ['empty', 0],
    ['number', null],
    ['range', 0],
    ['report', '2024-05-01'],
  ])('finds under %s the value %s', (key, expected) =>
    expect(getUlmDataItemValue<unknown>(row, key, 0)).toBe(expected),
  );

  it('tells a missing row from a missing date', () => {
    expect(getUlmDataItemDate(null, 'report')).toBeNull();
    expect(getUlmDataItemDate(row, 'number')).toBeUndefined();
    expect(getUlmDataItemDate(row, 'report')).toBe('2024-05-01');
  });
});

it('colours a dropdown by the option of the very same value', () => {
  const items = [{ value: '2', color: 'red' }];
  expect(createDropdownLabelItem('2', items).color).toBe('red');
  expect(createDropdownLabelItem(null, items).color).toBe('transparent');
});

describeInTimeZones('dates', () => {
  it.each<[string | number, () => Date | null]>([
    ['2024-03-05', () => new Date(2024, 2, 5)],
    ['03-05-2024', () => new Date(2024, 2, 5)],
    ['2024-03-05T10:00:00', () => new Date(2024, 2, 5, 10)],
    ['2024-03-05T10:00:00Z', () => new Date(Date.UTC(2024, 2, 5, 10))],
    ['', () => null],
    [0, () => null],
  ])('%p is a point in time', (date, expected) =>
    expect(createOptionalDateItem(date)).toMatchObject({ value: expected(), date }),
  );

  it('match by day, or to the instant', () => {
    const day = { date: '2024-03-05' };
    const afternoon = { date: Date.UTC(2024, 2, 5, 21) };
    expect(isDatesSameDay(day, afternoon)).toBe(true);
    expect(isDatesEqual(day, afternoon)).toBe(false);
    expect(isDatesEqual(day, { date: '2024-03-05T18:30:00Z' })).toBe(true);
    expect(isDatesSameDay({ date: '?' }, { date: '?' })).toBe(false);
  });

  it('are written as days of UTC', () =>
    expect(toUlmDateFormat(Date.UTC(2024, 2, 5, 23, 30))).toBe('2024-03-05'));

  it('give the latest of a record as it stands', () => {
    const late = Date.UTC(2024, 2, 5, 1);
    const data = { a: { date: '2024-03-05' }, b: { date: late }, c: null, d: { date: '' } };
    expect(getLatestDateFromDataObject(data)).toBe(late);
    expect(getLatestDateFromDataObject({ c: null })).toBeNull();
  });

  it('make a price stale from the next midnight on', () => {
    const last = { date: '2024-03-05' };
    jest.useFakeTimers({ now: new Date(2024, 2, 5, 23, 59, 59, 999) });
    expect(isLastPriceStail({ last })).toBe(false);
    jest.setSystemTime(new Date(2024, 2, 6));
    expect(isLastPriceStail({ last })).toBe(true);
    expect(isLastPriceStail({})).toBe(false);
  });
});
