/*
 * Saves the changes that users make inside a watchlist, one after the other. `saveInTurn` notes
 * which watchlist a request is meant for and waits for its turn; `saveChange` then applies the
 * change to the newest base, sends the result, and answers with success or failure actions. Each
 * saving epic only describes its change: how to apply it, which service call saves it and what to
 * dispatch afterwards. The order matters because a save carries the watchlist as changed, so one
 * built on an older state could undo the save before it. Two further epics save nothing and pass
 * saved watchlists on to the movers.
 */
import { ofType, type StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  map,
  mergeMap,
  type Observable,
  type ObservableInput,
  of,
  type OperatorFunction,
} from 'rxjs';
import { type AppAction, appActionCreators } from '../../core/store/appSlice';
import { failWith } from '../../core/store/failWith';
import { getApp, getWatchlists, type RootState } from '../../core/store/rootState';
import { untilSignedOut } from '../../core/store/untilSignedOut';
import { UDMService } from '../../services';
import type { Watchlist } from '../../services/watchlists';
import { type MoversAction, moversActionCreators } from '../movers/moversSlice';
import { GROUP_CUSTOM_TICKERS_LIST_KEY as groupKey } from './getCustomWatchlistTickerGroup';
import { fetchWatchlist, requestWatchlist, type SavedWatchlist } from './getWatchlistById';
import { inTurn } from './saveQueue';
import { collapsedWatchlistGroup } from './sectionCollapsedState';
import { applyTickerChange } from './tickerChanges';
import { updateWatchlistSectionsOrderOnAddNewGroup } from './updateWatchlistSectionsOrderOnAddNewGroup';
import { addWatchlistGroupSection, setWatchlistGroupSectionOrder } from './watchlistModel';
import { getCurrentWatchlist } from './watchlistsSelectors';
import {
  type WatchlistsAction,
  watchlistsActionCreators,
  WatchListsActionType,
} from './watchlistsSlice';

type Answer = WatchlistsAction | AppAction | MoversAction;
type ChangeEpic = (
  action$: Observable<WatchlistsAction>,
  state$: StateObservable<RootState>,
) => Observable<Answer>;

interface Change {
  /**
   * Called in the turn, with the base of that moment, and not when the user acts.
   */
  apply: (watchlist: Watchlist) => Watchlist;
  save: (watchlist: Watchlist) => Promise<Watchlist | undefined>;
  /** The turn lasts until this has ended. */
  onSaved: (saved: SavedWatchlist, previous: Watchlist) => ObservableInput<Answer>;
  /**
   * Covers the whole turn: a base that cannot be fetched ends here just like a refused save.
   */
  failure: () => WatchlistsAction;
}

/**
 * The base is kept beside the answer, because `onSaved` may have to compare the two. `catchError`
 * sits inside the stream of the single request, so a failure ends that request and not the epic
 * that later ones need.
 */
const saveChange = (
  { apply, save, onSaved, failure }: Change,
  base$: Observable<Watchlist>,
): Observable<Answer> =>
  base$.pipe(
    mergeMap(base =>
      requestWatchlist(() => save(apply(base))).pipe(mergeMap(saved => onSaved(saved, base))),
    ),
    catchError(failWith(failure)),
  );

/** A title whose own save has failed goes out with the next change. Then the header follows it. */
const followTitle = ({ id, title }: SavedWatchlist, state: RootState) => {
  // Only the item that is active now is renamed, and only if its label differs, so an ordinary
  // save adds no action.
  const active = getApp(state).watchlistsActiveItem;
  return active?.id === id && active.label !== title
    ? [watchlistsActionCreators.setUpdateWatchlistActiveItemOnTitleChange({ id, title })]
    : [];
};

/**
 * A request belongs to the watchlist that is current when it arrives. It is applied when its turn
 * comes, to that watchlist as it is then.
 */
const saveInTurn = <Request>(
  action$: Observable<WatchlistsAction>,
  state$: StateObservable<RootState>,
  toChange: (request: Request) => Change,
): OperatorFunction<{ payload: Request }, Answer> =>
  mergeMap(({ payload }) => {
    // Read on arrival, before any waiting: the user may open another watchlist while earlier saves
    // run, and the change must not land there.
    const id = getCurrentWatchlist(state$.value)?.id;
    if (!id) return of(appActionCreators.showErrorMessage('No watchlist data'));
    // `mergeMap` cancels no earlier request, as `switchMap` would, and leaves the sequence to the
    // queue. `untilSignedOut` is put around the whole turn and not just around the save.
    return inTurn(() => {
      // Read again in the turn, so that the base includes what earlier saves brought.
      const current = getCurrentWatchlist(state$.value);
      const change = toChange(payload);
      // `concat` holds the title back until the change's own follow-up has ended, and `defer`
      // reads the state only then.
      const onSaved: Change['onSaved'] = (saved, previous) =>
        concat(
          change.onSaved(saved, previous),
          defer(() => followTitle(saved, state$.value)),
        );
      // If the user has moved on, the store no longer holds the right watchlist as the current
      // one, so it is fetched by its id. For a request made in "w1" while "w2" is now open, the
      // base is a fresh "w1".
      return saveChange(
        { ...change, onSaved },
        current?.id === id ? of(current) : fetchWatchlist(id),
      );
    }).pipe(untilSignedOut(action$));
  });

