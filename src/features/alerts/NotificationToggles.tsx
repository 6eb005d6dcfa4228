/*
 * Draws one switch per alert type and, where the related watchlists are enabled and a getter is
 * given, a list of them below. It keeps no state: each switch reads its position through getAlert,
 * and a press only reports the type, so the position changes when the caller's records do.
 */
import { useTranslation } from 'react-i18next';
import type { AlertRecord, AlertType } from '../../core/model/alerts';
import { SettingsSection } from '../../design/settings/SettingsSection';
import { SwitchSettingsRow } from '../../design/settings/SwitchSettingsRow';
import { BackgroundTheme } from '../../design/tokens/tokens';
import { SHOW_RELATED_WATCHLIST } from '../security/securityAlertRules';
import { getEstimateText } from './notificationEstimate';
import { WatchlistNotifications } from './security/WatchlistNotifications';

export interface NotificationTogglesProps {
  title?: string;
  alertTypes: readonly AlertType[];
  /**
   * Undefined means that no alert of this type exists; its switch shows off, the same as for a
   * record that is not enabled.
   */
  getAlert: (type: AlertType) => AlertRecord | undefined;
  /** Without it no related watchlists are listed. */
  getWatchlistAlerts?: (type: AlertType) => AlertRecord[];
  /**
   * Gets the type and not a record, since a switch without an alert can be pressed too; the caller
   * has to tell creating from switching.
   */
  onToggleAlert: (type: AlertType) => void;
  onWatchlistItemPress?: () => void;
  /** How many securities the alerts cover. */
  tickerCount?: number;
  /** Presses are ignored. */
  loading?: boolean;
  backgroundTheme?: BackgroundTheme;
}

/** A switch for each type of alert that a security or a watchlist offers. */
export const NotificationToggles = ({
  title,
  alertTypes,
  getAlert,
  getWatchlistAlerts,
  onToggleAlert,
  onWatchlistItemPress,
  tickerCount = 1,
  loading = false,
  backgroundTheme = BackgroundTheme.Backdrop,
}: NotificationTogglesProps) => {
  const { t } = useTranslation();
  return (
    <>
      <SettingsSection title={title}>
        {alertTypes.map(type => (
          <SwitchSettingsRow
            key={type}
            backgroundTheme={backgroundTheme}
            label={t(`notifications:types.${type}`)}
            on={!!getAlert(type)?.enabled}
            onChange={() => {
              // A press dropped here leaves no trace, because the position comes from getAlert.
              if (!loading) onToggleAlert(type);
            }}
            secondLine={getEstimateText(tickerCount)}
          />
        ))}
      </SettingsSection>
      {SHOW_RELATED_WATCHLIST && getWatchlistAlerts && (
        <WatchlistNotifications
          alertTypes={alertTypes}
          backgroundTheme={backgroundTheme}
          getWatchlistAlerts={getWatchlistAlerts}
          onItemPress={onWatchlistItemPress}
        />
      )}
    </>
  );
};
