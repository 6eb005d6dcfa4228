import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { lastingStyle } from './lastingStyle';
import type { ThemeColors } from './theme/colors';
import type { Size } from './tokens/sizes';
import {
  FONT_SIZES_BY_SIZE,
  FONT_WEIGHTS,
  type FontWeight,
  getHeight,
  getLineHeight,
  getPaddings,
  getTextColor,
  type LineHeight,
  type Padding,
  TEXT_ALIGN,
  type TextAlign,
  type TextTheme,
} from './tokens/tokens';

interface StyleTokens {
  defaultStyle: StyleProp<TextStyle>;
  colors?: ThemeColors;
  size?: Size;
  padding?: Padding;
  textTheme?: TextTheme;
  /** Fixes the height to this line height of the size. */
  height?: LineHeight;
  /** The system's, by which that height grows. */
  fontScale?: number;
  lineHeight?: LineHeight;
  fontWeight?: FontWeight;
  textAlign?: TextAlign;
  underline?: boolean;
}

/** Line height, height and padding need a size; without one they are skipped. */
const build = (tokens: StyleTokens): TextStyle => {
  const { defaultStyle, colors, size, padding, textTheme, height, lineHeight } = tokens;
  const { fontScale, fontWeight, textAlign, underline } = tokens;
  return StyleSheet.flatten([
    defaultStyle,
    size && FONT_SIZES_BY_SIZE[size],
    fontWeight && FONT_WEIGHTS[fontWeight],
    lineHeight && size && getLineHeight(size)[lineHeight],
    height && size && getHeight(size, fontScale)[height],
    padding && size && getPaddings(size)[padding],
    textTheme && colors && getTextColor(colors, textTheme),
    textAlign && TEXT_ALIGN[textAlign],
    underline && { textDecorationLine: 'underline' },
  ] as StyleProp<TextStyle>);
};

const NO_COLORS = {};
const cache = new WeakMap<object, WeakMap<object, Map<string, TextStyle>>>();

/**
 * Merges tokens into one style, later entries winning. Live tables call this for hundreds of labels
 * on every change, so each combination is built once; callers must not change what they get.
 */
export const styleGenerator = (tokens: StyleTokens): TextStyle => {
  const { defaultStyle, colors = NO_COLORS } = tokens;
  // A list is new on every render: keeping its result would only fill the memory.
  if (!defaultStyle || typeof defaultStyle !== 'object' || Array.isArray(defaultStyle)) {
    return build(tokens);
  }
  let byColors = cache.get(defaultStyle);
  if (!byColors) {
    byColors = new WeakMap();
    cache.set(defaultStyle, byColors);
  }
  let byTokens = byColors.get(colors);
  if (!byTokens) {
    byTokens = new Map();
    byColors.set(colors, byTokens);
  }
  const { size, padding, textTheme, height, lineHeight } = tokens;
  const { fontScale, fontWeight, textAlign, underline } = tokens;
  const key = `${size}|${padding}|${textTheme}|${height}|${fontScale}|${lineHeight}|${fontWeight}|${textAlign}|${!!underline}`;
  let style = byTokens.get(key);
  if (!style) {
    style = lastingStyle(build(tokens));
    byTokens.set(key, style);
  }
  return style;
};
