/*
 * Checks the news tab: how its feeds load and page, how groups are changed, what a failure shows,
 * and how a row is laid out and opened. A test starts by resetting the server, then opens the tab
 * on a touch device in New York time. Planned answers stand in for the server's usual ones and are
 * used up in the order they were planned, so they must be in place before the step that asks for
 * them. The tests then hold what is on the screen against the requests the server has noted.
 */
import type { Locator, Page } from 'playwright-core';
import { logOut } from './account';
import { MORNING, phone, prepareApp, signIn, until } from './harness';
import { getFinger, swipe } from './pointers';
import { getTabViews } from './trackers';

const app = prepareApp();

const RECENT = '/api/v1/pubhub/v2/recent';
const TRENDING = '/api/v1/pubhub/trending';
const NEWSLETTERS = '/api/v1/pubhub/feedly/newsletters';

/** Written the same way whatever the device's clock says. */
const LONG_AGO = Date.parse('2020-03-02T17:00:00Z');

const heading = (page: Page, name: string) => page.getByRole('heading', { name }).last();
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
/**
 * The comma ends the title, so "Story 1," does not also find "Story 10,".
 */
const row = (page: Page, title: string) => page.getByRole('button', { name: `${title},` });
const rows = (page: Page) => page.getByRole('button').filter({ hasText: '•' });

const openNews = async (plan?: () => Promise<unknown>) => {
  await app.call('POST', '/test/reset', { now: MORNING });
  // Runs after the reset and before the page opens, so that even the first request meets the plan.
  await plan?.();
  const page = await app.open({ timezoneId: 'America/New_York', hasTouch: true });
  await signIn(page);
  await tab(page, 'News').click();
  await heading(page, 'Top News').waitFor();
  return page;
};

const pick = async (page: Page, group: string) => {
  const choice = page.getByRole('radio', { name: group });
  await choice.click();
  // The picker closes by itself after a choice; going on earlier could press what it still covers.
  await choice.waitFor({ state: 'detached' });
};

const choose = async (page: Page, group: string) => {
  await page.getByRole('button', { name: 'Market News' }).click();
  await pick(page, group);
};

const scrollUntil = (page: Page, check: () => Promise<boolean>) =>
  until(async () => {
    // The wheel turns whatever lies under the mouse, so the mouse is first put in the middle of
    // the list.
    await page.mouse.move(phone.width / 2, phone.height / 2);
    await page.mouse.wheel(0, 600);
    return check();
  });

/** The pages of the other tabs lie beside the window. */
const isInFront = async (locator: Locator) => (await locator.boundingBox())?.x === 0;

/**
 * Plans one page of numbered stories, each a minute older than the one before: story 60 is an hour
 * older than the fixed date, still on the same day. The extra fields come last and so replace the
 * usual ones, such as the title.
 */
const planStories = (first: number, count: number, next?: string, fields = {}) => {
  const results = Array.from({ length: count }, (_, index) => ({
    publicationId: `story-${first + index}`,
    publicationType: 'mtn',
    title: `Story ${first + index}`,
    publicationDate: new Date(LONG_AGO - (first + index) * 60_000).toISOString(),
    ...fields,
  }));
  return app.answer({ method: 'POST', path: RECENT, body: { results, pagination: { next } } });
};

const getQueries = async (path: string) => (await app.requests(path)).map(({ query }) => query);

