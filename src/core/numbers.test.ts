import { formatToPrc } from './numbers';

it.each([
  [1, 0.1234, '12.3%'],
  [2, -0.05, '-5.00%'],
  [1, 0, '0.0%'],
  [1, undefined, undefined],
  [1, NaN, undefined],
])('writes with %d decimals %d as %s', (digits, fraction, text) => {
  expect(formatToPrc(digits, fraction)).toBe(text);
});
