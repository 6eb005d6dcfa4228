/*
 * Turns a rating into five stars, full, half or empty, and flips them in from left to right. The
 * rate is split once into whole stars and a rounded rest; each star then gets its state from its
 * index, and its delay from the same index.
 */
import { Animated, StyleSheet, View } from 'react-native';
import type { ValueOf } from '../../../core/model/types';
import { useTheme } from '../../../design/hooks/useTheme';
import { Icon } from '../../../design/icon/Icon';
import { FontAwesomeIcons } from '../../../design/tokens/fontAwesomeIcons';
import { Size } from '../../../design/tokens/sizes';
import { useEntrance } from './useEntrance';

const StarState = { Empty: 0, Half: 1, Full: 2 } as const;
type StarState = ValueOf<typeof StarState>;

const NUMBER_OF_STARS = 5;
const LOWEST_RATE_FOR_STAR_HALF = 0.25;
const HIGHEST_RATE_FOR_STAR_HALF = 0.75;
/** From one star's flip to the next, in milliseconds. */
const STAR_DELAY = 300;

/**
 * The lower bound belongs to the half star and the upper one to the full star: 0.25 gives a half,
 * 0.75 a full one.
 */
const getRestRounded = (fraction: number, lowest: number, highest: number): StarState => {
  if (fraction < lowest) return StarState.Empty;
  return fraction < highest ? StarState.Half : StarState.Full;
};

/**
 * For a rate of 3.6, indexes 0 to 2 are full, index 3 takes the half from the rest, and index 4 is
 * empty. At a rate of 5 no index equals the whole part, so the rest goes unused.
 */
const getType = (whole: number, index: number, restState: StarState): StarState => {
  if (whole > index) return StarState.Full;
  return whole === index ? restState : StarState.Empty;
};

const styles = StyleSheet.create({
  stars: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
});

const StarComponent = ({ type, index }: { type: StarState; index: number }) => {
  const { colors } = useTheme().theme;
  const progress = useEntrance(index * STAR_DELAY);
  // It swings past the upright and settles.
  const rotateX = progress.interpolate({
    inputRange: [0, 0.4, 0.6, 0.8, 1],
    outputRange: ['90deg', '-20deg', '10deg', '-5deg', '0deg'],
  });
  // The star is fully opaque by 0.4, the moment of its widest swing past the upright, so the
  // settling is visible.
  const opacity = progress.interpolate({ inputRange: [0, 0.4, 1], outputRange: [0, 1, 1] });
  const drawStar = (icon: FontAwesomeIcons, color = colors['primary-color']) => (
    <Icon color={color} icon={icon} size={Size.XL} />
  );
  // A half star is an outlined star with a solid half laid over it, so its other side keeps the
  // outline.
  return (
    <Animated.View style={{ opacity, transform: [{ perspective: 400 }, { rotateX }] }}>
      {type === StarState.Full
        ? drawStar(FontAwesomeIcons.faSolidStar)
        : drawStar(FontAwesomeIcons.faRegularStar, colors['text-dim'])}
      {type === StarState.Half && (
        <View style={StyleSheet.absoluteFill}>{drawStar(FontAwesomeIcons.faSolidStarHalf)}</View>
      )}
    </Animated.View>
  );
};

/** A rating to the nearest half star. The stars flip in one after another. */
export const StarsComponent = ({ rate = 0 }: { rate?: number }) => {
  // A rest can round up to a full star: 2.8 has 2 whole stars, and its 0.8 fills the third.
  const whole = Math.floor(rate);
  const rest = getRestRounded(rate - whole, LOWEST_RATE_FOR_STAR_HALF, HIGHEST_RATE_FOR_STAR_HALF);
  return (
    // Without a layer of their own, iOS would hide the half of a star that turns behind the card.
    <View collapsable={false} style={styles.stars}>
      {Array.from({ length: NUMBER_OF_STARS }, (_, index) => (
        <StarComponent key={index} index={index} type={getType(whole, index, rest)} />
      ))}
    </View>
  );
};
