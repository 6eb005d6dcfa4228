import type { AlertRecord, AlertType } from '../../core/model/alerts';

/** The alert of a type that a security or a watchlist has; of several, the first. */
export const getAlert = (
  alerts: readonly AlertRecord[],
  entityId: string | undefined,
  type: AlertType,
) =>
  entityId ? alerts.find(alert => alert.entityId === entityId && alert.type === type) : undefined;
