import { getAlerts, type RootState } from '../../core/store/rootState';

/**
 * Whether the switches of a security or a watchlist ignore presses. While this phone is looked up
 * among the devices none is current, and a press would register it a second time. Until an alert is
 * created its switch is off, and a press would create its twin.
 */
export const getAreSwitchesBusy = (state: RootState) => {
  const { loading, creatingAlert, loadingCurrentDevice } = getAlerts(state);
  return loading || !!creatingAlert || loadingCurrentDevice;
};
