/** What the user chose for the detail view of one watchlist. Lives on the device alone. */
export interface WatchlistColumnsConfig {
  watchlistId: string;
  [choice: string]: unknown;
}

export interface WatchlistsColumnsConfigState {
  data: WatchlistColumnsConfig[];
}

export const initialState: WatchlistsColumnsConfigState = { data: [] };

export const watchlistsColumnsConfigReducer = (
  state = initialState,
): WatchlistsColumnsConfigState => state;
