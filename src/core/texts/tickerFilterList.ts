export const tickerFilterList = {
  indices: 'Major Indices',
  watchlists: 'My Watchlists',
};
