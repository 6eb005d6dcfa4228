/*
 * Requests the active watchlist and shows a loading state, a message for an empty one, or its
 * sections. Loading has three ways in: the tab coming into view, another item becoming active, and
 * a pull. The first two could both ask for the same watchlist at the start, so a ref holds the id
 * last asked for by selection. Leaving view stops the live rows.
 */
import { useCallback, useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { connect } from 'react-redux';
import { createSelector, createStructuredSelector } from 'reselect';
import { useIsShown } from '../../../core/navigation/useIsShown';
import { type ActiveItem, appActionCreators } from '../../../core/store/appSlice';
import type { RootState } from '../../../core/store/rootState';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { BlankMessage } from '../../../design/messages/BlankMessage';
import { LoadGate } from '../../../design/messages/LoadGate';
import { useWhileSeen } from '../../../fetching/useWhileSeen';
import { getWatchlistGroups } from '../watchlistSections';
import {
  getActiveWatchlist,
  getAreRowsMissing,
  getCurrentWatchlist,
  getIsSwitching,
  getStoredItem,
} from '../watchlistsSelectors';
import { watchlistsActionCreators } from '../watchlistsSlice';
import { WatchlistSections } from './WatchlistSections';

/**
 * The active item and the stored one are separate because they can differ; the component below
 * writes the active one back when their ids do.
 */
const getViewModel = createStructuredSelector({
  activeItem: getActiveWatchlist,
  realActiveItem: getStoredItem,
  // Of the document alone: the rows read their values from the store themselves.
  watchlistGroups: createSelector([getCurrentWatchlist], watchlist =>
    getWatchlistGroups([], watchlist),
  ),
  // Also true when there is no current watchlist, so it means "empty" only after the loading
  // checks have passed.
  watchlistIsEmpty: (state: RootState) => !getCurrentWatchlist(state)?.ULXs.length,
  isLoading: getIsSwitching,
  areRowsMissing: getAreRowsMissing,
});

interface WatchlistTabProps extends ReturnType<typeof getViewModel> {
  showAddTickerSlideUp: () => void;
  /**
   * Bound to another action than the prop of the same name in WatchLists and SelectWatchlist.
   */
  setActiveItem: (item: ActiveItem) => void;
  loadOnFocus: (id: string) => void;
  loadOnSelection: (id: string) => void;
  loadOnPull: (id: string) => void;
  stopLiveRows: () => void;
}

/** Loads the active watchlist, also for the tabs beside it, and shows its live rows. */
export const WatchlistTabComponent = ({
  activeItem,
  realActiveItem,
  watchlistGroups,
  watchlistIsEmpty,
  isLoading,
  areRowsMissing,
  showAddTickerSlideUp,
  setActiveItem,
  loadOnFocus,
  loadOnSelection,
  loadOnPull,
  stopLiveRows,
}: WatchlistTabProps) => {
  const { t } = useTranslation();

  const load = useSteadyCallback(() => activeItem && loadOnFocus(activeItem.id));
  useWhileSeen(
    useCallback(() => {
      // Loads on coming into view, and hands back stopLiveRows as the cleanup. The active item is
      // no dependency here: a new choice is handled by the effect further down.
      load();
      return stopLiveRows;
    }, [load, stopLiveRows]),
  );

  // A tab that begins out of view has not loaded its first watchlist above.
  const isShown = useIsShown();
  // Shown from the start with 'a' active, this begins as 'a', and the first select does not load
  // it a second time. Hidden at the start, it begins undefined, so select('a') does load it.
  const askedId = useRef(isShown ? activeItem?.id : undefined);
  const select = useSteadyCallback((item: ActiveItem) => {
    // Only ids are compared, so a mere change of label is not written to the store.
    if (item.id !== realActiveItem?.id) setActiveItem(item);
    // Must come before the ref is updated, or the two ids would always match and no choice would
    // load.
    if (item.id !== askedId.current) loadOnSelection(item.id);
    askedId.current = item.id;
  });
  useEffect(() => {
    if (activeItem) select(activeItem);
  }, [activeItem, select]);

  const refresh = useSteadyCallback(() => activeItem && loadOnPull(activeItem.id));

  // Has to precede the check for emptiness, since a watchlist that is not there yet would pass for
  // an empty one.
  if (isLoading || areRowsMissing) {
    return <LoadGate isLoading of={isLoading ? 'watchlist' : 'watchlistRows'} />;
  }
  // With several groups, an empty watchlist still shows its sections.
  if (watchlistIsEmpty && watchlistGroups.length === 1) {
    return (
      <BlankMessage
        ctaLabel={t('watchlists:empty_watchlist_cta')}
        onPressCTA={() => showAddTickerSlideUp()}
        title={t('watchlists:empty_watchlist_title')}
      />
    );
  }
  return <WatchlistSections groups={watchlistGroups} onRefresh={refresh} />;
};

export const WatchlistTab = connect((state: RootState) => getViewModel(state), {
  setActiveItem: appActionCreators.setWatchlistActiveItemFromWLEdit,
  loadOnFocus: watchlistsActionCreators.getWatchListByIdOnMountRequest,
  loadOnSelection: watchlistsActionCreators.getWatchListByIdOnPickWLRequest,
  loadOnPull: watchlistsActionCreators.getWatchListByIdOnRefreshRequest,
  stopLiveRows: watchlistsActionCreators.getWatchListTickersUnsubscribe,
})(WatchlistTabComponent);
