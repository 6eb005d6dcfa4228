import { execFileSync } from 'node:child_process';
import { bundle } from './bundle';
import { summarizeFirstUses } from './firstUse';

const FRESH_PROCESSES = 15;

/** The first look-up of some keys: in the whole catalogue, and as the app does it. */
export const measureRecords = (keys: 'markets' | 'columns') => {
  const input = bundle('scripts/bench/recordsProcess.ts');
  const run = (way: 'whole' | 'app') =>
    execFileSync(process.execPath, ['--expose-gc', '-', keys, way], { input });
  // In turns, so that both meet the same machine.
  const outputs = Array.from({ length: FRESH_PROCESSES }, () => [run('whole'), run('app')]);
  return [0, 1].map(side => summarizeFirstUses(outputs.map(pair => pair[side])));
};
