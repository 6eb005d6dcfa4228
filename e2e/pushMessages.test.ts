import type { Page } from 'playwright-core';
import { openMenu, untilNoToast } from './account';
import { EVENING, openAlerts, setClosingPrice, targetField } from './alertScreens';
import { phone, prepareApp, signIn, until } from './harness';
import { bell, sentTo } from './inbox';
import { button, heading } from './locators';

const app = prepareApp();

const TOKEN_KEY = 'BROWSER_PUSH_TOKEN';
const DEVICES = '/api/v3/alerts-service/me/devices';

const cards = (page: Page) => page.getByTestId('message-card');
const readTitles = async (page: Page) =>
  (await cards(page).allInnerTexts()).map(text => text.split('\n')[0]);
const pressCard = (page: Page) => cards(page).getByRole('button').first().click();
const selectedTab = (page: Page, name: string) =>
  page.getByRole('tab', { name, exact: true, selected: true });
const showTab = (page: Page, name: string) =>
  page.getByRole('tab', { name, exact: true }).last().click();
const goBack = (page: Page) => button(page, 'Back').last().click();
/** Only a press release is shown in a frame. */
const pressRelease = (page: Page) => page.locator('iframe[srcdoc], iframe[src*="press-releases"]');

const fire = (id: string) => app.call('POST', '/test/alerts', { id });
const send = (title: string, data?: object, messageId = title) =>
  app.call('POST', '/test/push', { messageId, notification: { title, body: 'Text' }, data });

const getSockets = () => app.requests('/push') as Promise<{ closedAt?: number }[]>;
/** The service keeps nothing for a browser that is not connected. */
const untilConnected = (count = 1) => until(async () => (await getSockets()).length >= count);

/** The demo account on an evening without trades, and the messages that reach its browser. */
const turnOn = async () => {
  await app.call('POST', '/test/reset', { now: EVENING });
  const page = await app.open({ now: EVENING });
  const messages: { messageId: string; data: { notificationId: string } }[] = [];
  page.on('websocket', socket => {
    if (!socket.url().includes('/push')) return;
    socket.on('framereceived', ({ payload }) => messages.push(JSON.parse(String(payload))));
  });
  await signIn(page);
  await button(page, 'Turn on').waitFor();
  expect(await getSockets()).toEqual([]);
  await button(page, 'Turn on').click();
  await button(page, 'Turn on').waitFor({ state: 'detached' });
  await untilConnected();
  return { page, messages };
};

/** Messages arrive in their order: what was due before this one shows by the time that it does. */
const readTitlesSoFar = async (page: Page) => {
  await send('Last');
  const last = cards(page).filter({ hasText: 'Last' });
  await last.getByRole('button', { name: 'Close' }).click();
  await last.waitFor({ state: 'detached' });
  return readTitles(page);
};

it('a quote fires a price alert once, and its card opens the security', async () => {
  const { page, messages } = await turnOn();
  await setClosingPrice(app, 187.2);
  await send('Open', { type: 'security_data', entityId: 'eq-nobuys' });
  await pressCard(page);
  await openAlerts(page, 'NBUY');
  await button(page, 'Add Alert').click();
  await page.getByPlaceholder('187.20 USD').waitFor();
  await button(page, '+20%').click();
  await button(page, 'Create Alert').click();
  await targetField(page).waitFor({ state: 'detached' });
  await page.getByText('Above 224.64 USD').waitFor();
  await goBack(page);
  await heading(page, 'NBUY Notifications').waitFor({ state: 'detached' });
  await goBack(page);
  await showTab(page, 'Movers');

  await setClosingPrice(app, 224.64);
  expect(await readTitlesSoFar(page)).toEqual([]);
  await setClosingPrice(app, 225);
  await setClosingPrice(app, 226);
  expect(await readTitlesSoFar(page)).toEqual(['NBUY price alert']);

  await pressCard(page);
  const toast = page.locator('[aria-live="assertive"]');
  await toast
    .getByText('Calton Networks Inc has risen above your target price of 224.64.')
    .waitFor();
  const { notificationId } = messages.find(({ data }) => data?.notificationId)!.data;
  await until(async () => (await sentTo(app, 'POST', '/notifications/read')).length > 0);
  expect(await sentTo(app, 'POST', '/notifications/read')).toEqual([
    { notifications: [notificationId] },
  ]);
  await openAlerts(page, 'NBUY');
  await page.getByText('Stopped • Last Triggered: <1 min • Once').waitFor();
});

it('a press release opens above its security and the article that was open, and only once', async () => {
  const { page, messages } = await turnOn();
  await showTab(page, 'News');
  await showTab(page, 'Latest');
  const story = page.getByRole('button').filter({ hasText: '•' }).first();
  await until(async () => (await story.boundingBox())?.x === 0);
  await story.click();
  const firstArticle = page.getByText('Article Topics', { exact: true }).filter({ visible: true });
  await firstArticle.waitFor();

  await fire('alert-security');
  await pressCard(page);
  await pressRelease(page).waitFor();
  await goBack(page);
  await heading(page, 'NOCV').waitFor();
  await selectedTab(page, 'Press Releases').waitFor();
  await pressRelease(page).waitFor({ state: 'detached' });

  // The open page goes to the tab again when another message names it.
  await showTab(page, 'Overview');
  const again = { ...messages[0], messageId: 'another' };
  await app.call('POST', '/test/push', again);
  await pressCard(page);
  await pressRelease(page).waitFor();
  await goBack(page);
  await selectedTab(page, 'Press Releases').waitFor();
  await pressRelease(page).waitFor({ state: 'detached' });
  await goBack(page);
  await firstArticle.waitFor();

  await app.call('POST', '/test/push', again);
  await pressCard(page);
  await goBack(page);
  await showTab(page, 'Markets');
  await bell(page).click();
  await button(page, /NOCV/).first().click();
  await pressRelease(page).waitFor();
  await goBack(page);
  await heading(page, 'Notifications').waitFor();
});

