import {
  getDataPeriodAliasKey,
  type KeyRequestParams,
  KeyRequestPeriod,
} from '../../src/data/engine/keyRequests';
import { EquityReportedFinancialKeysEnum } from '../../src/data/keys/EquityReportedFinancialKeysEnum';
import { reportedFinancial } from '../../src/data/vendor/reportedFinancial';
import { addMonths, textFromDay, workdays } from './calendar';
import { type Company, type FiscalPeriod, type Span, tidy } from './companies';
import { dividendDaysAround } from './dividends';
import {
  analystsOf,
  consensus,
  dayBack,
  endOfSpan,
  type EstimatedItem,
  findEstimate,
  forwardGrowth,
  nextTwelveMonths,
  priceTargets,
  ratings,
  reportedSpan,
  type Statistic,
} from './estimates';
import { type Equity, findInstrument, type Instrument, isEquity } from './instruments';
import type { KeyDefinition, KeyTable, Question } from './keyTypes';
import type { Market, View } from './market';
import { computeItem, createStatementItem, type StatementItem } from './statementItems';
import { growthOfEarnings, ratioKeys, Snapshot, valuations } from './valuations';

/** Others of these categories could have reports, but none has any. */
const REPORTING = ['Equity', 'Closed-End Funds', 'Preferred Security', 'Warrants'];
const isReporting = ({ category }: Instrument) => REPORTING.includes(category);

interface Context {
  company: Company;
  view: View;
  params: KeyRequestParams;
  question: Question;
}

const company = (value: (context: Context) => unknown): KeyDefinition => ({
  isFor: isReporting,
  value: (view, params, question) => {
    if (!isEquity(view.instrument)) return null;
    const found = question.market.companies.of(view.instrument);
    return value({ company: found, view, params, question });
  },
});

const dated = (value: number | null, date: string, label?: string) =>
  value === null || !Number.isFinite(value)
    ? null
    : { value: tidy(value), date, ...(label && { label }) };

/* Statements. */

const items = new Map<string, StatementItem>();
const findItem = (name: string): StatementItem => {
  let item = items.get(name);
  if (!item) {
    const isPosition = reportedFinancial[`f_${name}`]?.[1] === 'Quarterly';
    item = createStatementItem(name, isPosition, findItem);
    items.set(name, item);
  }
  return item;
};

/** In the currency that is asked for, else in the company's own. */
const inCurrency = (value: number, { company: found, question }: Context) =>
  question.convert(value, found.currency);

/** In the currency of the listing's price, whatever currency is asked for. */
const likePrice = (value: number, { company: found, view, question }: Context) =>
  question.convert(value, found.currency, view.instrument.unit);

const { EPS, EPSINCLGAAP, TBV_SHARE } = EquityReportedFinancialKeysEnum;
/**
 * The figures per share by which the app divides a company's value: they come in the same currency
 * as that value, all others in that of the price beside them.
 */
const DIVISORS = [EPS, TBV_SHARE, getDataPeriodAliasKey(EPSINCLGAAP, KeyRequestPeriod.LTM)];

const statement = (key: string): KeyDefinition => {
  const usual: FiscalPeriod = reportedFinancial[key]?.[1] === 'Quarterly' ? 'quarterly' : 'LTM';
  return company(context => {
    const { company: found, params, question } = context;
    const { period } = params;
    const item = findItem(key.slice(2));
    const span = found.spanOf(period ?? usual, question.today);
    const value = item.value(found, span);
    if (value === null) return null;
    const field = period ? getDataPeriodAliasKey(key, period) : key;
    const isLikePrice = item.measure === 'perShare' && !DIVISORS.includes(field);
    const convert = isLikePrice ? likePrice : inCurrency;
    return dated(
      item.measure === 'plain' ? value : convert(value, context),
      endOfSpan(found, span),
      labelOf(found, span, period),
    );
  });
};

const labelOf = (found: Company, span: Span, period?: string) =>
  found.labelOf(span, period === 'annual');

const statementKeys: KeyTable = Object.fromEntries(
  Object.values(EquityReportedFinancialKeysEnum).map(key => [key, statement(key)]),
);

/* Actual figures and estimates. */

const convertFigure = (value: number, { item, isPlain }: EstimatedItem, context: Context) => {
  if (isPlain) return value;
  // Dividends stand beside the price that yields them; the others are set against sums of money.
  return item === 'dps' ? likePrice(value, context) : inCurrency(value, context);
};

