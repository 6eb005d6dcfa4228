import { Format } from '../../../core/model/format';
import { LiveValuationMetricsDataKey as Live } from '../../../data/keys/LiveValuationMetricsDataKey';
import { createTableView } from '../createTableView';
import {
  type CellLook,
  columnHeaders,
  type ColumnSpans,
  columnsRow,
  type Label,
  MULTIPLE,
  withRules,
} from '../layoutBuilders';

const SPANS: ColumnSpans = [3, 1.5];
const SHORT_MULTIPLE: CellLook = { ...MULTIPLE, decimalScale: 1 };
const EMPTY: CellLook = { format: Format.BLANK };

const ROWS: readonly [label: Label, lastTwelveMonths: string, nextTwelveMonths: string][] = [
  ['p_e', Live.PE_LTM_LIVE, Live.PE_NTM_LIVE],
  ['ev_sales', Live.EVS_LTM_LIVE, Live.EVS_NTM_LIVE],
  ['ev_ebitda', Live.EVEBITDA_LTM_LIVE, Live.EVEBITDA_NTM_LIVE],
  ['ev_ebit', Live.EVEBIT_LTM_LIVE, Live.EVEBIT_NTM_LIVE],
  ['price_books', Live.PB_LIVE, ''],
];

export const ValuationMetricsDataKeys = ROWS.flatMap(([, ...keys]) => keys.filter(Boolean));

const rows = ROWS.map(([label, ...keys]) =>
  columnsRow(
    label,
    keys.map(key => [key, key ? SHORT_MULTIPLE : EMPTY]),
    SPANS,
  ),
);

const TABLE_TEMPLATE_VALUATION_METRICS = {
  columnHeaders: columnHeaders(['LTM', 'NTM'], SPANS),
  layouts: { base: { vBlocks: withRules(rows) } },
};

export const UIValuationMetricsTableView = createTableView(
  TABLE_TEMPLATE_VALUATION_METRICS,
  ValuationMetricsDataKeys,
);