/**
 * Gives a list in both cases, so that callers can spread it among their other actions.
 */
const refreshIf = (needsToRefresh?: boolean) =>
  needsToRefresh ? [watchlistsActionCreators.setWatchlistNeedsToRefresh(true)] : [];

export const getDeleteWatchlistTickerEpic: ChangeEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.WATCH_LISTS_on_delete_ticker_REQUEST),
    saveInTurn(action$, state$, ({ ULXs }) => ({
      apply: watchlist => applyTickerChange(watchlist, { kind: 'remove', ULXs }),
      save: UDMService.updateWatchlistDeleteTicker,
      // The watchlist's own success comes first, then the action meant for the movers.
      onSaved: saved => [
        watchlistsActionCreators.getDeleteWatchlistTickerSuccess(saved),
        watchlistsActionCreators.updateMoversActiveWatchlistOnDeleteTicker(saved),
      ],
      failure: watchlistsActionCreators.getDeleteWatchlistTickerFailure,
    })),
  );

/**
 * Three kinds of request share this save. The payload only tells whether to refresh; the change
 * itself is the oldest one in `unsavedEdits.tickerChanges`. This relies on the store entering a
 * change before its turn and dropping it when its save ends, so that the first entry is the one
 * whose turn it is.
 */
export const getAddWatchlistTickerEpic: ChangeEpic = (action$, state$) =>
  action$.pipe(
    ofType(
      WatchListsActionType.WATCH_LISTS_on_add_ticker_REQUEST,
      WatchListsActionType.WATCH_LISTS_re_add_ticker_REQUEST,
      WatchListsActionType.WATCH_LISTS_drop_ticker_REQUEST,
    ),
    saveInTurn(action$, state$, ({ needsToRefresh }) => ({
      // As the store has it now: a failure before it may have moved its place.
      apply: watchlist =>
        applyTickerChange(
          watchlist,
          getWatchlists(state$.value).unsavedEdits.tickerChanges[0].change,
        ),
      save: UDMService.updateWatchlistAddTicker,
      onSaved: saved => [
        watchlistsActionCreators.getAddWatchlistTickerSuccess(saved),
        watchlistsActionCreators.updateMoversActiveWatchlistOnAddTicker(saved),
        ...refreshIf(needsToRefresh),
      ],
      failure: watchlistsActionCreators.getAddWatchlistTickerFailure,
    })),
  );

export const getCollapsedWatchlistGroupEpic: ChangeEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.WATCH_LISTS_on_collapsed_group_REQUEST),
    saveInTurn(action$, state$, ({ groupId, collapsed }) => ({
      apply: watchlist => collapsedWatchlistGroup(groupId, collapsed, watchlist),
      save: UDMService.updateWatchlistCollapsedGroup,
      onSaved: saved => [watchlistsActionCreators.getCollapsedWatchlistGroupSuccess(saved)],
      failure: watchlistsActionCreators.getCollapsedWatchlistGroupFailure,
    })),
  );

/**
 * `needsToRefresh` is split off, and the rest, `groupId` and `groupTitle`, is exactly what a
 * `renameSection` change consists of.
 */
export const getEditWatchlistGroupTitleEpic: ChangeEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.WATCH_LISTS_on_edit_group_title_REQUEST),
    saveInTurn(action$, state$, ({ needsToRefresh, ...title }) => ({
      apply: watchlist => applyTickerChange(watchlist, { kind: 'renameSection', ...title }),
      save: UDMService.updateWatchlistEditGroup,
      onSaved: saved => [
        watchlistsActionCreators.getEditWatchlistGroupTitleSuccess(saved),
        ...refreshIf(needsToRefresh),
      ],
      failure: watchlistsActionCreators.getEditWatchlistGroupTitleFailure,
    })),
  );

export const getDeleteWatchlistGroupEpic: ChangeEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.WATCH_LISTS_on_delete_group_REQUEST),
    saveInTurn(action$, state$, ({ groupId }) => ({
      apply: watchlist => applyTickerChange(watchlist, { kind: 'removeSection', groupId }),
      save: UDMService.updateWatchlistDeleteGroup,
      onSaved: saved => [watchlistsActionCreators.getDeleteWatchlistGroupSuccess(saved)],
      failure: watchlistsActionCreators.getDeleteWatchlistGroupFailure,
    })),
  );

/**
 * Shared by the epic for orders that users make and by `putNewSectionLast`, so both save and fail
 * in the same way.
 */
const orderSections = (sectionsOrder: string[]): Change => ({
  apply: watchlist => setWatchlistGroupSectionOrder({ watchlist, groupKey, sectionsOrder }),
  save: UDMService.updateWatchlistSectionOrder,
  onSaved: saved => [watchlistsActionCreators.getUpdateWatchlistSectionOrderSuccess(saved)],
  failure: watchlistsActionCreators.getUpdateWatchlistSectionOrderFailure,
});

