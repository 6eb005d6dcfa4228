import { ofType } from 'redux-observable';
import { exhaustMap, type Observable } from 'rxjs';
import { type AuthAction, AuthActionType } from '../../auth/authSlice';
import { appActionCreators } from '../../core/store/appSlice';
import type { StoreAction } from '../../core/store/createAction';
import { watchlistsActionCreators } from '../../features/watchlists/watchlistsSlice';
import { loadUserRecords } from './loadUserRecords';

/**
 * A log-in tells of both successes, a sign-up of the second alone. The records are loaded once, and
 * a new user's alerts with them: they would have none until the next start.
 */
export const loadAfterSignInEpic = (action$: Observable<AuthAction>): Observable<StoreAction> =>
  action$.pipe(
    ofType(AuthActionType.SIGN_IN_SUCCESS, AuthActionType.SIGN_UP_SUCCESS),
    exhaustMap(({ type }) =>
      loadUserRecords(
        action$,
        type === AuthActionType.SIGN_IN_SUCCESS
          ? watchlistsActionCreators.getWatchListsStructureRequestFromSignIn()
          : watchlistsActionCreators.getWatchListsStructureRequestFromSignUp(),
        appActionCreators.dataLoadingStop(),
      ),
    ),
  );
