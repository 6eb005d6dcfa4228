import { map, merge, type Observable, of } from 'rxjs';
import { type UserAction, userActionCreators, UserActionType } from '../../auth/userSlice';
import type { AppAction } from '../../core/store/appSlice';
import type { StoreAction } from '../../core/store/createAction';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { whenAll } from '../../core/store/whenAll';
import {
  type AlertsAction,
  alertsActionCreators,
  AlertsActionType,
} from '../../features/alerts/alertsSlice';
import {
  type WatchlistsAction,
  WatchListsActionType,
} from '../../features/watchlists/watchlistsSlice';

type Action = AppAction | UserAction | WatchlistsAction | AlertsAction;

/** Asks for all that belongs to the signed-in user, and gives the answer once everything is there. */
export const loadUserRecords = (
  action$: Observable<StoreAction>,
  getWatchlists: WatchlistsAction,
  answer: AppAction,
): Observable<Action> =>
  merge(
    whenAll(action$, [
      UserActionType.LOAD_USER_DATA_SUCCESS,
      WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_SUCCESS,
      AlertsActionType.ALERTS_INIT_SUCCESS,
    ]).pipe(map(() => answer)),
    of(userActionCreators.loadUserData(), getWatchlists, alertsActionCreators.alertsInit()),
  ).pipe(untilSignedOut(action$));
