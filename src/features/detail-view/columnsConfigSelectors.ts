import {
  getWatchlists,
  getWatchlistsColumnsConfig,
  type RootState,
} from '../../core/store/rootState';
import type { UlmDataSourceSubItem } from './catalogue/dataSourceItems';
import type { WatchlistColumnsConfig } from './watchlistsColumnsConfigSlice';

export const getCurrentWatchlistId = (state: RootState) =>
  getWatchlists(state).currentWatchlist?.id;

/** The current watchlist's configuration. It has none until its detail view has been opened. */
export const getWatchlistColumnsConfig = (state: RootState) => {
  const id = getCurrentWatchlistId(state);
  return getWatchlistsColumnsConfig(state).data.find(({ watchlistId }) => watchlistId === id);
};

const NO_COLUMNS: readonly UlmDataSourceSubItem[] = [];

export const getColumns = (config?: WatchlistColumnsConfig) => config?.columns ?? NO_COLUMNS;
