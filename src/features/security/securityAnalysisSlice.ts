/*
 * Keeps the live rows of the security page, with flags for what is still loading. Subscribe
 * actions raise a flag here and start a stream in the epics, whose updates then replace the rows
 * whole, without merging. The rest actions have no case in the reducer, so they end a stream and
 * leave the state as it is, while the unsubscribe actions empty the rows. Of the watchlist actions
 * only the progress is noted, in isFavoriteLoading; the watchlists they carry are not stored here.
 */
import type { ULX } from '../../core/model/types';
import { type ActionOf, createAction } from '../../core/store/createAction';
import type { UlmDataRow } from '../../data/engine/dataItems';
import type { Watchlist } from '../../services/watchlists';
import { createEdit } from '../watchlists/createEdit';

/** One row in practice: at first a bare one with only its `id`, then one with values. */
export type OverviewData = readonly UlmDataRow[];

/**
 * The currency is no part of the request, as the epic finds it in the quote box row.
 */
export interface OverviewDataRequest {
  ULX: ULX;
  /**
   * Compared by identity in the effect of useOverviewSubscription: a new array with the same keys
   * would start the subscription again.
   */
  keys: readonly string[];
}

/**
 * Serves both for adding to a watchlist and for removing from it; the action type tells which.
 */
export interface WatchlistTickerRequest {
  /** The watchlist's id. */
  groupId: string;
  ULX: ULX;
}

/** The live data of one security: that of the page which subscribed last. */
export interface SecurityAnalysisState {
  /**
   * Readers compare the first row's `id` with the security they want, as getTradingCurrency does,
   * and must expect an empty list before the first update and after an unsubscribe.
   */
  quoteboxData: UlmDataRow[];
  overviewData: OverviewData;
  /**
   * Raised by a subscribe and lowered by the next update.
   */
  isLoadingQD: boolean;
  /**
   * Raised by a subscribe and kept up by an update that brings only the bare row.
   */
  isLoadingOD: boolean;
  /** A change of a watchlist, begun with the star, is being saved. */
  isFavoriteLoading: boolean;
}

/**
 * The `as const` keeps each value a literal type, which lets the reducer's switch narrow the
 * payload for each case.
 */
export const SecurityAnalysisActionType = {
  QUOTEBOX_DATA_SUBSCRIBE: 'QUOTEBOX_DATA_SUBSCRIBE',
  QUOTEBOX_DATA_UPDATE: 'QUOTEBOX_DATA_UPDATE',
  QUOTEBOX_DATA_REST: 'QUOTEBOX_DATA_REST',
  QUOTEBOX_DATA_UNSUBSCRIBE: 'QUOTEBOX_DATA_UNSUBSCRIBE',
  OVERVIEW_DATA_SUBSCRIBE: 'OVERVIEW_DATA_SUBSCRIBE',
  OVERVIEW_DATA_UPDATE: 'OVERVIEW_DATA_UPDATE',
  OVERVIEW_DATA_REST: 'OVERVIEW_DATA_REST',
  OVERVIEW_DATA_UNSUBSCRIBE: 'OVERVIEW_DATA_UNSUBSCRIBE',
  QUOTEBOX_on_add_ticker_REQUEST: 'QUOTEBOX_on_add_ticker_REQUEST',
  QUOTEBOX_on_add_ticker_SUCCESS: 'QUOTEBOX_on_add_ticker_SUCCESS',
  QUOTEBOX_on_add_ticker_FAILURE: 'QUOTEBOX_on_add_ticker_FAILURE',
  QUOTEBOX_on_delete_ticker_REQUEST: 'QUOTEBOX_on_delete_ticker_REQUEST',
  QUOTEBOX_on_delete_ticker_SUCCESS: 'QUOTEBOX_on_delete_ticker_SUCCESS',
  QUOTEBOX_on_delete_ticker_FAILURE: 'QUOTEBOX_on_delete_ticker_FAILURE',
} as const;

/**
 * The two watchlist requests are made with createEdit and carry an `editId`, by which an answer
 * can be matched to its request. The other actions are plain ones from createAction. The quote box
 * subscribes with the bare ULX, the overview with an object, because it also has to name its keys.
 */
