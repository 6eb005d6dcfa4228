import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import { WatchlistTab as WatchlistTabKey } from '../../../core/model/category';
import { WatchlistsStackRoutes } from '../../../core/navigation/routes';
import { URL } from '../../../core/platform/urls';
import { type ActiveItem, appActionCreators } from '../../../core/store/appSlice';
import { getWatchlists } from '../../../core/store/rootState';
import i18n from '../../../core/texts';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { useTheme } from '../../../design/hooks/useTheme';
import { UIModuleLoader } from '../../../design/loaders/UIModuleLoader';
import { TabPage } from '../../../design/tabs/TabPage';
import { TabsContainer, type TabsContainerHandle } from '../../../design/tabs/TabsContainer';
import type { ThemeColors } from '../../../design/theme/colors';
import { AnalyticsService } from '../../../services/trackers/AnalyticsService';
import { useRenewedWatchlist } from '../useOpenWatchlist';
import { getActiveWatchlist, getWatchlistItems } from '../watchlistsSelectors';
import { SearchTickersSlideUp } from '../adding/SearchTickersSlideUp';
import { useAddTickerSlideUp } from '../adding/useAddTickerSlideUp';
import { NewsScene, type NewsSceneKey } from './NewsScene';
import { NoWatchlists } from './NoWatchlists';
import { useWatchlistHeader } from './useWatchlistHeader';
import { WatchlistTab } from './WatchlistTab';
import { WebAppBanner } from './WebAppBanner';

export interface WatchListsRouteParams {
  /**
   * An id that is absent or not among the user's watchlists leaves the selection as it is.
   */
  watchlistId?: string;
  /** The key of a tab, in any letter case. */
  initialTab?: string;
}

/**
 * The whole watchlists slice is an input, so any change in it builds a new object. The connected
 * component still renders only when one of the four values differs, because react-redux compares
 * them one by one.
 */
const getViewModel = createSelector(
  [getWatchlistItems, getActiveWatchlist, getWatchlists],
  (watchlistStructure, currentActiveItem, { isLoading }) => ({
    watchlistStructure,
    currentActiveItem,
    watchlistCount: watchlistStructure.length,
    isLoading,
  }),
);

interface WatchListsProps extends ReturnType<typeof getViewModel> {
  setActiveItem: (item: ActiveItem) => void;
}

/**
 * The titles are translated once, when the module is loaded, and stay the same objects for every
 * render. The order of the enum's values is the order of the tabs.
 */
const tabs = Object.values(WatchlistTabKey).map(key => ({
  key,
  title: i18n.t(`watchlists:tabs.${key}`),
}));

const trackTab = (title: string) =>
  void AnalyticsService.trackTabView(WatchlistsStackRoutes.Watchlists, title);

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
  cover: { ...StyleSheet.absoluteFill, backgroundColor: colors['primary-background'] },
});

export const WatchListsComponent = ({
  watchlistStructure,
  currentActiveItem,
  watchlistCount,
  isLoading,
  setActiveItem,
}: WatchListsProps) => {
  const { styles } = useTheme(getStyles);
  const { params } = useRoute<RouteProp<Record<string, WatchListsRouteParams | undefined>>>();
  const isScreenFocused = useIsFocused();
  // Null as long as there are no watchlists, because TabsContainer is mounted only with some.
  const tabView = useRef<TabsContainerHandle>(null);
  const [isAdding, showAddTickerSlideUp, hideAddTickerSlideUp, groupId] = useAddTickerSlideUp();
  const hasWatchlists = watchlistCount > 0;
  const activeId = currentActiveItem?.id;
  useWatchlistHeader(currentActiveItem, hasWatchlists, showAddTickerSlideUp);
  useRenewedWatchlist();

  // With 'a' active, the params { watchlistId: 'b', initialTab: 'news' } select 'b' and jump to
  // 'NEWS'. The two wishes are independent: an unknown id selects nothing, yet the tab still
  // changes.
  const follow = useSteadyCallback(({ watchlistId, initialTab }: WatchListsRouteParams) => {
    const item = watchlistStructure.find(({ id }) => id === watchlistId);
    if (item && item.id !== activeId) setActiveItem(item);
    if (initialTab) tabView.current?.jumpTo(initialTab.toUpperCase());
  });
  // By identity: a notification that is opened twice acts twice.
  useEffect(() => {
    // Params can arrive before the watchlists have. Then there is neither an item to find nor a
    // tab container to steer, so the effect waits and runs again when hasWatchlists turns true.
    if (params && hasWatchlists) follow(params);
  }, [params, hasWatchlists, follow]);

  // A notification can lead elsewhere under the open sheet, which would then add to another list.
  useEffect(hideAddTickerSlideUp, [activeId, isScreenFocused, hideAddTickerSlideUp]);

  // Every key but WATCHLIST goes to NewsScene. A scene counts as focused only if its tab is the
  // current one and the screen itself has the focus, so one that is current on a covered screen
  // does not.
  const renderScene = (key: string, _: number, isCurrent: boolean) => {
    return key === WatchlistTabKey.WATCHLIST ? (
      <WatchlistTab showAddTickerSlideUp={showAddTickerSlideUp} />
    ) : (
      <NewsScene isFocused={isScreenFocused && isCurrent} tab={key as NewsSceneKey} />
    );
  };

  // The content is rendered during loading too, even NoWatchlists while the count is still 0. The
  // loader comes after it and gets a style that fills the screen with an opaque background, so
  // that it lies on top.
  return (
    <View style={styles.screen}>
      <TabPage isCurrent={!isLoading}>
        {hasWatchlists ? (
          <TabsContainer
            ref={tabView}
            lazy
            onTabChange={trackTab}
            renderScene={renderScene}
            tabs={tabs}
          />
        ) : (
          <NoWatchlists />
        )}
        <WebAppBanner id={activeId} path={URL.web_app.watchlists} />
      </TabPage>
      <UIModuleLoader loading={isLoading} style={styles.cover} />
      <SearchTickersSlideUp
        groupId={groupId}
        isVisible={isAdding}
        onCancel={hideAddTickerSlideUp}
      />
    </View>
  );
};

export const WatchLists = connect(getViewModel, {
  setActiveItem: appActionCreators.setWatchlistsActiveItemFromWLFilter,
})(WatchListsComponent);
