import { defer, from, map, type Observable, of } from 'rxjs';
import { ValueFormatTemplates } from '../keys/ValueFormatTemplates';
import { createNumberItem, type UlmDataEntry, type UlmDataRow } from './dataItems';
import { getUlmDataItemValue } from './itemAccessors';
import { isFormulaResource, type UlmDataResource, type UlmFormulaResource } from './keyResources';
import {
  createSimpleFormulaResourceValue,
  PREDEFINED_SIMPLE_FORMULA_KEYS,
} from './portfolioColumns';
import { PredefinedCustomColumnKey } from './portfolioKeys';
import { mergeUlmDataItemsIntoMap, type UlmDataRowMap } from './requestParams';
import type { UlmDataLoaderResponse, UlmDataParams } from './types';

interface CompiledFormula {
  evaluate(scope: Record<string, unknown>): unknown;
}
export interface MathFormula {
  compile(formula: string): CompiledFormula;
}
export type LoadMathFormula = () => Promise<MathFormula>;

/** The format in which a data key is shown, and thus its unit. */
export type FindValueFormat = (key: string) => string | null | undefined;

/** The names of a formula's inputs, by position. */
export const ALPHABET = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];

const MAX_MULTIPLE = 500;
const MILLION = 1_000_000;

/** Brings a number to plain units: formulas mix amounts in millions, percents and prices. */
export const normalizeUlmDataValue = <T>(
  value: T,
  key: string,
  findValueFormat: FindValueFormat,
): T | number => {
  if (typeof value !== 'number') return value;
  switch (findValueFormat(key)) {
    case ValueFormatTemplates.currency:
    case ValueFormatTemplates.currencyNoSign:
      return value * MILLION;
    case ValueFormatTemplates.percentage2D:
      return value / 100;
    case ValueFormatTemplates.percentage2D_adj_v:
      return value / 1000;
    default:
      return value;
  }
};

interface Formula {
  /** null when the text is no formula. */
  readonly compiled: CompiledFormula | null;
  readonly letters: readonly string[];
}

const EXPONENT_NUMBER = /\d\.?\d*e[+-]?\d+/gi;

/** In the order of the text: the first input without a value decides. */
const getLetters = (text: string) => [
  ...new Set(text.replace(EXPONENT_NUMBER, '').match(/[A-Z]/g) ?? []),
];

const formulasOf = new WeakMap<MathFormula, Map<string, Formula>>();

/** Each text is compiled once, and complained of once. */
const getFormula = (text: string, mathFormula: MathFormula): Formula => {
  const formulas = formulasOf.get(mathFormula) ?? new Map<string, Formula>();
  formulasOf.set(mathFormula, formulas);
  let formula = formulas.get(text);
  if (!formula) {
    let compiled: CompiledFormula | null = null;
    try {
      compiled = mathFormula.compile(text);
    } catch (error) {
      console.error(error);
    }
    formula = { compiled, letters: getLetters(text) };
    formulas.set(text, formula);
  }
  return formula;
};

/** The letters' numbers, null when an input has no usable value, undefined when one has to come. */
const createScope = (
  letters: readonly string[],
  { requiredColumnKeys }: UlmFormulaResource,
  row: UlmDataRow,
  findValueFormat: FindValueFormat,
): Record<string, number> | null | undefined => {
  if (!requiredColumnKeys?.length) return null;
  const scope: Record<string, number> = {};
  for (const letter of letters) {
    const key = requiredColumnKeys[ALPHABET.indexOf(letter)];
    const item = key === undefined ? undefined : row[key];
    if (item === undefined) return undefined;
    if (item === null) {
      scope[letter] = 0;
      continue;
    }
    if (item.error) return null;
    const value = normalizeUlmDataValue(getUlmDataItemValue(row, key), key, findValueFormat);
    if (value === undefined) return undefined;
    if (typeof value !== 'number') return null;
    scope[letter] = value;
  }
  return scope;
};

/** The value of a formula that a user wrote. */
export const createCustomFormulaResourceValue = (
  resource: UlmFormulaResource,
  row: UlmDataRow,
  mathFormula: MathFormula,
  findValueFormat: FindValueFormat,
): UlmDataEntry => {
  const { compiled, letters } = getFormula(resource.formula, mathFormula);
  if (!compiled) return null;
  const scope = createScope(letters, resource, row, findValueFormat);
  if (!scope) return scope;
  const inputs = Object.values(scope);
  // The scope is this row's own: a formula may write into it.
  const result = compiled.evaluate(scope);
  const value = typeof result === 'number' && Number.isFinite(result) ? result : null;
  if (resource.valueFormat === ValueFormatTemplates.multiple) {
    if ((value ?? 0) > MAX_MULTIPLE || inputs.some(input => input < 0)) return null;
  }
  return createNumberItem(value);
};

const simpleFormulaKeys = new Set(PREDEFINED_SIMPLE_FORMULA_KEYS);

