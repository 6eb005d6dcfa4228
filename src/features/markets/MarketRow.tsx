import { memo } from 'react';
import { useSelector } from 'react-redux';
import type { MarketTickerItem } from '../../core/model/marketTickers';
import { getMarket, type RootState } from '../../core/store/rootState';
import { createRowDataSelector, LiveSecurityRow } from '../quotes/rows/LiveSecurityRow';

const getRowData = {
  major: createRowDataSelector(state => getMarket(state).major),
  detailed: createRowDataSelector(state => getMarket(state).detailed),
};

interface MarketRowProps {
  item: MarketTickerItem;
  list: keyof typeof getRowData;
}

/** One live row. It reads its own values alone, so that a quote draws one row and no list. */
export const MarketRow = memo(({ item: { id, label }, list }: MarketRowProps) => {
  const data = useSelector((state: RootState) => getRowData[list](state, id));
  return <LiveSecurityRow data={data} id={id} label={label} />;
});
MarketRow.displayName = 'MarketRow';
