import type { Watchlist } from '../../services/watchlists';
import { getPlace, getTickerLoadingData } from './editing/tickerRows';
import { applyTickerChange } from './tickerChanges';
import type { UnsavedEdits } from './unsavedEdits';

/**
 * Takes out the first change, which has failed. The places in those behind it were counted as if it
 * had been saved: counted anew, each ticker comes to stand beside the same ones.
 */
export const recountPlaces = (
  [failed, ...waiting]: UnsavedEdits['tickerChanges'],
  watchlist: Watchlist | undefined,
) => {
  if (!failed || failed.id !== watchlist?.id) return waiting;
  let expected = applyTickerChange(watchlist, failed.change);
  let actual = watchlist;
  return waiting.map(edit => {
    if (edit.id !== watchlist.id) return edit;
    let { change } = edit;
    expected = applyTickerChange(expected, change);
    if (change.kind === 'place' && change.ULXsOrderInsertIndex !== undefined) {
      const rows = getTickerLoadingData([], expected);
      change = { ...change, ...getPlace(rows, change.ULX, actual) };
    }
    actual = applyTickerChange(actual, change);
    return { ...edit, change };
  });
};
