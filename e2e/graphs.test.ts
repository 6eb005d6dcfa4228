/*
 * Drives the graphs of a security through the picker sheet and compares what was chosen with what
 * the embedded chart asked of the service. A test enters by `openGraphs`, which returns after the
 * first chart's data was requested, so later counts start from one load. `choose` then changes the
 * series or the period, and `getLoads` reads the resulting queries back in order.
 */
import type { Page } from 'playwright-core';
import { prepareApp, signIn, until, untilSheetRests } from './harness';
import { button, sheet } from './locators';
import { getMouse } from './pointers';

const app = prepareApp();

/**
 * Frame locators are strict: with a second iframe on the page, actions on this one throw.
 */
const chart = (page: Page) => page.frameLocator('iframe');
const frameButton = (page: Page, name: string) => page.getByRole('radio', { name });
const getNames = (page: Page, role: 'tab' | 'radio') => sheet(page).getByRole(role).allInnerTexts();

/** The queries of all charts that were loaded for a security. */
const getLoads = async (ULX: string) =>
  (await app.requests('/embedded-chart/data'))
    .map(({ query }) => query)
    .filter(({ i }) => String(i).includes(`;${ULX};`));

/** On a page that has no other tab, or none with a chart so far. */
const openGraphs = async (ULX: string, viewport?: { width: number; height: number }) => {
  const path = `/?link=ulmara://security/${ULX}/graphs`;
  const page = await app.open({ path, ...(viewport && { viewport }) });
  await signIn(page);
  await button(page, 'Price').waitFor();
  // The title alone does not tell that the chart has asked for its data. A choice made too early
  // could replace the first load, and the expected list would not match.
  await until(async () => (await getLoads(ULX)).length > 0);
  return page;
};

const openPicker = async (page: Page, title: string) => {
  await button(page, title).click();
  await untilSheetRests(page);
};

/**
 * `title` is what the opening button reads at the moment, so it changes from call to call. Without
 * `group`, the row has to be in the tab that the sheet opens with.
 */
const choose = async (page: Page, title: string, row: string | RegExp, group?: string) => {
  await openPicker(page, title);
  if (group) await sheet(page).getByRole('tab', { name: group }).click();
  await sheet(page).getByRole('radio', { name: row }).click();
  await sheet(page).waitFor({ state: 'detached' });
};

it('each choice loads one chart, and keeps what the new graph offers too', async () => {
  const page = await openGraphs('eq-usfull');
  // Grows with each choice, so its length is the number of loads to wait for. `toEqual` treats a
  // missing key like an undefined one, so this entry needs no period.
  const expected = [{ i: 'g;eq-usfull;0;preset-standard', frame: '-1 years' }] as object[];
  const expectLoad = async (command: string, style: string, frame: string, period?: string) => {
    expected.push({ i: `${command};eq-usfull;0;${style}`, frame, financialPeriodType: period });
    // With `>=` a surplus load still reaches the comparison below, which then shows it. With `===`
    // it could end in a bare timeout.
    await until(async () => (await getLoads('eq-usfull')).length >= expected.length);
    const loads = await getLoads('eq-usfull');
    expect(
      loads.map(({ i, frame, financialPeriodType }) => ({ i, frame, financialPeriodType })),
    ).toEqual(expected);
  };

  await choose(page, 'Price', 'P / E', 'Valuation');
  await expectLoad('gf.pe', 'line', '-10 years');
  expect(await frameButton(page, '10Y').isChecked()).toBe(true);
  await chart(page)
    .getByText(/^\d+\.\dx$/)
    .first()
    .waitFor();

  await choose(page, 'NTM', 'LTM');
  await expectLoad('gf.peltm', 'line', '-10 years', 'LTM');
  await frameButton(page, '5Y').click();
  await expectLoad('gf.peltm', 'line', '-5 years', 'LTM');
  // The style turns from line to bar, while the 5Y frame and the LTM period carry over from P / E.
  await choose(page, 'P / E', 'Revenue', 'Income Statement');
  await expectLoad('gf.r-ltm', 'bar', '-5 years', 'LTM');
  await choose(page, 'LTM', 'FQ');
  await expectLoad('gf.r-fq', 'bar', '-5 years', 'quarterly');
  await chart(page)
    .getByText(/^\d+\.\d\dB$/)
    .first()
    .waitFor();

  // The quarterly period is kept here as well, but now it is part of the title, and no button of
  // its own is left for it.
  await choose(page, 'Revenue', 'Net Debt', 'Balance Sheet');
  await expectLoad('gf.netdebt-fq', 'bar', '-5 years', 'quarterly');
  await button(page, 'Net Debt - Q').waitFor();
  expect(await button(page, /^F?Q$/).count()).toBe(0);

  // The chart fills what lies between its title and the time frames.
  const [title, box, frames] = await Promise.all(
    [button(page, 'Net Debt - Q'), page.locator('iframe'), frameButton(page, '5Y')].map(
      async part => (await part.boundingBox())!,
    ),
  );
  expect(box.y - title.y).toBeLessThan(60);
  expect(frames.y - box.y - box.height).toBeLessThan(20);
  // No viewport was given, so that of `phone` applies: at a height of 844, the time frames begin
  // within the lowest 84 pixels.
  expect(frames.y).toBeGreaterThan(760);
});

