export const watchlistsStructure = {
  title: 'Add to My Watchlists',
  empty_add_watchlists_slide_up: 'Create a watchlist to save tickers',
  new_watchlist_confirm: 'Are you sure you want to add new watchlist?',
};
