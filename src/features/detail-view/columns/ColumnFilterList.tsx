import { useTranslation } from 'react-i18next';
import { FlatList } from 'react-native';
import { EmptyState } from '../../../design/messages/EmptyState';
import { UIBlankSpace } from '../../../design/slideUp/UIBlankSpace';
import type { ColumnGroup } from '../catalogue/columnGroups';
import {
  getUlmDataSourceItemSelectedSubItemsLabels,
  type UlmDataSourceEntry,
  type UlmDataSourceItem,
  type UlmDataSourceSubItem,
} from '../catalogue/dataSourceItems';
import { getListData } from '../catalogue/getListData';
import { ColumnFilterListItem } from './ColumnFilterListItem';

interface ColumnFilterListProps {
  group: ColumnGroup;
  periodGroup?: UlmDataSourceItem;
  searchString: string;
  columns: readonly UlmDataSourceSubItem[];
  onPress: (entry: UlmDataSourceEntry) => void;
}

// Else a long list squeezes the tabs above it.
const list = { flex: 1 };

const getKey = ({ key }: UlmDataSourceEntry) => key;

export const ColumnFilterList = ({
  group,
  periodGroup,
  searchString,
  columns,
  onPress,
}: ColumnFilterListProps) => {
  const { t } = useTranslation();
  const entries = getListData(group, periodGroup, searchString);
  if (entries.length === 0) {
    return (
      <EmptyState
        icon="faSolidMagnifyingGlass"
        title={t('search:empty_message', { value: searchString })}
      />
    );
  }
  return (
    <FlatList
      // Other entries begin at the top.
      key={periodGroup?.key ?? `${group}/${searchString}`}
      ListFooterComponent={UIBlankSpace}
      data={entries}
      initialNumToRender={18}
      keyExtractor={getKey}
      keyboardShouldPersistTaps="handled"
      renderItem={({ item }) => (
        <ColumnFilterListItem
          columnMetaData={item}
          isSelected={columns.some(({ key }) => key === item.key)}
          onPress={onPress}
          selectedSubItemLabel={getUlmDataSourceItemSelectedSubItemsLabels(item, columns)}
        />
      )}
      style={list}
    />
  );
};
