/*
 * Tests the detail view's table in a browser against a test service whose clock, quotes and
 * answers the tests control. Most tests go through `openTable`, which resets the service, opens
 * the app with a stored watchlist and waits for its table; they then read whole columns by key.
 * Quotes go in through `send`, and the page follows them in its own time, so checks on live values
 * poll with `until` or `untilFirst`. Key requests can be held back or made to fail on their way,
 * to show what the table displays meanwhile.
 */
import type { BrowserContextOptions, Page, Route } from 'playwright-core';
import {
  button,
  cellsOf,
  closeSettings,
  done,
  getOffsets,
  leaveTable,
  LIVE_COLUMNS,
  openSelection,
  openSettings,
  quote,
  rememberWatchlist,
  showTable,
  showWatchlist,
  watchCells,
  WEEKEND,
} from './detailView';
import { ALL_COLUMNS } from './detailViewAllColumns';
import { leave, prepareApp, signIn, until } from './harness';
import { getFinger } from './pointers';

const app = prepareApp();

const KEYS = '/api/v3/data/keys';

/**
 * Keeps the order of the keys asked for, not that of `LIVE_COLUMNS`. A key that is not among them
 * yields undefined instead of an error.
 */
const columns = (...keys: string[]) =>
  keys.map(key => LIVE_COLUMNS.find(column => column.key === key));

/**
 * The reset comes first, so that the app meets the service already at the weekend's time. `stored`
 * is spread last and therefore wins over one in `options`.
 */
const openApp = async (id: string, choices?: object, options?: BrowserContextOptions) => {
  await app.call('POST', '/test/reset', { now: WEEKEND });
  return app.open({ ...options, stored: rememberWatchlist(`watchlist-${id}`, id, choices) });
};

const openTable = async (...args: Parameters<typeof openApp>) => {
  const page = await openApp(...args);
  await showWatchlist(page);
  await showTable(page);
  return page;
};

const read = (page: Page, key: string) => cellsOf(page, key).allTextContents();
/**
 * A column without cells reads as an empty text, so the poll goes on instead of failing while the
 * table is still being drawn.
 */
const untilFirst = (page: Page, key: string, text: RegExp) =>
  until(async () => text.test((await read(page, key))[0] ?? ''));
const skeletons = (page: Page, key: string) =>
  page.getByTestId(`column-${key}`).getByTestId('cell-loading');
const send = (...quotes: unknown[]) => app.call('POST', '/test/quotes', quotes);

/** Keeps the answers to keys requests back until the returned function is called. */
const holdKeys = async (page: Page) => {
  // A promise runs its executor at once, so `release` is already the real resolver when it is
  // returned. After the release, later requests pass without delay, because the promise stays
  // resolved.
  let release = () => {};
  const released = new Promise<void>(resolve => (release = resolve));
  await page.route(`**${KEYS}`, route => released.then(() => route.continue()));
  return release;
};

/** Waits for the lists to agree, and checks that every stack stands exactly under its header. */
const expectInLine = async (page: Page, offset: number, lists: number) => {
  // Compares as text: for offset 180 and three lists both sides must read "180,180,180". This
  // checks the number of lists along with their positions.
  await until(async () => `${await getOffsets(page)}` === `${Array(lists).fill(offset)}`);
  const misplaced = await page.$$eval('[data-testid^="column-"]', stacks =>
    stacks.flatMap(stack => {
      const key = stack.getAttribute('data-testid')!.slice('column-'.length);
      const own = stack.getBoundingClientRect();
      const header = document
        .querySelector(`[data-testid="header-${key}"]`)!
        .getBoundingClientRect();
      // The ticker column must also stand at 0, since it stays in place while the others move
      // sideways.
      return own.x === header.x && own.width === header.width && (key !== 'ticker' || own.x === 0)
        ? []
        : [key];
    }),
  );
  expect(misplaced).toEqual([]);
};

