/*
 * Declares the technical indicator records: moving averages, oscillators, bands, drawdown,
 * correlation, beta and volatility. Indicators with several periods get their options by mapping a
 * list of windows or by repeated helper calls, and each option joins a label, a format and a
 * column, a graph or both. Indicators without a column of their own go through onlyChart. Two
 * builders share the same base settings and differ only in the asset categories they cover, so
 * choosing the builder decides where an indicator is available.
 */
import { EquityReportedFinancialKeysEnum } from '../../keys/EquityReportedFinancialKeysEnum';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { IndicatorsDataKey as Key } from '../../registry/IndicatorsDataKey';
import {
  A_TICKER_CATEGORIES_LIST,
  ALL_CATEGORIES_LIST,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../categories';
import { AxisGroupCategory as Axis, GraphType } from '../graphTypes';
import {
  generateCustomPeriodLabel,
  labelPair,
  type PeriodLabelPair,
  UlmPeriodLabels,
} from '../periodLabels';
import {
  createRecordBuilder,
  graphPart,
  onlyChart,
  onlyColumn,
  periodOption,
  tablePart,
} from '../recordBuilders';
import { LdeCellType as Cell } from '../tableCells';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';

/** The days over which an average is taken. */
const WINDOWS = [5, 8, 10, 20, 21, 50, 100, 150, 200, 250, 300] as const;
/**
 * These values are also the first part of the data key names, so they have to match the spelling
 * used in IndicatorsDataKey.
 */
type Average = 'SMA' | 'EMA';

/**
 * Label pair for a window counted in days, used by both the averages and the distances so that
 * their options read alike.
 */
const days = (count: number) => generateCustomPeriodLabel(count, 'Days', 'D');

/**
 * Builds one option per window, in the order of WINDOWS, with a column and a graph that must
 * describe the same average. With kind 'EMA', stem 'g.ema' and a window of 50, the column reads
 * Key.EMA_50D, the command is 'g.ema50' and the graph gets periods 50. A new window therefore
 * needs an SMA and an EMA key, plus the two difference keys used below.
 */
const averages = (kind: Average, type: GraphType, stem: string) =>
  WINDOWS.map(periods =>
    periodOption(
      days(periods),
      Format.stockPrice,
      tablePart(Key[`${kind}_${periods}D`], Cell.VALUE_PRICE_CELL),
      graphPart(type, `${stem}${periods}`, Axis.PRICE, { periods }),
    ),
  );

/**
 * Covers the same windows as the averages but gives columns only, as percentages of change: 'SMA'
 * with 200 reads Key.SMA_200D_DIFFERENCE.
 */
const distances = (kind: Average) =>
  WINDOWS.map(count =>
    periodOption(
      days(count),
      Format.percentage2D_adj,
      tablePart(Key[`${kind}_${count}D_DIFFERENCE`], Cell.VALUE_CHG_PCT_CELL),
    ),
  );

/**
 * The column is fixed to the 14-day value, and the graph is given no period. The 10-day value has
 * a separate record with a column and no graph.
 */
const rsiOptions = [
  periodOption(
    null,
    Format.stockPrice,
    tablePart(Key.RSI_14D),
    graphPart(GraphType.RSI, 'g.rsi', Axis.RSI),
  ),
];

/**
 * Column only; the graph for beta is added once, below, and not per period.
 */
const beta = (labels: PeriodLabelPair, key: string) =>
  periodOption(labels, Format.stockPrice, tablePart(key, Cell.VALUE_PRICE_2D_CELL));

/**
 * The chart option comes first and is spread because onlyChart returns a list. The labels name the
 * sampling as well as the span: weekly for one and two years, monthly for five.
 */
const betaOptions = [
  ...onlyChart(Format.stockPrice, GraphType.BETA_RELATIVE_TO_SECURITY, 'g.beta', Axis.SCALE),
  beta(labelPair('1Y Weekly', '1Y'), EquityReportedFinancialKeysEnum.BET1YR),
  beta(labelPair('2Y Weekly', '2Y'), EquityReportedFinancialKeysEnum.BET2YR),
  beta(labelPair('5Y Monthly', '5Y'), EquityReportedFinancialKeysEnum.BET),
];

/**
 * One key drives both halves: the column reads it, and the graph command is its value with 'g.' in
 * front. Changing the value of a volatility key therefore changes the command too.
 */
const volatility = (labels: PeriodLabelPair, key: string, tradingDays: number) =>
  periodOption(
    labels,
    Format.price2D,
    tablePart(key),
    graphPart(GraphType.REALIZED_VOLATILITY, `g.${key}`, Axis.VOLATILITY, { periods: tradingDays }),
  );

/**
 * The last number is the window in trading days, counted as 21 to a month and not as calendar
 * days: 3 × 21 = 63, 6 × 21 = 126 and 12 × 21 = 252.
 */
const volatilityOptions = [
  volatility(UlmPeriodLabels.MONTH, Key.VOLATILITY_1M, 21),
  volatility(UlmPeriodLabels.QUARTER, Key.VOLATILITY_3M, 63),
  volatility(UlmPeriodLabels.SEMI_YEAR, Key.VOLATILITY_6M, 126),
  volatility(UlmPeriodLabels.YEAR, Key.VOLATILITY_1Y, 252),
];

/**
 * Shared by the average itself and by the price-versus-average record, so a search for either term
 * can lead to both. The EMA words below are shared in the same way.
 */
const SMA_WORDS = ['Simple Moving Average', 'moving', 'average', 'sma', 'ma', 'simple'];
const EMA_WORDS = ['Exponential Moving Average', 'moving', 'average', 'EMA', 'ma', 'exponential'];
/**
 * Used by both the 14-day and the 10-day record.
 */
const RSI_WORDS = ['Relative Strength Index', 'Relative', 'Strength', 'index', 'rsi'];

/**
 * Holds no asset categories, because each of the two builders must add its own list. Popular
 * indicators pass isPopular true in their own settings.
 */
const usual = {
  category: UlmDataCategory.MARKET_DATA,
  subCategory: SubCategory.INDICATORS,
  isPopular: false,
};
/**
 * Serves indicators available for all categories, including the moving averages, RSI, stochastic,
 * rate of change and drawdown.
 */
const record = createRecordBuilder({ ...usual, availableAssetCategories: ALL_CATEGORIES_LIST });
/** For indicators that a comparison of two instruments does not have. */
const singleTickerRecord = createRecordBuilder({
  ...usual,
  availableAssetCategories: A_TICKER_CATEGORIES_LIST,
});

// prettier-ignore
export const indicatorsDataRecords: readonly UlmDataRecord[] = [
  record(Id.SIMPLE_MOVING_AVERAGE, 'Simple Moving Average - SMA', 'SMA', averages('SMA', GraphType.MOVING_AVG, 'g.sma'), { isPopular: true, searchKeywords: SMA_WORDS }),
  record(Id.EXPONENTIAL_MOVING_AVERAGE, 'Exponential Moving Average - EMA', 'EMA', averages('EMA', GraphType.EXPONENTIAL_MOVING_AVG, 'g.ema'), { isPopular: true, searchKeywords: EMA_WORDS }),
  record(Id.SIMPLE_MOVING_AVERAGE_DIFFERENCE, 'Price vs SMA', 'SMA %', distances('SMA'), { isPopular: true, searchKeywords: SMA_WORDS }),
  record(Id.EXPONENTIAL_MOVING_AVERAGE_DIFFERENCE, 'Price vs EMA', 'EMA %', distances('EMA'), { searchKeywords: EMA_WORDS }),
  singleTickerRecord(Id.MACD, 'Moving Avg Convergence Divergence - MACD', 'MACD', onlyChart(Format.stockPrice, GraphType.MACD, 'g.macd', Axis.MACD), { isPopular: true, searchKeywords: ['macd', 'moving', 'average', 'Convergence', 'Divergence', 'moving average'] }),
  record(Id.RSI, 'Relative Strength Index - RSI', 'RSI', rsiOptions, { isPopular: true, searchKeywords: RSI_WORDS }),
  record(Id.RSI_10D, 'Relative Strength Index - RSI 10 Day', 'RSI 10D', onlyColumn(Key.RSI_10D, Format.stockPrice), { isPopular: true, searchKeywords: RSI_WORDS }),
  record(Id.STOCHASTIC, 'Stochastic Oscillator', 'Stochastic', onlyChart(Format.stockPrice, GraphType.STOCHASTIC, 'g.stochastic', Axis.RSI), { searchKeywords: ['Stochastic', 'Oscillator', 'so'] }),
  record(Id.RATE_OF_CHANGE, 'Rate of Change % - ROC', 'ROC %', onlyChart(Format.stockPrice, GraphType.RATE_OF_CHANGE, 'g.rateChange', Axis.RETURNS), { searchKeywords: ['rate', 'of', 'change', 'rate of change', 'ROC'] }),
  singleTickerRecord(Id.BOLLINGER_BANDS, 'Bollinger Bands - BB', 'BB', onlyChart(null, GraphType.BOLLINGER_BANDS, 'g.bollingerbands', Axis.PRICE), { isPopular: true, searchKeywords: ['bollinger', 'bands', 'bb', 'sma', 'channels'] }),
  singleTickerRecord(Id.BOLLINGER_BANDS_PCT, 'Bollinger Bands %B', 'BB %B', onlyChart(null, GraphType.BOLLINGER_BANDS_PERC, 'g.bollingerbandspct', Axis.RETURNS), { searchKeywords: ['%b', 'bb', 'bollinger', 'bands', 'percentage'] }),
  singleTickerRecord(Id.BOLLINGER_BANDS_WIDTH, 'Bollinger Bands Width', 'BB Width', onlyChart(null, GraphType.BOLLINGER_BANDWIDTH, 'g.bollingerbandwidth', Axis.BBW), { yLabel: 'BB W', searchKeywords: ['bollinger', 'bands', 'bandwidth'] }),
  record(Id.DRAWDOWN_PEAK, 'Drawdown % from peak', 'Drawdown', onlyChart(null, GraphType.MAXIMUM_DRAWDOWN, 'g.maxdraw', Axis.RETURNS), { searchKeywords: ['Drawdown', 'from', 'peak', 'drawdown from peak'] }),
  singleTickerRecord(Id.CORRELATION, 'Correlation', 'Corr', onlyChart(null, GraphType.GC, 'g.gc', Axis.SCALE)),
  singleTickerRecord(Id.BETA, 'Beta', null, betaOptions, { searchKeywords: ['beta', 'relative', 'to', 'security'] }),
  singleTickerRecord(Id.VOLATILITY, 'Volatility', null, volatilityOptions, { yLabel: 'Vol', searchKeywords: ['Volatility', 'Vol', 'Standard Deviation'] }),
];
