import isEqual from 'fast-deep-equal';
import { useDispatch } from 'react-redux';
import { moveItem } from '../../../design/reorder/moveItem';
import type { Watchlist } from '../../../services/watchlists';
import { applyTickerChange } from '../tickerChanges';
import { watchlistsActionCreators } from '../watchlistsSlice';
import {
  buildMoveData,
  type EditTickersRow,
  getPlace,
  getTickerLoadingData,
  isTicker,
} from './tickerRows';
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

/**
 * The rows of the tickers segment, the first header among them, and what can be done to them.
 * Places are counted in `expected`, which each request advances: see `getExpectedWatchlist`.
 */
export const useTickerEditing = (expected: Watchlist) => {
  const dispatch = useDispatch();
  const build = () => getTickerLoadingData(expected.ULXs, expected);
  const { list, edit, rebuild } = useEditList(build, rows =>
    isEqual(buildMoveData(rows), buildMoveData(build())),
  );

  const remove = (ticker: EditTickersRow) => {
    edit(rows => rows.map(row => (isOfTicker(row, ticker) ? { ...row, deleted: true } : row)));
    dispatch(getDeleteWatchlistTickerRequest({ ULXs: [ticker.id] }));
  };

  const restore = (ticker: EditTickersRow) => {
    const rows = keepOnly(list, ticker);
    const { groupId, ULX } = getPlace(rows, ticker.id, expected);
    const added = applyTickerChange(expected, { kind: 'place', groupId, ULX });
    edit(() => rows);
    dispatch(getAddWatchlistTickerRequest({ groupId, ULX }));
    dispatch(getReAddWatchlistTickerRequest(getPlace(rows, ULX, added)));
  };

  return {
    rows: list,
    rebuild,
    toggle: (ticker: EditTickersRow) => (ticker.deleted ? restore(ticker) : remove(ticker)),
    move: (from: number, to: number) => {
      const ticker = list[from];
      const rows = keepOnly(moveItem(list, from, to), ticker);
      edit(() => rows);
      dispatch(getDropWatchlistTickerRequest(getPlace(rows, ticker.id, expected)));
    },
  };
};
