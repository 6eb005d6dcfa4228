import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { MOVERS_TAB } from '../../core/appTypes';
import { goToScreen, navigateToSnapshot } from '../../core/navigation/navigator';
import { MoversStackRoutes } from '../../core/navigation/routes';
import i18n from '../../core/texts';
import type { UlmDataRow } from '../../data/engine/dataItems';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useTheme } from '../../design/hooks/useTheme';
import { UIModuleLoader } from '../../design/loaders/UIModuleLoader';
import { BlankMessage } from '../../design/messages/BlankMessage';
import { TabsContainer } from '../../design/tabs/TabsContainer';
import type { ThemeColors } from '../../design/theme/colors';
import { AnalyticsService } from '../../services/trackers/AnalyticsService';
import { majorEquityIndices } from '../markets/marketLists';
import { MoversViz } from '../markets/MoversViz';
import { SecurityList } from '../markets/SecurityList';
import { type MoverItem, parseMovers } from './moversData';
import { moversActionCreators } from './moversSlice';
import { getViewModel, type MoversViewModel } from './moversViewModel';

interface MoversProps extends MoversViewModel {
  subscribeMoversByETFData: (etf: string) => void;
  unsubscribeMoversByETFData: () => void;
  getWatchListRequest: (id: string) => void;
  unsubscribeMoversByWatchList: () => void;
}

/** Built once: a new list would lead back to the first tab with every quote. */
const tabs = Object.values(MOVERS_TAB).map(key => ({ key, title: i18n.t(`movers:tabs.${key}`) }));

const trackTab = (title: string) =>
  void AnalyticsService.trackTabView(MoversStackRoutes.Movers, title);

const openSecurity = ({ ulx, name, ticker }: MoverItem) =>
  navigateToSnapshot({ tickerULX: ulx, name: name ?? undefined, value: ticker ?? undefined });

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

const NoMovers = () => {
  const { t } = useTranslation();
  return <BlankMessage subtitle={t('movers:no_data_subtitle')} title={t('movers:no_data_title')} />;
};

interface MoversTabProps {
  rows: UlmDataRow[];
  withVolume: boolean;
}

const MoversTab = ({ rows, withVolume }: MoversTabProps) => {
  const tickers = useMemo(() => rows.map(parseMovers), [rows]);
  return (
    <SecurityList
      emptyState={<NoMovers />}
      onPress={openSecurity}
      tickers={tickers}
      withVolume={withVolume}
    />
  );
};

/** Quotes go on coming behind another screen. Drawing thousands of rows there is wasted work. */
const useWhileFocused = <T,>(value: T): T => {
  const isFocused = useIsFocused();
  const [kept, setKept] = useState(value);
  if (!isFocused || kept === value) return kept;
  setKept(value);
  return value;
};

export const MoversComponent = ({
  isLoading,
  movers: latestMovers,
  activeItem,
  subscribeMoversByETFData,
  unsubscribeMoversByETFData,
  getWatchListRequest,
  unsubscribeMoversByWatchList,
}: MoversProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const movers = useWhileFocused(latestMovers);
  const { id, label } = activeItem;
  useScreenHeader(
    {
      theme: 'Primary',
      title: label || t('movers:header_title'),
      leftIcons: [
        {
          iconName: 'faRegularListUl',
          label: t('movers:header_title'),
          onPress: goToScreen(MoversStackRoutes.SelectMover),
        },
      ],
    },
    [activeItem],
  );

  useEffect(() => {
    const isIndex = majorEquityIndices.some(index => index.id === id);
    if (isIndex) subscribeMoversByETFData(id);
    else getWatchListRequest(id);
    return () => {
      unsubscribeMoversByETFData();
      unsubscribeMoversByWatchList();
    };
  }, [
    id,
    subscribeMoversByETFData,
    getWatchListRequest,
    unsubscribeMoversByETFData,
    unsubscribeMoversByWatchList,
  ]);

  const renderTab = useCallback(
    (key: string) => (
      <MoversTab rows={movers[key as MOVERS_TAB]} withVolume={key === MOVERS_TAB.ACTIVES} />
    ),
    [movers],
  );
  return (
    <View style={styles.screen}>
      <UIModuleLoader loading={isLoading}>
        {movers[MOVERS_TAB.ACTIVES].length > 0 && <MoversViz movers={movers} />}
        <TabsContainer onTabChange={trackTab} renderScene={renderTab} tabs={tabs} />
      </UIModuleLoader>
    </View>
  );
};

export const Movers = connect(getViewModel, {
  subscribeMoversByETFData: moversActionCreators.subscribeMoversByETFData,
  unsubscribeMoversByETFData: moversActionCreators.unsubscribeMoversByETFData,
  getWatchListRequest: moversActionCreators.getWatchListRequest,
  unsubscribeMoversByWatchList: moversActionCreators.unsubscribeMoversByWatchList,
})(MoversComponent);
