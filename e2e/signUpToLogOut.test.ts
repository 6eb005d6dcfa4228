/*
 * Walks one browser page through the whole life of an account: sign-up, a watchlist, a table
 * column, a news story, a price alert that goes off, a theme change, log-out and a second sign-up.
 * The steps form one chain, since they build on what earlier ones left on the screen and in the
 * service. The figures of NBUY are compared on four screens, three through untilFigures and one
 * through the cells of the table. Before the log-out holdAnswers starts to keep GET answers
 * pending, so that they reach the page when the second user is signed in; the last checks then
 * look for traces of the first.
 */
import type { Locator, Page } from 'playwright-core';
import { openMenu } from './account';
import { EVENING, openAlerts, setClosingPrice } from './alertScreens';
import {
  button,
  cellsOf,
  closeSettings,
  done,
  leaveTable,
  openSelection,
  showTable,
} from './detailView';
import { leave, prepareApp, until } from './harness';
import { bell } from './inbox';
import { heading } from './locators';
import { ROWS, showWatchlists } from './watchlists';

const app = prepareApp();

/** The price of NBUY and its change, as every screen writes them. */
const FIGURES = ['187.20', '0.65%'];

/**
 * Playwright refuses to click a locator that matches several elements, so last() picks the final
 * one in document order where more than one tab bears the name.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last();
const card = (page: Page) => page.getByTestId('message-card');

const signUp = async (page: Page, email: string) => {
  await button(page, 'Sign up for free').click();
  await page.getByPlaceholder('Email').fill(email);
  await page.getByPlaceholder('Password').fill('abcde1');
  await button(page, 'Sign up').click();
  await page.getByPlaceholder('First name').fill('Robin');
  await button(page, 'Next').click();
  await page.getByText('Student').click();
  await button(page, 'Finish').click();
  await bell(page).waitFor();
};

/**
 * Waits for the checked state before done runs, so that the choice has registered by then. The
 * name has to fit exactly one checkbox.
 */
const check = async (page: Page, name: string | RegExp) => {
  await page.getByRole('checkbox', { name }).click();
  await page.getByRole('checkbox', { name, checked: true }).waitFor();
  await done(page);
};

/**
 * Polls until the first decimal number in the text is the price and the first percentage is the
 * change. From "187.20 +1.21 0.65%" the pattern takes 187.20, 1.21 and 0.65%, and both sides join
 * to "187.20,0.65%". Whole numbers and signs are passed over, and a text without numbers just
 * keeps the polling going.
 */
const untilFigures = (element: Locator) =>
  until(async () => {
    const numbers = (await element.innerText()).match(/[\d,]+\.\d+%?/g) ?? [];
    return FIGURES.join() === [numbers[0], numbers.find(text => text.endsWith('%'))].join();
  });

/** Keeps back the answers to all that is read, until they are let go. */
const holdAnswers = async (page: Page) => {
  const held: Promise<void>[] = [];
  let isHolding = true;
  let release = () => {};
  const released = new Promise<void>(resolve => (release = resolve));
  await page.route('**/api/v3/**', async route => {
    // The flag is read as each request arrives. After holdNoMore new reads pass straight through,
    // while those already held go on waiting for letGo.
    if (!isHolding || route.request().method() !== 'GET') return route.continue();
    const response = await route.fetch();
    // Pushed only after the fetch, so held counts answers that have come back, not requests sent.
    // Each answer shows the service as it was at that moment, however late the page receives it.
    held.push(released.then(() => route.fulfill({ response })));
    return released;
  });
  return {
    held,
    holdNoMore: () => (isHolding = false),
    letGo: () => {
      release();
      return Promise.all(held);
    },
  };
};

