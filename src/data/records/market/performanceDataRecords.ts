/*
 * Declares the performance records: price changes, total and price returns, annualized and rolling
 * figures, and comparisons of two instruments. Items from the performance data lists become table
 * columns per period, while periodic and rolling views exist only as graphs whose commands are put
 * together from a stem and an ending. Total return and price return run through the same helpers
 * with different graph types, keys and stems, so a change in a helper affects both families. The
 * option lists are computed at module load and handed to a single record builder.
 */
import { CagrDataKey } from '../../keys/CagrDataKey';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import {
  ALL_CATEGORIES_LIST,
  PERIOD_SEARCH_KEYWORDS,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../categories';
import { AxisGroupCategory as Axis, GraphType } from '../graphTypes';
import { labelPair, type PeriodLabelPair, UlmPeriodLabels } from '../periodLabels';
import { createRecordBuilder, graphPart, onlyChart, periodOption } from '../recordBuilders';
import { LdeCellType as Cell } from '../tableCells';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';
import {
  ADJ_PRICE_CHG_DATA_ITEMS,
  type PerformanceDataItem,
  PRICE_CHG_DATA_ITEMS,
  PRICE_RETURN_DATA_ITEMS,
  TOTAL_RETURN_DATA_ITEMS,
} from './performanceDataItems';
import {
  createCustomPerformancePeriodOptions,
  createPerformancePeriodOptions,
} from './performancePeriodOptions';
import { Period, PeriodOptionsPeriodReturn, YearInterval } from './returnPeriods';

/**
 * Absolute changes in price, so the cells and the format are those of values, not percentages.
 * Unlike the returns helper below, it adds no overall chart option in front.
 */
const changes = (items: readonly PerformanceDataItem[]) =>
  createPerformancePeriodOptions(items, Cell.VALUE_CHG_CELL, Format.price2D);

/**
 * Puts one chart option ahead of the period options, so the graph for the whole return is the
 * first entry of the list. The items must hold percentage keys, because the chart and the columns
 * both use the percentage format.
 */
const returns = (type: GraphType, command: string, items: readonly PerformanceDataItem[]) => [
  ...onlyChart(Format.percentage2D_adj, type, command, Axis.RETURNS),
  ...createPerformancePeriodOptions(items, Cell.VALUE_CHG_PCT_CELL, Format.percentage2D_adj),
];

/**
 * Makes one entry for each value of YearInterval and looks up its key by name, as the kind, then
 * _CAGR_, then the interval. A new interval thus appears in both annualized records and needs a
 * TOTAL_RETURN and a PRICE_RETURN key. YearInterval has to hold string values: a numeric
 * TypeScript enum would also list its member names here and break the lookup.
 */
const annualized = (type: GraphType, kind: 'TOTAL_RETURN' | 'PRICE_RETURN') =>
  createCustomPerformancePeriodOptions(
    'Annualized CAGR %',
    Object.values(YearInterval).map(graphPeriod => ({
      resourceKey: CagrDataKey[`${kind}_CAGR_${graphPeriod}`],
      graphPeriod,
    })),
    type,
  );

/**
 * The cumulative entry must stay first, because the price return record drops it with slice(1) and
 * keeps the five periodic ones. Its label speaks of total return, which would not fit price
 * return.
 */
const RETURN_PERIODS: readonly (readonly [PeriodOptionsPeriodReturn, PeriodLabelPair])[] = [
  [PeriodOptionsPeriodReturn.CUMULATIVE, labelPair('Cumulative Total Return', 'Cumulative')],
  [PeriodOptionsPeriodReturn.DAILY, labelPair('Daily Period Returns', 'Daily')],
  [PeriodOptionsPeriodReturn.WEEKLY, labelPair('Weekly Period Returns', 'Weekly')],
  [PeriodOptionsPeriodReturn.MONTHLY, labelPair('Monthly Period Returns', 'Monthly')],
  [PeriodOptionsPeriodReturn.QUARTERLY, labelPair('Quarterly Period Returns', 'Quarterly')],
  [PeriodOptionsPeriodReturn.YEARLY, labelPair('Yearly Period Returns', 'Yearly')],
];

/**
 * Each option is a graph without a column. The period value appears twice, as the ending of the
 * command after a hyphen and as the periodReturn setting, so the two cannot drift apart. All
 * options of a record share one graph type and differ only in that period.
 */
const periodicReturns = (type: GraphType, stem: string, periods: typeof RETURN_PERIODS) =>
  periods.map(([periodReturn, labels]) =>
    periodOption(
      labels,
      Format.percentage2D_adj,
      null,
      graphPart(type, `${stem}-${periodReturn}`, Axis.RETURNS, { periodReturn }),
    ),
  );

/**
 * Each row ties a period to its labels and to the ending of its graph command; a quarter is
 * written '3m' there. The as const keeps the rows as fixed tuples, so that taking them apart below
 * gives each part its exact type.
 */
const ROLLING_PERIODS = [
  [Period.daily, UlmPeriodLabels.DAY, '1d'],
  [Period.weekly, UlmPeriodLabels.WEEK, '1w'],
  [Period.monthly, UlmPeriodLabels.MONTH, '1m'],
  [Period.quarterly, UlmPeriodLabels.QUARTER, '3m'],
  [Period.yearly, UlmPeriodLabels.YEAR, '1y'],
] as const;

/**
 * Serves three records: rolling change in value, rolling change in percent and forward change in
 * percent. With the stem 'g.hchg', the quarterly row gives the command 'g.hchg-3m'. The caller
 * must pass a format and an axis that belong together: price2D goes with PRICE and
 * percentage2D_adj with RETURNS.
 */
const rollingChanges = (valueFormat: string, type: GraphType, stem: string, axis: Axis) =>
  ROLLING_PERIODS.map(([periods, labels, ending]) =>
    periodOption(
      labels,
      valueFormat,
      null,
      graphPart(type, `${stem}-${ending}`, axis, { periods }),
    ),
  );

/**
 * Returns a new array on each call with the common period keywords at the end, so the shared list
 * itself is never changed. The two word lists that follow are used by the total return and the
 * price return record alike, and editing one alters the search terms of both.
 */
const withPeriods = (...words: string[]) => [...words, ...PERIOD_SEARCH_KEYWORDS];
// prettier-ignore
const PERIODIC_WORDS = withPeriods('total', 'return', 'normalized', 'performance', 'gains', 'losses', 'percentage', 'periodic');
// prettier-ignore
const ANNUALIZED_WORDS = withPeriods('price', 'return', 'performance', 'gains', 'losses', 'percentage', 'annual', 'annualized');

/**
 * Sets no default for isPopular, so only records that pass true themselves are marked here.
 * Comparisons of two instruments, such as the A / B ratio and the spreads, use the same builder
 * and the same category list as the rest.
 */
const record = createRecordBuilder({
  category: UlmDataCategory.MARKET_DATA,
  subCategory: SubCategory.PRICE_PERFORMANCE,
  availableAssetCategories: ALL_CATEGORIES_LIST,
});

// prettier-ignore
export const performanceDataRecords: readonly UlmDataRecord[] = [
  record(Id.PRICE_CHANGE_ADJ, 'Price Change, Adjusted', 'Price Chg, Adj', changes(ADJ_PRICE_CHG_DATA_ITEMS), { searchKeywords: withPeriods('adjusted', 'price', 'change', 'value') }),
  record(Id.PRICE_CHANGE, 'Price Change', 'Price Chg', changes(PRICE_CHG_DATA_ITEMS), { searchKeywords: withPeriods('price', 'change', 'value') }),
  record(Id.TOTAL_RETURN, 'Total Return %', 'Total Return', returns(GraphType.GM, 'g.gm', TOTAL_RETURN_DATA_ITEMS), { isPopular: true, searchKeywords: withPeriods('total', 'return', 'normalized', 'performance', 'gains', 'losses', 'percentage') }),
  record(Id.TOTAL_RETURN_PERIODS, 'Total Return %, Periodic', 'Tot. Return %, Periodic', periodicReturns(GraphType.GM_PERIODIC, 'g.gm', RETURN_PERIODS), { yLabel: 'Rtrn. %, Prdc.', searchKeywords: PERIODIC_WORDS }),
  record(Id.TOTAL_RETURN_CAGR, 'Total Return %, Annualized', 'Tot. Return %, CAGR', annualized(GraphType.TOTAL_RETURN_CAGR, 'TOTAL_RETURN'), { yLabel: 'Rtrn. %, CAGR', searchKeywords: ANNUALIZED_WORDS }),
  record(Id.PRICE_RETURN, 'Price Change %', 'Price Chg. %', returns(GraphType.PRICE_RETURN, 'g.pret', PRICE_RETURN_DATA_ITEMS), { isPopular: true, searchKeywords: withPeriods('price', 'change', 'return', 'performance', 'gains', 'losses', 'percentage') }),
  record(Id.PRICE_RETURN_PERIODS, 'Price Change %, Periodic', 'Price Chg. %, Periodic', periodicReturns(GraphType.PRICE_RETURN_PERIODIC, 'g.pret', RETURN_PERIODS.slice(1)), { isPopular: true, yLabel: 'Chg. %, Prdc.', searchKeywords: PERIODIC_WORDS }),
  record(Id.PRICE_RETURN_CAGR, 'Price Change %, Annualized', 'Price Chg. %, CAGR', annualized(GraphType.PRICE_CAGR, 'PRICE_RETURN'), { yLabel: 'Chg. %, CAGR', searchKeywords: ANNUALIZED_WORDS }),
  record(Id.INVESTMENT_GROWTH, 'Investment Growth', null, onlyChart(Format.value0D, GraphType.INVESTMENT_GROWTH, 'g.investmentgrowth', Axis.INVESTMENT), { yLabel: 'Inv. Growth', searchKeywords: ['investment', 'growth'] }),
  record(Id.RELATIVE_STRENGTH_AB, 'Relative Strength (A / B)', null, onlyChart(Format.price2D, GraphType.RELATIVE_RATIO, 'g.relativeratio', Axis.PRICE), { isPopular: true, searchKeywords: ['ratio', 'relative', 'performance', 'vs', 'long', 'short', 'relative strength'] }),
  record(Id.PERFORMANCE_RELATIVE, 'Performance Spread (A% - B%)', 'Perf Spread', onlyChart(Format.percentage2D_adj, GraphType.GR, 'g.perfspread', Axis.RETURNS), { searchKeywords: ['gr', 'relative', 'performance', 'vs', 'long', 'short'] }),
  record(Id.SPREAD_AB, 'Price Spread (A - B)', 'Spread', onlyChart(Format.price2D, GraphType.SPREAD_DIFFERENCE, 'g.spreaddiff', Axis.PRICE), { searchKeywords: ['price', 'spread', '(a - b)', '(a-b)'] }),
  record(Id.HISTORICAL_ROLLING_CHANGE, 'Price Change, Rolling', 'Price Chg, Rolling', rollingChanges(Format.price2D, GraphType.HISTORICAL_PRICE_CHANGE_VALUE, 'g.hchg', Axis.PRICE), { yLabel: 'Chg, Roll', searchKeywords: ['Historical', 'Price', 'Value', 'Change', 'move'] }),
  record(Id.HISTORICAL_ROLLING_CHANGE_PCT, 'Price Change %, Rolling', 'Price Change %, Rolling', rollingChanges(Format.percentage2D_adj, GraphType.HISTORICAL_PRICE_CHANGE, 'g.hret', Axis.RETURNS), { isPopular: true, yLabel: 'Chg %, Roll', searchKeywords: ['Historical', 'Price', 'Percentage', '%', 'Change', 'ret'] }),
  record(Id.FORWARD_ROLLING_CHANGE_PCT, 'Price Change %, Forward', 'Price Chg %, Forward', rollingChanges(Format.percentage2D_adj, GraphType.FORWARD_PRICE_CHANGE, 'g.fret', Axis.RETURNS), { yLabel: 'Chg %, Fwd', searchKeywords: ['Forward', 'Price', 'Percentage', '%', 'Change', 'ret'] }),
];
