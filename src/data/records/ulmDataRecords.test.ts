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

const count = (records: readonly UlmDataRecord[]) => [
  records.length,
  records.flatMap(({ periodOptions }) => periodOptions).length,
];
const byId = (id: string, records = ulmDataRecords) =>
  records.find(({ favoriteId }) => favoriteId === id)!;

afterEach(() => jest.restoreAllMocks());

it('holds every record once, and shows each view its share', () => {
  expect(count(ulmDataRecords)).toEqual([1079, 10_867]);
  expect(count(availableUlmTableData)).toEqual([1047, 10_795]);
  expect(count(availableUlmGraphData)).toEqual([798, 5833]);
  expect(count(availableUlmScatterData)).toEqual([971, 10_703]);
  expect(availableUlmTableNumbersData).toHaveLength(965);
  expect(new Set(ulmDataRecords.map(({ favoriteId }) => favoriteId)).size).toBe(1079);

  // One amount among dates and texts.
  expect(byId('dividend-record', availableUlmTableNumbersData).periodOptions).toHaveLength(7);
  expect(byId('dividend-record', availableUlmScatterData).periodOptions).toHaveLength(1);

  const [{ labels, availableAssetCategories, periodOptions }] = ulmDataRecords;
  expect(allUlmDataRecordPeriodOptions).toHaveLength(10_867);
  expect(allUlmDataRecordPeriodOptions[0]).toEqual({
    labels,
    availableAssetCategories,
    ...periodOptions[0],
  });
});

it('loads every column, and the short cuts find what the whole table view would', () => {
  const firstMatches = new Map<string, UlmDataRecord>();
  for (const record of availableUlmTableData) {
    for (const { table } of record.periodOptions) {
      const key = table!.resourceKey;
      if (firstMatches.has(key)) continue;
      const periodOptions = record.periodOptions.filter(
        option => option.table!.resourceKey === key,
      );
      firstMatches.set(key, { ...record, periodOptions });
    }
  }
  expect(firstMatches.size).toBe(10_786);

  let flagged = 0;
  for (const [key, record] of firstMatches) {
    const resource = apiKeyResourcesMap.get(key);
    const isAmount =
      (record.category === UlmDataCategory.FINANCIALS ||
        record.subCategory === UlmDataSubCategory.FORWARD_ESTIMATES) &&
      CURRENCY_FORMATS.includes(record.periodOptions[0].valueFormat ?? '');
    const useCustomCurrency = Boolean(resource?.useCustomCurrency) || isAmount;
    if (useCustomCurrency) flagged++;
    expect(getUlmTableDataRecordPeriodOption(key)).toEqual(record);
    expect(findUlmDataKeyResource(key)).toMatchObject({ key, useCustomCurrency });
  }
  expect(flagged).toBe(5293);
});

it.each([
  ['a price', 'lastPrice', []],
  ['an amount that the registry marks', 'ev', []],
  ['a rank', 'pe_c_pr', []],
  ['an amount of the income statement', 'f_r-LTM', [1, 2, 3, 4, 5, 6, 7, 8, 9]],
  ['an estimate', 'fest_estsales_rp_fy0', [1, 2, 3, 4, 5, 6, 8, 14, 15, 16, 18]],
  ['a key without a record', 'f_r', [1, 2, 3, 4, 5, 6, 8, 15, 22, 23, 24, 25, 26]],
])('builds only the families that the resource of %s needs', (_, key, places) => {
  const loads = recordFamilies.map(family => jest.spyOn(family, 'load'));
  expect(findUlmDataKeyResource(key)).not.toBeNull();
  expect(loads.flatMap((load, index) => (load.mock.calls.length ? [index + 1] : []))).toEqual(
    places,
  );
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
  ['close-prices-adj', 13, 12, 'Adjusted Quarter-to-Date', 'QTD', 'cpQTD_adj', undefined],
  ['price-change-adj', 38, 6, 'Adjusted Price Change - 6M', '6M', 'chg6M_adj', undefined],
  ['price-change-adj', 38, 9, 'Adjusted Price Change - 5Y', '5Y', 'chg5Y_adj', undefined],
  ['total-return', 39, 16, 'Total Return for Calendar Year  - 2023', '2023', 'chg2023Pct_adj', undefined],
  ['total-return-cagr', 3, 3, 'Annualized CAGR % - 10-Years', '10Y', '10yCAGR_adj', 'g.pcagr-10Y'],
  ['TOTAL_EQUITY_ALLOWANCE_TOTAL_LOANS', 2, 1, 'Quarter', 'FQ', 'f_totequalltotloa-quarterly', 'gf.totequalltotloa-fq'],
  ['ACCT_RECV_1YR_ANN_GROWTH', 12, 1, '1Y CAGR Quarterly', '1Y FQ', 'f_accrec1yranngro-quarterly', 'gf.accrec1yranngro-1fq'],
  ['ACCT_RECV_1YR_ANN_GROWTH', 12, 12, '10Y CAGR Annual', '10Y FY', 'f_accrec10yanncag-annual', 'gf.accrec10yanncag-10fy'],
  ['AVG_INT_BEAR_LIAB_1YR_ANN_GROWTH', 18, 4, '2Y CAGR Trailing 12M', '2Y TTM', 'f_avgintbealia2yranncag-LTM', 'gf.avgintbealia2yranncag-2ltm'],
  ['fest_actebitda', 16, 6, '3rd Reported Fiscal Year', '-3FY', 'fest_actebitda_rp_fy2', undefined],
  ['fest_esteps_gap_mean', 23, 1, 'Next Twelve Months', 'NTM', 'fest_estepsgaap_ntm', 'gf.estepsgaap_ntm'],
  ['fest_estcapex_num', 22, 22, '12th Unreported Fiscal Quarter', 'FQ12E', 'fest_estcapex_num_rp_fq11', 'gf.estcapex_num-fq11'],
  ['EPS - Est QoQ %', 12, 1, '1st Unreported Fiscal Quarter', 'FQ1E', 'EPS_EST_FQ0_QOQ_PCT', undefined],
  ['EPS Est - Avg', 176, 81, '1st Unreported Fiscal Quarter - 1 Week', 'FQ1E - 1W', 'fest_esteps_1w_rp_fq0_chgPct', undefined],
  ['Revenues Est - Median', 176, 1, '1st Unreported Fiscal Year - 1 Month', 'FY1E - 1M', 'fest_estsales_median_1m_rp_fy0_chgPct', undefined],
  ['f_altz.LTM_quant', 8, 7, '10-Year History Rank', '10Y R', 'f_altz.LTM_10y_pr', undefined],
])('gives "%s" %i variants, of which number %i is "%s"', (id, length, place, periodLabel, periodShortLabel, key, command) => {
  const { periodOptions } = byId(id);
  const { periodLabels, table, graph } = periodOptions[place - 1];
  expect(periodOptions).toHaveLength(length);
  expect([periodLabels, table?.resourceKey, graph?.command]).toEqual([{ periodLabel, periodShortLabel }, key, command]);
});

it('orders the facts of funds by code unit, those of mutual funds group by group', () => {
  const isInOrder = (...ids: string[]) =>
    expect(
      ulmDataRecords.map(({ favoriteId }) => favoriteId).filter(id => ids.includes(id)),
    ).toEqual(ids);
  isInOrder('etf_num', 'etf_admin', 'etf_is_levered', 'etf_issuer', 'etf_tot_aum');
  isInOrder('mf_ipo_price', 'mf_inception_date', 'mf_yield_month', 'mf_ps', 'mf_duration_eff');
});
