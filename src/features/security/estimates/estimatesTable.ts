import type { ValueOf } from '../../../core/model/types';
import { EquityBlendedEstimateVsActualKeys } from '../../../data/keys/EquityEstimateVsActualKeys';
import { EquityMarketcapFinancialKeysEnum } from '../../../data/keys/EquityMarketcapFinancialKeysEnum';
import { EquityReportedEstimateChangeKeys } from '../../../data/keys/EquityReportedEstimateKeys';
import { RatioFinancialKeysEnum } from '../../../data/keys/RatioFinancialKeysEnum';
import { ValueFormatTemplates } from '../../../data/keys/ValueFormatTemplates';

interface EstimatesTableSubRowConfig {
  /** The field of the answer and, unless there is a label, the key of the text "estimatesTable:". */
  key: string;
  label?: string;
  unit: ValueOf<typeof ValueFormatTemplates>;
}

export interface EstimatesTableRowConfig extends EstimatesTableSubRowConfig {
  help?: string;
  /** Estimated years show "-". */
  actualOnly?: boolean;
  rows?: readonly EstimatesTableSubRowConfig[];
}

export interface EstimatesTableGroupConfig {
  /** Also the key of the title's text "estimatesTable:". */
  key: string;
  rows: readonly EstimatesTableRowConfig[];
}

/** How many list items the table draws at first, and with every later batch. */
export const ESTIMATES_ACTUAL_TABLE_ITEMS_RENDER_PER_TIME = 40;

const { currency, percentage2D_adj, multiple, percentage2D, price2D, basisPoints } =
  ValueFormatTemplates;

const withAverage = (help: string) =>
  `${help} The average is the arithmetic mean of all forecasts except suppressed ones.`;

const sub = (
  key: string,
  unit: EstimatesTableSubRowConfig['unit'],
  label?: string,
): EstimatesTableSubRowConfig => ({ key, unit, label });

// Both stand in two groups.
const eps: EstimatesTableRowConfig = {
  key: EquityBlendedEstimateVsActualKeys.BLENDED_EPS,
  unit: price2D,
  help: 'Adjusted net income divided by the diluted number of shares. One-time items are left out.',
  rows: [sub(EquityReportedEstimateChangeKeys.EPS_PCT_CHG_YOY, percentage2D_adj)],
};
const epsGaap: EstimatesTableRowConfig = {
  key: EquityBlendedEstimateVsActualKeys.BLENDED_EPS_GAAP,
  unit: price2D,
  help: 'Net income as reported under accounting standards, divided by the diluted number of shares. One-time items are included.',
  rows: [sub(EquityReportedEstimateChangeKeys.EPS_GAAP_PCT_CHG_YOY, percentage2D_adj)],
};

