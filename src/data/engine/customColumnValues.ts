// No screen uses this yet.
import { CustomValueType, ICustomColumnScope, ViewColumnType } from '../../core/model/dataModel';
import type { ULX } from '../../core/model/types';
import type { DropdownItem } from './dataItems';
import { UlmDataError, UlmDataErrorCode } from './ulmDataError';

/*
 * Columns whose values the user enters, for one watchlist or for all of them.
 */

export interface UlmCustomColumnValue {
  readonly ULX: ULX;
  readonly columnKey: string;
  readonly valueType: CustomValueType;
  /** null for a value that all watchlists share. */
  readonly watchlistId: string | null;
  readonly value: string | number | null;
  readonly error?: unknown;
  readonly dropdownItems?: readonly DropdownItem[];
}

/** The values of one column. */
export interface UlmCustomColumnValueGroup {
  readonly columnKey: string;
  readonly values: readonly UlmCustomColumnValue[];
}

export interface UlmCustomColumn {
  readonly key: string;
  readonly type: ViewColumnType;
  readonly scope: ICustomColumnScope;
}

/** The values of a column by watchlist, those of all watchlists under GLOBAL_WATCHLIST_ID. */
export type CustomColumnBuckets = ReadonlyMap<string, readonly UlmCustomColumnValue[]>;

export interface UlmCustomColumnsData {
  readonly columns: readonly UlmCustomColumn[];
  readonly columnsDataMap: ReadonlyMap<string, CustomColumnBuckets>;
}

export const GLOBAL_WATCHLIST_ID = '$$GLOBAL$$';

export const getCustomColumnValueType = (type: ViewColumnType): CustomValueType => {
  switch (type) {
    case ViewColumnType.SIMPLE_NUMBER_COLUMN:
    case ViewColumnType.FORMULA_COLUMN:
      return CustomValueType.NUMBER;
    case ViewColumnType.ISO_DATE_COLUMN:
      return CustomValueType.DATE;
    default:
      return CustomValueType.STRING;
  }
};

type ValueInput = Pick<UlmCustomColumnValue, 'ULX' | 'columnKey' | 'value'> & {
  readonly watchlistId?: string | null;
};

const getWatchlistId = ({ watchlistId }: ValueInput, { scope }: UlmCustomColumn) => {
  if (scope !== ICustomColumnScope.WATCHLIST) return null;
  if (!watchlistId) throw new UlmDataError(UlmDataErrorCode.UNEXPECTED_ERROR);
  return watchlistId;
};

export const createCustomColumnValue = (
  input: ValueInput,
  column: UlmCustomColumn,
): UlmCustomColumnValue => ({
  ULX: input.ULX,
  valueType: getCustomColumnValueType(column.type),
  watchlistId: getWatchlistId(input, column),
  columnKey: input.columnKey,
  value: input.value,
});

type Columns = readonly UlmCustomColumn[];

/** Given the input alone it waits for the columns. */
export function createULXCustomColumnValue(
  input: ValueInput,
): (columns: Columns) => UlmCustomColumnValue;
export function createULXCustomColumnValue(
  input: ValueInput,
  columns: Columns,
): UlmCustomColumnValue;
export function createULXCustomColumnValue(input: ValueInput, columns?: Columns) {
  const create = (all: Columns) => {
    const column = all.find(({ key }) => key === input.columnKey);
    if (!column) throw new UlmDataError(UlmDataErrorCode.UNEXPECTED_ERROR);
    return createCustomColumnValue(input, column);
  };
  return columns ? create(columns) : create;
}

export const getCustomColumn = (columnKey: string, { columns }: UlmCustomColumnsData) =>
  columns.find(({ key }) => key === columnKey);

export const getCustomColumnGroupsDataMap = (
  columnKey: string,
  { columnsDataMap }: UlmCustomColumnsData,
): CustomColumnBuckets => columnsDataMap.get(columnKey) ?? new Map([[GLOBAL_WATCHLIST_ID, []]]);

/** The watchlist that a column's values belong to: none when all watchlists share them. */
export const getAdjCustomColumnWatchlist = (
  columnKey: string,
  watchlistId: string | null | undefined,
  columns: Columns,
): string | null =>
  columns.find(({ key }) => key === columnKey)?.scope === ICustomColumnScope.WATCHLIST
    ? (watchlistId ?? null)
    : null;

interface ColumnOfWatchlist {
  readonly columnKey: string;
  readonly watchlistId?: string | null;
}

export const getCustomColumnGroupData = (
  { columnKey, watchlistId }: ColumnOfWatchlist,
  data: UlmCustomColumnsData,
): readonly UlmCustomColumnValue[] =>
  getCustomColumnGroupsDataMap(columnKey, data).get(
    getAdjCustomColumnWatchlist(columnKey, watchlistId, data.columns) || GLOBAL_WATCHLIST_ID,
  ) ?? [];

export const getCustomColumnValue = (
  { ULX, ...column }: ColumnOfWatchlist & { readonly ULX: ULX },
  data: UlmCustomColumnsData,
) => getCustomColumnGroupData(column, data).find(value => value.ULX === ULX);

export const createCustomColumnsDataMap = (
  values: readonly UlmCustomColumnValue[],
): UlmCustomColumnsData['columnsDataMap'] => {
  const columns = new Map<string, Map<string, UlmCustomColumnValue[]>>();
  for (const value of values) {
    const buckets = columns.get(value.columnKey) ?? new Map<string, UlmCustomColumnValue[]>();
    const watchlistId = value.watchlistId || GLOBAL_WATCHLIST_ID;
    buckets.set(watchlistId, [...(buckets.get(watchlistId) ?? []), value]);
    columns.set(value.columnKey, buckets);
  }
  return columns;
};
