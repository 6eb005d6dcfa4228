import {
  addMonths,
  type Calendar,
  DAY,
  dayFromText,
  dayOf,
  spanOf,
  startOf,
  textFromDay,
} from './calendar';
import { tidy } from './companies';
import {
  exponentialAverage,
  relativeStrength,
  simpleAverage,
  type Statistics,
  statistics,
  volatility,
} from './indicators';
import { findInstrument, type Instrument, isEquity } from './instruments';
import type { KeyDefinition, KeyTable, Question } from './keyTypes';
import type { DatedValue, Market, View } from './market';
import type { Trade } from './prices';

const isMutualFund = ({ instrument }: View) => instrument.category === 'Mutual Funds';

/** The date that goes with an instrument's last prices: an instant for those that are live. */
const dateOf = (view: View, trade: Trade) => {
  if (view.instrument.schedule !== 'daily') return trade.time;
  return fundDate(view, textFromDay(view.moment.calendar.days[view.moment.priced]));
};

const fundDate = (view: View, day: string) => (isMutualFund(view) ? `${day}T00:00:00.000Z` : day);

const priceOf = (view: View, trade: Trade | null): DatedValue | null =>
  trade && { value: trade.price, date: dateOf(view, trade) };

const live = (value: KeyDefinition['value']): KeyDefinition => ({ value, isLive: true });

const isAdjusted = (params: { priceFormat?: string }) => params.priceFormat === 'adj';

const base: KeyDefinition = live((view, params, { market }) => {
  const close = market.baseOf(view, isAdjusted(params));
  return close && { ...close, date: fundDate(view, String(close.date)) };
});

/* Closes at the start of a time frame. */

const DAYS_BACK: Record<string, number> = { '1d': 1, '3d': 3, '5d': 5 };
const MONTHS_BACK: Record<string, number> = {
  '1m': 1,
  '3m': 3,
  '6m': 6,
  '1y': 12,
  '3y': 36,
  '5y': 60,
  '10y': 120,
};

/** The index of the close from which a frame counts that ends on a day. */
export const frameIndex = ({ days, indexAt }: Calendar, frame: string, from: number) => {
  if (frame in DAYS_BACK) return from - DAYS_BACK[frame];
  if (frame === '1w') return indexAt(days[from] - 7);
  if (frame in MONTHS_BACK) return indexAt(addMonths(days[from], -MONTHS_BACK[frame]));
  return indexAt(startOf(frame, days[from]) - 1);
};

const closeOn = (isHistorical: boolean, startOf: (view: View, from: number) => number) => ({
  value: ((view, params, { market }) => {
    const { priced, finished } = view.moment;
    const index = startOf(view, isHistorical ? finished : priced);
    return market.closeAt(view, index, isAdjusted(params));
  }) satisfies KeyDefinition['value'],
});

const frames = [...Object.keys(DAYS_BACK), '1w', ...Object.keys(MONTHS_BACK), 'mtd', 'qtd', 'ytd'];

const frameKeys = (): KeyTable => {
  const entries = frames.flatMap(frame => {
    const key = frame === '1d' ? 'p_1d' : `p_c${frame}`;
    const start = ({ moment }: View, from: number) => frameIndex(moment.calendar, frame, from);
    return [
      [key, frame === '1d' ? base : closeOn(false, start)],
      [`${key}_h`, closeOn(true, start)],
      [`${key}_pre`, closeOn(true, start)],
    ] as const;
  });
  const years = Array.from({ length: 21 }, (_, place) => 2000 + place).map(
    year =>
      [
        `p_c${year}ye`,
        closeOn(false, ({ moment }) => moment.calendar.indexAt(dayOf(year, 12, 31))),
      ] as const,
  );
  return Object.fromEntries([...entries, ...years]);
};

/* Extremes. */

interface Extreme {
  low: DatedValue;
  high: DatedValue;
}

const WEEKS_52 = 364;

/** What a market has computed for the day and would compute again for every request. */
class DayCache<T> {
  private readonly values = new WeakMap<Market, Map<string, { stamp: string; value: T }>>();

  get(market: Market, name: string, { moment, first }: View, compute: () => T): T {
    let byName = this.values.get(market);
    if (!byName) this.values.set(market, (byName = new Map()));
    const stamp = `${first} ${moment.priced} ${moment.finished}`;
    const found = byName.get(name);
    if (found?.stamp === stamp) return found.value;
    const value = compute();
    byName.set(name, { stamp, value });
    return value;
  }
}

