import { type QuotedPair, quotedPairs } from '../../src/data/virtual/components';
import {
  calendarOf,
  DAY,
  dayOf,
  everyDay,
  HOUR,
  localTime,
  type Moment,
  momentOf,
  type Period,
  type Span,
  spanOf,
  workdays,
} from './calendar';
import { unitsPerDollar } from './currencies';
import { findInstrument, type Instrument, isEquity } from './instruments';
import { between, gauss, gaussSequence, hashText, mix, unit } from './random';

export interface Trade {
  readonly price: number;
  readonly time: number;
  /** Traded in this session up to now; null where none is counted. */
  readonly volume: number | null;
}

/** What is known about an instrument's price at one instant. */
export interface Quote {
  readonly moment: Moment;
  /** The regular session to which `moment.priced` belongs; null before the first price. */
  readonly market: Trade | null;
  readonly pre: Trade | null;
  readonly post: Trade | null;
  /** The ten-day average, and that part of it which is usual up to this time of day. */
  readonly averageVolume: number | null;
  readonly usualVolume: number | null;
}

/** The closes since an instrument was listed. */
export class Closes {
  constructor(
    readonly first: number,
    /** In the smallest units of the price. */
    readonly units: Int32Array,
    readonly scale: number,
  ) {}

  /** By the index of the day in the instrument's calendar; before the first, the first. */
  at(index: number) {
    return this.units[index > this.first ? index - this.first : 0] / this.scale;
  }
}

/** A session's course: its trades stand at fixed intervals, and between two nodes they only lead from one to the other. */
interface Course {
  readonly nodes: Float64Array;
  readonly span: Span;
  readonly lastTrade: number;
  readonly tradesPerNode: number;
}

/** The day on which instruments cost what their price model says. */
export const LEVEL_DAY = dayOf(2026, 6, 30);
/** How far walks are made beyond the last day that was asked for. */
const DAYS_AHEAD = 200;
const NODE_TIME = HOUR / 12;
/** Deviation of a year's common movement of all markets. */
const MARKET_VOLATILITY = 0.15;
const DAYS_A_YEAR = 252;
/** How much of a rate's distance from its level is left on the next day. */
const STAY = 0.994;

// Looked up once: tests reach built-in functions much more slowly than their own.
const { exp, log, round } = Math;

/** Walks are laid out here before they are kept. */
const scratch = new Float64Array(everyDay.days.length);

const isYield = ({ price }: Instrument) => price.kind === 'yield';

/** Turns back at both ends of a range what would leave it: cut off, prices would stand still there. */
const reflect = (value: number, low: number, high: number) => {
  const width = high - low;
  const distance = Math.abs(value - low) % (2 * width);
  return low + Math.min(distance, 2 * width - distance);
};

/** Share of a day's volume that is traded up to a point of the session: more at its ends. */
const volumeShare = (x: number) => 0.004 + 0.996 * (x + 0.12 * Math.sin(2 * Math.PI * x));

/**
 * One function of seed, instrument and instant gives every price. Closes come from a walk that is
 * made when it is first asked for; a day's trades run from the close before to that day's own.
 */
export class Prices {
  private readonly closes = new Map<string, Closes>();

  private readonly usualVolumes = new Map<string, number>();

  private readonly seeds = new Map<string, number>();

  private readonly lastCourses = new Map<string, { key: number; course: Course }>();

  private readonly movement: Float64Array;

  private room = new Int32Array(0);

  /** The day up to which walks are made. */
  private horizon = LEVEL_DAY + DAYS_AHEAD;

  constructor(private readonly seed: number) {
    this.movement = new Float64Array(workdays.days.length);
    const common = hashText('all markets', seed);
    const step = MARKET_VOLATILITY / Math.sqrt(DAYS_A_YEAR);
    let position = 0;
    for (let index = 0; index < this.movement.length; index += 1) {
      // Good and bad years even out, so that no seed shows a market in ruins.
      this.movement[index] = step * gauss(common, index) - 0.006 * position;
      position += this.movement[index];
    }
  }

