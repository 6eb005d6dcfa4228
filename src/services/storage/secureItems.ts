import * as SecureStore from 'expo-secure-store';
import { isAndroid } from '../../core/platform/device';

/*
 * The system's encrypted store: the keychain on iOS, encrypted preferences on Android. Each system
 * knows it by a name of its own; under another name the stored items would be lost.
 */
const store = { keychainService: isAndroid ? 'UlmaraSharedPrefs' : 'UlmaraKeychain' };

export const getSecureItem = (key: string) => SecureStore.getItemAsync(key, store);
export const setSecureItem = (key: string, value: string) =>
  SecureStore.setItemAsync(key, value, store);
export const deleteSecureItem = (key: string) => SecureStore.deleteItemAsync(key, store);
