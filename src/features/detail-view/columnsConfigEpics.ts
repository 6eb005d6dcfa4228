import { ofType, type StateObservable } from 'redux-observable';
import { map, type Observable, scan, startWith, withLatestFrom } from 'rxjs';
import {
  getWatchlists,
  getWatchlistsColumnsConfig,
  type RootState,
} from '../../core/store/rootState';
import { type WatchlistsAction, WatchListsActionType } from '../watchlists/watchlistsSlice';
import { updateWatchlistsColumnsConfig } from './columnsConfig';
import {
  WatchListsColumnConfigActionType,
  type WatchlistsColumnsConfigAction,
  watchlistsColumnsConfigActionCreators,
} from './watchlistsColumnsConfigSlice';

type Action = WatchlistsAction | WatchlistsColumnsConfigAction;

const getConfiguredIds = (state: RootState) =>
  getWatchlistsColumnsConfig(state).data.map(({ watchlistId }) => watchlistId);

/**
 * The watchlists of which the service has said that they are gone. The store's structure does not
 * tell: a watchlist leaves it when its deletion is asked for, and that may yet fail.
 */
const getGoneIds$ = (action$: Observable<Action>, state$: StateObservable<RootState>) =>
  action$.pipe(
    scan((goneIds: readonly string[], { type, payload }) => {
      switch (type) {
        case WatchListsActionType.GET_WATCH_LISTS_STRUCTURE_SUCCESS:
          return getConfiguredIds(state$.value).filter(id => !payload.some(item => item.id === id));
        // Of the actions of a confirmed deletion, this one names the watchlist.
        case WatchListsActionType.WL_ACTIVE_ITEM_on_delete_REQUEST:
          return [...goneIds, payload];
        default:
          return goneIds;
      }
    }, []),
    startWith<readonly string[]>([]),
  );

/** The stored list itself where it has to stay as it is. */
const reconcile = (state: RootState, goneIds: readonly string[]) => {
  const { watchlistsStructure, currentWatchlist } = getWatchlists(state);
  const { data } = getWatchlistsColumnsConfig(state);
  const configuredIds = getConfiguredIds(state);
  const inDoubt = configuredIds
    .filter(id => !goneIds.includes(id) && !watchlistsStructure.some(item => item.id === id))
    .map(id => ({ id }));
  const watchlists = [...watchlistsStructure, ...inDoubt];
  return watchlists.length === data.length &&
    watchlists.every(({ id }) => configuredIds.includes(id))
    ? data
    : updateWatchlistsColumnsConfig(watchlists, data, currentWatchlist);
};

/** Gives every watchlist a configuration, and drops those of watchlists that are gone. */
export const getWatchListsStructureWithULXEpic = (
  action$: Observable<Action>,
  state$: StateObservable<RootState>,
) =>
  action$.pipe(
    ofType(
      WatchListsColumnConfigActionType.UPDATE_DETAIL_VIEW_WATCHLISTS_LIST_on_watchlists_screen_mount_REQUEST,
    ),
    withLatestFrom(getGoneIds$(action$, state$)),
    map(([, goneIds]) =>
      watchlistsColumnsConfigActionCreators.updateDetailViewWatchlistsListSuccess(
        reconcile(state$.value, goneIds),
      ),
    ),
  );

export const columnsConfigEpics = [getWatchListsStructureWithULXEpic];
