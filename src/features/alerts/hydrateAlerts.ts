import { isRecord } from '../../core/checks';
import { type AlertRecord, AlertType } from '../../core/model/alerts';
import { CommonMetaKeysEnum } from '../../data/keys/CommonMetaKeysEnum';
import { AlertsService, DataService, UDMService } from '../../services';
import { parseErrorStatusCode } from '../../services/errors';

/*
 * The service knows only the id of what an alert watches. Hydration looks up the name, and deletes
 * the alerts of what has ceased to exist. A deletion is silent and for good, so it takes a clear
 * word of the service: an answer that is merely incomplete deletes nothing.
 */

const { TICKER, COMPANY_NAME, CURRENCY_CODE } = CommonMetaKeysEnum;
const NOT_FOUND = 404;

const isWatchlistAlert = ({ type }: AlertRecord) =>
  type === AlertType.WATCHLIST_NEWS ||
  type === AlertType.WATCHLIST_PRESS_RELEASES ||
  type === AlertType.WATCHLIST_DATA;

const isSecurityAlert = ({ type }: AlertRecord) =>
  type === AlertType.SECURITY_NEWS ||
  type === AlertType.SECURITY_PRESS_RELEASES ||
  type === AlertType.SECURITY_DATA;

const asText = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** The alert stays in the list, without a name, until the next load. */
const discard = (alert: AlertRecord, signal?: AbortSignal): AlertRecord => {
  if (!signal?.aborted) void AlertsService.deleteAlert(alert.id).catch(() => undefined);
  return { ...alert, entityName: undefined, entityData: undefined };
};

const hydrateWatchlistAlerts = (alerts: AlertRecord[], signal?: AbortSignal) =>
  Promise.all(
    alerts.map(async (alert): Promise<AlertRecord> => {
      try {
        const watchlist = await UDMService.getWatchListById(alert.entityId);
        if (!watchlist) return discard(alert, signal);
        const tickerCount = watchlist.groups.reduce(
          (sum, group) => sum + group.ULXsOrder.length,
          0,
        );
        return { ...alert, entityName: watchlist.title, entityData: { tickerCount } };
      } catch (error) {
        return parseErrorStatusCode(error) === NOT_FOUND ? discard(alert, signal) : alert;
      }
    }),
  );

const hydrateSecurityAlerts = async (alerts: AlertRecord[], signal?: AbortSignal) => {
  if (!alerts.length) return alerts;
  const { data } = await DataService.getTickersData(
    alerts.map(({ entityId }) => entityId),
    [TICKER, COMPANY_NAME, CURRENCY_CODE],
  );
  const records = data?.ULX ?? {};
  if (!Object.values(records).some(isRecord)) return alerts;
  return alerts.map((alert): AlertRecord => {
    const record = records[alert.entityId];
    if (!record) return discard(alert, signal);
    return {
      ...alert,
      entityName: asText(record[TICKER]),
      entityData: { name: asText(record[COMPANY_NAME]), currency: asText(record[CURRENCY_CODE]) },
    };
  });
};

/** Once `signal` is aborted no further call goes out: it could bear the next user's token. */
export const hydrateAlerts = async (alerts: AlertRecord[], signal?: AbortSignal) =>
  (
    await Promise.all([
      hydrateWatchlistAlerts(alerts.filter(isWatchlistAlert), signal),
      hydrateSecurityAlerts(alerts.filter(isSecurityAlert), signal),
    ])
  ).flat();

/**
 * Puts the names onto the alerts as they are now, those of watchlists first. The user may have
 * switched or deleted one while the names were on their way.
 */
export const withHydration = (alerts: AlertRecord[], hydrated: AlertRecord[]) => {
  const byId = new Map(hydrated.map(alert => [alert.id, alert]));
  return [
    ...alerts.filter(isWatchlistAlert),
    ...alerts.filter(alert => !isWatchlistAlert(alert)),
  ].map(alert => {
    const found = byId.get(alert.id);
    return found ? { ...alert, entityName: found.entityName, entityData: found.entityData } : alert;
  });
};
