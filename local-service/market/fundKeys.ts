/*
 * Builds the table that answers questions about exchange-traded and mutual funds, one definition
 * per key. A reader receives the fund, a seed, the view and the question, and ofCategory wraps it
 * so that it applies to one category of instrument. Figures are drawn from the seed, computed from
 * closing prices, or added up over the positions that holdingsOf returns, so keys that share an
 * ingredient agree with each other. The fact tables go by enum member name; fundKeys translates
 * those names into the keys themselves when the module loads.
 */
import { EtfMetaKeysEnum } from '../../src/data/keys/EtfMetaKeysEnum';
import { MutualfundMetaKeysEnum } from '../../src/data/keys/MutualfundMetaKeysEnum';
import { dayOf, textFromDay } from './calendar';
import { type Company, tidy } from './companies';
import { snapshotAt } from './companyKeys';
import { holdingsOf } from './funds';
import { type Fund, type Instrument, isEquity, isFund } from './instruments';
import type { KeyDefinition, KeyTable, Question } from './keyTypes';
import type { Market, View } from './market';
import { exchangeNames, places } from './places';
import { between, gauss, hashText, mix, pick, unit } from './random';
import { ratioKeys, valuations } from './valuations';

type Read = (fund: Fund, seed: number, view: View, question: Question) => unknown;

/**
 * Classes of one portfolio share a seed, so seeded figures such as the management fee or the start
 * date agree between them; a fund without a portfolio is seeded by its own ULX. The cast to Fund
 * rests on isFor having matched the category first.
 */
const ofCategory =
  (category: string) =>
  (read: Read): KeyDefinition => ({
    isFor: instrument => instrument.category === category,
    value: (view, _, question) => {
      const fund = view.instrument as Fund;
      // Only null and undefined become null here; false, 0 and empty lists are real answers and
      // pass through.
      return read(fund, hashText(fund.portfolio ?? fund.ULX), view, question) ?? null;
    },
  });

const etf = ofCategory('ETF');
const mutual = ofCategory('Mutual Funds');

const finishedDay = ({ moment }: View) => textFromDay(moment.calendar.days[moment.finished]);

/**
 * The date is that of the last finished day, the same day whose close netAssetValue reads.
 */
const dated = (value: number, view: View) => ({ value: tidy(value), date: finishedDay(view) });

/* Size and flows. */

/** Without the premium or discount at which the market trades the fund. */
const netAssetValue = ({ instrument, moment }: View, { market }: Question) => {
  // Depends on the instrument, the market's seed and the day alone, so the size keys and the
  // premium key work from the same net asset value. A draw of 1 makes the premium 0.0008, and a
  // close of 100 becomes 99.92.
  const premium = 0.0008 * gauss(hashText(instrument.ULX, market.seed), moment.finished);
  return tidy(market.prices.closesOf(instrument).at(moment.finished) * (1 - premium));
};

/** In millions. */
const sharesOf = ({ price }: Fund, seed: number) =>
  Math.round((Math.exp(between(6.5, 12.5, seed, 1)) / price.level) * 100) / 100;

/**
 * In millions, like the share count. A draw of 1 moves 0.18 percent of the assets: with assets of
 * 10000, a draw of 1.5 gives an inflow of 27. Negative draws are outflows. Drawing by day index
 * makes f_flow equal to the first entry of the flow list.
 */
const flowOf = (fund: Fund, seed: number, index: number) =>
  Math.round(sharesOf(fund, seed) * fund.price.level * 0.0018 * gauss(mix(seed, 2), index) * 1000) /
  1000;

/** Two years of trading days. */
const FLOWS = 504;

const flows: Read = (fund, seed, { moment }) =>
  Array.from({ length: FLOWS }, (_, back) => {
    // Walks back from the last finished day, so the newest flow comes first. The calendar must
    // reach at least 503 trading days before that day.
    const index = moment.finished - back;
    const flow = flowOf(fund, seed, index);
    return { date: textFromDay(moment.calendar.days[index]), value: flow, aum: flow };
  });

/**
 * Share counts are in millions, so f_aum is too, while etf_tot_aum multiplies by 1e6 to give
 * single units: 400 million shares at 50 are 20000 in the one and 20000000000 in the other.
 */
