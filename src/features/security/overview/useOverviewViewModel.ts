import isEqual from 'fast-deep-equal';
import { useMemo } from 'react';
import type { RootState } from '../../../core/store/rootState';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { useSelectorWhileShown } from '../../../design/hooks/useSelectorWhileShown';
import { type OverviewRowSelector, useOverviewRowSelector } from './OverviewRowProvider';

/** Gets no row until the page's first one with values has come. */
type GetViewModel<ViewModel> = (row?: UlmDataRow) => ViewModel;

/** Whatever is neither a number nor a numeric text is absent. */
export const readNumber = (row: UlmDataRow | undefined, key: string) => {
  const value = row?.[key]?.value;
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
};

const createViewModelSelector = <ViewModel>(
  selectRow: OverviewRowSelector,
  getViewModel: GetViewModel<ViewModel>,
) => {
  let lastRow: UlmDataRow | undefined;
  let viewModel = getViewModel();
  return (state: RootState) => {
    const row = selectRow(state);
    if (row !== lastRow) {
      lastRow = row;
      const next = getViewModel(row);
      if (!isEqual(next, viewModel)) viewModel = next;
    }
    return viewModel;
  };
};

/** What a block shows of its page's overview row. A quote that does not change it draws nothing. */
export const useOverviewViewModel = <ViewModel>(getViewModel: GetViewModel<ViewModel>) => {
  const selectRow = useOverviewRowSelector();
  return useSelectorWhileShown(
    useMemo(() => createViewModelSelector(selectRow, getViewModel), [selectRow, getViewModel]),
  );
};
