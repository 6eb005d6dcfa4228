/*
 * Loads the watchlist that is asked for and keeps the market data of its rows coming. The first
 * epic waits until no edit of that watchlist is pending, fetches it, and answers with the success
 * action of the request's cause. Unless the rows are off or already follow the watchlist, it adds
 * a subscribe action, which starts the second epic. That one reads the tickers from the current
 * watchlist in the state, so later edits reach the running subscription without a new one.
 */
import isEqual from 'fast-deep-equal';
import { ofType, type StateObservable } from 'redux-observable';
import {
  defer,
  distinctUntilChanged,
  filter,
  map,
  mergeMap,
  NEVER,
  type Observable,
  of,
  switchMap,
  take,
  takeUntil,
} from 'rxjs';
import type { AppAction } from '../../core/store/appSlice';
import type { FailedLoadsAction } from '../../core/store/failedLoads';
import { getWatchlists, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { hasValues } from '../../data/engine/hasValues';
import { findUlmDataKeyResource } from '../../data/records/findUlmDataKeyResource';
import { UlmDataService } from '../../services';
import { keepTrying } from '../../fetching/keepTrying';
import { MARKET_DATA_KEYS } from '../quotes/marketDataKeys';
import { fetchWatchlist } from './getWatchlistById';
import { leaveIfGone } from './leaveIfGone';
import { getCurrentWatchlist } from './watchlistsSelectors';
import {
  type WatchlistsAction,
  watchlistsActionCreators,
  WatchListsActionType,
} from './watchlistsSlice';

const { getWatchListTickersSubscribe, getWatchListTickersUpdate, getWatchListTickersFailure } =
  watchlistsActionCreators;

/**
 * Keyed by the request, so that the store can tell which cause an answer belongs to. A new cause
 * needs an entry here as well as a place in the `ofType` list of `getWatchlistByIdEpic`.
 */
const ANSWERS = {
  [WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_mount_REQUEST]: {
    success: watchlistsActionCreators.getWatchListByIdOnMountSuccess,
    failure: watchlistsActionCreators.getWatchListByIdOnMountFailure,
  },
  [WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_refresh_REQUEST]: {
    success: watchlistsActionCreators.getWatchListByIdOnRefreshSuccess,
    failure: watchlistsActionCreators.getWatchListByIdOnRefreshFailure,
  },
  [WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_navigation_REQUEST]: {
    success: watchlistsActionCreators.getWatchListByIdOnNavigationSuccess,
    failure: watchlistsActionCreators.getWatchListByIdOnNavigationFailure,
  },
  [WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_REQUEST]: {
    success: watchlistsActionCreators.getWatchListByIdOnPickWLSuccess,
    failure: watchlistsActionCreators.getWatchListByIdOnPickWLFailure,
  },
};

/**
 * Waits for the edits of the watchlist, and begins anew when one has come in between: the answer
 * may be from before it.
 */
const loadBetweenEdits = (id: string, state$: StateObservable<RootState>) =>
  state$.pipe(
    map(state => {
      // An edit of 'a' that comes in during the fetch turns this to false, and `switchMap` drops
      // the fetch for `NEVER`. When the last edit of 'a' has left `edits` it turns true and a new
      // fetch starts. Edits of other watchlists do not matter. `distinctUntilChanged` keeps
      // unrelated state changes from restarting the fetch.
      const { awaitedWatchlist, edits } = getWatchlists(state);
      return awaitedWatchlist === id && !edits.some(({ watchlistId }) => watchlistId === id);
    }),
    distinctUntilChanged(),
    switchMap(mayLoad => (mayLoad ? fetchWatchlist(id) : NEVER)),
    take(1),
  );

/** One stream for all causes, so that the latest request wins. */
const getWatchlistByIdEpic = (
  action$: Observable<WatchlistsAction>,
  state$: StateObservable<RootState>,
): Observable<WatchlistsAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(
      WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_mount_REQUEST,
      WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_refresh_REQUEST,
      WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_navigation_REQUEST,
      WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_REQUEST,
    ),
    switchMap(({ type, payload: id }) => {
      const { success, failure } = ANSWERS[type];
      const isPick =
        type === WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_pick_watchlist_REQUEST;
      const isRenewal =
        type === WatchListsActionType.WATCHLIST_BY_ID_watchlist_on_navigation_REQUEST;
      // Without an id there is nothing to fetch, so the request fails at once. A pick is exempt
      // and goes on to the load.
      if (!id && !isPick) return of(failure());

      // A newly added watchlist ends the load whatever its id, a deletion only the load of the
      // same watchlist. The deletion counts from its request on, without waiting for the service.
      const isNoLongerWanted = (action: WatchlistsAction) =>
        action.type === WatchListsActionType.GET_ADD_WATCH_LISTS_SUCCESS ||
        (action.type === WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_REQUEST &&
          action.payload === id);

      // Asked when the answer or the failure is there, as the user may have moved to another
      // watchlist since the request.
      const isShown = () => getCurrentWatchlist(state$.value)?.id === id;

      // The order matters: `leaveIfGone` sees an error before `keepTrying` does, and `takeUntil`
      // stands after both, so it also stops further tries.
      return loadBetweenEdits(id, state$).pipe(
        mergeMap(watchlist => {
          const { liveRows } = getWatchlists(state$.value);
          // Rows that are live follow the watchlist by themselves.
          const isFollowed = isRenewal && liveRows === 'on' && isShown();
          // With `liveRows` 'on', a renewal of the shown watchlist emits success alone, while a
          // refresh of the same one subscribes anew. The test runs before the success action goes
          // out, so a watchlist that is only now arriving does not count as shown.
          return liveRows === 'off' || isFollowed
            ? [success(watchlist)]
            : [success(watchlist), getWatchListTickersSubscribe(watchlist)];
        }),
        leaveIfGone<WatchlistsAction>(id, [failure()]),
        keepTrying<WatchlistsAction>('watchlist', {
          action$,
          // What is shown stays, without a word, but never with old prices that look live.
          isQuiet: isShown,
          // When rows are 'wanted' and the watchlist is still shown, the copy in the state is used
          // to subscribe, so a failed reload does not keep its prices from coming.
          getFailure: () => {
            const { currentWatchlist, liveRows } = getWatchlists(state$.value);
            return currentWatchlist && isShown() && liveRows === 'wanted'
              ? [failure(), getWatchListTickersSubscribe(currentWatchlist)]
              : [failure()];
          },
        }),
        takeUntil(action$.pipe(filter(isNoLongerWanted))),
        untilSignedOut(action$),
      );
    }),
  );

