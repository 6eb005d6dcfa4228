/*
 * Works out the sizes and colours of the box around a text input. A surface and a state pick a
 * colour name from the tables, the caller's theme colours turn that name into a colour, and the
 * frame and background are merged over a default style into one flat object. The text theme comes
 * from the same surface and state, plus the dark flag. Nothing here is remembered between calls,
 * so new colours or a new state need a new call.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { ValueOf } from '../../core/model/types';
import type { ThemeColorName, ThemeColors } from '../theme/colors';
import { Size } from '../tokens/sizes';
import { BackgroundTheme, ElementState, Radius, TextTheme } from '../tokens/tokens';

export const InputSize = { S: 'S', M: 'M', L: 'L' } as const;
export type InputSize = ValueOf<typeof InputSize>;

export const TextInputType = { Text: 'text', Password: 'password' } as const;
export type TextInputType = ValueOf<typeof TextInputType>;

/** The frame counts into the height. */
export const INPUT_HEIGHT: Readonly<Record<InputSize, number>> = { S: 36, M: 48, L: 56 };
/**
 * M and L share one font size and differ in height alone.
 */
export const FONT_SIZE: Readonly<Record<InputSize, Size>> = {
  S: Size.L,
  M: Size.XXL,
  L: Size.XXL,
};
export const FRAME_WIDTH = 1;

/**
 * `undefined` means no colour of its own: a frame then turns transparent, and a background is left
 * out.
 */
type ByTheme = Readonly<Record<BackgroundTheme, ThemeColorName | undefined>>;

/**
 * Spread it first and put exceptions after it, as `Active` and `Disabled` do: the later key wins.
 */
const onEverySurface = (color: ThemeColorName): ByTheme => ({
  Primary: color,
  Secondary: color,
  PrimaryBackdrop: color,
  Backdrop: color,
});

/**
 * On `PrimaryBackdrop` the frame has the colour of the background at rest, active and disabled, so
 * it shows there only for an error or a success.
 */
const FRAMES: Readonly<Record<ElementState, ByTheme>> = {
  Default: {
    Primary: 'shade-active',
    Secondary: 'secondary-background-border-hover',
    PrimaryBackdrop: 'primary-backdrop',
    Backdrop: undefined,
  },
  Active: { ...onEverySurface('text-primary'), PrimaryBackdrop: 'primary-backdrop' },
  Error: onEverySurface('market-color-closed-down'),
  Disabled: { ...onEverySurface('shade-hover'), PrimaryBackdrop: 'primary-backdrop' },
  Success: onEverySurface('market-color-open-up'),
};

const BACKGROUNDS: ByTheme = {
  Primary: 'primary-background',
  Secondary: 'secondary-background-active',
  PrimaryBackdrop: 'primary-backdrop',
  Backdrop: undefined,
};

export const getTextTheme = (
  theme: BackgroundTheme,
  state: ElementState,
  isDark: boolean,
): TextTheme => {
  // Comes before the surface check, so a disabled field is dim on light and dark surfaces alike.
  if (state === ElementState.Disabled) return TextTheme.Dim;
  const isLightSurface =
    theme === BackgroundTheme.Primary || theme === BackgroundTheme.PrimaryBackdrop;
  // `Secondary` gives `Reverse` in a light theme but `Primary` in a dark one.
  return isLightSurface || isDark ? TextTheme.Primary : TextTheme.Reverse;
};

const getBorderStyle = (
  colors: ThemeColors,
  theme: BackgroundTheme,
  state: ElementState,
): ViewStyle => {
  // Without a colour the frame keeps its width and turns transparent, so the box has the same size
  // in every state.
  const color = FRAMES[state][theme];
  return {
    borderWidth: FRAME_WIDTH,
    borderRadius: Radius.M,
    borderColor: color ? colors[color] : 'transparent',
  };
};

const getBackgroundStyle = (colors: ThemeColors, theme: BackgroundTheme): ViewStyle => {
  // The empty object lets a background from the default style stay.
  const color = BACKGROUNDS[theme];
  return color ? { backgroundColor: colors[color] } : {};
};

/**
 * Later entries win, so the frame and the background override `defaultStyle`. With `isBordered`
 * false that entry is skipped, and any border or radius of the default style remains.
 */
export const styleContainerGenerator = ({
  defaultStyle,
  colors,
  theme,
  state,
  isBordered,
}: {
  defaultStyle?: StyleProp<ViewStyle>;
  colors: ThemeColors;
  theme: BackgroundTheme;
  state: ElementState;
  isBordered: boolean;
}): ViewStyle =>
  StyleSheet.flatten([
    defaultStyle,
    isBordered && getBorderStyle(colors, theme, state),
    getBackgroundStyle(colors, theme),
  ]);

export const getStyles = () =>
  ({
    container: {
      width: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
    },
    input: { width: '100%' },
    middle: { flex: 1 },
  }) satisfies Record<string, ViewStyle>;
