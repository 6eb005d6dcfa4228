import { memo, useCallback } from 'react';
import { useSelector } from 'react-redux';
import { createSelector } from 'reselect';
import { getWatchlists, type RootState } from '../../../core/app/rootState';
import { navigateToSnapshot } from '../../../core/navigation/navigator';
import type { ULX } from '../../../core/types';
import { SecurityRow } from '../../markets/SecurityRow';
import { getSecurityRowData, type SecurityRowData } from '../../markets/securityRowData';

const getRowsById = createSelector(
  [(state: RootState) => getWatchlists(state).watchlistTickers],
  rows => new Map(rows.map(row => [row.id, row])),
);

const NO_ROW = {};

/** A row that has shown values does not fall back to its skeleton while the live rows restart. */
const keepsDrawing = (drawn: SecurityRowData, next: SecurityRowData) =>
  drawn === next || (!!drawn.name && !next.name);

interface ItemProps {
  /** Key the row by its `id`: what it has drawn must never stand under another security. */
  item: { id: ULX };
}

/** One live row. It reads its own values alone, so that a quote draws one row and no list. */
export const Item = memo(
  ({ item: { id } }: ItemProps) => {
    const { name, ticker, category, value, dayChange, dayChangePrc, prePostMarketData } =
      useSelector(
        (state: RootState) => getSecurityRowData(getRowsById(state).get(id) ?? NO_ROW),
        keepsDrawing,
      );
    const open = useCallback(
      () => navigateToSnapshot({ tickerULX: id, name, value: ticker }),
      [id, name, ticker],
    );
    return (
      <SecurityRow
        category={category}
        change={dayChange}
        changePrc={dayChangePrc}
        isLoading={!name}
        name={name}
        onPress={open}
        prePostMarketData={prePostMarketData}
        ticker={ticker}
        value={value}
      />
    );
  },
  (before, after) => before.item.id === after.item.id,
);
Item.displayName = 'Item';
