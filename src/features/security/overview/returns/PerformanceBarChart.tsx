/*
 * Shows a card with a bar for each period's total return, or a spinner until the overview row
 * arrives. The row is turned into plain numbers by the view model, and the chart component then
 * drops absent and zero returns, finds the scale from the largest one left, and puts the bars back
 * into their fixed places.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { UlmDataRow } from '../../../../data/engine/dataItems';
import { Spinner } from '../../../../design/loaders/Spinner';
import { UIText } from '../../../../design/text/UIText';
import { UITextType } from '../../../../design/text/uiTextTypes';
import { LOADING_DEFAULT_HEIGHT, SIDE_PADDING } from '../../../../design/tokens/layout';
import { BlockCard } from '../BlockCard';
import { useOverviewViewModel } from '../useOverviewViewModel';
import {
  config,
  getChartData,
  getHeightRatio,
  getNormalizedData,
  readReturns,
  type TotalReturns,
} from './totalReturns';
import { BAR_AREA_MAX_HEIGHT, UIBarChart } from './UIBarChart';

interface PerformanceBarChartProps extends TotalReturns {
  isLoading?: boolean;
}

const styles = StyleSheet.create({
  loading: { height: LOADING_DEFAULT_HEIGHT },
  chart: { paddingHorizontal: SIDE_PADDING },
  footnote: { padding: 12 },
});

export const PerformanceBarChart = ({ isLoading, ...returns }: PerformanceBarChartProps) => {
  const { t } = useTranslation();
  const bars = getNormalizedData(returns);
  // With returns of 0.1 and -0.05 and 135 points of room, the ratio is 1350 and the bars are 135
  // and 67.5 high. With no bars the ratio is 0 and the places keep just their labels.
  const data = getChartData(config, bars, getHeightRatio(bars, BAR_AREA_MAX_HEIGHT));
  return (
    <BlockCard title={t('overviewPage:total_performance')}>
      {isLoading ? (
        <Spinner size="large" style={styles.loading} />
      ) : (
        <View style={styles.chart}>
          <UIBarChart data={data} showValue />
        </View>
      )}
      <UIText style={styles.footnote} type={UITextType.L11_H14}>
        {t('overviewPage:annual_returns')}
      </UIText>
    </BlockCard>
  );
};

/**
 * Kept at module level because the selector is memoised on this function: one made during render
 * would build a new selector each time.
 */
const getViewModel = (row?: UlmDataRow): PerformanceBarChartProps => ({
  isLoading: !row,
  ...readReturns(row),
});

/** A security's total return over seven periods. */
export const PerformanceBarChartComponent = () => (
  <PerformanceBarChart {...useOverviewViewModel(getViewModel)} />
);
