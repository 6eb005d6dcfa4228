import { createSelector } from 'reselect';
import { getWatchlists, type RootState } from '../../core/store/rootState';
import { applyTickerChange } from './tickerChanges';

export const getCurrentWatchlist = (state: RootState) => getWatchlists(state).currentWatchlist;

/** The current watchlist with its tickers as the next request will find them when its turn comes. */
export const getExpectedWatchlist = createSelector(
  [getCurrentWatchlist, (state: RootState) => getWatchlists(state).unsavedEdits.tickerChanges],
  (current, waiting) =>
    current &&
    waiting
      .filter(({ id }) => id === current.id)
      .reduce((watchlist, { change }) => applyTickerChange(watchlist, change), current),
);

/** Whether changes of tickers or sections have been asked for and not yet answered. */
export const getHasWaitingChanges = (state: RootState) => getWatchlists(state).waitingChanges > 0;

/** Grows by one with each such change that fails or is refused: compare with an earlier reading. */
export const getFailedChanges = (state: RootState) => getWatchlists(state).failedChanges;
