import type { ULX } from '../../core/model/types';
import { type ActionOf, createAction } from '../../core/store/createAction';
import type { UlmDataRow } from '../../data/engine/dataItems';
import type { Watchlist, WatchlistStructureItem } from '../../services/watchlists';
import {
  type SecurityAnalysisAction,
  SecurityAnalysisActionType,
} from '../security/securityAnalysisSlice';
import { recountPlaces } from './recountPlaces';
import { collapsedWatchlistGroup } from './sectionCollapsedState';
import type { TickerChange, TickerPlace, TickersMove } from './tickerChanges';
import {
  layOverStructure,
  layOverWatchlist,
  NO_UNSAVED_EDITS,
  renameIn,
  type UnsavedEdits,
} from './unsavedEdits';

export type MarkedWatchlist = WatchlistStructureItem & { isULXIncluded: boolean };

export interface WatchlistsState {
  /** A new watchlist is being created. */
  isLoading: boolean;
  /** A pull-to-refresh is running. */
  isRefreshing: boolean;
  watchlistTickers: UlmDataRow[];
  watchlistsStructure: WatchlistStructureItem[];
  isGroupAddLoading: boolean;
  currentWatchlist?: Watchlist;
  isGroupRemoveLoading: boolean;
  /** The same list, each marked whether it holds `markedULX`. Empty until that is known. */
  watchlistsStructureWithULX: MarkedWatchlist[];
  watchlistNeedsToRefresh: boolean;
  /** The security that was asked for last. */
  markedULX?: ULX;
  /** Changes of tickers and sections that have not been answered. A collapse is none. */
  waitingChanges: number;
  /** How many such changes have failed in this session. A screen compares with what it saw last. */
  failedChanges: number;
  unsavedEdits: UnsavedEdits;
  /** "wanted": the Watchlist tab is in view, and its rows begin when the watchlist is loaded. */
  liveRows: 'off' | 'wanted' | 'on';
}

export const WatchListsActionType = {
  GET_WATCH_LISTS_STRUCTURE_WITH_ULX_REQUEST: 'GET_WATCH_LISTS_STRUCTURE_WITH_ULX_REQUEST',
  GET_WATCH_LISTS_STRUCTURE_WITH_ULX_SUCCESS: 'GET_WATCH_LISTS_STRUCTURE_WITH_ULX_SUCCESS',
  GET_WATCH_LISTS_STRUCTURE_WITH_ULX_FAILURE: 'GET_WATCH_LISTS_STRUCTURE_WITH_ULX_FAILURE',

  GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP',
  GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN',
  GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START',
  GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH',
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

  WATCH_LISTS_on_move_ticker_REQUEST: 'WATCH_LISTS_on_move_ticker_REQUEST',
  WATCH_LISTS_on_move_ticker_SUCCESS: 'WATCH_LISTS_on_move_ticker_SUCCESS',
  WATCH_LISTS_on_move_ticker_FAILURE: 'WATCH_LISTS_on_move_ticker_FAILURE',

  WATCHLIST_NEEDS_TO_REFRESH: 'WATCHLIST_NEEDS_TO_REFRESH',
} as const;

