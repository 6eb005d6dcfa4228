import { execFileSync } from 'node:child_process';

/** Runs once before the phone tests: they need the current bundles. */
const globalSetup = () => {
  execFileSync(process.execPath, ['scripts/run.mjs', 'build:phones'], { stdio: 'inherit' });
};

export default globalSetup;
