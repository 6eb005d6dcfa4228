import { useCallback, useLayoutEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { connect, type ConnectedProps } from 'react-redux';
import { type AlertRecord, Platform } from '../../../core/model/alerts';
import { animateLayout } from '../../../core/platform/animateLayout';
import { isIOS } from '../../../core/platform/device';
import i18n from '../../../core/texts';
import { useScreenHeader } from '../../../design/header/ScreenHeader';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { useTheme } from '../../../design/hooks/useTheme';
import { UIModuleLoader } from '../../../design/loaders/UIModuleLoader';
import { SettingsSection } from '../../../design/settings/SettingsSection';
import { SwitchSettingsRow } from '../../../design/settings/SwitchSettingsRow';
import { TabsContainer } from '../../../design/tabs/TabsContainer';
import type { ThemeColors } from '../../../design/theme/colors';
import { BackgroundTheme } from '../../../design/tokens/tokens';
import { alertsActionCreators } from '../alertsSlice';
import { NotificationTabs } from '../groupAlerts';
import { useAlertChanges } from '../useAlertChanges';
import { useDeleteConfirmation } from '../useDeleteConfirmation';
import { useToggleNotifications } from '../useToggleNotifications';
import { AlertSections } from './AlertSections';
import { getViewModel } from './getViewModel';

const connector = connect(getViewModel, {
  getAlertUser: alertsActionCreators.getAlertUserRequest,
  getDevices: alertsActionCreators.getDevicesRequest,
  getAlerts: alertsActionCreators.getAlertsRequest,
  refreshAlertUser: alertsActionCreators.getAlertUserRefreshRequest,
  refreshDevices: alertsActionCreators.getDevicesRefreshRequest,
  refreshAlerts: alertsActionCreators.getAlertsRefreshRequest,
  createDevice: alertsActionCreators.createDeviceRequest,
  deleteDevice: alertsActionCreators.deleteDeviceRequest,
  deleteAlert: alertsActionCreators.deleteAlertRequest,
});

const EMAIL_DEVICE_NAME = 'Email';

const TABS = Object.values(NotificationTabs).map(key => ({
  key,
  title: i18n.t(`notifications:${key}`),
}));

const getStyles = (colors: ThemeColors) => ({
  container: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

/** Switches this phone, the e-mail address and every alert. */
export const NotificationsSettingsComponent = ({
  tabGroups,
  emailDevice,
  isAddingEmail,
  email,
  loading,
  refreshing,
  hydrating,
  saving,
  getAlertUser,
  getDevices,
  getAlerts,
  refreshAlertUser,
  refreshDevices,
  refreshAlerts,
  createDevice,
  deleteDevice,
  deleteAlert,
}: ConnectedProps<typeof connector>) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const { isEnabled, toggleNotifications } = useToggleNotifications();
  const { toggleAlert } = useAlertChanges();
  const [tabIndex, setTabIndex] = useState(0);

  useScreenHeader({
    theme: BackgroundTheme.Backdrop,
    title: t('notifications:header_title_settings'),
  });

  // Before the first paint, or the switches would flash up ahead of the loader.
  useLayoutEffect(() => {
    getAlertUser();
    getDevices();
    getAlerts();
  }, [getAlertUser, getAlerts, getDevices]);

  const refresh = useCallback(() => {
    refreshAlertUser();
    refreshDevices();
    refreshAlerts();
  }, [refreshAlertUser, refreshAlerts, refreshDevices]);

  const toggleEmail = () => {
    if (saving) return;
    if (isIOS) animateLayout();
    if (emailDevice) deleteDevice(emailDevice);
    else createDevice({ name: EMAIL_DEVICE_NAME, platform: Platform.email, token: email });
  };
  const switchAlert = useSteadyCallback((alert: AlertRecord) => {
    if (isIOS) animateLayout();
    toggleAlert(alert);
  });
  const { askToDelete, dialog } = useDeleteConfirmation<AlertRecord>({
    title: t('notifications:delete_alert_popup.title'),
    text: t('notifications:delete_alert_popup.text'),
    onDelete: deleteAlert,
  });

  const renderTab = (key: string) => (
    <AlertSections
      groups={tabGroups.find(group => group.key === key)?.data}
      hydrating={hydrating}
      onLongPress={askToDelete}
      onRefresh={refresh}
      onToggle={switchAlert}
      refreshing={refreshing}
    />
  );

  return (
    <View style={styles.container}>
      <UIModuleLoader loading={loading}>
        <SettingsSection>
          <SwitchSettingsRow
            label={t('notifications:enable_notifications')}
            on={isEnabled}
            onPress={toggleNotifications}
          />
          {isEnabled && (
            <SwitchSettingsRow
              label={t('notifications:enable_email_notifications')}
              on={!!emailDevice || isAddingEmail}
              onPress={toggleEmail}
            />
          )}
        </SettingsSection>
        {isEnabled && (
          <TabsContainer
            initialTabIndex={tabIndex}
            onTabChange={(_, index) => setTabIndex(index)}
            renderScene={renderTab}
            tabs={TABS}
          />
        )}
      </UIModuleLoader>
      {dialog}
    </View>
  );
};

export const NotificationsSettings = connector(NotificationsSettingsComponent);
