import {
  equities,
  type Equity,
  findInstrument,
  type Instrument,
  instruments,
  isEquity,
  isFund,
} from './instruments';
import type { KeyDefinition, KeyTable } from './keyTypes';
import type { View } from './market';
import { exchangeNames, places } from './places';
import { hashText, mix, pick, unit } from './random';

type Read = (instrument: Instrument, view: View) => unknown;
type ReadCompany = (equity: Equity, seed: number, view: View) => unknown;

const fact = (read: Read): KeyDefinition => ({
  value: view => read(view.instrument, view) ?? null,
});

/** Says something about companies; both listings of one say the same. */
const company = (read: ReadCompany): KeyDefinition => ({
  isFor: isEquity,
  value: view => {
    const listed = view.instrument as Equity;
    const equity = findInstrument(listed.primary ?? listed.ULX) as Equity;
    return read(equity, hashText(equity.ULX), view) ?? null;
  },
});

const states = [
  'Texas',
  'Massachusetts',
  'Illinois',
  'Colorado',
  'Washington',
  'Georgia',
  'Arizona',
  'Ohio',
];
const streets = ['Harbor Street', 'Mill Road', 'Station Avenue', 'Lakeview Drive', 'Market Square'];

const placeOf = ({ country = '' }: Instrument) => places[country];

/** City and state belong together. */
const cityOf = (equity: Equity, seed: number) => {
  const cities = placeOf(equity)?.cities ?? ['-'];
  const index = mix(seed, 60) % cities.length;
  return { city: cities[index], state: equity.country === 'US' ? states[index] : cities[index] };
};

const domainOf = ({ name }: Instrument) =>
  `${name
    .toLowerCase()
    .replace(/\b(inc|corp|co|ltd|plc|ag|sa|nv|ab|kk|asa|spa|etf|fund)\b|a\/s/g, '')
    .replace(/[^a-z0-9]/g, '')}.example`;

const digits = (seed: number, count: number) =>
  Array.from({ length: count }, (_, place) => mix(seed, 70 + place) % 10).join('');

const phoneOf = (seed: number) => `+1 555 ${digits(seed, 7)}`;

/** Where a company is and how it is reached. */
export const headOfficeOf = (equity: Equity) => {
  const seed = hashText(equity.ULX);
  return { city: cityOf(equity, seed).city, phone: phoneOf(seed), domain: domainOf(equity) };
};

/** One company tells more of itself than the eight lines that its page shows at first. */
const describeAtLength = ({ name, industry }: Equity) =>
  `The ${industry.words[0]} segment develops the products that made the company known and sells ` +
  `them under its own name and, in some countries, under those of its partners. Its customers are ` +
  `large manufacturers, public authorities and a growing number of small firms, none of which ` +
  `accounts for more than a tenth of sales. The Services segment installs and maintains these ` +
  `products, trains the people who work with them and runs them for customers who would rather ` +
  `not do so themselves. Most of its contracts last three to five years and are renewed, which ` +
  `steadies earnings when orders for new equipment fall. ${name} keeps research centres on three ` +
  `continents and spends about an eighth of its sales on them. It makes the parts that set its ` +
  `products apart in plants of its own and buys all others from at least two suppliers. Over the ` +
  `last decade it has acquired several smaller competitors and sold the businesses that no longer ` +
  `fitted. What it does not need for growth it returns to its shareholders, through a quarterly ` +
  `dividend and by buying back shares. Its stock is listed in the United States and in Canada.`;

const describe = (equity: Equity, seed: number) => {
  const { name, industry } = equity;
  const { city } = cityOf(equity, seed);
  const kind = industry.name.toLowerCase();
  const [word] = industry.words;
  return (
    `${name} works in ${kind}, a part of the ${industry.sector.toLowerCase()} sector. It serves ` +
    `customers in ${2 + (mix(seed, 61) % 60)} countries through its ${word} and Services segments ` +
    `and sells through its own staff as well as through partners. The company was founded in ` +
    `${foundedIn(seed)} and has its head office in ${city}.`
  );
};

const foundedIn = (seed: number) => 1921 + (mix(seed, 62) % 88);

/** The five nearest companies of the same industry. */
const rivalsOf = (equity: Equity) => {
  const rivals = equities.filter(
    other => other.industry === equity.industry && other.ULX !== equity.ULX && !other.primary,
  );
  return rivals
    .sort(
      (a, b) => Math.abs(Math.log(a.size / equity.size)) - Math.abs(Math.log(b.size / equity.size)),
    )
    .slice(0, 5)
    .map(({ name, ULX }) => ({ name, value: ULX }));
};

/** A company's listings or a fund's share classes. */
const relativesOf = (instrument: Instrument): readonly Instrument[] => {
  if (isEquity(instrument)) {
    const primary = instrument.primary ?? instrument.ULX;
    return equities.filter(other => (other.primary ?? other.ULX) === primary);
  }
  if (!isFund(instrument) || !instrument.portfolio) return [];
  return instruments.filter(other => isFund(other) && other.portfolio === instrument.portfolio);
};

const describeFund = (instrument: Instrument) =>
  isFund(instrument)
    ? `${instrument.name} is a fund that follows its market at low cost and pays out what its ` +
      `holdings earn.`
    : `${instrument.name}.`;

