import { addMonths, weekdayOf } from '../market/calendar';
import type { Instrument } from '../market/instruments';
import type { Market } from '../market/market';
import type { Trade } from '../market/prices';

/** Since the close before, since the end of the last week, or since this date of the last month. */
export type Horizon = 'day' | 'week' | 'month';

export interface Move {
  readonly instrument: Instrument;
  readonly price: number;
  /** Rounded as it is printed: percent with two decimals, for a yield whole basis points. */
  readonly change: number;
  /** The day of the session to which the price belongs. */
  readonly day: number;
  /** Whether that session is still running. */
  readonly isLive: boolean;
}

export const isYield = ({ price }: Instrument) => price.kind === 'yield';

const changeOf = (instrument: Instrument, price: number, base: number) =>
  isYield(instrument)
    ? Math.round(100 * (price - base))
    : Number((100 * (price / base - 1)).toFixed(2));

export const moveOf = (
  market: Market,
  instrument: Instrument,
  time: number,
  horizon: Horizon,
): Move => {
  const view = market.computedViewOf(instrument, time);
  const { calendar, priced, finished } = view.moment;
  const day = calendar.days[priced];
  const since = { day: day - 1, week: day - (weekdayOf(day) || 7), month: addMonths(day, -1) };
  const { price } = view.quote.market as Trade;
  const base = market.closeAt(view, calendar.indexAt(since[horizon]), true)?.value ?? price;
  const change = changeOf(instrument, price, base);
  return { instrument, price, change, day, isLive: priced > finished };
};

/** Against the last regular close. Only for a listed security, outside the regular session. */
export const extendedMoveOf = (market: Market, instrument: Instrument, time: number): Move => {
  const view = market.computedViewOf(instrument, time);
  const { quote, moment } = view;
  const close = (quote.market as Trade).price;
  const isPre = moment.period === 'pre';
  const price = (isPre ? quote.pre : quote.post)?.price ?? close;
  const base = isPre ? close * market.adjustment(instrument, moment.priced, moment.day) : close;
  const change = changeOf(instrument, price, base);
  return { instrument, price, change, day: moment.calendar.days[moment.day], isLive: true };
};

/** The best first. */
export const ranked = (moves: readonly Move[]) => [...moves].sort((a, b) => b.change - a.change);

/** The word that goes with a sign. */
export const bySign = <T>(value: number, up: T, down: T, flat: T): T =>
  value > 0 ? up : value < 0 ? down : flat;
