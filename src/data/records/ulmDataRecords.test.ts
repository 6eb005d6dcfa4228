import { normalizeUlmDataValue } from '../engine/formulaResources';
import { apiKeyResourcesMap } from '../registry/apiKeyResources';
import { UlmDataCategory, UlmDataSubCategory } from './categories';
import { CURRENCY_FORMATS, findUlmDataKeyResource } from './findUlmDataKeyResource';
import { getUlmTableDataRecordPeriodOption } from './getUlmTableDataRecordPeriodOption';
import { recordFamilies } from './recordFamilies';
import type { UlmDataRecord } from './UlmDataRecord';
import {
  allUlmDataRecordPeriodOptions,
  availableUlmGraphData,
  availableUlmScatterData,
  availableUlmTableData,
  availableUlmTableNumbersData,
  ulmDataRecords,
} from './ulmDataRecords';

const byId = (id: string, records = ulmDataRecords) =>
  records.find(({ favoriteId }) => favoriteId === id)!;
const getColumns = ({ periodOptions }: UlmDataRecord) =>
  periodOptions.flatMap(({ table }) => table?.resourceKey ?? []);
const getRepeated = (texts: string[]) => {
  const seen = new Set<string>();
  return texts.filter(text => seen.has(text) || !seen.add(text));
};

afterEach(() => jest.restoreAllMocks());

it('holds every record once, and offers a column in one record', () => {
  expect(getRepeated(ulmDataRecords.map(({ favoriteId }) => favoriteId))).toEqual([]);
  // Three ratios are listed twice, for each of their periods.
  const repeated = getRepeated(ulmDataRecords.flatMap(getColumns));
  expect([...new Set(repeated.map(key => key.split('-')[0]))]).toEqual(['f_roc', 'f_dc', 'f_dpo']);
});

it('shows each view its share', () => {
  // One amount among dates and texts.
  const dividend = byId('dividend-record');
  expect(byId('dividend-record', availableUlmTableNumbersData)).toEqual(dividend);
  expect(getColumns(byId('dividend-record', availableUlmScatterData))).toEqual(['div_rpt_amt']);
  expect(byId('dividend-record', availableUlmGraphData)).toBeUndefined();

  // A chart of the whole time, and a column for each period.
  expect(getColumns(byId('total-return', availableUlmGraphData))).toEqual([]);
  const periods = byId('total-return', availableUlmTableData).periodOptions;
  expect(periods.filter(({ table }) => !table)).toEqual([]);

  const [{ labels, availableAssetCategories, periodOptions }] = ulmDataRecords;
  expect(allUlmDataRecordPeriodOptions[0]).toEqual({
    labels,
    availableAssetCategories,
    ...periodOptions[0],
  });
});

it('loads every column, and the short cuts find what the whole table view would', () => {
  const firstMatches = new Map<string, UlmDataRecord>();
  for (const record of availableUlmTableData) {
    for (const key of getColumns(record)) {
      if (firstMatches.has(key)) continue;
      const periodOptions = record.periodOptions.filter(
        option => option.table!.resourceKey === key,
      );
      firstMatches.set(key, { ...record, periodOptions });
    }
  }

  for (const [key, record] of firstMatches) {
    const resource = apiKeyResourcesMap.get(key);
    const isAmount =
      (record.category === UlmDataCategory.FINANCIALS ||
        record.subCategory === UlmDataSubCategory.FORWARD_ESTIMATES) &&
      CURRENCY_FORMATS.includes(record.periodOptions[0].valueFormat ?? '');
    const useCustomCurrency = Boolean(resource?.useCustomCurrency) || isAmount;
    expect(getUlmTableDataRecordPeriodOption(key)).toEqual(record);
    expect(findUlmDataKeyResource(key)).toMatchObject({ key, useCustomCurrency });
  }
});

/** A record of each family that takes long to build. */
const LARGE_FAMILIES = [
  'BASIC_EPS_EXCL',
  'ACCOUNTS_PAY',
  'CASH_OPER',
  'fest_estsales',
  'EPS Est - Avg',
  'f_altz.LTM_quant',
];

it.each([
  ['a price', 'lastPrice', []],
  ['an amount that the registry marks', 'ev', []],
  ['a rank', 'pe_c_pr', []],
  ['an amount of the income statement', 'f_r-LTM', ['BASIC_EPS_EXCL']],
  ['an estimate', 'fest_estsales_rp_fy0', ['fest_estsales']],
  ['a key without a record', 'f_r', []],
])('builds no large family in vain for the resource of %s', (_, key, expected) => {
  const loads = recordFamilies.map(family => jest.spyOn(family, 'load'));
  expect(findUlmDataKeyResource(key)).not.toBeNull();
  const built = loads.flatMap(({ mock }) => mock.results[0]?.value ?? []);
  const ids = built.map(({ favoriteId }) => favoriteId);
  expect(LARGE_FAMILIES.filter(id => ids.includes(id))).toEqual(expected);
});

it('takes the earlier of two records with one key', () => {
  expect(getUlmTableDataRecordPeriodOption('f_dc-LTM')).toMatchObject({
    labels: { label: 'Total Debt to Capital (%)' },
    periodOptions: [{ valueFormat: '8.88%' }],
  });
});