export const watchlistsActionCreators = {
  getWatchListsStructureWithULXRequest: (ULX: ULX) =>
    createAction(WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_REQUEST, ULX),
  getWatchListsStructureWithULXSuccess: (structure: MarkedWatchlist[]) =>
    createAction(WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_SUCCESS, structure),
  getWatchListsStructureWithULXFailure: () =>
    createAction(WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_FAILURE),

  getWatchListsStructureRequestFromSignUp: () =>
    createAction(WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP),
  getWatchListsStructureRequestFromSignIn: () =>
    createAction(WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN),
  getWatchListsStructureRequestFromAppStart: () =>
    createAction(WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START),
  getWatchListsStructureRequestFromRefresh: () =>
    createAction(WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH),
  getWatchlistsStructureSuccess: (structure: WatchlistStructureItem[]) =>
    createAction(WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_SUCCESS, structure),
  getWatchListsStructureFailure: () =>
    createAction(WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_FAILURE),

  getAddWatchlistRequest: (title: string) =>
    createAction(WatchListsActionType.GET_ADD_WATCH_LISTS_REQUEST, title),
  getAddWatchlistsSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.GET_ADD_WATCH_LISTS_SUCCESS, watchlist),
  getAddWatchListsFailure: () => createAction(WatchListsActionType.GET_ADD_WATCH_LISTS_FAILURE),

  getUpdateWatchListsStructureRequest: (structure: WatchlistStructureItem[]) =>
    createAction(WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST, structure),
  getUpdateWatchListsStructureSuccess: () =>
    createAction(WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_SUCCESS),
  getUpdateWatchListsStructureFailure: () =>
    createAction(WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_FAILURE),

  getDeleteWatchlistRequest: (id: string) =>
    createAction(WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_REQUEST, id),
  getDeleteWatchlistSuccess: () =>
    createAction(WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_SUCCESS),
  getDeleteWatchlistFailure: () =>
    createAction(WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_FAILURE),
  setUpdateWatchlistActiveItemOnDelete: (id: string) =>
    createAction(WatchListsActionType.WL_ACTIVE_ITEM_on_delete_REQUEST, id),
  setUpdateMoversActiveItemOnDelete: (id: string) =>
    createAction(WatchListsActionType.MOVERS_ACTIVE_ITEM_on_delete_REQUEST, id),

  getUpdateWatchlistTitleRequest: (renamed: WatchlistStructureItem) =>
    createAction(WatchListsActionType.UPDATE_WATCH_LIST_TITLE_REQUEST, renamed),
  getUpdateWatchlistTitleSuccess: () =>
    createAction(WatchListsActionType.UPDATE_WATCH_LIST_TITLE_SUCCESS),
  getUpdateWatchlistTitleFailure: () =>
    createAction(WatchListsActionType.UPDATE_WATCH_LIST_TITLE_FAILURE),
  setUpdateWatchlistActiveItemOnTitleChange: (renamed: WatchlistStructureItem) =>
    createAction(WatchListsActionType.WL_ACTIVE_ITEM_on_edit_title_REQUEST, renamed),
  setUpdateMoversActiveItemOnTitleChange: (renamed: WatchlistStructureItem) =>
    createAction(WatchListsActionType.MOVERS_ACTIVE_ITEM_on_edit_title_REQUEST, renamed),

  /** The Watchlist tab has come into view: from here to the unsubscribe, loads start live rows. */
  getWatchListByIdOnMountRequest: (id: string) =>
    createAction(WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_mount_REQUEST, id),
  getWatchListByIdOnMountSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_mount_SUCCESS, watchlist),
  getWatchListByIdOnMountFailure: () =>
    createAction(WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_mount_FAILURE),
  getWatchListByIdOnRefreshRequest: (id: string) =>
    createAction(WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_refresh_REQUEST, id),
  getWatchListByIdOnRefreshSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_refresh_SUCCESS, watchlist),
  getWatchListByIdOnRefreshFailure: () =>
    createAction(WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_refresh_FAILURE),
  /** Like the pick, this one starts no live rows while the Watchlist tab is out of view. */
  getWatchListByIdOnNavigationRequest: (id: string) =>
    createAction(WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_navigation_REQUEST, id),
  getWatchListByIdOnNavigationSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_navigation_SUCCESS, watchlist),
  getWatchListByIdOnNavigationFailure: () =>
    createAction(WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_navigation_FAILURE),
  getWatchListByIdOnPickWLRequest: (id: string) =>
    createAction(WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_REQUEST, id),
  getWatchListByIdOnPickWLSuccess: (watchlist: Watchlist) =>
    createAction(
      WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_SUCCESS,
      watchlist,
    ),
  getWatchListByIdOnPickWLFailure: () =>
    createAction(WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_FAILURE),

  getWatchListTickersSubscribe: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_SUBSCRIBE, watchlist),
  getWatchListTickersUpdate: (rows: UlmDataRow[]) =>
    createAction(WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_UPDATE, rows),
  getWatchListTickersFailure: () =>
    createAction(WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_FAILURE),
  /** The Watchlist tab has gone out of view. */
  getWatchListTickersUnsubscribe: () =>
    createAction(WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_UNSUBSCRIBE),

  getAddWatchlistGroupRequest: (group: { groupTitle: string; needsToRefresh?: boolean }) =>
    createAction(WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST, group),
  getAddWatchlistGroupSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_SUCCESS, watchlist),
  getAddWatchlistGroupFailure: () =>
    createAction(WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_FAILURE),

  getDeleteWatchlistTickerRequest: (tickers: { ULXs: ULX[] }) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_delete_ticker_REQUEST, tickers),
  getDeleteWatchlistTickerSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_delete_ticker_SUCCESS, watchlist),
  getDeleteWatchlistTickerFailure: () =>
    createAction(WatchListsActionType.WATCH_LISTS_on_delete_ticker_FAILURE),
  updateMoversActiveWatchlistOnDeleteTicker: (watchlist: Watchlist) =>
    createAction(
      WatchListsActionType.MOVERS_ACTIVE_ITEM_on_watchlist_ticker_delete_REQUEST,
      watchlist,
    ),

  getAddWatchlistTickerRequest: (place: TickerPlace) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_add_ticker_REQUEST, place),
  getReAddWatchlistTickerRequest: (place: TickerPlace) =>
    createAction(WatchListsActionType.WATCH_LISTS_re_add_ticker_REQUEST, place),
  getDropWatchlistTickerRequest: (place: TickerPlace) =>
    createAction(WatchListsActionType.WATCH_LISTS_drop_ticker_REQUEST, place),
  getAddWatchlistTickerSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_add_ticker_SUCCESS, watchlist),
  getAddWatchlistTickerFailure: () =>
    createAction(WatchListsActionType.WATCH_LISTS_on_add_ticker_FAILURE),
  updateMoversActiveWatchlistOnAddTicker: (watchlist: Watchlist) =>
    createAction(
      WatchListsActionType.MOVERS_ACTIVE_ITEM_on_watchlist_ticker_add_REQUEST,
      watchlist,
    ),

  getCollapsedWatchlistGroupRequest: (group: { groupId: string; collapsed: boolean }) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_collapsed_group_REQUEST, group),
  getCollapsedWatchlistGroupSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_collapsed_group_SUCCESS, watchlist),
  getCollapsedWatchlistGroupFailure: () =>
    createAction(WatchListsActionType.WATCH_LISTS_on_collapsed_group_FAILURE),

  getEditWatchlistGroupTitleRequest: (group: {
    groupId: string;
    groupTitle: string;
    needsToRefresh?: boolean;
  }) => createAction(WatchListsActionType.WATCH_LISTS_on_edit_group_title_REQUEST, group),
  getEditWatchlistGroupTitleSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_edit_group_title_SUCCESS, watchlist),
  getEditWatchlistGroupTitleFailure: () =>
    createAction(WatchListsActionType.WATCH_LISTS_on_edit_group_title_FAILURE),

  getDeleteWatchlistGroupRequest: (group: { groupId: string }) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_delete_group_REQUEST, group),
  getDeleteWatchlistGroupSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCHLISTS_on_delete_group_SUCCESS, watchlist),
  getDeleteWatchlistGroupFailure: () =>
    createAction(WatchListsActionType.WATCH_LISTS_on_delete_group_FAILURE),

  getUpdateWatchlistSectionOrderRequest: (sectionsOrder: string[]) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_update_sections_order_REQUEST, sectionsOrder),
  getUpdateWatchlistSectionOrderSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_update_sections_order_SUCCESS, watchlist),
  getUpdateWatchlistSectionOrderFailure: () =>
    createAction(WatchListsActionType.WATCH_LISTS_on_update_sections_order_FAILURE),

  getMoveWatchlistTickerRequest: (move: TickersMove) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_move_ticker_REQUEST, move),
  getMoveWatchlistTickerSuccess: (watchlist: Watchlist) =>
    createAction(WatchListsActionType.WATCH_LISTS_on_move_ticker_SUCCESS, watchlist),
  getMoveWatchlistTickerFailure: () =>
    createAction(WatchListsActionType.WATCH_LISTS_on_move_ticker_FAILURE),

  setWatchlistNeedsToRefresh: (needsToRefresh: boolean) =>
    createAction(WatchListsActionType.WATCHLIST_NEEDS_TO_REFRESH, needsToRefresh),
};
export type WatchlistsAction = ActionOf<typeof watchlistsActionCreators>;

