/*
 * Checks that the Movers tab keeps its source, column, rows and scroll position while quotes
 * arrive or something covers it. `openMovers` sets the service to a time of open markets, so that
 * rows change during a test, and returns once the gainers are counted. `choose` switches the
 * source through the picker. Scroll positions are read from a header that moves with its list, and
 * the rows in sight from a fixed point of the phone's screen.
 */
import type { Page } from 'playwright-core';
import { MORNING, phone, prepareApp, signIn, until } from './harness';

const app = prepareApp();

const KEYS = '/api/v3/data/keys';

const title = (page: Page, name: string) => page.getByRole('heading', { name }).last();

const openMovers = async () => {
  await app.call('POST', '/test/reset', { now: MORNING });
  const page = await app.open();
  await signIn(page);
  await page.getByRole('tab', { name: 'Movers' }).click();
  await page.getByText(/^Gainers: \d/).waitFor();
  return page;
};

/**
 * Returns right after the click, so the caller has to wait for what the new source brings.
 */
const choose = async (page: Page, source: RegExp) => {
  await page.getByRole('button', { name: 'Market Movers' }).click();
  await page.getByRole('radiogroup').getByRole('radio', { name: source }).click();
};

/** Until its page rests: to reach a page that still slides, Playwright would scroll it aside. */
const showActives = async (page: Page) => {
  await page.getByText('Actives', { exact: true }).click();
  const row = page.getByRole('button', { name: /x$/ }).first();
  // The page slides in from the side, so its row has a left edge of 0 only at rest.
  await until(async () => (await row.boundingBox())?.x === 0);
};

/**
 * Keeps the order of the calls and any repeated id, so the result also shows whether a fund was
 * asked for twice.
 */
const getFunds = async () =>
  (await app.requests(KEYS))
    .flatMap(({ body }) => body.ids)
    .filter(({ type }) => type === 'holdings')
    .map(({ id }) => id);

it('the chosen index is followed, and remembered after a restart', async () => {
  const page = await openMovers();
  await choose(page, /^S&P 500/);
  await title(page, 'S&P 500').waitFor();
  await until(async () => (await getFunds()).length > 1);
  await page.getByText(/^Gainers: \d/).waitFor();
  // The first is the source shown at the start, the second the chosen one, whose id is also what
  // the device remembers.
  expect(await getFunds()).toEqual(['et-gpvivq', 'et-n5kqqt']);
  expect(await page.evaluate(() => localStorage.getItem('MOVERS_ACTIVE_ITEM'))).toBe(
    '{"id":"et-n5kqqt","label":"S&P 500"}',
  );
  await page.reload();
  await page.getByRole('tab', { name: 'Movers' }).click();
  await title(page, 'S&P 500').waitFor();
});

it('the chosen tab and column stay while quotes arrive', async () => {
  const page = await openMovers();
  await showActives(page);
  const change = page.getByRole('button', { name: '% Change' }).last();
  await change.click();
  await page.getByRole('button', { name: '1D Change' }).last().waitFor();
  const getRows = () => page.getByRole('button', { name: /x$/ }).allInnerTexts();
  const before = JSON.stringify(await getRows());
  // A changed text proves that quotes have arrived since the column was switched.
  await until(async () => JSON.stringify(await getRows()) !== before);
  const after = await getRows();
  // An empty list would pass the next check, as it holds no percent sign either.
  expect(after.length).toBeGreaterThan(5);
  expect(after.join()).not.toContain('%');
});

it('a list that is covered right after a scroll comes back with its rows', async () => {
  const page = await openMovers();
  await showActives(page);
  // The header stays in the list, wherever that is scrolled to.
  const header = page.getByText('Rel Vol');
  await page.mouse.move(phone.width / 2, phone.height / 2);
  await page.mouse.wheel(0, 5000);
  // The header's y falls as the list scrolls, so this waits until more than 4000 pixels are
  // passed.
  await until(async () => ((await header.boundingBox())?.y ?? 0) < -4000);
  // Looks at what is drawn at a point in the middle of the screen's height. A blank list or a
  // cover over it gives nothing there, and the wait goes on.
  const findRowInSight = () =>
    page.waitForFunction(() => document.elementFromPoint(60, 420)?.closest('[aria-label$="x"]'));

  // The end of a scroll is told a moment later, here when the picker covers the list.
  const row = await findRowInSight();
  // The scroll events and the click happen in one go inside the page, so no timer of the app can
  // run between them. Each box above the row gets its own event, since a plain `Event` does not
  // bubble.
  await row.evaluate(element => {
    for (let box = element!.parentElement; box; box = box.parentElement) {
      box.dispatchEvent(new Event('scroll'));
    }
    document.querySelector<HTMLElement>('button[aria-label="Market Movers"]')?.click();
  });
  const choice = page.getByRole('radio', { name: /^Nasdaq 100/ });
  await choice.click();
  await choice.waitFor({ state: 'detached' });
  // The same point must show a row again once the picker is gone.
  await findRowInSight();
});

it('a list behind another tab comes back where it was, and stays there while rows change places', async () => {
  const page = await openMovers();
  await choose(page, /^Russell 2000/);
  // Three digits mean at least 100 gainers, which makes the list long enough for the scroll below.
  await page.getByText(/^Gainers: \d{3}/).waitFor();
  const header = page.getByText('% Change').first();
  const getPlace = async () => (await header.boundingBox())?.y ?? 0;
  await page.mouse.move(phone.width / 2, phone.height / 2);
  await page.mouse.wheel(0, 20_000);
  await until(async () => (await getPlace()) < -19_000);
  const place = await getPlace();
  await page.getByRole('tab', { name: 'Search' }).click();
  // Makes sure that the other tab was really in front before going back.
  await page.getByRole('tab', { name: 'Search', selected: true }).waitFor();
  await page.getByRole('tab', { name: 'Movers' }).click();

  const seen = new Set<string | null | undefined>();
  await until(async () => {
    const getRow = () =>
      document.elementFromPoint(60, 420)?.closest('[aria-label]')?.getAttribute('aria-label');
    // Only the first part of the label is kept, so a new price in the same row adds nothing. The
    // set grows when another row comes to this point.
    seen.add((await page.evaluate(getRow))?.split(',')[0]);
    return seen.size > 8;
  });
  // Compared exactly: the rows have changed places, but the list must not have moved by a pixel.
  expect(await getPlace()).toBe(place);
});

it('a watchlist that cannot be loaded leaves the way to another source', async () => {
  const page = await openMovers();
  // Planned before the choice, which sends the request that is to be refused.
  await app.answer({
    method: 'GET',
    path: '/api/v3/users/watchlists/watchlist-tech',
    status: 403,
  });
  await choose(page, /^Tech/);
  await page.getByText('Forbidden').waitFor();
  // The picker has to remain usable beside the error message.
  await choose(page, /^S&P 100/);
  await page.getByText(/^Gainers: \d/).waitFor();
});
