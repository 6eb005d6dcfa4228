import { ofType, type StateObservable } from 'redux-observable';
import { filter, map, type Observable, switchMap, takeUntil } from 'rxjs';
import type { ULX } from '../../core/model/types';
import type { AppAction } from '../../core/store/appSlice';
import type { FailedLoadsAction } from '../../core/store/failedLoads';
import { getMarket, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { hasValues } from '../../data/engine/hasValues';
import { keepTrying } from '../../fetching/keepTrying';
import { loadLiveRows } from '../../services/loadLiveRows';
import { MARKET_DATA_KEYS } from '../quotes/marketDataKeys';
import { type MarketAction, marketActionCreators, MarketActionType } from './marketSlice';

const loadRows = (rows: readonly { id: ULX }[]) =>
  loadLiveRows(
    rows.map(({ id }) => id),
    MARKET_DATA_KEYS,
  );

export const majorMarketDataEpic = (
  action$: Observable<MarketAction>,
  state$: StateObservable<RootState>,
): Observable<MarketAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(MarketActionType.MAJOR_MARKET_DATA_SUBSCRIBE),
    switchMap(() =>
      loadRows(getMarket(state$.value).major).pipe(
        // Rows without values would end the screen's loading too early.
        filter(([first]) => hasValues(first)),
        map(rows => marketActionCreators.updateMajorMarketData(rows)),
        keepTrying('markets', { action$ }),
        takeUntil(action$.pipe(ofType(MarketActionType.MAJOR_MARKET_DATA_UNSUBSCRIBE))),
        untilSignedOut(action$),
      ),
    ),
  );

export const detailedMarketDataEpic = (
  action$: Observable<MarketAction>,
  state$: StateObservable<RootState>,
): Observable<MarketAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(MarketActionType.DETAILED_MARKET_DATA_SUBSCRIBE),
    switchMap(() =>
      loadRows(getMarket(state$.value).detailed).pipe(
        filter(([first]) => hasValues(first)),
        map(rows => marketActionCreators.updateDetailedMarketData(rows)),
        keepTrying('marketList', { action$ }),
        takeUntil(action$.pipe(ofType(MarketActionType.DETAILED_MARKET_DATA_UNSUBSCRIBE))),
        untilSignedOut(action$),
      ),
    ),
  );

export const marketEpics = [majorMarketDataEpic, detailedMarketDataEpic];
