import { textFromDay } from './calendar';
import type { Company, Figures, Span } from './companies';
import { hashText, mix, unit } from './random';

/**
 * Amounts and figures per share are in the company's currency and can be converted; all other
 * figures are percentages, ratios, counts or dates.
 */
type Measure = 'money' | 'perShare' | 'plain';

type Formula = (figures: Figures, company: Company, span: Span) => number;

const share = (value: number, { shares }: Company) => (value * 1e6) / shares;
const percent = (part: number, whole: number) => (100 * part) / whole;

const debtOf = (f: Figures) =>
  f.shortDebt + f.currentDebt + f.longDebt + f.currentLeases + f.longLeases;
const cashOf = (f: Figures) => f.cash + f.shortInvestments;
const netDebt = (f: Figures) => debtOf(f) - cashOf(f);
const grossProfit = (f: Figures) => f.revenue - f.cost;
const ebit = (f: Figures) => f.ebitda - f.depreciation;
const beforeTax = (f: Figures) => f.netIncome + f.tax + f.minorityShare;
const normalIncome = (f: Figures) => f.netIncome - 0.8 * f.unusual;
/** Capital expenditure is negative. */
const freeCash = (f: Figures) => f.operatingCash + f.capex;
const operatingExpense = (f: Figures) => grossProfit(f) - ebit(f);
const commonEquity = (f: Figures) => f.equity - f.minorities - f.preferred;
const tangible = (f: Figures) => commonEquity(f) - f.goodwill - f.intangibles;
const capital = (f: Figures) => debtOf(f) + f.equity;
const working = (f: Figures) => f.currentAssets - f.currentLiabilities;
const investing = (f: Figures) => f.capex + f.acquisitions;
const financing = (f: Figures) =>
  f.debtIssued + f.debtRepaid + f.stockIssued + f.stockRepurchased + f.dividendsPaid;
/** Of a year, also where the figures are those of a quarter. */
const yearly = (f: Figures, value: number) => (value * 4) / f.quarters;
const days = (f: Figures, part: number, flow: number) => (365 * part) / yearly(f, flow);
const spare = (f: Figures) => f.ebitda + f.capex;

