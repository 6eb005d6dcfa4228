// What the tests of the watchlists share.
import type { BrowserContextOptions, Page } from 'playwright-core';
import { type App, demo, getSent, MORNING, signIn, until } from './harness';
import { isHydration } from './hydration';

export const WATCHLISTS = '/api/v3/users/watchlists';

/** The rows that show values, on this tab: the markets lie beside it with rows of their own. */
export const ROWS = '[data-testid="watchlist"] [aria-label$="%"]';

/** The last one: the screen has a tab of that name too. */
export const showWatchlists = (page: Page) =>
  page.getByRole('tab', { name: 'Watchlist', exact: true }).last().click();

/** While the markets are open, on a device that remembers this watchlist of the demo account. */
export const signInWith = async (
  app: App,
  id: string,
  label: string,
  options?: BrowserContextOptions,
) => {
  await app.call('POST', '/test/reset', { now: MORNING });
  const stored = { WATCHLISTSACTIVE_ITEM: JSON.stringify({ id: `watchlist-${id}`, label }) };
  const page = await app.open({ stored, ...options });
  await signIn(page);
  // Else the lookup of an alert's watchlist could take an answer that a test has planned.
  await until(async () => (await getSent(app, 'GET', `${WATCHLISTS}/watchlist-tech`)).length > 0);
  await until(async () => (await getSent(app, 'POST', '/api/v3/data/keys')).some(isHydration));
  return page;
};

/** What the service holds: a watchlist by its id, or the "structure". */
export const readStored = (app: App, name: string, account = demo): Promise<any> =>
  app.callSigned('GET', `${WATCHLISTS}/${name}`, undefined, account);
