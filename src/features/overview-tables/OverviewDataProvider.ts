import type { UlmDataRow } from '../../data/engine/dataItems';
import { hasValues } from '../../data/engine/hasValues';
import type { OverviewData } from '../security/securityAnalysisSlice';
import { type CellValue, readEntry, TABLES_NO_VALUE } from './cellValue';
import { DataProvider } from './DataProvider';

/** The provider of a table about one security: the first row of its overview counts. */
export class OverviewDataProvider extends DataProvider<OverviewData> {
  /** Only `dataIds` are compared and notified. */
  constructor(
    data: OverviewData,
    private readonly dataIds: readonly string[],
  ) {
    super(data);
  }

  /** A 0 that is read counts as no value. One that is notified is written. */
  getData(dataId: string): CellValue {
    return this.getCellValue(this.data[0], dataId) || TABLES_NO_VALUE;
  }

  /** A list without values, with which every subscription begins, takes no figures away. */
  updateData(data: OverviewData) {
    if (data === this.data || !hasValues(data[0])) return;
    const [oldRow] = this.data;
    this.data = data;
    for (const dataId of this.dataIds) {
      const value = this.getCellValue(data[0], dataId);
      if (value !== this.getCellValue(oldRow, dataId)) this.notifyDataChanged(dataId, value);
    }
  }

  /** What is read, compared and notified. A family that shows more than values overrides it. */
  protected getCellValue(row: UlmDataRow | undefined, dataId: string): CellValue {
    return readEntry(row?.[dataId]);
  }
}
