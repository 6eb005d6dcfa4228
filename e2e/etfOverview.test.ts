/*
 * Tests the overview of an ETF in a browser, from its filled tables to live quotes and the way to
 * one of its holdings. `openETF` resets the service to a fixed night, opens the fund by link and
 * waits for a holding's name, so that the tests start with loaded tables. `pushQuote` then feeds
 * prices to the service, and the tests poll the tables until these arrive.
 */
import { prepareApp, signIn, until } from './harness';
import { heading } from './locators';
import { createQuote, getTitles, NIGHT, readTable, RETURNS, table } from './overviewTables';

const app = prepareApp();

const pushQuote = (ULX: string, price: number, time: number) =>
  app.call('POST', '/test/quotes', [createQuote(ULX, price, time)]);

const openETF = async (width = 390) => {
  await app.call('POST', '/test/reset', { now: NIGHT });
  const page = await app.open({
    path: '/?link=ulmara://security/et-uslive',
    timezoneId: 'America/New_York',
    viewport: { width, height: 844 },
  });
  await signIn(page);
  await page.getByText('TALWICK PRIVATE HOLDINGS').waitFor();
  return page;
};

it('an ETF shows its tables filled, and no figure is cut off on a narrow phone', async () => {
  const page = await openETF(320);
  const titles = await getTitles(page);
  expect(titles).toEqual([
    'Price',
    'Key Data',
    '52-Week Range',
    'Dividends',
    RETURNS,
    'Fund Flows',
    'Fund Profile',
    'Classification',
    'Fees & Expenses',
    'Top 10 Holdings by Weight',
    'ETF Information',
  ]);
  // A cell that still shimmered would have no text.
  const counts = await Promise.all(titles.map(async name => (await readTable(page, name)).length));
  // Counts cells, in the order of the titles: ten holdings with three cells each make the 30.
  expect(counts).toEqual([0, 16, 13, 8, 15, 10, 12, 12, 8, 30, 6]);
  expect(await readTable(page, RETURNS)).not.toContain('-');
  expect((await readTable(page, 'Fund Flows')).join('|')).toMatch(
    /^Total Assets \(AUM\)\|\$[\d,]+\.\d\dM\|1 Week\|-?\$[\d.]+[MB]\|1 Month\|.*\|3 Months\|/,
  );
  expect((await readTable(page, 'ETF Information'))[1]).toMatch(/^(Yes|No)$/);
  const cutOff = await table(page, 'Key Data')
    .locator('..')
    .locator('[dir=auto]')
    .evaluateAll(texts =>
      texts.filter(text => text.scrollWidth > text.clientWidth).map(text => text.textContent),
    );
  // Labels may be shortened, but a text that begins like a figure, such as "-$1.2M", must fit.
  expect(cutOff.filter(text => /^-?\$?\d/.test(text ?? ''))).toEqual([]);
});

it('a new high shows its day, also in New York when it is dated midnight UTC', async () => {
  const page = await openETF();
  // Sends the quote again at each try, so one that comes before the page listens does no harm. At
  // 0.00% the price is itself the high. Midnight UTC is still the evening of March 13 in New York,
  // yet the 14th must be shown.
  await until(async () => {
    await pushQuote('et-uslive', 9000, Date.parse('2030-03-14T00:00:00Z'));
    return (await readTable(page, '52-Week Range'))[8] === '0.00%';
  });
  expect((await readTable(page, '52-Week Range')).slice(-2)).toEqual([
    '52W High Date',
    'Mar 14 2030',
  ]);
});

it('a holding that the service knows opens live, in place of the ETF', async () => {
  const page = await openETF();
  const holdings = table(page, 'Top 10 Holdings by Weight').getByRole('button');
  expect(await holdings.count()).toBe(10);
  await page.getByRole('button', { name: /^TPH [\d.]+ ?% TALWICK PRIVATE HOLDINGS$/ }).click();
  // Had the first tap led anywhere, this row would be gone.
  await holdings.first().click();
  await heading(page, 'USFL').waitFor();
  // The closed page leaves late, and must not take the new one's subscription with it.
  await page.getByText('ETF Information').waitFor({ state: 'detached' });

  const readMarketCap = async () => (await readTable(page, 'Key Data'))[1];
  await until(async () => /\dB$/.test(await readMarketCap()));
  const before = await readMarketCap();
  // A changed market cap proves that quotes still reach the new page after the ETF's has gone.
  await until(async () => {
    await pushQuote('eq-usfull', 9000, NIGHT);
    return (await readMarketCap()) !== before;
  });

  // One step back leads to the markets, so the holding took the ETF's place in the history.
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await heading(page, "Today's Markets").waitFor();
  expect(await page.getByText('ETF Information').count()).toBe(0);
});
