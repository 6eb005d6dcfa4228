import type { ULX } from '../../../core/model/types';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { findUlmDataKeyResource } from '../../../data/records/findUlmDataKeyResource';
import type { LiveKeysRequest } from '../../../fetching/useFetchLiveKeys';
import type { DetailViewCellItem, FormattingMeta } from '../cells/cellItem';
import { checkCurrencyDenominationFormat } from '../cells/cellKinds';
import type { WatchlistColumnsConfig } from '../watchlistsColumnsConfigSlice';
import { getDetailViewHeaderListData } from './tableColumns';

/** A cell for every column, in the order of the columns. */
export type FormattedRow = readonly DetailViewCellItem[];

export type Categories = ReadonlyMap<ULX, string>;

export interface ColumnFormat {
  key: string;
  /** The ticker needs none. */
  label?: string;
  formattingMeta: FormattingMeta;
  /** Whether the rows at hand hold its values, and amounts in the chosen currency. */
  isAnswered: boolean;
}

/** What the cells of each column share, the ticker first. */
export const getColumnFormats = (
  config: WatchlistColumnsConfig | undefined,
  answered: LiveKeysRequest | undefined,
): ColumnFormat[] => {
  const currency = config?.currency;
  const isAnswered = (key: string) =>
    !!answered?.keys.includes(key) &&
    (answered.currency === currency || !findUlmDataKeyResource(key)?.useCustomCurrency);
  const { TICKER } = CommonDataKey;
  return [
    { key: TICKER, formattingMeta: { currency }, isAnswered: isAnswered(TICKER) },
    ...getDetailViewHeaderListData(config).map(({ columnKey, label, cellFormat, formatUnit }) => ({
      key: columnKey,
      label,
      formattingMeta: {
        currency,
        cellFormat,
        formatValue: checkCurrencyDenominationFormat(formatUnit, config?.currencyDenomination),
      },
      isAnswered: isAnswered(columnKey),
    })),
  ];
};

export const createPlaceholder = (
  tickerId: ULX,
  { key, formattingMeta }: ColumnFormat,
): DetailViewCellItem => ({ isLoading: true, tickerId, column: key, formattingMeta });

const getTicker = (row: UlmDataRow) => row[CommonDataKey.TICKER]?.value;

/**
 * Turns the rows of one security into cells. The same row gives the same cells again, and a new row
 * new cells only for its new entries: by that the table tells what it need not look at.
 */
export const createRowFormatter = (
  tickerId: ULX,
  groupId: string,
  columns: readonly ColumnFormat[],
  category: string | undefined,
) => {
  let lastRow: UlmDataRow | undefined;
  let cells: FormattedRow = [];

  const createCell = (row: UlmDataRow, column: ColumnFormat): DetailViewCellItem => {
    if (!column.isAnswered) return createPlaceholder(tickerId, column);
    return {
      column: column.key,
      tickerId,
      groupId,
      formattingMeta: { ...column.formattingMeta, category },
      caption: column.label && `${String(getTicker(row) ?? tickerId)}, ${column.label}`,
      ...row[column.key],
    };
  };

  const updateCell = (row: UlmDataRow, before: UlmDataRow, cell: DetailViewCellItem) => {
    const { column, formattingMeta, caption, isLoading } = cell;
    return isLoading || row[column] === before[column]
      ? cell
      : { column, tickerId, groupId, formattingMeta, caption, ...row[column] };
  };

  return (row: UlmDataRow): FormattedRow => {
    const before = lastRow;
    if (row === before) return cells;
    cells =
      before && getTicker(before) === getTicker(row)
        ? cells.map(cell => updateCell(row, before, cell))
        : columns.map(column => createCell(row, column));
    lastRow = row;
    return cells;
  };
};

/** The cells of these securities, in their order. One that has no row yet is left out. */
export const getDataWithFormattingMetaData = (
  securities: readonly { id: ULX; format: ReturnType<typeof createRowFormatter> }[],
  rowsById: ReadonlyMap<ULX, UlmDataRow>,
) => {
  const formatted: FormattedRow[] = [];
  for (const { id, format } of securities) {
    const row = rowsById.get(id);
    if (row) formatted.push(format(row));
  }
  return formatted;
};
