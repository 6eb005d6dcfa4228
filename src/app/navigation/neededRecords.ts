/*
 * Pairs routes with the kinds of user records their screens cannot do without, and with the title
 * to show while those are missing. A route without an entry gives undefined, which `Partial` makes
 * a reader of the table allow for. The titles are translated once, when the module is run, so a
 * later change of language does not reach them.
 */
import {
  HomeTabsStackRoutes,
  PrivateStackRoutes,
  type RouteName,
  WatchlistsStackRoutes,
} from '../../core/navigation/routes';
import type { UserRecords } from '../../core/store/userRecords';
import i18n from '../../core/texts';

interface Needs {
  /**
   * More than one kind may be named: NotificationsSettings lists both 'alerts' and 'profile'. A
   * name that is not in `UserRecords` does not compile.
   */
  records: readonly UserRecords[];
  /** The screen's title until then. */
  title: string;
}

/** The screens that would tell a lie, or begin with empty fields, without records of the user. */
export const NEEDED_RECORDS: Partial<Record<RouteName, Needs>> = {
  [WatchlistsStackRoutes.Watchlists]: {
    records: ['watchlists'],
    title: i18n.t('watchlists:header_title'),
  },
  [PrivateStackRoutes.WatchlistsStructure]: {
    records: ['watchlists'],
    title: i18n.t('watchlistsStructure:title'),
  },
  [PrivateStackRoutes.WatchlistSettings]: {
    records: ['profile'],
    title: i18n.t('watchlists:settings'),
  },
  [PrivateStackRoutes.WatchlistNotifications]: {
    records: ['alerts'],
    title: i18n.t('watchlists:notifications'),
  },
  [PrivateStackRoutes.SecurityNotification]: {
    records: ['alerts'],
    title: i18n.t('notifications:header_title'),
  },
  [HomeTabsStackRoutes.Notifications]: {
    records: ['alerts'],
    title: i18n.t('notifications:header_title'),
  },
  [HomeTabsStackRoutes.SecurityNotifications]: {
    records: ['alerts'],
    title: i18n.t('notifications:header_title'),
  },
  [HomeTabsStackRoutes.NotificationsSettings]: {
    records: ['alerts', 'profile'],
    title: i18n.t('notifications:header_title_settings'),
  },
  [HomeTabsStackRoutes.EditProfile]: {
    records: ['profile'],
    title: i18n.t('editProfile:header_title'),
  },
  [HomeTabsStackRoutes.EditPassword]: {
    records: ['profile'],
    title: i18n.t('editPassword:header_title'),
  },
  [HomeTabsStackRoutes.Settings]: {
    records: ['profile'],
    title: i18n.t('settings:header_title'),
  },
};
