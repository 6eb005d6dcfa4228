import { useCallback, useMemo, useState } from 'react';
import type { ULX } from '../../core/model/types';

type Marks = ReadonlyMap<ULX, boolean>;
const NO_MARKS: Marks = new Map();

/**
 * Which securities count as in the watchlist. A press shows at once, before the service has
 * answered; from the answer on the mark follows the watchlist again.
 */
export const usePickMarks = (watchlistULXs: readonly ULX[]) => {
  const included = useMemo(() => new Set(watchlistULXs), [watchlistULXs]);
  const [pressed, setPressed] = useState({ marks: NO_MARKS, included });
  if (pressed.included !== included) {
    // One answer settles one press: the others keep waiting for theirs.
    const open = [...pressed.marks].filter(([ULX, isIncluded]) => included.has(ULX) !== isIncluded);
    setPressed({ marks: new Map(open), included });
  }
  const { marks } = pressed;
  return {
    isIncluded: (ULX: ULX) => marks.get(ULX) ?? included.has(ULX),
    mark: useCallback(
      (ULX: ULX, isIncluded: boolean) =>
        setPressed(current => ({
          ...current,
          marks: new Map(current.marks).set(ULX, isIncluded),
        })),
      [],
    ),
    /** Takes back the marks of requests that failed. */
    resetMarks: useCallback(() => setPressed(current => ({ ...current, marks: NO_MARKS })), []),
  };
};
