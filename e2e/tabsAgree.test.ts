/*
 * Opens one share and checks that its tabs agree with each other: sales and the earnings multiple
 * from the tables are held against the Estimates row and the last points of the charts, and the
 * price targets against their own chart. The chart values come from the network answer, which
 * getChartEnds catches while the action passed to it runs. The two graph steps depend on their
 * order, as the second finds its button under the name that the first has chosen.
 */
import type { Page, Response } from 'playwright-core';
import { prepareApp, signIn, untilSheetRests } from './harness';
import { button, sheet } from './locators';
import { readTable, table } from './overviewTables';

const app = prepareApp();

/** 11 March 2026, 20:30 in New York: nothing trades. */
const EVENING = Date.parse('2026-03-12T00:30:00Z');

const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

/** The last value of each series in the chart with this command, which `act` loads. */
const getChartEnds = async (page: Page, command: string, act: () => Promise<void>) => {
  const isChart = (response: Response) => {
    const { pathname, searchParams } = new URL(response.url());
    // The semicolon ends the command, so a longer one with the same beginning does not match. One
    // fitting "i" parameter among several is enough.
    const hasCommand = searchParams.getAll('i').some(item => item.startsWith(`${command};`));
    return pathname === '/embedded-chart/data' && hasCommand;
  };
  // The wait is set up before act starts, or a quick answer could be missed.
  const [answer] = await Promise.all([page.waitForResponse(isChart, { timeout: 90_000 }), act()]);
  const { series }: { series: { points: [number, number][] }[] } = await answer.json();
  return series.map(({ points }) => points.at(-1)![1]);
};

const chooseGraph = async (page: Page, shown: string, group: string, name: string) => {
  await button(page, shown).click();
  await untilSheetRests(page);
  await sheet(page).getByRole('tab', { name: group }).click();
  await sheet(page).getByRole('radio', { name }).click();
  await sheet(page).waitFor({ state: 'detached' });
};

it("a share's tabs tell the same sales, multiple and price targets", async () => {
  await app.call('POST', '/test/reset', { now: EVENING });
  const page = await app.open({
    path: '/?link=ulmara://security/eq-usfull',
    timezoneId: 'America/New_York',
    now: EVENING,
  });
  await signIn(page);
  await page.getByText('show more').waitFor();
  const readRow = async (title: string, label: string) => {
    const texts = await readTable(page, title);
    // The values follow their label in the flat list of texts. A label that is not found gives -1,
    // and so the whole list from its start.
    return texts.slice(texts.indexOf(label) + 1);
  };
  const [sales] = await readRow('Key Financials & Growth', 'Sales');
  const [, multiple] = await readRow('Valuation Metrics', 'Price / Earnings');

  await openTab(page, 'Estimates');
  const salesRow = page.getByRole('row').filter({ hasText: 'Sales, Adj.' }).first();
  const [, reportedSales] = (await salesRow.innerText()).split('\n');

  // The first series is skipped; the other three have to end at the low, average and high targets,
  // in this order.
  const [, ...targets] = await getChartEnds(page, 'gf.estpt_low', () =>
    openTab(page, 'Price Target'),
  );
  await table(page, 'Average Price Target').getByTestId('bubble').waitFor();
  const [low, , average, high] = await readTable(page, 'Average Price Target');
  expect(targets.map(target => target.toFixed(2))).toEqual([low, average, high]);

  await openTab(page, 'Graphs');
  const [lastMultiple] = await getChartEnds(page, 'gf.pe', () =>
    chooseGraph(page, 'Price', 'Valuation', 'P / E'),
  );
  expect(`${lastMultiple.toFixed(1)}x`).toBe(multiple);

  const [lastSales] = await getChartEnds(page, 'gf.r-ltm', () =>
    chooseGraph(page, 'P / E', 'Income Statement', 'Revenue'),
  );
  // The chart counts in millions: a last value of 12340 becomes "12.34B" for the first table and
  // "12.3B" for the Estimates row.
  const inBillions = (decimals: number) => `${(lastSales / 1000).toFixed(decimals)}B`;
  expect([sales, reportedSales]).toEqual([inBillions(2), inBillions(1)]);
});