it('the newest three cards show, also above a sheet, which a press leaves behind', async () => {
  const { page } = await turnOn();
  await openMenu(page, 'Profile');
  await button(page, /Workplace/).click();
  const sheet = page.getByRole('dialog');
  await sheet.waitFor();
  const data = { type: 'security_data', entityId: 'eq-nobuys' };
  for (const title of ['One', 'Two', 'Three', 'Four']) await send(title, data);
  await cards(page).getByText('Four').waitFor();
  expect(await readTitles(page)).toEqual(['Four', 'Three', 'Two']);
  await cards(page).first().getByRole('button', { name: 'Close' }).click();
  await cards(page).getByText('One').waitFor();

  await pressCard(page);
  await sheet.waitFor({ state: 'detached' });
  await heading(page, 'NBUY').waitFor();
  expect(await readTitles(page)).toEqual(['Two', 'One']);
});

it('a price alert closes a sheet of the page that shows its security already', async () => {
  const { page } = await turnOn();
  const data = { type: 'security_data', entityId: 'eq-nobuys' };
  await send('Open', data);
  await pressCard(page);
  await showTab(page, 'Graphs');
  const picker = button(page, 'Price');
  await until(async () => ((await picker.boundingBox())?.x ?? Infinity) < phone.width / 2);
  await picker.click();
  const sheet = page.getByRole('dialog');
  await sheet.waitFor();

  await send('Again', data);
  await pressCard(page);
  await sheet.waitFor({ state: 'detached' });
  await heading(page, 'NBUY').waitFor();
});

it('a changed profile asks before a message leads away from it', async () => {
  const { page } = await turnOn();
  await openMenu(page, 'Profile');
  const firstName = page.getByPlaceholder('enter first name');
  await firstName.fill('Edited');
  const question = heading(page, 'Discard Changes?');
  const pressAndAnswer = async (answer: () => Promise<void>) => {
    await fire('alert-watchlist');
    await pressCard(page);
    await question.waitFor();
    await answer();
    await question.waitFor({ state: 'detached' });
  };

  await pressAndAnswer(() => button(page, 'Cancel').click());
  await button(page, /Workplace/).click();
  await heading(page, 'Workplace').waitFor();
  await pressAndAnswer(async () => {
    await page.getByText('Student', { exact: true }).waitFor({ state: 'detached' });
    await page.keyboard.press('Escape');
  });
  await firstName.click();
  expect([await firstName.inputValue(), await pressRelease(page).count()]).toEqual(['Edited', 0]);

  // What opens on top asks nothing, and makes way for the form when that is about to go.
  await send('Open', { type: 'security_data', entityId: 'eq-nobuys' });
  await pressCard(page);
  await heading(page, 'NBUY').waitFor();
  await pressAndAnswer(async () => {
    await firstName.waitFor();
    await button(page, 'Confirm').click();
  });
  await pressRelease(page).waitFor();
  await goBack(page);
  await selectedTab(page, 'Press Releases').waitFor();
  await page.getByText('Tech', { exact: true }).waitFor();
});

it('a token that has changed since the last run is sent once', async () => {
  const { page } = await turnOn();
  const getChanges = async () =>
    (await app.call('GET', '/test/requests'))
      .filter(({ method, path }: any) => method === 'PATCH' && path.startsWith(DEVICES))
      .map(({ body }: any) => body);
  await page.evaluate(key => localStorage.setItem(key, 'renewed'), TOKEN_KEY);
  const changed = page.waitForResponse(answer => answer.request().method() === 'PATCH');

  for (const sockets of [2, 3]) {
    await page.reload();
    await bell(page).waitFor();
    await untilConnected(sockets);
    await changed;
    await fire('alert-price');
    await cards(page).getByText('USFL price alert').waitFor();
    expect(await getChanges()).toEqual([{ token: 'renewed' }]);
  }
});

it('a sign-out without the removal of the device deletes its token', async () => {
  const { page, messages } = await turnOn();
  const id = await page.evaluate(() => localStorage.getItem('CURRENT_DEVICE_ID'));
  await app.answer({ method: 'DELETE', path: `${DEVICES}/${id}`, status: 500 });
  const askToLogOut = async () => {
    await button(page, 'Log out').click();
    await button(page, 'Confirm').click();
  };
  await openMenu(page);
  await askToLogOut();
  await page.getByText('Something went wrong', { exact: true }).waitFor();
  await untilNoToast(page);
  await askToLogOut();
  await button(page, 'Log in').waitFor();

  await until(async () => (await getSockets()).every(({ closedAt }) => closedAt));
  expect(await page.evaluate(key => localStorage.getItem(key), TOKEN_KEY)).toBeNull();
  await fire('alert-price');
  await signIn(page);
  expect([messages, await cards(page).count(), (await getSockets()).length]).toEqual([[], 0, 1]);
});
