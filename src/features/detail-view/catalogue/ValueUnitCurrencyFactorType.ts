import type { ValueOf } from '../../../core/model/types';

/** The scales of amounts of money. The device stores these texts. */
export const ValueUnitCurrencyFactorType = {
  TRILLIONS: 'trillions',
  BILLIONS: 'billions',
  MILLIONS: 'millions',
  THOUSANDS: 'thousands',
  ACTUALS: 'actual',
} as const;
export type ValueUnitCurrencyFactorType = ValueOf<typeof ValueUnitCurrencyFactorType>;
