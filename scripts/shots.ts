// Takes a picture of every story, light and dark side by side, and one of all icons.
import { mkdir, rm } from 'node:fs/promises';
import { resolve } from 'node:path';
import type { Page } from 'playwright-core';
import { launchBrowser, phone, startService } from '../e2e/harness';

const FOLDER = resolve('shots');
const THEMES = ['ORIGINAL_THEME', 'MIDNIGHT_THEME'];
const GAP = 8;
/** Pages that take pictures side by side. */
const PAGES = 4;

/** Stories that start with a button: what it opens is the thing to see. */
const OPENERS: Record<string, string> = {
  'modal-modal': 'Open modal',
  'slideup-input': 'Show SlideUp',
  'slideup-radio-list': 'Show SlideUp',
  'slideup-selector-list': 'Show SlideUp',
  'toast-popup': 'Show Toast',
};

interface Picture {
  name: string;
  address: string;
  opener?: string;
}

const bothThemes = (address: string) =>
  `<body style="margin:0;display:flex;background:gray;gap:${GAP}px">${THEMES.map(
    theme =>
      `<iframe src="${address}&theme=${theme}" width="${phone.width}" height="${phone.height}" style="border:0"></iframe>`,
  ).join('')}`;

const takePicture = async (page: Page, origin: string, { name, address, opener }: Picture) => {
  // A plain page of the same origin, so that the frames may use their storage.
  await page.goto(`${origin}/privacy-policy`);
  await page.setContent(bothThemes(`${origin}/?catalogue${address}`));
  const frames = page.frames().slice(1);
  for (const frame of frames) {
    await frame.waitForSelector('#root div div div div', { state: 'attached' });
    if (opener) await frame.getByRole('button', { name: opener }).waitFor();
  }
  // Both at a time: a toast stays for three seconds only.
  if (opener) {
    await Promise.all(frames.map(frame => frame.getByRole('button', { name: opener }).click()));
  }
  // Until overlays have come in and the first data has been drawn.
  await page.waitForTimeout(700);
  await page.screenshot({ path: `${FOLDER}/${name}.png` });
};

const main = async () => {
  await rm(FOLDER, { recursive: true, force: true });
  await mkdir(FOLDER, { recursive: true });
  const { service, address } = await startService();
  const browser = await launchBrowser();
  try {
    const context = await browser.newContext({
      viewport: { width: 2 * phone.width + GAP, height: phone.height },
      deviceScaleFactor: 2,
    });
    const list = await context.newPage();
    await list.goto(`${address}/?catalogue`);
    const rows = list.getByTestId(/^story-/);
    await rows.first().waitFor();
    const ids = await rows.evaluateAll(elements =>
      elements.map(({ dataset }) => dataset.testid?.replace('story-', '') ?? ''),
    );
    const pictures: Picture[] = [
      { name: 'icons', address: '&view=icons' },
      ...ids.map(id => ({ name: id, address: `=${id}&view=story`, opener: OPENERS[id] })),
    ];
    console.log(`${pictures.length} pictures in ${FOLDER}`);
    const takeAll = async () => {
      const page = await context.newPage();
      for (let next = pictures.shift(); next; next = pictures.shift()) {
        await takePicture(page, address, next);
      }
    };
    await Promise.all(Array.from({ length: PAGES }, takeAll));
  } finally {
    await browser.close();
    service.kill();
  }
};

void main();
