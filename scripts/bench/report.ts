/*
 * Prints the results as a table whose heading and lines share the same column widths.
 */
import type { Measure } from './measure';

export const printHeading = () =>
  console.log(
    [
      ''.padEnd(46),
      'median'.padStart(10),
      '95 %'.padStart(10),
      'baseline'.padStart(10),
      'ratio'.padStart(8),
      'target'.padStart(9),
    ].join(' '),
  );

/** Prints a line. A missed ratio fails the command; the marks in milliseconds only inform. */
export const report = (
  name: string,
  own: Measure,
  baseline: Measure,
  maxRatio: number,
  { unit = 'ms', max = Infinity, maxHigh = Infinity } = {},
) => {
  // Medians are compared: 4 ms against a baseline of 16 ms gives 0.25, which misses a target of 1
  // / 5.
  const ratio = own.median / baseline.median;
  const isOver = ratio > maxRatio;
  // Set on a miss and not cleared by later lines, so one miss is enough.
  if (isOver) process.exitCode = 1;
  // Three decimals below 1, so that a ratio of 0.004 does not print as 0.00.
  const write = (value: number) => value.toFixed(value < 1 ? 3 : 2);
  const isSlow = own.median > max || own.high > maxHigh;
  const limits = [
    max < Infinity && `median ${max} ${unit}`,
    maxHigh < Infinity && `95 % ${maxHigh} ${unit}`,
  ].filter(Boolean);
  console.log(
    [
      name.padEnd(46),
      `${write(own.median)} ${unit}`.padStart(10),
      `${write(own.high)} ${unit}`.padStart(10),
      `${write(baseline.median)} ${unit}`.padStart(10),
      write(ratio).padStart(8),
      `<= ${write(maxRatio)}`.padStart(9),
      isOver ? ' MISSED' : ' ok',
      limits.length ? `(${limits.join(', ')}${isSlow ? ': over' : ''})` : '',
    ].join(' '),
  );
};
