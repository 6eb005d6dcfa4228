/*
 * Checks a simulated market for consistency: answers to keys must agree with each other, with live
 * records and with the calculations of the app under src. Calls to `open` tie a seed and a
 * hand-set clock to a market and its answers, and `ask` brings the answers back as parsed JSON.
 * The table of rules runs against three seeded markets at six moments, and the tests after it pin
 * down single behaviours. Some of those share the first market, whose clock stays where it was
 * last set; others open their own, because what was asked earlier could change the result.
 */
import {
  calculateEMA,
  calculateRSI,
  calculateRSIWithPrev,
  calculateSMA,
} from '../../src/data/engine/indicators';
import {
  getAdjDataKeyItem,
  getDataPeriodKeyItem,
  getDataRPeriodKeyItem,
  type KeyRequestDTO,
  KeyRequestPeriod,
  type KeyRequestRelativePeriod,
} from '../../src/data/engine/keyRequests';
import {
  getUlmDataKeyRequestDTOs,
  getUlmDataKeyResourcesAPIKeyDTOs,
  type UlmDataKeyResource,
  UniqEtfContextKey,
} from '../../src/data/engine/keyResources';
import { createKeyResourceValue } from '../../src/data/engine/keyResourceValues';
import { formatWSULXDataItem } from '../../src/data/engine/wireFormats';
import { apiKeyResources, apiKeyResourcesMap } from '../../src/data/registry/apiKeyResources';
import { screenKeys } from '../../src/data/registry/testing/screenKeys';
import { newYork } from './calendar';
import { equities, findInstrument, type Instrument, instruments } from './instruments';
import { KeyAnswers } from './keys';
import { Market } from './market';

/**
 * `date` is either a day as text, which sorts and compares as text, or an instant in milliseconds;
 * `dayOf` turns both into a day.
 */
interface Dated {
  value: number;
  date: string | number;
  label?: string;
  _meta: Record<string, number | string>;
}
// Answers are read as the JSON that they are.
type Answer = Record<string, any>;

/**
 * Days with hours in New York: 8 lies before the regular session of 9:30 to 16:00, 11 within it
 * and 21 after it. 2026-03-10 is a Tuesday and 2026-03-15 a Sunday, so the rules must also hold
 * when the last session is days old.
 */
const MOMENTS: [string, number][] = [
  ['2026-03-10', 8],
  ['2026-03-10', 11],
  ['2026-03-10', 21],
  ['2026-03-15', 8],
  ['2026-03-15', 11],
  ['2026-03-15', 21],
];

/**
 * The clock starts at zero, so a test that depends on a moment has to call `clock.set` before it
 * asks. Market and answers read the same clock object, so one call moves both.
 */
const open = (seed: number) => {
  // Stands still, so that all answers are of one instant.
  let now = 0;
  const clock = { now: () => now, set: (time = 0) => (now = time) };
  const market = new Market(seed, clock);
  const answers = new KeyAnswers(market);
  // Plain keys become requests, so 'p_l' is sent as { key: 'p_l' }, while ready-made requests keep
  // their alias. The answer comes in pieces that form valid JSON only when joined. Parsing it
  // means that the rules see what a client would: NaN arrives as null, and undefined fields are
  // gone.
  const ask = (ULX: string, keys: (string | KeyRequestDTO)[], currency?: string): Answer => {
    const requests = keys.map(key => (typeof key === 'string' ? { key } : key));
    return JSON.parse(answers.answer([ULX], requests, answers.question(currency)).join(''))[ULX];
  };
  // Passes the live record through the app's own formatter, so that a rule compares named fields
  // and a change to the record's order shows up here.
  const record = (ULX: string) =>
    formatWSULXDataItem(market.recordOf(market.viewOf(findInstrument(ULX) as Instrument)));
  return { clock, market, answers, ask, record };
};
type Open = ReturnType<typeof open>;

/**
 * Answers stand under the alias that these helpers give a request, not under the bare key:
 * `adj('p_b')` is read as p_b_adj, `ltm('f_eps')` as f_eps-LTM and `relative(key, 'fy0')` as the
 * key followed by _rp_fy0.
 */
const adj = getAdjDataKeyItem;
const ltm = (key: string) => getDataPeriodKeyItem(key, KeyRequestPeriod.LTM);
const annual = (key: string) => getDataPeriodKeyItem(key, KeyRequestPeriod.ANNUAL);
const quarter = (key: string) => getDataPeriodKeyItem(key, KeyRequestPeriod.QUARTERLY);
const relative = (key: string, period: string) =>
  getDataRPeriodKeyItem(key, period as KeyRequestRelativePeriod);

/** Equal but for rounding. */
const near = (actual: number, expected: number) =>
  expect(Math.abs(actual - expected)).toBeLessThanOrEqual(1e-5 * Math.abs(expected) + 1e-6);

/**
 * Instants are read in New York time, since 01:00 UTC on 2026-03-11 is still 2026-03-10 there. The
 * 'sv' locale writes year, month and day in ISO order, which makes the result comparable with the
 * text dates of closes.
 */
const dayOf = (date: string | number) =>
  typeof date === 'number'
    ? new Date(date).toLocaleDateString('sv', { timeZone: 'America/New_York' })
    : date.slice(0, 10);

