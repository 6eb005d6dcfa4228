import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { MOVERS_TAB } from '../../core/model/appTypes';
import { goToScreen, navigateToSnapshot } from '../../core/navigation/navigator';
import { MoversStackRoutes } from '../../core/navigation/routes';
import i18n from '../../core/texts';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useSelectorWhileShown } from '../../design/hooks/useSelectorWhileShown';
import { useTheme } from '../../design/hooks/useTheme';
import { BlankMessage } from '../../design/messages/BlankMessage';
import { LoadGate } from '../../design/messages/LoadGate';
import { TabsContainer } from '../../design/tabs/TabsContainer';
import type { ThemeColors } from '../../design/theme/colors';
import { AnalyticsService } from '../../services/trackers/AnalyticsService';
import { useWhileSeen } from '../../fetching/useWhileSeen';
import { majorEquityIndices } from '../markets/marketLists';
import { SecurityList } from '../quotes/rows/SecurityList';
import type { MoverItem } from './moversData';
import { moversActionCreators } from './moversSlice';
import {
  getMoversOfTab,
  getUnsortedMovers,
  getViewModel,
  type MoversViewModel,
} from './moversViewModel';
import { MoversViz } from './MoversViz';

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

const MoversTab = ({ tab }: { tab: MOVERS_TAB }) => (
  <SecurityList
    emptyState={<NoMovers />}
    onPress={openSecurity}
    tickers={useSelectorWhileShown(getMoversOfTab[tab])}
    withVolume={tab === MOVERS_TAB.ACTIVES}
  />
);

const renderTab = (key: string) => <MoversTab tab={key as MOVERS_TAB} />;

const MoversBar = () => {
  const movers = useSelectorWhileShown(getUnsortedMovers);
  return movers[MOVERS_TAB.ACTIVES].length > 0 && <MoversViz movers={movers} />;
};

export const MoversComponent = ({
  isLoading,
  activeItem,
  subscribeMoversByETFData,
  unsubscribeMoversByETFData,
  getWatchListRequest,
  unsubscribeMoversByWatchList,
}: MoversProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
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

  useWhileSeen(
    useCallback(() => {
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
    ]),
  );

  return (
    <View style={styles.screen}>
      <LoadGate isLoading={isLoading} of="movers">
        <MoversBar />
        <TabsContainer onTabChange={trackTab} renderScene={renderTab} tabs={tabs} />
      </LoadGate>
    </View>
  );
};

export const Movers = connect(getViewModel, {
  subscribeMoversByETFData: moversActionCreators.subscribeMoversByETFData,
  unsubscribeMoversByETFData: moversActionCreators.unsubscribeMoversByETFData,
  getWatchListRequest: moversActionCreators.getWatchListRequest,
  unsubscribeMoversByWatchList: moversActionCreators.unsubscribeMoversByWatchList,
})(MoversComponent);
