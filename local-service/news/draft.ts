import { HOUR, localTime } from '../market/calendar';
import type { Equity, Instrument } from '../market/instruments';
import type { Market } from '../market/market';
import { between, hashText, pick } from '../market/random';
import { extendedMoveOf, type Horizon, moveOf } from './moves';
import { inTurn } from './words';

/** What a writer works with: the market at the publication's instant, and choices that never change. */
export class Draft {
  readonly time: number;

  /** In New York. */
  readonly day: number;

  readonly instruments: readonly Instrument[];

  readonly seed: number;

  private choices = 0;

  private variations = 0;

  constructor(
    readonly market: Market,
    { id, time, instruments }: { id: string; time: number; instruments: readonly Instrument[] },
  ) {
    this.time = time;
    this.day = localTime(time).day;
    this.instruments = instruments;
    this.seed = hashText(id, market.seed);
    market.prices.reach(time);
  }

  /** The subject of a publication about a company. */
  get equity() {
    return this.instruments[0] as Equity;
  }

  get company() {
    return this.market.companies.of(this.equity);
  }

  /** The last day whose results are out: they come at seven. */
  get reportedDay() {
    return localTime(this.time).time < 7 * HOUR ? this.day - 1 : this.day;
  }

  pick<T>(...options: readonly T[]): T {
    return pick(options, this.seed, (this.choices += 1));
  }

  /** Like `pick`, but not the same twice in a row. */
  vary<T>(...options: readonly T[]): T {
    return inTurn(options, this.seed + (this.variations += 1));
  }

  between(low: number, high: number) {
    return between(low, high, this.seed, (this.choices += 1));
  }

  /** A whole number; both ends can come. */
  count(low: number, high: number) {
    return Math.floor(this.between(low, high + 1));
  }

  move(instrument = this.instruments[0], horizon: Horizon = 'day') {
    return moveOf(this.market, instrument, this.time, horizon);
  }

  /** In the trading before or after the regular session. */
  extendedMove(instrument: Instrument) {
    return extendedMoveOf(this.market, instrument, this.time);
  }
}