const cases = ['eq-usfull', 'eq-nocovr', 'eq-nobuys', 'eq-newipo', 'eq-losses', 'eq-nodivs'];
/**
 * The numbers are positions in `equities`, so a change to the order of that list changes which
 * companies the rules cover.
 */
const companies = [
  ...cases,
  'eq-second',
  'eq-eodeod',
  ...[9, 77, 500, 1999, 3100].map(at => equities[at].ULX),
];
/**
 * Takes the first company priced in each currency. The cast hides a currency that no company has,
 * which would put undefined in the list.
 */
const foreign = ['EUR', 'GBP', 'JPY'].map(
  code => equities.find(({ currency }) => currency === code)?.ULX as string,
);
const funds = ['et-uslive', 'et-eulist', 'et-gpvivq', 'et-9vkyni', 'et-5lxlgf'];
const others = [
  'id-5rg2y9',
  'ft-gt3aj0',
  'fx-os2dsy',
  'fx-p2pwmy',
  'fx-yom8ay',
  'bn-skozdo',
  'mf-equity',
  'ec-spread',
];
const priced = [...companies, ...funds, ...others];

/**
 * A check reports failure by throwing, as `expect` does, and relies on the caller to have set the
 * clock. The name ends up in the error message, so it should read as a sentence about the market.
 */
type Rule = [name: string, ULXs: string[], check: (market: Open, ULX: string) => void];