it('shows each kind of security in its own format, and opens it', async () => {
  const page = await openTable('mixed');
  expect(await page.locator('[data-testid^="header-"]').allTextContents()).toEqual([
    'Ticker',
    'Next Earnings (Date)',
    'Last Price',
    '1-Day %',
    'Total Return (3M)',
    'Tot. Return %, Annual (10Y)',
    'EV/Sales (NTM)',
    'P/E (NTM)',
  ]);
  // Seven columns besides the ticker move sideways: six of 90 and one of 110 make 650.
  expect(await page.getByTestId('sideways-header').evaluate(list => list.scrollWidth)).toBe(650);
  await page.getByText('No tickers in this group').last().waitFor();
  expect((await read(page, 'nextReportDate')).slice(0, 3)).toEqual([
    expect.stringMatching(/^\w{3} \d\d, 2030$/),
    expect.stringMatching(/2030$/),
    '-',
  ]);
  await button(page, /^EURUSD, Last Price, \d\.\d{4}$/).waitFor();
  await button(page, /^US10Y, Last Price, \d\.\d{3}%$/).waitFor();
  await button(page, /^SPX, Last Price, [\d,]+\.\d\d$/).waitFor();

  await button(page, 'USFL').focus();
  // Tab goes from one ticker to the next, without a stop at the price button in the same row.
  await page.keyboard.press('Tab');
  expect(await page.locator(':focus').textContent()).toBe('WAL');

  await button(page, /^WAL, Last Price/).click();
  await page
    .getByText('Walisto Data AG', { exact: true })
    .locator('visible=true')
    .first()
    .waitFor();
  await page.getByRole('tab', { name: 'Watchlist', exact: true }).waitFor({ state: 'hidden' });
});

it('writes all columns of the catalogue legibly for each kind of security', async () => {
  // After the close, when both extended hours have their prices.
  await app.call('POST', '/test/reset', { now: Date.parse('2030-03-13T21:30:00Z') });
  const page = await app.open({
    stored: rememberWatchlist('watchlist-mixed', 'Mixed', { columns: ALL_COLUMNS }),
  });
  await showWatchlist(page);
  await showTable(page);
  const stacks = await page.$$eval('[data-testid^="column-"]', found =>
    found.map(stack => Array.from(stack.children, cell => cell.textContent ?? '')),
  );
  // Ten securities, each with the ticker and 208 columns of the catalogue, make 2,090 cells.
  // Without this count, a column that drew too few cells could pass the check of formats below.
  expect(stacks.flat()).toHaveLength(10 * (1 + 208));

  const shapes: Record<string, RegExp> = {
    'string/default': /^(?!undefined|null|NaN)[A-Za-z]/,
    'report/date': /^\w{3} \d\d, 2030$/,
  };
  // Takes "$1,234.5M", "+0.52%" or "−3x". The minus is the typographic one, so a number with a
  // plain hyphen is reported, as is a lone "-" in the first row.
  const NUMBER = /^\$?[+−]?[\d,]+(\.\d+)?(%|x|M|bp)?$/;
  const odd = ALL_COLUMNS.flatMap(({ key, cellFormat }, position) =>
    stacks[position + 1]
      // The first security has a value for every column.
      .filter((text, row) => row === 0 || text !== '-')
      .filter(text => !(shapes[cellFormat] ?? NUMBER).test(text))
      .map(text => `${key}: ${text}`),
  );
  expect(odd).toEqual([]);
});

