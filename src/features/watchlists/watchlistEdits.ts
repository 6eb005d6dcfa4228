import type { ULX } from '../../core/model/types';
import {
  adjustUnclassifiedWatchlistSection,
  type Watchlist,
  type WatchlistStructureItem,
} from '../../services/watchlists';
import {
  type SecurityAnalysisAction,
  SecurityAnalysisActionType,
} from '../security/securityAnalysisSlice';
import {
  getCustomWatchlistTickerGroup,
  GROUP_CUSTOM_TICKERS_LIST_KEY as groupKey,
} from './getCustomWatchlistTickerGroup';
import { collapsedWatchlistGroup } from './sectionCollapsedState';
import {
  addWatchlistGroupSection,
  dropTickerIdsToWatchlist,
  removeGroupSectionFromWatchlist,
  removeTickerIdsFromWatchlist,
  setWatchlistGroupSectionOrder,
  setWatchlistGroupSectionTitle,
  updateWatchlistSectionsOrderOnAddNewGroup,
} from './watchlistModel';
import { sortByOrderList } from './watchlistSections';
import {
  type MarkedWatchlist,
  type TickerPlace,
  type WatchlistsAction,
  WatchListsActionType,
} from './watchlistsActions';

export type EditRequest = Extract<WatchlistsAction | SecurityAnalysisAction, { editId: number }>;

/** A request on its way to the service. The order of the watchlists has an empty `watchlistId`. */
export type Edit = EditRequest & { watchlistId: string };

/** What edits change. */
export interface WatchlistDocuments {
  currentWatchlist?: Watchlist;
  watchlistsStructure: WatchlistStructureItem[];
  /** The same list, each marked whether it holds `markedULX`. Empty until that is known. */
  watchlistsStructureWithULX: MarkedWatchlist[];
  /** The security that was asked for last. */
  markedULX?: ULX;
}

/** An edit before it may have failed since the index was counted. */
export const getInsertIndex = (
  { groups }: Watchlist,
  { before, after, ULXsOrderInsertIndex }: TickerPlace,
) => {
  const order = getCustomWatchlistTickerGroup(groups)?.ULXsOrder ?? [];
  if (before && order.includes(before)) return order.indexOf(before);
  if (after && order.includes(after)) return order.indexOf(after) + 1;
  return ULXsOrderInsertIndex;
};

/** The watchlist as it is to be sent for an edit. */
export const applyStep = (watchlist: Watchlist, { type, payload }: EditRequest): Watchlist => {
  const target = { watchlist, groupKey };
  switch (type) {
    case WatchListsActionType.WATCH_LISTS_on_add_ticker_REQUEST:
    case WatchListsActionType.WATCH_LISTS_re_add_ticker_REQUEST:
    case WatchListsActionType.WATCH_LISTS_drop_ticker_REQUEST:
      return dropTickerIdsToWatchlist({
        ...target,
        ULXs: [payload.ULX],
        sectionKey: payload.groupId,
        ULXsOrderInsertIndex: getInsertIndex(watchlist, payload),
      });
    case WatchListsActionType.WATCH_LISTS_on_delete_ticker_REQUEST:
      return removeTickerIdsFromWatchlist({ watchlist, ULXs: payload.ULXs });
    case SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_REQUEST:
      return dropTickerIdsToWatchlist({ ...target, ULXs: [payload.ULX] });
    case SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_REQUEST:
      return removeTickerIdsFromWatchlist({ watchlist, ULXs: [payload.ULX] });
    case WatchListsActionType.WATCH_LISTS_on_move_ticker_REQUEST: {
      const { key, tickers, sectionsOrder, ULXsOrderInsertIndex } = payload;
      return dropTickerIdsToWatchlist({
        watchlist: sectionsOrder
          ? setWatchlistGroupSectionOrder({ ...target, sectionsOrder })
          : watchlist,
        groupKey,
        // A ticker that has gone meanwhile does not come back with its group.
        ULXs: tickers.filter(ULX => watchlist.ULXs.includes(ULX)),
        sectionKey: key,
        ULXsOrderInsertIndex,
      });
    }
    case WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST: {
      const { groupId: sectionKey, groupTitle: sectionTitle } = payload;
      const sections = getCustomWatchlistTickerGroup(watchlist.groups)?.sections;
      // Between its two saves the group is stored already.
      return sections?.some(({ key }) => key === sectionKey)
        ? watchlist
        : addWatchlistGroupSection({ ...target, sectionKey, sectionTitle });
    }
    case WatchListsActionType.WATCH_LISTS_on_edit_group_title_REQUEST: {
      const { groupId: sectionKey, groupTitle: title } = payload;
      return setWatchlistGroupSectionTitle({ ...target, sectionKey, title });
    }
    case WatchListsActionType.WATCH_LISTS_on_delete_group_REQUEST:
      return removeGroupSectionFromWatchlist({ ...target, sectionKey: payload.groupId });
    case WatchListsActionType.WATCH_LISTS_on_update_sections_order_REQUEST:
      return setWatchlistGroupSectionOrder({ ...target, sectionsOrder: payload });
    case WatchListsActionType.WATCH_LISTS_on_collapsed_group_REQUEST:
      return collapsedWatchlistGroup(payload.groupId, payload.collapsed, watchlist);
    case WatchListsActionType.UPDATE_WATCH_LIST_TITLE_REQUEST:
      return { ...watchlist, title: payload.title };
    default:
      return watchlist;
  }
};

