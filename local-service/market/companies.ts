import { dayOf, weekdayOf, workdays } from './calendar';
import { unitsPerDollar } from './currencies';
import { Dividends } from './dividends';
import { type Equity, findInstrument } from './instruments';
import { LEVEL_DAY, type Prices } from './prices';
import { between, gauss, hashText, mix, pick, smoothGauss, unit } from './random';

/** What is added up over the quarters of a period, in millions of the company's currency. */
interface Flows {
  revenue: number;
  cost: number;
  ebitda: number;
  depreciation: number;
  amortisation: number;
  research: number;
  interest: number;
  interestIncome: number;
  unusual: number;
  tax: number;
  minorityShare: number;
  preferredDividend: number;
  netIncome: number;
  stockCompensation: number;
  operatingCash: number;
  capex: number;
  acquisitions: number;
  debtIssued: number;
  debtRepaid: number;
  stockIssued: number;
  stockRepurchased: number;
  dividendsPaid: number;
  /** Per share. */
  dividend: number;
}

/** What stands at the end of a period. */
interface Stocks {
  assets: number;
  equity: number;
  minorities: number;
  preferred: number;
  shortDebt: number;
  currentDebt: number;
  longDebt: number;
  currentLeases: number;
  longLeases: number;
  cash: number;
  shortInvestments: number;
  receivables: number;
  inventories: number;
  property: number;
  goodwill: number;
  intangibles: number;
  currentAssets: number;
  payables: number;
  currentLiabilities: number;
  employees: number;
}

export type Figures = Flows & Stocks & { quarters: number };

export type FiscalPeriod = 'annual' | 'quarterly' | 'LTM';

/** A fiscal year, quarter or the last four quarters: where it ends and how many quarters it has. */
export interface Span {
  last: number;
  quarters: 1 | 4;
}

/** Rounded so that sums still agree to far more digits than anybody compares. */
export const tidy = (value: number) => {
  const size = Math.abs(value);
  const scale = size < 1 ? 1e10 : size < 1000 ? 1e8 : 1e5;
  return Math.round(value * scale) / scale;
};

/**
 * One company's reports. Everything follows from a series of quarterly revenues with growth, season
 * and margins; quarters have numbers that count on without end.
 */
export class Company {
  readonly seed: number;

  readonly currency: string;

  /** Constant, so that figures per share add up over the quarters as those of the company do. */
  readonly shares: number;

  /** Null for a company that pays none. */
  readonly dividends: Dividends | null;

  /** The month, from 0, in which the fiscal year ends. */
  private readonly yearEnd: number;

  private readonly profile: ReturnType<typeof createProfile>;

  private readonly reported = new Map<number, number>();

  private readonly quarters = new Map<number, Figures>();

  private readonly years = new Map<number, Figures>();

  constructor(
    readonly equity: Equity,
    marketSeed: number,
    prices: Prices,
  ) {
    this.seed = hashText(equity.ULX, marketSeed);
    this.currency = equity.currency;
    const rate = unitsPerDollar[equity.currency] ?? 1;
    this.shares = Math.round((equity.size * 1e6 * rate) / equity.price.level);
    this.yearEnd = pick([11, 11, 11, 11, 11, 5, 8, 0, 2], hashText(equity.ULX), 20);
    this.profile = createProfile(equity, this.seed);
    this.dividends = this.createDividends(prices);
  }

  /* Quarters and their names. */

  private endMonthOf(quarter: number) {
    return 3 * quarter + (this.yearEnd % 3);
  }

  endOf(quarter: number) {
    const month = this.endMonthOf(quarter);
    return dayOf(Math.floor(month / 12), (month % 12) + 2, 1) - 1;
  }

  /** 1 to 4. */
  private placeInYear(quarter: number) {
    return (((((this.endMonthOf(quarter) - this.yearEnd) / 3) % 4) + 3) % 4) + 1;
  }

  /** The last quarter of a quarter's fiscal year. */
  yearEndOf(quarter: number) {
    return quarter + 4 - this.placeInYear(quarter);
  }

