/*
 * Declares the price, volume, extended-hours, short interest and dividend payment records as one
 * ordered, read-only list. Small helpers turn data keys into period options with a column, a graph
 * or both, and the record builders add shared settings that all start from one marketData object.
 * The range statistics records come from a neighbouring module and are spread into the middle of
 * the list, so they take their place between short interest and today's high. Everything is
 * computed once at module load, from the key lists down to the records.
 */
import { Category } from '../../../core/model/category';
import { CommonDataKey as Key } from '../../keys/CommonDataKey';
import { CommonMarketPriceKeysEnum as MarketKey } from '../../keys/CommonMarketPriceKeysEnum';
import { DividendsKeysGraphEnum } from '../../keys/DividendsKeysEnum';
import { PriceCalcDataKey as CalcKey } from '../../keys/PriceCalcDataKey';
import { RatioFinancialKeysEnum } from '../../keys/RatioFinancialKeysEnum';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import {
  ALL_CATEGORIES_LIST,
  PERIOD_SEARCH_KEYWORDS,
  SHARE_CATEGORIES,
  UlmDataSubCategory as SubCategory,
  TRADED_CATEGORIES,
  UlmDataCategory,
} from '../categories';
import { AxisGroupCategory as Axis, GraphType } from '../graphTypes';
import {
  getDataTimeFrameLabel,
  getTimeFrameLabel,
  labelPair,
  type PeriodLabelPair,
  UlmDataClosePriceLabels,
} from '../periodLabels';
import {
  createRecordBuilder,
  graphPart,
  keyGraphPart,
  onlyColumn,
  periodOption,
  tablePart,
} from '../recordBuilders';
import { LdeCellType as Cell, UlmDataTableWidth as Width } from '../tableCells';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';
import { rangeStatsDataRecords } from './rangeStatsDataRecords';

/**
 * Makes a table-only option: no graph part is passed, and the null format leaves the price cell
 * type as the only display hint. Both historical price lists go through here, so a change affects
 * adjusted and unadjusted prices alike.
 */
const closePriceOption = (key: string, periodLabels: PeriodLabelPair | null) =>
  periodOption(periodLabels, null, tablePart(key, Cell.VALUE_PRICE_CELL));

/**
 * The wider type allows a lookup with any string and makes the result possibly undefined, which is
 * why the lookup below has to supply a fallback.
 */
const closePriceLabels: Partial<Record<string, PeriodLabelPair>> = UlmDataClosePriceLabels;

/**
 * Finds the labels by the upper-cased value of the key, so the entries of UlmDataClosePriceLabels
 * must be named in upper case to be found. A key without an entry still gets its column, but with
 * null labels. The options keep the order of the keys.
 */
const createClosePricePeriodOptions = (keys: readonly string[]) =>
  keys.map(key => closePriceOption(key, closePriceLabels[key.toUpperCase()] ?? null));

/**
 * Builds its labels from the time frame helpers instead of the close price label table, and puts
 * "Adjusted" before the long one. When no time frame label is found for a key, the short label
 * falls back to an empty string, so the option is still created.
 */
const createAdjustedClosePricePeriodOptions = (keys: readonly string[]) =>
  keys.map(key =>
    closePriceOption(
      key,
      labelPair(
        `Adjusted ${getTimeFrameLabel(key)}`,
        getDataTimeFrameLabel(key)?.periodShortLabel ?? '',
      ),
    ),
  );

// prettier-ignore
const CLOSE_FRAMES = ['1D', '5D', '1W', '1M', '3M', '6M', '1Y', '3Y', '5Y', '10Y', 'MTD', 'QTD', 'YTD'] as const;
/**
 * Turns each frame into a data key by name: '1D' reads Key.PREV_PRICE_1D and 'YTD' reads
 * Key.PREV_PRICE_YTD. The frames are declared as const so that the template gives exact key names
 * and not just a string. Their order becomes the order of the period options.
 */
