/*
 * Builds four parallel lists that pair a price calculation key with a label, for price changes and
 * returns, adjusted or not, over the same 38 time frames.
 */
import { PriceCalcDataKey } from '../../keys/PriceCalcDataKey';

export interface PerformanceDataItem {
  readonly resourceKey: string;
  /** The first half of the option's long label. */
  readonly startLabel: string;
}

// prettier-ignore
const FRAMES = [
  '1D', '5D', '1W', '1M', '3M', '6M', '1Y', '3Y', '5Y', '10Y', 'MTD', 'QTD', 'YTD', 'ALL',
  2023, 2022, 2021, 2020, 2019, 2018, 2017, 2016, 2015, 2014, 2013, 2012,
  2011, 2010, 2009, 2008, 2007, 2006, 2005, 2004, 2003, 2002, 2001, 2000,
] as const;

/**
 * Joins start, frame and ending into a key name: 'CHG_PRICE_PCT', 2023 and '_ADJ' read
 * CHG_PRICE_PCT_2023_ADJ. Calendar years are recognised by being numbers, so a year written as a
 * string would lose its longer label.
 */
const itemsOf = (
  label: string,
  start: 'CHG_PRICE' | 'CHG_PRICE_PCT',
  ending: '' | '_ADJ',
): readonly PerformanceDataItem[] =>
  FRAMES.map(frame => ({
    resourceKey: PriceCalcDataKey[`${start}_${frame}${ending}`],
    // The blank at the end is part of the label.
    startLabel: typeof frame === 'number' ? `${label} for Calendar Year ` : label,
  }));

export const ADJ_PRICE_CHG_DATA_ITEMS = itemsOf('Adjusted Price Change', 'CHG_PRICE', '_ADJ');
export const PRICE_CHG_DATA_ITEMS = itemsOf('Price Change', 'CHG_PRICE', '');
/**
 * Total return is the percentage change on the adjusted keys; price return uses the unadjusted
 * ones.
 */
export const TOTAL_RETURN_DATA_ITEMS = itemsOf('Total Return', 'CHG_PRICE_PCT', '_ADJ');
export const PRICE_RETURN_DATA_ITEMS = itemsOf('Price Return', 'CHG_PRICE_PCT', '');
