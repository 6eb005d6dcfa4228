import { summarize } from './measure';

interface FirstUse {
  readonly milliseconds: number;
  readonly megabytes: number;
}

const readHeap = () => {
  globalThis.gc?.();
  return process.memoryUsage().heapUsed;
};

/** For a fresh process with --expose-gc: prints what a piece of work takes, and what it keeps. */
export const printFirstUse = (work: () => readonly unknown[]) => {
  const heap = readHeap();
  const start = performance.now();
  const results = work();
  const milliseconds = performance.now() - start;
  const megabytes = (readHeap() - heap) / 2 ** 20;
  // Read last, so that the collector leaves them alone until here.
  console.log(JSON.stringify({ milliseconds, megabytes, count: results.length }));
};

/** Takes what several such processes have printed. */
export const summarizeFirstUses = (outputs: readonly Buffer[]) => {
  const results = outputs.map(output => JSON.parse(output.toString()) as FirstUse);
  return {
    milliseconds: summarize(results.map(({ milliseconds }) => milliseconds)),
    megabytes: summarize(results.map(({ megabytes }) => megabytes)),
  };
};
