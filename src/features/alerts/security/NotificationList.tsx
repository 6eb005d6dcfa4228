import { useTranslation } from 'react-i18next';
import type { AlertRecord } from '../../../core/model/alerts';
import { Button } from '../../../design/button/Button';
import { ButtonTheme } from '../../../design/button/buttonStyles';
import { useTheme } from '../../../design/hooks/useTheme';
import { Flex } from '../../../design/layout/Flex';
import { styleGenerator } from '../../../design/settings/rowStyles';
import { SettingsSection } from '../../../design/settings/SettingsSection';
import { BackgroundTheme } from '../../../design/tokens/tokens';
import { DataAlertItem } from '../priceAlert/DataAlertItem';

interface NotificationListProps {
  title: string;
  dataAlerts: readonly AlertRecord[];
  hideDataType?: boolean;
  onPressAlert: (alert: AlertRecord) => void;
  onPressAdd: () => void;
  backgroundTheme?: BackgroundTheme;
}

/** The data alerts of a security, and the button that adds one. */
export const NotificationList = ({
  title,
  dataAlerts,
  hideDataType,
  onPressAlert,
  onPressAdd,
  backgroundTheme = BackgroundTheme.Backdrop,
}: NotificationListProps) => {
  const { t } = useTranslation();
  const { colors } = useTheme().theme;
  const isEmpty = dataAlerts.length === 0;
  const addButton = (
    <Button
      fullWidth={isEmpty}
      leftIcon="faRegularPlus"
      onPress={onPressAdd}
      padding={[14, 16]}
      theme={ButtonTheme.TextOnlyBrand}
    >
      {t('notifications:add_alert')}
    </Button>
  );

  if (isEmpty) {
    return (
      <SettingsSection title={title}>
        <Flex style={styleGenerator({ backgroundTheme, colors, isPressed: false })} width="Fill">
          {addButton}
        </Flex>
      </SettingsSection>
    );
  }
  return (
    <Flex width="Fill">
      <SettingsSection padding={[8, 16, 0, 16]} title={title}>
        {dataAlerts.map((alert, index) => (
          <DataAlertItem
            key={alert.id}
            alert={alert}
            backgroundTheme={backgroundTheme}
            hideDataType={hideDataType}
            isFirst={index === 0}
            isLast={index === dataAlerts.length - 1}
            onPress={onPressAlert}
          />
        ))}
      </SettingsSection>
      {addButton}
    </Flex>
  );
};
