import { useDispatch, useSelector } from 'react-redux';
import { moveItem } from '../../../design/reorder/moveItem';
import type { Watchlist } from '../../../services/watchlists';
import { GROUP_CUSTOM_TICKERS_LIST_KEY } from '../getCustomWatchlistTickerGroup';
import { dropTickerIdsToWatchlist, removeTickerIdsFromWatchlist } from '../watchlistModel';
import { getHasWaitingChanges } from '../watchlistsSelectors';
import { type TickerPlace, watchlistsActionCreators } from '../watchlistsSlice';
import { type EditTickersRow, getPlace, getTickerLoadingData, isTicker } from './tickerRows';
import { useEditList } from './useEditList';

const {
  getAddWatchlistTickerRequest,
  getDeleteWatchlistTickerRequest,
  getDropWatchlistTickerRequest,
  getReAddWatchlistTickerRequest,
} = watchlistsActionCreators;

const put = (watchlist: Watchlist, { ULX, groupId, ULXsOrderInsertIndex }: TickerPlace) =>
  dropTickerIdsToWatchlist({
    watchlist,
    groupKey: GROUP_CUSTOM_TICKERS_LIST_KEY,
    sectionKey: groupId,
    ULXs: [ULX],
    ULXsOrderInsertIndex,
  });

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
  const hasWaitingChanges = useSelector(getHasWaitingChanges);
  const { list, edit, rebuild } = useEditList(() => ({
    rows: getTickerLoadingData(watchlist.ULXs, watchlist),
    expected: watchlist,
  }));
  // The watchlist as the next request will find it when its turn comes.
  const expected = hasWaitingChanges ? list.expected : watchlist;

  const remove = (ticker: EditTickersRow) => {
    const ULXs = [ticker.id];
    edit(() => ({
      rows: list.rows.map(row => (isOfTicker(row, ticker) ? { ...row, deleted: true } : row)),
      expected: removeTickerIdsFromWatchlist({ watchlist: expected, ULXs }),
    }));
    dispatch(getDeleteWatchlistTickerRequest({ ULXs }));
  };

  const restore = (ticker: EditTickersRow) => {
    const rows = keepOnly(list.rows, ticker);
    const { groupId, ULX } = getPlace(rows, ticker.id, expected);
    const added = put(expected, { groupId, ULX });
    const place = getPlace(rows, ULX, added);
    edit(() => ({ rows, expected: put(added, place) }));
    dispatch(getAddWatchlistTickerRequest({ groupId, ULX }));
    dispatch(getReAddWatchlistTickerRequest(place));
  };

  return {
    rows: list.rows,
    rebuild,
    toggle: (ticker: EditTickersRow) => (ticker.deleted ? restore(ticker) : remove(ticker)),
    move: (from: number, to: number) => {
      const ticker = list.rows[from];
      const rows = keepOnly(moveItem(list.rows, from, to), ticker);
      const place = getPlace(rows, ticker.id, expected);
      edit(() => ({ rows, expected: put(expected, place) }));
      dispatch(getDropWatchlistTickerRequest(place));
    },
  };
};
