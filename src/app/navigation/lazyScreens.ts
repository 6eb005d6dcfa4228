/* Screens whose code is run when they are first opened, not while the app starts. */

type AccountScreens = typeof import('../../features/account');

/**
 * Two steps: the outer call only fixes the name, and nothing is loaded until the function it
 * returns is called. That one runs the account module and picks the export. `keyof AccountScreens`
 * lets a wrong name fail at compile time.
 */
export const loadAccountScreen = (name: keyof AccountScreens) => () =>
  (require('../../features/account') as AccountScreens)[name];

/**
 * The function is itself the loader, so it is handed over uncalled; calling it early would run the
 * module at once. A repeated call gets the module from the cache of `require` and so the same
 * component, which React needs to keep a mounted screen.
 */
export const loadSelectWatchlist = () =>
  (
    require('../../features/watchlists/picker/SelectWatchlist') as typeof import('../../features/watchlists/picker/SelectWatchlist')
  ).SelectWatchlist;

export const loadEditWatchlist = () =>
  (
    require('../../features/watchlists/editing/EditWatchlist') as typeof import('../../features/watchlists/editing/EditWatchlist')
  ).EditWatchlist;

export const loadSecurityNotifications = () =>
  (
    require('../../features/alerts/security/SecurityNotifications') as typeof import('../../features/alerts/security/SecurityNotifications')
  ).SecurityNotifications;

/**
 * The cast is taken on trust: the path in `require` and the one in `typeof import` must be changed
 * together. The path stays a literal, since the bundler has to find the module without running the
 * code.
 */
export const loadSecurityNotification = () =>
  (
    require('../../features/alerts/priceAlert/SecurityNotification') as typeof import('../../features/alerts/priceAlert/SecurityNotification')
  ).SecurityNotification;

export const loadSecurityNotificationMenu = () =>
  (
    require('../../features/alerts/priceAlert/SecurityNotificationMenu') as typeof import('../../features/alerts/priceAlert/SecurityNotificationMenu')
  ).SecurityNotificationMenu;

export const loadWatchlistNotifications = () =>
  (
    require('../../features/alerts/watchlist/WatchlistNotifications') as typeof import('../../features/alerts/watchlist/WatchlistNotifications')
  ).WatchlistNotifications;

export const loadDetailViewCurrentSelection = () =>
  (
    require('../../features/detail-view/columns/DetailViewCurrentSelection') as typeof import('../../features/detail-view/columns/DetailViewCurrentSelection')
  ).DetailViewCurrentSelection;

export const loadSecurityAnalysis = () =>
  (
    require('../../features/security/SecurityAnalysis') as typeof import('../../features/security/SecurityAnalysis')
  ).SecurityAnalysis;

export const loadNotifications = () =>
  (
    require('../../features/alerts/inbox/Notifications') as typeof import('../../features/alerts/inbox/Notifications')
  ).Notifications;

export const loadNotificationsSettings = () =>
  (
    require('../../features/alerts/settings/NotificationsSettings') as typeof import('../../features/alerts/settings/NotificationsSettings')
  ).NotificationsSettings;
