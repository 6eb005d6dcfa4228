import {
  AlertDataType,
  AlertFrequency,
  AlertOperator,
  AlertType,
  AlertTypeGroup,
} from '../model/alerts';

export const notifications = {
  header_title: 'Notifications',
  unread: 'Unread ({{count}})',
  mark_all_as_read: 'Clear all',
  empty_message: "You're all caught up",
  empty_alerts: {
    title: "You haven't enabled any notification",
    title_type: "You haven't enabled any notification of this type",
    message: 'Notifications can be enabled on any security or watchlist screen',
  },
  delete_notification_popup: {
    title: 'Delete Notification',
    text: 'Are you sure you want to delete this notification?',
  },
  header_title_settings: 'Manage Notifications',
  enable_notifications: 'Enable Notifications',
  enable_email_notifications: 'Email Notifications',
  price_alerts: 'Price Alerts',
  news_and_press_releases: 'News & Press Releases',
  notifications_per: 'About {{count}} notification per $t(notifications:period.{{period}})',
  notifications_per_plural: 'About {{count}} notifications per $t(notifications:period.{{period}})',
  period: {
    DAY: 'day',
    WEEK: 'week',
    MONTH: 'month',
  },
  delete_alert_popup: {
    title: 'Delete Alert',
    text: 'Are you sure you want to delete this alert?',
  },
  header_title_security: '{{ticker}} Notifications',
  also_getting_notifications: 'You are also getting notifications for...',
  add_alert: 'Add Alert',
  security_alert: '{{ticker}} Alert',
  last_triggered: 'Last Triggered: {{date}}',
  create_price_alert: 'Create Price Alert',
  edit_price_alert: 'Edit Price Alert',
  conditions: 'Conditions',
  frequency: 'Frequency',
  create_alert: 'Create Alert',
  save_changes: 'Save Changes',
  enable_banner: {
    title: "Don't miss out!",
    message: 'Enable notifications on this device to receive alerts.',
    cta: 'Turn on',
  },
  manual_activation: {
    title: '"Ulmara" would like to send you notifications',
    body: 'But you need to enable them manually in your device settings',
    dismissBtn: "Don't Allow",
    settingsBtn: 'Open Settings',
  },
  types: {
    [AlertType.WATCHLIST_NEWS]: 'News',
    [AlertType.WATCHLIST_PRESS_RELEASES]: 'Press Releases',
    [AlertType.SECURITY_NEWS]: 'News',
    [AlertType.SECURITY_PRESS_RELEASES]: 'Press Releases',
    [AlertType.WATCHLIST_DATA]: 'Data',
    [AlertType.SECURITY_DATA]: 'Data',
  } satisfies Record<AlertType, string>,
  dataTypes: {
    [AlertDataType.PRICE]: 'Price',
    [AlertDataType.PRICE_1D_CHANGE]: 'Day change',
    [AlertDataType.PRICE_PER_EARNINGS]: 'P/E',
    [AlertDataType.Z_SCORE]: 'Z Score',
  } satisfies Record<AlertDataType, string>,
  operators: {
    operator: {
      [AlertOperator.GT]: '+',
      [AlertOperator.LT]: '-',
    } satisfies Record<AlertOperator, string>,
    text: {
      [AlertOperator.GT]: 'Above',
      [AlertOperator.LT]: 'Below',
    } satisfies Record<AlertOperator, string>,
    symbol: {
      [AlertOperator.GT]: '>',
      [AlertOperator.LT]: '<',
    } satisfies Record<AlertOperator, string>,
  },
  frequencies: {
    [AlertFrequency.ONCE]: 'Once',
    [AlertFrequency.EVERY_DAY]: 'Each day',
  } satisfies Record<AlertFrequency, string>,
  frequency_help_text: {
    [AlertFrequency.ONCE]:
      'The alert will occur once and then be switched off. It can be switched back on at any time.',
    [AlertFrequency.EVERY_DAY]:
      'The alert will occur the first time each day when the condition is met. It will repeat until switched off.',
  } satisfies Record<AlertFrequency, string>,
  enabled: {
    true: 'Active',
    false: 'Stopped',
  },
  new_alert: 'New Alert',
  security_alerts: '{{ticker}} Alerts',
  valuation_alerts: 'Valuation Alerts',
  dataType: 'Data Type',
  operator: 'Operator',
  target_value: 'Target Value',
  groups: {
    [AlertTypeGroup.NEWS]: 'News',
    [AlertTypeGroup.PRESS_RELEASES]: 'Press Releases',
    [AlertTypeGroup.DATA]: 'Data',
  } satisfies Record<AlertTypeGroup, string>,
  entityTypes: {
    [AlertType.WATCHLIST_NEWS]: 'Watchlist',
    [AlertType.WATCHLIST_PRESS_RELEASES]: 'Watchlist',
    [AlertType.SECURITY_NEWS]: 'Security',
    [AlertType.SECURITY_PRESS_RELEASES]: 'Security',
    [AlertType.SECURITY_DATA]: 'Security',
    [AlertType.WATCHLIST_DATA]: 'Watchlist',
  } satisfies Record<AlertType, string>,
};
