import { partsOf, textFromDay, workdays } from './calendar';
import { type Company, tidy } from './companies';
import { snapshotAt } from './companyKeys';
import { analystsOf, expected, findEstimate } from './estimates';
import { findInstrument, isEquity } from './instruments';
import type { Question } from './keyTypes';

/** In millions or per share. */
const AMOUNTS = (
  'sales gp ebitda ebit net_income_norm net_debt int_expense cfo fcf capex da ebt_norm ebt_gaap ' +
  'net_income_gaap eps eps_gaap book_value_share cash_eps cash_flow_share dps nav_share'
).split(' ');
const PERCENTAGES = ['gm', 'roe', 'roa', 'eff_tax_rate'];
const MARGINS = ['ebitda', 'ebit', 'net_income_norm', 'ebt_norm'];

/** A fiscal year is named by its last quarter. All figures that it lacks are NaN. */
const figureOf = (company: Company, word: string, last: number, today: number) =>
  last <= company.lastReported(today) || analystsOf(company)
    ? expected(company, findEstimate(word), { last, quarters: 4 }, today)
    : NaN;

/** The company at the end of a reported year, else at its latest close; none before its listing. */
const snapshotOf = (company: Company, last: number, { market, now, today }: Question) => {
  const view = market.viewOf(company.equity, now);
  const [index, day] =
    last <= company.lastReported(today)
      ? [workdays.indexAt(company.endOf(last)), company.reportDayOf(last)]
      : [view.moment.priced - 1, today];
  return market.closeAt(view, index, false) && snapshotAt(market, company, index, day);
};

const columnOf = (company: Company, last: number, question: Question) => {
  const figure = (word: string, end = last) => figureOf(company, word, end, question.today);
  const money = (amount: number) => question.convert(amount, company.currency);
  const { cap, value, price } = snapshotOf(company, last, question) ?? {
    cap: NaN,
    value: NaN,
    price: NaN,
  };
  const column: Record<string, number> = {
    f_mkt: money(cap),
    f_ev: money(value),
    f_ps: cap / figure('sales'),
    f_evs: value / figure('sales'),
    f_ev_gp: value / figure('gp'),
    f_evebitda: value / figure('ebitda'),
    f_evebitfwd: value / figure('ebit'),
    f_net_debt_ebitda: figure('net_debt') / figure('ebitda'),
    f_pe_norm: price / figure('eps'),
    f_pe_gaap: price / figure('eps_gaap'),
  };
  for (const word of AMOUNTS) {
    const ratio = figure(word) / figure(word, last - 4);
    column[`f_estact_blended_${word}`] = money(figure(word));
    column[`fest_${word}_pct_chg_yoy`] = ratio < 0 ? NaN : ratio - 1;
  }
  for (const name of PERCENTAGES) {
    const word = `${name}_pct`;
    column[`f_estact_blended_${word}`] = figure(word);
    column[`fest_${name}_chg_yoy`] = (figure(word) - figure(word, last - 4)) / 100;
  }
  for (const word of MARGINS) column[`f_${word}_margin`] = figure(word) / figure('sales');
  return column;
};

/** The reported figures or the consensus of each fiscal year that ends in these calendar years. */
export const estimateData = (
  { id, startYear, endYear }: { id: string; startYear: number; endYear: number },
  question: Question,
) => {
  const dates: Record<string, object> = {};
  const data: Record<string, Record<string, number | null>> = {};
  const instrument = findInstrument(id);
  if (!instrument || !isEquity(instrument)) return { dates, data };

  const company = question.market.companies.of(instrument);
  for (let year = startYear; year <= endYear; year += 1) {
    const period = `FY${year}`;
    const last = company.yearEndOf(4 * year);
    const end = company.endOf(last);
    dates[period] = {
      date: textFromDay(end),
      fy: year,
      fq: 4,
      cy: year,
      cq: Math.ceil(partsOf(end).month / 3),
      actual: last <= company.lastReported(question.today),
    };
    for (const [key, value] of Object.entries(columnOf(company, last, question))) {
      data[key] ??= {};
      data[key][period] = Number.isFinite(value) ? tidy(value) : null;
    }
  }
  return { dates, data };
};
