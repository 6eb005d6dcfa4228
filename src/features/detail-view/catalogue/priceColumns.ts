import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { CommonMarketPriceKeysEnum as MarketKey } from '../../../data/keys/CommonMarketPriceKeysEnum';
import { PriceCalcDataKey } from '../../../data/keys/PriceCalcDataKey';
import { ValueFormatTemplates as Format } from '../../../data/keys/ValueFormatTemplates';
import {
  ALL_CATEGORIES_LIST,
  UlmDataSubCategory as SubCategory,
  TRADED_CATEGORIES,
  UlmDataCategory,
} from '../../../data/records/categories';
import { createRecordBuilder } from '../../../data/records/recordBuilders';
import { LdeCellType as Cell } from '../../../data/records/tableCells';
import { UlmDataFavoriteId as Id } from '../../../data/records/UlmDataFavoriteId';
import type { UlmDataRecord } from '../../../data/records/UlmDataRecord';
import { RangeStatsDataKey } from '../../../data/registry/RangeStatsDataKey';
import { singleColumn } from './columnOptions';
import { capitalized, text } from './columnTexts';

const basic = createRecordBuilder({
  category: UlmDataCategory.MARKET_DATA,
  subCategory: SubCategory.BASIC_MARKET_DATA,
  availableAssetCategories: ALL_CATEGORIES_LIST,
});
const range = createRecordBuilder({
  category: UlmDataCategory.MARKET_DATA,
  subCategory: SubCategory.PRICE_PERFORMANCE,
  availableAssetCategories: ALL_CATEGORIES_LIST,
});
const extended = createRecordBuilder({
  category: UlmDataCategory.MARKET_DATA,
  subCategory: SubCategory.EXTENDED_MARKET_DATA,
  availableAssetCategories: TRADED_CATEGORIES,
});

const POST_MARKET_KEYWORDS = [
  text('extended'),
  text('market'),
  'data',
  text('post_market'),
  text('after'),
];
const PRE_MARKET_KEYWORDS = [
  text('extended'),
  text('market'),
  'data',
  'pre_market',
  text('before'),
];

