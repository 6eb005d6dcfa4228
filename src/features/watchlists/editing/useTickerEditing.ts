import { useMemo } from 'react';
import { useDispatch } from 'react-redux';
import { moveItem } from '../../../design/reorder/moveItem';
import type { Watchlist } from '../../../services/watchlists';
import { watchlistsActionCreators } from '../watchlistsSlice';
import { type EditTickersRow, getPlace, getTickerLoadingData, isTicker } from './tickerRows';
import { useEditList } from './useEditList';

const {
  getAddWatchlistTickerRequest,
  getDeleteWatchlistTickerRequest,
  getDropWatchlistTickerRequest,
  getReAddWatchlistTickerRequest,
} = watchlistsActionCreators;

const isOfTicker = (row: EditTickersRow, { id }: EditTickersRow) => isTicker(row) && row.id === id;

/** A ticker can stand in two sections. Put into one, it leaves the other. */
const keepOnly = (rows: readonly EditTickersRow[], kept: EditTickersRow) =>
  rows.flatMap(row => {
    if (row.key === kept.key) return { ...row, deleted: false };
    return isOfTicker(row, kept) ? [] : row;
  });

/** The rows of the tickers segment, the first header among them, and what can be done to them. */
export const useTickerEditing = (watchlist: Watchlist) => {
  const dispatch = useDispatch();
  const { rows, keep } = useEditList(
    useMemo(() => getTickerLoadingData(watchlist.ULXs, watchlist), [watchlist]),
  );

  const remove = (ticker: EditTickersRow) => {
    keep(rows.map(row => (isOfTicker(row, ticker) ? { ...row, deleted: true } : row)));
    dispatch(getDeleteWatchlistTickerRequest({ ULXs: [ticker.id] }));
  };

  const restore = (ticker: EditTickersRow) => {
    const restored = keepOnly(rows, ticker);
    const place = getPlace(restored, ticker.id);
    dispatch(getAddWatchlistTickerRequest({ groupId: place.groupId, ULX: place.ULX }));
    dispatch(getReAddWatchlistTickerRequest(place));
  };

  return {
    rows,
    /** Without the removed ones. */
    rebuild: () => keep([]),
    toggle: (ticker: EditTickersRow) => (ticker.deleted ? restore(ticker) : remove(ticker)),
    move: (from: number, to: number) => {
      const ticker = rows[from];
      const moved = keepOnly(moveItem(rows, from, to), ticker);
      keep(moved);
      dispatch(getDropWatchlistTickerRequest({ ...getPlace(moved, ticker.id), isUp: to < from }));
    },
  };
};
