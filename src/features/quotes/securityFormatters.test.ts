import { Category } from '../../core/model/category';
import { ValueFormatTemplates } from '../../data/keys/ValueFormatTemplates';
import { formatNumber } from './formatNumber';
import {
  formatChangePercent,
  formatChangeValue,
  formatUnit,
  formatValue,
  getChangeSuffix,
  getValueSuffix,
} from './securityFormatters';

it.each([
  [Category.EQUITY, null, 268.5, -1.234, '268.50', '-1.23'],
  [Category.EQUITY, null, 0.4321, 0.0123, '0.432', '0.012'],
  [Category.EQUITY, null, 0.5, -0.1, '0.500', '-0.100'],
  [Category.ETF, null, 0, 0, '0.000', '0.000'],
  [Category.FOREX, null, 1.08567, -0.00042, '1.0857', '-0.0004'],
  [Category.FOREX, null, 1234.5678, 1.5, '1,234.57', '1.50'],
  [Category.BONDS, null, 4.2567, 0.0312, '4.257', '3.1'],
  [Category.INDEX, null, 5050, 50, '5,050.00', '50.00'],
  [Category.ECONOMIC, 'spread', 0.0123, 0.0456, '1', '5'],
  [Category.ECONOMIC, 'yield', 4.2, -0.25, '4.20', '-25.0'],
  [Category.ECONOMIC, 'Index points', 101.5, 0.25, '101.50', '0.25'],
  [undefined, undefined, undefined, null, 'NaN', 'NaN'],
])('writes price and change of %s in %s', (category, unit, price, change, value, difference) => {
  expect(formatValue(price, unit, category)).toBe(value);
  expect(formatChangeValue(price, change, unit, category)).toBe(difference);
});

it.each([
  [Category.EQUITY, 'USD', 'USD', ''],
  [Category.MUTUAL_FUNDS, undefined, undefined, ''],
  [Category.BONDS, 'spread', 'bp', 'bp'],
  [Category.BONDS, null, '%', 'bp'],
  [Category.ECONOMIC, 'Percent', '%', 'bp'],
  [Category.ECONOMIC, 'spread', 'bp', 'bp'],
  [Category.ECONOMIC, 'USD', '', ''],
  [Category.FOREX, 'USD', '', ''],
])('writes the units of %s in %s', (category, unit, valueSuffix, changeSuffix) => {
  expect(getValueSuffix(unit, category)).toBe(valueSuffix);
  expect(getChangeSuffix(unit, category)).toBe(changeSuffix);
});

it('writes numbers with a plain hyphen, in parentheses or with a letter for their size', () => {
  expect(formatChangePercent(-0.004567)).toBe('-0.46');
  expect(formatNumber(-1234.567)).toBe('-1,234.57');
  expect(formatNumber(-1234.567, 2, false, true)).toBe('(1,234.57)');
  expect(formatNumber(-1_500_000, 1, true)).toBe('-1.5M');
  expect(formatNumber(-1.5e9, 1, true, true)).toBe('(1.5)B');
  // The letter is chosen before the number is rounded.
  expect(formatNumber(999.96, 1, true)).toBe('1,000.0');
});

it.each([
  [ValueFormatTemplates.currency, 1234.5, '1.2B'],
  [ValueFormatTemplates.price2D, 12.345, '12.35'],
  [ValueFormatTemplates.percentage2D, 12.34, '12.3%'],
  [ValueFormatTemplates.percentage2D_adj, 0.1234, '12.3%'],
  [ValueFormatTemplates.multiple, -2.54, '(2.5)x'],
  [ValueFormatTemplates.basisPoints, 0.00125, '12.50'],
  [null, 12.3456, '12.3456'],
])('writes estimates in the format %s', (unit, value, text) => {
  expect(formatUnit(value, unit)).toBe(text);
});