const actual = (item: EstimatedItem): KeyDefinition =>
  company(context => {
    const { company: found, params, question } = context;
    const { relativePeriod, period } = params;
    if (relativePeriod === 'all') return null;
    const span = relativePeriod
      ? reportedSpan(found, relativePeriod, question.today)
      : found.spanOf(period ?? (item.isFlow ? 'LTM' : 'quarterly'), question.today);
    const value = computeItem(item.item, found, span);
    const isYear = period === 'annual' || relativePeriod?.startsWith('fy');
    return dated(
      convertFigure(value, item, context),
      endOfSpan(found, span),
      found.labelOf(span, isYear),
    );
  });

const actualBefore = (item: EstimatedItem): KeyDefinition =>
  company(context => {
    const { company: found, question } = context;
    const span = reportedSpan(found, 'fy1', question.today);
    const value = convertFigure(computeItem(item.item, found, span), item, context);
    return dated(value, endOfSpan(found, span), found.labelOf(span));
  });

const QUARTERS = 12;

const actualQuarters = (item: EstimatedItem): KeyDefinition =>
  company(context => {
    const { company: found, question } = context;
    const { last } = found.spanOf('quarterly', question.today);
    return Array.from({ length: QUARTERS }, (_, back) => {
      const span: Span = { last: last - back, quarters: 1 };
      const value = convertFigure(computeItem(item.item, found, span), item, context);
      return dated(value, endOfSpan(found, span), found.labelOf(span));
    });
  });

const estimate = (item: EstimatedItem, statistic: Statistic, window?: string): KeyDefinition =>
  company(context => {
    const { company: found, params, question } = context;
    const { relativePeriod = 'fy0' } = params;
    if (!analystsOf(found) || relativePeriod === 'all') return null;
    const day = dayBack(window, question.today);
    const result = consensus(found, item, relativePeriod, question.today, day);
    const value = result[statistic];
    return dated(
      statistic === 'num' ? value : convertFigure(value, item, context),
      endOfSpan(found, result.span),
      found.labelOf(result.span),
    );
  });

const nextEstimate = (item: EstimatedItem, statistic: Statistic, window?: string): KeyDefinition =>
  company(context => {
    const { company: found, question } = context;
    if (!analystsOf(found)) return null;
    const day = dayBack(window, question.today);
    const value = nextTwelveMonths(found, item, day)[statistic];
    const amount = statistic === 'num' ? value : convertFigure(value, item, context);
    return dated(amount, textFromDay(day));
  });

const forward = (item: EstimatedItem, years: number): KeyDefinition =>
  company(({ company: found, question }) => {
    if (!analystsOf(found)) return null;
    const { value, span } = forwardGrowth(found, item, years, question.today);
    return dated(value, endOfSpan(found, span));
  });

const WINDOWS = '(?:_(1w|1m|3m|6m|1y|ytd|qtd|mtd))?';
const STATISTICS: Record<string, Statistic> = {
  num: 'num',
  high: 'high',
  low: 'low',
  median: 'median',
  stddev: 'stddev',
  standard: 'stddev',
  avg: 'mean',
  average: 'mean',
  mean: 'mean',
};
const WORDS = Object.keys(STATISTICS).join('|');

/** Estimates have thousands of keys; they are read part by part when somebody asks for them. */
const patterns: [RegExp, (...parts: string[]) => KeyDefinition | null][] = [
  [/^fest_quarter_act(\w+)$/, word => known(word, actualQuarters)],
  [/^fest_act(\w+)_prev$/, word => known(word, actualBefore)],
  [/^fest_act(\w+)$/, word => known(word, actual)],
  [/^fest_(\w+)_cagr_(\d)y$/, (word, years) => known(word, item => forward(item, Number(years)))],
  [
    /^fest_(gp)_(high|average|median|low)$/,
    (word, name) => known(word, item => estimate(item, STATISTICS[name])),
  ],
  [
    new RegExp(`^fest_est(\\w+?)(?:_(${WORDS}))?_ntm${WINDOWS}$`),
    (word, name, window) =>
      known(word, item => nextEstimate(item, STATISTICS[name] ?? 'mean', window)),
  ],
  [
    new RegExp(`^fest_est(\\w+?)(?:_(${WORDS}))?${WINDOWS}$`),
    (word, name, window) => {
      // The count of GAAP estimates is the one that names no statistic.
      const usual = word === 'eps_gap' ? 'num' : 'mean';
      return known(word, item => estimate(item, STATISTICS[name] ?? usual, window));
    },
  ],
];

const known = (word: string, create: (item: EstimatedItem) => KeyDefinition) => {
  const item = findEstimate(word);
  return item ? create(item) : null;
};

export const findEstimateKey = (key: string) => {
  if (!key.startsWith('fest_')) return null;
  for (const [pattern, create] of patterns) {
    const match = pattern.exec(key);
    const definition = match && create(...match.slice(1));
    if (definition) return definition;
  }
  return null;
};

/* Ratings and price targets. */

const WINDOW_NAMES = [undefined, '1w', '1m', '3m', '6m', '1y', 'ytd', 'qtd', 'mtd'];

