/** @jest-environment ./src/data/engine/testing/timeZoneEnvironment.ts */
import type { UlmDataItem } from './dataItems';
import { resourceKeyHandlers } from './handlerRegistry';
import { KeyHandlerType } from './keyHandlerTypes';
import { describeInTimeZones } from './testing/timeZones';

type Kind = keyof typeof KeyHandlerType;
type Case = [title: string, kind: Kind, data: unknown, options: object | null, expected: unknown];

const handle = (kind: Kind, data: unknown, options?: object | null, prevItemValue?: unknown) =>
  resourceKeyHandlers[KeyHandlerType[kind]]({
    data,
    options: options ?? undefined,
    prevItemValue: (prevItemValue as UlmDataItem) ?? null,
  });

const on = (value: unknown, date?: string | number, more?: object) => ({ value, date, ...more });

const textCases: Case[] = [
  ['writes a number as text', 'STRING', [1e21], null, { value: '1e+21' }],
  ['takes the first text of a list', 'STRING', [['a', 'b']], null, { value: 'a' }],
  ['reads a field', 'STRING', [{ name: 'Acme' }], { field: 'name' }, { value: 'Acme' }],
  ['finds no field in a plain text', 'STRING', ['x'], { field: 'value' }, null],
  ['shows no flag as text', 'STRING', [true], null, null],
  ['keeps date and label of a text', 'STRING_DATE', [on('Buy', 'd')], null, { value: 'Buy' }],
  ['takes no number for a dated text', 'STRING_DATE', [on(1, 'd')], null, null],
  ['names a flag', 'BOOLEAN_TO_STRING', [false], null, { value: 'No' }],
  ['takes only flags for flags', 'BOOLEAN_TO_STRING', ['true'], null, null],
  ['joins texts', 'JOIN_STRING', ['a', '', 'c'], { separator: '|' }, { value: 'a |  | c' }],
  ['joins nothing with a gap', 'JOIN_STRING', ['a', null], null, null],
  ['labels a link', 'HYPERLINK', ['x.com'], { label: 'Site' }, { value: 'x.com', label: 'Site' }],
  ['links to no list', 'HYPERLINK', [['x.com']], null, null],
  [
    'shows the unit of a future',
    'UNIT',
    { unit: 'USD', category: 'Futures', ticker: 'CL1:FUT' },
    null,
    { value: '$/bbl.' },
  ],
  [
    'shows no unit where the table says so',
    'UNIT',
    { unit: 'USD', category: 'Futures', ticker: 'LCO1:FUT' },
    null,
    { value: '' },
  ],
  [
    'keeps the unit of a stock',
    'UNIT',
    { unit: 'AUD', category: 'Equity', ticker: 'CT1:AU' },
    null,
    { value: 'AUD' },
  ],
  ['has a unit item without a unit', 'UNIT', { unit: null }, null, { value: null }],
  ['keeps a list', 'STRING_ARRAY', [['a']], null, { type: 'string-array-record', arr: ['a'] }],
  ['takes no record for a list', 'STRING_ARRAY', [{}], null, null],
  [
    'tells related ids',
    'RELATIVE_IDS_ARRAY',
    [['eq-a']],
    null,
    { type: 'string-array-record', arr: ['eq-a'] },
  ],
  [
    'from related records',
    'RELATIVE_IDS_ARRAY',
    [[{ value: 'eq-a' }]],
    null,
    { type: 'relative-ids-array-record' },
  ],
  ['reads a holding', 'CONTEXT', [{ weight: 0 }], { field: 'weight' }, { value: 0 }],
  ['misses a field of a holding', 'CONTEXT', [{}], { field: 'weight' }, null],
  [
    'names the instrument',
    'TICKER_ITEM',
    { value: null, tickerULX: 'eq-a', name: 'A', last: on(1, '2024-05-01') },
    null,
    { value: null, tickerULX: 'eq-a', name: 'A', date: '2024-05-01' },
  ],
];

