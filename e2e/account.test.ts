import type { Page } from 'playwright-core';
import { logOut, openMenu, untilNoToast } from './account';
import { demo, getSent, leave, prepareApp, signIn, until, untilPressable } from './harness';
import { button, heading, sheet } from './locators';
import { getMouse } from './pointers';

const app = prepareApp();

const PROFILE = '/users/profile';
const EMAIL = '/users/profile/update-email';
const PASSWORD = '/users/profile/update-password';

const field = (page: Page, label: string) => page.getByLabel(label, { exact: true });
const marked = (page: Page) => page.locator('[aria-invalid="true"]');
const untilClosed = (page: Page) => page.getByTestId('backdrop').waitFor({ state: 'detached' });
const untilText = (page: Page, text: string) => page.getByText(text, { exact: true }).waitFor();

const fill = async (page: Page, texts: Record<string, string>) => {
  for (const [label, text] of Object.entries(texts)) await field(page, label).fill(text);
};
const answer = async (page: Page, name: string) => {
  await sheet(page).getByRole('button', { name, exact: true }).click();
  await untilClosed(page);
};
const logsIn = async (credentials: typeof demo) =>
  'jwt' in
  (await app.call('POST', '/authentication/login', { ...credentials, sessionSource: 'MOBILE' }));

const open = async (...rows: string[]) => {
  const page = await app.open();
  await signIn(page);
  await openMenu(page, ...rows);
  await untilPressable(page);
  return page;
};

describe('the menu', () => {
  it('names the build, opens the policies, and logs out on "Confirm" alone', async () => {
    const page = await open();
    await untilText(page, 'Version 1.0.0 - Build 1 - Environment DEV');
    await button(page, 'Log out').click();
    await answer(page, 'Cancel');

    await button(page, 'About').click();
    for (const [row, path] of [
      ['Terms & Conditions', '/terms-and-conditions'],
      ['Privacy Policy', '/privacy-policy'],
    ]) {
      const [opened] = await Promise.all([
        page.context().waitForEvent('page'),
        button(page, row).click(),
      ]);
      await opened.waitForURL(app.addressOf(path));
      await opened.close();
    }
    await leave(page, 'About');
    await leave(page, 'Account Settings');

    await logOut(page);
    await signIn(page);
    await openMenu(page);
    await untilText(page, 'Version 1.0.0 - Build 1 - Environment DEV');
  });

  it('spoils the tokens: one is renewed, two end the session over a changed form', async () => {
    const page = await open();
    const saveAfter = async (tool: string, alert: string, name: string) => {
      await button(page, tool).click();
      const closeButton = page.getByRole('alertdialog', { name: alert }).getByRole('button');
      const reachesScreen = await closeButton.evaluate((element: HTMLElement) => {
        const { x, y } = element.getBoundingClientRect();
        element.click();
        return !!document.elementFromPoint(x, y)?.closest('#root');
      });
      // As the second click of a double click would.
      expect(reachesScreen).toBe(false);
      await button(page, 'Profile').click();
      await untilPressable(page);
      await fill(page, { 'First name': name });
      await button(page, 'Save').click();
    };
    await saveAfter('[DEV] Invalidate access token', 'Access token invalidated', 'Robin');
    await untilText(page, 'Profile was updated successfully');
    expect(await app.requests('/authentication/v2/token/refresh')).toHaveLength(1);
    await leave(page, 'Edit Profile');

    await saveAfter(
      '[DEV] Invalidate refresh token',
      'Access and refresh tokens invalidated',
      'Kim',
    );
    await button(page, 'Log in').waitFor();
    expect(await sheet(page).count()).toBe(0);
  });
});

