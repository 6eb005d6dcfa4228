import { Linking } from 'react-native';
import { showAlert } from '../core/showAlert';
import i18n from '../core/texts';
import { askPermission, getPermission, getPushToken } from './PushNotificationServicePlatform';

/** The message of the failure when the system forbids notifications and may not ask again. */
export const NOTIFICATIONS_BLOCKED = 'blocked';

const requestPermission = async (): Promise<boolean> => {
  const { isGranted, isBlocked } = await getPermission();
  if (isGranted) return true;
  if (isBlocked) throw new Error(NOTIFICATIONS_BLOCKED);
  return askPermission();
};

export const PushNotificationService = {
  requestPermission,

  getToken: async (): Promise<string> => {
    if (!(await requestPermission())) throw new Error('Permission was not granted');
    const token = await getPushToken();
    if (!token) throw new Error('Notification token could not be retrieved');
    return token;
  },

  /** Leads to the system's settings, where alone blocked notifications can be allowed. */
  alertManualActivation: () =>
    showAlert(
      i18n.t('notifications:manual_activation.title'),
      i18n.t('notifications:manual_activation.body'),
      [
        { text: i18n.t('notifications:manual_activation.dismissBtn'), style: 'cancel' },
        {
          text: i18n.t('notifications:manual_activation.settingsBtn'),
          onPress: () => void Linking.openSettings(),
        },
      ],
    ),
};
