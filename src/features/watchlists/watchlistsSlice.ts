import type { UlmDataRow } from '../../data/engine/dataItems';
import type { Watchlist, WatchlistStructureItem } from '../../services/watchlists';
import {
  type SecurityAnalysisAction,
  SecurityAnalysisActionType,
} from '../security/securityAnalysisSlice';
import { applyEdit, type Edit, type EditRequest, type WatchlistDocuments } from './watchlistEdits';
import { type WatchlistsAction, WatchListsActionType } from './watchlistsActions';

export {
  getGoneActions,
  type MarkedWatchlist,
  type WatchlistsAction,
  watchlistsActionCreators,
  WatchListsActionType,
} from './watchlistsActions';

/** The documents are as the user has asked for them: with all `edits`. */
export interface WatchlistsState extends WatchlistDocuments {
  /** A new watchlist is being created. */
  isLoading: boolean;
  /** A pull-to-refresh is running. */
  isRefreshing: boolean;
  watchlistTickers: UlmDataRow[];
  isGroupAddLoading: boolean;
  isGroupRemoveLoading: boolean;
  watchlistNeedsToRefresh: boolean;
  /** "wanted": the Watchlist tab is in view, and its rows begin when the watchlist is loaded. */
  liveRows: 'off' | 'wanted' | 'on';
  /** All that has been asked for and not been answered, the oldest first. */
  edits: readonly Edit[];
  /** The documents without the edits. Absent while there are none. */
  stored?: WatchlistDocuments;
  /** The last edit that has failed, or 0. */
  failedEdit: number;
  /** The watchlist that was asked for last, until it comes: what is stored here may be outdated. */
  awaitedWatchlist?: string;
}

/** On the answer that ends an edit: its id. */
export interface EditAnswer {
  savedEdit?: number;
  failedEdit?: number;
}

export const initialState: WatchlistsState = {
  isLoading: false,
  isRefreshing: false,
  watchlistTickers: [],
  watchlistsStructure: [],
  isGroupAddLoading: false,
  isGroupRemoveLoading: false,
  watchlistsStructureWithULX: [],
  watchlistNeedsToRefresh: false,
  liveRows: 'off',
  edits: [],
  failedEdit: 0,
};

export const getStored = ({
  stored,
  currentWatchlist,
  watchlistsStructure,
  watchlistsStructureWithULX,
  markedULX,
}: WatchlistsState): WatchlistDocuments =>
  stored ?? { currentWatchlist, watchlistsStructure, watchlistsStructureWithULX, markedULX };

/** Changes what is stored, what is to come, or both, and shows the one with the other. */
const update = (
  state: WatchlistsState,
  changes: Partial<WatchlistDocuments>,
  edits = state.edits,
): WatchlistsState => {
  const stored = { ...getStored(state), ...changes };
  const isWaiting = (type: Edit['type']) => edits.some(edit => edit.type === type);
  return {
    ...state,
    ...edits.reduce(applyEdit, stored),
    edits,
    stored: edits.length > 0 ? stored : undefined,
    isGroupAddLoading: isWaiting(
      WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST,
    ),
    isGroupRemoveLoading: isWaiting(WatchListsActionType.WATCH_LISTS_on_delete_group_REQUEST),
  };
};

const beginEdit = (state: WatchlistsState, request: EditRequest): WatchlistsState => {
  const { editId, watchlistId = state.currentWatchlist?.id } = request;
  if (watchlistId === undefined) return { ...state, failedEdit: editId };
  return update(state, {}, [...state.edits, { ...request, watchlistId }]);
};

/** What stands as the user has asked for it, also when its save fails, until the next load. */
const LASTING: readonly string[] = [
  WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST,
  WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_REQUEST,
  WatchListsActionType.UPDATE_WATCH_LIST_TITLE_REQUEST,
  WatchListsActionType.WATCH_LISTS_on_collapsed_group_REQUEST,
];

const endEdit = (state: WatchlistsState, { savedEdit, failedEdit }: EditAnswer) => {
  const edit = state.edits.find(({ editId }) => editId === (savedEdit ?? failedEdit));
  if (!edit) return state;
  return update(
    failedEdit ? { ...state, failedEdit } : state,
    LASTING.includes(edit.type) ? applyEdit(getStored(state), edit) : {},
    state.edits.filter(other => other !== edit),
  );
};

/** A document of the service. The user may have gone on to another watchlist since it was asked for. */
const store = (
  state: WatchlistsState,
  watchlist: Watchlist,
  isCurrent = watchlist.id === state.currentWatchlist?.id,
) => {
  const { id, title, ULXs } = watchlist;
  const { markedULX, watchlistsStructure, watchlistsStructureWithULX } = getStored(state);
  const isULXIncluded = !!markedULX && ULXs.includes(markedULX);
  // Another device may have given it a new name.
  const isOlder = (item: WatchlistStructureItem) => item.id === id && item.title !== title;
  return update(state, {
    watchlistsStructure: watchlistsStructure.some(isOlder)
      ? watchlistsStructure.map(item => (item.id === id ? { ...item, title } : item))
      : watchlistsStructure,
    watchlistsStructureWithULX: watchlistsStructureWithULX.map(item =>
      item.id === id ? { ...item, title, isULXIncluded } : item,
    ),
    ...(isCurrent && { currentWatchlist: watchlist }),
  });
};

