import type { Animated } from 'react-native';

/** Phones report a swipe as soon as it has ended. */
export const useSwipeTarget = (_onTarget: (index: number) => void) => ({
  setPosition: (_position: Animated.AnimatedInterpolation<number>) => {},
  handleSwipeEnd: () => {},
});
