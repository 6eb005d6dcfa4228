import { TableGroupType } from '../../core/model/dataModel';
import { createUlmDataRow, type UlmDataItem, UlmDataItemType } from '../../data/engine/dataItems';
import type { Watchlist } from '../../services/watchlists';
import { getSections, getWatchlistGroups, sortByOrderList } from '../watchlists/watchlistSections';
import { getSecurityRowData } from './securityRowData';

const createRow = (entries: Record<string, Partial<UlmDataItem>>) =>
  createUlmDataRow(
    'eq-000001',
    Object.fromEntries(
      Object.entries(entries).map(([key, item]) => [
        key,
        { type: UlmDataItemType.UNKNOWN, ...item },
      ]),
    ),
  );

const extendedHours = {
  pre_p: { value: 99, date: 1 },
  'pre-market-chg-price': { value: -1 },
  'pre-market-chg-price-pct': { value: -0.01 },
  post_p: { value: 101, date: 2 },
  'post-market-chg-price': { value: 1 },
  'post-market-price-pct': { value: 0.01 },
};
const pre = { value: 99, date: 1, dayChange: -1, dayChangePrc: -0.01 };
const post = { value: 101, date: 2, dayChange: 1, dayChangePrc: 0.01 };

it.each([
  ['pre', true, pre],
  ['post', true, post],
  ['market', true, undefined],
  ['post', false, undefined],
])('in the session "%s", live %s, shows the extended hours %j', (period, isLive, expected) => {
  const row = createRow({ ...extendedHours, period: { value: period }, lastDate: { isLive } });
  expect(getSecurityRowData(row).prePostMarketData).toEqual(expected);
  // The same record again: a list draws only what changed.
  expect(getSecurityRowData(row)).toBe(getSecurityRowData(row));
});

it('has something to show for a row whose values have not come', () => {
  expect(getSecurityRowData({})).toEqual({
    name: '',
    isUnknown: false,
    ticker: '',
    value: 0,
    dayChange: 0,
    dayChangePrc: 0,
    category: 'Equity',
  });
});

const watchlist: Watchlist = {
  title: 'Mine',
  ULXs: ['a', 'b', 'c', 'd'],
  groups: [
    {
      key: 'custom',
      type: TableGroupType.TICKERS_LIST,
      sections: [
        { key: 'banks', title: 'Banks', ULXs: ['a', 'b'] },
        { key: 'new', title: '', ULXs: ['d'] },
        { key: 'tech', title: 'Tech', ULXs: ['c'], collapsed: true },
      ],
      sectionsOrder: ['tech', 'banks'],
      ULXsOrder: ['b', 'c', 'a', 'd'],
    },
  ],
};

it("divides a watchlist's rows as the user ordered them", () => {
  const row = createUlmDataRow('a', { ticker: null });
  const groups = getWatchlistGroups([row], watchlist);
  // A section that the order does not know comes first; securities without a row keep their place.
  expect(groups.map(({ key, tickers }) => [key, tickers])).toEqual([
    ['new', [{ id: 'd' }]],
    ['tech', [{ id: 'c' }]],
    ['banks', [{ id: 'b' }, row]],
  ]);
  expect(getSections(groups)).toMatchObject([
    { id: 'new', title: '', collapsed: false, data: [{ id: 'd' }] },
    { id: 'tech', collapsed: true, data: [] },
    { id: 'banks' },
  ]);
  expect(getSections(groups, true)?.[1]).toMatchObject({ collapsed: false, data: [{ id: 'c' }] });
  expect(getWatchlistGroups([row], undefined)).toEqual([]);
  expect(getSections(undefined)).toBeUndefined();
});

it('puts what a stored order does not know first', () => {
  const list = [{ id: 'a' }, { id: 'b' }, { id: 'c' }];
  expect(sortByOrderList(list, 'id', ['c', 'a']).map(({ id }) => id)).toEqual(['b', 'c', 'a']);
});
