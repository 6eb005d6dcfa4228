import { createAction } from '../../core/store/createAction';

let lastId = 0;

/**
 * A change that the store remembers until it is answered. The answer names it by its `editId`. It
 * belongs to the current watchlist if it does not say to which.
 */
export const createEdit = <Type extends string, Payload>(
  type: Type,
  payload: Payload,
  watchlistId?: string,
) => ({ ...createAction(type, payload), editId: ++lastId, watchlistId });
