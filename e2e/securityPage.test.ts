/*
 * Exercises the page of one security: its tabs, live quotes, watchlist chooser, publications and
 * touch strokes. Each test begins with a reset of the test server to a fixed time, then open
 * follows a deep link, signs in and waits for the quote. Planned replies have to be in place
 * before the request they are meant for, and the recorded requests show afterwards what was loaded
 * or saved, and how often. Pages further down the stack can stay in the document, so many locators
 * take the last match to reach the one on top.
 */
import type { BrowserContextOptions, Page } from 'playwright-core';
import { getSent, phone, prepareApp, signIn, tablet, until } from './harness';
import { button, heading } from './locators';
import { createQuote, NIGHT } from './overviewTables';
import { getFinger, swipe } from './pointers';
import { getTabViews, getTracked } from './trackers';
import { readStored, WATCHLISTS } from './watchlists';

const app = prepareApp();

const HUB = '/api/v1/pubhub';
const FILLED_STAR = 'Watchlists, in at least one';
const EMPTY_STAR = 'Watchlists, in none';

const quote = (page: Page) => page.getByTestId('quote').last();
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last();
const chosenTab = (page: Page) => page.getByRole('tab', { selected: true }).last();
const checkbox = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

beforeEach(() => app.call('POST', '/test/reset', { now: NIGHT }));

/**
 * The quote is the sign that the link has been followed; before it appears, the last tab list
 * could belong to another page.
 */
const open = async (link: string, options?: BrowserContextOptions) => {
  const page = await app.open({ path: `/?link=ulmara://security/${link}`, ...options });
  await signIn(page);
  await quote(page).waitFor();
  return page;
};

/** Again and again, since the page may not be listening yet. */
const trade = (page: Page, ULX: string, price: number) =>
  until(async () => {
    await app.call('POST', '/test/quotes', [createQuote(ULX, price, NIGHT)]);
    // The header begins with the price at two decimals, so 101 is awaited as "101.00".
    return (await quote(page).innerText()).startsWith(price.toFixed(2));
  });

/** A row of the tab in front, once that has come to rest. */
const newsRow = async (page: Page, hasText: string | RegExp) => {
  const row = page.locator('[role=button]', { hasText }).first();
  // A left edge at 0 means that the tab has finished sliding in. A row without a box gives
  // undefined, which is not 0, so the wait goes on.
  await until(async () => (await row.boundingBox())?.x === 0);
  return row;
};

it('a link opens its tab, and quotes move the header and nothing else', async () => {
  const page = await open('eq-usfull/price_target');
  // "Markets" below may still get its own.
  const countCharts = async () =>
    (await app.requests('/embedded-chart/index.html')).filter(({ query }) =>
      String(query.i).includes('eq-usfull'),
    ).length;
  // The chart must have been asked for before the quotes start; only then does a count of 1 after
  // ten of them show that none loaded it again.
  await until(async () => (await countCharts()) > 0);
  for (let price = 101; price <= 110; price += 1) await trade(page, 'eq-usfull', price);

  expect(await quote(page).innerText()).toMatch(/^110\.00\nUSD\n[\d.]+%\n\+[\d.]+\nLast updated/);
  expect(await chosenTab(page).innerText()).toBe('Price Target');
  // A single view also proves that the page did not pass through its first tab on the way to the
  // linked one.
  expect(await getTabViews(page)).toEqual(['SECURITY_ANALYSIS: Price Target']);
  expect(await countCharts()).toBe(1);
  expect(await heading(page, 'Key Data').count()).toBe(0);
});

// The first link names a tab that this fund does not have and so falls back to "Overview"; the
// others name none. With "Graphs" as the sole tab, that one is the first.
it.each([
  ['et-uslive/ESTIMATES', ['Overview', 'Graphs']],
  ['mf-equity', ['Overview', 'Graphs']],
  ['et-eulist', ['Graphs']],
])('%s opens the first of %j, and has no bell', async (link, titles) => {
  const page = await open(link);
  await until(async () => (await getTabViews(page)).length > 0);
  expect(await page.getByRole('tablist').last().getByRole('tab').allInnerTexts()).toEqual(titles);
  expect(await getTabViews(page)).toEqual([`SECURITY_ANALYSIS: ${titles[0]}`]);
  expect(await button(page, /^Alerts, /).count()).toBe(0);
});

