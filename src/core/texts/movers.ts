import { MOVERS_TAB } from '../model/appTypes';

export const movers = {
  header_title: 'Market Movers',
  tabs: {
    [MOVERS_TAB.GAINERS]: 'Gainers',
    [MOVERS_TAB.LOSERS]: 'Losers',
    [MOVERS_TAB.ACTIVES]: 'Actives',
  } satisfies Record<MOVERS_TAB, string>,
  no_data_title: 'No data available',
  no_data_subtitle: 'at this moment',
  gainers: 'Gainers',
  losers: 'Losers',
  major_indices: 'Major Indices',
  my_watchlists: 'My Watchlists',
};
