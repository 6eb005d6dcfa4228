import type { ActiveItem } from '../../core/app/appSlice';
import type { WatchlistStructureItem } from '../../services/watchlists';

/** The user's watchlists as choices, in the user's order. */
export const mapWatchlistsStructure = (
  structure: readonly WatchlistStructureItem[],
): ActiveItem[] => structure.map(({ id, title }) => ({ id, label: title }));
