import type { Device } from './device';
import type { Network } from './network';
import { guardMembers, type Report, type ScriptEngine } from './scriptEngine';
import type { ViewTree } from './viewTree';

/** What a native module offers: constants, and functions that may answer with a promise. */
export type Members = Record<string, unknown>;

const nothing = () => {};
const EVENTS = { addListener: nothing, removeListeners: nothing };

/** Members that only take something and have nothing to say. */
const silent = (...names: string[]): Members =>
  Object.fromEntries(names.map(name => [name, async () => null]));

/** A native module as the app sees it. A member that is not there gets reported. */
export const expose = (
  name: string,
  members: Members,
  { attempt, give }: ScriptEngine,
  report: Report,
  target: Record<string, unknown> = give({}),
) => {
  const answerable = (value: unknown) =>
    typeof value === 'function'
      ? (...values: unknown[]) => attempt(() => value(...values.map(give)))
      : value;
  for (const [key, member] of Object.entries(members)) {
    target[key] =
      typeof member === 'function'
        ? (...values: unknown[]) => give(member(...values.map(answerable)))
        : give(member);
  }
  return guardMembers(`the native module ${name}`, target, report);
};

/** Asked for by libraries that do without, or that belong to the other system. */
export const ABSENT = new Set([
  'NativePerformanceCxx',
  'NativeUnimoduleProxy',
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
  'RNGetRandomValues',
  'ExpoRandom',
  'ExpoUpdates',
  'EXDevLauncher',
  'ExpoGo',
  'FrameRateLogger',
  'ReanimatedModule',
  'ExpoTopicSubscriptionModule',
  'RNEdgeToEdge',
  'AccessibilityInfo',
  'AccessibilityManager',
  'IntentAndroid',
  'LinkingManager',
]);

/** All of them. One that is not there is reported, unless phones do without it too. */
export const exposeModules = (
  modules: Record<string, Members>,
  engine: ScriptEngine,
  report: Report,
): Record<string, unknown> => {
  const exposed = new Map<unknown, unknown>(
    Object.entries(modules).map(([name, members]) => [name, expose(name, members, engine, report)]),
  );
  // Without an answer every flag is as React Native ships it.
  exposed.set('NativeReactNativeFeatureFlagsCxx', engine.give({}));
  return new Proxy(
    {},
    {
      get: (_, name) => {
        if (!exposed.has(name) && !ABSENT.has(String(name)))
          report(`There is no native module ${String(name)}`);
        return exposed.get(name) ?? null;
      },
    },
  );
};

/** Ends every animation at once, with the value at which it would end. */
const createAnimations = (later: (run: () => void) => void) => {
  const running = new Map<number, (end: object) => void>();
  const end = (id: number, result: object) => {
    const done = running.get(id);
    running.delete(id);
    done?.(result);
  };
  return {
    ...EVENTS,
    ...Object.fromEntries(
      [
        'addAnimatedEventToView',
        'connectAnimatedNodeToView',
        'connectAnimatedNodes',
        'createAnimatedNode',
        'disconnectAnimatedNodeFromView',
        'disconnectAnimatedNodes',
        'dropAnimatedNode',
        'extractAnimatedNodeOffset',
        'finishOperationBatch',
        'flattenAnimatedNodeOffset',
        // Asked when a view goes. Unanswered, the value stays that of the last animation's end.
        'getValue',
        'queueAndExecuteBatchedOperations',
        'removeAnimatedEventFromView',
        'restoreDefaultValues',
        'setAnimatedNodeOffset',
        'setAnimatedNodeValue',
        'startListeningToAnimatedNodeValue',
        'startOperationBatch',
        'stopListeningToAnimatedNodeValue',
        'updateAnimatedNodeConfig',
      ].map(name => [name, nothing]),
    ),
    startAnimatingNode: (
      id: number,
      _node: number,
      { iterations, toValue }: { iterations?: number; toValue: number },
      done: (end: object) => void,
    ) => {
      running.set(id, done);
      const isEndless = iterations === -1;
      if (!isEndless) later(() => end(id, { finished: true, value: toValue, offset: 0 }));
    },
    stopAnimation: (id: number) => end(id, { finished: false }),
  };
};

const createStorage = () => {
  const items = new Map<string, string>();
  type Done = (errors: null, result?: unknown) => void;
  return {
    multiGet: async (keys: string[], done: Done) =>
      done(
        null,
        keys.map(key => [key, items.get(key) ?? null]),
      ),
    multiSet: async (pairs: [string, string][], done: Done) => {
      pairs.forEach(([key, value]) => items.set(key, value));
      done(null);
    },
    multiRemove: async (keys: string[], done: Done) => {
      keys.forEach(key => items.delete(key));
      done(null);
    },
    getAllKeys: async (done: Done) => done(null, [...items.keys()]),
    clear: async (done: Done) => {
      items.clear();
      done(null);
    },
  };
};