  /** Call it before asking for an instant's prices: a later clock makes the walks anew, with the same values. */
  reach(now: number) {
    const day = Math.floor(now / DAY);
    if (day + 2 < this.horizon) return;
    this.horizon = day + DAYS_AHEAD;
    this.closes.clear();
    this.lastCourses.clear();
  }

  private seedOf(instrument: Instrument, purpose = '') {
    const text = instrument.ULX + purpose;
    let seed = this.seeds.get(text);
    if (seed === undefined) {
      seed = hashText(text, this.seed);
      this.seeds.set(text, seed);
    }
    return seed;
  }

  private round(instrument: Instrument, value: number) {
    const scale = 10 ** instrument.price.decimals;
    return round(value * scale) / scale;
  }

  /** Prices move in shares of themselves, yields in points. */
  private toPrice(instrument: Instrument, position: number) {
    return this.round(instrument, isYield(instrument) ? position : exp(position));
  }

  private toPosition(instrument: Instrument, price: number) {
    return isYield(instrument) ? price : log(price);
  }

  closesOf(instrument: Instrument): Closes {
    const found = this.closes.get(instrument.ULX);
    if (found) return found;
    const closes = this.createCloses(instrument);
    this.closes.set(instrument.ULX, closes);
    return closes;
  }

  /** Thousands of walks in a few large pieces: that is much cheaper than one piece for each. */
  private allocate(length: number) {
    if (this.room.length < length) this.room = new Int32Array(1 << 19);
    const part = this.room.subarray(0, length);
    this.room = this.room.subarray(length);
    return part;
  }

  private createCloses(instrument: Instrument) {
    const { price, schedule, listed } = instrument;
    const calendar = calendarOf(schedule);
    const first = listed === undefined ? 0 : calendar.indexAt(listed - 1) + 1;
    const length = calendar.indexAt(this.horizon) + 1;
    const closes = new Closes(first, this.allocate(length - first), 10 ** price.decimals);
    if (instrument.factors) this.combine(closes, instrument.factors);
    else if (isEquity(instrument) && instrument.primary) {
      this.combine(closes, [
        [instrument.primary, 1],
        [quotedPairs.USDCAD, 1],
      ]);
    } else if (price.kind === 'growth') this.wander(closes, instrument);
    else this.hover(closes, instrument);
    return closes;
  }

  private combine({ units, scale }: Closes, factors: NonNullable<Instrument['factors']>) {
    const parts = factors.map(([ULX, power]) => {
      const part = findInstrument(ULX) as Instrument;
      return [this.closesOf(part), power] as const;
    });
    for (let index = 0; index < units.length; index += 1) {
      let position = 0;
      for (const [closes, power] of parts) position += power * log(closes.at(index));
      units[index] = round(exp(position) * scale);
    }
  }

  /** A walk that may lead anywhere, laid so that it passes the instrument's level on its day. */
  private wander({ first, units, scale }: Closes, instrument: Instrument) {
    const { level, volatility, beta } = instrument.price;
    const { days, indexAt } = calendarOf(instrument.schedule);
    const levelIndex = indexAt(LEVEL_DAY);
    const start = Math.min(first, levelIndex);
    const end = Math.max(first + units.length, levelIndex + 1);
    // Only crypto trades on more days than those of the common movement, and takes no part in it.
    const share = days === workdays.days ? beta : 0;
    const step = volatility / Math.sqrt(DAYS_A_YEAR);
    const drift = (0.03 + 0.045 * beta + this.dailyMove(instrument) ** 2 * 126) / DAYS_A_YEAR;
    const { movement } = this;
    const next = gaussSequence(this.seedOf(instrument));
    let value = 1;
    for (let index = start; index < end; index += 1) {
      value *= 1 + drift + share * movement[index] + step * next();
      scratch[index] = value;
    }
    const factor = (level * scale) / scratch[levelIndex];
    const cheapest = Math.max(20, scale / 2);
    for (let index = 0; index < units.length; index += 1) {
      const price = scratch[first + index] * factor;
      units[index] = price < cheapest ? cheapest : price + 0.5;
    }
  }

