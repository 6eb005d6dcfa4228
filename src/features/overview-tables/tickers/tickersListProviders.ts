// No screen uses this yet.
import { MoversMode } from '../../../core/model/appTypes';
import type { ULX } from '../../../core/model/types';
import type { RootState } from '../../../core/store/rootState';
import { createUlmDataRow, type UlmDataRow } from '../../../data/engine/dataItems';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { filterByTickers, sortTickers } from '../../markets/marketListOperations';
import { bottomMovers, topMovers } from '../../movers/sortMovers';
import type { TableStore } from '../createTableView';
import { TickersListDataProvider } from './TickersListDataProvider';

type Rows = readonly UlmDataRow[];
type Tickers = readonly { readonly id: ULX }[];

/** The fields of a slice that hold data rows. */
type RowsField<Slice extends keyof RootState> = {
  [Field in keyof RootState[Slice]]: RootState[Slice][Field] extends Rows ? Field : never;
}[keyof RootState[Slice]];

export const getCurrentState = <Slice extends keyof RootState>(
  store: TableStore,
  sliceName: Slice,
  fieldName: RowsField<Slice>,
) => store.getState()[sliceName][fieldName] as Rows;

/** Hands over the present rows at once, and then each new list. */
const follow = (store: TableStore, getRows: () => Rows, onRows: (rows: Rows) => void) => {
  let handedOver: Rows | undefined;
  const handOver = () => {
    const rows = getRows();
    if (rows === handedOver) return;
    handedOver = rows;
    onRows(rows);
  };
  handOver();
  return store.subscribe(handOver);
};

export const initMarketsDataProvider = <Slice extends keyof RootState>(
  store: TableStore,
  tickers: Tickers,
  sliceName: Slice,
  fieldName: RowsField<Slice>,
) =>
  new TickersListDataProvider(
    filterByTickers(getCurrentState(store, sliceName, fieldName), tickers),
  );

/** Without `keepOrder` the day's strongest comes first. */
export const bindMarketsDataProviderToStore = <Slice extends keyof RootState>(
  provider: TickersListDataProvider,
  store: TableStore,
  tickers: Tickers,
  sliceName: Slice,
  fieldName: RowsField<Slice>,
  keepOrder = false,
) =>
  follow(
    store,
    () => getCurrentState(store, sliceName, fieldName),
    all => {
      const rows = filterByTickers(all, tickers);
      provider.updateData(keepOrder ? rows : sortTickers(rows, CommonDataKey.TODAY_CHANGE_PCT));
    },
  );

/** Without rows it holds `count` placeholders. */
export const initMoversDataProvider = (count: number, rows?: Rows) =>
  new TickersListDataProvider(
    rows ?? Array.from({ length: count }, (_, index) => createUlmDataRow(`placeholder_${index}`)),
  );

export const bindMoversDataProviderToStore = (
  provider: TickersListDataProvider,
  store: TableStore,
  mode: MoversMode,
  count: number,
) => {
  const getMovers = mode === MoversMode.Top ? topMovers : bottomMovers;
  return follow(
    store,
    () => getCurrentState(store, 'movers', 'data'),
    rows => provider.updateData(getMovers(rows).slice(0, count)),
  );
};
