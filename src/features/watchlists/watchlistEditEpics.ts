/*
 * Saves the edits that wait in the state, oldest first and one at a time, and turns each outcome
 * into actions. An edit inside a watchlist is applied to the newest document from the service,
 * which is then sent whole; a new order, a title or a deletion has a call of its own. The answer
 * carries the edit's id as `savedEdit` or `failedEdit`, and the next save begins once another edit
 * stands first in `edits`. A second, small epic reports edits that the state has turned down on
 * arrival.
 */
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
  tap,
} from 'rxjs';
import type { ULX } from '../../core/model/types';
import { type AppAction, appActionCreators } from '../../core/store/appSlice';
import { failWith } from '../../core/store/failWith';
import { getWatchlists, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import i18n from '../../core/texts';
import { UDMService } from '../../services';
import { isInDoubt, isNotFound } from '../../services/errors';
import type { Watchlist } from '../../services/watchlists';
import {
  type SecurityAnalysisAction,
  securityAnalysisActionCreators,
  SecurityAnalysisActionType,
} from '../security/securityAnalysisSlice';
import { fetchWatchlist, requestWatchlist } from './getWatchlistById';
import { applyMove } from './moves';
import { applyToWatchlist, type Edit, getIds } from './watchlistEdits';
import {
  type EditAnswer,
  getGoneActions,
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
  /**
   * Fixed in advance, as the answer is not read. `saveInList` emits these right after the success
   * action, also for a deletion that finds the watchlist already gone.
   */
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

/**
 * Gives an array so that callers can spread it: a missing or false flag adds no action at all.
 */
const refreshIf = ({ needsToRefresh }: { needsToRefresh?: boolean }) =>
  needsToRefresh ? [actions.setWatchlistNeedsToRefresh(true)] : [];

/** Not once another security's page is open: the request would take the marks from that one. */
const markAgain = (ULX: ULX, state: RootState) =>
  getWatchlists(state).markedULX === ULX ? [actions.getWatchListsStructureWithULXRequest(ULX)] : [];

/**
 * Pairs an edit with its call and its answers. The presence of `send` tells the two kinds apart in
 * `saveEdit`. There is no default case, so under strict checks the compiler points out an edit
 * type that has been forgotten here.
 */
const getSave = (edit: Edit): ListSave | DocumentSave => {
  switch (edit.type) {
    case Type.UPDATE_WATCH_LISTS_STRUCTURE_ON_DRAG_REQUEST:
      return {
        call: async () => {
          // The move is replayed on the order that the service has now. Sending the order on the
          // screen could leave out a watchlist that another device has added.
          const { data } = await UDMService.getWatchlistsStructure();
          const structure = [...applyMove(getIds(data), edit.payload)];
          return UDMService.updateWatchlistsStructure({ structure });
        },
        success: actions.getUpdateWatchListsStructureSuccess,
        failure: actions.getUpdateWatchListsStructureFailure,
      };
    case Type.DELETE_WATCH_LISTS_STRUCTURE_REQUEST:
      return {
        call: () => UDMService.deleteWatchlist(edit.payload),
        success: actions.getDeleteWatchlistSuccess,
        failure: actions.getDeleteWatchlistFailure,
        then: getGoneActions(edit.payload),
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
    // These three differ only in how `applyToWatchlist` changes the document. The service gets the
    // finished watchlist in each case, so one call serves them all.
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
    // The star sends through the same calls as the watchlist page, but answers with the actions of
    // the security slice. The marks are asked for again only while `markedULX` is still the
    // security of this edit.
    case SecurityAnalysisActionType.QUOTEBOX_on_add_ticker_REQUEST:
      return {
        send: UDMService.updateWatchlistAddTicker,
        success: star.getAddWatchlistTickerSuccess,
        failure: star.getAddWatchlistTickerFailure,
        then: (saved, state) => [
          actions.updateMoversActiveWatchlistOnAddTicker(saved),
          ...markAgain(edit.payload.ULX, state),
        ],
      };
    case SecurityAnalysisActionType.QUOTEBOX_on_delete_ticker_REQUEST:
      return {
        send: UDMService.updateWatchlistDeleteTicker,
        success: star.getDeleteWatchlistTickerSuccess,
        failure: star.getDeleteWatchlistTickerFailure,
        then: (saved, state) => [
          actions.updateMoversActiveWatchlistOnDeleteTicker(saved),
          ...markAgain(edit.payload.ULX, state),
        ],
      };
  }
};

/** After a failure without an answer nobody knows whether the service has made the change. */
const reloadIfInDoubt = (error: unknown, id: string, state: RootState) => {
  // With no `awaitedWatchlist` the default makes the last test pass. If an edit of 'a' fails while
  // 'b' is awaited, nothing is reloaded: the load epic lets the latest request win, so asking for
  // 'a' would cancel the load of 'b'.
  const { currentWatchlist, awaitedWatchlist = id } = getWatchlists(state);
  return isInDoubt(error) && currentWatchlist?.id === id && awaitedWatchlist === id
    ? [actions.getWatchListByIdOnNavigationRequest(id)]
    : [];
};

type KeepAnswer = (watchlist: Watchlist) => void;

/**
 * Emits the success action before it calls `then`, which `defer` holds back so that it reads the
 * state of that moment. A failure to fetch the base ends in the same `catchError` as a failure to
 * send, so either way the edit is answered with `failedEdit`. A watchlist that was not found is
 * then reported as gone; other errors lead to a reload if the outcome is in doubt.
 */
const saveDocument = (
  edit: Edit,
  { send, success, failure, then }: DocumentSave,
  base$: Observable<Watchlist>,
  keepAnswer: KeepAnswer,
  state$: StateObservable<RootState>,
): Observable<Answer> => {
  const { editId, watchlistId } = edit;
  return base$.pipe(
    mergeMap(base => requestWatchlist(() => send(applyToWatchlist(base, edit)))),
    tap(keepAnswer),
    mergeMap(saved =>
      concat(
        of<Answer>({ ...success(saved), savedEdit: editId }),
        defer(() => then?.(saved, state$.value) ?? []),
      ),
    ),
    catchError(error =>
      concat(
        failWith(() => ({ ...failure(), failedEdit: editId }))(error),
        defer(() =>
          isNotFound(error)
            ? getGoneActions(watchlistId)
            : reloadIfInDoubt(error, watchlistId, state$.value),
        ),
      ),
    ),
  );
};

/**
 * Has no document to pass on, so the save after it has to fetch its base. `defer` starts the call
 * on subscription and turns its rejection into an error for `catchError`.
 */
const saveInList = (edit: Edit, { call, success, failure, then = [] }: ListSave) => {
  const { editId, type, watchlistId } = edit;
  const saved: Answer[] = [{ ...success(), savedEdit: editId }, ...then];
  return defer(call).pipe(
    mergeMap(() => saved),
    catchError(error => {
      // Deleted on another device already: the user has what was asked for.
      if (isNotFound(error) && type === Type.DELETE_WATCH_LISTS_STRUCTURE_REQUEST) return saved;
      // The failure goes out first, so the edit is settled before the actions for a vanished
      // watchlist follow.
      return concat(
        failWith(() => ({ ...failure(), failedEdit: editId }))(error),
        isNotFound(error) ? getGoneActions(watchlistId) : EMPTY,
      );
    }),
  );
};

/**
 * Saves the oldest edit, until none is left. Each save of a watchlist sends the whole document, so
 * it must build on what the service has now: another device may have changed it.
 */
export const saveEditsEpic: EditEpic = (action$, state$) => {
  /** The answer of the save that has just ended. Nothing newer is to be had for the next one. */
  let newest: Watchlist | undefined;

  // Must run when the turn of the edit comes, not earlier, because it reads and clears `newest`,
  // which the save before it may have set.
  const saveEdit = (edit: Edit): Observable<Answer> => {
    // Two edits of 'a' in a row need one fetch: the second builds on the answer to the first. With
    // an edit of 'b' between them, `newest` holds 'b' by the time of the third save, and 'a' is
    // fetched again.
    const base$ = newest?.id === edit.watchlistId ? of(newest) : fetchWatchlist(edit.watchlistId);
    // Cleared after `base$` has taken the value and before the save starts. If the save fails, the
    // next one then fetches instead of building on a document that may be out of date.
    newest = undefined;
    const save = getSave(edit);
    return 'send' in save
      ? saveDocument(edit, save, base$, answer => (newest = answer), state$)
      : saveInList(edit, save);
  };

  // The state emits on many changes that leave the first edit the same object; without
  // `distinctUntilChanged` each would send it again. `concatMap` holds the next edit back until
  // the running save has completed, so two whole documents never overtake each other.
  return state$.pipe(
    map(state => getWatchlists(state).edits.at(0)),
    distinctUntilChanged(),
    concatMap(edit => {
      // Bound to the single save, not to the outer stream, which has to live on for the edits of
      // the next session.
      if (edit) return saveEdit(edit).pipe(untilSignedOut(action$));
      // Once the queue is empty, time may pass before the next edit, and another device may change
      // the document meanwhile. The kept answer is good only for saves that follow directly.
      newest = undefined;
      return EMPTY;
    }),
  );
};

/**
 * Reducers run before epics see an action, so the state can already name the incoming request's
 * own `editId` as `failedEdit`. Such a request gets a message here. Failures of a save come with
 * `failedEdit` added and are reported through `failWith` instead.
 */
const refuseEditEpic: EditEpic = (action$, state$) =>
  action$.pipe(
    filter(
      action => 'editId' in action && getWatchlists(state$.value).failedEdit === action.editId,
    ),
    map(() => appActionCreators.showErrorMessage(i18n.t('errors:no_watchlist_data'))),
  );

export const watchlistEditEpics = [saveEditsEpic, refuseEditEpic];
