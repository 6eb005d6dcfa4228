import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { IconButton } from '../../../design/button/IconButton';
import { ButtonTheme } from '../../../design/button/buttonStyles';
import { useTheme } from '../../../design/hooks/useTheme';
import { Flex } from '../../../design/layout/Flex';
import { styleGenerator } from '../../../design/settings/rowStyles';
import { getRadiusByPosition } from '../../../design/tokens/derive';
import { BackgroundTheme } from '../../../design/tokens/tokens';
import { formatValue } from '../../quotes/securityFormatters';
import { DataNotificationBody, type DataNotificationBodyProps } from './DataNotificationBody';
import { DATA_ROW_HEIGHT, DataNotificationRowLoader } from './DataNotificationRowLoader';

export interface DataNotificationRowProps extends DataNotificationBodyProps {
  isLoading?: boolean;
  isFirst?: boolean;
  isLast?: boolean;
  backgroundTheme?: BackgroundTheme;
  /** Of the menu button: the row itself takes no press. */
  onPress: () => void;
}

/** As high as its placeholder, so that nothing moves when the one replaces the other. */
const row = { minHeight: DATA_ROW_HEIGHT };

export const DataNotificationRow = memo(
  ({
    isLoading = false,
    isFirst = false,
    isLast = false,
    backgroundTheme = BackgroundTheme.Backdrop,
    onPress,
    ...body
  }: DataNotificationRowProps) => {
    const { t } = useTranslation();
    const { colors } = useTheme().theme;
    const radius = getRadiusByPosition(isFirst, isLast);
    if (isLoading) return <DataNotificationRowLoader radius={radius} />;
    return (
      <Flex
        horizontal
        padding={[6, 8, 6, 16]}
        radius={radius}
        style={styleGenerator({ defaultStyle: row, backgroundTheme, colors, isPressed: false })}
        width="Fill"
      >
        <DataNotificationBody {...body} />
        <IconButton
          icon="faRegularEllipsisVertical"
          label={t('accessibility:alert_menu', { target: formatValue(body.targetValue) })}
          onPress={onPress}
          padding={10}
          size="XXXXL"
          theme={ButtonTheme.TextOnlyPlaceholder}
        />
      </Flex>
    );
  },
);
DataNotificationRow.displayName = 'DataNotificationRow';
