/*
 * Lists the financial ratios and builds one record for each, in the order of the rows. A row gives
 * a label, a mnemonic, a data key and, where needed, its own unit or short axis label. Rows pass
 * through toStatementItem, with percent as the unit handed to all of them, and the resulting items
 * are exported as well as turned into records. The way a key is reported then decides whether its
 * record offers the last twelve months. Everything is computed once, when the module loads.
 */
import { EquityReportedFinancialKeysEnum as Key } from '../../keys/EquityReportedFinancialKeysEnum';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { UlmDataSubCategory } from '../categories';
import { AxisGroupCategory as Axis } from '../graphTypes';
import type { UlmDataRecord } from '../UlmDataRecord';
import { AMOUNT, PERCENT, unit } from '../units';
import {
  createFinancialPeriodOptions,
  createFinancialQuaterlyAndAnnualPeriodOptions,
} from './financialPeriodOptions';
import { isReportedQuarterly } from './isReportedQuarterly';
import {
  createStatementRecord,
  type FinancialStatementItem,
  type StatementRow,
  toStatementItem,
} from './statementItems';

/**
 * For ratios read as "times" rather than percent, such as Current Ratio or Net Debt / EBITDA. Most
 * rows spread it into an object of their own and add a yLabel. Rows that need no yLabel, such as
 * Quick Ratio, pass this very object, so it is shared between them and must not be changed in
 * place. A new multiple has to name this unit, because a row without one has only the percent
 * passed to toStatementItem.
 */
const MULTIPLE = unit(Format.multiple, Axis.MULTIPLES);
/**
 * Percent with one decimal in its template, on the yields axis. Six rows use it, all setting debt,
 * liabilities or cash flow against another balance. One of them, Total Debt / Total Capital,
 * shares Key.DC with the earlier Total Debt to Capital (%), which names no unit. Of the three keys
 * that stand in two rows, this is the only one whose rows differ in unit, so swapping those two
 * rows would change the format that a column of that key takes.
 */
const PERCENT_1D = unit(Format.percentage1D, Axis.YIELDS);
/**
 * Five rows measured in days use this, among them Cash Conversion Cycle and Days Sales
 * Outstanding. They take a price template and the price axis, so a chart of them is grouped with
 * prices and not with the multiples. Both rows of Key.DPO use it, so their order does not affect
 * the format. Basic Defense Interval is also in days but sets its own unit, an integer on the
 * count axis.
 */
const DAYS = unit(Format.price1D, Axis.PRICE);

