import type { ChartSeries } from '../series';
import { axisIndexOf, type Look, nameOf } from './options';
import { createTimeAxis } from './times';
import { formatPoint, formatTick } from './values';

const series = (ticker: string, label: string, rest?: Partial<ChartSeries>): ChartSeries => ({
  command: label,
  ULX: ticker,
  ticker,
  name: ticker,
  label,
  unit: 'price',
  points: [[0, 1]],
  ...rest,
});

it.each([
  [12.34, 'multiple', '12.3x', '12.34x'],
  [450, 'millions', '450.00M', '450M'],
  [999.999, 'millions', '1.00B', '999.999M'],
  [-361200, 'millions', '-361.20B', '-361.2B'],
  [1250000, 'millions', '1.25T', '1.25T'],
  [-0.001, 'percent', '0.00%', '-0.001%'],
] as const)('%d as %s reads %s, and %s on an axis', (value, unit, text, tick) => {
  expect([formatPoint(value, { unit }), formatTick(value, unit)]).toEqual([text, tick]);
});

it('the legend tells the series of one instrument apart by their labels', () => {
  const names = (...all: ChartSeries[]) =>
    all.map(one => nameOf(one, all, { legendDisplayItem: 'ticker' } as Look));
  expect(names(series('A', 'Price'), series('B', 'Price'))).toEqual(['A', 'B']);
  expect(names(series('A', 'Price'), series('A', 'Low target'))).toEqual(['Price', 'Low target']);
});

it('each unit has an axis, and a series without points none', () => {
  const all = [
    series('A', 'Price'),
    series('A', 'Yield', { unit: 'percent', points: [] }),
    series('A', 'Sales', { unit: 'millions' }),
    series('A', 'EPS', { axis: 'earnings' }),
    series('A', 'Target'),
  ];
  expect(all.map(one => axisIndexOf(one, all))).toEqual([0, 0, 1, 2, 0]);
});

it('each of a few fiscal years is named', () => {
  const ends = [2023, 2024, 2025].map(year => Date.UTC(year, 11, 31, 21));
  expect([...createTimeAxis(ends, 6, true).labels.values()]).toEqual(['2023', '2024', '2025']);
});
