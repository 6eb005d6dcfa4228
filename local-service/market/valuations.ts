import type { Company } from './companies';
import { analystsOf, findEstimate, forwardGrowth, nextTwelveMonths } from './estimates';
import { hashText, unit } from './random';
import { computeItem } from './statementItems';

/** A company at one day's price of its main listing, in its own currency. */
export class Snapshot {
  constructor(
    readonly company: Company,
    /** From this day's point of view reports and estimates are read. */
    readonly day: number,
    readonly price: number,
    /** The dividends of the last twelve months and the yearly rate of the latest, per share. */
    readonly dividends: () => { paid: number; rate: number },
  ) {}

  get cap() {
    return (this.price * this.company.shares) / 1e6;
  }

  get value() {
    return (
      this.cap + this.last('debt') + this.last('pref') + this.last('minorbs') - this.last('cashst')
    );
  }

  /** Over the last twelve months, or at the end of the latest quarter. */
  last(item: string) {
    return computeItem(item, this.company, this.company.spanOf('LTM', this.day));
  }

  next(word: string) {
    if (!analystsOf(this.company)) return NaN;
    return nextTwelveMonths(this.company, findEstimate(word), this.day).mean;
  }
}

type Measure = (snapshot: Snapshot) => number;

/** Multiples above 500 and below zero say nothing. */
const multiple =
  (measure: Measure, most = 500): Measure =>
  snapshot => {
    const value = measure(snapshot);
    return value >= 0 && value <= most ? value : NaN;
  };

const yieldOf =
  (measure: Measure, canBeNegative = false): Measure =>
  snapshot => {
    const value = 100 * measure(snapshot);
    return canBeNegative || value >= 0 ? value : NaN;
  };

const freeCash = (s: Snapshot) => s.last('cf') + s.last('capex');
const bought = (s: Snapshot) => -(s.last('comrep') + s.last('comiss')) / s.cap;
const repaid = (s: Snapshot) => -(s.last('debtrep') + s.last('debtiss')) / s.cap;
const paid = (s: Snapshot) => -s.last('divpaid') / s.cap;
const trailing = (s: Snapshot) => s.price / s.last('eps');

export const growthOfEarnings = (company: Company, day: number) => {
  if (!analystsOf(company)) return NaN;
  const { value } = forwardGrowth(company, findEstimate('eps'), 5, day);
  return value === null ? NaN : 100 * value;
};

