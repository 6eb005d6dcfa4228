/** The words of the tab bar. */
export const tabs = {
  markets: 'Markets',
  news: 'News',
  search: 'Search',
  movers: 'Movers',
  watchlist: 'Watchlist',
  /** For a list of watchlists. No screen has one with this title. */
  watchlists: 'Watchlists',
};
