import type { ValueOf } from '../../core/model/types';
import { EquityMarketcapFinancialKeysEnum } from '../keys/EquityMarketcapFinancialKeysEnum';
import { EquityReportedFinancialKeysEnum as ReportedKey } from '../keys/EquityReportedFinancialKeysEnum';
import { getDataPeriodKeyItem, type KeyRequestDTO, type KeyRequestPeriod } from './keyRequests';

/*
 * The fixed formulas of the app: small trees over data keys, evaluated on the values of one
 * instrument. (The formulas that users write are another matter.)
 */

export const MathArithmeticType = {
  ADD: '+',
  SUBTRACT: '-',
  MULTIPLE: '*',
  DIVIDE: '/',
  OR: '||',
  COALESCE: '??',
  NONE: '!',
} as const;
export type MathArithmeticType = ValueOf<typeof MathArithmeticType>;

/** What an expression is about. Nothing computes with it. */
export const RatioCalculationType = {
  TRAILING: 'ltm',
  FORWARD: 'ntm',
  MIX: 'both',
  DIVIDEND: 'dividend',
  FINANCIALS: 'financials',
} as const;
export type RatioCalculationType = ValueOf<typeof RatioCalculationType>;

/** What a live valuation multiple divides: the live share price, market cap or enterprise value. */
export const LiveValuationCalculationType = {
  PRIMARY_SHARE_PRICE: 'share-price',
  MARKET_CAP: 'mkt',
  ENTERPRISE_VAL: 'ev',
} as const;
export type LiveValuationCalculationType = ValueOf<typeof LiveValuationCalculationType>;

/** A data key as the answer's reader names it, or another node. */
export type FormulaOperand = string | FormulaNode;
export interface FormulaNode {
  readonly keys: { readonly a: FormulaOperand; readonly b: FormulaOperand };
  readonly mathOperation: MathArithmeticType;
}

export interface FormulaResultOptions {
  /** A result above it is no value. Both limits see the result before the multiplier. */
  readonly maxValueLimit?: number;
  readonly hideNegativeValues?: boolean;
  readonly multiplier?: number;
}

/** Figures that a company without them does not report: missing, they count as 0. */
export const FINANCIAL_KEY_DEFAULT_VALUES_AS_ZERO: readonly string[] = [
  ReportedKey.CF,
  ReportedKey.PREFDIVPAID,
  ReportedKey.CAPEX,
  ReportedKey.SALEINTAL,
  ReportedKey.COMREP,
  ReportedKey.COMISS,
  ReportedKey.DEBTREP,
  ReportedKey.DEBTISS,
  ReportedKey.DIVPAID,
  ReportedKey.DEBT,
  ReportedKey.LTDEBT,
  ReportedKey.STDEBT,
  ReportedKey.CURPORLEA,
  ReportedKey.CAPLEAS,
];

/** Cash flows read from the holders' side: money paid out to them is positive. */
export const INVERSE_FINANCIAL_KEY_VALUES: readonly string[] = [
  ReportedKey.DEBTREP,
  ReportedKey.DEBTISS,
  ReportedKey.DIVPAID,
  ReportedKey.COMREP,
  ReportedKey.COMISS,
];

/** Plain counts among amounts in millions. */
export const NON_ADJUSTED_ULMARA_KEYS: readonly string[] = [EquityMarketcapFinancialKeysEnum.SO];
const MILLION = 1_000_000;

const zeroDefaults = new Set(FINANCIAL_KEY_DEFAULT_VALUES_AS_ZERO);
const inverted = new Set(INVERSE_FINANCIAL_KEY_VALUES);
const unscaled = new Set(NON_ADJUSTED_ULMARA_KEYS);

type FormulaData = Readonly<Record<string, unknown>>;

export const toFinancialDataValue = (key: string, data: FormulaData): number | null => {
  const value = (data[key] as { value?: unknown } | null | undefined)?.value;
  if (typeof value !== 'number') return zeroDefaults.has(key) ? 0 : null;
  if (inverted.has(key)) return -value;
  return unscaled.has(key) ? value / MILLION : value;
};

export const calculateMathOperation = (
  a: number | null,
  b: number | null,
  operation: MathArithmeticType,
): number | null => {
  if (operation === MathArithmeticType.OR) return a || b;
  if (typeof a !== 'number' || typeof b !== 'number') return null;
  switch (operation) {
    case MathArithmeticType.ADD:
      return a + b;
    case MathArithmeticType.SUBTRACT:
      return a - b;
    case MathArithmeticType.MULTIPLE:
      return a * b;
    case MathArithmeticType.DIVIDE:
      return a / b;
    default:
      return null;
  }
};

const toOperandValue = (operand: FormulaOperand, data: FormulaData) =>
  typeof operand === 'string'
    ? toFinancialDataValue(operand, data)
    : toRawCalculatedValue(operand, data);

export const toRawCalculatedValue = (
  { keys, mathOperation }: FormulaNode,
  data: FormulaData,
): number | null =>
  calculateMathOperation(toOperandValue(keys.a, data), toOperandValue(keys.b, data), mathOperation);

export const transformCalculatedResult = (
  value: number | null,
  options?: FormulaResultOptions | null,
): number | null => {
  if (!options || value === null) return value;
  const { maxValueLimit, hideNegativeValues = false, multiplier = 1 } = options;
  if (hideNegativeValues && value < 0) return null;
  if (maxValueLimit && value > maxValueLimit) return null;
  return value * multiplier;
};

/** A number, possibly not finite, or null. */
export const calculateDataFormula = (
  formula: FormulaNode,
  data: FormulaData,
  resultOptions?: FormulaResultOptions | null,
) => transformCalculatedResult(toRawCalculatedValue(formula, data), resultOptions);

type KeyParser = (key: string) => string | KeyRequestDTO;

export const defaultKeyParser: KeyParser = key => key;

/**
 * The inputs that a resource needs to evaluate a formula. They are named by the formula's own
 * texts, under which the evaluation looks them up; the parser only says what is requested.
 */
export const toFormulaDataResourceKeys = (
  { keys: { a, b } }: FormulaNode,
  keyParser: KeyParser = defaultKeyParser,
): Record<string, string | KeyRequestDTO> => {
  const toInputs = (operand: FormulaOperand) =>
    typeof operand === 'string'
      ? { [operand]: keyParser(operand) }
      : toFormulaDataResourceKeys(operand, keyParser);
  return { ...toInputs(a), ...toInputs(b) };
};

/** The same inputs, requested for one fiscal period. */
export const toFinancialPeriodFormulaDataResourceKeys = (
  formula: FormulaNode,
  period: KeyRequestPeriod,
) => toFormulaDataResourceKeys(formula, key => getDataPeriodKeyItem(key, period));
