import { useEffect, useRef } from 'react';
import { useIsShown } from '../core/navigation/useIsShown';
import { looks$ } from './nextTry';

/** A quick look at something else costs no new load. */
const REST_AFTER = 30_000;

/**
 * Calls `start` when the user sees the caller, and what it returns half a minute after the last
 * look: at once when the caller goes, or when `start` is another function, which then takes over.
 */
export const useWhileSeen = (start: () => (() => void) | undefined) => {
  const isShown = useIsShown();
  const running = useRef<{ end?: () => void }>(undefined);

  useEffect(
    () => () => {
      running.current?.end?.();
      running.current = undefined;
    },
    [start],
  );

  useEffect(() => {
    if (isShown) {
      if (running.current) looks$.next();
      else running.current = { end: start() };
      return undefined;
    }
    const rest = setTimeout(() => {
      running.current?.end?.();
      running.current = undefined;
    }, REST_AFTER);
    return () => clearTimeout(rest);
  }, [isShown, start]);
};
