/*
 * Collects the growth estimates from shared records in the order revenue, EBIT, EBITDA, EPS. The
 * general list is filtered by id, so only its EBIT entry gets in.
 */
import {
  estimatesCagrDataRecords,
  estimatesEbitdaCagrDataRecords,
  estimatesEpsCagrDataRecords,
  estimatesRevenueCagrDataRecords,
} from '../../../data/records/estimates/estimatesCagrDataRecords';
import { UlmDataFavoriteId as Id } from '../../../data/records/UlmDataFavoriteId';
import type { UlmDataRecord } from '../../../data/records/UlmDataRecord';

export const estimatesGrowthColumns: readonly UlmDataRecord[] = [
  ...estimatesRevenueCagrDataRecords,
  ...estimatesCagrDataRecords.filter(({ favoriteId }) => favoriteId === Id.EST_EBIT_CAGR),
  ...estimatesEbitdaCagrDataRecords,
  ...estimatesEpsCagrDataRecords,
];
