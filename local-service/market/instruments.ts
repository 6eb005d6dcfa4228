import { Category } from '../../src/core/model/category';
import {
  type BondCountry,
  bondCountryNames,
  bondYields,
  type CurrencyCode,
  currencyNames,
  type QuotedPair,
  quotedPairs,
} from '../../src/data/virtual/components';
import { dayOf, type Schedule } from './calendar';
import { unitsPerDollar } from './currencies';
import { industries, type Industry } from './industries';
import { americanYields, funds, futures, indices } from './listedInstruments';
import { between, hashText, mix, pick, unit } from './random';

interface PriceModel {
  /**
   * "growth" wanders away from its level in the long run, "rate" stays around it; a "yield" does so
   * too, but in steps of points instead of shares, so that it can be negative.
   */
  readonly kind: 'growth' | 'rate' | 'yield';
  /** What it costs on the day on which all levels are given. */
  readonly level: number;
  /** Deviation of a year's change: a share of the price, for a yield points. */
  readonly volatility: number;
  /** How much of the common movement of all markets it takes. */
  readonly beta: number;
  readonly decimals: number;
  /** Instruments that rise and fall together name the same movement. */
  readonly movement?: string;
}

export interface Instrument {
  readonly ULX: string;
  readonly ticker: string;
  readonly identifier: string;
  readonly name: string;
  readonly category: Category;
  readonly exchange: string;
  /** Two letters; absent where an instrument belongs to no country. */
  readonly country?: string;
  /** The trading currency, the unit of a yield, or null. */
  readonly unit: string | null;
  readonly schedule: Schedule;
  readonly price: PriceModel;
  /** The first day on which it traded, in days since 1970; none: since the calendar began. */
  readonly listed?: number;
  /** Listed this number of days before today, whenever that is. */
  readonly listedAgo?: number;
  /** A position that nobody quotes. */
  readonly unpriced?: boolean;
  /** A pair that follows from others: which it is multiplied by (1) or divided by (-1). */
  readonly factors?: readonly (readonly [ULX: string, power: 1 | -1])[];
}

export interface Fund extends Instrument {
  /** From where its holdings are taken; see `funds.ts`. */
  readonly holds: string;
  /** Mutual funds: classes of one fund have the same portfolio. */
  readonly portfolio?: string;
  readonly shareClass?: string;
}

export interface Equity extends Instrument {
  readonly industry: Industry;
  /** The currency of the company's reports. */
  readonly currency: string;
  /** Market capitalisation in millions of US dollars on the day of the levels. */
  readonly size: number;
  /** The company's main listing, when this is another one. */
  readonly primary?: string;
}

const EQUITY_COUNT = 3200;
const CANADIAN = 90;
const AMERICAN = 3000;

/** Cases that tests and developers look for; all others get an id made from their ticker. */
const known: Record<string, { index: number } & Partial<Equity>> = {
  USFL: { ULX: 'eq-usfull', index: 0, size: 900000 },
  NOCV: { ULX: 'eq-nocovr', index: 1, size: 9000 },
  NBUY: { ULX: 'eq-nobuys', index: 2, size: 40000 },
  NIPO: { ULX: 'eq-newipo', index: 3, size: 12000, listedAgo: 20 },
  LOSS: { ULX: 'eq-losses', index: 4, size: 6000 },
  NDIV: { ULX: 'eq-nodivs', index: 5, size: 80000 },
  EODP: { ULX: 'eq-eodeod', index: 7, size: 2500, schedule: 'daily' },
};
const SECOND = 6;

/** "eq-" and six letters or digits that follow from the ticker alone. */
const toULX = (kind: string, ticker: string) =>
  `${kind}-${(hashText(ticker, hashText(kind)) % 36 ** 6).toString(36).padStart(6, '0')}`;