it.each(['', 'constructor', 'f_r-ltm', 'period', 'f_clo-LTM', 'dividends-records'])(
  'has no column "%s"',
  key => expect(getUlmTableDataRecordPeriodOption(key)).toBeNull(),
);

it("lets amounts follow the user's currency, but no counts or values per share", () => {
  const follows = (key: string) => findUlmDataKeyResource(key)!.useCustomCurrency;
  const amounts = ['f_r-LTM', 'f_sva-annual', 'fest_estsales_rp_fy0', 'fest_actebitda-LTM', 'ev'];
  const others = ['f_eps-LTM', 'f_shrs-LTM', 'fest_estsales_num_rp_fy0', 'notionalVolume', 'f_r'];
  expect([...amounts, ...others].filter(follows)).toEqual(amounts);
  expect(apiKeyResourcesMap.get('f_r-LTM')!.useCustomCurrency).toBeFalsy();
});

it.each([
  ['ev', 1.5, 1_500_000],
  ['mkt', 2, 2_000_000],
  ['f_sip', 12.5, 0.125],
  ['f_de-LTM', 45, 45],
  ['chg1dPct', 0.05, 0.05],
  ['f_debt-LTM', 7, 7_000_000],
  ['buyback-yield', 3, 0.03],
  ['f_clo-LTM', 7, 7],
])('hands %s to formulas in plain units', (key, value, plain) => {
  const findValueFormat = (name: string) =>
    getUlmTableDataRecordPeriodOption(name)?.periodOptions[0].valueFormat;
  expect(normalizeUlmDataValue(value, key, findValueFormat)).toBe(plain);
});

// prettier-ignore
it.each([
  ['close-prices-adj', 'cpQTD_adj', 'Adjusted Quarter-to-Date', 'QTD', undefined],
  ['price-change-adj', 'chg6M_adj', 'Adjusted Price Change - 6M', '6M', undefined],
  ['price-change-adj', 'chg5Y_adj', 'Adjusted Price Change - 5Y', '5Y', undefined],
  ['total-return', 'chg2023Pct_adj', 'Total Return for Calendar Year  - 2023', '2023', undefined],
  ['total-return-cagr', '10yCAGR_adj', 'Annualized CAGR % - 10-Years', '10Y', 'g.pcagr-10Y'],
  ['TOTAL_EQUITY_ALLOWANCE_TOTAL_LOANS', 'f_totequalltotloa-quarterly', 'Quarter', 'FQ', 'gf.totequalltotloa-fq'],
  ['ACCT_RECV_1YR_ANN_GROWTH', 'f_accrec1yranngro-quarterly', '1Y CAGR Quarterly', '1Y FQ', 'gf.accrec1yranngro-1fq'],
  ['ACCT_RECV_1YR_ANN_GROWTH', 'f_accrec10yanncag-annual', '10Y CAGR Annual', '10Y FY', 'gf.accrec10yanncag-10fy'],
  ['AVG_INT_BEAR_LIAB_1YR_ANN_GROWTH', 'f_avgintbealia2yranncag-LTM', '2Y CAGR Trailing 12M', '2Y TTM', 'gf.avgintbealia2yranncag-2ltm'],
  ['fest_actebitda', 'fest_actebitda_rp_fy2', '3rd Reported Fiscal Year', '-3FY', undefined],
  ['fest_esteps_gap_mean', 'fest_estepsgaap_ntm', 'Next Twelve Months', 'NTM', 'gf.estepsgaap_ntm'],
  ['fest_estcapex_num', 'fest_estcapex_num_rp_fq11', '12th Unreported Fiscal Quarter', 'FQ12E', 'gf.estcapex_num-fq11'],
  ['EPS - Est QoQ %', 'EPS_EST_FQ0_QOQ_PCT', '1st Unreported Fiscal Quarter', 'FQ1E', undefined],
  ['EPS Est - Avg', 'fest_esteps_1w_rp_fq0_chgPct', '1st Unreported Fiscal Quarter - 1 Week', 'FQ1E - 1W', undefined],
  ['Revenues Est - Median', 'fest_estsales_median_1m_rp_fy0_chgPct', '1st Unreported Fiscal Year - 1 Month', 'FY1E - 1M', undefined],
  ['f_altz.LTM_quant', 'f_altz.LTM_10y_pr', '10-Year History Rank', '10Y R', undefined],
])('has in "%s" the column "%s", named "%s"', (id, key, periodLabel, periodShortLabel, command) => {
  const option = byId(id).periodOptions.find(({ table }) => table?.resourceKey === key);
  expect(option?.periodLabels).toEqual({ periodLabel, periodShortLabel });
  expect(option?.graph?.command).toBe(command);
});

it('orders the facts of funds by code unit, those of mutual funds group by group', () => {
  const isInOrder = (...ids: string[]) =>
    expect(
      ulmDataRecords.map(({ favoriteId }) => favoriteId).filter(id => ids.includes(id)),
    ).toEqual(ids);
  isInOrder('etf_num', 'etf_admin', 'etf_is_levered', 'etf_issuer', 'etf_tot_aum');
  isInOrder('mf_ipo_price', 'mf_inception_date', 'mf_yield_month', 'mf_ps', 'mf_duration_eff');
});
