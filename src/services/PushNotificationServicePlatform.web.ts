import AsyncStorage from '@react-native-async-storage/async-storage';

/*
 * For development: nothing is pushed to a browser, but it can be registered like a phone, with a
 * token of its own making.
 */
const TOKEN_KEY = 'BROWSER_PUSH_TOKEN';

export const getPermission = async () => ({ isGranted: true, isBlocked: false });

export const askPermission = async () => true;

export const getPushToken = async (): Promise<string> => {
  const stored = await AsyncStorage.getItem(TOKEN_KEY);
  if (stored) return stored;
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  const token = Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('');
  await AsyncStorage.setItem(TOKEN_KEY, token);
  return token;
};
