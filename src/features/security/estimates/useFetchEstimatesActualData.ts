import { useCallback } from 'react';
import { dayjs } from '../../../core/dates/dates';
import type { ULX } from '../../../core/model/types';
import { CommonMetaKeysEnum } from '../../../data/keys/CommonMetaKeysEnum';
import { useLoad } from '../../../fetching/useLoad';
import { DataService } from '../../../services/DataService';
import { TickerService } from '../../../services/TickerService';
import { CiqFinacialAnalysisTypeId } from './periods';

const loadEstimates = async (id: ULX) => {
  const unit = await DataService.getTickerKey(id, CommonMetaKeysEnum.UNIT);
  const thisYear = dayjs().year();
  const { data } = await TickerService.estimates({
    id,
    currency: typeof unit === 'string' && unit ? unit : null,
    periodTypeId: CiqFinacialAnalysisTypeId.ANNUAL,
    startYear: thisYear - 1,
    endYear: thisYear + 2,
  });
  return data;
};

/** The yearly estimates of a security in its own currency. */
export const useFetchEstimatesActualData = (ULX: ULX) =>
  useLoad(useCallback(() => loadEstimates(ULX), [ULX]));
