import type { Locator, Page } from 'playwright-core';
import { type App, getSent, signIn, untilPressable } from './harness';
import { button, heading } from './locators';

export const ALERTS_API = '/api/v3/alerts-service/me';

export const bell = (page: Page) => button(page, /^Notifications(, some unread)?$/);

/** From the start into the demo account's inbox. */
export const openInbox = async (app: App, prepare?: (page: Page) => Promise<unknown>) => {
  const page = await app.open();
  await signIn(page);
  await bell(page).waitFor();
  await prepare?.(page);
  await bell(page).click();
  await heading(page, 'Notifications').waitFor();
  await untilPressable(page);
  return page;
};

/** Holds a row down until its question is asked, and answers that. */
export const askToDelete = async (row: Locator, title: string, answer: 'Cancel' | 'Delete') => {
  const page = row.page();
  await row.hover();
  await page.mouse.down();
  await heading(page, title).waitFor();
  await page.mouse.up();
  await button(page, answer).click();
  await heading(page, title).waitFor({ state: 'detached' });
};

/** The bodies of the calls of one method to a path of the alerts service. */
export const sentTo = (app: App, method: string, path: string) =>
  getSent(app, method, ALERTS_API + path);
