/*
 * Tests the picker, where watchlists are chosen, ordered and created, and the settings, where one
 * is renamed or deleted. Each test starts with openWatchlists, which resets the service before the
 * page is opened and ends with Tech on the screen. From there openPicker, choose and openSettings
 * lead to the sheet in question. The outcome is read in three places: the heading on the page, the
 * titles held by the service, and the requests that getSent returns, which show that nothing was
 * saved twice or by mistake.
 */
import type { Locator, Page } from 'playwright-core';
import { getSent, MORNING, prepareApp, signIn, until, untilPressable } from './harness';
import { button, heading, radio } from './locators';
import { getFinger, getMouse, type Pointer } from './pointers';
import { readStored, ROWS, showWatchlists, WATCHLISTS } from './watchlists';

const app = prepareApp();

const TECH = `${WATCHLISTS}/watchlist-tech`;

const nameField = (page: Page) => page.getByRole('textbox', { name: 'Watchlist name' });

/** The titles that the service holds, in its order. */
const getStoredTitles = async (): Promise<string[]> =>
  (await readStored(app, 'structure')).map(({ title }: { title: string }) => title);

const openWatchlists = async (options?: Parameters<typeof app.open>[0]) => {
  await app.call('POST', '/test/reset', { now: MORNING });
  const page = await app.open(options);
  await signIn(page);
  await showWatchlists(page);
  await heading(page, 'Tech').waitFor();
  return page;
};

const openPicker = async (page: Page) => {
  await button(page, 'My Watchlists').click();
  // A trial click waits until the row is visible, at rest and not covered, but does not press it,
  // so nothing is chosen.
  await radio(page, 'Empty').click({ trial: true });
  await untilPressable(page);
};

const choose = async (page: Page, title: string) => {
  await openPicker(page);
  await radio(page, title).click();
  await heading(page, title).waitFor();
};

/** The icon does nothing until the watchlist is loaded. */
const openSettings = async (page: Page) => {
  await page.locator(ROWS).first().waitFor();
  await button(page, 'Watchlist Settings').click();
  // The click waits until the field has stopped moving and leaves the focus in it.
  await nameField(page).click();
};

