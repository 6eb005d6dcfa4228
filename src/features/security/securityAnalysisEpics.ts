/*
 * Turns subscribe actions for one security into streams of live rows and hands the rows to the
 * store as update actions. Both epics load inside switchMap, so a new subscribe drops the stream
 * before it, and each stream also ends at its own rest or unsubscribe action. The overview depends
 * on the quote box: it waits in the store for a quote box row of the same security with values,
 * and takes the currency for its own request from there.
 */
import { ofType, type StateObservable } from 'redux-observable';
import { filter, map, type Observable, skip, switchMap, take, takeUntil } from 'rxjs';
import type { AppAction } from '../../core/store/appSlice';
import type { FailedLoadsAction } from '../../core/store/failedLoads';
import { getSecurityAnalysis, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import type { ULX } from '../../core/model/types';
import { createUlmDataRow } from '../../data/engine/dataItems';
import { hasValues } from '../../data/engine/hasValues';
import { CommonDataKey } from '../../data/keys/CommonDataKey';
import { CommonMetaKeysEnum } from '../../data/keys/CommonMetaKeysEnum';
import { MarketDataKey } from '../../data/registry/MarketDataKey';
import { keepTrying } from '../../fetching/keepTrying';
import { loadLiveRows } from '../../services/loadLiveRows';
import {
  type SecurityAnalysisAction,
  securityAnalysisActionCreators,
  SecurityAnalysisActionType,
} from './securityAnalysisSlice';

/**
 * CommonDataKey.UNIT has a second reader besides the quote box: getTradingCurrency takes the
 * overview's currency from it.
 */
const QUOTEBOX_KEYS = [
  CommonDataKey.TICKER,
  CommonDataKey.CATEGORY,
  CommonDataKey.LAST_PRICE,
  CommonDataKey.TODAY_CHANGE_VALUE,
  CommonDataKey.UNIT,
  CommonMetaKeysEnum.TRADING_COUNTRY,
  CommonDataKey.LAST_UPDATED,
  MarketDataKey.MARKET_OBJ,
];

/** The quote box tells what the security is traded in. */
const getTradingCurrency = (ULX: ULX, state$: StateObservable<RootState>) =>
  state$.pipe(
    map(state => getSecurityAnalysis(state).quoteboxData.at(0)),
    filter(row => row?.id === ULX && hasValues(row)),
    take(1),
    map(row => {
      // The filter has let only a row with values through, so a unit that is missing or not text
      // gives an empty currency here instead of holding the overview back.
      const unit = row?.[CommonDataKey.UNIT]?.value;
      return typeof unit === 'string' ? unit : '';
    }),
  );

/**
 * Traced by lists: bare then valued sends the valued rows, while bare then bare sends one row made
 * by createUlmDataRow. The reducer thus gets an update in both cases and can end isLoadingQD. The
 * takeUntil stands below keepTrying, so a rest or unsubscribe ends the repeated attempts too.
 */
export const getQuoteboxDataEpic = (
  action$: Observable<SecurityAnalysisAction>,
): Observable<SecurityAnalysisAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(SecurityAnalysisActionType.QUOTEBOX_DATA_SUBSCRIBE),
    switchMap(({ payload: ULX }) =>
      loadLiveRows([ULX], QUOTEBOX_KEYS).pipe(
        // Only the first bare list: a later one is the answer that nobody knows the security.
        skip(1),
        map(rows => (hasValues(rows[0]) ? rows : [createUlmDataRow(ULX)])),
        map(rows => securityAnalysisActionCreators.updateQuoteboxData(rows)),
        keepTrying('quotebox', { action$ }),
        takeUntil(
          action$.pipe(
            ofType(
              SecurityAnalysisActionType.QUOTEBOX_DATA_REST,
              SecurityAnalysisActionType.QUOTEBOX_DATA_UNSUBSCRIBE,
            ),
          ),
        ),
        untilSignedOut(action$),
      ),
    ),
  );

/**
 * The currency is read once for each subscribe, so a later change of the unit does not restart a
 * running overview. The takeUntil encloses the wait for the quote box as well: a page that leaves
 * before its quotes arrive never sends the overview request.
 */
export const getOverviewDataEpic = (
  action$: Observable<SecurityAnalysisAction>,
  state$: StateObservable<RootState>,
): Observable<SecurityAnalysisAction | AppAction | FailedLoadsAction> =>
  action$.pipe(
    ofType(SecurityAnalysisActionType.OVERVIEW_DATA_SUBSCRIBE),
    switchMap(({ payload: { ULX, keys } }) =>
      getTradingCurrency(ULX, state$).pipe(
        switchMap(currency => loadLiveRows([ULX], keys, currency)),
        // The bare row too, unlike the quote box: the slice counts it as still loading.
        map(rows => securityAnalysisActionCreators.updateOverviewData(rows)),
        keepTrying('overview', {
          action$,
          // Tells an update with a bare row (false) from one with values (true), since both pass
          // through here.
          brings: ({ payload: [row] }) => hasValues(row),
        }),
        takeUntil(
          action$.pipe(
            ofType(
              SecurityAnalysisActionType.OVERVIEW_DATA_REST,
              SecurityAnalysisActionType.OVERVIEW_DATA_UNSUBSCRIBE,
            ),
          ),
        ),
        untilSignedOut(action$),
      ),
    ),
  );

/**
 * Both have to run in the same store, because the overview waits for the row that the quote box
 * epic brings.
 */
export const securityAnalysisEpics = [getQuoteboxDataEpic, getOverviewDataEpic];