const storeLoaded = (state: WatchlistsState, watchlist: Watchlist) =>
  store({ ...state, awaitedWatchlist: undefined }, watchlist, true);

const storeCreated = (state: WatchlistsState, created: Watchlist) => {
  const {
    markedULX,
    watchlistsStructure: structure,
    watchlistsStructureWithULX: marked,
  } = getStored(state);
  const item = { id: created.id ?? '', title: created.title };
  // A structure that was loaded meanwhile has it already.
  const append = <Item extends WatchlistStructureItem>(list: Item[], last: Item) =>
    list.some(({ id }) => id === last.id) ? list : [...list, last];
  const areMarksKnown = !!markedULX && (marked.length > 0 || structure.length === 0);
  return update(state, {
    currentWatchlist: created,
    watchlistsStructure: append(structure, item),
    watchlistsStructureWithULX: areMarksKnown
      ? append(marked, { ...item, isULXIncluded: false })
      : marked,
  });
};

const wantRows = (state: WatchlistsState): WatchlistsState =>
  state.liveRows === 'off' ? { ...state, liveRows: 'wanted' } : state;

const reduce = (
  state: WatchlistsState,
  action: WatchlistsAction | SecurityAnalysisAction,
): WatchlistsState => {
  switch (action.type) {
    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_REQUEST:
      return action.payload === state.markedULX
        ? state
        : update(state, { markedULX: action.payload, watchlistsStructureWithULX: [] });
    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_SUCCESS:
      return update(state, { watchlistsStructureWithULX: action.payload });

    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH:
      return { ...state, isRefreshing: true };
    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_SUCCESS:
      return update({ ...state, isRefreshing: false }, { watchlistsStructure: action.payload });

    // Here it has left the lists already. It is news of what another device has deleted.
    case WatchListsActionType.WL_ACTIVE_ITEM_on_delete_REQUEST: {
      const { watchlistsStructure, watchlistsStructureWithULX } = getStored(state);
      const isLeft = ({ id }: WatchlistStructureItem) => id !== action.payload;
      return update(state, {
        watchlistsStructure: watchlistsStructure.filter(isLeft),
        watchlistsStructureWithULX: watchlistsStructureWithULX.filter(isLeft),
      });
    }

    case WatchListsActionType.GET_ADD_WATCH_LISTS_REQUEST:
      return { ...state, isLoading: true };
    case WatchListsActionType.GET_ADD_WATCH_LISTS_SUCCESS:
      return storeCreated(
        {
          ...state,
          isLoading: false,
          awaitedWatchlist: undefined,
          // Those that are live follow the watchlist before.
          liveRows: state.liveRows === 'off' ? 'off' : 'wanted',
        },
        action.payload,
      );
    case WatchListsActionType.GET_ADD_WATCH_LISTS_FAILURE:
      return { ...state, isLoading: false };

    // Each load replaces the one before it, and that may be a refresh.
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_mount_REQUEST:
      return { ...wantRows(state), isRefreshing: false, awaitedWatchlist: action.payload };
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_refresh_REQUEST:
      return { ...wantRows(state), isRefreshing: true, awaitedWatchlist: action.payload };
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_navigation_REQUEST:
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_REQUEST:
      return { ...state, isRefreshing: false, awaitedWatchlist: action.payload };
    case WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST:
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_refresh_FAILURE:
    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_FAILURE:
    case WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_FAILURE:
      return state.isRefreshing ? { ...state, isRefreshing: false } : state;
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_mount_SUCCESS:
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_navigation_SUCCESS:
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_SUCCESS:
      return storeLoaded(state, action.payload);
    case WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_refresh_SUCCESS:
      // The first rows end a refresh, and a watchlist without tickers will have none.
      return {
        ...storeLoaded(state, action.payload),
        isRefreshing: state.isRefreshing && action.payload.ULXs.length > 0,
      };

    case WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_SUBSCRIBE:
      return { ...state, liveRows: 'on' };
    case WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_UPDATE:
      return { ...state, isRefreshing: false, watchlistTickers: action.payload };
    case WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_UNSUBSCRIBE:
      return { ...state, isRefreshing: false, liveRows: 'off' };

    case WatchListsActionType.WATCH_LISTS_on_add_ticker_SUCCESS:
    case WatchListsActionType.WATCH_LISTS_on_delete_ticker_SUCCESS:
    case WatchListsActionType.WATCH_LISTS_on_collapsed_group_SUCCESS:
    case WatchListsActionType.WATCH_LISTS_on_edit_group_title_SUCCESS:
    case WatchListsActionType.WATCH_LISTS_on_update_sections_order_SUCCESS:
    case WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_SUCCESS:
    case WatchListsActionType.WATCHLISTS_on_delete_group_SUCCESS:
    case SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_SUCCESS:
    case SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_SUCCESS:
      return store(state, action.payload);

    case WatchListsActionType.WATCHLIST_NEEDS_TO_REFRESH:
      return { ...state, watchlistNeedsToRefresh: action.payload };
    default:
      return state;
  }
};

export const watchlistsReducer = (
  state = initialState,
  action: (WatchlistsAction | SecurityAnalysisAction) & EditAnswer,
): WatchlistsState => {
  const reduced = reduce(state, action);
  return 'editId' in action ? beginEdit(reduced, action) : endEdit(reduced, action);
};