const closeKeys = CLOSE_FRAMES.map(frame => Key[`PREV_PRICE_${frame}`]);
/**
 * Uses the same thirteen frames with an _ADJ ending, so '1D' reads Key.PREV_PRICE_1D_ADJ. A frame
 * added to the shared list therefore needs both a plain and an adjusted key.
 */
const adjustedCloseKeys = CLOSE_FRAMES.map(frame => Key[`PREV_PRICE_${frame}_ADJ`]);

/**
 * Gives one option with both a column and a graph, which share the value format. Share volume and
 * notional volume both use it and differ in key, format, graph type and command, while the axis
 * group stays POSITION for both.
 */
const volumeOptions = (key: string, valueFormat: string, type: GraphType, command: string) => [
  periodOption(null, valueFormat, tablePart(key), graphPart(type, command, Axis.POSITION)),
];

/**
 * Each of these keys goes to both the table and the graph part of its option, so column and graph
 * read the same data. The two options sit on different axis groups because one is a percentage
 * (RETURNS) and the other an amount of shares (POSITION).
 */
const { SI, SIP } = RatioFinancialKeysEnum;
// prettier-ignore
const shortInterestOptions = [
  periodOption(labelPair('% Of Shares Outstanding', '%'), Format.percentage2D, tablePart(SIP), keyGraphPart(SIP, Axis.RETURNS)),
  periodOption(labelPair('Amount of Shares', 'M'), Format.price2D, tablePart(SI), keyGraphPart(SI, Axis.POSITION)),
];

/**
 * Has a graph but no column, hence the null in the table position. The graph is tied to a data key
 * through keyGraphPart, unlike the volume graphs, which name a graph type and a command.
 */
const dividendPaymentOptions = [
  periodOption(
    null,
    Format.price2D,
    null,
    keyGraphPart(DividendsKeysGraphEnum.DIV_AMT, Axis.PRICE),
  ),
];

/**
 * Used for today's high and low. Today's open passes TRADED_CATEGORIES without the added index
 * category, so the three intraday records do not share one list.
 */
const WITH_INTRADAY_RANGE = [...TRADED_CATEGORIES, Category.INDEX];

/**
 * Common base of the builders below. Each builder spreads or reads it without changing it, so an
 * edit here reaches every record built in this module, though not the range statistics that are
 * merely spread into the list.
 */
const marketData = {
  category: UlmDataCategory.MARKET_DATA,
  availableAssetCategories: ALL_CATEGORIES_LIST,
};
/**
 * Sets isPopular to false for the group, and the records that should count as popular pass true
 * themselves, as last price and short interest do. Records limited to fewer asset categories
 * likewise pass their own list.
 */
const record = createRecordBuilder({
  ...marketData,
  subCategory: SubCategory.BASIC_MARKET_DATA,
  isPopular: false,
});
/**
 * Takes the base as it is, with no subCategory or isPopular, so such settings have to come from
 * the record itself. The unadjusted historical prices pass PRICE_PERFORMANCE this way.
 */
const closePriceRecord = createRecordBuilder(marketData);

/**
 * Returns a builder, not a record. The keywords given here follow the three common ones:
 * 'pre-market' and 'before' yield 'extended', 'market', 'data', 'pre-market', 'before'. The
 * records made with it pass no settings of their own, so this is the one place to change their
 * keywords, categories or popularity.
 */
const extendedHoursBuilder = (...words: string[]) =>
  createRecordBuilder({
    ...marketData,
    subCategory: SubCategory.EXTENDED_MARKET_DATA,
    availableAssetCategories: TRADED_CATEGORIES,
    isPopular: false,
    searchKeywords: ['extended', 'market', 'data', ...words],
  });
const preMarketRecord = extendedHoursBuilder('pre-market', 'before');
const postMarketRecord = extendedHoursBuilder('post-market', 'after');

