/*
 * Change and growth of plain numbers. Relative figures are fractions of their base, and nothing
 * guards against a base of 0: callers know what their figures allow.
 */

export const getChangeInValue = (value: number, base: number) => value - base;

export const getPercentageChange = (value: number, base: number) => (value - base) / base;

export const getCAGR = (end: number, start: number, years: number) =>
  (end / start) ** (1 / years) - 1;
