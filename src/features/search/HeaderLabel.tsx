import { useTranslation } from 'react-i18next';
import type { ViewStyle } from 'react-native';
import { useTheme } from '../../design/hooks/useTheme';
import { Icon } from '../../design/icon/Icon';
import { Flex } from '../../design/layout/Flex';
import { TextLabel } from '../../design/text/TextLabel';
import type { ThemeColors } from '../../design/theme/colors';
import { HeaderLabelLoader } from './SearchRowLoader';

export interface HeaderLabelProps {
  label: string;
  isLoading: boolean;
  /** Shows the filter button. */
  onFilterPress?: () => void;
  isFiltered?: boolean;
}

const touchArea = { top: 12, bottom: 12, left: 12, right: 12 };

const getStyles = (colors: ThemeColors) => ({
  row: { backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

/** The title of a section of search rows. */
export const HeaderLabel = ({
  label,
  isLoading,
  onFilterPress,
  isFiltered = false,
}: HeaderLabelProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const filterLabel = t('search:apply_filter');
  return (
    <Flex
      horizontal
      justifyContent="space-between"
      padding={[12, 16, 8, 16]}
      style={styles.row}
      width="Fill"
    >
      {isLoading ? (
        <HeaderLabelLoader />
      ) : (
        <TextLabel fontWeight="Medium" role="heading" size="L" textTheme="Placeholder">
          {label}
        </TextLabel>
      )}
      {onFilterPress && (
        <Flex
          aria-label={
            isFiltered ? t('accessibility:with_filter', { label: filterLabel }) : filterLabel
          }
          hitSlop={touchArea}
          onPress={onFilterPress}
        >
          <Icon
            icon={isFiltered ? 'faRegularSlidersBadge' : 'faRegularSliders'}
            size="XXXL"
            textTheme="Primary"
          />
        </Flex>
      )}
    </Flex>
  );
};
