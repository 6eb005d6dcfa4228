// What the tests of the alerts of a security share.
import type { BrowserContextOptions, Page } from 'playwright-core';
import { type App, signIn } from './harness';
import { createLiveRecord } from './liveRecord';
import { button, heading } from './locators';

/** 5 March 2024, 20:30 in New York, when no equity moves. */
export const EVENING = 1709688600000;

/** NBUY closes at this price on the day of `EVENING`. */
export const setClosingPrice = (app: App, price: number) =>
  app.call('POST', '/test/quotes', [
    createLiveRecord(
      'eq-nobuys',
      null,
      [186, '2024-03-04', 186, '2024-03-04'],
      [price, 1000, 1709672400000],
      900,
    ),
  ]);

export const bell = (page: Page) => button(page, /^Alerts, /);

export const targetField = (page: Page) => page.getByRole('textbox', { name: 'Target Value' });

/** From a security's page to its alerts. */
export const openAlerts = async (page: Page, ticker: string) => {
  await bell(page).click();
  await heading(page, `${ticker} Notifications`).waitFor();
};

/** Signs in, and opens the alerts of a security. */
export const signInToAlerts = async (
  app: App,
  ULX: string,
  ticker: string,
  options?: BrowserContextOptions,
) => {
  const page = await app.open({ path: `/?link=ulmara://security/${ULX}`, ...options });
  await signIn(page);
  await openAlerts(page, ticker);
  return page;
};
