// No screen uses this yet.
import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';
import { useSteadyCallback } from './useSteadyCallback';

/**
 * An animated number that runs to whatever target is set, and a builder for animations of the same
 * number that callers start, loop or combine themselves.
 */
export const useAnimatedTiming = (
  initialValue: number,
  duration = 300,
  easing?: EasingFunction,
) => {
  const [animatedValue] = useState(() => new Animated.Value(initialValue));
  // The first target is 0 whatever the initial value: setting 0 first starts nothing.
  const [target, setTarget] = useState(0);
  const isFirstRun = useRef(true);

  const buildAnimation = useCallback(
    (toValue: number, ownDuration = duration) =>
      Animated.timing(animatedValue, {
        toValue,
        duration: ownDuration,
        easing,
        useNativeDriver: false,
      }),
    [animatedValue, duration, easing],
  );
  const runToTarget = useSteadyCallback(() => buildAnimation(target).start());
  useEffect(() => {
    if (isFirstRun.current) {
      isFirstRun.current = false;
      return;
    }
    runToTarget();
  }, [target, runToTarget]);

  return [animatedValue, setTarget, buildAnimation] as const;
};
