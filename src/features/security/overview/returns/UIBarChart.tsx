import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { screen } from '../../../../core/platform/device';
import { useTheme } from '../../../../design/hooks/useTheme';
import { UIText } from '../../../../design/text/UIText';
import { UITextType } from '../../../../design/text/uiTextTypes';
import type { ThemeColors } from '../../../../design/theme/colors';
import { BarComponent, TEXT_WRAPPER_MARGIN } from './BarComponent';

export interface Bar {
  /** No two bars of a chart have the same. */
  label: string;
  /** A fraction is written as a percentage, a text as it is. */
  value?: number | string;
  /** The height in points. */
  position?: number;
}

const DEFAULT_STYLES_CONFIG = {
  chartContainer: {},
  bucketContainer: {},
  barContainer: {},
  bar: {},
  labelContainer: {},
};
type StylesConfig = Record<keyof typeof DEFAULT_STYLES_CONFIG, StyleProp<ViewStyle>>;

interface BucketComponentProps extends Bar {
  showValue?: boolean;
  stylesConfig: StylesConfig;
}

interface UIBarChartProps {
  data: readonly Bar[];
  showValue?: boolean;
  /** Added to the chart's own styles. */
  styleConfig?: StylesConfig;
}

const CHART_HEIGHT = 0.23 * screen.height;
/** What the value and the label leave for the tallest bar. */
export const BAR_AREA_MAX_HEIGHT = Math.max(CHART_HEIGHT - 59, 0);
const MIN_BAR_HEIGHT = 0;
const PADDING = 4;
const BORDER_WIDTH = 1;

const getStyles = (colors: ThemeColors) => ({
  chart: {
    flexDirection: 'row',
    height: CHART_HEIGHT,
    paddingTop: PADDING,
    backgroundColor: colors['primary-background'],
  } satisfies ViewStyle,
  bucket: { flex: 1 } satisfies ViewStyle,
  // Side by side the borders make the chart's base line.
  label: {
    alignItems: 'center',
    marginTop: TEXT_WRAPPER_MARGIN,
    paddingTop: TEXT_WRAPPER_MARGIN,
    borderTopWidth: BORDER_WIDTH,
    borderTopColor: colors['chart-table-gridlines'],
  } satisfies ViewStyle,
});

const LabelComponent = ({ value, style }: { value: string; style?: StyleProp<ViewStyle> }) => {
  const { styles } = useTheme(getStyles);
  return (
    <View style={[styles.label, style]}>
      <UIText type={UITextType.L11_H14}>{value}</UIText>
    </View>
  );
};

const BucketComponent = memo(
  ({ value, label, position = MIN_BAR_HEIGHT, showValue, stylesConfig }: BucketComponentProps) => {
    const { styles } = useTheme(getStyles);
    return (
      <View accessible style={[styles.bucket, stylesConfig.bucketContainer]}>
        <BarComponent
          position={position}
          showValue={showValue}
          styleBar={stylesConfig.bar}
          styleContainer={stylesConfig.barContainer}
          value={value}
        />
        <LabelComponent style={stylesConfig.labelContainer} value={label} />
      </View>
    );
  },
);
BucketComponent.displayName = 'BucketComponent';

/** Upright bars side by side, each over its label. */
export const UIBarChart = ({
  data,
  showValue,
  styleConfig = DEFAULT_STYLES_CONFIG,
}: UIBarChartProps) => {
  const { styles } = useTheme(getStyles);
  return (
    <View style={[styles.chart, styleConfig.chartContainer]}>
      {data.map(bar => (
        <BucketComponent
          key={bar.label}
          {...bar}
          showValue={showValue}
          stylesConfig={styleConfig}
        />
      ))}
    </View>
  );
};
