import { Linking } from 'react-native';
import { showAlert } from '../../core/platform/showAlert';
import { sleep } from '../../core/sleep';
import i18n from '../../core/texts';
import type { MessagePress } from './MessagePress';
import {
  addPressListener,
  addTokenListener,
  askPermission,
  deletePushToken,
  dismissMessages,
  getPermission,
  getPushToken,
  showMessages,
  takeLaunchPress,
} from './PushNotificationServicePlatform';
import { handleNavigation } from './pushRouting';

/** The message of the failure when the system forbids notifications and may not ask again. */
export const NOTIFICATIONS_BLOCKED = 'blocked';

/** Without a way to its push service, iOS neither gives a token nor says that there is none. */
const TOKEN_TIMEOUT = 10_000;

const requestPermission = async (): Promise<boolean> => {
  const { isGranted, isBlocked } = await getPermission();
  if (isGranted) return true;
  if (isBlocked) throw new Error(NOTIFICATIONS_BLOCKED);
  return askPermission();
};

/** The listener and the lookup of the launch may report the same press. */
let lastRoutedId: string | undefined;

export const PushNotificationService = {
  /**
   * Shows messages from now on and routes their presses, first the one that launched the app. One
   * that finds no signed-in screens is dropped. Returns what ends the routing.
   */
  init: ({ areSignedInScreensShown }: { areSignedInScreensShown: () => boolean }) => {
    const route = ({ id, data }: MessagePress) => {
      if (typeof data?.type !== 'string' || !areSignedInScreensShown()) return;
      if (id && id === lastRoutedId) return;
      lastRoutedId = id;
      handleNavigation(data);
    };
    showMessages();
    const removeListener = addPressListener(route);
    const launchPress = takeLaunchPress();
    if (launchPress) route(launchPress);
    return removeListener;
  },

  requestPermission,

  getToken: async (): Promise<string> => {
    if (!(await requestPermission())) throw new Error('Permission was not granted');
    const token = await Promise.race([getPushToken(), sleep(TOKEN_TIMEOUT)]);
    if (!token) throw new Error('Notification token could not be retrieved');
    return token;
  },

  /** Never asks the user. */
  getTokenIfPermitted: async () => ((await getPermission()).isGranted ? getPushToken() : undefined),

  /** Ends all messages to this phone, whatever the service knows of it. */
  deleteToken: deletePushToken,

  /** Takes away the messages that are still shown. */
  dismissMessages,

  /** Returns what removes the listener. */
  onTokenRefresh: addTokenListener,

  handleNavigation,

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
      { cancelable: true },
    ),
};
