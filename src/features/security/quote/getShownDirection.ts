import { getChangeDirection } from '../../../design/tokens/derive';

/** The direction of a change as it is written: one that rounds to zero has none. */
export const getShownDirection = (change = '0') =>
  getChangeDirection(Number(change.replace(/,/g, '')));