describe('the picker', () => {
  const getBox = async (row: Locator) => (await row.boundingBox())!;

  /** Holds a row until it is lifted, and lets it go once the row above or below has made way. */
  const drag = async (pointer: Pointer, row: Locator, target?: Locator) => {
    // Lets the sheet come to rest first, as the box measured next is the basis for all that
    // follows.
    await row.click({ trial: true });
    const { width, height, y } = await getBox(row);
    const [x, start] = [width / 2, y + height / 2];
    await pointer.down(x, start);
    // A lifted row grows: one of 300 pixels counts as lifted above 312.
    await until(async () => (await getBox(row)).width > width * 1.04);
    if (target) {
      const goal = (await getBox(target)).y;
      for (let step = 1; step <= 10; step++)
        await pointer.move(x, start + ((goal - y) * step) / 10);
      // The neighbour has made way when it has moved by more than half the height of a row.
      await until(async () => Math.abs((await getBox(target)).y - goal) > height / 2);
    }
    await pointer.up();
    // Back at exactly its old width, the row has settled, and the next drag can measure it afresh.
    await until(async () => (await getBox(row)).width === width);
  };

  it('a chosen watchlist is shown, marked, and remembered after a restart', async () => {
    const page = await openWatchlists();
    await choose(page, 'Empty');
    await page.getByText('No tickers in this watchlist').waitFor();
    await page.reload();
    await showWatchlists(page);
    await heading(page, 'Empty').waitFor();
    await openPicker(page);
    const marked = page.getByRole('radiogroup').getByRole('radio', { checked: true });
    // Comparing the whole list also shows that no second watchlist is marked.
    expect(await marked.allInnerTexts()).toEqual(['Empty']);
  });

  it.each([
    ['the mouse', getMouse, false],
    ['a finger', getFinger, true],
  ])('a drag with %s saves the order and chooses nothing', async (_, getPointer, hasTouch) => {
    const page = await openWatchlists({ hasTouch });
    const [first, second, third, fourth, ...others] = await getStoredTitles();
    // The chosen watchlist is neither of the two that are dragged, so a drag that chose its row
    // would show in the mark.
    await choose(page, second);
    await openPicker(page);
    const pointer = await getPointer(page);
    const getOrders = () => getSent(app, 'PUT', `${WATCHLISTS}/structure`);

    await drag(pointer, radio(page, first), radio(page, third));
    await until(async () => (await getOrders()).length === 1);
    // Without a target the row is lifted and put down in place. This still sends a second PUT, and
    // the order stays as the first drag left it.
    await drag(pointer, radio(page, fourth));
    await until(async () => (await getOrders()).length === 2);
    expect(await getStoredTitles()).toEqual([second, third, first, fourth, ...others]);
    expect(await page.getByRole('radio', { checked: true }).allInnerTexts()).toEqual([second]);

    // After the drags a plain press must choose again.
    await radio(page, first)[hasTouch ? 'tap' : 'click']();
    await heading(page, first).waitFor();
  });

  it('"+" creates one watchlist, however often the return key is pressed', async () => {
    const page = await openWatchlists();
    await openPicker(page);
    await button(page, 'Create watchlist').click();
    await nameField(page).fill('Dropped');
    await button(page, 'Cancel').click();
    await nameField(page).waitFor({ state: 'detached' });

    await button(page, 'Create watchlist').click();
    // The name typed before "Cancel" must not come back.
    expect(await nameField(page).inputValue()).toBe('');
    expect(await button(page, 'Confirm').isDisabled()).toBe(true);
    // Return on an empty name must create nothing, just as "Confirm" is disabled.
    await nameField(page).press('Enter');
    // Each line break is typed as a press of the return key, so the name is confirmed twice in a
    // row. The single POST expected below covers these two, the press on the empty field and the
    // cancelled attempt.
    await page.keyboard.type('Banks\n\n');
    await heading(page, 'Banks').waitFor();
    await page.getByText('No tickers in this watchlist').waitFor();
    expect(await getSent(app, 'POST', WATCHLISTS)).toHaveLength(1);
    expect((await getStoredTitles()).pop()).toBe('Banks');
  });
});

