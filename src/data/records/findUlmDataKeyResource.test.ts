import { Category } from '../../core/model/category';
import { ValueFormatTemplates } from '../keys/ValueFormatTemplates';
import { UlmDataCategory, UlmDataSubCategory } from './categories';
import { findUlmDataKeyResource } from './findUlmDataKeyResource';
import { getUlmTableDataRecordPeriodOption } from './getUlmTableDataRecordPeriodOption';
import { LdeCellType, UlmDataTableWidth } from './tableCells';
import type { UlmDataRecord } from './UlmDataRecord';

const record = (
  category: UlmDataCategory,
  subCategory: UlmDataSubCategory,
  ...options: [resourceKey: string, valueFormat: string | null][]
): UlmDataRecord => ({
  favoriteId: options[0][0],
  category,
  subCategory,
  availableAssetCategories: [Category.EQUITY],
  labels: { label: options[0][0] },
  periodOptions: options.map(([resourceKey, valueFormat]) => ({
    periodLabels: null,
    valueFormat,
    table: {
      resourceKey,
      cellType: LdeCellType.VALUE_CIQ_CELL,
      width: UlmDataTableWidth.default,
    },
  })),
});

const { currency, currencyMeasureMillions, price2D } = ValueFormatTemplates;
const records = [
  record(
    UlmDataCategory.FINANCIALS,
    UlmDataSubCategory.INCOME_STATEMENT,
    ['f_r-LTM', currency],
    ['f_gp-LTM', currencyMeasureMillions],
    ['f_r-annual', price2D],
    ['f_r-LTM', price2D],
  ),
  record(UlmDataCategory.ESTIMATES, UlmDataSubCategory.FORWARD_ESTIMATES, [
    'fest_estsales_rp_fy0',
    currency,
  ]),
  record(UlmDataCategory.ESTIMATES, UlmDataSubCategory.FORWARD_ESTIMATES, [
    'fest_estebit_rp_fy0',
    null,
  ]),
  record(UlmDataCategory.MARKET_DATA, UlmDataSubCategory.PRICE, ['f_aum', currency]),
  record(UlmDataCategory.FINANCIALS, UlmDataSubCategory.RATIOS, ['f_r-annual', currency]),
];

it.each([
  ['an amount of a statement', 'f_r-LTM', true],
  ['an amount of an estimate', 'fest_estsales_rp_fy0', true],
  ['an estimate without a format', 'fest_estebit_rp_fy0', false],
  ['a format that is no currency', 'f_gp-LTM', false],
  ['an amount that is neither', 'f_aum', false],
  ['a key of two records, by the first', 'f_r-annual', false],
  ['a key that the registry marks itself', 'mkt', true],
  ['a key without a record', 'f_ebit-LTM', false],
])('settles whether the currency matters: %s', (_, key, useCustomCurrency) => {
  expect(findUlmDataKeyResource(key, records)).toMatchObject({ key, useCustomCurrency });
  // What a record adds must not stay on the shared resource.
  expect(findUlmDataKeyResource(key, [])?.useCustomCurrency).toBe(key === 'mkt');
});

it('gives null for a key that nothing provides', () => {
  expect(findUlmDataKeyResource('no-such-key')).toBeNull();
});

it('finds the first record of a column with the variants that show it', () => {
  const found = getUlmTableDataRecordPeriodOption('f_r-LTM', records);
  expect(found?.favoriteId).toBe('f_r-LTM');
  expect(found?.periodOptions.map(({ valueFormat }) => valueFormat)).toEqual([currency, price2D]);
  expect(records[0].periodOptions).toHaveLength(4);
  expect(getUlmTableDataRecordPeriodOption('p_l', records)).toBeNull();
});
