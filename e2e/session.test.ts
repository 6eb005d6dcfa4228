/*
 * Follows a session through reloads, expiry, outages and log-out, and checks the screen, the
 * browser's storage and the recorded requests. Most tests sign in first, then cause a fault and
 * reload, since it is the next start of the app that has to cope with it. Faults come from three
 * places: replies planned at the test server, requests stopped in the browser, and the network
 * switched off. A fault set too early would be used up by the sign-in itself.
 */
import type { Page } from 'playwright-core';
import { logOut } from './account';
import { leave, phone, prepareApp, shiftDate, signIn, tablet, until } from './harness';

const app = prepareApp();

const ALLOWLIST = '/api/v3/data/config/app-version-allowlist';
const PROFILE = '/users/profile';
const STRUCTURE = '/api/v3/users/watchlists/structure';

const logIn = (page: Page) => page.getByRole('button', { name: 'Log in' });
const tabs = (page: Page) => page.getByRole('tab');
const heading = (page: Page, name: string) => page.getByRole('heading', { name });

const offlineBanner = (page: Page) => page.getByRole('alert').filter({ hasText: 'No internet' });

/**
 * The tabs are the proof that the app is open. A reload before they appear might interrupt the
 * log-in instead of testing a kept session.
 */
const signedIn = async (options?: Parameters<typeof app.open>[0]) => {
  const page = await app.open(options);
  await signIn(page);
  await tabs(page).first().waitFor();
  return page;
};

it.each([
  ['phone', phone],
  ['tablet', tablet],
])('on a %s a user logs in, sees five tabs, and logs out from the menu', async (_, viewport) => {
  const page = await signedIn({ viewport });
  expect(await tabs(page).allInnerTexts()).toEqual([
    'Markets',
    'News',
    'Search',
    'Movers',
    'Watchlist',
  ]);
  await logOut(page);
  // Neither a token nor the start of the user's address may remain in the tab's storage after the
  // log-out.
  expect(await page.evaluate(() => JSON.stringify({ ...sessionStorage }))).not.toMatch(/eyJ|demo@/);
});

it('a reload keeps the session of its tab alone, and no token lies in the local storage', async () => {
  const page = await signedIn();
  // A page of the same context shares the local storage but has a session storage of its own, so
  // the log-in button here shows that the session lives in the latter.
  const other = await page.context().newPage();
  await other.goto(app.addressOf('/'));
  await logIn(other).waitFor();
  await page.reload();
  await tabs(page).first().waitFor();
  // Still the one log-in from the beginning: the reload went on with the kept session.
  expect(await app.requests('/authentication/login')).toHaveLength(1);
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toContain('eyJ');
});

it('an expired token is refreshed by one call, which all others wait for', async () => {
  // The first token lasts 15 minutes, and the clock of the page is later moved on by 20, so the
  // next start finds it expired.
  await app.call('POST', '/test/tokens', { access: 15 * 60 });
  const page = await signedIn();
  await until(async () => (await app.requests(PROFILE)).length > 0);
  // Away from the app, so that none of its calls counts as one of the next start.
  await page.goto(app.addressOf('/privacy-policy'));
  const [used] = (await app.requests(PROFILE)).slice(-1);
  await page.addInitScript(shiftDate(20 * 60_000));
  // The new token needs the longer life. By the shifted clock 20 of its 60 minutes are already
  // gone, which leaves 40; with 15 it would look expired on arrival and be refreshed again.
  await app.call('POST', '/test/tokens', { access: 60 * 60 });
  const paths = [PROFILE, '/api/v3/users/watchlists/structure', '/api/v3/alerts-service/me/alerts'];
  const countCalls = () => Promise.all(paths.map(async path => (await app.requests(path)).length));
  // Requests add up over the whole test, so only a count above this one proves a call by the new
  // start.
  const earlier = await countCalls();

  await page.goto(app.addressOf('/'));
  await tabs(page).first().waitFor();
  await until(async () => (await countCalls()).every((count, index) => count > earlier[index]));
  const lasts = await Promise.all(paths.map(async path => (await app.requests(path)).pop()));
  const tokens = new Set(lasts.map(request => request?.headers.authorization));
  // One token among the three calls, and not the old one: all of them waited for the same refresh
  // instead of going out with the expired token or starting their own.
  expect(tokens.size).toBe(1);
  expect(tokens).not.toContain(used.headers.authorization);
  expect(await app.requests('/authentication/v2/token/refresh')).toHaveLength(1);
});

it('a dead session ends at the start screen with one message', async () => {
  const page = await signedIn();
  await app.call('POST', '/test/tokens', { revoke: true });
  await page.reload();
  await page.getByText('This session has been closed').waitFor();
  await logIn(page).waitFor();
  // Several calls can fail on a revoked session at once, yet the end of it may be tracked only
  // once.
  const events = await page.evaluate(() =>
    (window as any).trackerLog.filter(({ values }: any) =>
      JSON.stringify(values).includes('session-expired'),
    ),
  );
  expect(events).toHaveLength(1);
  const stored = await page.evaluate(() => ({ ...localStorage }));
  // Clearing the user's data must spare the chosen environment, while the last choice on the
  // movers screen goes.
  expect(stored).toMatchObject({ API_ENVIRONMENT: 'QA' });
  expect(stored).not.toHaveProperty('MOVERS_ACTIVE_ITEM');
});

