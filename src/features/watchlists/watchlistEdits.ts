import type { ULX } from '../../core/model/types';
import {
  adjustUnclassifiedWatchlistSection,
  UNCLASSIFIED_SECTION_KEY,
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
import { applyMove, findPlace, type Move } from './moves';
import { collapsedWatchlistGroup } from './sectionCollapsedState';
import { without } from './tableGroups';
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
  type NewGroup,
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

const getSectionKeys = ({ groups }: Watchlist) => {
  const { sections = [], sectionsOrder } = getCustomWatchlistTickerGroup(groups) ?? {};
  return sortByOrderList(sections, 'key', sectionsOrder ?? []).map(({ key }) => key);
};

const moveSection = (watchlist: Watchlist, move: Move) =>
  setWatchlistGroupSectionOrder({
    watchlist,
    groupKey,
    sectionsOrder: applyMove(getSectionKeys(watchlist), move),
  });

const placeTicker = (
  watchlist: Watchlist,
  { ULX, groupId: sectionKey = UNCLASSIFIED_SECTION_KEY, order, isUp }: TickerPlace,
) => {
  const { ULXsOrder = [], sections = [] } = getCustomWatchlistTickerGroup(watchlist.groups) ?? {};
  const held = sections.find(({ key }) => key === sectionKey)?.ULXs;
  return dropTickerIdsToWatchlist({
    watchlist,
    groupKey,
    ULXs: [ULX],
    sectionKey,
    // All sections share one order: a ticker that has left this one is no neighbour any more.
    ULXsOrderInsertIndex:
      order &&
      findPlace(ULXsOrder, {
        id: ULX,
        isUp,
        order: order.filter(other => other === ULX || held?.includes(other)),
      }),
  });
};

const addGroup = (watchlist: Watchlist, group: NewGroup) => {
  const { groupId: sectionKey, groupTitle: sectionTitle, restored } = group;
  // An earlier save may have lost only its answer.
  const isThere = getSectionKeys(watchlist).includes(sectionKey);
  const added = isThere
    ? watchlist
    : addWatchlistGroupSection({ watchlist, groupKey, sectionKey, sectionTitle });
  const sectionsOrder = updateWatchlistSectionsOrderOnAddNewGroup(watchlist, added);
  const last = sectionsOrder
    ? setWatchlistGroupSectionOrder({ watchlist: added, groupKey, sectionsOrder })
    : added;
  if (!restored) return last;
  const { sections = [] } = getCustomWatchlistTickerGroup(watchlist.groups) ?? {};
  const unclassified = sections.find(({ key }) => key === UNCLASSIFIED_SECTION_KEY)?.ULXs;
  return dropTickerIdsToWatchlist({
    watchlist: moveSection(last, { id: sectionKey, order: restored.order }),
    groupKey,
    sectionKey,
    // Those that still are where the removal has put them.
    ULXs: restored.tickers.filter(ULX => unclassified?.includes(ULX)),
  });
};

const change = (watchlist: Watchlist, { type, payload }: EditRequest): Watchlist => {
  const target = { watchlist, groupKey };
  switch (type) {
    case WatchListsActionType.WATCH_LISTS_on_add_ticker_REQUEST:
    case WatchListsActionType.WATCH_LISTS_re_add_ticker_REQUEST:
      return placeTicker(watchlist, payload);
    case WatchListsActionType.WATCH_LISTS_drop_ticker_REQUEST:
      // Removed meanwhile, perhaps on another device.
      return watchlist.ULXs.includes(payload.ULX) ? placeTicker(watchlist, payload) : watchlist;
    case WatchListsActionType.WATCH_LISTS_on_delete_ticker_REQUEST:
      return removeTickerIdsFromWatchlist({ watchlist, ULXs: payload.ULXs });
    case SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_REQUEST:
      // The star names no group, so it takes nothing out of one.
      return dropTickerIdsToWatchlist({ ...target, ULXs: without([payload.ULX], watchlist.ULXs) });
    case SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_REQUEST:
      return removeTickerIdsFromWatchlist({ watchlist, ULXs: [payload.ULX] });
    case WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST:
      return addGroup(watchlist, payload);
    case WatchListsActionType.WATCH_LISTS_on_edit_group_title_REQUEST: {
      const { groupId: sectionKey, groupTitle: title } = payload;
      return setWatchlistGroupSectionTitle({ ...target, sectionKey, title });
    }
    case WatchListsActionType.WATCH_LISTS_on_delete_group_REQUEST:
      return removeGroupSectionFromWatchlist({ ...target, sectionKey: payload.groupId });
    case WatchListsActionType.WATCH_LISTS_on_update_sections_order_REQUEST:
      return moveSection(watchlist, payload);
    case WatchListsActionType.WATCH_LISTS_on_collapsed_group_REQUEST:
      return collapsedWatchlistGroup(payload.groupId, payload.collapsed, watchlist);
    case WatchListsActionType.UPDATE_WATCH_LIST_TITLE_REQUEST:
      return { ...watchlist, title: payload.title };
    default:
      return watchlist;
  }
};

/**
 * A watchlist with an edit: the one that is shown, and the newest that the service has. Whatever
 * group has gone meanwhile, each ticker stands somewhere.
 */
export const applyToWatchlist = (watchlist: Watchlist, edit: EditRequest) =>
  adjustUnclassifiedWatchlistSection(change(watchlist, edit));

export const getIds = (structure: readonly WatchlistStructureItem[]) =>
  structure.map(({ id }) => id);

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
    case WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST:
      return sortByOrderList(structure, 'id', applyMove(getIds(structure), payload));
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