const etfSize: KeyTable = {
  f_nav: {
    isFor: isFund,
    value: (view, _, question) => dated(netAssetValue(view, question), view),
  },
  f_etfshrs: etf((fund, seed, view) => dated(sharesOf(fund, seed), view)),
  f_aum: etf((fund, seed, view, question) =>
    dated(netAssetValue(view, question) * sharesOf(fund, seed), view),
  ),
  etf_tot_aum: etf((fund, seed, view, question) =>
    dated(netAssetValue(view, question) * sharesOf(fund, seed) * 1e6, view),
  ),
  f_flow: etf((fund, seed, view) => dated(flowOf(fund, seed, view.moment.finished), view)),
  etf_fund_flows: etf(flows),
  etf_dis_prem: etf((_, __, view, question) => {
    // Recovers the premium that netAssetValue took out: a close of 100 against a value of 99.92
    // gives about 0.08 percent. The result is positive when the fund trades above its net asset
    // value.
    const close = question.market.prices.closesOf(view.instrument).at(view.moment.finished);
    return dated(100 * (close / netAssetValue(view, question) - 1), view);
  }),
  etf_avg_vol: etf((_, __, view) => dated(view.quote.averageVolume ?? 0, view)),
};

/* What the funds hold. */

const shares = (fund: Fund, nameOf: (instrument: Instrument) => string | undefined) => {
  const sums = new Map<string, number>();
  for (const { instrument, weight } of holdingsOf(fund)) {
    // Positions without an instrument, and instruments for which nameOf gives nothing, gather
    // under Other, so their weight still counts towards the whole.
    const name = (instrument && nameOf(instrument)) || 'Other';
    sums.set(name, (sums.get(name) ?? 0) + weight);
  }
  // Fractions become percentages, the largest first: two positions of 0.3 and 0.2 in one sector
  // end as a single entry of 50.
  return [...sums]
    .sort((a, b) => b[1] - a[1])
    .map(([name, value]) => ({ name, value: tidy(100 * value) }));
};

const bySector = (instrument: Instrument) =>
  isEquity(instrument) ? instrument.industry.sector : 'Government';
const byIndustry = (instrument: Instrument) =>
  isEquity(instrument) ? instrument.industry.name : 'Government';
/**
 * A country that places does not list gives undefined, which shares then files under Other.
 */
const byCountry = ({ country = '' }: Instrument) => places[country]?.name;
const byRegion = ({ country = '' }: Instrument) => places[country]?.region;
const byCurrency = ({ unit: own }: Instrument) => own ?? undefined;
const byClass = ({ category }: Instrument) => (category === 'Bonds' ? 'Fixed Income' : 'Equity');
/**
 * The two comparisons add up to the index: a size of 500 gives 0, 5000 gives 1 and 20000 gives 2.
 * The limits are exclusive, so exactly 2000 is still Small Cap and exactly 10000 still Mid Cap.
 */
const bySize = (instrument: Instrument) =>
  isEquity(instrument)
    ? ['Small Cap', 'Mid Cap', 'Large Cap'][
        Number(instrument.size > 2000) + Number(instrument.size > 10000)
      ]
    : undefined;
/**
 * Drops the first two characters of a bond's ticker and uses the rest as the name of its maturity.
 */
const byMaturity = ({ ticker, category }: Instrument) =>
  category === 'Bonds' ? ticker.slice(2) : undefined;

const exposure =
  (nameOf: (instrument: Instrument) => string | undefined): Read =>
  fund =>
    shares(fund, nameOf);

/**
 * Relies on holdingsOf being sorted by weight. Weights stay fractions here, unlike the percentages
 * from shares. A position without an instrument keeps its raw name and ticker, has null for the
 * resolved ones and carries no ULX at all.
 */
const topTen: Read = fund =>
  holdingsOf(fund)
    .slice(0, 10)
    .map(({ instrument, weight, raw }) => ({
      ticker: instrument?.ticker ?? null,
      rawTicker: raw.ticker,
      tickerName: instrument?.name ?? null,
      rawTickerName: raw.name,
      weight,
      ...(instrument && { ULX: instrument.ULX }),
    }));