  labelOf({ last, quarters }: Span, isYear = quarters === 4) {
    const year = Math.floor(this.endMonthOf(this.yearEndOf(last)) / 12);
    if (isYear) return `FY ${year}`;
    return `${quarters === 4 ? 'LTM ' : ''}Q${this.placeInYear(last)} ${year}`;
  }

  /** Reports appear some weeks after the quarter, on a working day. */
  reportDayOf(quarter: number) {
    const wait = 24 + (mix(hashText(this.equity.ULX), 21) % 21);
    const day = this.endOf(quarter) + wait + (this.placeInYear(quarter) === 4 ? 9 : 0);
    return day + [1, 0, 0, 0, 0, 0, 2][weekdayOf(day)];
  }

  /** The latest quarter whose report is out on a day. */
  lastReported(day: number) {
    let quarter = this.reported.get(day);
    if (quarter === undefined) {
      quarter = Math.floor(day / 91.3) + 4 * 1970 + 2;
      while (this.reportDayOf(quarter) > day) quarter -= 1;
      if (this.reported.size > 100) this.reported.clear();
      this.reported.set(day, quarter);
    }
    return quarter;
  }

  spanOf(period: FiscalPeriod, day: number): Span {
    const last = this.lastReported(day);
    if (period === 'quarterly') return { last, quarters: 1 };
    if (period === 'LTM') return { last, quarters: 4 };
    const end = this.yearEndOf(last);
    return { last: end === last ? end : end - 4, quarters: 4 };
  }

  /* Figures. */

  private revenueOf(quarter: number) {
    const { revenue, growth, season, seed } = this.profile;
    const years = (quarter - LEVEL_QUARTER) / 4;
    // Good and bad times last for about a year each.
    const noise = 0.02 * smoothGauss(seed, quarter / 4) + 0.006 * gauss(seed, 5000 + quarter);
    return (revenue / 4) * Math.exp(growth * years + noise) * season[this.placeInYear(quarter) - 1];
  }

  /** Changes slowly around 1. */
  private drift(quarter: number, purpose: number, size: number) {
    return 1 + size * smoothGauss(mix(this.seed, purpose), quarter / 8);
  }

  quarterFigures(quarter: number): Figures {
    const found = this.quarters.get(quarter);
    if (found) return found;
    const figures = this.createQuarter(quarter);
    this.quarters.set(quarter, figures);
    return figures;
  }

  private earningsOf(quarter: number) {
    const { margin, grossMargin, depreciation, debt, assets, taxRate } = this.profile;
    const revenue = this.revenueOf(quarter);
    let trailing = revenue;
    for (let back = 1; back < 4; back += 1) trailing += this.revenueOf(quarter - back);
    const total = trailing * assets * this.drift(quarter, 1, 0.02);
    const allDebt = total * debt * this.drift(quarter, 2, 0.04);
    const gross = revenue * grossMargin * this.drift(quarter, 3, 0.01);
    const ebitda = revenue * margin * this.drift(quarter, 4, 0.03);
    const depreciations = revenue * depreciation * this.drift(quarter, 5, 0.02);
    const amortisation = depreciations * 0.22;
    const interest = (allDebt * 0.045) / 4;
    const interestIncome = total * 0.0006;
    const unusual = -0.004 * revenue * this.drift(quarter, 6, 0.2);
    const beforeTax = ebitda - depreciations - amortisation - interest + interestIncome + unusual;
    const tax = beforeTax > 0 ? beforeTax * taxRate : 0;
    const minorityShare = 0.004 * Math.abs(beforeTax - tax);
    const netIncome = beforeTax - tax - minorityShare;
    return {
      revenue,
      total,
      allDebt,
      gross,
      ebitda,
      depreciations,
      amortisation,
      interest,
      interestIncome,
      unusual,
      tax,
      minorityShare,
      netIncome,
    };
  }

