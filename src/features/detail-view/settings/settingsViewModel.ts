import { createSelector } from 'reselect';
import { getCurrentWatchlistId, getWatchlistColumnsConfig } from '../columnsConfigSelectors';

/** Of the settings screen and its sheet. No currency while the watchlist has no configuration. */
export const getViewModel = createSelector(
  [getCurrentWatchlistId, getWatchlistColumnsConfig],
  (currentWatchlistId, config) => ({
    currentWatchlistId,
    currency: config?.currency,
    currencyDenomination: config?.currencyDenomination,
  }),
);

export type SettingsViewModel = ReturnType<typeof getViewModel>;
