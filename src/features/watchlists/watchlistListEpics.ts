/*
 * Loads the list of watchlists and the marks that tell which of them hold a security, creates new
 * watchlists, and keeps the chosen items of the screens in step with changes. Both loads go
 * through `loadAfterSaves`, so a save that ends while a request is under way makes them ask again.
 * They share `keepTrying` for failures and end when the user signs out. The last epic makes no
 * calls: it compares the id in an action with the chosen items in the app state and answers with
 * an update where they match.
 */
import { ofType, type StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  EMPTY,
  filter,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  startWith,
  switchMap,
  take,
} from 'rxjs';
import { type AppAction, appActionCreators } from '../../core/store/appSlice';
import type { FailedLoadsAction } from '../../core/store/failedLoads';
import { failWith } from '../../core/store/failWith';
import { getApp, getWatchlists, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { RENEW_USER_RECORDS, type RenewAction } from '../../core/store/userRecords';
import { keepTrying } from '../../fetching/keepTrying';
import { UDMService } from '../../services';
import { isInDoubt } from '../../services/errors';
import { majorEquityIndices } from '../markets/marketLists';
import { type MoversAction, moversActionCreators } from '../movers/moversSlice';
import { getWatchlistItems } from './watchlistsSelectors';
import { requestWatchlist } from './getWatchlistById';
import { createWatchlistObject } from './watchlistModel';
import {
  type EditAnswer,
  type WatchlistsAction,
  watchlistsActionCreators,
  WatchListsActionType,
} from './watchlistsSlice';

type WatchlistsEpic = (
  action$: Observable<WatchlistsAction | RenewAction>,
  state$: StateObservable<RootState>,
) => Observable<WatchlistsAction | AppAction | MoversAction | FailedLoadsAction>;

/** Asks again when a save overtakes the answer, which may be from before it. */
const loadAfterSaves = <T>(
  action$: Observable<(WatchlistsAction | RenewAction) & EditAnswer>,
  load: () => Promise<T>,
) =>
  action$.pipe(
    filter(
      ({ type, savedEdit }) =>
        !!savedEdit || type === WatchListsActionType.GET_ADD_WATCH_LISTS_SUCCESS,
    ),
    startWith(null),
    switchMap(() => load()),
    take(1),
  );

/**
 * The latest security wins, as `switchMap` drops the load for the one before. In `loadAfterSaves`,
 * `startWith` sends the first request at once; if a `savedEdit` comes by before the answer, that
 * answer is discarded and a second request goes out. `take(1)` ends the wait with the first answer
 * that gets through, so later saves cause no further loads here.
 */
export const getWatchListsStructureWithULXEpic: WatchlistsEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_REQUEST),
    switchMap(({ payload: ULX }) =>
      loadAfterSaves(action$, () => UDMService.getWatchListsStructureWithULX(ULX)).pipe(
        map(({ data }) => watchlistsActionCreators.getWatchListsStructureWithULXSuccess(data)),
        // Without an answer the star says that no watchlist has the security.
        keepTrying<WatchlistsAction>('marks', {
          action$,
          // A function, so that it looks at the marks of the moment and not at those from when the
          // request began.
          isQuiet: () => getWatchlists(state$.value).watchlistsStructureWithULX.length > 0,
          getFailure: () => [watchlistsActionCreators.getWatchListsStructureWithULXFailure()],
        }),
        untilSignedOut(action$),
      ),
    ),
  );

/**
 * Explicit requests, renewals and finished drags share one `switchMap`, so a newer cause replaces
 * a load that is still running. With two quick drags, the success of the first finds the second
 * still in `edits` and is dropped; the success of the second passes and loads the list once. This
 * needs the finished drag to have left `edits` before its success arrives here.
 */
export const getWatchListsStructureEpic: WatchlistsEpic = (action$, state$) =>
  merge(
    action$.pipe(
      ofType(
        WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP,
        WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN,
        WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START,
        WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH,
        WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_RENEWAL,
        RENEW_USER_RECORDS,
      ),
    ),
    action$.pipe(
      ofType(WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_SUCCESS),
      // Not between two drags.
      filter(
        () =>
          !getWatchlists(state$.value).edits.some(
            ({ type }) =>
              type === WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST,
          ),
      ),
    ),
  ).pipe(
    switchMap(({ type }) =>
      loadAfterSaves(action$, () => UDMService.getWatchlistsStructure()).pipe(
        map(({ data }) => watchlistsActionCreators.getWatchlistsStructureSuccess(data)),
        keepTrying<WatchlistsAction>('watchlists', {
          action$,
          // `type` is the cause that started this load. Both kinds of renewal are quiet; a load at
          // start, after signing in, on refresh or after a drag is not.
          isQuiet: () =>
            type === RENEW_USER_RECORDS ||
            type === WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_RENEWAL,
          getFailure: () => [watchlistsActionCreators.getWatchListsStructureFailure()],
        }),
        untilSignedOut(action$),
      ),
    ),
  );

