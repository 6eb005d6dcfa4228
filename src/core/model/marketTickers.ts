import type { ULX } from './types';

/** One entry of a market list. The label is shown as it stands, in every language. */
export interface MarketTickerItem {
  readonly id: ULX;
  readonly label: string;
  /** The section of a long list. */
  readonly group?: string;
  /** The section of a world index. */
  readonly region?: string;
  readonly subLabel?: string;
  /** What a commodity is quoted in: "USd" are US cents, "USD" are US dollars. */
  readonly customUnit?: string;
}

export const addGroupNameToTickers = <Row>(rows: readonly Row[], group: string) =>
  rows.map(row => ({ ...row, group }));

/** Also the lines of the markets chart. */
export const majorIndexETFTickers: readonly MarketTickerItem[] = [
  { id: 'id-5rg2y9', label: 'S&P 500' },
  { id: 'id-ld50z1', label: 'Nasdaq 100' },
  { id: 'id-yjl5rm', label: 'Dow Jones' },
  { id: 'et-9vkyni', label: 'Russell 2000' },
];

export const majorGovBondsTickers: readonly MarketTickerItem[] = [
  { id: 'bn-14tn4x', label: 'United States 3M Bond Yield' },
  { id: 'bn-su2ny1', label: 'United States 1Y Bond Yield' },
  { id: 'bn-loyo7k', label: 'United States 2Y Bond Yield' },
  { id: 'bn-821v2z', label: 'United States 5Y Bond Yield' },
  { id: 'bn-dm6gok', label: 'United States 10Y Bond Yield' },
  { id: 'bn-dv16e1', label: 'United States 20Y Bond Yield' },
  { id: 'bn-jvfwc8', label: 'United States 30Y Bond Yield' },
];

export const majorCurrenciesTickers: readonly MarketTickerItem[] = [
  { id: 'fx-os2dsy', label: 'Euro' },
  { id: 'fx-mh3xka', label: 'Japanese Yen' },
  { id: 'fx-wc7m8z', label: 'British Pound' },
  { id: 'fx-yom8ay', label: 'Bitcoin' },
];

export const majorUSSectorsTickers: readonly MarketTickerItem[] = [
  { id: 'et-dxhekb', label: 'Cons. Discretionary' },
  { id: 'et-ngtedv', label: 'Cons. Staples' },
  { id: 'et-y6w6i1', label: 'Energy' },
  { id: 'et-z6uurv', label: 'Financials' },
  { id: 'et-3q29co', label: 'Health Care' },
  { id: 'et-aboaoc', label: 'Industrials' },
  { id: 'et-skcbat', label: 'Materials' },
  { id: 'et-j6123q', label: 'Real Estate' },
  { id: 'et-xvw944', label: 'Technology' },
  { id: 'et-p8fjob', label: 'Communications' },
  { id: 'et-5lxlgf', label: 'Utilities' },
];

export const majorCommodityTickers: readonly MarketTickerItem[] = [
  { id: 'ft-gt3aj0', label: 'Crude Oil' },
  { id: 'ft-gg4jpq', label: 'Natural Gas' },
  { id: 'ft-f60jpf', label: 'Brent Crude' },
  { id: 'fx-faleqt', label: 'Gold' },
];

/** All rows of the markets screen. */
export const majorMarketsULXs: readonly MarketTickerItem[] = [
  ...majorIndexETFTickers,
  ...majorGovBondsTickers,
  ...majorCurrenciesTickers,
  ...majorUSSectorsTickers,
  ...majorCommodityTickers,
];

