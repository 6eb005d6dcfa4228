import { mkdir, readFile, rm } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { dirname, extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium, type Page } from 'playwright-core';
import { findChromium } from '../e2e/globalSetup';

/* Takes a picture of every story, light and dark side by side, and one of all icons. */

const root = dirname(dirname(fileURLToPath(import.meta.url)));
const WEB = join(root, 'dist', 'web');
const FOLDER = join(root, 'shots');
const [WIDTH, HEIGHT] = [390, 844];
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

const CONTENT_TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.ttf': 'font/ttf',
};

interface Picture {
  name: string;
  address: string;
  opener?: string;
}

const serveBuild = () =>
  new Promise<Server>(resolve => {
    const server = createServer(async ({ url }, response) => {
      const { pathname } = new URL(url ?? '', 'http://localhost');
      try {
        const file = pathname === '/' ? '/index.html' : decodeURIComponent(pathname);
        const content = await readFile(join(WEB, file));
        response.setHeader('Content-Type', CONTENT_TYPES[extname(file)] ?? '');
        response.end(content);
      } catch {
        response.writeHead(404).end();
      }
    });
    server.listen(0, () => resolve(server));
  });

const bothThemes = (address: string) =>
  `<body style="margin:0;display:flex;background:gray;gap:${GAP}px">${THEMES.map(
    theme =>
      `<iframe src="${address}&theme=${theme}" width="${WIDTH}" height="${HEIGHT}" style="border:0"></iframe>`,
  ).join('')}`;

const takePicture = async (page: Page, origin: string, { name, address, opener }: Picture) => {
  // A page of the same origin, so that the frames may use their storage.
  await page.goto(`${origin}/metadata.json`);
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
  await page.screenshot({ path: join(FOLDER, `${name}.png`) });
};

const main = async () => {
  await rm(FOLDER, { recursive: true, force: true });
  await mkdir(FOLDER, { recursive: true });
  const server = await serveBuild();
  const origin = `http://localhost:${(server.address() as AddressInfo).port}`;
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM || findChromium(),
    args: ['--no-sandbox'],
  });
  try {
    const context = await browser.newContext({
      viewport: { width: 2 * WIDTH + GAP, height: HEIGHT },
      deviceScaleFactor: 2,
    });
    const list = await context.newPage();
    await list.goto(`${origin}/?catalogue`);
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
        await takePicture(page, origin, next);
      }
    };
    await Promise.all(Array.from({ length: PAGES }, takeAll));
  } finally {
    await browser.close();
    server.close();
  }
};

void main();
