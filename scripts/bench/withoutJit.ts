import { execFileSync } from 'node:child_process';
import { buildSync } from 'esbuild';
import type { Measure } from './measure';

/** The full live batch as phones run it: they have no compiler at run time. */
export const measureBatchWithoutJit = () => {
  const [bundle] = buildSync({
    entryPoints: ['scripts/bench/withoutJitProcess.ts'],
    bundle: true,
    platform: 'node',
    write: false,
  }).outputFiles;
  const output = execFileSync(process.execPath, ['--jitless'], {
    input: bundle.contents,
    stdio: 'pipe',
  });
  return JSON.parse(output.toString()) as [baseline: Measure, own: Measure];
};