it('arrow keys stay with what has the focus in a tab', async () => {
  const page = await open('eq-usfull/estimates');
  const group = page.locator('[aria-expanded=true]').first();
  // If this key reached the tab list, it would choose the next tab. End then scrolls the page,
  // which gives such a change time to show.
  await group.press('ArrowRight');
  await group.press('End');
  // By the time that this has scrolled the page, the other key would have led to the next tab.
  await until(async () => ((await group.boundingBox())?.y ?? 0) < 0);
  expect(await group.evaluate(element => element === document.activeElement)).toBe(true);
  expect(await chosenTab(page).innerText()).toBe('Estimates');
});

it('quick taps in the chooser are all saved, each flipping what its row shows', async () => {
  const page = await open('et-uslive');
  await button(page, EMPTY_STAR).click();
  // The boxes can be trusted to show the stored marks only when the list is no longer busy.
  await page.locator('[aria-busy=false]', { has: checkbox(page, 'Tech') }).waitFor();
  // No answer comes before the last tap.
  let answer = () => {};
  // The executor runs at once, so answer is already the resolver when the taps begin. Requests
  // routed after it has been called pass straight through.
  const mayAnswer = new Promise<void>(resolve => (answer = resolve));
  await page.route(`**${WATCHLISTS}/**`, route => mayAnswer.then(() => route.continue()));

  // All three saves are now under way without a reply, so whatever the chooser shows next comes
  // from the taps alone.
  for (const name of ['Tech', 'Empty', 'Untidy']) await checkbox(page, name).click();
  await button(page, 'Done').click();
  await checkbox(page, 'Untidy').waitFor({ state: 'detached' });
  // Closed and opened again with the saves still pending: the star is filled and "Untidy" ticked,
  // so this tap must take the security out, not add it a second time.
  await button(page, FILLED_STAR).click();
  await page.getByRole('checkbox', { name: 'Untidy', checked: true }).click();
  const ticked = page.getByRole('checkbox', { checked: true });
  expect(await ticked.allInnerTexts()).toEqual(['Tech', 'Empty']);

  answer();
  // One save for the tick and one for its removal. Neither may be dropped or merged with the
  // other.
  await until(
    async () => (await getSent(app, 'PUT', `${WATCHLISTS}/watchlist-untidy`)).length === 2,
  );
  const holds = async (id: string) =>
    (await readStored(app, `watchlist-${id}`)).data.ULXs.includes('et-uslive');
  // The first save may be stored for a moment, so the end state is waited for. If the two were
  // applied in the wrong order, the security would stay in the list.
  await until(async () => !(await holds('untidy')));
  expect([await holds('tech'), await holds('empty')]).toEqual([true, true]);
  // Read again after the replies, which must not bring back an older state of the boxes.
  expect(await ticked.allInnerTexts()).toEqual(['Tech', 'Empty']);
  await button(page, 'Done').click();
  await button(page, FILLED_STAR).waitFor();
});

it('the chooser asks again for marks that have not come, and a failed save changes nothing', async () => {
  await app.answer({ method: 'GET', path: `${WATCHLISTS}/v2/structure`, status: 500 });
  await app.answer({
    method: 'PUT',
    path: `${WATCHLISTS}/watchlist-tech`,
    status: 403,
    body: { message: 'Not yours' },
  });
  const page = await open('et-uslive');
  // The failing reply has to be used up by the page's own request; otherwise the chooser would
  // meet it and the test would not show a second attempt.
  await until(async () => (await app.requests(`${WATCHLISTS}/v2/structure`)).length > 0);
  await button(page, EMPTY_STAR).click();
  await page.locator('[aria-busy=false]', { has: checkbox(page, 'Tech') }).waitFor();
  await checkbox(page, 'Tech').click();
  await page.getByText('Not yours').last().waitFor();
  // The tick set by the tap is taken back once the save is refused, and the star stays empty.
  expect(await checkbox(page, 'Tech').isChecked()).toBe(false);
  await button(page, 'Done').click();
  await button(page, EMPTY_STAR).waitFor();
});

it('each list of publications loads when first shown, and is kept', async () => {
  const page = await open('eq-usfull/press_releases');
  await newsRow(page, /Press Release$/);
  // The chosen tab must also be scrolled into view in its strip: its right edge may not pass the
  // width of the phone.
  await until(async () => {
    const { x, width } = (await tab(page, 'Press Releases').boundingBox())!;
    return x + width <= phone.width;
  });
  const transcripts = `${HUB}/transcript/list/eq-usfull`;
  // Nothing is fetched for a tab that has not been shown, although it stands in the same strip.
  expect(await app.requests(transcripts)).toEqual([]);

  await app.answer({ method: 'GET', path: transcripts, status: 403 });
  await tab(page, 'Transcripts').click();
  const reload = page.getByText('Reload', { exact: true });
  // As a browser does for the focus or a search: it must not push the pages aside.
  await reload.evaluate(element => element.scrollIntoView({ inline: 'start' }));
  await reload.click();
  await newsRow(page, /Transcript$/);
  await tab(page, 'Press Releases').click();
  await newsRow(page, /Press Release$/);

  // One request, although the tab was left and entered again: its list was kept.
  expect(await getSent(app, 'POST', `${HUB}/press-releases`)).toEqual([{ ULXs: ['eq-usfull'] }]);
  // Two requests from the start of the list, the refused one and the one made by "Reload".
  expect((await app.requests(transcripts)).map(({ query }) => query.skip)).toEqual(['0', '0']);
});

