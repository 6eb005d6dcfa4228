import isEqual from 'fast-deep-equal';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useIsShown } from '../../../core/navigation/useIsShown';
import { useTheme } from '../../../design/hooks/useTheme';
import { Spinner } from '../../../design/loaders/Spinner';
import type { ThemeColors } from '../../../design/theme/colors';
import { WebView } from '../../../design/webView/WebView';
import { useRenewal } from '../../../fetching/useRenewal';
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

interface ChartPage {
  address: string;
  id: number;
}

/** A page that is there has yet to draw its chart, and nobody tells when it has. */
const DRAWING_TIME = 2000;

/** A page that nobody has seen for so long can load nothing more. */
const SESSION_TIME = 15 * 60_000;

/**
 * A chart of the web app. Once it may be old, or after a failure, another page takes its place, and
 * stays below the earlier one until it is drawn.
 */
export const WebGraph = ({ height, padding = 0, ...chartOptions }: WebGraphProps) => {
  const { t } = useTranslation();
  const { styles, theme } = useTheme(getStyles);
  const options = useSameWhileEqual(chartOptions);
  /** The newest first. */
  const [pages, setPages] = useState<readonly ChartPage[]>([]);
  const [failure, setFailure] = useState<object>();
  const lastId = useRef(0);

  const load = useCallback(
    async (isQuiet: boolean) => {
      if (!isQuiet) setFailure(undefined);
      const id = ++lastId.current;
      const address = await getChartURL({ ...options, theme: theme.name });
      if (id !== lastId.current) return;
      setPages(shown => [{ address, id }, ...(isQuiet ? shown.slice(-1) : [])]);
    },
    [options, theme.name],
  );
  const isShown = useIsShown();
  const seen = useRef<{ load?: typeof load; at: number }>({ at: 0 });
  useEffect(() => {
    if (!isShown) return undefined;
    const isSame = load === seen.current.load;
    if (!isSame || Date.now() - seen.current.at > SESSION_TIME) void load(isSame);
    return () => {
      seen.current = { load, at: Date.now() };
    };
  }, [isShown, load]);
  useRenewal(() => void load(true), failure);

  const handleLoaded = (id: number, hasFailed: boolean) => {
    if (hasFailed) {
      setFailure({});
      setPages(shown => (shown.length > 1 ? shown.filter(page => page.id !== id) : shown));
    } else {
      // Android calls a page loaded a moment before it calls it failed, and that takes it away.
      setTimeout(() => {
        setFailure(current => (current === failure ? undefined : current));
        setPages(shown =>
          shown.some(page => page.id === id) ? shown.filter(page => page.id >= id) : shown,
        );
      }, DRAWING_TIME);
    }
  };

  return (
    <View style={[styles.box, height === undefined ? styles.filling : { height }]}>
      <View style={[styles.content, { left: padding, right: padding }]}>
        {pages.map(({ address, id }) => (
          <View key={id} style={StyleSheet.absoluteFill}>
            <WebView
              aria-label={options.graphType && t(`graphs:graphTypes.${options.graphType}`)}
              onLoaded={hasFailed => handleLoaded(id, hasFailed)}
              // The token in the old address may have run out.
              onReload={() => {
                setPages([]);
                void load(false);
              }}
              source={{ uri: address }}
              style={styles.page}
            />
          </View>
        ))}
        {pages.length === 0 && <Spinner />}
      </View>
    </View>
  );
};
