import '../../core/texts';
import { getEstimateText } from './notificationEstimate';

it.each([
  [0, undefined],
  [undefined, 'About 3 notifications per month'],
  [5, 'About 18 notifications per month'],
  [6, 'About 5 notifications per week'],
  [22, 'About 19 notifications per week'],
  [23, 'About 2 notifications per day'],
])('estimates for %s tickers: %s', (tickerCount, text) =>
  expect(getEstimateText(tickerCount)).toBe(text),
);
