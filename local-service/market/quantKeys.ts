import { CohortType, SelfPeriodType } from '../../src/data/quant/quantKeyGrammar';
import { allQuantKeys } from '../../src/data/quant/quantKeys';
import { addMonths, textFromDay, workdays } from './calendar';
import { type Company, tidy } from './companies';
import { snapshotAt } from './companyKeys';
import { equities, type Equity, isEquity } from './instruments';
import type { KeyDefinition, Question } from './keyTypes';
import type { Market, View } from './market';
import { places } from './places';
import { frameIndex } from './priceKeys';
import { valuations } from './valuations';

/** In US dollars, so that companies of all countries can be compared. */
const AMOUNTS = ['ev', 'mkt'];

/** An input's value for a company at a close, read from a day's point of view. */
type Measure = (market: Market, company: Company, index: number, day: number) => number;

const MARGIN = /^f_(\w+)\.LTM$/;
const CHANGE = /^chg(\w+?)Pct(_adj)?_L$/;
const GROWTH = /^(\d+y)CAGR(_adj)?_L$/;

/** Price changes over a frame, as fractions. */
const change =
  (frame: string, isAdjusted: boolean, years?: number): Measure =>
  (market, { equity }, index, day) => {
    const closes = market.prices.closesOf(equity);
    const start = frameIndex(workdays, frame.toLowerCase(), index);
    if (start < market.prices.firstOf(equity, day)) return NaN;
    const factor = isAdjusted ? market.adjustment(equity, start, index) : 1;
    const ratio = closes.at(index) / (closes.at(start) * factor);
    return years ? ratio ** (1 / years) - 1 : ratio - 1;
  };

const measureOf = (input: string): Measure => {
  const margin = MARGIN.exec(input);
  if (margin) {
    return (market, company, index, day) => snapshotAt(market, company, index, day).last(margin[1]);
  }
  const moved = CHANGE.exec(input);
  if (moved) return change(moved[1], !!moved[2]);
  const growth = GROWTH.exec(input);
  if (growth) return change(growth[1], !!growth[2], Number.parseInt(growth[1], 10));
  const measure = valuations[input];
  return (market, company, index, day) => measure(snapshotAt(market, company, index, day));
};

/** The companies; a second listing is no second company. */
const members = equities.filter(({ primary }) => !primary);
const regionOf = ({ country = '' }: Equity) => places[country]?.region;

const cohorts: Record<string, (a: Equity, b: Equity) => boolean> = {
  [CohortType.GLOBAL]: () => true,
  [CohortType.GLOBAL_SECTOR]: (a, b) => a.industry.sector === b.industry.sector,
  [CohortType.COUNTRY]: (a, b) => a.country === b.country,
  [CohortType.COUNTRY_SECTOR]: (a, b) =>
    a.country === b.country && a.industry.sector === b.industry.sector,
  [CohortType.REGIONAL]: (a, b) => regionOf(a) === regionOf(b),
  [CohortType.REGIONAL_SECTOR]: (a, b) =>
    regionOf(a) === regionOf(b) && a.industry.sector === b.industry.sector,
};

interface Group {
  /** Ascending. */
  values: Float64Array;
  average: number;
}

const toGroup = (values: number[]): Group => {
  const sorted = Float64Array.from(values.filter(Number.isFinite)).sort();
  const sum = sorted.reduce((added, value) => added + value, 0);
  return { values: sorted, average: sum / sorted.length };
};

/** Between two neighbours where the share falls between them. */
const percentile = ({ values }: Group, share: number) => {
  const place = share * (values.length - 1);
  const low = Math.floor(place);
  const next = Math.min(low + 1, values.length - 1);
  return values[low] + (place - low) * (values[next] - values[low]);
};

/** 1 for the highest value. */
const rankIn = ({ values }: Group, value: number) => {
  let higher = 0;
  while (higher < values.length && values[values.length - 1 - higher] > value) higher += 1;
  return higher + 1;
};