  /** A walk that stays around the instrument's level. */
  private hover({ units, scale }: Closes, instrument: Instrument) {
    const { level, volatility, movement } = instrument.price;
    const isPoints = isYield(instrument);
    const start = this.toPosition(instrument, level);
    const step = volatility / Math.sqrt(DAYS_A_YEAR);
    const next = gaussSequence(movement ? hashText(movement, this.seed) : this.seedOf(instrument));
    // Two that share a movement still differ by a little of their own.
    const nextOwn = movement ? gaussSequence(this.seedOf(instrument)) : () => 0;
    let distance = 0;
    let ownDistance = 0;
    for (let index = 0; index < units.length; index += 1) {
      distance = distance * STAY + step * next();
      ownDistance = ownDistance * STAY + (step / 30) * nextOwn();
      const position = start + distance + ownDistance;
      // A yield of exactly 0 would have no changes in percent.
      units[index] = round((isPoints ? position : exp(position)) * scale) || 1;
    }
  }

  /** What a dollar cost in a currency at a day's close; null for a code without a rate. */
  dollarRate(code: string, index: number): number | null {
    if (code === 'USD') return 1;
    // Pence are pounds all the same.
    const pair = ratePairs.get(code === 'GBX' ? 'GBP' : code);
    if (!pair) return null;
    const close = this.closesOf(pair).at(index);
    const rate = pair.unit === 'USD' ? 1 / close : close;
    return code === 'GBX' ? 100 * rate : rate;
  }

  /** The time between two trades, in milliseconds. */
  intervalOf(instrument: Instrument) {
    // Pairs trade together, so that a cross equals the product of its pairs at any instant.
    if (instrument.exchange === 'FOREX') return 2000;
    // Large companies change hands all the time, small ones every now and then.
    const slowest = isEquity(instrument) ? Math.min(19000, 4e7 / instrument.size) : 4000;
    return 1000 + (mix(hashText(instrument.ULX), 1) % round(slowest));
  }

  /** The deviation of one day's change. */
  private dailyMove({ price }: Instrument) {
    const market = price.beta * MARKET_VOLATILITY;
    return Math.sqrt((price.volatility ** 2 + market ** 2) / DAYS_A_YEAR);
  }

  /** Where a regular session opens, how far it goes up and down, and where it closes. */
  private outline(instrument: Instrument, index: number) {
    const closes = this.closesOf(instrument);
    const seed = this.seedOf(instrument, 'session');
    const move = this.dailyMove(instrument);
    const close = this.toPosition(instrument, closes.at(index));
    const before = this.toPosition(instrument, closes.at(index - 1));
    // Where trading goes on without a break, a day opens at the price at which the last one closed.
    const hasBreak = instrument.schedule !== 'global' && instrument.schedule !== 'always';
    const gap = hasBreak ? 0.35 * (close - before) + 0.25 * move * gauss(seed, 4 * index) : 0;
    const open = before + gap;
    const high = Math.max(open, close) + 0.45 * move * Math.abs(gauss(seed, 4 * index + 1));
    const low = Math.min(open, close) - 0.45 * move * Math.abs(gauss(seed, 4 * index + 2));
    return { open, high, low, close, move, seed: mix(seed, 4 * index + 3) };
  }

  private courseOf(instrument: Instrument, index: number): Course {
    const last = this.lastCourses.get(instrument.ULX);
    if (last?.key === index) return last.course;
    const course = this.createCourse(instrument, index);
    this.lastCourses.set(instrument.ULX, { key: index, course });
    return course;
  }

