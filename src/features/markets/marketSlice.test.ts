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

const getSizes = (sections: { label: string; data: unknown[] }[]) =>
  sections.map(({ label, data }) => `${label} ${data.length}`);

it('lists every instrument once, in titled groups', () => {
  expect(initialState.major).toHaveLength(30);
  expect(initialState.detailed).toHaveLength(106);
  for (const rows of [initialState.major, initialState.detailed]) {
    expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length);
  }
  expect(getSizes(groupInSections(WEI_INDICES, 'region'))).toEqual([
    'Americas 6',
    'Europe 8',
    'Mid-East/Africa 2',
    'Asia/Pacific 10',
  ]);
  expect(
    [US_SECTOR_TICKERS, FX_TICKERS, COMMODITY_TICKERS].map(rows =>
      getSizes(groupInSections(rows, 'group')),
    ),
  ).toEqual([
    ['US Sectors 11', 'US Industries 18'],
    ['Major FX Crosses 6', 'Euro vs 5', 'USD vs 17'],
    ['Agriculture 7', 'Energy 6', 'Metal 6', 'Indices 4'],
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
  expect(loaded.major).toHaveLength(30);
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
