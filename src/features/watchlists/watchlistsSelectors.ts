import { getWatchlists, type RootState } from '../../core/app/rootState';

export const getCurrentWatchlist = (state: RootState) => getWatchlists(state).currentWatchlist;

/** Whether changes of tickers or sections have been asked for and not yet answered. */
export const getHasWaitingChanges = (state: RootState) => getWatchlists(state).waitingChanges > 0;

/** Grows by one with each such change that fails or is refused: compare with an earlier reading. */
export const getFailedChanges = (state: RootState) => getWatchlists(state).failedChanges;