const rules: Rule[] = [
  [
    'says the same in answers and live quotes',
    priced.filter(ULX => findInstrument(ULX)?.schedule !== 'daily'),
    ({ ask, record }, ULX) => {
      const answer = ask(ULX, ['p_l', 'pre_p', 'post_p', 'vol', 'avol', 'mar_state', adj('p_b')]);
      const live = record(ULX);
      // A live record carries two bases. In the 'pre' period p_b matches the one with "Before" in
      // its name, and in other periods the plain one.
      const base =
        live.period === 'pre'
          ? { value: live.basePriceBefore, date: live.baseDateBefore }
          : { value: live.basePrice, date: live.baseDate };
      // A price that has no date has not been traded, and the answer tells it as null rather than
      // as an object with empty fields.
      const price = (value: unknown, date: unknown) => (date ? { value, date } : null);
      expect(answer).toEqual({
        p_l: price(live.marketPrice, live.marketTime),
        pre_p: price(live.prePrice, live.preTime),
        post_p: price(live.postPrice, live.postTime),
        vol: Number.isFinite(live.marketVolume) ? live.marketVolume : null,
        avol: live.avgVolume,
        mar_state: live.period,
        p_b_adj: base,
      });
    },
  ],
  [
    'keeps prices between their extremes and takes closes from one history',
    priced,
    ({ ask }, ULX) => {
      const frames = ['1w', '1m', '3m', '6m', '1y', '3y', 'mtd', 'qtd', 'ytd'].map(
        frame => `p_c${frame}`,
      );
      const keys = [
        'p_l',
        'p_b',
        'p_1d',
        'p_c5d',
        'p_min_1d',
        'p_max_1d',
        'low_52w',
        'high_52w',
        'pe_52w',
      ];
      // One request for all keys, so that the comparisons below are within a single answer.
      const answer = ask(ULX, [...keys, ...frames, 'p_crd', 'p_l_h', 'p_b_h', 'p_call']);
      const { p_l: last, p_crd: series, pe_52w: range } = answer;
      expect(answer.p_min_1d.value).toBeLessThanOrEqual(last.value);
      expect(answer.p_max_1d.value).toBeGreaterThanOrEqual(last.value);
      // Instruments on the daily schedule have one price a day, so both extremes must be that
      // price.
      if (findInstrument(ULX)?.schedule === 'daily') {
        expect([answer.p_min_1d.value, answer.p_max_1d.value]).toEqual([last.value, last.value]);
      }
      // 52 weeks are 364 days, not 365: from 2026-03-10 this gives 2025-03-11. Closes dated after
      // that day surely lie within the 52-week window, so no close at its edge can fail the check.
      const yearAgo = new Date(Date.parse(dayOf(last.date)) - 364 * 864e5)
        .toISOString()
        .slice(0, 10);
      const recent = (series as Dated[])
        .filter(({ date }) => date > yearAgo)
        .map(({ value }) => value);
      // Bounds rather than equality, because the extremes may lie beyond the closes, which are
      // single prices of each day.
      expect(answer.low_52w.value).toBeLessThanOrEqual(Math.min(...recent, last.value));
      expect(answer.high_52w.value).toBeGreaterThanOrEqual(Math.max(...recent, last.value));
      expect(range).toMatchObject({ close: last.value, high: answer.high_52w.value });

      const closes = new Map((series as Dated[]).map(({ date, value }) => [date, value]));
      expect(answer.p_1d).toEqual(answer.p_b);
      // p_crd runs from the newest close to the oldest; the index arithmetic in this and later
      // rules depends on that.
      expect([answer.p_l_h, answer.p_b_h]).toEqual(series.slice(0, 2));
      expect(closes.get(dayOf(answer.p_b.date))).toBe(answer.p_b.value);
      // The last price's own day is in the history once its session is over.
      const earlier = (series as Dated[]).filter(({ date }) => date <= dayOf(answer.p_b.date));
      // Entry 0 is the close of the base day, so entry 4 is the fifth close counted from it. With
      // a base of Monday 2026-03-09 and no holiday, that is the close of Tuesday 2026-03-03. A
      // history that is too short must give null.
      expect(answer.p_c5d).toEqual(earlier[4] ?? null);
      for (const frame of frames) {
        // A frame that has a value must quote a close of the same history. It may be missing only
        // if p_call is dated within the last 364 days, or if the frame is the one of three years.
        if (answer[frame]) expect(closes.get(answer[frame].date)).toBe(answer[frame].value);
        else expect(answer.p_call.date > yearAgo || frame === 'p_c3y').toBe(true);
      }
    },
  ],
  [
    'adjusts closes for each later dividend',
    ['eq-usfull', 'eq-second', 'et-uslive', 'eq-nodivs'],
    ({ ask }, ULX) => {
      const answer = ask(ULX, ['div_amt', 'p_crd', adj('p_crd'), adj('p_l'), 'p_l']);
      // Adjustment lowers past closes only; the last price stays as it is.
      expect(answer.p_l_adj).toEqual(answer.p_l);
      const [plain, adjusted] = [answer.p_crd, answer.p_crd_adj] as Dated[][];
      if (!answer.div_amt) return expect(adjusted).toEqual(plain);
      // As the series runs backwards in time, the first entry older than the dividend's date is
      // the last close before it. A close of 100 ahead of a dividend of 0.50 must be told as
      // 99.50, while the newer closes stay equal. Still older closes are left out, since earlier
      // dividends lower them as well.
      const before = plain.findIndex(({ date }) => date < answer.div_amt.date);
      near(adjusted[before].value, plain[before].value - answer.div_amt.value);
      return expect(adjusted.slice(0, before)).toEqual(plain.slice(0, before));
    },
  ],
  [
    'carries indicators on as the app does',
    ['eq-usfull', 'id-5rg2y9', 'mf-equity'],
    ({ ask }, ULX) => {
      const answer = ask(ULX, ['p_crd', 'rsi_14d', 'sma_50d', 'ema_20d', 'ema_300d', 'v_1m']);
      const closes = (answer.p_crd as Dated[]).map(({ value, date }) => ({
        close: value,
        date: String(date),
      }));
      // The app's indicators expect the oldest close first. Reversing a copy matters, because the
      // volatility below reads `closes` from the newest.
      const series = [...closes].reverse();
      const [{ close, date }] = closes;
      near(answer.rsi_14d.value, calculateRSI(series, 14).at(-1)?.value ?? NaN);
      near(answer.sma_50d.value, calculateSMA(series, 50).at(-1)?.value ?? NaN);
      near(answer.ema_20d.value, calculateEMA(series, 20).at(-1)?.value ?? NaN);
      near(answer.ema_300d.value, calculateEMA(series, 300).at(-1)?.value ?? NaN);
      // 21 daily returns, each against the close one entry further back, so 22 closes are needed.
      const moves = closes
        .slice(0, 21)
        .map((entry, back) => entry.close / closes[back + 1].close - 1);
      // Yearly volatility in percent, from 252 trading days and a mean return taken as zero. If
      // each of the 21 moves were 1%, the sum would be 0.0021, times 12 is 0.0252, and the result
      // about 15.9.
      near(
        answer.v_1m.value,
        100 * Math.sqrt((252 / 21) * moves.reduce((sum, move) => sum + move ** 2, 0)),
      );
      expect(answer.rsi_14d).toMatchObject({ date, _meta: { close } });
      // The averages travel with the answer so that the index can be carried on from a new price
      // without the whole history. A price 1% above the last close has to raise it.
      const { avgGain, avgLoss } = answer.rsi_14d._meta;
      const next = calculateRSIWithPrev(close * 1.01, close, avgGain, avgLoss, 14);
      expect(next.value).toBeGreaterThan(answer.rsi_14d.value);
    },
  ],
  [
    'sizes companies by the main listing at the base price',
    companies,
    ({ ask }, ULX) => {
      const keys = [
        'f_mkt',
        'f_ev',
        'f_so',
        'f_ntmkt',
        'f_si',
        'f_sip',
        'f_debt',
        'f_pref',
        'f_minorbs',
        'f_cashst',
        'f_totoutbsdat',
      ];
      const answer = ask(ULX, keys);
      // eq-second is another listing of eq-usfull, so its company is valued at the price of that
      // main listing and not at its own.
      const main = ask(ULX === 'eq-second' ? 'eq-usfull' : ULX, ['p_b', 'p_l']);
      // f_so counts single shares and f_mkt is in millions: 200,000,000 shares at 50 give 10,000.
      // The price is the base price, which is why the dates below must be those of p_b.
      near(answer.f_mkt.value, (main.p_b.value * answer.f_so.value) / 1e6);
      expect([answer.f_mkt.date, answer.f_ev.date]).toEqual([main.p_b.date, main.p_b.date]);
      const { f_mkt, f_debt, f_pref, f_minorbs, f_cashst } = answer;
      near(
        answer.f_ev.value,
        f_mkt.value + f_debt.value + f_pref.value + f_minorbs.value - f_cashst.value,
      );
      // Unlike f_mkt, this one follows the last price and is not scaled to millions.
      near(answer.f_ntmkt.value, main.p_l.value * answer.f_so.value);
      near(answer.f_totoutbsdat.value, answer.f_so.value / 1e6);
      // f_si is in millions and the result in percent, hence 1e8: 3 million of 200,000,000 shares
      // are 1.5.
      near(answer.f_sip.value, (1e8 * answer.f_si.value) / answer.f_so.value);
    },
  ],
  [
    'makes statements that add up',
    companies,
    ({ ask }, ULX) => {
      const names =
        'r cogs gp ebitda ebit da ni eps dps divpaid totass liab toteq debt stdebt curpordeb ltdebt curporlea capleas gma roe payout';
      const keys = names.split(' ').map(name => `f_${name}`);
      // Figures per share keep the currency of the price whatever is asked for, so the statements
      // are requested in the instrument's own unit. Otherwise eps and net income could not be
      // compared.
      const currency = findInstrument(ULX)?.unit ?? undefined;
      for (const period of [ltm, annual, quarter]) {
        const answer = ask(ULX, [...keys.map(key => period(key)), 'f_so'], currency);
        // Reads a figure of the current period through its alias. A null answer gives undefined,
        // which the payout check below relies on.
        const [value] = [(name: string) => answer[period(`f_${name}`).alias as string]?.value];
        near(value('gp'), value('r') - value('cogs'));
        near(value('ebitda'), value('ebit') + value('da'));
        near(value('totass'), value('liab') + value('toteq'));
        near(
          value('debt'),
          value('stdebt') +
            value('curpordeb') +
            value('ltdebt') +
            value('curporlea') +
            value('capleas'),
        );
        // Net income is in millions: 500 over 200,000,000 shares is 2.50 a share.
        near(value('eps'), (value('ni') * 1e6) / answer.f_so.value);
        // Dividends paid are a cash outflow and so negative, which explains the minus sign here
        // and in the payout.
        near(value('dps') * answer.f_so.value, -value('divpaid') * 1e6);
        near(value('gma'), (100 * value('gp')) / value('r'));
        near(value('roe'), (100 * value('ni')) / value('toteq'));
        // A payout ratio has no meaning without a profit, so a company with a loss must have none.
        if (value('ni') > 0) near(value('payout'), (-100 * value('divpaid')) / value('ni'));
        else expect(value('payout')).toBeUndefined();
      }
    },
  ],
  [
    'grows from one report to the next and pays the dividends that it reports',
    companies,
    ({ ask }, ULX) => {
      const grown = ask(ULX, [
        annual('f_r'),
        annual('f_revg1y'),
        annual('fest_actsales'),
        'fest_actsales_prev',
      ]);
      const [now, before] = [grown['f_r-annual'], grown.fest_actsales_prev];
      expect(grown['fest_actsales-annual']).toMatchObject(now);
      // Growth is in percent: sales of 110 after 100 give 10.
      near(grown['f_revg1y-annual'].value, 100 * (now.value / before.value - 1));
      const paid = ask(ULX, ['div_amt', 'f_dy']);
      // f_dy is an amount per year and not a percentage: four times the latest dividend, so 0.50
      // gives 2.
      if (paid.div_amt) near(paid.f_dy.value, 4 * paid.div_amt.value);
    },
  ],
  [
    'tells actual quarters in step with the statements',
    companies,
    ({ ask }, ULX) => {
      for (const [word, item] of [
        ['sales', 'f_r'],
        ['ebitda', 'f_ebitda'],
        ['ebit', 'f_ebit'],
      ]) {
        const key = `fest_act${word}`;
        const list = `fest_quarter_act${word}`;
        const answer = ask(ULX, [quarter(key), ltm(key), ltm(item), list]);
        const quarters = (answer[list] as Dated[]).map(({ value }) => value);
        // The list holds three years of quarters, the newest first, so its first four entries make
        // up the last twelve months.
        expect(quarters).toHaveLength(12);
        near(quarters[0], answer[`${key}-quarterly`].value);
        near(
          quarters.slice(0, 4).reduce((sum, value) => sum + value),
          answer[`${key}-LTM`].value,
        );
        near(answer[`${key}-LTM`].value, answer[`${item}-LTM`].value);
      }
    },
  ],
  [
    'estimates years as the sum of their quarters',
    companies.filter(ULX => ULX !== 'eq-nocovr'),
    ({ ask, market }, ULX) => {
      const key = 'fest_estsales';
      // Eight quarters ahead, so that together with the reported ones they cover the whole of the
      // current fiscal year.
      const coming = Array.from({ length: 8 }, (_, at) => relative(key, `fq${at}`));
      const answer = ask(ULX, [
        ...coming,
        relative(key, 'fy0'),
        relative(key, 'fy1'),
        ...['low', 'high', 'median', 'num'].map(name => relative(`${key}_${name}`, 'fy0')),
        `${key}_ntm`,
        'fest_quarter_actsales',
        annual('fest_actsales'),
        'fest_sales_cagr_2y',
      ]);
      const year = answer[`${key}_rp_fy0`] as Dated;
      const quarters = [
        ...answer.fest_quarter_actsales,
        ...coming.map(({ alias }) => answer[alias as string]),
      ] as Dated[];
      // Part of the current year may already be reported, so its quarters can come from both
      // lists. Sorting the ISO dates as text puts them in one order of time.
      quarters.sort((a, b) => String(a.date).localeCompare(String(b.date)));
      // The quarter that ends on the same day as the year is its fourth; at position 13 the slice
      // takes 10 to 13. If none matches, the position is -1, the slice is empty and the sum of 0
      // fails the comparison.
      const last = quarters.findIndex(({ date }) => date === year.date);
      near(
        year.value,
        quarters.slice(last - 3, last + 1).reduce((sum, { value }) => sum + value, 0),
      );

      const next = answer[`${key}_rp_fy1`] as Dated;
      const today = dayOf(market.now);
      const inAYear = `${Number(today.slice(0, 4)) + 1}${today.slice(4)}`;
      // The part of the coming twelve months that still belongs to the current fiscal year. On
      // 2026-03-10, with a year that ends on 2026-12-31, it is 296 of 365 days, or about 0.81; the
      // following year supplies the remaining 0.19.
      const left =
        (Date.parse(String(year.date)) - Date.parse(today)) /
        (Date.parse(inAYear) - Date.parse(today));
      // A year that has ended but is not yet reported would give a negative share; the estimate
      // then rests on the next year alone.
      const weight = Math.max(0, left);
      near(answer[`${key}_ntm`].value, weight * year.value + (1 - weight) * next.value);
      const { value: first } = answer['fest_actsales-annual'];
      // Two years lie between the last reported year and the next fiscal one. The rate is a
      // fraction: from 100 to 121 it is 0.10, unlike f_revg1y, which is in percent.
      near(answer.fest_sales_cagr_2y.value, (next.value / first) ** (1 / 2) - 1);
      const [low, high, median, num] = ['low', 'high', 'median', 'num'].map(
        name => answer[`${key}_${name}_rp_fy0`].value,
      );
      for (const value of [year.value, median]) {
        expect(value).toBeGreaterThanOrEqual(low);
        expect(value).toBeLessThanOrEqual(high);
      }
      expect(num).toBeGreaterThanOrEqual(1);
    },
  ],
  [
    'averages the ratings it counts',
    companies.filter(ULX => ULX !== 'eq-nocovr'),
    ({ ask }, ULX) => {
      const grades = ['strongbuy', 'outperform', 'hold', 'underperform', 'sell'].map(
        grade => `fest_est_ar_${grade}`,
      );
      const answer = ask(ULX, [...grades, 'fest_est_ar_avg_no', 'fest_estpt', 'pfest_estpt']);
      const counts = grades.map(grade => answer[grade].value as number);
      const total = counts.reduce((sum, count) => sum + count);
      // Grades are worth 5 for the strongest down to 1. The counts 0, 3, 12, 5 and 1 of eq-nobuys
      // give 59 points over 21 ratings, an average of about 2.81.
      const points = counts.reduce((sum, count, place) => sum + count * (5 - place), 0);
      near(answer.fest_est_ar_avg_no.value, points / total);
      if (ULX === 'eq-nobuys') expect(counts).toEqual([0, 3, 12, 5, 1]);
      expect(answer.fest_estpt).toEqual(answer.pfest_estpt);
    },
  ],
  [
    'values companies by the formulas of the app, in every currency alike',
    companies,
    ({ ask }, ULX) => {
      // Maps the app's name for a ratio to the key under which the service answers the same ratio
      // ready-made.
      const pairs = {
        pe: 'f_pe',
        peltm: 'f_peltm',
        peg: 'f_peg',
        pb: 'f_pb',
        ptb: 'f_ptb',
        ps: 'f_ps',
        evs: 'f_evs',
        evebitltm: 'f_evebit',
        'peltm-gaap': 'f_pe_gaap',
        'pfcf-ltm': 'f_pfcfltm',
        'dps-ltm-yield': 'f_dps_ltm_yield',
        'shareholder-yield': 'f_shr_yield',
        gp_ev_yld: 'f_gp_ev_yld',
      };
      for (const [name, key] of Object.entries(pairs)) {
        const resource = apiKeyResourcesMap.get(name);
        if (!resource) throw new Error(name);
        const keys = getUlmDataKeyResourcesAPIKeyDTOs([resource]);
        // A ratio must come out the same whether its amounts are in the default currency or in
        // euros; mixing currencies within one formula would show here.
        for (const currency of [undefined, 'EUR']) {
          // The alias keeps the service's own ratio apart from the raw inputs, which may include
          // the same key.
          const answer = ask(ULX, [...keys, { key, alias: 'own' }], currency);
          // The app computes with p_l, while the service's ratios rest on the base price. Putting
          // p_b in its place lets both start from the same price.
          const item = createKeyResourceValue(ULX, resource, { ...answer, p_l: answer.p_b });
          if (answer.own) near(item?.value as number, answer.own.value);
          else expect(item).toBeNull();
        }
      }
    },
  ],
  [
    'tells figures per share in the currency of the price, whichever is asked for',
    [...companies, ...foreign],
    ({ ask }, ULX) => {
      const keys = ['p_b', ltm('f_eps'), 'f_peltm', 'f_dy', 'fest_estdps_ntm', 'fest_actdps'];
      const plain = ask(ULX, keys);
      for (const currency of ['USD', 'JPY']) expect(ask(ULX, keys, currency)).toEqual(plain);
      // The multiple is checked against price over earnings to within 0.05 of 1, looser than
      // `near`.
      const { p_b: price, 'f_eps-LTM': earnings, f_peltm: multiple } = plain;
      // A second listing's price comes from the rate of its own day.
      if (multiple) expect(price.value / earnings.value / multiple.value).toBeCloseTo(1, 1);
    },
  ],
  [
    'fills funds with holdings that sum to one',
    funds,
    ({ ask, answers }, ULX) => {
      const answer = ask(ULX, [
        'f_aum',
        'f_nav',
        'f_etfshrs',
        'f_flow',
        'etf_fund_flows',
        'etf_topp_10',
      ]);
      near(answer.f_aum.value, answer.f_nav.value * answer.f_etfshrs.value);
      expect(answer.etf_fund_flows[0].aum).toBe(answer.f_flow.value);
      // Holdings come keyed by instrument, each with its weight under __context next to the keys
      // asked for.
      const holdings = Object.values<Answer>(
        JSON.parse(answers.holdings([ULX], [{ key: 'p_l' }], answers.question()).join(''))[ULX],
      );
      const weights = holdings.map(({ __context }) => __context.weight as number);
      near(
        weights.reduce((sum, weight) => sum + weight),
        1,
      );
      expect(answer.etf_topp_10.map((top: Answer) => top.weight)).toEqual(weights.slice(0, 10));
      // Sorting a copy and comparing it with the original proves that the heaviest holding comes
      // first, which the top ten above depends on.
      expect([...weights].sort((a, b) => b - a)).toEqual(weights);
      // Some holdings have no price on purpose, yet their weights still count towards the sum of
      // one.
      expect(holdings.filter(({ p_l: price }) => !price).length).toBe(ULX === 'et-uslive' ? 3 : 2);
    },
  ],
  [
    'derives crosses from the pairs with the dollar',
    ['fx-os2dsy'],
    ({ ask }) => {
      // This check names its own instruments, so its list has a single entry and it runs once per
      // moment.
      const price = (ULX: string) => ask(ULX, ['p_l']).p_l.value;
      near(price('fx-p2pwmy'), price('fx-os2dsy') * price('fx-mh3xka'));
      near(price('fx-12spug'), price('fx-os2dsy') / price('fx-wc7m8z'));
      near(price('fx-32ha89'), 1 / price('fx-trjz4x'));
      expect(price('bn-skozdo')).toBeLessThan(0);
      expect(price('bn-hk526e')).toBeLessThan(price('bn-lsg499'));
    },
  ],
  [
    'ranks companies within their cohorts',
    ['eq-usfull', 'eq-losses', equities[1999].ULX],
    ({ ask }, ULX) => {
      const suffixes = ['min', '10p', '25p', '50p', '75p', '90p', 'max'];
      for (const input of ['pe_cs', 'f_roe.LTM_g', 'chg1yPct_adj_L_rs', 'mkt_c']) {
        const answer = ask(
          ULX,
          [...suffixes, 'avg', 's', 'cr', 'pr'].map(suffix => `${input}_${suffix}`),
        );
        const value = (suffix: string) => answer[`${input}_${suffix}`]?.value as number;
        const steps = suffixes.map(value);
        // The suffixes are listed from the lowest to the highest, so sorting their values must
        // change nothing; equal neighbours are allowed.
        expect([...steps].sort((a, b) => a - b)).toEqual(steps);
        expect(value('avg')).toBeGreaterThan(value('min'));
        expect(value('avg')).toBeLessThan(value('max'));
        // Rank 1 gives a percentile of 1 and the last rank gives 0: in a cohort of 101, rank 26 is
        // 75 / 100 = 0.75. A company that is not ranked has no cr and is passed over.
        if (answer[`${input}_cr`]) near(value('pr'), (value('s') - value('cr')) / (value('s') - 1));
      }
    },
  ],
];