it('a page comes back from below an article and another security as it was, and live', async () => {
  const story = { publicationId: 'made-1', publicationType: 'mtn', title: 'Made for this test' };
  const results = [{ ...story, publicationDate: new Date(NIGHT).toISOString() }];
  const companies = [{ ULX: 'et-uslive', ticker: 'OTHER' }];
  // Planned before the page opens, because the news tab sends this request as soon as it is shown.
  await app.answer({ method: 'POST', path: `${HUB}/v2/recent`, body: { results, pagination: {} } });
  await app.answer({
    method: 'GET',
    path: `${HUB}/news/made-1`,
    body: { ...results[0], paragraphs: ['Text'], companies, topics: [] },
  });
  const page = await open('eq-usfull/news');
  await trade(page, 'eq-usfull', 111);
  // Waited for so that the marks of the first security are known before another page covers it.
  // The second one has the empty star, which tells the two pages apart.
  await button(page, FILLED_STAR).waitFor();
  await (await newsRow(page, story.title)).click();
  await button(page, 'OTHER').click();
  await button(page, EMPTY_STAR).waitFor();
  await trade(page, 'et-uslive', 222);

  await button(page, 'Back').last().click();
  // The upper page has to be gone before the next press, or the last "Back" would still be the one
  // just used.
  await page.getByText('222.00').first().waitFor({ state: 'detached' });
  await button(page, 'Back').last().click();
  await heading(page, story.title).waitFor({ state: 'detached' });
  await newsRow(page, story.title);
  expect(await chosenTab(page).innerText()).toBe('News');
  // A new price arriving here shows that the uncovered page is receiving quotes again and does not
  // merely display the old 111.00.
  await trade(page, 'eq-usfull', 112);
  await button(page, FILLED_STAR).click();
  await page.getByRole('checkbox', { name: 'Tech', checked: true }).waitFor();
  // Still one request: going two pages deeper and back did not reload the list.
  expect(await getSent(app, 'POST', `${HUB}/v2/recent`)).toEqual([{ ULXs: ['eq-usfull'] }]);
});

it('each stroke leads one tab on, and what covers the page leaves all tabs as they were', async () => {
  const page = await open('eq-usfull', { hasTouch: true });
  const finger = await getFinger(page);
  const untilChosen = (name: string) =>
    until(async () => (await chosenTab(page).innerText()) === name);
  await swipe(finger, 'left');
  await untilChosen('Estimates');
  const group = page.locator('[aria-expanded=true]').first();
  // The name is kept because the locator above looks for an expanded group and stops matching this
  // one once it is closed.
  const name = await group.innerText();
  await button(page, name).click();
  // Four strokes in all, left to "Estimates" and "Price Target", then right to "Estimates" and
  // "Overview". One that moved two tabs would miss the name awaited.
  await swipe(finger, 'left');
  await untilChosen('Price Target');
  await swipe(finger, 'right');
  await untilChosen('Estimates');
  await swipe(finger, 'right');
  await untilChosen('Overview');

  await button(page, /^Alerts, /).click();
  await button(page, 'Back').last().click();
  await tab(page, 'Estimates').click();
  // The group closed earlier is still closed, so the tab was neither built anew by the strokes nor
  // by the page that covered it.
  await page.getByRole('button', { name, exact: true, expanded: false }).waitFor();
});

it("on a tablet the banner opens the security's page of the web app", async () => {
  const page = await open('eq-usfull', { viewport: tablet });
  // Listening starts before the click, since a page that opens at once would otherwise be missed.
  const opened = page.context().waitForEvent('page');
  await button(page, 'Launch web app').click();
  await heading(await opened, 'USFL').waitFor();
  // JSON Web Tokens begin with "eyJ"; opening the web app must not carry one into the tracked
  // events.
  expect(JSON.stringify(await getTracked(page))).not.toContain('eyJ');
});
