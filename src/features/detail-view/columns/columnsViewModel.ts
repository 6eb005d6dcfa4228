import { createSelector } from 'reselect';
import {
  getColumns,
  getCurrentWatchlistId,
  getWatchlistColumnsConfig,
} from '../columnsConfigSelectors';

export const getViewModel = createSelector(
  [getCurrentWatchlistId, getWatchlistColumnsConfig],
  (id, config) => ({ currentWatchlistsId: id ?? '', watchlistColumns: getColumns(config) }),
);

export type ColumnsViewModel = ReturnType<typeof getViewModel>;
