// No screen uses this yet.
import { ViewColumnType } from '../../core/model/dataModel';
import { CommonDataKey } from '../keys/CommonDataKey';
import { PriceCalcDataKey } from '../keys/PriceCalcDataKey';
import { ValueFormatTemplates } from '../keys/ValueFormatTemplates';
import { getCAGR, getChangeInValue, getPercentageChange } from './changeMath';
import { createNumberItem, createPctChgItem, type UlmDataItem, type UlmDataRow } from './dataItems';
import { toPointInTime } from './dates';
import { getUlmDataItemDate, getUlmDataItemValue } from './itemAccessors';
import {
  type UlmCustomColumnResource,
  type UlmDataResource,
  type UlmFormulaResource,
  UlmResourceType,
} from './keyResources';
import { PredefinedCustomColumnKey as Column, PortfolioKey } from './portfolioKeys';

/** What each computed column reads. */
export const PREDEFINED_CUSTOM_COLUMN_KEY_DEPENDENCIES: Readonly<
  Record<string, readonly string[]>
> = {
  [Column.TOTAL_COST]: [Column.QUANTITY, Column.AVG_COST],
  [Column.MARKET_VALUE]: [CommonDataKey.LAST_PRICE_CURR, Column.QUANTITY],
  [Column.TOTAL_GAIN_LOSS_CHG]: [CommonDataKey.LAST_PRICE, Column.QUANTITY, Column.AVG_COST],
  [Column.TOTAL_GAIN_LOSS_CHG_PCT]: [CommonDataKey.LAST_PRICE, Column.QUANTITY, Column.AVG_COST],
  [Column.MY_PRICE_TARGET_DIFF]: [CommonDataKey.LAST_PRICE, Column.MY_PRICE_TARGET],
  [Column.MY_PRICE_TARGET_DIFF_PCT]: [CommonDataKey.LAST_PRICE, Column.MY_PRICE_TARGET],
  [Column.WEIGHT]: [Column.MARKET_VALUE, CommonDataKey.LAST_PRICE_CURR, Column.QUANTITY],
  [Column.GAIN_LOSS_CHG_1D]: [
    CommonDataKey.LAST_PRICE,
    CommonDataKey.TODAY_CHANGE_VALUE,
    Column.QUANTITY,
  ],
  [Column.GAIN_LOSS_CHG_1W]: [PriceCalcDataKey.CHG_PRICE_1W, Column.QUANTITY],
  [Column.GAIN_LOSS_CHG_1M]: [PriceCalcDataKey.CHG_PRICE_1M, Column.QUANTITY],
  [Column.GAIN_LOSS_CHG_3M]: [PriceCalcDataKey.CHG_PRICE_3M, Column.QUANTITY],
  [Column.GAIN_LOSS_CHG_6M]: [PriceCalcDataKey.CHG_PRICE_6M, Column.QUANTITY],
  [Column.GAIN_LOSS_CHG_1Y]: [PriceCalcDataKey.CHG_PRICE_1Y, Column.QUANTITY],
  [Column.GAIN_LOSS_CHG_3Y]: [PriceCalcDataKey.CHG_PRICE_3Y, Column.QUANTITY],
  [Column.GAIN_LOSS_CHG_5Y]: [PriceCalcDataKey.CHG_PRICE_5Y, Column.QUANTITY],
  [Column.GAIN_LOSS_CHG_10Y]: [PriceCalcDataKey.CHG_PRICE_10Y, Column.QUANTITY],
  [Column.GAIN_LOSS_CHG_YTD]: [PriceCalcDataKey.CHG_PRICE_YTD, Column.QUANTITY],
  [Column.GAIN_LOSS_CHG_MTD]: [PriceCalcDataKey.CHG_PRICE_MTD, Column.QUANTITY],
  [Column.GAIN_LOSS_CHG_QTD]: [PriceCalcDataKey.CHG_PRICE_QTD, Column.QUANTITY],
  [Column.ANNUALIZED_CAGR]: [CommonDataKey.LAST_PRICE, Column.AVG_COST, Column.PURCHASE_DATE],
};

const userColumn = (key: string, columnType: ViewColumnType): UlmCustomColumnResource => ({
  key,
  type: UlmResourceType.CUSTOM_COLUMN_RESOURCE,
  columnType,
});

/** The resources of portfolio columns that a formula may need. */
export const PREDEFINED_CUSTOM_COLUMN_KEY_DEPENDENCIES_RESOURCES: Readonly<
  Record<string, UlmDataResource>
