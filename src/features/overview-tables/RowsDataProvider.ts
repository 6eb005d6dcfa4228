import type { CellValue } from './cellValue';
import { DataProvider } from './DataProvider';

/** The provider of a table that draws its layout once for each record. */
export abstract class RowsDataProvider<Row = unknown, Update = readonly Row[]> extends DataProvider<
  readonly Row[],
  Update
> {
  getRowsCount() {
    return this.data.length;
  }

  getRowItem(index: number): Row | undefined {
    return this.data[index];
  }

  /** Notifies those cells of one row that `read` fills differently from the two records. */
  protected notifyRowChanges(
    dataIds: readonly string[],
    read: (row: Row | undefined, dataId: string) => CellValue,
    [newRow, oldRow]: readonly [Row, Row | undefined],
    rowIndex: number,
  ) {
    for (const dataId of dataIds) {
      const value = read(newRow, dataId);
      if (value !== read(oldRow, dataId)) this.notifyDataChanged(dataId, value, rowIndex);
    }
  }
}