it('draws only the rows near the screen, and of a quote only the cells whose text changes', async () => {
  const page = await openTable('large', { columns: LIVE_COLUMNS });
  await send(quote('eq-usfull', 90, 5));
  await untilFirst(page, 'volume', /^5$/);
  // This one comes after all that the service sends to a new socket.
  await send(quote('eq-usfull', 90, 1_000_000));
  await untilFirst(page, 'volume', /^1,000,000$/);
  const getChanged = await watchCells(page);
  // The price is another, but reads the same.
  await send(quote('eq-usfull', 90.0000000001, 1_000_001));
  await untilFirst(page, 'volume', /^1,000,001$/);
  expect(await getChanged()).toEqual(['volume']);

  const getMoved = await watchCells(page);
  await send(quote('eq-usfull', 80, 2_000_000));
  await untilFirst(page, 'volume', /^2,000,000$/);
  // From 90 to 80 the price moves enough for each live column to read differently. Together with
  // the check before, this shows that cells are rewritten by their text, not by the arrival of a
  // quote.
  expect(await getMoved()).toEqual(LIVE_COLUMNS.map(({ key }) => key).sort());

  const list = page.getByTestId('detail-view-sections');
  const box = (await list.boundingBox())!;
  // Asks the browser what is really drawn at a point, so a row that exists but stands elsewhere
  // does not count. Where there is no button, the label is empty.
  const labelAt = (x: number, y: number) =>
    page.evaluate(
      point =>
        document
          .elementFromPoint(point.x, point.y)
          ?.closest('[role="button"]')
          ?.getAttribute('aria-label') ?? '',
      { x, y },
    );
  for (const [top, title] of [
    [2000, 'Unclassified'],
    [3800, 'Unclassified'],
    [4100, 'Second hundred'],
    [20000, 'Third hundred'],
    [0, 'Unclassified'],
  ] as const) {
    await list.evaluate((element, y) => (element.scrollTop = y), top);
    for (const y of [box.y + 50, box.y + box.height - 5]) {
      // 40 lies in the ticker column and 130 in the price column, so the two labels must name the
      // same security. While nothing is drawn both are empty, and an empty text does not start
      // with ", Last Price, ", so the poll goes on.
      await until(async () =>
        (await labelAt(130, y)).startsWith(`${await labelAt(40, y)}, Last Price, `),
      );
    }
    expect(await labelAt(200, box.y + 10)).toBe(title);
    // The section titled "Unclassified" alone has 100 rows; fewer ticker cells than that in the
    // whole document mean that distant rows are not drawn.
    expect(await cellsOf(page, 'ticker').count()).toBeLessThan(100);
  }

  // The next header has pushed the pinned one out by 20.
  await list.evaluate(element => (element.scrollTop = 100 * 40 + 20));
  expect((await page.getByTestId('section-header-unclassified').boundingBox())!.y).toBe(box.y - 20);
});

it('sorts within each section, follows the quotes and asks for nothing anew', async () => {
  const page = await openTable('by-group', { columns: columns('lastPrice') });
  const stored = await read(page, 'ticker');
  const asked = (await app.requests(KEYS)).length;
  // The group has sections of 5, 4 and the remaining rows. Sorting must not carry a ticker across
  // these borders, so the expected order is built from each slice by itself, on copies that leave
  // `stored` as it was.
  const sections = [stored.slice(0, 5), stored.slice(5, 9), stored.slice(9)];

  await button(page, 'Ticker, not sorted').click();
  await button(page, 'Ticker, sorted ascending').waitFor();
  expect(await read(page, 'ticker')).toEqual(sections.flatMap(tickers => [...tickers].sort()));
  await button(page, 'Ticker, sorted ascending').click();
  await button(page, 'Ticker, sorted descending').waitFor();
  expect(await read(page, 'ticker')).toEqual(
    sections.flatMap(tickers => [...tickers].sort().reverse()),
  );
  await button(page, 'Ticker, sorted descending').click();
  await button(page, 'Ticker, not sorted').waitFor();
  expect(await read(page, 'ticker')).toEqual(stored);

  await button(page, 'Last Price, not sorted').click();
  // The first section has another listing of the same ticker.
  for (const [price, place] of [
    [0.5, 5],
    [900_000, 8],
  ]) {
    await send(quote('eq-usfull', price));
    await until(async () => (await read(page, 'ticker')).lastIndexOf('USFL') === place);
  }
  expect((await read(page, 'lastPrice'))[8]).toBe('900,000.00');
  // As many key requests as before the first tap: sorting works on the values already there.
  expect(await app.requests(KEYS)).toHaveLength(asked);
});

