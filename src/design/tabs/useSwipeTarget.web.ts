import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useSteadyCallback } from '../hooks/useSteadyCallback';
import { swallowClick } from '../overlay/swallowClick';

type Position = Animated.AnimatedInterpolation<number>;

/** Calls back with the page that the pages glide to, after their first move. */
const followPosition = (position: Position, onTarget: (index: number) => void) => {
  const follower = new Animated.Value(0);
  const tracking = Animated.timing(follower, {
    toValue: position as unknown as Animated.Value,
    duration: 0,
    useNativeDriver: false,
  });
  const stop = () => {
    follower.removeAllListeners();
    tracking.stop();
  };
  let start: number | undefined;
  follower.addListener(({ value }) => {
    start ??= value;
    if (value !== start) {
      stop();
      onTarget(value > start ? Math.ceil(start) : Math.floor(start));
    }
  });
  tracking.start();
  return stop;
};

/**
 * In a browser the tab view reports a swipe when its pages have come to rest, a full second after
 * the release. Where they move to shows at once.
 */
export const useSwipeTarget = (onTarget: (index: number) => void) => {
  const report = useSteadyCallback(onTarget);
  const position = useRef<Position>(undefined);
  const stopFollowing = useRef<() => void>(undefined);
  useEffect(() => () => stopFollowing.current?.(), []);
  const [handlers] = useState(() => ({
    setPosition: (newPosition: Position) => {
      position.current = newPosition;
    },
    handleSwipeEnd: () => {
      swallowClick();
      stopFollowing.current?.();
      stopFollowing.current = position.current && followPosition(position.current, report);
    },
  }));
  return handlers;
};
