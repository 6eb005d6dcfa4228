import { memo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { LegendType, TimeFrame, YAxisType } from '../../../core/model/appTypes';
import { GraphType } from '../../../core/model/graphs/graphKinds';
import type { ULX } from '../../../core/model/types';
import { useTheme } from '../../../design/hooks/useTheme';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import type { ThemeColors } from '../../../design/theme/colors';
import { MARKET_CHART_HEIGHT, SIDE_PADDING } from '../../../design/tokens/layout';
import { getTableContainerStyles } from '../../../design/tokens/tableStyles';
import { WebGraph, type WebGraphProps } from '../../quotes/chart/WebGraph';

interface GraphSectionProps extends Partial<WebGraphProps> {
  ULX: ULX;
  title?: string;
}

const TITLE_HEIGHT = 32;

const getStyles = (colors: ThemeColors) => ({
  box: {
    ...getTableContainerStyles(colors).container,
    height: MARKET_CHART_HEIGHT + TITLE_HEIGHT,
    paddingTop: 4,
    // With the chart's own margin, its edges are those of the tables' rows.
    paddingHorizontal: SIDE_PADDING,
    backgroundColor: colors['chart-table-background'],
  } satisfies ViewStyle,
  titleRow: {
    height: TITLE_HEIGHT,
    justifyContent: 'center',
    paddingLeft: SIDE_PADDING,
  } satisfies ViewStyle,
});

/** A security's chart on a card: its price over one year, unless the options say otherwise. */
export const GraphSection = memo(({ ULX, title, ...chartOptions }: GraphSectionProps) => {
  const { styles } = useTheme(getStyles);
  return (
    <View style={styles.box}>
      {!!title && (
        <View style={styles.titleRow}>
          <UIText aria-level={2} role="heading" type={UITextType.M16_H20}>
            {title}
          </UIText>
        </View>
      )}
      <WebGraph
        ULXs={[ULX]}
        axesFontSize={8}
        frame={TimeFrame.FRAME_1Y}
        graphType={GraphType.PRICE}
        legendType={LegendType.LOT}
        yAxisType={YAxisType.NOS_AXIS_VALUE}
        {...chartOptions}
      />
    </View>
  );
});
GraphSection.displayName = 'GraphSection';
