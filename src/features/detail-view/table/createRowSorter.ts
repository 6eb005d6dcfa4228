import { WatchlistColumnSortingOrder } from '../../../core/model/appTypes';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import type { DetailViewCellItem } from '../cells/cellItem';
import type { WatchlistColumnSorting } from '../watchlistsColumnsConfigSlice';
import type { FormattedRow } from './formatRows';

type SortValue = number | string | undefined;

const ISO_8601 = /^\d{4}(-\d\d(-\d\d(T\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:?\d\d)?)?)?)?$/;

/** Nothing else is handed to the platform's parser: it would read "Apple 2" as February 2001. */
const getTime = (value: SortValue) =>
  typeof value === 'string' && ISO_8601.test(value)
    ? Date.parse(value.replace(/(T.*[+-]\d\d)(\d\d)$/, '$1:$2'))
    : NaN;

let collator: Intl.Collator | undefined;

const getSortValue = (cell: DetailViewCellItem): SortValue => {
  const field = cell.column === CommonDataKey.NEXT_EARNINGS_DATE ? cell.date : cell.value;
  const value = field instanceof Date ? field.getTime() : field;
  if (typeof value === 'number') return Number.isFinite(value) ? value : undefined;
  return value ? String(value) : undefined;
};

/** The positions of the values in their sorted order. Missing ones go last, equal ones stay. */
const sortTickers = (values: readonly SortValue[], order: WatchlistColumnSortingOrder) => {
  const direction = order === WatchlistColumnSortingOrder.ASC ? 1 : -1;
  const times = values.map(getTime);
  return values
    .map((_, position) => position)
    .sort((first, second) => {
      const a = values[first];
      const b = values[second];
      if (a === undefined || b === undefined) {
        return Number(a === undefined) - Number(b === undefined);
      }
      if (typeof a === 'number' && typeof b === 'number') return direction * (a - b);
      const time = times[first] - times[second];
      if (!Number.isNaN(time)) return direction * time;
      return direction * (collator ??= new Intl.Collator()).compare(String(a), String(b));
    });
};

/** Sorts the rows of one section, anew only when a value of the sorted column has changed. */
export const createRowSorter = (
  sorted: WatchlistColumnSorting | null | undefined,
  columnKeys: readonly string[],
) => {
  const column = sorted ? columnKeys.indexOf(sorted.columnKey) : -1;
  let lastValues: SortValue[] = [];
  let positions: number[] = [];
  return (rows: readonly FormattedRow[]) => {
    if (!sorted || column < 0) return rows;
    const values = rows.map(cells => getSortValue(cells[column]));
    if (values.length !== lastValues.length || values.some((value, i) => value !== lastValues[i])) {
      positions = sortTickers(values, sorted.order);
      lastValues = values;
    }
    return positions.map(position => rows[position]);
  };
};
