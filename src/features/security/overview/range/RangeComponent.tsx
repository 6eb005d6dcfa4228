import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Format } from '../../../../core/model/format';
import { useTheme } from '../../../../design/hooks/useTheme';
import { Spinner } from '../../../../design/loaders/Spinner';
import { UITextType } from '../../../../design/text/uiTextTypes';
import type { ThemeColors } from '../../../../design/theme/colors';
import { Radius } from '../../../../design/tokens/tokens';
import { UIDisplayValue } from '../../../overview-tables';
import {
  getBubblesLeft,
  getPosition,
  getTriangle,
  getTrianglesLeft,
  RANGE_WIDTH,
  type RangeValues,
} from './bubblePlacement';

/** Until the bubble has been measured. */
const DEFAULT_BUBBLE_WIDTH = 60.01;

const getStyles = (colors: ThemeColors) => ({
  range: { width: RANGE_WIDTH, zIndex: 1 } satisfies ViewStyle,
  axis: {
    height: 4,
    borderRadius: Radius.S,
    backgroundColor: colors['text-placeholder'],
  } satisfies ViewStyle,
  // As wide as the axis wherever it stands, so that the end of the axis never squeezes the bubble.
  bubbleLayer: {
    position: 'absolute',
    top: -27,
    width: RANGE_WIDTH,
    alignItems: 'flex-start',
    zIndex: 1,
  } satisfies ViewStyle,
  bubble: {
    paddingVertical: 3,
    paddingHorizontal: 9,
    borderRadius: Radius.S,
    backgroundColor: colors['primary-color'],
  } satisfies ViewStyle,
  pointer: { position: 'absolute', bottom: -4 } satisfies ViewStyle,
  indicator: { position: 'absolute', top: -27, left: 0, right: 0 } satisfies ViewStyle,
});

const BubbleComponent = (values: RangeValues) => {
  const { styles, theme } = useTheme(getStyles);
  const [width, setWidth] = useState(DEFAULT_BUBBLE_WIDTH);
  const x = getPosition(values);
  if (x === undefined) return <Spinner size="small" style={styles.indicator} />;
  return (
    <View style={[styles.bubbleLayer, { left: getBubblesLeft(x, width) }]} testID="bubble">
      <View style={[styles.pointer, { left: getTrianglesLeft(x, width) }]} testID="pointer">
        {getTriangle(x, width)}
      </View>
      <View
        // A browser measures 0 while the page is covered.
        onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width)}
        style={styles.bubble}
      >
        <UIDisplayValue
          decimalScale={2}
          format={Format.NUMBER}
          textType={UITextType.B13_H18}
          value={values.value}
          valueColor={theme.colors['fixed-white']}
        />
      </View>
    </View>
  );
};

/** An axis from low to high, with a bubble that holds the value and points at its place. */
export const RangeComponent = (values: RangeValues) => {
  const { styles } = useTheme(getStyles);
  return (
    <View style={styles.range}>
      <BubbleComponent {...values} />
      <View style={styles.axis} testID="axis" />
    </View>
  );
};