/**
 * Takes just the id from the payload. A new subscribe action replaces the running subscription
 * through `switchMap`, so one at most is active.
 */
export const getWatchlistTickersEpic = (
  action$: Observable<WatchlistsAction>,
  state$: StateObservable<RootState>,
): Observable<WatchlistsAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_SUBSCRIBE),
    switchMap(({ payload: { id } }) => {
      // The filter keeps the tickers of another watchlist out once the user has moved on. The deep
      // comparison lets a changed title or section order pass without a new request, as long as
      // `ULXs` has the same content in the same order.
      const ULXs$ = state$.pipe(
        map(getCurrentWatchlist),
        filter(current => current?.id === id),
        map(current => current?.ULXs ?? []),
        distinctUntilChanged(isEqual),
      );
      // `defer` calls the provider anew on each subscription and turns an exception thrown by the
      // call into an error of the stream, where `keepTrying` can handle it.
      return defer(() =>
        UlmDataService.provider.loadULXsData(
          ULXs$.pipe(
            map(ULXs => ({
              ULXs,
              resources: MARKET_DATA_KEYS.map(key => findUlmDataKeyResource(key)),
            })),
          ),
        ),
      ).pipe(
        // Any row will do: the first may be a security that the service no longer knows.
        filter(rows => rows.some(hasValues)),
        map(rows => getWatchListTickersUpdate(rows)),
        keepTrying<WatchlistsAction>('watchlistRows', {
          action$,
          getFailure: () => [getWatchListTickersFailure()],
        }),
        takeUntil(
          action$.pipe(ofType(WatchListsActionType.WATCHLIST_TICKERS_on_epic_dispatch_UNSUBSCRIBE)),
        ),
        untilSignedOut(action$),
      );
    }),
  );

export const watchlistLoadEpics = [getWatchlistByIdEpic, getWatchlistTickersEpic];
