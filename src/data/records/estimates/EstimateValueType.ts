import type { ValueOf } from '../../../core/model/types';

/** The statistics of the analysts' estimates of one figure. */
export const EstimateValueType = {
  COUNT: 'count',
  HIGH: 'high',
  LOW: 'low',
  AVERAGE: 'average',
  MEDIAN: 'median',
  STANDARD_DEVIATION: 'stddev',
} as const;
export type EstimateValueType = ValueOf<typeof EstimateValueType>;
