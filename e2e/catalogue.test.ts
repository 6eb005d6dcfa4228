/*
 * Checks the component catalogue through a browser page: the sizes and colours of single controls,
 * every listed story, and how focus, Escape, swipes and repeated presses behave. The address
 * chooses a story and carries its arguments, so a test opens or changes the address and then acts
 * on locators. The measuring helpers run inside the page, walk from an element up through its
 * parents and return plain numbers or strings, which are compared out here. The tests driven by a
 * table of cases keep one page and send it from address to address.
 */
import type { Locator, Page } from 'playwright-core';
import { phone, prepareApp, until } from './harness';

const app = prepareApp();

/**
 * The order counts: the expected colours below stand in the same order, and the index of a theme
 * picks its colour.
 */
const THEMES = ['ORIGINAL_THEME', 'MIDNIGHT_THEME'];

/**
 * The settings are glued on as they are, so they must start with an ampersand.
 */
const openStory = (story: string, settings = '') =>
  app.open({ path: `/?catalogue=${story}${settings}` });

/** The heights of an element and of the boxes around it, equal ones once. */
const heights = (element: Element) => {
  const found: number[] = [];
  for (let box: Element | null = element; box; box = box.parentElement) {
    const height = Math.round(box.getBoundingClientRect().height);
    // Only neighbours are compared, so boxes of 32, 32, 40, 56 and 56 give 32, 40, 56, while a
    // height that returns further out is noted again. The first one is kept because found[-1] is
    // undefined.
    if (height !== found[found.length - 1]) found.push(height);
  }
  return found;
};

const BUTTONS = 'controls-buttons';
const FIELD = 'controls-text-input';
const FORM = 'controls-form-input';
const BAR = 'navigation-top-navigation';
const field = (page: Page) => page.getByRole('textbox');
const button = (index: number) => (page: Page) => page.getByRole('button').nth(index);

it('the controls have their heights', async () => {
  // Story, starting element, and the heights expected from there outwards. The error state changes
  // only the third height of the form field, from 70 to 86.
  const cases: [string, (page: Page) => Locator, number[]][] = [
    [BAR, page => page.getByRole('button', { name: 'Back' }), [32, 40, 56]],
    [`${BAR}&arg.isSearch=true`, field, [34, 36, 48]],
    ['tabs-tabs', page => page.getByText('Hello'), [14, 30, 46]],
    [BUTTONS, button(0), [32]],
    [BUTTONS, button(1), [40]],
    [BUTTONS, button(2), [48]],
    [`${FIELD}&arg.size=S`, field, [34, 36]],
    [`${FIELD}&arg.size=M`, field, [46, 48]],
    [`${FIELD}&arg.size=L`, field, [54, 56]],
    [FORM, field, [46, 48, 70]],
    [`${FORM}&arg.isError=true`, field, [46, 48, 86]],
    ['switch-switch', page => page.getByRole('switch').locator('div div'), [20, 24]],
    ['controls-segmented', page => page.getByRole('radio').first(), [34, 38]],
    ['settings-row', page => page.getByRole('button'), [46]],
  ];
  const page = await openStory('theme-colors');
  for (const [story, locate, expected] of cases) {
    await page.goto(app.addressOf(`/?catalogue=${story}&view=story`));
    const measured = await locate(page).evaluate(heights);
    // The measured list goes on up to the root element, so it is cut to the expected length.
    expect([story, measured.slice(0, expected.length)]).toEqual([story, expected]);
  }
});

/** What an element is drawn with, and the backgrounds below that. */
const layersOf = (element: Element, property: string) => {
  const layers: string[] = [];
  for (let box: Element | null = element; box; box = box.parentElement) {
    const style = getComputedStyle(box);
    // A border colour is computed even where no border is drawn, so the walk goes outwards to the
    // first box with a top border. Text and background colours start at the element itself.
    const isDrawn = property !== 'border-color' || parseFloat(style.borderTopWidth) > 0;
    if (layers.length === 0 && isDrawn && property !== 'background-color') {
      layers.push(style.getPropertyValue(property));
    }
    // The box that gave the property adds its own background next, since text and border are
    // painted over it. A background has no such extra first layer, or it would be counted twice.
    if (layers.length > 0 || property === 'background-color') layers.push(style.backgroundColor);
  }
  return layers;
};

