import { formatLocale } from 'd3-format';
import { weakMapMemoize } from 'reselect';

/** A hyphen in front of negative numbers, where the library would write a typographic minus. */
const locale = formatLocale({
  decimal: '.',
  thousands: ',',
  grouping: [3],
  currency: ['$', ''],
  minus: '-',
});

const SCALES = [
  [1e12, 'T'],
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

/** Live lists write thousands of numbers a second, so each form is read once. */
const getWriter = weakMapMemoize((decimals: number, parentheses: boolean) =>
  locale.format(`${parentheses ? '(' : ''},.${decimals}f`),
);

/** A number or, where none has come, what is written as "NaN". */
export type NumberToWrite = number | null | undefined;

const formatCompactNumber = (value: NumberToWrite, decimals: number, parentheses: boolean) => {
  const scale = SCALES.find(([threshold]) => Math.abs(value ?? NaN) >= threshold);
  if (!scale) return formatNumber(value, decimals, false, parentheses);
  const [threshold, letter] = scale;
  return formatNumber((value ?? NaN) / threshold, decimals, false, parentheses) + letter;
};

/**
 * A number with grouped thousands: in full or, when compact, with a letter for its size. Negative
 * ones stand in parentheses or behind a hyphen.
 */
export const formatNumber = (
  value: NumberToWrite,
  decimals = 2,
  compact = false,
  parentheses = false,
): string =>
  compact
    ? formatCompactNumber(value, decimals, parentheses)
    : getWriter(decimals, parentheses)(value ?? NaN);
