import type { ValueOf } from './types';

/** How a table cell writes its value. */
export const Format = {
  DATE: 'date',
  BLANK: 'blank',
  STRING: 'string',
  CURRENCY: 'currency',
  NUMBER: 'number',
  PERCENTAGE: 'percentage',
  FULL_DATE_STRING: 'full-date',
  SHORT_DATE_STRING: 'short-date',
} as const;
export type Format = ValueOf<typeof Format>;

export const NumberSuffix = {
  CURRENCY_THOUSANDS: 'K',
  CURRENCY_MILLIONS: 'M',
  CURRENCY_BILLIONS: 'B',
  CURRENCY_TRILLIONS: 'T',
  MULTIPLE: 'x',
  BASIS_POINTS: 'bp',
  PERCENTAGE: '%',
} as const;
export type NumberSuffix = ValueOf<typeof NumberSuffix>;

/** What a table shows a cell while its value has not arrived yet. */
export const IS_LOADING = 'isLoading';

/** Whether a cell may show this value, or must go on showing its placeholder. */
export const validateDataLoaded = (value: unknown, format?: Format): boolean => {
  if (format === Format.BLANK) return true;
  if (value === IS_LOADING) return false;
  return typeof value === 'number' || typeof value === 'string';
};
