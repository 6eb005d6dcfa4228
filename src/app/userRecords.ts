import { UserActionType } from '../auth/userSlice';
import type { StoreAction } from '../core/store/createAction';
import type { UserRecords, UserRecordsState } from '../core/store/userRecords';
import { AlertsActionType } from '../features/alerts/alertsSlice';
import { WatchListsActionType } from '../features/watchlists/watchlistsSlice';

/** The actions that bring the user's records. */
export const RECORD_ARRIVALS = {
  profile: UserActionType.LOAD_USER_DATA_SUCCESS,
  watchlists: WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_SUCCESS,
  alerts: AlertsActionType.ALERTS_INIT_SUCCESS,
} satisfies Record<UserRecords, string>;

export const ALL_RECORDS = Object.keys(RECORD_ARRIVALS) as UserRecords[];

export const initialState: UserRecordsState = {};

export const userRecordsReducer = (
  state = initialState,
  { type }: StoreAction,
): UserRecordsState => {
  const records = ALL_RECORDS.find(kind => RECORD_ARRIVALS[kind] === type);
  return !records || state[records] ? state : { ...state, [records]: true };
};