const finishedExtremes = new DayCache<Extreme | null>();

/** Over the days before that of the last price. */
const pastExtremes = (view: View, market: Market, isAdjusted: boolean) =>
  finishedExtremes.get(market, view.instrument.ULX + isAdjusted, view, () => {
    const { instrument, moment, first } = view;
    const { calendar, priced } = moment;
    const start = Math.max(first, calendar.indexAt(calendar.days[priced] - WEEKS_52));
    let result: Extreme | null = null;
    for (let index = start; index < priced; index += 1) {
      const day = market.prices.extremesOf(instrument, index);
      const factor = isAdjusted ? market.adjustment(instrument, index, priced) : 1;
      const date = textFromDay(calendar.days[index]);
      const low = { value: tidy(day.low * factor), date };
      const high = { value: tidy(day.high * factor), date };
      result = {
        low: result && result.low.value < low.value ? result.low : low,
        high: result && result.high.value > high.value ? result.high : high,
      };
    }
    return result;
  });

const dayExtremes = (view: View, { prices }: Market): Extreme | null => {
  const { instrument, moment, quote } = view;
  if (!quote.market) return null;
  const { price } = quote.market;
  const { low, high } = prices.extremesOf(instrument, moment.priced, moment.now);
  const date = textFromDay(moment.calendar.days[moment.priced]);
  return {
    low: { value: Math.min(low, price), date },
    high: { value: Math.max(high, price), date },
  };
};

const yearExtremes = (view: View, market: Market, isAdjusted: boolean): Extreme | null => {
  const today = dayExtremes(view, market);
  const past = today && pastExtremes(view, market, isAdjusted);
  if (!past) return today;
  return {
    low: past.low.value < today.low.value ? past.low : today.low,
    high: past.high.value > today.high.value ? past.high : today.high,
  };
};

const extreme = (name: keyof Extreme) =>
  live(
    (view, params, { market }) => yearExtremes(view, market, isAdjusted(params))?.[name] ?? null,
  );

const dayExtreme = (name: keyof Extreme) =>
  live((view, _, { market }) => dayExtremes(view, market)?.[name] ?? null);

/* Series. */

const FIVE_YEARS = 60;

const seriesStart = ({ moment, first }: View) => {
  const { days, indexAt } = moment.calendar;
  return Math.max(first, indexAt(addMonths(days[moment.finished], -FIVE_YEARS)) + 1);
};

/** Five years of finished sessions, newest first. */
const closeSeries: KeyDefinition = {
  value: (view, params, { market }) => {
    const { instrument, moment } = view;
    const start = seriesStart(view);
    if (instrument.unpriced || start > moment.finished) return null;
    const closes = market.prices.closesOf(instrument);
    const factors = isAdjusted(params) ? market.adjustments(view, start) : null;
    const points: string[] = [];
    for (let index = moment.finished; index >= start; index -= 1) {
      const close = closes.at(index);
      const value = factors ? tidy(close * factors[index - start]) : close;
      points.push(`{"value":${value},"date":"${textFromDay(moment.calendar.days[index])}"}`);
    }
    return Buffer.from(`[${points.join(',')}]`);
  },
};

const lastCloses = new DayCache<Float64Array>();

/** The same closes as numbers, oldest first. */
const closesOf = (view: View, market: Market) =>
  lastCloses.get(market, view.instrument.ULX, view, () => {
    const start = seriesStart(view);
    const length = Math.max(0, view.moment.finished - start + 1);
    const closes = market.prices.closesOf(view.instrument);
    return Float64Array.from({ length }, (_, place) => closes.at(start + place));
  });

/** Computed over finished sessions and dated by the last of them. */
const indicator = (
  compute: (closes: Float64Array) => number | null | { value: number; _meta: object },
): KeyDefinition => ({
  value: (view, _, { market }) => {
    if (view.instrument.unpriced) return null;
    const result = compute(closesOf(view, market));
    if (result === null) return null;
    const date = textFromDay(view.moment.calendar.days[view.moment.finished]);
    if (typeof result === 'number') return { value: tidy(result), date };
    return { ...result, value: tidy(result.value), date };
  },
});

