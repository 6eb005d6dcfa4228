import { memo, useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { SectionList, type SectionListRenderItem, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AlertDataType, type AlertRecord, AlertType } from '../../../core/model/alerts';
import { EmptyState } from '../../../design/messages/EmptyState';
import { ListGap } from '../../../design/messages/ListGap';
import { ListSeparator } from '../../../design/messages/ListSeparator';
import { PullToRefresh } from '../../../design/refresh/PullToRefresh';
import { BackgroundTheme } from '../../../design/tokens/tokens';
import type { AlertEntityGroup } from '../groupAlerts';
import { getEstimateText } from '../notificationEstimate';
import { DataAlertItem } from '../priceAlert/DataAlertItem';
import { openAlertMenu } from '../priceAlert/priceAlertRoutes';
import { NotificationSettingsHeader } from './NotificationSettingsHeader';
import { CARD_INSET, NotificationSettingsItem } from './NotificationSettingsItem';

interface SwitchSettings {
  hydrating: boolean;
  onToggle: (alert: AlertRecord) => void;
  onLongPress: (alert: AlertRecord) => void;
}

interface AlertSwitchProps extends SwitchSettings {
  alert: AlertRecord;
  isFirst: boolean;
  isLast: boolean;
}

interface AlertSectionsProps extends SwitchSettings {
  groups?: readonly AlertEntityGroup[];
  refreshing: boolean;
  onRefresh: () => void;
}

const NO_GROUPS: readonly AlertEntityGroup[] = [];
const END_SPACE = 24;

const content: ViewStyle = { flexGrow: 1 };
const inset: ViewStyle = { paddingHorizontal: CARD_INSET };

const AlertSwitch = memo(
  ({ alert, hydrating, onToggle, onLongPress, ...position }: AlertSwitchProps) => {
    const { t } = useTranslation();
    return (
      <NotificationSettingsItem
        {...position}
        enabled={alert.enabled}
        isLoading={hydrating && !alert.entityName}
        label={t(`notifications:types.${alert.type}`)}
        onLongPress={() => onLongPress(alert)}
        onToggle={() => onToggle(alert)}
        secondLine={getEstimateText(alert.entityData?.tickerCount || 1)}
      />
    );
  },
);
AlertSwitch.displayName = 'AlertSwitch';

const Separator = () => <ListSeparator backgroundColor="transparent" padding={[0, CARD_INSET]} />;

const NoAlerts = () => {
  const { t } = useTranslation();
  return (
    <EmptyState
      icon="faRegularBell"
      message={t('notifications:empty_alerts.message')}
      title={t('notifications:empty_alerts.title_type')}
    />
  );
};

const EndSpace = () => <View style={{ height: END_SPACE + useSafeAreaInsets().bottom }} />;

const renderHeader = ({ section }: { section: AlertEntityGroup }) => {
  const label = section.data[0]?.entityName ?? '';
  return <NotificationSettingsHeader isLoading={!label} label={label} />;
};

/** The alerts of one tab: a card for each security or watchlist. */
export const AlertSections = memo(
  ({
    groups = NO_GROUPS,
    hydrating,
    refreshing,
    onRefresh,
    onToggle,
    onLongPress,
  }: AlertSectionsProps) => {
    const renderRow = useCallback<SectionListRenderItem<AlertRecord, AlertEntityGroup>>(
      ({ item: alert, index, section }) => {
        const row = { alert, isFirst: index === 0, isLast: index === section.data.length - 1 };
        return (
          <View style={inset}>
            {alert.type === AlertType.SECURITY_DATA ? (
              <DataAlertItem
                {...row}
                backgroundTheme={BackgroundTheme.Primary}
                hideDataType={alert.dataType === AlertDataType.PRICE}
                onPress={openAlertMenu}
              />
            ) : (
              <AlertSwitch
                {...row}
                hydrating={hydrating}
                onLongPress={onLongPress}
                onToggle={onToggle}
              />
            )}
          </View>
        );
      },
      [hydrating, onLongPress, onToggle],
    );
    return (
      <PullToRefresh isRefreshing={refreshing} onRefresh={onRefresh}>
        {refreshControl => (
          <SectionList
            ItemSeparatorComponent={Separator}
            ListEmptyComponent={NoAlerts}
            ListFooterComponent={EndSpace}
            contentContainerStyle={content}
            initialNumToRender={20}
            refreshControl={refreshControl}
            renderItem={renderRow}
            renderSectionFooter={ListGap}
            renderSectionHeader={renderHeader}
            sections={groups}
          />
        )}
      </PullToRefresh>
    );
  },
);
AlertSections.displayName = 'AlertSections';
