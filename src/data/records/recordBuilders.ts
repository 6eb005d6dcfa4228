import { LdeAlignment } from '../../core/model/dataModel';
import { type AxisGroupCategory, generateGFCommand, GraphType } from './graphTypes';
import type { PeriodLabelPair } from './periodLabels';
import { LdeCellType, UlmDataTableWidth } from './tableCells';
import type {
  UlmDataGraphOption,
  UlmDataRecord,
  UlmDataRecordLabels,
  UlmDataRecordPeriodOption,
  UlmDataTableOption,
} from './UlmDataRecord';

/** The fields of a record in which it may depart from the others of its family. */
export type RecordTraits = Partial<
  Pick<UlmDataRecord, 'subCategory' | 'availableAssetCategories' | 'isPopular'> &
    Pick<UlmDataRecordLabels, 'yLabel' | 'searchKeywords' | 'description'>
>;

/** What a record does not have is no field of it at all. */
const withoutUnset = <T extends object>(fields: T): T => {
  const set = {} as T;
  for (const name in fields) if (fields[name] !== undefined) set[name] = fields[name];
  return set;
};

/** Makes the records of one family, each from what it has of its own. */
export const createRecordBuilder =
  (usual: Pick<UlmDataRecord, 'category' | 'availableAssetCategories'> & RecordTraits) =>
  (
    favoriteId: string,
    label: string,
    shortLabel: string | null | undefined,
    periodOptions: readonly UlmDataRecordPeriodOption[],
    own?: RecordTraits,
  ): UlmDataRecord => {
    const { yLabel, searchKeywords, description, ...traits } = { ...usual, ...own };
    const labels = withoutUnset({
      label,
      shortLabel: shortLabel ?? undefined,
      yLabel,
      searchKeywords,
      description,
    });
    return withoutUnset({ favoriteId, ...traits, labels, periodOptions });
  };

/** Unless told otherwise, a column holds a number on its right and has the default width. */
export const tablePart = (
  resourceKey: string,
  cellType: LdeCellType = LdeCellType.VALUE_CIQ_CELL,
  look?: Pick<UlmDataTableOption, 'width' | 'alignment' | 'isTextColored'>,
): UlmDataTableOption => ({
  resourceKey,
  cellType,
  width: UlmDataTableWidth.default,
  alignment: LdeAlignment.RIGHT,
  ...look,
});

/** A series that the chart computes from prices. */
export const graphPart = (
  type: GraphType,
  command: string,
  axisGroupCategory: AxisGroupCategory,
  more?: Partial<UlmDataGraphOption>,
): UlmDataGraphOption => ({ type, command, axisGroupCategory, ...more });

/** The series of a data key's own values. */
export const keyGraphPart = (
  key: string,
  axisGroupCategory: AxisGroupCategory,
  commandPeriod?: string,
  more?: Partial<UlmDataGraphOption>,
): UlmDataGraphOption => ({
  type: GraphType.GF,
  key,
  command: generateGFCommand(key, commandPeriod),
  axisGroupCategory,
  ...more,
});

export const periodOption = (
  periodLabels: PeriodLabelPair | null,
  valueFormat: string | null,
  table: UlmDataTableOption | null,
  graph: UlmDataGraphOption | null = null,
  dataItemId?: number,
): UlmDataRecordPeriodOption =>
  dataItemId === undefined
    ? { periodLabels, valueFormat, table, graph }
    : { dataItemId, periodLabels, valueFormat, table, graph };

/** The options of a record that is one column, without a period or a chart. */
export const onlyColumn = (
  resourceKey: string,
  valueFormat: string | null,
  cellType?: LdeCellType,
  look?: Parameters<typeof tablePart>[2],
) => [periodOption(null, valueFormat, tablePart(resourceKey, cellType, look))];

/** The options of a record that is one series of a chart, without a period or a column. */
export const onlyChart = (valueFormat: string | null, ...graph: Parameters<typeof graphPart>) => [
  periodOption(null, valueFormat, null, graphPart(...graph)),
];
