import { useTranslation } from 'react-i18next';
import type { AlertRecord, AlertType } from '../../../core/model/alerts';
import { navigate } from '../../../core/navigation/navigator';
import { WatchlistsStackRoutes } from '../../../core/navigation/routes';
import { LinkRow } from '../../../design/settings/LinkRow';
import { SettingsSection } from '../../../design/settings/SettingsSection';
import { BackgroundTheme } from '../../../design/tokens/tokens';

interface WatchlistNotificationsProps {
  alertTypes: readonly AlertType[];
  getWatchlistAlerts: (type: AlertType) => AlertRecord[];
  /** Closes the sheet that holds the list. */
  onItemPress?: () => void;
  backgroundTheme?: BackgroundTheme;
}

/** What a sheet gets to begin its closing, in milliseconds. */
const CLOSING_TIME = 150;

/** The watchlists whose alerts tell of a security already, each a link to that watchlist. */
export const WatchlistNotifications = ({
  alertTypes,
  getWatchlistAlerts,
  onItemPress,
  backgroundTheme = BackgroundTheme.Backdrop,
}: WatchlistNotificationsProps) => {
  const { t } = useTranslation();
  const items = alertTypes.flatMap(type => getWatchlistAlerts(type)).filter(item => item.enabled);
  if (items.length === 0) return null;

  const open = (watchlistId: string) => {
    const show = () => navigate(WatchlistsStackRoutes.Watchlists, { watchlistId });
    onItemPress?.();
    if (onItemPress) setTimeout(show, CLOSING_TIME);
    else show();
  };

  return (
    <SettingsSection title={t('notifications:also_getting_notifications')}>
      {items.map(({ id, type, entityId, entityName }) => {
        const typeText = t(`notifications:types.${type}`);
        return (
          <LinkRow
            key={id}
            backgroundTheme={backgroundTheme}
            label={entityName || typeText}
            onPress={() => open(entityId)}
            secondLine={entityName ? typeText : undefined}
          />
        );
      })}
    </SettingsSection>
  );
};