/** World equity indices. The regions come in the order of their first index. */
export const WEI_INDICES: readonly MarketTickerItem[] = [
  { id: 'id-yjl5rm', label: 'Dow Jones Industrials', region: 'Americas' },
  { id: 'id-5rg2y9', label: 'S&P 500', region: 'Americas' },
  { id: 'id-ynf8a6', label: 'NASDAQ Composite', region: 'Americas' },
  { id: 'id-n5u2ox', label: 'S&P/TSX Composite', region: 'Americas' },
  { id: 'id-23gmwc', label: 'Ibovespa Brasil Sao Paulo', region: 'Americas' },
  { id: 'id-zmymhh', label: 'S&P/BMV IPC', region: 'Americas' },
  { id: 'id-k9uxjo', label: 'FTSE 100', region: 'Europe' },
  { id: 'id-1q7cfl', label: 'Deutsche Boerse AG DAX', region: 'Europe' },
  { id: 'id-n44e93', label: 'CAC 40', region: 'Europe' },
  { id: 'id-bb6gkf', label: 'FTSE MIB', region: 'Europe' },
  { id: 'id-uadywg', label: 'IBEX 35', region: 'Europe' },
  { id: 'id-scufck', label: 'Moscow - MICEX', region: 'Europe' },
  { id: 'id-zi63r9', label: 'Amsterdam Exch - AEX', region: 'Europe' },
  { id: 'id-a8pept', label: 'Borsa Istanbul - BIST 100', region: 'Mid-East/Africa' },
  { id: 'id-bt5nzl', label: 'Swiss Market Index - SMI', region: 'Europe' },
  { id: 'id-xo6mmc', label: 'NIKKEI 225', region: 'Asia/Pacific' },
  { id: 'id-70kiyw', label: 'Shanghai Composite', region: 'Asia/Pacific' },
  { id: 'id-1fp3i7', label: 'Shanghai Shenzhen', region: 'Asia/Pacific' },
  { id: 'id-qaksb2', label: 'S&P BSE SENSEX', region: 'Asia/Pacific' },
  { id: 'id-os2772', label: 'Korea KOSPI', region: 'Asia/Pacific' },
  { id: 'id-lcpq5m', label: 'Jakarta Composite', region: 'Asia/Pacific' },
  { id: 'id-95t46x', label: 'Taiwan Weighted TAIEX', region: 'Asia/Pacific' },
  { id: 'id-35jxs5', label: 'Straits Times STI', region: 'Asia/Pacific' },
  { id: 'id-r8uhrc', label: 'Hang Seng', region: 'Asia/Pacific' },
  { id: 'id-a7yc1z', label: 'Australian All', region: 'Asia/Pacific' },
  { id: 'id-a0zlc3', label: 'Tel Aviv 125', region: 'Mid-East/Africa' },
];

export const FX_TICKERS: readonly MarketTickerItem[] = [
  { id: 'fx-mh3xka', label: 'USD / Japanese Yen', group: 'Major FX Crosses' },
  { id: 'fx-os2dsy', label: 'Euro / USD', group: 'Major FX Crosses' },
  { id: 'fx-wc7m8z', label: 'British Pound / USD', group: 'Major FX Crosses' },
  { id: 'fx-rdh6fl', label: 'Australian Dollar / USD', group: 'Major FX Crosses' },
  { id: 'fx-e9pejr', label: 'USD / Canadian Dollar', group: 'Major FX Crosses' },
  { id: 'fx-f4yaw8', label: 'New Zealand Dollar / USD', group: 'Major FX Crosses' },
  { id: 'fx-idflio', label: 'Swedish Krona', group: 'Euro vs' },
  { id: 'fx-23di4w', label: 'Swiss Franc', group: 'Euro vs' },
  { id: 'fx-f2axxs', label: 'Hungarian Forint', group: 'Euro vs' },
  { id: 'fx-ouemxz', label: 'Polish Zloty', group: 'Euro vs' },
  { id: 'fx-keku7p', label: 'Norwegian Krone', group: 'Euro vs' },
  { id: 'fx-86mm38', label: 'Brazilian Real', group: 'USD vs' },
  { id: 'fx-w7nyez', label: 'Chinese Yuan Offshore', group: 'USD vs' },
  { id: 'fx-cy4t4n', label: 'Colombian Peso', group: 'USD vs' },
  { id: 'fx-gj21ab', label: 'Hong Kong Dollar', group: 'USD vs' },
  { id: 'fx-2qqyu3', label: 'Indonesian Rupiah', group: 'USD vs' },
  { id: 'fx-c4u6vv', label: 'South Korea Won', group: 'USD vs' },
  { id: 'fx-vqtwdr', label: 'Mexican Peso', group: 'USD vs' },
  { id: 'fx-gn3i9g', label: 'Malaysian Ringgit', group: 'USD vs' },
  { id: 'fx-izz644', label: 'Philippine Peso', group: 'USD vs' },
  { id: 'fx-ano1a1', label: 'Russian Ruble', group: 'USD vs' },
  { id: 'fx-dvuzsp', label: 'Singapore Dollar', group: 'USD vs' },
  { id: 'fx-jdmp8c', label: 'Thai Baht', group: 'USD vs' },
  { id: 'fx-qzzml4', label: 'Turkish Lira', group: 'USD vs' },
  { id: 'fx-mbxz9n', label: 'New Taiwan Dollar', group: 'USD vs' },
  { id: 'fx-zx30x8', label: 'Ukrainian Hryvnia', group: 'USD vs' },
  { id: 'fx-rwj9z3', label: 'South African Rand', group: 'USD vs' },
  { id: 'fx-p83c6b', label: 'Indian Rupee', group: 'USD vs' },
];