const starts = (
  'Al Ard Bel Bor Bran Cal Cas Cor Dal Del Dor Dun El Ell Fal Fen Gal Gar Hal Har Hel Hol Ist Jor ' +
  'Kal Kel Kor Lan Lor Lun Mar Mel Mor Nar Nel Nor Ol Or Pal Pel Por Quil Ral Rav Ros Sal Sel Sol ' +
  'Tal Tor Ul Val Vel Vor Wal Wen Wil Yar Zan Zel'
).split(' ');
const ends = (
  'aris aven axon bera bury cott dale dane dell dine dora erra eska essa field ford gate grove haven ' +
  'hurst ica iden ika indo istra isto kirk land leigh lin lona luna mark meer mont nara neth nia onda ' +
  'ora orra ova quist ridge rio sen shaw sten tane tera thorpe ton tova una vale vanta vero wick wood yard'
).split(' ');

const rootOf = (index: number) => {
  const place = (index * 1327 + 411) % (starts.length * ends.length);
  return starts[place % starts.length] + ends[Math.floor(place / starts.length)];
};

/** Three or four letters of the name, in their order as long as such are free. */
const tickerOf = (root: string, taken: Set<string>) => {
  const [first, ...rest] = root.toUpperCase();
  for (let length = 2; length <= 3; length += 1) {
    for (let code = 0; code < 2 ** rest.length; code += 1) {
      const letters = rest.filter((_, place) => (code >> place) & 1);
      const ticker = first + letters.join('');
      if (letters.length === length && !taken.has(ticker)) return ticker;
    }
  }
  for (let code = 0; ; code += 1) {
    const tail = [0, 1, 2].map(place => 65 + (mix(hashText(root), code * 3 + place) % 26));
    const ticker = first + String.fromCharCode(...tail);
    if (!taken.has(ticker)) return ticker;
  }
};

const american = ['XNYS', 'XNAS'];
const foreign: readonly [country: string, exchange: string, currency: string, suffix: string][] = [
  ['GB', 'XLON', 'GBP', 'plc'],
  ['DE', 'XETR', 'EUR', 'AG'],
  ['JP', 'XTKS', 'JPY', 'KK'],
  ['FR', 'XPAR', 'EUR', 'SA'],
  ['CH', 'XSWX', 'CHF', 'AG'],
  ['AU', 'XASX', 'AUD', 'Ltd'],
  ['HK', 'XHKG', 'HKD', 'Ltd'],
  ['NL', 'XAMS', 'EUR', 'NV'],
  ['SE', 'XSTO', 'SEK', 'AB'],
  ['KR', 'XKRX', 'KRW', 'Co Ltd'],
  ['IN', 'XNSE', 'INR', 'Ltd'],
  ['BR', 'BVMF', 'BRL', 'SA'],
  ['IT', 'XMIL', 'EUR', 'SpA'],
  ['ES', 'XMAD', 'EUR', 'SA'],
  ['DK', 'XCSE', 'DKK', 'A/S'],
  ['NO', 'XOSL', 'NOK', 'ASA'],
];

/** Canadian and other foreign companies stand among the American ones, so that any part is mixed. */
const homeOf = (index: number, counts: { CA: number; other: number }) => {
  if (index === SECOND || (index % 12 === 11 && counts.CA < CANADIAN)) {
    counts.CA += 1;
    return ['CA', 'XTSE', 'CAD', 'Inc'] as const;
  }
  if (index % 16 === 9 && counts.other < EQUITY_COUNT - AMERICAN - CANADIAN) {
    counts.other += 1;
    return foreign[counts.other % foreign.length];
  }
  return [
    'US',
    pick(american, index, 3),
    'USD',
    pick(['Inc', 'Corp', 'Inc', 'Co'], index, 4),
  ] as const;
};

const TECHNOLOGY = industries.filter(({ sector }) => sector === 'Information Technology');

/** From trillions at the head of the list to a hundred million at its end. */
const sizeOf = (index: number) =>
  2_900_000 * (index + 1) ** -0.85 * (1.05 - index / EQUITY_COUNT) ** 1.2;

const priceLevel = (size: number, seed: number) =>
  Math.round(Math.min(900, 6 * size ** 0.24 * Math.exp(between(-0.6, 0.6, seed, 5))) * 100) / 100;

