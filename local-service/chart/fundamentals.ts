import type { Market } from '../market';
import { dayOf } from '../market/calendar';
import type { Company } from '../market/companies';
import type { View } from '../market/market';

/** Figures look two years back, and the calendar begins in 1999. */
const EARLIEST_DAY = dayOf(2001, 1, 1);

/** The day before which an instrument has no company figures to show. */
export const firstDayOf = ({ moment, first }: View) =>
  Math.max(EARLIEST_DAY, moment.calendar.days[first]);

/**
 * What one unit of a company's currency is worth in that of a listing, at the close of a day. By
 * default the rate of today's keys.
 */
export const rateOf = (
  market: Market,
  { currency }: Company,
  { instrument: { unit }, moment }: View,
  index = market.momentOf('global', moment.now).finished,
) => {
  if (!unit || unit === currency) return 1;
  const [from, to] = [currency, unit].map(code => market.prices.dollarRate(code, index));
  return from && to ? to / from : 1;
};
