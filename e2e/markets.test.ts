/*
 * Checks the markets tab: its rows, the embedded chart above them and the offer of notifications.
 * Most tests give the service a fixed time, sign in and then watch either the screen or the
 * requests that the service has noted. The time decides whether prices move: `EVENING` holds them
 * still for comparisons, `MORNING` lets them change. The chart is a frame of its own, so its
 * address, its clock and its failures are handled apart from the page's.
 */
import type { Page } from 'playwright-core';
import { MORNING, prepareApp, shiftDate, signIn, until, untilStored } from './harness';
import { isHydration } from './hydration';

const app = prepareApp();

const KEYS = '/api/v3/data/keys';

/** Half past eight in the evening in New York, when no index moves. */
const EVENING = Date.parse('2030-03-13T00:30:00Z');

/**
 * Finds the name between two commas of the button's label. It goes into the pattern unescaped, so
 * it must not hold characters with a meaning in regular expressions.
 */
const row = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`, ${name}, `) }).first();

const openMarkets = async (now: number, options?: Parameters<typeof app.open>[0]) => {
  // The time goes to the service alone: the device keeps its own clock unless `options` holds a
  // `now`. The reset comes before the app opens, so that it cannot wipe requests of this page.
  await app.call('POST', '/test/reset', { now });
  const page = await app.open(options);
  await signIn(page);
  await row(page, 'S&P 500').waitFor();
  return page;
};

/**
 * The call for the alerts' names belongs to the start of the app, not to a list, and would spoil
 * the counts.
 */
const getAsked = async () =>
  (await app.requests(KEYS)).map(({ body }) => body).filter(body => !isHydration(body));

/**
 * A call for a single id does not count as a list.
 */
const countLists = async () => (await getAsked()).filter(({ ids }) => ids.length > 1).length;

const getChartAddress = async (page: Page) => {
  // The frame can be attached before it has its address, so the wait looks at the address, not at
  // the number of frames.
  await until(() => page.frames().some(frame => frame.url().includes('/embedded-chart/')));
  return page.frames()[1].url();
};

it('the markets tab and the list behind a section ask once for all of their rows', async () => {
  const page = await openMarkets(EVENING);
  expect(await countLists()).toBe(1);
  const [body] = await getAsked();
  // An aliased key counts under its alias. Both sides are sorted, so the order of the keys does
  // not matter.
  expect(body.keys.map(({ key, alias }: Record<string, string>) => alias ?? key).sort()).toEqual(
    ['t', 't_n', 't_cat', 'p_l', 'p_b', 'p_b_adj', 'pre_p', 'post_p', 'mar_state', 't_live'].sort(),
  );
  expect(await page.getByRole('button', { name: 'Government Bonds' }).count()).toBe(0);
  await page.getByRole('button', { name: 'Notifications, some unread' }).waitFor();

  await page.getByRole('button', { name: 'Major Indices' }).click();
  const index = row(page, 'Deutsche Boerse AG DAX');
  await index.click();
  await page.getByRole('heading', { name: 'DAX' }).waitFor();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await index.waitFor();
  // One call for the tab and one for Major Indices. Coming back from the DAX has not asked for the
  // list again.
  expect(await countLists()).toBe(2);

  await page.getByRole('button', { name: 'Back' }).last().click();
  await row(page, 'S&P 500').waitFor();
  expect(await countLists()).toBe(2);
});

it("a line of the chart ends at its row's percentage, in both themes", async () => {
  const page = await openMarkets(EVENING);
  const address = await getChartAddress(page);
  expect(new URL(address).searchParams.get('theme')).toBe('UlmaraOriginal');
  await page.frameLocator('iframe').locator('svg path').first().waitFor({ state: 'attached' });
  // The data lies beside the chart's page and takes the same query, so changing the file name
  // gives the series that the chart draws.
  const answer = await page.request.get(address.replace('index.html', 'data'));
  const { series } = await answer.json();
  expect(series).toHaveLength(4);
  const rows = ['S&P 500', 'Nasdaq 100', 'Dow Jones', 'Russell 2000'];
  for (const [index, name] of rows.entries()) {
    // A point is a pair whose second part is the change. A last value of 0.5 has to appear in the
    // row as ", 0.50%", at the end or before ", extended hours".
    const [, change] = series[index].points.at(-1);
    const label = await row(page, name).getAttribute('aria-label');
    expect(label).toMatch(new RegExp(`, ${change.toFixed(2)}%(, extended hours|$)`));
  }

  // Session storage outlives the reload, so the app starts again with the other theme and has to
  // pass it on in the chart's address.
  await page.evaluate(() => sessionStorage.setItem('themeName', 'MIDNIGHT_THEME'));
  await page.reload();
  expect(new URL(await getChartAddress(page)).searchParams.get('theme')).toBe('UlmaraBlue');
});

