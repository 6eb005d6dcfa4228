import { useCallback } from 'react';
import { createSelector } from 'reselect';
import type { ULX } from '../../../core/model/types';
import { navigateToSnapshot } from '../../../core/navigation/navigator';
import type { RootState } from '../../../core/store/rootState';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { getSecurityRowData, type SecurityRowData } from '../securityRowData';
import { SecurityRow } from './SecurityRow';

const NO_ROW = {};

/** For a row that reads its own values alone, so that a quote draws one row and no list. */
export const createRowDataSelector = (getRows: (state: RootState) => readonly UlmDataRow[]) => {
  const getRowsById = createSelector([getRows], rows => new Map(rows.map(row => [row.id, row])));
  return (state: RootState, id: ULX) => getSecurityRowData(getRowsById(state).get(id) ?? NO_ROW);
};

interface LiveSecurityRowProps {
  id: ULX;
  data: SecurityRowData;
  /** In place of the security's name. */
  label?: string;
}

/** A skeleton until the values have come, then a row that opens the security's page. */
export const LiveSecurityRow = ({ id, data, label }: LiveSecurityRowProps) => {
  const { ticker } = data;
  const name = label || data.name;
  const open = useCallback(
    () => navigateToSnapshot({ tickerULX: id, name, value: ticker }),
    [id, name, ticker],
  );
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