const markets = [1, 2, 3].map(seed => ({ seed, ...open(seed) }));
/** Shared by the tests: it takes seconds to make the histories of thousands of companies. */
const [firstMarket] = markets;

describe.each(markets)('the market of seed $seed', market => {
  it.each(MOMENTS)('hangs together on %s at %i hours', (date, hours) => {
    // The same market is moved from moment to moment, so whatever it keeps from an earlier one
    // must not show in later answers.
    market.clock.set(newYork(date, hours));
    for (const [name, ULXs, check] of rules) {
      for (const ULX of ULXs) {
        try {
          check(market, ULX);
        } catch (error) {
          // One test covers many instruments and rules, so the message is given both names.
          // Rethrowing the same error keeps its stack, and the first failure ends the test.
          (error as Error).message = `${ULX}: ${name}\n${(error as Error).message}`;
          throw error;
        }
      }
    }
  });
});

it('answers the same for the same seed and clock', () => {
  const keys = ['p_l', 'vol', 'p_crd', 'high_52w', 'f_mkt', 'fest_estsales_ntm'].map(key => ({
    key,
  }));
  const ids = priced;
  // Each call opens a new market, so that equality comes from the seed and not from stored
  // results. The raw text is compared, order of keys included.
  const answer = () => {
    const { clock, answers } = open(5);
    clock.set(newYork('2026-03-10', 13));
    return answers.answer(ids, keys, answers.question()).join('');
  };
  expect(answer()).toBe(answer());
});