> = {
  [Column.QUANTITY]: userColumn(Column.QUANTITY, ViewColumnType.SIMPLE_NUMBER_COLUMN),
  [Column.AVG_COST]: userColumn(Column.AVG_COST, ViewColumnType.SIMPLE_NUMBER_COLUMN),
  [Column.MARKET_VALUE]: {
    key: Column.MARKET_VALUE,
    type: UlmResourceType.FORMULA_RESOURCE,
    // Never evaluated: the market value is computed in code, in the request's currency.
    formula: 'p_l * p_qty',
    requiredColumnKeys: [CommonDataKey.LAST_PRICE, Column.QUANTITY, CommonDataKey.LAST_PRICE_CURR],
    valueFormat: ValueFormatTemplates.price2D,
  },
  [Column.PURCHASE_DATE]: userColumn(Column.PURCHASE_DATE, ViewColumnType.ISO_DATE_COLUMN),
};

export const PREDEFINED_CUSTOM_COLUMN_SETTINGS = {
  [Column.MARKET_VALUE]: { valueFormat: ValueFormatTemplates.currencySignActual },
} as const;

/** The gain over each period: the columns with the labels of their periods. */
const PERIOD_GAINS = [
  { key: Column.GAIN_LOSS_CHG_1D, periodLabel: '1D' },
  { key: Column.GAIN_LOSS_CHG_1W, periodLabel: '1W' },
  { key: Column.GAIN_LOSS_CHG_1M, periodLabel: '1M' },
  { key: Column.GAIN_LOSS_CHG_3M, periodLabel: '3M' },
  { key: Column.GAIN_LOSS_CHG_6M, periodLabel: '6M' },
  { key: Column.GAIN_LOSS_CHG_1Y, periodLabel: '1Y' },
  { key: Column.GAIN_LOSS_CHG_3Y, periodLabel: '3Y' },
  { key: Column.GAIN_LOSS_CHG_5Y, periodLabel: '5Y' },
  { key: Column.GAIN_LOSS_CHG_10Y, periodLabel: '10Y' },
  { key: Column.GAIN_LOSS_CHG_YTD, periodLabel: 'YTD' },
  { key: Column.GAIN_LOSS_CHG_MTD, periodLabel: 'MTD' },
  { key: Column.GAIN_LOSS_CHG_QTD, periodLabel: 'QTD' },
] as const;

export const PORTFOLIO_COLUMN_GROUPS = [
  {
    id: '575b6b8d-7c7f-4562-86e0-ad1ede74d63e',
    key: 'p_tlgchg-chg',
    label: 'Gain/Loss Chg',
    icon: '',
    keywords: '',
    canEdit: false,
    subItems: [],
    keysIncluded: PERIOD_GAINS,
  },
] as const;

/** The columns computed here rather than by the math library. */
export const PREDEFINED_SIMPLE_FORMULA_KEYS: readonly string[] = [
  Column.TOTAL_COST,
  Column.MARKET_VALUE,
  Column.ANNUALIZED_CAGR,
  Column.TOTAL_GAIN_LOSS_CHG,
  Column.TOTAL_GAIN_LOSS_CHG_PCT,
  Column.MY_PRICE_TARGET_DIFF,
  Column.MY_PRICE_TARGET_DIFF_PCT,
  ...PERIOD_GAINS.map(({ key }) => key),
  Column.WEIGHT,
];

/** A year of 365 days. */
export const MILLISECONDS_IN_YEAR = 365 * 24 * 60 * 60 * 1000;

/** A higher growth rate comes from a span too short to mean anything. */
const MAX_GROWTH_RATE = 500;

type Compute = (...values: number[]) => number | null;

/** A column whose inputs, once they are all numbers, give a number. */
const fromNumbers =
  (keys: readonly string[], compute: Compute) =>
  (row: UlmDataRow): UlmDataItem | null => {
    const values = keys.map(key => getUlmDataItemValue<number>(row, key));
    if (!values.every((value): value is number => typeof value === 'number')) return null;
    const result = compute(...values);
    return result === null ? null : createNumberItem(result);
  };

const times: Compute = (a, b) => a * b;

const getTotalGain = (quantity: number, price: number, cost: number) =>
  quantity * price - quantity * cost;

