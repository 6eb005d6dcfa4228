import type { ULX, ValueOf } from './types';

/*
 * The records of the alerts service and their words. The words travel as they stand.
 */

export const AlertType = {
  WATCHLIST_NEWS: 'watchlist_news',
  WATCHLIST_PRESS_RELEASES: 'watchlist_press_releases',
  SECURITY_NEWS: 'security_news',
  SECURITY_PRESS_RELEASES: 'security_press_releases',
  SECURITY_DATA: 'security_data',
  WATCHLIST_DATA: 'watchlist_data',
} as const;
export type AlertType = ValueOf<typeof AlertType>;

export const AlertDataType = {
  PRICE: 'price',
  PRICE_1D_CHANGE: 'price_1d_change',
  PRICE_PER_EARNINGS: 'price_per_earnings',
  Z_SCORE: 'z_score',
} as const;
export type AlertDataType = ValueOf<typeof AlertDataType>;

export const AlertOperator = {
  GT: 'gt',
  LT: 'lt',
} as const;
export type AlertOperator = ValueOf<typeof AlertOperator>;

export const AlertFrequency = {
  ONCE: 'once',
  EVERY_DAY: 'every_day',
} as const;
export type AlertFrequency = ValueOf<typeof AlertFrequency>;

export const Platform = {
  ios: 'ios',
  android: 'android',
  email: 'email',
} as const;
export type Platform = ValueOf<typeof Platform>;

export interface AlertUser {
  /** The master switch of alert delivery. */
  enabled: boolean;
}

/** Where the service delivers alerts: a phone or an e-mail address. */
export interface AlertDevice {
  id: string;
  name: string;
  /** The push token of a phone, or the e-mail address. */
  token: string;
  platform: Platform;
  enabled: boolean;
  /** This phone. Kept by the app, never sent. */
  current?: boolean;
}

export interface AlertRecord {
  id: string;
  type: AlertType;
  /** The security, or the id of the watchlist. */
  entityId: ULX;
  enabled: boolean;
  dataType?: AlertDataType;
  operator?: AlertOperator;
  targetValue?: number;
  frequency?: AlertFrequency;
  /** When it last fired. */
  matchedAt?: string;
}

export interface NotificationRecord {
  id: string;
  title: string;
  body: string;
  data: Record<string, string>;
  /** null while unread. */
  readAt: string | null;
  sentAt: string;
}
