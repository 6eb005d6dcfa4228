import { ofType } from 'redux-observable';
import { catchError, concatMap, from, map, type Observable, of, switchMap } from 'rxjs';
import { isRecord } from '../../core/checks';
import {
  type ActiveItem,
  type AppAction,
  appActionCreators,
  AppActionType,
  setTokenFailure,
} from '../../core/store/appSlice';
import { type ReportingAction, reportingActionCreators } from '../../core/store/reportingSlice';
import i18n from '../../core/texts';
import { CODE_STATUS, parseErrorMessage, parseErrorStatusCode } from '../../services/errors';
import { AsyncStorageAPI } from '../../services/storage/AsyncStorageAPI';
import { clearToken, saveToken } from '../../services/tokens';

const somethingWentWrong = () =>
  appActionCreators.showErrorMessage(i18n.t('errors:something_went_wrong'));

const answerFailure = (failure: unknown): (AppAction | ReportingAction)[] => {
  const status = String(parseErrorStatusCode(failure) ?? '');
  // The HTTP client has signed the user out and said why.
  if (status === CODE_STATUS.UNAUTHORIZED) return [appActionCreators.ignoreError()];
  if (status.startsWith('5')) {
    return [somethingWentWrong(), reportingActionCreators.sendApiReportRequest(failure)];
  }
  return [appActionCreators.showErrorMessage(parseErrorMessage(failure))];
};

export const catchApiErrorEpic = (
  action$: Observable<AppAction>,
): Observable<AppAction | ReportingAction> =>
  action$.pipe(
    ofType(AppActionType.CATCH_API_ERROR),
    concatMap(({ payload: failure }) => {
      try {
        return of(...answerFailure(failure));
      } catch {
        return of(somethingWentWrong());
      }
    }),
  );

export const catchApiSecureErrorEpic = (action$: Observable<AppAction>): Observable<AppAction> =>
  action$.pipe(
    ofType(AppActionType.CATCH_API_SECURE_ERROR),
    map(({ payload: failure }) => appActionCreators.catchApiError(failure)),
  );

const readActiveItem = (text: string | null | undefined): ActiveItem | undefined => {
  const item: unknown = text ? JSON.parse(text) : undefined;
  return isRecord(item) && typeof item.id === 'string'
    ? (item as unknown as ActiveItem)
    : undefined;
};

/** The remembered item, or none when there is none that can be read. */
const loadActiveItem = (read: () => Promise<string | null | undefined>) =>
  from(read()).pipe(
    map(readActiveItem),
    catchError(() => of(undefined)),
  );

export const loadMoversActiveItemEpic = (action$: Observable<AppAction>): Observable<AppAction> =>
  action$.pipe(
    ofType(AppActionType.LOAD_MOVERS_ACTIVE_ITEM),
    switchMap(() => loadActiveItem(AsyncStorageAPI.getMoversActiveItem)),
    map(item => appActionCreators.setMoversActiveItemSuccess(item)),
  );

export const loadWatchlistsActiveItemEpic = (
  action$: Observable<AppAction>,
): Observable<AppAction> =>
  action$.pipe(
    ofType(AppActionType.LOAD_WATCHLISTS_ACTIVE_ITEM),
    switchMap(() => loadActiveItem(AsyncStorageAPI.getWatchlistsActiveItem)),
    map(item => appActionCreators.setWatchlistsActiveItemSuccess(item)),
  );

// Written first: what the app shows and what the device remembers must agree.
export const setMoversActiveItemEpic = (action$: Observable<AppAction>): Observable<AppAction> =>
  action$.pipe(
    ofType(
      AppActionType.SET_MOVERS_ACTIVE_ITEM,
      AppActionType.MOVERS_ACTIVE_on_watchlist_edit_REQUEST,
    ),
    switchMap(({ payload: item }) =>
      from(AsyncStorageAPI.setMoversActiveItem(JSON.stringify(item))).pipe(
        map(() => appActionCreators.setMoversActiveItemSuccess(item)),
        catchError(() => of(appActionCreators.ignoreError())),
      ),
    ),
  );

export const setWatchlistsActiveItemEpic = (
  action$: Observable<AppAction>,
): Observable<AppAction> =>
  action$.pipe(
    ofType(
      AppActionType.SET_WL_ACTIVE_ITEM_FROM_WL_FILTER,
      AppActionType.SET_WL_ACTIVE_ITEM_FROM_WL_ADD_WATCHLIST,
      AppActionType.WL_ACTIVE_ITEM_on_watchlist_edit_REQUEST,
    ),
    switchMap(({ payload: item }) =>
      from(AsyncStorageAPI.setWatchlistsActiveItem(JSON.stringify(item))).pipe(
        map(() => appActionCreators.setWatchlistsActiveItemSuccess(item)),
        catchError(() => of(appActionCreators.ignoreError())),
      ),
    ),
  );

export const setTokenEpic = (
  action$: Observable<AppAction>,
): Observable<AppAction | ReturnType<typeof setTokenFailure>> =>
  action$.pipe(
    ofType(AppActionType.SET_TOKEN),
    switchMap(({ payload: { token, refresh } }) =>
      from(saveToken(token, refresh)).pipe(
        map(() => appActionCreators.setTokenSuccess()),
        // Half a session would be worse than none.
        catchError(error => {
          void clearToken().catch(() => undefined);
          return of(appActionCreators.catchApiError(error), setTokenFailure());
        }),
      ),
    ),
  );
