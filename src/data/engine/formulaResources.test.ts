import { firstValueFrom, lastValueFrom, Subject } from 'rxjs';
import { ValueFormatTemplates } from '../keys/ValueFormatTemplates';
import { apiKeyResourcesMap } from '../registry/apiKeyResources';
import {
  createNumberDateItem,
  createNumberItem,
  createOptionalDateItem,
  createStringItem,
  createUlmDataRow,
  type UlmDataEntry,
} from './dataItems';
import { prepareUlmFormulaResources } from './formulaInputs';
import { calculateFormulaResources, createFormulaResourceValue } from './formulaResources';
import { type UlmFormulaResource, UlmResourceType } from './keyResources';
import { mathFormula } from './mathFormula';
import { createProvider } from './testing/fakeService';

jest.useFakeTimers();

afterEach(() => jest.restoreAllMocks());

const findResource = (key: string) => apiKeyResourcesMap.get(key);
const loadMathFormula = async () => mathFormula;

const formula = (
  key: string,
  text: string,
  requiredColumnKeys: string[],
  valueFormat?: string,
): UlmFormulaResource => ({
  type: UlmResourceType.FORMULA_RESOURCE,
  key,
  formula: text,
  requiredColumnKeys,
  valueFormat,
});
const predefined = (key: string, ...keys: string[]) => formula(key, '', keys);

const compute = (
  resource: UlmFormulaResource,
  entries: Record<string, UlmDataEntry>,
  formats: Record<string, string> = {},
) => {
  const row = createUlmDataRow('A', entries);
  return createFormulaResourceValue(resource, row, mathFormula, key => formats[key]);
};

describe('a formula that a user wrote', () => {
  const number = createNumberItem;
  const failed = { ...number(1), error: 'x' };
  const MULTIPLE = ValueFormatTemplates.multiple;

  it.each<[string, Record<string, UlmDataEntry>, number | null | 'empty' | 'not loaded', string?]>([
    ['A/B', { a: number(6), b: number(3) }, 2],
    ['A/B', { a: null, b: number(3) }, 0],
    ['A/B', { b: number(3) }, 'not loaded'],
    ['A/B', { a: failed }, 'empty'],
    ['B/A', { a: failed }, 'not loaded'],
    ['A', { a: createStringItem('x') }, 'empty'],
    ['A', { a: createOptionalDateItem('2024-05-01') }, 'empty'],
    ['A/B', { a: number(6), b: number(0) }, null],
    ['sqrt(A)', { a: number(9) }, 3],
    ['sqrt(A)', { a: number(-9) }, null],
    ['A + 2E1', { a: number(1) }, 21],
    ['C', { a: number(1) }, 'not loaded'],
    ['2*3', {}, 6],
    ['A=5', { a: number(1) }, 5],
    ['A', { a: number(600) }, 'empty', MULTIPLE],
    ['A', { a: number(-2) }, 'empty', MULTIPLE],
    ['A', { a: number(12) }, 12, MULTIPLE],
  ])('%s of %j is %s', (...[text, entries, expected, valueFormat]) => {
    const entry = compute(formula('x', text, ['a', 'b'], valueFormat), entries);
    if (expected === 'empty') expect(entry).toBeNull();
    else if (expected === 'not loaded') expect(entry).toBeUndefined();
    else expect(entry).toEqual(number(expected));
  });

  it('is complained of once when it is none', () => {
    const error = jest.spyOn(console, 'error').mockImplementation();
    expect(compute(formula('x', 'A+', ['a']), {})).toBeNull();
    expect(compute(formula('x', 'A+', ['a']), {})).toBeNull();
    expect(error).toHaveBeenCalledTimes(1);
  });

  it.each([
    [ValueFormatTemplates.currency, 1.5, 1_500_000],
    [ValueFormatTemplates.percentage2D, 12.5, 0.125],
    [ValueFormatTemplates.percentage2D_adj_v, 12.5, 0.0125],
  ])('reads %s in plain units', (format, value, expected) =>
    expect(compute(formula('x', 'A', ['a']), { a: number(value) }, { a: format })?.value).toBe(
      expected,
    ),
  );
});

describe('a portfolio column', () => {
  const year = 365 * 24 * 60 * 60 * 1000;
  const bought = Date.parse('2023-01-01T00:00:00Z');
  const row = (quantity: number, cost: number, price: number, spanInYears = 1) => ({
    p_qty: createNumberItem(quantity),
    p_cps: createNumberItem(cost),
    my_price_target: createNumberItem(12),
    lastPrice: createNumberDateItem(price, bought + spanInYears * year),
    p_pdate: createOptionalDateItem(bought),
    chg1w: createNumberItem(2),
  });

  it.each([
    ['p_tc', row(10, 5, 7), 50],
    ['p_tlgchg', row(10, 5, 7), 20],
    ['p_tlgpct', row(10, 5, 7), 0.4],
    ['p_tlgpct', row(-10, 5, 4), 0.2],
    ['p_tlgpct', row(10, 0, 7), undefined],
    ['p_mv', row(10, 5, 7), undefined],
    ['p_tlgchg-1w', row(10, 5, 7), 20],
    ['my_price_target_diff', row(1, 1, 0), 12],
    ['my_price_target_diff_pct', row(1, 1, 0), undefined],
    ['my_price_target_diff_pct', row(1, 1, 10), 0.2],
    ['p_cagr', row(1, 100, 200), 1],
    ['p_cagr', row(1, 100, 200, -1), undefined],
    ['p_cagr', row(1, 100, 200, 0), undefined],
    ['p_cagr', row(1, 100, 200, 0.01), undefined],
  ])('%s', (key, entries, expected) =>
    expect(compute(predefined(key), entries)?.value).toBe(expected),
  );
});

