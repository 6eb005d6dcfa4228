import { marketPeriodConfig, MovMarketPeriods } from '../../core/model/marketPeriods';
import type { ULX } from '../../core/model/types';
import type { UlmDataItem, UlmDataRow } from '../../data/engine/dataItems';
import { getUlmDataItemValue } from '../../data/engine/itemAccessors';
import { CommonDataKey } from '../../data/keys/CommonDataKey';

/** What one row of the movers shows. A field is empty where its value is missing. */
export interface MoverItem {
  readonly ulx: ULX;
  readonly ticker?: string | null;
  readonly name?: string | null;
  readonly category?: string | null;
  readonly value?: number | null;
  readonly change1D?: number | null;
  /** A fraction. */
  readonly changePct?: number | null;
  readonly volume?: number | null;
  readonly relVolume?: number | null;
}

const DAY = 24 * 60 * 60 * 1000;

/** A day of the UTC calendar, as a number. */
const getDay = (instant: number) => Math.floor(instant / DAY);

/** By the item: a date is read once, not at every batch. */
const priceTimes = new WeakMap<UlmDataItem, number>();

/** In epoch milliseconds; NaN when it is no time; undefined when there is none. */
const getPriceTime = (row: UlmDataRow, priceKey: string) => {
  const price = row[priceKey];
  const date = price?.date;
  if (!price || date === undefined) return undefined;
  if (typeof date === 'number') return date;
  let time = priceTimes.get(price);
  if (time === undefined) {
    time = date === null ? NaN : new Date(date).getTime();
    priceTimes.set(price, time);
  }
  return time;
};

/** The rows whose price is of the latest day of all. One without a price counts as of today. */
export const filterDataByLatestPrice = (
  rows: readonly UlmDataRow[],
  period: MovMarketPeriods = MovMarketPeriods.MARKET,
): UlmDataRow[] => {
  const priceKey = marketPeriodConfig.find(({ id }) => id === period)?.priceKey ?? '';
  const now = Date.now();
  const times = rows.map(row => getPriceTime(row, priceKey));
  const latest = times.reduce<number>(
    (newest, time) => (time !== undefined && time > newest ? time : newest),
    -Infinity,
  );
  const latestDay = getDay(latest === -Infinity ? now : latest);
  return rows.filter((_, index) => getDay(times[index] ?? now) === latestDay);
};

const items = new WeakMap<UlmDataRow, MoverItem>();

/** The same object for the same row: an index has thousands, and a batch of quotes changes few. */
export const parseMovers = (row: UlmDataRow): MoverItem => {
  let item = items.get(row);
  if (!item) {
    item = {
      ulx: row.id,
      ticker: getUlmDataItemValue<string>(row, CommonDataKey.TICKER),
      name: row[CommonDataKey.TICKER]?.name,
      category: getUlmDataItemValue<string>(row, CommonDataKey.CATEGORY),
      value: getUlmDataItemValue<number>(row, CommonDataKey.LAST_PRICE),
      change1D: getUlmDataItemValue<number>(row, CommonDataKey.TODAY_CHANGE_VALUE),
      changePct: getUlmDataItemValue<number>(row, CommonDataKey.TODAY_CHANGE_PCT),
      volume: getUlmDataItemValue<number>(row, CommonDataKey.VOLUME),
      relVolume: getUlmDataItemValue<number>(row, CommonDataKey.RELATIVE_VOLUME),
    };
    items.set(row, item);
  }
  return item;
};
