import { EquityBlendedEstimateVsActualKeys as Figure } from '../../data/keys/EquityEstimateVsActualKeys';
import { EquityImpliedMarketcapKeysEnum as ImpliedMarketcap } from '../../data/keys/EquityImpliedMarketcapKeysEnum';
import { EquityMarketcapFinancialKeysEnum as Marketcap } from '../../data/keys/EquityMarketcapFinancialKeysEnum';
import { EquityReportedEstimateChangeKeys as Change } from '../../data/keys/EquityReportedEstimateKeys';
import { RatioFinancialKeysEnum as Ratio } from '../../data/keys/RatioFinancialKeysEnum';

const figures = {
  [Figure.BLENDED_SALES]: 'Sales, Adj.',
  [Figure.BLENDED_GROSS_PROFIT]: 'Gross Profit, Adj.',
  [Figure.BLENDED_EBITDA]: 'EBITDA, Adj.',
  [Figure.BLENDED_EBIT]: 'EBIT, Adj.',
  [Figure.BLENDED_NET_INCOME_NORM]: 'Net Income, Adj.',
  [Figure.BLENDED_EPS]: 'EPS, Adj.',
  [Figure.BLENDED_EPS_GAAP]: 'EPS, GAAP',
  [Figure.BLENDED_NET_DEBT]: 'Net Debt',
  [Figure.BLENDED_INT_EXPENSE]: 'Interest Expense',
  [Figure.BLENDED_BOOK_VALUE_SHARE]: 'Book Value',
  [Figure.BLENDED_CFO]: 'Cash from Operations',
  [Figure.BLENDED_FCF]: 'Free Cash Flow',
  [Figure.BLENDED_CAPEX]: 'Cap Ex',
  [Figure.BLENDED_DA]: 'Dep. & Amor.',
  [Figure.BLENDED_CASH_EPS]: 'Cash EPS',
  [Figure.BLENDED_CASH_FLOW_SHARE]: 'Cash Flow / Share',
  [Figure.BLENDED_DPS]: 'Div Per Share',
  [Figure.BLENDED_NAV_SHARE]: 'NAV / Share',
  [Figure.BLENDED_GM_PCT]: 'Gross Margin',
  [Figure.BLENDED_ROE_PCT]: 'Return on Equity',
  [Figure.BLENDED_ROA_PCT]: 'Return on Assets',
  [Figure.BLENDED_EFF_TAX_RATE_PCT]: 'Effective Tax Rate',
  [Figure.BLENDED_EBT_NORM]: 'EBT, Adj.',
  [Figure.BLENDED_EBT_GAAP]: 'EBT (GAAP)',
  [Figure.BLENDED_NET_INCOME_GAAP]: 'Net Income (GAAP)',
};

const withAverage = (text: string) =>
  `${text} The average is the arithmetic mean of all forecasts except suppressed ones.`;

/** What a figure means, behind the mark beside its row. */
const help = {
  [Figure.BLENDED_SALES]:
    'Revenue from the sale of goods and services. Most analysts leave out income that does not come from the ordinary business.',
  [Figure.BLENDED_GROSS_PROFIT]:
    'Most analysts define gross profit as sales less the cost of the goods and services sold, without one-time items.',
  [Figure.BLENDED_EBITDA]:
    'Most analysts define EBITDA as earnings before interest, taxes, depreciation and amortization, without one-time items.',
  [Figure.BLENDED_EBIT]:
    'Most analysts define EBIT as earnings before interest and taxes, without one-time items.',
  [Figure.BLENDED_NET_INCOME_NORM]:
    'Most analysts define adjusted net income as profit after taxes without one-time items, such as restructuring costs or gains from the sale of a business.',
  [Figure.BLENDED_EPS]:
    'Adjusted net income divided by the diluted number of shares. One-time items are left out.',
  [Figure.BLENDED_EPS_GAAP]:
    'Net income as reported under accounting standards, divided by the diluted number of shares. One-time items are included.',
  [Figure.BLENDED_NET_DEBT]:
    'Total debt less cash and short-term investments. A negative figure means that the company holds more cash than debt.',
  [Figure.BLENDED_INT_EXPENSE]: withAverage(
    'The cost of borrowed money: interest on loans, bonds and other debt of the period.',
  ),
  [Figure.BLENDED_BOOK_VALUE_SHARE]:
    'Common shareholders’ equity divided by the number of shares outstanding.',
  [Figure.BLENDED_CFO]: withAverage(
    'Cash that the ordinary business brought in during the period, after changes in working capital.',
  ),
  [Figure.BLENDED_FCF]: withAverage(
    'Most analysts define free cash flow as cash from operations less capital expenditure.',
  ),
  [Figure.BLENDED_CAPEX]: withAverage(
    'Capital expenditure: money spent on property, plant, equipment and other long-lived assets.',
  ),
  [Figure.BLENDED_DA]: withAverage(
    'Depreciation and amortization: the part of the cost of long-lived assets that is charged to the period.',
  ),
  [Figure.BLENDED_CASH_EPS]: withAverage(
    'Most analysts define cash earnings per share as net income before amortization and other non-cash charges, divided by the diluted number of shares.',
  ),
  [Figure.BLENDED_CASH_FLOW_SHARE]:
    'Cash flow from the ordinary business divided by the number of shares outstanding.',
  [Figure.BLENDED_DPS]: 'The dividends declared for one common share over the period.',
  [Figure.BLENDED_NAV_SHARE]: withAverage(
    'Net asset value: the market value of all assets less all liabilities, divided by the number of shares outstanding.',
  ),
  [Figure.BLENDED_GM_PCT]: withAverage('Gross profit as a percentage of sales.'),
  [Figure.BLENDED_ROE_PCT]: 'Net income as a percentage of average shareholders’ equity.',
  [Figure.BLENDED_ROA_PCT]: 'Net income as a percentage of average total assets.',
  [Figure.BLENDED_EFF_TAX_RATE_PCT]: withAverage(
    'Income taxes as a percentage of earnings before taxes.',
  ),
  [Figure.BLENDED_EBT_NORM]:
    'Most analysts define adjusted EBT as earnings before taxes, without one-time items.',
  [Figure.BLENDED_EBT_GAAP]:
    'Earnings before taxes as reported under accounting standards, one-time items included.',
  [Figure.BLENDED_NET_INCOME_GAAP]:
    'Profit after taxes as reported under accounting standards, one-time items included.',
} satisfies Record<keyof typeof figures, string>;