export const industryTickers: readonly MarketTickerItem[] = [
  { id: 'et-8prjqt', label: 'REITs' },
  { id: 'et-h6nzto', label: 'Gold Miners' },
  { id: 'et-v80n8d', label: 'MLPs' },
  { id: 'et-ynwuzs', label: 'Homebuilders' },
  { id: 'et-ga7ht8', label: 'Oil Services' },
  { id: 'et-9jx7iz', label: 'Regional Banks' },
  { id: 'et-m591xt', label: 'Retail' },
  { id: 'et-sz7wzi', label: 'Agriculture' },
  { id: 'et-7cnkbt', label: 'Internet' },
  { id: 'et-8k68kw', label: 'Biotech' },
  { id: 'et-34q2j1', label: 'Semiconductors' },
  { id: 'et-j6pdgd', label: 'Oil & Gas E&P' },
  { id: 'et-9617up', label: 'Clean Energy' },
  { id: 'et-e57l2w', label: 'Insurance' },
  { id: 'et-adzsj6', label: 'Water Resources' },
  { id: 'et-bya7on', label: 'Software' },
  { id: 'et-83rvso', label: 'Solar' },
  { id: 'et-orgug5', label: 'Airlines' },
];

export const COMMODITY_TICKERS: readonly MarketTickerItem[] = [
  ...addGroupNameToTickers(
    [
      { id: 'ft-vowfz1', label: 'Soybeans', customUnit: 'USd/bu.' },
      { id: 'ft-ffjofs', label: 'Wheat', customUnit: 'USd/bu.' },
      { id: 'ft-hb9644', label: 'Corn', customUnit: 'USd/bu.' },
      { id: 'ft-mvj0ud', label: 'Live Cattle', customUnit: 'USd/lb.' },
      { id: 'ft-45s1c8', label: 'Feeder Cattle', customUnit: 'USd/lb.' },
      { id: 'ft-o10vyz', label: 'Sugar', customUnit: 'USd/lb.' },
      { id: 'ft-6uceno', label: 'Cotton', customUnit: 'USd/lb.' },
    ],
    'Agriculture',
  ),
  ...addGroupNameToTickers(
    [
      { id: 'ft-fxk7v1', label: 'Ethanol', customUnit: 'USD/gal.' },
      { id: 'ft-gt3aj0', label: 'WTI Crude Oil', customUnit: 'USD/bbl.' },
      { id: 'ft-f60jpf', label: 'Brent Crude Oil', customUnit: 'USD/bbl.' },
      { id: 'ft-8kylqz', label: 'Heating Oil', customUnit: 'USd/gal.' },
      { id: 'ft-gg4jpq', label: 'Natural Gas', customUnit: 'USd/MMBtu' },
      { id: 'ft-ry9jby', label: 'Gasoline', customUnit: 'USD/gal.' },
    ],
    'Energy',
  ),
  ...addGroupNameToTickers(
    [
      { id: 'fx-32ha89', label: 'Silver', customUnit: 'USD/t oz.' },
      { id: 'fx-faleqt', label: 'Gold', customUnit: 'USD/t oz.' },
      { id: 'ft-ip3j5p', label: 'Copper', customUnit: 'USd/lb.' },
      { id: 'ft-mqv9sk', label: 'Steel', customUnit: 'Yuan/MT' },
      { id: 'ft-j8vi0m', label: 'Coal', customUnit: '' },
      { id: 'ft-j8xwst', label: 'Aluminum', customUnit: 'USD/lb.' },
    ],
    'Metal',
  ),
  ...addGroupNameToTickers(
    [
      { id: 'ft-exuhut', label: 'LME Index', customUnit: '-' },
      { id: 'ft-cot14s', label: 'S&P GSCI Index', customUnit: '-' },
      { id: 'ft-t6pkf7', label: 'Baltic Dry Index', customUnit: '-' },
      { id: 'ft-lwt5bo', label: 'CRB Index', customUnit: '-' },
    ],
    'Indices',
  ),
];

/** Every row of the markets tab and of its long lists, under each label that it has there. */
export const listedTickers: readonly MarketTickerItem[] = [
  ...majorMarketsULXs,
  ...WEI_INDICES,
  ...FX_TICKERS,
  ...industryTickers,
  ...COMMODITY_TICKERS,
];
