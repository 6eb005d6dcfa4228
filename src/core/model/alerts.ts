import type { ULX, ValueOf } from './types';

/*
 * The records of the alerts service and their words. The words travel as they stand.
 */

/** What an alert watches, and the `type` of a pushed message. */
export const AlertType = {
  WATCHLIST_NEWS: 'watchlist_news',
  WATCHLIST_PRESS_RELEASES: 'watchlist_press_releases',
  SECURITY_NEWS: 'security_news',
  SECURITY_PRESS_RELEASES: 'security_press_releases',
  SECURITY_DATA: 'security_data',
  WATCHLIST_DATA: 'watchlist_data',
} as const;
export type AlertType = ValueOf<typeof AlertType>;

export const AlertTypeGroup = {
  NEWS: 'news',
  PRESS_RELEASES: 'press_releases',
  DATA: 'data',
} as const;
export type AlertTypeGroup = ValueOf<typeof AlertTypeGroup>;

/** What a data alert compares. */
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

/** Once, or the first time each day until switched off. */
export const AlertFrequency = {
  ONCE: 'once',
  EVERY_DAY: 'every_day',
} as const;
export type AlertFrequency = ValueOf<typeof AlertFrequency>;

/** Where a registered device gets its alerts. The token of "email" is the address. */
export const Platform = {
  ios: 'ios',
  android: 'android',
  email: 'email',
} as const;
export type Platform = ValueOf<typeof Platform>;

/** The same alert on the other kind of entity. */
export const EquivalentAlertType: Record<AlertType, AlertType> = {
  [AlertType.WATCHLIST_NEWS]: AlertType.SECURITY_NEWS,
  [AlertType.WATCHLIST_PRESS_RELEASES]: AlertType.SECURITY_PRESS_RELEASES,
  [AlertType.WATCHLIST_DATA]: AlertType.SECURITY_DATA,
  [AlertType.SECURITY_NEWS]: AlertType.WATCHLIST_NEWS,
  [AlertType.SECURITY_PRESS_RELEASES]: AlertType.WATCHLIST_PRESS_RELEASES,
  [AlertType.SECURITY_DATA]: AlertType.WATCHLIST_DATA,
};

export const AlertTypeGroups: Record<AlertType, AlertTypeGroup> = {
  [AlertType.WATCHLIST_NEWS]: AlertTypeGroup.NEWS,
  [AlertType.WATCHLIST_PRESS_RELEASES]: AlertTypeGroup.PRESS_RELEASES,
  [AlertType.SECURITY_NEWS]: AlertTypeGroup.NEWS,
  [AlertType.SECURITY_PRESS_RELEASES]: AlertTypeGroup.PRESS_RELEASES,
  [AlertType.SECURITY_DATA]: AlertTypeGroup.DATA,
  [AlertType.WATCHLIST_DATA]: AlertTypeGroup.DATA,
};

/** The groups that the notification settings show under one tab, apart from price alerts. */
export const NewsAndPressReleasesAlertTypeGroups: readonly AlertTypeGroup[] = [
  AlertTypeGroup.NEWS,
  AlertTypeGroup.PRESS_RELEASES,
];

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

export type NewDevice = Pick<AlertDevice, 'name' | 'token' | 'platform'>;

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
  /** The ticker, or the title of the watchlist. Looked up by the app, never sent. */
  entityName?: string;
  /** Looked up together with the name. */
  entityData?: AlertEntityData;
}

/** A security has name and currency, a watchlist the number of its securities. */
interface AlertEntityData {
  name?: string;
  currency?: string;
  tickerCount?: number;
}

export type NewAlert = Pick<
  AlertRecord,
  'type' | 'entityId' | 'dataType' | 'operator' | 'targetValue' | 'frequency'
>;

/** What the user has changed of an alert. */
export type AlertUpdate = Pick<AlertRecord, 'id' | 'operator' | 'targetValue' | 'frequency'>;

/** The data of a pushed message and of a stored notification. Outside input: any may be missing. */
export interface PushMessageData {
  /** The `AlertType` of the alert that fired. */
  type?: string;
  /** The security, or the id of the watchlist. */
  entityId?: string;
  /** The publication. */
  id?: string;
  /** The `NewsType` of the publication. */
  sourceType?: string;
  /** The stored notification. */
  notificationId?: string;
  ticker?: string;
  /** The JSON text of a list of tickers. */
  tickers?: string;
}

export interface NotificationRecord {
  id: string;
  title: string;
  body: string;
  data?: PushMessageData;
  /** null while unread. */
  readAt: string | null;
  sentAt: string;
}
