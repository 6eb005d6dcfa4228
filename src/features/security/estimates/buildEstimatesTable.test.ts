/** @jest-environment ./src/data/engine/testing/timeZoneEnvironment.ts */
import { describeInTimeZones } from '../../../data/engine/testing/timeZones';
import type { EstimateDataResponse } from '../../../services/TickerService';
import { buildEstimatesTable } from './buildEstimatesTable';
import { CiqFinacialAnalysisTypeId, getPeriodLabel } from './periods';

beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 2, 11) }));
afterAll(() => jest.useRealTimers());

/** From entries like "2025A 2025-12-31", each under its fiscal year. */
const toDates = (...periods: string[]) =>
  Object.fromEntries(
    periods.map(period => {
      const fy = parseInt(period, 10);
      const date = period.split(' ')[1] ?? `${fy}-12-31`;
      return [`FY${fy}`, { date, fy, fq: 4, cy: fy, cq: 4, actual: period[4] === 'A' }];
    }),
  );

const dates = toDates('2025A', '2026E', '2027E', '2028E');

const getGroup = (key: string, data?: EstimateDataResponse['data']) =>
  buildEstimatesTable({ dates, data })?.find(group => group.key === key);

describeInTimeZones('the columns', () => {
  it.each([
    [['2028E', '2024A', '2026E', '2025A', '2027E'], '2025A 2026E 2027E'],
    [['2025E', '2026E', '2027E', '2028E'], '2025E 2026E 2027E'],
    [['2025A', '2026A', '2027E', '2028E', '2029E'], '2026A 2027E 2028E'],
    [['2022A', '2023A', '2024A', '2028E'], '2022A 2023A 2024A 2028E'],
    [['2024A', '2025A 2026-01-01', '2026E', '2027E', '2028E'], '2025A 2026E 2027E'],
    [['2025A 2025-01-01', '2026E 2026-01-01', '2027E 2027-01-01'], '2025A 2026E 2027E'],
  ])('of the periods %j shows %s', (periods, expected) => {
    const labels = buildEstimatesTable({ dates: toDates(...periods) })?.[0].columns;
    expect(labels?.map(({ label }) => label)).toEqual(
      expected.split(' ').map(year => `FY ${year}`),
    );
  });
});

it('names a quarter of the calendar', () => {
  const period = { fy: 2027, fq: 1, cy: 2026, cq: 3 };
  expect(getPeriodLabel(period, CiqFinacialAnalysisTypeId.QUARTERLY, 'calendar')).toBe(
    '3Q CY 2026E',
  );
});

it.each([
  ['income_statement', 'f_estact_blended_sales', [394328, 410000, null], ['394.3B', '410.0B', '']],
  [
    'income_statement',
    'fest_sales_pct_chg_yoy',
    [0.0712, -0.05, 0.0004],
    ['7.1% up', '(5.0)% down', '0.0% up'],
  ],
  ['income_statement', 'f_ps', [7.61, -3.2, 500.01], ['7.6x', '', '']],
  ['income_statement', 'f_evs', [0, 500], ['0.0x', '500.0x', '']],
  ['balance_sheet', 'fest_net_debt_pct_chg_yoy', [0.15, 0], ['15.0% up', '0.0% unchanged', '']],
  ['margins_ratios', 'fest_gm_chg_yoy', [0.0123, -0.0004], ['123.00 up', '(4.00) down', '']],
  ['valuation_metrics', 'f_mkt', [3000000, 3100000, null], ['3.0T', '-', '']],
])('in %s writes %s of %j as %j', (groupKey, key, values, expected) => {
  const byYear = Object.fromEntries(values.map((value, index) => [`FY${2025 + index}`, value]));
  const group = getGroup(groupKey, { [key]: byYear });
  const cells = group?.values[group.rows.findIndex(row => row.key === key)];
  expect(cells?.map(cell => `${cell.value} ${cell.changeDirection ?? ''}`.trim())).toEqual(
    expected,
  );
});

it.each([
  ['income_statement', 'f_estact_blended_sales', 'Sales, Adj.'],
  ['income_statement', 'fest_sales_pct_chg_yoy', '    YoY %'],
  ['balance_sheet', 'f_net_debt_ebitda', '    Net Debt / EBITDA Adj.'],
  ['growth_rates', 'fest_sales_pct_chg_yoy', ' Sales, Adj.'],
  ['growth_rates', '', ''],
])('indents sub-rows without the name of their parent: in %s %s is "%s"', (group, key, label) => {
  expect(getGroup(group)?.rows.find(row => row.key === key)?.label).toBe(label);
});

it.each([{}, { dates: {}, data: {} }])('makes no table of %j', answer => {
  expect(buildEstimatesTable(answer)).toBeNull();
});
