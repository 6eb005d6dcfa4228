/*
 * Lays out a slide-up sheet with a header, and a scrolling list of alert switches below it. The
 * caller supplies the alerts and the handlers, and this view adds the alert types.
 */
import { useTranslation } from 'react-i18next';
import { ScrollView } from 'react-native';
import { AlertType } from '../../../core/model/alerts';
import { SlideUp } from '../../../design/slideUp/SlideUp';
import { SlideUpHeader } from '../../../design/slideUp/SlideUpHeader';
import { NotificationToggles, type NotificationTogglesProps } from '../NotificationToggles';

export const WATCHLIST_ALERT_TYPES = [AlertType.WATCHLIST_PRESS_RELEASES];

interface WatchlistNotificationsViewProps extends Pick<
  NotificationTogglesProps,
  'getAlert' | 'onToggleAlert' | 'tickerCount' | 'loading'
> {
  /**
   * Called from three places: a press on the backdrop, the header's button and a watchlist item.
   * It must therefore suit leaving the sheet by each of them.
   */
  onDone: () => void;
}

/** The bare sheet, which knows no store. */
export const WatchlistNotifications = ({ onDone, ...toggles }: WatchlistNotificationsViewProps) => {
  const { t } = useTranslation();
  return (
    <SlideUp onBackdropPress={onDone}>
      <SlideUpHeader
        buttonLabel={t('common:done')}
        onPressHeaderButton={onDone}
        title={t('watchlists:notifications')}
      />
      <ScrollView alwaysBounceVertical={false}>
        <NotificationToggles
          {...toggles}
          alertTypes={WATCHLIST_ALERT_TYPES}
          onWatchlistItemPress={onDone}
        />
      </ScrollView>
    </SlideUp>
  );
};
