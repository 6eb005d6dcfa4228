import { createContext, type ReactNode, useContext, useEffect, useMemo } from 'react';
import { useStore } from 'react-redux';
import type { ULX } from '../../../core/model/types';
import { getSecurityAnalysis, type RootState } from '../../../core/store/rootState';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { hasValues } from '../../../data/engine/hasValues';

/** Gives nothing until the page's first row with values has come. */
export type OverviewRowSelector = (state: RootState) => UlmDataRow | undefined;

const createOverviewRowSelector = (ULX: ULX): OverviewRowSelector => {
  let ownRow: UlmDataRow | undefined;
  return state => {
    const row = getSecurityAnalysis(state).overviewData.at(0);
    if (row !== ownRow && row?.id === ULX && hasValues(row)) ownRow = row;
    return ownRow;
  };
};

const OverviewRowContext = createContext<OverviewRowSelector>(() => undefined);

/**
 * Keeps a page's latest overview row while the slice is empty or serves another page, also for the
 * tabs that are hidden or are opened later.
 */
export const OverviewRowProvider = ({ ULX, children }: { ULX: ULX; children: ReactNode }) => {
  const store = useStore<RootState>();
  const selectRow = useMemo(() => createOverviewRowSelector(ULX), [ULX]);
  useEffect(() => {
    const keepRow = () => selectRow(store.getState());
    keepRow();
    return store.subscribe(keepRow);
  }, [selectRow, store]);
  return <OverviewRowContext value={selectRow}>{children}</OverviewRowContext>;
};

export const useOverviewRowSelector = () => useContext(OverviewRowContext);
