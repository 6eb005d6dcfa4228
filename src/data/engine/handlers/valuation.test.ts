/** @jest-environment ./src/data/engine/testing/timeZoneEnvironment.ts */
import { LATEST_KEY_FINANCIAL_EXPRESSIONS } from '../expressions';
import { toFormulaDataResourceKeys } from '../formulas';
import { describeInTimeZones } from '../testing/timeZones';
import {
  ulmFinancialCalculationDataHandler,
  ulmLiveEVAdjustmentValueDataHandler,
  ulmLiveMarketCapAdjustmentValueDataHandler,
  ulmValuationMultipleValueDataHandler,
} from './valuation';

const DAY = '2024-05-02';
const DAY_BEFORE = '2024-05-01';
const on = (value: number | null, date?: string | number) => ({ value, date });

describeInTimeZones('live valuation', () => {
  const last = on(50, Date.parse('2024-05-02T17:00:00Z'));
  const inputs = { mkt: on(1000, DAY), base: on(40, DAY), last };

  it.each([
    ['moves with the price', {}, { value: 1250, date: DAY, label: '' }],
    [
      'unless it is of another day',
      { mkt: on(1000, DAY_BEFORE) },
      { value: 1000, date: DAY_BEFORE },
    ],
    ['or there is no base', { base: null }, { value: 1000, date: DAY, label: '' }],
    ['prefers the implied one', { implied: on(1100, DAY) }, { value: 1375, label: 'Implied' }],
    ['but not alone', { implied: on(1100, DAY), mkt: null }, null],
  ])('market cap: %s', (_, changed, expected) => {
    const item = ulmLiveMarketCapAdjustmentValueDataHandler({ data: { ...inputs, ...changed } });
    if (expected) expect(item).toMatchObject(expected);
    else expect(item).toBeNull();
  });

  it.each([
    ['moves with the market cap', {}, { value: 1550, date: DAY }],
    [
      'unless it is of another day',
      { ev: on(1300, DAY_BEFORE) },
      { value: 1300, date: DAY_BEFORE },
    ],
    ['stays when the market cap does', { mkt: on(1000, DAY_BEFORE) }, { value: 1300, date: DAY }],
  ])('enterprise value: %s', (_, changed, expected) => {
    const data = { ...inputs, ev: on(1300, DAY), ...changed };
    expect(ulmLiveEVAdjustmentValueDataHandler({ data })).toMatchObject(expected);
  });

  it.each([
    [25, 50],
    [-25, undefined],
    [0, undefined],
    [2, undefined],
  ])('a multiple of %d is %s', (metric, value) => {
    const item = ulmValuationMultipleValueDataHandler({
      data: { ...inputs, metric: on(metric) },
      options: {
        multipleType: 'mkt',
        resultOptions: { maxValueLimit: 500, hideNegativeValues: true },
      },
    });
    expect(item?.value).toBe(value);
  });

  const company = {
    mkt: on(100_000, DAY_BEFORE),
    base: on(200, DAY_BEFORE),
    last: on(206, Date.parse('2024-05-02T17:00:00Z')),
  };

  it('divides the live share price by GAAP earnings, given the share count', () => {
    const multiple = (so: unknown) =>
      ulmValuationMultipleValueDataHandler({
        data: { ...company, metric: on(2.5), so },
        options: { multipleType: 'share-price' },
      })?.value;
    expect(multiple(on(2_000_000_000))).toBeCloseTo(20.6, 9);
    expect(multiple(undefined)).toBeUndefined();
  });

  const compute = (formulaDataKey: string, data: Record<string, unknown>) =>
    ulmFinancialCalculationDataHandler({ data, options: { formulaDataKey } });

  it.each([
    ['moves with the price', {}, 32.1875],
    ['not on a market cap of another day', { mkt: on(100_000, '2024-04-30') }, 31.25],
    ['is hidden above 500', { f_eps: on(0.1) }, undefined],
    ['is hidden below 0', { f_eps: on(-1) }, undefined],
  ])('P/E: %s', (_, changed, expected) => {
    const data = { ...company, f_so: on(2_000_000_000), f_eps: on(1.6), ...changed };
    expect(compute('f_peltm', data)?.value).toBe(expected);
  });

  it.each([
    ['f_pe', { f_so: on(1e8), fest_esteps_ntm: on(0), fest_estepsgaap_ntm: on(100) }, 10.3],
    ['f_buyout_yield', { f_comrep: on(-5000), f_comiss: null }, 100 * (5000 / 103_000)],
    ['f_pfcf_yld', { f_cf: null, f_capex: on(-10) }, undefined],
    ['fcf-yld-mktcap-ntm', { fest_estfcf_ntm: on(1030) }, 1],
    ['f_evfcf_yld', { f_cf: on(1), f_capex: on(1) }, undefined],
    ['evfcf-ltm', { ev: on(100_000, DAY_BEFORE), f_cf: on(1030), f_capex: null }, 100],
    ['pf_fcf', { f_cf: on(30), f_capex: on(-10) }, 20],
    ['pf_st_debt', { f_curpordeb: null, f_stdebt: on(5) }, undefined],
    ['pf_t_debt_ex_lease', { f_debt: on(9), f_curporlea: on(2), f_capleas: on(3) }, 4],
  ])('computes %s', (key, data, expected) => {
    const value = compute(key, { ...company, ...data })?.value;
    if (expected === undefined) expect(value).toBeUndefined();
    else expect(value).toBeCloseTo(expected, 9);
  });

  it('dates a figure by its latest input', () => {
    const dated = { f_cf: on(30, '2023-12-31'), f_capex: on(1, '2024-03-31') };
    expect(compute('pf_fcf', dated)?.date).toBe('2024-03-31');
    expect(compute('pf_fcf', { f_cf: on(30), f_capex: null })?.date).toBe('Unknown');
  });
});

it('an expression names its inputs once, in the order of the formula', () => {
  const { formula } = LATEST_KEY_FINANCIAL_EXPRESSIONS.f_pe;
  expect(Object.keys(toFormulaDataResourceKeys(formula))).toEqual([
    'f_mkt',
    'f_so',
    'fest_esteps_ntm',
    'fest_estepsgaap_ntm',
  ]);
});
