import { addMonths, isToDate, startOf, textFromDay } from './calendar';
import type { Company, FiscalPeriod, Span } from './companies';
import { hashText, mix, smoothGauss, unit } from './random';
import { computeItem } from './statementItems';

/** What analysts estimate, by the word in the keys: the statement item behind it. */
const items: Record<string, { item: string; isFlow?: boolean; isPlain?: boolean }> = {
  sales: { item: 'r', isFlow: true },
  ebitda: { item: 'ebitda', isFlow: true },
  ebit: { item: 'ebit', isFlow: true },
  fcf: { item: 'levfcf', isFlow: true },
  gp: { item: 'gp', isFlow: true },
  adjusted_ffo: { item: 'ffo', isFlow: true },
  adjusted_ffo_share: { item: 'ffoshare', isFlow: true },
  book_value_share: { item: 'bv_share' },
  capex: { item: 'capex', isFlow: true },
  cash_eps: { item: 'casheps', isFlow: true },
  cash_flow_share: { item: 'cf_share', isFlow: true },
  cfo: { item: 'cf', isFlow: true },
  da: { item: 'da', isFlow: true },
  ebt_gaap: { item: 'ebt', isFlow: true },
  ebt_norm: { item: 'ebtexitm', isFlow: true },
  eff_tax_rate_pct: { item: 'taxrate', isPlain: true },
  ffo_reit: { item: 'ffo', isFlow: true },
  ffo_share_reit: { item: 'ffoshare', isFlow: true },
  gm_pct: { item: 'gma', isPlain: true },
  int_expense: { item: 'interestpaid', isFlow: true },
  nav_share: { item: 'bv_share' },
  net_debt: { item: 'netdebt' },
  net_income_gaap: { item: 'ni', isFlow: true },
  net_income_norm: { item: 'ninorm', isFlow: true },
  net_asset_value: { item: 'totceq' },
  roa_pct: { item: 'roa', isPlain: true },
  roe_pct: { item: 'roe', isPlain: true },
  eps: { item: 'epsnorm', isFlow: true },
  eps_rpt: { item: 'eps', isFlow: true },
  dps: { item: 'dps', isFlow: true },
};

/** The same figures under the other words that keys have for them. */
const synonyms: Record<string, string> = {
  eps_gap: 'eps_rpt',
  epsgaap: 'eps_rpt',
  eps_gaap: 'eps_rpt',
  eps_norm: 'eps',
};

export const findEstimate = (word: string) => items[synonyms[word] ?? word];
export type EstimatedItem = (typeof items)[string];

export type Statistic = 'mean' | 'num' | 'high' | 'low' | 'median' | 'stddev';

/** How a figure's estimates spread around their mean. */
export interface Consensus {
  mean: number;
  num: number;
  high: number;
  low: number;
  median: number;
  stddev: number;
}

/** The day on which something stood some time ago; windows are those of the keys. */
export const dayBack = (window: string | undefined, today: number) => {
  if (!window) return today;
  if (isToDate(window)) return startOf(window, today);
  if (window === '1w') return today - 7;
  return addMonths(today, { '1m': -1, '3m': -3, '6m': -6, '1y': -12 }[window] ?? 0);
};

/** Moves slowly with the days. */
const opinion = (seed: number, day: number) => smoothGauss(seed, day / 30);

/** How many analysts follow a company; a few do so even for the smallest. */
export const analystsOf = ({ equity }: Company) => {
  if (equity.ULX === 'eq-nocovr') return 0;
  const most = Math.min(34, 2 * Math.log(Math.max(2, equity.size / 60)));
  return Math.max(3, Math.round(most * (1 + 0.5 * unit(hashText(equity.ULX), 80))));
};

/** What analysts expected of a period on a day; reported quarters are certain. */
export const expected = (
  company: Company,
  { item, isFlow }: EstimatedItem,
  span: Span,
  day: number,
) => {
  const reported = company.lastReported(day);
  const guess = (quarter: number, value: number) => {
    const ahead = quarter - reported;
    if (ahead <= 0) return value;
    const error =
      0.012 * opinion(mix(company.seed, 81), day) +
      0.004 * opinion(hashText(item, company.seed), day);
    return value * (1 + error * (1 + ahead / 8));
  };
  if (!isFlow) return guess(span.last, computeItem(item, company, span));
  let sum = 0;
  for (let back = 0; back < span.quarters; back += 1) {
    const quarter = span.last - back;
    sum += guess(quarter, computeItem(item, company, { last: quarter, quarters: 1 }));
  }
  return sum;
};

const consensusOf = (company: Company, item: EstimatedItem, span: Span, day: number): Consensus => {
  const mean = expected(company, item, span, day);
  const ahead = Math.max(1, span.last - company.lastReported(day));
  const seed = hashText(item.item, company.seed);
  const spread = Math.abs(mean) * (0.02 + 0.006 * ahead) * (0.7 + 0.6 * unit(seed, 1));
  return {
    mean,
    num: Math.max(1, Math.round(analystsOf(company) * (1 - Math.min(0.9, ahead / 44)))),
    high: mean + spread * (1 + unit(seed, 2)),
    low: mean - spread * (1 + unit(seed, 3)),
    median: mean + spread * 0.4 * (unit(seed, 4) - 0.5),
    stddev: spread * 0.6,
  };
};

