import { createSelector } from 'reselect';
import { getWatchlists, type RootState } from '../../../core/app/rootState';
import type { UlmDataSourceSubItem } from '../catalogue/dataSourceItems';
import { getCurrentColumnsConfig } from '../getCurrentColumnsConfig';

const NO_COLUMNS: readonly UlmDataSourceSubItem[] = [];

export const getViewModel = createSelector(
  [
    (state: RootState) => getWatchlists(state).currentWatchlist?.id ?? '',
    (state: RootState) => getCurrentColumnsConfig(state)?.columns ?? NO_COLUMNS,
  ],
  (currentWatchlistsId, watchlistColumns) => ({ currentWatchlistsId, watchlistColumns }),
);

export type ColumnsViewModel = ReturnType<typeof getViewModel>;