/** Requests for an order that are saved where they are made, and must not queue up again. */
const followUps = new WeakSet<WatchlistsAction>();

/** Still in the turn of the new section: ahead of what waits, and in the same watchlist. */
const putNewSectionLast = (previous: Watchlist, saved: Watchlist) => {
  // If the sections were a and b, the saved ones are a, b and c, and no order is stored yet, this
  // gives a, b, c. Without a new key there is nothing to save.
  const order = updateWatchlistSectionsOrderOnAddNewGroup(previous, saved);
  if (!order) return EMPTY;
  const request = watchlistsActionCreators.getUpdateWatchlistSectionOrderRequest(order);
  // Must be noted before the action is emitted, or the epic for section orders would queue it as a
  // second save. The set compares by identity, so the very same action object has to reach that
  // epic.
  followUps.add(request);
  // The request goes out first, so the store knows the order before its save starts. The base is
  // the answer just received, which already contains the new section.
  return concat([request], saveChange(orderSections(order), of(saved)));
};

/**
 * `needsToRefresh` decides two things here: whether a refresh is asked for, and whether the new
 * section is put last with a second save. That second save handles its own failure, so the section
 * stays added even if its order is refused.
 */
export const addWatchlistNewGroupEpic: ChangeEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.WATCH_LISTS_GROUP_on_watchlist_add_group_REQUEST),
    saveInTurn(action$, state$, ({ groupTitle, needsToRefresh }) => ({
      apply: watchlist =>
        addWatchlistGroupSection({ watchlist, groupKey, sectionTitle: groupTitle }),
      save: UDMService.updateWatchlistAddGroup,
      onSaved: (saved, previous) =>
        concat(
          [
            watchlistsActionCreators.getAddWatchlistGroupSuccess(saved),
            ...refreshIf(needsToRefresh),
          ],
          needsToRefresh ? putNewSectionLast(previous, saved) : EMPTY,
        ),
      failure: watchlistsActionCreators.getAddWatchlistGroupFailure,
    })),
  );

/**
 * The filter stands before `saveInTurn`, so an order that is already being saved never takes a
 * place in the queue.
 */
export const getUpdateWatchlistSectionsOrderEpic: ChangeEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.WATCH_LISTS_on_update_sections_order_REQUEST),
    filter(request => !followUps.has(request)),
    saveInTurn(action$, state$, orderSections),
  );

/**
 * The whole payload goes into the change, so a new section order and the moved tickers are saved
 * together.
 */
export const getMoveWatchlistTickerEpic: ChangeEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.WATCH_LISTS_on_move_ticker_REQUEST),
    saveInTurn(action$, state$, move => ({
      apply: watchlist => applyTickerChange(watchlist, { kind: 'move', ...move }),
      save: UDMService.updateWatchlistTickerOrder,
      onSaved: saved => [watchlistsActionCreators.getMoveWatchlistTickerSuccess(saved)],
      failure: watchlistsActionCreators.getMoveWatchlistTickerFailure,
    })),
  );

/**
 * With no active movers item the comparison is with undefined, so nothing matches.
 */
const isMoversSource = ({ id }: Watchlist, state: RootState) =>
  id === getApp(state).moversActiveItem?.id;

/**
 * Runs on the saved watchlist in the payload, which need not be the current one. It goes on only
 * when the movers are showing that very watchlist.
 */
export const triggerUpdateMoversActiveWatchlistOnDeleteTickerEpic: ChangeEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.MOVERS_ACTIVE_ITEM_on_watchlist_ticker_delete_REQUEST),
    filter(({ payload }) => isMoversSource(payload, state$.value)),
    map(({ payload }) => moversActionCreators.updateActiveWatchlistOnDeleteTicker(payload)),
  );

export const triggerUpdateMoversActiveWatchlistOnAddTickerEpic: ChangeEpic = (action$, state$) =>
  action$.pipe(
    ofType(WatchListsActionType.MOVERS_ACTIVE_ITEM_on_watchlist_ticker_add_REQUEST),
    filter(({ payload }) => isMoversSource(payload, state$.value)),
    map(({ payload }) => moversActionCreators.updateActiveWatchlistOnAddTicker(payload)),
  );

/**
 * Each request type is handled by just one of these epics. The sequence of saves comes from the
 * queue and not from this list.
 */
export const watchlistChangeEpics = [
  getDeleteWatchlistTickerEpic,
  getAddWatchlistTickerEpic,
  getCollapsedWatchlistGroupEpic,
  getEditWatchlistGroupTitleEpic,
  getDeleteWatchlistGroupEpic,
  addWatchlistNewGroupEpic,
  getUpdateWatchlistSectionsOrderEpic,
  getMoveWatchlistTickerEpic,
  triggerUpdateMoversActiveWatchlistOnDeleteTickerEpic,
  triggerUpdateMoversActiveWatchlistOnAddTickerEpic,
];
