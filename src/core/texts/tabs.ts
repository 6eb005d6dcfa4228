export const tabs = {
  markets: 'Markets',
  news: 'News',
  search: 'Search',
  movers: 'Movers',
  watchlists: 'Watchlists',
};
