/*
 * Tests how the columns of the detail table are picked, searched and ordered, and how each
 * watchlist keeps its choices. Each test begins with start, which resets the server and ends on
 * the list of chosen columns. Results are read in two places: on the screen, by label, and in the
 * browser's storage, by key. The storage may lag behind a press, so it is polled rather than read
 * once.
 */
import type { Page } from 'playwright-core';
import { logOut } from './account';
import {
  button,
  closeSettings,
  done,
  leaveTable,
  openSelection,
  openSettings,
  showTable,
  showWatchlist,
  showWatchlistTab,
  switchWatchlist,
} from './detailView';
import { leave, MORNING, prepareApp, until, untilPressable } from './harness';
import { sheet } from './locators';

const app = prepareApp();

/**
 * What a watchlist without choices of its own shows, in this order; the tests build their expected
 * lists from it, partly by position.
 */
const INITIAL = [
  'nextReportDate',
  'lastPrice',
  'today-change-pct',
  'chg3mPct_adj',
  '10yCAGR_adj',
  'evs',
  'pe',
];

const choice = (page: Page, name: string) =>
  sheet(page).getByRole('checkbox', { name, exact: true });
const showGroup = (page: Page, name: string) =>
  sheet(page).getByRole('tab', { name, exact: true }).click();
const searchField = (page: Page) => page.getByPlaceholder('Search data categories');

/**
 * Rows are ordered by where they stand on the screen, so a row being dragged is listed at its
 * present place, whatever the order of the elements. Rows marked as removed keep their grip and
 * are listed too.
 */
const getRows = (page: Page) =>
  page.$$eval('[aria-label^="Reorder "]', grips =>
    grips
      .sort((a, b) => a.getBoundingClientRect().y - b.getBoundingClientRect().y)
      .map(grip => grip.getAttribute('aria-label')!.replace('Reorder ', '')),
  );

/** What the device has written down for a watchlist. */
const getStored = async (page: Page, id = 'tech') => {
  const text = await page.evaluate(() => localStorage.getItem('persist:root'));
  const { data } = JSON.parse(text!).watchlistsColumnsConfig;
  const config = data.find(({ watchlistId }: any) => watchlistId === `watchlist-${id}`);
  // Without a record for the watchlist, columns is undefined, which untilStored takes as not yet
  // there.
  return { ...config, columns: config?.columns.map(({ key }: any) => key) };
};
/**
 * Compared as comma-joined text, so the order counts as well.
 */
const untilStored = (page: Page, columns: string[], id?: string) =>
  until(async () => `${(await getStored(page, id)).columns}` === `${columns}`);

/** Waits for a text with nothing lying over it. */
const untilOnTop = (page: Page, text: string) =>
  page.waitForFunction(
    wanted =>
      Array.from(document.querySelectorAll('[dir="auto"]')).some(label => {
        if (label.textContent !== wanted) return false;
        const { x, y } = label.getBoundingClientRect();
        // The topmost element at a point just inside the corner must be the label itself, so one
        // that is covered does not count.
        return document.elementFromPoint(x + 5, y + 5) === label;
      }),
    text,
  );

const start = async () => {
  await app.call('POST', '/test/reset', { now: MORNING });
  const page = await app.open();
  await showWatchlist(page);
  await showTable(page);
  await openSelection(page);
  return page;
};

it('holds fifteen columns, restores a marked one at its place and keeps what the picker adds', async () => {
  const page = await start();
  await page.getByText('7/15').waitFor();
  await button(page, 'Add').click();
  for (const name of [
    'Security Name',
    'Sector',
    'Industry',
    'Market Capitalization',
    'Short Interest %',
  ]) {
    await choice(page, name).click();
  }
  await showGroup(page, 'Price');
  for (const name of ['Volume', '52-Week High', '52-Week Low']) await choice(page, name).click();
  // The wait starts along with the press, so that a message shown only briefly is not missed.
  await Promise.all([
    untilOnTop(page, 'Column limit reached'),
    choice(page, 'Relative Volume').click(),
  ]);
  await sheet(page).getByText('15/15').waitFor();
  expect(await choice(page, 'Relative Volume').isChecked()).toBe(false);
  await done(page);
  const added = ['name', 'sector', 'industry', 'mkt', 'f_sip', 'volume', 'high52w', 'low52w'];
  await untilStored(page, [...INITIAL, ...added]);

  for (const name of ['1-Day %', 'Total Return (3M)', 'Sector'])
    await button(page, `Remove ${name}`).click();
  await page.getByText('12/15').waitFor();
  await button(page, 'Restore Total Return (3M)').click();
  const left = [...INITIAL, ...added].filter(key => key !== 'today-change-pct' && key !== 'sector');
  await untilStored(page, left);
  // 15 less three removed, plus one restored, makes 13 chosen columns, but the two that are still
  // marked keep their rows.
  expect(await getRows(page)).toHaveLength(15);

  await button(page, 'Add').click();
  expect(await choice(page, '1-day Price Change %').isChecked()).toBe(false);
  await choice(page, 'Relative Volume').click();
  await done(page);
  // Adding from the picker drops the marked rows: 13 remain, and the new one stands at index 13 as
  // the last.
  await until(async () => (await getRows(page)).slice(13).join() === 'Rel. Volume');
  await untilStored(page, [...left, 'relativeVolume']);
  const rows = await getRows(page);

  await page.reload();
  await showWatchlistTab(page);
  await showTable(page);
  await openSelection(page);
  await until(async () => `${await getRows(page)}` === `${rows}`);
});

