/*
 * Checks that screens recover by themselves when their first calls fail. One signed-in page opens
 * a tab for each walk in `WALKS`; in each tab `failOnce` takes hold of the calls that match
 * `LOADS`, and the walk goes from screen to screen until a loaded value shows. The walks run side
 * by side, but the screens within one depend on their order, since each is opened from the one
 * before.
 */
import type { Locator, Page } from 'playwright-core';
import { MORNING, prepareApp, signIn, untilStored } from './harness';
import { button } from './locators';

const app = prepareApp();

/** What screens load, without what the app loads when it starts. */
const LOADS = /\/(data\/keys|pubhub\/.*|tickers\/.*|fa\/.*|watchlists\/watchlist-.*)$/;

interface Screen {
  name: string;
  open: (page: Page) => Promise<unknown>;
  /** What it shows once all has come. */
  getValue: (page: Page) => Locator;
}

const tab = (name: string) => (page: Page) =>
  page.getByRole('tab', { name, exact: true }).last().click();
const press = (name: string | RegExp) => (page: Page) => button(page, name).first().click();
const row = (name: RegExp) => (page: Page) => page.getByRole('button', { name }).last();
const text = (value: string | RegExp) => (page: Page) => page.getByText(value).last();

/** All screens that load. Those of a walk lead from one to the next. */
const WALKS: Screen[][] = [
  [
    { name: 'Markets', open: tab('Markets'), getValue: row(/^SPX, .*%$/) },
    { name: 'a market list', open: press('Major Indices'), getValue: row(/^UKX, .*%$/) },
  ],
  [
    { name: 'movers', open: tab('Movers'), getValue: text(/^Gainers: \d+$/) },
    { name: 'a watchlist', open: tab('Watchlist'), getValue: row(/^USFL, .*%$/) },
    { name: 'its table', open: press('Detail view'), getValue: row(/^USFL, Last Price, \d/) },
  ],
  [
    { name: 'search', open: tab('Search'), getValue: row(/^NOCV, .*Equity$/) },
    { name: 'a security', open: press(/^USFL, .*XNAS, Equity$/), getValue: text('Last updated') },
    { name: 'its tables', open: tab('Overview'), getValue: text('9,802.85') },
    { name: 'estimates', open: tab('Estimates'), getValue: text('EV / Sales') },
    { name: 'transcripts', open: tab('Transcripts'), getValue: row(/Transcript$/) },
    {
      name: 'a new price alert',
      open: async page => {
        await press(/^Alerts, /)(page);
        await press('Add Alert')(page);
      },
      getValue: page => page.getByPlaceholder(/^\d+\.\d\d USD$/),
    },
  ],
  [
    { name: 'news', open: tab('News'), getValue: row(/, Mar 13, 2030/) },
    { name: 'more news', open: tab('Latest'), getValue: row(/^S&P 500 /) },
    { name: 'an article', open: press(/^S&P 500 /), getValue: text('Article Topics') },
  ],
];

/** Each call of the page fails once: by turns the service breaks down, or the connection does. */
const failOnce = async (page: Page) => {
  const failed = new Set<string>();
  await page.route(LOADS, route => {
    const request = route.request();
    // The body is part of the key, so two different questions to one address each fail once, and
    // only an exact repeat gets through.
    const call = [request.method(), request.url(), request.postData()].join(' ');
    if (failed.has(call)) return route.continue();
    failed.add(call);
    // The call has just been added, so the first finds a size of 1 and gets status 500, the second
    // finds 2 and loses its connection.
    return failed.size % 2 ? route.fulfill({ status: 500, json: {} }) : route.abort();
  });
};

it('every screen that loads comes by itself after a failed call', async () => {
  await app.call('POST', '/test/reset', { now: MORNING });
  const first = await app.open();
  await signIn(first);
  // The new tabs rely on the stored sign-in, so it must be written before they load the app.
  await untilStored(first, '"isLogged":true');
  // A tab that the page opens is signed in too.
  const openTab = async () => {
    // Listens before the tab opens, or the event could pass unnoticed.
    const opened = first.context().waitForEvent('page');
    await first.evaluate(() => void window.open('about:blank'));
    return opened;
  };

  const walk = async (screens: Screen[], page: Page) => {
    // In place before the app loads, so that its very first matching calls fail too.
    await failOnce(page);
    await page.goto(app.addressOf('/'));
    for (const { name, open, getValue } of screens) {
      await open(page);
      await getValue(page)
        .waitFor({ timeout: 60_000 })
        .catch(() => {
          // Names the screen that got stuck, which a plain timeout among parallel walks would not
          // tell.
          throw new Error(`${name}: its values have not come.`);
        });
    }
  };
  const pages: Page[] = [];
  // One tab at a time, so that each wait receives its own page and not a neighbour's.
  while (pages.length < WALKS.length) pages.push(await openTab());
  await Promise.all(WALKS.map((screens, index) => walk(screens, pages[index])));
});
