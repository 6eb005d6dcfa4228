/*
 * Draws an axis and, above it, a bubble with the value whose pointer marks the value's place.
 * RangeComponent takes the axis width from the window and hands it to the bubble, so both use the
 * same scale. The bubble's own width is known only after layout, so it is placed by a default
 * first and again once measured.
 */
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
  type RangeValues,
  useRangeWidth,
} from './bubblePlacement';

/** Until the bubble has been measured. */
const DEFAULT_BUBBLE_WIDTH = 60.01;

/**
 * The bubble and the spinner are absolute and start 27 above the axis, so neither adds to the
 * range's height. The pointer hangs 4 below the bubble: a side triangle, 9 high, lies 5 behind it.
 */
const getStyles = (colors: ThemeColors) => ({
  range: { zIndex: 1 } satisfies ViewStyle,
  axis: {
    height: 4,
    borderRadius: Radius.S,
    backgroundColor: colors['text-placeholder'],
  } satisfies ViewStyle,
  bubbleLayer: {
    position: 'absolute',
    top: -27,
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

const BubbleComponent = ({ rangeWidth, ...values }: RangeValues & { rangeWidth: number }) => {
  const { styles, theme } = useTheme(getStyles);
  const [width, setWidth] = useState(DEFAULT_BUBBLE_WIDTH);
  const x = getPosition(values, rangeWidth);
  // No place means a missing value or end, an end of 0, or equal ends. This return must stay below
  // the hooks, which have to run at each drawing.
  if (x === undefined) return <Spinner size="small" style={styles.indicator} />;
  // In the parameter order that the three placement functions share, so that they choose the same
  // zone. With x 109.2, width 60.01 and axis 218.4, the bubble starts at 79.195 and the pointer
  // 26.005 further in.
  const place = [x, width, rangeWidth] as const;
  // As wide as the axis wherever it stands, so that the end of the axis never squeezes the bubble.
  const layer = { left: getBubblesLeft(...place), width: rangeWidth };
  return (
    <View style={[styles.bubbleLayer, layer]} testID="bubble">
      <View style={[styles.pointer, { left: getTrianglesLeft(...place) }]} testID="pointer">
        {getTriangle(...place)}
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
  const width = useRangeWidth();
  return (
    <View style={[styles.range, { width }]}>
      <BubbleComponent {...values} rangeWidth={width} />
      <View style={styles.axis} testID="axis" />
    </View>
  );
};
