import { useTranslation } from 'react-i18next';
import { useWindowDimensions } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { Flex } from '../../../design/layout/Flex';
import { longPressProps } from '../../../design/layout/longPressProps';
import { Rect, SkeletonLoader } from '../../../design/loaders/SkeletonLoader';
import { SwitchSettingsRow } from '../../../design/settings/SwitchSettingsRow';
import { getRadiusByPosition } from '../../../design/tokens/derive';
import type { FlexCorners } from '../../../design/tokens/tokens';

interface NotificationSettingsItemProps {
  isLoading?: boolean;
  label: string;
  subLabel?: string;
  secondLine?: string;
  isFirst?: boolean;
  isLast?: boolean;
  enabled?: boolean;
  onToggle: () => void;
  onLongPress: () => void;
}

/** Between a card and the window's edge. */
export const CARD_INSET = 16;

const bar = { height: 15, rx: 6, ry: 6, x: 16 };

export const NotificationSettingsItemLoader = ({ radius }: { radius?: FlexCorners }) => {
  const { colors } = useTheme().theme;
  const { width: windowWidth } = useWindowDimensions();
  const width = windowWidth - 2 * CARD_INSET;
  return (
    <SkeletonLoader
      backgroundColor={colors['primary-background']}
      height={60}
      radius={radius}
      width={width}
    >
      <Rect {...bar} width={0.5 * windowWidth} y={12} />
      <Rect {...bar} width={0.3 * windowWidth} y={36} />
      <Rect height={24} rx={12} ry={12} width={40} x={width - 61} y={14} />
    </SkeletonLoader>
  );
};

/** The switch of a news or press-release alert. */
export const NotificationSettingsItem = ({
  isLoading = false,
  isFirst = false,
  isLast = false,
  enabled = false,
  onToggle,
  onLongPress,
  ...texts
}: NotificationSettingsItemProps) => {
  const { t } = useTranslation();
  const radius = getRadiusByPosition(isFirst, isLast);
  if (isLoading) return <NotificationSettingsItemLoader radius={radius} />;
  return (
    <Flex radius={radius} width="Fill">
      <SwitchSettingsRow
        {...texts}
        {...longPressProps(t('common:delete'), onLongPress)}
        on={enabled}
        onPress={onToggle}
      />
    </Flex>
  );
};
