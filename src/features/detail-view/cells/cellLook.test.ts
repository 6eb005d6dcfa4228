import { ValueFormatTemplates as Format } from '../../../data/keys/ValueFormatTemplates';
import type { DetailViewCellItem, FormattingMeta } from './cellItem';
import { checkCurrencyDenominationFormat } from './cellKinds';
import { getCellLook, isDrawnAlike } from './cellLook';

const cell = (
  value: DetailViewCellItem['value'],
  formattingMeta: FormattingMeta,
  rest?: Partial<DetailViewCellItem>,
): DetailViewCellItem => ({ column: 'key', tickerId: 'eq-000001', value, formattingMeta, ...rest });

const amount = (formatValue: string, currency?: string) => ({
  cellFormat: 'value/ciq',
  formatValue,
  currency,
});
const price = (category?: string, formatValue?: string) => ({
  cellFormat: 'value/price',
  category,
  formatValue,
});
const change = (category?: string, formatValue?: string) => ({
  cellFormat: 'value/chg',
  category,
  formatValue,
});
const money = (denomination: string, currency: string) =>
  amount(checkCurrencyDenominationFormat(Format.currency, denomination)!, currency);
const PERCENT = { cellFormat: 'value/chgPercent', formatValue: Format.percentage2D_adj };
const REPORT = { cellFormat: 'report/date' };

it.each<[FormattingMeta, DetailViewCellItem['value'][], string]>([
  [amount(Format.currency), [994.999, 995, -995, -996], '995.00M 0.99B −995.00M −1.00B'],
  [
    amount(Format.currency_adj),
    [999, 1000, -1000, 999_499, 999_500, -999_500, 2.5e9],
    '999.00 1.00K −1,000.00 999.50K 1.00M −999.50K 2.50B',
  ],
  [amount(Format.currency_thousands), [0.5, -0.5, 12], '500.00 −500.00 12.00K'],
  [amount(Format.currency_1000), [0.5, -0.5, -2], '500.00M 500.00M 2.00B'],
  [amount(Format.multiple), [12.35, 15.27], '12.3x 15.3x'],
  [amount(Format.price1D), [0, 1.5], '0.00 1.50'],
  [amount(Format.percentTR), [null, undefined, '', NaN, Infinity], '- - - - -'],
  [amount(Format.integer), ['many'], ''],
  [money('millions', 'USD'), [2500, -1234.56, 0], '$2,500.0M $−1,234.6M $0.0M'],
  [money('billions', 'EUR'), [2500, -2500], '€2.50B €−2.50B'],
  [money('millions', 'GBX'), [2500], '2,500.0M'],
  [price(), [0.2, 0.3, 1234.5, -3.5], '0.2000 0.300 1,234.50 −3.5000'],
  [price('Forex'), [1.08567, 1500], '1.0857 1,500.00'],
  [price('Bonds'), [4.1234], '4.123%'],
  [price('Bonds', Format.spread), [35.55], '+35.5bp'],
  [price('Economic', Format.spread), [0.31], '+31bp'],
  [price('Economic', Format.yield), [0.0412], '4.120%'],
  [price('Economic', Format.percent_unadj), [3.5], '3.50%'],
  [change(), [0, 1.234, -1.234], '0.00 +1.23 −1.23'],
  [change('Crypto'), [0.00123, 1500, -1500], '+0.0012 +1,500.00 −1,500.0000'],
  [change('Bonds'), [0.052], '+5.2bp'],
  [change('Economic', Format.spread), [0, 3, -3], '+0bp +3bp −3bp'],
  [change('Economic', Format.percent), [0.052], '+5.2bp'],
  [{ cellFormat: 'relativeVolume', formatValue: Format.integer }, [1.26], '1.3x'],
  [{}, ['Energy', 7], 'Energy 7'],
])('%j writes %j as "%s"', (meta, values, texts) =>
  expect(values.map(value => getCellLook(cell(value, meta)).text).join(' ')).toBe(texts),
);

it.each([
  ['Confirmed', '2024-02-05', 'Feb 05, 2024'],
  ['Confirmed', 'soon', '-'],
  [null, '2024-02-05', '-'],
])('a report that is %s for %s reads %s', (value, date, text) =>
  expect(getCellLook(cell(value, REPORT, { date })).text).toBe(text),
);

it.each<[string, DetailViewCellItem]>([
  ['MarketUp', cell(0.1, PERCENT)],
  ['MarketDown', cell(-0.1, PERCENT)],
  ['Primary', cell(-0.00001, PERCENT)],
  ['Primary', cell(null, PERCENT)],
  ['Primary', cell(-5, amount(Format.percentage2D))],
  ['MarketUp', cell(0.0012, change('Forex'), { chg: 0.0012 })],
])('colours %s: %j', (theme, item) => expect(getCellLook(item).textTheme).toBe(theme));

it('shows the dot live for 14 minutes, and none without a ticker', () => {
  const ticker = (value: string | null, minutes: number) =>
    getCellLook(cell(value, {}, { column: 'ticker', date: Date.now() - minutes * 60_000 }));
  expect(ticker('USFL', 13)).toMatchObject({ hasDot: true, isLive: true, isAtStart: true });
  expect(ticker('USFL', 14)).toMatchObject({ hasDot: true, isLive: false });
  expect(ticker(null, 0)).toMatchObject({ hasDot: false, text: '-', isAtStart: false });
});

it('redraws a cell for what it shows, and for nothing else', () => {
  const report = (date: string) => cell('Confirmed', REPORT, { date });
  expect(isDrawnAlike(cell(1.081, price()), cell(1.082, price()))).toBe(true);
  expect(isDrawnAlike(cell(1.081, price()), cell(1.081, price('Forex')))).toBe(false);
  expect(isDrawnAlike(report('2024-02-05'), report('2024-02-06'))).toBe(false);
  expect(isDrawnAlike(cell(1, money('millions', 'USD')), cell(1, money('millions', 'EUR')))).toBe(
    false,
  );
  expect(isDrawnAlike(cell(null, price(), { isLoading: true }), cell(null, price()))).toBe(false);
});
