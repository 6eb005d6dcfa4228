import {
  createNumberItem,
  createReportItem,
  createStringItem,
  createUlmDataRow,
} from '../../../data/engine/dataItems';
import type { Watchlist } from '../../../services/watchlists';
import { COLUMN_GROUP_META_DATA } from '../catalogue/columnCatalogue';
import { getCellLook } from '../cells/cellLook';
import { getInitialDetailViewConfig } from '../columnsConfig';
import type { WatchlistColumnsConfig } from '../watchlistsColumnsConfigSlice';
import { createSectionsShaper, type DetailViewSection } from './shapeSections';
import { layOutSections, SCROLL_STEP, SECTION_HEADER_HEIGHT } from './tableLayout';

const catalogue = Object.values(COLUMN_GROUP_META_DATA)
  .flat()
  .flatMap(({ subItems }) => subItems);

const watchlistOf = (sections: Record<string, string[]>, orders = {}): Watchlist => ({
  title: 'Mine',
  ULXs: Object.values(sections).flat(),
  groups: [
    {
      key: 'custom',
      type: 'tickersList',
      sections: Object.entries(sections).map(([key, ULXs]) => ({ key, title: key, ULXs })),
      ULXsOrder: [],
      ...orders,
    },
  ],
});

const shaperOf = (
  watchlist: Watchlist,
  keys: string[],
  choices: Partial<WatchlistColumnsConfig> = {},
  answeredKeys = keys,
) =>
  createSectionsShaper({
    watchlist,
    config: {
      ...getInitialDetailViewConfig('mine', []),
      columns: keys.map(key => catalogue.find(column => column.key === key)!),
      ...choices,
    },
    categories: new Map(),
    answered: { keys: ['ticker', ...answeredKeys], currency: 'USD' },
  });

const row = (id: string, values: Record<string, number | string | null> = {}) =>
  createUlmDataRow(id, {
    ticker: createStringItem(id),
    ...Object.fromEntries(
      Object.entries(values).map(([key, value]) => {
        if (key === 'nextReportDate')
          return [key, createReportItem('Confirmed', value, true, null)];
        return [key, typeof value === 'string' ? createStringItem(value) : createNumberItem(value)];
      }),
    ),
  });

/** Each row as its texts, with "…" for a skeleton. */
const read = ({ columns }: DetailViewSection) =>
  (columns[0]?.data ?? []).map((_, at) =>
    columns.map(({ data }) => (data[at].isLoading ? '…' : getCellLook(data[at]).text)).join(' '),
  );
const order = ({ columns }: DetailViewSection) =>
  columns[0].data.map(({ tickerId }) => tickerId).join('');

it('keeps the order of sections and tickers, and leaves out a security without a row', () => {
  const watchlist = watchlistOf(
    { one: ['a', 'b', 'c', 'x'], two: ['d'], none: [] },
    { sectionsOrder: ['two', 'one'], ULXsOrder: ['b', 'a'] },
  );
  const shape = shaperOf(watchlist, ['pe'], {
    sectionsCollapsedState: [{ sectionId: 'two', collapsed: true }],
  });
  expect(shape([]).map(read)).toEqual([[], ['… …'], Array(4).fill('… …')]);
  const sections = shape([row('a', { pe: 1 }), row('b'), createUlmDataRow('c'), row('d')]);
  expect(sections.map(({ id, isCollapsed }) => [id, isCollapsed])).toEqual([
    ['none', false],
    ['two', true],
    ['one', false],
  ]);
  expect(sections[0].columns).toEqual([]);
  expect(read(sections[2])).toEqual(['- -', 'b -', 'a 1.0x']);
});

it('puts no old value under a new header or behind another currency sign', () => {
  const watchlist = watchlistOf({ one: ['a'] });
  const rows = [row('a', { lastPrice: 5, mkt: 2500, pe: 12 })];
  const asked = ['lastPrice', 'mkt', 'pe'];
  const show = (keys: string[], choices = {}) =>
    read(shaperOf(watchlist, keys, choices, asked)(rows)[0]);
  expect(show(['pe', 'ev', 'mkt'])).toEqual(['a 12.0x … $2,500.0M']);
  // P/E is asked for in the chosen currency too, the price never.
  expect(show(asked, { currency: 'EUR' })).toEqual(['a 5.00 … …']);
  expect(show(asked, { currencyDenomination: 'billions' })).toEqual(['a 5.00 $2.50B 12.0x']);
});