const numberCases: Case[] = [
  ['reads the number that a text begins with', 'NUMBER', [' 42.5 x'], null, { value: 42.5 }],
  ['shows no infinity', 'NUMBER', ['Infinity'], null, null],
  ['reads a number field', 'NUMBER', [{ value: '7' }], { field: 'value' }, { value: 7 }],
  ['takes no text for a dated number', 'NUMBER_DATE', [on('5')], null, null],
  [
    'reads a labelled text',
    'NUMBER_DATE_LABEL',
    [on('5', 'd', { label: 'Q1' })],
    null,
    { value: 5 },
  ],
  ['keeps a reported 0', 'FINANCIAL_NUMBER', [on(0, 'd', { label: 'Q1' })], null, { value: 0 }],
  ['adds counts', 'ADD_NUMBERS', [on(3), on(0), on(2)], null, { value: 5 }],
  ['adds nothing to a missing count', 'ADD_NUMBERS', [on(3), null], null, null],
  ['multiplies', 'TIMES_VALUES', [on(10, 'd'), 2000], null, { value: 20000, date: 'd' }],
  ['has no notional volume without trades', 'TIMES_VALUES', [on(10, 'd'), 0], null, null],
  [
    'gives a yield in percent',
    'DIVIDER_VALUES',
    { numerator: on(2, 'a'), denominator: on(50, 'b') },
    null,
    { value: 4, date: 'b' },
  ],
  ['turns percent into a fraction', 'CAGR', [on(12)], null, { value: 0.12 }],
  [
    'reads a fact of a dividend',
    'META',
    [on(1, 'd', { _meta: { type: 'Cash' } })],
    { metaTag: 'type', handlerType: 'STRING' },
    { value: 'Cash' },
  ],
  [
    'takes an amount of 0 for none',
    'META',
    [on(1, 'd', { _meta: { reportedAmount: 0 } })],
    { metaTag: 'reportedAmount', handlerType: 'NUMBER' },
    null,
  ],
  [
    'needs the spread for a box plot',
    'BOX_PLOT_STATS',
    { mean: on(3), low: on(1), median: on(2), high: on(5), stddev: null },
    null,
    null,
  ],
  [
    'draws a box plot without a mean',
    'BOX_PLOT_STATS',
    { mean: null, low: on(1), median: on(2), high: on(5), stddev: on(1) },
    null,
    { mean: undefined, low: 1, median: 2, high: 5, stddev: 1 },
  ],
];

const pair = (last: unknown, base: unknown) => ({ last: on(last, 'l'), base: on(base, 'b') });
const upside = { last: on(120), base: on(90), mkt: on(1e6, '1'), so: on(1e4, '2') };
const extended = { market: on(101), last: on(103), base: on(100) };
const actuals = [on(1.3), on(1.2), on(1.1), on(1)];

const changeCases: Case[] = [
  ['gives a change', 'NUMBER_CHG', pair(-1, 2), null, { value: -3, date: 'l' }],
  [
    'gives a relative change',
    'CHG_PCT',
    pair(110, 100),
    null,
    { value: 0.1, chg: 10, baseDate: 'b' },
  ],
  ['compares nothing with 0', 'CHG_PCT', pair(110, 0), null, null],
  ['compares no negative prices', 'CHG_PCT', pair(-1, 2), null, null],
  [
    'takes the base of the day in the session',
    'NUMBER_CHG_MARKET_SPECIFIC',
    { ...extended, periodStatus: 'market' },
    null,
    { value: 1 },
  ],
  [
    'takes the last price outside',
    'CHG_PCT_MARKET_SPECIFIC',
    { ...extended, periodStatus: null },
    null,
    { chg: -2 },
  ],
  [
    'compares a target with the price of the primary listing',
    'CHG_PCT_PRIMARY_PRICE',
    { ...upside, isPrimary: false },
    null,
    { value: 0.2, baseDate: '2' },
  ],
  [
    'which may be the listing itself',
    'CHG_PCT_PRIMARY_PRICE',
    { ...upside, isPrimary: true },
    null,
    { chg: 30 },
  ],
  [
    'compares a quarter with the year before',
    'ARR_NUMBER_CHG',
    { arr: actuals, last: on(1.25) },
    { index: 3 },
    { value: 0.25 },
  ],
  [
    'relative to a loss',
    'ARR_CHG_PCT',
    { arr: [on(-2)], last: on(-1) },
    { index: 0 },
    { value: 0.5, chg: 1 },
  ],
  ['misses a quarter', 'ARR_CHG_PCT', { arr: actuals, last: on(1) }, { index: 4 }, null],
  [
    'counts years of 365 days',
    'CAGR_PCT',
    { last: on(200, '2024-01-01'), base: on(100, '2021-01-01') },
    null,
    { value: expect.closeTo(0.259921, 6) },
  ],
  [
    'leap days included',
    'CAGR_PCT',
    { last: on(200, '2023-01-01'), base: on(100, '2020-01-01') },
    null,
    { value: expect.closeTo(0.259655, 6) },
  ],
  ['dates growth only', 'CAGR_PCT', { last: on(2), base: on(1, '2020-01-01') }, null, null],
];