const createEquities = (): Equity[] => {
  const taken = new Set([...Object.keys(known), ...funds.map(([, ticker]) => ticker)]);
  const byIndex = new Map(Object.entries(known).map(([ticker, entry]) => [entry.index, ticker]));
  const counts = { CA: 0, other: 0 };
  return Array.from({ length: EQUITY_COUNT }, (_, index) => {
    const root = rootOf(index);
    const ticker = byIndex.get(index) ?? (index === SECOND ? 'USFL' : tickerOf(root, taken));
    taken.add(ticker);
    const seed = hashText(ticker);
    const industry = index < 12 ? TECHNOLOGY[index % TECHNOLOGY.length] : pick(industries, seed, 1);
    const [country, exchange, currency, suffix] = homeOf(index, counts);
    const { index: _index, ...own } = known[ticker] ?? {};
    const size = own.size ?? sizeOf(index);
    return {
      ULX: toULX('eq', ticker),
      ticker,
      identifier: `${ticker}:${country}`,
      name: `${root} ${pick(industry.words, seed, 2)} ${suffix}`,
      category: Category.EQUITY,
      exchange,
      country,
      unit: currency,
      schedule: 'listed',
      price: {
        kind: 'growth',
        level: Math.round(priceLevel(size, seed) * unitsPerDollar[currency] * 100) / 100,
        volatility: between(0.17, 0.34, seed, 6) + (size < 5000 ? 0.12 : 0),
        beta: between(0.6, 1.3, seed, 7),
        decimals: 2,
      },
      // A third of them have traded for longer than the calendar reaches back.
      listed:
        index < 8 || unit(seed, 8) < 0.33
          ? undefined
          : dayOf(2000, 3, 1) + Math.floor(between(0, 8400, seed, 9)),
      industry,
      currency,
      size,
      ...own,
      ...(index === SECOND && secondListing),
    };
  });
};

/** The first company's shares once more, on another exchange. */
const secondListing = {
  ULX: 'eq-second',
  identifier: 'USFL:CA',
  currency: 'USD',
  size: 900000,
  primary: 'eq-usfull',
};

/** All equities, the best known ones first. The table is the same whatever the market's seed. */
export const equities: readonly Equity[] = (() => {
  const list = createEquities();
  return list.map(equity =>
    equity.primary ? { ...equity, name: list[0].name, industry: list[0].industry } : equity,
  );
})();

/** One side of every generated pair is the dollar. */
const dollarPair = (code: CurrencyCode): QuotedPair =>
  `USD${code}` in quotedPairs ? (`USD${code}` as QuotedPair) : (`${code}USD` as QuotedPair);

const factorsOf = (ticker: string): Instrument['factors'] => {
  const codes = [ticker.slice(0, 3), ticker.slice(3)] as CurrencyCode[];
  const dollars = codes.filter(code => code !== 'USD');
  if (dollars.length === 1 && dollarPair(dollars[0]) === ticker) return undefined;
  return dollars.map(code => {
    const pair = dollarPair(code);
    // "USDJPY" multiplies EURJPY and divides JPYEUR.
    const isQuoted = (pair.slice(0, 3) === code) === (code === codes[0]);
    return [quotedPairs[pair], isQuoted ? 1 : -1] as const;
  });
};

const currencyPairs: Instrument[] = (Object.keys(quotedPairs) as QuotedPair[]).map(ticker => {
  const [base, quote] = [ticker.slice(0, 3), ticker.slice(3)] as [CurrencyCode, CurrencyCode];
  const level = unitsPerDollar[quote] / unitsPerDollar[base];
  const isCrypto = base === 'BTC';
  return {
    ULX: quotedPairs[ticker],
    ticker,
    identifier: `${ticker}:CUR`,
    name: `${currencyNames[base]} / ${currencyNames[quote]}`,
    category: isCrypto ? Category.CRYPTO : Category.FOREX,
    exchange: isCrypto ? 'CRYPTO' : 'FOREX',
    unit: quote,
    schedule: isCrypto ? 'always' : 'global',
    price: {
      kind: isCrypto ? 'growth' : 'rate',
      level,
      volatility: isCrypto ? 0.5 : between(0.05, 0.11, hashText(ticker)),
      beta: 0,
      // Enough of them that a cross equals the product of its pairs.
      decimals: isCrypto ? 2 : Math.max(0, 6 - Math.floor(Math.log10(level))),
    },
    factors: factorsOf(ticker),
  };
});

