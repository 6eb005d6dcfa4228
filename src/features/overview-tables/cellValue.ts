import { IS_LOADING } from '../../core/model/format';
import type { UlmDataEntry } from '../../data/engine/dataItems';

/** What a cell shows when the data has come and holds no value for it. */
export const TABLES_NO_VALUE = '-';

/** A number, a text, `TABLES_NO_VALUE` or `IS_LOADING`. */
export type CellValue = string | number;

/** For data that has come: whatever is neither a number nor a text is a missing value. */
export const toCellValue = (value: unknown): CellValue => {
  if (typeof value === 'number') return Number.isFinite(value) ? value : TABLES_NO_VALUE;
  return (typeof value === 'string' && value) || TABLES_NO_VALUE;
};

/** An absent entry is still on its way; a null one has come without a value. */
export const readEntry = (
  entry: UlmDataEntry,
  field: 'value' | 'date' | 'label' = 'value',
): CellValue => (entry === undefined ? IS_LOADING : toCellValue(entry?.[field]));
