import { UserActionType } from '../auth/userSlice';
import type { StoreAction } from '../core/store/createAction';
import type { RecordsLoad, UserRecords, UserRecordsState } from '../core/store/userRecords';
import { AlertsActionType } from '../features/alerts/alertsSlice';
import { WatchListsActionType } from '../features/watchlists/watchlistsSlice';

interface LoadActions {
  requests: readonly string[];
  success: string;
  failure: string;
}

/** The actions that tell how each load of the user's records goes. */
export const RECORD_LOADS: Record<UserRecords, LoadActions> = {
  profile: {
    requests: [UserActionType.LOAD_USER_DATA],
    success: UserActionType.LOAD_USER_DATA_SUCCESS,
    failure: UserActionType.GET_USER_PROFILE_FAILURE,
  },
  watchlists: {
    requests: [
      WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN,
      WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP,
      WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START,
    ],
    success: WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_SUCCESS,
    failure: WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_FAILURE,
  },
  alerts: {
    requests: [AlertsActionType.ALERTS_INIT],
    success: AlertsActionType.ALERTS_INIT_SUCCESS,
    failure: AlertsActionType.LOAD_ALERTS_DATA_FAILURE,
  },
};
const ALL = Object.entries(RECORD_LOADS) as [UserRecords, LoadActions][];

/** What is there stays there: a later load that fails takes nothing away. */
const getNextLoad = (
  { requests, success, failure }: LoadActions,
  type: string,
  load?: RecordsLoad,
): RecordsLoad | undefined => {
  if (load === 'loaded' || type === success) return 'loaded';
  if (requests.includes(type)) return 'loading';
  return type === failure && load === 'loading' ? 'failed' : load;
};

export const initialState: UserRecordsState = {};

export const userRecordsReducer = (
  state = initialState,
  { type }: StoreAction,
): UserRecordsState => {
  // Each action belongs to one load at the most.
  for (const [records, actions] of ALL) {
    const load = getNextLoad(actions, type, state[records]);
    if (load !== state[records]) return { ...state, [records]: load };
  }
  return state;
};
