/*
 * Tests a security's estimates in a browser that is set to New York in the evening.
 * `openEstimates` gives service and page the same time, opens the screen by its link and signs in;
 * `line` and `read` then find a row by its text and split it into cells. One test uses the
 * service's own figures, while the other two prepare answers before the page opens, as the first
 * request would otherwise miss them.
 */
import type { BrowserContextOptions, Page } from 'playwright-core';
import { prepareApp, signIn, until } from './harness';
import { button, heading } from './locators';

const app = prepareApp();

const PATH = '/api/v3/fa/estimate-data';
/** 11 March 2026, 20:30 in New York. */
const EVENING = Date.parse('2026-03-12T00:30:00Z');

const openEstimates = async (ULX: string, options?: BrowserContextOptions) => {
  await app.call('POST', '/test/clock', { now: EVENING });
  const page = await app.open({
    path: `/?link=ulmara://security/${ULX}/estimates`,
    timezoneId: 'America/New_York',
    now: EVENING,
    ...options,
  });
  await signIn(page);
  return page;
};

const line = (page: Page, text: string) => page.getByRole('row').filter({ hasText: text }).first();
/**
 * The cells come on lines of their own, so the first entry is the row's label and the figures
 * follow.
 */
const read = async (page: Page, text: string) => (await line(page, text).innerText()).split('\n');

it('shows three years under a header that stays, with groups that collapse and help', async () => {
  const page = await openEstimates('eq-usfull');
  expect(await read(page, 'FY 2025A')).toEqual(['FY 2025A', 'FY 2026E', 'FY 2027E']);
  expect((await app.requests(PATH)).map(({ body }) => JSON.stringify(body))).toEqual([
    '{"id":"eq-usfull","currency":"USD","periodTypeId":1,"startYear":2025,"endYear":2028}',
  ]);
  expect((await read(page, 'Sales, Adj.')).join()).toMatch(/^Sales, Adj\.(,\d+\.\dB){3}$/);
  const leftOf = async (text: string) =>
    (await line(page, text).getByText(text).boundingBox())?.x ?? NaN;
  // Polls until the layout has settled with the label at 16; the growth row below it must be
  // indented further.
  await until(async () => (await leftOf('Sales, Adj.')) === 16);
  expect(await leftOf('YoY %')).toBeGreaterThan(16);

  await button(page, 'About Sales, Adj.').click();
  await heading(page, 'Sales, Adj.').waitFor();
  await page.getByText('Revenue from the sale of goods').waitFor();
  await page.keyboard.press('Escape');
  await heading(page, 'Sales, Adj.').waitFor({ state: 'detached' });

  await button(page, 'Income Statement').click();
  await line(page, 'EV / Gross Profit').waitFor({ state: 'detached' });
  const header = await line(page, 'FY 2025A').boundingBox();
  await line(page, 'Market Cap').scrollIntoViewIfNeeded();
  // Without the label and the first year, the two estimated years remain, which have no market
  // capitalization.
  expect((await read(page, 'Market Cap')).slice(2)).toEqual(['-', '-']);
  expect(await line(page, 'FY 2025A').boundingBox()).toEqual(header);
  await button(page, 'Income Statement').click();
  await line(page, 'EV / Gross Profit').waitFor();
  expect(await app.requests(PATH)).toHaveLength(1);
});

it('shrinks long figures to their columns in a narrow browser', async () => {
  const years = [2025, 2026, 2027];
  const dates = Object.fromEntries(years.map(fy => [fy, { fy, date: `${fy}-12-31` }]));
  // The service sends fractions: −12.346 is −1,234.6 percent, and a negative figure is written in
  // parentheses, as "(1,234.6)%".
  const change = Object.fromEntries(years.map(fy => [fy, -12.346]));
  const body = { dates, data: { fest_sales_pct_chg_yoy: change } };
  await app.answer({ method: 'POST', path: PATH, body });
  const page = await openEstimates('eq-usfull', { viewport: { width: 320, height: 568 } });
  const figures = line(page, 'YoY %').getByText('(1,234.6)%');
  await figures.last().waitFor();
  const rooms = await figures.evaluateAll(elements =>
    elements.map(element => {
      const { left, right } = element.getBoundingClientRect();
      // Text wider than its own box would be clipped, even where the boxes themselves do not
      // overlap.
      return { left, right, isWhole: element.scrollWidth <= element.clientWidth };
    }),
  );
  expect(rooms.map(({ isWhole }) => isWhole)).toEqual([true, true, true]);
  expect(rooms[0].right).toBeLessThan(rooms[1].left);
  expect(rooms[1].right).toBeLessThan(rooms[2].left);
});

it('tells a refusal from an answer without data', async () => {
  // The answers are used up in order: the refusal meets the first load, the empty one the tap on
  // "Reload".
  await app.answer({ method: 'POST', path: PATH, status: 403 });
  await app.answer({ method: 'POST', path: PATH, body: { dates: {}, data: {} } });
  const page = await openEstimates('eq-usfull');
  await page.getByText('This is not available.').waitFor();
  await button(page, 'Reload').click();
  await page.getByText('at this moment').waitFor();
  expect(await app.requests(PATH)).toHaveLength(2);
});
