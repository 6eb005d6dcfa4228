/*
 * Draws the pictures that the app shows of itself, in both themes and for all pixel densities:
 *   node scripts/pictures/take.mjs
 */
import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';
import { chromium } from 'playwright-core';

const here = dirname(fileURLToPath(import.meta.url));
const images = join(here, '..', '..', 'assets', 'img');

const { outputFiles } = await build({
  entryPoints: [join(here, 'MoversPicture.tsx')],
  bundle: true,
  write: false,
  outfile: 'picture.js',
  jsx: 'automatic',
  alias: { 'react-native': 'react-native-web' },
  mainFields: ['browser', 'module', 'main'],
  resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
  loader: { '.js': 'jsx', '.ttf': 'dataurl', '.png': 'dataurl' },
  define: { 'process.env.NODE_ENV': '"production"', __DEV__: 'false', global: 'window' },
  logLevel: 'error',
});

mkdirSync(images, { recursive: true });
const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
  args: ['--no-sandbox'],
});
for (const scale of [1, 2, 3]) {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: scale,
  });
  for (const [hash, name] of [
    ['', 'movers-screen-snapshot'],
    ['#dark', 'movers-screen-snapshot-dark'],
  ]) {
    await page.goto(`about:blank${hash}`);
    await page.setContent('<style>body{margin:0}</style>');
    page.on('pageerror', error => console.error(error));
    await page.addScriptTag({ content: outputFiles[0].text });
    await page.waitForFunction('document.title === "ready"');
    await page.evaluate('document.fonts.ready.then(() => undefined)');
    await page.waitForTimeout(500);
    const suffix = scale === 1 ? '' : `@${scale}x`;
    await page.screenshot({ path: join(images, `${name}${suffix}.png`) });
  }
  await page.close();
}
await browser.close();
