import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

/** In points. Nobody sees a smaller move. */
const SMALLEST_MOVE = 0.5;

/**
 * The length of a bar that grows from 0 and then moves to each new length. Most quotes change it by
 * a hair: following those would keep every bar in motion all day, and stall its first growth.
 */
export const useBarLength = (length: number, duration: number, useNativeDriver = false) => {
  const [animatedLength] = useState(() => new Animated.Value(0));
  const target = useRef(0);
  useEffect(() => {
    const move = Math.abs(length - target.current);
    if (!move || (length && move < SMALLEST_MOVE)) return;
    target.current = length;
    Animated.timing(animatedLength, { toValue: length, duration, useNativeDriver }).start();
  }, [animatedLength, duration, length, useNativeDriver]);
  return animatedLength;
};
