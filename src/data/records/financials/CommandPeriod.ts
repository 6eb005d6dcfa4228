import type { ValueOf } from '../../../core/model/types';

/** Fiscal periods as chart commands end in them. Data keys end in a `KeyRequestPeriod` instead. */
export const CommandPeriod = {
  QUARTER: 'fq',
  ANNUAL: 'fy',
  LTM: 'ltm',
} as const;
export type CommandPeriod = ValueOf<typeof CommandPeriod>;
