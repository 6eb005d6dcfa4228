import type { Watchlist, WatchlistStructureItem } from '../../services/watchlists';
import { getCustomWatchlistTickerGroup } from '../watchlists/getCustomWatchlistTickerGroup';
import {
  getInitialSectionCollapsedState,
  type SectionCollapsedState,
} from '../watchlists/sectionCollapsedState';
import { INITIAL_WATCHLIST_COLUMNS_CONFIG } from './catalogue/columnCatalogue';
import { ValueUnitCurrencyFactorType } from './catalogue/ValueUnitCurrencyFactorType';
import type { WatchlistColumnsConfig } from './watchlistsColumnsConfigSlice';

export const getInitialDetailViewConfig = (
  watchlistId: string,
  sectionsCollapsedState: readonly SectionCollapsedState[],
): WatchlistColumnsConfig => ({
  watchlistId,
  sorted: null,
  currency: 'USD',
  columns: INITIAL_WATCHLIST_COLUMNS_CONFIG,
  sectionsCollapsedState,
  currencyDenomination: ValueUnitCurrencyFactorType.MILLIONS,
});

/** One configuration for each watchlist, in their order: the one it has, or the initial one. */
export const updateWatchlistsColumnsConfig = (
  structure: readonly Pick<WatchlistStructureItem, 'id'>[],
  configs: readonly WatchlistColumnsConfig[],
  currentWatchlist: Watchlist | undefined,
): WatchlistColumnsConfig[] => {
  const sections = getCustomWatchlistTickerGroup(currentWatchlist?.groups)?.sections;
  const expanded = getInitialSectionCollapsedState(sections);
  return structure.map(
    ({ id }) =>
      configs.find(({ watchlistId }) => watchlistId === id) ??
      getInitialDetailViewConfig(id, expanded),
  );
};
