import { createSelector } from 'reselect';
import type { ActiveItem } from '../../core/app/appSlice';
import { getApp, getMovers, getWatchlists, type RootState } from '../../core/app/rootState';
import { MOVERS_TAB } from '../../core/appTypes';
import { activeMovers, bottomMovers, topMovers } from '../../core/movers';
import type { UlmDataRow } from '../../data/engine/dataItems';
import { mapWatchlistsStructure } from '../watchlists/mapWatchlistsStructure';
import { getActiveItem } from './getActiveItem';
import { filterDataByLatestPrice } from './moversData';

/** How many placeholder rows a table of movers shows before it has any. */
export const MAX_ITEMS_ON_TABLE = 4;

export type MoversByTab = Readonly<Record<MOVERS_TAB, UlmDataRow[]>>;

export interface MoversViewModel {
  isLoading: boolean;
  movers: MoversByTab;
  activeItem: ActiveItem;
}

/** Sorted once for each batch of quotes, not for each toast. */
const getMoversByTab = createSelector(
  [(state: RootState) => getMovers(state).data],
  (data): MoversByTab => {
    const rows = filterDataByLatestPrice(data);
    return {
      [MOVERS_TAB.GAINERS]: topMovers(rows),
      [MOVERS_TAB.LOSERS]: bottomMovers(rows),
      [MOVERS_TAB.ACTIVES]: activeMovers(rows),
    };
  },
);

export const getWatchlistItems = createSelector(
  [(state: RootState) => getWatchlists(state).watchlistsStructure],
  mapWatchlistsStructure,
);

export const getMoversSource = createSelector(
  [getWatchlistItems, (state: RootState) => getApp(state).moversActiveItem],
  getActiveItem,
);

export const getViewModel = createSelector(
  [(state: RootState) => getMovers(state).isLoading, getMoversByTab, getMoversSource],
  (isLoading, movers, activeItem): MoversViewModel => ({ isLoading, movers, activeItem }),
);
