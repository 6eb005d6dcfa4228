/*
 * Shows the inbox screen and connects it to the store. Mounting dispatches a load, and the view
 * model then decides between the loader, the list and the empty state. Presses only dispatch
 * requests: new read marks and a shortened list come back through the store. A deletion has to be
 * confirmed in a dialog before its request goes out.
 */
import { useLayoutEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import type { NotificationRecord } from '../../../core/model/alerts';
import { goToScreen } from '../../../core/navigation/navigator';
import { HomeTabsStackRoutes } from '../../../core/navigation/routes';
import { animateLayout } from '../../../core/platform/animateLayout';
import { isIOS } from '../../../core/platform/device';
import { hasLoadFailed } from '../../../core/store/failedLoads';
import { getAlerts } from '../../../core/store/rootState';
import { Button } from '../../../design/button/Button';
import { ButtonTheme } from '../../../design/button/buttonStyles';
import { useScreenHeader } from '../../../design/header/ScreenHeader';
import type { TopNavigationIcon } from '../../../design/header/TopNavigation';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { useTheme } from '../../../design/hooks/useTheme';
import { Flex } from '../../../design/layout/Flex';
import { UIModuleLoader } from '../../../design/loaders/UIModuleLoader';
import { EmptyState } from '../../../design/messages/EmptyState';
import { PullToRefresh } from '../../../design/refresh/PullToRefresh';
import { UIBlankSpace } from '../../../design/slideUp/UIBlankSpace';
import { TextLabel } from '../../../design/text/TextLabel';
import type { ThemeColors } from '../../../design/theme/colors';
import { BackgroundTheme } from '../../../design/tokens/tokens';
import { PushNotificationService } from '../../../services/push/PushNotificationService';
import { alertsActionCreators } from '../alertsSlice';
import { useDeleteConfirmation } from '../useDeleteConfirmation';
import { NotificationList } from './NotificationList';

/**
 * A failed load lifts the loader even while `loadingNotifications` is still set, so the screen
 * falls back to the notifications in the store, or to the empty state if there are none.
 */
const getViewModel = createSelector([getAlerts, hasLoadFailed('alerts')], (slice, hasFailed) => ({
  hasAlerts: slice.alerts.length > 0,
  notifications: slice.notifications,
  // What the start has brought stays.
  loading: slice.loadingNotifications && !hasFailed,
  refreshing: slice.refreshingNotifications,
}));

interface NotificationsProps extends ReturnType<typeof getViewModel> {
  /**
   * Leads to the same service call as `refresh`. They are separate requests, and the view model
   * has a flag for the loader and another for the pull-to-refresh.
   */
  load: () => void;
  refresh: () => void;
  deleteNotification: (notification: NotificationRecord) => void;
  /**
   * Takes a list, so that opening one notification and marking all of them share a path.
   */
  markAsRead: (ids: string[]) => void;
}

/**
 * `content` grows to the height of the list, which gives the empty state the full area, while a
 * long list still outgrows it and scrolls.
 */
const getStyles = (colors: ThemeColors) => ({
  container: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
  content: { flexGrow: 1 } satisfies ViewStyle,
  listAction: {
    backgroundColor: colors['primary-background'],
    borderBottomWidth: 1,
    borderBottomColor: colors['primary-background-hover'],
  } satisfies ViewStyle,
});

/**
 * Without any alert there is an extra message besides the title; with alerts the inbox is merely
 * empty and a title is enough.
 */
const EmptyInbox = ({ hasAlerts }: Pick<NotificationsProps, 'hasAlerts'>) => {
  const { t } = useTranslation();
  return hasAlerts ? (
    <EmptyState icon="faRegularCheck" title={t('notifications:empty_message')} />
  ) : (
    <EmptyState
      icon="faRegularBell"
      message={t('notifications:empty_alerts.message')}
      title={t('notifications:empty_alerts.title')}
    />
  );
};

/** The inbox: every message that the user's alerts have brought. */
export const NotificationsComponent = ({
  hasAlerts,
  notifications,
  loading,
  refreshing,
  load,
  refresh,
  deleteNotification,
  markAsRead,
}: NotificationsProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);

  // Notifications may be there without any alert, so either is enough to offer the settings.
  const hasSettings = hasAlerts || notifications.length > 0;
  const settingsIcon: TopNavigationIcon = {
    iconName: 'faRegularSliders',
    label: t('notifications:header_title_settings'),
    onPress: goToScreen(HomeTabsStackRoutes.NotificationsSettings),
  };
  // The icon object is new in every render, so the dependency is the boolean that decides whether
  // it shows.
  useScreenHeader(
    {
      theme: BackgroundTheme.Primary,
      title: t('notifications:header_title'),
      rightIcons: hasSettings ? [settingsIcon] : [],
    },
    [hasSettings],
  );

  // Before the first paint, or the former list would flash up ahead of the loader.
  useLayoutEffect(() => {
    load();
  }, [load]);

  // The animation is requested ahead of the dispatch, since a layout animation applies to the
  // layout change that follows it.
  const read = (ids: string[]) => {
    if (isIOS) animateLayout();
    markAsRead(ids);
  };
  // Kept steady because a new function would renew `renderRow` in the list and with it every
  // memoized row. The id is spread in last, so it wins over a `notificationId` within `data`.
  const open = useSteadyCallback(({ id, data }: NotificationRecord) => {
    read([id]);
    PushNotificationService.handleNavigation({ ...data, notificationId: id }, false);
  });
  // A long press only asks; the request goes out through `onDelete`. The returned `dialog` has to
  // stay in the tree below for the question to appear.
  const { askToDelete, dialog } = useDeleteConfirmation({
    title: t('notifications:delete_notification_popup.title'),
    text: t('notifications:delete_notification_popup.text'),
    onDelete: deleteNotification,
  });

  // Only null counts as unread, the same test as in the rows. If one of three notifications has
  // it, the bar counts 1 and the button sends that one id; with none the button is disabled, so it
  // sends no empty list.
  const unreadIds = notifications.filter(({ readAt }) => readAt === null).map(({ id }) => id);
  // The bar stands outside the list and does not scroll away. The empty state is inside it, so an
  // empty inbox can be pulled to refresh as well.
  return (
    <View style={styles.container}>
      <UIModuleLoader loading={loading}>
        {notifications.length > 0 && (
          <Flex
            horizontal
            justifyContent="space-between"
            padding={[0, 0, 0, 16]}
            style={styles.listAction}
            width="Fill"
          >
            <TextLabel fontWeight="Medium" size="L" textTheme="Placeholder">
              {unreadIds.length > 0 ? t('notifications:unread', { count: unreadIds.length }) : ''}
            </TextLabel>
            <Button
              disabled={unreadIds.length === 0}
              onPress={() => read(unreadIds)}
              padding={[12, 16]}
              theme={ButtonTheme.TextOnlyBrand}
            >
              {t('notifications:mark_all_as_read')}
            </Button>
          </Flex>
        )}
        <PullToRefresh isRefreshing={refreshing} onRefresh={() => refresh()}>
          {refreshControl => (
            <NotificationList
              ListEmptyComponent={<EmptyInbox hasAlerts={hasAlerts} />}
              ListFooterComponent={UIBlankSpace}
              contentContainerStyle={styles.content}
              notifications={notifications}
              onLongPress={askToDelete}
              onPress={open}
              refreshControl={refreshControl}
              showsVerticalScrollIndicator={false}
            />
          )}
        </PullToRefresh>
      </UIModuleLoader>
      {dialog}
    </View>
  );
};

/**
 * The object form of `connect` binds the creators once, which keeps `load` stable, so the effect
 * above runs once per mount.
 */
export const Notifications = connect(getViewModel, {
  load: alertsActionCreators.getNotificationsRequest,
  refresh: alertsActionCreators.getNotificationsRefreshRequest,
  deleteNotification: alertsActionCreators.deleteNotificationRequest,
  markAsRead: alertsActionCreators.markNotificationsAsReadRequest,
})(NotificationsComponent);
