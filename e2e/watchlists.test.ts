/*
 * Drives the watchlist screen of the built app in a browser against the local service, and checks
 * the page as well as what the service has stored. Apart from the first test, which registers an
 * account of its own, the tests sign in as the demo account on a device that already remembers a
 * watchlist. Tickers are then added through the search sheet, and rows are counted by polling, as
 * they arrive on their own time. Answers planned with app.answer, and routes that hold or replace
 * traffic, have to be in place before the step that sends the request.
 */
import type { BrowserContextOptions, Page, WebSocketRoute } from 'playwright-core';
import { demo, MORNING, phone, prepareApp, signIn, tablet, until, untilStored } from './harness';
import { button, heading } from './locators';
import { getTracked } from './trackers';
import { readStored, ROWS, showWatchlists, signInWith, WATCHLISTS } from './watchlists';

const app = prepareApp();

const UPDATED = 'Your watchlist has been updated';

const title = (page: Page, name: string) => heading(page, name).last();
/**
 * A row's label starts with its ticker, so the text before the first comma is enough: "ABC, Last
 * Price, 10, 2%" gives "ABC". The order is that of the rows on the page.
 */
const getTickers = (page: Page) =>
  page.$$eval(ROWS, rows => rows.map(row => row.getAttribute('aria-label')!.split(',')[0]));
const untilRows = (page: Page, count: number) =>
  until(async () => (await page.locator(ROWS).count()) === count);

/** The document as the service holds it. */
const getStored = async (id: string, account = demo) => (await readStored(app, id, account)).data;

/**
 * The id comes without its "watchlist-" prefix, which signInWith adds. The title can show before
 * the securities are loaded, so a test that needs rows waits for them with untilRows.
 */
const openWatchlist = async (id: string, label: string, options?: BrowserContextOptions) => {
  const page = await signInWith(app, id, label, options);
  await showWatchlists(page);
  await title(page, label).waitFor();
  return page;
};

/**
 * Returns with the search sheet already open, ready for pick.
 */
const openEmpty = async () => {
  const page = await openWatchlist('empty', 'Empty');
  await button(page, 'Add ticker').click();
  return page;
};

const choice = (page: Page, place: number) => page.getByRole('checkbox').nth(place);
/** Taps a security of the search sheet, and gives its ticker. */
const pick = async (page: Page, place: number) => {
  // A tap toggles, so picking the same place twice takes the security out again.
  await choice(page, place).click();
  return (await choice(page, place).getAttribute('aria-label'))!.split(',')[0];
};
const done = async (page: Page) => {
  await button(page, 'Done').click();
  // Waits until the sheet is gone, so that the next step acts on the screen below it.
  await button(page, 'Done').waitFor({ state: 'detached' });
};

it('a user without watchlists creates one and fills it', async () => {
  const account = { email: 'new@ulmara.example', password: 'abcde1' };
  await app.call('POST', '/authentication/register', { ...account, isTermsAccepted: true });
  const page = await app.open();
  await signIn(page, account);
  await showWatchlists(page);
  await title(page, 'My Watchlists').waitFor();
  expect(await button(page, 'Add tickers').count()).toBe(0);

  await button(page, 'Create watchlist').click();
  await page.getByPlaceholder('Watchlist name').fill('Tech');
  await button(page, 'Confirm').click();
  await page.getByText('No tickers in this watchlist').waitFor();
  await title(page, 'Tech').waitFor();
  for (const name of ['My Watchlists', 'Add tickers', 'Detail view', 'Watchlist Settings']) {
    await button(page, name).waitFor();
  }
  // Comparing the whole list, not just one entry, also fails if the watchlist were created twice.
  expect((await app.requests(WATCHLISTS)).map(({ body }) => body)).toEqual([
    {
      title: 'Tech',
      ULXs: [],
      columnGroups: [],
      isPublic: false,
      tickersListGroups: [
        {
          key: 'custom',
          type: 'tickersList',
          columnKey: '',
          title: 'Tech',
          ULXsOrder: [],
          sectionsOrder: [],
          sections: [{ key: 'unclassified', title: 'Unclassified', ULXs: [] }],
        },
      ],
    },
  ]);
  // The same entry that signInWith lays down for the other tests. Its id is needed below to read
  // the document back.
  const active = JSON.parse((await page.evaluate(() => localStorage.WATCHLISTSACTIVE_ITEM))!);
  expect(active).toEqual({ id: expect.any(String), label: 'Tech' });
  expect(await getTracked(page)).toEqual(
    expect.arrayContaining([
      [
        'Personal Assets Actions',
        {
          action: 'create',
          actionOrigin: 'mobile empty-state',
          assetType: 'watchlist',
          cancelledAtByUser: 'no',
        },
      ],
      ['Screen View', { from: 'WATCHLISTS', to: 'WATCHLISTS', tab: 'Watchlist' }],
    ]),
  );

  await button(page, 'Add ticker').click();
  // Places 2, 1 and 0 are picked in turn, then 1 is tapped again. Places 2 and 0 remain, in the
  // order of picking and not of the sheet, hence picked[0] and picked[2].
  const picked = [await pick(page, 2), await pick(page, 1), await pick(page, 0)];
  await pick(page, 1);
  await done(page);
  await page.getByText(UPDATED).waitFor();
  await untilRows(page, 2);
  expect(await getTickers(page)).toEqual([picked[0], picked[2]]);
  // The securities stand in the flat list, in the order of the group and in its section, and all
  // three have to agree.
  const { ULXs, tickersListGroups } = await getStored(active.id, account);
  expect(ULXs).toHaveLength(2);
  expect(tickersListGroups).toMatchObject([
    { ULXsOrder: ULXs, sections: [{ key: 'unclassified', ULXs }] },
  ]);

  await page.reload();
  await showWatchlists(page);
  await untilRows(page, 2);
});