const quote = { last: on(-0.25, 'l'), base: on(-0.5), volume: null, unit: 'percent' };
const afterHours = {
  prePrice: on(10.4, 'p'),
  preVolume: 5,
  postPrice: on(null, 'q'),
  postVolume: 6,
  lastPrice: on(10.2),
  unit: 'USD',
};
const volumes = { volume: 50, avgVolumeLive: 0, avgVolumeEOD: 200 };

const marketCases: Case[] = [
  [
    'lets a negative yield rise',
    'MARKET_ITEM',
    quote,
    null,
    { changedValue: 0.25, changedValuePercentage: 0.5, unit: 'percent', volume: null },
  ],
  [
    'has a change from 0, but no percentage',
    'MARKET_ITEM',
    { ...quote, base: on(0) },
    null,
    { changedValue: -0.25, changedValuePercentage: null },
  ],
  [
    'quotes the pre-market',
    'EXTENDED_MARKET_ITEM',
    { ...afterHours, periodStatus: 'pre' },
    null,
    { changedValue: expect.closeTo(0.2, 9), volume: 5, status: 'pre' },
  ],
  [
    'not the session',
    'EXTENDED_MARKET_ITEM',
    { ...afterHours, periodStatus: 'market' },
    null,
    null,
  ],
  ['needs a price', 'EXTENDED_MARKET_ITEM', { ...afterHours, periodStatus: 'post' }, null, null],
  [
    'places open and close in the range',
    'PERFORMANCE',
    [{ open: 12, high: 20, low: 10, close: 15 }],
    null,
    { leftRange: 20, rightRange: 80, priceOffset: 50, closePrice: 15 },
  ],
  [
    'also in a range without width',
    'PERFORMANCE',
    [{ open: 5, high: 5, low: 5, close: 5 }],
    null,
    { leftRange: 0, rightRange: 100, priceOffset: 0 },
  ],
  ['needs an open', 'PERFORMANCE', [{ open: 0, high: 5, low: 5, close: 5 }], null, null],
  [
    'compares volumes before the session',
    'RELATIVE_VOLUME',
    { ...volumes, marketState: 'pre' },
    null,
    { value: 0.25 },
  ],
  ['and in it', 'RELATIVE_VOLUME', { ...volumes, marketState: 'market' }, null, null],
  [
    'confirms a report date by the letter',
    'NEXT_REPORT_DATE',
    { event: { status: 'confirmed', date: 'd', when: 'am' } },
    null,
    { value: 'confirmed', date: 'd', confirmed: false, when: 'am' },
  ],
];

const closes = [102, 100, 101, 100, 9].map((close, i) => on(close, `2024-05-1${5 - i}`));
const flows = [
  { date: '2024-05-10', aum: 30 },
  { date: '2024-05-09', aum: -10 },
  { date: '2024-05-08', aum: 20 },
  { date: '2024-05-07', aum: 5 },
  { date: '2024-05-06', aum: 7 },
];
const flowSum = { mathOperator: 'Sum', valueKey: 'aum', showDataWithNoStartMatch: true };
const days = [on(12, '2024-05-03'), on(15, '2024-05-02'), on(9, '2024-05-01')];
const sinceFirst = { arr: days, start: on(1, '2024-05-01') };