const money: Record<string, Formula> = {
  r: f => f.revenue,
  ras: f => f.revenue,
  rgaap: f => f.revenue,
  rsub: f => 0.97 * f.revenue,
  revs: f => 0.97 * f.revenue,
  rother: f => 0.03 * f.revenue,
  cogs: f => f.cost,
  cgs: f => 0.98 * f.cost,
  cogsgaapa: f => f.cost,
  gp: grossProfit,
  rd: f => f.research,
  rdexpfn: f => f.research,
  rdexpgaap: f => f.research,
  sga: f => operatingExpense(f) - f.research,
  sgasup: f => operatingExpense(f) - f.research,
  sgagaap: f => operatingExpense(f) - f.research,
  toexp: f => f.revenue - ebit(f),
  totothope: operatingExpense,
  ebitda: f => f.ebitda,
  ebitda_incl: f => f.ebitda,
  ebitdar: f => 1.03 * f.ebitda,
  ebitdacapex: spare,
  da: f => f.depreciation,
  daebitda: f => f.depreciation,
  dacf: f => f.depreciation,
  dasuppl: f => f.depreciation - f.amortisation,
  dasupplcf: f => f.depreciation - f.amortisation,
  danotes: f => f.depreciation - f.amortisation,
  amo: f => f.amortisation,
  ebit,
  opinc: ebit,
  ebita: f => ebit(f) + f.amortisation,
  intexp: f => -f.interest,
  intexpgaap: f => -f.interest,
  intexpinccap: f => -f.interest,
  intinc: f => f.interestIncome,
  intinv: f => f.interestIncome,
  niexp: f => f.interestIncome - f.interest,
  totnonrec: f => f.unusual,
  ebt: beforeTax,
  ebtexitm: f => beforeTax(f) - f.unusual,
  tax: f => f.tax,
  inctaxgaap: f => f.tax,
  earn: f => f.netIncome + f.minorityShare,
  nicomp: f => f.netIncome + f.minorityShare,
  nic: f => f.netIncome + f.minorityShare,
  minor: f => -f.minorityShare,
  ni: f => f.netIncome,
  nicf: f => f.netIncome,
  nigaap: f => f.netIncome,
  epbfei: f => f.netIncome,
  niavail: f => f.netIncome - f.preferredDividend,
  nicommexitm: f => f.netIncome - f.preferredDividend,
  dilni: f => f.netIncome - f.preferredDividend,
  dilnigaap: f => f.netIncome - f.preferredDividend,
  prefdiv: f => f.preferredDividend,
  ninorm: normalIncome,

  totass: f => f.assets,
  tagaap: f => f.assets,
  tle: f => f.assets,
  curass: f => f.currentAssets,
  cash: f => f.cash,
  cashst: cashOf,
  stinv: f => f.shortInvestments,
  ar: f => f.receivables,
  receiv: f => f.receivables,
  inven: f => f.inventories,
  ppe: f => f.property,
  gppe: f => 1.6 * f.property,
  accdep: f => -0.6 * f.property,
  gw: f => f.goodwill,
  ointan: f => f.intangibles,
  intang: f => f.goodwill + f.intangibles,
  ltasst: f => f.assets - f.currentAssets,
  currl: f => f.currentLiabilities,
  ap: f => f.payables,
  liab: f => f.assets - f.equity,
  tlgaap: f => f.assets - f.equity,
  toteq: f => f.equity,
  segaap: f => f.equity,
  totceq: commonEquity,
  tbv: tangible,
  minorbs: f => f.minorities,
  pref: f => f.preferred,
  tcap: capital,
  debt: debtOf,
  stdebt: f => f.shortDebt,
  curpordeb: f => f.currentDebt,
  curpor: f => f.currentDebt + f.currentLeases,
  ltdebt: f => f.longDebt,
  curporlea: f => f.currentLeases,
  curporlealia: f => f.currentLeases,
  capleas: f => f.longLeases,
  ltporlealia: f => f.longLeases,
  netdebt: netDebt,
  workcap: working,
  netwcap: f => working(f) - cashOf(f),

  cf: f => f.operatingCash,
  cfogaap: f => f.operatingCash,
  capex: f => f.capex,
  acqui: f => f.acquisitions,
  cashinv: investing,
  cfigaap: investing,
  cashfin: financing,
  cffgaap: financing,
  netchgcash: f => f.operatingCash + investing(f) + financing(f),
  chgcashgaap: f => f.operatingCash + investing(f) + financing(f),
  levfcf: freeCash,
  unlevfcf: f => freeCash(f) + 0.75 * f.interest,
  stkcomp: f => f.stockCompensation,
  stobastot: f => f.stockCompensation,
  debtiss: f => f.debtIssued,
  debtrep: f => f.debtRepaid,
  netdebtchg: f => f.debtIssued + f.debtRepaid,
  comiss: f => f.stockIssued,
  comrep: f => f.stockRepurchased,
  divpaid: f => f.dividendsPaid,
  comdivcf: f => f.dividendsPaid,
  cstkdiv: f => -f.dividendsPaid,
  interestpaid: f => f.interest,
  /** In thousands. */
  revwork: f => (1000 * yearly(f, f.revenue)) / f.employees,
  ffo: f => f.netIncome + f.depreciation,
};

const perShare: Record<string, Formula> = {
  eps: (f, c) => share(f.netIncome, c),
  epsb: (f, c) => share(f.netIncome, c),
  epscont: (f, c) => share(f.netIncome, c),
  epsincl: (f, c) => share(f.netIncome, c),
  epsinclgaap: (f, c) => share(f.netIncome, c),
  epsbinclgaap: (f, c) => share(f.netIncome, c),
  epsexgaap: (f, c) => share(f.netIncome, c),
  basic_eps_incl: (f, c) => share(f.netIncome, c),
  basic_eps_excl: (f, c) => share(f.netIncome, c),
  dilut_eps_incl: (f, c) => share(f.netIncome, c),
  dilut_eps_excl: (f, c) => share(f.netIncome, c),
  dilut_eps_norm: (f, c) => share(normalIncome(f), c),
  epsnorm: (f, c) => share(normalIncome(f), c),
  epsbnorm: (f, c) => share(normalIncome(f), c),
  dps: f => f.dividend,
  rps: (f, c) => share(f.revenue, c),
  total_rev_share: (f, c) => share(f.revenue, c),
  bv_share: (f, c) => share(commonEquity(f), c),
  bvsharep: (f, c) => share(commonEquity(f), c),
  tbv_share: (f, c) => share(tangible(f), c),
  tbvshr: (f, c) => share(tangible(f), c),
  tbvshrr: (f, c) => share(tangible(f), c),
  cash_share: (f, c) => share(cashOf(f), c),
  cassha: (f, c) => share(cashOf(f), c),
  cf_share: (f, c) => share(f.operatingCash, c),
  fcfshr: (f, c) => share(f.operatingCash, c),
  epsextgaap: () => 0,
  special_div_share: () => 0,
  specdps: () => 0,
  casheps: (f, c) => share(f.netIncome + f.amortisation, c),
  ffoshare: (f, c) => share(f.netIncome + f.depreciation, c),
};