it('scrolls header and sections sideways as one, by wheel, finger and Tab key', async () => {
  const page = await openTable('by-group', undefined, { hasTouch: true });
  // With this section collapsed, three lists remain to be scrolled. When it opens again, it must
  // take over their offset of 180 instead of starting at 0.
  await button(page, 'Growth').click();
  await cellsOf(page, 'lastPrice').first().hover();
  await page.mouse.wheel(180, 0);
  await expectInLine(page, 180, 3);
  await button(page, 'Growth').click();
  await expectInLine(page, 180, 4);
  expect((await button(page, 'Growth').boundingBox())!.x).toBe(0);

  await page.getByTestId('sideways-header').hover();
  await page.mouse.wheel(-100, 0);
  await expectInLine(page, 80, 4);

  const finger = await getFinger(page);
  const drag = async (id: string, by: number) => {
    const y = (await page.getByTestId(`sideways-${id}`).boundingBox())!.y + 20;
    // A drag to the left starts far right to have room: 385 − 380 = 5. The ten small moves make it
    // a drag, not a jump.
    const start = by > 0 ? 100 : 385;
    await finger.down(start, y);
    for (let step = 1; step <= 10; step++) await finger.move(start + (by * step) / 10, y);
    await finger.up();
  };
  // Only 80 are left to go back, so a drag by 250 ends at 0. The one by −380 likewise stops at the
  // other end, 350.
  await drag('header', 250);
  await expectInLine(page, 0, 4);
  await drag('growth', -380);
  await expectInLine(page, 350, 4);

  // The browser brings what has the focus into view, without any touch.
  await until(async () => {
    await page.getByTestId('header-ticker').focus();
    await page.keyboard.press('Tab');
    return (await getOffsets(page)).every(offset => offset === 0);
  });
  await page.getByTestId('sideways-header').hover();
  await page.mouse.wheel(180, 0);
  await expectInLine(page, 180, 4);
  await leaveTable(page);
  await showTable(page);
  await expectInLine(page, 0, 4);
});

it('keeps old values under their own headers when the columns change', async () => {
  const page = await openTable('tech');
  const ratios = await read(page, 'pe');
  await cellsOf(page, 'lastPrice').first().hover();
  await page.mouse.wheel(400, 0);
  await expectInLine(page, 350, 2);

  await openSelection(page);
  for (const name of ['Next Earnings (Date)', 'Last Price', '1-Day %'])
    await button(page, `Remove ${name}`).click();
  await button(page, 'Add').click();
  await page.getByRole('checkbox', { name: 'Market Capitalization', exact: true }).click();
  await done(page);
  // Set up before the selection is left, so that the request for the new column cannot slip
  // through before the hold is in place.
  const release = await holdKeys(page);
  await leave(page, 'Current Selection');
  await closeSettings(page);

  // Three of seven columns went and one came, which leaves five with a width of 4 × 90 + 110 =
  // 470. Of these 300 are visible, so the old offset of 350 must shrink to the new limit of 170.
  await expectInLine(page, 4 * 90 + 110 - 300, 2);
  expect(await read(page, 'pe')).toEqual(ratios);
  expect(await skeletons(page, 'mkt').count()).toBe(10);
  release();
  await untilFirst(page, 'mkt', /^\$[\d,]+\.\dM$/);
  expect(await read(page, 'pe')).toEqual(ratios);
});

const chooseEuros = async (page: Page) => {
  await button(page, /^Currency/).click();
  await page
    .getByRole('radio', { name: /EUR|^Euro/ })
    .first()
    .click();
  await done(page);
};

