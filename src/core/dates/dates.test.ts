import {
  buildDateTime,
  formatDate,
  formatRelativeDate,
  getFormattedTime,
  isLive,
  ULM_TZ,
} from './dates';
import { toZoneText } from './zoneConversion';

const MARCH_15 = Date.UTC(2024, 2, 15, 14, 5);
const MINUTE = 60000;

it.each<[string, Parameters<typeof formatDate>, string]>([
  ['writes a day', [MARCH_15, 'MMM D, YYYY', 'UTC'], 'Mar 15, 2024'],
  ['reads milliseconds in a text', [String(MARCH_15), 'HH:mm', 'UTC'], '14:05'],
  ['reads a time of the service', ['2024-03-15T14:05:00.000Z', 'HH:mm', 'Asia/Tokyo'], '23:05'],
  ['reads a time with an offset', ['2024-03-15T14:05:00+0200', 'HH:mm', 'UTC'], '12:05'],
  ['names summer time', [MARCH_15, 'h:mma z', ULM_TZ], '10:05am EDT'],
  ['names winter time', [Date.UTC(2024, 0, 15, 14, 5), 'h:mma z', ULM_TZ], '9:05am EST'],
  ['names the zone itself', [MARCH_15, 'HH:mm zzz', ULM_TZ], '10:05 America/New_York'],
  ['names UTC beside a time in UTC', [MARCH_15, 'HH:mm z', ULM_TZ, true], '14:05 UTC'],
  ['knows midnight', [Date.UTC(2024, 2, 15, 4), 'YYYY-MM-DD HH:mm', ULM_TZ], '2024-03-15 00:00'],
  ['has nothing to say about 0', [0], ''],
  ['has nothing to say about nonsense', ['soon'], ''],
])('%s', (_, args, text) => expect(formatDate(...args)).toBe(text));

it('falls back to the zone of the markets, and says so', () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  expect(formatDate(MARCH_15, 'HH:mm z', 'Mars/Crater', true)).toBe('10:05 EDT');
  expect(log).toHaveBeenCalledWith('Error parsing timezone', 'Mars/Crater');
});

it('leaves out an abbreviation that it does not know', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  expect(formatDate(Date.UTC(1975, 0, 1), 'YYYY z', 'UTC')).toBe('1975 ');
  expect(warn).toHaveBeenCalledWith('Time zone UTC not found');
});

it('takes a bare day as midnight on this device', () => {
  expect(buildDateTime('2024-03-15', 'UTC')?.valueOf()).toBe(new Date(2024, 2, 15).getTime());
});

// Node.js reads both forms, the phones' engine only this one: so the text itself counts.
it('hands the date facility a local time that every script engine reads', () => {
  const date = new Date(MARCH_15);
  expect(toZoneText(date, ULM_TZ)).toBe('2024-03-15 10:05:00');
  expect(date.toLocaleString('en-US', { timeZone: ULM_TZ })).toBe('2024-03-15 10:05:00');
  expect(date.toLocaleString('en-US', { timeZone: ULM_TZ, hour: 'numeric' })).toMatch(/^10\sAM$/);
});

it.each([
  [10000, '<1 min ago', '<1 min'],
  [5 * MINUTE, '5 min ago', '5 min'],
  [60 * MINUTE, '1 hr ago', '1 hr'],
  [3 * 24 * 60 * MINUTE, '3 d ago', '3 d'],
  [-5 * MINUTE, 'in 5 min', '5 min'],
])('tells how far away a time is: %d ms', (distance, text, short) => {
  expect(formatRelativeDate(Date.now() - distance)).toBe(text);
  expect(formatRelativeDate(Date.now() - distance, true)).toBe(short);
});

it('calls a time live for a minute', () => {
  expect([30000, 61000, -5000].map(age => isLive(Date.now() - age))).toEqual([true, false, true]);
  expect([isLive(undefined), isLive('soon')]).toEqual([false, false]);
});

it('writes a time, or midnight when there is none', () => {
  expect(getFormattedTime(new Date(2024, 2, 15, 14, 5).getTime())).toBe('2:05 PM');
  expect(getFormattedTime('')).toBe('00:00');
});
