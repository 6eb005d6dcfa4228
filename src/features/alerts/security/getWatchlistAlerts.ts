import { type AlertRecord, type AlertType, EquivalentAlertType } from '../../../core/model/alerts';
import type { MarkedWatchlist } from '../../watchlists/watchlistsSlice';

/** The alerts with which the watchlists that hold a security cover a type of alert of its own. */
export const getWatchlistAlerts = (
  watchlistsStructureWithULX: readonly MarkedWatchlist[],
  alerts: readonly AlertRecord[],
  securityType: AlertType,
) => {
  const ids = watchlistsStructureWithULX.filter(list => list.isULXIncluded).map(({ id }) => id);
  return alerts.filter(
    ({ entityId, type }) => ids.includes(entityId) && type === EquivalentAlertType[securityType],
  );
};
