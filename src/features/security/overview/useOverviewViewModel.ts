import isEqual from 'fast-deep-equal';
import { useMemo } from 'react';
import { getSecurityAnalysis, type RootState } from '../../../core/app/rootState';
import type { ULX } from '../../../core/types';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { hasValues } from '../../../data/engine/hasValues';
import { useSelectorWhileShown } from '../../../design/hooks/useSelectorWhileShown';

/** Gets no row until the page's first one with values has come. */
type GetViewModel<ViewModel> = (row?: UlmDataRow) => ViewModel;

/** Whatever is neither a number nor a numeric text is absent. */
export const readNumber = (row: UlmDataRow | undefined, key: string) => {
  const value = row?.[key]?.value;
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
};

const createViewModelSelector = <ViewModel>(ULX: ULX, getViewModel: GetViewModel<ViewModel>) => {
  let ownRow: UlmDataRow | undefined;
  let viewModel = getViewModel();
  return (state: RootState) => {
    const row = getSecurityAnalysis(state).overviewData.at(0);
    if (row !== ownRow && row?.id === ULX && hasValues(row)) {
      ownRow = row;
      const next = getViewModel(row);
      if (!isEqual(next, viewModel)) viewModel = next;
    }
    return viewModel;
  };
};

/**
 * What a block shows of its security's overview row. It stays while the slice is empty or serves
 * another page, and a quote that does not change it draws nothing.
 */
export const useOverviewViewModel = <ViewModel>(ULX: ULX, getViewModel: GetViewModel<ViewModel>) =>
  useSelectorWhileShown(
    useMemo(() => createViewModelSelector(ULX, getViewModel), [ULX, getViewModel]),
  );
