/*
 * Checks the built column catalogue as a whole, then single columns, the search and the labels of
 * chosen periods. The tests run on the real catalogue, flattened once into entries and their
 * columns, so a change to a column list can fail here without any change to the logic.
 */
import {
  CURRENCY_FORMATS,
  findUlmDataKeyResource,
} from '../../../data/records/findUlmDataKeyResource';
import { screenKeys } from '../../../data/registry/testing/screenKeys';
import { COLUMN_GROUP_META_DATA, INITIAL_WATCHLIST_COLUMNS_CONFIG } from './columnCatalogue';
import { COLUMN_LIMIT, ColumnGroup } from './columnGroups';
import { getUlmDataSourceItemSelectedSubItemsLabels } from './dataSourceItems';
import { getListData } from './getListData';

const entries = Object.values(COLUMN_GROUP_META_DATA).flat();
const columns = entries.flatMap(({ subItems }) => subItems);
/**
 * The `!` only quiets the compiler: an unknown key gives undefined, and the comparison that uses
 * it then fails.
 */
const findColumn = (wanted: string) => columns.find(({ key }) => key === wanted)!;

it('offers columns that can all be told apart, stored and loaded', () => {
  const keys = columns.map(({ key }) => key);
  // Keeps a key whose first position is not its own, so a failure prints the repeated keys
  // themselves.
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
  // JSON drops undefined fields, and `toStrictEqual` tells a dropped field from an undefined one.
  // A column must use null for what it lacks.
  expect(JSON.parse(JSON.stringify(columns))).toStrictEqual(columns);
  expect(keys.filter(key => !findUlmDataKeyResource(key))).toEqual([]);
  // Other tests ask for their values by this list, and show them by e2e/detailViewAllColumns.ts.
  const tested: string[] = Object.values(screenKeys).flat();
  expect(keys.filter(key => !tested.includes(key))).toEqual([]);
});

it('shows amounts in the chosen currency', () => {
  const amounts = columns.filter(({ valueFormat }) => CURRENCY_FORMATS.includes(valueFormat ?? ''));
  expect(amounts).toContain(findColumn('mkt'));
  expect(amounts.filter(({ key }) => !findUlmDataKeyResource(key)?.useCustomCurrency)).toEqual([]);
});

it('starts a watchlist with columns of the catalogue, no more than it can show', () => {
  expect(columns).toEqual(expect.arrayContaining([...INITIAL_WATCHLIST_COLUMNS_CONFIG]));
  expect(INITIAL_WATCHLIST_COLUMNS_CONFIG.length).toBeLessThanOrEqual(COLUMN_LIMIT);
});

// The second value is the key of the entry's first column: 'pe' is a period of the entry that
// starts with 'peltm'.
it.each([
  ['nextReportDate', 'nextReportDate', 'Next Earnings', 'Date', null, 'report/date'],
  ['lastPrice', 'lastPrice', 'Last Price', null, '8.88', 'value/price'],
  ['chg3mPct_adj', 'chg1dPct_adj', 'Total Return', '3M', '*8.88%', 'value/chgPercent'],
  ['pe', 'peltm', 'P/E', 'NTM', '8.8x', 'value/ciq'],
])(
  'knows how the column "%s" is named and drawn',
  (key, parentId, label, periodLabel, valueFormat, cellFormat) => {
    const column = { key, parentId, label, periodLabel, valueFormat, cellFormat };
    expect(findColumn(key)).toEqual(column);
  },
);

// The group passed is always PRICE, yet entries of other groups are found, since a typed text
// overrides the group. '(1-5)' and 'p.e' would behave differently if the text were read as a
// pattern.
it.each([
  ['price last', 'Last Price', true],
  ['1-DAY %', '1-day Price Change %', true],
  ['(1-5)', 'Average Analyst Ratings (1-5)', true],
  ['p.e', 'P/E', false],
  ['pre_market', 'Pre-Market Price', true],
  ['fcf', 'P/FCF', true],
  ['fcf', 'FCF / EV Yield', true],
  // Without keywords its short label is not searched.
  ['yld', 'Shareholder Yield', false],
])('searches all groups for "%s" as it stands: "%s" is found: %s', (text, label, isFound) => {
  expect(entries.map(entry => entry.label)).toContain(label);
  const found = getListData(ColumnGroup.PRICE, undefined, text).map(entry => entry.label);
  expect(found.includes(label)).toBe(isFound);
});

it('lists the periods of an open entry whatever is typed, and names the chosen ones', () => {
  const totalReturn = entries.find(({ key }) => key === 'chg1dPct_adj')!;
  expect(getListData(ColumnGroup.PRICE, totalReturn, 'fcf')).toBe(totalReturn.subItems);
  // 'lastPrice' belongs to another entry and drops out. The rest keep the order in which they were
  // chosen, not that of the catalogue.
  const chosen = ['chg1yPct_adj', 'lastPrice', 'chg3mPct_adj', 'chg2018Pct_adj'].map(findColumn);
  expect(getUlmDataSourceItemSelectedSubItemsLabels(totalReturn, chosen)).toBe('1Y, 3M, 2018');
});