const rating = (grade: string, window?: string): KeyDefinition =>
  company(({ company: found, question }) => {
    if (!analystsOf(found)) return null;
    const day = dayBack(window, question.today);
    return dated(ratings(found, day)[grade], textFromDay(day));
  });

/** The price targets of a day, in the company's currency. */
export const targetsOn = (market: Market, found: Company, day: number) => {
  const closes = market.prices.closesOf(found.equity);
  return priceTargets(found, date => closes.at(workdays.indexAt(date)), day);
};

const target = (statistic: Statistic, window?: string, isPrimary = false): KeyDefinition =>
  company(({ company: found, question }) => {
    if (!analystsOf(found)) return null;
    const day = dayBack(window, question.today);
    const value = targetsOn(question.market, found, day)[statistic];
    const isPlain = isPrimary || statistic === 'num';
    return dated(isPlain ? value : question.convert(value, found.currency), textFromDay(day));
  });

const named = (
  names: string[],
  create: (name: string, window?: string) => KeyDefinition,
  prefix: string,
) =>
  names.flatMap(name =>
    WINDOW_NAMES.map(
      window => [[prefix + name, window].filter(Boolean).join('_'), create(name, window)] as const,
    ),
  );

const GRADES = ['avg_no', 'strongbuy', 'outperform', 'hold', 'underperform', 'sell', 'no_opinion'];
const TARGETS = ['', '_num', '_high', '_low', '_median', '_stddev'];
const statisticOf = (name: string) => STATISTICS[name.slice(1)] ?? 'mean';

const analystKeys: KeyTable = {
  ...Object.fromEntries(named(GRADES, rating, 'fest_est_ar_')),
  ...Object.fromEntries(
    named(TARGETS, (name, window) => target(statisticOf(name), window), 'fest_estpt'),
  ),
  ...Object.fromEntries(
    ['', '_high', '_low', '_median'].map(name => [
      `pfest_estpt${name}`,
      target(statisticOf(name), undefined, true),
    ]),
  ),
  fest_est_eps_growth_5y: company(({ company: found, question }) =>
    dated(growthOfEarnings(found, question.today), textFromDay(question.today)),
  ),
};

/* Reports to come. */

const nextReport = (found: Company, today: number) => {
  const day = found.reportDayOf(found.lastReported(today) + 1);
  return {
    status: day - today <= 21 ? 'Confirmed' : 'Estimated',
    date: textFromDay(day),
    when: found.seed % 2 ? 'Before Market Open' : 'After Market Close',
  };
};

const eventKeys: KeyTable = {
  next_earn: company(({ company: found, question }) => nextReport(found, question.today)),
  next_earn_status: company(
    ({ company: found, question }) => nextReport(found, question.today).status,
  ),
  next_earn_time: company(({ company: found, question }) => nextReport(found, question.today).when),
  ed_n: company(({ company: found, question }) => nextReport(found, question.today).date),
  eed_n: company(({ company: found, question }) => nextReport(found, question.today).date),
  r_l: company(({ company: found, question }) =>
    textFromDay(found.reportDayOf(found.lastReported(question.today))),
  ),
};

/* Dividends. */

interface DividendFacts {
  exIndex: number;
  quarter: number;
  amount: number;
  paid: number;
}

const YEARS_BACK = 30;

/** The latest dividend up to a day and what follows from those before it. */
export const dividendFacts = (
  market: Market,
  instrument: Instrument,
  index: number,
): DividendFacts | null => {
  const dividends = market.dividendsOf(instrument);
  if (!dividends) return null;
  let quarter = dividends.lastUpTo(index);
  const oldest = quarter - 8;
  while (!dividends.amountOf(quarter) && quarter > oldest) quarter -= 1;
  const amount = dividends.amountOf(quarter);
  if (!amount) return null;
  const yearAgo = workdays.indexAt(addMonths(workdays.days[index], -12));
  let paid = 0;
  for (let back = 0; dividends.indexOf(quarter - back) > yearAgo; back += 1) {
    paid += dividends.amountOf(quarter - back);
  }
  return { exIndex: dividends.indexOf(quarter), quarter, amount, paid };
};

/** For how many years in a row there has been a dividend. */
const streakOf = (market: Market, instrument: Instrument, quarter: number) => {
  const dividends = market.dividendsOf(instrument);
  let years = 0;
  while (years < YEARS_BACK && dividends?.amountOf(quarter - 4 * years)) years += 1;
  return years;
};

const isPaying = ({ category }: Instrument) =>
  [...REPORTING, 'ETF', 'Mutual Funds'].includes(category);

