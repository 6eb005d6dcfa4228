import type { ULX } from '../../core/model/types';
import { getSecurityAnalysis, type RootState } from '../../core/store/rootState';
import type { UlmDataRow } from '../../data/engine/dataItems';
import { hasValues } from '../../data/engine/hasValues';

/**
 * The latest quote row of one security, for one page. It stays while the slice is empty or serves
 * another page. A row with only its `id` says that the service does not know the security.
 */
export const createQuoteRowSelector = (ULX: ULX) => {
  let ownRow: UlmDataRow | undefined;
  return (state: RootState) => {
    const row = getSecurityAnalysis(state).quoteboxData.at(0);
    if (row?.id === ULX && (hasValues(row) || !hasValues(ownRow))) ownRow = row;
    return ownRow;
  };
};
