import type { ActiveItem } from '../../core/store/appSlice';
import { majorEquityIndices } from '../markets/marketLists';

/** The source of the movers: the stored one as it is called today, else the first index. */
export const getActiveItem = (
  watchlists: readonly ActiveItem[],
  stored?: ActiveItem | null,
): ActiveItem =>
  [...majorEquityIndices, ...watchlists].find(({ id }) => id === stored?.id) ??
  majorEquityIndices[0];