const plain: Record<string, Formula> = {
  shrs: (_, c) => c.shares / 1e6,
  shrsb: (_, c) => c.shares / 1e6,
  sha: (_, c) => c.shares / 1e6,
  shareout: (_, c) => c.shares / 1e6,
  totoutbsdat: (_, c) => c.shares / 1e6,
  totoutfildat: (_, c) => c.shares / 1e6,
  outbsdat: (_, c) => c.shares / 1e6,
  outfildat: (_, c) => c.shares / 1e6,
  wabsgaap: (_, c) => c.shares / 1e6,
  wadsgaap: (_, c) => c.shares / 1e6,
  workers: f => f.employees,
  avgemp: f => f.employees,
  fultim: f => Math.round(0.9 * f.employees),
  numday: f => (f.quarters === 1 ? 91 : 365),

  taxrate: f => percent(f.tax, beforeTax(f)),
  payout: f => percent(-f.dividendsPaid, f.netIncome),
  gma: f => percent(grossProfit(f), f.revenue),
  em: f => percent(ebit(f), f.revenue),
  ebm: f => percent(f.ebitda, f.revenue),
  ebitamgn: f => percent(ebit(f) + f.amortisation, f.revenue),
  nm: f => percent(f.netIncome, f.revenue),
  niacm: f => percent(f.netIncome - f.preferredDividend, f.revenue),
  ninormmgn: f => percent(normalIncome(f), f.revenue),
  earcomar: f => percent(f.netIncome + f.minorityShare, f.revenue),
  ebtincmar: f => percent(beforeTax(f), f.revenue),
  ebtexcmar: f => percent(beforeTax(f) - f.unusual, f.revenue),
  sgamgn: f => percent(operatingExpense(f) - f.research, f.revenue),
  lfcfmgn: f => percent(freeCash(f), f.revenue),
  ufcfmgn: f => percent(freeCash(f) + 0.75 * f.interest, f.revenue),
  capexrev: f => percent(-f.capex, f.revenue),
  roe: f => percent(f.netIncome, f.equity),
  roa: f => percent(f.netIncome, f.assets),
  roc: f => percent(0.78 * ebit(f), capital(f)),
  roca: f => percent(f.netIncome - f.preferredDividend, commonEquity(f)),
  retcapchp: f => percent(0.78 * ebit(f), capital(f)),
  recearass: f => percent(normalIncome(f), f.assets),
  la: f => percent(f.assets - f.equity, f.assets),
  de: f => percent(debtOf(f), f.equity),
  dc: f => percent(debtOf(f), capital(f)),
  totdebcap: f => percent(debtOf(f), capital(f)),
  ltde: f => percent(f.longDebt, f.equity),
  ltdc: f => percent(f.longDebt, capital(f)),
  debtotlia: f => percent(debtOf(f), f.assets - f.equity),
  cfocl: f => percent(f.operatingCash, f.currentLiabilities),
  networcaptotass: f => percent(working(f) - cashOf(f), f.assets),
  /** A fraction, unlike its neighbours. */
  networcaprev: f => (working(f) - cashOf(f)) / yearly(f, f.revenue),

  cr: f => f.currentAssets / f.currentLiabilities,
  qr: f => (cashOf(f) + f.receivables) / f.currentLiabilities,
  debte: f => netDebt(f) / yearly(f, f.ebitda),
  debtebitda: f => debtOf(f) / yearly(f, f.ebitda),
  debtebitdacapx: f => debtOf(f) / yearly(f, spare(f)),
  ndebtebitdacapx: f => netDebt(f) / yearly(f, spare(f)),
  ebitint: f => ebit(f) / f.interest,
  ei: f => f.ebitda / f.interest,
  ebitdacapxint: f => spare(f) / f.interest,
  totdebtotrev: f => debtOf(f) / yearly(f, f.revenue),
  apar: f => f.payables / f.receivables,
  intassrev: f => (f.goodwill + f.intangibles) / yearly(f, f.revenue),
  ffoint: f => (f.netIncome + f.depreciation) / f.interest,
  ffogropro: f => (f.netIncome + f.depreciation) / grossProfit(f),
  ffototdeb: f => yearly(f, f.netIncome + f.depreciation) / debtOf(f),
  ffoplucasstdeb: f =>
    (yearly(f, f.netIncome + f.depreciation) + cashOf(f)) / (f.shortDebt + f.currentDebt),
  tat: f => yearly(f, f.revenue) / f.assets,
  asstur: f => yearly(f, f.revenue) / f.assets,
  fat: f => yearly(f, f.revenue) / f.property,
  it: f => yearly(f, f.cost) / f.inventories,
  art: f => yearly(f, f.revenue) / f.receivables,
  dso: f => days(f, f.receivables, f.revenue),
  dio: f => days(f, f.inventories, f.cost),
  dpo: f => days(f, f.payables, f.cost),
  ccc: f =>
    days(f, f.receivables, f.revenue) +
    days(f, f.inventories, f.cost) -
    days(f, f.payables, f.cost),
  basdefint: f => days(f, cashOf(f) + f.receivables, f.revenue - f.ebitda),
  altz: f =>
    (1.2 * working(f) + 1.4 * 0.5 * f.equity + 3.3 * yearly(f, ebit(f)) + yearly(f, f.revenue)) /
      f.assets +
    (0.6 * 2.2 * f.equity) / (f.assets - f.equity),
};

