/*
 * Declares two dividend records for the market data category: the details of the last dividend,
 * and the number of consecutive years of increases. Both are table-only; the first spreads its
 * details over seven options, while the second has a single column.
 */
import { Category } from '../../../core/model/category';
import { DividendsKeysEnum } from '../../keys/DividendsKeysEnum';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { DividendDataKey } from '../../registry/DividendDataKey';
import {
  SHARE_CATEGORIES,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../categories';
import { labelPair } from '../periodLabels';
import { createRecordBuilder, onlyColumn, periodOption, tablePart } from '../recordBuilders';
import { LdeCellType as Cell } from '../tableCells';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';

/**
 * Here the option labels tell facts apart rather than time spans, with the name passed as the
 * short half of the pair. Amount leaves out cellType, so tablePart receives undefined, which in
 * JavaScript triggers a parameter default if there is one.
 */
const fact = (name: string, key: string, valueFormat: string, cellType?: Cell) =>
  periodOption(labelPair('', name), valueFormat, tablePart(key, cellType));

// prettier-ignore
const lastDividendOptions = [
  fact('Announce Date', DividendDataKey.DIV_LAST_ANNOUNCEDATE, Format.date, Cell.VALUE_DATE_CELL),
  fact('Ex Date', DividendDataKey.DIV_LAST_EXDATE, Format.date, Cell.VALUE_DATE_CELL),
  fact('Record Date', DividendDataKey.DIV_LAST_RECORDDATE, Format.date, Cell.VALUE_DATE_CELL),
  fact('Payable Date', DividendDataKey.DIV_LAST_PAYDATE, Format.date, Cell.VALUE_DATE_CELL),
  fact('Currency', DividendDataKey.DIV_LAST_REPORTED_CURRENCY_CODE, Format.string, Cell.STRING_DEFAULT_CELL),
  fact('Amount', DividendDataKey.DIV_LAST_REPORTED_DIV_AMT, Format.price3D),
  fact('Frequency', DividendDataKey.DIV_LAST_FREQUENCY, Format.string, Cell.STRING_DEFAULT_CELL),
];
/**
 * A count of whole years, hence the integer format.
 */
const streakOptions = onlyColumn(DividendsKeysEnum.DIV_CONSECUTIVE_YEARS, Format.integer);

/**
 * Both records start from SHARE_CATEGORIES; the dividend record passes a list that adds ETFs and
 * closed-end funds, while the streak keeps the builder's list.
 */
const record = createRecordBuilder({
  category: UlmDataCategory.MARKET_DATA,
  subCategory: SubCategory.BASIC_MARKET_DATA,
  availableAssetCategories: SHARE_CATEGORIES,
});

export const dividendDataRecords: readonly UlmDataRecord[] = [
  record(Id.DIVIDEND_RECORD, 'Dividend Record', null, lastDividendOptions, {
    availableAssetCategories: [...SHARE_CATEGORIES, Category.ETF, Category.CLOSED_END_FUNDS],
    searchKeywords: ['dividends', 'div', 'distributions', 'dividend record'],
  }),
  record(
    Id.DIVIDEND_STREAK,
    'Consecutive Annual Dividend Increases',
    'Dividend Streak',
    streakOptions,
    { searchKeywords: ['dividends', 'div', 'distributions'] },
  ),
];