it('a new user follows securities until one sends a message, and leaves the next user nothing', async () => {
  await app.call('POST', '/test/reset', { now: EVENING });
  await setClosingPrice(app, 187.2);
  const page = await app.open({ now: EVENING });
  await signUp(page, 'first@example.com');

  await showWatchlists(page);
  await button(page, 'Create watchlist').click();
  await page.getByRole('textbox', { name: 'Watchlist name' }).fill('Picks');
  await button(page, 'Confirm').click();
  await heading(page, 'Picks').waitFor();
  await button(page, 'Add ticker').click();
  await check(page, /^USFL,.* XNAS/);
  await page.locator(ROWS).waitFor();

  await showTable(page);
  await openSelection(page);
  await button(page, 'Add').click();
  await check(page, 'Market Capitalization');
  await leave(page, 'Current Selection');
  await closeSettings(page);
  await cellsOf(page, 'mkt').waitFor();

  await cellsOf(page, 'ticker').click();
  await tab(page, 'News').click();
  const story = page.getByRole('button').filter({ hasText: '•' }).first();
  // The story is pressed only once its left edge stands at 0. While it has no box the result is
  // undefined, which is not 0, so the polling goes on.
  await until(async () => (await story.boundingBox())?.x === 0);
  await story.click();
  await page.getByText('Article Topics', { exact: true }).waitFor();
  await leave(page, (await page.getByRole('heading').last().innerText()).trim());
  await leave(page, 'USFL');
  await leaveTable(page);

  await tab(page, 'Search').click();
  await page.getByPlaceholder('Search Tickers').fill('NBUY');
  // A press on a row could miss: NBUY is a popular one too, and its row moves when the results come.
  await page.getByPlaceholder('Search Tickers').press('Enter');
  await untilFigures(page.getByTestId('quote'));
  await button(page, 'Watchlists, in none').click();
  await check(page, 'Picks');
  await button(page, 'Watchlists, in at least one').waitFor();
  await openAlerts(page, 'NBUY');
  await button(page, 'Add Alert').click();
  await page.getByPlaceholder(`${FIGURES[0]} USD`).waitFor();
  await untilFigures(
    page.locator('div', { has: heading(page, 'Create Price Alert'), hasText: 'Conditions' }).last(),
  );
  // 187.20 raised by 20% is 224.64, the target that the alert and later the message must name.
  await button(page, '+20%').click();
  await button(page, 'Create Alert').click();
  await page.getByText('Above 224.64 USD').waitFor();
  await leave(page, 'NBUY Notifications');
  await leave(page, 'NBUY');

  await tab(page, 'Watchlist').click();
  await untilFigures(page.locator(ROWS).last());
  await showTable(page);
  for (const [index, key] of ['lastPrice', 'today-change-pct'].entries())
    expect(await cellsOf(page, key).last().innerText()).toBe(FIGURES[index]);
  await leaveTable(page);

  // The price is raised only after a request to /push has been recorded. The new close of 225 then
  // lies above the target of 224.64.
  await until(async () => (await app.requests('/push')).length > 0);
  await setClosingPrice(app, 225);
  await card(page).getByText('NBUY price alert').click();
  await page.getByText('has risen above your target price of 224.64.').waitFor();
  await leave(page, 'NBUY');

  await tab(page, 'Markets').click();
  await openMenu(page, 'Settings', 'Color Theme');
  await page.getByRole('radio', { name: 'Dark' }).click();
  await page.getByRole('radio', { name: 'Dark', checked: true }).waitFor();
  for (const title of ['Color Theme', 'Settings', 'Account Settings']) await leave(page, title);

  const { held, holdNoMore, letGo } = await holdAnswers(page);
  await bell(page).click();
  await button(page, 'Manage Notifications').click();
  await leave(page, 'Manage Notifications');
  await leave(page, 'Notifications');
  // At least four answers must be waiting before the log-out, or nothing of the first user would
  // be left to arrive late.
  await until(() => held.length > 3);
  await openMenu(page);
  await app.call('POST', '/test/push', { notification: { title: 'Unread', body: 'Text' } });
  // The card must be seen before the log-out. Otherwise the count of 0 below could merely mean
  // that it had not come yet.
  await card(page).waitFor();
  await button(page, 'Log out').click();
  await button(page, 'Confirm').click();
  await button(page, 'Log in').waitFor();
  expect(await card(page).count()).toBe(0);

  // The order matters: the reads of the second user have to pass, or the sign-up could wait for
  // answers that are held. Only when it is complete are the old ones let go.
  holdNoMore();
  await signUp(page, 'second@example.com');
  await letGo();
  await showWatchlists(page);
  await page.getByText('Create your first watchlist!').waitFor();
  await tab(page, 'Search').click();
  await page.getByText('Popular searches').waitFor();
  await tab(page, 'Markets').click();
  await button(page, 'Notifications').click();
  await page.getByText("You haven't enabled any notification").waitFor();
  // Stringifying both stores gives their keys as well as their values, so a trace is found in
  // either.
  const stored = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  expect(stored).not.toMatch(/Picks|eq-|mkt/);

  const complaints = (await page.consoleMessages()).filter(message =>
    ['error', 'warning'].includes(message.type()),
  );
  expect(complaints.map(message => message.text())).toEqual([]);
});