export const needsMathFormula = (resource: UlmDataResource) =>
  isFormulaResource(resource) && !simpleFormulaKeys.has(resource.key);

export const createFormulaResourceValue = (
  resource: UlmFormulaResource,
  row: UlmDataRow,
  mathFormula: MathFormula | null,
  findValueFormat: FindValueFormat,
): UlmDataEntry => {
  try {
    return simpleFormulaKeys.has(resource.key)
      ? createSimpleFormulaResourceValue(row, resource)
      : createCustomFormulaResourceValue(resource, row, mathFormula!, findValueFormat);
  } catch (error) {
    console.error(error);
    return null;
  }
};

/** The formulas to compute after a change, in their order. One that is computed changes others. */
const getDueFormulas = (
  formulas: readonly UlmFormulaResource[],
  changedKeys: Iterable<string>,
  added?: ReadonlySet<string>,
) => {
  const changed = new Set(changedKeys);
  return formulas.filter(({ key, requiredColumnKeys }) => {
    const isDue = added?.has(key) || requiredColumnKeys?.some(input => changed.has(input));
    if (isDue) changed.add(key);
    return isDue;
  });
};

const { MARKET_VALUE, WEIGHT } = PredefinedCustomColumnKey;

/** Each instrument's part in the market value of all. */
const setWeights = (ULXs: readonly string[], rows: Map<string, UlmDataRow>) => {
  const getMarketValue = (ULX: string) => {
    const value = getUlmDataItemValue(rows.get(ULX), MARKET_VALUE);
    return typeof value === 'number' ? value : null;
  };
  const total = ULXs.reduce((sum, ULX) => sum + (getMarketValue(ULX) ?? 0), 0);
  for (const ULX of ULXs) {
    const row = rows.get(ULX);
    if (!row) continue;
    const marketValue = getMarketValue(ULX);
    const weight = marketValue === null || total === 0 ? null : marketValue / Math.abs(total);
    const known = row[WEIGHT];
    // Rows whose weight stays are left as they are, so that no screen repaints them.
    if (known === undefined || (known?.value ?? null) !== weight) {
      const item = weight === null ? null : createNumberItem(weight);
      rows.set(ULX, { ...row, [WEIGHT]: item } as unknown as UlmDataRow);
    }
  }
};

export interface FormulaStep {
  /** The prepared request. */
  readonly params: UlmDataParams;
  readonly response: UlmDataLoaderResponse;
  /** The rows so far. */
  readonly cache: UlmDataRowMap;
  readonly loadMathFormula?: LoadMathFormula;
  readonly findValueFormat: FindValueFormat;
  /** Formulas that rows loaded earlier do not have yet. */
  readonly addedFormulaKeys?: ReadonlySet<string>;
}

/**
 * Merges loaded rows into those so far and computes the formulas whose inputs changed. Every list
 * of rows passes here, with formulas or without.
 */
export const calculateFormulaResources = ({
  params,
  response,
  cache,
  loadMathFormula,
  findValueFormat,
  addedFormulaKeys,
}: FormulaStep): Observable<UlmDataRowMap> => {
  const formulas = params.resources.filter(isFormulaResource);

  const calculate = (mathFormula: MathFormula | null): UlmDataRowMap => {
    const rows = mergeUlmDataItemsIntoMap(response.data, cache);
    if (!formulas.length) return rows;
    const compute = (formula: UlmFormulaResource, row: Record<string, UlmDataEntry>) => {
      const current = row as unknown as UlmDataRow;
      row[formula.key] = createFormulaResourceValue(formula, current, mathFormula, findValueFormat);
    };

    const changedKeys = response.changedResources.map(({ key }) => key);
    const due = getDueFormulas(formulas, changedKeys, addedFormulaKeys);
    const loaded = new Set(response.data.map(({ id }) => id));
    for (const ULX of loaded) {
      const row: Record<string, UlmDataEntry> = { ...rows.get(ULX) };
      for (const formula of due) compute(formula, row);
      rows.set(ULX, row as unknown as UlmDataRow);
    }

    if (addedFormulaKeys?.size) {
      const added = getDueFormulas(formulas, [], addedFormulaKeys);
      for (const ULX of params.ULXs) {
        if (loaded.has(ULX) || !rows.has(ULX)) continue;
        const row: Record<string, UlmDataEntry> = { ...rows.get(ULX) };
        for (const formula of added) {
          const isReady = formula.requiredColumnKeys?.every(key => row[key] !== undefined);
          if (isReady) compute(formula, row);
        }
        rows.set(ULX, row as unknown as UlmDataRow);
      }
    }
    if (formulas.some(({ key }) => key === WEIGHT)) setWeights(params.ULXs, rows);
    return rows;
  };

  if (!formulas.some(needsMathFormula)) return of(calculate(null));
  if (!loadMathFormula) throw new Error('[UlmDataProvider] loadMathFormula is not defined');
  return defer(() => from(loadMathFormula())).pipe(map(calculate));
};
