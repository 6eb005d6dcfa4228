import { Platform, type TextStyle, type ViewStyle } from 'react-native';
import type { ValueOf } from '../../core/model/types';
import type { ThemeColorName, ThemeColors } from '../theme/colors';
import {
  BUTTON_LINE_HEIGHT_BY_SIZE,
  COMPACT_LINE_HEIGHT_BY_SIZE,
  FONT_SIZES,
  PADDINGS_BY_SIZE,
  Size,
  STANDARD_LINE_HEIGHT_BY_SIZE,
} from './sizes';

/** Which sides of a text or an icon take the padding of its size. */
export const Padding = { None: 'None', Both: 'Both', Left: 'Left', Right: 'Right' } as const;
export type Padding = ValueOf<typeof Padding>;

/** Corner radii in points. */
export const Radius = { None: 0, S: 4, M: 6, L: 8, XL: 10, XXL: 12, Full: 9999 } as const;
export type Radius = ValueOf<typeof Radius>;

export const FlexSpacing = {
  Start: 'flex-start',
  End: 'flex-end',
  Center: 'center',
  Stretch: 'stretch',
  SpaceBetween: 'space-between',
  SpaceAround: 'space-around',
  SpaceEvenly: 'space-evenly',
  Auto: 'auto',
  Baseline: 'baseline',
} as const;
export type FlexSpacing = ValueOf<typeof FlexSpacing>;

export const LineHeight = { Compact: 'Compact', Standard: 'Standard', Button: 'Button' } as const;
export type LineHeight = ValueOf<typeof LineHeight>;

export const FontWeight = {
  Light: 'Light',
  Regular: 'Regular',
  Medium: 'Medium',
  Bold: 'Bold',
} as const;
export type FontWeight = ValueOf<typeof FontWeight>;

/** The surface a control stands on. */
export const BackgroundTheme = {
  Primary: 'Primary',
  Secondary: 'Secondary',
  PrimaryBackdrop: 'PrimaryBackdrop',
  Backdrop: 'Backdrop',
} as const;
export type BackgroundTheme = ValueOf<typeof BackgroundTheme>;

/** The colour role of a text or an icon. */
export const TextTheme = {
  Inherit: 'Inherit',
  Primary: 'Primary',
  Secondary: 'Secondary',
  Placeholder: 'Placeholder',
  Dim: 'Dim',
  Reverse: 'Reverse',
  PrimaryColor: 'PrimaryColor',
  MarketUp: 'MarketUp',
  MarketDown: 'MarketDown',
  MarketUnchanged: 'MarketUnchanged',
  SecondaryHeaderText: 'SecondaryHeaderText',
  SecondaryText: 'SecondaryText',
  SecondaryTextHover: 'SecondaryTextHover',
  Error: 'Error',
  ActiveShade: 'ActiveShade',
  FixedWhite: 'FixedWhite',
  FixedBlack: 'FixedBlack',
  PrimaryHover: 'PrimaryHover',
  Danger: 'Danger',
  DangerActive: 'DangerActive',
} as const;
export type TextTheme = ValueOf<typeof TextTheme>;

const TEXT_COLORS: Readonly<Record<TextTheme, ThemeColorName | undefined>> = {
  Inherit: undefined,
  Primary: 'text-primary',
  Secondary: 'text-secondary',
  Placeholder: 'text-placeholder',
  Dim: 'text-dim',
  Reverse: 'text-reverse',
  PrimaryColor: 'primary-color',
  MarketUp: 'market-color-open-up',
  MarketDown: 'market-color-closed-down',
  MarketUnchanged: 'market-color-eod-unchanged',
  SecondaryHeaderText: 'secondary-text-header',
  SecondaryText: 'secondary-text',
  SecondaryTextHover: 'secondary-text-hover',
  Error: 'error-text',
  ActiveShade: 'shade-active',
  FixedWhite: 'fixed-white',
  FixedBlack: 'fixed-black',
  PrimaryHover: 'primary-color-hover',
  Danger: 'danger-text',
  DangerActive: 'danger-text-active',
};

export const TextAlign = {
  Inherit: 'Inherit',
  Left: 'Left',
  Center: 'Center',
  Right: 'Right',
  Justify: 'Justify',
} as const;
export type TextAlign = ValueOf<typeof TextAlign>;

export const FlexWidth = { Auto: 'Auto', Fill: 'Fill' } as const;
export type FlexWidth = ValueOf<typeof FlexWidth>;

/** The state of an input-like element. */
export const ElementState = {
  Default: 'Default',
  Active: 'Active',
  Error: 'Error',
  Disabled: 'Disabled',
  Success: 'Success',
} as const;
export type ElementState = ValueOf<typeof ElementState>;

export const ChangeDirection = { UP: 'up', DOWN: 'down', UNCHANGED: 'unchanged' } as const;
export type ChangeDirection = ValueOf<typeof ChangeDirection>;