it('each feed loads when first shown, and pages in its own way', async () => {
  const page = await openNews();
  // The tenth row completes the first page of Trending, whose limit is 10.
  await rows(page).nth(9).waitFor();
  // The feed beside the one in front has asked for nothing so far.
  expect(await app.requests(RECENT)).toEqual([]);

  // The row moves along under the finger, and must not take the swipe for a press.
  await swipe(await getFinger(page), 'left');
  // Trending has ten rows, so the eleventh is the first of the next feed. It stands at 0 when the
  // slide is over.
  await until(() => isInFront(rows(page).nth(10)));
  await scrollUntil(page, async () => (await app.requests(RECENT)).length > 1);
  const query = { publicationTypes: 'mtn', limit: '40' };
  // Scrolling may already have asked for a third page, so just the first two are compared. This
  // feed goes on from a marker, the newsletters below from a number of rows to skip.
  expect((await getQueries(RECENT)).slice(0, 2)).toEqual([
    query,
    { ...query, next: expect.any(String) },
  ]);

  await choose(page, 'Financial Newsletters');
  await rows(page).first().waitFor();
  expect(await tab(page, 'Financial Newsletters').count()).toBe(0);
  await scrollUntil(page, async () => (await app.requests(NEWSLETTERS)).length > 1);
  expect((await getQueries(NEWSLETTERS)).slice(0, 2)).toMatchObject([
    { limit: '25', skip: '0' },
    { limit: '25', skip: '25' },
  ]);

  // Lists must match in length too, so this also says that Trending was asked just once.
  expect(await getQueries(TRENDING)).toMatchObject([{ hoursRange: '8', limit: '10', skip: '0' }]);
  expect(await getTabViews(page)).toEqual(['NEWS: Trending', 'NEWS: Latest']);
  // A swipe taken for a press would have opened an article in a second page.
  expect(page.context().pages()).toHaveLength(1);

  // The wait starts before the click, or the new page could open unnoticed.
  const [outside] = await Promise.all([
    page.context().waitForEvent('page'),
    rows(page).first().dispatchEvent('click'),
  ]);
  await outside.waitForURL(/\/outlets\//);
});

it('the same group again stays as it was, another starts afresh, until the log-out', async () => {
  const page = await openNews();
  // Two answers, 40 stories and then 20, make a feed that ends with Story 60.
  await planStories(1, 40, 'c1');
  await planStories(41, 20, '');
  await tab(page, 'Latest').click();
  await until(() => isInFront(row(page, 'Story 1')));
  const last = row(page, 'Story 60');
  await scrollUntil(page, () => last.isVisible());
  await last.evaluate(element => element.scrollIntoView());
  const place = await last.boundingBox();

  // The end of a scroll is told a moment later, here when the picker covers the list.
  await last.evaluate(element => {
    // Tells the scroll to all the boxes around the row, without having to know which of them
    // scrolls. The picker opens in the same script, so there is no pause between the two.
    for (let box = element.parentElement; box; box = box.parentElement) {
      box.dispatchEvent(new Event('scroll'));
    }
    document.querySelector<HTMLElement>('button[aria-label="Market News"]')?.click();
  });
  await pick(page, 'Top News');
  await until(() => isInFront(last));
  // A precision of -1 allows a difference of less than 5 pixels.
  expect((await last.boundingBox())?.y).toBeCloseTo(place!.y, -1);
  // Still the two requests from before: choosing the same group again loads nothing.
  expect(await app.requests(RECENT)).toHaveLength(2);

  await planStories(101, 1);
  await choose(page, 'Industries');
  await until(() => isInFront(row(page, 'Story 101')));
  // The selected tab of the news comes first in the document, before the selected one of the app's
  // own tabs.
  expect(await page.getByRole('tab', { selected: true }).first().innerText()).toBe(
    'Consumer Goods',
  );
  await page.getByRole('button', { name: 'Market News' }).click();
  await heading(page, 'Market News').waitFor();
  expect(await page.getByRole('radio').count()).toBe(8);
  expect(await page.getByRole('radio', { checked: true }).innerText()).toBe('Industries');
  // Leaving the picker without a choice keeps the group.
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await heading(page, 'Industries').waitFor();

  await tab(page, 'Markets').click();
  await logOut(page);
  await signIn(page);
  await tab(page, 'News').click();
  // Industries was the group before the log-out, so it has been forgotten.
  await heading(page, 'Top News').waitFor();
});

it('a refused first page can be reloaded, and only an empty one says so', async () => {
  const page = await openNews(() => app.answer({ method: 'GET', path: TRENDING, status: 403 }));
  await page.getByText('This is not available.').waitFor();
  expect(await page.getByRole('alert').count()).toBe(0);
  // The refusal was planned once, so this second request gets the server's usual answer.
  await page.getByRole('button', { name: 'Reload' }).click();
  await rows(page).first().waitFor();

  // An answer without its list is a failure too.
  await app.answer({ method: 'POST', path: RECENT, body: {} });
  await planStories(1, 0);
  await tab(page, 'Latest').click();
  // Nothing is pressed between the two texts: the app itself asks again and gets the empty list.
  await page.getByText('Something went wrong.').waitFor();
  await page.getByText('No news items available').waitFor();
});

it('a row cuts its title and source, never its tickers or date, and opens one article', async () => {
  const page = await openNews();
  await planStories(1, 1, '', {
    title: 'A headline that goes on '.repeat(8),
    meta: { source: 'A publisher with a long name '.repeat(4) },
    companies: ['AAAA', 'BBBB', 'CCCC', 'DDDD'].map(ticker => ({ ticker })),
  });
  await tab(page, 'Latest').click();
  const story = row(page, 'goes on');
  await until(() => isInFront(story));
  // A text on one line is cut when it is wider than its box, one on several lines when it is much
  // higher. With four lines in a box for two the ratio is 2, above the 1.5 that leaves room for
  // small differences. Eleven characters are enough to hold the date whole.
  const texts = await story
    .locator('[dir]')
    .evaluateAll(elements =>
      elements.map(({ textContent, scrollWidth, clientWidth, scrollHeight, clientHeight }) => [
        textContent?.slice(0, 11),
        scrollWidth > clientWidth || scrollHeight > 1.5 * clientHeight ? 'cut' : 'whole',
      ]),
    );
  // Of the four companies two are named, and "+2" counts the rest.
  expect(texts).toEqual([
    ['A headline ', 'cut'],
    ['AAAA', 'whole'],
    ['BBBB', 'whole'],
    ['+2', 'whole'],
    ['Mar 2, 2020', 'whole'],
    ['•', 'whole'],
    ['A publisher', 'cut'],
  ]);

  const body = { title: 'The article', paragraphs: [], companies: [], topics: [] };
  // Enough answers for two requests, so that a second article, if one opened, would show its title
  // as well and still be there after one step back.
  await app.answer({ method: 'GET', path: '/api/v1/pubhub/news/story-1', body, times: 2 });
  // Both clicks fall in one script, before the browser can draw anything, so the app cannot rely
  // on the new screen covering the row.
  await story.evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
  await heading(page, 'The article').waitFor();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByText('The article').first().waitFor({ state: 'detached' });
  await story.waitFor();
});
