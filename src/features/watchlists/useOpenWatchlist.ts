import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { navigate } from '../../core/navigation/navigator';
import { WatchlistsStackRoutes } from '../../core/navigation/routes';
import { getWatchlists, type RootState } from '../../core/store/rootState';
import { useRenewal } from '../../fetching/useRenewal';
import { getActiveWatchlist } from './watchlistsSelectors';
import { watchlistsActionCreators } from './watchlistsSlice';

/** Loads the open watchlist again, quietly, when another device may have changed it. */
export const useRenewedWatchlist = () => {
  const store = useStore<RootState>();
  useRenewal(
    useCallback(() => {
      const { currentWatchlist, awaitedWatchlist } = getWatchlists(store.getState());
      // A load that is under way brings it as it is now.
      if (!currentWatchlist?.id || awaitedWatchlist) return;
      store.dispatch(
        watchlistsActionCreators.getWatchListByIdOnNavigationRequest(currentWatchlist.id),
      );
    }, [store]),
  );
};

/** For what lies above the open watchlist: leaves when that is gone, rather than show the next one. */
export const useLeaveWithWatchlist = () => {
  const activeId = useSelector(getActiveWatchlist)?.id;
  const [openedId] = useState(activeId);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && activeId !== openedId) navigate(WatchlistsStackRoutes.Watchlists);
  }, [isFocused, activeId, openedId]);
};
