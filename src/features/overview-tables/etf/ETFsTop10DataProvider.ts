import { isRecord } from '../../../core/checks';
import { IS_LOADING } from '../../../core/model/format';
import type { ULX } from '../../../core/model/types';
import { EtfMetaKeysEnum } from '../../../data/keys/EtfMetaKeysEnum';
import type { OverviewData } from '../../security/securityAnalysisSlice';
import { type CellValue, TABLES_NO_VALUE, toCellValue } from '../cellValue';
import { RowsDataProvider } from '../RowsDataProvider';

/** As the service sends it. The raw texts are the fund's own, for what the service does not know. */
export interface EtfTopHolding {
  readonly ticker?: string | null;
  readonly rawTicker?: string | null;
  readonly tickerName?: string | null;
  readonly rawTickerName?: string | null;
  /** A fraction. */
  readonly weight?: number | null;
  readonly ULX?: ULX | null;
}

export const TICKER = 'ticker';
export const TICKER_NAME = 'tickerName';
export const WEIGHT = 'weight';
/** Observed by the table itself, without a row. */
export const ROWS_COUNT = 'rowsCount';

const MAX_ROWS = 10;
const PLACEHOLDER: EtfTopHolding = {};

const read = (holding: EtfTopHolding | undefined, dataId: string): CellValue => {
  if (!holding) return IS_LOADING;
  if (dataId === WEIGHT) return toCellValue(holding.weight);
  if (holding === PLACEHOLDER) return IS_LOADING;
  if (dataId === TICKER) return toCellValue(holding.ticker || holding.rawTicker);
  if (dataId === TICKER_NAME) return toCellValue(holding.tickerName || holding.rawTickerName);
  return TABLES_NO_VALUE;
};

/** Ten placeholders until the holdings come, then the first ten of those. */
export class ETFsTop10DataProvider extends RowsDataProvider<EtfTopHolding, OverviewData> {
  private overview?: OverviewData;

  constructor(overview: OverviewData) {
    super(Array.from({ length: MAX_ROWS }, () => PLACEHOLDER));
    this.updateData(overview);
  }

  getData(dataId: string, rowIndex = 0): CellValue {
    if (dataId === ROWS_COUNT) return this.getRowsCount();
    return read(this.getRowItem(rowIndex), dataId) || TABLES_NO_VALUE;
  }

  updateData(overview: OverviewData) {
    if (overview === this.overview) return;
    this.overview = overview;
    const entry = overview[0]?.[EtfMetaKeysEnum.EtfTopp10];
    if (entry === undefined) return;
    const held = this.data;
    this.data = (entry?.arr ?? []).filter(isRecord).slice(0, MAX_ROWS);
    this.data.forEach((holding, index) =>
      this.notifyRowChanges([TICKER, TICKER_NAME, WEIGHT], read, [holding, held[index]], index),
    );
    if (this.data.length !== held.length) this.notifyDataChanged(ROWS_COUNT, this.data.length);
  }
}
