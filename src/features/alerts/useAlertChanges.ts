import { useMemo } from 'react';
import { useStore } from 'react-redux';
import type { AlertRecord, AlertType, AlertUpdate, NewAlert } from '../../core/model/alerts';
import { getAlerts, type RootState } from '../../core/store/rootState';
import { type AlertsAction, alertsActionCreators } from './alertsSlice';
import { getAlert } from './getAlert';

const { createAlertRequest, registerCurrentDeviceRequest, toggleAlertRequest, updateAlertRequest } =
  alertsActionCreators;

/**
 * How every screen creates, edits and switches alerts. The functions stay the same, and go by what
 * the store holds at the press.
 */
export const useAlertChanges = () => {
  const store = useStore<RootState>();
  return useMemo(() => {
    const getSlice = () => getAlerts(store.getState());
    const getStored = (id: string) => getSlice().alerts.find(alert => alert.id === id);

    /** Who turns to a new or stopped alert wants to hear of it: this phone is registered first. */
    const send = (request: AlertsAction, alert?: AlertRecord) => {
      const isRegistered = getSlice().devices.some(device => device.current);
      if (!isRegistered && !alert?.enabled) store.dispatch(registerCurrentDeviceRequest());
      store.dispatch(request);
    };

    const createAlert = (alert: NewAlert) => send(createAlertRequest(alert));

    const updateAlert = (changes: AlertUpdate) =>
      send(updateAlertRequest(changes), getStored(changes.id));

    const toggleAlert = ({ id }: Pick<AlertRecord, 'id'>) => {
      const alert = getStored(id);
      if (alert) send(toggleAlertRequest(alert), alert);
    };

    /** The switch of a type of alert. Its first press creates the alert. */
    const toggleAlertType = (entityId: string | undefined, type: AlertType) => {
      if (!entityId) return;
      const alert = getAlert(getSlice().alerts, entityId, type);
      if (alert) toggleAlert(alert);
      else createAlert({ type, entityId });
    };

    return { createAlert, updateAlert, toggleAlert, toggleAlertType };
  }, [store]);
};
