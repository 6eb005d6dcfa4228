export const markets = {
  header_title: "Today's Markets",
  us_equity_markets: 'Major Indices',
  us_equity_sectors: 'U.S. Equity Sectors',
  government_bonds: 'Government Bonds',
  major_commodities: 'Major Commodities',
  major_currencies: 'Major Currencies',
  wei: 'World Equity Indices',
  us_sectors: 'US Sectors',
  us_industries: 'US Industries',
  last: 'Last',
  '1dch': '1D Chg',
  '1d%': '1D %',
};
