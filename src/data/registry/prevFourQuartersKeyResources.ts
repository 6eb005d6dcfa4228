/*
 * Makes a resource for each of the last eight quarters of the five main figures, each picking one
 * entry from the figure's array of quarterly actuals.
 */
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import { createUlmDataKeyResource } from '../engine/keyResources';
import { mainEstimateItems } from './mainEstimateItems';
import { PrevFourQuartersFinancialsKey } from './PrevFourQuartersFinancialsKey';

/**
 * Quarters count from 1 and the array from 0: EPS_PREV_QTR_1 reads index 0, EPS_PREV_QTR_8 index
 * 7.
 */
export const prevFourQuartersKeyResources = () =>
  mainEstimateItems.flatMap(({ name, quarterlyActuals, useCustomCurrency }) =>
    ([1, 2, 3, 4, 5, 6, 7, 8] as const).map(quarter =>
      createUlmDataKeyResource({
        key: PrevFourQuartersFinancialsKey[`${name}_PREV_QTR_${quarter}` as const],
        loader: {
          handlerType: KeyHandlerType.NUMBER_DATE_ARRAY_SINGLE,
          data: { arr: quarterlyActuals },
          options: { index: quarter - 1 },
          useCustomCurrency,
        },
      }),
    ),
  );
