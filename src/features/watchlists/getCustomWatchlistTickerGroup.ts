import { TableGroupType } from '../../core/model/dataModel';
import type { TableGroup } from '../../services/watchlists';

/** The key of the group that holds a watchlist's own sections and tickers. */
export const GROUP_CUSTOM_TICKERS_LIST_KEY = 'custom';

export const getCustomWatchlistTickerGroup = (
  groups: readonly TableGroup[] = [],
): TableGroup | undefined =>
  groups.find(
    ({ key, type }) =>
      key === GROUP_CUSTOM_TICKERS_LIST_KEY && type === TableGroupType.TICKERS_LIST,
  );