it.each<[string, [string, number], [string, number]]>([
  ['the rates of currencies close', ['2026-03-10', 16.5], ['2026-03-10', 17.5]],
  ['an ex-date begins', ['2026-03-18', 3], ['2026-03-18', 5]],
  ['a weekend passes', ['2026-03-07', 11], ['2026-03-08', 11]],
])('answers nothing from before when %s', (_, before, after) => {
  // One market is led through both moments, the other sees only the later one. A value kept too
  // long in the first makes the last answers differ.
  const answer = (...moments: [string, number][]) => {
    const { clock, ask } = open(5);
    const answers = moments.map(([date, hours]) => {
      clock.set(newYork(date, hours));
      const keys = ['f_mkt', 'div_amt', 'rsi_14d'];
      return ['eq-usfull', 'et-uslive', 'eq-newipo'].map(ULX => ask(ULX, keys, 'EUR'));
    });
    return answers.at(-1);
  };
  expect(answer(before, after)).toEqual(answer(after));
});

it('finds the largest company of a country at its own size', () => {
  const { clock, ask } = firstMarket;
  clock.set(newYork('2026-03-10', 8));
  const japanese = equities.filter(({ country }) => country === 'JP');
  const sizes = japanese.map(({ ULX }) => ask(ULX, ['f_mkt']).f_mkt.value as number);
  // The maximum belongs to the cohort and not to the company, so any Japanese company can be asked
  // for it.
  near(ask(japanese[0].ULX, ['mkt_c_max']).mkt_c_max.value, Math.max(...sizes));
});

