import type { Reordering } from '../../design/reorder/ReorderList';
import { getULXsOrderArray } from './watchlistModel';

/** What the user has dragged, told in a way that fits any newer list. */
export interface Move {
  /** Absent when the drag has ended where it began. */
  id?: string;
  /** All that the user saw, as the drag has left it. */
  order: readonly string[];
}

/** What a `ReorderList` tells at the end of a drag. */
export const toMove = ({ items, from, to }: Reordering<{ id: string }>): Move => ({
  id: from === to ? undefined : items[to].id,
  order: items.map(({ id }) => id),
});

/** Where in `list` the moved item stands beside a neighbour of its own. None when it has none there. */
export const findPlace = (list: readonly string[], { id, order }: Move): number | undefined => {
  const listed = new Set(list);
  const known = order.filter(other => other === id || listed.has(other));
  const index = known.findIndex(other => other === id);
  if (index > 0) return list.indexOf(known[index - 1]) + 1;
  return known.length > 1 ? list.indexOf(known[1]) : undefined;
};

/** Moves that one item alone. What is no longer in the list does not come back. */
export const applyMove = (list: readonly string[], move: Move): readonly string[] =>
  move.id !== undefined && list.includes(move.id)
    ? getULXsOrderArray(list, [move.id], findPlace(list, move))
    : list;