const seriesCases: Case[] = [
  [
    'sums flows from the start day on',
    'SIMPLE_MATH_OPERATIONS',
    { arr: flows, start: on(1, '2024-05-07') },
    flowSum,
    { value: 45, date: '2024-05-07' },
  ],
  [
    'sums them all without a start',
    'SIMPLE_MATH_OPERATIONS',
    { arr: flows, start: null },
    flowSum,
    { value: 52, date: '2024-05-06' },
  ],
  [
    'unless the start is needed',
    'SIMPLE_MATH_OPERATIONS',
    { arr: flows, start: null },
    { ...flowSum, showDataWithNoStartMatch: false },
    null,
  ],
  ...(
    [
      ['Average', { value: 12 }],
      ['Maximum', { value: 15, date: '2024-05-02' }],
      ['Minimum', { value: 9 }],
      ['Maximum Difference', { value: -3, date: '2024-05-03' }],
      ['Maximum Difference Pct', { value: -0.2 }],
      ['Minimum Difference', { value: 3 }],
      ['Minimum Difference Pct', { value: expect.closeTo(1 / 3, 9) }],
      ['Range', { value: 6, date: '2024-05-01' }],
      ['Median', null],
      ['Count', null],
    ] as const
  ).map(([mathOperator, expected]): Case => [
    `knows the ${mathOperator}`,
    'SIMPLE_MATH_OPERATIONS',
    sinceFirst,
    { mathOperator },
    expected,
  ]),
  [
    'picks a quarter by its date, one without as the oldest',
    'NUMBER_DATE_ARRAY_SINGLE',
    { arr: [on(1, '2024-01-01'), on(2, '2024-04-01', { label: 'Q1' }), { value: 3 }] },
    { index: 0 },
    { value: 2, label: 'Q1' },
  ],
  ['misses a quarter', 'NUMBER_DATE_ARRAY_SINGLE', { arr: days }, { index: 3 }, null],
  [
    'finds the high since a start',
    'RANGE_STATS',
    { ...sinceFirst, last: on(12, '2024-05-03') },
    { domainType: 'max' },
    { value: 15, date: '2024-05-02', difference: -3, differencePct: -0.2 },
  ],
  [
    'places the price in the range',
    'YEAR_RANGE_PCT',
    { ...sinceFirst, last: on(13, '2024-05-04') },
    null,
    { value: expect.closeTo(1 / 3, 9) },
  ],
];

describe('value handlers', () => {
  it.each([...textCases, ...numberCases, ...changeCases, ...marketCases, ...seriesCases])(
    '%s (%s)',
    (_, kind, data, options, expected) => {
      const item = handle(kind, data, options);
      if (expected === null) expect(item).toBeNull();
      else expect(item).toMatchObject(expected as object);
    },
  );

  it('has a handler of its own for each kind, and none by a wrong name', () => {
    const kinds = Object.values(KeyHandlerType);
    expect(Object.keys(resourceKeyHandlers).sort()).toEqual([...kinds].sort());
    expect(new Set(Object.values(resourceKeyHandlers)).size).toBe(kinds.length);
    expect(resourceKeyHandlers).not.toHaveProperty('STRING_ARRAY');
  });

  it('annualises the volatility of daily returns', () => {
    const data = { arr: closes, last: closes[0], start: closes[4] };
    expect(handle('VOLATILITY', data)?.value).toBeCloseTo(22.413, 3);
    expect(handle('VOLATILITY', { ...data, start: closes[1] })).toBeNull();
  });

  it('measures the day in standard deviations', () => {
    const data = { ...pair(101, 100), yearVolatility: on(20) };
    expect(handle('Z_SCORE', data)?.value).toBeCloseTo(0.7937, 4);
    expect(handle('Z_SCORE', { ...data, yearVolatility: on(0) })).toBeNull();
  });

  it('carries extremes from quote to quote and starts again with an answer', () => {
    const high = (last: number, prev?: unknown) =>
      handle(
        'MIN_MAX_ITEM',
        { init: on(10, 'i'), last: on(last, `l${last}`) },
        { handlerType: 'NUMBER_DATE', isMax: true },
        prev,
      );
    expect(high(10)).toMatchObject({ value: 10, date: 'l10' });
    const risen = high(11, high(10));
    expect(high(10.5, risen)).toMatchObject({ value: 11, date: 'l11' });
    expect(high(10.5)).toMatchObject({ value: 10.5 });
  });

  it.each([
    ['NUMBER_CHG', { value: -2 }, -10],
    ['CHG_PCT', { value: expect.closeTo(-2 / 101, 9), baseDate: 'b' }, -0.1],
    ['DATE', { date: 'b' }, undefined],
  ] as const)('carries the extreme behind a %s', (handlerType, expected, first) => {
    const run = (last: unknown, prev?: unknown) =>
      handle('MIN_MAX_ITEM', { init: on(100, 'i'), last }, { handlerType, isMax: true }, prev);
    if (first !== undefined) expect(run(on(90, 'a'))?.value).toBeCloseTo(first);
    expect(run(on(99, 'c'), run(on(101, 'b'), run(on(90, 'a'))))).toMatchObject(expected);
  });

  it('widens the 52-week range with live prices', () => {
    const range = (last: number | null, prev?: unknown) =>
      handle('MIN_MAX_RANGE', { min: on(80), max: on(100), last: on(last) }, null, prev);
    const first = range(90);
    expect(first?.value).toBe(20);
    expect(range(99, range(101, first))?.value).toBe(21);
    expect(range(99)?.value).toBe(20);
    expect(range(null)).toBeNull();
  });

  it('chooses by category, and takes no text from outside for a branch', () => {
    const options = {
      ETF: { handlerType: 'NUMBER_DATE', data: ['f_pe'] },
      default: { handlerType: 'NUMBER_CHG', data: { last: 'x', base: 'y' } },
    };
    const data = { category: 'ETF', f_pe: on(7), last: on(3), base: on(1) };
    const valueFor = (category: unknown) =>
      handle('CATEGORY_AWARE_HANDLER', { ...data, category }, options)?.value;
    expect(['ETF', 'Equity', null, 'constructor'].map(valueFor)).toEqual([7, 2, 2, 2]);
  });
});

