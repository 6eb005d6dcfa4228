/*
 * Turns numbers, day numbers and names into the English phrases that news stories are built from.
 * Figures, percentages and money share one cached formatter, so their separators and rounding
 * agree. Large sums come in as millions and are scaled to a size word, while dates come in as day
 * numbers that the calendar splits into parts.
 */
import { partsOf, weekdayOf } from '../market/calendar';

const formats = new Map<string, Intl.NumberFormat>();

const format = (value: number, decimals: number, currency?: string) => {
  // Without a currency the key reads "2undefined", which keeps plain figures apart from "2USD".
  const key = `${decimals}${currency}`;
  let found = formats.get(key);
  if (!found) {
    found = new Intl.NumberFormat('en-US', {
      minimumFractionDigits: decimals,
      maximumFractionDigits: decimals,
      ...(currency && { style: 'currency', currency }),
    });
    formats.set(key, found);
  }
  // Intl can put a no-break space between a currency code and the number; here it becomes a plain
  // space.
  return found.format(value).replace(/\s/g, ' ');
};

export const figure = (value: number, decimals = 2) => format(value, decimals);

export const money = (value: number, currency = 'USD', decimals = 2) =>
  format(value, decimals, currency);

/** Without its sign: the sentence tells the direction. */
export const percent = (value: number, decimals = 1) => `${figure(Math.abs(value), decimals)}%`;

const scaled = (millions: number) => {
  const size = Math.abs(millions);
  if (size >= 1e6) return [size / 1e6, 'trillion', 2] as const;
  return size >= 1000 ? ([size / 1000, 'billion', 2] as const) : ([size, 'million', 1] as const);
};

/** "$93.15 billion", from millions and without the sign. */
export const amount = (millions: number, currency = 'USD') => {
  // Less than a million is rounded to thousands and written out: 0.4567 gives 457, then
  // "$457,000".
  if (Math.abs(millions) < 1)
    return money(1000 * Math.round(1000 * Math.abs(millions)), currency, 0);
  // A trailing ".0" is cut, so 250 reads "$250 million"; billions keep both digits, as in "$2.00
  // billion".
  const [value, word, decimals] = scaled(millions);
  return `${money(value, currency, decimals).replace(/\.0$/, '')} ${word}`;
};

/** "$2.5 billion": two digits, as the sum of a deal is given. */
export const roundAmount = (millions: number, currency = 'USD') => {
  // Rounding comes before scaling, so 996 becomes 1000 and reads "$1 billion", not "$1,000
  // million".
  const [value, word] = scaled(Number(millions.toPrecision(2)));
  return `${money(value, currency, Number.isInteger(value) ? 0 : 1)} ${word}`;
};

/**
 * The text must not be empty: text[0] would be undefined and the call would throw.
 */
export const capital = (text: string) => text[0].toUpperCase() + text.slice(1);

export const withoutThe = (name: string) => name.replace(/^the /, '');

export const withArticle = (words: string) => `${/^[aeiou]/i.test(words) ? 'an' : 'a'} ${words}`;

export const possessive = (name: string) => (name.endsWith('s') ? `${name}'` : `${name}'s`);

/**
 * British rules leave out the comma before "and".
 */
const lists = new Intl.ListFormat('en-GB');
/** "a, b and c" */
export const listOf = (items: readonly string[]) => lists.format(items);

export const inWords = (count: number) =>
  ['none', 'one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine', 'ten'][count] ??
  String(count);

/** The sentences of a paragraph; those that are left out give no gap. */
export const sentences = (...parts: (string | false | undefined)[]) =>
  parts.filter(Boolean).join(' ');

const WEEKDAYS = 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' ');
const MONTHS =
  'January February March April May June July August September October November December'.split(
    ' ',
  );

export const weekday = (day: number) => WEEKDAYS[weekdayOf(day)];

/**
 * partsOf counts months from 1, the array from 0.
 */
export const month = (day: number) => MONTHS[partsOf(day).month - 1];

/** "March 10" */
export const date = (day: number) => `${month(day)} ${partsOf(day).date}`;

export const fullDate = (day: number) => `${date(day)}, ${partsOf(day).year}`;

/** "Feb 09, 2026" */
export const shortDate = (day: number) => {
  const parts = partsOf(day);
  return `${month(day).slice(0, 3)} ${String(parts.date).padStart(2, '0')}, ${parts.year}`;
};

/** The entry whose turn it is, round and round. */
export const inTurn = <T>(list: readonly T[], turn: number) => list[turn % list.length];
