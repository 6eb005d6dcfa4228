import { getDataPeriodAliasKey, KeyRequestPeriod } from '../../../data/engine/keyRequests';
import { EquityReportedFinancialKeysEnum as Reported } from '../../../data/keys/EquityReportedFinancialKeysEnum';
import { createTableView } from '../createTableView';
import {
  AMOUNT,
  type CellLook,
  columnHeaders,
  type ColumnSpans,
  columnsRow,
  DECIMAL,
  type Label,
  PERCENT,
  withRules,
} from '../layoutBuilders';

const ltm = (key: string) => getDataPeriodAliasKey(key, KeyRequestPeriod.LTM);

const SPANS: ColumnSpans = [3, 1.5];
const GROWTH: CellLook = { ...PERCENT, colored: true };

const ROWS: readonly [label: Label, key: string, growthKey: string, look: CellLook][] = [
  ['sales', ltm(Reported.R), ltm(Reported.TRCAGR5), AMOUNT],
  ['EBITDA', ltm(Reported.EBITDA), ltm(Reported.EBITDACAGR5), AMOUNT],
  ['EBIT', ltm(Reported.EBIT), ltm(Reported.EBITCAGR5), AMOUNT],
  ['net_income', ltm(Reported.NI), ltm(Reported.NICAGR5), AMOUNT],
  ['cash_from_operations', ltm(Reported.CF), ltm(Reported.CFOCAGR5), AMOUNT],
  ['diluted_EPS', ltm(Reported.EPS), ltm(Reported.EPSCAGR5), DECIMAL],
];

export const KeyFinancialAndGrowthDataKeys = ROWS.flatMap(([, key, growthKey]) => [key, growthKey]);

const rows = ROWS.map(([label, key, growthKey, look]) =>
  columnsRow(
    label,
    [
      [key, look],
      [growthKey, GROWTH],
    ],
    SPANS,
  ),
);

const TABLE_TEMPLATE_KEY_FINANCIALS_AND_GROWTH = {
  columnHeaders: columnHeaders(['LTM', 'Y5_CAGR'], SPANS),
  layouts: { base: { vBlocks: withRules(rows) } },
};

export const UIKeyFinancialsAndGrowthTableView = createTableView(
  TABLE_TEMPLATE_KEY_FINANCIALS_AND_GROWTH,
  KeyFinancialAndGrowthDataKeys,
);