it('a sheet that is closed before its answer loses nothing, and opens empty again', async () => {
  const page = await openEmpty();
  const path = `${WATCHLISTS}/watchlist-empty`;
  // The delay keeps the save unanswered while the sheet closes.
  await app.answer({ method: 'PUT', path, delay: 800 });
  const first = await pick(page, 0);
  // Leaves a search behind, so that the empty field after reopening proves something.
  await page.getByPlaceholder('Search Tickers').fill('a');
  await done(page);
  await untilRows(page, 1);
  await until(async () => (await getStored('watchlist-empty')).ULXs.length === 1);
  // Counted again once the service holds the security: the late answer must not take the row away.
  await untilRows(page, 1);

  await button(page, 'Add tickers').click();
  expect(await page.getByPlaceholder('Search Tickers').inputValue()).toBe('');
  expect(await choice(page, 0).isChecked()).toBe(true);
  const second = await pick(page, 1);
  await done(page);
  await untilRows(page, 2);
  expect(await getTickers(page)).toEqual([first, second]);
  await until(async () => (await getStored('watchlist-empty')).ULXs.length === 2);
});

it('a failed add loses its mark, and is not reported as a success', async () => {
  const page = await openEmpty();
  await app.answer({ method: 'PUT', path: `${WATCHLISTS}/watchlist-empty`, status: 500 });
  await pick(page, 0);
  // In the sheet: below it nobody would see the toast.
  await page.getByRole('dialog').getByText('Something went wrong').waitFor();
  // The mark goes only when the failure has been dealt with. Looking for the success message
  // before that would prove nothing.
  await until(async () => !(await choice(page, 0).isChecked()));
  await done(page);
  expect(await page.getByText(UPDATED).count()).toBe(0);
  await page.getByText('No tickers in this watchlist').waitFor();
});

it('until the chosen watchlist is there, nothing leads to edits of the one before', async () => {
  const page = await openWatchlist('tech', 'Tech');
  await untilRows(page, 10);
  // The promise's executor runs at once, so letThrough is the real resolver before anything calls
  // it; the empty function only gives it a first value.
  let letThrough = () => {};
  const held = new Promise<void>(resolve => (letThrough = resolve));
  await page.route(`**${WATCHLISTS}/watchlist-followed`, route =>
    held.then(() => route.continue()),
  );
  await button(page, 'My Watchlists').click();
  await app.answer({ method: 'GET', path: `${WATCHLISTS}/watchlist-tech`, delay: 800 });
  await page.getByRole('radio', { name: 'Followed' }).click();
  await title(page, 'Followed').waitFor();
  // "Detail view" has to come last, since it is the one tap that leads somewhere; the two before
  // it must do nothing.
  for (const name of ['Add tickers', 'Watchlist Settings', 'Detail view']) {
    await button(page, name).click();
  }
  // The table changes nothing, and waits.
  await page.getByText('Please wait').last().waitFor();
  letThrough();
  await button(page, /, Last Price, /)
    .first()
    .waitFor();
  // The earlier taps must not be made up for after loading either: no search sheet is open, and
  // the detail view follows directly on the watchlists, with no settings between them.
  expect(await page.getByPlaceholder('Search Tickers').count()).toBe(0);
  const views = (await getTracked(page)).map(([, { to }]: any) => to);
  expect(views.slice(-2)).toEqual(['WATCHLISTS', 'DETAIL_VIEW']);
});

it('a watchlist that cannot be loaded is asked for again by itself', async () => {
  const page = await signInWith(app, 'tech', 'Tech');
  // Planned after signing in, because signInWith itself waits for a request for this watchlist,
  // which would use up the failure. Nothing is tapped between the message and the rows, so the
  // second request is the app's own.
  await app.answer({ method: 'GET', path: `${WATCHLISTS}/watchlist-tech`, status: 500 });
  await showWatchlists(page);
  await page.getByText('Something went wrong.').waitFor();
  await untilRows(page, 10);
});

