import type { Page } from 'playwright-core';
import { button } from './locators';

/** From the markets tab into the account menu, and on through the named rows. */
export const openMenu = async (page: Page, ...rows: string[]) => {
  for (const name of ['Account Settings', ...rows]) await button(page, name).click();
};

/** A toast slides over the buttons at the bottom, and a press that it meets on its way is lost. */
export const untilNoToast = (page: Page) =>
  page.locator('[aria-live="assertive"]').waitFor({ state: 'detached' });

/** From the markets tab to the signed-out start. */
export const logOut = async (page: Page) => {
  await openMenu(page);
  await untilNoToast(page);
  await button(page, 'Log out').click();
  await button(page, 'Confirm').click();
  await button(page, 'Log in').waitFor();
};
