import { createSelector } from 'reselect';
import type { ActiveItem } from '../../core/store/appSlice';
import { getApp, getWatchlists, type RootState } from '../../core/store/rootState';
import type { WatchlistStructureItem } from '../../services/watchlists';

export const getCurrentWatchlist = (state: RootState) => getWatchlists(state).currentWatchlist;

export const mapWatchlistsStructure = (
  structure: readonly WatchlistStructureItem[],
): ActiveItem[] => structure.map(({ id, title }) => ({ id, label: title }));

/** The user's watchlists as choices, in the user's order. */
export const getWatchlistItems = createSelector(
  [(state: RootState) => getWatchlists(state).watchlistsStructure],
  mapWatchlistsStructure,
);

export const getStoredItem = (state: RootState) => getApp(state).watchlistsActiveItem;

export const getActiveItem = (
  watchlists: readonly ActiveItem[],
  stored?: ActiveItem | null,
): ActiveItem | undefined =>
  stored && watchlists.some(({ id }) => id === stored.id) ? stored : watchlists[0];

/** The watchlist to show: the remembered one while the user has it, else the first. */
export const getActiveWatchlist = createSelector([getWatchlistItems, getStoredItem], getActiveItem);

/** They have failed, and no row has anything to show from before. */
export const getAreRowsMissing = (state: RootState) => {
  const { currentWatchlist, watchlistTickers } = getWatchlists(state);
  return (
    !!state.failedLoads.watchlistRows &&
    !!currentWatchlist?.ULXs.length &&
    !watchlistTickers.some(({ id }) => currentWatchlist.ULXs.includes(id))
  );
};

/** The document in the store is not yet, or soon no longer, the one that the header names. */
export const getIsSwitching = (state: RootState) => {
  const { isLoading, currentWatchlist } = getWatchlists(state);
  const active = getActiveWatchlist(state);
  return (
    isLoading ||
    (!!active && (active.id !== currentWatchlist?.id || active.id !== getStoredItem(state)?.id))
  );
};
