/*
 * Checks the tables of a security's overview: which ones an equity or a fund has, how many texts
 * they hold, whether they follow a quote, and whether they keep their height while values arrive.
 * The tests reset the server to a fixed night and come in through a deep link. A table is read as
 * one flat list of texts, so cells are found by their position. The "show more" button serves as
 * the sign that the values have come.
 */
import type { Page } from 'playwright-core';
import { prepareApp, signIn, until } from './harness';
import { heading } from './locators';
import { createQuote, getTitles, NIGHT, readTable, RETURNS, table } from './overviewTables';

const app = prepareApp();

const KEYS = '/api/v3/data/keys';

/**
 * The counts stand in the order of the titles, so a number in an expected list belongs to the
 * title at the same place.
 */
const countTexts = async (page: Page) =>
  Promise.all((await getTitles(page)).map(async title => (await readTable(page, title)).length));

const openSecurity = async (ULX: string) => {
  await app.call('POST', '/test/reset', { now: NIGHT });
  const page = await app.open({ path: `/?link=ulmara://security/${ULX}` });
  await signIn(page);
  await page.getByText('show more').waitFor();
  return page;
};

it('an equity shows its tables in its own currency, and follows a quote until it is closed', async () => {
  const page = await openSecurity('eq-second');
  expect(await getTitles(page)).toEqual([
    'Price',
    'Key Data',
    '52-Week Range',
    'Dividends',
    RETURNS,
    'Valuation Metrics',
    'Company Profile',
    'Key Financials & Growth',
    'Capital Structure',
    'Upcoming Earnings',
  ]);
  expect(await countTexts(page)).toEqual([0, 20, 13, 8, 15, 16, 14, 20, 12, 8]);
  const asked = (await app.requests(KEYS))
    .map(({ body }) => body)
    .filter(({ ids }) => ids[0].id === 'eq-second');
  // Requests without a currency add nothing to the list, so this says that exactly one named a
  // currency, and that it was CAD.
  expect(asked.flatMap(({ currency }) => currency ?? [])).toEqual(['CAD']);

  const description = page.getByText(/ works in semiconductors/);
  const getHeight = async () => (await description.boundingBox())!.height;
  // Folded, the description takes eight lines of 16 pixels, 128 in all; unfolded it must exceed
  // 320.
  expect(await getHeight()).toBe(8 * 16);
  await page.getByText('show more').click();
  await page.getByText('show less').waitFor();
  expect(await getHeight()).toBeGreaterThan(20 * 16);

  // One cell from each of three tables, all of which depend on the price.
  const readLiveCells = async () => [
    (await readTable(page, 'Key Data'))[1],
    (await readTable(page, 'Valuation Metrics'))[6],
    (await readTable(page, 'Capital Structure'))[11],
  ];
  const before = await readLiveCells();
  // The quote is sent again in each round, so one that comes before the app listens does no harm.
  // All three cells must have changed in the same reading.
  await until(async () => {
    await app.call('POST', '/test/quotes', [createQuote('eq-second', 9000, NIGHT)]);
    return (await readLiveCells()).every((text, index) => text !== before[index]);
  });

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await until(async () => {
    const sockets = await app.call('GET', '/test/requests?path=/v2/live-data');
    // A socket may stay open for other securities, as long as it no longer asks for this one.
    return sockets.every(
      ({ query, closedAt }: any) => closedAt || !query.tickers.includes('eq-second'),
    );
  });
});

it.each([
  ['eq-usfull', 320],
  ['mf-bondfd', 1024],
])(
  'no table of %s changes its height at a width of %d when its values come',
  async (ULX, width) => {
    await app.call('POST', '/test/reset', { now: NIGHT });
    const page = await app.open({
      path: `/?link=ulmara://security/${ULX}`,
      viewport: { width, height: 844 },
    });
    let answer = () => {};
    const mayAnswer = new Promise<void>(resolve => (answer = resolve));
    await page.route(`**${KEYS}`, async route => {
      // Holds back just the requests that name a currency. The others go through, so the tables
      // can be laid out without these values.
      if (route.request().postDataJSON().currency) await mayAnswer;
      await route.continue();
    });
    await signIn(page);
    await heading(page, 'Key Data').waitFor();
    // The return bars need more room than their indicator, and the last table may grow.
    const titles = (await getTitles(page)).slice(0, -1).filter(title => title !== RETURNS);
    const getHeights = () =>
      Promise.all(
        titles.map(async title => Math.round((await table(page, title).boundingBox())!.height)),
      );
    // Must be measured before the answer is let go, or both readings would be of the filled
    // tables.
    const before = await getHeights();
    answer();
    await page.getByText('show more').waitFor();
    expect(await getHeights()).toEqual(before);
  },
);

it('a narrow phone shows the next report with its status', async () => {
  const page = await openSecurity('eq-usfull');
  await page.setViewportSize({ width: 320, height: 844 });
  // Measures how much of the text its box hides. Lines are 14 pixels high, so an excess of 6
  // pixels rounds to no line and one of 7 to a whole line.
  const report = await page.getByText(/day, .* \((Estimated|Confirmed)\)$/).evaluate(text => ({
    hiddenWidth: text.scrollWidth - text.clientWidth,
    hiddenLines: Math.round((text.scrollHeight - text.clientHeight) / 14),
  }));
  expect(report).toEqual({ hiddenWidth: 0, hiddenLines: 0 });
});

it.each([
  [
    'mf-bondfd',
    ['Average Debt Ratings', 'Average Coupon', 'Average YTM', 'Effective Maturity (yrs)'],
  ],
  [
    'mf-equity',
    [
      'Avg Market Cap Size',
      'Price / Earnings',
      'Price / Book',
      'Price / Sales',
      'Price / Cash',
      'EBIT / Interest Expense',
      'EPS 5Y CAGR',
      'Sales 5Y CAGR',
      'ROA 3Y Avg',
      'ROE 3Y Avg',
    ],
  ],
])('the fund %s shows its tables, and of its portfolio what it has', async (ULX, labels) => {
  const page = await openSecurity(ULX);
  expect(await getTitles(page)).toEqual([
    'Price',
    'Key Data',
    '52-Week Range',
    RETURNS,
    'Fund Profile',
    'Classification',
    'Fees & Expenses',
    'Portfolio Characteristic',
  ]);
  // The last table has a label and a value for the focus, then two texts for each further label:
  // 10 for the bond fund with its 4, and 22 for the equity fund with its 10.
  expect(await countTexts(page)).toEqual([0, 14, 13, 15, 14, 14, 10, 2 + 2 * labels.length]);
  expect(await readTable(page, RETURNS)).not.toContain('-');
  const portfolio = await readTable(page, 'Portfolio Characteristic');
  // Labels stand at the even places and values at the odd ones, so this keeps the labels.
  expect(portfolio.filter((_, index) => index % 2 === 0)).toEqual(['Asset / Geo Focus', ...labels]);
});
