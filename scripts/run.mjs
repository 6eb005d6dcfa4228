// What `npm start`, `npm run dev` and `npm test` do. Runs before anything is installed, so the files
// of this folder import no package.
import { build } from './build.mjs';
import { install } from './install.mjs';
import { start, startDevelopment } from './start.mjs';
import { test } from './test.mjs';

const commands = { start, dev: startDevelopment, test, build };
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
