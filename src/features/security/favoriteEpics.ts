import { ofType, type StateObservable } from 'redux-observable';
import { catchError, mergeMap, type Observable } from 'rxjs';
import type { ULX } from '../../core/model/types';
import type { AppAction } from '../../core/store/appSlice';
import { failWith } from '../../core/store/failWith';
import { getWatchlists, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { UDMService } from '../../services';
import type { Watchlist } from '../../services/watchlists';
import { fetchWatchlist, requestWatchlist } from '../watchlists/getWatchlistById';
import { inTurn } from '../watchlists/saveQueue';
import { applyTickerChange } from '../watchlists/tickerChanges';
import { type WatchlistsAction, watchlistsActionCreators } from '../watchlists/watchlistsSlice';
import {
  type SecurityAnalysisAction,
  securityAnalysisActionCreators,
  SecurityAnalysisActionType,
  type WatchlistTickerRequest,
} from './securityAnalysisSlice';

type Answer = SecurityAnalysisAction | WatchlistsAction | AppAction;
type FavoriteEpic = (
  action$: Observable<SecurityAnalysisAction>,
  state$: StateObservable<RootState>,
) => Observable<Answer>;

interface Save {
  apply: (watchlist: Watchlist, ULX: ULX) => Watchlist;
  send: (watchlist: Watchlist) => Promise<Watchlist | undefined>;
  success: (saved: Watchlist) => Answer;
  failure: () => Answer;
}

/** Not once another security's page is open: the request would take the marks from that one. */
const reloadMarks = (ULX: ULX, state: RootState) =>
  getWatchlists(state).markedULX === ULX
    ? [watchlistsActionCreators.getWatchListsStructureWithULXRequest(ULX)]
    : [];

const saveInTurn = (
  { groupId, ULX }: WatchlistTickerRequest,
  state$: StateObservable<RootState>,
  { apply, send, success, failure }: Save,
) =>
  inTurn(() =>
    fetchWatchlist(groupId).pipe(
      mergeMap(watchlist => requestWatchlist(() => send(apply(watchlist, ULX)))),
      mergeMap(saved => [success(saved), ...reloadMarks(ULX, state$.value)]),
      catchError(failWith(failure)),
    ),
  );

export const getAddWatchlistTickerEpic: FavoriteEpic = (action$, state$) =>
  action$.pipe(
    ofType(SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_REQUEST),
    mergeMap(({ payload }) =>
      saveInTurn(payload, state$, {
        apply: (watchlist, ULX) => applyTickerChange(watchlist, { kind: 'place', ULX }),
        send: UDMService.updateWatchlistAddTicker,
        success: securityAnalysisActionCreators.getAddWatchlistTickerSuccess,
        failure: securityAnalysisActionCreators.getAddWatchlistTickerFailure,
      }).pipe(untilSignedOut(action$)),
    ),
  );

export const getDeleteWatchlistTickerEpic: FavoriteEpic = (action$, state$) =>
  action$.pipe(
    ofType(SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_REQUEST),
    mergeMap(({ payload }) =>
      saveInTurn(payload, state$, {
        apply: (watchlist, ULX) => applyTickerChange(watchlist, { kind: 'remove', ULXs: [ULX] }),
        send: UDMService.updateWatchlistDeleteTicker,
        success: securityAnalysisActionCreators.getDeleteWatchlistTickerSuccess,
        failure: securityAnalysisActionCreators.getDeleteWatchlistTickerFailure,
      }).pipe(untilSignedOut(action$)),
    ),
  );