it("the picker offers a fund's graphs, fits a low window and closes in four ways", async () => {
  const page = await openGraphs('et-eulist', { width: 390, height: 500 });
  await openPicker(page, 'Price');
  expect(await getNames(page, 'tab')).toEqual(['Price', 'Valuation']);
  await sheet(page).getByRole('tab', { name: 'Valuation' }).click();
  await sheet(page).getByRole('radio', { name: 'P / E' }).waitFor();
  expect(await getNames(page, 'radio')).toEqual([
    'P / E',
    'EV / EBITDA',
    'Price / Book\nLTM',
    'EV / Sales',
    'Dividend Yield',
  ]);
  await button(page, 'Close').click();

  const title = sheet(page).getByRole('heading', { name: 'Data Series' });
  const swipeDown = async () => {
    const { x, y } = (await title.boundingBox())!;
    // A sheet taller than the window of 500 pixels could push its heading above the upper edge.
    expect(y).toBeGreaterThan(0);
    const mouse = await getMouse(page);
    await mouse.down(x + 10, y + 10);
    // The press is at y + 10 and the last move at y + 260, so the sheet is pulled down by 250
    // pixels in steps.
    for (const distance of [30, 80, 160, 260]) await mouse.move(x + 10, y + distance);
    await mouse.up();
  };
  // The Close button above was the first way, these are the other three. Each round first waits
  // until the sheet of the round before is gone.
  for (const close of [swipeDown, () => page.mouse.click(20, 4), () => page.goBack()]) {
    await sheet(page).waitFor({ state: 'detached' });
    await openPicker(page, 'Price');
    // Not the group that was browsed last.
    expect(await sheet(page).getByRole('radio', { checked: true }).innerText()).toBe('Price');
    await close();
  }
  await sheet(page).waitFor({ state: 'detached' });
  await button(page, 'Price').waitFor();
  // Browsing groups and closing without a choice must not load another chart.
  expect(await getLoads('et-eulist')).toHaveLength(1);
});

it('a graph without points says so, and one that fails keeps its selection', async () => {
  const page = await openGraphs('eq-nocovr');
  await choose(page, 'Price', 'P / E', 'Valuation');
  await chart(page).getByText('No data available').waitFor();

  await app.answer({ method: 'GET', path: '/embedded-chart/index.html', status: 503 });
  // The wait for the Reload button starts along with the choice. Nobody presses that button, and
  // the chart recovers all the same, so it could be gone again once `choose` returns.
  await Promise.all([button(page, 'Reload').waitFor(), choose(page, 'NTM', 'LTM')]);
  await chart(page)
    .getByText(/^\d+\.\dx$/)
    .first()
    .waitFor();
  await button(page, 'LTM').waitFor();
});