/** A colour as it is seen: what is translucent lies over the backgrounds below. */
const seen = async (locator: Locator, property = 'background-color') =>
  (await locator.evaluate(layersOf, property)).reduceRight(
    (below, layer) => {
      const [red, green, blue, alpha = 1] = (layer.match(/[\d.]+/g) ?? []).map(Number);
      // The fold runs from the outermost box inwards and starts on white. Black at half opacity
      // over white gives 0 * 0.5 + 255 * 0.5 = 127.5, and a fully transparent layer leaves what is
      // below unchanged.
      return [red, green, blue].map((value, i) => value * alpha + below[i] * (1 - alpha));
    },
    [255, 255, 255],
  );

/** Rounded differently, a channel may be one step off. */
const isSame = (color: number[], hex: string) =>
  color.every((value, i) => Math.abs(value - parseInt(hex.slice(2 * i + 1, 2 * i + 3), 16)) < 1.5);

it('the controls have their colours in both themes', async () => {
  const background = 'background-color';
  const frame = 'border-color';
  const label = (index: number) => (page: Page) => button(index)(page).getByText('Lorem ipsum');
  // The pressable row is a switch too, around the drawn one.
  const track = (page: Page) =>
    page.getByRole('switch', { includeHidden: true }).last().locator('div').first();
  const toast = (index: number) => (page: Page) =>
    page.getByRole('alert').nth(index).locator('div').first();
  const tab = (name: string) => (page: Page) => page.getByText(name);
  const cases: [string, (page: Page) => Locator, string, string, string][] = [
    [BUTTONS, button(0), background, '#21252C', '#E2E5E9'],
    [BUTTONS, label(0), 'color', '#FAFAFA', '#16191D'],
    [BUTTONS, button(6), background, '#0080FF', '#1A8CFF'],
    [BUTTONS, button(12), background, '#C53030', '#F86363'],
    [FIELD, field, frame, '#E0E0E0', '#3A3F47'],
    [`${FIELD}&arg.state=Error`, field, frame, '#CC3D33', '#FF6966'],
    [`${FIELD}&arg.state=Success`, field, frame, '#0D7337', '#40BF55'],
    ['settings-switch-row', track, background, '#0080FF', '#1A8CFF'],
    ['settings-switch-row&arg.on=false', track, background, '#D9D9D9', '#363E49'],
    ['tabs-tabs', tab('Hello'), background, '#21252C', '#E2E5E9'],
    ['tabs-tabs', tab('Goodbye'), background, '#F3F4F7', '#272D35'],
    ['base-toast', toast(0), background, '#0080FF', '#1A8CFF'],
    ['base-toast', toast(1), background, '#CC3D33', '#FF6966'],
    ['base-toast', toast(2), background, '#21252C', '#E2E5E9'],
  ];
  const page = await openStory('theme-colors');
  for (const [index, theme] of THEMES.entries()) {
    let shown = '';
    for (const [story, locate, property, ...expected] of cases) {
      // Cases of one story stand next to each other, so the page is loaded once for them. The name
      // is reset for each theme, so the first case always loads.
      if (story !== shown) {
        await page.goto(app.addressOf(`/?catalogue=${story}&view=story&theme=${theme}`));
        shown = story;
      }
      const color = await seen(locate(page), property);
      // The colour stands on both sides, so it never decides the result, but a failure prints it.
      // Only isRight can differ.
      expect({ story, property, color, isRight: isSame(color, expected[index]) }).toEqual({
        story,
        property,
        color,
        isRight: true,
      });
    }
  }
});

