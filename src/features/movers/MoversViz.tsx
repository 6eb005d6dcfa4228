import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { MOVERS_TAB } from '../../core/model/appTypes';
import { useTheme } from '../../design/hooks/useTheme';
import { Flex } from '../../design/layout/Flex';
import { TextLabel } from '../../design/text/TextLabel';
import type { ThemeColors } from '../../design/theme/colors';
import { Radius } from '../../design/tokens/tokens';

export interface MoversVizProps {
  movers: Readonly<Record<MOVERS_TAB, readonly unknown[]>>;
}

const bar: ViewStyle = { height: 6, borderRadius: Radius.Full };

const getStyles = (colors: ThemeColors) => ({
  ground: { backgroundColor: colors['primary-background'] } satisfies ViewStyle,
  bars: { flexDirection: 'row', gap: 2, width: '100%', paddingTop: 8 } satisfies ViewStyle,
  gainers: { ...bar, backgroundColor: colors['market-color-open-up'] },
  losers: { ...bar, backgroundColor: colors['market-color-closed-down'] },
});

const Balance = memo(({ gainers, losers }: { gainers: number; losers: number }) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  return (
    <Flex padding={[8, 16]} style={styles.ground} width="Fill">
      <Flex horizontal justifyContent="space-between" width="Fill">
        <TextLabel fontWeight="Medium" lineHeight="Compact" size="S" tabular textTheme="MarketUp">
          {`${t('movers:gainers')}: ${gainers}`}
        </TextLabel>
        <TextLabel fontWeight="Medium" lineHeight="Compact" size="S" tabular textTheme="MarketDown">
          {`${t('movers:losers')}: ${losers}`}
        </TextLabel>
      </Flex>
      <View aria-hidden style={styles.bars}>
        <View style={[styles.gainers, { flex: gainers }]} />
        <View style={[styles.losers, { flex: losers }]} />
      </View>
    </Flex>
  );
});
Balance.displayName = 'Balance';

/** How many rise against how many fall. */
export const MoversViz = ({ movers }: MoversVizProps) => (
  <Balance gainers={movers[MOVERS_TAB.GAINERS].length} losers={movers[MOVERS_TAB.LOSERS].length} />
);
