import type { ValueOf } from '../../../core/model/types';
import i18n from '../../../core/texts';
import type { estimatesTable } from '../../../core/texts/estimatesTable';
import { EquityBlendedEstimateVsActualKeys as Figure } from '../../../data/keys/EquityEstimateVsActualKeys';
import { EquityMarketcapFinancialKeysEnum as Marketcap } from '../../../data/keys/EquityMarketcapFinancialKeysEnum';
import { EquityReportedEstimateChangeKeys as Change } from '../../../data/keys/EquityReportedEstimateKeys';
import { RatioFinancialKeysEnum as Ratio } from '../../../data/keys/RatioFinancialKeysEnum';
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

const sub = (
  key: string,
  unit: EstimatesTableSubRowConfig['unit'],
  label?: string,
): EstimatesTableSubRowConfig => ({ key, unit, label });

type FigureKey = keyof typeof estimatesTable.help;

/** A row with a help text. */
const figure = (
  key: FigureKey,
  unit: EstimatesTableRowConfig['unit'],
  rows: EstimatesTableRowConfig['rows'],
): EstimatesTableRowConfig => ({ key, unit, help: i18n.t(`estimatesTable:help.${key}`), rows });

/** The growth of a figure, where it stands alone and is called like the figure. */
const growth = (key: ValueOf<typeof Change>, of: FigureKey) =>
  sub(key, percentage2D_adj, i18n.t(`estimatesTable:${of}`));

// Both stand in two groups.
const eps = figure(Figure.BLENDED_EPS, price2D, [sub(Change.EPS_PCT_CHG_YOY, percentage2D_adj)]);
const epsGaap = figure(Figure.BLENDED_EPS_GAAP, price2D, [
  sub(Change.EPS_GAAP_PCT_CHG_YOY, percentage2D_adj),
]);

