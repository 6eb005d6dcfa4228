import { weakMapMemoize } from 'reselect';
import { recordFamilies } from './recordFamilies';
import type { UlmDataRecord } from './UlmDataRecord';

/** There are ten thousand variants, and every column of every screen looks one up. */
const getIndex = weakMapMemoize((records: readonly UlmDataRecord[]) => {
  const index = new Map<string, UlmDataRecord>();
  for (const record of records) {
    for (const { table } of record.periodOptions) {
      if (table && !index.has(table.resourceKey)) index.set(table.resourceKey, record);
    }
  }
  return index;
});

const findInCatalogue = (resourceKey: string) => {
  for (const family of recordFamilies) {
    const record = family.canHold(resourceKey) && getIndex(family.load()).get(resourceKey);
    if (record) return record;
  }
  return undefined;
};

/**
 * The first record that offers a data key as a column, with only the variants that do. Without
 * `records` it searches the catalogue, and builds no more of it than it has to.
 */
export const getUlmTableDataRecordPeriodOption = (
  resourceKey: string,
  records?: readonly UlmDataRecord[],
): UlmDataRecord | null => {
  const record = records ? getIndex(records).get(resourceKey) : findInCatalogue(resourceKey);
  if (!record) return null;
  const periodOptions = record.periodOptions.filter(
    ({ table }) => table?.resourceKey === resourceKey,
  );
  return { ...record, periodOptions };
};
