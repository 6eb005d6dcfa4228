// What `npm start`, `npm test` and every `npm run` command do. Runs before anything is installed, so
// the files that it imports import no package.
import { build, buildPhoneBundles } from './build.mjs';
import { install } from './install.mjs';
import { endWith, launch, run } from './processes.mjs';
import { start, startDevelopment } from './start.mjs';
import { check, test } from './test.mjs';

const withBuiltApp = script => async () => {
  await build();
  await run('tsx', [script], { stdio: 'inherit' });
};

const bench = async () => {
  const file = 'dist/bench.js';
  const options = ['--bundle', '--platform=node', '--external:esbuild', `--outfile=${file}`];
  await run('esbuild', ['scripts/bench.ts', ...options]);
  await endWith(launch(process.execPath, [file], { stdio: 'inherit' }));
};

const printRows = async args => {
  const program = ['--import', 'tsx', 'scripts/rows.ts', ...args];
  await endWith(launch(process.execPath, program, { stdio: 'inherit' }));
};

const commands = {
  start,
  dev: startDevelopment,
  test,
  check,
  build,
  'build:phones': buildPhoneBundles,
  shots: withBuiltApp('scripts/shots.ts'),
  screens: withBuiltApp('scripts/screens.ts'),
  bench,
  'bench:table': withBuiltApp('scripts/benchTable.ts'),
  rows: printRows,
};
const [name, ...args] = process.argv.slice(2);
const command = commands[name];

if (!command) {
  console.error(`Usage: node scripts/run.mjs ${Object.keys(commands).join('|')}`);
  process.exit(2);
}
try {
  await install();
  await command(args);
} catch (error) {
  console.error(error.isExpected ? error.message : error);
  process.exit(1);
}
