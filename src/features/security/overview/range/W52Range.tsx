import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import type { UlmDataRow } from '../../../../data/engine/dataItems';
import { CommonDataKey } from '../../../../data/keys/CommonDataKey';
import { RangeStatsDataKey } from '../../../../data/registry/RangeStatsDataKey';
import { useTheme } from '../../../../design/hooks/useTheme';
import { Spinner } from '../../../../design/loaders/Spinner';
import type { ThemeColors } from '../../../../design/theme/colors';
import { readNumber, useOverviewViewModel } from '../useOverviewViewModel';
import { LabelComponent } from './LabelComponent';
import { RangeComponent } from './RangeComponent';

interface W52RangeProps {
  isLoading?: boolean;
  low?: number;
  high?: number;
  current_price?: number;
}

const getStyles = (colors: ThemeColors) => ({
  block: {
    // That of the labels with the padding, also while it loads: the rows below must not move.
    height: 52,
    paddingTop: 8,
    paddingBottom: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors['primary-background'],
  } satisfies ViewStyle,
  // The block's side padding, which gives way to a long label.
  side: { width: 16, flexShrink: 1 } satisfies ViewStyle,
  gap: { flexGrow: 1, width: 4 } satisfies ViewStyle,
});

/** A value between a low and a high. */
export const W52Range = ({ isLoading, low, high, current_price }: W52RangeProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  return (
    <View style={styles.block}>
      {isLoading ? (
        <Spinner size="large" />
      ) : (
        <>
          <View style={styles.side} />
          <LabelComponent title={t('overviewPage:low')} value={low} />
          <View style={styles.gap} />
          <RangeComponent high={high} low={low} value={current_price} />
          <View style={styles.gap} />
          <LabelComponent title={t('overviewPage:high')} value={high} />
          <View style={styles.side} />
        </>
      )}
    </View>
  );
};

const getViewModel = (row?: UlmDataRow): W52RangeProps => ({
  isLoading: !row,
  low: readNumber(row, RangeStatsDataKey.LOW_52W_VALUE),
  high: readNumber(row, RangeStatsDataKey.HIGH_52W_VALUE),
  current_price: readNumber(row, CommonDataKey.LAST_PRICE),
});

/** A security's last price between its low and high of 52 weeks. */
export const W52RangeComponent = () => <W52Range {...useOverviewViewModel(getViewModel)} />;