const createTotalGainPct = (row: UlmDataRow): UlmDataItem | null => {
  const quantity = getUlmDataItemValue(row, Column.QUANTITY);
  const cost = getUlmDataItemValue(row, Column.AVG_COST);
  const price = getUlmDataItemValue(row, CommonDataKey.LAST_PRICE);
  if (typeof quantity !== 'number' || typeof cost !== 'number' || typeof price !== 'number') {
    return null;
  }
  const totalCost = quantity * cost;
  if (totalCost === 0) return null;
  const gain = getTotalGain(quantity, price, cost);
  return createPctChgItem(gain / Math.abs(totalCost), gain, '');
};

const createGrowthSincePurchase = (row: UlmDataRow): UlmDataItem | null => {
  const end = toPointInTime(getUlmDataItemDate(row, CommonDataKey.LAST_PRICE));
  const start = toPointInTime(getUlmDataItemValue(row, PortfolioKey.MYD_PORTFOLIO_PDATE));
  if (!start || !end || start > end) return null;
  const years = (end.getTime() - start.getTime()) / MILLISECONDS_IN_YEAR;
  return fromNumbers([CommonDataKey.LAST_PRICE, Column.AVG_COST], (price, cost) => {
    const rate = getCAGR(price, cost, years);
    return Number.isFinite(rate) && rate <= MAX_GROWTH_RATE ? rate : null;
  })(row);
};

const gainOver = (change: string) => fromNumbers([change, Column.QUANTITY], times);

const computations: Readonly<Record<string, (row: UlmDataRow) => UlmDataItem | null>> = {
  [Column.TOTAL_COST]: fromNumbers([Column.QUANTITY, Column.AVG_COST], times),
  [Column.MARKET_VALUE]: fromNumbers([Column.QUANTITY, CommonDataKey.LAST_PRICE_CURR], times),
  [Column.ANNUALIZED_CAGR]: createGrowthSincePurchase,
  [Column.TOTAL_GAIN_LOSS_CHG]: fromNumbers(
    [Column.QUANTITY, CommonDataKey.LAST_PRICE, Column.AVG_COST],
    getTotalGain,
  ),
  [Column.TOTAL_GAIN_LOSS_CHG_PCT]: createTotalGainPct,
  [Column.MY_PRICE_TARGET_DIFF]: fromNumbers(
    [Column.MY_PRICE_TARGET, CommonDataKey.LAST_PRICE],
    getChangeInValue,
  ),
  [Column.MY_PRICE_TARGET_DIFF_PCT]: fromNumbers(
    [Column.MY_PRICE_TARGET, CommonDataKey.LAST_PRICE],
    (target, price) => (price === 0 ? null : getPercentageChange(target, price)),
  ),
  [Column.GAIN_LOSS_CHG_1D]: gainOver(CommonDataKey.TODAY_CHANGE_VALUE),
  [Column.GAIN_LOSS_CHG_1W]: gainOver(PriceCalcDataKey.CHG_PRICE_1W),
  [Column.GAIN_LOSS_CHG_1M]: gainOver(PriceCalcDataKey.CHG_PRICE_1M),
  [Column.GAIN_LOSS_CHG_3M]: gainOver(PriceCalcDataKey.CHG_PRICE_3M),
  [Column.GAIN_LOSS_CHG_6M]: gainOver(PriceCalcDataKey.CHG_PRICE_6M),
  [Column.GAIN_LOSS_CHG_1Y]: gainOver(PriceCalcDataKey.CHG_PRICE_1Y),
  [Column.GAIN_LOSS_CHG_3Y]: gainOver(PriceCalcDataKey.CHG_PRICE_3Y),
  [Column.GAIN_LOSS_CHG_5Y]: gainOver(PriceCalcDataKey.CHG_PRICE_5Y),
  [Column.GAIN_LOSS_CHG_10Y]: gainOver(PriceCalcDataKey.CHG_PRICE_10Y),
  [Column.GAIN_LOSS_CHG_YTD]: gainOver(PriceCalcDataKey.CHG_PRICE_YTD),
  [Column.GAIN_LOSS_CHG_MTD]: gainOver(PriceCalcDataKey.CHG_PRICE_MTD),
  [Column.GAIN_LOSS_CHG_QTD]: gainOver(PriceCalcDataKey.CHG_PRICE_QTD),
};

/** A predefined column of one row. The weight has no value here: it needs all rows. */
export const createSimpleFormulaResourceValue = (
  row: UlmDataRow,
  { key }: UlmFormulaResource,
): UlmDataItem | null => computations[key]?.(row) ?? null;