it('makes placeholders as wide as the values that follow', () => {
  const keys = ['name', 'sector', 'nextReportDate', 'mkt', 'pe'];
  const shape = shaperOf(watchlistOf({ one: ['a'] }), keys);
  for (const rows of [[], [row('a')]]) {
    const widths = shape(rows)[0].columns.map(({ data }) => getCellLook(data[0]).width.maxWidth);
    expect(widths).toEqual([90, 220, 180, 110, 110, 90]);
  }
});

it.each([
  ['pe', [10, null, 2, 1], 'dcab', 'acdb'],
  ['pe', [NaN, 3, Infinity, 3], 'bdac', 'bdac'],
  ['name', ['Nasdaq 100', 'Class 1', 'Apple 2', 'banana'], 'cdba', 'abdc'],
  [
    'nextReportDate',
    ['2030-05-01T23:00:00-0500', '2030-05-02T01:00:00Z', '2030-04-30', null],
    'cbad',
    'abcd',
  ],
])('sorts by %s: %j', (columnKey, values, ascending, descending) => {
  const ids = [...'abcd'];
  const rows = [...ids.map((id, at) => row(id, { [columnKey]: values[at] })), row('e', { pe: 5 })];
  const sort = (direction: 'asc' | 'desc', keys = [columnKey]) =>
    shaperOf(watchlistOf({ one: ids, two: ['e'] }), keys, {
      sorted: { columnKey, order: direction },
    })(rows).map(order);
  expect(sort('asc')).toEqual([ascending, 'e']);
  expect(sort('desc')).toEqual([descending, 'e']);
  expect(sort('asc', ['evs'])).toEqual(['abcd', 'e']);
});

it('follows the quotes with its sort, and keeps the cells that they leave alone', () => {
  const shape = shaperOf(watchlistOf({ one: ['a', 'b'] }), ['pe'], {
    sorted: { columnKey: 'pe', order: 'asc' },
  });
  const [a, b] = [row('a', { pe: 1 }), row('b', { pe: 2 })];
  const [before] = shape([a, b]);
  const [after] = shape([createUlmDataRow('a', { ticker: a.ticker, pe: createNumberItem(3) }), b]);
  expect(read(after)).toEqual(['b 2.0x', 'a 3.0x']);
  expect(after.columns[1].data[0]).toBe(before.columns[1].data[1]);
  expect(after.columns[0].data[1]).toBe(before.columns[0].data[0]);
  expect(after.columns[1].data[1].caption).toBe('a, P/E (NTM)');
});

it.each([300, 680, 1250])('draws all rows in a view %i high, and few others', viewHeight => {
  const ids = (prefix: string) => Array.from({ length: 100 }, (_, at) => prefix + at);
  const watchlist = watchlistOf({ one: ids('a'), none: [], shut: ids('b'), last: ids('c') });
  const sections = shaperOf(watchlist, [], {
    sectionsCollapsedState: [{ sectionId: 'shut', collapsed: true }],
  })(watchlist.ULXs.map(id => row(id)));
  const END = 4 * SECTION_HEADER_HEIGHT + 52 + 200 * 40 - viewHeight;
  // Also past the end, where a list may believe itself after a section has closed.
  for (let y = 0; y < END + 4000; y += 97) {
    const layout = layOutSections(sections, Math.floor(y / SCROLL_STEP), viewHeight);
    expect(layout.reduce((sum, { start, end }) => sum + end - start, 0)).toBeLessThan(100);
    for (const { top, rowCount, start, end } of layout) {
      const missing = Array.from({ length: rowCount }, (_, at) => at).filter(at => {
        const rowTop = top + SECTION_HEADER_HEIGHT + at * 40 - Math.min(y, END);
        return rowTop > -40 && rowTop < viewHeight && (at < start || at >= end);
      });
      expect(missing).toEqual([]);
    }
  }
});
