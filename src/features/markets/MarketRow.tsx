import { memo, useCallback } from 'react';
import { useSelector } from 'react-redux';
import { createSelector } from 'reselect';
import { getMarket, type RootState } from '../../core/app/rootState';
import type { MarketTickerItem } from '../../core/marketTickers';
import { navigateToSnapshot } from '../../core/navigation/navigator';
import type { MarketState } from './marketSlice';
import { SecurityRow } from './SecurityRow';
import { getSecurityRowData } from './securityRowData';

type MarketList = 'major' | 'detailed';

const createRowsSelector = (list: MarketList) =>
  createSelector(
    [(state: RootState): MarketState[MarketList] => getMarket(state)[list]],
    rows => new Map(rows.map(row => [row.id, row])),
  );

const getRowsById = {
  major: createRowsSelector('major'),
  detailed: createRowsSelector('detailed'),
};

const NO_ROW = {};

interface MarketRowProps {
  item: MarketTickerItem;
  list: MarketList;
}

/** One live row. It reads its own values alone, so that a quote draws one row and no list. */
export const MarketRow = memo(({ item, list }: MarketRowProps) => {
  const row = useSelector((state: RootState) => getRowsById[list](state).get(item.id));
  const { name, ticker, category, value, dayChange, dayChangePrc, prePostMarketData } =
    getSecurityRowData(row ?? NO_ROW);
  const shownName = item.label || name;
  const open = useCallback(
    () => navigateToSnapshot({ tickerULX: item.id, name: shownName, value: ticker }),
    [item.id, shownName, ticker],
  );
  return (
    <SecurityRow
      category={category}
      change={dayChange}
      changePrc={dayChangePrc}
      isLoading={!name}
      name={shownName}
      onPress={open}
      prePostMarketData={prePostMarketData}
      ticker={ticker}
      value={value}
    />
  );
});
MarketRow.displayName = 'MarketRow';
