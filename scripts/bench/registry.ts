import { execFileSync } from 'node:child_process';
import { summarize } from './measure';

const FRESH_PROCESSES = 5;
const SCRIPT = 'scripts/bench/registryProcess.ts';

interface RegistryResult {
  readonly milliseconds: number;
  readonly megabytes: number;
}

export const measureRegistry = (what: 'screens' | 'all') => {
  const results = Array.from({ length: FRESH_PROCESSES }, () => {
    const script = ['--expose-gc', '--import', 'tsx', SCRIPT, what];
    const output = execFileSync(process.execPath, script);
    return JSON.parse(output.toString()) as RegistryResult;
  });
  return {
    milliseconds: summarize(results.map(({ milliseconds }) => milliseconds)),
    megabytes: summarize(results.map(({ megabytes }) => megabytes)),
  };
};