/** The unreported fiscal year or quarter with this number; "fy0" and "fq0" come next. */
const unreportedSpan = (company: Company, relativePeriod: string, today: number): Span => {
  const next = company.lastReported(today) + 1;
  const number = Number(relativePeriod.slice(2));
  if (relativePeriod.startsWith('fq')) return { last: next + number, quarters: 1 };
  return { last: company.yearEndOf(next) + 4 * number, quarters: 4 };
};

/** The reported one, counting back. */
export const reportedSpan = (company: Company, relativePeriod: string, today: number): Span => {
  const number = Number(relativePeriod.slice(2));
  const period: FiscalPeriod = relativePeriod.startsWith('fq') ? 'quarterly' : 'annual';
  const { last, quarters } = company.spanOf(period, today);
  return { last: last - quarters * number, quarters };
};

/** The consensus for a period that is named as of today, as it stood on a day. */
export const consensus = (
  company: Company,
  item: EstimatedItem,
  relativePeriod: string,
  today: number,
  day: number,
) => {
  const span = unreportedSpan(company, relativePeriod, today);
  return { ...consensusOf(company, item, span, day), span };
};

/** The consensus for the twelve months after a day: a mixture of two fiscal years. */
export const nextTwelveMonths = (company: Company, item: EstimatedItem, day: number): Consensus => {
  const span = unreportedSpan(company, 'fy0', day);
  const now = consensusOf(company, item, span, day);
  const next = consensusOf(company, item, { ...span, last: span.last + 4 }, day);
  const left = (company.endOf(span.last) - day) / (addMonths(day, 12) - day);
  const weight = Math.min(1, Math.max(0, left));
  const mixed = (name: Statistic) => weight * now[name] + (1 - weight) * next[name];
  return {
    mean: mixed('mean'),
    num: now.num,
    high: mixed('high'),
    low: mixed('low'),
    median: mixed('median'),
    stddev: mixed('stddev'),
  };
};

/** Yearly growth from the last reported year to the estimate of the given number of years after it. */
export const forwardGrowth = (
  company: Company,
  item: EstimatedItem,
  years: number,
  day: number,
) => {
  const span = unreportedSpan(company, `fy${years - 1}`, day);
  const first = computeItem(item.item, company, company.spanOf('annual', day));
  const last = expected(company, item, span, day);
  const sign = item.item === 'capex' ? -1 : 1;
  const isValid = sign * first > 0 && sign * last > 0;
  return { value: isValid ? (last / first) ** (1 / years) - 1 : null, span };
};

const GRADES = ['strongbuy', 'outperform', 'hold', 'underperform', 'sell'] as const;

/** How many analysts gave each grade, and the average from 5 for a strong buy to 1. */
export const ratings = (company: Company, day: number): Record<string, number> => {
  const { ULX } = company.equity;
  const total = analystsOf(company);
  const seed = hashText(ULX, company.seed);
  const mood = 0.5 + 0.18 * opinion(mix(seed, 90), day - (day % 7));
  const shares = GRADES.map((_, place) => Math.exp(-((place / 4 - (1 - mood)) ** 2) * 7));
  const sum = shares.reduce((all, share) => all + share);
  const counts =
    ULX === 'eq-nobuys' ? [0, 3, 12, 5, 1] : shares.map(share => Math.round((total * share) / sum));
  const all = counts.reduce((added, count) => added + count);
  const points = counts.reduce((added, count, place) => added + count * (5 - place), 0);
  return {
    avg_no: points / all,
    ...Object.fromEntries(GRADES.map((grade, place) => [grade, counts[place]])),
    no_opinion: mix(seed, 91) % 3,
  };
};

/** The price targets on a day, from the price of the weeks before it. */
export const priceTargets = (
  company: Company,
  closeOn: (day: number) => number,
  day: number,
): Consensus => {
  const week = day - (day % 7);
  const usual = (closeOn(week) + closeOn(week - 21) + closeOn(week - 42)) / 3;
  const seed = hashText('targets', company.seed);
  const mean = usual * (1.1 + 0.05 * opinion(seed, week));
  const spread = mean * (0.1 + 0.12 * unit(seed, 1));
  return {
    mean,
    num: Math.max(1, analystsOf(company) - (mix(seed, Math.floor(day / 30)) % 3)),
    high: mean + spread * (1 + unit(seed, 2)),
    low: mean - spread * (1 + unit(seed, 3)),
    median: mean + spread * 0.3 * (unit(seed, 4) - 0.5),
    stddev: spread * 0.6,
  };
};

export const endOfSpan = (company: Company, { last }: Span) => textFromDay(company.endOf(last));
