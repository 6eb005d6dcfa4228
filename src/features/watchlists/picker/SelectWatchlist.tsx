/*
 * Lets the user pick the active watchlist, drag the watchlists into another order, reload them or
 * create a new one. The rows come from the store with a flag on the active one, and every act goes
 * back as an action. A pick also leads to the watchlists screen, as does creating one, whose
 * pop-up does that itself. The structure is renewed when the screen mounts.
 */
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import { navigate } from '../../../core/navigation/navigator';
import { WatchlistsStackRoutes } from '../../../core/navigation/routes';
import { type ActiveItem, appActionCreators } from '../../../core/store/appSlice';
import { getWatchlists, type RootState } from '../../../core/store/rootState';
import { useScreenHeader } from '../../../design/header/ScreenHeader';
import { useTheme } from '../../../design/hooks/useTheme';
import type { PopupHandle } from '../../../design/overlay/Popup';
import { PullToRefresh } from '../../../design/refresh/PullToRefresh';
import type { ThemeColors } from '../../../design/theme/colors';
import { EventAction, EventActionOrigin } from '../../../services/trackers/events';
import { type Move, toMove } from '../moves';
import { getActiveWatchlist, getWatchlistItems } from '../watchlistsSelectors';
import { trackWatchlistAction } from '../trackWatchlistAction';
import { watchlistsActionCreators } from '../watchlistsSlice';
import { CreateWatchlistPopUp } from './CreateWatchlistPopUp';
import { DraggableSelectorList } from './DraggableSelectorList';

/**
 * Adds the flag that marks the chosen row: with 'a' and 'b' listed and 'b' active, the flags are
 * false and true. Without an active item all are false.
 */
const getListItems = createSelector([getWatchlistItems, getActiveWatchlist], (items, active) =>
  items.map(item => ({ ...item, active: item.id === active?.id })),
);

const getViewModel = createSelector(
  [getListItems, (state: RootState) => getWatchlists(state).isRefreshing],
  (watchlists, isRefreshing) => ({ watchlists, isRefreshing }),
);

interface SelectWatchlistProps extends ReturnType<typeof getViewModel> {
  setActiveItem: (item: ActiveItem) => void;
  /**
   * Takes the move rather than the finished order, so that it can still be applied to a list that
   * has changed meanwhile.
   */
  saveOrder: (move: Move) => void;
  refresh: () => void;
  renew: () => void;
}

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

/**
 * Made once, as it depends on neither props nor theme.
 */
const footer = <View style={{ height: 24 }} />;

/**
 * Runs when the request to create has been sent, so it also counts one that fails later.
 */
const trackCreation = () => trackWatchlistAction(EventAction.CREATE, EventActionOrigin.TOP_BAR);

export const SelectWatchlistComponent = ({
  watchlists,
  isRefreshing,
  setActiveItem,
  saveOrder,
  refresh,
  renew,
}: SelectWatchlistProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const popUp = useRef<PopupHandle>(null);
  // An effect may return only a cleanup function or nothing, so void discards what the action call
  // returns.
  useEffect(() => void renew(), [renew]);
  useScreenHeader({
    theme: 'Primary',
    title: t('watchlists:header_title'),
    rightIcons: [
      {
        iconName: 'faRegularPlus',
        label: t('watchlists:empty_cta'),
        // The pop-up is steered through its handle; its open state is not kept here.
        onPress: () => popUp.current?.show(),
      },
    ],
  });

  // Picks out id and label because the pressed row also carries the active flag, which does not
  // belong in the stored item.
  const choose = ({ id, label }: ActiveItem) => {
    setActiveItem({ id, label });
    navigate(WatchlistsStackRoutes.Watchlists);
  };
  // Dragging the first of a, b, c to the end gives the order b, c, a, and toMove names 'a' as
  // moved down. A drag that ends where it began is dispatched too, as a move without an id.
  return (
    <View style={styles.screen}>
      <PullToRefresh isRefreshing={isRefreshing} onRefresh={() => refresh()}>
        {refreshControl => (
          <DraggableSelectorList
            ListFooterComponent={footer}
            items={watchlists}
            onDragEnd={drag => saveOrder(toMove(drag))}
            onItemPress={choose}
            refreshControl={refreshControl}
          />
        )}
      </PullToRefresh>
      <CreateWatchlistPopUp ref={popUp} onCreate={trackCreation} />
    </View>
  );
};

export const SelectWatchlist = connect(getViewModel, {
  setActiveItem: appActionCreators.setWatchlistsActiveItemFromWLFilter,
  saveOrder: watchlistsActionCreators.getUpdateWatchListsStructureRequest,
  refresh: watchlistsActionCreators.getWatchListsStructureRequestFromRefresh,
  renew: watchlistsActionCreators.renewWatchListsStructure,
})(SelectWatchlistComponent);
