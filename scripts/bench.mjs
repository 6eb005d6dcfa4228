// What `npm run bench` does. The engine runs as one bundle, like the app: compiled file by file at
// run time, every call into another file would cost extra.
import { buildSync } from 'esbuild';
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const folder = mkdtempSync(join(tmpdir(), 'bench-'));
try {
  buildSync({
    entryPoints: ['bench.ts', 'benchRegistry.ts'],
    absWorkingDir: import.meta.dirname,
    bundle: true,
    platform: 'node',
    outdir: folder,
    logLevel: 'error',
  });
  const { status } = spawnSync(process.execPath, [join(folder, 'bench.js')], { stdio: 'inherit' });
  process.exitCode = status ?? 1;
} finally {
  rmSync(folder, { recursive: true });
}
