// Takes the README's picture: four screens of the app side by side.
import { mkdir } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { showTable, showWatchlistTab } from '../e2e/detailView';
import { launchBrowser, MORNING, phone, signIn, startService } from '../e2e/harness';

const FOLDER = 'docs';
const WIDTH = 300;
const GAP = 16;

interface Screen {
  theme: 'ORIGINAL_THEME' | 'MIDNIGHT_THEME';
  path?: string;
  /** From the start of the app to the screen, until it is filled. */
  open: (page: Page) => Promise<unknown>;
}

const chart = (page: Page) =>
  page.frameLocator('iframe').locator('svg path').first().waitFor({ state: 'attached' });

const screens: Screen[] = [
  { theme: 'ORIGINAL_THEME', open: chart },
  {
    theme: 'MIDNIGHT_THEME',
    open: async page => {
      await page.getByRole('tab', { name: 'Movers' }).click();
      await page.getByText(/^Gainers: \d/).waitFor();
    },
  },
  {
    theme: 'ORIGINAL_THEME',
    open: async page => {
      await showWatchlistTab(page);
      await showTable(page);
    },
  },
  {
    theme: 'MIDNIGHT_THEME',
    path: '/?link=ulmara://security/eq-usfull',
    open: async page => {
      await page.getByRole('heading', { name: 'Key Data' }).waitFor();
      await chart(page);
    },
  },
];

const main = async () => {
  const { service, address } = await startService();
  const browser = await launchBrowser();
  const take = async ({ theme, path = '/', open }: Screen) => {
    const page = await browser.newPage({ viewport: phone, deviceScaleFactor: 2 });
    await page.request.post(`${address}/test/reset`, { data: { now: MORNING } });
    await page.addInitScript(`sessionStorage.setItem('themeName', '${theme}')`);
    await page.goto(address + path);
    await signIn(page);
    await open(page);
    // Until the last values and the chart's lines have come in.
    await page.waitForTimeout(2000);
    const picture = await page.screenshot();
    await page.close();
    return picture.toString('base64');
  };
  try {
    const pictures: string[] = [];
    for (const screen of screens) pictures.push(await take(screen));
    const page = await browser.newPage({
      viewport: {
        width: screens.length * (WIDTH + GAP) - GAP,
        height: Math.round((WIDTH * phone.height) / phone.width),
      },
      deviceScaleFactor: 1.5,
    });
    await page.setContent(
      `<body style="margin:0;display:flex;gap:${GAP}px">${pictures
        .map(
          data =>
            `<img width="${WIDTH}" src="data:image/png;base64,${data}" style="border:1px solid #8888;border-radius:16px;box-sizing:border-box">`,
        )
        .join('')}`,
    );
    await mkdir(FOLDER, { recursive: true });
    await page.screenshot({ path: `${FOLDER}/screens.png`, omitBackground: true });
  } finally {
    await browser.close();
    service.kill();
  }
};

void main();
