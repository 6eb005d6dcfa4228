/*
 * Feeds the notification sheet from the store and turns its presses into alert changes. The
 * selector supplies what the switches show, while a press goes through `toggleAlertType`, which
 * looks the alert up in the store again.
 */
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import { goToScreen } from '../../../core/navigation/navigator';
import { WatchlistsStackRoutes } from '../../../core/navigation/routes';
import { getCurrentWatchlist } from '../../watchlists/watchlistsSelectors';
import { getAlert, getSwitchedAlerts } from '../getAlert';
import { getAreSwitchesBusy } from '../getAreSwitchesBusy';
import { useAlertChanges } from '../useAlertChanges';
import { WatchlistNotifications as WatchlistNotificationsView } from './WatchlistNotificationsView';

/**
 * The result object stays the same while all three inputs do, so `connect` does not render again
 * for unrelated store changes.
 */
const getViewModel = createSelector(
  [getCurrentWatchlist, getSwitchedAlerts, getAreSwitchesBusy],
  (currentWatchlist, alerts, loading) => ({ currentWatchlist, alerts, loading }),
);

/** The sheet of the watchlist's settings lies below, and closes too. */
const closeSheets = goToScreen(WatchlistsStackRoutes.Watchlists);

/** The alerts of the watchlist that is shown. */
export const WatchlistNotificationsComponent = ({
  currentWatchlist,
  alerts,
  loading,
}: ReturnType<typeof getViewModel>) => {
  // Without a current watchlist the id is undefined, and `toggleAlertType` returns without
  // dispatching.
  const { toggleAlertType } = useAlertChanges();
  return (
    <WatchlistNotificationsView
      getAlert={type => getAlert(alerts, currentWatchlist?.id, type)}
      loading={loading}
      onDone={closeSheets}
      onToggleAlert={type => toggleAlertType(currentWatchlist?.id, type)}
      tickerCount={currentWatchlist?.ULXs.length ?? 0}
    />
  );
};

export const WatchlistNotifications = connect(getViewModel)(WatchlistNotificationsComponent);