const topWeight = (fund: Fund) =>
  holdingsOf(fund)
    .slice(0, 10)
    .reduce((sum, { weight }) => sum + weight, 0);

const isBondFund = ({ holds }: Fund) => holds === '@bonds';

const regionOf = ({ holds }: Fund) =>
  holds === '@canada' ? 'Canada' : holds === '@europe' ? 'Europe' : 'North America';

/**
 * A value that starts with @ names a selection of instruments; any other value is itself the name
 * of a sector or industry.
 */
const focusOf = ({ holds }: Fund) => (holds.startsWith('@') ? 'Total Market' : holds);

const benchmarkOf = (fund: Fund) =>
  ({
    '@nasdaq100': 'Nasdaq 100 Index',
    '@large100': 'S&P 100 Index',
    '@large500': 'S&P 500 Index',
    '@large1000': 'Russell 1000 Index',
    '@small2000': 'Russell 2000 Index',
    '@canada': 'MSCI Canada Index',
    '@bonds': 'US Government Bond Index',
  })[fund.holds] ?? `${focusOf(fund)} Index`;

const issuerOf = ({ name }: Fund) => name.split(' ')[0];

/**
 * Years run from 1996 to 2013, and the 12th exists in each month. The inception, launch and IPO
 * dates all come from here, so they agree for a fund.
 */
const startOf = (seed: number) => dayOf(1996 + (mix(seed, 3) % 18), 1 + (mix(seed, 4) % 12), 12);

/**
 * The length of kind selects the draw, so kinds of equal length get the same house for a given
 * fund: Fund Services and Trust Company both have 13 characters.
 */
const provider =
  (kind: string): Read =>
  (_, seed) =>
    `${pick(['Harwick', 'Stonebridge', 'Merrowdale', 'Castlemere'], seed, kind.length)} ${kind}`;

/* Exchange-traded funds. */

const text =
  (value: string): Read =>
  () =>
    value;

/**
 * The bounds also select the draw: 1 and 14 give 97 + 182 = 279. Two keys with equal bounds
 * therefore show the same figure for a fund, and changing a bound changes the draw as well as the
 * range.
 */
const number =
  (low: number, high: number, digits = 2): Read =>
  (_, seed, view) =>
    dated(Number(between(low, high, seed, Math.round(low * 97 + high * 13)).toFixed(digits)), view);

/**
 * In percent, from 0.04 to 0.65 in steps of 0.01. The expense keys of both fund categories add to
 * this one value, which keeps their sums consistent.
 */
const fee = (seed: number) => Math.round(between(4, 65, seed, 5)) / 100;

/**
 * Names must match members of EtfMetaKeysEnum. The record is typed by plain strings and the lookup
 * uses a cast, so the compiler does not catch a misspelt one.
 */
