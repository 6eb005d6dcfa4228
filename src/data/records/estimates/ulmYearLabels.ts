/*
 * Labels the years that an estimate looks ahead.
 */
import { labelPair, type PeriodLabelPair } from '../periodLabels';

/** How many years ahead an estimate looks. */
export const ESTIMATE_YEARS = [1, 2, 3, 4, 5] as const;
export type EstimateYear = (typeof ESTIMATE_YEARS)[number];

/**
 * Typed by EstimateYear, so a year added to ESTIMATE_YEARS must get a label here.
 */
export const ulmYearLabels: Readonly<Record<EstimateYear, PeriodLabelPair>> = {
  1: labelPair('1 Year', '1Y'),
  2: labelPair('2 Year', '2Y'),
  3: labelPair('3 Year', '3Y'),
  4: labelPair('4 Year', '4Y'),
  5: labelPair('5 Year', '5Y'),
};
