/*
 * A small simulated phone. It runs the app's own bundle for Android or iOS: in a script engine
 * without what the phones' engine lacks, with native modules, a tree of native views that is laid
 * out as on a phone, a person's touches, and calls to the local service.
 *
 * - "There is no native module X", or no member of one: a new library or version asks for it. See
 *   in the library's native code what it answers, and add that to `nativeModules.ts`, or to
 *   `expoModules.ts` when the library is Expo's. What phones do not have either goes to `ABSENT`.
 * - To look at a screen, call `phone.draw('name')` in a test and open `shots/name.html` in a
 *   browser. Each walk leaves a picture of its last screen there.
 * - Places in the messages are lines of `dist/phone/android.js` and `dist/phone/ios.js`.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { version } from '../../package.json';
import { shiftDate } from '../harness';
import type { Device } from './device';
import { createExpo, createExpoModules } from './expoModules';
import { createKeyboard } from './keyboard';
import { createLayout } from './layout';
import { createNativeModules, exposeModules } from './nativeModules';
import { createNetwork } from './network';
import { createPerson } from './person';
import { drawScreen } from './picture';
import { createScriptEngine } from './scriptEngine';
import type { View } from './view';
import { createViewTree } from './viewTree';

interface PhoneOptions extends Partial<Device> {
  system: Device['system'];
  /** The address of the local service. */
  service: string;
  /** The time at which the phone starts. */
  now?: number;
}

const project = join(__dirname, '..', '..');

const PHONE: Omit<Device, 'system'> = {
  width: 390,
  height: 844,
  insets: { top: 47, bottom: 34, left: 0, right: 0 },
  scale: 3,
  fontScale: 1,
  isTablet: false,
  colorScheme: 'light',
};

/** The app with its settings, for which the build has left marks. */
const readBundle = (system: string, service: string) => {
  const hosts = { AUTH: service, API: service, WS: service.replace('http', 'ws') };
  const settings: Record<string, string> = {
    APP_VERSION: version,
    SENTRY_DSN: 'https://key@sentry.example/1',
    ...Object.fromEntries(
      Object.entries(hosts).map(([name, address]) => [`DEV_${name}_URL`, address]),
    ),
  };
  const code = readFileSync(join(project, 'dist', 'phone', `${system}.js`), 'utf8');
  return code.replace(/<given (\w+)>/g, (mark, name: string) => settings[name] ?? mark);
};

export const startPhone = async ({ service, now = Date.now(), ...options }: PhoneOptions) => {
  const device: Device = { ...PHONE, ...options };
  const { system } = device;
  const problems: string[] = [];
  const report = (problem: string) => {
    if (!problems.includes(problem)) problems.push(problem);
  };
  const pages: string[] = [];
  const engine = createScriptEngine(now, report);
  const { attempt, give, global } = engine;

  /** The app's own modules that the native side calls. */
  const appModules: Record<string, () => any> = {};
  const emit = (event: string, payload?: unknown) =>
    void attempt(() => appModules.RCTDeviceEventEmitter().emit(event, give(payload)));

  const tree = createViewTree(device, engine, await createLayout(device), report);
  const network = createNetwork(device, service, emit, report);
  const keyboard = createKeyboard(device, tree, emit);
  const person = createPerson(tree, problems, device, keyboard);

  const modules = exposeModules(
    createNativeModules({ device, engine, network, tree }),
    engine,
    report,
  );
  const expo = createExpo(engine, createExpoModules(device, pages), report);

  Object.assign(global, {
    expo,
    // The animation library then does its work in the app's own script engine.
    jest: {},
    RN$Bridgeless: true,
    RN$LegacyInterop_UIManager_getConstants: () => give({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => give({}),
    RN$handleException: (error: any) => {
      report(`Exception: ${error?.stack ?? error}`);
      return true;
    },
    RN$registerCallableModule: (name: string, getModule: () => unknown) => {
      appModules[name] = getModule;
    },
    __nativeComponentRegistry__hasComponent: () => true,
    __turboModuleProxy: (name: string) => modules[name],
    nativeLoggingHook: (message: string, level: number) => {
      if (level >= 3) report(`console.error: ${message}`);
    },
    nativeModuleProxy: modules,
  });
  engine.run(readBundle(system, service), `${system}.js`);
  attempt(() =>
    appModules.AppRegistry().runApplication('main', give({ rootTag: 1, initialProps: {} })),
  );

  return {
    ...person,
    system,
    problems,
    /** What the in-app browser has opened. */
    pages,

    /** The system's own way back. Only Android has one. */
    pressBackButton: () => emit('hardwareBackPress'),

    openLink: (url: string) => emit('url', { url }),

    /** Presses a message in the system's list of them. */
    pressMessage: (data: object) => {
      const request = {
        identifier: 'message',
        content: { title: 'Message', data },
        trigger: { type: 'push', payload: data },
      };
      const response = give({ notification: { date: now, request } });
      attempt(() =>
        expo.modules.ExpoNotificationsEmitter.emit('onDidReceiveNotificationResponse', response),
      );
    },

    setConnected: network.setConnected,

    /** Leaves the app for so many milliseconds. */
    leaveFor: (time: number) => {
      emit('appStateDidChange', { app_state: 'background' });
      engine.run(shiftDate(time), 'clock.js');
      emit('appStateDidChange', { app_state: 'active' });
    },

    /** The web pages in front, the newest first. They load nothing. */
    getWebPages: () =>
      tree
        .getViews()
        .filter(view => view.name === 'RNCWebView' && tree.isShown(view))
        .sort((a, b) => b.tag - a.tag),

    endWebPage: (page: View, hasFailed = false) => {
      const { uri: url } = page.props.newSource;
      // Android says first of a page without a connection, too, that it has loaded.
      if (!hasFailed || system === 'android') tree.send(page, 'topLoadingFinish', { url });
      if (hasFailed) tree.send(page, 'topLoadingError', { url, code: -2, description: 'Offline' });
    },

    /** Writes the screen into a file that any browser shows. */
    draw: (name: string) => {
      mkdirSync(join(project, 'shots'), { recursive: true });
      writeFileSync(join(project, 'shots', `${name}.html`), drawScreen(tree, device, keyboard));
    },

    stop: () => {
      engine.stop();
      network.stop();
    },
  };
};

export type Phone = Awaited<ReturnType<typeof startPhone>>;
