/*
 * Installs the locked packages with `npm ci`, but only when npm's own record in `node_modules`
 * differs from the lock file.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './processes.mjs';

const packagesIn = file => {
  try {
    return JSON.parse(readFileSync(join(root, file), 'utf8')).packages;
  } catch {
    // A file that is missing or cannot be parsed counts as an empty list, so without
    // `node_modules` the first required package fails the comparison.
    return {};
  }
};

/** Whether every package of the lock file is there in its version. */
const isInstalled = () => {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(
    ([path, { version, optional }]) =>
      path === '' || optional || installed[path]?.version === version,
  );
};

export const install = async () => {
  if (isInstalled()) return;
  console.log('Installing packages…');
  await run('npm', ['ci', '--no-audit', '--no-fund']);
};
