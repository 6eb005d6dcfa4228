import {
  AlertDataType,
  type AlertRecord,
  AlertTypeGroup,
  AlertTypeGroups,
  NewsAndPressReleasesAlertTypeGroups,
} from '../../core/model/alerts';
import type { ValueOf } from '../../core/model/types';

/** The tabs of the notification settings, in their order. The values are the keys of their titles. */
export const NotificationTabs = {
  PRICE_ALERTS: 'price_alerts',
  NEWS_AND_PRESS_RELEASES: 'news_and_press_releases',
} as const;
export type NotificationTabs = ValueOf<typeof NotificationTabs>;

/** The alerts of one security or watchlist, under its id. */
export interface AlertEntityGroup {
  key: string;
  data: AlertRecord[];
}

export interface AlertTabGroup {
  /** Empty for the alerts that no tab shows. */
  key: NotificationTabs | '';
  data: AlertEntityGroup[];
}

export const getGroupName = ({ type, dataType }: AlertRecord): AlertTabGroup['key'] => {
  const group = AlertTypeGroups[type];
  if (group === AlertTypeGroup.DATA && dataType === AlertDataType.PRICE) {
    return NotificationTabs.PRICE_ALERTS;
  }
  return NewsAndPressReleasesAlertTypeGroups.includes(group)
    ? NotificationTabs.NEWS_AND_PRESS_RELEASES
    : '';
};

const groupBy = <Key>(alerts: readonly AlertRecord[], getKey: (alert: AlertRecord) => Key) => {
  const groups = new Map<Key, AlertRecord[]>();
  for (const alert of alerts) {
    const key = getKey(alert);
    const group = groups.get(key);
    if (group) group.push(alert);
    else groups.set(key, [alert]);
  }
  return Array.from(groups, ([key, data]) => ({ key, data }));
};

/** By tab, then by security or watchlist. A group stands where its first alert does. */
export const groupAlerts = (alerts: readonly AlertRecord[]): AlertTabGroup[] =>
  groupBy(alerts, getGroupName).map(({ key, data }) => ({
    key,
    data: groupBy(data, alert => alert.entityId),
  }));
