import { ofType } from 'redux-observable';
import { concat, ignoreElements, map, merge, type Observable, of, repeat, takeUntil } from 'rxjs';
import { type UserAction, userActionCreators } from '../../auth/userSlice';
import type { AppAction } from '../../core/store/appSlice';
import type { StoreAction } from '../../core/store/createAction';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import type { UserRecords } from '../../core/store/userRecords';
import { whenAll } from '../../core/store/whenAll';
import { type AlertsAction, alertsActionCreators } from '../../features/alerts/alertsSlice';
import type { WatchlistsAction } from '../../features/watchlists/watchlistsSlice';
import { RECORD_LOADS } from '../userRecords';
import { whenWorthRepeating } from './whenWorthRepeating';

type Action = AppAction | UserAction | WatchlistsAction | AlertsAction;

/**
 * Asks for all that belongs to the signed-in user, again where a load fails, and gives the answer
 * once everything is there.
 */
export const loadUserRecords = (
  action$: Observable<StoreAction>,
  getWatchlists: WatchlistsAction,
  answer: AppAction,
): Observable<Action> => {
  const loadUntilThere = (records: UserRecords, request: Action): Observable<Action> => {
    const { success, failure } = RECORD_LOADS[records];
    return concat(of(request), whenWorthRepeating(action$, failure).pipe(ignoreElements())).pipe(
      repeat(),
      takeUntil(action$.pipe(ofType(success))),
    );
  };
  return merge(
    whenAll(
      action$,
      Object.values(RECORD_LOADS).map(({ success }) => success),
    ).pipe(map(() => answer)),
    loadUntilThere('profile', userActionCreators.loadUserData()),
    loadUntilThere('watchlists', getWatchlists),
    loadUntilThere('alerts', alertsActionCreators.alertsInit()),
  ).pipe(untilSignedOut(action$));
};