it('groups stand in their order, and stay collapsed on the service', async () => {
  const page = await openWatchlist('by-group', 'By group');
  // The seed puts 4 securities in Growth, 5 in Value and 3 in Unclassified, with Value collapsed:
  // 4 + 3 = 7 rows. Opening Value and closing Growth leaves 5 + 3 = 8.
  await untilRows(page, 7);
  const headers = page.locator('[data-testid="watchlist"] [aria-expanded]');
  // This is the order of sectionsOrder; the sections themselves are stored with Unclassified
  // first.
  expect(await headers.allInnerTexts()).toEqual(['Value', 'Growth', 'Unclassified']);
  await button(page, 'Value').click();
  await button(page, 'Growth').click();
  await untilRows(page, 8);
  await until(async () => {
    const [{ sections }] = (await getStored('watchlist-by-group')).tickersListGroups;
    const collapsed = sections.filter((section: any) => section.collapsed);
    return collapsed.map(({ key }: any) => key).join() === 'growth';
  });

  const [ticker] = await getTickers(page);
  await page.locator(ROWS).first().click();
  await title(page, ticker).waitFor();
});

it('quotes end after the Watchlist tab has gone out of view', async () => {
  const page = await signInWith(app, 'followed', 'Followed');
  const [ULX] = (await getStored('watchlist-followed')).ULXs;
  // A set and not a flag, since a new socket may open before the old one has closed. Listening
  // starts before the tab is shown, so that no socket is missed.
  const following = new Set<unknown>();
  page.on('websocket', socket => {
    if (socket.url().includes(ULX)) following.add(socket);
    socket.on('close', () => following.delete(socket));
  });
  const untilLive = (isLive: boolean) => until(() => following.size > 0 === isLive);
  await showWatchlists(page);
  await untilLive(true);
  await page.getByRole('tab', { name: 'Transcripts' }).click();
  await untilLive(false);
  // The first match is the tab inside the screen; showWatchlists takes the last.
  await page.getByRole('tab', { name: 'Watchlist' }).first().click();
  await untilLive(true);
});

it('in a large watchlist a quote changes one row, and only rows near the screen are drawn', async () => {
  const page = await signInWith(app, 'large', 'Large');
  const { ULXs } = await getStored('watchlist-large');
  // In place of the service's stream, so that there is no quote but this test's.
  let socket: WebSocketRoute | undefined;
  await page.routeWebSocket(/live-data/, route => {
    // Only the stream that names both the third and the 300th security is the one of this
    // watchlist.
    if (route.url().includes(ULXs[299]) && route.url().includes(ULXs[2])) socket = route;
  });
  // Playwright routes only sockets that are opened after the route was set, so the page has to
  // start over.
  await page.reload();
  await showWatchlists(page);
  await until(async () => !!socket && (await page.locator(ROWS).count()) >= 10);

  const getRows = async () => (await page.locator(ROWS).allInnerTexts()).slice(0, 10);
  const before = await getRows();
  const at = MORNING + 600_000;
  // Fields go by position: the security comes first, and 987.65 is the figure its row must show.
  const quote = [ULXs[2], at, 900, at, 900, at, null, null, null, 987.65, 5, at];
  socket!.send(JSON.stringify([...quote, null, null, null, 70, 'market']));
  await page.locator(ROWS).nth(2).getByText('987.65').waitFor();
  // Gives the places whose text differs, so [2] means that the third row alone has changed.
  const changed = (await getRows()).flatMap((text, place) => (text === before[place] ? [] : place));
  expect(changed).toEqual([2]);

  // Keeps the highest number of rows seen at once while the list scrolls past 290 * 64 = 18,560
  // pixels. The pointer has to be over the list for the wheel to move it.
  let most = 0;
  await page.mouse.move(phone.width / 2, phone.height / 2);
  await until(async () => {
    most = Math.max(most, await page.locator(ROWS).count());
    await page.mouse.wheel(0, 600);
    // No row is lower than 64.
    return page.getByTestId('watchlist').evaluate(list => list.scrollTop > 290 * 64);
  });
  expect(most).toBeLessThan(100);
});

it('on a tablet the banner opens the web app, and stays away once dismissed', async () => {
  const page = await openWatchlist('tech', 'Tech', { viewport: tablet });
  // Waiting starts before the click, or the new page could open unnoticed.
  const opened = page.context().waitForEvent('page');
  await button(page, 'Launch web app').click();
  await (await opened).getByRole('heading', { name: 'Tech' }).waitFor();
  // JSON Web Tokens start with these letters, so no tracked event may carry one.
  expect(JSON.stringify(await getTracked(page))).not.toContain('eyJ');

  await page.bringToFront();
  await button(page, 'Close').click();
  // The dismissal has to be stored before the reload, which would otherwise lose it.
  await untilStored(page, '"closedWebBanner":true');
  await page.reload();
  await showWatchlists(page);
  // Without the rows, a count of zero could just mean that the screen is not drawn yet.
  await untilRows(page, 10);
  expect(await button(page, 'Launch web app').count()).toBe(0);
});