describe('the settings', () => {
  // The point lies outside the sheet. Waiting first matters because a bare mouse click, unlike one
  // on a locator, makes no checks of its own.
  const pressBackdrop = (page: Page) => untilPressable(page).then(() => page.mouse.click(20, 100));
  const untilClosed = (page: Page) => nameField(page).waitFor({ state: 'detached' });

  // Makes Tech the source of the movers and returns to the watchlists, so that a later renaming or
  // deletion has something to carry over.
  const followWithMovers = async (page: Page) => {
    await page.getByRole('tab', { name: 'Movers' }).click();
    await button(page, 'Market Movers').click();
    await radio(page, 'Tech').click();
    await radio(page, 'Tech').waitFor({ state: 'detached' });
    await showWatchlists(page);
  };
  const untilMoversShow = async (page: Page, source: string) => {
    await page.getByRole('tab', { name: 'Movers' }).click();
    await page.getByText(/^Gainers: \d/).waitFor();
    await heading(page, source).waitFor();
    const getStored = () => page.evaluate(() => localStorage.getItem('MOVERS_ACTIVE_ITEM'));
    // The stored choice may be written after the heading has changed, so it is polled as well.
    await until(async () => JSON.parse((await getStored())!).label === source);
  };

  it('take the focus, keep it, and give it back', async () => {
    const page = await openWatchlists();
    await page.locator(ROWS).first().waitFor();
    const opener = button(page, 'Watchlist Settings');
    await opener.press('Enter');
    await nameField(page).waitFor();
    const reached = new Set<string>();
    for (let presses = 0; presses < 8; presses += 1) {
      await page.keyboard.press('Tab');
      reached.add(
        // On its way round the focus leaves the page for the browser's own bar.
        await page.evaluate(() => {
          const focused = document.activeElement!;
          return focused === document.body ? '' : focused.textContent;
        }),
      );
    }
    // A set keeps the order of first arrival and drops repeats, so eight presses shrink to one
    // round. The empty text stands for the page body and for elements without text. "Done" is
    // missing because it is disabled while the name is unchanged.
    expect([...reached]).toEqual(['', 'Edit Watchlist', 'Notifications', 'Delete Watchlist']);
    await page.keyboard.press('Escape');
    await until(() => opener.evaluate(element => element === document.activeElement));
  });

  it('a new name is saved on every way of leaving, and the movers follow', async () => {
    const page = await openWatchlists();
    await followWithMovers(page);
    // The keys serve as the new names too, so a failure tells which way of leaving has lost its
    // name.
    const ways = {
      Done: () => button(page, 'Done').click(),
      Backdrop: () => pressBackdrop(page),
      Back: () => page.keyboard.press('Escape'),
      Edited: async () => {
        await button(page, 'Edit Watchlist').click();
        await heading(page, 'Edit Watchlist').waitFor();
        // The editor lies over the settings, and its "Done", the last one, must close both.
        await button(page, 'Done').last().click();
      },
    };
    for (const [title, leave] of Object.entries(ways)) {
      await openSettings(page);
      await nameField(page).fill(title);
      await leave();
      await untilClosed(page);
      await heading(page, title).waitFor();
      await until(async () => (await getStoredTitles())[0] === title);
    }
    // One PATCH for each way, in the order of the loop: first Done, then Backdrop, Back and
    // Edited.
    expect(await getSent(app, 'PATCH', TECH)).toEqual(Object.keys(ways).map(title => ({ title })));
    await untilMoversShow(page, 'Edited');
  });

  it('an empty or unchanged name is not saved, one of blanks is', async () => {
    const page = await openWatchlists();
    // The blank name comes last because it is saved. Before it the watchlist must still be called
    // Tech, or the second round would be a real change.
    for (const title of ['', 'Tech', ' ']) {
      await openSettings(page);
      // Another name goes in first, so that even "Tech" is typed anew and the sheet has to compare
      // it with the saved one.
      await nameField(page).fill('Other');
      await nameField(page).fill(title);
      expect(await button(page, 'Done').isEnabled()).toBe(title === ' ');
      await pressBackdrop(page);
      await untilClosed(page);
    }
    await until(async () => (await getStoredTitles())[0] === ' ');
    expect(await getSent(app, 'PATCH', TECH)).toEqual([{ title: ' ' }]);
  });

  it('a deletion asks first, drops an unsaved name, and moves header and movers on', async () => {
    const page = await openWatchlists();
    const [, ...others] = await getStoredTitles();
    await followWithMovers(page);
    await openSettings(page);
    await nameField(page).fill('Unsaved');
    const question = page.getByText('Are you sure you want to delete the watchlist "Tech"?');
    for (const answer of ['Cancel', 'Delete']) {
      // Checked at the start of each round, so the second round shows that "Cancel" has deleted
      // nothing.
      expect(await getSent(app, 'DELETE', TECH)).toEqual([]);
      await button(page, 'Delete Watchlist').click();
      await question.waitFor();
      await button(page, answer).click();
      await question.waitFor({ state: 'detached' });
    }
    await heading(page, others[0]).waitFor();
    await untilMoversShow(page, 'Nasdaq 100');
    expect(await getStoredTitles()).toEqual(others);
    // The name typed before the deletion must never have been sent.
    expect(await getSent(app, 'PATCH', TECH)).toEqual([]);
  });

  it('a follower has all but the editing', async () => {
    const page = await openWatchlists();
    await choose(page, 'Followed');
    await openSettings(page);
    expect(await nameField(page).inputValue()).toBe('Followed');
    await button(page, 'Notifications').waitFor();
    await button(page, 'Delete Watchlist').waitFor();
    // A count does not wait, so it is taken only after the other two buttons have appeared.
    expect(await button(page, 'Edit Watchlist').count()).toBe(0);
  });
});