// ROC, DC and DPO stand in two rows each. A column of one of them takes the earlier row's format.
// prettier-ignore
const rows: readonly StatementRow[] = [
  ['Basic Defense Interval (days)', 'BASIC_DEFENSE_INTERVAL', Key.BASDEFINT, { ...unit(Format.integer, Axis.COUNT), yLabel: 'Basic Def' }],
  ['Total Debt/Revenue', 'TOTAL_DEBT_TOTAL_REV', Key.TOTDEBTOTREV, { ...MULTIPLE, yLabel: 'Debt/Rev' }],
  ['FFO to Gross Profit', 'FFO_GROSS_PROFIT', Key.FFOGROPRO, { ...MULTIPLE, yLabel: 'FFO/GP' }],
  ['Payables/Receivables', 'AP_AR', Key.APAR, { ...MULTIPLE, yLabel: 'P/R' }],
  ['FFO Interest Coverage', 'FFO_INT', Key.FFOINT, { ...MULTIPLE, yLabel: 'FFO Int Coverage' }],
  ['FFO to Total Debt', 'FFO_TOTAL_DEBT', Key.FFOTOTDEB, { ...MULTIPLE, yLabel: 'FFO/Debt' }],
  ['(FFO + Cash) to Short Term Debt', 'FFO_PLUS_CASH_ST_DEBT', Key.FFOPLUCASSTDEB, { ...MULTIPLE, yLabel: 'FFO+Cash / ST Debt' }],
  ['Intangible Assets/Revenue', 'INTAN_ASSETS_REV', Key.INTASSREV, { ...MULTIPLE, yLabel: 'Intangibles/Rev' }],
  ['Total Debt / Total Liabilities %', 'DEBT_TOTAL_LIAB', Key.DEBTOTLIA, { yLabel: 'Debt/Liab' }],
  ['Income From Continuing Operations Margin %', 'EARNING_CO_MARGIN', Key.EARCOMAR, { yLabel: 'Income c/o Margin' }],
  ['EBIT Margin %', 'EBIT_MARGIN', Key.EM],
  ['Gross Profit Margin %', 'GROSS_MARGIN', Key.GMA],
  ['Net Avail. For Common Margin %', 'NI_AVAIL_EXCL_MARGIN', Key.NIACM],
  ['Net Income Margin %', 'NI_MARGIN', Key.NM, { yLabel: 'NI Margin' }],
  ['Recurring Earnings/Total Assets (%)', 'RECURRING_EARN_ASSETS', Key.RECEARASS, { yLabel: 'Earn/Assets' }],
  ['Return on Capital (%)', 'RETURN_CAPITAL_CHP', Key.ROC, { yLabel: 'ROC' }],
  ['Return On Equity %', 'RETURN_EQUITY', Key.ROE, { yLabel: 'ROE' }],
  ['Total Debt to Capital (%)', 'TOTAL_DEBT_CAP', Key.DC, { yLabel: 'Debt/Capital' }],
  ['Capex as % of Revenues', 'CAPEX_PCT_REV', Key.CAPEXREV, { yLabel: 'CAPEX/Rev' }],
  ['EBITDA Margin %', 'EBITDA_MARGIN', Key.EBM],
  ['Management Rate of Return (%)', 'MGMT_RATE_RETURN', Key.MGMRATRET, { yLabel: 'Mgmt RoR' }],
  ['Allowance for Credit Losses / Net Charge-offs %', 'ALLOWANCE_CHARGE_OFFS', Key.ALLCHAOFF, { yLabel: 'ACL / NCO' }],
  ['Allowance for Credit Losses / Nonperforming Loans %', 'ALLOWANCE_NON_PERF_LOANS', Key.ALLNONPERLOA, { yLabel: 'ACL / NPL' }],
  ['Allowance for Credit Losses / Total Loans %', 'ALLOWANCE_TOTAL_LOANS', Key.ALLTOTLOA, { yLabel: 'ACL / Loans' }],
  ['Net Charge-offs / Total Average Loans %', 'CHARGE_OFFS_TOTAL_AVG_LOANS', Key.CHAOFFTOTAVGLOA, { yLabel: 'NCO / Avg Loans' }],
  ['EBT Excl. Non-Recurring Items Margin %', 'EBT_EXCL_MARGIN', Key.EBTEXCMAR, { yLabel: 'EBT ex Margin' }],
  ['EBT Margin %', 'EBT_INCL_MARGIN', Key.EBTINCMAR],
  ['Gross Loans / Total Deposits %', 'GROSS_LOANS_TOTAL_DEPOSITS', Key.GROLOATOTDEP, { yLabel: 'GL / TD' }],
  ['Leverage Ratio %', 'LEVERAGE_RATIO', Key.LEVRAT],
  ['Net Interest Income / Total Revenues %', 'NET_INT_INC_TOTAL_REV', Key.NETINTINCTOTREV, { yLabel: 'NII/Rev' }],
  ['Net Loans / Total Deposits %', 'NET_LOANS_TOTAL_DEPOSITS', Key.NETLOATOTDEP, { yLabel: 'Net Loans/Deposits' }],
  ['Nonperforming Assets / Total Assets %', 'NON_PERF_ASSETS_TOTAL_ASSETS', Key.NONPERASSTOTASS, { yLabel: 'NonAssets/Total' }],
  ['Nonperforming Loans / Total Assets %', 'NON_PERF_LOANS_TOTAL_ASSETS', Key.NONPERLOATOTASS, { yLabel: 'NP Loans/Tot Assets' }],
  ['Nonperforming Loans / Total Loans %', 'NON_PERF_LOANS_TOTAL_LOANS', Key.NONPERLOATOTLOA, { yLabel: 'NP Loans / Total Loans' }],
  ['Provision for Loan Losses / Net Charge-offs %', 'PROVISION_CHARGE_OFFS', Key.PROCHAOFF, { yLabel: 'Prov LL / Net CO' }],
  ['Tier 1 Capital Ratio %', 'TIER_ONE_RATIO', Key.TIEONERAT, { yLabel: 'T1 CR' }],
  ['Total Average Common Equity / Total Average Assets %', 'TOTAL_AVG_CE_TOTAL_AVG_ASSETS', Key.TOTAVGCETOTAVGASS, { yLabel: 'Avg Comm Equity / Avg Assets' }],
  ['Total Average Equity / Total Average Assets %', 'TOTAL_AVG_EQUITY_TOTAL_AVG_ASSETS', Key.TOTAVGEQUTOTAVGASS, { yLabel: 'Avg Equity / Avg Assets' }],
  ['Total Capital Ratio %', 'TOTAL_CAPITAL_RATIO', Key.TOTCAPRAT, { yLabel: 'Cap Ratio' }],
  ['Total Equity + Allowance for Loan Losses / Total Loans %', 'TOTAL_EQUITY_ALLOWANCE_TOTAL_LOANS', Key.TOTEQUALLTOTLOA, { yLabel: 'Equity+ALL / Loans' }],
  ['Current Ratio', 'CURRENT_RATIO', Key.CR, MULTIPLE],
  ['EBITA Margin', 'EBITA_MARGIN', Key.EBITAMGN],
  ['Total Liabilities / Total Assets', 'TOTAL_LIAB_TOTAL_ASSETS', Key.LA, { ...PERCENT_1D, yLabel: 'TL / TA' }],
  ['Net Working Capital / Total Revenue', 'NET_WORKING_CAP_REV', Key.NETWORCAPREV, { ...unit(Format.percentage2D_adj, Axis.YIELDS), yLabel: 'NWC / Rev' }],
  ['Net Working Capital / Total Assets', 'NET_WORKING_CAP_TOTAL_ASSETS', Key.NETWORCAPTOTASS, { yLabel: 'NWC / Assets' }],
  ['Normalized Net Income Margin', 'NI_NORM_MARGIN', Key.NINORMMGN, { yLabel: 'NNI Margin' }],
  ['Quick Ratio', 'QUICK_RATIO', Key.QR, MULTIPLE],
  ['Return on Assets', 'RETURN_ASSETS', Key.ROA, { yLabel: 'ROA' }],
  ['Return on Total Capital', 'RETURN_CAPITAL', Key.ROC, { yLabel: 'ROTC' }],
  ['Return on Common Equity', 'RETURN_COMMON_EQUITY', Key.ROCA, { yLabel: 'ROCE' }],
  ['SG&A Margin', 'SGA_MARGIN', Key.SGAMGN],
  ['Asset Turnover', 'ASSET_TURNS', Key.TAT, MULTIPLE],
  ['Operating Cash Flow to Current Liabilities', 'CFO_CURRENT_LIAB', Key.CFOCL, { ...PERCENT_1D, yLabel: 'OCF/Curr Liab' }],
  ['Total Debt / Total Capital', 'TOTAL_DEBT_CAPITAL', Key.DC, { ...PERCENT_1D, yLabel: 'Debt/Capital' }],
  ['Total Debt / Equity', 'TOTAL_DEBT_EQUITY', Key.DE, { ...PERCENT_1D, yLabel: 'Debt/Equity' }],
  ['EBIT / Interest Expense', 'EBIT_INT', Key.EBITINT, { ...MULTIPLE, yLabel: 'EBIT / IE' }],
  ['Altman Z-Score', 'Z_SCORE', Key.ALTZ, { ...unit(Format.price2D, Axis.PRICE), yLabel: 'Z-Score' }],
  ['Receivables Turnover (Average Receivables)', 'AR_TURNS', Key.ART, { ...MULTIPLE, yLabel: 'Rec Turnover' }],
  ['Net Debt / EBITDA', 'NET_DEBT_EBITDA', Key.DEBTE, MULTIPLE],
  ['Total Debt / EBITDA', 'TOTAL_DEBT_EBITDA', Key.DEBTEBITDA, { ...MULTIPLE, yLabel: 'Debt / EBITDA' }],
  ['Average Days Payable Outstanding', 'DAYS_PAY_OUTST', Key.DPO, { ...DAYS, yLabel: 'Avg Days Payable' }],
  ['Days Sales Outstanding (Average Receivables)', 'DAYS_SALES_OUT', Key.DSO, { ...DAYS, yLabel: 'DSO' }],
  ['EBITDA / Interest Expense', 'EBITDA_INT', Key.EI, { ...MULTIPLE, yLabel: 'EBITDA / IE' }],
  ['Fixed Assets Turnover (Average Fixed Assets)', 'FIXED_ASSET_TURNS', Key.FAT, { ...MULTIPLE, yLabel: 'FAT' }],
  ['Long Term Debt / Total Capital', 'LT_DEBT_CAPITAL', Key.LTDC, { ...PERCENT_1D, yLabel: 'LT Debt / Capital' }],
  ['Long Term Debt / Equity', 'LT_DEBT_EQUITY', Key.LTDE, { ...PERCENT_1D, yLabel: 'LT Debt/Equity' }],
  ['Revenue Per Employee', 'LTM_REVENUE_OVER_EMPLOYEES', Key.REVWORK, { ...unit(Format.currency_thousands, Axis.FINANCIALS), yLabel: 'Rev/Employee' }],
  ['Total Debt / (EBITDA - Capex)', 'TOTAL_DEBT_EBITDA_CAPEX', Key.DEBTEBITDACAPX, { ...MULTIPLE, yLabel: 'Debt/(EBITDA-CAPEX)' }],
  ['(EBITDA - Capex) / Interest Expense', 'EBITDA_CAPEX_INT', Key.EBITDACAPXINT, { ...MULTIPLE, yLabel: '(EBITDA-CAPEX)/IE' }],
  ['Net Debt / (EBITDA - Capex)', 'NET_DEBT_EBITDA_CAPEX', Key.NDEBTEBITDACAPX, { ...MULTIPLE, yLabel: 'Net Debt/(EBITDA-CAPEX)' }],
  ['Cash Conversion Cycle (Average Days)', 'CASH_CONVERSION', Key.CCC, { ...DAYS, yLabel: 'CCC' }],
  ['Days Outstanding Inventory (Avg)', 'DAYS_INVENTORY_OUT', Key.DIO, { ...DAYS, yLabel: 'DOI' }],
  ['Days Payable Outstanding (Avg)', 'DAYS_PAYABLE_OUT', Key.DPO, { ...DAYS, yLabel: 'DPO' }],
  ['Inventory Turnover (Average Inventory)', 'INVENTORY_TURNS', Key.IT, { ...MULTIPLE, yLabel: 'Inventory Turnover' }],
  ['Core Tier 1 Capital Ratio', 'CORE_TIER_ONE_CAPITAL_RATIO', Key.CORTIEONECAPRAT, { ...MULTIPLE, yLabel: 'Core T1 Cap Ratio' }],
  ['Coverage Ratio', 'COVERAGE_RATIO', Key.COVRAT, MULTIPLE],
  ['Earning Assets / IBL', 'EARNING_ASSET_INT_BEAR_LIABILITIES', Key.EARASSINTBEALIA, MULTIPLE],
  ['Equity Tier 1 Capital Ratio', 'EQUITY_TIER_ONE_CAPITAL_RATIO', Key.EQUTIEONECAPRAT, { ...MULTIPLE, yLabel: 'Equtiy T1 Cap Ratio' }],
  ['Interest Expense / Average Assets', 'INT_EXPENSE_AVG_ASSET', Key.INTEXPAVGASS, { ...MULTIPLE, yLabel: 'IE / Avg Assets' }],
  ['EBT + Interest Expense / Interest Expense', 'INT_EXP_COVERAGE', Key.INTEXPCOV, { ...MULTIPLE, yLabel: 'EBT+IE / IE' }],
  ['Interest Income / Average Assets', 'INT_INCOME_AVG_ASSET', Key.INTINCAVGASS, { ...MULTIPLE, yLabel: 'II / AA' }],
  ['EBT + Interest on Borrowings / Interest on Borrowings', 'INT_ON_BORROWING_COVERAGE', Key.INTONBORCOV, { ...MULTIPLE, yLabel: 'EBT+IB / IB' }],
  ['Interbank Ratio', 'INTERBANK_RATIO', Key.INTRAT, MULTIPLE],
  ['Net Interest Income / Average Assets', 'NET_INT_INCOME_AVG_ASSET', Key.NETINTINCAVGASS, { ...MULTIPLE, yLabel: 'NII / Avg Assets' }],
  ['Non Interest Expense / Average Asset', 'NON_INT_EXPENSE_AVG_ASSET', Key.NONINTEXPAVGASS, { ...MULTIPLE, yLabel: 'Non IE / Avg Assets' }],
  ['Non Interest Income / Average Assets', 'NON_INT_INCOME_AVG_ASSET', Key.NONINTINCAVGASS, { ...MULTIPLE, yLabel: 'Non II / Avg Assets' }],
  ['NPAs / Equity', 'NON_PERF_ASSETS_EQUITY', Key.NONPERASSEQU, MULTIPLE],
  ['NPAs / Loans and OREO', 'NON_PERF_ASSETS_LOANS_OREO', Key.NONPERASSLOAORE, MULTIPLE],
  ['Shareholders Value Added', 'SVA', Key.SVA, AMOUNT],
  ['Tier 2 Capital Ratio', 'TIER_TWO_CAPITAL_RATIO', Key.TIETWOCAPRAT, MULTIPLE],
];