it('never shows dollars behind a euro sign, and streams nothing behind the settings', async () => {
  const page = await openTable('tech', { columns: columns('lastPrice', 'mkt') });
  const prices = await read(page, 'lastPrice');
  const dollars = Number((await read(page, 'mkt'))[0].replace(/[$,M]/g, ''));
  await openSettings(page);
  // Polls because the connections do not end at the very moment the settings open; each one must
  // have its closing time.
  await until(async () =>
    (await app.requests('/v2/live-data')).every(({ closedAt }: any) => closedAt),
  );
  const asked = (await app.requests(KEYS)).length;
  await page.getByText('Bill.', { exact: true }).click();
  await chooseEuros(page);
  // Two choices made, and still no request. The keys are asked for on closing the settings, which
  // is why the hold set next is early enough.
  expect(await app.requests(KEYS)).toHaveLength(asked);

  const release = await holdKeys(page);
  await closeSettings(page);
  // Amounts in dollars give way to placeholders at once, while the last prices, which the chosen
  // currency does not alter, stay readable.
  expect(await skeletons(page, 'mkt').count()).toBe(10);
  expect(await read(page, 'lastPrice')).toEqual(prices);
  release();
  await untilFirst(page, 'mkt', /^€[\d,]+\.\d\dB$/);
  // Billions become millions here, the unit in which `dollars` was read: "€1.85B" gives 1,850. A
  // ratio at least one percent away from 1 shows that the amount was converted and not just given
  // another sign.
  const euros = Number((await read(page, 'mkt'))[0].replace(/[€,B]/g, '')) * 1000;
  expect(Math.abs(euros / dollars - 1)).toBeGreaterThan(0.01);
  expect(await read(page, 'lastPrice')).toEqual(prices);
});

it('outlasts a failing service and a column that is no longer known', async () => {
  const gone = { ...LIVE_COLUMNS[0], key: 'gone', label: 'Gone' };
  const page = await openApp('mixed', { columns: [gone, ...columns('lastPrice')] });
  await showWatchlist(page);
  // A variable on purpose: the route looks it up at each request, so a later assignment changes
  // the service's behaviour without a new route. At first only requests for a single key fail.
  let isFailing = (route: Route) => route.request().postDataJSON().keys.length === 1;
  await page.route(`**${KEYS}`, route =>
    isFailing(route) ? route.fulfill({ status: 503, json: {} }) : route.continue(),
  );
  await showTable(page);
  // Two decimals while those requests fail; the four that belong to this currency pair come at the
  // end, after the recovery.
  await button(page, /^EURUSD, Last Price, \d\.\d\d$/).waitFor();
  expect(await read(page, 'gone')).toEqual(Array(10).fill('-'));
  const toast = page.getByText('Something went wrong');
  expect(await toast.count()).toBe(0);
  const [price] = await read(page, 'lastPrice');

  await openSettings(page);
  await chooseEuros(page);
  isFailing = () => true;
  // Both start together, because a toast that hides by itself could be gone before a later wait
  // began.
  await Promise.all([toast.waitFor(), closeSettings(page)]);
  expect((await read(page, 'lastPrice'))[0]).toBe(price);
  await toast.waitFor({ state: 'hidden' });

  isFailing = () => false;
  // By itself, at one of the next tries.
  await button(page, /^EURUSD, Last Price, \d\.\d{4}$/).waitFor({ timeout: 60_000 });
  await send(quote('eq-usfull', 12.34));
  await untilFirst(page, 'lastPrice', /^12\.34$/);
  expect(await toast.count()).toBe(0);
});

it('offers to add a ticker to an empty watchlist, and then shows the table', async () => {
  // `openTable` would not do here, since an empty watchlist shows an offer instead of a table.
  const page = await openApp('empty');
  await signIn(page);
  await page.getByRole('tab', { name: 'Watchlist', exact: true }).click();
  await page.getByText('No tickers in this watchlist').waitFor();
  await button(page, 'Detail view').click();
  await button(page, 'Detail View Settings').waitFor();
  await button(page, 'Add ticker').click();
  await page.getByRole('dialog').getByRole('checkbox').first().click();
  await button(page, 'Done').click();
  await untilFirst(page, 'lastPrice', /\d/);
  expect(await cellsOf(page, 'ticker').count()).toBe(1);
});
