import type { Unit } from '../commands';
import type { ChartSeries } from '../series';

const withDecimals = (value: number, least: number, most = least) =>
  value.toLocaleString('en-US', {
    minimumFractionDigits: least,
    maximumFractionDigits: most,
    signDisplay: 'negative',
  });

const SIZES = [
  [1e6, 'T'],
  [1e3, 'B'],
] as const;

const formatMillions = (value: number, least: number, most: number) => {
  // Compared as it will be rounded, or 999.999 would read "1,000.00M".
  const [size, letter] = SIZES.find(
    ([limit]) => Number(Math.abs((1000 * value) / limit).toFixed(most)) >= 1000,
  ) ?? [1, 'M'];
  return withDecimals(value / size, least, most) + letter;
};

/** At the end of a line and under the finger. */
export const formatPoint = (
  value: number,
  { unit, decimals }: Pick<ChartSeries, 'unit' | 'decimals'>,
) => {
  switch (unit) {
    case 'percent':
      return `${withDecimals(value, 2)}%`;
    case 'multiple':
      return `${withDecimals(value, 1)}x`;
    case 'millions':
      return formatMillions(value, 2, 2);
    default:
      return withDecimals(value, 2, decimals ?? (Math.abs(value) < 10 ? 4 : 2));
  }
};

/** On an axis, with as many decimals as tell a step from the next. */
export const formatTick = (value: number, unit: Unit) => {
  switch (unit) {
    case 'percent':
      return `${withDecimals(value, 0, 4)}%`;
    case 'multiple':
      return `${withDecimals(value, 1, 3)}x`;
    case 'millions':
      return value === 0 ? '0' : formatMillions(value, 0, 3);
    default:
      return withDecimals(value, 0, 6);
  }
};
