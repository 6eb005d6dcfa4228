import { COMMODITY_TICKERS, FX_TICKERS, WEI_INDICES } from '../../core/model/marketTickers';
import { createNumberItem, createUlmDataRow } from '../../data/engine/dataItems';
import {
  filterByTickers,
  groupInSections,
  sortTickers,
  updateTickersData,
} from './marketListOperations';
import { US_SECTOR_TICKERS } from './marketLists';
import { initialState, marketActionCreators, marketReducer } from './marketSlice';

it('lists every instrument once, those of the long lists in titled groups', () => {
  for (const rows of [initialState.major, initialState.detailed]) {
    expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length);
  }
  expect(WEI_INDICES.filter(({ region }) => !region)).toEqual([]);
  const grouped = [...US_SECTOR_TICKERS, ...FX_TICKERS, ...COMMODITY_TICKERS];
  expect(grouped.filter(({ group }) => !group)).toEqual([]);
});

it('makes a section of each group, in the order of their first rows', () => {
  const rows = ['Metal', 'Energy', 'Metal'].map((group, id) => ({ id, group }));
  expect(groupInSections(rows, 'group')).toEqual([
    { id: 'Metal', label: 'Metal', data: [rows[0], rows[2]] },
    { id: 'Energy', label: 'Energy', data: [rows[1]] },
  ]);
});

it('lays live values over the rows and keeps the rows for which they bring nothing new', () => {
  const [first, second, third] = initialState.major;
  const quote = (id: string, price: number) =>
    createUlmDataRow(id, { lastPrice: createNumberItem(price) });
  const { updateMajorMarketData, updateDetailedMarketData } = marketActionCreators;

  const loaded = marketReducer(
    initialState,
    updateMajorMarketData([quote(first.id, 1), quote(second.id, 2), quote('eq-000000', 3)]),
  );
  expect(loaded.isLoading).toBe(false);
  expect(loaded.major).toHaveLength(initialState.major.length);
  expect(loaded.major[0]).toMatchObject({ ...first, lastPrice: { value: 1 } });
  expect(loaded.major[2]).toBe(third);

  // The next batch brings both again, one of them changed.
  const moved = marketReducer(
    loaded,
    updateMajorMarketData([quote(first.id, 1), quote(second.id, 2.5)]),
  );
  expect(moved.major[0]).toBe(loaded.major[0]);
  expect(moved.major[1]).toMatchObject({ lastPrice: { value: 2.5 } });

  const detailed = marketReducer(initialState, updateDetailedMarketData([quote(first.id, 1)]));
  expect(detailed.isLoading).toBe(true);
});

it('sorts rows by a value; one without counts as the greatest', () => {
  const rows = [3, undefined, 1, 3].map((value, index) =>
    createUlmDataRow(String(index), value === undefined ? {} : { chg: createNumberItem(value) }),
  );
  const getOrder = (sorted: { id: string }[]) => sorted.map(({ id }) => id).join('');
  expect(getOrder(sortTickers(rows, 'chg'))).toBe('1032');
  expect(getOrder(sortTickers(rows, 'chg', 'asc'))).toBe('2031');
  expect(getOrder(filterByTickers(rows, [{ id: '3' }, { id: '0' }]))).toBe('03');
  expect(updateTickersData(rows, [])).toEqual(rows);
});