it('closes at the price that the next morning shows', () => {
  const { clock, ask } = firstMarket;
  clock.set(newYork('2026-03-10', 16));
  const closing = ask('eq-usfull', ['p_l']).p_l;
  clock.set(newYork('2026-03-11', 8));
  // The last price must still be the closing trade with its own time, while the history has the
  // same value under the day alone.
  expect(ask('eq-usfull', ['p_l', 'p_l_h'])).toEqual({
    p_l: closing,
    p_l_h: { value: closing.value, date: '2026-03-10' },
  });
});

it('rarely trades at the high or low of the day, or at one price for minutes', () => {
  const { market } = firstMarket;
  const start = newYork('2026-03-10', 9.5);
  const shares = equities.slice(0, 20).map(({ ULX }) => {
    // One price a minute from 9:30 to 16:00.
    const prices = market.path(ULX, start, newYork('2026-03-10', 16), 60000);
    const values = prices.map(({ value }) => value);
    const ends = [Math.min(...values), Math.max(...values)];
    // True for a price equal to the three before it; the first three have too few predecessors to
    // be judged.
    const isStill = (value: number, at: number) =>
      at > 2 && [1, 2, 3].every(back => values[at - back] === value);
    return [(value: number) => ends.includes(value), isStill].map(
      isMeant => values.filter(isMeant).length / values.length,
    );
  });
  const [atEnds, still] = [0, 1].map(
    at => shares.reduce((sum, share) => sum + share[at], 0) / shares.length,
  );
  // The low and the high themselves count, about 2 of some 390 prices, so the share cannot be
  // zero. The limits apply to the mean of the twenty companies, and a single one may exceed them.
  expect(atEnds).toBeLessThan(0.03);
  expect(still).toBeLessThan(0.004);
});

