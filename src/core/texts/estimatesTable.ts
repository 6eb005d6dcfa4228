import { EquityBlendedEstimateVsActualKeys } from '../../data/keys/EquityEstimateVsActualKeys';
import { EquityImpliedMarketcapKeysEnum } from '../../data/keys/EquityImpliedMarketcapKeysEnum';
import { EquityMarketcapFinancialKeysEnum } from '../../data/keys/EquityMarketcapFinancialKeysEnum';
import { EquityReportedEstimateChangeKeys } from '../../data/keys/EquityReportedEstimateKeys';
import { RatioFinancialKeysEnum } from '../../data/keys/RatioFinancialKeysEnum';

const figures = {
  [EquityBlendedEstimateVsActualKeys.BLENDED_SALES]: 'Sales, Adj.',
  [EquityBlendedEstimateVsActualKeys.BLENDED_GROSS_PROFIT]: 'Gross Profit, Adj.',
  [EquityBlendedEstimateVsActualKeys.BLENDED_EBITDA]: 'EBITDA, Adj.',
  [EquityBlendedEstimateVsActualKeys.BLENDED_EBIT]: 'EBIT, Adj.',
  [EquityBlendedEstimateVsActualKeys.BLENDED_NET_INCOME_NORM]: 'Net Income, Adj.',
  [EquityBlendedEstimateVsActualKeys.BLENDED_EPS]: 'EPS, Adj.',
  [EquityBlendedEstimateVsActualKeys.BLENDED_EPS_GAAP]: 'EPS, GAAP',
  [EquityBlendedEstimateVsActualKeys.BLENDED_NET_DEBT]: 'Net Debt',
  [EquityBlendedEstimateVsActualKeys.BLENDED_INT_EXPENSE]: 'Interest Expense',
  [EquityBlendedEstimateVsActualKeys.BLENDED_BOOK_VALUE_SHARE]: 'Book Value',
  [EquityBlendedEstimateVsActualKeys.BLENDED_CFO]: 'Cash from Operations',
  [EquityBlendedEstimateVsActualKeys.BLENDED_FCF]: 'Free Cash Flow',
  [EquityBlendedEstimateVsActualKeys.BLENDED_CAPEX]: 'Cap Ex',
  [EquityBlendedEstimateVsActualKeys.BLENDED_DA]: 'Dep. & Amor.',
  [EquityBlendedEstimateVsActualKeys.BLENDED_CASH_EPS]: 'Cash EPS',
  [EquityBlendedEstimateVsActualKeys.BLENDED_CASH_FLOW_SHARE]: 'Cash Flow / Share',
  [EquityBlendedEstimateVsActualKeys.BLENDED_DPS]: 'Div Per Share',
  [EquityBlendedEstimateVsActualKeys.BLENDED_NAV_SHARE]: 'NAV / Share',
  [EquityBlendedEstimateVsActualKeys.BLENDED_GM_PCT]: 'Gross Margin',
  [EquityBlendedEstimateVsActualKeys.BLENDED_ROE_PCT]: 'Return on Equity',
  [EquityBlendedEstimateVsActualKeys.BLENDED_ROA_PCT]: 'Return on Assets',
  [EquityBlendedEstimateVsActualKeys.BLENDED_EFF_TAX_RATE_PCT]: 'Effective Tax Rate',
  [EquityBlendedEstimateVsActualKeys.BLENDED_EBT_NORM]: 'EBT, Adj.',
  [EquityBlendedEstimateVsActualKeys.BLENDED_EBT_GAAP]: 'EBT (GAAP)',
  [EquityBlendedEstimateVsActualKeys.BLENDED_NET_INCOME_GAAP]: 'Net Income (GAAP)',
};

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
  [EquityReportedEstimateChangeKeys.SALES_PCT_CHG_YOY]: joined(
    EquityBlendedEstimateVsActualKeys.BLENDED_SALES,
    'YoY %',
  ),
  [RatioFinancialKeysEnum.PS]: 'P / Sales',
  [RatioFinancialKeysEnum.EVS]: 'EV / Sales',
  [EquityReportedEstimateChangeKeys.GROSS_PROFIT_PCT_CHG_YOY]: joined(
    EquityBlendedEstimateVsActualKeys.BLENDED_GROSS_PROFIT,
    'YoY %',
  ),
  [RatioFinancialKeysEnum.EV_GROSS_PROFIT]: 'EV / Gross Profit',
  [EquityReportedEstimateChangeKeys.EBITDA_PCT_CHG_YOY]: joined(
    EquityBlendedEstimateVsActualKeys.BLENDED_EBITDA,
    'YoY %',
  ),
  [RatioFinancialKeysEnum.EBITDA_MARGIN]: joined(
    EquityBlendedEstimateVsActualKeys.BLENDED_EBITDA,
    'Margin %',
  ),
  [RatioFinancialKeysEnum.EVEBITDA]: 'EV / EBITDA',
  [EquityReportedEstimateChangeKeys.EBIT_PCT_CHG_YOY]: joined(
    EquityBlendedEstimateVsActualKeys.BLENDED_EBIT,
    'YoY %',
  ),
  [RatioFinancialKeysEnum.EBIT_MARGIN]: joined(
    EquityBlendedEstimateVsActualKeys.BLENDED_EBIT,
    'Margin %',
  ),
  [RatioFinancialKeysEnum.EVEBIT]: 'EV / EBIT',
  [EquityReportedEstimateChangeKeys.NET_INCOME_NORM_PCT_CHG_YOY]: joined(
    EquityBlendedEstimateVsActualKeys.BLENDED_NET_INCOME_NORM,
    'YoY %',
  ),
  [RatioFinancialKeysEnum.NET_INCOME_NORM_MARGIN]: joined(
    EquityBlendedEstimateVsActualKeys.BLENDED_NET_INCOME_NORM,
    'Margin %',
  ),
  [EquityReportedEstimateChangeKeys.EPS_PCT_CHG_YOY]: joined(
    EquityBlendedEstimateVsActualKeys.BLENDED_EPS,
    'YoY %',
  ),
  [EquityReportedEstimateChangeKeys.EPS_GAAP_PCT_CHG_YOY]: joined(
    EquityBlendedEstimateVsActualKeys.BLENDED_EPS_GAAP,
    'YoY %',
  ),
  [EquityReportedEstimateChangeKeys.NET_DEBT_PCT_CHG_YOY]: 'YoY %',
  [RatioFinancialKeysEnum.NET_DEBT_EBITDA]: 'Net Debt / EBITDA Adj.',
  [EquityReportedEstimateChangeKeys.INT_EXPENSE_PCT_CHG_YOY]: 'YoY %',
  [EquityReportedEstimateChangeKeys.BOOK_VALUE_SHARE_PCT_CHG_YOY]: 'YoY %',
  [EquityReportedEstimateChangeKeys.CFO_PCT_CHG_YOY]: 'YoY %',
  [EquityReportedEstimateChangeKeys.FCF_PCT_CHG_YOY]: 'YoY %',
  [EquityReportedEstimateChangeKeys.CAPEX_PCT_CHG_YOY]: 'YoY %',
  [EquityReportedEstimateChangeKeys.DA_PCT_CHG_YOY]: 'YoY %',
  [EquityReportedEstimateChangeKeys.CASH_EPS_PCT_CHG_YOY]: 'YoY %',
  [EquityReportedEstimateChangeKeys.CASH_FLOW_SHARE_PCT_CHG_YOY]: 'YoY %',
  [EquityReportedEstimateChangeKeys.DPS_PCT_CHG_YOY]: 'YoY %',
  [EquityReportedEstimateChangeKeys.NAV_SHARE_PCT_CHG_YOY]: 'YoY %',
  [EquityReportedEstimateChangeKeys.GM_CHG_YOY]: 'YoY',
  [EquityReportedEstimateChangeKeys.ROE_CHG_YOY]: 'YoY',
  [EquityReportedEstimateChangeKeys.ROA_CHG_YOY]: 'YoY',
  [EquityReportedEstimateChangeKeys.EFF_TAX_RATE_CHG_YOY]: 'YoY',
  [EquityReportedEstimateChangeKeys.EBT_NORM_PCT_CHG_YOY]: 'YoY %',
  [RatioFinancialKeysEnum.EBT_NORM_MARGIN]: joined(
    EquityBlendedEstimateVsActualKeys.BLENDED_EBT_NORM,
    'Margin %',
  ),
  [EquityReportedEstimateChangeKeys.EBT_GAAP_PCT_CHG_YOY]: 'YoY %',
  [EquityReportedEstimateChangeKeys.NET_INCOME_GAAP_PCT_CHG_YOY]: 'YoY %',
  [EquityMarketcapFinancialKeysEnum.MKT]: 'Market Cap',
  [RatioFinancialKeysEnum.PE_NORM]: 'P / Earnings (Adj.)',
  [RatioFinancialKeysEnum.PE_GAAP]: 'P / Earnings (GAAP)',
  [EquityMarketcapFinancialKeysEnum.EV]: 'Enterprise Value',
  [EquityImpliedMarketcapKeysEnum.IMKT]: 'Implied Market Cap',
};
