/*
 * Takes the pictures that the app shows of itself on its start screen, in both themes and for all
 * pixel densities, after a build:
 *   node scripts/pictures/take.mjs
 */
import { spawn } from 'node:child_process';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright-core';

const root = join(dirname(fileURLToPath(import.meta.url)), '..', '..');
/** A morning on which the market is open. */
const NOW = Date.parse('2030-03-13T15:00:00Z');

/**
 * Port 0 lets the system pick a free port, so a service that is already running does not get in
 * the way. The 'ipc' channel is what carries the chosen address back.
 */
const service = spawn(process.execPath, ['--import', 'tsx', 'service/index.ts'], {
  cwd: root,
  env: { ...process.env, PORT: '0', TEST_CONTROLS: '1' },
  stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
});
const { address } = await new Promise(resolve => service.once('message', resolve));
const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
  args: ['--no-sandbox'],
});

const take = async (theme, name, scale) => {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: scale,
  });
  await page.request.post(`${address}/test/reset`, { data: { now: NOW } });
  // Has to be registered before `goto`, so that the theme is stored before the app's own scripts
  // run.
  await page.addInitScript(`sessionStorage.setItem('themeName', '${theme}')`);
  await page.goto(address);
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByPlaceholder('Email').fill('demo@ulmara.example');
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByPlaceholder('Password').fill('demo1234');
  // More than one button can match this name, as the start screen has one too; the last is the one
  // of the form.
  await page.getByRole('button', { name: 'Log in' }).last().click();
  await page.getByRole('tab', { name: 'Movers' }).click();
  await page.getByText(/^Gainers: \d/).waitFor();
  await page.waitForTimeout(1000);
  const file = scale === 1 ? `${name}.png` : `${name}@${scale}x.png`;
  await page.screenshot({ path: join(root, 'assets', 'img', file) });
  await page.close();
};

try {
  for (const scale of [1, 2, 3]) {
    await take('ORIGINAL_THEME', 'movers-screen-snapshot', scale);
    await take('MIDNIGHT_THEME', 'movers-screen-snapshot-dark', scale);
  }
} finally {
  await browser.close();
  service.kill();
}
