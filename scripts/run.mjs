// What `npm start`, `npm run dev`, `npm test` and `npm run shots` do. Runs before anything is
// installed, so the files that it imports import no package.
import { build } from './build.mjs';
import { install } from './install.mjs';
import { run } from './processes.mjs';
import { start, startDevelopment } from './start.mjs';
import { test } from './test.mjs';

const shots = async () => {
  await build();
  await run('tsx', ['scripts/shots.ts'], { stdio: 'inherit' });
};

const commands = { start, dev: startDevelopment, test, build, shots };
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