/**
 * Does not pass through the queue of edits, since the id is known only from the answer. That is
 * why `loadAfterSaves` looks for GET_ADD_WATCH_LISTS_SUCCESS by its type and not by a `savedEdit`.
 * The success action precedes the choice of the new watchlist, so the state hears of the watchlist
 * before a screen is told to show it.
 */
export const addWatchlistEpic: WatchlistsEpic = action$ =>
  action$.pipe(
    ofType(WatchListsActionType.GET_ADD_WATCH_LISTS_REQUEST),
    switchMap(({ payload: title }) =>
      requestWatchlist(() => UDMService.addNewWatchlist(createWatchlistObject(title))).pipe(
        mergeMap(watchlist => [
          watchlistsActionCreators.getAddWatchlistsSuccess(watchlist),
          appActionCreators.setWatchlistsActiveItemFromWLAddWatchlist({
            id: watchlist.id,
            label: watchlist.title,
          }),
        ]),
        catchError(error =>
          concat(
            failWith(watchlistsActionCreators.getAddWatchListsFailure)(error),
            // The next try would make a second one, if only the answer was lost.
            isInDoubt(error) ? of(watchlistsActionCreators.renewWatchListsStructure()) : EMPTY,
          ),
        ),
        untilSignedOut(action$),
      ),
    ),
  );

/** Tells the screens that have chosen a watchlist what has become of it. */
export const followChosenWatchlistEpic: WatchlistsEpic = (action$, state$) =>
  action$.pipe(
    mergeMap((action): (AppAction | MoversAction)[] => {
      // Read anew for each action, after the reducers have handled it. The two items are
      // independent: one watchlist may be chosen on both screens, and each has its own actions.
      const { watchlistsActiveItem: shown, moversActiveItem: source } = getApp(state$.value);
      switch (action.type) {
        case WatchListsActionType.WL_ACTIVE_ITEM_on_delete_REQUEST: {
          if (action.payload !== shown?.id) return [];
          // The deleted watchlist must have left the list by now, or the first item could be that
          // very one. When no watchlist is left there is nothing to choose, and `ignoreError` goes
          // out instead.
          const [first] = getWatchlistItems(state$.value);
          return [
            first
              ? appActionCreators.setWatchlistActiveItemFromWLEdit(first)
              : appActionCreators.ignoreError(),
          ];
        }
        // The chosen item holds its own copy of the title as `label`, so a new title has to be
        // written there too.
        case WatchListsActionType.WL_ACTIVE_ITEM_on_edit_title_REQUEST: {
          const { id, title: label } = action.payload;
          return id === shown?.id
            ? [appActionCreators.setWatchlistActiveItemFromWLEdit({ id, label })]
            : [];
        }
        // The movers can show other sources than watchlists, so they fall back to the first major
        // index and not to the next watchlist.
        case WatchListsActionType.MOVERS_ACTIVE_ITEM_on_delete_REQUEST:
          return action.payload === source?.id
            ? [appActionCreators.setMoversActiveItemFromWLEdit(majorEquityIndices[0])]
            : [];
        case WatchListsActionType.MOVERS_ACTIVE_ITEM_on_edit_title_REQUEST: {
          const { id, title: label } = action.payload;
          return id === source?.id
            ? [appActionCreators.setMoversActiveItemFromWLEdit({ id, label })]
            : [];
        }
        // The payload is the whole watchlist here, not just an id as in the deletions above, and
        // it is handed on so that the movers can take over its new state.
        case WatchListsActionType.MOVERS_ACTIVE_ITEM_on_watchlist_ticker_delete_REQUEST:
          return action.payload.id === source?.id
            ? [moversActionCreators.updateActiveWatchlistOnDeleteTicker(action.payload)]
            : [];
        case WatchListsActionType.MOVERS_ACTIVE_ITEM_on_watchlist_ticker_add_REQUEST:
          return action.payload.id === source?.id
            ? [moversActionCreators.updateActiveWatchlistOnAddTicker(action.payload)]
            : [];
        // Every action that reaches the epics comes through here. An empty array makes `mergeMap`
        // emit nothing.
        default:
          return [];
      }
    }),
  );

export const watchlistListEpics = [
  getWatchListsStructureWithULXEpic,
  getWatchListsStructureEpic,
  addWatchlistEpic,
  followChosenWatchlistEpic,
];