// prettier-ignore
export const commonPriceDataRecords: readonly UlmDataRecord[] = [
  record(Id.LAST_PRICE, 'Last Price', 'Last Price', onlyColumn(Key.LAST_PRICE, Format.price2D, Cell.VALUE_PRICE_CELL), { isPopular: true, searchKeywords: ['latest', 'last', 'live', 'close', 'prices', 'values'] }),
  record(Id.LAST_UPDATED_TIME, 'Last Updated Date/Time', 'Last Updated', onlyColumn(Key.LAST_UPDATED, null, Cell.VALUE_DATE_TIME_CELL, { width: Width.label }), { searchKeywords: ['latest', 'last', 'live', 'close', 'prices', 'values', 'date', 'time'] }),
  record(Id.PRICE_CHANGE_1D, 'Change 1-Day', '1-Day Chg', onlyColumn(Key.TODAY_CHANGE_VALUE, Format.price2D, Cell.VALUE_CHG_CELL), { searchKeywords: ['one', 'day', '1-d', '1d', 'price', 'change', 'value'] }),
  record(Id.PRICE_CHANGE_PCT_1D, 'Change 1-Day %', '1-Day %', onlyColumn(Key.TODAY_CHANGE_PCT, Format.percentage2D_adj, Cell.VALUE_CHG_PCT_CELL), { searchKeywords: ['one', 'day', '1-d', '1d', 'price', 'change', 'percentage', '%'] }),
  record(Id.VOLUME, 'Volume, Shares', 'Volume (Shrs)', volumeOptions(Key.VOLUME, Format.integer, GraphType.VOLUME_SHARES, 'g.volume-shares'), { isPopular: true, availableAssetCategories: TRADED_CATEGORIES, yLabel: 'Volume', searchKeywords: ['Volume', 'shares', 'notional', 'amount'] }),
  record(Id.VOLUME_AVERAGE, 'Volume, Average 10-Day', 'Avg Volume', onlyColumn(Key.AVG_VOLUME, Format.integer), { availableAssetCategories: TRADED_CATEGORIES, searchKeywords: ['Volume', 'average', 'shares', 'amount'] }),
  record(Id.VOLUME_NOTIONAL, 'Volume, Notional Value', 'Volume Notional', volumeOptions(Key.NOTIONAL_VOLUME, Format.currency_adj, GraphType.NOTIONAL_VOLUME, 'g.volume-notional'), { availableAssetCategories: TRADED_CATEGORIES, yLabel: 'Volume (N)', searchKeywords: ['Volume', 'notional', 'amount'] }),
  record(Id.VOLUME_RELATIVE, 'Volume, Relative (vs 10-Day)', 'Rel. Volume', onlyColumn(Key.RELATIVE_VOLUME, Format.multiple), { isPopular: true, availableAssetCategories: TRADED_CATEGORIES, yLabel: 'Rel. Vol.', searchKeywords: ['Volume', 'relative', 'amount'] }),
  preMarketRecord(Id.PRE_MARKET_PRICE, 'Pre-Market Price', 'Pre-Mkt Price', onlyColumn(MarketKey.PRE_PRICE, null, Cell.VALUE_PRICE_CELL)),
  preMarketRecord(Id.PRE_MARKET_CHANGE, 'Pre-Market Price Change', 'Pre-Mkt Chg', onlyColumn(CalcKey.PRE_MARKET_CHG_PRICE, null, Cell.VALUE_CHG_CELL)),
  preMarketRecord(Id.PRE_MARKET_CHANGE_PCT, 'Pre-Market Price % Change', 'Pre-Mkt % Chg', onlyColumn(CalcKey.PRE_MARKET_CHG_PRICE_PCT, Format.percentage2D_adj, Cell.VALUE_CHG_PCT_CELL)),
  preMarketRecord(Id.PRE_MARKET_VOLUME, 'Pre-Market Volume', 'Pre-Mkt Vol', onlyColumn(MarketKey.PRE_VOLUME, Format.integer)),
  postMarketRecord(Id.POST_MARKET_PRICE, 'Post-Market Price', 'Post-Mkt Price', onlyColumn(MarketKey.POST_PRICE, null, Cell.VALUE_PRICE_CELL)),
  postMarketRecord(Id.POST_MARKET_CHANGE, 'Post-Market Price Change', 'Post-Mkt Chg', onlyColumn(CalcKey.POST_MARKET_CHG_PRICE, null, Cell.VALUE_CHG_CELL)),
  postMarketRecord(Id.POST_MARKET_CHANGE_PCT, 'Post-Market Price % Change', 'Post-Mkt % Chg', onlyColumn(CalcKey.POST_MARKET_CHG_PRICE_PCT, Format.percentage2D_adj, Cell.VALUE_CHG_PCT_CELL)),
  postMarketRecord(Id.POST_MARKET_VOLUME, 'Post-Market Volume', 'Post-Mkt Vol', onlyColumn(MarketKey.POST_VOLUME, Format.integer)),
  record(Id.Z_SCORE, 'Price Change 1-Day Z-Score', '1D Z-Score', onlyColumn(Key.Z_SCORE, Format.price2D, Cell.VALUE_CIQ_CELL, { width: Width.small, isTextColored: true }), { searchKeywords: ['zscore', 'z-score', 'one', '1', '1d', 'score'] }),
  closePriceRecord(Id.CLOSE_PRICES, 'Historical Prices', 'Price', createClosePricePeriodOptions(closeKeys), { subCategory: SubCategory.PRICE_PERFORMANCE, searchKeywords: ['historical', 'close', 'prices', 'values', 'past', ...PERIOD_SEARCH_KEYWORDS] }),
  closePriceRecord(Id.CLOSE_PRICES_ADJ, 'Historical Prices, Adjusted', 'Price, Adj', createAdjustedClosePricePeriodOptions(adjustedCloseKeys), { searchKeywords: ['historical', 'adjusted', 'close', 'prices', 'values', 'past', ...PERIOD_SEARCH_KEYWORDS] }),
  record(Id.SHORT_INTEREST, 'Short Interest', 'Short Int.', shortInterestOptions, { isPopular: true, availableAssetCategories: [Category.EQUITY, Category.ETF], yLabel: 'SI', searchKeywords: ['Short Interest', 'short', 'interest', 'si', 'percent', 'shares'] }),
  ...rangeStatsDataRecords,
  record(Key.TODAY_HIGH_PRICE, "Today's High", null, onlyColumn(Key.TODAY_HIGH_PRICE, Format.price2D, Cell.VALUE_PRICE_CELL), { availableAssetCategories: WITH_INTRADAY_RANGE, searchKeywords: ['intraday', 'today', 'high', 'low', 'price'] }),
  record(Key.TODAY_LOW_PRICE, "Today's Low", null, onlyColumn(Key.TODAY_LOW_PRICE, Format.price2D, Cell.VALUE_PRICE_CELL), { availableAssetCategories: WITH_INTRADAY_RANGE, searchKeywords: ['intraday', 'today', 'high', 'low', 'price'] }),
  record(Key.TODAY_OPEN_PRICE, "Today's Open", null, onlyColumn(Key.TODAY_OPEN_PRICE, Format.price2D, Cell.VALUE_PRICE_CELL), { availableAssetCategories: TRADED_CATEGORIES, searchKeywords: ['open', 'today', 'previous', 'price'] }),
  record(Key.DIVIDENDS_RECORDS, 'Dividend Payments', null, dividendPaymentOptions, { availableAssetCategories: [...SHARE_CATEGORIES, Category.MUTUAL_FUNDS], searchKeywords: ['dividend', 'dvd', 'dps', 'records', 'payments'] }),
];
