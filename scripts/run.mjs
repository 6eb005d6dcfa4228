// What `npm start`, `npm test` and the commands `dev`, `shots` and `bench:table` do. Runs before
// anything is installed, so the files that it imports import no package.
import { build } from './build.mjs';
import { install } from './install.mjs';
import { run } from './processes.mjs';
import { start, startDevelopment } from './start.mjs';
import { test } from './test.mjs';

const withBuiltApp = script => async () => {
  await build();
  await run('tsx', [script], { stdio: 'inherit' });
};

const commands = {
  start,
  dev: startDevelopment,
  test,
  build,
  shots: withBuiltApp('scripts/shots.ts'),
  'bench:table': withBuiltApp('scripts/benchTable.ts'),
};
const command = commands[process.argv[2]];

if (!command) {
  console.error(`Usage: node scripts/run.mjs ${Object.keys(commands).join('|')}`);
  process.exit(2);
}
try {
  await install();
  await command();
} catch (error) {
  console.error(error.isExpected ? error.message : error);
  process.exit(1);
}
