/*
 * Works out what each fund holds and with which weight. A fund's holds value selects instruments,
 * either through a named selection or by American sector or industry, and createHoldings weights
 * them by size and adds a cash and an unpriced position. holdingsOf keeps the result per portfolio
 * for as long as the module lives, so callers share one array and must not change it.
 */
import {
  equities,
  type Equity,
  findInstrument,
  type Fund,
  type Instrument,
  instruments,
} from './instruments';

export interface Holding {
  /** A ULX, or digits and ":GENERATED" for a position that is no instrument of the service. */
  id: string;
  weight: number;
  instrument?: Instrument;
  /** What the fund itself reports of the position. */
  raw: { name: string; ticker: string; type: string; country: string; exchange: string };
}

const UNPRICED = 'wr-noquot';
const CASH_WEIGHT = 0.0004;
const UNPRICED_WEIGHT = 0.0002;

/**
 * Sorts a copy, so the shared list of equities keeps its order. The filters below preserve this
 * order, which is why a plain slice yields the largest companies.
 */
const bySize = [...equities].sort((a, b) => b.size - a.size);
const inCountry = (...countries: string[]) =>
  bySize.filter(({ country = '' }) => countries.includes(country));
const american = inCountry('US');

const selections: Record<string, () => readonly Instrument[]> = {
  '@nasdaq100': () => american.filter(({ exchange }) => exchange === 'XNAS').slice(0, 100),
  '@large100': () => american.slice(0, 100),
  '@large500': () => american.slice(0, 500),
  '@large1000': () => american.slice(0, 1000),
  '@small2000': () => american.slice(1000, 3000),
  '@canada': () => inCountry('CA'),
  '@europe': () => inCountry('DE', 'FR', 'NL', 'IT', 'ES'),
  '@mixed': () => bySize.slice(0, 60),
  '@bonds': () => instruments.filter(({ category }) => category === 'Bonds').slice(0, 12),
};

const selectionOf = ({ holds }: Fund): readonly Instrument[] => {
  // Anything that is no named selection is taken as a sector or industry, limited to its 60
  // largest American companies.
  if (holds in selections) return selections[holds]();
  return american
    .filter(({ industry }) => industry.sector === holds || industry.name === holds)
    .slice(0, 60);
};

const sizeOf = (instrument: Instrument) => {
  // Instruments without a size, such as bonds, weigh the same: twelve of them get 0.9994 / 12, or
  // about 0.083 each.
  if (!('size' in instrument)) return 1;
  const { size, primary } = instrument as Equity;
  // Most of a company's shares trade on its main exchange.
  return primary ? size / 100 : size;
};

const rawOf = ({ name, ticker, category, country = '', exchange }: Instrument) => ({
  name: name.toUpperCase(),
  ticker,
  type: category,
  country,
  exchange,
});

const createHoldings = (fund: Fund): Holding[] => {
  const selected = selectionOf(fund);
  const total = selected.reduce((sum, instrument) => sum + sizeOf(instrument), 0);
  // Leaves 0.9994 for the selected instruments, so that the two fixed positions bring the sum to
  // 1.
  const invested = 1 - CASH_WEIGHT - UNPRICED_WEIGHT;
  const positions: Holding[] = selected.map(instrument => ({
    id: instrument.ULX,
    instrument,
    weight: (invested * sizeOf(instrument)) / total,
    raw: rawOf(instrument),
  }));
  positions.sort((a, b) => b.weight - a.weight);
  if (fund.ULX === 'et-uslive') {
    // One large position that the service does not know.
    const { weight } = positions[3];
    const raw = {
      name: 'TALWICK PRIVATE HOLDINGS',
      ticker: 'TPH',
      type: 'Equity',
      country: 'US',
      exchange: '',
    };
    // Takes over the weight of the fourth largest position, so the sum is unchanged. Without an
    // instrument, the exposures count it under Other. The fund must have at least four positions.
    positions[3] = { id: '456:GENERATED', weight, raw };
  }
  const unpriced = findInstrument(UNPRICED) as Instrument;
  return [
    ...positions,
    {
      id: '123:GENERATED',
      weight: CASH_WEIGHT,
      raw: { name: 'US DOLLAR', ticker: 'USD', type: 'Cash', country: 'US', exchange: '' },
    },
    { id: UNPRICED, instrument: unpriced, weight: UNPRICED_WEIGHT, raw: rawOf(unpriced) },
  ].sort((a, b) => b.weight - a.weight);
};

const known = new Map<string, readonly Holding[]>();

/** A fund's positions, the largest first; their weights sum to 1. */
export const holdingsOf = (fund: Fund) => {
  // Classes of one fund have the same portfolio.
  const name = fund.portfolio ?? fund.ULX;
  // The first class that asks creates the list for its siblings, so classes of one portfolio must
  // have the same holds value.
  let holdings = known.get(name);
  if (!holdings) known.set(name, (holdings = createHoldings(fund)));
  return holdings;
};
