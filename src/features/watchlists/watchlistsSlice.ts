import { type ActionOf, createAction } from '../../core/createAction';
import type { UlmDataRow } from '../../data/engine/dataItems';
import type { Watchlist, WatchlistStructureItem } from '../../services/watchlists';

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
  /** The same list, each marked whether it holds the security that was asked for last. */
  watchlistsStructureWithULX: (WatchlistStructureItem & { isULXIncluded: boolean })[];
  watchlistNeedsToRefresh: boolean;
}

export const WatchListsActionType = {
  GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP',
  GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN',
  GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START',
  GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH: 'GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH',
  GET_WATCH_LISTS_STRUCTURE_SUCCESS: 'GET_WATCH_LISTS_STRUCTURE_SUCCESS',
  GET_WATCH_LISTS_STRUCTURE_FAILURE: 'GET_WATCH_LISTS_STRUCTURE_FAILURE',
} as const;

export const watchlistsActionCreators = {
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
};

export const watchlistsReducer = (
  state = initialState,
  action: WatchlistsAction,
): WatchlistsState => {
  switch (action.type) {
    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH:
      return { ...state, isRefreshing: true };
    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_SUCCESS:
      return { ...state, isRefreshing: false, watchlistsStructure: action.payload };
    case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_FAILURE:
      return { ...state, isRefreshing: false };
    default:
      return state;
  }
};
