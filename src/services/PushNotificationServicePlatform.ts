import {
  getDevicePushTokenAsync,
  getPermissionsAsync,
  IosAuthorizationStatus,
  type NotificationPermissionsStatus,
  requestPermissionsAsync,
} from 'expo-notifications';

/** iOS may grant less than was asked for. That still counts. */
const isGranted = ({ granted, ios }: NotificationPermissionsStatus) =>
  granted ||
  ios?.status === IosAuthorizationStatus.PROVISIONAL ||
  ios?.status === IosAuthorizationStatus.EPHEMERAL;

export const getPermission = async () => {
  const permissions = await getPermissionsAsync();
  return { isGranted: isGranted(permissions), isBlocked: !permissions.canAskAgain };
};

export const askPermission = async () =>
  isGranted(await requestPermissionsAsync({ ios: { allowAlert: true, allowSound: true } }));

export const getPushToken = async (): Promise<string> => (await getDevicePushTokenAsync()).data;
