// No screen uses this yet.
import type { ViewStyle } from 'react-native';
import {
  getRelativePeriodAliasKey,
  KeyRequestRelativePeriod,
} from '../../../data/engine/keyRequests';
import {
  EquityReportedEstimateRelCidKeys,
  EquityReportedEstimateRelTidKeys,
} from '../../../data/keys/EquityReportedEstimateKeys';
import { LiveValuationMetricsDataKey as Live } from '../../../data/keys/LiveValuationMetricsDataKey';
import { readEntry } from '../cellValue';
import { createCustomTableView } from '../createTableView';
import {
  AMOUNT,
  type CellLook,
  type ColumnSpans,
  columnsRow,
  DECIMAL,
  type Label,
  MULTIPLE,
  ROW_RULE,
  withRules,
} from '../layoutBuilders';
import { OverviewDataProvider } from '../OverviewDataProvider';
import { OverviewTable, type TableTemplateProps } from '../table/OverviewTable';
import type { ColumnHeader } from '../table/tableLayout';

const { REVENUE_EST, EBITDA_EST } = EquityReportedEstimateRelCidKeys;
const { EPS_NORM_EST } = EquityReportedEstimateRelTidKeys;
const { FY0, FY1, FY2 } = KeyRequestRelativePeriod;

const byYear = (key: string) => [FY0, FY1, FY2].map(year => getRelativePeriodAliasKey(key, year));

const SPANS: ColumnSpans = [5, 4];
const RATIO: CellLook = { ...MULTIPLE, decimalScale: 1 };
/** A ratio stands below the estimate that it is made from. */
const indented: ViewStyle = { paddingStart: 10 };

const ROWS: readonly [label: Label, keys: string[], look: CellLook][] = [
  ['sales', byYear(REVENUE_EST), AMOUNT],
  ['p_sales', [Live.PS_EST_FY0_LIVE, Live.PS_EST_FY1_LIVE, Live.PS_EST_FY2_LIVE], RATIO],
  ['ev_sales', [Live.EVS_EST_FY0_LIVE, Live.EVS_EST_FY1_LIVE, Live.EVS_EST_FY2_LIVE], RATIO],
  ['EBITDA', byYear(EBITDA_EST), AMOUNT],
  [
    'ev_ebitda',
    [Live.EVEBITDA_EST_FY0_LIVE, Live.EVEBITDA_EST_FY1_LIVE, Live.EVEBITDA_EST_FY2_LIVE],
    RATIO,
  ],
  ['eps', byYear(EPS_NORM_EST), DECIMAL],
  ['p_e', [Live.PE_EST_FY0_LIVE, Live.PE_EST_FY1_LIVE, Live.PE_EST_FY2_LIVE], RATIO],
];

export const EstimatedValuationDataKeys = ROWS.flatMap(([, keys]) => keys);

const rows = ROWS.map(([label, keys, look]) =>
  columnsRow(
    label,
    keys.map(key => [key, look]),
    SPANS,
    look === RATIO ? indented : undefined,
  ),
);

const TABLE_TEMPLATE_ESTIMATED_VALUATIONS = {
  layouts: { base: { vBlocks: [ROW_RULE, ...withRules(rows)] } },
};

class EstimatedValuationDataProvider extends OverviewDataProvider {
  /** An estimate of 0 is a value, also when it is read. */
  getData(dataId: string) {
    return readEntry(this.data[0]?.[dataId]);
  }

  /** The name of an estimate's fiscal period. */
  getLabel(dataId: string) {
    return readEntry(this.data[0]?.[dataId], 'label');
  }
}

const getColumnHeaders = (provider: EstimatedValuationDataProvider): ColumnHeader[] => {
  const [labelSpan, valueSpan] = SPANS;
  return [
    { title: '', span: labelSpan },
    ...byYear(REVENUE_EST).map(key => ({ title: provider.getLabel(key), span: valueSpan })),
  ];
};

/** The headers are read when it is drawn. They observe nothing. */
const EstimatedValuationTemplate = (props: TableTemplateProps<EstimatedValuationDataProvider>) => (
  <OverviewTable
    {...props}
    columnHeaders={getColumnHeaders(props.dataProvider)}
    layout={TABLE_TEMPLATE_ESTIMATED_VALUATIONS.layouts.base}
  />
);

export const UIEstimatedValuationsTableView = createCustomTableView({
  Template: EstimatedValuationTemplate,
  keys: EstimatedValuationDataKeys,
  createProvider: data => new EstimatedValuationDataProvider(data, EstimatedValuationDataKeys),
});