it('opens at the last close where trading goes on without a break', () => {
  const { clock, ask } = firstMarket;
  clock.set(newYork('2026-03-10', 17));
  for (const ULX of ['fx-yom8ay', 'fx-os2dsy', 'ft-gt3aj0']) {
    const { p_l: last, p_l_h: close } = ask(ULX, ['p_l', 'p_l_h']);
    expect(last.value).toBe(close.value);
  }
});

it('has all closes after the clock has run on for years', () => {
  const { clock, ask } = open(5);
  for (const date of ['2026-03-10', '2028-03-10']) {
    clock.set(newYork(date, 11));
    const series = ask('eq-second', [adj('p_crd')]).p_crd_adj as Dated[];
    // Written as a negation so that a missing value is caught along with zero and negative ones.
    expect(series.filter(({ value }) => !(value > 0))).toEqual([]);
  }
});

it('knows a dividend that is asked for before any price', () => {
  const dividendsIn = (isPriced: boolean) => {
    const { clock, market } = open(1);
    clock.set(newYork('2026-03-10', 11));
    // Making the view first also makes the prices. The two calls differ only in this step, so the
    // dividend must not depend on which is asked for first.
    if (isPriced) market.viewOf(equities[0]);
    return market.companies.of(equities[0]).quarterFigures(4 * 2025).dividend;
  };
  // Without this line two zeros would pass as equal.
  expect(dividendsIn(true)).toBeGreaterThan(0);
  expect(dividendsIn(false)).toBe(dividendsIn(true));
});