  private createCourse(instrument: Instrument, index: number): Course {
    const day = calendarOf(instrument.schedule).days[index];
    const span = spanOf(instrument.schedule, day, 'market');
    const interval = this.intervalOf(instrument);
    const lastTrade = Math.ceil((span[1] - span[0]) / interval);
    const tradesPerNode = Math.max(1, round(NODE_TIME / interval));
    const count = Math.ceil(lastTrade / tradesPerNode);
    const nodes = new Float64Array(count + 1);
    const course = { nodes, span, lastTrade, tradesPerNode };

    if (instrument.factors) {
      for (const [ULX, power] of instrument.factors) {
        const part = this.courseOf(findInstrument(ULX) as Instrument, index);
        for (let node = 0; node <= count; node += 1) nodes[node] += power * part.nodes[node];
      }
      return course;
    }

    const { open, high, low, close, move, seed } = this.outline(instrument, index);
    // The day's extremes stand somewhere in it; the rest wanders between the four points.
    const first = 1 + (mix(seed, -1) % (count - 2));
    const second = 1 + ((first + (mix(seed, -2) % (count - 3))) % (count - 1));
    const isHighFirst = (mix(seed, -3) & 1) === 0;
    const turns = [
      { node: 0, position: open },
      { node: first, position: isHighFirst ? high : low },
      { node: second, position: isHighFirst ? low : high },
      { node: count, position: close },
    ].sort((a, b) => a.node - b.node);
    for (let turn = 0; turn < 3; turn += 1) {
      const [from, to] = [turns[turn], turns[turn + 1]];
      nodes[from.node] = from.position;
      for (let node = from.node + 1; node < to.node; node += 1) {
        const share = (node - from.node) / (to.node - from.node);
        const straight = from.position + share * (to.position - from.position);
        const before = nodes[node - 1];
        const step = reflect(straight + 0.11 * move * gauss(seed, node), low, high) - before;
        // Between two nodes of one price all trades would have it too, for minutes.
        const length = Math.max(0.05 * move, Math.abs(step));
        nodes[node] = reflect(before + (step < 0 ? -length : length), low, high);
      }
    }
    nodes[count] = close;
    return course;
  }

  /** How far a trade has got from one node to the next: 0 to 1, with some to and fro. */
  private progress(instrument: Instrument, trade: number, place: number, length: number) {
    const share = place / length;
    if (place === 0 || place === length) return share;
    // The same for all pairs, or a cross would differ from the product of its pairs.
    const seed = instrument.exchange === 'FOREX' ? this.seed : this.seedOf(instrument, 'trades');
    return reflect(share + 0.7 * (unit(seed, trade) - 0.5), 0, 1);
  }

  private positionAt(instrument: Instrument, course: Course, trade: number) {
    const { nodes, tradesPerNode, lastTrade } = course;
    const node = Math.min(Math.floor(trade / tradesPerNode), nodes.length - 2);
    const place = trade - node * tradesPerNode;
    const length = Math.min(tradesPerNode, lastTrade - node * tradesPerNode);
    const progress = this.progress(instrument, trade, place, length);
    return { node, place, length, progress, from: nodes[node], to: nodes[node + 1] };
  }

  private tradeNumber({ span, lastTrade }: Course, instrument: Instrument, now: number) {
    if (now >= span[1]) return lastTrade;
    return Math.max(0, Math.floor((now - span[0]) / this.intervalOf(instrument)));
  }

  /** The last regular trade of a day up to an instant. */
  marketTrade(instrument: Instrument, index: number, now: number): Trade {
    const course = this.courseOf(instrument, index);
    const trade = this.tradeNumber(course, instrument, now);
    const { from, to, progress } = this.positionAt(instrument, course, trade);
    const { span } = course;
    const time = Math.min(span[1], span[0] + trade * this.intervalOf(instrument));
    const share = volumeShare((time - span[0]) / (span[1] - span[0]));
    const volume = this.volumeOf(instrument, index);
    return {
      price: this.toPrice(instrument, from + progress * (to - from)),
      time,
      volume: volume && round(share * volume),
    };
  }

