import isEqual from 'fast-deep-equal';
import { ofType, type StateObservable } from 'redux-observable';
import {
  defer,
  distinctUntilChanged,
  filter,
  map,
  type MonoTypeOperatorFunction,
  type Observable,
  startWith,
  switchMap,
  takeUntil,
  withLatestFrom,
} from 'rxjs';
import type { AppAction } from '../../core/store/appSlice';
import type { FailedLoadsAction } from '../../core/store/failedLoads';
import { getMovers, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { hasValues } from '../../data/engine/hasValues';
import { CommonDataKey } from '../../data/keys/CommonDataKey';
import { findUlmDataKeyResource } from '../../data/records/findUlmDataKeyResource';
import { UlmDataService } from '../../services';
import { keepTrying } from '../../fetching/keepTrying';
import { renewals$ } from '../../fetching/renewals';
import { loadLiveRows } from '../../services/loadLiveRows';
import { fetchWatchlist } from '../watchlists/getWatchlistById';
import { leaveIfGone } from '../watchlists/leaveIfGone';
import type { WatchlistsAction } from '../watchlists/watchlistsActions';
import { type MoversAction, moversActionCreators, MoversActionType } from './moversSlice';

const MOVERS_KEYS = [
  CommonDataKey.TICKER,
  CommonDataKey.CATEGORY,
  CommonDataKey.LAST_PRICE,
  CommonDataKey.TODAY_CHANGE_VALUE,
  CommonDataKey.TODAY_CHANGE_PCT,
  CommonDataKey.VOLUME,
  CommonDataKey.RELATIVE_VOLUME,
];

/*
 * Both kinds of source feed the same rows. So each kind ends here when the other one begins, whatever
 * the screen does.
 */
const whileIndexIsSource = <T>(action$: Observable<MoversAction>): MonoTypeOperatorFunction<T> =>
  takeUntil(
    action$.pipe(
      ofType(MoversActionType.MOVERS_BY_ETF_DATA_UNSUBSCRIBE, MoversActionType.WATCHLIST_REQUEST),
    ),
  );
const whileWatchlistIsSource = <T>(
  action$: Observable<MoversAction>,
): MonoTypeOperatorFunction<T> =>
  takeUntil(
    action$.pipe(
      ofType(
        MoversActionType.MOVERS_BY_WATCHLIST_UNSUBSCRIBE,
        MoversActionType.MOVERS_BY_ETF_DATA_SUBSCRIBE,
      ),
    ),
  );

/** Each has brought the watchlist: an answer that is still on its way may be from before it. */
const saves = (action$: Observable<MoversAction>) =>
  action$.pipe(
    ofType(
      MoversActionType.ACTIVE_WATCHLIST_on_watchlist_or_qoutebox_ticker_delete_REQUEST,
      MoversActionType.ACTIVE_WATCHLIST_on_watchlist_or_qoutebox_ticker_add_REQUEST,
    ),
  );

/** The holdings of the fund that stands for an index. */
export const getMoversByETFEpic = (
  action$: Observable<MoversAction>,
): Observable<MoversAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(MoversActionType.MOVERS_BY_ETF_DATA_SUBSCRIBE),
    switchMap(({ payload: ULX }) =>
      defer(() =>
        UlmDataService.provider.loadStaticHoldingsULXData({
          ULX,
          resources: MOVERS_KEYS.map(key => findUlmDataKeyResource(key)),
        }),
      ).pipe(
        map(rows => moversActionCreators.updateMoversByETFData(rows)),
        keepTrying('movers', { action$ }),
        whileIndexIsSource(action$),
        untilSignedOut(action$),
      ),
    ),
  );

export const getWatchListEpicById = (
  action$: Observable<MoversAction>,
  state$: StateObservable<RootState>,
): Observable<MoversAction | WatchlistsAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(MoversActionType.WATCHLIST_REQUEST),
    switchMap(({ payload: id }) =>
      // Once now, and whenever another device may have changed it.
      renewals$.pipe(
        switchMap(() => fetchWatchlist(id).pipe(takeUntil(saves(action$)))),
        // After a save the rows are no longer those of the last load.
        withLatestFrom(saves(action$).pipe(startWith(null))),
        distinctUntilChanged(
          ([before, saveBefore], [after, save]) =>
            save === saveBefore && isEqual(before.ULXs, after.ULXs),
        ),
        map(([watchlist]) => moversActionCreators.getWatchListSuccess(watchlist)),
        leaveIfGone<MoversAction>(id, [moversActionCreators.getWatchListFailure()]),
        keepTrying<MoversAction | WatchlistsAction>('movers', {
          action$,
          isQuiet: () => !getMovers(state$.value).isLoading,
          getFailure: () => [moversActionCreators.getWatchListFailure()],
        }),
        whileWatchlistIsSource(action$),
        untilSignedOut(action$),
      ),
    ),
  );

/** A saved change brings new rows, but not while nobody has asked for the movers of a watchlist. */
export const getWatchListsTickersDataByIdSuccessEpic = (
  action$: Observable<MoversAction>,
): Observable<MoversAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(MoversActionType.WATCHLIST_REQUEST),
    switchMap(() =>
      action$.pipe(
        ofType(
          MoversActionType.WATCHLIST_SUCCESS,
          MoversActionType.ACTIVE_WATCHLIST_on_watchlist_or_qoutebox_ticker_delete_REQUEST,
          MoversActionType.ACTIVE_WATCHLIST_on_watchlist_or_qoutebox_ticker_add_REQUEST,
        ),
        switchMap(({ payload: { ULXs } }) =>
          loadLiveRows(ULXs, MOVERS_KEYS).pipe(
            // An empty watchlist has no row to tell by, and must end the loading too.
            filter(rows => rows.length === 0 || hasValues(rows[0])),
            map(rows => moversActionCreators.updateMoversByWatchList(rows)),
            keepTrying('movers', { action$ }),
          ),
        ),
        whileWatchlistIsSource(action$),
        untilSignedOut(action$),
      ),
    ),
  );

export const moversEpics = [
  getMoversByETFEpic,
  getWatchListEpicById,
  getWatchListsTickersDataByIdSuccessEpic,
];
