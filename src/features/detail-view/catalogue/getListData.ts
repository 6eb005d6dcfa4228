import { COLUMN_GROUP_META_DATA } from './columnCatalogue';
import type { ColumnGroup } from './columnGroups';
import type { UlmDataSourceEntry, UlmDataSourceItem } from './dataSourceItems';

/** The search text counts letter for letter, blanks included, in any case. */
export const filterDataSource = (keywords: string, searchText: string) =>
  keywords.toLowerCase().includes(searchText.toLowerCase());

/** What the column picker lists: an open entry's periods, else the matches, else a group. */
export const getListData = (
  group: ColumnGroup,
  openItem: UlmDataSourceItem | undefined,
  searchText: string,
): readonly UlmDataSourceEntry[] => {
  if (openItem) return openItem.subItems;
  return searchText
    ? Object.values(COLUMN_GROUP_META_DATA)
        .flat()
        .filter(({ keywords }) => filterDataSource(keywords, searchText))
    : COLUMN_GROUP_META_DATA[group];
};
