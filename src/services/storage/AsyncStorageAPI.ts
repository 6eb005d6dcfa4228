import AsyncStorage from '@react-native-async-storage/async-storage';
import type { APIEnvironment } from '../../core/model/apiEnvironment';

const StorageKey = {
  MOVERS_ACTIVE_ITEM: 'MOVERS_ACTIVE_ITEM',
  // Without the underscore, as it was first stored on people's phones.
  WATCHLISTS_ACTIVE_ITEM: 'WATCHLISTSACTIVE_ITEM',
  API_ENVIRONMENT: 'API_ENVIRONMENT',
  CURRENT_DEVICE_ID: 'CURRENT_DEVICE_ID',
  STORE: 'persist:root',
} as const;

/** What the device remembers outside the store, as texts. An absent item is null. */
export class AsyncStorageAPI {
  static getMoversActiveItem() {
    return AsyncStorage.getItem(StorageKey.MOVERS_ACTIVE_ITEM);
  }
  static setMoversActiveItem(item: string) {
    return AsyncStorage.setItem(StorageKey.MOVERS_ACTIVE_ITEM, item);
  }

  static getWatchlistsActiveItem() {
    return AsyncStorage.getItem(StorageKey.WATCHLISTS_ACTIVE_ITEM);
  }
  static setWatchlistsActiveItem(item: string) {
    return AsyncStorage.setItem(StorageKey.WATCHLISTS_ACTIVE_ITEM, item);
  }

  static getAPIEnvironment() {
    return AsyncStorage.getItem(StorageKey.API_ENVIRONMENT);
  }
  static setAPIEnvironment(environment: APIEnvironment) {
    return AsyncStorage.setItem(StorageKey.API_ENVIRONMENT, environment);
  }

  static getCurrentDeviceId() {
    return AsyncStorage.getItem(StorageKey.CURRENT_DEVICE_ID);
  }
  static setCurrentDeviceId(id: string) {
    return AsyncStorage.setItem(StorageKey.CURRENT_DEVICE_ID, id);
  }

  /** All but the environment: it outlives the user. */
  static clearOnLogout() {
    return AsyncStorage.multiRemove([
      StorageKey.MOVERS_ACTIVE_ITEM,
      StorageKey.WATCHLISTS_ACTIVE_ITEM,
      StorageKey.CURRENT_DEVICE_ID,
      StorageKey.STORE,
    ]);
  }
}