export const initialState: WatchlistsState = {
  isLoading: false,
  isRefreshing: false,
  watchlistTickers: [],
  watchlistsStructure: [],
  isGroupAddLoading: false,
  isGroupRemoveLoading: false,
  watchlistsStructureWithULX: [],
  watchlistNeedsToRefresh: false,
  waitingChanges: 0,
  failedChanges: 0,
  unsavedEdits: NO_UNSAVED_EDITS,
  liveRows: 'off',
};

const withUnsaved = (state: WatchlistsState, edits: Partial<UnsavedEdits>): WatchlistsState => ({
  ...state,
  unsavedEdits: { ...state.unsavedEdits, ...edits },
});

/** Saves end in the order of their requests, so the one that has ended is the oldest. */
const endUnsaved = (state: WatchlistsState, kind: keyof UnsavedEdits) =>
  withUnsaved(state, { [kind]: state.unsavedEdits[kind].slice(1) });

const withMark = (state: WatchlistsState, { id, ULXs }: Watchlist): WatchlistsState => {
  const { markedULX, watchlistsStructureWithULX: list } = state;
  const isULXIncluded = !!markedULX && ULXs.includes(markedULX);
  const stale = list.find(item => item.id === id && item.isULXIncluded !== isULXIncluded);
  if (!stale) return state;
  return {
    ...state,
    watchlistsStructureWithULX: list.map(item =>
      item === stale ? { ...item, isULXIncluded } : item,
    ),
  };
};

