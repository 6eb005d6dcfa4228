import { createSelector } from 'reselect';
import { getApp, getWatchlists, type RootState } from '../../core/store/rootState';
import { getActiveItem } from './getActiveItem';
import { mapWatchlistsStructure } from './mapWatchlistsStructure';

export const getWatchlistItems = createSelector(
  [(state: RootState) => getWatchlists(state).watchlistsStructure],
  mapWatchlistsStructure,
);

export const getStoredItem = (state: RootState) => getApp(state).watchlistsActiveItem;

/** The watchlist to show: the remembered one while the user has it, else the first. */
export const getActiveWatchlist = createSelector([getWatchlistItems, getStoredItem], getActiveItem);

/** The document in the store is not yet, or soon no longer, the one that the header names. */
export const getIsSwitching = (state: RootState) => {
  const { isLoading, currentWatchlist } = getWatchlists(state);
  const active = getActiveWatchlist(state);
  return (
    isLoading ||
    (!!active && (active.id !== currentWatchlist?.id || active.id !== getStoredItem(state)?.id))
  );
};
