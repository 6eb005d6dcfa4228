import { ofType, type StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  defer,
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
import { nextReturnOrRequest } from '../../core/store/appReturns';
import { type AppAction, appActionCreators } from '../../core/store/appSlice';
import type { StoreAction } from '../../core/store/createAction';
import { failWith } from '../../core/store/failWith';
import { getApp, getWatchlists, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { UDMService } from '../../services';
import { majorEquityIndices } from '../markets/marketLists';
import { SecurityAnalysisActionType } from '../security/securityAnalysisSlice';
import { requestWatchlist } from './getWatchlistById';
import { mapWatchlistsStructure } from './mapWatchlistsStructure';
import { inTurn } from './saveQueue';
import { createWatchlistObject } from './watchlistModel';
import {
  type WatchlistsAction,
  watchlistsActionCreators,
  WatchListsActionType,
} from './watchlistsSlice';

type WatchlistsEpic = (
  action$: Observable<WatchlistsAction>,
  state$: StateObservable<RootState>,
) => Observable<WatchlistsAction | AppAction>;

const STRUCTURE_SAVES = [
  WatchListsActionType.GET_ADD_WATCH_LISTS_SUCCESS,
  WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_SUCCESS,
  WatchListsActionType.UPDATE_WATCH_LIST_TITLE_SUCCESS,
];

const MEMBERSHIP_SAVES = [
  ...STRUCTURE_SAVES,
  WatchListsActionType.WATCH_LISTS_on_add_ticker_SUCCESS,
  WatchListsActionType.WATCH_LISTS_on_delete_ticker_SUCCESS,
  SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_SUCCESS,
  SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_SUCCESS,
];

/** Asks again when one of these saves overtakes the answer, which may be from before it. */
const loadNewerThan = <T>(
  saves: readonly string[],
  action$: Observable<StoreAction>,
  load: () => Promise<T>,
) =>
  action$.pipe(
    filter(({ type }) => saves.includes(type)),
    startWith(null),
    switchMap(() => load()),
    take(1),
  );

export const getWatchListsStructureWithULXEpic: WatchlistsEpic = action$ =>
  action$.pipe(
    ofType(WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_WITH_ULX_REQUEST),
    switchMap(({ payload: ULX }) =>
      loadNewerThan(MEMBERSHIP_SAVES, action$, () =>
        UDMService.getWatchListsStructureWithULX(ULX),
      ).pipe(
        map(({ data }) => watchlistsActionCreators.getWatchListsStructureWithULXSuccess(data)),
        catchError(error =>
          concat(
            failWith(watchlistsActionCreators.getWatchListsStructureWithULXFailure)(error),
            // Without an answer the star says that no watchlist has the security.
            nextReturnOrRequest(action$).pipe(
              map(() => watchlistsActionCreators.getWatchListsStructureWithULXRequest(ULX)),
            ),
          ),
        ),
        untilSignedOut(action$),
      ),
    ),
  );

export const getWatchListsStructureEpic: WatchlistsEpic = (action$, state$) =>
  merge(
    action$.pipe(
      ofType(
        WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_UP,
        WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_FROM_SIGN_IN,
        WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_ON_START,
        WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_REQUEST_REFRESH,
      ),
    ),
    action$.pipe(
      ofType(WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_SUCCESS),
      // Not between two drags.
      filter(() => getWatchlists(state$.value).unsavedEdits.orders.length === 0),
    ),
  ).pipe(
    switchMap(() =>
      loadNewerThan(STRUCTURE_SAVES, action$, () => UDMService.getWatchlistsStructure()).pipe(
        map(({ data }) => watchlistsActionCreators.getWatchlistsStructureSuccess(data)),
        catchError(failWith(watchlistsActionCreators.getWatchListsStructureFailure)),
        untilSignedOut(action$),
      ),
    ),
  );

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
        catchError(failWith(watchlistsActionCreators.getAddWatchListsFailure)),
        untilSignedOut(action$),
      ),
    ),
  );

/** A save whose answer is not read. */
const saveInTurn = (
  action$: Observable<WatchlistsAction>,
  save: () => Promise<unknown>,
  successes: WatchlistsAction[],
  failure: () => WatchlistsAction,
) =>
  inTurn(() =>
    defer(save).pipe(
      mergeMap(() => of(...successes)),
      catchError(failWith(failure)),
    ),
  ).pipe(untilSignedOut(action$));

