/*
 * Holds the vocabulary of periods for return series, rolling changes and annualised returns, with
 * their labels and date formats. Each constant object has a type of the same name made from its
 * values, so one import serves as value and as type. The maps are keyed by those values, not by
 * the member names.
 */
import type { ValueOf } from '../../../core/model/types';

/** The period of a series that shows returns period by period. */
export const PeriodOptionsPeriodReturn = {
  CUMULATIVE: 'cumulative',
  DAILY: 'daily',
  WEEKLY: 'weekly',
  MONTHLY: 'monthly',
  QUARTERLY: 'quarterly',
  YEARLY: 'yearly',
} as const;
export type PeriodOptionsPeriodReturn = ValueOf<typeof PeriodOptionsPeriodReturn>;

/** The length of a rolling change. */
export const Period = {
  daily: 'daily',
  weekly: 'weekly',
  monthly: 'monthly',
  quarterly: 'quarterly',
  yearly: 'yearly',
} as const;
export type Period = ValueOf<typeof Period>;

/** The years over which a return is annualised. */
export const YearInterval = {
  p_3y: '3Y',
  p_5y: '5Y',
  p_10y: '10Y',
} as const;
export type YearInterval = ValueOf<typeof YearInterval>;

/**
 * Has the same values as PeriodOptionsPeriodReturn under lower-case member names, so the two types
 * accept the same strings.
 */
export const PeriodReturn = {
  cumulative: 'cumulative',
  daily: 'daily',
  weekly: 'weekly',
  monthly: 'monthly',
  quarterly: 'quarterly',
  yearly: 'yearly',
} as const;
export type PeriodReturn = ValueOf<typeof PeriodReturn>;

/** The date library's unit of each period. */
export const PeriodMoment = {
  daily: 'days',
  weekly: 'weeks',
  monthly: 'months',
  quarterly: 'quarters',
  yearly: 'years',
} as const;
export type PeriodMoment = ValueOf<typeof PeriodMoment>;

/**
 * Record demands a label for each period, so a new one fails to compile until it is added here and
 * in the full labels.
 */
export const periodReturnLabelsMap: Readonly<Record<PeriodReturn, string>> = {
  cumulative: 'C',
  daily: 'D',
  weekly: 'W',
  monthly: 'M',
  quarterly: 'Q',
  yearly: 'Y',
};

export const periodReturnFullLabelsMap: Readonly<Record<PeriodReturn, string>> = {
  cumulative: 'Cumulative',
  daily: 'Daily',
  weekly: 'Weekly',
  monthly: 'Monthly',
  quarterly: 'Quarterly',
  yearly: 'Yearly',
};

/**
 * Cumulative has no entry, so a lookup can give undefined and callers must handle that.
 */
export const periodReturnDateFormatMap: Readonly<Partial<Record<PeriodReturn, string>>> = {
  daily: 'DD-MM-YYYY',
  weekly: 'WW-YYYY',
  monthly: 'MM-YYYY',
  quarterly: 'Q-YYYY',
  yearly: 'YYYY',
};

/**
 * Builds a new list on each call, in the order of declaration: 3Y, 5Y, 10Y. The value doubles as
 * both labels.
 */
export const getPeriodAnnulizedReturns = () =>
  Object.values(YearInterval).map(value => ({ value, shortLabel: value, label: value }));