const formulas: Record<string, Formula> = { ...money, ...perShare, ...plain };

/** What each family of growth rates is about. */
const grown: Record<string, string> = {
  eps: 'eps',
  ebit: 'ebit',
  inv: 'inven',
  ta: 'totass',
  te: 'toteq',
  capex: 'capex',
  dps: 'dps',
  gp: 'gp',
  ni: 'ni',
  nppe: 'ppe',
  lfcf: 'levfcf',
  nii: 'netintinc',
  tbv: 'tbv',
  cfo: 'cf',
  ebitda: 'ebitda',
  ufcf: 'unlevfcf',
  tr: 'r',
  ce: 'totceq',
  earco: 'earn',
  accrec: 'ar',
  ebi: 'ebita',
  ninor: 'ninorm',
  pro: 'll',
  groloa: 'grossloa',
  all: 'allowll',
  totequ: 'toteq',
};

const list = (text: string) => new Set(text.split(/\s+/));

const PERCENTAGES = list(
  'allchaoff allnonperloa alltotloa chaofftotavgloa groloatotdep levrat netintinctotrev netloatotdep ' +
    'nonperasstotass nonperloatotass nonperloatotloa prochaoff tieonerat totavgcetotavgass ' +
    'totavgequtotavgass totcaprat totequalltotloa mgmratret expretpendom expretpenfor cosbor ' +
    'penratcomgrodom penratcomgrofor storegrowth orggrorat assmangrorat floper yeaper shointper ' +
    'shointoveflo divyie impunrtaxbenefftax yeacha',
);
const MULTIPLES = list(
  'cortieonecaprat covrat earassintbealia equtieonecaprat intexpavgass intexpcov intincavgass ' +
    'intonborcov intrat netintincavgass nonintexpavgass nonintincavgass nonperassequ ' +
    'nonperassloaore tietwocaprat tevtotrev tevebi mkttotrev mktebtexc peexc pbv tevebit evebitfwd ' +
    'bet bet1yr bet2yr lassplfac cumsplfac avgmarz cfpsfwd',
);
const COUNTS = list('empundunicon partim numbra avgtememp ecsnumsha ftonumsha numshacla numshaoth');
const SHARES = list(
  'claoutbsdat othoutbsdat claoutfildat othoutfildat shareout_imp shareout_imp_out ' +
    'shareout_imp_exer avgdaivol vollaswk vollasmth vollas3mt vollas6mt vollasyr shoint',
);
/** Cash that flows out, and what a balance sheet deducts. */
const NEGATIVE = list(
  'capbnk capexmaint ltdpaid stdpaid totdebrepbnk comrepbnk prerepbnk prefstkpur prefdivpaid ' +
    'specdiv acqreass annpay nukcon nukcf trestock allowll accamogw accamointass',
);
/** Their value is the end of the period, as a number of the form YYYYMMDD. */
const DATES = list('per perbs percf last_period fy_end lasspldat');

