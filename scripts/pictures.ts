// Takes the pictures that the app shows of itself on its start screen, in both themes and for all
// pixel densities. Call it with `npx tsx scripts/pictures.ts` after a build.
import { join } from 'node:path';
import { launchBrowser, MORNING, phone, signIn, startService } from '../e2e/harness';

const PICTURES = {
  ORIGINAL_THEME: 'movers-screen-snapshot',
  MIDNIGHT_THEME: 'movers-screen-snapshot-dark',
};

const main = async () => {
  const { service, address } = await startService();
  const browser = await launchBrowser();
  const take = async (theme: string, name: string, deviceScaleFactor: number) => {
    const page = await browser.newPage({ viewport: phone, deviceScaleFactor });
    await page.request.post(`${address}/test/reset`, { data: { now: MORNING } });
    await page.addInitScript(`sessionStorage.setItem('themeName', '${theme}')`);
    await page.goto(address);
    await signIn(page);
    await page.getByRole('tab', { name: 'Movers' }).click();
    await page.getByText(/^Gainers: \d/).waitFor();
    await page.waitForTimeout(1000);
    const density = deviceScaleFactor === 1 ? '' : `@${deviceScaleFactor}x`;
    await page.screenshot({ path: join('assets', 'img', `${name}${density}.png`) });
    await page.close();
  };
  try {
    for (const density of [1, 2, 3]) {
      for (const [theme, name] of Object.entries(PICTURES)) await take(theme, name, density);
    }
  } finally {
    await browser.close();
    service.kill();
  }
};

void main();