const etfFacts: Record<string, Read> = {
  EtfIssuer: issuerOf,
  EtfAdvisor: fund => `${issuerOf(fund)} Advisors`,
  EtfDistributor: provider('Distributors'),
  EtfAdmin: provider('Fund Services'),
  EtfCustodian: provider('Trust Company'),
  EtfTransAgent: provider('Transfer Services'),
  EtfTrustee: provider('Trustees'),
  EtfFutComMer: provider('Futures'),
  EtfPortManager: text('Investment Committee'),
  EtfSubAdvisor: provider('Investment Management'),
  EtfInception: (_, seed) => textFromDay(startOf(seed)),
  EtfInceptionDate: (_, seed) => textFromDay(startOf(seed)),
  EtfFocus: focusOf,
  EtfAssetClass: text('Equity'),
  EtfCat: fund => (fund.holds.startsWith('@') ? 'Size and Style' : 'Sector'),
  EtfCl: text('Open-Ended Fund'),
  EtfBenchmark: benchmarkOf,
  EtfTaxClass: text('Regulated Investment Company'),
  EtfDevClass: text('Developed Markets'),
  EtfRegion: regionOf,
  EtfFYrEnd: text('31 December'),
  EtfDistFreq: text('Quarterly'),
  EtfListingExch: ({ exchange }) => exchangeNames[exchange] ?? exchange,
  EtfLoadMm: text('None'),
  EtfActive: () => false,
  EtfIsEtn: () => false,
  EtfHasPptions: (_, seed) => unit(seed, 6) < 0.85,
  EtfSsLevered: () => false,
  EtfLevAmt: () => 1,
  EtfBidAskSprd: (_, seed) => Math.round(between(1, 9, seed, 7)) / 100,
  EtfTopw10: fund => tidy(100 * topWeight(fund)),
  // Cash and the unpriced position count as holdings, so a selection of 100 instruments gives 102.
  EtfNum: (fund, _, view) => dated(holdingsOf(fund).length, view),
  EtfMgmtFee: (_, seed, view) => dated(fee(seed), view),
  EtfOtherExp: (_, __, view) => dated(0.01, view),
  EtfTotExp: (_, seed, view) => dated(fee(seed) + 0.01, view),
  EtfFeeWaivers: (_, __, view) => dated(0.005, view),
  // The net is the total less the waiver: a fee of 0.2 makes a total of 0.21 and, after 0.005 is
  // waived, a net of 0.205. A change to one of these constants has to be carried through the
  // others.
  EtfNetExp: (_, seed, view) => dated(fee(seed) + 0.005, view),
  EtfCreationSize: (_, __, view) => dated(50000, view),
  EtfCreationFee: (_, __, view) => dated(500, view),
  EtfOptVol: number(8000, 90000, 0),
  EtfPutVol: number(4000, 40000, 0),
  EtfCallVol: number(4000, 50000, 0),
  EtfPutCallRatio: number(0.5, 1.7),
  EtfSi: number(1, 14),
  EtfAssetClassExposure: exposure(byClass),
  EtfAssetTypeExposure: exposure(({ category }) => category),
  EqComp: exposure(bySize),
  EtfGeoEx: exposure(byCountry),
  EtfCurrencyEx: exposure(byCurrency),
  EtfSecEx: exposure(bySector),
  EtfGroupEx: exposure(bySector),
  EtfIndExt: exposure(byIndustry),
  EtfSubIndEx: exposure(byIndustry),
  EtfCpnEx: () => [],
  EtfMatEx: () => [],
  EtfConst: exposure(({ name }) => name),
  EtfTopp10: topTen,
};

/** Measures of a fund are those of its ten largest companies, by weight. */
export const averageOfHoldings = (
  market: Market,
  fund: Fund,
  measure: (company: Company) => number,
) => {
  let [sum, weights] = [0, 0];
  // The first ten positions are the largest. One that is no equity is skipped without being
  // replaced by the eleventh.
  for (const { instrument, weight } of holdingsOf(fund).slice(0, 10)) {
    const value =
      instrument && isEquity(instrument) ? measure(market.companies.of(instrument)) : NaN;
    // A company without a finite measure drops out of both sums, so it does not pull the average
    // towards zero. Weights of 0.06 and 0.04 with values of 20 and 30 give 2.4 / 0.1 = 24; if the
    // second value is NaN, the result is 20.
    if (Number.isFinite(value)) {
      sum += weight * value;
      weights += weight;
    }
  }
  // Null when none of the ten had a usable value, which also avoids dividing by zero.
  return weights ? sum / weights : null;
};

const ofCompanies =
  (measure: string): Read =>
  (fund, _, view, { market, today }) => {
    const value = averageOfHoldings(market, fund, company =>
      valuations[measure](snapshotAt(market, company, view.moment.priced - 1, today)),
    );
    // A missing average makes the whole answer null instead of a dated record around null.
    return value === null ? null : dated(value, view);
  };

/** The valuation keys that the app reads for exchange-traded funds as well. */
export const etfRatios: Record<string, KeyDefinition> = Object.fromEntries(
  Object.entries(ratioKeys).map(([key, measure]) => [key, etf(ofCompanies(measure))]),
);

/* Mutual funds. */

const onlyBonds =
  (read: Read): Read =>
  (fund, ...rest) =>
    isBondFund(fund) ? read(fund, ...rest) : null;
const onlyEquity =
  (read: Read): Read =>
  (fund, ...rest) =>
    isBondFund(fund) ? null : read(fund, ...rest);

/**
 * Passes all the reader's arguments on and wraps only its result. Null stays null, so a key that
 * does not apply is not answered with a record around nothing.
 */