/** The table of estimates against actuals, group by group. */
export const ESTIMATES_ACTUAL_TABLE_GROUPS: readonly EstimatesTableGroupConfig[] = [
  {
    key: 'income_statement',
    rows: [
      figure(Figure.BLENDED_SALES, currency, [
        sub(Change.SALES_PCT_CHG_YOY, percentage2D_adj),
        sub(Ratio.PS, multiple),
        sub(Ratio.EVS, multiple),
      ]),
      figure(Figure.BLENDED_GROSS_PROFIT, currency, [
        sub(Change.GROSS_PROFIT_PCT_CHG_YOY, percentage2D_adj),
        sub(Figure.BLENDED_GM_PCT, percentage2D, i18n.t('estimatesTable:margin')),
        sub(Ratio.EV_GROSS_PROFIT, multiple),
      ]),
      figure(Figure.BLENDED_EBITDA, currency, [
        sub(Change.EBITDA_PCT_CHG_YOY, percentage2D_adj),
        sub(Ratio.EBITDA_MARGIN, percentage2D_adj),
        sub(Ratio.EVEBITDA, multiple),
      ]),
      figure(Figure.BLENDED_EBIT, currency, [
        sub(Change.EBIT_PCT_CHG_YOY, percentage2D_adj),
        sub(Ratio.EBIT_MARGIN, percentage2D_adj),
        sub(Ratio.EVEBIT, multiple),
      ]),
      figure(Figure.BLENDED_NET_INCOME_NORM, currency, [
        sub(Change.NET_INCOME_NORM_PCT_CHG_YOY, percentage2D_adj),
        sub(Ratio.NET_INCOME_NORM_MARGIN, percentage2D_adj),
      ]),
      eps,
      epsGaap,
    ],
  },
  {
    key: 'balance_sheet',
    rows: [
      figure(Figure.BLENDED_NET_DEBT, currency, [
        sub(Change.NET_DEBT_PCT_CHG_YOY, percentage2D_adj),
        sub(Ratio.NET_DEBT_EBITDA, multiple),
      ]),
      figure(Figure.BLENDED_INT_EXPENSE, currency, [
        sub(Change.INT_EXPENSE_PCT_CHG_YOY, percentage2D_adj),
      ]),
      figure(Figure.BLENDED_BOOK_VALUE_SHARE, price2D, [
        sub(Change.BOOK_VALUE_SHARE_PCT_CHG_YOY, percentage2D_adj),
      ]),
    ],
  },
  {
    key: 'cash_flow_statement',
    rows: [
      figure(Figure.BLENDED_CFO, currency, [sub(Change.CFO_PCT_CHG_YOY, percentage2D_adj)]),
      figure(Figure.BLENDED_FCF, currency, [sub(Change.FCF_PCT_CHG_YOY, percentage2D_adj)]),
      figure(Figure.BLENDED_CAPEX, currency, [sub(Change.CAPEX_PCT_CHG_YOY, percentage2D_adj)]),
      figure(Figure.BLENDED_DA, currency, [sub(Change.DA_PCT_CHG_YOY, percentage2D_adj)]),
    ],
  },
  {
    key: 'per_share_data',
    rows: [
      eps,
      epsGaap,
      figure(Figure.BLENDED_CASH_EPS, price2D, [
        sub(Change.CASH_EPS_PCT_CHG_YOY, percentage2D_adj),
      ]),
      figure(Figure.BLENDED_CASH_FLOW_SHARE, price2D, [
        sub(Change.CASH_FLOW_SHARE_PCT_CHG_YOY, percentage2D_adj),
      ]),
      figure(Figure.BLENDED_DPS, price2D, [sub(Change.DPS_PCT_CHG_YOY, percentage2D_adj)]),
      figure(Figure.BLENDED_NAV_SHARE, price2D, [
        sub(Change.NAV_SHARE_PCT_CHG_YOY, percentage2D_adj),
      ]),
    ],
  },
  {
    key: 'margins_ratios',
    rows: [
      figure(Figure.BLENDED_GM_PCT, percentage2D, [sub(Change.GM_CHG_YOY, basisPoints)]),
      figure(Figure.BLENDED_ROE_PCT, percentage2D, [sub(Change.ROE_CHG_YOY, basisPoints)]),
      figure(Figure.BLENDED_ROA_PCT, percentage2D, [sub(Change.ROA_CHG_YOY, basisPoints)]),
      figure(Figure.BLENDED_EFF_TAX_RATE_PCT, percentage2D, [
        sub(Change.EFF_TAX_RATE_CHG_YOY, basisPoints),
      ]),
    ],
  },
  {
    key: 'supplemental_financials',
    rows: [
      figure(Figure.BLENDED_EBT_NORM, currency, [
        sub(Change.EBT_NORM_PCT_CHG_YOY, percentage2D_adj),
        sub(Ratio.EBT_NORM_MARGIN, percentage2D_adj),
      ]),
      figure(Figure.BLENDED_EBT_GAAP, currency, [
        sub(Change.EBT_GAAP_PCT_CHG_YOY, percentage2D_adj),
      ]),
      figure(Figure.BLENDED_NET_INCOME_GAAP, currency, [
        sub(Change.NET_INCOME_GAAP_PCT_CHG_YOY, percentage2D_adj),
      ]),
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
          growth(Change.SALES_PCT_CHG_YOY, Figure.BLENDED_SALES),
          growth(Change.GROSS_PROFIT_PCT_CHG_YOY, Figure.BLENDED_GROSS_PROFIT),
          growth(Change.EBITDA_PCT_CHG_YOY, Figure.BLENDED_EBITDA),
          growth(Change.EBIT_PCT_CHG_YOY, Figure.BLENDED_EBIT),
          growth(Change.NET_INCOME_NORM_PCT_CHG_YOY, Figure.BLENDED_NET_INCOME_NORM),
          growth(Change.EPS_PCT_CHG_YOY, Figure.BLENDED_EPS),
          growth(Change.EPS_GAAP_PCT_CHG_YOY, Figure.BLENDED_EPS_GAAP),
        ],
      },
    ],
  },
  {
    key: 'valuation_metrics',
    rows: [
      {
        key: Marketcap.MKT,
        unit: currency,
        actualOnly: true,
        rows: [sub(Ratio.PS, multiple), sub(Ratio.PE_NORM, multiple), sub(Ratio.PE_GAAP, multiple)],
      },
      {
        key: Marketcap.EV,
        unit: currency,
        actualOnly: true,
        rows: [
          sub(Ratio.EVS, multiple),
          sub(Ratio.EVEBITDA, multiple),
          sub(Ratio.EVEBIT, multiple),
        ],
      },
    ],
  },
];
