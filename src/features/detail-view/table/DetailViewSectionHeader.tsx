import { memo } from 'react';
import type { ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { Icon } from '../../../design/icon/Icon';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import type { ThemeColors } from '../../../design/theme/colors';
import { DETAIL_VIEW_CELL_PADDING } from '../cells/cellSizes';
import type { DetailViewSection } from './shapeSections';
import { SECTION_HEADER_HEIGHT } from './tableLayout';

interface DetailViewSectionHeaderProps extends Omit<DetailViewSection, 'columns'> {
  onToggle: (sectionId: string, collapsed: boolean) => void;
}

const getStyles = (colors: ThemeColors) => ({
  // With a ground: the rows pass under it while it is pinned.
  container: {
    height: SECTION_HEADER_HEIGHT,
    gap: 6,
    paddingHorizontal: DETAIL_VIEW_CELL_PADDING,
    borderBottomWidth: 1,
    borderBottomColor: colors['chart-table-gridlines'],
    backgroundColor: colors['primary-background'],
  } satisfies ViewStyle,
});

export const DetailViewSectionHeader = memo(
  ({ id, title, isCollapsed, onToggle }: DetailViewSectionHeaderProps) => {
    const { styles } = useTheme(getStyles);
    return (
      <Flex
        aria-expanded={!isCollapsed}
        aria-label={title}
        horizontal
        onPress={() => onToggle(id, !isCollapsed)}
        style={styles.container}
        testID={`section-header-${id}`}
        width="Fill"
      >
        <Icon
          icon={isCollapsed ? 'faRegularChevronDown' : 'faRegularChevronUp'}
          size="M"
          textTheme="Placeholder"
        />
        <Flex alignItems="flex-start" flex={1}>
          <TextLabel fontWeight="Medium" numberOfLines={1} size="S" textTheme="Placeholder">
            {title}
          </TextLabel>
        </Flex>
      </Flex>
    );
  },
);
DetailViewSectionHeader.displayName = 'DetailViewSectionHeader';
