import { Format, IS_LOADING, validateDataLoaded } from './format';

it.each([
  [IS_LOADING, undefined, false],
  [IS_LOADING, Format.BLANK, true],
  ['-', undefined, true],
  ['', undefined, true],
  [0, Format.NUMBER, true],
  [undefined, undefined, false],
  [true, undefined, false],
])('a cell may show %j in the format %s: %s', (value, format, isLoaded) => {
  expect(validateDataLoaded(value, format)).toBe(isLoaded);
});