it('every story opens in both themes, and all that can be pressed has a name', async () => {
  const page = await app.open({ path: '/?catalogue' });
  const rows = page.getByTestId(/^story-/);
  await rows.first().waitFor();
  const ids = await rows.evaluateAll(all => all.map(row => row.getAttribute('data-testid') ?? ''));
  expect(new Set(ids).size).toBe(ids.length);

  // Faults are gathered rather than thrown, so one run reports on all stories. A console message
  // is filed under the id in shown, which is therefore set before the story is opened.
  const faults: string[] = [];
  let shown = '';
  page.on('console', message => {
    if (['error', 'warning'].includes(message.type())) faults.push(`${shown}: ${message.text()}`);
  });
  const check = async () => {
    // The name may come from aria-label, text or placeholder, and an empty one counts as missing.
    // Everything but an input needs an explicit role as well.
    const nameless = await page.locator('[tabindex="0"], input').evaluateAll(elements =>
      elements
        .filter(element => {
          const name = element.getAttribute('aria-label') || element.textContent;
          const isNamed = name || element.getAttribute('placeholder');
          return !isNamed || !(element.getAttribute('role') || element.tagName === 'INPUT');
        })
        .map(element => element.outerHTML.slice(0, 200)),
    );
    faults.push(...nameless.map(html => `${shown}: ${html}`));
    const width = await page.evaluate(() => document.documentElement.scrollWidth);
    if (width > phone.width) faults.push(`${shown} is ${width} wide`);
  };
  for (const id of ids) {
    shown = id;
    await page.getByTestId(id).click();
    await page.getByRole('tab', { name: 'Actions' }).waitFor();
    await check();
    await page.getByRole('button', { name: 'palette' }).click();
    await check();
    // A story may draw a Back button itself, as the top navigation does, and a click on two
    // matches would fail.
    await page.getByRole('button', { name: 'Back' }).first().click();
  }
  expect(faults).toEqual([]);
});

it('a very long text makes nothing wider than the window', async () => {
  const text = 'long '.repeat(30);
  const page = await openStory('theme-colors');
  for (const [story, arg] of [
    ['base-tag', 'label'],
    ['block-block-header', 'title'],
    ['blankmessage-blankmessage', 'ctaLabel'],
    ['editable-row', 'subLabel'],
    ['settings-tag-row', 'tagLabel'],
  ]) {
    await page.goto(app.addressOf(`/?catalogue=${story}&view=story&arg.${arg}=${text}`));
    await page.getByText(text.trim()).waitFor();
    const width = await page.evaluate(() => document.documentElement.scrollWidth);
    // The scroll width is never below that of the window, so equality means that nothing sticks
    // out sideways.
    expect({ story, width }).toEqual({ story, width: phone.width });
  }
});

it('a flip of the theme keeps the story and its arguments', async () => {
  const page = await app.open({ path: '/?catalogue' });
  await page.getByRole('button', { name: 'Tag', exact: true }).click();
  await page.getByRole('button', { name: /^variant/ }).click();
  await page.getByRole('radio', { name: 'primary', exact: true }).click();
  // The locator looks the element up at each use, so it also finds the tag as drawn after the
  // flip. The background may sit on a parent, which seen allows for.
  const tag = page.getByText('Lorem ipsum');
  expect(isSame(await seen(tag), '#0080FF')).toBe(true);
  await page.getByRole('button', { name: 'palette' }).click();
  expect(isSame(await seen(tag), '#1A8CFF')).toBe(true);
  await page.getByRole('button', { name: /^variant.*primary$/ }).waitFor();
});

it('Escape closes the sheet, then the story, and the focus returns', async () => {
  const page = await openStory('slideup-radio-list');
  const opener = page.getByRole('button', { name: 'Show SlideUp' });
  const sheet = page.getByRole('dialog');
  await opener.focus();
  await page.keyboard.press('Enter');
  await sheet.getByRole('radio', { name: 'Student' }).focus();
  await page.keyboard.press('Space');
  await sheet.getByRole('radio', { name: 'Student', checked: true }).waitFor();
  await page.keyboard.press('Escape');
  await sheet.waitFor({ state: 'detached' });
  // The sheet must be gone and the focus back before the second Escape, or that press might still
  // go to the sheet.
  await page.waitForFunction(() => document.activeElement?.textContent === 'Show SlideUp');
  await page.keyboard.press('Escape');
  await opener.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Radio List preset' }).waitFor();
});

