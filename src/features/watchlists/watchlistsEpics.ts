import { ofType } from 'redux-observable';
import { catchError, from, map, type Observable, of, switchMap } from 'rxjs';
import { type AppAction, appActionCreators } from '../../core/app/appSlice';
import { untilSignedOut } from '../../core/app/untilSignedOut';
import { UDMService } from '../../services';
import {
  type WatchlistsAction,
  watchlistsActionCreators,
  WatchListsActionType,
} from './watchlistsSlice';

export const getWatchListsStructureEpic = (
  action$: Observable<WatchlistsAction>,
): Observable<WatchlistsAction | AppAction> =>
  action$.pipe(
    ofType(
      WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP,
      WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN,
      WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START,
      WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH,
    ),
    switchMap(() =>
      from(UDMService.getWatchlistsStructure()).pipe(
        map(({ data }) => watchlistsActionCreators.getWatchlistsStructureSuccess(data)),
        catchError(error =>
          of(
            watchlistsActionCreators.getWatchListsStructureFailure(),
            appActionCreators.catchApiSecureError(error),
          ),
        ),
        untilSignedOut(action$),
      ),
    ),
  );

export const watchlistsEpics = [getWatchListsStructureEpic];
