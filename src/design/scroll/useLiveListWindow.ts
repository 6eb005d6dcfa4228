import { useEffect, useRef, useState } from 'react';
import { useSteadyCallback } from '../hooks/useSteadyCallback';

/** In heights of the list, the visible one included. */
const WINDOW_AT_REST = 1.5;
const WINDOW_IN_MOTION = 7;
const REST_DELAY = 2000;

/**
 * Properties for a list of live rows. Every quote draws its row, also off the screen, so a list at
 * rest keeps few rows beyond its edges. From the first touch on it has enough for a fling.
 */
export const useLiveListWindow = () => {
  const [isInMotion, setInMotion] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const move = useSteadyCallback(() => {
    if (!isInMotion) setInMotion(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setInMotion(false), REST_DELAY);
  });
  return {
    windowSize: isInMotion ? WINDOW_IN_MOTION : WINDOW_AT_REST,
    onScroll: move,
    onTouchStart: move,
  };
};
