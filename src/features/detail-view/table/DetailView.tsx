import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../../core/navigation/navigator';
import { WatchlistsStackRoutes } from '../../../core/navigation/routes';
import { getWatchlists, type RootState } from '../../../core/store/rootState';
import { useScreenHeader } from '../../../design/header/ScreenHeader';
import { useTheme } from '../../../design/hooks/useTheme';
import { BlankMessage } from '../../../design/messages/BlankMessage';
import { LoadGate } from '../../../design/messages/LoadGate';
import type { ThemeColors } from '../../../design/theme/colors';
import { SearchTickersSlideUp } from '../../watchlists/adding/SearchTickersSlideUp';
import { useAddTickerSlideUp } from '../../watchlists/adding/useAddTickerSlideUp';
import { useLeaveWithWatchlist, useRenewedWatchlist } from '../../watchlists/useOpenWatchlist';
import { getCurrentWatchlist, getIsSwitching } from '../../watchlists/watchlistsSelectors';
import { getWatchlistColumnsConfig } from '../columnsConfigSelectors';
import { watchlistsColumnsConfigActionCreators as actions } from '../watchlistsColumnsConfigSlice';
import { DetailViewTable } from './DetailViewTable';

type DetailViewRoute = RouteProp<Record<string, { watchlistName: string } | undefined>>;

const getStructure = (state: RootState) => getWatchlists(state).watchlistsStructure;

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

/** The current watchlist as a live table of the columns that the user has chosen for it. */
export const DetailView = () => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const dispatch = useDispatch();
  const watchlist = useSelector(getCurrentWatchlist);
  const structure = useSelector(getStructure);
  const isSwitching = useSelector(getIsSwitching);
  const config = useSelector(getWatchlistColumnsConfig);
  const [isAdding, showSheet, hideSheet, groupId] = useAddTickerSlideUp();

  useRenewedWatchlist();
  useLeaveWithWatchlist();

  useScreenHeader({
    theme: 'Primary',
    title: useRoute<DetailViewRoute>().params?.watchlistName,
    rightIcons: [
      {
        iconName: 'faRegularSliders',
        label: t('detailView:header_title_detail_view_settings'),
        onPress: () => navigate(WatchlistsStackRoutes.DetailViewSettings),
      },
    ],
  });

  useEffect(() => {
    if (structure.length > 0 && watchlist) {
      dispatch(actions.updateDetailViewWatchlistsListOnWatchlistsScreenMountRequest());
    }
  }, [dispatch, structure, watchlist]);

  return (
    <View style={styles.screen}>
      <LoadGate isLoading={isSwitching} of="watchlist">
        {watchlist && watchlist.ULXs.length > 0 ? (
          <DetailViewTable key={watchlist.id} config={config} watchlist={watchlist} />
        ) : (
          <BlankMessage
            ctaLabel={t('watchlists:empty_watchlist_cta')}
            onPressCTA={() => showSheet()}
            title={t('watchlists:empty_watchlist_title')}
          />
        )}
      </LoadGate>
      <SearchTickersSlideUp groupId={groupId} isVisible={isAdding} onCancel={hideSheet} />
    </View>
  );
};
