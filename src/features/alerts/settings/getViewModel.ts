import { createSelector } from 'reselect';
import { Platform } from '../../../core/model/alerts';
import { hasLoadFailed } from '../../../core/store/failedLoads';
import { getAlerts, getUserProfile, type RootState } from '../../../core/store/rootState';
import { groupAlerts } from '../groupAlerts';

/** An alert that the hydration has left without a name watches what could not be found. */
const getTabGroups = createSelector(
  [(state: RootState) => getAlerts(state).alerts, state => getAlerts(state).hydratingAlerts],
  (alerts, hydrating) => groupAlerts(hydrating ? alerts : alerts.filter(alert => alert.entityName)),
);

export const getViewModel = createSelector(
  [getAlerts, getUserProfile, getTabGroups, hasLoadFailed('alerts')],
  (slice, profile, tabGroups, hasFailed) => ({
    tabGroups,
    emailDevice: slice.devices.find(({ platform }) => platform === Platform.email),
    isAddingEmail: slice.creatingDevice,
    email: profile?.email ?? '',
    // What the start has brought stays.
    loading: (slice.loadingDevices || slice.loadingAlerts) && !hasFailed,
    refreshing: slice.refreshingAlertUser || slice.refreshingDevices || slice.refreshingAlerts,
    hydrating: slice.hydratingAlerts,
    saving: slice.loading || slice.creatingDevice,
  }),
);
