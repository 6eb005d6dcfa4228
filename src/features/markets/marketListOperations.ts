import isEqual from 'fast-deep-equal';
import { Sort } from '../../core/model/appTypes';
import type { ULX } from '../../core/model/types';
import type { UlmDataEntry, UlmDataRow } from '../../data/engine/dataItems';

interface WithId {
  readonly id: ULX;
}

/** One titled part of a list. */
export interface TickerSection<Row> {
  readonly id: string;
  readonly label: string;
  readonly data: Row[];
}

/** One section for each value of the field, in the order in which the values first occur. */
export const groupInSections = <Row>(
  rows: readonly Row[],
  field: keyof Row,
): TickerSection<Row>[] => {
  const sections = new Map<unknown, TickerSection<Row>>();
  for (const row of rows) {
    const value = row[field];
    const section = sections.get(value);
    if (section) section.data.push(row);
    else sections.set(value, { id: String(value), label: String(value), data: [row] });
  }
  return [...sections.values()];
};

export const filterByTickers = <Row extends WithId>(
  rows: readonly Row[],
  tickers: readonly WithId[],
): Row[] => {
  const ids = new Set(tickers.map(({ id }) => id));
  return rows.filter(({ id }) => ids.has(id));
};

/** Rows without a value count as the greatest. */
const compareValues = (a: unknown, b: unknown) => {
  if (a == null || b == null) return Number(a == null) - Number(b == null);
  if (a === b) return 0;
  return a < b ? -1 : 1;
};

export const sortTickers = <Row extends UlmDataRow>(
  rows: readonly Row[],
  key: string,
  order: Sort = Sort.DESC,
): Row[] => {
  const getValue = (row: Row) => (row[key] as UlmDataEntry)?.value;
  return [...rows].sort((a, b) =>
    order === Sort.DESC
      ? compareValues(getValue(b), getValue(a))
      : compareValues(getValue(a), getValue(b)),
  );
};

const bringsNews = (row: object, update: object) =>
  Object.entries(update).some(([key, entry]) => !isEqual(row[key as keyof typeof row], entry));

/**
 * Lays live values over the rows. Each batch of quotes brings every row again: one for which it
 * brings nothing new stays the same object, and so nobody draws it anew.
 */
export const updateTickersData = <Row extends WithId>(
  rows: readonly Row[],
  updates: readonly UlmDataRow[],
): Row[] => {
  const byId = new Map<ULX, UlmDataRow>();
  for (const update of updates) if (!byId.has(update.id)) byId.set(update.id, update);
  return rows.map(row => {
    const update = byId.get(row.id);
    return update && bringsNews(row, update) ? { ...row, ...update } : row;
  });
};
