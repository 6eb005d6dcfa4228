import { localTime, spanOf } from '../market/calendar';
import type { FiscalPeriod } from '../market/companies';
import { isEquity } from '../market/instruments';
import type { Point } from '../market/market';
import { computeItem } from '../market/statementItems';
import type { Command, Load, Unit } from './commands';
import { baseDayOf } from './frames';
import { firstDayOf, rateOf } from './fundamentals';

interface Figure {
  label: string;
  unit: Unit;
  item: string;
  isMoney: boolean;
}

const amount = (label: string, item: string): Figure => ({
  label,
  unit: 'millions',
  item,
  isMoney: true,
});
const perShare = (label: string, item: string): Figure => ({
  label,
  unit: 'price',
  item,
  isMoney: true,
});
const ratio = (label: string, item: string): Figure => ({
  label,
  unit: 'percent',
  item,
  isMoney: false,
});

const figures: Record<string, Figure> = {
  'gf.r': amount('Revenue', 'r'),
  'gf.ebitda': amount('EBITDA', 'ebitda'),
  'gf.ebit': amount('EBIT', 'ebit'),
  'gf.opinc': amount('Operating income', 'opinc'),
  'gf.fcf': amount('Free cash flow', 'levfcf'),
  'gf.netdebt': amount('Net debt', 'netdebt'),
  'gf.eps': perShare('Diluted EPS', 'eps'),
  'gf.dps': perShare('Dividends per share', 'dps'),
  'gf.roe': ratio('Return on equity', 'roe'),
  'gf.roc': ratio('Return on capital', 'roc'),
  'gf.gma': ratio('Gross margin', 'gma'),
  'gf.ebm': ratio('EBITDA margin', 'ebm'),
  'gf.nm': ratio('Net income margin', 'nm'),
  'gf.so': { ...amount('Shares outstanding', 'shareout'), isMoney: false },
};

const ENDINGS: [ending: string, period?: FiscalPeriod][] = [
  [''],
  ['-ltm', 'LTM'],
  ['-fq', 'quarterly'],
  ['-fy', 'annual'],
];

const toPeriod = (asked?: string): FiscalPeriod =>
  asked === 'quarterly' || asked === 'annual' ? asked : 'LTM';

const loadReports =
  ({ item, isMoney }: Figure, ownPeriod?: FiscalPeriod): Load =>
  (market, view, frame, askedPeriod) => {
    if (!isEquity(view.instrument)) return [];
    const company = market.companies.of(view.instrument);
    const { now } = view.moment;
    const period = ownPeriod ?? toPeriod(askedPeriod);
    const { last: latest, quarters } = company.spanOf(period, localTime(now).day);
    const firstDay = Math.max(firstDayOf(view), baseDayOf(frame, now));
    // One rate for all, so that the bars show the company and not the currency.
    const rate = isMoney ? rateOf(market, company, view) : 1;
    const points: Point[] = [];
    for (let last = latest; company.endOf(last) >= firstDay; last -= period === 'annual' ? 4 : 1) {
      const [, time] = spanOf('listed', company.endOf(last), 'market');
      const value = rate * computeItem(item, company, { last, quarters });
      if (Number.isFinite(value)) points.push({ time, value });
    }
    return points.reverse();
  };

/** Reported figures, one at the end of each quarter or fiscal year. */
export const periodCommands: Record<string, Command> = Object.fromEntries(
  Object.entries(figures).flatMap(([name, figure]) =>
    ENDINGS.map(([ending, period]): [string, Command] => [
      name + ending,
      { label: figure.label, unit: figure.unit, decimals: 2, load: loadReports(figure, period) },
    ]),
  ),
);
