import { EquityMarketcapFinancialKeysEnum } from '../../keys/EquityMarketcapFinancialKeysEnum';
import { createNumberDateLabelItem, type UlmDataItem } from '../dataItems';
import { toUlmDateFormat } from '../dates';
import { findFinancialExpression } from '../expressions';
import {
  calculateDataFormula,
  type FormulaResultOptions,
  LiveValuationCalculationType,
  transformCalculatedResult,
} from '../formulas';
import type { NamedInputs, UlmDataHandler } from '../types';
import {
  containsValue,
  getLatestDateFromDataObject,
  isDatesEqual,
  isDatesSameDay,
  isStartLessThanEqualLastDate,
} from '../values';
import type { KeyValueRecord } from '../wireFormats';

/*
 * Market cap and enterprise value are reported as of a day's base price; the last price moves on.
 * Here they follow it. Only the ratio of the two prices counts, so their currency does not matter.
 */

const { MKT, EV } = EquityMarketcapFinancialKeysEnum;
const IMPLIED = 'Implied';
const UNKNOWN_DATE = 'Unknown';
const MILLION = 1_000_000;

/** A reported figure moved with the price, when it belongs to the day of the base price. */
export const liveMetricAdjustment = (
  metric: unknown,
  base: unknown,
  last: unknown,
): KeyValueRecord | null => {
  if (!containsValue(metric)) return null;
  if (!containsValue(base) || !containsValue(last)) return metric;
  if (!isDatesSameDay(metric, base) || !isStartLessThanEqualLastDate(base, metric)) return metric;
  return {
    value: metric.value * (last.value / base.value),
    date: toUlmDateFormat(last.date),
  };
};

/** The market cap's move added to the enterprise value: debt and cash stay as reported. */
export const liveEVAdjustment = (
  ev: unknown,
  mkt: unknown,
  base: unknown,
  last: unknown,
): KeyValueRecord | null => {
  if (!containsValue(ev) || !containsValue(mkt)) return null;
  if (!containsValue(base) || !containsValue(last) || !isDatesEqual(ev, base)) return ev;
  const liveMkt = liveMetricAdjustment(mkt, base, last);
  return {
    value: (liveMkt?.value as number) + (ev.value - mkt.value),
    date: toUlmDateFormat(last.date),
  };
};

type MarketCapInputs = NamedInputs<never, 'mkt' | 'base' | 'last' | 'implied'>;
type EVInputs = NamedInputs<never, 'ev' | 'mkt' | 'base' | 'last'>;

const getLiveMarketCap = ({ mkt, base, last, implied }: MarketCapInputs): UlmDataItem | null => {
  if (!containsValue(mkt)) return null;
  const isImplied = containsValue(implied);
  const live = liveMetricAdjustment(isImplied ? implied : mkt, base, last);
  return createNumberDateLabelItem({
    value: live?.value,
    date: live?.date,
    label: isImplied ? IMPLIED : '',
  });
};

const getLiveEV = ({ ev, mkt, base, last }: EVInputs): UlmDataItem | null => {
  const live = liveEVAdjustment(ev, mkt, base, last);
  return live && createNumberDateLabelItem(live);
};

export const ulmLiveMarketCapAdjustmentValueDataHandler: UlmDataHandler<MarketCapInputs> = ({
  data,
}) => getLiveMarketCap(data);

export const ulmLiveEVAdjustmentValueDataHandler: UlmDataHandler<EVInputs> = ({ data }) =>
  getLiveEV(data);

/** A multiple of a live figure. A result of 0 is none. */
export const valuationMetricCalculation = (
  numerator: unknown,
  metric: unknown,
  resultOptions?: FormulaResultOptions | null,
): UlmDataItem | null => {
  if (!containsValue(numerator) || !containsValue(metric)) return null;
  const value = transformCalculatedResult(numerator.value / metric.value, resultOptions);
  return value
    ? createNumberDateLabelItem({ value, date: numerator.date, label: numerator.label ?? '' })
    : null;
};

interface MultipleOptions {
  readonly multipleType: LiveValuationCalculationType;
  readonly resultOptions?: FormulaResultOptions;
}

/** The live price of a primary share. The share count is plain, the market cap in millions. */
const getLiveSharePrice = (data: MarketCapInputs, so: unknown) => {
  const marketCap = getLiveMarketCap(data);
  return containsValue(marketCap) && containsValue(so)
    ? { ...marketCap, value: marketCap.value / (so.value / MILLION) }
    : null;
};

export const ulmValuationMultipleValueDataHandler: UlmDataHandler<
  NamedInputs<'metric', 'ev' | 'mkt' | 'base' | 'last' | 'implied' | 'so'>,
  MultipleOptions
> = ({ data, options }) => {
  if (!containsValue(data.metric)) return null;
  const divide = (numerator: unknown) =>
    valuationMetricCalculation(numerator, data.metric, options?.resultOptions);
  switch (options?.multipleType) {
    case LiveValuationCalculationType.MARKET_CAP:
      return divide(getLiveMarketCap(data));
    case LiveValuationCalculationType.ENTERPRISE_VAL:
      return divide(getLiveEV(data));
    case LiveValuationCalculationType.PRIMARY_SHARE_PRICE:
      return divide(getLiveSharePrice(data, data.so));
    default:
      return null;
  }
};

/** A fixed formula over the inputs, with the live figures in place of the reported ones. */
export const ulmFinancialCalculationDataHandler: UlmDataHandler<
  MarketCapInputs & EVInputs & Readonly<Record<string, unknown>>,
  { readonly formulaDataKey: string }
> = ({ data, options }) => {
  const formulaDataKey = options?.formulaDataKey ?? '';
  const expression = findFinancialExpression(formulaDataKey);
  if (!expression) throw new Error(`No expression for "${formulaDataKey}"`);
  const marketCap = getLiveMarketCap(data);
  // Not a spread: a copy made so gets a shape of its own with each added field, and is slow to read.
  const values: Record<string, unknown> = Object.assign({}, data);
  values[MKT] = marketCap;
  values[EV] = getLiveEV(data);
  const value = calculateDataFormula(expression.formula, values, expression.resultOptions);
  if (!value) return null;
  return createNumberDateLabelItem({
    value,
    date: toUlmDateFormat(getLatestDateFromDataObject(values)) ?? UNKNOWN_DATE,
    label: marketCap?.label ?? '',
  });
};
