import { type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { Category } from '../../core/model/category';
import type { SecurityAnalysisRouteParams } from '../../core/navigation/navigator';
import { URL } from '../../core/platform/urls';
import type { RootState } from '../../core/store/rootState';
import type { UlmDataRow } from '../../data/engine/dataItems';
import { CommonDataKey } from '../../data/keys/CommonDataKey';
import { CommonMetaKeysEnum } from '../../data/keys/CommonMetaKeysEnum';
import { useTheme } from '../../design/hooks/useTheme';
import { LoadGate } from '../../design/messages/LoadGate';
import type { ThemeColors } from '../../design/theme/colors';
import { WebAppBanner } from '../watchlists/list/WebAppBanner';
import type { CategoryPageProps } from './CategoryTabs';
import { createQuoteRowSelector } from './createQuoteRowSelector';
import { OverviewRowProvider } from './overview/OverviewRowProvider';
import { useQuoteboxHeader } from './quote/useQuoteboxHeader';
import { SecurityAnalysisDefault } from './SecurityAnalysisDefault';
import { SecurityAnalysisEquity } from './SecurityAnalysisEquity';
import { SecurityAnalysisETF } from './SecurityAnalysisETF';
import { SecurityAnalysisMutualFund } from './SecurityAnalysisMutualFund';
import { SliceClaimContext, useQuoteboxSubscription } from './sliceOwnership';
import { useOpeningNotification } from './useOpeningNotification';
import { useSaveRecentTickers } from './useSaveRecentTickers';

/** What no quote changes, so that none draws the page again. */
const getViewModel = (row?: UlmDataRow) => ({
  isLoading: !row,
  ticker: String(row?.[CommonDataKey.TICKER]?.value || ''),
  category: row?.[CommonDataKey.CATEGORY]?.value as Category | undefined,
  isTradedInUS: row?.[CommonMetaKeysEnum.TRADING_COUNTRY]?.value === 'US',
});

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
  page: { flex: 1 } satisfies ViewStyle,
});

interface PageChoice {
  category?: Category;
  isTradedInUS: boolean;
}

const CategoryPage = ({ category, isTradedInUS, ...page }: CategoryPageProps & PageChoice) => {
  if (!category) return <LoadGate isLoading of="quotebox" />;
  if (category === Category.EQUITY) return <SecurityAnalysisEquity {...page} />;
  if (category === Category.ETF && isTradedInUS) return <SecurityAnalysisETF {...page} />;
  if (category === Category.MUTUAL_FUNDS) return <SecurityAnalysisMutualFund {...page} />;
  return <SecurityAnalysisDefault {...page} category={category} />;
};

const SecurityPage = ({
  item,
  initialTab,
  notificationId,
  showNotificationToast,
}: SecurityAnalysisRouteParams) => {
  const { styles } = useTheme(getStyles);
  const navigation = useNavigation();
  const ULX = item.id;
  const claim = useQuoteboxSubscription(ULX);
  const selectQuoteRow = useMemo(() => createQuoteRowSelector(ULX), [ULX]);
  const { isLoading, ticker, category, isTradedInUS } = useSelector(
    (state: RootState) => getViewModel(selectQuoteRow(state)),
    shallowEqual,
  );

  useQuoteboxHeader({ item, selectQuoteRow });
  useOpeningNotification(notificationId, showNotificationToast);
  // Only a security that exists: a mistyped link must not stay in the list.
  useSaveRecentTickers(ticker ? ULX : undefined);

  const isUnknown = !isLoading && !ticker;
  // Only in front: from below, going back would close the screen on top.
  useFocusEffect(
    useCallback(() => {
      if (isUnknown && navigation.canGoBack()) navigation.goBack();
    }, [isUnknown, navigation]),
  );

  return (
    <View style={styles.screen}>
      <View style={styles.page}>
        <SliceClaimContext.Provider value={claim}>
          <OverviewRowProvider ULX={ULX}>
            <CategoryPage
              ULX={ULX}
              category={category}
              initialTab={initialTab}
              isTradedInUS={isTradedInUS}
            />
          </OverviewRowProvider>
        </SliceClaimContext.Provider>
      </View>
      <WebAppBanner id={ULX} path={URL.web_app.snapshot} />
    </View>
  );
};

/** The page of one security. Given another one, it starts afresh. */
export const SecurityAnalysis = () => {
  const { params } = useRoute<RouteProp<Record<string, SecurityAnalysisRouteParams>>>();
  return <SecurityPage key={params.item.id} {...params} />;
};
