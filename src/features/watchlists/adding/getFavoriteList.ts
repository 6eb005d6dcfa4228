import { createSelector } from 'reselect';
import { getSecurityAnalysis, getWatchlists, type RootState } from '../../../core/store/rootState';
import type { WatchlistStructureItem } from '../../../services/watchlists';
import type { FavoriteChange } from '../../security/securityAnalysisSlice';

export interface FavoriteEntry extends WatchlistStructureItem {
  isULXIncluded?: boolean;
}

/** The list with the mark of one entry as a change will leave it. */
const updateFavoriteList = (
  list: readonly FavoriteEntry[],
  { groupId, isULXIncluded }: FavoriteChange,
): readonly FavoriteEntry[] =>
  list.map(entry => (entry.id === groupId ? { ...entry, isULXIncluded } : entry));

/**
 * The loaded marks under the taps that are still being saved; empty until they are loaded. The
 * chooser shows this list and the page decides by it, so that a tap always flips what is shown.
 */
export const getFavoriteList = createSelector(
  [
    (state: RootState) => getWatchlists(state).watchlistsStructureWithULX,
    (state: RootState) => getWatchlists(state).markedULX,
    (state: RootState) => getSecurityAnalysis(state).unsavedFavorites,
  ],
  (marks, markedULX, changes) =>
    changes.filter(({ ULX }) => ULX === markedULX).reduce(updateFavoriteList, marks),
);
