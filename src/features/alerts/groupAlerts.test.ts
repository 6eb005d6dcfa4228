/*
 * Checks the grouping of a mixed list of alerts, reduced to tab keys and lines such as `W: w-news
 * w-releases`, so that one comparison covers the order too.
 */
import type { AlertRecord } from '../../core/model/alerts';
import { groupAlerts } from './groupAlerts';

it('groups by tab and then by entity, each in the order of its first alert', () => {
  // A ratio is no price and `security_filings` belongs to no tab, so both end under the empty key.
  const alerts = [
    ['price', 'A', 'security_data', 'price'],
    ['ratio', 'A', 'security_data', 'price_per_earnings'],
    ['w-news', 'W', 'watchlist_news'],
    ['a-news', 'A', 'security_news'],
    ['unknown', 'A', 'security_filings'],
    ['w-releases', 'W', 'watchlist_press_releases'],
    ['w-price', 'W', 'watchlist_data', 'price'],
  ].map(([id, entityId, type, dataType]) => ({ id, entityId, type, dataType }) as AlertRecord);

  const outline = groupAlerts(alerts).map(tab => [
    tab.key,
    tab.data.map(({ key, data }) => `${key}: ${data.map(({ id }) => id).join(' ')}`),
  ]);
  expect(outline).toEqual([
    ['price_alerts', ['A: price', 'W: w-price']],
    ['', ['A: ratio unknown']],
    ['news_and_press_releases', ['W: w-news w-releases', 'A: a-news']],
  ]);
});