const isPrimary = (instrument: Instrument) => !isEquity(instrument) || !instrument.primary;

const frequency = ({ schedule }: Instrument) => (schedule === 'daily' ? 'Daily' : 'Intraday');

const economic = (text: string): KeyDefinition => ({
  isFor: ({ category }) => category === 'Economic',
  value: () => text,
});

export const metaKeys: KeyTable = {
  t: fact(({ ticker }) => ticker),
  t_n: fact(({ name }) => name),
  t_id: fact(({ identifier }) => identifier),
  t_u: fact(({ unit: own }) => own),
  t_cat: fact(({ category }) => category),
  t_ex: fact(({ exchange }) => exchange),
  t_exname: fact(({ exchange }) => exchangeNames[exchange] ?? exchange),
  t_live: fact(({ schedule }) => schedule !== 'daily'),
  t_freq: fact(frequency),
  t_descr: {
    value: ({ instrument }) => {
      if (!isEquity(instrument)) return describeFund(instrument);
      const equity = findInstrument(instrument.primary ?? instrument.ULX) as Equity;
      const summary = describe(equity, hashText(equity.ULX));
      return equity.ULX === 'eq-usfull' ? `${summary} ${describeAtLength(equity)}` : summary;
    },
  },
  t_region: fact(instrument => placeOf(instrument)?.region),
  trading_country: fact(({ country }) => country),
  trading_unit: fact(({ unit: own }) => own),
  trading_status: fact(({ unpriced }) => (unpriced ? 'Inactive' : 'Active')),
  trading_schedule: fact(({ schedule }) => schedule),
  is_primary_sec: fact(isPrimary),
  parent: fact(isPrimary),
  primary_ulx: fact(instrument => (isEquity(instrument) && instrument.primary) || instrument.ULX),
  screenable: fact(({ unpriced }) => !unpriced),
  zerovol: fact((_, { quote }) => !quote.averageVolume),
  isin: fact(({ ULX, country, category }) =>
    country && ['Equity', 'ETF', 'Mutual Funds', 'Closed-End Funds'].includes(category)
      ? country + digits(hashText(ULX), 10)
      : null,
  ),
  rel_ids: {
    value: ({ instrument, moment }, _, { market }) =>
      relativesOf(instrument).map(other => ({
        identifier: other.identifier,
        shareClass: isFund(other) ? other.shareClass : 'Common',
        value: market.prices.closesOf(other).at(moment.finished),
      })),
  },

  t_sec: company(({ industry }) => industry.sector),
  t_ind: company(({ industry }) => industry.name),
  ind_comp: company(rivalsOf),
  f_compSet: company(rivalsOf),
  f_curr_code: fact(instrument => (isEquity(instrument) ? instrument.currency : instrument.unit)),
  f_curr_name: fact(instrument => (isEquity(instrument) ? instrument.currency : instrument.unit)),
  parent_trading_country: company(({ country }) => country),
  parent_trading_region: company(equity => placeOf(equity)?.region),
  company_country: company(equity => placeOf(equity)?.name),
  iso2: company(({ country }) => country),
  iso3: company(equity => placeOf(equity)?.letters),
  hq_region: company(equity => placeOf(equity)?.region),
  hq_city: company((equity, seed) => cityOf(equity, seed).city),
  hq_state: company((equity, seed) => cityOf(equity, seed).state),
  hq_address: company((_, seed) => `${1 + (mix(seed, 63) % 900)} ${pick(streets, seed, 64)}`),
  hq_address2: company((_, seed) =>
    unit(seed, 65) < 0.5 ? `Floor ${1 + (mix(seed, 66) % 30)}` : null,
  ),
  hq_zipcode: company((_, seed) => digits(seed, 5)),
  hq_phone: company((_, seed) => phoneOf(seed)),
  hq_fax: company((_, seed) => phoneOf(seed + 1)),
  hq_website: {
    isFor: instrument => isEquity(instrument) || instrument.category === 'ETF',
    value: ({ instrument }) => `https://www.${domainOf(instrument)}`,
  },
  year_founded: company((_, seed) => String(foundedIn(seed))),
  t_nadr: company(() => 'Common Stock'),
  t_ft: company(({ industry }) => (industry.sector === 'Financials' ? 'Financial' : 'Standard')),
  sh_dr: company(() => 1),
  ciq_t: company(({ ticker }) => ticker),
  ciq_cid: company((_, seed) => String(mix(seed, 67) % 1e8)),
  ciq_tid: company((_, seed) => String(mix(seed, 68) % 1e8)),
  ecs_t: company(({ ticker }) => ticker),
  cik: {
    isFor: instrument => isEquity(instrument) || instrument.category === 'Mutual Funds',
    value: ({ instrument }) =>
      instrument.country === 'US' ? digits(hashText(instrument.ULX), 10) : null,
  },

  t_eco_category: economic('Interest Rates'),
  t_eco_subcategory: economic('Credit'),
  t_provider: economic('Ulmara'),
  t_source: economic('Ulmara'),
  t_data_adj: economic('Not Seasonally Adjusted'),
  vuf_type: economic('percent'),
  vuf_factor: economic('1'),
  vuf_currency: economic('USD'),
  vuf_base: economic('1'),
};
