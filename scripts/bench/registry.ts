/*
 * Starts five fresh processes one after another and summarizes their output; the script's path is
 * relative to the working directory.
 */
import { execFileSync } from 'node:child_process';
import { summarizeFirstUses } from './firstUse';

const FRESH_PROCESSES = 5;
const SCRIPT = 'scripts/bench/registryProcess.ts';

export const measureRegistry = (what: 'screens' | 'all') =>
  summarizeFirstUses(
    Array.from({ length: FRESH_PROCESSES }, () =>
      execFileSync(process.execPath, ['--expose-gc', '--import', 'tsx', SCRIPT, what]),
    ),
  );