const AVERAGES = [5, 8, 10, 20, 21, 50, 100, 150, 200, 250, 300];

const indicatorKeys = (): KeyTable => ({
  v_1m: indicator(closes => volatility(closes, 21)),
  v_3m: indicator(closes => volatility(closes, 63)),
  v_6m: indicator(closes => volatility(closes, 126)),
  v_1y: indicator(closes => volatility(closes, 252)),
  ...Object.fromEntries(
    AVERAGES.flatMap(period => [
      [
        `sma_${period}d`,
        indicator(closes => {
          const average = simpleAverage(closes, period);
          return average && { value: average.value, _meta: { total: tidy(average.total) } };
        }),
      ],
      [`ema_${period}d`, indicator(closes => exponentialAverage(closes, period))],
    ]),
  ),
  ...Object.fromEntries(
    [10, 14].map(period => [
      `rsi_${period}d`,
      indicator(closes => {
        const strength = relativeStrength(closes, period);
        if (!strength) return null;
        const { value, ..._meta } = strength;
        return { value, _meta };
      }),
    ]),
  ),
});

/* Return and risk against the S&P 500. */

const MARKET_INDEX = 'id-5rg2y9';

const measures = new DayCache<Statistics | null>();

const measure = (view: View, market: Market, days = Infinity) =>
  measures.get(market, `${view.instrument.ULX} ${days}`, view, () => {
    const index = findInstrument(MARKET_INDEX) as Instrument;
    const { calendar, finished } = view.moment;
    const all = closesOf(view, market);
    const closes = all.subarray(Math.max(0, all.length - days - 1));
    const marketCloses = market.prices.closesOf(index);
    const indexView = market.viewOf(index, view.moment.now);
    const start = finished - closes.length + 1;
    const others = Float64Array.from(closes, (_, place) =>
      marketCloses.at(indexView.moment.calendar.indexAt(calendar.days[start + place])),
    );
    return statistics(closes, others);
  });

/** Return that is had without any risk, in percent a year. */
const SAFE = 3;
/** What the market itself has come to; the same measures with "_bm" give it for comparison. */
const benchmarkView = (view: View, { market }: Question) =>
  market.viewOf(findInstrument(MARKET_INDEX) as Instrument, view.moment.now);

const riskMeasures: Record<string, (own: Statistics, index: Statistics) => number> = {
  beta_all: own => own.beta,
  stddev_ann_all: own => own.deviation,
  ds_dev_ann: own => own.downside,
  max_draw: own => own.drawdown,
  sharpe: own => (own.growth - SAFE) / own.deviation,
  sortino: own => (own.growth - SAFE) / own.downside,
  treynor_1pct: own => (own.growth - SAFE) / own.beta,
  skewness: own => own.skewness,
  posmon: own => own.positiveMonths,
  ann_ex_ret: own => own.growth - SAFE,
  mkt_corr: own => own.correlation,
  alpha_all: (own, index) => own.growth - SAFE - own.beta * (index.growth - SAFE),
  r2: own => 100 * own.correlation ** 2,
  calmar: own => own.growth / Math.abs(own.drawdown),
  act_ret: (own, index) => own.growth - index.growth,
  track_err: own => own.trackingError,
  info: (own, index) => (own.growth - index.growth) / own.trackingError,
  kurtosis_ex: own => own.kurtosis,
  up_cap_pct: own => own.upCapture,
  down_cap_pct: own => own.downCapture,
  overcap: own => own.upCapture / own.downCapture,
  AllCAGR_adj: own => own.growth,
};

const BENCHMARK_MEASURES = [
  'AllCAGR_adj',
  'ann_ex_ret',
  'stddev_ann_all',
  'ds_dev_ann',
  'max_draw',
  'mkt_corr',
  'sharpe',
  'sortino',
  'calmar',
  'skewness',
  'kurtosis_ex',
  'posmon',
];

const risk = (name: string, isBenchmark = false): KeyDefinition => ({
  value: (view, _, question) => {
    if (view.instrument.unpriced) return null;
    const index = benchmarkView(view, question);
    const own = measure(isBenchmark ? index : view, question.market);
    const other = measure(index, question.market);
    const value = own && other && riskMeasures[name](own, other);
    if (value === null || !Number.isFinite(value)) return null;
    const { calendar, finished } = view.moment;
    return { value: tidy(value), date: textFromDay(calendar.days[finished]) };
  },
});

