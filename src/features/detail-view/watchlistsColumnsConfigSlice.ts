/*
 * Holds what the user chose for the table of each watchlist and changes it through a Redux
 * reducer. The list of configs is replaced as a whole by the success action; the actions that
 * carry a watchlistId go through changeConfig, which merges a few fields into the one matching
 * config. Objects are never changed in place, and configs that were not touched keep their
 * identity, so memos that compare by reference hold for the other watchlists. No edit creates a
 * config: for an id without one the state comes back as it was.
 */
import type { WatchlistColumnSortingOrder } from '../../core/model/appTypes';
import { type ActionOf, createAction } from '../../core/store/createAction';
import {
  type SectionCollapsedState,
  updateSectionCollapsedState,
} from '../watchlists/sectionCollapsedState';
import type { UlmDataSourceSubItem } from './catalogue/dataSourceItems';
import type { ValueUnitCurrencyFactorType } from './catalogue/ValueUnitCurrencyFactorType';

export interface WatchlistColumnSorting {
  /** A column's key, or "ticker". It stays when the column is removed. */
  columnKey: string;
  order: WatchlistColumnSortingOrder;
}

/** What the user chose for the detail view of one watchlist. Lives on the device alone. */
export interface WatchlistColumnsConfig {
  /**
   * Joins the config to its watchlist. The list should hold an id once: with a repeat,
   * changeConfig would change just the first match.
   */
  watchlistId: string;
  /**
   * Null while the user has chosen no column to sort by.
   */
  sorted: WatchlistColumnSorting | null;
  /**
   * Also goes into the request for live values, through useDetailViewData, so a change here
   * affects the stream and not just the display.
   */
  currency: string;
  /** In display order. The screens see to the limit and refuse repeats; the slice does not. */
  columns: readonly UlmDataSourceSubItem[];
  /** A section without an entry is expanded. */
  sectionsCollapsedState: readonly SectionCollapsedState[];
  currencyDenomination: ValueUnitCurrencyFactorType;
}

export interface WatchlistsColumnsConfigState {
  data: readonly WatchlistColumnsConfig[];
}

/**
 * Without "as const" the values would widen to plain strings, and the cases of the reducer could
 * no longer tell the payloads apart by type.
 */
export const WatchListsColumnConfigActionType = {
  UPDATE_DETAIL_VIEW_WATCHLISTS_LIST_on_watchlists_screen_mount_REQUEST:
    'UPDATE_DETAIL_VIEW_WATCHLISTS_LIST_on_watchlists_screen_mount_REQUEST',
  UPDATE_DETAIL_VIEW_WATCHLISTS_LIST_SUCCESS: 'UPDATE_DETAIL_VIEW_WATCHLISTS_LIST_SUCCESS',
  ADD_WATCHLIST_COLUMN: 'ADD_WATCHLIST_COLUMN',
  DELETE_WATCHLIST_COLUMN: 'DELETE_WATCHLIST_COLUMN',
  TOGGLE_WATCHLIST_GROUP_COLLAPSED_STATE: 'TOGGLE_WATCHLIST_GROUP_COLLAPSED_STATE',
  UPDATE_WATCHLIST_COLUMNS: 'UPDATE_WATCHLIST_COLUMNS',
  SET_WATCHLIST_COLUMN_CONFIG_SORTING: 'SET_WATCHLIST_COLUMN_CONFIG_SORTING',
  DELETE_WATCHLIST_COLUMN_CONFIG_SORTING: 'DELETE_WATCHLIST_COLUMN_CONFIG_SORTING',
  SET_WATCHLIST_COLUMN_CONFIG_CURRENCY: 'SET_WATCHLIST_COLUMN_CONFIG_CURRENCY',
  SET_CURRENCY_DENOMINATION_CONFIG: 'SET_CURRENCY_DENOMINATION_CONFIG',
} as const;
const Type = WatchListsColumnConfigActionType;

interface OfWatchlist {
  watchlistId: string;
}

