import type { APIEnvironment } from '../model/apiEnvironment';
import type { ULX, ValueOf } from '../model/types';
import { type ActionOf, createAction } from './createAction';

export const ToastTheme = {
  Success: 'success',
  Error: 'error',
  Neutral: 'neutral',
} as const;
export type ToastTheme = ValueOf<typeof ToastTheme>;

export interface ToastMessage {
  /** Creation time in epoch milliseconds: the same text again is a new toast. */
  t: number;
  message: string;
  theme: ToastTheme;
}

/** A remembered choice: an index fund, a watchlist or a news group. */
export interface ActiveItem {
  id: string;
  label: string;
  subLabel?: string;
}

export interface AppSliceState {
  isAppLoaded: boolean;
  isDataLoading: boolean;
  moversActiveItem?: ActiveItem;
  watchlistsActiveItem?: ActiveItem;
  newsActiveItem?: ActiveItem;
  closedWebBanner: boolean;
  askedToEnableNotifications: boolean;
  /** Most recent first, without repeats. */
  recentTickers: ULX[];
  /** How many recent tickers there were when the review prompt last asked. */
  askedToReviewAtRecentTickersLength: number;
  toast?: ToastMessage;
  /** The build that last ran. */
  appVersion?: string;
  /** The builds that may still run. */
  versionAllowlist?: string[];
  apiEnvironment?: APIEnvironment;
}

export const AppActionType = {
  APP_START: 'APP_START',
  APP_STARTED: 'APP_STARTED',
  CHECK_AUTHORIZATION: 'CHECK_AUTHORIZATION',
  LOAD_AUTHORIZED_DATA: 'LOAD_AUTHORIZED_DATA',
  LOAD_AUTHORIZED_DATA_on_token_update: 'LOAD_AUTHORIZED_DATA_on_token_update',
  SET_TOKEN: 'SET_TOKEN',
  SET_TOKEN_SUCCESS: 'SET_TOKEN_SUCCESS',
  LOAD_TOKEN: 'LOAD_TOKEN',
  LOAD_TOKEN_SUCCESS: 'LOAD_TOKEN_SUCCESS',
  SET_MOVERS_ACTIVE_ITEM: 'SET_MOVERS_ACTIVE_ITEM',
  SET_WL_ACTIVE_ITEM_FROM_WL_FILTER: 'SET_WL_ACTIVE_ITEM_FROM_WL_FILTER',
  SET_WL_ACTIVE_ITEM_FROM_WL_ADD_WATCHLIST: 'SET_WL_ACTIVE_ITEM_FROM_WL_ADD_WATCHLIST',
  WL_ACTIVE_ITEM_on_watchlist_edit_REQUEST: 'WL_ACTIVE_ITEM_on_watchlist_edit_REQUEST',
  MOVERS_ACTIVE_on_watchlist_edit_REQUEST: 'MOVERS_ACTIVE_on_watchlist_edit_REQUEST',
  LOAD_MOVERS_ACTIVE_ITEM: 'LOAD_MOVERS_ACTIVE_ITEM',
  LOAD_WATCHLISTS_ACTIVE_ITEM: 'LOAD_WATCHLISTS_ACTIVE_ITEM',
  SET_MOVERS_ACTIVE_ITEM_SUCCESS: 'SET_MOVERS_ACTIVE_ITEM_SUCCESS',
  SET_WATCHLISTS_ACTIVE_ITEM_SUCCESS: 'SET_WATCHLISTS_ACTIVE_ITEM_SUCCESS',
  SET_NEWS_ACTIVE_ITEM: 'SET_NEWS_ACTIVE_ITEM',
  DATA_LOADING_START: 'DATA_LOADING_START',
  DATA_LOADING_STOP: 'DATA_LOADING_STOP',
  IGNORE_ERROR: 'IGNORE_ERROR',
  CATCH_API_ERROR: 'CATCH_API_ERROR',
  CATCH_API_SECURE_ERROR: 'CATCH_API_SECURE_ERROR',
  SHOW_TOAST_MESSAGE: 'SHOW_TOAST_MESSAGE',
  HIDE_TOAST_MESSAGE: 'HIDE_TOAST_MESSAGE',
  CHECK_APP_VERSION: 'CHECK_APP_VERSION',
  SET_APP_VERSION: 'SET_APP_VERSION',
  CHECK_APP_VERSION_FINISHED: 'CHECK_APP_VERSION_FINISHED',
  CHECK_VERSION_ALLOWLIST: 'CHECK_VERSION_ALLOWLIST',
  SET_VERSION_ALLOWLIST: 'SET_VERSION_ALLOWLIST',
  GET_API_ENVIRONMENT: 'GET_API_ENVIRONMENT',
  SET_API_ENVIRONMENT: 'SET_API_ENVIRONMENT',
  CLOSE_WEB_BANNER: 'CLOSE_WEB_BANNER',
  SET_ASKED_TO_ENABLE_NOTIFICATIONS: 'SET_ASKED_TO_ENABLE_NOTIFICATIONS',
  SET_RECENT_TICKERS: 'SET_RECENT_TICKERS',
  SET_ASKED_TO_REVIEW_AT_RECENT_TICKERS_LENGTH: 'SET_ASKED_TO_REVIEW_AT_RECENT_TICKERS_LENGTH',
} as const;

