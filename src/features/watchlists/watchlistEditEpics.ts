import { ofType, type StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  concatMap,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  map,
  mergeMap,
  type Observable,
  of,
} from 'rxjs';
import { type AppAction, appActionCreators } from '../../core/store/appSlice';
import { failWith } from '../../core/store/failWith';
import { getApp, getWatchlists, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { UDMService } from '../../services';
import { parseErrorStatusCode } from '../../services/errors';
import type { Watchlist } from '../../services/watchlists';
import { type MoversAction, moversActionCreators } from '../movers/moversSlice';
import {
  type SecurityAnalysisAction,
  securityAnalysisActionCreators,
  SecurityAnalysisActionType,
} from '../security/securityAnalysisSlice';
import { fetchWatchlist, requestWatchlist, type SavedWatchlist } from './getWatchlistById';
import { applyStep, type Edit, getSecondStep } from './watchlistEdits';
import {
  type EditAnswer,
  getStored,
  type WatchlistsAction,
  watchlistsActionCreators,
  WatchListsActionType,
} from './watchlistsSlice';

type Answer = (WatchlistsAction | SecurityAnalysisAction | AppAction | MoversAction) & EditAnswer;
type EditEpic = (
  action$: Observable<WatchlistsAction | SecurityAnalysisAction>,
  state$: StateObservable<RootState>,
) => Observable<Answer>;

/** How a change of the list of watchlists is saved. The answers are not read. */
const getListSave = (edit: Edit) => {
  switch (edit.type) {
    case WatchListsActionType.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST: {
      const structure = edit.payload.map(({ id }) => id);
      return {
        send: () => UDMService.updateWatchlistsStructure({ structure }),
        success: watchlistsActionCreators.getUpdateWatchListsStructureSuccess(),
        then: [],
        failure: watchlistsActionCreators.getUpdateWatchListsStructureFailure(),
      };
    }
    case WatchListsActionType.DELETE_WATCH_LISTS_STRUCTURE_REQUEST:
      return {
        send: () => UDMService.deleteWatchlist(edit.payload),
        success: watchlistsActionCreators.getDeleteWatchlistSuccess(),
        then: [
          watchlistsActionCreators.setUpdateWatchlistActiveItemOnDelete(edit.payload),
          watchlistsActionCreators.setUpdateMoversActiveItemOnDelete(edit.payload),
        ],
        failure: watchlistsActionCreators.getDeleteWatchlistFailure(),
      };
    case WatchListsActionType.UPDATE_WATCH_LIST_TITLE_REQUEST:
      return {
        send: () => UDMService.updateWatchlistTitle(edit.payload),
        success: watchlistsActionCreators.getUpdateWatchlistTitleSuccess(),
        then: [
          watchlistsActionCreators.setUpdateWatchlistActiveItemOnTitleChange(edit.payload),
          watchlistsActionCreators.setUpdateMoversActiveItemOnTitleChange(edit.payload),
        ],
        failure: watchlistsActionCreators.getUpdateWatchlistTitleFailure(),
      };
    default:
      return undefined;
  }
};

const saveTicker = {
  send: UDMService.updateWatchlistAddTicker,
  success: watchlistsActionCreators.getAddWatchlistTickerSuccess,
  failure: watchlistsActionCreators.getAddWatchlistTickerFailure,
};

/** How a change of one watchlist is saved: as the whole document, in the name of its kind. */
const DOCUMENT_SAVES = {
  [WatchListsActionType.WATCH_LISTS_on_add_ticker_REQUEST]: saveTicker,
  [WatchListsActionType.WATCH_LISTS_re_add_ticker_REQUEST]: saveTicker,
  [WatchListsActionType.WATCH_LISTS_drop_ticker_REQUEST]: saveTicker,
  [WatchListsActionType.WATCH_LISTS_on_delete_ticker_REQUEST]: {
    send: UDMService.updateWatchlistDeleteTicker,
    success: watchlistsActionCreators.getDeleteWatchlistTickerSuccess,
    failure: watchlistsActionCreators.getDeleteWatchlistTickerFailure,
  },
  [WatchListsActionType.WATCH_LISTS_on_move_ticker_REQUEST]: {
    send: UDMService.updateWatchlistTickerOrder,
    success: watchlistsActionCreators.getMoveWatchlistTickerSuccess,
    failure: watchlistsActionCreators.getMoveWatchlistTickerFailure,
  },
  [WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST]: {
    send: UDMService.updateWatchlistAddGroup,
    success: watchlistsActionCreators.getAddWatchlistGroupSuccess,
    failure: watchlistsActionCreators.getAddWatchlistGroupFailure,
  },
  [WatchListsActionType.WATCH_LISTS_on_edit_group_title_REQUEST]: {
    send: UDMService.updateWatchlistEditGroup,
    success: watchlistsActionCreators.getEditWatchlistGroupTitleSuccess,
    failure: watchlistsActionCreators.getEditWatchlistGroupTitleFailure,
  },
  [WatchListsActionType.WATCH_LISTS_on_delete_group_REQUEST]: {
    send: UDMService.updateWatchlistDeleteGroup,
    success: watchlistsActionCreators.getDeleteWatchlistGroupSuccess,
    failure: watchlistsActionCreators.getDeleteWatchlistGroupFailure,
  },
  [WatchListsActionType.WATCH_LISTS_on_update_sections_order_REQUEST]: {
    send: UDMService.updateWatchlistSectionOrder,
    success: watchlistsActionCreators.getUpdateWatchlistSectionOrderSuccess,
    failure: watchlistsActionCreators.getUpdateWatchlistSectionOrderFailure,
  },
  [WatchListsActionType.WATCH_LISTS_on_collapsed_group_REQUEST]: {
    send: UDMService.updateWatchlistCollapsedGroup,
    success: watchlistsActionCreators.getCollapsedWatchlistGroupSuccess,
    failure: watchlistsActionCreators.getCollapsedWatchlistGroupFailure,
  },
  [SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_REQUEST]: {
    send: UDMService.updateWatchlistAddTicker,
    success: securityAnalysisActionCreators.getAddWatchlistTickerSuccess,
    failure: securityAnalysisActionCreators.getAddWatchlistTickerFailure,
  },
  [SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_REQUEST]: {
    send: UDMService.updateWatchlistDeleteTicker,
    success: securityAnalysisActionCreators.getDeleteWatchlistTickerSuccess,
    failure: securityAnalysisActionCreators.getDeleteWatchlistTickerFailure,
  },
};

type DocumentEdit = Extract<Edit, { type: keyof typeof DOCUMENT_SAVES }>;

const refreshIf = ({ needsToRefresh }: { needsToRefresh?: boolean }) =>
  needsToRefresh ? [watchlistsActionCreators.setWatchlistNeedsToRefresh(true)] : [];

/** Whom a saved change concerns beside the watchlist itself. */
const tellOthers = (edit: DocumentEdit, saved: Watchlist, state: RootState): Answer[] => {
  switch (edit.type) {
    case WatchListsActionType.WATCH_LISTS_on_add_ticker_REQUEST:
    case WatchListsActionType.WATCH_LISTS_re_add_ticker_REQUEST:
    case WatchListsActionType.WATCH_LISTS_drop_ticker_REQUEST:
      return [
        watchlistsActionCreators.updateMoversActiveWatchlistOnAddTicker(saved),
        ...refreshIf(edit.payload),
      ];
    case WatchListsActionType.WATCH_LISTS_on_delete_ticker_REQUEST:
      return [watchlistsActionCreators.updateMoversActiveWatchlistOnDeleteTicker(saved)];
    case WatchListsActionType.WATCH_LISTS_on_edit_group_title_REQUEST:
    case WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST:
      return refreshIf(edit.payload);
    case SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_REQUEST:
    case SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_REQUEST: {
      const { ULX } = edit.payload;
      // Not once another security's page is open: the request would take the marks from that one.
      return getWatchlists(state).markedULX === ULX
        ? [watchlistsActionCreators.getWatchListsStructureWithULXRequest(ULX)]
        : [];
    }
    default:
      return [];
  }
};

/** A title whose own save has failed goes out with the next change. Then the header follows it. */
const followTitle = ({ id, title }: SavedWatchlist, state: RootState) => {
  const active = getApp(state).watchlistsActiveItem;
  return active?.id === id && active.label !== title
    ? [watchlistsActionCreators.setUpdateWatchlistActiveItemOnTitleChange({ id, title })]
    : [];
};

const isStar = ({ type }: Edit) =>
  type === SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_REQUEST ||
  type === SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_REQUEST;

/** What the edit is applied to: the watchlist as the service has it. */
const getBase = (edit: Edit, state: RootState): Observable<Watchlist> => {
  const slice = getWatchlists(state);
  const { currentWatchlist } = getStored(slice);
  return currentWatchlist?.id === edit.watchlistId && !slice.awaitedWatchlist && !isStar(edit)
    ? of(currentWatchlist)
    : fetchWatchlist(edit.watchlistId);
};

/** After a failure without an answer nobody knows whether the service has made the change. */
const reloadIfInDoubt = (error: unknown, id: string, state: RootState) => {
  const status = parseErrorStatusCode(error);
  const { currentWatchlist, awaitedWatchlist = id } = getWatchlists(state);
  return (status === undefined || status >= 500) &&
    currentWatchlist?.id === id &&
    awaitedWatchlist === id
    ? [watchlistsActionCreators.getWatchListByIdOnNavigationRequest(id)]
    : [];
};

const saveDocument = (
  edit: DocumentEdit,
  state$: StateObservable<RootState>,
): Observable<Answer> => {
  const { editId, watchlistId } = edit;
  const { send, success, failure } = DOCUMENT_SAVES[edit.type];
  return getBase(edit, state$.value).pipe(
    mergeMap(base =>
      requestWatchlist(() => send(applyStep(base, edit))).pipe(
        mergeMap(saved => {
          const secondStep = getSecondStep(edit, base, saved);
          return concat(
            of<Answer>(secondStep ? success(saved) : { ...success(saved), savedEdit: editId }),
            defer(() => tellOthers(edit, saved, state$.value)),
            secondStep ? of(secondStep) : EMPTY,
            defer(() => followTitle(saved, state$.value)),
          );
        }),
      ),
    ),
    catchError(error =>
      concat(
        failWith(() => ({ ...failure(), failedEdit: editId }))(error),
        defer(() => reloadIfInDoubt(error, watchlistId, state$.value)),
      ),
    ),
  );
};

const saveEdit = (edit: Edit, state$: StateObservable<RootState>): Observable<Answer> => {
  const listSave = getListSave(edit);
  if (!listSave) return saveDocument(edit as DocumentEdit, state$);
  const { send, success, then, failure } = listSave;
  const { editId } = edit;
  return defer<Promise<unknown>>(send).pipe(
    mergeMap(() => [{ ...success, savedEdit: editId }, ...then]),
    catchError(failWith(() => ({ ...failure, failedEdit: editId }))),
  );
};

/**
 * Saves the oldest edit, until none is left. Each save of a watchlist sends the whole document, so
 * it must build on the answer of the one before it.
 */
export const saveEditsEpic: EditEpic = (action$, state$) =>
  state$.pipe(
    map(state => getWatchlists(state).edits.at(0)),
    distinctUntilChanged(),
    concatMap(edit => (edit ? saveEdit(edit, state$).pipe(untilSignedOut(action$)) : EMPTY)),
  );

const refuseEditEpic: EditEpic = (action$, state$) =>
  action$.pipe(
    filter(
      action => 'editId' in action && getWatchlists(state$.value).failedEdit === action.editId,
    ),
    map(() => appActionCreators.showErrorMessage('No watchlist data')),
  );

const isMoversSource = ({ id }: Watchlist, state: RootState) =>
  id === getApp(state).moversActiveItem?.id;

export const triggerUpdateMoversActiveWatchlistOnDeleteTickerEpic: EditEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.MOVERS_ACTIVE_ITEM_on_watchlist_ticker_delete_REQUEST),
    filter(({ payload }) => isMoversSource(payload, state$.value)),
    map(({ payload }) => moversActionCreators.updateActiveWatchlistOnDeleteTicker(payload)),
  );

export const triggerUpdateMoversActiveWatchlistOnAddTickerEpic: EditEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.MOVERS_ACTIVE_ITEM_on_watchlist_ticker_add_REQUEST),
    filter(({ payload }) => isMoversSource(payload, state$.value)),
    map(({ payload }) => moversActionCreators.updateActiveWatchlistOnAddTicker(payload)),
  );

export const watchlistEditEpics = [
  saveEditsEpic,
  refuseEditEpic,
  triggerUpdateMoversActiveWatchlistOnDeleteTickerEpic,
  triggerUpdateMoversActiveWatchlistOnAddTickerEpic,
];
