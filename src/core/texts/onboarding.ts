export const onboarding = {
  title: 'Create your first watchlist',
  subtitle: 'Follow the securities that matter to you.',
  name_input_label: 'Watchlist name',
  name_input_placeholder: 'Enter watchlist name',
  name_default: 'My Watchlist',
  search_placeholder: 'Search Tickers',
  skip_btn: 'Skip',
  create_btn: 'Create',
};
