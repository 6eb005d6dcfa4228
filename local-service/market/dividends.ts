import { quotedPairs } from '../../src/data/virtual/components';
import { addMonths, dayOf, workdays } from './calendar';
import { type Equity, findInstrument, type Instrument, isEquity } from './instruments';
import type { Prices } from './prices';
import { between, hashText } from './random';

export const dividendDaysAround = (exIndex: number) => {
  const ex = workdays.days[exIndex];
  const on = (distance: number) => workdays.days[workdays.indexAt(ex + distance)];
  return { announced: on(-24), ex, record: on(1), paid: on(18) };
};

/**
 * Four dividends a year. They are numbered like quarters, four times the year and some, and worked
 * out when somebody asks: most questions are about the last one alone.
 */
export class Dividends {
  private readonly amounts = new Map<number, number>();

  constructor(
    private readonly exDay: (quarter: number) => number,
    private readonly amount: (quarter: number, exIndex: number) => number,
  ) {}

  /** The index of the ex-date: the first trading day from the given one on. */
  indexOf(quarter: number) {
    return workdays.indexAt(this.exDay(quarter) - 1) + 1;
  }

  /** Per share; 0 when there was none. */
  amountOf(quarter: number) {
    let amount = this.amounts.get(quarter);
    if (amount === undefined) {
      amount = this.amount(quarter, this.indexOf(quarter));
      // No number as long as the prices do not reach its day.
      if (!Number.isNaN(amount)) this.amounts.set(quarter, amount);
    }
    return amount;
  }

  /** The days on which it is declared, goes ex, finds its owners and is paid. */
  daysOf(quarter: number) {
    return dividendDaysAround(this.indexOf(quarter));
  }

  /** The last dividend whose ex-date is not after a day. */
  lastUpTo(index: number) {
    let quarter = Math.floor(workdays.days[index] / 91.3125) + 4 * 1970 + 2;
    while (this.indexOf(quarter) > index) quarter -= 1;
    return quarter;
  }
}

/** A steady share of the price. */
const fromPrice = (instrument: Instrument, prices: Prices) => {
  const share = between(0.004, 0.03, hashText(instrument.ULX), 11) / 4;
  return new Dividends(
    quarter => addMonths(dayOf(2000, 3, 18), 3 * (quarter - 4 * 2000)),
    (_, index) => {
      const closes = prices.closesOf(instrument);
      if (index <= closes.first) return 0;
      return Math.round(closes.at(index - 1) * share * 1000) / 1000;
    },
  );
};

const PAYING = ['ETF', 'Closed-End Funds', 'Preferred Security'];

/** An instrument's dividends in its trading currency; null for one that never pays any. */
export const dividendsOf = (
  instrument: Instrument,
  prices: Prices,
  ofCompany: (equity: Equity) => Dividends | null,
): Dividends | null => {
  if (!isEquity(instrument)) {
    return PAYING.includes(instrument.category) ? fromPrice(instrument, prices) : null;
  }
  const dividends = ofCompany(instrument);
  if (!dividends || !instrument.primary) return dividends;
  const pair = findInstrument(quotedPairs.USDCAD) as Instrument;
  return new Dividends(
    quarter => workdays.days[dividends.indexOf(quarter)],
    (quarter, index) => {
      // Looked up each time: a later clock makes the closes anew.
      const rate = prices.closesOf(pair).at(index - 1);
      return Math.round(dividends.amountOf(quarter) * rate * 1e6) / 1e6;
    },
  );
};
