/*
 * Checks how the inbox lists, marks, opens and deletes messages. The tests enter through
 * `openInbox`, act on the rows and compare the screen with the calls that reached the alerts
 * service. `answerList` replaces a list of the seed, and has to be called before the app loads
 * that list. Rows are found by the age at the end of their names, so the row counts rest on that
 * form.
 */
import type { Page } from 'playwright-core';
import { prepareApp, until } from './harness';
import { ALERTS_API, askToDelete, bell, openInbox, sentTo } from './inbox';
import { button, heading } from './locators';

const app = prepareApp();

/** A row's name ends with its age. */
const rows = (page: Page) => button(page, /, (<1 min|\d+ (min|hr|d))$/);
const names = (page: Page) =>
  rows(page).evaluateAll(all => all.map(row => row.getAttribute('aria-label') ?? ''));
const untilRows = (page: Page, count: number) =>
  until(async () => (await rows(page).count()) === count);
const readMarks = () => sentTo(app, 'POST', '/notifications/read');
const answerList = (path: string, body: unknown[]) =>
  app.answer({ method: 'GET', path: ALERTS_API + path, status: 200, body, times: 9 });

it('lists the messages, and "Clear all" marks the unread ones in one call', async () => {
  // The callback runs before the bell is pressed, so the unread state is checked from outside the
  // inbox.
  const page = await openInbox(app, page => button(page, 'Notifications, some unread').waitFor());
  await page.getByText('Unread (3)').waitFor();
  await untilRows(page, 5);
  const listed = await names(page);
  // The age is the last part of the name. The expected order is newest first.
  expect(listed.map(name => name.split(', ').pop())).toEqual([
    '1 hr',
    '5 hr',
    '20 hr',
    '1 d',
    '3 d',
  ]);
  expect(listed.map(name => name.startsWith('Unread'))).toEqual([true, true, true, false, false]);
  expect(await page.getByTestId('unread-dot').count()).toBe(3);

  await button(page, 'Clear all').click();
  await until(async () => (await readMarks()).length > 0);
  // One body with three ids, not three bodies with one each. The two messages that were read
  // before are left out.
  expect(await readMarks()).toEqual([
    { notifications: ['notification-5', 'notification-4', 'notification-3'] },
  ]);
  // Clearing only marks the messages: the rows stay.
  expect(await rows(page).count()).toBe(5);
  expect(await page.getByTestId('unread-dot').count()).toBe(0);
  expect(await page.getByText('Unread (').count()).toBe(0);
  expect(await button(page, 'Clear all').isDisabled()).toBe(true);

  await button(page, 'Back').click();
  expect(await bell(page).getAttribute('aria-label')).toBe('Notifications');
});

it('opens the article alone or the security, and back leads to the inbox', async () => {
  const page = await openInbox(app);
  await rows(page).nth(1).click();
  await until(async () => (await readMarks()).length === 2);
  // The row marks it, and so does the article.
  expect(await readMarks()).toEqual(Array(2).fill({ notifications: ['notification-4'] }));
  await heading(page, 'Notifications').waitFor({ state: 'hidden' });
  await button(page, 'Back').click();
  await heading(page, 'Notifications').waitFor();
  // Two calls have marked the same message, so the count falls by one only, from 3 to 2.
  await page.getByText('Unread (2)').waitFor();

  await rows(page).first().click();
  await page.getByRole('tab', { name: 'Price Target' }).waitFor();
  await heading(page, 'Notifications').waitFor({ state: 'hidden' });
  await button(page, 'Back').click();
  await heading(page, 'Notifications').waitFor();
  await page.getByText('Unread (1)').waitFor();
});

it('deletes a message after a long press, unless the user cancels', async () => {
  const page = await openInbox(app);
  await askToDelete(rows(page).first(), 'Delete Notification', 'Cancel');
  expect(await rows(page).count()).toBe(5);
  await askToDelete(rows(page).nth(1), 'Delete Notification', 'Delete');
  await untilRows(page, 4);
  // The row can vanish before the service hears of it, so the call is awaited on its own.
  await until(
    async () => (await sentTo(app, 'DELETE', '/notifications/notification-4')).length > 0,
  );
  // Neither long press may count as a tap when the mouse is released, since a tap on a row marks
  // its message as read.
  expect(await readMarks()).toEqual([]);
});

it('shows what a reload brings, also records that are out of shape', async () => {
  const page = await openInbox(app);
  await untilRows(page, 5);
  const record = { title: ' Title ', body: 'Body', readAt: null, sentAt: new Date().toISOString() };
  // `tickers` is a list written as JSON text. Where it cannot be parsed, `ticker` steps in, and a
  // record without any `data` still gets its row.
  await answerList('/notifications', [
    { ...record, id: 'many', data: { tickers: '["A","B","C"]', ticker: 'A' } },
    { ...record, id: 'broken', data: { tickers: '[A', ticker: 'D' } },
    { ...record, id: 'bare' },
  ]);
  await button(page, 'Reload').click();
  await untilRows(page, 3);
  const texts = await rows(page).allInnerTexts();
  // The last line of a row is its age, which is cut off as it depends on the clock. Of three
  // tickers two are shown and the rest is counted: A, B, C gives "A B +1".
  expect(texts.map(text => text.split('\n').slice(0, -1).join(' '))).toEqual([
    'Title A B +1 Body',
    'Title D Body',
    'Title Body',
  ]);

  // The bare record names nothing to open. A press only marks it, 3 unread become 2, and the inbox
  // stays in front.
  await rows(page).last().click();
  await page.getByText('Unread (2)').waitFor();
  expect(await heading(page, 'Notifications').isVisible()).toBe(true);
});

it.each([
  ["You're all caught up", true],
  ["You haven't enabled any notification", false],
])('says "%s" when it is empty', async (text, hasAlerts) => {
  // Planned before the app opens, so that its first load already gets the empty lists.
  await answerList('/notifications', []);
  if (!hasAlerts) await answerList('/alerts', []);
  const page = await openInbox(app);
  await page.getByText(text).waitFor();
  expect(await button(page, 'Manage Notifications').isVisible()).toBe(hasAlerts);
  expect(await button(page, 'Clear all').count()).toBe(0);
});
