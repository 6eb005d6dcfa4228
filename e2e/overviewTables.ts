import type { Page } from 'playwright-core';

/** Nothing trades by itself, so every move is that of a pushed quote. */
export const NIGHT = Date.parse('2030-03-14T03:00:00Z');

export const RETURNS = 'Total Return Performance';

export const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true });

export const getTitles = (page: Page) => page.getByRole('heading', { level: 2 }).allInnerTexts();

/** The card of a table: its title stands in its title bar. */
export const table = (page: Page, title: string) => heading(page, title).locator('../..');

/** The texts below a table's title. A cell that shimmers has none. */
export const readTable = async (page: Page, title: string) =>
  (await table(page, title).innerText()).split('\n').slice(1);

/** A live record of the regular session, for the day of `NIGHT`. */
export const createQuote = (ULX: string, price: number, time: number) => {
  const noTrade = [null, null, null];
  const bases = [100, '2030-03-12', 100, '2030-03-11'];
  return [ULX, time, ...bases, ...noTrade, price, 1000, time, ...noTrade, 1000, 'market'];
};