const record =
  (name: 'name' | 'value', read: Read): Read =>
  (...question) => {
    const value = read(...question);
    return value === null ? null : { [name]: value };
  };

/**
 * The exponent spreads funds evenly by order of magnitude, from about 178 million to about 43.7
 * billion, in single units. This is the whole portfolio; classShare gives the part of one class.
 */
const assets = (seed: number) => Math.round(Math.exp(between(19, 24.5, seed, 8)));
/**
 * A whole number without the date that number attaches.
 */
const bare =
  (low: number, high: number): Read =>
  (_, seed) =>
    Math.round(between(low, high, seed, high));
/**
 * A fund without a share class counts as class A for fees, loads and its part of the assets alike.
 */
const classOf = ({ shareClass = 'A' }: Fund) => shareClass;
/** Fees are higher for the classes that are sold through advisers. */
const classFee = (fund: Fund, seed: number) =>
  fee(seed) + ({ A: 0.25, C: 1, I: 0, R: 0.5 }[classOf(fund)] ?? 0);

/**
 * A name here that matches no member of MutualfundMetaKeysEnum is never read, and the member it
 * was meant for falls back to otherMutualFact without an error.
 */
const mutualFacts: Record<string, Read> = {
  // Adding the remainder to 1e8 keeps the result at nine digits, from 100000000 to 999999999, with
  // no need for padding.
  CUSIP: (_, seed) => String(1e8 + (mix(seed, 9) % 9e8)),
  RIC_SYMBOL: ({ ticker }) => `${ticker}.O`,
  LIPPER_SYMBOL: (_, seed) => String(6e7 + (mix(seed, 10) % 1e7)),
  MF_FULL_NAME: ({ name }) => name,
  MF_LEGAL_NAME: ({ portfolio }) => `${portfolio} Trust`,
  MF_SHARE_CLASS: classOf,
  MF_ASSET_TYPE: fund => (isBondFund(fund) ? 'Bond' : 'Equity'),
  MF_ASSET_UNIVERSE: text('Mutual Funds'),
  MF_GEO_FOCUS: fund => (fund.holds === '@canada' ? 'Canada' : 'United States of America'),
  MF_DOMICILE: text('United States'),
  MF_FUND_TYPE: text('Open-End Fund'),
  MF_LEGAL_STRUCTURE: text('Investment Trust'),
  MF_DISTRIB_FREQ: fund => (isBondFund(fund) ? 'Monthly' : 'Annually'),
  MF_PX_UP_SCH: text('Daily'),
  MF_PX_VAL_SCH: text('Daily'),
  MF_VAL_FREQ: text('Daily'),
  MF_REINV_TYPE: text('Reinvested'),
  MF_LOAD_TYPE: fund => ({ A: 'Front-End Load', C: 'Level Load' })[classOf(fund)] ?? 'No Load',
  MF_PRIMARY_EXCH: record('value', text('NASDAQ')),
  MF_NO_TNA_AVAIL: () => false,
  MF_IS_DOLLAR_NAV: () => false,
  MF_IS_PX_LAG: () => false,
  MF_IPO_DATE_INT: (_, seed) => textFromDay(startOf(seed)),
  MF_LAUNCH_DATE_INT: (_, seed) => textFromDay(startOf(seed)),
  MF_INCEPTION_DATE: (_, seed) => textFromDay(startOf(seed)),
  MF_IPO_PRICE: () => 10,
  MF_LAUNCH_PRICE: () => 10,
  MF_MIN_INVEST_INITIAL: fund => (classOf(fund) === 'I' ? 1000000 : 2500),
  MF_MIN_INVEST_REGULAR: () => 100,
  MF_MIN_INVEST_INITIAL_IRA: () => 1000,
  MF_MIN_INVEST_SUB_IRA: () => 50,
  MF_VAL_DEL: bare(1, 2),
  MF_SHARE_CLASS_ID: (_, seed) => String(mix(seed, 11) % 1e8),
  MF_FUND_FAMILY_ID: fund => String(hashText(issuerOf(fund)) % 1e6),
  MF_FUND_PORTFOLIO_ID: (_, seed) => String(mix(seed, 12) % 1e8),
  MF_REGISTERED_COUNTRIES: () => [{ name: 'United States', value: 100 }],
  MF_CLASSIFICATION: fund => (isBondFund(fund) ? 'Core Bond' : 'Core Equity'),
  MF_LIPPER: fund => (isBondFund(fund) ? 'Core Bond Funds' : 'Multi-Cap Core Funds'),
  MF_FUND_OBJECTIVE: fund => (isBondFund(fund) ? 'Income' : 'Growth'),
  MF_BROAD_BENCHMARK: fund => (isBondFund(fund) ? 'US Aggregate Bond Index' : 'S&P 500 Index'),
  MF_FUND_BENCHMARK: benchmarkOf,
  MF_PEER_BENCHMARK: benchmarkOf,
  MF_CUSTODIAN: record('name', provider('Trust Company')),
  MF_INVESTMENT_ADVISOR: record('name', fund => `${issuerOf(fund)} Advisors`),
  MF_FUND_MANAGER_CO: record('name', fund => `${issuerOf(fund)} Asset Management`),
  MF_ADMINISTRATOR: record('name', provider('Fund Services')),
  MF_TRANSFER_AGENT: record('name', provider('Transfer Services')),
  MF_AVG_QUALITY: onlyBonds(
    record('value', (_, seed) => pick(['AAA', 'AA', 'A', 'BBB'], seed, 13)),
  ),
  MF_CALC_AVG_QUALITY: onlyBonds(
    record('value', (_, seed) => pick(['AAA', 'AA', 'A', 'BBB'], seed, 13)),
  ),
  MF_AGGTNA: (_, seed, view) => dated(assets(seed), view),
  MF_AVGNETASSETS: (fund, seed, view) => dated(Math.round(assets(seed) * classShare(fund)), view),
  MF_MONTHENDTNA: (fund, seed, view) => dated(Math.round(assets(seed) * classShare(fund)), view),
  // Assets of 1000000000, of which class A has 0.4, at a price level of 20 make 20000000 shares.
  MF_SHARES_OUTSTANDING: (fund, seed, view) =>
    dated(Math.round((assets(seed) * classShare(fund)) / fund.price.level), view),
  MF_MKTCAP_WAVG: onlyEquity((fund, _, view) => dated(averageSize(fund), view)),
  MF_MAX_SALES_CHARGE: (fund, _, view) => dated({ A: 5.75, C: 1 }[classOf(fund)] ?? 0, view),
  // These are the surcharges that classFee adds to the management fee, so the two tables have to
  // change together.
  MF_12B1: (fund, _, view) => dated({ A: 0.25, C: 1, R: 0.5 }[classOf(fund)] ?? 0, view),
  MF_MGMT_FEES: (_, seed, view) => dated(fee(seed), view),
  MF_NON_MGMT_FEES: (fund, seed, view) => dated(classFee(fund, seed) - fee(seed) + 0.05, view),
  // Management and other fees add up to this total, and the net is 0.05 less. With a fee of 0.3,
  // class A has 0.3 of other fees, a total of 0.6 and a net of 0.55.
  MF_TOT_EXP_FEES: (fund, seed, view) => dated(classFee(fund, seed) + 0.05, view),
  MF_NET_EXP_FEES: (fund, seed, view) => dated(classFee(fund, seed), view),
  MF_TURNOVER: number(8, 95),
  MF_YIELD_30D: number(0.6, 4.4),
  MF_YIELD_SEC: number(0.6, 4.3),
  MF_YIELD_LTM: number(0.5, 4.5),
  MF_YIELD_MONTH: number(0.05, 0.4),
  MF_AVG_COUPON: onlyBonds(number(2.5, 5)),
  MF_YTM: onlyBonds(number(3.5, 5.5)),
  MF_EFF_MATURITY: onlyBonds(number(3, 12)),
  MF_NOMINAL_MATURITY: onlyBonds(number(4, 14)),
  MF_DURATION_EFF: onlyBonds(number(2, 8)),
  MF_PE: onlyEquity(number(14, 30)),
  MF_PE_L: onlyEquity(number(13, 29)),
  MF_PB: onlyEquity(number(1.4, 6)),
  MF_PB_L: onlyEquity(number(1.3, 5.9)),
  MF_PS: onlyEquity(number(0.9, 4)),
  MF_PS_L: onlyEquity(number(0.8, 3.9)),
  MF_PC: onlyEquity(number(7, 22)),
  MF_PD: onlyEquity(number(20, 70)),
  MF_EBIT_INT: onlyEquity(number(5, 25)),
  MF_CHARGE_SCHEDULE: fund => [{ name: 'Front-End', value: { A: 5.75 }[classOf(fund)] ?? 0 }],
  MF_CHARGE_GLOBAL: (fund, seed) => [{ name: 'Annual', value: tidy(classFee(fund, seed)) }],
  MF_ASSET_ALLOC: exposure(byClass),
  MF_INVST_COUNTRIES: exposure(byCountry),
  MF_REGION_ALLOC: exposure(byRegion),
  MF_EQ_REGION_ALLOC: onlyEquity(exposure(byRegion)),
  MF_FI_REGION_ALLOC: onlyBonds(exposure(byRegion)),
  MF_SUB_INDUSTRY_ALLOC: onlyEquity(exposure(byIndustry)),
  MF_SECTOR_ALLOC: exposure(bySector),
  MF_DEBT_TYPE_ALLOC: onlyBonds(exposure(() => 'Government')),
  MF_MATURITY_ALLOC: onlyBonds(exposure(byMaturity)),
  MF_DEBTOR_ALLOC: onlyBonds(exposure(byCountry)),
  MF_MKT_CAP_ALLOC: onlyEquity(exposure(bySize)),
  MF_EQ_COUNTRY_ALLOC: onlyEquity(exposure(byCountry)),
  MF_FI_COUNTRY_ALLOC: onlyBonds(exposure(byCountry)),
  MF_NA_FOREIGN_ALLOC: exposure(({ country }) => (country === 'US' ? 'Domestic' : 'Foreign')),
};

