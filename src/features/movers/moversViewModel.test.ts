import type { RootState } from '../../core/store/rootState';
import type { UserRecordsState } from '../../core/store/userRecords';
import { createUlmDataRow, type UlmDataItem, UlmDataItemType } from '../../data/engine/dataItems';
import { initialState } from './moversSlice';
import { getMoversOfTab, getUnsortedMovers, getViewModel } from './moversViewModel';

const createRow = (
  id: string,
  date: UlmDataItem['date'] | undefined,
  change?: number,
  relativeVolume?: number,
) =>
  createUlmDataRow(id, {
    lastPrice: date === undefined ? null : { type: UlmDataItemType.UNKNOWN, value: 1, date },
    'today-change-pct': { type: UlmDataItemType.UNKNOWN, value: change },
    relativeVolume: { type: UlmDataItemType.UNKNOWN, value: relativeVolume },
  });

const createState = (
  data = initialState.data,
  moversActiveItem?: { id: string; label: string },
  userRecords?: UserRecordsState,
) =>
  ({
    userRecords,
    movers: { data, isLoading: false },
    app: { moversActiveItem },
    watchlists: { watchlistsStructure: [{ id: 'w1', title: 'Renamed' }] },
  }) as unknown as RootState;

const getIds = (items: { ulx: string }[]) => items.map(({ ulx }) => ulx).join('');

afterEach(() => jest.useRealTimers());

it.each([
  // A row without a price counts as of today.
  ['2024-03-05T22:00:00Z', 'BEAD'],
  ['2024-03-06T01:00:00Z', 'BEA'],
])('shows the movers of the latest trading day at %s', (now, actives) => {
  jest.useFakeTimers({ now: new Date(now) });
  const state = createState([
    createRow('A', '2024-03-05T21:00:00Z', 0.02, 1),
    createRow('B', 1709672400000, -0.01, 3),
    createRow('C', '2024-03-04T21:00:00Z', 0.5, 9),
    createRow('D', undefined),
    createRow('E', '2024-03-05T21:00:00Z', 0, 2),
    createRow('F', null, 0.9, 9),
  ]);
  const lists = Object.values(getMoversOfTab).map(select => getIds(select(state)));
  expect(lists).toEqual(['A', 'B', actives]);
  const counts = Object.values(getUnsortedMovers(state)).map(({ length }) => length);
  expect(counts).toEqual([1, 1, actives.length]);
});

const late = { id: 'w2', label: 'Banks' };

it.each([
  ['the first index without a choice', undefined, { id: 'et-gpvivq', label: 'Nasdaq 100' }],
  [
    'an index with its sub-label',
    { id: 'et-n5kqqt', label: 'old' },
    { label: 'S&P 500', subLabel: 'US Core' },
  ],
  ['a watchlist by its present title', { id: 'w1', label: 'old' }, { id: 'w1', label: 'Renamed' }],
  ['the first index for a deleted watchlist', { id: 'w2', label: 'x' }, { id: 'et-gpvivq' }],
  ['a watchlist as it was called until the list of them is there', late, late, {}],
])('follows %s', (_, stored, expected, ...records: UserRecordsState[]) => {
  expect(getViewModel(createState([], stored, ...records)).activeItem).toMatchObject(expected);
});
