// No screen uses this yet.
import { IS_LOADING } from '../../../core/model/format';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { type CellValue, TABLES_NO_VALUE, toCellValue } from '../cellValue';
import { RowsDataProvider } from '../RowsDataProvider';

const { TICKER, LAST_PRICE, TODAY_CHANGE_VALUE, TODAY_CHANGE_PCT } = CommonDataKey;

/** The line under the ticker: the row's own label, else the security's name. */
export const TICKER_LABEL = 'label';

const DATA_IDS: readonly string[] = [
  TICKER,
  TICKER_LABEL,
  LAST_PRICE,
  TODAY_CHANGE_VALUE,
  TODAY_CHANGE_PCT,
];

const read = (row: UlmDataRow | undefined, dataId: string): CellValue => {
  const ticker = row?.[TICKER];
  if (!row || ticker === undefined) return IS_LOADING;
  if (dataId === TICKER_LABEL) return toCellValue(row[TICKER_LABEL] || ticker?.name);
  return DATA_IDS.includes(dataId) ? toCellValue(row[dataId]?.value) : TABLES_NO_VALUE;
};

export class TickersListDataProvider extends RowsDataProvider<UlmDataRow> {
  getData(dataId: string, rowIndex = 0): CellValue {
    return read(this.getRowItem(rowIndex), dataId) || TABLES_NO_VALUE;
  }

  /** Takes the rows once the store's notification has returned. */
  updateData(rows: readonly UlmDataRow[]) {
    setTimeout(() => {
      const held = this.data;
      this.data = rows;
      rows.forEach((row, index) => this.updateTickersListData(row, held[index], index));
    }, 0);
  }

  updateTickersListData(newRow: UlmDataRow, oldRow: UlmDataRow | undefined, rowIndex: number) {
    this.notifyRowChanges(DATA_IDS, read, [newRow, oldRow], rowIndex);
  }
}