/** Items that other figures are computed from; every company has them. */
const ALWAYS = list(
  'r cogs gp ebitda ebit da ni eps dps divpaid totass liab toteq debt stdebt curpordeb ltdebt ' +
    'curporlea capleas pref minorbs cashst totoutbsdat payout capex comrep comiss debtrep debtiss cf ' +
    'gma em ebm nm roe roa roc epsinclgaap dilut_eps_norm epsnorm ninorm ebt netdebt taxrate ' +
    'totceq tbv_share workers per perbs percf last_period fy_end',
);

export interface StatementItem {
  measure: Measure;
  /** Null when the company has no such figure. */
  value(company: Company, span: Span): number | null;
}

/** The figure of an item that is computed, for those who need it in any case. */
export const computeItem = (name: string, company: Company, span: Span) =>
  formulas[name](company.figures(span), company, span);

const finite = (value: number) => (Number.isFinite(value) ? value : null);

/** Some part of revenue or assets, always the same for one company. */
const invented = (name: string, isPosition: boolean): Formula => {
  const seed = hashText(name);
  return (f, company) => {
    const part = 0.5 + unit(mix(seed, company.seed), 1);
    if (PERCENTAGES.has(name)) return 2 + 18 * part * unit(seed, 2);
    if (MULTIPLES.has(name)) return 0.4 + 4 * part * unit(seed, 2);
    if (COUNTS.has(name)) return Math.round(0.2 * part * f.employees);
    if (SHARES.has(name)) return (0.2 * part * company.shares) / 1e6;
    const size = (NEGATIVE.has(name) ? -1 : 1) * (0.002 + 0.03 * unit(seed, 3));
    return part * size * (isPosition ? f.assets : f.revenue);
  };
};

const growth = (
  name: string,
  years: number,
  find: (name: string) => StatementItem,
): StatementItem => {
  const item = find(grown[name] ?? name);
  return {
    measure: 'plain',
    value: (company, span) => {
      const last = item.value(company, span);
      const first = item.value(company, { ...span, last: span.last - 4 * years });
      // Expenditure is negative and grows all the same.
      const sign = name === 'capex' || NEGATIVE.has(grown[name]) ? -1 : 1;
      if (last === null || first === null || sign * last <= 0 || sign * first <= 0) return null;
      return 100 * ((last / first) ** (1 / years) - 1);
    },
  };
};

const GROWTH = /^(\w+?)(?:cagr(\d+)|(\d+)(?:yranngro|yranncag|yanncag))$/;
const SINGLE_GROWTH: Record<string, string> = { epsg1y: 'eps', revg1y: 'tr' };

const measureOf = (name: string): Measure => {
  if (name in perShare) return 'perShare';
  const isNumber = [PERCENTAGES, MULTIPLES, COUNTS, SHARES].some(set => set.has(name));
  return name in plain || isNumber ? 'plain' : 'money';
};

/** The item with this name, which is its key without "f_". */
export const createStatementItem = (
  name: string,
  isPosition: boolean,
  find: (name: string) => StatementItem,
): StatementItem => {
  if (name in SINGLE_GROWTH) return growth(SINGLE_GROWTH[name], 1, find);
  const family = GROWTH.exec(name);
  if (family) return growth(family[1], Number(family[2] ?? family[3]), find);
  if (DATES.has(name)) {
    return {
      measure: 'plain',
      value: (company, { last }) => Number(textFromDay(company.endOf(last)).replace(/-/g, '')),
    };
  }
  const formula = formulas[name] ?? invented(name, isPosition);
  const seed = hashText(name);
  const isCertain = ALWAYS.has(name);
  return {
    measure: measureOf(name),
    value: (company, span) => {
      const isMissing =
        !isCertain &&
        company.equity.ULX !== 'eq-usfull' &&
        unit(mix(seed, hashText(company.equity.ULX)), 4) < 0.1;
      if (isMissing) return null;
      if (name === 'payout' && company.figures(span).netIncome <= 0) return null;
      return finite(formula(company.figures(span), company, span));
    },
  };
};