export const securityAnalysisActionCreators = {
  subscribeQuoteboxData: (ULX: ULX) =>
    createAction(SecurityAnalysisActionType.QUOTEBOX_DATA_SUBSCRIBE, ULX),
  updateQuoteboxData: (rows: UlmDataRow[]) =>
    createAction(SecurityAnalysisActionType.QUOTEBOX_DATA_UPDATE, rows),
  /** Ends the quotes. Unlike the end of the subscription it leaves the rows. */
  restQuoteboxData: () => createAction(SecurityAnalysisActionType.QUOTEBOX_DATA_REST),
  unsubscribeQuoteboxData: () => createAction(SecurityAnalysisActionType.QUOTEBOX_DATA_UNSUBSCRIBE),
  subscribeOverviewData: (request: OverviewDataRequest) =>
    createAction(SecurityAnalysisActionType.OVERVIEW_DATA_SUBSCRIBE, request),
  updateOverviewData: (rows: OverviewData) =>
    createAction(SecurityAnalysisActionType.OVERVIEW_DATA_UPDATE, rows),
  restOverviewData: () => createAction(SecurityAnalysisActionType.OVERVIEW_DATA_REST),
  unsubscribeOverviewData: () => createAction(SecurityAnalysisActionType.OVERVIEW_DATA_UNSUBSCRIBE),
  getAddWatchlistTickerRequest: (request: WatchlistTickerRequest) =>
    createEdit(SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_REQUEST, request, request.groupId),
  getAddWatchlistTickerSuccess: (watchlist: Watchlist) =>
    createAction(SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_SUCCESS, watchlist),
  getAddWatchlistTickerFailure: () =>
    createAction(SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_FAILURE),
  getDeleteWatchlistTickerRequest: (request: WatchlistTickerRequest) =>
    createEdit(
      SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_REQUEST,
      request,
      request.groupId,
    ),
  getDeleteWatchlistTickerSuccess: (watchlist: Watchlist) =>
    createAction(SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_SUCCESS, watchlist),
  getDeleteWatchlistTickerFailure: () =>
    createAction(SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_FAILURE),
};
/**
 * Derived from the creators, so an action added there joins the union without a change here.
 */
export type SecurityAnalysisAction = ActionOf<typeof securityAnalysisActionCreators>;

export const initialState: SecurityAnalysisState = {
  quoteboxData: [],
  overviewData: [],
  isLoadingQD: false,
  isLoadingOD: false,
  isFavoriteLoading: false,
};

/**
 * Tells the bare first row from an answer by counting keys: a row with only `id` has 1 and is a
 * seed, one with `id` and a price has 2 and is not. An empty list is no seed either, and the
 * length test before it keeps Object.keys from being given undefined.
 */
const isSeed = (rows: OverviewData) => rows.length === 1 && Object.keys(rows[0]).length <= 1;

/**
 * Builds a new object for each action it handles and returns the same one for the rest, so that
 * readers comparing by identity see no change for foreign actions.
 */
export const securityAnalysisReducer = (
  state = initialState,
  action: SecurityAnalysisAction,
): SecurityAnalysisState => {
  switch (action.type) {
    case SecurityAnalysisActionType.QUOTEBOX_DATA_SUBSCRIBE:
      // The rows stay while loading, so a page that comes back after a rest shows its former
      // values until the first update.
      return { ...state, isLoadingQD: true };
    case SecurityAnalysisActionType.QUOTEBOX_DATA_UPDATE:
      // Any update ends the loading, as the epic has already skipped the first bare list.
      return { ...state, quoteboxData: action.payload, isLoadingQD: false };
    case SecurityAnalysisActionType.QUOTEBOX_DATA_UNSUBSCRIBE:
      // With no row left, an overview that subscribes now waits until the quote box has been
      // filled again.
      return { ...state, quoteboxData: [] };
    case SecurityAnalysisActionType.OVERVIEW_DATA_SUBSCRIBE:
      return { ...state, isLoadingOD: true };
    case SecurityAnalysisActionType.OVERVIEW_DATA_UPDATE:
      // An update with the bare row stores it and keeps the flag true; the next one with values
      // turns it false.
      return { ...state, overviewData: action.payload, isLoadingOD: isSeed(action.payload) };
    case SecurityAnalysisActionType.OVERVIEW_DATA_UNSUBSCRIBE:
      return { ...state, overviewData: [] };
    case SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_REQUEST:
    case SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_REQUEST:
      return { ...state, isFavoriteLoading: true };
    case SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_SUCCESS:
    case SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_FAILURE:
    case SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_SUCCESS:
    case SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_FAILURE:
      // A failure ends the saving just as a success does, otherwise the flag would stay up after a
      // refused change.
      return { ...state, isFavoriteLoading: false };
    default:
      return state;
  }
};
