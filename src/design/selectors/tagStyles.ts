import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { ValueOf } from '../../core/model/types';
import type { ThemeColorName, ThemeColors } from '../theme/colors';
import { type FlexSides, Radius, type TextTheme } from '../tokens/tokens';

export const TagVariant = {
  Default: 'default',
  Primary: 'primary',
  Secondary: 'secondary',
  PrimaryColor: 'primary-color',
} as const;
export type TagVariant = ValueOf<typeof TagVariant>;

export const TagType = { Tag: 'tag', Pill: 'pill' } as const;
export type TagType = ValueOf<typeof TagType>;

const COLORS: Readonly<Record<TagVariant, { background: ThemeColorName; textTheme: TextTheme }>> = {
  default: { background: 'primary-color-opacity10', textTheme: 'PrimaryColor' },
  primary: { background: 'primary-color', textTheme: 'FixedWhite' },
  secondary: { background: 'primary-backdrop', textTheme: 'Secondary' },
  'primary-color': { background: 'primary-color-opacity10', textTheme: 'PrimaryHover' },
};

const SHAPES: Readonly<Record<TagType, { padding: FlexSides; radius: Radius }>> = {
  tag: { padding: [4, 8], radius: Radius.M },
  pill: { padding: [2, 6], radius: Radius.Full },
};

export const getTextTheme = (variant: TagVariant) => COLORS[variant].textTheme;
export const getPadding = (type: TagType) => SHAPES[type].padding;
export const getRadius = (type: TagType) => SHAPES[type].radius;

export const styleGenerator = ({
  defaultStyle,
  colors,
  variant,
}: {
  defaultStyle?: StyleProp<ViewStyle>;
  colors: ThemeColors;
  variant: TagVariant;
}): ViewStyle =>
  StyleSheet.flatten([defaultStyle, { backgroundColor: colors[COLORS[variant].background] }]);
