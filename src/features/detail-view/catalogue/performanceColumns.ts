/*
 * Describes the return columns of the performance group: price change and total return over many
 * time frames, and annualized returns over 3, 5 and 10 years. The plain returns come from shared
 * item lists, cut down to the time frames in `PERIODS`, while the annualized ones name their keys
 * directly. Both go through `periods`, which derives the label from the data key.
 */
import { CagrDataKey } from '../../../data/keys/CagrDataKey';
import { ValueFormatTemplates as Format } from '../../../data/keys/ValueFormatTemplates';
import {
  ALL_CATEGORIES_LIST,
  PERIOD_SEARCH_KEYWORDS,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../../../data/records/categories';
import {
  type PerformanceDataItem,
  PRICE_RETURN_DATA_ITEMS,
  TOTAL_RETURN_DATA_ITEMS,
} from '../../../data/records/market/performanceDataItems';
import { getTimeFrameShortLabel, labelPair } from '../../../data/records/periodLabels';
import { createRecordBuilder } from '../../../data/records/recordBuilders';
import { LdeCellType as Cell } from '../../../data/records/tableCells';
import { UlmDataFavoriteId as Id } from '../../../data/records/UlmDataFavoriteId';
import type { UlmDataRecord } from '../../../data/records/UlmDataRecord';
import { columnOption } from './columnOptions';
import { text } from './columnTexts';

const record = createRecordBuilder({
  category: UlmDataCategory.MARKET_DATA,
  subCategory: SubCategory.PRICE_PERFORMANCE,
  availableAssetCategories: ALL_CATEGORIES_LIST,
});

// prettier-ignore
const PERIODS = [
  '1D', '5D', '1W', '1M', '3M', '6M', '1Y', '3Y', '5Y', '10Y', 'MTD', 'QTD',
  '2023', '2022', '2021', '2020', '2019', '2018',
];

/** A column for each key, named by its time frame alone. */
const periods = (keys: readonly string[]) =>
  keys.map(key => {
    // The time frame is read from the key: 'chg3mPct_adj' gives "3M" and 'chg2018Pct_adj' gives
    // "2018". It fills both the long and the short period label.
    const label = getTimeFrameShortLabel(key);
    return columnOption(
      labelPair(label, label),
      key,
      Format.percentage2D_adj,
      Cell.VALUE_CHG_PCT_CELL,
    );
  });

/**
 * `PERIODS` only decides which items stay; their order is that of the shared list. A time frame
 * added to `PERIODS` shows up only if that list has an item for it.
 */
const returns = (items: readonly PerformanceDataItem[]) =>
  periods(
    items
      .map(({ resourceKey }) => resourceKey)
      .filter(key => PERIODS.includes(getTimeFrameShortLabel(key))),
  );

/**
 * Shared by both annualized records, so a search for one of these words finds the two together.
 */
const ANNUAL_RETURN_KEYWORDS = [
  text('price'),
  text('return'),
  text('performance'),
  text('gains'),
  text('losses'),
  text('percentage'),
  text('annual'),
  text('annualized'),
  ...PERIOD_SEARCH_KEYWORDS,
];

/**
 * The first column of a record gives the entry its key, and stored columns point back to it by
 * `parentId`. For total return that is 'chg1dPct_adj'. If another time frame came first, columns
 * already stored would no longer match their entry when the picker names the chosen periods.
 */
export const performanceColumns: readonly UlmDataRecord[] = [
  record(Id.PRICE_RETURN, 'Price Change %', 'Price Chg %', returns(PRICE_RETURN_DATA_ITEMS), {
    isPopular: true,
    searchKeywords: [
      text('price'),
      text('change'),
      'returns',
      text('performance'),
      text('gains'),
      text('losses'),
      text('percentage'),
      ...PERIOD_SEARCH_KEYWORDS,
    ],
  }),
  record(
    Id.TOTAL_RETURN,
    `${text('total_return')} %`,
    text('total_return'),
    returns(TOTAL_RETURN_DATA_ITEMS),
    {
      isPopular: true,
      searchKeywords: [
        text('total'),
        text('return'),
        text('performance'),
        text('gains'),
        text('losses'),
        text('percentage'),
        text('annualized'),
        ...PERIOD_SEARCH_KEYWORDS,
      ],
    },
  ),
  record(
    Id.PRICE_RETURN_CAGR,
    `${text('price_change')} % CAGR`,
    `${text('price_chg')} %, ${text('annual')}`,
    periods([
      CagrDataKey.PRICE_RETURN_CAGR_3Y,
      CagrDataKey.PRICE_RETURN_CAGR_5Y,
      CagrDataKey.PRICE_RETURN_CAGR_10Y,
    ]),
    { searchKeywords: ANNUAL_RETURN_KEYWORDS },
  ),
  record(
    Id.TOTAL_RETURN_CAGR,
    `${text('total_return')} % CAGR`,
    `${text('tot_return')} %, ${text('annual')}`,
    periods([
      CagrDataKey.TOTAL_RETURN_CAGR_3Y,
      CagrDataKey.TOTAL_RETURN_CAGR_5Y,
      CagrDataKey.TOTAL_RETURN_CAGR_10Y,
    ]),
    { searchKeywords: ANNUAL_RETURN_KEYWORDS },
  ),
];
