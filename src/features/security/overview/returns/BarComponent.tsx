import { memo } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { formatToPrc } from '../../../../core/numbers';
import { useTheme } from '../../../../design/hooks/useTheme';
import { UIText } from '../../../../design/text/UIText';
import { UITextType } from '../../../../design/text/uiTextTypes';
import { Radius } from '../../../../design/tokens/tokens';
import { useBarLength } from '../useBarLength';

interface BarComponentProps {
  position: number;
  value?: number | string;
  showValue?: boolean;
  styleContainer?: StyleProp<ViewStyle>;
  styleBar?: StyleProp<ViewStyle>;
}

export const TEXT_WRAPPER_MARGIN = 8;
const BAR_WIDTH = '60%';
const NO_VALUE = '-';
const ANIMATION_TIMING = 1600;

const RISING = { bar: 'market-color-up-step5', text: 'market-color-open-up' } as const;
const FALLING = { bar: 'market-color-down-step5', text: 'market-color-closed-down' } as const;

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center' },
  slot: { flex: 1, width: BAR_WIDTH, borderRadius: Radius.S, overflow: 'hidden' },
  bar: {
    position: 'absolute',
    top: '100%',
    width: '100%',
    height: '100%',
    borderTopLeftRadius: Radius.S,
    borderTopRightRadius: Radius.S,
  },
  // On a narrow phone a long value reaches over its column's edges, and stays on one line.
  value: { marginTop: TEXT_WRAPPER_MARGIN, marginHorizontal: -8 },
});

interface SlidingBarProps {
  height: Animated.Value;
  color: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Quotes keep the bars moving, and a new height would lay the page out in every frame. So the bar
 * keeps its size and slides up into its slot, which a phone does without the script.
 */
const SlidingBar = memo(({ height, color, style }: SlidingBarProps) => {
  const transform = [{ translateY: Animated.multiply(height, -1) }];
  return (
    <View style={styles.slot}>
      <Animated.View
        style={[styles.bar, { transform, backgroundColor: color }, style]}
        testID="bar"
      />
    </View>
  );
});
SlidingBar.displayName = 'SlidingBar';

/** A bar that grows to its height, over its value. */
export const BarComponent = ({
  position,
  value = NO_VALUE,
  showValue,
  styleContainer,
  styleBar,
}: BarComponentProps) => {
  const { colors } = useTheme().theme;
  const height = useBarLength(position, ANIMATION_TIMING, Platform.OS !== 'web');
  const look = Number(value) >= 0 ? RISING : FALLING;
  return (
    <View style={[styles.column, styleContainer]}>
      <SlidingBar color={colors[look.bar]} height={height} style={styleBar} />
      {showValue && (
        <UIText style={[styles.value, { color: colors[look.text] }]} type={UITextType.M10_H13}>
          {typeof value === 'number' ? formatToPrc(1, value) : value}
        </UIText>
      )}
    </View>
  );
};
