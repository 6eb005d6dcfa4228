import isEqual from 'fast-deep-equal';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { Spinner } from '../../../design/loaders/Spinner';
import type { ThemeColors } from '../../../design/theme/colors';
import { WebView } from '../../../design/webView/WebView';
import { type ChartURLOptions, getChartURL } from './getChartURL';

export interface WebGraphProps extends Omit<ChartURLOptions, 'theme'> {
  /** Without it the chart fills what its parent leaves free. */
  height?: number;
  /** Left and right of the chart. */
  padding?: number;
}

const getStyles = (colors: ThemeColors) => ({
  box: {
    alignSelf: 'stretch',
    backgroundColor: colors['chart-table-background'],
  } satisfies ViewStyle,
  filling: { flex: 1 } satisfies ViewStyle,
  // The page's height is in percent, which a browser does not take from every box that has grown.
  content: { ...StyleSheet.absoluteFill, justifyContent: 'center' } satisfies ViewStyle,
  page: { backgroundColor: colors['chart-table-background'] } satisfies ViewStyle,
});

/** Keeps the first of equal values, so that effects run for new content alone. */
const useSameWhileEqual = <T,>(value: T): T => {
  const [kept, setKept] = useState(value);
  if (kept === value || isEqual(kept, value)) return kept;
  setKept(value);
  return value;
};

/** A chart of the web app. */
export const WebGraph = ({ height, padding = 0, ...chartOptions }: WebGraphProps) => {
  const { t } = useTranslation();
  const { styles, theme } = useTheme(getStyles);
  const options = useSameWhileEqual(chartOptions);
  const [attempt, setAttempt] = useState(0);
  const [chart, setChart] = useState<{ address: string; id: number }>();

  useEffect(() => {
    let isCurrent = true;
    void getChartURL({ ...options, theme: theme.name }).then(address => {
      // The same address may have to be loaded again.
      if (isCurrent) setChart(earlier => ({ address, id: (earlier?.id ?? 0) + 1 }));
    });
    return () => {
      isCurrent = false;
    };
  }, [options, theme.name, attempt]);

  return (
    <View style={[styles.box, height === undefined ? styles.filling : { height }]}>
      <View style={[styles.content, { paddingHorizontal: padding }]}>
        {chart ? (
          <WebView
            key={chart.id}
            aria-label={options.graphType && t(`graphs:graphTypes.${options.graphType}`)}
            // The token in the old address may have run out.
            onReload={() => {
              setChart(undefined);
              setAttempt(count => count + 1);
            }}
            source={{ uri: chart.address }}
            style={styles.page}
          />
        ) : (
          <Spinner />
        )}
      </View>
    </View>
  );
};
