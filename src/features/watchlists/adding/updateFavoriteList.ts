import type { WatchlistStructureItem } from '../../../services/watchlists';

export interface FavoriteEntry extends WatchlistStructureItem {
  isULXIncluded?: boolean;
}

/** The list with the mark of one entry flipped. */
export const updateFavoriteList = (
  list: readonly FavoriteEntry[],
  { id }: FavoriteEntry,
): FavoriteEntry[] =>
  list.map(entry => (entry.id === id ? { ...entry, isULXIncluded: !entry.isULXIncluded } : entry));
