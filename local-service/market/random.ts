// Looked up once: tests reach built-in functions much more slowly than their own.
const { imul } = Math;

/**
 * Numbers that look random and depend on nothing but a seed and a counter, so that any of them can
 * be had at any time without those before it.
 */

export const hashText = (text: string, seed = 0) => {
  let hash = seed ^ 0x811c9dc5;
  for (let index = 0; index < text.length; index += 1) {
    hash = imul(hash ^ text.charCodeAt(index), 0x01000193);
  }
  return mix(hash, text.length);
};

/** An unsigned number of 32 bits. */
export const mix = (seed: number, counter: number) => {
  let hash = imul(counter ^ 0x5bd1e995, 0x9e3779b1) ^ seed;
  hash = imul(hash ^ (hash >>> 16), 0x85ebca6b);
  hash = imul(hash ^ (hash >>> 13), 0xc2b2ae35);
  return (hash ^ (hash >>> 16)) >>> 0;
};

/** From 0 up to, but without, 1. */
export const unit = (seed: number, counter = 0) => mix(seed, counter) / 0x100000000;

export const between = (low: number, high: number, seed: number, counter = 0) =>
  low + (high - low) * unit(seed, counter);

export const pick = <T>(list: readonly T[], seed: number, counter = 0): T =>
  list[mix(seed, counter) % list.length];

const STEPS = 8192;

/** The normal distribution, cut at four deviations. */
const normal = (() => {
  const table = new Float64Array(STEPS);
  // Walks up the distribution function in small steps and notes each share as it is passed.
  let share = 0;
  let next = 0;
  for (let x = -4; next < STEPS; x += 0.0005) {
    share += (Math.exp((-x * x) / 2) / Math.sqrt(2 * Math.PI)) * 0.0005;
    while (next < STEPS && (share >= (next + 0.5) / STEPS || x >= 4)) {
      table[next] = x;
      next += 1;
    }
  }
  return table;
})();

/** Normally distributed around 0 with the deviation 1. */
export const gauss = (seed: number, counter: number) => normal[mix(seed, counter) & (STEPS - 1)];

/** The same, moving evenly from each whole position to the next. */
export const smoothGauss = (seed: number, position: number) => {
  const phase = Math.floor(position);
  const share = position - phase;
  return (1 - share) * gauss(seed, phase) + share * gauss(seed, phase + 1);
};

/** `gauss` from one number to the next, which is faster; made for long walks. */
export const gaussSequence = (seed: number) => {
  let state = seed | 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return normal[(state >>> 9) & (STEPS - 1)];
  };
};
