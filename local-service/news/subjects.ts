import { Category } from '../../src/core/model/category';
import { holdingsOf } from '../market/funds';
import {
  equities,
  type Equity,
  type Fund,
  type Instrument,
  instruments,
  isEquity,
} from '../market/instruments';
import { figure, money } from './words';

const byTicker = new Map(
  instruments.filter(entry => !isEquity(entry)).map(entry => [entry.ticker, entry]),
);

/** Indices, funds, futures, pairs and yields, by their tickers with blanks between them. */
export const byTickers = (tickers: string) =>
  tickers.split(' ').map(ticker => byTicker.get(ticker) as Instrument);

/** A second listing has its company's news; one whose listing day moves with the clock has none. */
export const hasNews = ({ primary, listedAgo }: Equity) => !primary && listedAgo === undefined;

/** Stories look back at a month of prices, results at the quarter before. */
const DAYS_BEFORE_NEWS = 45;

export const isListedOn = (day: number) => (equity: Equity) =>
  (equity.listed ?? -Infinity) + DAYS_BEFORE_NEWS <= day;

/** Companies in the news every working day. */
export const leading = equities.slice(0, 12).filter(hasNews);

/** Companies in the news every week. */
export const followed = equities.slice(0, 300).filter(hasNews);

/** The largest positions of a fund. */
export const largestOf = (fund: Instrument, count: number, day: number) =>
  holdingsOf(fund as Fund)
    .map(({ instrument }) => instrument)
    .filter((entry): entry is Equity => !!entry && isEquity(entry) && hasNews(entry))
    .filter(isListedOn(day))
    .slice(0, count);

/** What a sentence calls it, and its price with "#" for the figure. */
const spoken: Record<string, readonly [name: string, price?: string] | undefined> = {
  SPX: ['the S&P 500'],
  NDX: ['the Nasdaq 100'],
  DJI: ['the Dow Jones'],
  CCMP: ['the Nasdaq Composite'],
  SPTSX: ['the S&P/TSX Composite'],
  IBOV: ['the Ibovespa'],
  MEXBOL: ['the S&P/BMV IPC'],
  UKX: ['the FTSE 100'],
  DAX: ['the DAX'],
  CAC: ['the CAC 40'],
  FTSEMIB: ['the FTSE MIB'],
  IBEX: ['the IBEX 35'],
  AEX: ['the AEX'],
  SMI: ['the Swiss Market Index'],
  XU100: ['the BIST 100'],
  TA125: ['the Tel Aviv 125'],
  NKY: ['the Nikkei 225'],
  SHCOMP: ['the Shanghai Composite'],
  SHSZ300: ['the Shanghai Shenzhen 300'],
  SENSEX: ['the Sensex'],
  KOSPI: ['the Kospi'],
  JCI: ['the Jakarta Composite'],
  TWSE: ['the Taiex'],
  STI: ['the Straits Times Index'],
  HSI: ['the Hang Seng'],
  AS30: ['the All Ordinaries'],
  CL1: ['WTI crude', '$# a barrel'],
  CO1: ['Brent crude', '$# a barrel'],
  NG1: ['natural gas', '$# per million Btu'],
  HO1: ['heating oil', '$# a gallon'],
  XB1: ['gasoline', '$# a gallon'],
  HG1: ['copper', '$# a pound'],
  LMAHDS03: ['aluminum', '$# a ton'],
  S1: ['the soybean contract', '# cents a bushel'],
  W1: ['wheat', '# cents a bushel'],
  C1: ['corn', '# cents a bushel'],
  SB1: ['sugar', '# cents a pound'],
  CT1: ['cotton', '# cents a pound'],
  XAUUSD: ['gold', '$# an ounce'],
  XAGUSD: ['silver', '$# an ounce'],
  BTCUSD: ['Bitcoin', '$#'],
  EURUSD: ['the euro', '$#'],
  GBPUSD: ['the pound', '$#'],
  AUDUSD: ['the Australian dollar', '$#'],
  NZDUSD: ['the New Zealand dollar', '$#'],
  USDJPY: ['the dollar-yen rate', '#'],
  USDCHF: ['the dollar-franc rate', '#'],
  USDCNY: ['the dollar-yuan rate', '#'],
  USDMXN: ['the dollar-peso rate', '#'],
  USDINR: ['the dollar-rupee rate', '#'],
  USDCAD: ['the US dollar', 'CA$#'],
};

const ISSUERS: Record<string, string> = {
  AU: 'Australian',
  CN: 'Chinese',
  DE: 'German',
  FR: 'French',
  IT: 'Italian',
  JP: 'Japanese',
};

const yieldName = ({ ticker, country = '' }: Instrument) => {
  const term = `${Number.parseInt(ticker.slice(2), 10)}-year`;
  return country === 'US' ? `the ${term} Treasury yield` : `the ${ISSUERS[country]} ${term} yield`;
};

/** As headlines and later mentions have it: "Valdale Silicon", "the S&P 500", "gold". */
export const nameOf = (instrument: Instrument) => {
  const { ticker, name, category } = instrument;
  if (isEquity(instrument)) return name.replace(/ (Co Ltd|\S+)$/, '');
  if (category === Category.BONDS) return yieldName(instrument);
  return spoken[ticker]?.[0] ?? `the ${name}`;
};

/** As the first mention has it: a security with its ticker. */
export const fullNameOf = (instrument: Instrument) => {
  const { name, ticker, category } = instrument;
  if (isEquity(instrument)) return `${name} (${ticker})`;
  return category === Category.ETF ? `the ${name} (${ticker})` : nameOf(instrument);
};

export const priceText = (instrument: Instrument, price: number) => {
  const { ticker, category, unit } = instrument;
  if (category === Category.BONDS) return `${figure(price, 3)}%`;
  const pattern = isEquity(instrument) ? undefined : spoken[ticker]?.[1];
  if (!pattern) return unit ? money(price, unit) : figure(price);
  const decimals = category === Category.FOREX && price < 20 ? 4 : price < 10 ? 3 : 2;
  return pattern.replace('#', () => figure(price, decimals));
};