it('keeps no dividend that was asked for before its prices were made', () => {
  const { market } = open(1);
  const dividends = market.dividendsOf(findInstrument('eq-second') as Instrument);
  // The result is dropped on purpose: asking this early gives the market a chance to remember an
  // amount for which no prices exist yet.
  dividends?.amountOf(4 * 2030);
  market.prices.reach(newYork('2031-01-02', 11));
  expect(dividends?.amountOf(4 * 2030)).toBeGreaterThan(0);
});

it('holds a set quote until the next trade, whoever looks back meanwhile', () => {
  const { clock, market } = open(1);
  const [equity] = equities;
  const priceAt = (time?: number) => market.viewOf(equity, time).quote.market?.price;
  clock.set(newYork('2026-03-10', 21));
  const record = market.recordOf(market.viewOf(equity));
  // Field 9 of the record is the one that comes back as the market price of the quote.
  record[9] = 1234;
  market.setRecords([record]);
  // Looking back a day must neither show the set price nor discard it, so this line has to come
  // before the next one.
  expect(priceAt(newYork('2026-03-09', 11))).not.toBe(1234);
  expect(priceAt()).toBe(1234);

  clock.set(newYork('2026-03-11', 11));
  expect(priceAt()).not.toBe(1234);
  // Once a later trade has replaced the set quote it is gone, and turning the clock back does not
  // restore it.
  clock.set(newYork('2026-03-10', 21));
  expect(priceAt()).not.toBe(1234);
});

it('takes a currency without a rate for none', () => {
  const { ask } = firstMarket;
  const keys = ['p_l_curr', 'f_mkt', 'mkt_g_max'];
  const japanese = equities.find(({ currency }) => currency === 'JPY') as Instrument;
  for (const ULX of ['eq-second', japanese.ULX]) {
    // An unknown currency must be treated as if none had been asked for, not answered with null or
    // an error.
    expect(ask(ULX, keys, 'XXX')).toEqual(ask(ULX, keys));
  }
});

it('ranks no change that began before a listing', () => {
  const { ask } = firstMarket;
  const answer = ask('eq-newipo', ['p_c1y', 'chg1yPct_L_c_pr', 'chg1wPct_L_c_pr']);
  // With no price a year back there is no yearly change and hence no rank, while the change over a
  // week lies within the listing's life.
  expect(answer).toMatchObject({ p_c1y: null, chg1yPct_L_c_pr: null });
  expect(answer.chg1wPct_L_c_pr).not.toBeNull();
});

it.each([
  ['eq-usfull', [...screenKeys.all, ...screenKeys.equity]],
  ['et-uslive', screenKeys.etf],
  ['mf-equity mf-bondfd', screenKeys.fund],
])('has a value for every key that screens show of %s', (ULXs, keys) => {
  const { clock, ask } = firstMarket;
  clock.set(newYork('2026-03-10', 8));
  const resources = keys.map(key => apiKeyResourcesMap.get(key) as UlmDataKeyResource);
  const answers = ULXs.split(' ').map(
    ULX => [ULX, ask(ULX, getUlmDataKeyResourcesAPIKeyDTOs(resources))] as const,
  );
  // With several instruments in a row of the table, a key counts as empty only if none of them has
  // a value for it.
  const empty = resources.filter(resource =>
    answers.every(([ULX, answer]) => {
      const item = createKeyResourceValue(ULX, resource, answer);
      // Depending on the resource, the content stands under value, closePrice or arr. Zero counts
      // as content, since only null and undefined are passed over.
      return (item?.value ?? item?.closePrice ?? item?.arr ?? null) === null;
    }),
  );
  // Before the session nothing has been traded after it.
  expect(empty.map(({ key }) => key).filter(key => !key.startsWith('post'))).toEqual([]);
});

it('answers every key that the app can ask, in a shape that its handler reads', () => {
  const { clock, ask } = firstMarket;
  clock.set(newYork('2026-03-10', 8));
  const resources = [...new Map(apiKeyResources().map(entry => [entry.key, entry])).values()];
  // Keyed by the name under which the answer will stand, which also folds requests that several
  // resources share.
  const fields = new Map(
    resources.flatMap(getUlmDataKeyRequestDTOs).map(entry => [entry.alias || entry.key, entry]),
  );
  // What a fund says of a holding comes unasked.
  fields.delete(UniqEtfContextKey.CONTEXT);
  // Leaves one instrument per category, the last in the list. Equities are then set to eq-usfull,
  // because the count at the end needs a company with nearly all figures.
  const categories = new Map(instruments.map(({ category, ULX }) => [category, ULX]));
  categories.set('Equity', 'eq-usfull');
  for (const ULX of categories.values()) {
    const answer = ask(ULX, [...fields.values()]);
    // Null is a valid answer for a key that does not apply. Only a field that is absent or has the
    // error ULM_103 counts as unknown.
    const unknown = [...fields.keys()].filter(
      field => answer[field] === undefined || answer[field]?.error?.code === 'ULM_103',
    );
    expect(unknown).toEqual([]);
    // A handler throws when a value has a shape that it cannot read.
    const values = resources.map(resource => createKeyResourceValue(ULX, resource, answer));
    // Guards against handlers that read nothing and return null without throwing, which the steps
    // above would not notice.
    if (ULX === 'eq-usfull') expect(values.filter(Boolean).length).toBeGreaterThan(31000);
  }
});