/** Yields of the shortest and of the longest bonds; Germany's curve is inverted. */
const curves: Record<BondCountry | 'US', readonly [short: number, long: number]> = {
  US: [3.9, 4.75],
  AU: [3.5, 4.9],
  BR: [14.6, 13.4],
  CA: [2.3, 3.7],
  CN: [1.35, 2.25],
  FR: [2, 4.3],
  DE: [3.65, 2.6],
  GR: [1.95, 3.9],
  IN: [5.5, 7.2],
  ID: [4.7, 6.9],
  IT: [2, 4.4],
  JP: [-0.3, 3.1],
};

const bond = (ULX: string, country: BondCountry | 'US', tenor: string): Instrument => {
  const years = Number.parseInt(tenor, 10) / (tenor.endsWith('M') ? 12 : 1);
  const [short, long] = curves[country];
  return {
    ULX,
    ticker: country + tenor,
    identifier: `${country}${tenor}:GOV`,
    name: `${country === 'US' ? 'United States' : bondCountryNames[country]} ${tenor} Bond Yield`,
    category: Category.BONDS,
    exchange: 'GOV',
    country,
    unit: 'percent',
    schedule: 'session',
    price: {
      kind: 'yield',
      level: short + (long - short) * (1 - Math.exp(-years / 5)),
      // Japan's shortest yields stay below zero.
      volatility: country === 'JP' && years < 1 ? 0.03 : 0.35,
      beta: 0,
      decimals: 3,
      movement: country,
    },
  };
};

const bonds: Instrument[] = [
  ...americanYields.map(([ULX, tenor]) => bond(ULX, 'US', tenor)),
  ...Object.entries(bondYields).map(([ticker, ULX]) =>
    bond(ULX, ticker.slice(0, 2) as BondCountry, ticker.slice(2)),
  ),
];

const markets: Instrument[] = [
  ...indices.map(([ULX, ticker, name, country, level]): Instrument => ({
    ULX,
    ticker,
    identifier: `${ticker}:IND`,
    name,
    category: Category.INDEX,
    exchange: 'INDEX',
    country,
    unit: null,
    schedule: 'session',
    price: { kind: 'growth', level, volatility: 0.05, beta: 1, decimals: 2 },
  })),
  ...futures.map(([ULX, ticker, name, country, level, identifier]): Instrument => ({
    ULX,
    ticker,
    identifier,
    name,
    category: Category.FUTURES,
    exchange: 'FUTURES',
    country,
    unit: country === 'CN' ? 'CNY' : 'USD',
    schedule: 'global',
    price: { kind: 'rate', level, volatility: 0.28, beta: 0.1, decimals: level < 20 ? 4 : 2 },
  })),
];

const etfs: Fund[] = funds.map(([ULX, ticker, name, country, level, holds]) => ({
  ULX,
  ticker,
  identifier: `${ticker}:${country}`,
  name,
  category: Category.ETF,
  exchange: country === 'DE' ? 'XETR' : 'ARCX',
  country,
  unit: country === 'DE' ? 'EUR' : 'USD',
  schedule: 'listed',
  price: {
    kind: 'growth',
    level,
    volatility: holds.startsWith('@') ? 0.03 : 0.11,
    beta: 1,
    decimals: 2,
  },
  holds,
}));

const portfolios = [
  ['Larkspur Equity Growth Fund', '@large500'],
  ['Larkspur Core Bond Fund', '@bonds'],
  ['Larkspur Small Company Fund', '@small2000'],
  ['Larkspur Global Equity Fund', '@mixed'],
  ['Wrenfield Dividend Fund', '@large100'],
  ['Wrenfield Global Bond Fund', '@bonds'],
  ['Wrenfield Health Sciences Fund', 'Health Care'],
  ['Wrenfield Technology Fund', 'Information Technology'],
  ['Oakhollow Canada Fund', '@canada'],
  ['Oakhollow Government Income Fund', '@bonds'],
] as const;
const shareClasses = ['A', 'C', 'I', 'R'];
const namedFunds: Record<string, string> = { LEGFA: 'mf-equity', LCBFA: 'mf-bondfd' };

