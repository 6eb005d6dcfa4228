import {
  CURRENCY_FORMATS,
  findUlmDataKeyResource,
} from '../../../data/records/findUlmDataKeyResource';
import { COLUMN_GROUP_META_DATA, INITIAL_WATCHLIST_COLUMNS_CONFIG } from './columnCatalogue';
import { ColumnGroup } from './columnGroups';
import { getUlmDataSourceItemSelectedSubItemsLabels } from './dataSourceItems';
import { getListData } from './getListData';

const groups = Object.values(COLUMN_GROUP_META_DATA);
const columns = groups.flat().flatMap(({ subItems }) => subItems);
const totalReturn = COLUMN_GROUP_META_DATA[ColumnGroup.PERFORMANCE][1];

it('offers 208 columns that can all be stored and loaded, amounts in the chosen currency', () => {
  expect(groups.map(items => items.length)).toEqual([8, 14, 4, 10, 12, 4, 4]);
  expect(new Set(columns.map(({ key }) => key)).size).toBe(208);
  expect(JSON.parse(JSON.stringify(columns))).toStrictEqual(columns);
  expect(columns).toHaveLength(208);
  expect(columns.filter(({ key }) => !findUlmDataKeyResource(key))).toEqual([]);

  const amounts = columns.filter(({ valueFormat }) => CURRENCY_FORMATS.includes(valueFormat ?? ''));
  expect([...new Set(amounts.map(({ label }) => label))]).toEqual([
    'Market Cap',
    'Enterprise Value',
    'Revenues',
    'EBITDA',
    'EBIT',
    'Operating Income',
    'FCF',
  ]);
  expect(amounts.filter(({ key }) => !findUlmDataKeyResource(key)?.useCustomCurrency)).toEqual([]);
});

it('starts a watchlist with seven columns', () => {
  expect(
    INITIAL_WATCHLIST_COLUMNS_CONFIG.map(column => [
      column.key,
      column.parentId,
      column.label,
      column.periodLabel,
      column.valueFormat,
      column.cellFormat,
    ]),
  ).toEqual([
    ['nextReportDate', 'nextReportDate', 'Next Earnings', 'Date', null, 'report/date'],
    ['lastPrice', 'lastPrice', 'Last Price', null, '8.88', 'value/price'],
    ['today-change-pct', 'today-change-pct', '1-Day %', null, '*8.88%', 'value/chgPercent'],
    ['chg3mPct_adj', 'chg1dPct_adj', 'Total Return', '3M', '*8.88%', 'value/chgPercent'],
    ['10yCAGR_adj', '3yCAGR_adj', 'Tot. Return %, Annual', '10Y', '*8.88%', 'value/chgPercent'],
    ['evs', 'evsltm', 'EV/Sales', 'NTM', '8.8x', 'value/ciq'],
    ['pe', 'peltm', 'P/E', 'NTM', '8.8x', 'value/ciq'],
  ]);
});

it.each([
  ['price last', ['Last Price']],
  ['1-DAY %', ['1-day Price Change %']],
  ['(1-5)', ['Average Analyst Ratings (1-5)']],
  ['p.e', []],
  ['52w high', ['52-Week High', 'Below 52-Week High %']],
  ['pre_market', ['Pre-Market Price', 'Pre-Market Price % Change', 'Pre-Market Price Change']],
  ['fcf', ['P/FCF', 'FCF / EV Yield', 'FCF']],
  // Shareholder Yield has no keywords, so its short label is not searched.
  ['yld', ['FCF / EV Yield']],
  ['TTM', []],
])('searches all groups for "%s" as it stands', (text, labels) => {
  expect(getListData(ColumnGroup.PRICE, undefined, text).map(({ label }) => label)).toEqual(labels);
});

it('lists the periods of an open entry whatever is typed, and names the chosen ones', () => {
  const { subItems } = totalReturn;
  expect(getListData(ColumnGroup.PRICE, totalReturn, 'fcf')).toBe(subItems);
  const chosen = [subItems[6], ...INITIAL_WATCHLIST_COLUMNS_CONFIG, subItems[17]];
  expect(getUlmDataSourceItemSelectedSubItemsLabels(totalReturn, chosen)).toBe('1Y, 3M, 2018');
});
