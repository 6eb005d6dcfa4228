import { createSelector } from 'reselect';
import { MOVERS_TAB } from '../../core/model/appTypes';
import type { ActiveItem } from '../../core/store/appSlice';
import { getApp, getMovers, type RootState } from '../../core/store/rootState';
import { areRecordsMissing } from '../../core/store/userRecords';
import type { UlmDataRow } from '../../data/engine/dataItems';
import { majorEquityIndices } from '../markets/marketLists';
import { getWatchlistItems } from '../watchlists/watchlistsSelectors';
import { filterDataByLatestPrice, parseMovers } from './moversData';
import { activeMovers, bottomMovers, isGainer, isLoser, topMovers } from './sortMovers';

/** How many placeholder rows a table of movers shows before it has any. */
export const MAX_ITEMS_ON_TABLE = 4;

export interface MoversViewModel {
  isLoading: boolean;
  activeItem: ActiveItem;
}

const getLatestRows = createSelector([(state: RootState) => getMovers(state).data], data =>
  filterDataByLatestPrice(data),
);

const createListSelector = (arrange: (rows: readonly UlmDataRow[]) => UlmDataRow[]) =>
  createSelector([getLatestRows], rows => arrange(rows).map(parseMovers));

/** A selector for each tab, so that only the list that somebody looks at is sorted. */
export const getMoversOfTab = {
  [MOVERS_TAB.GAINERS]: createListSelector(topMovers),
  [MOVERS_TAB.LOSERS]: createListSelector(bottomMovers),
  [MOVERS_TAB.ACTIVES]: createListSelector(activeMovers),
};

/** The rows of each tab in no order: enough to count them. */
export const getUnsortedMovers = createSelector([getLatestRows], rows => ({
  [MOVERS_TAB.GAINERS]: rows.filter(isGainer),
  [MOVERS_TAB.LOSERS]: rows.filter(isLoser),
  [MOVERS_TAB.ACTIVES]: rows,
}));

/**
 * The source of the movers: the stored one as it is called today, or as it was until the watchlists
 * are there, else the first index.
 */
const getActiveItem = (
  watchlists: readonly ActiveItem[],
  areMissing: boolean,
  stored?: ActiveItem | null,
): ActiveItem =>
  [...majorEquityIndices, ...watchlists].find(({ id }) => id === stored?.id) ??
  (areMissing && stored ? stored : majorEquityIndices[0]);

export const getMoversSource = createSelector(
  [
    getWatchlistItems,
    (state: RootState) => areRecordsMissing(state, ['watchlists']),
    (state: RootState) => getApp(state).moversActiveItem,
  ],
  getActiveItem,
);

/** Without the lists: a batch of quotes does not draw the screen around them. */
export const getViewModel = createSelector(
  [
    (state: RootState) => getMovers(state).isLoading,
    (state: RootState) => getMovers(state).source,
    getMoversSource,
  ],
  (isLoading, source, activeItem): MoversViewModel => ({
    // Rows of another source must not show under this one's name.
    isLoading: isLoading || source !== activeItem.id,
    activeItem,
  }),
);
