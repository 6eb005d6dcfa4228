import { EquityTabRoute } from '../model/category';

export const securityAnalysis = {
  tabs: {
    [EquityTabRoute.OVERVIEW]: 'Overview',
    [EquityTabRoute.ESTIMATES]: 'Estimates',
    [EquityTabRoute.PRICE_TARGET]: 'Price Target',
    [EquityTabRoute.GRAPHS]: 'Graphs',
    [EquityTabRoute.NEWS]: 'News',
    [EquityTabRoute.TRANSCRIPTS]: 'Transcripts',
    [EquityTabRoute.PRESS_RELEASES]: 'Press Releases',
  } satisfies Record<EquityTabRoute, string>,
  last_updated: 'Last updated',
  no_data_title: 'No data available',
  no_data_subtitle: 'at this moment',
  overview: 'Overview',
  estimates: 'Estimates',
  price_target: 'Price Target',
  holdings: 'Holdings',
  graphs: 'Graphs',
  news: 'News',
  transcripts: 'Transcripts',
  pressReleases: 'Press Releases',
  notifications: 'Notifications',
};
