/*
 * Builds the actions by which requests, answers and live rows reach the watchlists reducer. Loads
 * and the creation of a watchlist are plain actions, while changes to what exists go through
 * createEdit. The reducer queues whatever has an `editId`, shows it at once on top of the stored
 * documents, and drops it when an answer names it in `savedEdit` or `failedEdit`. The creators
 * here take no such id, so the sender of an answer has to add it, or the edit stays queued. An
 * edit without a watchlist id gets that of the current watchlist, and fails at once if there is
 * none.
 */
import type { ULX } from '../../core/model/types';
import { type ActionOf, createAction } from '../../core/store/createAction';
import type { UlmDataRow } from '../../data/engine/dataItems';
import type { Watchlist, WatchlistStructureItem } from '../../services/watchlists';
import { createEdit } from './createEdit';
import type { Move } from './moves';
import { createSectionKey } from './watchlistModel';

/**
 * The mark belongs to one ULX, the `markedULX` of the state, and means nothing without it. The
 * reducer works it out again from `ULXs` when a document of that watchlist arrives.
 */
export type MarkedWatchlist = WatchlistStructureItem & { isULXIncluded: boolean };

/** In all requests `groupId` is the key of a section: that is what users call a group. */
export interface TickerPlace extends Pick<Move, 'isUp'> {
  ULX: ULX;
  groupId?: string;
  /** The tickers of that section, this one among them, as the user sees them. Without: at the end. */
  order?: readonly ULX[];
  needsToRefresh?: boolean;
}

/**
 * The payload once its key is settled. Callers may leave out `groupId`, as the creator below fills
 * it in.
 */
export interface NewGroup {
  groupId: string;
  groupTitle: string;
  needsToRefresh?: boolean;
  /** Of a group that was removed: its place among the others, and what it held. */
  restored?: { order: readonly string[]; tickers: readonly ULX[] };
}

/**
 * `as const` keeps each value a literal type, which lets the reducer's switch narrow the payload
 * by `type`. The success of a group's deletion begins with WATCHLISTS, its request and failure
 * with WATCH_LISTS, so use these constants and don't build a type from a prefix.
 */
