import {
  getWatchlists,
  getWatchlistsColumnsConfig,
  type RootState,
} from '../../core/app/rootState';

/** The current watchlist's configuration. It has none until its detail view has been opened. */
export const getCurrentColumnsConfig = (state: RootState) => {
  const id = getWatchlists(state).currentWatchlist?.id;
  return getWatchlistsColumnsConfig(state).data.find(({ watchlistId }) => watchlistId === id);
};
