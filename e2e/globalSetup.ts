/*
 * Makes sure that a Chromium can be started, then builds the app. A browser on the PATH comes
 * first, and Playwright's own copy is fetched only when that is missing too. The path ends up in
 * `CHROMIUM`, where `launchBrowser` looks for it.
 */
import { execFileSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const isExecutable = (file: string) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

export const findChromium = () => {
  const folders = (process.env.PATH ?? '').split(delimiter);
  // Names outrank folders: `chromium` in the last folder beats `chrome` in the first.
  const found = NAMES.flatMap(name => folders.map(folder => join(folder, name))).find(isExecutable);
  if (found) return found;
  const own = chromium.executablePath();
  if (!existsSync(own)) {
    console.log('\nThere is no Chromium. Playwright fetches one…');
    execFileSync('npx', ['playwright-core', 'install', 'chromium'], { stdio: 'inherit' });
  }
  return own;
};

/** Runs once before all browser tests: they need the current build and a browser. */
const globalSetup = () => {
  // A `CHROMIUM` that is already set wins, and no search runs.
  process.env.CHROMIUM ||= findChromium();
  execFileSync(process.execPath, ['scripts/run.mjs', 'build'], { stdio: 'inherit' });
};

export default globalSetup;
