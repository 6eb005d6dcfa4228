import type { Watchlist } from '../../services/watchlists';
import { getCustomWatchlistTickerGroup } from './getCustomWatchlistTickerGroup';

const getOwnGroup = ({ groups }: Watchlist) => getCustomWatchlistTickerGroup(groups) ?? groups[0];

const getKeys = (watchlist: Watchlist) =>
  getOwnGroup(watchlist)?.sections.map(({ key }) => key) ?? [];

/** The sections order that puts a section just added last. None when no section is new. */
export const updateWatchlistSectionsOrderOnAddNewGroup = (
  previous: Watchlist,
  updated: Watchlist,
): string[] | undefined => {
  const previousKeys = getKeys(previous);
  const newKey = getKeys(updated).find(key => !previousKeys.includes(key));
  if (newKey === undefined) return undefined;
  const { sectionsOrder } = getOwnGroup(updated);
  return [...(sectionsOrder?.length ? sectionsOrder : previousKeys), newKey];
};
