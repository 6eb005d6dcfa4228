/*
 * Drives the search tab in a browser and judges it by the rows on screen and by the requests
 * recorded for the search path. openSearch signs in and leads to the tab, and the tests then type,
 * filter or scroll and wait for the outcome. The locators rely on visible labels and button names,
 * so a changed wording breaks them. Replies that a test plans or holds back must be set up before
 * the action that sends the request.
 */
import type { Page } from 'playwright-core';
import { prepareApp, signIn, until } from './harness';

const app = prepareApp();

const SEARCH = '/api/v3/tickers/search';

const openSearch = async () => {
  const page = await app.open();
  await signIn(page);
  await page.getByRole('tab', { name: 'Search' }).click();
  await page.getByText('Popular searches').waitFor();
  return page;
};

const field = (page: Page) => page.getByPlaceholder('Search Tickers');
const rows = (page: Page) => page.getByRole('button', { name: /(Equity|ETF|Index)$/ });
/**
 * The ticker is the first line of a row's text. allInnerTexts does not wait, so an empty list
 * gives [] and callers have to wait for rows themselves.
 */
const getTickers = async (page: Page) =>
  (await rows(page).allInnerTexts()).map(text => text.split('\n')[0]);

it('opened securities stand first among the recent ones, also after a restart', async () => {
  const page = await openSearch();
  await rows(page).first().waitFor();
  const [a, b] = await getTickers(page);
  // The popular ones stand the other way round.
  const waitForRecent = async () => {
    // After b, a, b the recent list is [b, a] and the popular [a, b] follows, hence b, a, a, b. A
    // repeated b must move to the front and not appear twice.
    await page.getByText('Recent searches').waitFor();
    // Skeletons take the rows' place once more, a moment after the text has changed.
    await until(async () => (await getTickers(page)).slice(0, 4).join() === [b, a, a, b].join());
  };
  // Turned into a string so that two readings compare by value.
  const getRecent = () =>
    page.evaluate(() => String(JSON.parse(localStorage['persist:root']).app.recentTickers));
  for (const ticker of [b, a, b]) {
    const before = await getRecent();
    await field(page).fill(ticker);
    await page.getByText('Results').waitFor();
    // The key waits for the rows of the typed text.
    await field(page).press('Enter');
    await page.getByRole('heading', { name: ticker, exact: true }).waitFor();
    // The heading comes from the route; a security counts as opened once its row is there.
    await until(async () => (await getRecent()) !== before);
    await page.getByRole('button', { name: 'Back' }).last().click();
    await field(page).fill('');
  }
  await waitForRecent();
  await page.reload();
  await page.getByRole('tab', { name: 'Search' }).click();
  await waitForRecent();
});

it('one category narrows the list, and scrolling brings further pages', async () => {
  const page = await openSearch();
  await page.getByRole('button', { name: 'Apply filter' }).click();
  await page.getByRole('radio', { name: 'Equities' }).click();
  await page.getByRole('button', { name: 'Apply filter, a filter is on' }).waitFor();
  await rows(page).first().waitFor();
  await field(page).fill('a');
  await page.getByText('Results').waitFor();
  await rows(page).first().hover();
  await page.mouse.wheel(0, 2000);
  // Both the text and the page have to match, or a second page of the list shown before typing
  // would count.
  const isSecondPage = ({ body }: { body: { searchString: string; page: number } }) =>
    body.searchString === 'a' && body.page === 2;
  await until(async () => (await app.requests(SEARCH)).some(isSecondPage));
  // The request for a further page must still carry the chosen category, not just the first one.
  const [last] = (await app.requests(SEARCH)).slice(-1);
  expect(last.body).toMatchObject({ category: 'Equity', primaryOnly: false });
});

it('a search goes on past its first page, also when the search before it was still doing so', async () => {
  const page = await openSearch();
  let isHeld = false;
  await page.route(`**${SEARCH}`, route => {
    const { searchString, page: number } = route.request().postDataJSON();
    if (searchString !== 'i' || number === 1) return route.continue();
    // Neither continued nor answered, the second page of "i" stays pending for the rest of the
    // test.
    isHeld = true;
    return undefined;
  });
  await field(page).fill('i');
  await until(() => isHeld);
  // Typed while that page is pending: if the list still took itself to be loading, it would never
  // ask for page 2 of "in".
  await field(page).fill('in');
  const hasAsked = async (number: number) =>
    (await app.requests(SEARCH)).some(
      ({ body }) => body.searchString === 'in' && body.page === number,
    );
  await until(() => hasAsked(1));
  await rows(page).first().hover();
  await page.mouse.wheel(0, 2000);
  await until(() => hasAsked(2));
});

it('a refused search waits for "Reload", and a page that fails comes by itself', async () => {
  const search = { method: 'POST', path: SEARCH };
  // The list may ask for its second page before anybody scrolls.
  for (const plan of [{ status: 403 }, { delay: 1 }, { status: 503 }]) {
    await app.answer({ ...search, ...plan });
  }
  const page = await app.open();
  await signIn(page);
  await page.getByRole('tab', { name: 'Search' }).click();
  await page.getByText('This is not available.').waitFor();
  await page.getByText('Reload').click();
  await rows(page).first().waitFor();

  await rows(page).first().hover();
  await page.mouse.wheel(0, 2000);
  const getPages = async () => (await app.requests(SEARCH)).map(({ body }) => body.page);
  await until(async () => (await getPages()).length > 3);
  // Cut to four because the list may already have asked for page 3.
  expect((await getPages()).slice(0, 4)).toEqual([1, 1, 2, 2]);
});

// Quotes and the $t(...) form, which i18next reads as a nested lookup, must appear in the message
// just as typed.
it.each(['zzzz', '"no" such', '$t(search:result)'])('a search for %s finds nothing', async text => {
  const page = await openSearch();
  await field(page).fill(text);
  await page.getByText(`We couldn't find any results matching "${text}"`).waitFor();
});
