import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import { appActionCreators } from '../../core/app/appSlice';
import type { SecurityAnalysisRouteParams } from '../../core/navigation/navigator';
import { useFetchLiveKeys } from '../../design/fetch/useFetchLiveKeys';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useTheme } from '../../design/hooks/useTheme';
import type { ThemeColors } from '../../design/theme/colors';
import { MARKET_DATA_KEYS } from '../markets/marketDataKeys';
import { SecurityRow } from '../markets/SecurityRow';
import { getSecurityRowData } from '../markets/securityRowData';
import { useSaveRecentTickers } from './useSaveRecentTickers';

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

const NO_ROW = {};

/** The page of one security. */
export const SecurityAnalysis = () => {
  const { styles } = useTheme(getStyles);
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { item } = useRoute<RouteProp<Record<string, SecurityAnalysisRouteParams>>>().params;
  const ULXs = useMemo(() => [item.id], [item.id]);
  const {
    data: [row],
    error,
  } = useFetchLiveKeys(ULXs, MARKET_DATA_KEYS);
  const { name, ticker, category, value, dayChange, dayChangePrc, prePostMarketData } =
    getSecurityRowData(row ?? NO_ROW);
  const isUnknown = !!row && !ticker;

  const title = ticker || item.tickerValue;
  const subtitle = name || item.name;
  useScreenHeader({ theme: 'Primary', title, subtitle }, [title, subtitle]);
  // Only a security that exists: a mistyped link must not stay in the list.
  useSaveRecentTickers(ticker ? item.id : undefined);

  useEffect(() => {
    if (isUnknown && navigation.canGoBack()) navigation.goBack();
  }, [isUnknown, navigation]);

  useEffect(() => {
    if (error) dispatch(appActionCreators.catchApiSecureError(error));
  }, [dispatch, error]);

  return (
    <View style={styles.screen}>
      <SecurityRow
        category={category}
        change={dayChange}
        changePrc={dayChangePrc}
        isLoading={!ticker}
        name={name}
        prePostMarketData={prePostMarketData}
        ticker={ticker}
        value={value}
      />
    </View>
  );
};