export const WatchListsActionType = {
  GET_WATCH_LISTS_STRUCTURE_WITH_ULX_REQUEST: 'GET_WATCH_LISTS_STRUCTURE_WITH_ULX_REQUEST',
  GET_WATCH_LISTS_STRUCTURE_WITH_ULX_SUCCESS: 'GET_WATCH_LISTS_STRUCTURE_WITH_ULX_SUCCESS',
  GET_WATCH_LISTS_STRUCTURE_WITH_ULX_FAILURE: 'GET_WATCH_LISTS_STRUCTURE_WITH_ULX_FAILURE',

  GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP',
  GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN',
  GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START',
  GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH',
  GET_WATCH_LISTS_STRUCTURE_REQUEST_RENEWAL: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_RENEWAL',
  GET_WATCH_LISTS_STRUCTURE_SUCCESS: 'GET_WATCH_LISTS_STRUCTURE_SUCCESS',
  GET_WATCH_LISTS_STRUCTURE_FAILURE: 'GET_WATCH_LISTS_STRUCTURE_FAILURE',

  GET_ADD_WATCH_LISTS_REQUEST: 'GET_ADD_WATCH_LISTS_REQUEST',
  GET_ADD_WATCH_LISTS_SUCCESS: 'GET_ADD_WATCH_LISTS_SUCCESS',
  GET_ADD_WATCH_LISTS_FAILURE: 'GET_ADD_WATCH_LISTS_FAILURE',

  UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST: 'UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST',
  UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_SUCCESS: 'UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_SUCCESS',
  UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_FAILURE: 'UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_FAILURE',

  DELETE_WATCH_LISTS_STRUCTURE_REQUEST: 'DELETE_WATCH_LISTS_STRUCTURE_REQUEST',
  DELETE_WATCH_LISTS_STRUCTURE_SUCCESS: 'DELETE_WATCH_LISTS_STRUCTURE_SUCCESS',
  DELETE_WATCH_LISTS_STRUCTURE_FAILURE: 'DELETE_WATCH_LISTS_STRUCTURE_FAILURE',
  WL_ACTIVE_ITEM_on_delete_REQUEST: 'WL_ACTIVE_ITEM_on_delete_REQUEST',
  MOVERS_ACTIVE_ITEM_on_delete_REQUEST: 'MOVERS_ACTIVE_ITEM_on_delete_REQUEST',

  UPDATE_WATCH_LIST_TITLE_REQUEST: 'UPDATE_WATCH_LIST_TITLE_REQUEST',
  UPDATE_WATCH_LIST_TITLE_SUCCESS: 'UPDATE_WATCH_LIST_TITLE_SUCCESS',
  UPDATE_WATCH_LIST_TITLE_FAILURE: 'UPDATE_WATCH_LIST_TITLE_FAILURE',
  WL_ACTIVE_ITEM_on_edit_title_REQUEST: 'WL_ACTIVE_ITEM_on_edit_title_REQUEST',
  MOVERS_ACTIVE_ITEM_on_edit_title_REQUEST: 'MOVERS_ACTIVE_ITEM_on_edit_title_REQUEST',

  WATCHLIST_BY_ID_watchlist_on_mount_REQUEST: 'WATCHLIST_BY_ID_watchlist_on_mount_REQUEST',
  WATCHLIST_BY_ID_watchlist_on_mount_SUCCESS: 'WATCHLIST_BY_ID_watchlist_on_mount_SUCCESS',
  WATCHLIST_BY_ID_watchlist_on_mount_FAILURE: 'WATCHLIST_BY_ID_watchlist_on_mount_FAILURE',
  WATCHLIST_BY_ID_watchlist_on_refresh_REQUEST: 'WATCHLIST_BY_ID_watchlist_on_refresh_REQUEST',
  WATCHLIST_BY_ID_watchlist_on_refresh_SUCCESS: 'WATCHLIST_BY_ID_watchlist_on_refresh_SUCCESS',
  WATCHLIST_BY_ID_watchlist_on_refresh_FAILURE: 'WATCHLIST_BY_ID_watchlist_on_refresh_FAILURE',
  WATCHLIST_BY_ID_watchlist_on_navigation_REQUEST:
    'WATCHLIST_BY_ID_watchlist_on_navigation_REQUEST',
  WATCHLIST_BY_ID_watchlist_on_navigation_SUCCESS:
    'WATCHLIST_BY_ID_watchlist_on_navigation_SUCCESS',
  WATCHLIST_BY_ID_watchlist_on_navigation_FAILURE:
    'WATCHLIST_BY_ID_watchlist_on_navigation_FAILURE',
  WATCHLIST_BY_ID_watchlist_on_pick_watchlist_REQUEST:
    'WATCHLIST_BY_ID_watchlist_on_pick_watchlist_REQUEST',
  WATCHLIST_BY_ID_watchlist_on_pick_watchlist_SUCCESS:
    'WATCHLIST_BY_ID_watchlist_on_pick_watchlist_SUCCESS',
  WATCHLIST_BY_ID_watchlist_on_pick_watchlist_FAILURE:
    'WATCHLIST_BY_ID_watchlist_on_pick_watchlist_FAILURE',

  WATCHLIST_TICKERS_on_epic_dispatch_SUBSCRIBE: 'WATCHLIST_TICKERS_on_epic_dispatch_SUBSCRIBE',
  WATCHLIST_TICKERS_on_epic_dispatch_UPDATE: 'WATCHLIST_TICKERS_on_epic_dispatch_UPDATE',
  WATCHLIST_TICKERS_on_epic_dispatch_FAILURE: 'WATCHLIST_TICKERS_on_epic_dispatch_FAILURE',
  WATCHLIST_TICKERS_on_epic_dispatch_UNSUBSCRIBE: 'WATCHLIST_TICKERS_on_epic_dispatch_UNSUBSCRIBE',

  WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST:
    'WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST',
  WATCH_LISTS_GROUP_on_watchlist_add_group_SUCCESS:
    'WATCH_LISTS_GROUP_on_watchlist_add_group_SUCCESS',
  WATCH_LISTS_GROUP_on_watchlist_add_group_FAILURE:
    'WATCH_LISTS_GROUP_on_watchlist_add_group_FAILURE',

  WATCH_LISTS_on_delete_ticker_REQUEST: 'WATCH_LISTS_on_delete_ticker_REQUEST',
  WATCH_LISTS_on_delete_ticker_SUCCESS: 'WATCH_LISTS_on_delete_ticker_SUCCESS',
  WATCH_LISTS_on_delete_ticker_FAILURE: 'WATCH_LISTS_on_delete_ticker_FAILURE',
  MOVERS_ACTIVE_ITEM_on_watchlist_ticker_delete_REQUEST:
    'MOVERS_ACTIVE_ITEM_on_watchlist_ticker_delete_REQUEST',

  WATCH_LISTS_on_add_ticker_REQUEST: 'WATCH_LISTS_on_add_ticker_REQUEST',
  WATCH_LISTS_re_add_ticker_REQUEST: 'WATCH_LISTS_re_add_ticker_REQUEST',
  WATCH_LISTS_drop_ticker_REQUEST: 'WATCH_LISTS_drop_ticker_REQUEST',
  WATCH_LISTS_on_add_ticker_SUCCESS: 'WATCH_LISTS_on_add_ticker_SUCCESS',
  WATCH_LISTS_on_add_ticker_FAILURE: 'WATCH_LISTS_on_add_ticker_FAILURE',
  MOVERS_ACTIVE_ITEM_on_watchlist_ticker_add_REQUEST:
    'MOVERS_ACTIVE_ITEM_on_watchlist_ticker_add_REQUEST',

  WATCH_LISTS_on_collapsed_group_REQUEST: 'WATCH_LISTS_on_collapsed_group_REQUEST',
  WATCH_LISTS_on_collapsed_group_SUCCESS: 'WATCH_LISTS_on_collapsed_group_SUCCESS',
  WATCH_LISTS_on_collapsed_group_FAILURE: 'WATCH_LISTS_on_collapsed_group_FAILURE',

  WATCH_LISTS_on_edit_group_title_REQUEST: 'WATCH_LISTS_on_edit_group_title_REQUEST',
  WATCH_LISTS_on_edit_group_title_SUCCESS: 'WATCH_LISTS_on_edit_group_title_SUCCESS',
  WATCH_LISTS_on_edit_group_title_FAILURE: 'WATCH_LISTS_on_edit_group_title_FAILURE',

  WATCH_LISTS_on_delete_group_REQUEST: 'WATCH_LISTS_on_delete_group_REQUEST',
  WATCHLISTS_on_delete_group_SUCCESS: 'WATCHLISTS_on_delete_group_SUCCESS',
  WATCH_LISTS_on_delete_group_FAILURE: 'WATCH_LISTS_on_delete_group_FAILURE',

  WATCH_LISTS_on_update_sections_order_REQUEST: 'WATCH_LISTS_on_update_sections_order_REQUEST',
  WATCH_LISTS_on_update_sections_order_SUCCESS: 'WATCH_LISTS_on_update_sections_order_SUCCESS',
  WATCH_LISTS_on_update_sections_order_FAILURE: 'WATCH_LISTS_on_update_sections_order_FAILURE',

  WATCHLIST_NEEDS_TO_REFRESH: 'WATCHLIST_NEEDS_TO_REFRESH',
} as const;