const bySize = <Style>(build: (size: Size) => Style) =>
  Object.fromEntries(Object.values(Size).map(size => [size, build(size)])) as Record<Size, Style>;

export const FONT_SIZES_BY_SIZE = bySize(size => ({ fontSize: FONT_SIZES[size] }));

const family = (weight: FontWeight): Pick<TextStyle, 'fontFamily'> => ({
  fontFamily: Platform.OS === 'ios' ? `AktivGroteskApp-${weight}` : `AktivGrotesk_${weight}`,
});

/** A weight is chosen by its font family alone: each family holds one weight. */
export const FONT_WEIGHTS: Record<FontWeight, Pick<TextStyle, 'fontFamily'>> = {
  Light: family('Light'),
  Regular: family('Regular'),
  Medium: family('Medium'),
  Bold: family('Bold'),
};

/**
 * The typeface's figures differ in width; live prices would twitch without this. For numbers only:
 * it widens hyphens too.
 */
export const TABULAR_FIGURES = { fontVariant: ['tabular-nums'] } satisfies TextStyle;

export const TEXT_ALIGN: Readonly<Record<TextAlign, Pick<TextStyle, 'textAlign'>>> = {
  Inherit: {},
  Left: { textAlign: 'left' },
  Center: { textAlign: 'center' },
  Right: { textAlign: 'right' },
  Justify: { textAlign: 'justify' },
};

export const FLEX_WIDTH = { Auto: { width: 'auto' }, Fill: { width: '100%' } } as const;

export const STANDARD_PADDING_HORIZONTAL = 2;

export const getPaddings = (size: Size): Record<Padding, ViewStyle> => {
  const padding = PADDINGS_BY_SIZE[size];
  return {
    None: { padding: 0 },
    Both: { paddingHorizontal: padding },
    Left: { paddingLeft: padding },
    Right: { paddingRight: padding },
  };
};

/** One value for all sides, [vertical, horizontal], or [top, right, bottom, left]. */
export type FlexSides =
  number | readonly [number, number] | readonly [number, number, number, number];

/** One value for all corners, [top, bottom], or clockwise from the top left corner. */
export type FlexCorners = FlexSides;

export const getFlexPadding = (padding: FlexSides): ViewStyle => {
  if (typeof padding === 'number') return { padding };
  if (padding.length === 2) return { paddingVertical: padding[0], paddingHorizontal: padding[1] };
  const [paddingTop, paddingRight, paddingBottom, paddingLeft] = padding;
  return { paddingTop, paddingRight, paddingBottom, paddingLeft };
};

export const getFlexMargin = (margin: FlexSides): ViewStyle => {
  if (typeof margin === 'number') return { margin };
  if (margin.length === 2) return { marginVertical: margin[0], marginHorizontal: margin[1] };
  const [marginTop, marginRight, marginBottom, marginLeft] = margin;
  return { marginTop, marginRight, marginBottom, marginLeft };
};

export const getFlexRadius = (radius: FlexCorners): ViewStyle => {
  if (typeof radius === 'number') return { borderRadius: radius };
  const [topLeft, topRight, bottomRight, bottomLeft] =
    radius.length === 2 ? [radius[0], radius[0], radius[1], radius[1]] : radius;
  return {
    borderTopLeftRadius: topLeft,
    borderTopRightRadius: topRight,
    borderBottomRightRadius: bottomRight,
    borderBottomLeftRadius: bottomLeft,
  };
};

const getLineHeights = (size: Size): Record<LineHeight, number> => ({
  Compact: COMPACT_LINE_HEIGHT_BY_SIZE[size],
  Standard: STANDARD_LINE_HEIGHT_BY_SIZE[size],
  Button: BUTTON_LINE_HEIGHT_BY_SIZE[size],
});

export const getLineHeight = (
  size: Size,
): Record<LineHeight, Required<Pick<TextStyle, 'lineHeight'>>> => {
  const { Compact, Standard, Button } = getLineHeights(size);
  return {
    Compact: { lineHeight: Compact },
    Standard: { lineHeight: Standard },
    Button: { lineHeight: Button },
  };
};

/** Fixes an element's height to a line height, which the system scales as it does the text. */
export const getHeight = (
  size: Size,
  fontScale = 1,
): Record<LineHeight, { minHeight: number; maxHeight: number }> => {
  const fix = (lineHeight: number) => {
    const height = lineHeight * fontScale;
    return { minHeight: height, maxHeight: height };
  };
  const { Compact, Standard, Button } = getLineHeights(size);
  return { Compact: fix(Compact), Standard: fix(Standard), Button: fix(Button) };
};

/** `Inherit` gives an empty style: the element keeps the colour around it. */
export const getTextColor = (colors: ThemeColors, textTheme: TextTheme): { color?: string } => {
  const name = TEXT_COLORS[textTheme];
  return name ? { color: colors[name] } : {};
};
