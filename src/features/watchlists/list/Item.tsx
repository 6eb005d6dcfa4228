import { memo } from 'react';
import { useSelector } from 'react-redux';
import type { ULX } from '../../../core/model/types';
import { getWatchlists, type RootState } from '../../../core/store/rootState';
import { createRowDataSelector, LiveSecurityRow } from '../../quotes/rows/LiveSecurityRow';
import type { SecurityRowData } from '../../quotes/securityRowData';

const getRowData = createRowDataSelector(state => getWatchlists(state).watchlistTickers);

/** A row that has been answered does not fall back to its skeleton while the live rows restart. */
const keepsDrawing = (drawn: SecurityRowData, next: SecurityRowData) =>
  drawn === next || ((!!drawn.name || drawn.isUnknown) && !next.name);

interface ItemProps {
  /** Key the row by its `id`: what it has drawn must never stand under another security. */
  item: { id: ULX };
}

/** One live row of the watchlist. */
export const Item = memo(
  ({ item: { id } }: ItemProps) => {
    const data = useSelector((state: RootState) => getRowData(state, id), keepsDrawing);
    return <LiveSecurityRow data={data} id={id} />;
  },
  (before, after) => before.item.id === after.item.id,
);
Item.displayName = 'Item';
