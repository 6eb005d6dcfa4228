import { Category } from '../model/category';

export const search = {
  input_placeholder: 'Search Tickers',
  recent_search: 'Recent searches',
  popular_search: 'Popular searches',
  result: 'Results',
  empty_message: 'We couldn\'t find any results matching "{{value}}"',
  apply_filter: 'Apply filter',
  all: 'All',
  categories: {
    [Category.EQUITY]: 'Equities',
    [Category.ETF]: 'ETFs',
    [Category.MUTUAL_FUNDS]: 'Mutual Funds',
    [Category.INDEX]: 'Indices',
    [Category.BONDS]: 'Bonds',
    [Category.FOREX]: 'Forex',
    [Category.CRYPTO]: 'Crypto',
    [Category.FUTURES]: 'Futures',
    [Category.ECONOMIC]: 'Economic',
  },
  header_title: 'Search',
  filter_input_placeholder: 'Filter by asset category...',
};
