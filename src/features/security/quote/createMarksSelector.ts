import type { ULX } from '../../../core/model/types';
import { getAlerts, getWatchlists, type RootState } from '../../../core/store/rootState';
import { SHOW_RELATED_WATCHLIST } from '../securityAlertRules';

/**
 * Whether star and bell are filled, for one page. The star stays as it is while the store holds the
 * membership of another security, or none.
 */
export const createMarksSelector = (ULX: ULX) => {
  let watchlistIds: string[] = [];
  return (state: RootState) => {
    const { markedULX, watchlistsStructureWithULX: marks } = getWatchlists(state);
    if (markedULX === ULX && marks.length > 0) {
      watchlistIds = marks.filter(({ isULXIncluded }) => isULXIncluded).map(({ id }) => id);
    }
    const entityIds = SHOW_RELATED_WATCHLIST ? [ULX, ...watchlistIds] : [ULX];
    return {
      isInWatchlist: watchlistIds.length > 0,
      hasAlertsEnabled: getAlerts(state).alerts.some(
        ({ enabled, entityId }) => enabled && entityIds.includes(entityId),
      ),
    };
  };
};
