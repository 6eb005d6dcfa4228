import type { ReactNode } from 'react';
import {
  type AccessibilityProps,
  type GestureResponderEvent,
  type Insets,
  type LayoutChangeEvent,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { lastingStyle } from '../lastingStyle';
import {
  FLEX_WIDTH,
  type FlexCorners,
  type FlexSides,
  FlexSpacing,
  FlexWidth,
  getFlexPadding,
  getFlexRadius,
} from '../tokens/tokens';
import { DismissArea } from './DismissArea';
import { pressOnKey } from './pressOnKey';

export interface FlexStyleProps {
  horizontal?: boolean;
  wrap?: boolean;
  /** 0 adds nothing, so a padding of `style` stays. */
  padding?: FlexSides;
  /** Also clips the children to the box. */
  radius?: FlexCorners;
  width?: FlexWidth;
  alignItems?: FlexSpacing;
  justifyContent?: FlexSpacing;
  alignSelf?: FlexSpacing;
  flex?: number;
}

type PressHandler = (event: GestureResponderEvent) => void;

/** What a control built on the box tells screen readers. */
export type FlexAccessibility = Pick<
  AccessibilityProps,
  | 'role'
  | 'aria-label'
  | 'aria-labelledby'
  | 'aria-checked'
  | 'aria-selected'
  | 'aria-busy'
  | 'aria-expanded'
  | 'aria-hidden'
  | 'aria-live'
>;

interface FlexProps extends FlexStyleProps, FlexAccessibility {
  /** Width and alignment in here never take effect: the properties set them. */
  style?: StyleProp<ViewStyle>;
  onPress?: PressHandler;
  onLongPress?: PressHandler;
  onPressIn?: PressHandler;
  onPressOut?: PressHandler;
  hitSlop?: Insets;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** A pressable box that takes no presses for now. */
  disabled?: boolean;
  /** A press here only dismisses something: no button for screen readers, no stop for Tab. */
  isDismissArea?: boolean;
  /** -1: no stop for the Tab key. */
  tabIndex?: -1;
  testID?: string;
  children?: ReactNode;
}

const LONG_PRESS_DELAY = 200;

const row: ViewStyle = { flexDirection: 'row' };
const wrapped: ViewStyle = { flexWrap: 'wrap' };
// What weight 0 means on phones. Browsers would take it for no width at all.
const rigid: ViewStyle = { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' };
const clipped: ViewStyle = { overflow: 'hidden' };
// Browsers make a box as wide as its longest line, phones no wider than there is room.
const fitting = Platform.select({ web: { maxWidth: '100%' } as const, default: undefined });

/** Later entries win over earlier ones. */
export const styleGenerator = ({
  defaultStyle,
  horizontal = false,
  wrap = false,
  padding = 0,
  radius = 0,
  width = FlexWidth.Auto,
  alignItems = FlexSpacing.Center,
  justifyContent = FlexSpacing.Start,
  alignSelf = FlexSpacing.Auto,
  flex,
}: FlexStyleProps & { defaultStyle?: StyleProp<ViewStyle> }): StyleProp<ViewStyle> => [
  fitting,
  StyleSheet.flatten(defaultStyle),
  horizontal && row,
  wrap && wrapped,
  padding !== 0 && getFlexPadding(padding),
  radius !== 0 && [getFlexRadius(radius), clipped],
  { alignItems, justifyContent, alignSelf } as ViewStyle,
  FLEX_WIDTH[width],
  flex !== undefined && (flex === 0 ? rigid : { flex }),
];

const NO_STYLE = {};
const cache = new WeakMap<object, Map<string, ViewStyle>>();

/** Live rows draw the same boxes again and again, so each combination is built once. */
const getBoxStyle: typeof styleGenerator = props => {
  const ownStyle = props.defaultStyle || NO_STYLE;
  const byProps = cache.get(ownStyle);
  if (!byProps) {
    // A style written in place never comes a second time, and is not worth keeping.
    cache.set(ownStyle, new Map());
    return styleGenerator(props);
  }
  const { horizontal, wrap, padding, radius, width, alignItems, justifyContent, alignSelf } = props;
  const key = `${horizontal}|${wrap}|${padding}|${radius}|${width}|${alignItems}|${justifyContent}|${alignSelf}|${props.flex}`;
  let style = byProps.get(key);
  if (!style) {
    style = lastingStyle(StyleSheet.flatten(styleGenerator(props)));
    byProps.set(key, style);
  }
  return style;
};

/** The layout box. Any press handler turns it into a pressable area. */
export const Flex = ({
  horizontal,
  wrap,
  padding,
  radius,
  width,
  alignItems,
  justifyContent,
  alignSelf,
  flex,
  style,
  onPress,
  onLongPress,
  onPressIn,
  onPressOut,
  hitSlop,
  disabled,
  isDismissArea = false,
  ...viewProps
}: FlexProps) => {
  const boxStyle = getBoxStyle({
    defaultStyle: style,
    horizontal,
    wrap,
    padding,
    radius,
    width,
    alignItems,
    justifyContent,
    alignSelf,
    flex,
  });
  if (!onPress && !onLongPress && !onPressIn && !onPressOut) {
    return <View {...viewProps} style={boxStyle} />;
  }
  if (isDismissArea) return <DismissArea {...viewProps} onPress={onPress} style={boxStyle} />;
  return (
    <Pressable
      role="button"
      {...viewProps}
      {...pressOnKey(viewProps.role, disabled ? undefined : onPress)}
      aria-disabled={disabled}
      delayLongPress={LONG_PRESS_DELAY}
      disabled={disabled}
      hitSlop={hitSlop}
      onLongPress={onLongPress}
      onPress={onPress}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
      style={boxStyle}
    />
  );
};
