import { useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { AlertDevice } from '../../core/model/alerts';
import { animateLayout } from '../../core/platform/animateLayout';
import { getAlerts } from '../../core/store/rootState';
import { alertsActionCreators } from './alertsSlice';

export interface NotificationsToggle {
  /** Both the user's master switch and this phone's own are on. */
  isEnabled: boolean;
  currentDevice?: AlertDevice;
  /** There are alerts to hear of, and this phone gets none of them. */
  askToEnableNotifications: boolean;
  toggleNotifications: () => void;
}

/** The one switch of push notifications for this phone. */
export const useToggleNotifications = (): NotificationsToggle => {
  const dispatch = useDispatch();
  const { enabled, devices, alerts, loadingDevices, loadingCurrentDevice, loadingAlerts } =
    useSelector(getAlerts);
  const currentDevice = devices.find(({ current }) => current);
  const isEnabled = enabled && !!currentDevice?.enabled;
  const isLoading = loadingDevices || loadingCurrentDevice || loadingAlerts;
  const askToEnableNotifications =
    enabled && !isLoading && !currentDevice?.enabled && alerts.some(alert => alert.enabled);

  const toggleNotifications = useCallback(() => {
    animateLayout();
    if (currentDevice) {
      dispatch(alertsActionCreators.toggleAlertUserRequest(isEnabled));
      if (!currentDevice.enabled) dispatch(alertsActionCreators.toggleDeviceRequest(currentDevice));
    } else {
      dispatch(alertsActionCreators.registerCurrentDeviceRequest());
      dispatch(alertsActionCreators.toggleAlertUserRequest(false));
    }
  }, [currentDevice, dispatch, isEnabled]);

  return { isEnabled, currentDevice, askToEnableNotifications, toggleNotifications };
};
