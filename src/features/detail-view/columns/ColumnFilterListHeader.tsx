import { useTranslation } from 'react-i18next';
import { Flex } from '../../../design/layout/Flex';
import { Tabs } from '../../../design/tabs/Tabs';
import { TextLabel } from '../../../design/text/TextLabel';
import { CAROUSEL_COLUMN_GROUPS, type ColumnGroup } from '../catalogue/columnGroups';
import { HeaderCount } from './HeaderCount';

interface ColumnFilterListHeaderProps {
  searchString: string;
  selectedGroup: ColumnGroup;
  handleOnSelectGroup: (group: ColumnGroup) => void;
  selectedColumnCount?: number;
}

export const ColumnFilterListHeader = ({
  searchString,
  selectedGroup,
  handleOnSelectGroup,
  selectedColumnCount = 0,
}: ColumnFilterListHeaderProps) => {
  const { t } = useTranslation();
  return searchString ? (
    <Flex alignItems="flex-start" padding={[12, 16]}>
      <TextLabel fontWeight="Medium" role="heading" size="L" textTheme="Placeholder">
        {t('detailView:search_results')}
      </TextLabel>
    </Flex>
  ) : (
    <>
      <Tabs
        items={CAROUSEL_COLUMN_GROUPS}
        selectedItemKey={selectedGroup}
        setSelectedItemKey={key => handleOnSelectGroup(key as ColumnGroup)}
      />
      <HeaderCount numberWatchlistSelectedColumns={selectedColumnCount} />
    </>
  );
};
