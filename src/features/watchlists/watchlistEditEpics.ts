import type { StateObservable } from 'redux-observable';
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
import type { ULX } from '../../core/model/types';
import { type AppAction, appActionCreators } from '../../core/store/appSlice';
import { failWith } from '../../core/store/failWith';
import { getApp, getWatchlists, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import i18n from '../../core/texts';
import { UDMService } from '../../services';
import { parseErrorStatusCode } from '../../services/errors';
import type { Watchlist } from '../../services/watchlists';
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

const Type = WatchListsActionType;
const actions = watchlistsActionCreators;
const star = securityAnalysisActionCreators;

type Answer = (WatchlistsAction | SecurityAnalysisAction | AppAction) & EditAnswer;
type EditEpic = (
  action$: Observable<WatchlistsAction | SecurityAnalysisAction>,
  state$: StateObservable<RootState>,
) => Observable<Answer>;

/** A change of the list of watchlists has a call of its own, whose answer is not read. */
interface ListSave {
  call: () => Promise<unknown>;
  success: () => Answer;
  failure: () => Answer;
  then?: Answer[];
}

/** All others send the whole watchlist. */
interface DocumentSave {
  send: (watchlist: Watchlist) => Promise<Watchlist | undefined>;
  success: (saved: Watchlist) => Answer;
  failure: () => Answer;
  /** Tells those whom the change concerns beside the watchlist itself. */
  then?: (saved: Watchlist, state: RootState) => Answer[];
}

const refreshIf = ({ needsToRefresh }: { needsToRefresh?: boolean }) =>
  needsToRefresh ? [actions.setWatchlistNeedsToRefresh(true)] : [];

/** Not once another security's page is open: the request would take the marks from that one. */
const markAgain =
  (ULX: ULX): DocumentSave['then'] =>
  (_, state) =>
    getWatchlists(state).markedULX === ULX
      ? [actions.getWatchListsStructureWithULXRequest(ULX)]
      : [];

const getSave = (edit: Edit): ListSave | DocumentSave => {
  switch (edit.type) {
    case Type.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST: {
      const structure = edit.payload.map(({ id }) => id);
      return {
        call: () => UDMService.updateWatchlistsStructure({ structure }),
        success: actions.getUpdateWatchListsStructureSuccess,
        failure: actions.getUpdateWatchListsStructureFailure,
      };
    }
    case Type.DELETE_WATCH_LISTS_STRUCTURE_REQUEST:
      return {
        call: () => UDMService.deleteWatchlist(edit.payload),
        success: actions.getDeleteWatchlistSuccess,
        failure: actions.getDeleteWatchlistFailure,
        then: [
          actions.setUpdateWatchlistActiveItemOnDelete(edit.payload),
          actions.setUpdateMoversActiveItemOnDelete(edit.payload),
        ],
      };
    case Type.UPDATE_WATCH_LIST_TITLE_REQUEST:
      return {
        call: () => UDMService.updateWatchlistTitle(edit.payload),
        success: actions.getUpdateWatchlistTitleSuccess,
        failure: actions.getUpdateWatchlistTitleFailure,
        then: [
          actions.setUpdateWatchlistActiveItemOnTitleChange(edit.payload),
          actions.setUpdateMoversActiveItemOnTitleChange(edit.payload),
        ],
      };
    case Type.WATCH_LISTS_on_add_ticker_REQUEST:
    case Type.WATCH_LISTS_re_add_ticker_REQUEST:
    case Type.WATCH_LISTS_drop_ticker_REQUEST:
      return {
        send: UDMService.updateWatchlistAddTicker,
        success: actions.getAddWatchlistTickerSuccess,
        failure: actions.getAddWatchlistTickerFailure,
        then: saved => [
          actions.updateMoversActiveWatchlistOnAddTicker(saved),
          ...refreshIf(edit.payload),
        ],
      };
    case Type.WATCH_LISTS_on_delete_ticker_REQUEST:
      return {
        send: UDMService.updateWatchlistDeleteTicker,
        success: actions.getDeleteWatchlistTickerSuccess,
        failure: actions.getDeleteWatchlistTickerFailure,
        then: saved => [actions.updateMoversActiveWatchlistOnDeleteTicker(saved)],
      };
    case Type.WATCH_LISTS_on_move_ticker_REQUEST:
      return {
        send: UDMService.updateWatchlistTickerOrder,
        success: actions.getMoveWatchlistTickerSuccess,
        failure: actions.getMoveWatchlistTickerFailure,
      };
    case Type.WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST:
      return {
        send: UDMService.updateWatchlistAddGroup,
        success: actions.getAddWatchlistGroupSuccess,
        failure: actions.getAddWatchlistGroupFailure,
        then: () => refreshIf(edit.payload),
      };
    case Type.WATCH_LISTS_on_edit_group_title_REQUEST:
      return {
        send: UDMService.updateWatchlistEditGroup,
        success: actions.getEditWatchlistGroupTitleSuccess,
        failure: actions.getEditWatchlistGroupTitleFailure,
        then: () => refreshIf(edit.payload),
      };
    case Type.WATCH_LISTS_on_delete_group_REQUEST:
      return {
        send: UDMService.updateWatchlistDeleteGroup,
        success: actions.getDeleteWatchlistGroupSuccess,
        failure: actions.getDeleteWatchlistGroupFailure,
      };
    case Type.WATCH_LISTS_on_update_sections_order_REQUEST:
      return {
        send: UDMService.updateWatchlistSectionOrder,
        success: actions.getUpdateWatchlistSectionOrderSuccess,
        failure: actions.getUpdateWatchlistSectionOrderFailure,
      };
    case Type.WATCH_LISTS_on_collapsed_group_REQUEST:
      return {
        send: UDMService.updateWatchlistCollapsedGroup,
        success: actions.getCollapsedWatchlistGroupSuccess,
        failure: actions.getCollapsedWatchlistGroupFailure,
      };
    case SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_REQUEST:
      return {
        send: UDMService.updateWatchlistAddTicker,
        success: star.getAddWatchlistTickerSuccess,
        failure: star.getAddWatchlistTickerFailure,
        then: markAgain(edit.payload.ULX),
      };
    case SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_REQUEST:
      return {
        send: UDMService.updateWatchlistDeleteTicker,
        success: star.getDeleteWatchlistTickerSuccess,
        failure: star.getDeleteWatchlistTickerFailure,
        then: markAgain(edit.payload.ULX),
      };
  }
};

/** A title whose own save has failed goes out with the next change. Then the header follows it. */
const followTitle = ({ id, title }: SavedWatchlist, state: RootState) => {
  const active = getApp(state).watchlistsActiveItem;
  return active?.id === id && active.label !== title
    ? [actions.setUpdateWatchlistActiveItemOnTitleChange({ id, title })]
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
    ? [actions.getWatchListByIdOnNavigationRequest(id)]
    : [];
};

const saveDocument = (
  edit: Edit,
  { send, success, failure, then }: DocumentSave,
  state$: StateObservable<RootState>,
): Observable<Answer> => {
  const { editId, watchlistId } = edit;
  return getBase(edit, state$.value).pipe(
    mergeMap(base =>
      requestWatchlist(() => send(applyStep(base, edit))).pipe(
        mergeMap(saved => {
          const secondStep = getSecondStep(edit, base, saved);
          return concat(
            of<Answer>(secondStep ? success(saved) : { ...success(saved), savedEdit: editId }),
            defer(() => then?.(saved, state$.value) ?? []),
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
  const save = getSave(edit);
  if ('send' in save) return saveDocument(edit, save, state$);
  const { call, success, failure, then = [] } = save;
  const { editId } = edit;
  return defer(call).pipe(
    mergeMap(() => [{ ...success(), savedEdit: editId }, ...then]),
    catchError(failWith(() => ({ ...failure(), failedEdit: editId }))),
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
    map(() => appActionCreators.showErrorMessage(i18n.t('errors:no_watchlist_data'))),
  );

export const watchlistEditEpics = [saveEditsEpic, refuseEditEpic];
