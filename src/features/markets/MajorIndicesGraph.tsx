/*
 * Draws the total return chart of the major index ETFs with the time frame buttons beneath it. The
 * chosen frame is the only state: the buttons set it, and it goes back down to both the chart and
 * the buttons.
 */
import { memo, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { LegendType, TimeFrame, YAxisType } from '../../core/model/appTypes';
import { GRAPH_TYPES } from '../../core/model/graphs/graphCatalogue';
import { GraphType } from '../../core/model/graphs/graphKinds';
import { majorIndexETFTickers } from '../../core/model/marketTickers';
import { useTheme } from '../../design/hooks/useTheme';
import { ButtonsSelector } from '../../design/selectors/ButtonsSelector';
import type { ThemeColors } from '../../design/theme/colors';
import { MARKET_CHART_HEIGHT, SIDE_PADDING } from '../../design/tokens/layout';
import { WebGraph } from '../quotes/chart/WebGraph';

/**
 * Built once, outside the component, so that the chart is handed the same array at each render and
 * a change of frame does not look like a change of securities.
 */
const ULXs = majorIndexETFTickers.map(({ id }) => id);

const getStyles = (colors: ThemeColors) => ({
  block: {
    borderBottomWidth: 1,
    borderBottomColor: colors['primary-background-hover'],
    backgroundColor: colors['chart-table-background'],
  } satisfies ViewStyle,
});

/** Takes no properties: a quote must never load the chart anew. */
export const MajorIndicesGraph = memo(() => {
  const { styles } = useTheme(getStyles);
  // Not stored anywhere else, so the chart starts at one day again whenever it is mounted anew.
  const [frame, setFrame] = useState<TimeFrame>(TimeFrame.FRAME_1D);
  return (
    <View style={styles.block}>
      <WebGraph
        ULXs={ULXs}
        axesFontSize={10}
        frame={frame}
        graphType={GraphType.TOTAL_RETURN_PCT}
        height={MARKET_CHART_HEIGHT}
        legendType={LegendType.NONE}
        padding={2 * SIDE_PADDING}
        yAxisType={YAxisType.NOS_AXIS}
      />
      <ButtonsSelector
        frames={GRAPH_TYPES[GraphType.TOTAL_RETURN_PCT].timeFrames}
        onTimeFrameChange={setFrame}
        selectedTimeFrame={frame}
      />
    </View>
  );
});
// The function inside memo has no name of its own to show in developer tools.
MajorIndicesGraph.displayName = 'MajorIndicesGraph';
