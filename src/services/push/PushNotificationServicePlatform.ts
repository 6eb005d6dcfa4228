import {
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  AndroidImportance,
  clearLastNotificationResponse,
  dismissAllNotificationsAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  IosAuthorizationStatus,
  type NotificationPermissionsStatus,
  type NotificationResponse,
  type PushNotificationTrigger,
  requestPermissionsAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import { Platform } from 'react-native';
import i18n from '../../core/texts';
import type { MessagePress } from './MessagePress';

/** `defaultChannel` in app.json: where the system puts a message while the app is not in front. */
const CHANNEL_ID = 'default';

/** A message finds a channel of the system's own when this fails. */
const createChannel = async () => {
  if (Platform.OS !== 'android') return;
  // A lower importance shows no banner.
  const channel = {
    name: i18n.t('notifications:header_title'),
    importance: AndroidImportance.HIGH,
  };
  await setNotificationChannelAsync(CHANNEL_ID, channel).catch(() => undefined);
};

/** iOS may grant less than was asked for. That still counts. */
const isGranted = ({ granted, ios }: NotificationPermissionsStatus) =>
  granted ||
  ios?.status === IosAuthorizationStatus.PROVISIONAL ||
  ios?.status === IosAuthorizationStatus.EPHEMERAL;

export const getPermission = async () => {
  const permissions = await getPermissionsAsync();
  return { isGranted: isGranted(permissions), isBlocked: !permissions.canAskAgain };
};

export const askPermission = async () => {
  // Android asks the user only for an app that has a channel.
  await createChannel();
  return isGranted(await requestPermissionsAsync({ ios: { allowAlert: true, allowSound: true } }));
};

export const getPushToken = async (): Promise<string> => (await getDevicePushTokenAsync()).data;

export const deletePushToken = () => unregisterForNotificationsAsync();

export const addTokenListener = (listener: (token: string) => void) => {
  const subscription = addPushTokenListener(({ data }) => listener(data));
  return () => subscription.remove();
};

/** The system shows a message by itself; with the app in front only when it is told to. */
export const showMessages = () => {
  void createChannel();
  setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: false,
    }),
  });
};

export const dismissMessages = () => dismissAllNotificationsAsync();

/** The system keeps the last press, and would report it again when the scripts restart. */
const takePress = ({ notification }: NotificationResponse): MessagePress => {
  clearLastNotificationResponse();
  const { identifier, content, trigger } = notification.request;
  // On iOS the content's data holds only what a pushed message has under the key "body".
  const payload = (trigger as PushNotificationTrigger | null)?.payload;
  return { id: identifier, data: Platform.OS === 'ios' ? payload : content.data };
};

export const addPressListener = (listener: (press: MessagePress) => void) => {
  const subscription = addNotificationResponseReceivedListener(response =>
    listener(takePress(response)),
  );
  return () => subscription.remove();
};

export const takeLaunchPress = (): MessagePress | undefined => {
  const response = getLastNotificationResponse();
  return response ? takePress(response) : undefined;
};
