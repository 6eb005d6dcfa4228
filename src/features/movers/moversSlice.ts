import type { ULX } from '../../core/model/types';
import { type ActionOf, createAction } from '../../core/store/createAction';
import type { UlmDataRow } from '../../data/engine/dataItems';
import type { Watchlist } from '../../services/watchlists';

export interface MoversState {
  /** The fund or watchlist that was followed last. */
  source?: string;
  /** Its rows. They stay while nobody looks at them. */
  data: UlmDataRow[];
  /** From the choice of a source until its first rows. */
  isLoading: boolean;
}

export const MoversActionType = {
  MOVERS_BY_ETF_DATA_SUBSCRIBE: 'MOVERS_BY_ETF_DATA_SUBSCRIBE',
  MOVERS_BY_ETF_DATA_UPDATE: 'MOVERS_BY_ETF_DATA_UPDATE',
  MOVERS_BY_ETF_DATA_UNSUBSCRIBE: 'MOVERS_BY_ETF_DATA_UNSUBSCRIBE',
  WATCHLIST_REQUEST: 'WATCHLIST_REQUEST',
  WATCHLIST_SUCCESS: 'WATCHLIST_SUCCESS',
  WATCHLIST_FAILURE: 'WATCHLIST_FAILURE',
  MOVERS_BY_WATCHLIST_UPDATE: 'MOVERS_BY_WATCHLIST_UPDATE',
  MOVERS_BY_WATCHLIST_UNSUBSCRIBE: 'MOVERS_BY_WATCHLIST_UNSUBSCRIBE',
  ACTIVE_WATCHLIST_on_watchlist_or_qoutebox_ticker_delete_REQUEST:
    'ACTIVE_WATCHLIST_on_watchlist_or_qoutebox_ticker_delete_REQUEST',
  ACTIVE_WATCHLIST_on_watchlist_or_qoutebox_ticker_add_REQUEST:
    'ACTIVE_WATCHLIST_on_watchlist_or_qoutebox_ticker_add_REQUEST',
} as const;

export const moversActionCreators = {
  subscribeMoversByETFData: (etf: ULX) =>
    createAction(MoversActionType.MOVERS_BY_ETF_DATA_SUBSCRIBE, etf),
  updateMoversByETFData: (rows: UlmDataRow[]) =>
    createAction(MoversActionType.MOVERS_BY_ETF_DATA_UPDATE, rows),
  unsubscribeMoversByETFData: () => createAction(MoversActionType.MOVERS_BY_ETF_DATA_UNSUBSCRIBE),
  getWatchListRequest: (id: string) => createAction(MoversActionType.WATCHLIST_REQUEST, id),
  getWatchListSuccess: (watchlist: Watchlist) =>
    createAction(MoversActionType.WATCHLIST_SUCCESS, watchlist),
  getWatchListFailure: () => createAction(MoversActionType.WATCHLIST_FAILURE),
  updateMoversByWatchList: (rows: UlmDataRow[]) =>
    createAction(MoversActionType.MOVERS_BY_WATCHLIST_UPDATE, rows),
  unsubscribeMoversByWatchList: () =>
    createAction(MoversActionType.MOVERS_BY_WATCHLIST_UNSUBSCRIBE),
  /** The two below follow a saved change of the watchlist that is the source. */
  updateActiveWatchlistOnDeleteTicker: (watchlist: Watchlist) =>
    createAction(
      MoversActionType.ACTIVE_WATCHLIST_on_watchlist_or_qoutebox_ticker_delete_REQUEST,
      watchlist,
    ),
  updateActiveWatchlistOnAddTicker: (watchlist: Watchlist) =>
    createAction(
      MoversActionType.ACTIVE_WATCHLIST_on_watchlist_or_qoutebox_ticker_add_REQUEST,
      watchlist,
    ),
};
export type MoversAction = ActionOf<typeof moversActionCreators>;

export const initialState: MoversState = { data: [], isLoading: true };

export const moversReducer = (state = initialState, action: MoversAction): MoversState => {
  switch (action.type) {
    case MoversActionType.MOVERS_BY_ETF_DATA_SUBSCRIBE:
    case MoversActionType.WATCHLIST_REQUEST:
      return state.source === action.payload
        ? state
        : { source: action.payload, data: [], isLoading: true };
    case MoversActionType.MOVERS_BY_ETF_DATA_UPDATE:
    case MoversActionType.MOVERS_BY_WATCHLIST_UPDATE:
      return { ...state, data: action.payload, isLoading: false };
    default:
      return state;
  }
};
