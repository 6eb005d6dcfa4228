import { getAlerts, type RootState } from '../../core/app/rootState';

/**
 * Whether the switches of a security or a watchlist ignore presses. While this phone is looked up
 * among the devices none is current, and a press would register it a second time.
 */
export const getAreSwitchesBusy = (state: RootState) => {
  const { loading, loadingCurrentDevice } = getAlerts(state);
  return loading || loadingCurrentDevice;
};
