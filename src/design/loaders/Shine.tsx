/*
 * Slides a wide gradient strip over its parent in an endless loop. The outer view measures the
 * width, from which the strip's size and path follow, and an animated value from 0 to 1 drives the
 * shift. The parent has to clip the strip, as the bar of `UILoading` does.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { getShineColors, SHINE_LOCATIONS } from './shineColors';

const START = { x: 0, y: 0.5 };
const END = { x: 1, y: 0.5 };

/** The light that sweeps across a loading bar, once in `duration` milliseconds. */
export const Shine = ({ duration }: { duration: number }) => {
  const { colors } = useTheme().theme;
  // Until the first layout the strip has no width, so no light shows.
  const [width, setWidth] = useState(0);
  const [progress] = useState(() => new Animated.Value(0));
  // A new duration stops the old loop and starts another; unmounting stops it too.
  useEffect(() => {
    const sweep = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    );
    sweep.start();
    return () => sweep.stop();
  }, [duration, progress]);
  // For a bar of 100 the strip is 300 wide and moves from -200 to 0, so the light travels to the
  // right.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-2 * width, 0] });
  return (
    <View
      onLayout={event => setWidth(event.nativeEvent.layout.width)}
      style={StyleSheet.absoluteFill}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, { width: 3 * width, transform: [{ translateX }] }]}
      >
        <LinearGradient
          colors={getShineColors(colors)}
          end={END}
          locations={SHINE_LOCATIONS}
          start={START}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  );
};
