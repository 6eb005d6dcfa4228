// What the tests of the detail view and its benchmark share.
import type { Page } from 'playwright-core';
import { leave, signIn, untilGone, untilPressable } from './harness';
import { createLiveRecord } from './liveRecord';
import { radio, sheet } from './locators';
import { ROWS, showWatchlists } from './watchlists';

/** A Saturday: for shares no quotes come but those that are sent by hand. */
export const WEEKEND = Date.parse('2030-03-16T15:00:00Z');

export const column = (
  key: string,
  label: string,
  periodLabel: string | null,
  valueFormat: string | null,
  cellFormat = 'value/ciq',
) => ({ parentId: key, key, label, periodLabel, valueFormat, cellFormat });

/** Fifteen columns that move with the quotes, as the device stores them. */
export const LIVE_COLUMNS = [
  column('lastPrice', 'Last Price', null, '8.88', 'value/price'),
  column('today-change-pct', '1-Day %', null, '*8.88%', 'value/chgPercent'),
  column('volume', 'Volume (Shrs)', null, '8'),
  column('relativeVolume', 'Rel. Volume', null, '8.8x'),
  column('mkt', 'Market Cap', null, '$888.8B'),
  column('ev', 'Enterprise Value', null, '$888.8B'),
  column('chg52wHighPct', 'Below 52W High %', null, '*8.88%', 'value/chgPercent'),
  column('chg52wLowPct', 'Above 52W Low %', null, '*8.88%', 'value/chgPercent'),
  column('chg1mPct_adj', 'Total Return', '1M', '*8.88%', 'value/chgPercent'),
  column('chg3mPct_adj', 'Total Return', '3M', '*8.88%', 'value/chgPercent'),
  column('chg1yPct_adj', 'Total Return', '1Y', '*8.88%', 'value/chgPercent'),
  column('10yCAGR_adj', 'Tot. Return %, Annual', '10Y', '*8.88%', 'value/chgPercent'),
  column('evs', 'EV/Sales', 'NTM', '8.8x'),
  column('pe', 'P/E', 'NTM', '8.8x'),
  column('evebitda', 'EV/EBITDA', 'NTM', '8.8x'),
];

/** The storage of a device on which this watchlist is the chosen one, with these choices if any. */
export const rememberWatchlist = (watchlistId: string, label: string, choices?: object) => {
  const config = {
    watchlistId,
    sorted: null,
    currency: 'USD',
    sectionsCollapsedState: [],
    currencyDenomination: 'millions',
    ...choices,
  };
  return {
    WATCHLISTSACTIVE_ITEM: JSON.stringify({ id: watchlistId, label }),
    'persist:root': JSON.stringify({ watchlistsColumnsConfig: { data: choices ? [config] : [] } }),
  };
};

/** A live record. The day's change is measured from 100. */
export const quote = (ULX: string, price: number, volume = 1_000_000) =>
  createLiveRecord(
    ULX,
    WEEKEND,
    [100, '2030-03-14', null, null],
    [price, volume, WEEKEND],
    1_000_000,
  );

export const cellsOf = (page: Page, columnKey: string) =>
  page.locator(`[data-testid="column-${columnKey}"] [role="button"]`);

/** The screens below the topmost one have controls of the same names. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

export const done = async (page: Page) => {
  await button(page, 'Done').click();
  await sheet(page).waitFor({ state: 'detached' });
};

const untilRows = (page: Page) => page.locator(ROWS).first().waitFor();

/** To the watchlist tab, once its rows have come. */
export const showWatchlistTab = async (page: Page) => {
  await showWatchlists(page);
  await untilRows(page);
};

/** The same from the signed-out start. */
export const showWatchlist = async (page: Page) => {
  await signIn(page);
  await showWatchlistTab(page);
};

export const switchWatchlist = async (page: Page, title: string) => {
  await button(page, 'My Watchlists').click();
  await radio(page, title).click();
  await untilGone(page, 'My Watchlists');
  await page.getByRole('heading', { name: title }).waitFor();
  await untilRows(page);
};

/** From the watchlist tab to the table, once it has its values and rests. */
export const showTable = async (page: Page) => {
  await button(page, 'Detail view').click();
  await cellsOf(page, 'ticker').first().waitFor();
  await untilPressable(page);
  await page.getByTestId('header-ticker').hover();
};

export const leaveTable = async (page: Page) => {
  await button(page, 'Back').click();
  await page.getByTestId('header-ticker').waitFor({ state: 'detached' });
};

export const openSettings = async (page: Page) => {
  await button(page, 'Detail View Settings').click();
  await page.getByRole('heading', { name: 'Detail View Settings' }).waitFor();
};

/** From the table to its chosen columns. */
export const openSelection = async (page: Page) => {
  await openSettings(page);
  await button(page, /^Columns/).click();
  await page.getByRole('heading', { name: 'Current Selection' }).waitFor();
};

export const closeSettings = (page: Page) => leave(page, 'Detail View Settings');

/** The offsets of the header and of all sections that are drawn. */
export const getOffsets = (page: Page) =>
  page.$$eval('[data-testid^="sideways-"]', lists => lists.map(list => list.scrollLeft));

/**
 * Notes from now on every cell in which anything changes, comes or goes. The returned function
 * ends that and gives their columns.
 */
export const watchCells = async (page: Page) => {
  const changed = await page.evaluateHandle(() => {
    const cells = new Map<Node, string>();
    const observer = new MutationObserver(records => {
      for (const { target, addedNodes, removedNodes } of records) {
        const element = target instanceof Element ? target : target.parentElement;
        const stack = element?.closest('[data-testid^="column-"]');
        const cell = element?.closest('[role="button"]');
        if (!stack) continue;
        const key = stack.getAttribute('data-testid')!.slice('column-'.length);
        for (const node of cell ? [cell] : [...Array.from(addedNodes), ...Array.from(removedNodes)])
          cells.set(node, key);
      }
    });
    observer.observe(document.querySelector('[data-testid="detail-view-sections"]')!, {
      subtree: true,
      childList: true,
      characterData: true,
      attributes: true,
    });
    return { cells, observer };
  });
  return () =>
    changed.evaluate(({ cells, observer }) => {
      observer.disconnect();
      return [...cells.values()].sort();
    });
};
