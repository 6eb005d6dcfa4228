import { execFileSync } from 'node:child_process';
import { bundle } from './bundle';
import type { Measure } from './measure';

/** The full live batch as phones run it: they have no compiler at run time. */
export const measureBatchWithoutJit = () => {
  const output = execFileSync(process.execPath, ['--jitless'], {
    input: bundle('scripts/bench/withoutJitProcess.ts'),
    stdio: 'pipe',
  });
  return JSON.parse(output.toString()) as [baseline: Measure, own: Measure];
};
