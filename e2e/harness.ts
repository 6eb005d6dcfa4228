import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { setTimeout as sleep } from 'node:timers/promises';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import type { PlannedAnswer } from '../local-service/testControls';
import { findChromium } from './globalSetup';

export const demo = { email: 'demo@ulmara.example', password: 'demo1234' };

export const phone = { width: 390, height: 844 };
export const tablet = { width: 1024, height: 768 };

/** A morning on which the markets are open. */
export const MORNING = Date.parse('2030-03-13T15:00:00Z');

interface OpenOptions extends BrowserContextOptions {
  /** The page's path and query. */
  path?: string;
  /** What the device remembers from earlier: items of the local storage. */
  stored?: Record<string, string>;
  /** The device's time, which runs on from there. */
  now?: number;
}

/**
 * Playwright's own clock would take over the frames too. Then an animation stands still on its way,
 * passes for finished, and moves on between the press and the release of a click. A clock can be
 * shifted again.
 */
export const shiftDate = (offset: number) => `{
  const { now: realNow } = Date;
  Date.now = () => realNow() + ${offset};
  Date = new Proxy(Date, {
    construct: (real, values, made) =>
      Reflect.construct(real, values.length > 0 ? values : [real.now()], made),
  });
}`;

export const startService = () =>
  new Promise<{ service: ChildProcess; address: string }>((resolve, reject) => {
    const service = spawn(process.execPath, ['--import', 'tsx', 'local-service/index.ts'], {
      env: { ...process.env, PORT: '0', TEST_CONTROLS: '1', APP_VERSION: '1.0.0' },
      stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
    });
    service.on('message', ({ address }: { address: string }) => resolve({ service, address }));
    service.on('exit', code => reject(new Error(`The service has ended with ${code}.`)));
  });

export const launchBrowser = () =>
  chromium.launch({ executablePath: process.env.CHROMIUM || findChromium() });

/** Waits for what no locator can tell. */
export const until = async (check: () => boolean | Promise<boolean>) => {
  // Made here, where its stack still names the test's line.
  const failure = new Error('What the test waits for has not come.');
  const end = Date.now() + 60_000;
  while (!(await check())) {
    if (Date.now() > end) throw failure;
    await sleep(100);
  }
};

/** Waits until the device has written down a part of the app's state. */
export const untilStored = (page: Page, text: string) =>
  page.waitForFunction(part => localStorage.getItem('persist:root')?.includes(part), text);

/**
 * The built app with a service of its own, for the tests of one file. Each test begins with the
 * seed and an empty browser, and fails when a page has thrown an error.
 */
export const prepareApp = () => {
  let service: ChildProcess;
  let browser: Browser;
  let address = '';
  let thrown: Error[] = [];
  /** The running test, as a cookie names it to the service. What an earlier one sends is refused. */
  let test = 0;

  const call = async (method: string, path: string, body?: unknown, headers?: HeadersInit) => {
    const response = await fetch(address + path, {
      method,
      headers: { 'content-type': 'application/json', cookie: `test=${test}`, ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await response.text();
    return text ? JSON.parse(text) : undefined;
  };

  beforeAll(async () => {
    ({ service, address } = await startService());
    browser = await launchBrowser();
  });

  beforeEach(async () => {
    thrown = [];
    test += 1;
    await call('POST', '/test/reset');
  });

  afterEach(async () => {
    const closed = Promise.all(browser.contexts().map(context => context.close()));
    // A page that a failed test left on its way to another never closes. It ends with the browser.
    await Promise.race([closed, sleep(15_000, undefined, { ref: false })]);
    expect(thrown).toEqual([]);
  });

  afterAll(async () => {
    await browser?.close();
    if (service?.kill()) await once(service, 'exit');
  });

  return {
    /** A call to the service, as any other client would make it. */
    call,

    /** The same by the user, as on another device. */
    callSigned: async (method: string, path: string, body?: unknown, account = demo) => {
      const { jwt } = await call('POST', '/authentication/login', account);
      return call(method, path, body, { authorization: `Bearer ${jwt}` });
    },

    /** The address of a path, for what `open` does not do. */
    addressOf: (path: string) => address + path,

    /** Opens the app in a browser that knows nothing but what `stored` gives. */
    open: async ({ path = '/', stored = {}, now, ...options }: OpenOptions = {}) => {
      const localStorage = Object.entries(stored).map(([name, value]) => ({ name, value }));
      const storageState = { cookies: [], origins: [{ origin: address, localStorage }] };
      const context = await browser.newContext({ viewport: phone, storageState, ...options });
      context.setDefaultTimeout(15_000);
      // A first load waits for a new browser process and the whole bundle: slow on a busy machine.
      context.setDefaultNavigationTimeout(60_000);
      await context.addCookies([{ name: 'test', value: String(test), url: address }]);
      context.on('weberror', error => thrown.push(error.error()));
      if (now !== undefined) await context.addInitScript(shiftDate(now - Date.now()));
      const page = await context.newPage();
      await page.goto(address + path);
      return page;
    },

    /** Plans the next answer to a path. */
    answer: async (plan: PlannedAnswer) => {
      const refusal = await call('POST', '/test/answers', plan);
      if (refusal) throw new Error(refusal.message);
    },

    /** What the service was asked at a path since the test began. */
    requests: (
      path: string,
    ): Promise<{ method: string; query: any; body: any; headers: any; at: number }[]> =>
      call('GET', `/test/requests?path=${encodeURIComponent(path)}`),
  };
};

export type App = ReturnType<typeof prepareApp>;

/** The bodies that the service was sent. */
export const getSent = async (app: App, method: string, path: string) =>
  (await app.requests(path)).filter(request => request.method === method).map(({ body }) => body);

/** A new screen takes no press at first. Locators wait for that; the bare mouse or finger does not. */
export const untilPressable = (page: Page) =>
  page.waitForFunction(() => !document.querySelector('[data-testid="press-cover"]'));

/** On a busy machine a sheet halts while it slides in, and a click at that moment is lost. */
export const untilSheetRests = (page: Page) =>
  page.waitForFunction(() => {
    const frame = document.querySelector('[role="dialog"] [style*="translateY"]');
    return frame && new DOMMatrix(getComputedStyle(frame).transform).isIdentity;
  });

/** From the signed-out start into the app, to the tabs or where a deep link leads. */
export const signIn = async (page: Page, { email, password } = demo) => {
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByPlaceholder('Email').fill(email);
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByPlaceholder('Password').fill(password);
  // The start screen has a button of that name too, and lies below.
  const logIn = page.getByRole('button', { name: 'Log in' }).last();
  await logIn.click();
  await logIn.waitFor({ state: 'detached' });
  await untilPressable(page);
};

/** Leaves the app behind other windows until its device shows this time. */
export const comeBackAt = async (page: Page, now: number) => {
  const setVisibility = (visibility: string) =>
    page.evaluate(value => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    }, visibility);
  await setVisibility('hidden');
  const shift = shiftDate(now - (await page.evaluate(() => Date.now())));
  await page.context().addInitScript(shift);
  await Promise.all(page.frames().map(frame => frame.evaluate(shift)));
  await setVisibility('visible');
};

export const untilGone = (page: Page, title: string) =>
  page
    .getByRole('heading', { name: title, exact: true, includeHidden: true })
    .waitFor({ state: 'detached' });

/** Goes back from the screen of this title. */
export const leave = async (page: Page, title: string) => {
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await untilGone(page, title);
};