it('Escape closes a sheet from within its field, too', async () => {
  const page = await openStory('slideup-input');
  await page.getByRole('button', { name: 'Show SlideUp' }).click();
  await field(page).fill('abc');
  await page.getByRole('dialog', { name: 'Search', exact: true }).waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.waitForFunction(() => document.activeElement?.textContent === 'Show SlideUp');
});

it('a sheet that a story draws in place takes Escape before the catalogue', async () => {
  const page = await openStory('slideup-radio-list-preset');
  // The log is opened first, and onCancel showing up there means that the sheet took the key while
  // the story stayed open.
  await page.getByRole('tab', { name: 'Actions' }).click();
  await page.keyboard.press('Escape');
  await page.getByRole('log').getByText('onCancel').waitFor();
});

it('Tab leads from the search bar to the next control that stays', async () => {
  const page = await openStory(`${BAR}&arg.isSearch=true`);
  await page.getByRole('button', { name: 'Cancel' }).waitFor();
  // The bar takes the focus once more after it has appeared, maybe from the control just reached.
  await until(async () => {
    // press focuses the field before it sends Tab, so each attempt starts from the search bar,
    // even if the focus was pulled back.
    await field(page).first().press('Tab');
    return page.evaluate(() => document.activeElement?.textContent === 'Controls');
  });
});

it('a swipe of 50 points takes a toast away, a shorter one does not', async () => {
  const page = await app.open({ path: '/?catalogue=toast-popup&view=story' });
  // The toast must not leave by its time.
  await page.evaluate(`{
    const start = setTimeout;
    window.setTimeout = (run, delay, ...rest) => (delay === 3000 ? 0 : start(run, delay, ...rest));
  }`);
  await page.getByRole('button', { name: 'Show Toast' }).click();
  const toast = page.getByRole('alert');
  // hover waits until the toast has stopped moving and puts the mouse on its middle, which is
  // where the drag then begins.
  const swipe = async (distance: number) => {
    await toast.hover();
    const { x, y, width, height } = (await toast.boundingBox())!;
    await page.mouse.down();
    await page.mouse.move(x + width / 2 + distance, y + height / 2, { steps: 10 });
    await page.mouse.up();
  };
  // 45 stays below the limit and 52 passes it. The second swipe also proves that the toast was
  // still there, because hover waits for it and fails without it.
  await swipe(45);
  await swipe(52);
  await toast.waitFor({ state: 'detached' });
});

it('a dialog that is closing takes no second press', async () => {
  const page = await openStory('modal-modal');
  await page.getByRole('button', { name: 'Open modal' }).click();
  await page.getByRole('button', { name: 'Confirm' }).dblclick();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // The dialog has to be gone first, or its own Confirm button would be counted along with the
  // log. getByText matches parts of words too, so an entry such as onConfirm counts.
  await page.getByRole('tab', { name: 'Actions' }).click();
  expect(await page.getByText('Confirm').count()).toBe(1);
});

it.each([
  ['of its owner', 'base-modal'],
  ['of its own', FIELD],
])('the mouse clears a field with a text %s, and the focus stays', async (_, story) => {
  const page = await openStory(story, '&view=story');
  await field(page).pressSequentially('abc');
  await page.getByRole('button', { name: 'Clear' }).click();
  expect(await field(page).inputValue()).toBe('');
  expect(await page.evaluate(() => document.activeElement?.tagName)).toBe('INPUT');
});

it('one press leads from the signed-out start into the catalogue, another back', async () => {
  const page = await app.open();
  await page.getByText('Component Catalogue').click();
  await page.getByRole('button', { name: 'Tag', exact: true }).waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Log in' }).waitFor();
});
