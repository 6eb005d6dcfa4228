import { useCallback } from 'react';
import { LogBox } from 'react-native';
import { useStore } from 'react-redux';
import type { ULX } from '../../../core/model/types';
import { navigate } from '../../../core/navigation/navigator';
import { PrivateStackRoutes } from '../../../core/navigation/routes';
import { getWatchlists, type RootState } from '../../../core/store/rootState';
import type { WatchlistsStructureRouteParams } from '../../watchlists/adding/WatchlistsStructure';
import { watchlistsActionCreators } from '../../watchlists/watchlistsSlice';
import { securityAnalysisActionCreators } from '../securityAnalysisSlice';

const { getAddWatchlistTickerRequest, getDeleteWatchlistTickerRequest } =
  securityAnalysisActionCreators;

// A function among a route's parameters harms only a navigation state that is stored. Ours is not.
LogBox.ignoreLogs([/params\.onPressWatchlist \(Function\)/]);

/** What a press on the star does: it opens the chooser, and saves each tap there. */
export const useWatchlistChooser = (ULX: ULX) => {
  const store = useStore<RootState>();
  return useCallback(() => {
    const getList = () => getWatchlists(store.getState()).watchlistsStructureWithULX;
    // The marks that are known show at once. Another device may have changed them.
    store.dispatch(watchlistsActionCreators.getWatchListsStructureWithULXRequest(ULX));
    const params: WatchlistsStructureRouteParams = {
      onPressWatchlist: ([groupId]) => {
        const isIncluded = getList().find(({ id }) => id === groupId)?.isULXIncluded;
        const request = isIncluded ? getDeleteWatchlistTickerRequest : getAddWatchlistTickerRequest;
        store.dispatch(request({ groupId, ULX }));
      },
    };
    navigate(PrivateStackRoutes.WatchlistsStructure, params);
  }, [store, ULX]);
};
