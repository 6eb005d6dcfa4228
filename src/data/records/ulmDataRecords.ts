// The whole catalogue, built on import: for tests and scripts. The app asks for one key at a time.
import { ValueFormatTemplates } from '../keys/ValueFormatTemplates';
import { recordFamilies } from './recordFamilies';
import { LdeCellType } from './tableCells';
import type {
  UlmDataFlatPeriodOption,
  UlmDataRecord,
  UlmDataRecordPeriodOption,
} from './UlmDataRecord';

export const NON_NUMBER_VALUE_FORMATS: readonly (string | null)[] = [
  ValueFormatTemplates.string,
  ValueFormatTemplates.date,
  null,
];

/** The cells that hold numbers. */
export const SCATTER_CELL_TYPES: readonly LdeCellType[] = [
  LdeCellType.VALUE_PRICE_CELL,
  LdeCellType.DEFAULT_NUMBER_CELL,
  LdeCellType.SIMPLE_NUMBER_CELL,
  LdeCellType.VALUE_CIQ_CELL,
  LdeCellType.VALUE_DIFFERENCE_CHG_CELL,
  LdeCellType.VALUE_DIFFERENCE_CHG_PCT_CELL,
  LdeCellType.VALUE_CHG_CELL,
  LdeCellType.VALUE_CHG_PCT_CELL,
  LdeCellType.VALUE_PRICE_2D_CELL,
  LdeCellType.FORMAT_CIQ_CELL,
  LdeCellType.RELATIVE_VOLUME_CELL,
];

/** The records that have such variants, each with those alone. */
const keepOptions = (
  records: readonly UlmDataRecord[],
  isKept: (option: UlmDataRecordPeriodOption) => unknown,
): readonly UlmDataRecord[] =>
  records
    .map(record => ({ ...record, periodOptions: record.periodOptions.filter(isKept) }))
    .filter(({ periodOptions }) => periodOptions.length > 0);

/** Every data item that the app can show. */
export const ulmDataRecords: readonly UlmDataRecord[] = recordFamilies.flatMap(family =>
  family.load(),
);

export const allUlmDataRecordPeriodOptions: readonly UlmDataFlatPeriodOption[] =
  ulmDataRecords.flatMap(({ labels, availableAssetCategories, periodOptions }) =>
    periodOptions.map(option => ({ labels, availableAssetCategories, ...option })),
  );

export const availableUlmTableData = keepOptions(ulmDataRecords, ({ table }) => table);

/** The columns' records that have a number among their variants, with their texts and dates too. */
export const availableUlmTableNumbersData: readonly UlmDataRecord[] = availableUlmTableData.filter(
  ({ periodOptions }) =>
    periodOptions.some(({ valueFormat }) => !NON_NUMBER_VALUE_FORMATS.includes(valueFormat)),
);

export const availableUlmGraphData = keepOptions(ulmDataRecords, ({ graph }) => graph);

export const availableUlmScatterData = keepOptions(
  availableUlmTableData,
  ({ table }) => table && SCATTER_CELL_TYPES.includes(table.cellType),
);