export const priceColumns: readonly UlmDataRecord[] = [
  basic(
    Id.LAST_PRICE,
    text('last_price'),
    'Last Price',
    singleColumn(CommonDataKey.LAST_PRICE, Format.price2D, Cell.VALUE_PRICE_CELL),
    {
      isPopular: true,
      searchKeywords: [
        text('latest'),
        text('last'),
        text('live'),
        text('close'),
        text('prices'),
        text('values'),
      ],
    },
  ),
  basic(
    Id.PRICE_CHANGE_PCT_1D,
    `1-${text('day_price_change')} %`,
    `1-${text('day')} %`,
    singleColumn(CommonDataKey.TODAY_CHANGE_PCT, Format.percentage2D_adj, Cell.VALUE_CHG_PCT_CELL),
    {
      isPopular: false,
      searchKeywords: [
        text('one'),
        text('day'),
        '1-d',
        '1d',
        text('price'),
        text('change'),
        text('percentage'),
        '%',
      ],
    },
  ),
  basic(
    Id.VOLUME,
    text('volume'),
    `${text('volume')} (${text('shrs')})`,
    singleColumn(CommonDataKey.VOLUME, Format.integer, Cell.VALUE_CIQ_CELL),
    {
      availableAssetCategories: TRADED_CATEGORIES,
      isPopular: true,
      searchKeywords: [text('volume'), text('shares'), text('notional'), text('amount')],
    },
  ),
  basic(
    Id.VOLUME_RELATIVE,
    text('relative_volume'),
    text('rel_volume'),
    singleColumn(CommonDataKey.RELATIVE_VOLUME, Format.multiple, Cell.VALUE_CIQ_CELL),
    {
      availableAssetCategories: TRADED_CATEGORIES,
      isPopular: true,
      searchKeywords: [text('volume'), text('relative'), text('amount')],
    },
  ),
  range(
    RangeStatsDataKey.HIGH_52W_VALUE,
    `52-${text('week_high')}`,
    `52W ${text('high')}`,
    singleColumn(RangeStatsDataKey.HIGH_52W_VALUE, Format.price2D, Cell.VALUE_PRICE_CELL),
    { isPopular: true, searchKeywords: [] },
  ),
  range(
    RangeStatsDataKey.LOW_52W_VALUE,
    `52-${text('week_low')}`,
    `52W ${text('low')}`,
    singleColumn(RangeStatsDataKey.LOW_52W_VALUE, Format.price2D, Cell.VALUE_PRICE_CELL),
    { isPopular: true, searchKeywords: [] },
  ),
  range(
    RangeStatsDataKey.HIGH_52W_DIFFERENCE_PCT,
    `${text('below')} 52-${text('week_high')} %`,
    `${text('below')} 52W ${text('high')} %`,
    singleColumn(
      RangeStatsDataKey.HIGH_52W_DIFFERENCE_PCT,
      Format.percentage2D_adj,
      Cell.VALUE_CHG_PCT_CELL,
    ),
    { isPopular: true, searchKeywords: [] },
  ),
  range(
    RangeStatsDataKey.LOW_52W_DIFFERENCE_PCT,
    `${text('above')} 52-${text('week_low')} %`,
    `${text('above')} 52W ${text('low')} %`,
    singleColumn(
      RangeStatsDataKey.LOW_52W_DIFFERENCE_PCT,
      Format.percentage2D_adj,
      Cell.VALUE_CHG_PCT_CELL,
    ),
    { isPopular: true, searchKeywords: [] },
  ),
  extended(
    Id.POST_MARKET_PRICE,
    text('post_market_price'),
    text('post_mkt_price'),
    singleColumn(MarketKey.POST_PRICE, null, Cell.VALUE_PRICE_CELL),
    { searchKeywords: POST_MARKET_KEYWORDS, isPopular: false },
  ),
  extended(
    Id.POST_MARKET_CHANGE_PCT,
    `${text('post_market_price')} % ${capitalized('change')}`,
    `${text('post_mkt')} % ${text('chg')}`,
    singleColumn(
      PriceCalcDataKey.POST_MARKET_CHG_PRICE_PCT,
      Format.percentage2D_adj,
      Cell.VALUE_CHG_PCT_CELL,
    ),
    { searchKeywords: POST_MARKET_KEYWORDS, isPopular: false },
  ),
  extended(
    Id.POST_MARKET_CHANGE,
    text('post_market_price_change'),
    text('post_mkt_chg'),
    singleColumn(PriceCalcDataKey.POST_MARKET_CHG_PRICE, null, Cell.VALUE_CHG_CELL),
    { searchKeywords: POST_MARKET_KEYWORDS, isPopular: false },
  ),
  extended(
    Id.PRE_MARKET_PRICE,
    text('pre_market_price'),
    text('pre_mkt_price'),
    singleColumn(MarketKey.PRE_PRICE, null, Cell.VALUE_PRICE_CELL),
    { searchKeywords: PRE_MARKET_KEYWORDS, isPopular: false },
  ),
  extended(
    Id.PRE_MARKET_CHANGE_PCT,
    `${text('pre_market_price')} % ${capitalized('change')}`,
    `${text('pre_mkt')} % ${text('chg')}`,
    singleColumn(
      PriceCalcDataKey.PRE_MARKET_CHG_PRICE_PCT,
      Format.percentage2D_adj,
      Cell.VALUE_CHG_PCT_CELL,
    ),
    { searchKeywords: PRE_MARKET_KEYWORDS, isPopular: false },
  ),
  extended(
    Id.PRE_MARKET_CHANGE,
    text('pre_market_price_change'),
    text('pre_mkt_chg'),
    singleColumn(PriceCalcDataKey.PRE_MARKET_CHG_PRICE, null, Cell.VALUE_CHG_CELL),
    { searchKeywords: PRE_MARKET_KEYWORDS, isPopular: false },
  ),
];
