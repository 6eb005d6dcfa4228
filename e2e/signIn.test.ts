/*
 * Takes users through sign-up, log-in, single sign-on, password reset and the choice of
 * environment. The helpers press and field act on the last match, because earlier screens may
 * still be in the document with the same labels. Counts of recorded requests show that a form was
 * sent exactly as often as it should be, and the storage is searched for tokens and personal data.
 * Accounts that a test needs beforehand are made by calling the server directly.
 */
import type { Page } from 'playwright-core';
import { logOut, untilNoToast } from './account';
import { demo, prepareApp, signIn, until } from './harness';

const app = prepareApp();

const LOG_IN = '/authentication/login';
const REGISTER = '/authentication/register';

/**
 * Names match by part, so "Sign up" also finds "Sign up for free" and "Log in" is found on more
 * than one step. The last match is the one on the newest screen.
 */
const press = async (page: Page, name: string) => {
  await untilNoToast(page);
  await page.getByRole('button', { name }).last().click();
};
const field = (page: Page, name: string) => page.getByPlaceholder(name).last();
const tabs = (page: Page) => page.getByRole('tab', { name: 'Markets' });

const toPasswordStep = async (page: Page, email: string) => {
  await press(page, 'Log in');
  await field(page, 'Email').fill(email);
  await press(page, 'Next');
  await page.getByText('Enter your password').waitFor();
};

/**
 * The default password is also the one that the reset test later expects to be refused.
 */
const register = (email: string, password = 'abcde1') =>
  app.call('POST', REGISTER, {
    isTermsAccepted: true,
    source: 'test',
    email,
    lastName: ' ',
    firstName: ' ',
    password,
    sessionSource: 'MOBILE',
  });

it('a new user signs up, passes the onboarding, and leaves nothing behind', async () => {
  const page = await app.open();
  await press(page, 'Sign up for free');
  // The trailing space is deliberate: the log-in at the end uses the address without it, so it
  // must have been dropped at registration.
  await field(page, 'Email').fill('robin@example.com ');
  await page.keyboard.press('Enter');
  // Typed without naming a field, so this works only if Enter has moved the focus on to the
  // password.
  await page.keyboard.type('abcde1');
  // The reply is held for a second so that the two further presses fall into the time when the
  // first request is still open.
  await app.answer({ method: 'POST', path: REGISTER, delay: 1000 });
  // One press, one request, however often it is made.
  await page.keyboard.press('Enter');
  await field(page, 'Password').press('Enter');
  await field(page, 'Password').press('Enter');
  await page.getByText('What is your name?').waitFor();
  expect(await app.requests(REGISTER)).toHaveLength(1);
  await page.getByText('Step 2 of 3').waitFor();
  await page.getByRole('progressbar', { name: 'Step 2 of 3' }).waitFor();
  // The account exists by now, so there is no way back to the form that created it.
  expect(await page.getByRole('button', { name: 'Back' }).count()).toBe(0);
  expect(await tabs(page).count()).toBe(0);

  await field(page, 'First name').fill('Robin');
  await press(page, 'Next');
  await page.getByText('Where do you work?').waitFor();
  await page.getByText('Financial Advisor or Family Office').click();
  await press(page, 'Finish');
  await tabs(page).waitFor();
  const updates = (await app.requests('/users/profile')).filter(({ method }) => method === 'PUT');
  // An array has to match in length as well, so this also demands a single update. The label
  // chosen on screen is sent as a short code.
  expect(updates).toMatchObject([{ body: { firstName: 'Robin', workPlace: 'fa-ria' } }]);

  await logOut(page);
  const stored = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  expect(stored).not.toMatch(/eyJ|robin/i);
  await signIn(page, { email: 'robin@example.com', password: 'abcde1' });
  await tabs(page).waitFor();
  // The answers were saved with the account, so a later log-in skips the onboarding.
  expect(await page.getByText('What is your name?').count()).toBe(0);
});

it('links lead on, by a slow press and by the Enter key', async () => {
  const page = await app.open();
  await press(page, 'Sign up for free');
  // The hint above the link goes when the field loses the focus.
  await field(page, 'Password').click();
  // The mouse button is held for 100 ms. The field loses the focus on the way down, and if the
  // vanishing hint moved the link before the release, the click would be lost.
  await page.getByRole('link', { name: 'Log in' }).click({ delay: 100 });
  await page.getByText('Welcome back').waitFor();
  await page.getByRole('link', { name: 'Sign up' }).press('Enter');
  await page.getByText('Create account').waitFor();
});

it('a taken address is flagged until it is corrected', async () => {
  const page = await app.open();
  await press(page, 'Sign up for free');
  await field(page, 'Email').fill(demo.email);
  await field(page, 'Password').fill('abcde1');
  await press(page, 'Sign up');
  await page.getByText('Email already in use.').waitFor();
  // The same address again must not be sent: the count stays at 1 until the field has been
  // changed.
  await press(page, 'Sign up');
  expect(await app.requests(REGISTER)).toHaveLength(1);
  await field(page, 'Email').fill('robin@example.com');
  await press(page, 'Sign up');
  await page.getByText('What is your name?').waitFor();
  expect(await app.requests(REGISTER)).toHaveLength(2);
});