const statisticOf = (group: Group, suffix: string, own: number): number | null => {
  const size = group.values.length;
  if (suffix === 's') return size;
  if (!size) return null;
  if (suffix === 'avg') return group.average;
  if (suffix === 'min') return group.values[0];
  if (suffix === 'max') return group.values[size - 1];
  if (suffix !== 'cr' && suffix !== 'pr')
    return percentile(group, Number.parseInt(suffix, 10) / 100);
  if (!Number.isFinite(own)) return null;
  const rank = rankIn(group, own);
  if (suffix === 'cr') return rank;
  return size > 1 ? (size - rank) / (size - 1) : null;
};

/** Kept for the day: every company takes part in each of these. */
interface Kept {
  stamp: string;
  inputs: Map<string, Float64Array>;
  groups: Map<string, Group>;
}
const kept = new WeakMap<Market, Kept>();

const keptFor = ({ market, today, rateIndex }: Question, index: number) => {
  const stamp = `${index} ${today} ${rateIndex}`;
  let found = kept.get(market);
  if (found?.stamp !== stamp) {
    kept.set(market, (found = { stamp, inputs: new Map(), groups: new Map() }));
  }
  return found;
};

const inputValues = (question: Question, input: string, index: number) => {
  const { market, today, convert } = question;
  const { inputs } = keptFor(question, index);
  let values = inputs.get(input);
  if (!values) {
    const measure = measureOf(input);
    values = Float64Array.from(members, equity => {
      if (index < market.prices.firstOf(equity, today)) return NaN;
      const company = market.companies.of(equity);
      const value = measure(market, company, index, today);
      return AMOUNTS.includes(input) ? convert(value, company.currency, 'USD') : value;
    });
    inputs.set(input, values);
  }
  return values;
};

const cohortGroup = (
  question: Question,
  input: string,
  cohort: string,
  equity: Equity,
  index: number,
) => {
  const { groups } = keptFor(question, index);
  const first = members.findIndex(member => cohorts[cohort](member, equity));
  const id = `${input} ${cohort} ${first}`;
  let group = groups.get(id);
  if (!group) {
    const values = inputValues(question, input, index);
    group = toGroup([...values.filter((_, place) => cohorts[cohort](members[place], equity))]);
    groups.set(id, group);
  }
  return group;
};

/** One value a quarter, the latest first. */
const historyOf = (
  market: Market,
  input: string,
  company: Company,
  index: number,
  today: number,
  years: number,
) => {
  const measure = measureOf(input);
  const first = market.prices.firstOf(company.equity, today);
  const values: number[] = [];
  for (let quarter = 0; quarter < 4 * years; quarter += 1) {
    const past = quarter ? workdays.indexAt(addMonths(workdays.days[index], -3 * quarter)) : index;
    if (past < first) break;
    values.push(measure(market, company, past, workdays.days[past]));
  }
  return values;
};

const known = new Set(allQuantKeys);

const read = (key: string, view: View, question: Question) => {
  const { market, today, convert, currency: asked } = question;
  const [, input, middle, suffix] = /^(.+)_([^_]+)_([^_]+)$/.exec(key) as RegExpExecArray;
  const company = market.companies.of(view.instrument as Equity);
  const { equity, currency } = company;
  const index = market.viewOf(equity, view.moment.now).moment.priced - 1;
  if (index < market.prices.firstOf(equity, today)) return null;

  const isSelf = Object.values<string>(SelfPeriodType).includes(middle);
  let value: number | null;
  if (isSelf) {
    const history = historyOf(market, input, company, index, today, Number.parseInt(middle, 10));
    value = statisticOf(toGroup(history), suffix, history[0]);
  } else {
    const own = inputValues(question, input, index)[members.indexOf(equity)];
    value = statisticOf(cohortGroup(question, input, middle, equity, index), suffix, own);
  }
  if (value === null || !Number.isFinite(value)) return null;
  if (AMOUNTS.includes(input) && !['s', 'cr', 'pr'].includes(suffix)) {
    value = convert(value, isSelf ? currency : 'USD', asked ?? currency);
  }
  return { value: tidy(value), date: textFromDay(workdays.days[index]) };
};

export const findQuantKey = (key: string): KeyDefinition | null =>
  known.has(key)
    ? { isFor: isEquity, value: (view, _, question) => read(key, view, question) }
    : null;
