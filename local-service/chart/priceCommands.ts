import { TimeFrame } from '../../src/core/model/appTypes';
import type { Market, Point } from '../market';
import { epochOf, HOUR, localTime, spanOf } from '../market/calendar';
import type { View } from '../market/market';
import type { Command, Load } from './commands';
import { baseDayOf, tradingDaysOf } from './frames';

const MINUTE = HOUR / 60;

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

/** A yield that rises from below zero has risen. */
const toReturns = ({ points, base }: Prices) =>
  points.map(({ time, value }) => ({ time, value: (100 * (value - base)) / Math.abs(base) }));

const toDrawdowns = ({ points }: Prices) => {
  let peak = -Infinity;
  return points.map(({ time, value }) => {
    peak = Math.max(peak, value);
    return { time, value: 100 * (value / peak - 1) };
  });
};

export const loadCloses: Load = (market, view, frame) => {
  const { calendar, priced, now } = view.moment;
  const days = tradingDaysOf(frame);
  const baseDay = days ? calendar.days[priced - days] : baseDayOf(frame, now);
  return dailyPrices(market, view, baseDay, false).points;
};

const price = (load: Load): Command => ({ label: 'Price', unit: 'price', load });
const percent = (label: string, load: Load): Command => ({ label, unit: 'percent', load });

export const priceCommands: Record<string, Command> = {
  gip: price((market, view, frame) => loadPrices(market, view, frame).points),
  g: price(loadCloses),
  'g.eq': price(loadCloses),
  price: price(loadCloses),
  'gip-performance': percent('Change today', (market, view) =>
    toReturns(loadPrices(market, view, TimeFrame.FRAME_1D, true)),
  ),
  gm: percent('Total return', (market, view, frame) =>
    toReturns(loadPrices(market, view, frame, true)),
  ),
  'price-return': percent('Price change', (market, view, frame) =>
    toReturns(loadPrices(market, view, frame)),
  ),
  'drawdown-from-peak': percent('Drawdown from peak', (market, view, frame) =>
    toDrawdowns(loadPrices(market, view, frame)),
  ),
};
