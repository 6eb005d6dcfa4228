import { type ActionOf, createAction, type StoreAction } from './createAction';
import { REPEAT_FAILED_LOADS, type UserRecords } from './userRecords';

/** The loads behind the screens that would show nothing without them. */
export type LoadName =
  | UserRecords
  /** What the device remembers. Without it the app does not start. */
  | 'device'
  | 'versionAllowlist'
  | 'markets'
  | 'marketList'
  | 'movers'
  | 'watchlist'
  | 'watchlistRows'
  | 'quotebox'
  | 'overview'
  | 'marks';

/** "refused": the service will not give it, however often it is asked. */
export type LoadFailure = 'failed' | 'refused';

/** Those that have failed and not come since. */
export type FailedLoadsState = Readonly<Partial<Record<LoadName, LoadFailure>>>;

/** A screen by itself, as in its test, may have a part of the store alone. */
interface StateWithFailures {
  failedLoads?: FailedLoadsState;
}

export const hasLoadFailed =
  (load: LoadName) =>
  ({ failedLoads }: StateWithFailures) =>
    !!failedLoads?.[load];

export const FailedLoadsActionType = {
  LOAD_FAILED: 'LOAD_FAILED',
  LOAD_BEGINS_ANEW: 'LOAD_BEGINS_ANEW',
} as const;
export const failedLoadsActionCreators = {
  loadFailed: (load: LoadName, failure: LoadFailure = 'failed') =>
    createAction(FailedLoadsActionType.LOAD_FAILED, { load, failure }),
  /** It has come at last, or it is now for something else. */
  loadBeginsAnew: (load: LoadName) => createAction(FailedLoadsActionType.LOAD_BEGINS_ANEW, load),
};
export type FailedLoadsAction = ActionOf<typeof failedLoadsActionCreators>;

export const initialState: FailedLoadsState = {};

type Action =
  FailedLoadsAction | (StoreAction<typeof REPEAT_FAILED_LOADS> & { payload?: undefined });

export const failedLoadsReducer = (state = initialState, action: Action): FailedLoadsState => {
  switch (action.type) {
    case FailedLoadsActionType.LOAD_FAILED: {
      const { load, failure } = action.payload;
      return state[load] === failure ? state : { ...state, [load]: failure };
    }
    case FailedLoadsActionType.LOAD_BEGINS_ANEW:
      return state[action.payload] ? { ...state, [action.payload]: undefined } : state;
    // Whoever asks again sees that something runs.
    case REPEAT_FAILED_LOADS:
      return initialState;
    default:
      return state;
  }
};