export const watchlistsColumnsConfigActionCreators = {
  updateDetailViewWatchlistsListOnWatchlistsScreenMountRequest: () =>
    createAction(Type.UPDATE_DETAIL_VIEW_WATCHLISTS_LIST_on_watchlists_screen_mount_REQUEST),
  // The payload becomes the stored list itself, not a copy, so the caller must not change it
  // afterwards.
  updateDetailViewWatchlistsListSuccess: (payload: readonly WatchlistColumnsConfig[]) =>
    createAction(Type.UPDATE_DETAIL_VIEW_WATCHLISTS_LIST_SUCCESS, payload),
  addWatchlistColumn: (payload: OfWatchlist & { newColumn: UlmDataSourceSubItem }) =>
    createAction(Type.ADD_WATCHLIST_COLUMN, payload),
  deleteWatchlistColumn: (payload: OfWatchlist & { deleteColumnId: string }) =>
    createAction(Type.DELETE_WATCHLIST_COLUMN, payload),
  // Carries the state of one section next to the watchlistId. How it combines with the stored list
  // is up to updateSectionCollapsedState.
  toggleWatchlistGroupCollapsedState: (payload: OfWatchlist & SectionCollapsedState) =>
    createAction(Type.TOGGLE_WATCHLIST_GROUP_COLLAPSED_STATE, payload),
  updateWatchlistColumns: (payload: OfWatchlist & { columns: readonly UlmDataSourceSubItem[] }) =>
    createAction(Type.UPDATE_WATCHLIST_COLUMNS, payload),
  setWatchlistColumnConfigSorting: (payload: OfWatchlist & WatchlistColumnSorting) =>
    createAction(Type.SET_WATCHLIST_COLUMN_CONFIG_SORTING, payload),
  removeWatchlistColumnConfigSorting: (payload: OfWatchlist) =>
    createAction(Type.DELETE_WATCHLIST_COLUMN_CONFIG_SORTING, payload),
  setWatchlistColumnConfigCurrency: (payload: OfWatchlist & { currency: string }) =>
    createAction(Type.SET_WATCHLIST_COLUMN_CONFIG_CURRENCY, payload),
  setWatchlistColumnConfigCurrencyDenomination: (
    payload: OfWatchlist & { denomination: ValueUnitCurrencyFactorType },
  ) => createAction(Type.SET_CURRENCY_DENOMINATION_CONFIG, payload),
};
export type WatchlistsColumnsConfigAction = ActionOf<typeof watchlistsColumnsConfigActionCreators>;

export const initialState: WatchlistsColumnsConfigState = { data: [] };

/**
 * Merges the result of getChanges over one config. With configs A and B and an edit of B's
 * currency, the result is a new list of the same A and a new B, whose other fields are kept.
 * getChanges gets the stored config, so that it can build on the old values, and is called only
 * when there is a match.
 */
const changeConfig = (
  state: WatchlistsColumnsConfigState,
  { watchlistId }: OfWatchlist,
  getChanges: (config: WatchlistColumnsConfig) => Partial<WatchlistColumnsConfig>,
): WatchlistsColumnsConfigState => {
  // Looked up first, because map returns a new array even when nothing matches; an unknown id must
  // give back the same state.
  const changed = state.data.find(config => config.watchlistId === watchlistId);
  return changed
    ? {
        ...state,
        data: state.data.map(config =>
          config === changed ? { ...config, ...getChanges(config) } : config,
        ),
      }
    : state;
};

/**
 * Type and payload are destructured together in the parameter, which lets TypeScript narrow the
 * payload in each case.
 */
export const watchlistsColumnsConfigReducer = (
  state = initialState,
  { type, payload }: WatchlistsColumnsConfigAction,
): WatchlistsColumnsConfigState => {
  switch (type) {
    case Type.UPDATE_DETAIL_VIEW_WATCHLISTS_LIST_SUCCESS:
      // The same list again is no reason to write to the device or to redraw.
      return payload === state.data ? state : { ...state, data: payload };
    // The new column goes last: adding c to [a, b] gives [a, b, c].
    case Type.ADD_WATCHLIST_COLUMN:
      return changeConfig(state, payload, ({ columns }) => ({
        columns: [...columns, payload.newColumn],
      }));
    // Drops each column with that key. A key that is not there leaves the same columns, but still
    // in a new array and a new config.
    case Type.DELETE_WATCHLIST_COLUMN:
      return changeConfig(state, payload, ({ columns }) => ({
        columns: columns.filter(({ key }) => key !== payload.deleteColumnId),
      }));
    case Type.TOGGLE_WATCHLIST_GROUP_COLLAPSED_STATE:
      return changeConfig(state, payload, config => ({
        sectionsCollapsedState: updateSectionCollapsedState(config, payload),
      }));
    // Takes the given list as it is, so it serves for a new order as well as for several additions
    // or removals at once.
    case Type.UPDATE_WATCHLIST_COLUMNS:
      return changeConfig(state, payload, () => ({ columns: payload.columns }));
    // The two fields are picked by name to keep the payload's watchlistId out of the stored
    // sorting.
    case Type.SET_WATCHLIST_COLUMN_CONFIG_SORTING:
      return changeConfig(state, payload, () => ({
        sorted: { columnKey: payload.columnKey, order: payload.order },
      }));
    case Type.DELETE_WATCHLIST_COLUMN_CONFIG_SORTING:
      return changeConfig(state, payload, () => ({ sorted: null }));
    case Type.SET_WATCHLIST_COLUMN_CONFIG_CURRENCY:
      return changeConfig(state, payload, () => ({ currency: payload.currency }));
    case Type.SET_CURRENCY_DENOMINATION_CONFIG:
      return changeConfig(state, payload, () => ({ currencyDenomination: payload.denomination }));
    // The screen mount request ends here too: it carries no data, and the list changes only with
    // the success action. Returning the same object tells subscribers that nothing has changed.
    default:
      return state;
  }
};
