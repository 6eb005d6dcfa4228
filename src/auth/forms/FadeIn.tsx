import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';

const style = { width: '100%' } as const;

export const FadeIn = ({ children }: { children: ReactNode }) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 300, useNativeDriver: false }).start();
  }, [opacity]);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
};
