/** Countries by their two letters: name, three letters, region and a few cities. */
const table: Record<string, string> = {
  US: 'United States|USA|North America|Austin,Boston,Chicago,Denver,Seattle,Atlanta,Phoenix,Columbus',
  CA: 'Canada|CAN|North America|Toronto,Calgary,Montreal,Vancouver',
  MX: 'Mexico|MEX|Latin America|Monterrey',
  BR: 'Brazil|BRA|Latin America|Sao Paulo,Curitiba',
  GB: 'United Kingdom|GBR|Europe|London,Leeds',
  DE: 'Germany|DEU|Europe|Munich,Hamburg',
  FR: 'France|FRA|Europe|Paris,Lyon',
  CH: 'Switzerland|CHE|Europe|Zurich,Basel',
  NL: 'Netherlands|NLD|Europe|Amsterdam,Utrecht',
  SE: 'Sweden|SWE|Europe|Stockholm,Gothenburg',
  IT: 'Italy|ITA|Europe|Milan,Turin',
  ES: 'Spain|ESP|Europe|Madrid,Valencia',
  DK: 'Denmark|DNK|Europe|Copenhagen',
  NO: 'Norway|NOR|Europe|Oslo',
  RU: 'Russia|RUS|Europe|Moscow',
  GR: 'Greece|GRC|Europe|Athens',
  TR: 'Turkey|TUR|Middle East|Istanbul',
  IL: 'Israel|ISR|Middle East|Tel Aviv',
  JP: 'Japan|JPN|Asia Pacific|Tokyo,Osaka',
  CN: 'China|CHN|Asia Pacific|Shanghai',
  HK: 'Hong Kong|HKG|Asia Pacific|Hong Kong',
  KR: 'South Korea|KOR|Asia Pacific|Seoul,Busan',
  IN: 'India|IND|Asia Pacific|Mumbai,Pune',
  ID: 'Indonesia|IDN|Asia Pacific|Jakarta',
  TW: 'Taiwan|TWN|Asia Pacific|Taipei',
  SG: 'Singapore|SGP|Asia Pacific|Singapore',
  AU: 'Australia|AUS|Asia Pacific|Sydney,Melbourne',
};

export interface Place {
  name: string;
  letters: string;
  region: string;
  cities: string[];
}

export const places: Readonly<Record<string, Place | undefined>> = Object.fromEntries(
  Object.entries(table).map(([code, text]) => {
    const [name, letters, region, cities] = text.split('|');
    return [code, { name, letters, region, cities: cities.split(',') }];
  }),
);

export const exchangeNames: Readonly<Record<string, string | undefined>> = {
  XNYS: 'New York Stock Exchange',
  XNAS: 'Nasdaq Stock Market',
  ARCX: 'NYSE Arca',
  XTSE: 'Toronto Stock Exchange',
  XLON: 'London Stock Exchange',
  XETR: 'Xetra',
  XTKS: 'Tokyo Stock Exchange',
  XPAR: 'Euronext Paris',
  XSWX: 'SIX Swiss Exchange',
  XASX: 'Australian Securities Exchange',
  XHKG: 'Hong Kong Stock Exchange',
  XAMS: 'Euronext Amsterdam',
  XSTO: 'Nasdaq Stockholm',
  XKRX: 'Korea Exchange',
  XNSE: 'National Stock Exchange of India',
  BVMF: 'B3',
  XMIL: 'Borsa Italiana',
  XMAD: 'Bolsa de Madrid',
  XCSE: 'Nasdaq Copenhagen',
  XOSL: 'Oslo Bors',
};
