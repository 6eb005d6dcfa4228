import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { createSelector } from 'reselect';
import type { ULX } from '../../../core/model/types';
import { navigateToSnapshot } from '../../../core/navigation/navigator';
import type { RootState } from '../../../core/store/rootState';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { Flex } from '../../../design/layout/Flex';
import { getSecurityRowData, type SecurityRowData } from '../securityRowData';
import { SecurityRow } from './SecurityRow';
import { SecurityRowLeftSide } from './SecurityRowLeftSide';
import { usePressedBackground } from './usePressedBackground';

const NO_ROW = {};

/** For a row that reads its own values alone, so that a quote draws one row and no list. */
export const createRowDataSelector = (getRows: (state: RootState) => readonly UlmDataRow[]) => {
  const getRowsById = createSelector([getRows], rows => new Map(rows.map(row => [row.id, row])));
  return (state: RootState, id: ULX) => getSecurityRowData(getRowsById(state).get(id) ?? NO_ROW);
};

/** It has no page that a press could open. */
const UnknownSecurityRow = ({ label }: { label: string }) => {
  const { t } = useTranslation();
  return (
    <Flex horizontal padding={[10, 16]} width="Fill" {...usePressedBackground()}>
      <SecurityRowLeftSide name={t('securityList:no_data')} ticker={label} />
    </Flex>
  );
};

interface LiveSecurityRowProps {
  id: ULX;
  data: SecurityRowData;
  /** In place of the security's name. */
  label?: string;
}

/** A skeleton until the service has answered, then a row that opens the security's page. */
export const LiveSecurityRow = ({ id, data, label }: LiveSecurityRowProps) => {
  const { ticker } = data;
  const name = label || data.name;
  const open = useCallback(
    () => navigateToSnapshot({ tickerULX: id, name, value: ticker }),
    [id, name, ticker],
  );
  if (data.isUnknown) return <UnknownSecurityRow label={label || id} />;
  return (
    <SecurityRow
      category={data.category}
      change={data.dayChange}
      changePrc={data.dayChangePrc}
      isLoading={!data.name}
      name={name}
      onPress={open}
      prePostMarketData={data.prePostMarketData}
      ticker={ticker}
      value={data.value}
    />
  );
};