/** A row that names its figure too, such as "Sales, Adj. - YoY %". */
const joined = (figure: keyof typeof figures, text: string) => `${figures[figure]} - ${text}`;

/** Section titles by section, row labels by data key. */
export const estimatesTable = {
  income_statement: 'Income Statement',
  balance_sheet: 'Balance Sheet',
  cash_flow_statement: 'Cash Flow Statement',
  per_share_data: 'Per Share Data',
  margins_ratios: 'Margins & Ratios',
  supplemental_financials: 'Supplemental Financials',
  growth_rates: 'Growth Rates (YoY %)',
  valuation_metrics: 'Valuation Metrics',
  ...figures,
  help,
  margin: 'Margin %',
  [Change.SALES_PCT_CHG_YOY]: joined(Figure.BLENDED_SALES, 'YoY %'),
  [Ratio.PS]: 'P / Sales',
  [Ratio.EVS]: 'EV / Sales',
  [Change.GROSS_PROFIT_PCT_CHG_YOY]: joined(Figure.BLENDED_GROSS_PROFIT, 'YoY %'),
  [Ratio.EV_GROSS_PROFIT]: 'EV / Gross Profit',
  [Change.EBITDA_PCT_CHG_YOY]: joined(Figure.BLENDED_EBITDA, 'YoY %'),
  [Ratio.EBITDA_MARGIN]: joined(Figure.BLENDED_EBITDA, 'Margin %'),
  [Ratio.EVEBITDA]: 'EV / EBITDA',
  [Change.EBIT_PCT_CHG_YOY]: joined(Figure.BLENDED_EBIT, 'YoY %'),
  [Ratio.EBIT_MARGIN]: joined(Figure.BLENDED_EBIT, 'Margin %'),
  [Ratio.EVEBIT]: 'EV / EBIT',
  [Change.NET_INCOME_NORM_PCT_CHG_YOY]: joined(Figure.BLENDED_NET_INCOME_NORM, 'YoY %'),
  [Ratio.NET_INCOME_NORM_MARGIN]: joined(Figure.BLENDED_NET_INCOME_NORM, 'Margin %'),
  [Change.EPS_PCT_CHG_YOY]: joined(Figure.BLENDED_EPS, 'YoY %'),
  [Change.EPS_GAAP_PCT_CHG_YOY]: joined(Figure.BLENDED_EPS_GAAP, 'YoY %'),
  [Change.NET_DEBT_PCT_CHG_YOY]: 'YoY %',
  [Ratio.NET_DEBT_EBITDA]: 'Net Debt / EBITDA Adj.',
  [Change.INT_EXPENSE_PCT_CHG_YOY]: 'YoY %',
  [Change.BOOK_VALUE_SHARE_PCT_CHG_YOY]: 'YoY %',
  [Change.CFO_PCT_CHG_YOY]: 'YoY %',
  [Change.FCF_PCT_CHG_YOY]: 'YoY %',
  [Change.CAPEX_PCT_CHG_YOY]: 'YoY %',
  [Change.DA_PCT_CHG_YOY]: 'YoY %',
  [Change.CASH_EPS_PCT_CHG_YOY]: 'YoY %',
  [Change.CASH_FLOW_SHARE_PCT_CHG_YOY]: 'YoY %',
  [Change.DPS_PCT_CHG_YOY]: 'YoY %',
  [Change.NAV_SHARE_PCT_CHG_YOY]: 'YoY %',
  [Change.GM_CHG_YOY]: 'YoY',
  [Change.ROE_CHG_YOY]: 'YoY',
  [Change.ROA_CHG_YOY]: 'YoY',
  [Change.EFF_TAX_RATE_CHG_YOY]: 'YoY',
  [Change.EBT_NORM_PCT_CHG_YOY]: 'YoY %',
  [Ratio.EBT_NORM_MARGIN]: joined(Figure.BLENDED_EBT_NORM, 'Margin %'),
  [Change.EBT_GAAP_PCT_CHG_YOY]: 'YoY %',
  [Change.NET_INCOME_GAAP_PCT_CHG_YOY]: 'YoY %',
  [Marketcap.MKT]: 'Market Cap',
  [Ratio.PE_NORM]: 'P / Earnings (Adj.)',
  [Ratio.PE_GAAP]: 'P / Earnings (GAAP)',
  [Marketcap.EV]: 'Enterprise Value',
  [ImpliedMarketcap.IMKT]: 'Implied Market Cap',
};
