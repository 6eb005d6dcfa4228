import { TimeFrame } from '../../src/core/appTypes';
import { findInstrument, type Market, type Point } from '../market';
import { epochOf, HOUR, localTime, spanOf } from '../market/calendar';
import type { View } from '../market/market';
import { baseDayOf, tradingDaysOf } from './frames';

export interface ChartSeries {
  command: string;
  ULX: string;
  ticker: string;
  name: string;
  unit: 'percent' | 'price';
  points: [time: number, value: number][];
}

const MINUTE = HOUR / 60;
const MAX_POINTS = 600;

interface Prices {
  points: Point[];
  /** What the first price is compared with. */
  base: number;
}

const NONE: Prices = { points: [], base: 1 };

/**
 * Ends a series with the price of now, which may be newer than its last step. While a session runs
 * all instruments end at the same instant, whenever each of them was traded last.
 */
const withLastPrice = (points: Point[], { quote, instrument, moment }: View) => {
  if (!quote.market) return points;
  const { calendar, priced, now } = moment;
  const [, end] = spanOf(instrument.schedule, calendar.days[priced], 'market');
  const time = Math.min(now, end);
  return [...points.filter(point => point.time < time), { time, value: quote.market.price }];
};

/** The last sessions, within the day. */
const intradayPrices = (market: Market, view: View, days: number, isAdjusted: boolean): Prices => {
  const { instrument, moment, first } = view;
  const { calendar, priced } = moment;
  const baseIndex = Math.max(priced - days, first);
  const isOneDay = days === 1;
  const base = isOneDay
    ? market.baseOf(view, isAdjusted)
    : market.closeAt(view, baseIndex, isAdjusted);
  if (!base) return NONE;
  const sessionOf = (index: number) => spanOf(instrument.schedule, calendar.days[index], 'market');
  const [start] = sessionOf(baseIndex + 1);
  const step = (isOneDay ? 5 : 30) * MINUTE;
  const points = market.path(instrument.ULX, start, moment.now, step).map(({ time, value }) => {
    const index = calendar.indexAt(localTime(time).day);
    const factor = isAdjusted ? market.adjustment(instrument, index, priced) : 1;
    return { time, value: value * factor };
  });
  // A single day is compared with the close before it; a longer frame begins there.
  const opening = isOneDay ? [] : [{ time: sessionOf(baseIndex)[1], value: base.value }];
  return { points: withLastPrice([...opening, ...points], view), base: base.value };
};

/** The closes since the frame began, and the last price. */
const dailyPrices = (market: Market, view: View, baseDay: number, isAdjusted: boolean): Prices => {
  const closes = market.closes(view.instrument.ULX, { isAdjusted, now: view.moment.now });
  const end = epochOf(baseDay + 1, 0);
  const later = closes.findIndex(({ time }) => time >= end);
  const start = Math.max(0, (later < 0 ? closes.length : later) - 1);
  const points = withLastPrice(closes.slice(start), view);
  return points.length > 0 ? { points, base: points[0].value } : NONE;
};

const loadPrices = (market: Market, view: View, frame: string, isAdjusted = false) => {
  const { calendar, priced, now } = view.moment;
  if (!view.quote.market) return NONE;
  const days = tradingDaysOf(frame);
  if (!days) return dailyPrices(market, view, baseDayOf(frame, now), isAdjusted);
  if (view.instrument.schedule !== 'daily') return intradayPrices(market, view, days, isAdjusted);
  return dailyPrices(market, view, calendar.days[priced - days], isAdjusted);
};

const toReturns = ({ points, base }: Prices) =>
  points.map(({ time, value }) => ({ time, value: 100 * (value / base - 1) }));

const toDrawdowns = ({ points }: Prices) => {
  let peak = -Infinity;
  return points.map(({ time, value }) => {
    peak = Math.max(peak, value);
    return { time, value: 100 * (value / peak - 1) };
  });
};

type Load = (market: Market, view: View, frame: string) => Point[];

const percent: Record<string, Load> = {
  'gip-performance': (market, view) =>
    toReturns(loadPrices(market, view, TimeFrame.FRAME_1D, true)),
  gm: (market, view, frame) => toReturns(loadPrices(market, view, frame, true)),
  'price-return': (market, view, frame) => toReturns(loadPrices(market, view, frame)),
  'drawdown-from-peak': (market, view, frame) => toDrawdowns(loadPrices(market, view, frame)),
};

const loadCloses: Load = (market, view, frame) => {
  const { calendar, priced, now } = view.moment;
  const days = tradingDaysOf(frame);
  const baseDay = days ? calendar.days[priced - days] : baseDayOf(frame, now);
  return dailyPrices(market, view, baseDay, false).points;
};

const price: Record<string, Load> = {
  gip: (market, view, frame) => loadPrices(market, view, frame).points,
  g: loadCloses,
  'g.eq': loadCloses,
  price: loadCloses,
};

/** At most so many points as a screen can show, the first and the last among them. */
const thin = (points: Point[]) => {
  if (points.length <= MAX_POINTS) return points;
  const step = (points.length - 1) / (MAX_POINTS - 1);
  return Array.from({ length: MAX_POINTS }, (_, place) => points[Math.round(place * step)]);
};

/** The series of one item, "command;ULX;view index;style"; nothing for a malformed one. */
export const createSeries = (
  market: Market,
  item: string,
  frame: string,
  now: number,
): ChartSeries | undefined => {
  const [command, ULX, viewIndex, style, ...rest] = item.split(';');
  if (!command || !ULX || !/^\d+$/.test(viewIndex) || style === undefined || rest.length > 0) {
    return undefined;
  }
  const instrument = findInstrument(ULX);
  const isPercent = Object.hasOwn(percent, command);
  const load = isPercent ? percent[command] : Object.hasOwn(price, command) ? price[command] : null;
  const points = instrument && load ? load(market, market.viewOf(instrument, now), frame) : [];
  return {
    command,
    ULX,
    ticker: instrument?.ticker ?? ULX,
    name: instrument?.name ?? ULX,
    unit: isPercent ? 'percent' : 'price',
    points: thin(points).map(({ time, value }) => [time, value]),
  };
};
