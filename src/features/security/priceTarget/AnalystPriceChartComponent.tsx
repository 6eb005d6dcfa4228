/*
 * Draws the analysts' recommendations as horizontal bars, one row per entry it is given, with a
 * translated label before and the count after. Widths arrive already scaled in points; each row
 * animates its own width and turns it into a share of the track, so the proportions hold when the
 * track is narrower than planned.
 */
import { useTranslation } from 'react-i18next';
import { Animated, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import type { ThemeColors } from '../../../design/theme/colors';
import { Radius } from '../../../design/tokens/tokens';
import { useBarLength } from '../overview/useBarLength';
import { ANIMATION_TIME, CHART_BAR_MAX_WDTH, type RatingBar } from './analystRatings';

/**
 * The label and the count keep their widths, so the track between them is what gives way when a
 * row is too wide.
 */
const CHART_BAR_LABEL_WIDTH = 80;
const CHART_BAR_VALUE_WIDTH = 20;
const BAR_HEIGHT = 10;

/** A narrow phone has no room for the whole track: it shrinks, and its bar with it. */
const SHARE_OF_TRACK = { inputRange: [0, CHART_BAR_MAX_WDTH], outputRange: ['0%', '100%'] };

const getStyles = (colors: ThemeColors) => ({
  chart: { flexShrink: 1, justifyContent: 'space-between' } satisfies ViewStyle,
  row: { flexDirection: 'row', alignItems: 'center' } satisfies ViewStyle,
  label: { width: CHART_BAR_LABEL_WIDTH, flexShrink: 0 } satisfies TextStyle,
  track: {
    width: CHART_BAR_MAX_WDTH,
    flexShrink: 1,
    borderRadius: Radius.M,
    backgroundColor: colors['primary-backdrop'],
  } satisfies ViewStyle,
  bar: {
    height: BAR_HEIGHT,
    borderRadius: Radius.M,
    backgroundColor: colors['primary-color'],
  } satisfies ViewStyle,
  count: {
    width: CHART_BAR_VALUE_WIDTH,
    flexShrink: 0,
    marginLeft: 10,
    textAlign: 'right',
  } satisfies TextStyle,
});

const BarChartItemComponent = ({ width, label, value }: RatingBar) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  // With a track of 116.5 points, a width of 58.25 becomes 50%. The native driver stays off, as it
  // is by default in useBarLength, because it cannot animate a layout property such as width.
  const share = useBarLength(width, ANIMATION_TIME).interpolate(SHARE_OF_TRACK);
  return (
    <View accessible style={styles.row}>
      <UIText style={styles.label} type={UITextType.R12_H16}>
        {t(`overviewPage:${label}`)}
      </UIText>
      <View style={styles.track}>
        <Animated.View style={[styles.bar, { width: share }]} testID="rating-bar" />
      </View>
      <UIText style={styles.count} type={UITextType.R12_H16}>
        {String(value)}
      </UIText>
    </View>
  );
};

/** A bar for each recommendation, with the number of analysts who give it. */
export const AnalystPriceChartComponent = ({ data }: { data: readonly RatingBar[] }) => {
  // Rows are keyed by recommendation, so a new count moves the existing bar from its present
  // length; a row that mounts again would grow from 0.
  const { styles } = useTheme(getStyles);
  return (
    <View style={styles.chart}>
      {data.map(bar => (
        <BarChartItemComponent key={bar.label} {...bar} />
      ))}
    </View>
  );
};
