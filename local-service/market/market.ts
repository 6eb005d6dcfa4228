import type { Clock } from '../clock';
import {
  calendarOf,
  HOUR,
  localTime,
  type Moment,
  momentOf,
  type Period,
  type Schedule,
  spanOf,
  textFromDay,
} from './calendar';
import { Companies } from './companies';
import { type Dividends, dividendsOf } from './dividends';
import { findInstrument, type Instrument, instruments } from './instruments';
import { Prices, type Quote, type Trade } from './prices';

export interface DatedValue {
  value: number;
  date: string | number;
}

export interface Point {
  /** Epoch milliseconds. */
  time: number;
  value: number;
}

/** A live quote as it goes over the wire: 17 values by position. */
export type LiveRecord = (string | number | null)[];

/** A quote that a test has set. It holds until the instrument's next trade. */
interface SetQuote {
  record: LiveRecord;
  /** The time of the last trade before it. */
  after: number;
}

/** What is known of one instrument at one instant. */
export interface View {
  readonly instrument: Instrument;
  readonly moment: Moment;
  readonly quote: Quote;
  /** Index of the day on which it was listed. */
  readonly first: number;
  /** The base of the day's change, when a test has set it. */
  readonly base?: DatedValue | null;
}

const SESSION = ['pre', 'market', 'post'] as const;

const isPresent = (value: unknown): value is number => typeof value === 'number' && value !== 0;

/**
 * The market of one environment. All figures follow from seed, instrument and instant; nothing but
 * the quotes set by tests is ever stored.
 */
export class Market {
  readonly instruments = instruments;

  readonly prices: Prices;

  readonly companies: Companies;

  private readonly setQuotes = new Map<string, SetQuote>();

  private readonly dividends = new Map<string, Dividends | null>();

  private moments: { now: number; bySchedule: Partial<Record<Schedule, Moment>> } = {
    now: NaN,
    bySchedule: {},
  };

  constructor(
    readonly seed: number,
    private readonly clock: Pick<Clock, 'now'>,
  ) {
    this.prices = new Prices(seed);
    this.companies = new Companies(seed, this.prices);
  }

  momentOf(schedule: Schedule, now: number) {
    if (this.moments.now !== now) {
      this.moments = { now, bySchedule: {} };
      this.prices.reach(now);
    }
    this.moments.bySchedule[schedule] ??= momentOf(schedule, now);
    return this.moments.bySchedule[schedule];
  }

  /** An instrument's price at an instant as it follows from the seed, whatever a test has set. */
  computedViewOf(instrument: Instrument, now: number): View {
    const moment = this.momentOf(instrument.schedule, now);
    const quote = this.prices.quoteAt(instrument, moment);
    const first = this.prices.firstOf(instrument, localTime(now).day);
    return { instrument, moment, quote, first };
  }

  /** Everything about an instrument's price at an instant; by default now. */
  viewOf(instrument: Instrument, now = this.clock.now()): View {
    const view = this.computedViewOf(instrument, now);
    const set = this.setQuotes.get(instrument.ULX);
    if (!set) return view;
    // Not "later": a test may have put the clock back.
    const holdsAt = (time: number) => this.prices.lastTradeTime(instrument, time) === set.after;
    if (holdsAt(now)) return overlay(view, set.record);
    // Only the clock ends it, not a look at another instant.
    if (!holdsAt(this.clock.now())) this.setQuotes.delete(instrument.ULX);
    return view;
  }

  dividendsOf(instrument: Instrument) {
    let dividends = this.dividends.get(instrument.ULX);
    if (dividends === undefined) {
      dividends = dividendsOf(
        instrument,
        this.prices,
        equity => this.companies.of(equity).dividends,
      );
      this.dividends.set(instrument.ULX, dividends);
    }
    return dividends;
  }

  /** By what a close is multiplied to be comparable with the prices of a later day. */
  adjustment(instrument: Instrument, index: number, until: number) {
    const dividends = this.dividendsOf(instrument);
    if (!dividends) return 1;
    let factor = 1;
    for (let quarter = dividends.lastUpTo(until); ; quarter -= 1) {
      const exIndex = dividends.indexOf(quarter);
      if (exIndex <= index) return factor;
      const amount = dividends.amountOf(quarter);
      if (amount) factor *= 1 - amount / this.prices.closesOf(instrument).at(exIndex - 1);
    }
  }

  /** The same for all closes of finished sessions from one on, by their distance from it. */
  adjustments({ instrument, moment }: View, start: number) {
    const { finished, priced } = moment;
    const factors = new Float64Array(Math.max(0, finished - start + 1));
    const dividends = this.dividendsOf(instrument);
    if (!dividends) return factors.fill(1);
    const closes = this.prices.closesOf(instrument);
    let quarter = dividends.lastUpTo(priced);
    let exIndex = dividends.indexOf(quarter);
    let factor = 1;
    for (let index = finished; index >= start; index -= 1) {
      while (exIndex > index) {
        factor *= 1 - dividends.amountOf(quarter) / closes.at(exIndex - 1);
        quarter -= 1;
        exIndex = dividends.indexOf(quarter);
      }
      factors[index - start] = factor;
    }
    return factors;
  }