describe('the profile', () => {
  it('marks what is wrong, keeps the edits over a failure, and saves on what another device has changed', async () => {
    const page = await open('Profile');
    await fill(page, { 'First name': '', 'Last name': '', Email: 'x' });
    await button(page, 'Save').click();
    await untilText(page, "Field can't be empty Please enter a valid email");
    expect(await marked(page).count()).toBe(3);
    expect(await getSent(app, 'PUT', PROFILE)).toEqual([]);

    await fill(page, { 'First name': 'Robin', 'Last name': 'User', Email: demo.email });
    expect(await marked(page).count()).toBe(0);
    await app.answer({ method: 'PUT', path: PROFILE, status: 503 });
    await button(page, 'Save').click();
    await untilText(page, 'Something went wrong');
    await untilNoToast(page);

    await button(page, /^Workplace/).click();
    await page.getByRole('radio', { name: 'Student' }).click();
    await untilClosed(page);
    const email = 'new@ulmara.example';
    await fill(page, { Email: email });
    await app.callSigned('PUT', PROFILE, { firstName: 'Robin', lastName: 'Other' });
    let saveAddress = () => {};
    const maySaveAddress = new Promise<void>(resolve => (saveAddress = resolve));
    await page.route(`**${EMAIL}`, async route => {
      await maySaveAddress;
      await route.continue();
    });
    await button(page, 'Save').click();
    await untilText(page, 'Profile was updated successfully');
    // No question about what is on its way.
    await leave(page, 'Edit Profile');
    saveAddress();
    await untilText(page, 'Email was updated successfully');

    expect(await getSent(app, 'PUT', PROFILE)).toEqual([
      { firstName: 'Robin', lastName: 'User', workPlace: '' },
      { firstName: 'Robin', lastName: 'Other' },
      { firstName: 'Robin', lastName: 'Other', workPlace: 'student' },
    ]);
    expect(await getSent(app, 'PUT', EMAIL)).toEqual([{ email, newEmail: email }]);
    expect([await logsIn({ ...demo, email }), await logsIn(demo)]).toEqual([true, false]);
  });

  it('asks before it drops an edit', async () => {
    const page = await open('Profile');
    await fill(page, { 'First name': 'Robin' });
    await button(page, 'Back').click();
    await heading(page, 'Discard Changes?').waitFor();
    await answer(page, 'Cancel');

    await page.keyboard.press('Escape');
    await heading(page, 'Discard Changes?').waitFor();
    await page.getByTestId('backdrop').click({ position: { x: 10, y: 10 } });
    await untilClosed(page);
    expect(await field(page, 'First name').inputValue()).toBe('Robin');

    await button(page, 'Back').click();
    await answer(page, 'Confirm');
    await heading(page, 'Account Settings').waitFor();
    expect(await getSent(app, 'PUT', PROFILE)).toEqual([]);
  });
});

it('the password changes with the right current one alone, and its fields are emptied', async () => {
  const page = await open('Change Password');
  const getTexts = () =>
    Promise.all(['Current', 'New', 'Verify'].map(label => field(page, label).inputValue()));
  await field(page, 'Current').focus();
  // The return key leads to the next field.
  await page.keyboard.type('\nabcde1\nabcde1');
  await button(page, 'Save').press('Enter');
  await untilText(page, "Field can't be empty");
  expect(await marked(page).getAttribute('aria-label')).toBe('Current');

  await fill(page, { Current: 'wrong123' });
  await button(page, 'Save').press('Enter');
  await untilText(page, 'The current password is wrong.');
  expect(await getTexts()).toEqual(['wrong123', 'abcde1', 'abcde1']);

  await fill(page, { Current: demo.password });
  await button(page, 'Save').press('Enter');
  await untilText(page, 'Password was updated successfully');
  await until(async () => (await getTexts()).join('') === '');
  expect(await getSent(app, 'POST', PASSWORD)).toEqual([
    { password: 'wrong123', newPassword: 'abcde1' },
    { password: demo.password, newPassword: 'abcde1' },
  ]);
  expect(await logsIn({ ...demo, password: 'abcde1' })).toBe(true);
});

