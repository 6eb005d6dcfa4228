import { getWatchlists, type RootState } from '../../core/store/rootState';

export const getCurrentWatchlist = (state: RootState) => getWatchlists(state).currentWatchlist;