const makeCurrent = (state: WatchlistsState, watchlist: Watchlist): WatchlistsState => ({
  ...withMark(state, watchlist),
  currentWatchlist: layOverWatchlist(state.unsavedEdits, watchlist),
});

/** The answer to a change. The user may have gone on to another watchlist since. */
const storeSaved = (state: WatchlistsState, saved: Watchlist) =>
  saved.id === state.currentWatchlist?.id ? makeCurrent(state, saved) : withMark(state, saved);

const storeCreated = (state: WatchlistsState, created: Watchlist): WatchlistsState => {
  const { markedULX, watchlistsStructure: structure, watchlistsStructureWithULX: marked } = state;
  const item = { id: created.id ?? '', title: created.title };
  // A structure that was loaded meanwhile has it already.
  const append = <Item extends WatchlistStructureItem>(list: Item[], last: Item) =>
    list.some(({ id }) => id === last.id) ? list : [...list, last];
  const areMarksKnown = !!markedULX && (marked.length > 0 || structure.length === 0);
  return makeCurrent(
    {
      ...state,
      watchlistsStructure: append(structure, item),
      watchlistsStructureWithULX: areMarksKnown
        ? append(marked, { ...item, isULXIncluded: false })
        : marked,
    },
    created,
  );
};

/** Without a watchlist the change is refused at once, and no answer will come to end a flag. */
const beginChange = (state: WatchlistsState, flags?: Partial<WatchlistsState>): WatchlistsState =>
  state.currentWatchlist?.id
    ? { ...state, ...flags, waitingChanges: state.waitingChanges + 1 }
    : { ...state, failedChanges: state.failedChanges + 1 };

const endChange = (state: WatchlistsState): WatchlistsState => ({
  ...state,
  waitingChanges: Math.max(state.waitingChanges - 1, 0),
});

const failChange = (state: WatchlistsState): WatchlistsState => ({
  ...endChange(state),
  failedChanges: state.failedChanges + 1,
});

const beginTickerChange = (
  state: WatchlistsState,
  change: TickerChange,
  flags?: Partial<WatchlistsState>,
) => {
  const id = state.currentWatchlist?.id;
  const { tickerChanges } = state.unsavedEdits;
  return beginChange(
    id ? withUnsaved(state, { tickerChanges: [...tickerChanges, { id, change }] }) : state,
    flags,
  );
};

const endTickerChange = (state: WatchlistsState, saved: Watchlist) =>
  endUnsaved(endChange(storeSaved(state, saved)), 'tickerChanges');

