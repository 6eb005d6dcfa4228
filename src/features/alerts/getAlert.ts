import { createSelector } from 'reselect';
import type { AlertRecord, AlertType } from '../../core/model/alerts';
import { getAlerts } from '../../core/store/rootState';

/** The alert of a type that a security or a watchlist has; of several, the first. */
export const getAlert = (
  alerts: readonly AlertRecord[],
  entityId: string | undefined,
  type: AlertType,
) =>
  entityId ? alerts.find(alert => alert.entityId === entityId && alert.type === type) : undefined;

/** For switches: with the alert that the first press on one is creating. */
export const getSwitchedAlerts = createSelector([getAlerts], ({ alerts, creatingAlert }) =>
  creatingAlert && !creatingAlert.dataType
    ? [...alerts, { ...creatingAlert, id: '', enabled: true }]
    : alerts,
);
