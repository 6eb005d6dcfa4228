/*
 * Assembles the composite items of a quote view: the regular and extended-hours quote, the day's
 * range, relative volume, a box plot and the instrument itself. Both quote handlers choose their
 * price and base and then share one conversion, so change and percentage are worked out alike.
 * When a required input is missing the result is null, except for the instrument, which gives
 * undefined until its value is there and an item even for a null value.
 */
import { getChangeInValue } from '../changeMath';
import {
  createBoxPlotItem,
  createMarketItem,
  createNumberItem,
  createPerformanceItem,
  createTickerNameDateItem,
  type UlmDataItem,
  type UlmDataItemValue,
} from '../dataItems';
import { MarketPeriodStatus } from '../marketPeriod';
import type { ListedInputs, NamedInputs, UlmDataHandler } from '../types';
import { containsValue, type ValuedRecord } from '../values';
import type { KeyValueRecord } from '../wireFormats';

/**
 * The percentage is a fraction: from -0.50 to -0.25 the change is 0.25 and the fraction 0.5. A
 * base of 0 gives null there, which keeps Infinity and NaN out of the item, while the absolute
 * change remains.
 */
const toQuote = (last: ValuedRecord, base: ValuedRecord, volume: unknown, unit: unknown) => {
  const changedValue = getChangeInValue(last.value, base.value);
  return {
    closePrice: last.value,
    changedValue,
    // By the size of the base: a bond yield that went from -0.50 to -0.25 rose.
    changedValuePercentage: base.value === 0 ? null : changedValue / Math.abs(base.value),
    date: last.date,
    adjDate: last.date,
    volume: volume as number | null,
    unit: unit as string | null,
  };
};

export const ulmMarketItemDataHandler: UlmDataHandler<
  NamedInputs<'last' | 'base' | 'volume' | 'unit'>
> = ({ data: { last, base, volume, unit } }) =>
  containsValue(last) && containsValue(base)
    ? createMarketItem(toQuote(last, base, volume, unit))
    : null;

/** The quote before or after the session, against the last regular price. */
export const ulmExtendedMarketItemDataHandler: UlmDataHandler<
  NamedInputs<
    'prePrice' | 'preVolume' | 'postPrice' | 'postVolume' | 'lastPrice' | 'periodStatus' | 'unit'
  >
> = ({ data }) => {
  const status = data.periodStatus as MarketPeriodStatus | null;
  // During the session the regular quote applies, so there is no extended one.
  if (!status || status === MarketPeriodStatus.MARKET) return null;
  // Price and volume are picked together, so that they belong to the same period. Statuses other
  // than pre-market take the post-market pair.
  const [price, volume] =
    status === MarketPeriodStatus.PRE_MARKET
      ? [data.prePrice, data.preVolume]
      : [data.postPrice, data.postVolume];
  return containsValue(price) && containsValue(data.lastPrice)
    ? createMarketItem({ ...toQuote(price, data.lastPrice, volume, data.unit), status })
    : null;
};

/** Where open and close lie between low and high, in percent. */
export const calculatePerformanceRangeValues = (
  close: number,
  open: number,
  low: number,
  high: number,
) => {
  // The close may lie outside the low and high, so it widens the range. With low 8, high 10, open
  // 9 and close 12 the span is 4: the open stands at 25, the right part is 75 and the close at
  // 100.
  const bottom = Math.min(low, close);
  const span = Math.max(high, close) - bottom;
  // With a span of 0 each position is 0, which avoids a division by zero.
  const toPosition = (price: number) => (span === 0 ? 0 : (100 * (price - bottom)) / span);
  // The open does not widen the range, so one below the bottom gives a negative position; the cap
  // on the right part then holds it at 100.
  const leftRange = toPosition(open);
  return {
    leftRange,
    rightRange: Math.min(100 - leftRange, 100),
    priceOffset: toPosition(close),
  };
};

export const ulmPerformanceDataHandler: UlmDataHandler<ListedInputs> = ({ data: [input] }) => {
  const { open, high, low, close } = (input ?? {}) as Record<string, number | null | undefined>;
  // A price of 0 counts as missing here, just like null.
  if (!open || !high || !low || !close) return null;
  return createPerformanceItem({
    open,
    high,
    low,
    closePrice: close,
    ...calculatePerformanceRangeValues(close, open, low, high),
  });
};

/** Today's volume against the usual one: of the whole day before the session, else up to now. */
export const ulmRelativeVolumeDataHandler: UlmDataHandler<
  NamedInputs<'volume' | 'avgVolumeLive' | 'avgVolumeEOD' | 'marketState'>
> = ({ data }) => {
  const average =
    data.marketState === MarketPeriodStatus.PRE_MARKET ? data.avgVolumeEOD : data.avgVolumeLive;
  // Without an average, or with one of 0, there is nothing to divide by. A missing volume counts
  // as 0, so the ratio is then 0.
  return average ? createNumberItem(((data.volume ?? 0) as number) / (average as number)) : null;
};

const toValue = (input: unknown) => (containsValue(input) ? input.value : undefined);

/**
 * The mean and the count may be absent; the other four must be present for a plot to be made.
 */
export const ulmBoxPlotDataHandler: UlmDataHandler<
  NamedInputs<'low' | 'median' | 'high' | 'stddev', 'mean' | 'num'>
> = ({ data: { mean, low, median, high, stddev, num } }) =>
  low != null && median != null && high != null && stddev != null
    ? createBoxPlotItem({
        mean: toValue(mean),
        low: toValue(low),
        median: toValue(median),
        high: toValue(high),
        stddev: toValue(stddev),
        num: toValue(num),
      })
    : null;

/** The instrument itself. There is always an item; readers test its value. */
export const ulmTickerItemDataHandler: UlmDataHandler<
  NamedInputs<'value' | 'tickerULX', 'name' | 'last'>
> = ({ data: { value, tickerULX, name, last } }) =>
  value === undefined
    ? undefined
    : createTickerNameDateItem({
        value: value as UlmDataItemValue,
        tickerULX: tickerULX as string,
        name: name as UlmDataItem['name'],
        date: (last as KeyValueRecord | null | undefined)?.date,
      });
