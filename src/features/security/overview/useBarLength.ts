import { useEffect } from 'react';
import { useAnimatedTiming } from '../../../design/hooks/useAnimatedTiming';

/** In points. Nobody sees a smaller move. */
const SMALLEST_MOVE = 0.5;

/**
 * The length of a bar that grows from 0 and then moves to each new length. Most quotes change it by
 * a hair: following those would keep every bar in motion all day, and stall its first growth.
 */
export const useBarLength = (length: number, duration: number) => {
  const [animatedLength, setTarget] = useAnimatedTiming(0, duration);
  useEffect(() => {
    setTarget(target => (length && Math.abs(length - target) < SMALLEST_MOVE ? target : length));
  }, [length, setTarget]);
  return animatedLength;
};
