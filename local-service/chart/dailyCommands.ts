import type { Market } from '../market';
import { localTime, workdays } from '../market/calendar';
import type { Company } from '../market/companies';
import { dividendFacts, snapshotAt, targetsOn } from '../market/companyKeys';
import { analystsOf, findEstimate, nextTwelveMonths, type Statistic } from '../market/estimates';
import { averageOfHoldings } from '../market/fundKeys';
import { isEquity, isFund } from '../market/instruments';
import type { View } from '../market/market';
import { ratioKeys, valuations } from '../market/valuations';
import { type Command, type Load, thin, type Unit } from './commands';
import { firstDayOf, rateOf } from './fundamentals';
import { loadCloses } from './priceCommands';

/** One point of an instrument's price series. */
interface Day {
  market: Market;
  view: View;
  /** From its point of view reports and estimates are read. */
  day: number;
  /** Of the trading day. */
  index: number;
  price: number;
  /** The last point stands for now, so that a line ends at what the tables show. */
  isLast: boolean;
}

/** No number for a day without a value. */
type Read = (day: Day) => number;

const byDay =
  (read: Read): Load =>
  (market, view, frame) => {
    const { instrument, moment } = view;
    if (!isEquity(instrument) && instrument.category !== 'ETF') return [];
    const firstDay = firstDayOf(view);
    const prices = thin(loadCloses(market, view, frame));
    return prices.flatMap(({ time, value: price }, place) => {
      const isLast = place === prices.length - 1;
      const { day } = localTime(isLast ? moment.now : time);
      if (day < firstDay) return [];
      const index = isLast ? moment.day : workdays.indexAt(day);
      const value = read({ market, view, day, index, price, isLast });
      return Number.isFinite(value) ? { time, value } : [];
    });
  };

/** As the key of this name: of the main listing, or of a fund's largest companies. */
const ratio = (label: string, key: string, unit: Unit = 'multiple'): Command => ({
  label,
  unit,
  load: byDay(({ market, view: { instrument, moment }, day, index, isLast }) => {
    const measure = (company: Company) => {
      // A fund may hold companies that are younger than itself.
      if (index < market.prices.closesOf(company.equity).first) return NaN;
      const last = isLast ? market.viewOf(company.equity, moment.now).quote.market : null;
      return valuations[ratioKeys[key]](snapshotAt(market, company, index, day, last?.price));
    };
    if (isFund(instrument)) return averageOfHoldings(market, instrument, measure) || NaN;
    // Who pays nothing has no yield.
    return (isEquity(instrument) && measure(market.companies.of(instrument))) || NaN;
  }),
});

const indicatedYield: Read = ({ market, view, index, price }) =>
  (100 * 4 * (dividendFacts(market, view.instrument, index)?.amount ?? NaN)) / price;

/** An amount that analysts name, at the day's rate like the price that is drawn beside it. */
const ofAnalysts = (read: (company: Company, day: number, market: Market) => number) =>
  byDay(({ market, view, day, index, isLast }) => {
    if (!isEquity(view.instrument)) return NaN;
    const company = market.companies.of(view.instrument);
    if (!analystsOf(company)) return NaN;
    return read(company, day, market) * rateOf(market, company, view, isLast ? undefined : index);
  });

const consensus = (word: string) =>
  ofAnalysts((company, day) => nextTwelveMonths(company, findEstimate(word), day).mean);

const target = (label: string, statistic: Statistic): Command => ({
  label,
  unit: 'price',
  decimals: 2,
  load: ofAnalysts((company, day, market) => targetsOn(market, company, day)[statistic]),
});

/** Valuations and analysts' figures, on the days of the price series. */
export const dailyCommands: Record<string, Command> = {
  'gf.pe': ratio('P/E (NTM)', 'f_pe'),
  'gf.peltm': ratio('P/E (LTM)', 'f_peltm'),
  'gf.evebitda': ratio('EV/EBITDA (NTM)', 'f_evebitda'),
  'gf.evebitdaltm': ratio('EV/EBITDA (LTM)', 'f_evebitdaltm'),
  'gf.pb': ratio('Price/Book', 'f_pb'),
  'gf.evs': ratio('EV/Sales (NTM)', 'f_evs'),
  'gf.evsltm': ratio('EV/Sales (LTM)', 'f_evsltm'),
  'gf.pfcfltm': ratio('P/FCF (LTM)', 'f_pfcfltm'),
  'gf.sip': ratio('Short interest', 'f_sip', 'percent'),
  'gf.dps_ltm_yield': ratio('Dividend yield (LTM)', 'f_dps_ltm_yield', 'percent'),
  'gf.dy': { label: 'Indicated yield', unit: 'percent', load: byDay(indicatedYield) },
  'gf.estsales_ntm': { label: 'Estimated sales', unit: 'millions', load: consensus('sales') },
  // On the axis of the price it would be a flat line.
  'gf.esteps_ntm': {
    label: 'Estimated EPS',
    unit: 'price',
    axis: 'earnings',
    decimals: 2,
    load: consensus('eps'),
  },
  'gf.estpt_low': target('Low target', 'low'),
  'gf-price-frequency': target('Average target', 'mean'),
  'gf.estpt_high': target('High target', 'high'),
};
