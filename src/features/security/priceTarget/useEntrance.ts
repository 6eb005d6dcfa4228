import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { ANIMATION_TIME } from './analystRatings';

/** A number that runs from 0 to 1 when its component is first shown, for opacity and transforms. */
export const useEntrance = (delay = 0) => {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const entrance = Animated.timing(progress, {
      toValue: 1,
      delay,
      duration: ANIMATION_TIME,
      useNativeDriver: Platform.OS !== 'web',
    });
    entrance.start();
    return () => entrance.stop();
  }, [delay, progress]);
  return progress;
};