export const appActionCreators = {
  appStart: () => createAction(AppActionType.APP_START),
  appStarted: () => createAction(AppActionType.APP_STARTED),
  checkAuthorization: () => createAction(AppActionType.CHECK_AUTHORIZATION),
  loadAuthorizedData: () => createAction(AppActionType.LOAD_AUTHORIZED_DATA),
  loadAuthorizedDataOnTokenUpdate: () =>
    createAction(AppActionType.LOAD_AUTHORIZED_DATA_on_token_update),
  setToken: (token: string, refresh: string) =>
    createAction(AppActionType.SET_TOKEN, { token, refresh }),
  setTokenSuccess: () => createAction(AppActionType.SET_TOKEN_SUCCESS),
  loadToken: () => createAction(AppActionType.LOAD_TOKEN),
  loadTokenSuccess: () => createAction(AppActionType.LOAD_TOKEN_SUCCESS),
  setMoversActiveItem: (item: ActiveItem) =>
    createAction(AppActionType.SET_MOVERS_ACTIVE_ITEM, item),
  setWatchlistsActiveItemFromWLFilter: (item: ActiveItem) =>
    createAction(AppActionType.SET_WL_ACTIVE_ITEM_FROM_WL_FILTER, item),
  setWatchlistsActiveItemFromWLAddWatchlist: (item: ActiveItem) =>
    createAction(AppActionType.SET_WL_ACTIVE_ITEM_FROM_WL_ADD_WATCHLIST, item),
  setWatchlistActiveItemFromWLEdit: (item: ActiveItem) =>
    createAction(AppActionType.WL_ACTIVE_ITEM_on_watchlist_edit_REQUEST, item),
  setMoversActiveItemFromWLEdit: (item: ActiveItem) =>
    createAction(AppActionType.MOVERS_ACTIVE_on_watchlist_edit_REQUEST, item),
  loadMoversActiveItem: () => createAction(AppActionType.LOAD_MOVERS_ACTIVE_ITEM),
  loadWatchlistsActiveItem: () => createAction(AppActionType.LOAD_WATCHLISTS_ACTIVE_ITEM),
  setMoversActiveItemSuccess: (item?: ActiveItem) =>
    createAction(AppActionType.SET_MOVERS_ACTIVE_ITEM_SUCCESS, item),
  setWatchlistsActiveItemSuccess: (item?: ActiveItem) =>
    createAction(AppActionType.SET_WATCHLISTS_ACTIVE_ITEM_SUCCESS, item),
  setNewsActiveItem: (item: ActiveItem) => createAction(AppActionType.SET_NEWS_ACTIVE_ITEM, item),
  dataLoadingStart: () => createAction(AppActionType.DATA_LOADING_START),
  dataLoadingStop: () => createAction(AppActionType.DATA_LOADING_STOP),
  ignoreError: () => createAction(AppActionType.IGNORE_ERROR),
  catchApiError: (failure: unknown) => createAction(AppActionType.CATCH_API_ERROR, failure),
  catchApiSecureError: (failure: unknown) =>
    createAction(AppActionType.CATCH_API_SECURE_ERROR, failure),
  showNeutralMessage: (message: string) =>
    createAction(AppActionType.SHOW_TOAST_MESSAGE, { message, theme: ToastTheme.Neutral }),
  showErrorMessage: (message: string) =>
    createAction(AppActionType.SHOW_TOAST_MESSAGE, { message, theme: ToastTheme.Error }),
  showSuccessMessage: (message: string) =>
    createAction(AppActionType.SHOW_TOAST_MESSAGE, { message, theme: ToastTheme.Success }),
  hideToastMessage: () => createAction(AppActionType.HIDE_TOAST_MESSAGE),
  checkAppVersion: () => createAction(AppActionType.CHECK_APP_VERSION),
  setAppVersion: (version: string) => createAction(AppActionType.SET_APP_VERSION, version),
  checkAppVersionFinished: () => createAction(AppActionType.CHECK_APP_VERSION_FINISHED),
  checkVersionAllowlist: () => createAction(AppActionType.CHECK_VERSION_ALLOWLIST),
  setVersionAllowlist: (allowlist?: string[]) =>
    createAction(AppActionType.SET_VERSION_ALLOWLIST, allowlist),
  getAPIEnvironment: () => createAction(AppActionType.GET_API_ENVIRONMENT),
  setAPIEnvironment: (environment: APIEnvironment) =>
    createAction(AppActionType.SET_API_ENVIRONMENT, environment),
  closeWebBanner: () => createAction(AppActionType.CLOSE_WEB_BANNER),
  setAskedToEnableNotifications: () =>
    createAction(AppActionType.SET_ASKED_TO_ENABLE_NOTIFICATIONS),
  setRecentTickers: (tickers: ULX[]) => createAction(AppActionType.SET_RECENT_TICKERS, tickers),
  setAskedToReviewAtRecentTickersLength: (length: number) =>
    createAction(AppActionType.SET_ASKED_TO_REVIEW_AT_RECENT_TICKERS_LENGTH, length),
};
export type AppAction = ActionOf<typeof appActionCreators>;