it('finds columns, opens their periods and opens again where it was left', async () => {
  const page = await start();
  await button(page, 'Add').click();
  // An unclosed bracket is no valid regular expression; the search has to take it as plain text.
  await searchField(page).fill('(ltm');
  await page.getByText(`We couldn't find any results matching "(ltm"`).waitFor();
  await searchField(page).fill('total return');
  await page.getByRole('heading', { name: 'Search results' }).waitFor();

  await button(page, 'Total Return % 3M').click();
  await choice(page, '1Y').click();
  await choice(page, '1D').click();
  await choice(page, '3M').click();
  expect(await searchField(page).count()).toBe(0);
  await page.keyboard.press('Escape');
  await sheet(page).waitFor({ state: 'detached' });
  // Seven columns less the 3M one leave six, so the new ones begin at index 6, in the order they
  // were pressed.
  await until(
    async () => (await getRows(page)).slice(6).join() === 'Total Return (1Y),Total Return (1D)',
  );

  await button(page, 'Add').click();
  expect(await choice(page, '1Y').isChecked()).toBe(true);
  await sheet(page).getByRole('button', { name: 'Back', exact: true }).click();
  await button(page, 'Total Return % 1Y, 1D').waitFor();
  expect(await searchField(page).inputValue()).toBe('total return');
});

it('stores the order of a drag at once, without the marked rows', async () => {
  const page = await start();
  await button(page, 'Remove Last Price').click();
  await untilPressable(page);
  const grip = button(page, 'Reorder P/E (NTM)');
  await grip.hover();
  // Reading the box leaves the mouse on the P/E grip, so the press below takes hold of that row.
  const { x, y, height } = (await button(page, 'Reorder Next Earnings (Date)').boundingBox())!;
  await page.mouse.down();
  let step = 0;
  await until(async () => {
    // The target height alternates by one pixel, so each attempt really moves the mouse until the
    // rows have changed places.
    await page.mouse.move(x + 20, y + height / 2 - (step++ % 2), { steps: 10 });
    return (await getRows(page)).slice(0, 2).join() === 'P/E (NTM),Next Earnings (Date)';
  });
  await page.mouse.up();
  await untilStored(page, ['pe', 'nextReportDate', ...INITIAL.slice(2, 6)]);
  await button(page, 'Restore Last Price').click();
  // The restored column returns to its place after Next Earnings, which the drag has put second.
  await untilStored(page, ['pe', ...INITIAL.slice(0, 6)]);
});

it('two watchlists keep their own choices through a reload, and lose them at sign-out', async () => {
  const page = await start();
  // Starts in the selection and ends at the table.
  const chooseCurrency = async (name: RegExp) => {
    await leave(page, 'Current Selection');
    await button(page, /^Currency/).click();
    await sheet(page).getByRole('radio', { name }).first().click();
    await done(page);
    await closeSettings(page);
  };
  const switchTo = async (title: string) => {
    await switchWatchlist(page, title);
    await showTable(page);
  };
  /** Reads the open table and leaves it. */
  const expectChoices = async (columns: string[], sorted: string[], currency: string) => {
    const headers = await page.$$eval('[data-testid^="header-"]', cells =>
      cells.map(cell => [
        cell.getAttribute('data-testid')!.slice('header-'.length),
        cell.getAttribute('aria-label')!,
      ]),
    );
    expect(headers.map(([key]) => key)).toEqual(['ticker', ...columns]);
    expect(
      headers.map(([, label]) => label).filter(label => !label.endsWith('not sorted')),
    ).toEqual(sorted);
    await openSettings(page);
    expect(await button(page, /^Currency/).textContent()).toContain(currency);
    await closeSettings(page);
    // Ends at the watchlist tab, where switchTo has to begin.
    await leaveTable(page);
  };

  await button(page, 'Remove Last Price').click();
  await chooseCurrency(/Euro/);
  await page.getByTestId('header-ticker').click();
  await leaveTable(page);
  await switchTo('Mixed');
  await openSelection(page);
  await button(page, 'Remove Next Earnings (Date)').click();
  await chooseCurrency(/Yen/);
  await page.getByTestId('header-lastPrice').click();
  // The first press sorts ascending, the second descending.
  await page.getByTestId('header-lastPrice').click();
  // The reload would lose a choice that has not been stored yet.
  await until(async () => (await getStored(page, 'mixed')).sorted?.order === 'desc');

  await page.reload();
  await showWatchlistTab(page);
  await showTable(page);
  // After the reload the watchlist chosen last, Mixed, opens without a switch.
  await expectChoices(INITIAL.slice(1), ['Last Price, sorted descending'], 'JPY');
  await switchTo('Tech');
  await expectChoices(
    INITIAL.filter(key => key !== 'lastPrice'),
    ['Ticker, sorted ascending'],
    'EUR',
  );

  await page.getByRole('tab', { name: 'Markets', exact: true }).click();
  await logOut(page);
  await showWatchlist(page);
  await showTable(page);
  // Signed in again, both watchlists must show the initial columns, no sorting and dollars.
  await expectChoices(INITIAL, [], 'USD');
  await switchTo('Mixed');
  await expectChoices(INITIAL, [], 'USD');
});
