import { weakMapMemoize } from 'reselect';
import { Category } from '../../core/model/category';
import type { UlmDataEntry, UlmDataItem } from '../../data/engine/dataItems';
import { MarketPeriodStatus } from '../../data/engine/marketPeriod';
import { CommonDataKey } from '../../data/keys/CommonDataKey';
import { CommonMarketPriceKeysEnum } from '../../data/keys/CommonMarketPriceKeysEnum';
import { PriceCalcDataKey } from '../../data/keys/PriceCalcDataKey';

/** The quote of the hours before and after the trading day, against the regular close. */
export interface PrePostMarketData {
  date?: UlmDataItem['date'];
  value?: number;
  dayChange?: number;
  /** A fraction. */
  dayChangePrc?: number;
}

/** What a security row shows. */
export interface SecurityRowData {
  /** Empty while the row's values have not come. */
  name: string;
  /** The service has answered, but knows no such security. */
  isUnknown: boolean;
  ticker: string;
  value: number;
  dayChange: number;
  /** A fraction: 0.0125 is 1.25 %. */
  dayChangePrc: number;
  category: Category;
  prePostMarketData?: PrePostMarketData;
}

/** A live row, or an empty record for a security that has none yet. */
type Row = { readonly [key: string]: unknown };

const getItem = (row: Row, key: string) => row[key] as UlmDataEntry;
const getNumber = (row: Row, key: string) => getItem(row, key)?.value as number | undefined;

const getQuote = (row: Row, price: string, change: string, changePrc: string) => ({
  date: getItem(row, price)?.date,
  value: getNumber(row, price),
  dayChange: getNumber(row, change),
  dayChangePrc: getNumber(row, changePrc),
});

const getMarketStatusDataMapped = (row: Row): PrePostMarketData | undefined => {
  switch (getItem(row, CommonDataKey.MARKET_PERIOD_STATUS)?.value) {
    case MarketPeriodStatus.PRE_MARKET:
      return getQuote(
        row,
        CommonMarketPriceKeysEnum.PRE_PRICE,
        PriceCalcDataKey.PRE_MARKET_CHG_PRICE,
        PriceCalcDataKey.PRE_MARKET_CHG_PRICE_PCT,
      );
    case MarketPeriodStatus.POST_MARKET:
      return getQuote(
        row,
        CommonMarketPriceKeysEnum.POST_PRICE,
        PriceCalcDataKey.POST_MARKET_CHG_PRICE,
        PriceCalcDataKey.POST_MARKET_CHG_PRICE_PCT,
      );
    default:
      return undefined;
  }
};

/** The same object for the same row, so that a list draws only the rows that a quote changed. */
export const getSecurityRowData = weakMapMemoize((row: Row): SecurityRowData => {
  const ticker = getItem(row, CommonDataKey.TICKER);
  return {
    name: ticker?.name || '',
    isUnknown: CommonDataKey.TICKER in row && !ticker,
    ticker: String(ticker?.value || ''),
    value: getNumber(row, CommonDataKey.LAST_PRICE) || 0,
    dayChange: getNumber(row, CommonDataKey.TODAY_CHANGE_VALUE) || 0,
    dayChangePrc: getNumber(row, CommonDataKey.TODAY_CHANGE_PCT) || 0,
    category:
      (getItem(row, CommonDataKey.CATEGORY)?.value as Category | undefined) || Category.EQUITY,
    prePostMarketData: getItem(row, CommonDataKey.LAST_UPDATED)?.isLive
      ? getMarketStatusDataMapped(row)
      : undefined,
  };
});
