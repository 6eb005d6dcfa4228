/*
 * Checks in a running browser what the history's back button does in the app: it closes a sheet or
 * a dialog first, then goes back by screens and tabs, and leaves the app from the first screen.
 * Leaving can be seen because such a test starts on another page, which puts an entry before the
 * app's own. One helper presses back and waits for the app to stand on its entry again, another
 * waits for the other page's address. A further test presses twice in the same place, to see that
 * the second press does not reach the screen that follows.
 */
import type { Locator, Page } from 'playwright-core';
import { prepareApp, signIn } from './harness';

const app = prepareApp();

const ELSEWHERE = '/privacy-policy';

const button = (page: Page, name: string) => page.getByRole('button', { name }).last();
const currentTab = (page: Page, name: string) => page.getByRole('tab', { name, selected: true });

/** The app, reached from another page. */
const comeFromElsewhere = async (path = '/') => {
  const page = await app.open({ path: ELSEWHERE });
  await page.goto(app.addressOf(path));
  return page;
};

/** The browser's back button, and the app's return to its entry in the history. */
const pressBack = async (page: Page) => {
  // A handle keeps the returned object alive in the page, so the wait below sees the flag change
  // after this call has returned. A plain evaluate would give a copy that stays false.
  const press = await page.evaluateHandle(() => {
    const entry = history.state;
    const found = { isBack: false };
    // Listens before going back, since the event comes later. Once true the flag stays true, even
    // if another popstate with a different state follows.
    addEventListener('popstate', ({ state }) => (found.isBack ||= state === entry));
    history.back();
    return found;
  });
  await page.waitForFunction(({ isBack }) => isBack, press);
};

const leave = async (page: Page) => {
  // Here the document itself goes away, and a flag inside it with it, so the address is what is
  // waited for.
  await page.evaluate(() => history.back());
  await page.waitForURL(app.addressOf(ELSEWHERE));
};

/** Clicks, and tells whether the same place takes a press as soon as the next screen is there. */
const isPressableAfterClick = async (control: Locator) => {
  // Hovering first scrolls the control into view, so the box measured next is where a second press
  // would land.
  await control.hover();
  const answers = await control.evaluateHandle((element: HTMLElement) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const found: boolean[] = [];
    // Not after a time, so that the speed of the machine plays no part.
    new MutationObserver(() => {
      // Quotes change the page too, while the control's screen is still in front.
      if (element.isConnected && !element.closest('[aria-hidden="true"]')) return;
      // False when the topmost element at the control's middle lies outside the app's root, or
      // when there is none.
      found.push(!!document.elementFromPoint(x + width / 2, y + height / 2)?.closest('#root'));
    }).observe(document.body, { attributes: true, childList: true, subtree: true });
    // Must come after the observer is set up, or the change of screens could pass unseen.
    element.click();
    return found;
  });
  await control.page().waitForFunction(found => found.length > 0, answers);
  // Later changes add further answers; the first one tells how things stood when the next screen
  // came.
  return answers.evaluate(found => found[0]);
};

it('the second click of a double click does not reach the next screen', async () => {
  const page = await app.open();
  await signIn(page);
  expect(await isPressableAfterClick(button(page, 'Notifications'))).toBe(false);
  expect(await isPressableAfterClick(button(page, 'Back'))).toBe(false);
  // An ordinary click waits until the tab can take it, so this also shows that presses get through
  // again.
  await page.getByRole('tab', { name: 'Search' }).click();
  await currentTab(page, 'Search').waitFor();
});

describe("the browser's back button", () => {
  it('closes a sheet, goes back by screens and tabs, and leaves only from the first', async () => {
    const page = await comeFromElsewhere();
    await signIn(page);
    await page.frameLocator('iframe').locator('svg path').first().waitFor({ state: 'attached' });
    await page.getByRole('tab', { name: 'Search' }).click();
    await button(page, 'Apply filter').click();
    const choice = page.getByRole('radio', { name: 'Equities' });
    await choice.waitFor();
    // The sheet alone closes: the tab below it is still Search.
    await pressBack(page);
    await choice.waitFor({ state: 'detached' });
    await currentTab(page, 'Search').waitFor();

    await pressBack(page);
    await button(page, 'Account Settings').click();
    await button(page, 'Log out').waitFor();
    await pressBack(page);
    await button(page, 'Log out').waitFor({ state: 'detached' });
    await currentTab(page, 'Markets').waitFor();
    await leave(page);

    // Back in the app from the other page, the button must work as before.
    await page.goForward();
    await button(page, 'Account Settings').click();
    await button(page, 'Log out').waitFor();
    await pressBack(page);
    await button(page, 'Log out').waitFor({ state: 'detached' });
  });

  it('leads from a deep link to the tabs, also after a reload', async () => {
    const page = await comeFromElsewhere('/?link=ulmara://security/eq-usfull');
    await signIn(page);
    await page.getByRole('heading', { name: 'USFL' }).waitFor();
    await page.reload();
    await page.getByRole('heading', { name: 'USFL' }).waitFor();
    await pressBack(page);
    await currentTab(page, 'Markets').waitFor();
    await leave(page);
  });

  it('closes a dialog before its screen', async () => {
    const page = await app.open();
    await signIn(page);
    await page.getByRole('tab', { name: 'News' }).click();
    await page.evaluate(() => {
      // The test adds this dialog straight to the body, so no screen of the app knows of it. The
      // selector below asks for the open attribute, so closing is enough and removal is not
      // needed.
      document.body.appendChild(document.createElement('dialog')).showModal();
    });
    await pressBack(page);
    await page.locator('dialog[open]').waitFor({ state: 'detached' });
    await currentTab(page, 'News').waitFor();
  });
});