/** What a new group needs once it is stored: its place, and its tickers if it was removed before. */
export const getSecondStep = (
  edit: Edit,
  before: Watchlist,
  after: Watchlist,
): Edit | undefined => {
  if (edit.type !== WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST) {
    return undefined;
  }
  const { editId, watchlistId } = edit;
  const { groupId: key, needsToRefresh, restored } = edit.payload;
  if (restored) {
    const type = WatchListsActionType.WATCH_LISTS_on_move_ticker_REQUEST;
    return { type, payload: { key, ...restored }, editId, watchlistId };
  }
  const order = needsToRefresh && updateWatchlistSectionsOrderOnAddNewGroup(before, after);
  if (!order) return undefined;
  const type = WatchListsActionType.WATCH_LISTS_on_update_sections_order_REQUEST;
  return { type, payload: order, editId, watchlistId };
};

const applyToWatchlist = (watchlist: Watchlist, edit: Edit) => {
  const changed = applyStep(watchlist, edit);
  const secondStep = getSecondStep(edit, watchlist, changed);
  // As the service's answer: a ticker stands somewhere even if its new group could not be stored.
  return adjustUnclassifiedWatchlistSection(secondStep ? applyStep(changed, secondStep) : changed);
};

const applyToStructure = <Item extends WatchlistStructureItem>(
  structure: Item[],
  { type, payload }: Edit,
): Item[] => {
  switch (type) {
    case WatchListsActionType.UPDATE_WATCH_LIST_TITLE_REQUEST: {
      const { id, title } = payload;
      return structure.map(item => (item.id === id ? { ...item, title } : item));
    }
    case WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_REQUEST:
      return structure.filter(({ id }) => id !== payload);
    case WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST: {
      const order = payload.map(({ id }) => id);
      // As on the service, a watchlist that the order does not name comes last.
      return sortByOrderList(structure, 'id', order, order.length);
    }
    default:
      return structure;
  }
};

/** What the user is to see, whether or not the service has it yet. */
export const applyEdit = (documents: WatchlistDocuments, edit: Edit): WatchlistDocuments => {
  const { currentWatchlist, markedULX } = documents;
  const mark = (item: MarkedWatchlist) => {
    if (item.id !== edit.watchlistId || !markedULX) return item;
    // Of a watchlist that is not loaded this one security is known.
    const known = { title: '', groups: [], ULXs: item.isULXIncluded ? [markedULX] : [] };
    return { ...item, isULXIncluded: applyToWatchlist(known, edit).ULXs.includes(markedULX) };
  };
  return {
    markedULX,
    currentWatchlist:
      currentWatchlist && currentWatchlist.id === edit.watchlistId
        ? applyToWatchlist(currentWatchlist, edit)
        : currentWatchlist,
    watchlistsStructure: applyToStructure(documents.watchlistsStructure, edit),
    watchlistsStructureWithULX: applyToStructure(documents.watchlistsStructureWithULX, edit).map(
      mark,
    ),
  };
};
