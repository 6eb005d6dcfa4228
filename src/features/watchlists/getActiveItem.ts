import type { ActiveItem } from '../../core/store/appSlice';

/** The watchlist to show: the remembered one while it exists, else the first. */
export const getActiveItem = (
  watchlists: readonly ActiveItem[],
  stored?: ActiveItem | null,
): ActiveItem | undefined =>
  stored && watchlists.some(({ id }) => id === stored.id) ? stored : watchlists[0];