export const updateWatchlistsStructureEpic: WatchlistsEpic = action$ =>
  action$.pipe(
    ofType(WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST),
    mergeMap(({ payload: items }) =>
      saveInTurn(
        action$,
        () => UDMService.updateWatchlistsStructure({ structure: items.map(({ id }) => id) }),
        [watchlistsActionCreators.getUpdateWatchListsStructureSuccess()],
        watchlistsActionCreators.getUpdateWatchListsStructureFailure,
      ),
    ),
  );

export const deleteWatchlistEpic: WatchlistsEpic = action$ =>
  action$.pipe(
    ofType(WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_REQUEST),
    mergeMap(({ payload: id }) =>
      saveInTurn(
        action$,
        () => UDMService.deleteWatchlist(id),
        [
          watchlistsActionCreators.getDeleteWatchlistSuccess(),
          watchlistsActionCreators.setUpdateWatchlistActiveItemOnDelete(id),
          watchlistsActionCreators.setUpdateMoversActiveItemOnDelete(id),
        ],
        watchlistsActionCreators.getDeleteWatchlistFailure,
      ),
    ),
  );

export const triggerSetWatchlistActiveItemOnDeleteEpic: WatchlistsEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.WL_ACTIVE_ITEM_on_delete_REQUEST),
    filter(({ payload: id }) => id === getApp(state$.value).watchlistsActiveItem?.id),
    map(() => {
      const [first] = mapWatchlistsStructure(getWatchlists(state$.value).watchlistsStructure);
      return first
        ? appActionCreators.setWatchlistActiveItemFromWLEdit(first)
        : appActionCreators.ignoreError();
    }),
  );

export const triggerSetMoversActiveItemOnDeleteEpic: WatchlistsEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.MOVERS_ACTIVE_ITEM_on_delete_REQUEST),
    filter(({ payload: id }) => id === getApp(state$.value).moversActiveItem?.id),
    map(() => appActionCreators.setMoversActiveItemFromWLEdit(majorEquityIndices[0])),
  );

export const editWatchlistTitleEpic: WatchlistsEpic = action$ =>
  action$.pipe(
    ofType(WatchListsActionType.UPDATE_WATCH_LIST_TITLE_REQUEST),
    mergeMap(({ payload: renamed }) =>
      saveInTurn(
        action$,
        () => UDMService.updateWatchlistTitle(renamed),
        [
          watchlistsActionCreators.getUpdateWatchlistTitleSuccess(),
          watchlistsActionCreators.setUpdateWatchlistActiveItemOnTitleChange(renamed),
          watchlistsActionCreators.setUpdateMoversActiveItemOnTitleChange(renamed),
        ],
        watchlistsActionCreators.getUpdateWatchlistTitleFailure,
      ),
    ),
  );

export const triggerSetWatchlistActiveItemOnTitleChangeEpic: WatchlistsEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.WL_ACTIVE_ITEM_on_edit_title_REQUEST),
    filter(({ payload: { id } }) => id === getApp(state$.value).watchlistsActiveItem?.id),
    map(({ payload: { id, title } }) =>
      appActionCreators.setWatchlistActiveItemFromWLEdit({ id, label: title }),
    ),
  );

export const triggerSetMoversActiveItemOnTitleChangeEpic: WatchlistsEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.MOVERS_ACTIVE_ITEM_on_edit_title_REQUEST),
    filter(({ payload: { id } }) => id === getApp(state$.value).moversActiveItem?.id),
    map(({ payload: { id, title } }) =>
      appActionCreators.setMoversActiveItemFromWLEdit({ id, label: title }),
    ),
  );

export const watchlistListEpics = [
  getWatchListsStructureWithULXEpic,
  getWatchListsStructureEpic,
  addWatchlistEpic,
  updateWatchlistsStructureEpic,
  deleteWatchlistEpic,
  triggerSetWatchlistActiveItemOnDeleteEpic,
  triggerSetMoversActiveItemOnDeleteEpic,
  editWatchlistTitleEpic,
  triggerSetWatchlistActiveItemOnTitleChangeEpic,
  triggerSetMoversActiveItemOnTitleChangeEpic,
];