  /** The lowest and the highest price of a day's regular trades up to an instant. */
  extremesOf(instrument: Instrument, index: number, now = Infinity) {
    if (instrument.schedule === 'daily') {
      const close = this.closesOf(instrument).at(index);
      return { low: close, high: close };
    }
    if (!instrument.factors && now === Infinity) {
      const { high, low } = this.outline(instrument, index);
      return { low: this.toPrice(instrument, low), high: this.toPrice(instrument, high) };
    }
    const course = this.courseOf(instrument, index);
    const trade = this.tradeNumber(course, instrument, now);
    const { node, place, length, from, to } = this.positionAt(instrument, course, trade);
    let low = Infinity;
    let high = -Infinity;
    const add = (position: number) => {
      low = Math.min(low, position);
      high = Math.max(high, position);
    };
    for (let passed = 0; passed <= node; passed += 1) add(course.nodes[passed]);
    for (let step = 1; step <= place; step += 1) {
      add(from + this.progress(instrument, trade - place + step, step, length) * (to - from));
    }
    return { low: this.toPrice(instrument, low), high: this.toPrice(instrument, high) };
  }

  openOf(instrument: Instrument, index: number) {
    if (instrument.schedule === 'daily') return this.closesOf(instrument).at(index);
    return this.toPrice(instrument, this.courseOf(instrument, index).nodes[0]);
  }

  /** Where the trades after a session have led in the evening. */
  private eveningPosition(instrument: Instrument, index: number) {
    const { close, move, seed } = this.outline(instrument, index);
    return close + 0.12 * move * gauss(seed, -4);
  }

  /** The last trade before or after the regular session, if there was one yet. */
  private extendedTrade(instrument: Instrument, index: number, period: Period, now: number) {
    const span = spanOf(instrument.schedule, workdays.days[index], period);
    const interval = this.intervalOf(instrument);
    const lastTrade = Math.ceil((span[1] - span[0]) / interval) - 1;
    const trade = Math.min(lastTrade, Math.floor((now - span[0]) / interval));
    // The first trade at four o'clock in the afternoon is still the regular session's last.
    if (trade < (period === 'post' ? 1 : 0)) return null;
    const { open, close, move, seed } = this.outline(instrument, index);
    const isPre = period === 'pre';
    const from = isPre ? this.eveningPosition(instrument, index - 1) : close;
    const to = isPre ? open : this.eveningPosition(instrument, index);
    const share = trade / lastTrade;
    const noise =
      0.3 * share * (1 - share) * move * gauss(seed, (isPre ? -10 : -60) - Math.floor(share * 40));
    const flicker = 0.02 * move * share * (1 - share) * gauss(mix(seed, -5), trade);
    const volume = this.volumeOf(instrument, index);
    return {
      price: this.toPrice(instrument, from + share * (to - from) + noise + flicker),
      time: span[0] + trade * interval,
      volume:
        volume && round((0.001 + 0.02 * share) * volume * between(0.5, 1.5, seed, isPre ? -6 : -7)),
    };
  }

  /** A day's regular volume; null where none is counted. */
  private volumeOf(instrument: Instrument, index: number) {
    let usual = this.usualVolumes.get(instrument.ULX);
    if (usual === undefined) {
      usual = usualVolume(instrument);
      this.usualVolumes.set(instrument.ULX, usual);
    }
    if (!usual) return null;
    return round(usual * exp(0.28 * gauss(this.seedOf(instrument, 'volume'), index)));
  }

  private averageVolume(instrument: Instrument, before: number) {
    let total = 0;
    for (let back = 1; back <= 10; back += 1) {
      total += this.volumeOf(instrument, before - back) ?? 0;
    }
    return round(total / 10) || null;
  }

  /** The index of the day on which an instrument was listed. */
  firstOf(instrument: Instrument, today: number) {
    return instrument.listedAgo === undefined
      ? this.closesOf(instrument).first
      : calendarOf(instrument.schedule).indexAt(today - instrument.listedAgo);
  }

