import { useTranslation } from 'react-i18next';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import { COLUMN_LIMIT } from '../catalogue/columnGroups';

interface HeaderCountProps {
  numberWatchlistSelectedColumns: number;
}

export const HeaderCount = ({ numberWatchlistSelectedColumns }: HeaderCountProps) => {
  const { t } = useTranslation();
  return (
    <Flex horizontal padding={[12, 16]} width="Fill">
      <Flex alignItems="flex-start" flex={1}>
        <TextLabel fontWeight="Medium" size="M" textTheme="Placeholder">
          {t('detailView:column_select_limit_info', { limit: COLUMN_LIMIT })}
        </TextLabel>
      </Flex>
      <TextLabel aria-live="polite" fontWeight="Medium" size="L" tabular>
        {`${numberWatchlistSelectedColumns}/${COLUMN_LIMIT}`}
      </TextLabel>
    </Flex>
  );
};
