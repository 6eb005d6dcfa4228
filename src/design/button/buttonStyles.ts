import type { StyleProp, ViewStyle } from 'react-native';
import type { ValueOf } from '../../core/model/types';
import type { ThemeColorName, ThemeColors } from '../theme/colors';
import { Size } from '../tokens/sizes';
import { Radius, type TextTheme } from '../tokens/tokens';

export const ButtonTheme = {
  Primary: 'primary',
  Secondary: 'secondary',
  BrandPrimary: 'brandPrimary',
  BrandSecondary: 'brandSecondary',
  Danger: 'danger',
  Inverse: 'inverse',
  FixedWhite: 'fixedWhite',
  TextOnly: 'textOnly',
  TextOnlySecondary: 'textOnlySecondary',
  TextOnlyBrand: 'textOnlyBrand',
  TextOnlyDanger: 'textOnlyDanger',
  TextOnlyPlaceholder: 'textOnlyPlaceholder',
} as const;
export type ButtonTheme = ValueOf<typeof ButtonTheme>;

export const ButtonSize = { Small: 'small', Medium: 'medium', Large: 'large' } as const;
export type ButtonSize = ValueOf<typeof ButtonSize>;

export const ButtonState = {
  Default: 'default',
  Pressed: 'pressed',
  Disabled: 'disabled',
} as const;
export type ButtonState = ValueOf<typeof ButtonState>;

interface StateLook {
  textTheme: TextTheme;
  background?: ThemeColorName;
}

type ByState<Value> = readonly [whenDefault: Value, whenPressed: Value, whenDisabled: Value];

const look = (
  textThemes: ByState<TextTheme>,
  backgrounds?: ByState<ThemeColorName>,
): Readonly<Record<ButtonState, StateLook>> => ({
  default: { textTheme: textThemes[0], background: backgrounds?.[0] },
  pressed: { textTheme: textThemes[1], background: backgrounds?.[1] },
  disabled: { textTheme: textThemes[2], background: backgrounds?.[2] },
});

/** The text themes, then the backgrounds, of a button at rest, pressed and disabled. */
const LOOKS: Readonly<Record<ButtonTheme, ReturnType<typeof look>>> = {
  primary: look(['Reverse', 'Reverse', 'Dim'], ['text-primary', 'text-secondary', 'shade-light']),
  secondary: look(
    ['Primary', 'Primary', 'Dim'],
    ['primary-background', 'primary-backdrop', 'shade-hover'],
  ),
  brandPrimary: look(
    ['FixedWhite', 'FixedWhite', 'Dim'],
    ['primary-color', 'primary-color-hover', 'shade-light'],
  ),
  brandSecondary: look(
    ['Secondary', 'Secondary', 'Dim'],
    ['primary-background-hover', 'primary-background-active', 'shade-light'],
  ),
  danger: look(
    ['Reverse', 'Reverse', 'Dim'],
    ['danger-background-strong', 'danger-background-strong-active', 'shade-light'],
  ),
  inverse: look(
    ['Primary', 'Primary', 'Dim'],
    ['primary-background', 'primary-background-hover', 'shade-light'],
  ),
  fixedWhite: look(
    ['FixedBlack', 'FixedBlack', 'Dim'],
    ['fixed-white', 'secondary-text', 'secondary-text-header'],
  ),
  textOnly: look(['Primary', 'Placeholder', 'Dim']),
  textOnlySecondary: look(['SecondaryText', 'SecondaryTextHover', 'Dim']),
  textOnlyBrand: look(['PrimaryColor', 'PrimaryHover', 'Dim']),
  textOnlyDanger: look(['Danger', 'DangerActive', 'Dim']),
  textOnlyPlaceholder: look(['Placeholder', 'Secondary', 'Dim']),
};

const BORDERS: Readonly<Record<ButtonState, ThemeColorName>> = {
  default: 'shade-active',
  pressed: 'shade-active',
  disabled: 'shade-hover',
};

interface SizeMeasures {
  height: number;
  label: Size;
  icon: Size;
  textOnlySpacing: number;
  spacing: number;
}

const SIZES: Readonly<Record<ButtonSize, SizeMeasures>> = {
  small: { height: 32, label: Size.S, icon: Size.XL, textOnlySpacing: 4, spacing: 8 },
  medium: { height: 40, label: Size.L, icon: Size.XXXL, textOnlySpacing: 4, spacing: 8 },
  large: { height: 48, label: Size.XXL, icon: Size.XXXL, textOnlySpacing: 6, spacing: 12 },
};

export const getButtonState = (isDisabled: boolean, isPressed: boolean): ButtonState => {
  if (isDisabled) return ButtonState.Disabled;
  return isPressed ? ButtonState.Pressed : ButtonState.Default;
};

export const isTextOnly = (theme: ButtonTheme) => !LOOKS[theme].default.background;
export const getTextTheme = (theme: ButtonTheme, state: ButtonState) =>
  LOOKS[theme][state].textTheme;
export const getSizePadding = (theme: ButtonTheme, size: ButtonSize) =>
  SIZES[size][isTextOnly(theme) ? 'textOnlySpacing' : 'spacing'];
export const getIconSize = (size: ButtonSize) => SIZES[size].icon;
export const getLabelSize = (size: ButtonSize) => SIZES[size].label;

export const getStyles = () => ({ button: { borderRadius: Radius.M } });

export const styleGenerator = ({
  defaultStyle,
  colors,
  theme,
  state,
  size,
}: {
  defaultStyle?: StyleProp<ViewStyle>;
  colors: ThemeColors;
  theme: ButtonTheme;
  state: ButtonState;
  size?: ButtonSize;
}): StyleProp<ViewStyle> => {
  const { background } = LOOKS[theme][state];
  const height = size && !isTextOnly(theme) && SIZES[size].height;
  return [
    defaultStyle,
    background && { backgroundColor: colors[background] },
    theme === ButtonTheme.Secondary && { borderWidth: 1, borderColor: colors[BORDERS[state]] },
    !!height && { minHeight: height, maxHeight: height },
  ];
};