it('an open chart asks for newer values each minute', async () => {
  const page = await openMarkets(MORNING);
  const getLoads = async () => (await app.requests('/embedded-chart/data')).length;
  for (const loads of [1, 2, 3]) {
    await until(async () => (await getLoads()) === loads);
    // Only the chart's frame gets the later time. The shifts add up, as each one wraps the clock
    // it finds: after two rounds the frame is two minutes ahead.
    await page.frames()[1].evaluate(shiftDate(60_000));
  }
});

it("the chart's tooltip goes with the finger", async () => {
  await app.call('POST', '/test/reset', { now: EVENING });
  const page = await app.open({ hasTouch: true });
  await signIn(page);
  const chart = page.frameLocator('iframe');
  await chart.locator('svg path').first().waitFor({ state: 'attached' });
  // The bare finger waits for nothing: the offer moves the chart down, and a spinner lies over it.
  await page.getByText("Don't miss out!").waitFor();
  // A trial tap makes Playwright's checks without touching: it returns once the frame stands still
  // and nothing lies over it.
  await page.locator('iframe').tap({ trial: true });
  const tooltip = chart.getByText('●').first();
  // `tap` presses and releases in one go. A finger that stays down and moves needs raw touch
  // events.
  const device = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', x: number, y: number) =>
    device.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] });

  // A tap, a stroke along the lines, one that the system takes over, and one that scrolls the list.
  for (const [right, up, type] of [
    [0, 0, 'touchEnd'],
    [60, 0, 'touchEnd'],
    [60, 0, 'touchCancel'],
    [0, 40, 'touchEnd'],
  ] as const) {
    const box = (await page.locator('iframe').boundingBox())!;
    const [x, y] = [box.x + box.width / 3, box.y + box.height / 2];
    await touch('touchStart', x, y);
    await tooltip.waitFor();
    if (right || up) await touch('touchMove', x + right, y - up);
    // The protocol wants an empty list of points for the end of a touch as well as for its
    // cancellation. Either has to hide the tooltip.
    await device.send('Input.dispatchTouchEvent', { type, touchPoints: [] });
    await tooltip.waitFor({ state: 'hidden' });
  }
});

it('a chart that fails comes by itself, while the rows go on', async () => {
  const page = await openMarkets(MORNING);
  // The first chart must not take the answer that is meant for the second.
  await getChartAddress(page);
  await app.answer({ method: 'GET', path: '/embedded-chart/index.html', status: 503 });
  const failure = page.getByText('Something went wrong.');
  // The failure is awaited from before the click, because the chart recovers by itself and the
  // text could be missed.
  await Promise.all([failure.waitFor(), page.getByRole('radio', { name: '1Y' }).click()]);
  const getRows = async () => (await page.getByRole('button').allInnerTexts()).join();
  const before = await getRows();
  await until(async () => (await getRows()) !== before);

  await failure.waitFor({ state: 'detached' });
  expect(new URL(await getChartAddress(page)).searchParams.getAll('i')[0]).toMatch(/^gm;/);
});

it.each(['chart.js', 'data'])('a chart page without its %s offers to reload', async file => {
  // Planned before the app opens, so the first chart runs into it. Here the chart's page itself
  // loads, so the message and its button are inside the frame.
  await app.answer({ method: 'GET', path: `/embedded-chart/${file}`, status: 503 });
  const page = await app.open();
  await signIn(page);
  const chart = page.frameLocator('iframe');
  await chart.getByText('Something went wrong.').waitFor();
  await chart.getByRole('button', { name: 'Reload' }).click();
  await chart.locator('svg path').first().waitFor({ state: 'attached' });
  expect(await chart.getByText('Something went wrong.').isVisible()).toBe(false);
});

it('the cross hides the offer of notifications for good, and no token shows in the console', async () => {
  const page = await app.open();
  const messages: string[] = [];
  // Has to listen before the sign-in, which is when the app gets its token.
  page.on('console', message => messages.push(message.text()));
  await signIn(page);
  const offer = page.getByText("Don't miss out!");
  await offer.waitFor();
  await getChartAddress(page);
  await page.getByRole('button', { name: 'Close' }).click();
  await offer.waitFor({ state: 'detached' });
  // A reload before the state is written down would bring the offer back.
  await untilStored(page, '"askedToEnableNotifications":true');
  await page.reload();
  // `count` does not wait. Without this line a page that is still empty would pass the next check.
  await row(page, 'S&P 500').waitFor();
  expect(await offer.count()).toBe(0);
  // JSON Web Tokens begin with these letters.
  expect(messages.join('\n')).not.toMatch(/eyJ/);
});
