/*
 * Tests the editor of a watchlist, where tickers and groups are dragged, removed, renamed and
 * added. The usual path is to read the starting order with getStored, make the gesture, wait for
 * the new order with untilShown, and compare the service with expectStored, which also counts the
 * saves. Both drag and lift take a Pointer, so the same steps run with a mouse and with a finger.
 * The stored side speaks in ids and the shown side in labels, so the tests keep the two orders
 * apart and match them by position.
 */
import type { Locator, Page } from 'playwright-core';
import { getSent, phone, prepareApp, until, untilPressable } from './harness';
import { button, heading } from './locators';
import { getFinger, getMouse, type Pointer } from './pointers';
import { readStored, ROWS, showWatchlists, signInWith, WATCHLISTS } from './watchlists';

const app = prepareApp();

/**
 * The name of a grip is "Reorder " and the label of its row. getShown cuts off these eight
 * characters to get the label.
 */
const grips = (page: Page) => page.getByRole('button', { name: /^Reorder / });
const getPath = (id: string) => `${WATCHLISTS}/watchlist-${id}`;

/** The service's sections in their order, each as its title and its securities. */
const getStored = async (id: string): Promise<string[][]> => {
  const { data } = await readStored(app, `watchlist-${id}`);
  const { sections, sectionsOrder, ULXsOrder } = data.tickersListGroups[0];
  // The order of the sections comes from sectionsOrder, not from their place in the array.
  return sections
    .sort((a: any, b: any) => sectionsOrder.indexOf(a.key) - sectionsOrder.indexOf(b.key))
    .map(({ title, ULXs }: any) => [title, ...ULXsOrder.filter((ULX: any) => ULXs.includes(ULX))]);
};

/**
 * The number of saves counts from the start of the test, not from the last call. The wait accepts
 * more than expected, and the final check then fails on a surplus save.
 */
const expectStored = async (id: string, saves: number, sections: string[][]) => {
  const getSaves = () => getSent(app, 'PUT', getPath(id));
  await until(async () => (await getSaves()).length >= saves);
  expect(await getStored(id)).toEqual(sections);
  expect(await getSaves()).toHaveLength(saves);
};

/** From the top down. */
const getShown = (page: Page) =>
  grips(page).evaluateAll(all => all.map(grip => grip.getAttribute('aria-label')!.slice(8)));

const untilShown = (page: Page, labels: string[]) =>
  until(async () => (await getShown(page)).join() === labels.join());

/**
 * Where the title of the editor stands, in pixels from the top, once the sheet has arrived.
 * openEditor goes on as soon as it is above 39.
 */
const TITLE_TOP = 38;

const showWatchlist = async (page: Page) => {
  await showWatchlists(page);
  await page.locator(ROWS).first().waitFor();
};

const openEditor = async (page: Page) => {
  await button(page, 'Watchlist Settings').click();
  await button(page, 'Edit Watchlist').click();
  await grips(page).first().waitFor();
  // Until the sheet rests. A hover would wait as well, but may scroll the list while it does.
  await until(async () => (await heading(page, 'Edit Watchlist').boundingBox())!.y < TITLE_TOP + 1);
  await untilPressable(page);
};

const start = async (id: string, hasTouch = false) => {
  const page = await signInWith(app, id, id, { hasTouch });
  await showWatchlist(page);
  await openEditor(page);
  return page;
};