const Type = WatchListsActionType;

/**
 * Takes the type first and returns the creator. `T` is inferred as the literal, not as string, so
 * each creator keeps its own member in the action union.
 */
const bare =
  <T extends string>(type: T) =>
  () =>
    createAction(type);
const withId =
  <T extends string>(type: T) =>
  (id: string) =>
    createAction(type, id);
/**
 * Carries the whole document, not a change to it. A loaded or created one becomes the current
 * watchlist whatever its id, but the answer to an edit replaces the current document only if the
 * ids match, since the user may have moved on.
 */
const withWatchlist =
  <T extends string>(type: T) =>
  (watchlist: Watchlist) =>
    createAction(type, watchlist);

/**
 * The failures carry no payload. The successes of moving, deleting and renaming a watchlist carry
 * none either: the reducer lists these edits as lasting and writes them into the stored documents
 * itself. An edit that is not lasting needs a success with the document, because the reducer then
 * just drops the edit, and the change would vanish from view once saved.
 */
export const watchlistsActionCreators = {
  // Asking again for the same ULX keeps the marks that are there. Another ULX empties them first,
  // so the marks of one are not shown for the other.
  getWatchListsStructureWithULXRequest: (ULX: ULX) =>
    createAction(Type.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_REQUEST, ULX),
  // The payload does not say which ULX it was made for, and the reducer takes it for the one
  // requested last. An answer to an earlier request must therefore not be dispatched after a newer
  // one.
  getWatchListsStructureWithULXSuccess: (structure: MarkedWatchlist[]) =>
    createAction(Type.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_SUCCESS, structure),
  getWatchListsStructureWithULXFailure: bare(Type.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_FAILURE),

  getWatchListsStructureRequestFromSignUp: bare(
    Type.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP,
  ),
  getWatchListsStructureRequestFromSignIn: bare(
    Type.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN,
  ),
  getWatchListsStructureRequestFromAppStart: bare(Type.GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START),
  getWatchListsStructureRequestFromRefresh: bare(Type.GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH),
  /** Quietly: what is known stays until the new list is there, however many tries that takes. */
  renewWatchListsStructure: bare(Type.GET_WATCH_LISTS_STRUCTURE_REQUEST_RENEWAL),
  // Replaces the stored list, after which the waiting edits are applied to it again. If "b" is
  // being deleted and [a, b, c] arrives, all three are stored but the user goes on seeing [a, c].
  // It also ends a refresh.
  getWatchlistsStructureSuccess: (structure: WatchlistStructureItem[]) =>
    createAction(Type.GET_WATCH_LISTS_STRUCTURE_SUCCESS, structure),
  getWatchListsStructureFailure: bare(Type.GET_WATCH_LISTS_STRUCTURE_FAILURE),

  // Not an edit: the new watchlist has no id before the service answers, so nothing is shown in
  // advance. The reducer only sets `isLoading` until the success or failure.
  getAddWatchlistRequest: (title: string) => createAction(Type.GET_ADD_WATCH_LISTS_REQUEST, title),
  getAddWatchlistsSuccess: withWatchlist(Type.GET_ADD_WATCH_LISTS_SUCCESS),
  getAddWatchListsFailure: bare(Type.GET_ADD_WATCH_LISTS_FAILURE),

  // The order of the watchlists belongs to no single one of them. The third argument keeps the
  // reducer from filling in the current watchlist, and from failing the move when there is none.
  // The new order stands even if its save fails, until the next load.
  getUpdateWatchListsStructureRequest: (move: Move) =>
    createEdit(Type.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST, move, ''),
  getUpdateWatchListsStructureSuccess: bare(Type.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_SUCCESS),
  getUpdateWatchListsStructureFailure: bare(Type.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_FAILURE),

  // The id is passed twice, as what to delete and as the watchlist that the edit belongs to,
  // because it need not be the current one.
  getDeleteWatchlistRequest: (id: string) =>
    createEdit(Type.DELETE_WATCH_LISTS_STRUCTURE_REQUEST, id, id),
  getDeleteWatchlistSuccess: bare(Type.DELETE_WATCH_LISTS_STRUCTURE_SUCCESS),
  getDeleteWatchlistFailure: bare(Type.DELETE_WATCH_LISTS_STRUCTURE_FAILURE),
  setUpdateWatchlistActiveItemOnDelete: withId(Type.WL_ACTIVE_ITEM_on_delete_REQUEST),
  setUpdateMoversActiveItemOnDelete: withId(Type.MOVERS_ACTIVE_ITEM_on_delete_REQUEST),

  // Names its watchlist too, as the renamed one may not be the current one. Both `id` and `title`
  // are needed, the first to find the entry and the second to replace its name.
  getUpdateWatchlistTitleRequest: (renamed: WatchlistStructureItem) =>
    createEdit(Type.UPDATE_WATCH_LIST_TITLE_REQUEST, renamed, renamed.id),
  getUpdateWatchlistTitleSuccess: bare(Type.UPDATE_WATCH_LIST_TITLE_SUCCESS),
  getUpdateWatchlistTitleFailure: bare(Type.UPDATE_WATCH_LIST_TITLE_FAILURE),
  // A plain action without an `editId`: it queues nothing and leaves the watchlists state as it
  // is. There the new title arrives through the edit request above.
  setUpdateWatchlistActiveItemOnTitleChange: (renamed: WatchlistStructureItem) =>
    createAction(Type.WL_ACTIVE_ITEM_on_edit_title_REQUEST, renamed),
  setUpdateMoversActiveItemOnTitleChange: (renamed: WatchlistStructureItem) =>
    createAction(Type.MOVERS_ACTIVE_ITEM_on_edit_title_REQUEST, renamed),

  /** The Watchlist tab has come into view: from here to the unsubscribe, loads start live rows. */
  getWatchListByIdOnMountRequest: withId(Type.WATCHLIST_BY_ID_watchlist_on_mount_REQUEST),
  getWatchListByIdOnMountSuccess: withWatchlist(Type.WATCHLIST_BY_ID_watchlist_on_mount_SUCCESS),
  getWatchListByIdOnMountFailure: bare(Type.WATCHLIST_BY_ID_watchlist_on_mount_FAILURE),
  getWatchListByIdOnRefreshRequest: withId(Type.WATCHLIST_BY_ID_watchlist_on_refresh_REQUEST),
  getWatchListByIdOnRefreshSuccess: withWatchlist(
    Type.WATCHLIST_BY_ID_watchlist_on_refresh_SUCCESS,
  ),
  getWatchListByIdOnRefreshFailure: bare(Type.WATCHLIST_BY_ID_watchlist_on_refresh_FAILURE),
  /** Like the pick, this one starts no live rows while the Watchlist tab is out of view. */
  getWatchListByIdOnNavigationRequest: withId(Type.WATCHLIST_BY_ID_watchlist_on_navigation_REQUEST),
  getWatchListByIdOnNavigationSuccess: withWatchlist(
    Type.WATCHLIST_BY_ID_watchlist_on_navigation_SUCCESS,
  ),
  getWatchListByIdOnNavigationFailure: bare(Type.WATCHLIST_BY_ID_watchlist_on_navigation_FAILURE),
  getWatchListByIdOnPickWLRequest: withId(Type.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_REQUEST),
  getWatchListByIdOnPickWLSuccess: withWatchlist(
    Type.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_SUCCESS,
  ),
  getWatchListByIdOnPickWLFailure: bare(Type.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_FAILURE),

  getWatchListTickersSubscribe: withWatchlist(Type.WATCHLIST_TICKERS_on_epic_dispatch_SUBSCRIBE),
  // The rows replace the former ones as a whole, so pass the full set and not just those that
  // changed. The first update also ends a running refresh.
  getWatchListTickersUpdate: (rows: UlmDataRow[]) =>
    createAction(Type.WATCHLIST_TICKERS_on_epic_dispatch_UPDATE, rows),
  getWatchListTickersFailure: bare(Type.WATCHLIST_TICKERS_on_epic_dispatch_FAILURE),
  /** The Watchlist tab has gone out of view. */
  getWatchListTickersUnsubscribe: bare(Type.WATCHLIST_TICKERS_on_epic_dispatch_UNSUBSCRIBE),

  // The types make `groupId` alone optional. The spread comes last so that a given key wins: {
  // groupTitle: 'Tech' } gets a new key, while a group with groupId 'k1' keeps 'k1'. A `groupId`
  // that is present but undefined would overwrite the new key. Making the key here, before
  // dispatch, gives the reducer and the epics the same one.
  getAddWatchlistGroupRequest: (group: Omit<NewGroup, 'groupId'> & Partial<NewGroup>) =>
    createEdit(Type.WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST, {
      groupId: createSectionKey(),
      ...group,
    }),
  getAddWatchlistGroupSuccess: withWatchlist(Type.WATCH_LISTS_GROUP_on_watchlist_add_group_SUCCESS),
  getAddWatchlistGroupFailure: bare(Type.WATCH_LISTS_GROUP_on_watchlist_add_group_FAILURE),

  // Several tickers make one edit, so they are saved or brought back together. With [1, 2, 3]
  // stored and 2 deleted, the user sees [1, 3] at once. A success first stores the document that
  // it brings and then drops the edit, so 2 does not flash up in between; a failure only drops the
  // edit, and 2 is back.
  getDeleteWatchlistTickerRequest: (tickers: { ULXs: ULX[] }) =>
    createEdit(Type.WATCH_LISTS_on_delete_ticker_REQUEST, tickers),
  getDeleteWatchlistTickerSuccess: withWatchlist(Type.WATCH_LISTS_on_delete_ticker_SUCCESS),
  getDeleteWatchlistTickerFailure: bare(Type.WATCH_LISTS_on_delete_ticker_FAILURE),
  updateMoversActiveWatchlistOnDeleteTicker: withWatchlist(
    Type.MOVERS_ACTIVE_ITEM_on_watchlist_ticker_delete_REQUEST,
  ),

  // This request and the next two take the same payload and share one success and one failure.
  // Only the edit's id on the answer tells which of them has ended.
  getAddWatchlistTickerRequest: (place: TickerPlace) =>
    createEdit(Type.WATCH_LISTS_on_add_ticker_REQUEST, place),
  getReAddWatchlistTickerRequest: (place: TickerPlace) =>
    createEdit(Type.WATCH_LISTS_re_add_ticker_REQUEST, place),
  getDropWatchlistTickerRequest: (place: TickerPlace) =>
    createEdit(Type.WATCH_LISTS_drop_ticker_REQUEST, place),
  getAddWatchlistTickerSuccess: withWatchlist(Type.WATCH_LISTS_on_add_ticker_SUCCESS),
  getAddWatchlistTickerFailure: bare(Type.WATCH_LISTS_on_add_ticker_FAILURE),
  updateMoversActiveWatchlistOnAddTicker: withWatchlist(
    Type.MOVERS_ACTIVE_ITEM_on_watchlist_ticker_add_REQUEST,
  ),

  // `collapsed` is the state wanted, not a toggle, so sending it twice changes nothing more.
  // Unlike the other edits of a group it is lasting: the group stays as the user left it even when
  // the save fails.
  getCollapsedWatchlistGroupRequest: (group: { groupId: string; collapsed: boolean }) =>
    createEdit(Type.WATCH_LISTS_on_collapsed_group_REQUEST, group),
  getCollapsedWatchlistGroupSuccess: withWatchlist(Type.WATCH_LISTS_on_collapsed_group_SUCCESS),
  getCollapsedWatchlistGroupFailure: bare(Type.WATCH_LISTS_on_collapsed_group_FAILURE),

  // Not lasting, so a failed save brings the old title back.
  getEditWatchlistGroupTitleRequest: (group: {
    groupId: string;
    groupTitle: string;
    needsToRefresh?: boolean;
  }) => createEdit(Type.WATCH_LISTS_on_edit_group_title_REQUEST, group),
  getEditWatchlistGroupTitleSuccess: withWatchlist(Type.WATCH_LISTS_on_edit_group_title_SUCCESS),
  getEditWatchlistGroupTitleFailure: bare(Type.WATCH_LISTS_on_edit_group_title_FAILURE),

  // The key is all that is sent. To be able to restore the group, a caller has to note its title,
  // place and tickers beforehand. `isGroupRemoveLoading` stays true while any such edit waits.
  getDeleteWatchlistGroupRequest: (group: { groupId: string }) =>
    createEdit(Type.WATCH_LISTS_on_delete_group_REQUEST, group),
  getDeleteWatchlistGroupSuccess: withWatchlist(Type.WATCHLISTS_on_delete_group_SUCCESS),
  getDeleteWatchlistGroupFailure: bare(Type.WATCH_LISTS_on_delete_group_FAILURE),

  // Takes a Move as the order of the watchlists does, but names no watchlist: the sections are
  // those of the current one. A failed save puts them back.
  getUpdateWatchlistSectionOrderRequest: (move: Move) =>
    createEdit(Type.WATCH_LISTS_on_update_sections_order_REQUEST, move),
  getUpdateWatchlistSectionOrderSuccess: withWatchlist(
    Type.WATCH_LISTS_on_update_sections_order_SUCCESS,
  ),
  getUpdateWatchlistSectionOrderFailure: bare(Type.WATCH_LISTS_on_update_sections_order_FAILURE),

  // The reducer stores the flag as given and no other action clears it, so whoever acts on true
  // has to send false.
  setWatchlistNeedsToRefresh: (needsToRefresh: boolean) =>
    createAction(Type.WATCHLIST_NEEDS_TO_REFRESH, needsToRefresh),
};
/**
 * Derived from the creators, so a new one joins the union without a change here.
 */
export type WatchlistsAction = ActionOf<typeof watchlistsActionCreators>;

/** What follows once a watchlist is gone, whichever device has deleted it. */
export const getGoneActions = (id: string) => [
  watchlistsActionCreators.setUpdateWatchlistActiveItemOnDelete(id),
  watchlistsActionCreators.setUpdateMoversActiveItemOnDelete(id),
];