it('a wrong password and a lost connection leave a button that works', async () => {
  const page = await app.open();
  await toPasswordStep(page, demo.email);
  await field(page, 'Password').fill('wrong1');
  await press(page, 'Log in');
  await page.getByText('Wrong email or password.').waitFor();

  await field(page, 'Password').fill(demo.password);
  await page.context().setOffline(true);
  await press(page, 'Log in');
  await page.getByText('Network Error').waitFor();
  await page.context().setOffline(false);
  await press(page, 'Log in');
  await tabs(page).waitFor();
  // The attempt without network never reached the server, so only the wrong password and the final
  // log-in are counted.
  expect(await app.requests(LOG_IN)).toHaveLength(2);
});

describe('single sign-on', () => {
  const openSignInPage = async () => {
    const page = await app.open();
    await press(page, 'Log in');
    await field(page, 'Email').fill('sso@ulmara.example');
    // The wait is set up before the press that opens the window, and awaited after it.
    const popup = page.waitForEvent('popup');
    await press(page, 'Next');
    return { page, popup: await popup };
  };

  it('signs in through a window of its own', async () => {
    const { page, popup } = await openSignInPage();
    await popup.getByRole('button', { name: 'Sign in' }).click();
    await tabs(page).waitFor();
    // The first profile call is what carries the new token, and it may follow the tabs a little
    // later.
    await until(async () => (await app.requests('/users/profile')).length > 0);
    const [first] = await app.requests('/users/profile');
    expect(first.headers.authorization).toMatch(/^Bearer eyJ/);
    expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('eyJ');
  });

  it.each(['another window', 'another site in that window'])(
    'takes no tokens from %s',
    async sender => {
      const { page, popup } = await openSignInPage();
      await popup.getByRole('button', { name: 'Sign in' }).waitFor();
      const forged = 'ulmara://sso?jwt=forged&refreshToken=forged';
      // The listener and its array live in the page, and the handle keeps them reachable, so
      // messages that arrive later are seen as well.
      const heard = await page.evaluateHandle(() => {
        const messages: unknown[] = [];
        addEventListener('message', ({ data }) => messages.push(data));
        return messages;
      });
      if (sender === 'another window') {
        // Here the sender is the app's own window: the origin is right, but it is not the window
        // opened for the sign-on.
        await page.evaluate(text => postMessage(text, '*'), forged);
      } else {
        const site = 'http://stranger.localhost/';
        // The reverse case: the right window, but showing a page of a different origin. The route
        // supplies that page, so no such host has to exist.
        await popup.route(site, route => route.fulfill({ contentType: 'text/html', body: '' }));
        await popup.evaluate(address => location.assign(address), site);
        await popup.waitForURL(site);
        await popup.evaluate(text => opener.postMessage(text, '*'), forged);
      }
      // Without proof that the message has arrived, the checks below could pass simply because
      // they ran too early.
      await until(() => heard.evaluate((messages, text) => messages.includes(text), forged));
      await popup.close();
      await page.getByText('SSO login failed. Please try again.').waitFor();
      // No profile call was made, so the forged tokens did not start a session.
      expect(await app.requests('/users/profile')).toEqual([]);
    },
  );

  it('stays on the e-mail step when that window is closed', async () => {
    const { page, popup } = await openSignInPage();
    await popup.close();
    await page.getByText('SSO login failed. Please try again.').waitFor();
    await page.getByText('Welcome back').waitFor();
    expect(await page.evaluate(() => ({ ...sessionStorage }))).toEqual({});
  });
});

it('a forgotten password is replaced with the help of a code', async () => {
  // The apostrophe shows whether the address reaches the text on screen unescaped.
  const email = "o'neil@example.com";
  await register(email);
  const page = await app.open();
  await toPasswordStep(page, email);
  await page.getByRole('link', { name: 'Reset it' }).click();
  await press(page, 'Continue');
  await page.getByText('Reset code was sent.').waitFor();
  await page.getByText(`Please enter the code we sent to ${email}`).waitFor();
  await field(page, 'Enter your code').fill('000000');
  await press(page, 'Continue');
  await page.getByText('Wrong code.').waitFor();
  // A refused code stays in the field to be corrected.
  expect(await field(page, 'Enter your code').inputValue()).toBe('000000');
  await field(page, 'Enter your code').fill('123456');
  await press(page, 'Continue');
  await field(page, 'Enter new password').fill('newpass1');
  await press(page, 'Reset password');
  // The reset signs the user in directly, with no further log-in step.
  await tabs(page).waitFor();
  // A refused log-in still resolves here, with the message in its body, so the old password is
  // checked by content and not by a rejection.
  await expect(
    app.call('POST', LOG_IN, { email, password: 'abcde1', sessionSource: 'MOBILE' }),
  ).resolves.toMatchObject({ message: 'Wrong email or password.' });
});

it('a change of the environment outlives the sign-out', async () => {
  const page = await app.open();
  const prod = page.getByRole('radio', { name: 'PROD' });
  // Choosing an environment reloads the page. Both are started together so that a quick load event
  // is not missed.
  await Promise.all([page.waitForEvent('load'), prod.click()]);
  await signIn(page);
  await tabs(page).waitFor();
  // The prefix in the path shows that the log-in really went to the chosen environment.
  expect(await app.requests(`/prod${LOG_IN}`)).toHaveLength(1);
  await logOut(page);
  expect(await prod.getAttribute('aria-checked')).toBe('true');
});
