/*
 * Declares the descriptive facts of a security, such as its name, country, sector, exchange and
 * next earnings, as one read-only list of table-only records. The helpers turn a data key into a
 * column part and then into a list of period options, while two record builders carry the category
 * settings that groups of records share. A record that differs from its builder passes its own
 * settings in the last argument. The list is evaluated when the module loads, so the helpers,
 * category lists and builders have to stand above it.
 */
import { Category } from '../../../core/model/category';
import { LdeAlignment } from '../../../core/model/dataModel';
import { CommonDataKey as Key } from '../../keys/CommonDataKey';
import { CommonMetaKeysEnum as MetaKey } from '../../keys/CommonMetaKeysEnum';
import { CustomDateDataKey } from '../../registry/CustomDateDataKey';
import {
  ALL_CATEGORIES_LIST,
  COMPANY_CATEGORIES,
  SHARE_CATEGORIES,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../categories';
import { labelPair } from '../periodLabels';
import { createRecordBuilder, onlyColumn, periodOption, tablePart } from '../recordBuilders';
import { LdeCellType as Cell, UlmDataTableWidth as Width } from '../tableCells';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';

/**
 * Makes a left-aligned column, with a plain string cell unless the caller names another cell type.
 * The next earnings options call it directly because each of their columns needs its own label
 * pair, which the text helper below has no way to pass.
 */
const textPart = (key: string, width: Width, cellType: Cell = Cell.STRING_DEFAULT_CELL) =>
  tablePart(key, cellType, { width, alignment: LdeAlignment.LEFT });

/**
 * Wraps one column in a list with a single period option, since a record takes its options as a
 * list. The two nulls stand where other options give period labels and a value format. The
 * parameters are derived from textPart, so a change to its signature carries over. For example,
 * text(Key.UNIT, Width.large) gives one left-aligned string column that reads Key.UNIT.
 */
const text = (...table: Parameters<typeof textPart>) => [
  periodOption(null, null, textPart(...table)),
];

// prettier-ignore
const nextEarningsOptions = [
  periodOption(labelPair('Reported Date', 'Date'), null, textPart(Key.NEXT_EARNINGS_DATE, Width.large, Cell.REPORT_DATE_CELL)),
  periodOption(labelPair('Reported Time', 'When'), null, textPart(Key.NEXT_EARNINGS_TIME, Width.large)),
  periodOption(labelPair('Status - Confirmed | Estimated', 'Status'), null, textPart(Key.NEXT_EARNINGS_STATUS, Width.large)),
];

/**
 * Passed by the description record in place of its builder's COMPANY_CATEGORIES. The members are
 * written out, so a new Category does not join until it is added here.
 */
const DESCRIBED = [
  Category.EQUITY,
  Category.ETF,
  Category.MUTUAL_FUNDS,
  Category.CLOSED_END_FUNDS,
  Category.PREFERRED_SECURITY,
  Category.WARRANTS,
];
/**
 * Narrows the trading region record, while the plain region record beside it passes no list and
 * relies on the one given to its builder.
 */
const WITH_TRADING_REGION = [
  Category.FOREX,
  Category.MUTUAL_FUNDS,
  Category.FUTURES,
  Category.EQUITY,
  Category.CLOSED_END_FUNDS,
  Category.PREFERRED_SECURITY,
  Category.WARRANTS,
  Category.INDEX,
  Category.BONDS,
  Category.ECONOMIC,
  Category.CRYPTO,
  Category.AB_TICKER,
];

/**
 * A call takes the id, the long label, the short label or null, the options and, if needed,
 * settings of its own. The ISIN record takes its id from Key.ISIN but its column from
 * MetaKey.ISIN, so a change to the first value alters the record's id and leaves its column alone.
 */
const record = createRecordBuilder({
  category: UlmDataCategory.SECURITY_INFO,
  availableAssetCategories: ALL_CATEGORIES_LIST,
});
/**
 * Starts from the narrower COMPANY_CATEGORIES, which the description and fiscal year end records
 * replace with lists of their own. Key.DESCRIPTION serves as both record id and column key, so
 * changing its value affects both at once. The next earnings record puts three columns (date, time
 * and status) under a single id.
 */
const equityRecord = createRecordBuilder({
  category: UlmDataCategory.ASSET_SPECIFIC,
  subCategory: SubCategory.EQUITY_SPECIAL,
  availableAssetCategories: COMPANY_CATEGORIES,
});

// prettier-ignore
export const commonMetaDataRecords: readonly UlmDataRecord[] = [
  record(Id.TICKER, 'Ticker', null, text(Key.TICKER, Width.extended, Cell.TICKER_CELL), { searchKeywords: [] }),
  record(Id.PARENT, 'Primary Security', null, text(Key.PARENT, Width.extended, Cell.DEFAULT_BOOLEAN_CELL), { availableAssetCategories: [Category.EQUITY, Category.MUTUAL_FUNDS], searchKeywords: [] }),
  record(Id.SECURITY_NAME, 'Security Name', 'Name', text(Key.NAME, Width.extended), { isPopular: true, searchKeywords: ['Security Name', 'security', 'name', 'company', 'title'] }),
  record(Id.COUNTRY, 'Country Flag', 'Flag', onlyColumn(Key.COUNTRY, null, Cell.FLAG_CELL, { width: Width.small, alignment: LdeAlignment.CENTER }), { isPopular: false, searchKeywords: ['Country Flag', 'country', 'flag'] }),
  record(Id.FULL_COUNTRY, 'Country', null, text(Key.FULL_COUNTRY, Width.extended), { isPopular: false, searchKeywords: ['Country', 'country', 'domicle'] }),
  record(Id.TRADING_COUNTRY, 'Trading Country', null, text(Key.TRADING_COUNTRY, Width.extended), { isPopular: false, searchKeywords: ['Country', 'country', 'domicle'] }),
  record(Id.UNIT, 'Unit', null, text(Key.UNIT, Width.large), { isPopular: false, searchKeywords: ['Unit', 'measurement'] }),
  record(Id.CATEGORY, 'Category', 'Category', text(Key.CATEGORY, Width.large), { searchKeywords: ['Category', 'security', 'classification', 'asset', 'categories'] }),
  equityRecord(Id.EQUITY_SECTOR, 'Sector', 'Sector', text(Key.SECTOR, Width.extended), { isPopular: true, searchKeywords: ['equity sector', 'sector', 'classification', 'stock', 'group'] }),
  equityRecord(Key.DESCRIPTION, 'Security Description', 'Description', text(Key.DESCRIPTION, Width.extended, Cell.PREVIEW_LONG_TEXT_CELL), { isPopular: false, availableAssetCategories: DESCRIBED, searchKeywords: ['description', 'company description', 'classification', 'about', 'information', 'explanation', 'security description'] }),
  equityRecord(Id.EQUITY_INDUSTRY, 'Industry', 'Industry', text(Key.INDUSTRY, Width.extended), { isPopular: true, searchKeywords: ['equity industry', 'industry', 'classification', 'stock', 'group'] }),
  equityRecord(Id.FISCAL_YEAR_END, 'Fiscal Year End', 'FY End', onlyColumn(CustomDateDataKey.FINANCIAL_REPORT_DATE_YR, null, Cell.VALUE_MONTH_DATE_CELL), { availableAssetCategories: SHARE_CATEGORIES, searchKeywords: ['fiscal year end', 'fy', 'fiscal', 'year', 'period'] }),
  equityRecord(Id.NEXT_EARNINGS_DATE, 'Next Earnings Date', 'Next Earnings', nextEarningsOptions, { isPopular: true, searchKeywords: ['next', 'earnings', 'date', 'reporting', 'call'] }),
  record(Id.SOURCE, 'Source', null, text(MetaKey.SOURCE, Width.default), { searchKeywords: ['source'] }),
  record(Id.PRICE_FREQUENCY, 'Price Frequency', null, text(MetaKey.PRICE_FREQUENCY, Width.default), { searchKeywords: ['price frequency', 'frequency', 'price'] }),
  record(Id.EXCHANGE, 'Exchange', null, text(MetaKey.TICKER_EXHANGE, Width.default)),
  record(Id.EQUITY_TYPE, 'Equity Type', null, text(MetaKey.EQUITY_TYPE, Width.default), { availableAssetCategories: COMPANY_CATEGORIES }),
  record(Id.REGION, 'Region', null, text(MetaKey.REGION, Width.default)),
  record(Id.TRADING_REGION, 'Trading Region', null, text(MetaKey.TRADING_REGION, Width.default), { availableAssetCategories: WITH_TRADING_REGION }),
  record(Id.ISO2, 'Company Country', 'Country', text(MetaKey.ISO2, Width.default)),
  record(Key.ISIN, 'ISIN', 'ISIN', text(MetaKey.ISIN, Width.default)),
];
