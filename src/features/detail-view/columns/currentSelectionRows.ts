import type { UlmDataSourceSubItem } from '../catalogue/dataSourceItems';

export interface CurrentSelectionRow {
  id: string;
  data: UlmDataSourceSubItem;
  /** Marked for removal: no longer stored, but still shown, and it can be restored. */
  disabled: boolean;
}

export const getCurrentSelectionRows = (
  columns: readonly UlmDataSourceSubItem[],
): readonly CurrentSelectionRow[] => columns.map(data => ({ id: data.key, data, disabled: false }));

export const getColumnsConfigData = (rows: readonly CurrentSelectionRow[]) =>
  rows.filter(({ disabled }) => !disabled).map(({ data }) => data);