const mutualFunds: Fund[] = portfolios.flatMap(([portfolio, holds], index) => {
  const letters = portfolio.replace(/[^A-Z]/g, '').slice(0, 4);
  return shareClasses.map((shareClass, place) => {
    const ticker = letters.padEnd(4, 'X') + shareClass;
    return {
      ULX: namedFunds[ticker] ?? toULX('mf', ticker),
      ticker,
      identifier: `${ticker}:US`,
      name: `${portfolio} Class ${shareClass}`,
      category: Category.MUTUAL_FUNDS,
      exchange: 'FUND',
      country: 'US',
      unit: 'USD',
      schedule: 'daily',
      price:
        holds === '@bonds'
          ? { kind: 'growth', level: 9.6 + place / 10, volatility: 0.03, beta: 0.05, decimals: 2 }
          : {
              kind: 'growth',
              level: 28 + 7 * index + place,
              volatility: 0.04,
              beta: 0.95,
              decimals: 2,
            },
      holds,
      portfolio,
      shareClass,
    };
  });
});

function listedCase(
  ULX: string,
  ticker: string,
  name: string,
  level: number,
  volatility: number,
): Omit<Instrument, 'category'> {
  return {
    ULX,
    ticker,
    identifier: `${ticker}:US`,
    name,
    exchange: 'XNYS',
    country: 'US',
    unit: 'USD',
    schedule: 'listed',
    price: { kind: 'growth', level, volatility, beta: volatility, decimals: 2 },
  };
}

function economicCase(
  ULX: string,
  ticker: string,
  name: string,
  unit: string,
  level: number,
): Instrument {
  return {
    ULX,
    ticker,
    identifier: `${ticker}:ECO`,
    name,
    category: Category.ECONOMIC,
    exchange: 'ECO',
    country: 'US',
    unit,
    schedule: 'session',
    price: { kind: 'yield', level, volatility: 0.3, beta: 0, decimals: 3 },
  };
}

const others: Instrument[] = [
  {
    ...listedCase('cf-closed', 'BRCF', 'Broadwell Municipal Income Trust', 11.2, 0.08),
    category: Category.CLOSED_END_FUNDS,
  },
  {
    ...listedCase('pr-prefer', 'USFLP', 'Preferred Shares Series B 5.25%', 24.1, 0.05),
    category: Category.PREFERRED_SECURITY,
  },
  {
    ...listedCase('wr-warrnt', 'NBUYW', 'Warrants Expiring 2030', 3.4, 0.7),
    category: Category.WARRANTS,
  },
  {
    ...listedCase('ab-twosec', 'USFL-NBUY', 'USFL against NBUY', 62.5, 0.3),
    category: Category.AB_TICKER,
  },
  {
    ...listedCase('wr-noquot', 'EODPR', 'Subscription Rights, Not Traded', 1, 0),
    category: Category.WARRANTS,
    schedule: 'daily',
    unpriced: true,
  },
  economicCase('ec-spread', 'USHYSP', 'United States High Yield Spread', 'spread', 3.1),
  economicCase('ec-yields', 'USMTG30', 'United States 30 Year Mortgage Rate', 'yield', 6.3),
];

export const instruments: readonly Instrument[] = [
  ...equities,
  ...etfs,
  ...markets,
  ...currencyPairs,
  ...bonds,
  ...mutualFunds,
  ...others,
];

const byULX = new Map(instruments.map(instrument => [instrument.ULX, instrument]));

export const findInstrument = (ULX: string) => byULX.get(ULX);

export const isEquity = (instrument: Instrument): instrument is Equity => 'industry' in instrument;

export const isFund = (instrument: Instrument): instrument is Fund => 'holds' in instrument;