/** These two are read as bare numbers. */
const beta = (days: number): KeyDefinition => ({
  value: (view, _, { market }) => {
    const found = view.instrument.unpriced ? null : measure(view, market, days);
    return found && tidy(found.beta);
  },
});

const number = (read: (view: View) => number | null | undefined) =>
  live(view => read(view) ?? null);

export const priceKeys: KeyTable = {
  p_l: live(view => priceOf(view, view.quote.market)),
  p_l_curr: live((view, _, { convert, currency }) => {
    const { instrument } = view;
    const price = priceOf(view, view.quote.market);
    const own = isEquity(instrument) ? instrument.currency : undefined;
    return price && { ...price, value: convert(price.value, instrument.unit, currency ?? own) };
  }),
  p_b: base,
  p_lupd: number(view => view.quote.market?.time),
  pre_p: live(view => priceOf(view, view.quote.pre)),
  post_p: live(view => priceOf(view, view.quote.post)),
  vol: number(view => view.quote.market?.volume),
  pre_vol: number(view => view.quote.pre?.volume),
  post_vol: number(view => view.quote.post?.volume),
  avol: number(view => view.quote.usualVolume),
  avol_10d: number(view => view.quote.averageVolume),
  pre_avol: number(view => view.quote.averageVolume && Math.round(view.quote.averageVolume / 90)),
  post_avol: number(view => view.quote.averageVolume && Math.round(view.quote.averageVolume / 90)),
  mar_state: live(view => view.moment.period),
  p_o: {
    value: ({ instrument, moment, quote }, _, { market }) =>
      quote.market && {
        value: market.prices.openOf(instrument, moment.priced),
        date: textFromDay(moment.calendar.days[moment.priced]),
      },
  },
  p_min_1d: dayExtreme('low'),
  p_max_1d: dayExtreme('high'),
  low_52w: extreme('low'),
  high_52w: extreme('high'),
  low_52w_raw: extreme('low'),
  high_52w_raw: extreme('high'),
  pe_52w: live((view, params, { market }) => {
    const range = yearExtremes(view, market, isAdjusted(params));
    if (!range || !view.quote.market) return null;
    const { calendar, priced } = view.moment;
    const start = calendar.indexAt(calendar.days[priced] - WEEKS_52);
    const open = market.closeAt(view, Math.max(view.first, start), isAdjusted(params));
    return {
      open: open?.value ?? null,
      high: range.high.value,
      low: range.low.value,
      close: view.quote.market.price,
    };
  }),
  p_l_h: closeOn(true, (_, from) => from),
  p_b_h: closeOn(true, (_, from) => from - 1),
  p_call: closeOn(false, view => view.first),
  p_c_custom: {
    value: (view, params, { market }) => {
      const day = dayFromText(params.date ?? '');
      if (Number.isNaN(day)) return null;
      const index = Math.min(view.moment.finished, view.moment.calendar.indexAt(day));
      return market.closeAt(view, index, isAdjusted(params));
    },
  },
  ...frameKeys(),
  p_crd: closeSeries,
  p_close_range: closeSeries,
  p_close_range_h: closeSeries,
  p_live: {
    isLive: true,
    value: ({ instrument, moment }, _, { market }) => {
      const [start] = spanOf(instrument.schedule, moment.calendar.days[moment.priced], 'market');
      return market
        .path(instrument.ULX, start, Math.min(moment.now, start + DAY))
        .map(({ time, value }) => ({ value, date: time }));
    },
  },
  ...indicatorKeys(),
  fv_1y: {
    value: (view, _, { market }) => {
      const value = volatility(closesOf(view, market), 252);
      return value && tidy(value);
    },
  },
  fpe_52w: {
    value: (view, _, { market }) => {
      const found = view.instrument.unpriced ? null : measure(view, market, 252);
      if (!found) return [];
      return [
        { name: 'Market', value: tidy(found.beta) },
        { name: 'Own', value: tidy(found.trackingError) },
      ];
    },
  },
  beta_1y: beta(252),
  beta_2y: beta(504),
  ...Object.fromEntries(Object.keys(riskMeasures).map(name => [name, risk(name)])),
  ...Object.fromEntries(BENCHMARK_MEASURES.map(name => [`${name}_bm`, risk(name, true)])),
};