describeInTimeZones('value handlers', () => {
  const indicator = (more: object) => on(100, '2024-05-01', more);

  // New York closes after midnight in Dubai; Tokyo opens and closes on Los Angeles' day before.
  describe.each([
    ["New York's opening", 'T09:30:00-04:00'],
    ["New York's close", 'T16:00:00-04:00'],
    ["Tokyo's opening", 'T09:00:00+09:00'],
    ["Tokyo's close", 'T15:30:00+09:00'],
  ])('with a price of %s', (_, time) => {
    const at = (day: string) => Date.parse(day + time);

    it('step the RSI from the last close with every quote, without compounding', () => {
      const state = indicator({ _meta: { close: 100, avgGain: 1, avgLoss: 0.5 } });
      const rsi = (last: number, day: string) =>
        handle('RSI', { indicator: state, last: on(last, at(day)) }, { period: 14 });
      expect(rsi(102, '2024-05-02')?.value).toBeCloseTo(69.767, 3);
      expect(rsi(101, '2024-05-02')?.value).toBeCloseTo(68.293, 3);
      expect(rsi(102, '2024-05-01')).toMatchObject({ value: 100, date: '2024-05-01' });
    });

    it.each([
      ['SMA', 5, 105, 101],
      ['EMA', 9, 110, 102],
    ] as const)('carry the %s forward, but not on its own day', (kind, period, price, average) => {
      const run = (day: string, isDifferenceValue: boolean) =>
        handle(
          kind,
          {
            indicator: indicator({ _meta: { total: 400 } }),
            last: on(price, at(day)),
          },
          { period, isDifferenceValue },
        )?.value;
      expect(run('2024-05-02', false)).toBe(average);
      expect(run('2024-05-02', true)).toBeCloseTo((price - average) / average, 9);
      expect(run('2024-05-01', false)).toBe(100);
    });

    it('end a sparkline with the live price, and leave the stored series alone', () => {
      const arr = Object.freeze([on(3, '2024-05-01'), on(2, '2024-04-30'), on(1, '2024-04-29')]);
      const line = (start: string, last: string, includeLast?: boolean) =>
        handle(
          'NUMBER_DATE_ARRAY',
          { arr, start: on(1, start), last: on(9, at(last)) },
          { includeLast },
        )?.arr?.map(point => (point as { value: number }).value);
      expect(line('2024-04-29', '2024-05-02')).toEqual([2, 3, 9]);
      expect(line('2024-04-29', '2024-05-01')).toEqual([2, 9]);
      // The first day on or after the start is left out, whether or not it is the start.
      expect(line('2024-04-28', '2024-05-02')).toEqual([2, 3, 9]);
      expect(line('2024-04-29', '2024-05-02', false)).toEqual([2, 3]);
      expect(line('2024-05-02', '2024-05-02')).toBeUndefined();
      expect(line('no date', '2024-05-02')).toBeUndefined();
    });
  });

  it('read a bare date as a local day', () => {
    expect(handle('DATE', [on(1, '2024-05-01'), true])).toMatchObject({
      value: new Date(2024, 4, 1),
      date: '2024-05-01',
      isLive: true,
    });
    expect(handle('DATE', [null])).toMatchObject({ value: null, isLive: false });
  });
});
