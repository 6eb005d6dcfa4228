import { epochOf, HOUR, weekdayOf, workdays } from '../market/calendar';
import type { Instrument } from '../market/instruments';
import { mix } from '../market/random';
import { NEWSWIRE } from './names';
import { Kind, type Plan, type Topic, type Writer } from './publication';

const MINUTE = HOUR / 60;

const isWorkday = (day: number) => workdays.days[workdays.indexAt(day)] === day;

/** Collects the plans of one day. */
export class Layout {
  readonly plans: Plan[] = [];

  readonly isWorkday: boolean;

  /** Counts the working days: what takes turns by it misses none. */
  readonly turn: number;

  readonly week: number;

  constructor(
    readonly day: number,
    private readonly seed: number,
  ) {
    this.isWorkday = isWorkday(day);
    this.turn = workdays.indexAt(day);
    this.week = Math.floor((day - weekdayOf(day)) / 7);
  }

  /** Whether a weekly task of this place is due; that of a holiday is done a day beside it. */
  isDayOf(place: number) {
    const weekday = 1 + (place % 5);
    const due = this.day - weekdayOf(this.day) + weekday;
    return this.day === (isWorkday(due) ? due : due + (weekday === 1 ? 1 : -1));
  }

  /** Some time in the minutes after an hour of New York. */
  after(hour: number, minutes = 15) {
    const seconds = mix(mix(this.seed, this.day), this.plans.length) % (60 * minutes);
    return epochOf(this.day, Math.round(hour * 60) * MINUTE + 1000 * seconds);
  }

  story(
    time: number,
    writer: Writer,
    instruments: readonly Instrument[],
    topics: readonly Topic[],
  ) {
    this.plans.push({ kind: Kind.mtn, source: NEWSWIRE, time, writer, instruments, topics });
  }

  add(
    kind: Kind,
    time: number,
    writer: Writer,
    instruments: readonly Instrument[],
    source?: string,
  ) {
    this.plans.push({ kind, source, time, writer, instruments, topics: [] });
  }
}
