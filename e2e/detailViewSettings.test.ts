/*
 * Drives the detail view's settings in a browser, to show what is kept and what is dropped. Both
 * tests begin with `start`, which opens the app, a watchlist, its table and the settings, in that
 * order. The first picks a currency and a denomination, then reloads to read them back for two
 * watchlists; the second follows a search text through closing the sheet by "Done" and by Escape.
 */
import type { Page } from 'playwright-core';
import {
  button,
  done,
  openSettings,
  showTable,
  showWatchlist,
  showWatchlistTab,
  switchWatchlist,
} from './detailView';
import { prepareApp, untilStored } from './harness';
import { sheet } from './locators';

const app = prepareApp();

const searchField = (page: Page) => page.getByPlaceholder('Search currency');

const start = async () => {
  const page = await app.open();
  await showWatchlist(page);
  await showTable(page);
  await openSettings(page);
  return page;
};

const openSheet = async (page: Page) => {
  await button(page, /^Currency/).click();
  await searchField(page).click();
};

const expectChoices = async (page: Page, currency: string, denomination: string) => {
  await button(page, new RegExp(`^Currency ?${currency}$`)).waitFor();
  await page.getByRole('radio', { name: denomination, checked: true }).waitFor();
};

it('currency and denomination belong to one watchlist and survive a restart', async () => {
  const page = await start();
  await expectChoices(page, 'USD', 'Mill.');
  await page.getByRole('radio', { name: 'Bill.' }).click();
  await openSheet(page);
  // A locator looks afresh at each use, so `marked` finds the dollar here and the yen after the
  // tap.
  const marked = sheet(page).getByRole('radio', { checked: true });
  expect(await marked.allInnerTexts()).toEqual(['US Dollar (USD)']);
  await sheet(page).getByText('Japanese Yen (JPY)').click();
  await marked.getByText('Japanese Yen (JPY)').waitFor();
  await done(page);
  await expectChoices(page, 'JPY', 'Bill.');
  // A reload before the choice is stored could lose it.
  await untilStored(page, 'JPY');

  // "Followed" still has USD and Mill., so the change stayed with "Tech".
  for (const [title, currency, denomination] of [
    ['Followed', 'USD', 'Mill.'],
    ['Tech', 'JPY', 'Bill.'],
  ]) {
    await page.reload();
    await showWatchlistTab(page);
    await switchWatchlist(page, title);
    await showTable(page);
    await openSettings(page);
    await expectChoices(page, currency, denomination);
  }
});

it('"Done" keeps the search for a currency, and cancelling clears it', async () => {
  const page = await start();
  await openSheet(page);
  await searchField(page).fill('krone');
  await done(page);
  await openSheet(page);
  expect(await sheet(page).getByRole('radio').allInnerTexts()).toEqual([
    'Danish Krone (DKK)',
    'Norwegian Krone (NOK)',
  ]);

  await searchField(page).fill('thaler');
  await sheet(page).getByText('any results matching "thaler"').waitFor();
  await page.keyboard.press('Escape');
  // Only once the old sheet is gone can the next one prove that it starts empty.
  await sheet(page).waitFor({ state: 'detached' });
  await openSheet(page);
  expect(await searchField(page).inputValue()).toBe('');
  await sheet(page).getByRole('heading', { name: 'Suggested currencies' }).waitFor();
});