describe('the settings', () => {
  it('redraw the app in the chosen theme, and remember the choice', async () => {
    const page = await open('Settings', 'Color Theme');
    await page.emulateMedia({ colorScheme: 'dark' });
    const option = (name: string, checked?: boolean) =>
      page.getByRole('radiogroup', { name: 'Color Theme' }).getByRole('radio', { name, checked });
    const getTitleColor = () =>
      heading(page, 'Color Theme').evaluate(title => getComputedStyle(title).color);
    const choose = async (name: string) => {
      await option(name).click();
      await option(name, true).waitFor();
      return page.evaluate(() => [sessionStorage.themeName, sessionStorage.autoThemeFlag]);
    };

    const light = await getTitleColor();
    expect(await choose('Auto')).toEqual(['MIDNIGHT_THEME', 'YES']);
    const dark = await getTitleColor();
    expect(dark).not.toBe(light);

    await page.reload();
    await openMenu(page, 'Settings', 'Color Theme');
    await option('Auto', true).waitFor();
    expect(await getTitleColor()).toBe(dark);
    expect(await choose('Light')).toEqual(['ORIGINAL_THEME', 'NO']);
    expect(await getTitleColor()).toBe(light);
  });

  it('are reset on "Confirm", not by a swipe', async () => {
    const page = await open('Settings');
    await button(page, 'Reset Settings').click();
    const title = heading(page, 'Reset Settings');
    await title.hover();
    const { x, y } = (await title.boundingBox())!;
    const mouse = await getMouse(page);
    await mouse.down(x + 20, y + 5);
    for (let way = 20; way <= 200; way += 20) await mouse.move(x + 20, y + way);
    await mouse.up();
    await untilClosed(page);

    await button(page, 'Reset Settings').click();
    await answer(page, 'Confirm');
    await until(async () => (await getSent(app, 'DELETE', '/api/v3/users/settings')).length > 0);
    expect(await getSent(app, 'DELETE', '/api/v3/users/settings')).toHaveLength(1);
  });

  it('remove the account with its password alone', async () => {
    const page = await open('Settings');
    const password = field(page, 'Enter your password');
    await button(page, 'Delete Account').click();
    await button(page, 'Delete').click();
    await password.fill('wrong123');
    await button(page, 'Delete').click();
    await untilText(page, 'The current password is wrong.');
    await untilClosed(page);
    await untilNoToast(page);

    await button(page, 'Delete Account').click();
    expect(await password.inputValue()).toBe('');
    await password.fill(demo.password);
    await button(page, 'Delete').click();
    await button(page, 'Log in').waitFor();
    expect(await page.locator('[aria-live="assertive"]').count()).toBe(0);
    expect(await getSent(app, 'DELETE', PROFILE)).toEqual([
      { currentPassword: 'wrong123' },
      { currentPassword: demo.password },
    ]);
    await page.waitForFunction(
      () => !JSON.stringify([localStorage, sessionStorage]).includes('eyJ'),
    );
    expect(await logsIn(demo)).toBe(false);
  });
});

it('a user of single sign-on reads three notices and can change nothing', async () => {
  const page = await app.open();
  await button(page, 'Log in').click();
  await page.getByPlaceholder('Email').fill('sso@ulmara.example');
  const [popup] = await Promise.all([page.waitForEvent('popup'), button(page, 'Next').click()]);
  await button(popup, 'Sign in').click();

  await openMenu(page, 'Profile');
  await until(async () => (await field(page, 'Email').inputValue()) === 'sso@ulmara.example');
  await page.getByText('Ask your administrator to edit your profile.').waitFor();
  expect(await field(page, 'Email').isEditable()).toBe(false);
  expect(await button(page, /^(Save|Workplace)/).count()).toBe(0);
  await leave(page, 'Edit Profile');

  await button(page, 'Change Password').click();
  await page.getByText('Ask your administrator to change your password.').waitFor();
  expect(await button(page, 'Save').or(field(page, 'New')).count()).toBe(0);
  await leave(page, 'Change Password');

  await button(page, 'Settings').click();
  await button(page, 'Delete Account').click();
  await page.getByText('Ask your system administrator to delete your account.').waitFor();
  await answer(page, 'OK');
});