/**
 * PERCENT goes to every row, and a row's own fields travel beside it in the fourth place. EBIT
 * Margin % has no fourth entry, so percent is the only unit it gets; Net Working Capital / Total
 * Assets has one, but with a yLabel alone. The arrow function matters: passing toStatementItem
 * straight to map would hand it the row's index in place of the unit. Key.ROC, Key.DC and Key.DPO
 * each yield two items, so a data key does not identify an item here; the mnemonic does.
 */
export const FINANCIAL_RATIO_ITEMS: readonly FinancialStatementItem[] = rows.map(row =>
  toStatementItem(row, PERCENT),
);

/**
 * The last argument is the function that makes the options, not its result. A key reported
 * quarterly gets two options, the quarter and the year; others get three, starting with the last
 * twelve months. A key that reportedFinancial does not list counts as not quarterly and so gets
 * all three. The choice rests on the data key alone, so two rows with the same key, such as both
 * Return on Capital (%) and Return on Total Capital, offer the same periods.
 */
export const financialsRatioDataRecords: readonly UlmDataRecord[] = FINANCIAL_RATIO_ITEMS.map(
  item =>
    createStatementRecord(
      item,
      { subCategory: UlmDataSubCategory.RATIOS },
      isReportedQuarterly(item.apiDataKey)
        ? createFinancialQuaterlyAndAnnualPeriodOptions
        : createFinancialPeriodOptions,
    ),
);