/** By the names under which the app shows them. They are the app's own formulas. */
export const valuations: Record<string, Measure> = {
  dy: s => (100 * s.dividends().rate) / s.price,
  'dy-ltm': s => (100 * s.dividends().paid) / s.price,
  'dy-ntm': s => (100 * s.next('dps')) / s.price,
  mkt: s => s.cap,
  ev: s => s.value,
  pb: multiple(s => s.cap / s.last('totceq')),
  ptb: multiple(s => s.cap / (s.last('totoutbsdat') * s.last('tbv_share'))),
  peltm: multiple(trailing),
  pe: multiple(s => s.price / (s.next('eps') || s.next('eps_rpt'))),
  'peltm-gaap': multiple(trailing),
  'pe-gaap': multiple(s => s.price / s.next('eps_rpt')),
  peg: multiple(s => trailing(s) / growthOfEarnings(s.company, s.day), 50),
  psltm: multiple(s => s.cap / s.last('r')),
  ps: multiple(s => s.cap / s.next('sales')),
  'pfcf-ltm': multiple(s => s.cap / freeCash(s)),
  'pfcf-ntm': multiple(s => s.cap / s.next('fcf')),
  evebitltm: multiple(s => s.value / s.last('ebit')),
  evebitntm: multiple(s => s.value / s.next('ebit')),
  evebitdaltm: multiple(s => s.value / s.last('ebitda')),
  evebitda: multiple(s => s.value / s.next('ebitda')),
  evsltm: multiple(s => s.value / s.last('r')),
  evs: multiple(s => s.value / s.next('sales')),
  'evfcf-ltm': multiple(s => s.value / freeCash(s)),
  'evfcf-ntm': multiple(s => s.value / s.next('fcf')),
  'fcf-yld-mktcap-ltm': yieldOf(s => freeCash(s) / s.cap),
  'fcf-yld-mktcap-ntm': yieldOf(s => s.next('fcf') / s.cap),
  'fcf-yld-ev-ltm': yieldOf(s => freeCash(s) / s.value),
  'fcf-yld-ev-ntm': yieldOf(s => s.next('fcf') / s.value),
  'buyback-yield': yieldOf(bought, true),
  'debt-payback-yield': yieldOf(repaid, true),
  'dps-ltm-yield': yieldOf(paid, true),
  'shareholder-yield': yieldOf(s => repaid(s) + bought(s) + paid(s), true),
  'shareholder-yield-ex': yieldOf(s => bought(s) + paid(s), true),
  mkt_gp: multiple(s => s.cap / s.last('gp')),
  gp_mkt_yld: yieldOf(s => s.last('gp') / s.cap),
  ev_gp: multiple(s => s.value / s.last('gp')),
  gp_ev_yld: yieldOf(s => s.last('gp') / s.value),

  pebit: multiple(s => s.cap / s.last('ebit')),
  pebitda: multiple(s => s.cap / s.last('ebitda')),
  pe_norm: multiple(s => s.price / s.last('epsnorm')),
  ebitda_margin: s => s.last('ebm'),
  ebit_margin: s => s.last('em'),
  ebt_norm_margin: s => s.last('ebtexcmar'),
  net_income_norm_margin: s => s.last('ninormmgn'),
  net_debt_ebitda: s => s.last('debte'),
  /** In millions of shares, and in percent of all. */
  si: s => (s.company.shares / 1e6) * shortShare(s),
  sip: s => 100 * shortShare(s),
};

const shortShare = ({ company, day }: Snapshot) =>
  0.006 +
  0.06 * unit(hashText(company.equity.ULX), 95) +
  0.01 * unit(company.seed, Math.floor(day / 15));

/** The service's own keys for the same measures. */
export const ratioKeys: Record<string, string> = {
  f_ps: 'ps',
  f_psltm: 'psltm',
  f_ptb: 'ptb',
  f_pebit: 'pebit',
  f_pebitda: 'pebitda',
  f_evebitfwd: 'evebitntm',
  f_evebit: 'evebitltm',
  f_evebitda: 'evebitda',
  f_evebitdaltm: 'evebitdaltm',
  f_evs: 'evs',
  f_evsltm: 'evsltm',
  f_evfcfltm: 'evfcf-ltm',
  f_evfcf: 'evfcf-ntm',
  f_pb: 'pb',
  f_pe: 'pe',
  f_pe_norm: 'pe_norm',
  f_pe_gaap: 'peltm-gaap',
  f_peg: 'peg',
  f_peltm: 'peltm',
  f_pfcf: 'pfcf-ntm',
  f_pfcfltm: 'pfcf-ltm',
  f_pfcf_yld: 'fcf-yld-mktcap-ltm',
  f_pfcf_yld_ntm: 'fcf-yld-mktcap-ntm',
  f_evfcf_yld: 'fcf-yld-ev-ltm',
  f_evfcf_yld_ntm: 'fcf-yld-ev-ntm',
  f_si: 'si',
  f_sip: 'sip',
  f_shr_yield: 'shareholder-yield',
  f_shr_yield_ex: 'shareholder-yield-ex',
  f_dps_ltm_yield: 'dps-ltm-yield',
  f_buyout_yield: 'buyback-yield',
  f_debt_payback_yield: 'debt-payback-yield',
  f_mkt_gp: 'mkt_gp',
  f_gp_mkt_yld: 'gp_mkt_yld',
  f_ev_gp: 'ev_gp',
  f_gp_ev_yld: 'gp_ev_yld',
  f_ebitda_margin: 'ebitda_margin',
  f_ebit_margin: 'ebit_margin',
  f_ebt_norm_margin: 'ebt_norm_margin',
  f_net_income_norm_margin: 'net_income_norm_margin',
  f_net_debt_ebitda: 'net_debt_ebitda',
};
