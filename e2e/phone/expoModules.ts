import { expo } from '../../app.json';
import type { Device } from './device';
import { expose, type Members } from './nativeModules';
import type { Report, ScriptEngine } from './scriptEngine';

/** Expo's side of the script engine: what its modules are made of. */
const CLASSES = `(() => {
  // Not private: an exposed module is a proxy, which has no private parts.
  class EventEmitter {
    listeners = [];
    addListener(name, listener) {
      const entry = { name, listener };
      this.listeners.push(entry);
      return { remove: () => { this.listeners = this.listeners.filter(other => other !== entry); } };
    }
    removeAllListeners(name) {
      this.listeners = this.listeners.filter(entry => entry.name !== name);
    }
    listenerCount(name) {
      return this.listeners.filter(entry => entry.name === name).length;
    }
    emit(name, ...values) {
      this.listeners.forEach(entry => { if (entry.name === name) entry.listener(...values); });
    }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter {
    release() {}
  }
  class SharedRef extends SharedObject {}
  class NativeResponse extends SharedObject {}
  // Only the address that keeps the users' properties is called this way, and nobody is there.
  class NativeRequest extends SharedObject {
    start() { return Promise.reject(new Error('Nobody answers.')); }
  }
  return { EventEmitter, NativeModule, SharedObject, SharedRef, NativeRequest, NativeResponse };
})()`;

/** What Expo puts into the script engine. */
export const createExpo = (
  engine: ScriptEngine,
  modules: Record<string, Members>,
  report: Report,
) => {
  const { evaluate, give } = engine;
  const { NativeRequest, NativeResponse, ...classes } = evaluate(CLASSES);
  const exposed = Object.entries(modules).map(([name, members]) => [
    name,
    expose(
      name,
      { ...members, __expo_module_name__: name },
      engine,
      report,
      new classes.NativeModule(),
    ),
  ]);
  const ExpoFetchModule = Object.assign(new classes.NativeModule(), {
    NativeRequest,
    NativeResponse,
  });
  return Object.assign(give({}), classes, {
    modules: Object.assign(give({}), Object.fromEntries(exposed), { ExpoFetchModule }),
    getViewConfig: () =>
      give({
        validAttributes: { colors: true, locations: true, startPoint: true, endPoint: true },
        directEventTypes: {},
      }),
  });
};

const LOCALE = {
  languageTag: 'en-US',
  languageCode: 'en',
  regionCode: 'US',
  decimalSeparator: '.',
  digitGroupingSeparator: ',',
  textDirection: 'ltr',
};

/** Constants that libraries read while they load, and the app never. */
const unset = (...names: string[]): Members => Object.fromEntries(names.map(name => [name, null]));

const granted = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };
const undecided = { ...granted, status: 'undetermined', granted: false };

/**
 * Expo's native modules, by the names under which the app asks. The in-app browser notes the pages
 * that it opens.
 */
export const createExpoModules = (device: Device, pages: string[]): Record<string, Members> => {
  const isAndroid = device.system === 'android';
  const manifest = { ...expo, sdkVersion: '57.0.0' };
  const fonts = new Set<string>();
  const secrets = new Map<string, string>();
  let permission = undecided;

  return {
    ExponentConstants: {
      manifest: isAndroid ? JSON.stringify(manifest) : manifest,
      executionEnvironment: 'bare',
      statusBarHeight: device.insets.top,
      ...unset('appOwnership', 'expoVersion', 'name'),
    },
    ExpoApplication: {
      applicationName: expo.name,
      applicationId: expo.android.package,
      nativeApplicationVersion: expo.version,
      nativeBuildVersion: '1',
    },
    ExpoAsset: { downloadAsync: async (url: string) => url },
    ExpoBadgeModule: {},
    ExpoDevice: {
      deviceType: device.isTablet ? 2 : 1,
      isDevice: true,
      ...unset(
        'brand',
        'designName',
        'deviceName',
        'deviceYearClass',
        'manufacturer',
        'modelId',
        'modelName',
        'osBuildFingerprint',
        'osBuildId',
        'osInternalBuildId',
        'osName',
        'osVersion',
        'platformApiLevel',
        'productName',
        'supportedCpuArchitectures',
        'totalMemory',
      ),
    },
    ExpoFontLoader: {
      getLoadedFonts: () => [...fonts],
      loadAsync: async (name: string) => void fonts.add(name),
    },
    ExpoFontUtils: {},
    ExpoLinearGradient: { ViewPrototypes: null },
    ExpoLocalization: {
      getLocales: () => [LOCALE],
      getCalendars: () => [{ calendar: 'gregory', timeZone: 'America/New_York' }],
    },
    ExpoBackgroundNotificationTasksModule: {},
    ExpoNotificationCategoriesModule: {},
    ExpoNotificationChannelGroupManager: {},
    ExpoNotificationChannelManager: { setNotificationChannelAsync: async () => null },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => permission,
      requestPermissionsAsync: async () => (permission = granted),
    },
    ExpoNotificationPresenter: { dismissAllNotificationsAsync: async () => null },
    ExpoNotificationScheduler: {},
    ExpoNotificationsEmitter: {
      getLastNotificationResponse: () => null,
      clearLastNotificationResponse: () => {},
    },
    ExpoNotificationsHandlerModule: { handleNotificationAsync: async () => null },
    NotificationsServerRegistrationModule: { getRegistrationInfoAsync: async () => null },
    ExpoPushTokenManager: {
      getDevicePushTokenAsync: async () => 'push-token',
      unregisterForNotificationsAsync: async () => null,
    },
    ExpoScreenOrientation: { lockAsync: async () => null, unlockAsync: async () => null },
    ExpoSecureStore: {
      ...unset(
        'AFTER_FIRST_UNLOCK',
        'AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY',
        'ALWAYS',
        'ALWAYS_THIS_DEVICE_ONLY',
        'WHEN_PASSCODE_SET_THIS_DEVICE_ONLY',
        'WHEN_UNLOCKED',
        'WHEN_UNLOCKED_THIS_DEVICE_ONLY',
      ),
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
    },
    ExpoSplashScreen: { preventAutoHideAsync: async () => true, hide: () => {} },
    ExpoStoreReview: { isAvailableAsync: async () => true, requestReview: async () => null },
    ExpoWebBrowser: {
      getCustomTabsSupportingBrowsersAsync: async () => {
        const browserPackages = ['example.browser'];
        return { browserPackages, servicePackages: browserPackages };
      },
      openBrowserAsync: async (url: string) => {
        // Not in capitals.
        if (!/^https?:/.test(url)) throw new Error('No browser opens such an address.');
        pages.push(url);
        return { type: isAndroid ? 'opened' : 'cancel' };
      },
    },
    ExpoSystemUI: { setBackgroundColorAsync: async () => null },
  };
};
