import { memo } from 'react';
import type { ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import type { ThemeColors } from '../../../design/theme/colors';
import { getIsUlmDataSourceItem, type UlmDataSourceEntry } from '../catalogue/dataSourceItems';
import { ColumnFilterListItemRightSide, type IconConfig } from './ColumnFilterListItemRightSide';
import { getNewColumn, getPeriodGroup } from './pickerEntries';

interface ColumnFilterListItemProps {
  columnMetaData: UlmDataSourceEntry;
  isSelected: boolean;
  /** The chosen periods of a period group. */
  selectedSubItemLabel?: string;
  onPress: (entry: UlmDataSourceEntry) => void;
}

export const getIconConfig = (entry: UlmDataSourceEntry, isSelected: boolean): IconConfig => {
  if (getPeriodGroup(entry))
    return { iconName: 'faSolidChevronRight', iconTextTheme: 'Placeholder' };
  return isSelected
    ? { iconName: 'faSolidCircleCheck', iconTextTheme: 'PrimaryColor' }
    : { iconName: 'faRegularCirclePlus', iconTextTheme: 'Placeholder' };
};

const getStyles = (colors: ThemeColors) => ({
  row: {
    borderBottomWidth: 1,
    borderBottomColor: colors['primary-background-hover'],
  } satisfies ViewStyle,
  labels: { columnGap: 8 } satisfies ViewStyle,
});

/** A row of the column picker: a column to tick, or a period group to open. */
export const ColumnFilterListItem = memo(
  ({
    columnMetaData: entry,
    isSelected,
    selectedSubItemLabel,
    onPress,
  }: ColumnFilterListItemProps) => {
    const { styles } = useTheme(getStyles);
    const isPeriodGroup = !!getPeriodGroup(entry);
    const isItem = getIsUlmDataSourceItem(entry);
    const { periodLabel } = getNewColumn(entry);
    return (
      <Flex
        aria-checked={isPeriodGroup ? undefined : isSelected}
        horizontal
        onPress={() => onPress(entry)}
        padding={16}
        role={isPeriodGroup ? 'button' : 'checkbox'}
        style={styles.row}
        width="Fill"
      >
        <Flex flex={1} horizontal style={styles.labels} wrap>
          <TextLabel fontWeight="Medium" size="XL">
            {isItem ? entry.label : periodLabel}
          </TextLabel>
          {isItem && !isPeriodGroup && !!periodLabel && (
            <TextLabel size="XL" textTheme="Placeholder">
              {periodLabel}
            </TextLabel>
          )}
        </Flex>
        <ColumnFilterListItemRightSide
          {...getIconConfig(entry, isSelected)}
          selectedSubItemsLabels={selectedSubItemLabel}
          showSubGroupLabels={isPeriodGroup && !!selectedSubItemLabel}
        />
      </Flex>
    );
  },
);
ColumnFilterListItem.displayName = 'ColumnFilterListItem';
