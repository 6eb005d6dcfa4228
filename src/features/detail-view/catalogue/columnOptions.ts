import type { PeriodLabelPair } from '../../../data/records/periodLabels';
import { periodOption } from '../../../data/records/recordBuilders';
import { LdeCellType } from '../../../data/records/tableCells';
import type { UlmDataTableOption } from '../../../data/records/UlmDataRecord';

export type ColumnLook = Pick<UlmDataTableOption, 'width' | 'alignment'>;

/** Most columns name no width or alignment: the detail view has its own rule for both. */
export const columnOption = (
  periodLabels: PeriodLabelPair | null,
  resourceKey: string,
  valueFormat: string | null,
  cellType: LdeCellType = LdeCellType.VALUE_CIQ_CELL,
  look?: ColumnLook,
) => periodOption(periodLabels, valueFormat, { resourceKey, cellType, ...look });

/** The options of a record that is one column, without a period. */
export const singleColumn = (
  resourceKey: string,
  valueFormat: string | null,
  cellType?: LdeCellType,
  look?: ColumnLook,
) => [columnOption(null, resourceKey, valueFormat, cellType, look)];
