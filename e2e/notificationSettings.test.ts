/*
 * Checks the screen where notifications are managed: the switch for this phone, the alerts in
 * their two tabs, and the e-mail address. The tests come to it through the inbox and switch the
 * phone on, which is also the first device sent to the server, so later counts of devices include
 * it. What a switch shows is held against the requests the server received, because a switch can
 * move before its request has succeeded and has to go back when it fails.
 */
import type { Page } from 'playwright-core';
import { demo, prepareApp, until, untilPressable } from './harness';
import { ALERTS_API, askToDelete, openInbox, sentTo } from './inbox';
import { button, heading } from './locators';

const app = prepareApp();

const NEWS_TAB = 'News & Press Releases';
/**
 * The estimates are part of the names of the switches. Both cards have a switch called "Press
 * Releases", and the estimate is what tells them apart.
 */
const WATCHLIST_ESTIMATE = 'About 8 notifications per week';
const SECURITY_ESTIMATE = 'About 3 notifications per month';

const toggle = (page: Page, name: string) => page.getByRole('switch', { name });
const untilSwitched = (page: Page, name: string, checked: boolean) =>
  page.getByRole('switch', { name, checked }).waitFor();
/**
 * Counts from the start of the test, so earlier requests of the same kind must be included in the
 * count.
 */
const untilSent = (method: string, path: string, count = 1) =>
  until(async () => (await sentTo(app, method, path)).length >= count);

/** The settings, with this phone just switched on. */
const openSettings = async () => {
  const page = await openInbox(app);
  await button(page, 'Manage Notifications').click();
  await heading(page, 'Manage Notifications').waitFor();
  await untilPressable(page);
  await untilSwitched(page, 'Enable Notifications', false);
  // While the phone is off, no other switch is there.
  expect(await page.getByRole('switch').count()).toBe(1);
  await toggle(page, 'Enable Notifications').click();
  await untilSwitched(page, 'Enable Notifications', true);
  return page;
};

const openNewsTab = async (page: Page) => {
  await page.getByRole('tab', { name: NEWS_TAB }).click();
  // The tab's page slides in from the side and comes to rest at 16 pixels; a position read or
  // pressed earlier would still be moving.
  await until(async () => (await toggle(page, SECURITY_ESTIMATE).boundingBox())?.x === 16);
};

const cardTitles = (page: Page) => page.getByRole('heading', { level: 2 }).allInnerTexts();

it('lists the alerts by tab and by what they watch, and keeps the tab over off and on', async () => {
  const page = await openSettings();
  await page.getByText('Above 150.00 USD').waitFor();
  await page.getByText('Active • Each day').waitFor();
  expect(await cardTitles(page)).toEqual(['USFL']);

  await openNewsTab(page);
  expect(await cardTitles(page)).toEqual(['Tech', 'NOCV']);
  // The name fits one switch in each card, and they come in the order of the cards.
  expect(await toggle(page, 'Press Releases').allInnerTexts()).toEqual([
    `Press Releases\n${WATCHLIST_ESTIMATE}`,
    `Press Releases\n${SECURITY_ESTIMATE}`,
  ]);

  await toggle(page, 'Enable Notifications').click();
  await page.getByRole('tab', { name: NEWS_TAB }).waitFor({ state: 'detached' });
  await toggle(page, 'Enable Notifications').click();
  await page.getByRole('tab', { name: NEWS_TAB, selected: true }).waitFor();
  // The one request is from opening the settings: switching off and on again did not send the
  // phone a second time.
  expect(await sentTo(app, 'POST', '/devices')).toHaveLength(1);
});

it('puts a switch back that failed, takes the next press, and deletes after a long press', async () => {
  const page = await openSettings();
  await openNewsTab(page);
  const path = '/alerts/alert-security';
  // Planned for one request, so the next press reaches the server's own handling.
  await app.answer({ method: 'PATCH', path: ALERTS_API + path, status: 500 });
  await toggle(page, SECURITY_ESTIMATE).click();
  await page.getByText('Something went wrong').waitFor();
  await untilSwitched(page, SECURITY_ESTIMATE, true);
  await page.getByText('Something went wrong').waitFor({ state: 'detached' });

  await toggle(page, SECURITY_ESTIMATE).click();
  await untilSwitched(page, SECURITY_ESTIMATE, false);
  // Two, because the request that failed was received as well.
  await untilSent('PATCH', path, 2);

  await askToDelete(toggle(page, SECURITY_ESTIMATE), 'Delete Alert', 'Delete');
  await untilSent('DELETE', path);
  expect(await cardTitles(page)).toEqual(['Tech']);
  // Both ask for false. Had the switch not gone back to on after the failure, the second press
  // would have sent true.
  expect(await sentTo(app, 'PATCH', path)).toEqual([{ enabled: false }, { enabled: false }]);
});

it('removes the e-mail address, and adds it once however often it is pressed meanwhile', async () => {
  const page = await openSettings();
  await untilSwitched(page, 'Email Notifications', true);
  // Waits for the answer from before the click on, so that a quick one is not missed.
  const [removal] = await Promise.all([
    page.waitForResponse(response => response.request().method() === 'DELETE'),
    toggle(page, 'Email Notifications').click(),
  ]);
  expect(removal.ok()).toBe(true);
  await untilSwitched(page, 'Email Notifications', false);

  let release = () => {};
  // A promise runs its function at once, so release is the real one by the time it is called.
  const held = new Promise<void>(resolve => (release = resolve));
  // Holds the request until release is called, so the second press falls while the first is still
  // on its way.
  await page.route('**/me/devices', route => held.then(() => route.continue()));
  await toggle(page, 'Email Notifications').click();
  await toggle(page, 'Email Notifications').click();
  release();
  // The phone's request was the first, the address's is the second.
  await untilSent('POST', '/devices', 2);
  await untilSwitched(page, 'Email Notifications', true);
  // Leaves out the phone. A second request for the address would make the list too long and fail
  // here.
  expect((await sentTo(app, 'POST', '/devices')).slice(1)).toEqual([
    { name: 'Email', platform: 'email', token: demo.email },
  ]);
});

it('hides and deletes the alert of a security that is no more', async () => {
  const page = await openSettings();
  await openNewsTab(page);
  const alert = { type: 'security_news', enabled: true };
  // Two alerts alike but for their security: the first exists and is shown as NBUY, the second
  // does not.
  const body = [
    { ...alert, id: 'known', entityId: 'eq-nobuys' },
    { ...alert, id: 'unknown', entityId: 'eq-zzzzzz' },
  ];
  await app.answer({ method: 'GET', path: `${ALERTS_API}/alerts`, status: 200, body });
  await button(page, 'Reload').click();
  await heading(page, 'NBUY').waitFor();
  await untilSent('DELETE', '/alerts/unknown');
  expect(await toggle(page, 'News').count()).toBe(1);
  // Checked after the other deletion has arrived, when a wrong one would most likely be there too.
  expect(await sentTo(app, 'DELETE', '/alerts/known')).toEqual([]);

  await page.getByRole('tab', { name: 'Price Alerts' }).click();
  // The new list holds news alerts alone, so the price tab has become empty.
  await page.getByText("You haven't enabled any notification of this type").waitFor();
});