/** The trackers' own work begins where the app has told them something. */
const trackers = {
  MixpanelReactNative: silent(
    'getDistinctId',
    'identify',
    'initialize',
    'reset',
    'set',
    'setServerURL',
    'track',
  ),
  RNSentry: silent(
    'addBreadcrumb',
    'captureEnvelope',
    'disableNativeFramesTracking',
    'fetchModules',
    'fetchNativeDeviceContexts',
    'fetchNativeFrames',
    'fetchNativeRelease',
    'fetchNativeSdkInfo',
    'initNativeSdk',
    'setContext',
    'setUser',
  ),
  DdFlags: {},
  DdLogs: {},
  DdRum: silent('addAction', 'addError', 'startResource', 'startView', 'stopResource'),
  DdSdk: { ...EVENTS, ...silent('initialize', 'sendTelemetryLog', 'setUserInfo') },
  DdTrace: {},
};

interface Parts {
  device: Device;
  engine: ScriptEngine;
  network: Network;
  tree: ViewTree;
}

/** The native modules of React Native and of libraries, by the names under which the app asks. */
export const createNativeModules = ({
  device,
  engine,
  network,
  tree,
}: Parts): Record<string, Members> => {
  const { system, insets, width, height, scale, fontScale } = device;
  const isAndroid = system === 'android';
  const later = (run: () => void) => void engine.global.setTimeout(run);

  const windowSize = isAndroid
    ? {
        width: width * scale,
        height: height * scale,
        scale,
        fontScale,
        densityDpi: 160 * scale,
      }
    : { width, height, scale, fontScale };
  const dimensions = isAndroid
    ? { windowPhysicalPixels: windowSize, screenPhysicalPixels: windowSize }
    : { window: windowSize, screen: windowSize };

  const links = { ...EVENTS, getInitialURL: async () => null };
  const no = (answer: (value: boolean) => void) => answer(false);

  return {
    ...network.modules,
    ...tree.modules,
    AppState: {
      ...EVENTS,
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (answer: (state: object) => void) => answer({ app_state: 'active' }),
    },
    Appearance: {
      ...EVENTS,
      getColorScheme: () => device.colorScheme,
      setColorScheme: nothing,
    },
    BlobModule: {
      getConstants: () => ({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
      addNetworkingHandler: nothing,
      createFromParts: nothing,
    },
    DeviceEventManager: {},
    FileReaderModule: {},
    DeviceInfo: { ...EVENTS, getConstants: () => ({ Dimensions: dimensions }) },
    I18nManager: {
      getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true }),
      allowRTL: nothing,
      forceRTL: nothing,
    },
    ImageLoader: {},
    KeyboardObserver: EVENTS,
    NativeAnimatedModule: createAnimations(later),
    NativeAnimatedTurboModule: createAnimations(later),
    NativeMicrotasksCxx: {
      queueMicrotask: (run: () => void) => queueMicrotask(run),
    },
    PlatformConstants: {
      forceTouchAvailable: false,
      getConstants: () => ({
        isTesting: false,
        reactNativeVersion: { major: 0, minor: 0, patch: 0 },
        ...(isAndroid
          ? { Version: 35, Release: '15', uiMode: 'normal' }
          : {
              osVersion: '18.0',
              systemName: 'iOS',
              interfaceIdiom: device.isTablet ? 'pad' : 'phone',
            }),
      }),
    },
    ModalManager: EVENTS,
    RNCAsyncStorage: createStorage(),
    RNCNetInfo: { ...EVENTS, configure: nothing, getCurrentState: async () => network.getState() },
    RNCSafeAreaContext: {
      getConstants: () => ({
        initialWindowMetrics: { insets, frame: { x: 0, y: 0, width, height } },
      }),
    },
    RNCWebViewModule: silent('isFileUploadSupported', 'shouldStartLoadWithLockIdentifier'),
    RNGestureHandlerModule: {
      install: () => true,
      ...silent(
        'attachGestureHandler',
        'createGestureHandler',
        'dropGestureHandler',
        'flushOperations',
        'setGestureHandlerConfig',
        'updateGestureHandler',
        'updateGestureHandlerConfig',
      ),
    },
    RNSModule: {},
    RNSVGRenderableModule: {},
    RNSVGSvgViewModule: {},
    SoundManager: { playTouchSound: nothing },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///app.js' }) },
    StatusBarManager: {
      getConstants: () => ({ HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 }),
      setStyle: nothing,
      setHidden: nothing,
      ...(isAndroid
        ? { setColor: nothing, setTranslucent: nothing }
        : { ...EVENTS, setNetworkActivityIndicatorVisible: nothing }),
    },
    ...(isAndroid
      ? {
          AccessibilityInfo: {
            announceForAccessibility: nothing,
            isReduceMotionEnabled: no,
            isTouchExplorationEnabled: no,
          },
          IntentAndroid: links,
        }
      : {
          AccessibilityManager: {
            ...EVENTS,
            announceForAccessibility: nothing,
            getCurrentReduceMotionState: no,
          },
          LinkingManager: links,
        }),
    ...trackers,
  };
};
