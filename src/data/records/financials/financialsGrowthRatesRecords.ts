import { KeyRequestPeriod } from '../../engine/keyRequests';
import { EquityReportedFinancialKeysEnum as Key } from '../../keys/EquityReportedFinancialKeysEnum';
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

export interface FinancialGrowthRateItem extends FinancialStatementItem {
  /** In years. */
  readonly length: number;
  readonly periodLabel: string;
}

/** The years of a row's keys, in their order. */
const LENGTHS = [10, 1, 2, 3, 5, 7];

type Row = readonly [
  label: string,
  mnemonicStem: string,
  keys: readonly StatementRow[2][],
  own?: StatementRow[3],
];

// prettier-ignore
const rows: readonly Row[] = [
  ['Accounts Receivable, CAGR', 'ACCT_RECV', [Key.ACCREC10YANNCAG, Key.ACCREC1YRANNGRO, Key.ACCREC2YRANNCAG, Key.ACCREC3YRANNCAG, Key.ACCREC5YRANNCAG, Key.ACCREC7YRANNCAG], { yLabel: 'Acc Rec CAGR' }],
  ['Allowance For Loan Losses, CAGR', 'ALLOWANCE', [Key.ALL10YANNCAG, Key.ALL1YRANNGRO, Key.ALL2YRANNCAG, Key.ALL3YRANNCAG, Key.ALL5YRANNCAG, Key.ALL7YRANNCAG], { yLabel: 'All Loan Loss, CAGR' }],
  ['Average Interest Bearing Liabilities, CAGR', 'AVG_INT_BEAR_LIAB', [Key.AVGINTBEALIA10YANNCAG, Key.AVGINTBEALIA1YRANNGRO, Key.AVGINTBEALIA2YRANNCAG, Key.AVGINTBEALIA3YRANNCAG, Key.AVGINTBEALIA5YRANNCAG, Key.AVGINTBEALIA7YRANNCAG], { yLabel: 'Avg Int Liab, CAGR' }],
  ['Average Interest Earning Assets, CAGR', 'AVG_INT_EARN_ASSETS', [Key.AVGINTEARASS10YANNCAG, Key.AVGINTEARASS1YRANNGRO, Key.AVGINTEARASS2YRANNCAG, Key.AVGINTEARASS3YRANNCAG, Key.AVGINTEARASS5YRANNCAG, Key.AVGINTEARASS7YRANNCAG], { yLabel: 'Avg Int Asset, CAGR' }],
  ['Capital Expenditures, CAGR', 'CAPEX', [Key.CAPEXCAGR10, Key.CAPEXCAGR1, Key.CAPEXCAGR2, Key.CAPEXCAGR3, Key.CAPEXCAGR5, Key.CAPEXCAGR7], { shortLabel: 'CAPEX, CAGR', yLabel: 'CAPEX, CAGR' }],
  ['Cash From Operations, CAGR', 'CFO', [Key.CFOCAGR10, Key.CFOCAGR1, Key.CFOCAGR2, Key.CFOCAGR3, Key.CFOCAGR5, Key.CFOCAGR7], { shortLabel: 'CFO CAGR', yLabel: 'CFO CAGR' }],
  ['Common Equity, CAGR', 'COMMON_EQUITY', [Key.CECAGR10, Key.CECAGR1, Key.CECAGR2, Key.CECAGR3, Key.CECAGR5, Key.CECAGR7], { yLabel: 'Equity CAGR' }],
  ['Dividend Per Share, CAGR', 'DPS', [Key.DPSCAGR10, Key.DPSCAGR1, Key.DPSCAGR2, Key.DPSCAGR3, Key.DPSCAGR5, Key.DPSCAGR7], { yLabel: 'DPS CAGR' }],
  ['Earnings From Cont. Operations, CAGR', 'EARNING_CO', [Key.EARCO10YANNCAG, Key.EARCO1YRANNGRO, Key.EARCO2YRANNCAG, Key.EARCO3YRANNCAG, Key.EARCO5YRANNCAG, Key.EARCO7YRANNCAG], { yLabel: 'Earnings CAGR' }],
  ['EBIT, CAGR', 'EBIT', [Key.EBITCAGR10, Key.EBITCAGR1, Key.EBITCAGR2, Key.EBITCAGR3, Key.EBITCAGR5, Key.EBITCAGR7]],
  ['EBITA, CAGR', 'EBITA', [Key.EBI10YANNCAG, Key.EBI1YRANNGRO, Key.EBI2YRANNCAG, Key.EBI3YRANNCAG, Key.EBI5YRANNCAG, Key.EBI7YRANNCAG]],
  ['EBITDA, CAGR', 'EBITDA', [Key.EBITDACAGR10, Key.EBITDACAGR1, Key.EBITDACAGR2, Key.EBITDACAGR3, Key.EBITDACAGR5, Key.EBITDACAGR7]],
];

export const FINANCIAL_GROWTH_RATES_ITEMS: readonly FinancialGrowthRateItem[] = rows.flatMap(
  ([label, stem, keys, own]) =>
    LENGTHS.map((length, index) => {
      const mnemonic = `${stem}_${length}YR_ANN_${length === 1 ? 'GROWTH' : 'CAGR'}`;
      return {
        ...toStatementItem([label, mnemonic, keys[index], own], PERCENT),
        length,
        periodLabel: `${length}Y`,
      };
    }),
);

const GROWTH_PERIODS = [
  [KeyRequestPeriod.LTM, CommandPeriod.LTM, 'Trailing 12M', 'TTM'],
  [KeyRequestPeriod.QUARTERLY, CommandPeriod.QUARTER, 'Quarterly', 'FQ'],
  [KeyRequestPeriod.ANNUAL, CommandPeriod.ANNUAL, 'Annual', 'FY'],
] as const;

const createGrowthPeriodOptions = (item: FinancialGrowthRateItem, isQuarterlyOnly: boolean) =>
  GROWTH_PERIODS.slice(isQuarterlyOnly ? 1 : 0).map(([keyPeriod, commandPeriod, name, shortName]) =>
    createFiscalPeriodOption(getOptionParams(item), [
      keyPeriod,
      `${item.length}${commandPeriod}`,
      labelPair(`${item.periodLabel} CAGR ${name}`, `${item.periodLabel} ${shortName}`),
    ]),
  );

/** The items of each figure, from its shortest period to its longest. */
const groupByLabel = (items: readonly FinancialGrowthRateItem[]) => {
  const ordered = [...items].sort((a, b) => a.length - b.length);
  const labels = new Set(ordered.map(({ label }) => label));
  return [...labels].map(label => ordered.filter(item => item.label === label));
};

export const financialsGrowthRatesRecords: readonly UlmDataRecord[] = groupByLabel(
  FINANCIAL_GROWTH_RATES_ITEMS,
).map(items => {
  // The shortest period speaks for all, even where the keys of the longer ones are reported otherwise.
  const [{ mnemonic, label, shortLabel, yLabel, isPopular = false, apiDataKey }] = items;
  const options = items.flatMap(item =>
    createGrowthPeriodOptions(item, isReportedQuarterly(apiDataKey)),
  );
  return financialsRecord(mnemonic || label, label, shortLabel, options, {
    subCategory: UlmDataSubCategory.GROWTH_RATES,
    isPopular,
    yLabel,
  });
});
