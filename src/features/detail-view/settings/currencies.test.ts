import { CURRENCY_SYMBOLS } from '../cells/currencySymbols';
import { currencies, SUGGESTED_CURRENCIES } from './currencies';

const codes = currencies.map(({ value }) => value);

it('offers each currency once, the suggested ones among them', () => {
  expect(new Set(codes).size).toBe(codes.length);
  expect(codes).toEqual(expect.arrayContaining([...SUGGESTED_CURRENCIES]));
});

it('has a symbol for all offered currencies but these', () => {
  expect(codes.filter(code => !CURRENCY_SYMBOLS[code]?.symbol).join(' ')).toBe(
    'BMD CLF CNH CYP DDM GBX MWK MXV VES ZMW ZWL',
  );
});
