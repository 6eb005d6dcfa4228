/*
 * Builds the compound growth records, one for each figure, with options for every growth length
 * and fiscal period. Each row expands into one item for each of its growth keys, with the length
 * taken from growthYears. The items stay grouped by figure for the records and are flattened for
 * the exported list. This all runs when the module loads, so a row whose stem is not in growthKeys
 * throws at import.
 */
import { KeyRequestPeriod } from '../../engine/keyRequests';
import { growthKeys, growthYears } from '../../vendor/reportedFinancial';
import { UlmDataSubCategory } from '../categories';
import { labelPair } from '../periodLabels';
import type { UlmDataRecord } from '../UlmDataRecord';
import { PERCENT } from '../units';
import { CommandPeriod } from './CommandPeriod';
import { createFiscalPeriodOption } from './financialPeriodOptions';
import { isReportedQuarterly } from './isReportedQuarterly';
import {
  financialsRecord,
  type FinancialStatementItem,
  getOptionParams,
  type StatementRow,
  toStatementItem,
} from './statementItems';

interface FinancialGrowthRateItem extends FinancialStatementItem {
  /** In years. */
  readonly length: number;
  readonly periodLabel: string;
}

// prettier-ignore
const rows: readonly (readonly [label: string, mnemonicStem: string, own?: StatementRow[3]])[] = [
  ['Accounts Receivable, CAGR', 'ACCT_RECV', { yLabel: 'Acc Rec CAGR' }],
  ['Allowance For Loan Losses, CAGR', 'ALLOWANCE', { yLabel: 'All Loan Loss, CAGR' }],
  ['Average Interest Bearing Liabilities, CAGR', 'AVG_INT_BEAR_LIAB', { yLabel: 'Avg Int Liab, CAGR' }],
  ['Average Interest Earning Assets, CAGR', 'AVG_INT_EARN_ASSETS', { yLabel: 'Avg Int Asset, CAGR' }],
  ['Capital Expenditures, CAGR', 'CAPEX', { shortLabel: 'CAPEX, CAGR', yLabel: 'CAPEX, CAGR' }],
  ['Cash From Operations, CAGR', 'CFO', { shortLabel: 'CFO CAGR', yLabel: 'CFO CAGR' }],
  ['Common Equity, CAGR', 'COMMON_EQUITY', { yLabel: 'Equity CAGR' }],
  ['Dividend Per Share, CAGR', 'DPS', { yLabel: 'DPS CAGR' }],
  ['Earnings From Cont. Operations, CAGR', 'EARNING_CO', { yLabel: 'Earnings CAGR' }],
  ['EBIT, CAGR', 'EBIT'],
  ['EBITA, CAGR', 'EBITA'],
  ['EBITDA, CAGR', 'EBITDA'],
  ['EPS, CAGR', 'EPS'],
  ['Gross Loans, CAGR', 'GROSS_LOANS'],
  ['Gross Profit, CAGR', 'GP'],
  ['Inventory, CAGR', 'INV'],
  ['Levered Free Cash Flow, CAGR', 'LFCF'],
  ['Net Income, CAGR', 'NI'],
  ['Net Interest Income, CAGR', 'NET_INT_INC'],
  ['Net Loans, CAGR', 'NET_LOANS'],
  ['Net Property Plant And Equipment, CAGR', 'NPPE'],
  ['Non Interest Income, CAGR', 'NON_INT_INC'],
  ['Nonperforming Assets, CAGR', 'NON_PERF_ASSETS'],
  ['Nonperforming Loans, CAGR', 'NON_PERF_LOANS'],
  ['Normalized Net Income, CAGR', 'NI_NORM'],
  ['Provision For Loan Losses, CAGR', 'PROVISION'],
  ['Tangible Book Value, CAGR', 'TBV'],
  ['Total Assets, CAGR', 'TOTAL_ASSETS'],
  ['Total Deposits, CAGR', 'TOTAL_DEPOSITS'],
  ['Total Equity, CAGR', 'TOTAL_EQUITY'],
  ['Total Revenues, CAGR', 'TOTAL_REV'],
  ['Unlevered Free Cash Flow, CAGR', 'UFCF'],
];

/** The items of each figure, from its shortest period to its longest. */
const figures = rows.map(([label, stem, own]) =>
  growthKeys.get(stem)!.map((key, index): FinancialGrowthRateItem => {
    // Keys and years are matched by position, so the keys of a stem must stand in the order of
    // growthYears.
    const length = growthYears[index];
    // One year is plain growth rather than a compound rate: "EPS" gives "EPS_1YR_ANN_GROWTH" for 1
    // and "EPS_5YR_ANN_CAGR" for 5.
    const mnemonic = `${stem}_${length}YR_ANN_${length === 1 ? 'GROWTH' : 'CAGR'}`;
    return {
      ...toStatementItem([label, mnemonic, key, own], PERCENT),
      length,
      periodLabel: `${length}Y`,
    };
  }),
);

export const FINANCIAL_GROWTH_RATES_ITEMS: readonly FinancialGrowthRateItem[] = figures.flat();

/**
 * Trailing twelve months must stay first, as createGrowthPeriodOptions skips it by position.
 */
const GROWTH_PERIODS = [
  [KeyRequestPeriod.LTM, CommandPeriod.LTM, 'Trailing 12M', 'TTM'],
  [KeyRequestPeriod.QUARTERLY, CommandPeriod.QUARTER, 'Quarterly', 'FQ'],
  [KeyRequestPeriod.ANNUAL, CommandPeriod.ANNUAL, 'Annual', 'FY'],
] as const;

/**
 * The length goes before the command period and into both labels. For 5 years and the last twelve
 * months that is "5ltm", "5Y CAGR Trailing 12M" and "5Y TTM".
 */
const createGrowthPeriodOptions = (item: FinancialGrowthRateItem, isQuarterlyOnly: boolean) =>
  GROWTH_PERIODS.slice(isQuarterlyOnly ? 1 : 0).map(([keyPeriod, commandPeriod, name, shortName]) =>
    createFiscalPeriodOption(getOptionParams(item), [
      keyPeriod,
      `${item.length}${commandPeriod}`,
      labelPair(`${item.periodLabel} CAGR ${name}`, `${item.periodLabel} ${shortName}`),
    ]),
  );

/**
 * Needs at least one item in each figure, since the first is destructured without a check.
 */
export const financialsGrowthRatesRecords: readonly UlmDataRecord[] = figures.map(items => {
  // The shortest period speaks for all, even where the keys of the longer ones are reported otherwise.
  const [{ mnemonic, label, shortLabel, yLabel, isPopular = false, apiDataKey }] = items;
  // Options are grouped by length: all fiscal periods of the shortest come first, then those of
  // the next.
  const options = items.flatMap(item =>
    createGrowthPeriodOptions(item, isReportedQuarterly(apiDataKey)),
  );
  return financialsRecord(mnemonic || label, label, shortLabel, options, {
    subCategory: UlmDataSubCategory.GROWTH_RATES,
    isPopular,
    yLabel,
  });
});