  private createQuarter(quarter: number): Figures {
    const { capex, research, equityShare } = this.profile;
    const base = this.earningsOf(quarter);
    const { revenue, total, allDebt, netIncome } = base;
    const equity = total * equityShare * this.drift(quarter, 7, 0.02);
    const split = this.profile.debtSplit;
    const cashAndShort = total * this.profile.cash * this.drift(quarter, 8, 0.08);
    const receivables = revenue * 0.52 * this.drift(quarter, 9, 0.03);
    const inventories = (revenue - base.gross) * 0.62 * this.drift(quarter, 10, 0.03);
    const payables = (revenue - base.gross) * 0.48 * this.drift(quarter, 11, 0.03);
    const dividend = this.dividends?.amountOf(quarter) ?? 0;
    const earned = Math.abs(netIncome);
    const isLoss = this.profile.margin < 0;
    const depreciation = base.depreciations + base.amortisation;
    return {
      quarters: 1,
      revenue,
      cost: revenue - base.gross,
      ebitda: base.ebitda,
      depreciation,
      amortisation: base.amortisation,
      research: revenue * research,
      interest: base.interest,
      interestIncome: base.interestIncome,
      unusual: base.unusual,
      tax: base.tax,
      minorityShare: base.minorityShare,
      preferredDividend: (total * 0.002 * 0.05) / 4,
      netIncome,
      stockCompensation: revenue * 0.018,
      operatingCash: isLoss
        ? netIncome * 0.9
        : (netIncome + depreciation + revenue * 0.018) * this.drift(quarter, 12, 0.03),
      capex: -revenue * capex * this.drift(quarter, 13, 0.05),
      acquisitions: -revenue * 0.01 * this.drift(quarter, 14, 0.2),
      debtIssued: allDebt * 0.045 * this.drift(quarter, 15, 0.15),
      debtRepaid: -allDebt * 0.05 * this.drift(quarter, 16, 0.15),
      stockIssued: 0.012 * earned + 0.0005 * revenue,
      stockRepurchased: isLoss ? -0.0008 * revenue : -0.24 * earned * this.drift(quarter, 17, 0.2),
      dividendsPaid: (-dividend * this.shares) / 1e6,
      dividend,
      assets: total,
      equity,
      minorities: total * 0.004,
      preferred: total * 0.002,
      shortDebt: allDebt * split[0],
      currentDebt: allDebt * split[1],
      longDebt: allDebt * split[2],
      currentLeases: allDebt * split[3],
      longLeases: allDebt * split[4],
      cash: cashAndShort * 0.68,
      shortInvestments: cashAndShort * 0.32,
      receivables,
      inventories,
      property: total * 0.24,
      goodwill: total * 0.13,
      intangibles: total * 0.07,
      currentAssets: cashAndShort + receivables + inventories + total * 0.02,
      payables,
      currentLiabilities: payables + allDebt * (split[0] + split[1] + split[3]) + total * 0.06,
      employees: Math.round(Math.max(12, total * this.profile.employees)),
    };
  }

  figures({ last, quarters }: Span): Figures {
    if (quarters === 1) return this.quarterFigures(last);
    let year = this.years.get(last);
    if (!year) {
      year = { ...this.quarterFigures(last), quarters: 4 };
      for (let back = 1; back < 4; back += 1) {
        const part = this.quarterFigures(last - back);
        for (const name of flowNames) year[name] += part[name];
      }
      this.years.set(last, year);
    }
    return year;
  }

  /** A steady part of the earnings of the year before, in whole cents a quarter. */
  private createDividends(prices: Prices) {
    const { payout } = this.profile;
    if (!payout) return null;
    const offset = 28 + (mix(hashText(this.equity.ULX), 22) % 20);
    const yearly = new Map<number, number>();
    const inYear = (year: number) => {
      let amount = yearly.get(year);
      if (amount === undefined) {
        let earned = 0;
        for (let back = 0; back < 4; back += 1) earned += this.earningsOf(year - back).netIncome;
        amount = Math.round(((earned * 1e6) / this.shares / 4) * payout * 100) / 100;
        yearly.set(year, amount);
      }
      return amount;
    };
    return new Dividends(
      quarter => this.endOf(quarter) - offset,
      (quarter, index) => {
        const closes = prices.closesOf(this.equity);
        if (index <= closes.first) return 0;
        const amount = inYear(this.yearEndOf(quarter) - 4);
        // Long ago some shares cost less than such a dividend would allow.
        const isOld = workdays.days[index] < LEVEL_DAY;
        return isOld ? Math.min(amount, Math.floor(closes.at(index - 1) * 2) / 100) : amount;
      },
    );
  }
}

