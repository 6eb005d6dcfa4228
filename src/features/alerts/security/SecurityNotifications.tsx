import { useTranslation } from 'react-i18next';
import { ScrollView, View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { AlertDataType, AlertType } from '../../../core/model/alerts';
import type { Category } from '../../../core/model/category';
import {
  getAlerts,
  getSecurityAnalysis,
  getWatchlists,
  type RootState,
} from '../../../core/store/rootState';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { useScreenHeader } from '../../../design/header/ScreenHeader';
import { useMount } from '../../../design/hooks/useMount';
import { useTheme } from '../../../design/hooks/useTheme';
import { PullToRefresh } from '../../../design/refresh/PullToRefresh';
import { UIBlankSpace } from '../../../design/slideUp/UIBlankSpace';
import type { ThemeColors } from '../../../design/theme/colors';
import { BackgroundTheme } from '../../../design/tokens/tokens';
import { createQuoteRowSelector } from '../../security/createQuoteRowSelector';
import { securityCanHavePriceAlerts } from '../../security/securityAlertRules';
import { alertsActionCreators } from '../alertsSlice';
import { getAlert, getSwitchedAlerts } from '../getAlert';
import { getAreSwitchesBusy } from '../getAreSwitchesBusy';
import { NotificationToggles } from '../NotificationToggles';
import { openAlertEditor, openAlertMenu } from '../priceAlert/priceAlertRoutes';
import { useAlertChanges } from '../useAlertChanges';
import { getWatchlistAlerts } from './getWatchlistAlerts';
import { NotificationList } from './NotificationList';

export const SECURITY_ALERT_TYPES = [AlertType.SECURITY_PRESS_RELEASES];

/**
 * One for each screen, which keeps to the first security that it sees: a link can open another one
 * above it. Nothing in here changes with a quote.
 */
const createGetViewModel = () => {
  let selectOwnRow: ReturnType<typeof createQuoteRowSelector> | undefined;
  return (state: RootState) => {
    const shown = getSecurityAnalysis(state).quoteboxData.at(0);
    if (shown) selectOwnRow ??= createQuoteRowSelector(shown.id);
    const security = selectOwnRow?.(state);
    const ticker = security?.[CommonDataKey.TICKER];
    return {
      entityId: ticker?.tickerULX,
      ticker: String(ticker?.value ?? ''),
      canHavePriceAlerts: securityCanHavePriceAlerts(
        security?.[CommonDataKey.CATEGORY]?.value as Category | undefined,
        !!security?.[CommonDataKey.LAST_UPDATED]?.isLive,
      ),
      alerts: getSwitchedAlerts(state),
      watchlistsStructureWithULX: getWatchlists(state).watchlistsStructureWithULX,
      loading: getAreSwitchesBusy(state),
      refreshing: getAlerts(state).refreshingAlerts,
    };
  };
};

interface SecurityNotificationsProps extends ReturnType<ReturnType<typeof createGetViewModel>> {
  loadAlerts: () => void;
  refreshAlerts: () => void;
}

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

/** The alerts of the security whose page lies below. */
export const SecurityNotificationsComponent = ({
  entityId,
  ticker,
  canHavePriceAlerts,
  alerts,
  watchlistsStructureWithULX,
  loading,
  refreshing,
  loadAlerts,
  refreshAlerts,
}: SecurityNotificationsProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const { toggleAlertType } = useAlertChanges();

  const title = t('notifications:header_title_security', { ticker }).trim();
  useScreenHeader({ theme: BackgroundTheme.Backdrop, title }, [title]);
  useMount(loadAlerts);

  const priceAlerts = alerts.filter(
    alert =>
      alert.entityId === entityId &&
      alert.type === AlertType.SECURITY_DATA &&
      alert.dataType === AlertDataType.PRICE,
  );

  return (
    <View style={styles.screen}>
      <PullToRefresh isRefreshing={refreshing} onRefresh={refreshAlerts}>
        {refreshControl => (
          <ScrollView refreshControl={refreshControl}>
            <NotificationToggles
              alertTypes={SECURITY_ALERT_TYPES}
              backgroundTheme={BackgroundTheme.Primary}
              getAlert={type => getAlert(alerts, entityId, type)}
              getWatchlistAlerts={type =>
                getWatchlistAlerts(watchlistsStructureWithULX, alerts, type)
              }
              loading={loading}
              onToggleAlert={type => toggleAlertType(entityId, type)}
              title={t('notifications:news_and_press_releases')}
            />
            {canHavePriceAlerts && !!entityId && (
              <NotificationList
                backgroundTheme={BackgroundTheme.Primary}
                dataAlerts={priceAlerts}
                hideDataType
                onPressAdd={() => openAlertEditor({ ULX: entityId })}
                onPressAlert={openAlertMenu}
                title={t('notifications:price_alerts')}
              />
            )}
            <UIBlankSpace />
          </ScrollView>
        )}
      </PullToRefresh>
    </View>
  );
};

export const SecurityNotifications = connect(createGetViewModel, {
  loadAlerts: alertsActionCreators.getAlertsRequest,
  refreshAlerts: alertsActionCreators.getAlertsRefreshRequest,
})(SecurityNotificationsComponent);