const failTickerChange = (state: WatchlistsState) =>
  withUnsaved(failChange(state), {
    tickerChanges: recountPlaces(state.unsavedEdits.tickerChanges, state.currentWatchlist),
  });

const wantRows = (state: WatchlistsState): WatchlistsState =>
  state.liveRows === 'off' ? { ...state, liveRows: 'wanted' } : state;

export const watchlistsReducer = (
  state = initialState,
  action: WatchlistsAction | SecurityAnalysisAction,
): WatchlistsState => {
  const { currentWatchlist, unsavedEdits } = state;
  switch (action.type) {
    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_REQUEST:
      return action.payload === state.markedULX
        ? state
        : { ...state, markedULX: action.payload, watchlistsStructureWithULX: [] };
    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_SUCCESS:
      return {
        ...state,
        watchlistsStructureWithULX: layOverStructure(unsavedEdits, action.payload),
      };

    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH:
      return { ...state, isRefreshing: true };
    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_SUCCESS:
      return {
        ...state,
        isRefreshing: false,
        watchlistsStructure: layOverStructure(unsavedEdits, action.payload),
      };

    case WatchListsActionType.GET_ADD_WATCH_LISTS_REQUEST:
      return { ...state, isLoading: true };
    case WatchListsActionType.GET_ADD_WATCH_LISTS_SUCCESS:
      return { ...storeCreated(state, action.payload), isLoading: false };
    case WatchListsActionType.GET_ADD_WATCH_LISTS_FAILURE:
      return { ...state, isLoading: false };

    case WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST:
      return {
        ...withUnsaved(state, {
          orders: [...unsavedEdits.orders, action.payload.map(({ id }) => id)],
        }),
        isRefreshing: false,
        watchlistsStructure: action.payload,
      };
    case WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_SUCCESS:
    case WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_FAILURE:
      return endUnsaved(state, 'orders');

    case WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_REQUEST: {
      const stays = ({ id }: WatchlistStructureItem) => id !== action.payload;
      return {
        ...withUnsaved(state, { deletions: [...unsavedEdits.deletions, action.payload] }),
        watchlistsStructure: state.watchlistsStructure.filter(stays),
        watchlistsStructureWithULX: state.watchlistsStructureWithULX.filter(stays),
      };
    }
    case WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_SUCCESS:
    case WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_FAILURE:
      return endUnsaved(state, 'deletions');

    case WatchListsActionType.UPDATE_WATCH_LIST_TITLE_REQUEST: {
      const { id, title } = action.payload;
      return {
        ...withUnsaved(state, { titles: [...unsavedEdits.titles, action.payload] }),
        watchlistsStructure: renameIn(state.watchlistsStructure, action.payload),
        watchlistsStructureWithULX: renameIn(state.watchlistsStructureWithULX, action.payload),
        currentWatchlist:
          currentWatchlist?.id === id ? { ...currentWatchlist, title } : currentWatchlist,
      };
    }
    case WatchListsActionType.UPDATE_WATCH_LIST_TITLE_SUCCESS:
    case WatchListsActionType.UPDATE_WATCH_LIST_TITLE_FAILURE:
      return endUnsaved(state, 'titles');

    // Each load replaces the one before it, and that may be a refresh.
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_mount_REQUEST:
      return { ...wantRows(state), isRefreshing: false };
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_refresh_REQUEST:
      return { ...wantRows(state), isRefreshing: true };
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_navigation_REQUEST:
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_REQUEST:
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_refresh_FAILURE:
    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_FAILURE:
    case WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_FAILURE:
      return state.isRefreshing ? { ...state, isRefreshing: false } : state;
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_mount_SUCCESS:
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_navigation_SUCCESS:
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_SUCCESS:
      return makeCurrent(state, action.payload);
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_refresh_SUCCESS:
      // The first rows end a refresh, and a watchlist without tickers will have none.
      return {
        ...makeCurrent(state, action.payload),
        isRefreshing: state.isRefreshing && action.payload.ULXs.length > 0,
      };

    case WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_SUBSCRIBE:
      return { ...state, liveRows: 'on' };
    case WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_UPDATE:
      return { ...state, isRefreshing: false, watchlistTickers: action.payload };
    case WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_UNSUBSCRIBE:
      return { ...state, isRefreshing: false, liveRows: 'off' };

    case WatchListsActionType.WATCH_LISTS_on_add_ticker_REQUEST:
    case WatchListsActionType.WATCH_LISTS_re_add_ticker_REQUEST:
    case WatchListsActionType.WATCH_LISTS_drop_ticker_REQUEST:
      return beginTickerChange(state, { kind: 'place', ...action.payload });
    case WatchListsActionType.WATCH_LISTS_on_delete_ticker_REQUEST:
      return beginTickerChange(state, { kind: 'remove', ...action.payload });
    case WatchListsActionType.WATCH_LISTS_on_move_ticker_REQUEST:
      return beginTickerChange(state, { kind: 'move', ...action.payload });
    case WatchListsActionType.WATCH_LISTS_on_edit_group_title_REQUEST:
      return beginTickerChange(state, { kind: 'renameSection', ...action.payload });
    case WatchListsActionType.WATCH_LISTS_on_add_ticker_SUCCESS:
    case WatchListsActionType.WATCH_LISTS_on_delete_ticker_SUCCESS:
    case WatchListsActionType.WATCH_LISTS_on_move_ticker_SUCCESS:
    case WatchListsActionType.WATCH_LISTS_on_edit_group_title_SUCCESS:
      return endTickerChange(state, action.payload);
    case WatchListsActionType.WATCH_LISTS_on_add_ticker_FAILURE:
    case WatchListsActionType.WATCH_LISTS_on_delete_ticker_FAILURE:
    case WatchListsActionType.WATCH_LISTS_on_move_ticker_FAILURE:
    case WatchListsActionType.WATCH_LISTS_on_edit_group_title_FAILURE:
      return failTickerChange(state);

    case WatchListsActionType.WATCH_LISTS_on_update_sections_order_REQUEST:
      return beginChange(state);
    case WatchListsActionType.WATCH_LISTS_on_update_sections_order_SUCCESS:
      return endChange(storeSaved(state, action.payload));
    case WatchListsActionType.WATCH_LISTS_on_update_sections_order_FAILURE:
      return failChange(state);

    case WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST:
      return beginChange(state, { isGroupAddLoading: true });
    case WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_SUCCESS:
      return { ...endChange(storeSaved(state, action.payload)), isGroupAddLoading: false };
    case WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_FAILURE:
      return { ...failChange(state), isGroupAddLoading: false };

    case WatchListsActionType.WATCH_LISTS_on_delete_group_REQUEST:
      return beginTickerChange(
        state,
        { kind: 'removeSection', ...action.payload },
        { isGroupRemoveLoading: true },
      );
    case WatchListsActionType.WATCHLISTS_on_delete_group_SUCCESS:
      return { ...endTickerChange(state, action.payload), isGroupRemoveLoading: false };
    case WatchListsActionType.WATCH_LISTS_on_delete_group_FAILURE:
      return { ...failTickerChange(state), isGroupRemoveLoading: false };

    case WatchListsActionType.WATCH_LISTS_on_collapsed_group_REQUEST: {
      if (!currentWatchlist?.id) return state;
      const { groupId, collapsed } = action.payload;
      const collapse = { id: currentWatchlist.id, groupId, collapsed };
      return {
        ...withUnsaved(state, { collapses: [...unsavedEdits.collapses, collapse] }),
        currentWatchlist: collapsedWatchlistGroup(groupId, collapsed, currentWatchlist),
      };
    }
    case WatchListsActionType.WATCH_LISTS_on_collapsed_group_SUCCESS:
      return endUnsaved(withMark(state, action.payload), 'collapses');
    case WatchListsActionType.WATCH_LISTS_on_collapsed_group_FAILURE:
      return endUnsaved(state, 'collapses');

    // The star of a security page has saved. The next change here must build on that.
    case SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_SUCCESS:
    case SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_SUCCESS:
      return storeSaved(state, action.payload);

    case WatchListsActionType.WATCHLIST_NEEDS_TO_REFRESH:
      return { ...state, watchlistNeedsToRefresh: action.payload };
    default:
      return state;
  }
};
