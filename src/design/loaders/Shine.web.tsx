/*
 * Sweeps the light with CSS keyframes, with no measuring and no effect. The strip's place and
 * movement are fixed once in the style sheet, while its colours and duration are added at each
 * drawing.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { getShineColors, SHINE_LOCATIONS } from './shineColors';

/**
 * `left` and `width` count from the bar, `translateX` from the strip itself: for a bar of 100,
 * 66.667% of 300 is 200, which brings the strip from -200 to 0.
 */
const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: '-200%',
    width: '300%',
    animationKeyframes: {
      from: { transform: 'translateX(0)' },
      to: { transform: 'translateX(66.667%)' },
    },
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle,
});

/** The browser moves the light by itself: a table shows hundreds of these bars at a time. */
export const Shine = ({ duration }: { duration: number }) => {
  const { colors } = useTheme().theme;
  // Colours and locations are paired by index, so both lists need the same length.
  const stops = getShineColors(colors).map(
    (color, index) => `${color} ${100 * SHINE_LOCATIONS[index]}%`,
  );
  const look = {
    backgroundImage: `linear-gradient(to right, ${stops.join(', ')})`,
    animationDuration: `${duration}ms`,
  } as ViewStyle;
  return <View style={[styles.strip, look]} />;
};
