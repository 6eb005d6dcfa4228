import type { ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { Flex } from '../../../design/layout/Flex';
import { Rect, SkeletonLoader } from '../../../design/loaders/SkeletonLoader';
import { useWindowDimensionsPrc } from '../../../design/loaders/useWindowDimensionsPrc';
import { TextLabel } from '../../../design/text/TextLabel';
import type { ThemeColors } from '../../../design/theme/colors';

interface NotificationSettingsHeaderProps {
  label: string;
  isLoading?: boolean;
}

const HEIGHT = 30;

const getStyles = (colors: ThemeColors) => ({
  header: { minHeight: HEIGHT, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

export const NotificationSettingsHeaderLoader = () => {
  const getWidth = useWindowDimensionsPrc('width');
  return (
    <SkeletonLoader height={HEIGHT}>
      <Rect height={20} rx={7} ry={7} width={getWidth(30)} x={24} y={5} />
    </SkeletonLoader>
  );
};

/** Names the security or watchlist above the card of its alerts. */
export const NotificationSettingsHeader = ({
  label,
  isLoading = false,
}: NotificationSettingsHeaderProps) => {
  const { styles } = useTheme(getStyles);
  if (isLoading) return <NotificationSettingsHeaderLoader />;
  return (
    <Flex
      alignItems="flex-start"
      justifyContent="center"
      padding={[0, 24]}
      style={styles.header}
      width="Fill"
    >
      <TextLabel
        aria-level={2}
        fontWeight="Medium"
        numberOfLines={1}
        role="heading"
        size="L"
        textTheme="Placeholder"
      >
        {label}
      </TextLabel>
    </Flex>
  );
};