/** The table of estimates against actuals, group by group. */
export const ESTIMATES_ACTUAL_TABLE_GROUPS: readonly EstimatesTableGroupConfig[] = [
  {
    key: 'income_statement',
    rows: [
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_SALES,
        unit: currency,
        help: 'Revenue from the sale of goods and services. Most analysts leave out income that does not come from the ordinary business.',
        rows: [
          sub(EquityReportedEstimateChangeKeys.SALES_PCT_CHG_YOY, percentage2D_adj),
          sub(RatioFinancialKeysEnum.PS, multiple),
          sub(RatioFinancialKeysEnum.EVS, multiple),
        ],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_GROSS_PROFIT,
        unit: currency,
        help: 'Most analysts define gross profit as sales less the cost of the goods and services sold, without one-time items.',
        rows: [
          sub(EquityReportedEstimateChangeKeys.GROSS_PROFIT_PCT_CHG_YOY, percentage2D_adj),
          sub(EquityBlendedEstimateVsActualKeys.BLENDED_GM_PCT, percentage2D, 'Margin %'),
          sub(RatioFinancialKeysEnum.EV_GROSS_PROFIT, multiple),
        ],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_EBITDA,
        unit: currency,
        help: 'Most analysts define EBITDA as earnings before interest, taxes, depreciation and amortization, without one-time items.',
        rows: [
          sub(EquityReportedEstimateChangeKeys.EBITDA_PCT_CHG_YOY, percentage2D_adj),
          sub(RatioFinancialKeysEnum.EBITDA_MARGIN, percentage2D_adj),
          sub(RatioFinancialKeysEnum.EVEBITDA, multiple),
        ],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_EBIT,
        unit: currency,
        help: 'Most analysts define EBIT as earnings before interest and taxes, without one-time items.',
        rows: [
          sub(EquityReportedEstimateChangeKeys.EBIT_PCT_CHG_YOY, percentage2D_adj),
          sub(RatioFinancialKeysEnum.EBIT_MARGIN, percentage2D_adj),
          sub(RatioFinancialKeysEnum.EVEBIT, multiple),
        ],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_NET_INCOME_NORM,
        unit: currency,
        help: 'Most analysts define adjusted net income as profit after taxes without one-time items, such as restructuring costs or gains from the sale of a business.',
        rows: [
          sub(EquityReportedEstimateChangeKeys.NET_INCOME_NORM_PCT_CHG_YOY, percentage2D_adj),
          sub(RatioFinancialKeysEnum.NET_INCOME_NORM_MARGIN, percentage2D_adj),
        ],
      },
      eps,
      epsGaap,
    ],
  },
  {
    key: 'balance_sheet',
    rows: [
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_NET_DEBT,
        unit: currency,
        help: 'Total debt less cash and short-term investments. A negative figure means that the company holds more cash than debt.',
        rows: [
          sub(EquityReportedEstimateChangeKeys.NET_DEBT_PCT_CHG_YOY, percentage2D_adj),
          sub(RatioFinancialKeysEnum.NET_DEBT_EBITDA, multiple),
        ],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_INT_EXPENSE,
        unit: currency,
        help: withAverage(
          'The cost of borrowed money: interest on loans, bonds and other debt of the period.',
        ),
        rows: [sub(EquityReportedEstimateChangeKeys.INT_EXPENSE_PCT_CHG_YOY, percentage2D_adj)],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_BOOK_VALUE_SHARE,
        unit: price2D,
        help: 'Common shareholders’ equity divided by the number of shares outstanding.',
        rows: [
          sub(EquityReportedEstimateChangeKeys.BOOK_VALUE_SHARE_PCT_CHG_YOY, percentage2D_adj),
        ],
      },
    ],
  },
  {
    key: 'cash_flow_statement',
    rows: [
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_CFO,
        unit: currency,
        help: withAverage(
          'Cash that the ordinary business brought in during the period, after changes in working capital.',
        ),
        rows: [sub(EquityReportedEstimateChangeKeys.CFO_PCT_CHG_YOY, percentage2D_adj)],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_FCF,
        unit: currency,
        help: withAverage(
          'Most analysts define free cash flow as cash from operations less capital expenditure.',
        ),
        rows: [sub(EquityReportedEstimateChangeKeys.FCF_PCT_CHG_YOY, percentage2D_adj)],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_CAPEX,
        unit: currency,
        help: withAverage(
          'Capital expenditure: money spent on property, plant, equipment and other long-lived assets.',
        ),
        rows: [sub(EquityReportedEstimateChangeKeys.CAPEX_PCT_CHG_YOY, percentage2D_adj)],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_DA,
        unit: currency,
        help: withAverage(
          'Depreciation and amortization: the part of the cost of long-lived assets that is charged to the period.',
        ),
        rows: [sub(EquityReportedEstimateChangeKeys.DA_PCT_CHG_YOY, percentage2D_adj)],
      },
    ],
  },
  {
    key: 'per_share_data',
    rows: [
      eps,
      epsGaap,
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_CASH_EPS,
        unit: price2D,
        help: withAverage(
          'Most analysts define cash earnings per share as net income before amortization and other non-cash charges, divided by the diluted number of shares.',
        ),
        rows: [sub(EquityReportedEstimateChangeKeys.CASH_EPS_PCT_CHG_YOY, percentage2D_adj)],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_CASH_FLOW_SHARE,
        unit: price2D,
        help: 'Cash flow from the ordinary business divided by the number of shares outstanding.',
        rows: [sub(EquityReportedEstimateChangeKeys.CASH_FLOW_SHARE_PCT_CHG_YOY, percentage2D_adj)],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_DPS,
        unit: price2D,
        help: 'The dividends declared for one common share over the period.',
        rows: [sub(EquityReportedEstimateChangeKeys.DPS_PCT_CHG_YOY, percentage2D_adj)],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_NAV_SHARE,
        unit: price2D,
        help: withAverage(
          'Net asset value: the market value of all assets less all liabilities, divided by the number of shares outstanding.',
        ),
        rows: [sub(EquityReportedEstimateChangeKeys.NAV_SHARE_PCT_CHG_YOY, percentage2D_adj)],
      },
    ],
  },
  {
    key: 'margins_ratios',
    rows: [
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_GM_PCT,
        unit: percentage2D,
        help: withAverage('Gross profit as a percentage of sales.'),
        rows: [sub(EquityReportedEstimateChangeKeys.GM_CHG_YOY, basisPoints)],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_ROE_PCT,
        unit: percentage2D,
        help: 'Net income as a percentage of average shareholders’ equity.',
        rows: [sub(EquityReportedEstimateChangeKeys.ROE_CHG_YOY, basisPoints)],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_ROA_PCT,
        unit: percentage2D,
        help: 'Net income as a percentage of average total assets.',
        rows: [sub(EquityReportedEstimateChangeKeys.ROA_CHG_YOY, basisPoints)],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_EFF_TAX_RATE_PCT,
        unit: percentage2D,
        help: withAverage('Income taxes as a percentage of earnings before taxes.'),
        rows: [sub(EquityReportedEstimateChangeKeys.EFF_TAX_RATE_CHG_YOY, basisPoints)],
      },
    ],
  },
  {
    key: 'supplemental_financials',
    rows: [
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_EBT_NORM,
        unit: currency,
        help: 'Most analysts define adjusted EBT as earnings before taxes, without one-time items.',
        rows: [
          sub(EquityReportedEstimateChangeKeys.EBT_NORM_PCT_CHG_YOY, percentage2D_adj),
          sub(RatioFinancialKeysEnum.EBT_NORM_MARGIN, percentage2D_adj),
        ],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_EBT_GAAP,
        unit: currency,
        help: 'Earnings before taxes as reported under accounting standards, one-time items included.',
        rows: [sub(EquityReportedEstimateChangeKeys.EBT_GAAP_PCT_CHG_YOY, percentage2D_adj)],
      },
      {
        key: EquityBlendedEstimateVsActualKeys.BLENDED_NET_INCOME_GAAP,
        unit: currency,
        help: 'Profit after taxes as reported under accounting standards, one-time items included.',
        rows: [sub(EquityReportedEstimateChangeKeys.NET_INCOME_GAAP_PCT_CHG_YOY, percentage2D_adj)],
      },
    ],
  },
  {
    key: 'growth_rates',
    rows: [
      // Without a name the table draws no line for it, only its rows.
      {
        key: '',
        label: '',
        unit: ValueFormatTemplates.string,
        rows: [
          sub(EquityReportedEstimateChangeKeys.SALES_PCT_CHG_YOY, percentage2D_adj, 'Sales, Adj.'),
          sub(
            EquityReportedEstimateChangeKeys.GROSS_PROFIT_PCT_CHG_YOY,
            percentage2D_adj,
            'Gross Profit, Adj.',
          ),
          sub(
            EquityReportedEstimateChangeKeys.EBITDA_PCT_CHG_YOY,
            percentage2D_adj,
            'EBITDA, Adj.',
          ),
          sub(EquityReportedEstimateChangeKeys.EBIT_PCT_CHG_YOY, percentage2D_adj, 'EBIT, Adj.'),
          sub(
            EquityReportedEstimateChangeKeys.NET_INCOME_NORM_PCT_CHG_YOY,
            percentage2D_adj,
            'Net Income, Adj.',
          ),
          sub(EquityReportedEstimateChangeKeys.EPS_PCT_CHG_YOY, percentage2D_adj, 'EPS, Adj.'),
          sub(EquityReportedEstimateChangeKeys.EPS_GAAP_PCT_CHG_YOY, percentage2D_adj, 'EPS, GAAP'),
        ],
      },
    ],
  },
  {
    key: 'valuation_metrics',
    rows: [
      {
        key: EquityMarketcapFinancialKeysEnum.MKT,
        unit: currency,
        actualOnly: true,
        rows: [
          sub(RatioFinancialKeysEnum.PS, multiple),
          sub(RatioFinancialKeysEnum.PE_NORM, multiple),
          sub(RatioFinancialKeysEnum.PE_GAAP, multiple),
        ],
      },
      {
        key: EquityMarketcapFinancialKeysEnum.EV,
        unit: currency,
        actualOnly: true,
        rows: [
          sub(RatioFinancialKeysEnum.EVS, multiple),
          sub(RatioFinancialKeysEnum.EVEBITDA, multiple),
          sub(RatioFinancialKeysEnum.EVEBIT, multiple),
        ],
      },
    ],
  },
];
