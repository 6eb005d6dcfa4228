import i18n from 'i18next';
import type { ValueOf } from '../../core/model/types';

export const Period = { DAY: 'DAY', WEEK: 'WEEK', MONTH: 'MONTH' } as const;
export type Period = ValueOf<typeof Period>;

export interface NotificationEstimate {
  count: number;
  period: Period;
}

export const NOTIFICATIONS_PER_TICKER_PER_DAY = 0.125;

/** From this count on the next shorter period is taken. */
const LARGE_COUNT = 20;

/** How many notifications a news or press-release alert brings. Nothing below one a month. */
export const calculateNotificationsPerPeriod = (
  tickerCount = 1,
): NotificationEstimate | undefined => {
  const rate = tickerCount * NOTIFICATIONS_PER_TICKER_PER_DAY;
  const monthly = Math.floor(rate * 30);
  if (monthly < 1) return undefined;
  if (monthly < LARGE_COUNT) return { count: monthly, period: Period.MONTH };
  const weekly = Math.floor(rate * 7);
  if (weekly < LARGE_COUNT) return { count: weekly, period: Period.WEEK };
  return { count: Math.floor(rate), period: Period.DAY };
};

/** The second line of an alert's switch, such as "About 3 notifications per month". */
export const getEstimateText = (tickerCount?: number): string | undefined => {
  const estimate = calculateNotificationsPerPeriod(tickerCount);
  return estimate && i18n.t('notifications:notifications_per', { ...estimate });
};