/**
 * The four parts sum to 1, so the classes together make up the portfolio's assets. Being declared
 * after mutualFacts is fine, because the readers there call it only once the module has loaded.
 */
const classShare = (fund: Fund) => ({ A: 0.4, C: 0.1, I: 0.4, R: 0.1 })[classOf(fund)] ?? 0.25;

/**
 * Weights are not scaled up again, so cash and positions that are no equity count as zero. A
 * weight of 0.06 in a company of size 3000 adds 180000000.
 */
const averageSize = (fund: Fund) =>
  holdingsOf(fund).reduce(
    (sum, { instrument, weight }) =>
      sum + (instrument && isEquity(instrument) ? weight * instrument.size * 1e6 : 0),
    0,
  );

/** Comparisons are lists; every other figure of a fund's companies is a number between these. */
const otherMutualFact = (name: string): Read => {
  if (name.endsWith('_COMPS')) return () => [];
  // Hashing the name into the seed gives each fact its own figure, which stays the same for a fund
  // from one question to the next.
  return onlyEquity((_, seed, view) =>
    dated(Math.round(between(3, 19, mix(seed, hashText(name)), 1) * 100) / 100, view),
  );
};

/**
 * Tells the keys that belong to mutual funds alone, by prefix, from the others. The others are
 * left out of the mutual set, where they would replace an earlier entry under the same key.
 */
const isShared = (key: string) => !/^(mf_|cusip|ric_symbol|lipper_symbol)/.test(key);

/**
 * Later entries win over earlier ones with the same key, so the order of the spreads matters: the
 * explicit keys at the end replace whatever the enum produced for them.
 */
export const fundKeys: KeyTable = {
  ...Object.fromEntries(
    Object.entries(etfFacts).map(([name, read]) => [
      EtfMetaKeysEnum[name as keyof typeof EtfMetaKeysEnum],
      etf(read),
    ]),
  ),
  ...etfSize,
  ...Object.fromEntries(
    Object.entries(MutualfundMetaKeysEnum)
      .filter(([, key]) => !isShared(key))
      .map(([name, key]) => [key, mutual(mutualFacts[name] ?? otherMutualFact(name))]),
  ),
  mf_distributionyield_previousday_1y: mutual(number(0.5, 4.5)),
  net_exp_ratio: {
    isFor: isFund,
    value: view => dated(fee(hashText(view.instrument.ULX)), view),
  },
};
