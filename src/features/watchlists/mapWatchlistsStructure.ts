import type { ActiveItem } from '../../core/store/appSlice';
import type { WatchlistStructureItem } from '../../services/watchlists';

/** The user's watchlists as choices, in the user's order. */
export const mapWatchlistsStructure = (
  structure: readonly WatchlistStructureItem[],
): ActiveItem[] => structure.map(({ id, title }) => ({ id, label: title }));