const getMiddle = async (element: Locator) => {
  const { x, y, width, height } = (await element.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
};

/** The list takes no drag until it has measured and placed its rows, and the last drag has ended. */
const lift = async (pointer: Pointer, grip: Locator) => {
  const page = grip.page();
  // Rows that the list has placed carry both an absolute position and a scale in their style.
  // Without such a row the list is not ready yet.
  const row = page
    .locator('[style*="position: absolute"][style*="scale("]')
    .filter({ has: grips(page) });
  // The open bracket text "scale(1.0" fits a row that is still raised, such as 1.05 or 1.02, but
  // not one at rest with scale(1).
  await until(
    async () =>
      (await row.count()) > 0 && (await page.locator('[style*="scale(1.0"]').count()) === 0,
  );
  const from = await getMiddle(grip);
  await pointer.down(from.x, from.y);
  // Moves may begin only when the row is fully raised, so the caller gets the starting point back
  // no sooner.
  await page.locator('[style*="scale(1.05)"]').waitFor();
  return from;
};

/** Takes a row to the place of another, and lets it go when that one has made way. */
const drag = async (pointer: Pointer, grip: Locator, target: Locator) => {
  const from = await lift(pointer, grip);
  const { y } = await getMiddle(target);
  // Five even steps: from 100 to 200 the pointer passes 120, 140, 160 and 180. The horizontal
  // position stays that of the grip.
  for (let step = 1; step <= 5; step++)
    await pointer.move(from.x, from.y + ((y - from.y) * step) / 5);
  // The target has made way when its middle is over 30 pixels from where it was measured before
  // the drag. Let go earlier, the row could fall back to its old place.
  await until(async () => Math.abs((await getMiddle(target)).y - y) > 30);
  await pointer.up();
};

/**
 * Each pointer is paired with the touch setting its page needs. The setting goes to start, before
 * the pointer is made for that page.
 */
const POINTERS = [
  ['the mouse', getMouse, false],
  ['a finger', getFinger, true],
] as const;

it.each(POINTERS)(
  'with %s a ticker goes one place down, and stays',
  async (_, getPointer, hasTouch) => {
    const page = await start('tech', hasTouch);
    const pointer = await getPointer(page);
    const [[title, a, b, ...rest]] = await getStored('tech');
    const [first, second, ...others] = await getShown(page);
    const expected = [second, first, ...others];

    // Let go where it was lifted, it saves nothing.
    await lift(pointer, grips(page).nth(2));
    await pointer.up();
    await drag(pointer, grips(page).nth(0), grips(page).nth(1));
    await untilShown(page, expected);
    // A count of exactly one also shows that the lift without a move, made earlier, has sent
    // nothing.
    await expectStored('tech', 1, [[title, b, a, ...rest]]);

    const untilTabAgrees = () =>
      until(async () => {
        const labels = await page.$$eval(ROWS, rows =>
          rows.map(row => row.getAttribute('aria-label')!),
        );
        return labels[0]?.startsWith(`${second},`) && labels[1]?.startsWith(`${first},`);
      });
    // The form below the editor has a "Done" as well, so the last one is pressed. The tab is
    // compared only when neither is left.
    await button(page, 'Done').last().click();
    await until(async () => (await button(page, 'Done').count()) === 0);
    await untilTabAgrees();
    await openEditor(page);
    expect(await getShown(page)).toEqual(expected);
    await page.reload();
    await showWatchlist(page);
    await untilTabAgrees();
  },
);

it('tickers are dragged between groups and added to one; a refused drag goes back', async () => {
  const page = await start('by-group');
  const mouse = await getMouse(page);
  // Value holds five tickers and Growth follows, so grips 0 to 4 belong to Value and grip 5 is f.
  const [[, a, b, c, d, e], [, f, ...growth], rest] = await getStored('by-group');
  const shown = await getShown(page);

  await app.answer({ method: 'PUT', path: getPath('by-group'), status: 500 });
  await drag(mouse, grips(page).nth(0), grips(page).nth(2));
  await page.getByText('Something went wrong').waitFor();
  await untilShown(page, shown);
  // The message has to be gone before the next drag, so that the refused one is completely over.
  await page.getByText('Something went wrong').waitFor({ state: 'detached' });

  await drag(mouse, grips(page).nth(5), grips(page).nth(1));
  const sections = [['Value', a, f, b, c, d, e], ['Growth', ...growth], rest];
  // Two saves, as the refused PUT is counted too.
  await expectStored('by-group', 2, sections);

  await button(page, 'Add to Growth').click();
  await app.answer({ method: 'PUT', path: getPath('by-group'), delay: 800 });
  await page.getByPlaceholder('Search Tickers').fill('EURUSD');
  await page
    .getByRole('checkbox', { name: /^EURUSD/ })
    .first()
    .click();
  await page.keyboard.press('Escape');
  // Six tickers in Value and the three left in Growth come first, which puts the new one at index
  // 9.
  await until(async () => (await getShown(page))[9] === 'EURUSD');
  // The id is not known beforehand, so only its beginning is compared.
  sections[1].push(expect.stringMatching(/^fx-/));
  await expectStored('by-group', 3, sections);
});

it('groups are dragged, removed, restored, renamed and added', async () => {
  const page = await start('by-group', true);
  const finger = await getFinger(page);
  const [value, [, ...growth], rest] = await getStored('by-group');
  await page.getByRole('radio', { name: 'Groups' }).click();

  await button(page, 'Remove Growth').click();
  await drag(finger, button(page, 'Reorder Value'), button(page, 'Reorder Unclassified'));
  // A removed group keeps its row in the editor, where it can be restored, though the service no
  // longer has it. Its tickers stand at the head of Unclassified there.
  await untilShown(page, ['Growth', 'Unclassified', 'Value']);
  await expectStored('by-group', 2, [['Unclassified', ...growth, ...rest.slice(1)], value]);

  await button(page, 'Restore Growth').click();
  // The restored group gets its own tickers back and stands first, where its row had been all
  // along.
  await expectStored('by-group', 3, [['Growth', ...growth], rest, value]);

  const enterTitle = async (editor: string, title: string) => {
    await page.getByRole('textbox', { name: editor }).fill(title);
    await page.keyboard.press('Enter');
    await button(page, `Reorder ${title}`).waitFor();
  };
  await button(page, 'Edit Growth').click();
  await enterTitle('Edit Watchlist Group', 'Chips');
  await button(page, 'Add Group').click();
  await enterTitle('New Watchlist Group', 'Ideas');
  await untilShown(page, ['Chips', 'Unclassified', 'Value', 'Ideas']);
  // Renaming and adding take one save each, after the three for removal, drag and restoring.
  await expectStored('by-group', 5, [['Chips', ...growth], rest, value, ['Ideas']]);

  await page.getByRole('radio', { name: 'Tickers' }).click();
  await heading(page, 'Ideas').waitFor();
  expect(await page.getByText('Add or drag tickers into this group').count()).toBe(1);
});

it('what another device has changed meanwhile stays', async () => {
  const page = await start('by-group');
  const { data } = await readStored(app, 'watchlist-by-group');
  const { sections } = data.tickersListGroups[0];
  const find = (all: any[], key: string) => all.find(section => section.key === key);
  // The first ticker of Value is the one that the page will remove. The other device leaves it
  // alone and moves the last ticker of Growth into a new group.
  const [removed, ...value] = find(sections, 'value').ULXs;
  const added = { key: 'new', title: 'New', ULXs: [find(sections, 'growth').ULXs.pop()] };
  sections.push(added);
  // Sent past the page, whose editor is already open and still shows the former state.
  await app.callSigned('PUT', getPath('by-group'), { ...data, title: 'Renamed' });

  await page
    .getByRole('button', { name: /^Remove / })
    .first()
    .click();
  // The first PUT is that of the other device, the second that of the page.
  await until(async () => (await getSent(app, 'PUT', getPath('by-group'))).length === 2);
  await button(page, 'Done').last().click();
  // The form below the editor had been opened with the old name.
  await heading(page, 'Renamed').waitFor();
  const { data: stored } = await readStored(app, 'watchlist-by-group');
  const { sections: saved } = stored.tickersListGroups[0];
  expect([find(saved, 'value').ULXs, find(saved, 'new')]).toEqual([value, added]);
  expect(stored.ULXs).not.toContain(removed);
  // A PATCH would have put the old name back over the new one.
  expect(await getSent(app, 'PATCH', getPath('by-group'))).toEqual([]);
});

it.each(POINTERS)(
  'a long list is drawn as %s drags past its edge',
  async (_, getPointer, hasTouch) => {
    const page = await start('large', hasTouch);
    const pointer = await getPointer(page);
    const before = (await getStored('large')).flat();
    // Only 20 of the 300 rows are drawn at first.
    expect(await grips(page).count()).toBe(20);
    const [label] = await getShown(page);

    const { x, y } = await lift(pointer, grips(page).first());
    await pointer.move(x, y + 100);
    // Held near the lower edge, the row makes the list scroll on and draw more. Going back to the
    // middle ends this before the row is let go.
    await pointer.move(x, phone.height - 40);
    await until(async () => (await grips(page).count()) > 40);
    await pointer.move(x, phone.height / 2);
    await pointer.up();

    await until(async () => (await getShown(page))[0] !== label);
    await until(async () => (await getStored('large'))[0][1] !== before[1]);
    // Titles are dropped here, so that an index in this list means the same row as in getShown. In
    // before the title comes first, which makes before[1] the first ticker.
    const stored = (await getStored('large')).flatMap(([, ...ULXs]) => ULXs);
    const place = stored.indexOf(before[1]);
    expect(place).toBeGreaterThan(20);
    expect((await getShown(page))[place]).toBe(label);
    expect(stored).toHaveLength(300);
  },
);

it('a finger beside the grips scrolls', async () => {
  const page = await start('large', true);
  const finger = await getFinger(page);
  await finger.down(200, 700);
  for (let y = 650; y >= 200; y -= 50) await finger.move(200, y);
  await finger.up();
  await until(async () => (await getMiddle(grips(page).nth(1))).y < 0);
  // No row is raised, so the gesture was taken as scrolling and not as a drag.
  expect(await page.locator('[style*="scale(1.0"]').count()).toBe(0);
});