it('adds what formulas need, and computes inputs first', () => {
  const price = findResource('lastPrice')!;
  const resources = prepareUlmFormulaResources(
    [predefined('p_weight', 'p_mv'), price, formula('f', 'A/B', ['p_mv', 'lastPriceCurr'])],
    findResource,
  );
  expect(resources.map(({ key }) => key)).toEqual([
    'lastPrice',
    'p_qty',
    'lastPriceCurr',
    'p_mv',
    'f',
    'p_weight',
  ]);
  expect(resources[4]).toMatchObject({ useCustomCurrency: true });
  expect(resources[0]).toBe(price);
});

it('weighs instruments by their part in the market value of all', async () => {
  const weigh = async (...marketValues: (number | null)[]) => {
    const ULXs = marketValues.map((_, i) => `${i}`);
    const rows = await firstValueFrom(
      calculateFormulaResources({
        params: { ULXs, resources: [predefined('p_weight', 'p_mv')] },
        response: {
          data: marketValues.map((value, i) =>
            createUlmDataRow(`${i}`, { p_mv: value === null ? null : createNumberItem(value) }),
          ),
          changedResources: [],
        },
        cache: new Map(),
        findValueFormat: () => null,
      }),
    );
    return [...rows.values()].map(row => row.p_weight?.value);
  };
  expect(await weigh(100, 300, null)).toEqual([0.25, 0.75, undefined]);
  expect(await weigh(100, -300)).toEqual([0.5, -1.5]);
  expect(await weigh(0, 0)).toEqual([undefined, undefined]);
});

describe('in a stream', () => {
  const double = formula('double', 'A*2', ['lastPrice']);
  const twice = formula('twice', 'A*2', ['double']);
  const values = { A: { p_l: { value: 2 } } };

  it('a formula added to a running request, or changed in it, is computed at once', async () => {
    const { provider, getAsked } = createProvider(values, { findResource, loadMathFormula });
    const requests$ = new Subject<Parameters<typeof provider.loadStaticULXsData>[0]>();
    let latest: unknown;
    const subscription = provider.loadULXsData(requests$).subscribe(([row]) => {
      latest = [row.lastPrice?.value, row.double?.value, row.twice?.value];
    });
    const price = findResource('lastPrice')!;
    const ask = async (...resources: UlmFormulaResource[]) => {
      requests$.next({ ULXs: ['A'], resources: [price, ...resources], disableWSData: true });
      await jest.advanceTimersByTimeAsync(0);
    };
    await ask();
    await ask(twice, double);
    expect(latest).toEqual([2, 4, 8]);
    await ask(twice, { ...double, formula: 'A*3' });
    expect(latest).toEqual([2, 6, 12]);
    expect(getAsked()).toHaveLength(1);
    subscription.unsubscribe();
  });

  it('loses no answer when the request changes while the math library loads', async () => {
    let handOver!: (library: typeof mathFormula) => void;
    const library = new Promise<typeof mathFormula>(resolve => (handOver = resolve));
    const { provider } = createProvider(
      { ...values, B: { p_l: { value: 3 } } },
      { findResource, loadMathFormula: () => library },
    );
    const requests$ = new Subject<Parameters<typeof provider.loadStaticULXsData>[0]>();
    const latest = lastValueFrom(provider.loadULXsData(requests$));
    for (const ULXs of [['A'], ['A', 'B']]) {
      requests$.next({ ULXs, resources: [double], disableWSData: true });
      await jest.advanceTimersByTimeAsync(0);
    }
    requests$.complete();
    handOver(mathFormula);
    expect((await latest).map(row => row.double?.value)).toEqual([4, 6]);
  });

  it('fails without the math library, unless no formula needs it', async () => {
    const { provider } = createProvider(values, { findResource });
    const load = (resource: UlmFormulaResource) =>
      new Promise((resolve, reject) => {
        provider
          .loadStaticULXsData({ ULXs: ['A'], resources: [resource], disableWSData: true })
          .subscribe({ error: reject, complete: () => resolve('done') });
      });
    await expect(load(predefined('p_mv', 'lastPrice'))).resolves.toBe('done');
    await expect(load(double)).rejects.toThrow('[UlmDataProvider] loadMathFormula is not defined');
  });
});
