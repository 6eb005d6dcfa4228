import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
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
  column: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  bar: { width: BAR_WIDTH, borderRadius: Radius.S },
  // On a narrow phone a long value reaches over its column's edges, and stays on one line.
  value: { marginTop: TEXT_WRAPPER_MARGIN, marginHorizontal: -8 },
});

/** A bar that grows to its height, over its value. */
export const BarComponent = ({
  position,
  value = NO_VALUE,
  showValue,
  styleContainer,
  styleBar,
}: BarComponentProps) => {
  const { colors } = useTheme().theme;
  const height = useBarLength(position, ANIMATION_TIMING);
  const look = Number(value) >= 0 ? RISING : FALLING;
  return (
    <View style={[styles.column, styleContainer]}>
      <Animated.View
        style={[styles.bar, { height, backgroundColor: colors[look.bar] }, styleBar]}
        testID="bar"
      />
      {showValue && (
        <UIText style={[styles.value, { color: colors[look.text] }]} type={UITextType.M10_H13}>
          {typeof value === 'number' ? formatToPrc(1, value) : value}
        </UIText>
      )}
    </View>
  );
};