const dividend = (
  read: (facts: DividendFacts, view: View, question: Question) => unknown,
): KeyDefinition => ({
  isFor: isPaying,
  value: (view, _, question) => {
    const { instrument, moment } = view;
    const facts = dividendFacts(question.market, instrument, moment.day);
    return facts && read(facts, view, question);
  },
});

const dividendDays = ({ exIndex }: DividendFacts) => {
  const { announced, ex, record, paid } = dividendDaysAround(exIndex);
  return {
    exDate: textFromDay(ex),
    payDate: textFromDay(paid),
    recordDate: textFromDay(record),
    announceDate: textFromDay(announced),
  };
};

const exDate = (facts: DividendFacts) => dividendDays(facts).exDate;

const dividendKeys: KeyTable = {
  div_amt: dividend((facts, { instrument }, { market }) => {
    const primary = isEquity(instrument) && instrument.primary;
    const reported = primary
      ? market.dividendsOf(findInstrument(primary) as Equity)?.amountOf(facts.quarter)
      : facts.amount;
    return {
      value: facts.amount,
      date: exDate(facts),
      _meta: {
        ...dividendDays(facts),
        reportedCurrency: isEquity(instrument) ? instrument.currency : instrument.unit,
        reportedAmount: reported,
        frequency: 'Quarterly',
        type: 'Cash Dividend',
        supplemental: 'Regular',
      },
    };
  }),
  div_amt_ltm: dividend(facts => dated(facts.paid, exDate(facts))),
  f_dy: dividend(facts => dated(4 * facts.amount, exDate(facts))),
  div_streak: dividend((facts, { instrument }, { market }) =>
    dated(streakOf(market, instrument, facts.quarter), exDate(facts)),
  ),
  div_exdate: dividend(exDate),
  div_paydate: dividend(facts => dividendDays(facts).payDate),
  div_recorddate: dividend(facts => dividendDays(facts).recordDate),
  div_announcedate: dividend(facts => dividendDays(facts).announceDate),
  div_freq: dividend(() => 'Quarterly'),
  div_currency_code: dividend((_, { instrument }) =>
    isEquity(instrument) ? instrument.currency : instrument.unit,
  ),
};

/* Size and valuation. */

/** A company at a day's close or at another price, read from that day's point of view or from today's. */
export const snapshotAt = (
  market: Market,
  found: Company,
  index: number,
  day: number,
  price = market.prices.closesOf(found.equity).at(index),
) =>
  new Snapshot(found, day, price, () => {
    const facts = dividendFacts(market, found.equity, index);
    return { paid: facts?.paid ?? 0, rate: 4 * (facts?.amount ?? 0) };
  });

const valuation = (
  measure: (snapshot: Snapshot, context: Context) => number,
  isMoney = false,
): KeyDefinition =>
  company(context => {
    const { company: found, question } = context;
    const { market, today, convert } = question;
    const primary = market.viewOf(found.equity, question.now);
    const base = market.closeAt(primary, primary.moment.priced - 1, false);
    if (!base) return null;
    const value = measure(snapshotAt(market, found, primary.moment.priced - 1, today), context);
    // Who pays nothing has no yield: the app's formulas give no value of 0 either.
    return dated(isMoney ? convert(value, found.currency) : value || null, String(base.date));
  });

const sizeKeys: KeyTable = {
  f_mkt: valuation(snapshot => snapshot.cap, true),
  f_mktex: valuation(snapshot => snapshot.cap, true),
  f_tmkt: valuation(snapshot => snapshot.cap, true),
  f_imkt: valuation(snapshot => snapshot.cap, true),
  f_idmkt: valuation(snapshot => snapshot.cap, true),
  f_idmktex: valuation(snapshot => snapshot.cap, true),
  f_ev: valuation(snapshot => snapshot.value, true),
  f_pts_px: valuation(snapshot => snapshot.price, true),
  f_ntmkt: {
    ...company(({ company: found, question }) => {
      const { quote, moment } = question.market.viewOf(found.equity, question.now);
      if (!quote.market) return null;
      const date = textFromDay(workdays.days[moment.priced]);
      return { value: quote.market.price * found.shares, date };
    }),
    isLive: true,
  },
  ...Object.fromEntries(
    ['f_so', 'f_iso', 'f_idso', 'f_idsex', 'f_float_shrs'].map(key => [
      key,
      company(({ company: found, question }) => {
        const { last } = found.spanOf('quarterly', question.today);
        return dated(
          key === 'f_float_shrs' ? Math.round(0.93 * found.shares) : found.shares,
          endOfSpan(found, { last, quarters: 1 }),
        );
      }),
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(ratioKeys).map(([key, name]) => [key, valuation(valuations[name])]),
  ),
};

export const companyKeys: KeyTable = {
  ...statementKeys,
  ...analystKeys,
  ...eventKeys,
  ...dividendKeys,
  ...sizeKeys,
};
