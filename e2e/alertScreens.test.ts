import type { Page } from 'playwright-core';
import { bell, EVENING, setClosingPrice, signInToAlerts, targetField } from './alertScreens';
import { getSent, prepareApp, until } from './harness';
import { isHydration } from './hydration';
import { ALERTS_API } from './inbox';
import { button, heading, radio } from './locators';
import { ROWS, showWatchlists, signInWith } from './watchlists';

const app = prepareApp();

const ALERTS = `${ALERTS_API}/alerts`;
const DEVICES = `${ALERTS_API}/devices`;

const text = (page: Page, content: string) => page.getByText(content, { exact: true });
const toggle = (page: Page, name: string, checked: boolean) =>
  page.getByRole('switch', { name, checked });
const menuButton = (page: Page) => button(page, /^Menu of the alert/);

/** The bodies of the calls, once there are so many. */
const untilSent = async (method: string, path: string, count = 1) => {
  await until(async () => (await getSent(app, method, path)).length >= count);
  return getSent(app, method, path);
};

const openEvening = async (ULX: string, ticker: string) => {
  await app.call('POST', '/test/reset', { now: EVENING });
  await setClosingPrice(app, 187.2);
  return signInToAlerts(app, ULX, ticker);
};

/** Saves, and waits for the editor to leave. */
const save = async (page: Page, label: string) => {
  await button(page, label).click();
  await targetField(page).waitFor({ state: 'detached' });
};

it('creates a price alert from a tag, registers this phone and fills the bell', async () => {
  const page = await openEvening('eq-nobuys', 'NBUY');
  await text(page, 'About 3 notifications per month').waitFor();
  await button(page, 'Add Alert').click();
  await page.getByPlaceholder('187.20 USD').waitFor();
  expect(await button(page, 'Create Alert').isDisabled()).toBe(true);
  await targetField(page).fill('12,');
  expect(await targetField(page).inputValue()).toBe('12.');
  expect(await button(page, 'Create Alert').isDisabled()).toBe(true);

  await radio(page, 'Below').click();
  await button(page, '-10%').click();
  expect(await targetField(page).inputValue()).toBe('168.48');
  await radio(page, 'Above').click();
  await button(page, '+20%').click();
  await save(page, 'Create Alert');

  await text(page, 'Above 224.64 USD').waitFor();
  await text(page, 'Active • Once').waitFor();
  expect(await getSent(app, 'POST', ALERTS)).toEqual([
    {
      type: 'security_data',
      entityId: 'eq-nobuys',
      dataType: 'price',
      operator: 'gt',
      targetValue: 224.64,
      frequency: 'once',
    },
  ]);
  expect(await untilSent('POST', DEVICES)).toHaveLength(1);
  await button(page, 'Back').click();
  expect(await bell(page).getAttribute('aria-label')).toBe('Alerts, some are on');
});

it('edits an alert without losing decimals, stops it and deletes it', async () => {
  const path = `${ALERTS}/alert-price`;
  const page = await openEvening('eq-usfull', 'USFL');
  const edit = async () => {
    await menuButton(page).click();
    await button(page, 'Edit').click();
    await heading(page, 'Edit Price Alert').waitFor();
    return targetField(page).inputValue();
  };

  // After a load the row is a placeholder until its currency has come.
  let release = () => {};
  const released = new Promise<void>(resolve => (release = resolve));
  await page.route('**/keys', async route => {
    if (isHydration(route.request().postDataJSON())) await released;
    await route.continue();
  });
  await button(page, 'Reload').click();
  await until(() => button(page, 'Reload').isEnabled());
  await menuButton(page).waitFor({ state: 'detached' });
  release();
  await text(page, 'Above 150.00 USD').waitFor();

  expect(await edit()).toBe('150.00');
  // Below so low a target the alert never fires.
  await radio(page, 'Below').click();
  await targetField(page).fill('0.125');
  await radio(page, 'Once').click();
  await save(page, 'Save Changes');
  await text(page, 'Active • Once').waitFor();

  expect(await edit()).toBe('0.125');
  await radio(page, 'Each day').click();
  await save(page, 'Save Changes');
  await text(page, 'Active • Each day').waitFor();
  expect((await getSent(app, 'PATCH', path))[1]).toEqual({
    id: 'alert-price',
    operator: 'lt',
    targetValue: 0.125,
    frequency: 'every_day',
  });

  await menuButton(page).click();
  await toggle(page, 'USFL Alert', true).click();
  await toggle(page, 'USFL Alert', false).waitFor();
  expect((await untilSent('PATCH', path, 3))[2]).toEqual({ enabled: false });

  await button(page, 'Delete').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
  await untilSent('DELETE', path);
  await button(page, 'Done').waitFor({ state: 'detached' });
  expect(await menuButton(page).count()).toBe(0);
  // Nothing here was switched on, and the menu went back only once.
  expect(await getSent(app, 'POST', DEVICES)).toEqual([]);
  await button(page, 'Back').click();
  expect(await bell(page).getAttribute('aria-label')).toBe('Alerts, none is on');
});

it('saves a typed target when neither price nor currency can be loaded', async () => {
  const page = await openEvening('eq-nobuys', 'NBUY');
  await button(page, 'Add Alert').waitFor();
  await page.route('**/keys', route => route.abort());
  await button(page, 'Add Alert').click();
  await button(page, '+10%').click();
  expect(await targetField(page).inputValue()).toBe('');
  expect(await targetField(page).getAttribute('placeholder')).toBeNull();

  await page.unroute('**/keys');
  await targetField(page).fill('1250');
  await save(page, 'Create Alert');
  await text(page, 'Above 1,250.00 USD').waitFor();
});

it('offers no price alerts without live quotes', async () => {
  const page = await openEvening('eq-eodeod', 'EODP');
  await toggle(page, 'Press Releases', false).waitFor();
  expect(await button(page, 'Add Alert').count()).toBe(0);
});

it("puts a watchlist's switch back when the call fails, and closes both sheets", async () => {
  const path = `${ALERTS}/alert-watchlist`;
  const page = await signInWith(app, 'tech', 'Tech');
  await showWatchlists(page);
  await page.locator(ROWS).first().waitFor();
  await button(page, 'Watchlist Settings').click();
  await button(page, 'Notifications').click();
  await text(page, 'About 8 notifications per week').waitFor();

  await app.answer({ method: 'PATCH', path, status: 500 });
  await toggle(page, 'Press Releases', true).click();
  const toast = page.getByText('Something went wrong');
  await toast.waitFor();
  // It slides over the switch, where it would take the press away.
  await toast.waitFor({ state: 'detached' });
  await toggle(page, 'Press Releases', true).click();
  await toggle(page, 'Press Releases', false).waitFor();
  expect(await untilSent('PATCH', path, 2)).toEqual([{ enabled: false }, { enabled: false }]);

  await button(page, 'Done').last().click();
  await until(async () => (await page.getByText('Done', { exact: true }).count()) === 0);
  await heading(page, 'Tech').waitFor();
});
