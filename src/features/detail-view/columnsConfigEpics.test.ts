import { applyMiddleware, combineReducers, createStore, type Reducer } from 'redux';
import { createEpicMiddleware } from 'redux-observable';
import type { StoreAction } from '../../core/store/createAction';
import type { RootState } from '../../core/store/rootState';
import {
  watchlistsActionCreators as watchlists,
  watchlistsReducer,
} from '../watchlists/watchlistsSlice';
import { INITIAL_WATCHLIST_COLUMNS_CONFIG } from './catalogue/columnCatalogue';
import { getWatchListsStructureWithULXEpic } from './columnsConfigEpics';
import {
  watchlistsColumnsConfigActionCreators as configs,
  watchlistsColumnsConfigReducer,
} from './watchlistsColumnsConfigSlice';

const reducer = combineReducers({
  watchlists: watchlistsReducer,
  watchlistsColumnsConfig: watchlistsColumnsConfigReducer,
}) as unknown as Reducer<RootState, StoreAction>;

const answer = (...ids: string[]) =>
  watchlists.getWatchlistsStructureSuccess(ids.map(id => ({ id, title: id })));

/** The watchlists "a" and "b" have their configurations, and "b" shows euros. */
const setUp = () => {
  const epics = createEpicMiddleware<StoreAction, StoreAction, RootState>();
  const store = createStore(reducer, applyMiddleware(epics));
  epics.run((action$, state$) => getWatchListsStructureWithULXEpic(action$ as never, state$));
  const reconcileAfter = (...actions: StoreAction[]) => {
    actions.forEach(action => store.dispatch(action));
    store.dispatch(configs.updateDetailViewWatchlistsListOnWatchlistsScreenMountRequest());
    return store.getState().watchlistsColumnsConfig;
  };
  reconcileAfter(answer('a', 'b'));
  const before = reconcileAfter(
    configs.setWatchlistColumnConfigCurrency({ watchlistId: 'b', currency: 'EUR' }),
  );
  return { before, reconcileAfter };
};

const askToDelete = watchlists.getDeleteWatchlistRequest('b');
const failure = watchlists.getDeleteWatchlistFailure();
const confirmation = [
  watchlists.getDeleteWatchlistSuccess(),
  watchlists.setUpdateWatchlistActiveItemOnDelete('b'),
];

it.each([
  ['a new watchlist', [answer('c', 'b', 'a')], 'c USD, b EUR, a USD'],
  ['one watchlist in place of another', [answer('b', 'c')], 'b EUR, c USD'],
  ['a confirmed deletion', [askToDelete, ...confirmation], 'a USD'],
  [
    'a watchlist that was gone and is back',
    [answer('a'), answer('a', 'b', 'c')],
    'a USD, b EUR, c USD',
  ],
  [
    'a new watchlist while a deletion waits',
    [askToDelete, answer('a', 'b', 'c')],
    'a USD, c USD, b EUR',
  ],
])('follows %s', (_, actions, result) => {
  const { data } = setUp().reconcileAfter(...actions);
  expect(data.map(({ watchlistId, currency }) => `${watchlistId} ${currency}`).join(', ')).toBe(
    result,
  );
});

it.each([
  ['another order of the watchlists', [answer('b', 'a')]],
  ['a deletion that waits', [askToDelete]],
  ['a deletion that failed', [askToDelete, failure]],
  [
    'a choice for an unknown watchlist',
    [configs.removeWatchlistColumnConfigSorting({ watchlistId: 'x' })],
  ],
])('keeps the very same state through %s', (_, actions) => {
  const { before, reconcileAfter } = setUp();
  expect(reconcileAfter(...actions)).toBe(before);
});

it("keeps each watchlist's choices apart", () => {
  const { before, reconcileAfter } = setUp();
  const watchlistId = 'a';
  const [first, ...others] = INITIAL_WATCHLIST_COLUMNS_CONFIG;
  const { data } = reconcileAfter(
    configs.setWatchlistColumnConfigSorting({ watchlistId, columnKey: first.key, order: 'desc' }),
    configs.deleteWatchlistColumn({ watchlistId, deleteColumnId: first.key }),
    configs.toggleWatchlistGroupCollapsedState({ watchlistId, sectionId: 's', collapsed: true }),
    configs.setWatchlistColumnConfigCurrencyDenomination({ watchlistId, denomination: 'billions' }),
    configs.addWatchlistColumn({ watchlistId, newColumn: first }),
  );
  expect(data[0]).toStrictEqual({
    watchlistId,
    sorted: { columnKey: first.key, order: 'desc' },
    currency: 'USD',
    columns: [...others, first],
    sectionsCollapsedState: [{ sectionId: 's', collapsed: true }],
    currencyDenomination: 'billions',
  });
  expect(data[1]).toBe(before.data[1]);
});
