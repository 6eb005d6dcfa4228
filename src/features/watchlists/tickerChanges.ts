/*
 * Turns a described change of tickers or sections into the changed watchlist. The description is
 * plain data, so it can wait in the store and be applied later to whatever the watchlist has
 * become by then. `applyTickerChange` picks the model function by `kind` and aims it at the group
 * of custom lists.
 */
import type { ULX } from '../../core/model/types';
import type { Watchlist } from '../../services/watchlists';
import { GROUP_CUSTOM_TICKERS_LIST_KEY as groupKey } from './getCustomWatchlistTickerGroup';
import {
  dropTickerIdsToWatchlist,
  removeGroupSectionFromWatchlist,
  removeTickerIdsFromWatchlist,
  setWatchlistGroupSectionOrder,
  setWatchlistGroupSectionTitle,
} from './watchlistModel';

/** In all requests `groupId` is the key of a section: that is what users call a group. */
export interface TickerPlace {
  ULX: ULX;
  groupId?: string;
  ULXsOrderInsertIndex?: number;
  /**
   * Not used in applying the change: the epics read it once the save has succeeded.
   */
  needsToRefresh?: boolean;
}

export interface TickersMove {
  /** The section that they go to. */
  key: string;
  tickers: ULX[];
  /**
   * When given, it is applied before the tickers are moved, so both land in one save.
   */
  sectionsOrder?: string[];
  ULXsOrderInsertIndex?: number;
}

/** The payload of a request that shows at once: it changes tickers, or the section they stand in. */
export type TickerChange =
  | ({ kind: 'place' } & TickerPlace)
  | ({ kind: 'move' } & TickersMove)
  | { kind: 'remove'; ULXs: ULX[] }
  | { kind: 'renameSection'; groupId: string; groupTitle: string }
  | { kind: 'removeSection'; groupId: string };

export const applyTickerChange = (watchlist: Watchlist, change: TickerChange): Watchlist => {
  // There is no default case: under strict type checks a new kind without its own case does not
  // compile.
  switch (change.kind) {
    case 'place': {
      const { ULX, groupId, ULXsOrderInsertIndex } = change;
      return dropTickerIdsToWatchlist({
        watchlist,
        groupKey,
        ULXs: [ULX],
        sectionKey: groupId,
        ULXsOrderInsertIndex,
      });
    }
    case 'move': {
      const { key, tickers, sectionsOrder, ULXsOrderInsertIndex } = change;
      return dropTickerIdsToWatchlist({
        watchlist: sectionsOrder
          ? setWatchlistGroupSectionOrder({ watchlist, groupKey, sectionsOrder })
          : watchlist,
        groupKey,
        ULXs: tickers,
        sectionKey: key,
        ULXsOrderInsertIndex,
      });
    }
    case 'remove':
      return removeTickerIdsFromWatchlist({ watchlist, ULXs: change.ULXs });
    case 'renameSection': {
      const { groupId, groupTitle } = change;
      return setWatchlistGroupSectionTitle({
        watchlist,
        groupKey,
        sectionKey: groupId,
        title: groupTitle,
      });
    }
    case 'removeSection':
      return removeGroupSectionFromWatchlist({ watchlist, groupKey, sectionKey: change.groupId });
  }
};
