import { useMemo } from 'react';
import type { ULX } from '../../../core/model/types';
import { buildEstimatesTable } from './buildEstimatesTable';
import { useFetchEstimatesActualData } from './useFetchEstimatesActualData';

export const useEstimatesActualTable = (ULX: ULX) => {
  const { data: answer, ...state } = useFetchEstimatesActualData(ULX);
  const data = useMemo(() => (answer ? buildEstimatesTable(answer) : null), [answer]);
  return { ...state, data };
};