/**
 * The token pair could not be stored. Whoever waits for "SET_TOKEN_SUCCESS" waits for this too.
 */
export const SET_TOKEN_FAILURE = 'SET_TOKEN_FAILURE';
export const setTokenFailure = () => createAction(SET_TOKEN_FAILURE);

/** Milliseconds. */
const TOGETHER = 1000;

export const initialState: AppSliceState = {
  isAppLoaded: false,
  isDataLoading: false,
  closedWebBanner: false,
  askedToEnableNotifications: false,
  recentTickers: [],
  askedToReviewAtRecentTickersLength: 0,
};

/** Calls that fail together have the same to say. */
const isSaid = ({ t, message, theme }: ToastMessage, shown?: ToastMessage) =>
  shown?.message === message && shown.theme === theme && t - shown.t < TOGETHER;

export const appReducer = (state = initialState, action: AppAction): AppSliceState => {
  switch (action.type) {
    case AppActionType.APP_STARTED:
      return { ...state, isAppLoaded: true };
    case AppActionType.DATA_LOADING_START:
      return { ...state, isDataLoading: true };
    case AppActionType.DATA_LOADING_STOP:
    case AppActionType.CATCH_API_ERROR:
    case AppActionType.CATCH_API_SECURE_ERROR:
      return { ...state, isDataLoading: false };
    case AppActionType.SET_MOVERS_ACTIVE_ITEM_SUCCESS:
      return { ...state, moversActiveItem: action.payload };
    case AppActionType.SET_WATCHLISTS_ACTIVE_ITEM_SUCCESS:
      return { ...state, watchlistsActiveItem: action.payload };
    case AppActionType.SET_NEWS_ACTIVE_ITEM:
      return { ...state, newsActiveItem: action.payload };
    case AppActionType.SHOW_TOAST_MESSAGE: {
      const toast = { t: Date.now(), ...action.payload };
      return isSaid(toast, state.toast) ? state : { ...state, toast };
    }
    case AppActionType.HIDE_TOAST_MESSAGE:
      return { ...state, toast: undefined };
    case AppActionType.SET_APP_VERSION:
      return { ...state, appVersion: action.payload };
    case AppActionType.SET_VERSION_ALLOWLIST:
      return { ...state, versionAllowlist: action.payload };
    case AppActionType.SET_API_ENVIRONMENT:
      return { ...state, apiEnvironment: action.payload };
    case AppActionType.CLOSE_WEB_BANNER:
      return { ...state, closedWebBanner: true };
    case AppActionType.SET_ASKED_TO_ENABLE_NOTIFICATIONS:
      return { ...state, askedToEnableNotifications: true };
    case AppActionType.SET_RECENT_TICKERS:
      return { ...state, recentTickers: action.payload };
    case AppActionType.SET_ASKED_TO_REVIEW_AT_RECENT_TICKERS_LENGTH:
      return { ...state, askedToReviewAtRecentTickersLength: action.payload };
    default:
      return state;
  }
};
