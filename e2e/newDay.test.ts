/*
 * Compares two pages side by side: one opened on Friday and brought to Monday evening, the other
 * opened on Monday evening. Readers turn a screen into a list of strings, empty as long as it is
 * not ready, so that waiting and comparing work on the same value. Both pages take the same steps
 * from screen to screen, because the readers see just what is in sight.
 */
import { isDeepStrictEqual } from 'node:util';
import type { Page } from 'playwright-core';
import { comeBackAt, leave, prepareApp, signIn, until } from './harness';

const app = prepareApp();

/**
 * Three in the afternoon in New York, while shares are traded.
 */
const FRIDAY = Date.parse('2026-03-13T19:00:00Z');
/** Half past eight in the evening in New York, when no share moves. */
const MONDAY = Date.parse('2026-03-17T00:30:00Z');

/** The lines of the chart in sight. There are two while one takes the other's place. */
const readChart = async (page: Page) => {
  const charts = page.locator('iframe').filter({ visible: true });
  // An empty list means "not yet" to the callers, which then ask again.
  if ((await charts.count()) !== 1) return [];
  const lines = charts.contentFrame().locator('svg path');
  return lines.evaluateAll(paths => paths.map(path => path.getAttribute('d')));
};

const readRows = (page: Page, name: RegExp) =>
  page
    .getByRole('button', { name })
    .filter({ visible: true })
    .evaluateAll(rows => rows.map(row => row.getAttribute('aria-label')));

const openAt = async (now: number) => {
  const page = await app.open({ timezoneId: 'America/New_York', now });
  await signIn(page);
  return page;
};

const openTab = (page: Page, name: string) =>
  page.getByRole('tab', { name, exact: true }).last().click();

const openShare = async (page: Page) => {
  await openTab(page, 'Watchlist');
  await page
    .getByRole('button', { name: /^USFL, / })
    .first()
    .click();
};

/** What each screen shows; nothing before its chart is there. */
const readers = {
  security: async (page: Page) => {
    const chart = await readChart(page);
    return chart.length > 0 ? [...(await page.getByTestId('quote').allInnerTexts()), ...chart] : [];
  },
  // Matches a row by its time, written as a date such as "Mar 13" or as a clock time such as
  // "3:05pm EDT".
  news: (page: Page) => readRows(page, /, (\w+ \d+|\d+:\d\d[ap]m \w+), /),
  markets: async (page: Page) => {
    const chart = await readChart(page);
    // Below them are currencies, which are traded through the night.
    const rows = await readRows(page, /, (S&P 500|Nasdaq 100|Dow Jones|Russell 2000), /);
    return chart.length > 0 ? [...rows, ...chart] : [];
  },
};

it('an app that comes back after the weekend shows what one shows that is opened then', async () => {
  const read = async (page: Page, screen: keyof typeof readers) => {
    await until(async () => (await readers[screen](page)).length > 0);
    return readers[screen](page);
  };
  await app.call('POST', '/test/reset', { now: FRIDAY });
  const page = await openAt(FRIDAY);
  const markets = await read(page, 'markets');
  await openTab(page, 'News');
  const news = await read(page, 'news');
  await openShare(page);
  const friday = { markets, news, security: await read(page, 'security') };

  // The server's clock goes first, so that what the app asks for on its return is answered for the
  // new day.
  await app.call('POST', '/test/clock', { now: MONDAY });
  await comeBackAt(page, MONDAY);
  const fresh = await openAt(MONDAY);
  await openShare(fresh);

  const compare = async (screen: keyof typeof readers) => {
    const expected = await read(fresh, screen);
    // If Monday looked like Friday, a page that never refreshed would pass as well.
    expect(expected).not.toEqual(friday[screen]);
    // A timeout is swallowed here on purpose: the comparison below then fails and prints the
    // difference between the lists.
    await until(async () => isDeepStrictEqual(await read(page, screen), expected)).catch(() => {});
    expect(await read(page, screen)).toEqual(expected);
  };
  await compare('security');
  for (const opened of [page, fresh]) {
    // Both pages close the share before they change tabs, so neither has a screen the other lacks.
    await leave(opened, 'USFL');
    await openTab(opened, 'News');
  }
  await compare('news');
  for (const opened of [page, fresh]) await openTab(opened, 'Markets');
  await compare('markets');
});
