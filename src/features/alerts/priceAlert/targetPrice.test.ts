import { filterTarget, isValidTarget, suggestTarget, writeTarget } from './targetPrice';

it.each([
  [150, '150.00'],
  [0, '0.00'],
  [0.125, '0.125'],
  [0.0045, '0.0045'],
  [1.5e-7, '0.00000015'],
  [1e21, '1000000000000000000000.00'],
])('writes the target %s without loss or exponent', (target, text) =>
  expect(writeTarget(target)).toBe(text),
);

it.each([
  [187.2, 0, '187.20'],
  [187.2, 20, '224.64'],
  [200, -10, '180.00'],
  [0.5, -10, '0.45'],
  [0.4567, 0, '0.457'],
  [0.4, 50, '0.60'],
  [0.004, 10, '0.0044'],
])('suggests for the price %s and %s per cent %s', (price, percent, text) =>
  expect(suggestTarget(price, percent)).toBe(text),
);

it.each([
  ['1,250', '1.250', true],
  ['-1 2a', '12', true],
  ['0', '0', true],
  ['1,2,3', '1.23', true],
  ['12.', '12.', false],
  ['.5', '.5', false],
  ['1.2.3', '1.2.3', false],
  ['abc', '', false],
])('takes "%s" as "%s", valid: %s', (typed, text, isValid) => {
  expect(filterTarget(typed)).toBe(text);
  expect(isValidTarget(text)).toBe(isValid);
});

it('refuses a target that would be sent as null', () =>
  expect(isValidTarget('9'.repeat(400))).toBe(false));
