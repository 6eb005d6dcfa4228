import { partsOf } from '../market/calendar';
import type { Company } from '../market/companies';
import { analystsOf, expected, findEstimate } from '../market/estimates';
import { computeItem } from '../market/statementItems';
import { bySign } from './moves';
import { amount, money, percent } from './words';

const ORDINALS = ['first', 'second', 'third', 'fourth'];

/** "up 8.5%" */
export const upFrom = (now: number, before: number) => {
  const change = Number((100 * (now / before - 1)).toFixed(1));
  return bySign(change, `up ${percent(change)}`, `down ${percent(change)}`, 'unchanged');
};

/** The figures of a quarter, as the company's pages give them, and their usual wordings. */
export const quarterOf = (company: Company, last: number) => {
  const { currency } = company;
  const span = { last, quarters: 1 } as const;
  const item = (name: string) => computeItem(name, company, span);
  const label = company.labelOf(span);
  const isCalendarYear = partsOf(company.endOf(company.yearEndOf(last))).month === 12;
  const fiscal = isCalendarYear ? '' : 'fiscal ';
  const figures = company.figures(span);
  const eps = item('eps');
  const perShare = money(Math.abs(eps), currency);
  const sum = amount(figures.netIncome, currency);
  return {
    ...figures,
    item,
    eps,
    /** "Q4 2025" */
    label,
    /** The same in a sentence, where a fiscal year is not to be taken for the calendar's. */
    name: fiscal + label,
    /** "fourth" */
    ordinal: ORDINALS[Number(label[1]) - 1],
    year: fiscal + label.slice(3),
    end: company.endOf(last),
    sales: amount(figures.revenue, currency),
    /** "earnings of $1.88 a share" */
    earnings: `${eps < 0 ? 'a loss' : 'earnings'} of ${perShare} a share`,
    /** "net income of $20.51 billion, or $1.88 a share" */
    profit: `${eps < 0 ? 'a net loss' : 'net income'} of ${sum}, or ${perShare} a share`,
    grossMargin: Number(item('gma').toFixed(1)),
    /** The revenue that analysts expected of it on a day; null without analysts. */
    expectedOn: (day: number) =>
      analystsOf(company) ? expected(company, findEstimate('sales'), span, day) : null,
  };
};

export type Quarter = ReturnType<typeof quarterOf>;

/** The latest report on a day, with the quarters to which it is compared. */
export const reportOf = (company: Company, day: number) => {
  const last = company.lastReported(day);
  const [now, yearAgo, next] = [0, -4, 1].map(distance => quarterOf(company, last + distance));
  const middle = expected(company, findEstimate('sales'), { last: last + 1, quarters: 1 }, day);
  const [low, high] = [0.98, 1.02].map(share => amount(share * middle, company.currency));
  const growth = upFrom(now.revenue, yearAgo.revenue);
  return { last, now, yearAgo, next, growth, outlook: `${low} to ${high}` };
};
