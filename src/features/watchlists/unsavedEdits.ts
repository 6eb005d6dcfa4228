import type { Watchlist, WatchlistStructureItem } from '../../services/watchlists';
import { collapsedWatchlistGroup } from './sectionCollapsedState';
import type { TickerChange } from './tickerChanges';

/**
 * What shows at once, while its save still waits; each list oldest first. An answer that the
 * service gave before such a save would take it off the screen, and out of the next save.
 */
export interface UnsavedEdits {
  titles: WatchlistStructureItem[];
  collapses: { id: string; groupId: string; collapsed: boolean }[];
  deletions: string[];
  /** Of the watchlists, by id. */
  orders: string[][];
  /** See `getExpectedWatchlist`. They are laid over no answer: each is applied in its turn. */
  tickerChanges: { id: string; change: TickerChange }[];
}

export const NO_UNSAVED_EDITS: UnsavedEdits = {
  titles: [],
  collapses: [],
  deletions: [],
  orders: [],
  tickerChanges: [],
};

export const renameIn = <Item extends WatchlistStructureItem>(
  structure: Item[],
  { id, title }: WatchlistStructureItem,
): Item[] => structure.map(item => (item.id === id ? { ...item, title } : item));

export const layOverWatchlist = ({ titles, collapses }: UnsavedEdits, answer: Watchlist) => {
  let watchlist = answer;
  for (const { id, title } of titles) if (id === answer.id) watchlist = { ...watchlist, title };
  for (const { id, groupId, collapsed } of collapses) {
    if (id === answer.id) watchlist = collapsedWatchlistGroup(groupId, collapsed, watchlist);
  }
  return watchlist;
};

export const layOverStructure = <Item extends WatchlistStructureItem>(
  { titles, deletions, orders }: UnsavedEdits,
  answer: Item[],
): Item[] => {
  const order = orders[orders.length - 1] ?? [];
  // As on the service, a watchlist that the order does not name comes last.
  const getPlace = ({ id }: Item) => (order.includes(id) ? order.indexOf(id) : order.length);
  return titles
    .reduce<Item[]>(renameIn, answer)
    .filter(({ id }) => !deletions.includes(id))
    .sort((a, b) => getPlace(a) - getPlace(b));
};
