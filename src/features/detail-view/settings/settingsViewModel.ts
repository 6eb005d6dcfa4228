import { createSelector } from 'reselect';
import { getWatchlists, type RootState } from '../../../core/app/rootState';
import { getCurrentColumnsConfig } from '../getCurrentColumnsConfig';

/** Of the settings screen and its sheet. No currency while the watchlist has no configuration. */
export const getViewModel = createSelector(
  [(state: RootState) => getWatchlists(state).currentWatchlist?.id, getCurrentColumnsConfig],
  (currentWatchlistId, config) => ({
    currentWatchlistId,
    currency: config?.currency,
    currencyDenomination: config?.currencyDenomination,
  }),
);

export type SettingsViewModel = ReturnType<typeof getViewModel>;