const flowNames = [
  'revenue',
  'cost',
  'ebitda',
  'depreciation',
  'amortisation',
  'research',
  'interest',
  'interestIncome',
  'unusual',
  'tax',
  'minorityShare',
  'preferredDividend',
  'netIncome',
  'stockCompensation',
  'operatingCash',
  'capex',
  'acquisitions',
  'debtIssued',
  'debtRepaid',
  'stockIssued',
  'stockRepurchased',
  'dividendsPaid',
  'dividend',
] as const satisfies readonly (keyof Flows)[];

/** The quarter for which a company's revenue is laid out; all others follow from it. */
const LEVEL_QUARTER = 4 * 2026;

const createProfile = (equity: Equity, seed: number) => {
  const { ULX, size, currency, industry } = equity;
  const own = hashText(ULX);
  const isLoss =
    ULX === 'eq-losses' || (size < 4000 && !ULX.startsWith('eq-no') && unit(own, 30) < 0.12);
  const margin = isLoss ? between(-0.9, -0.15, own, 31) : between(0.14, 0.42, own, 31);
  const depreciation = between(0.025, 0.05, own, 32);
  const earnings = Math.max(0.03, (margin - 1.25 * depreciation - 0.01) * 0.78);
  // A share costs so many times its earnings; without earnings, so many times its revenue.
  const multiple = isLoss ? between(2, 9, own, 33) : earnings * between(13, 34, own, 33);
  const season = [0, 1, 2, 3].map(place => 1 + 0.06 * gauss(own, 34 + place));
  const mean = season.reduce((sum, part) => sum + part) / 4;
  const weights = [0.06, 0.1, 0.66, 0.04, 0.14].map(
    (part, place) => part * between(0.8, 1.2, own, 40 + place),
  );
  const all = weights.reduce((sum, part) => sum + part);
  const isFull = ULX === 'eq-usfull';
  const paysNot =
    isLoss ||
    ULX === 'eq-nodivs' ||
    ULX === 'eq-newipo' ||
    (!isFull && unit(own, 38) < (industry.sector === 'Information Technology' ? 0.6 : 0.35));
  return {
    seed: mix(seed, 1),
    revenue: (size * (unitsPerDollar[currency] ?? 1)) / multiple,
    growth: isFull ? 0.085 : between(0.015, 0.14, own, 39),
    season: season.map(part => part / mean),
    margin,
    grossMargin: Math.max(margin + 0.12, between(0.3, 0.75, own, 46)),
    depreciation,
    research: between(0.01, 0.08, own, 47),
    taxRate: between(0.17, 0.26, own, 48),
    assets: between(1.1, 2.4, own, 49),
    equityShare: between(0.32, 0.55, own, 50),
    debt: between(0.1, 0.3, own, 51),
    debtSplit: weights.map(part => part / all),
    cash: between(0.06, 0.2, own, 52),
    capex: between(0.02, 0.07, own, 53),
    payout: paysNot ? 0 : between(0.2, 0.5, own, 54),
    employees: between(0.3, 1.4, own, 55) / (unitsPerDollar[currency] ?? 1),
  };
};

/** The companies behind the equities; a second listing leads to that of the first. */
export class Companies {
  private readonly companies = new Map<string, Company>();

  constructor(
    private readonly seed: number,
    private readonly prices: Prices,
  ) {}

  of(equity: Equity): Company {
    const ULX = equity.primary ?? equity.ULX;
    let company = this.companies.get(ULX);
    if (!company) {
      company = new Company(findInstrument(ULX) as Equity, this.seed, this.prices);
      this.companies.set(ULX, company);
    }
    return company;
  }
}