it('the app opens without alerts, and their screens have them once the service is back', async () => {
  const page = await signedIn();
  const calls = /alerts-service/;
  // Answered in the browser, so these calls never reach the test server until the route is
  // removed.
  await page.context().route(calls, route => route.fulfill({ status: 503 }));
  await page.reload();
  await heading(page, "Today's Markets").waitFor();
  await page.getByRole('button', { name: 'Notifications' }).click();
  const reload = page.getByRole('button', { name: 'Reload' });
  await reload.waitFor();
  await page.context().unroute(calls);
  // Nobody presses the button: it has to go by itself once the service answers again.
  await reload.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Manage Notifications' }).waitFor();
});

it('a slow profile or list of versions keeps nobody on the splash screen', async () => {
  const page = await signedIn();
  // The first start must have made its profile call already, or that call would take the delayed
  // reply meant for the reload.
  await until(async () => (await app.requests(PROFILE)).length > 0);
  // The list comes after ten seconds and is empty, so it admits no version. The app has to open
  // before that and still give way to the update screen when the list arrives.
  await app.answer({ method: 'POST', path: ALLOWLIST, delay: 10_000, body: [] });
  await app.answer({ method: 'GET', path: PROFILE, delay: 30_000 });
  await page.reload();
  await heading(page, "Today's Markets").waitFor();
  await page.getByText('Update Available').waitFor();
  expect(await tabs(page).count()).toBe(0);
});

it('an outage after a log-in hides no watchlists, and the next user sees none of the first', async () => {
  const page = await app.open();
  const logInWithoutLists = async (user?: Parameters<typeof signIn>[1]) => {
    await page.route(`**${STRUCTURE}`, route => route.fulfill({ status: 503 }));
    await signIn(page, user);
    await tabs(page).last().click();
    await page.getByRole('button', { name: 'Reload' }).waitFor();
    // A failed load must not look like an account without lists, which would invite the user to
    // create a first one.
    expect(await page.getByText('Create your first watchlist!').count()).toBe(0);
    // From here on the next attempt by the app succeeds; the tests do not press "Reload".
    await page.unroute(`**${STRUCTURE}`);
  };
  // The app pauses longer after each failure.
  const patience = { timeout: 60_000 };
  await logInWithoutLists();
  await heading(page, 'Tech').waitFor(patience);
  await page.getByRole('tab', { name: 'Markets' }).click();
  await logOut(page);

  const next = { email: 'next@ulmara.example', password: 'next1234' };
  // Registered directly at the server, so that the page stays on the start screen, ready for the
  // second user.
  await app.call('POST', '/authentication/register', {
    ...next,
    firstName: 'Next',
    lastName: 'User',
    isTermsAccepted: true,
    source: 'MOBILE',
    sessionSource: 'MOBILE',
  });
  // With the lists unavailable again, leftovers of the first user would show in place of the
  // "Reload" button.
  await logInWithoutLists(next);
  await page.getByText('Create your first watchlist!').waitFor(patience);
});

it('the banner of a lost network leaves the top bar clear', async () => {
  const page = await signedIn();
  await page.context().setOffline(true);
  const banner = await offlineBanner(page).boundingBox();
  const title = heading(page, "Today's Markets");
  // The top of the title must lie at or below the lower edge of the banner. Once the network is
  // back, the second check wants the title to move up into that space again.
  await until(async () => (await title.boundingBox())!.y >= banner!.y + banner!.height);
  await page.context().setOffline(false);
  await until(async () => (await title.boundingBox())!.y < banner!.y + banner!.height);
});

it('a start without network opens the app, whose screens go on when the network returns', async () => {
  const page = await signedIn();
  const calls = /\/(api|users)\//;
  // Only the data calls fail here. With the whole network off, the reload could not fetch the app
  // itself.
  await page.context().route(calls, route => route.abort());
  await page.reload();
  await tabs(page).last().click();
  await page.getByRole('button', { name: 'Reload' }).waitFor();
  await page.context().setOffline(true);
  await offlineBanner(page).waitFor();
  // Removed before the network returns, since the calls made at that moment would otherwise be
  // aborted too.
  await page.context().unroute(calls);
  await page.context().setOffline(false);
  await heading(page, 'Tech').waitFor();
});

it('a version that may no longer run shows only the update screen', async () => {
  const page = await signedIn();
  await app.answer({ method: 'POST', path: ALLOWLIST, body: [] });
  await page.reload();
  await page
    .getByText(/update/i)
    .first()
    .waitFor();
  expect(await tabs(page).count()).toBe(0);
});

// The second link has more parts than a security and a tab, and the third holds an encoded slash.
it.each([
  ['opens the security it names', 'ulmara://security/eq-usfull/News', true],
  ['does nothing when it names none', 'ulmara://security/a/b/c', false],
  ['does nothing when it leads elsewhere', 'ulmara://security/..%2Fx', false],
])('a deep link %s', async (_, link, isOpened) => {
  // Encoding the whole link keeps its own escapes: "%2F" travels as "%252F" and is "%2F" again
  // after one decoding.
  const page = await app.open({ path: `/?link=${encodeURIComponent(link)}` });
  await signIn(page);
  const security = heading(page, 'USFL');
  if (isOpened) {
    await security.waitFor();
  } else {
    // The link is followed before the app takes a press: its page would lie over the bell by now.
    await page.getByRole('button', { name: 'Notifications' }).click();
    await heading(page, 'Notifications').waitFor();
    await leave(page, 'Notifications');
    await heading(page, "Today's Markets").waitFor();
    // No "Back" is left after the notifications are closed, so the link opened nothing beneath
    // them either.
    expect(await page.getByRole('button', { name: 'Back' }).count()).toBe(0);
  }
});
