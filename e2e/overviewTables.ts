import type { Page } from 'playwright-core';
import { createLiveRecord } from './liveRecord';
import { heading } from './locators';

/** Nothing trades by itself, so every move is that of a pushed quote. */
export const NIGHT = Date.parse('2030-03-14T03:00:00Z');

export const RETURNS = 'Total Return Performance';

export const getTitles = (page: Page) => page.getByRole('heading', { level: 2 }).allInnerTexts();

/** The card of a table: its title stands in its title bar. */
export const table = (page: Page, title: string) => heading(page, title).locator('../..');

/** The texts below a table's title. A cell that shimmers has none. */
export const readTable = async (page: Page, title: string) =>
  (await table(page, title).innerText()).split('\n').slice(1);

/** A live record of the regular session, for the day of `NIGHT`. */
export const createQuote = (ULX: string, price: number, time: number) =>
  createLiveRecord(ULX, time, [100, '2030-03-12', 100, '2030-03-11'], [price, 1000, time], 1000);
