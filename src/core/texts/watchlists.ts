import { WatchlistTab } from '../model/category';

export const watchlists = {
  header_title: 'My Watchlists',
  tabs: {
    [WatchlistTab.WATCHLIST]: 'Watchlist',
    [WatchlistTab.NEWS]: 'News',
    [WatchlistTab.TRANSCRIPTS]: 'Transcripts',
    [WatchlistTab.PRESS_RELEASES]: 'Press Releases',
  } satisfies Record<WatchlistTab, string>,
  empty_title: 'Create your first watchlist!',
  empty_subtitle:
    'A watchlist is a great way to track and analyze a list of securities. Watchlists can also be used with other functions on our platform like Market Movers.',
  empty_cta: 'Create watchlist',
  empty_watchlist_title: 'No tickers in this watchlist',
  empty_watchlist_cta: 'Add ticker',
  empty_group_title: 'No tickers in this group',
  create_watchlist_popup: {
    title: 'Create new watchlist',
    placeholder: 'Watchlist name',
  },
  add_tickers_input_placeholder: 'Search Tickers',
  add_ticker_success_toast_message: 'Your watchlist has been updated',
  edit: 'Edit Watchlist',
  tickers: 'Tickers',
  groups: 'Groups',
  drag_tickers_here: 'Add or drag tickers into this group',
  add_group: 'Add Group',
  new_group: 'New Watchlist Group',
  edit_group: 'Edit Watchlist Group',
  new_group_default_title: 'New Group',
  settings: 'Watchlist Settings',
  fields: {
    name: 'Watchlist name',
  },
  notifications: 'Notifications',
  delete: 'Delete Watchlist',
  delete_watchlist_popup: {
    title: 'Are you sure you want to delete the watchlist "{{name}}"?',
  },
  watchlist: 'Watchlist',
  news: 'News',
  transcripts: 'Transcripts',
  pressReleases: 'Press Releases',
  modal_delete_ticker_title: 'Would you like to remove {{ticker}}?',
};
