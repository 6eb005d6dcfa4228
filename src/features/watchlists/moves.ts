import type { Reordering } from '../../design/reorder/ReorderList';
import { getULXsOrderArray } from './watchlistModel';

/** What the user has dragged, told in a way that fits any newer list. */
export interface Move {
  /** Absent when the drag has ended where it began. */
  id?: string;
  /** All that the user saw, as the drag has left it. */
  order: readonly string[];
  /** Then it has passed the next one, and else the one before: it belongs beside that first of all. */
  isUp?: boolean;
}

/** What a `ReorderList` tells at the end of a drag. */
export const toMove = ({ items, from, to }: Reordering<{ id: string }>): Move => ({
  id: from === to ? undefined : items[to].id,
  order: items.map(({ id }) => id),
  isUp: to < from,
});

/** Where in `list` the moved item stands beside a neighbour of its own. None when it has none there. */
export const findPlace = (
  list: readonly string[],
  { id, order, isUp }: Move,
): number | undefined => {
  const listed = new Set(list);
  const known = order.filter(other => other === id || listed.has(other));
  const index = known.indexOf(id ?? '');
  const isFirst = index === 0;
  const isLast = index === known.length - 1;
  if (isFirst && isLast) return undefined;
  return isFirst || (isUp && !isLast)
    ? list.indexOf(known[index + 1])
    : list.indexOf(known[index - 1]) + 1;
};

/** Moves that one item alone. What is no longer in the list does not come back. */
export const applyMove = (list: readonly string[], move: Move): readonly string[] =>
  move.id !== undefined && list.includes(move.id)
    ? getULXsOrderArray(list, [move.id], findPlace(list, move))
    : list;