  quoteAt(instrument: Instrument, moment: Moment): Quote {
    const { now, day, priced, period } = moment;
    const none = { moment, market: null, pre: null, post: null };
    if (instrument.unpriced || priced < this.firstOf(instrument, localTime(now).day)) {
      return { ...none, averageVolume: null, usualVolume: null };
    }
    const averageVolume = this.averageVolume(instrument, priced);
    if (instrument.schedule === 'daily') {
      const time = spanOf('listed', moment.calendar.days[priced], 'market')[1];
      const price = this.closesOf(instrument).at(priced);
      const market = { price, time, volume: this.volumeOf(instrument, priced) };
      return { ...none, market, averageVolume, usualVolume: averageVolume };
    }
    const market = this.marketTrade(instrument, priced, now);
    const isExtended = instrument.schedule === 'listed';
    const [start, end] = this.courseOf(instrument, priced).span;
    const share = volumeShare((market.time - start) / (end - start));
    return {
      moment,
      market,
      pre: isExtended ? this.extendedTrade(instrument, day, 'pre', now) : null,
      post:
        isExtended && period === 'post' ? this.extendedTrade(instrument, day, 'post', now) : null,
      averageVolume,
      usualVolume: averageVolume && round(share * averageVolume),
    };
  }

  /** The time of the last trade of any session up to an instant; 0 for one that is not live. */
  lastTradeTime(instrument: Instrument, now: number) {
    if (instrument.schedule === 'daily') return 0;
    const moment = momentOf(instrument.schedule, now);
    const day = moment.calendar.days[moment.day];
    // Only listed securities trade outside the regular session.
    const period = (instrument.schedule === 'listed' && moment.period) || 'market';
    const [start, end] = spanOf(instrument.schedule, day, period);
    const interval = this.intervalOf(instrument);
    if (period === 'market') {
      return now >= end ? end : start + Math.floor((now - start) / interval) * interval;
    }
    const last = Math.ceil((end - start) / interval) - 1;
    return start + Math.min(last, Math.floor((now - start) / interval)) * interval;
  }
}

const hiddenPair = (code: string, level: number): Instrument => ({
  ULX: `rate-${code}`,
  ticker: `USD${code}`,
  identifier: `USD${code}:CUR`,
  name: `US Dollar / ${code}`,
  category: 'Forex',
  exchange: 'FOREX',
  unit: code,
  schedule: 'global',
  price: {
    kind: 'rate',
    level,
    volatility: 0.06,
    beta: 0,
    decimals: Math.max(0, 6 - Math.floor(Math.log10(level))),
  },
});

/** Shares or contracts traded on a usual day. */
const usualVolume = (instrument: Instrument) => {
  const seed = hashText(instrument.ULX);
  if (isEquity(instrument)) {
    const dollars = instrument.price.level / (unitsPerDollar[instrument.unit ?? ''] ?? 1);
    return (instrument.size * 1e6 * between(0.003, 0.009, seed, 2)) / dollars;
  }
  switch (instrument.category) {
    case 'ETF':
      return exp(between(12, 17, seed, 2));
    case 'Futures':
      return exp(between(9, 13, seed, 2));
    case 'Closed-End Funds':
    case 'Preferred Security':
    case 'Warrants':
      return exp(between(9, 12, seed, 2));
    default:
      return 0;
  }
};

/** The pair that gives a currency's rate: a quoted one, or one that exists for this alone. */
const ratePairs = new Map(
  Object.entries(unitsPerDollar)
    .filter(([code]) => !['USD', 'GBX', 'BTC'].includes(code))
    .map(([code, level]): [string, Instrument] => {
      const names = [`USD${code}`, `${code}USD`] as QuotedPair[];
      const quoted = names.map(name => findInstrument(quotedPairs[name])).find(Boolean);
      return [code, quoted ?? hiddenPair(code, level)];
    }),
);
