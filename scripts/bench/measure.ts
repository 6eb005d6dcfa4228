/**
 * Times synchronous work and sums up repeated runs. Of 80 runs the first 20 are dropped, so that
 * compilation and cold caches weigh less.
 */
const WARM_UP = 20;
const RUNS = 60;

export interface Measure {
  readonly median: number;
  readonly high: number;
}

export const summarize = (values: readonly number[]): Measure => {
  const sorted = [...values].sort((a, b) => a - b);
  // Nearest rank: of 60 sorted values the median is at index 29 and the high one at index 56.
  const at = (share: number) => sorted[Math.ceil(share * sorted.length) - 1];
  return { median: at(0.5), high: at(0.95) };
};

export const time = (run: () => unknown) => {
  const start = performance.now();
  run();
  return performance.now() - start;
};

/** Runs baseline and measure in turns, so that both meet the same machine. */
export const compare = async (
  run: (index: number) => Promise<readonly [baseline: number, own: number]>,
) => {
  const results: (readonly [number, number])[] = [];
  for (let i = 0; i < WARM_UP + RUNS; i++) results.push(await run(i));
  const counted = results.slice(WARM_UP);
  return [0, 1].map(side => summarize(counted.map(result => result[side])));
};