  /** The close of a day; null before the listing. Adjusted up to the day of the last price. */
  closeAt(
    { instrument, moment, first }: View,
    index: number,
    isAdjusted: boolean,
  ): DatedValue | null {
    if (index < first || instrument.unpriced) return null;
    const close = this.prices.closesOf(instrument).at(index);
    const factor = isAdjusted ? this.adjustment(instrument, index, moment.priced) : 1;
    return {
      value: factor === 1 ? close : Math.round(close * factor * 1e6) / 1e6,
      date: textFromDay(moment.calendar.days[index]),
    };
  }

  /** The close before the last price's day. */
  baseOf(view: View, isAdjusted: boolean) {
    if (isAdjusted && view.base !== undefined) return view.base;
    return this.closeAt(view, view.moment.priced - 1, isAdjusted);
  }

  recordOf(view: View): LiveRecord {
    const { instrument, moment, quote } = view;
    const { pre, market, post } = quote;
    const isPre = moment.period === 'pre';
    const before = this.baseOf(view, true);
    const base = isPre
      ? this.closeAt({ ...view, moment: { ...moment, priced: moment.day } }, moment.day - 1, true)
      : before;
    const earlier = isPre ? before : this.closeAt(view, moment.day - 2, true);
    const time = Math.max(pre?.time ?? 0, market?.time ?? 0, post?.time ?? 0);
    return [
      instrument.ULX,
      time || null,
      base?.value ?? null,
      base?.date ?? null,
      earlier?.value ?? null,
      earlier?.date ?? null,
      ...partsOf(pre),
      market?.price ?? null,
      market?.volume ?? NO_VOLUME,
      market?.time ?? null,
      ...partsOf(post),
      quote.usualVolume,
      moment.period,
    ];
  }

  /** Makes these records the last quotes of their instruments. */
  setRecords(records: readonly LiveRecord[]) {
    const now = this.clock.now();
    for (const record of records) {
      const instrument = findInstrument(String(record[0]));
      if (instrument) {
        const after = this.prices.lastTradeTime(instrument, now);
        this.setQuotes.set(instrument.ULX, { record, after });
      }
    }
  }

  /* For charts. */

  /** The closes of finished sessions from a day on, oldest first, each at the end of its session. */
  closes(ULX: string, { from = 0, isAdjusted = false, now = this.clock.now() } = {}): Point[] {
    const instrument = findInstrument(ULX);
    if (!instrument || instrument.unpriced) return [];
    const view = this.viewOf(instrument, now);
    const { calendar, finished } = view.moment;
    const start = Math.max(view.first, calendar.indexAt(localTime(from).day));
    const factors = isAdjusted ? this.adjustments(view, start) : null;
    const closes = this.prices.closesOf(instrument);
    const points: Point[] = [];
    for (let index = start; index <= finished; index += 1) {
      const [, time] = spanOf(instrument.schedule, calendar.days[index], 'market');
      const value = closes.at(index) * (factors ? factors[index - start] : 1);
      if (time >= from) points.push({ time, value });
    }
    return points;
  }

  /** The prices of regular sessions between two instants, one for every step and each day's last. */
  path(ULX: string, from: number, to = this.clock.now(), step = HOUR / 12): Point[] {
    const instrument = findInstrument(ULX);
    if (!instrument || instrument.unpriced) return [];
    this.prices.reach(to);
    const calendar = calendarOf(instrument.schedule);
    const points: Point[] = [];
    const first = Math.max(0, calendar.indexAt(localTime(from).day));
    const last = calendar.indexAt(localTime(to).day + 1);
    for (let index = first; index <= last; index += 1) {
      const [start, end] = spanOf(instrument.schedule, calendar.days[index], 'market');
      for (let time = start; time <= Math.min(end, to); time += step) {
        if (time >= from) points.push(this.pointAt(instrument, index, time));
      }
      if (end > from && end <= to && (end - start) % step !== 0) {
        points.push(this.pointAt(instrument, index, end));
      }
    }
    return points;
  }

  private pointAt(instrument: Instrument, index: number, time: number): Point {
    return { time, value: this.prices.marketTrade(instrument, index, time).price };
  }

  get now() {
    return this.clock.now();
  }
}

const partsOf = (trade: Trade | null) =>
  trade ? [trade.price, trade.volume, trade.time] : [null, null, null];

/** In a live quote an empty volume of the regular session would mean 0. */
const NO_VOLUME = '-';

/** Lays a set quote over the computed one, as the app lays a live quote over an answer. */
const overlay = (view: View, record: LiveRecord): View => {
  const trades = Object.fromEntries(
    SESSION.map((name, place) => {
      const [price, sent, time] = record.slice(6 + 3 * place, 9 + 3 * place);
      const volume = sent === NO_VOLUME ? null : (sent ?? 0);
      const trade = isPresent(time) ? { price, volume, time } : view.quote[name];
      return [name, trade];
    }),
  ) as Pick<Quote, 'pre' | 'market' | 'post'>;
  const period = (record[16] ?? view.moment.period) as Period | null;
  const [value, date] = period === 'pre' ? record.slice(4, 6) : record.slice(2, 4);
  return {
    ...view,
    moment: { ...view.moment, period },
    quote: { ...view.quote, ...trades, usualVolume: record[15] as number | null },
    ...(isPresent(record[2]) && { base: { value, date } as DatedValue }),
  };
};
