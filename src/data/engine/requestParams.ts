import equal from 'fast-deep-equal';
import type { ULX } from '../../core/model/types';
import { createUlmDataRow, type UlmDataRow } from './dataItems';
import { type FindResource, prepareUlmFormulaResources } from './formulaInputs';
import { isCurrencyKeyResource } from './keyResources';
import type { UlmDataParams } from './types';

/** The rows of a stream by id, in the order in which they are handed out. */
export type UlmDataRowMap = ReadonlyMap<ULX, UlmDataRow>;

const GENERATED_ID = /\d:GENERATED/;

/** Leaves out empty ids and those that the service makes up for holdings without an instrument. */
export const excludeGeneratedULXs = (ULXs: readonly ULX[]) =>
  ULXs.filter(ULX => ULX && !GENERATED_ID.test(ULX));

export const prepareUlmDataParams = (
  params: UlmDataParams,
  findResource: FindResource,
): UlmDataParams => ({
  ...params,
  ULXs: excludeGeneratedULXs(params.ULXs),
  resources: prepareUlmFormulaResources(params.resources, findResource),
});

export interface UlmDataInnerParams {
  readonly params: UlmDataParams;
  /** What is to be loaded now. */
  readonly loadParams: UlmDataParams;
  readonly deletedULXs: readonly ULX[];
  /** The rows known so far are dropped. */
  readonly isFullReload?: boolean;
}

/** Callers make fresh copies of the same resources for each request, so equal ones count. */
export const getNewResources = ({ resources }: UlmDataParams, previous: UlmDataParams) => {
  const known = new Map(previous.resources.map(resource => [resource.key, resource]));
  return resources.filter(resource => {
    const other = known.get(resource.key);
    return other !== resource && !equal(other, resource);
  });
};

/** Compares a request with the last answered one to load no more than what changed. */
export const createUlmDataInnerParams = (
  params: UlmDataParams,
  previous: UlmDataParams,
): UlmDataInnerParams => {
  const known = new Set(previous.ULXs);
  const wanted = new Set(params.ULXs);
  const newULXs = params.ULXs.filter(ULX => !known.has(ULX));
  const deletedULXs = previous.ULXs.filter(ULX => !wanted.has(ULX));
  const newResources = getNewResources(params, previous);
  const load = (loadParams: UlmDataParams) => ({ params, deletedULXs, loadParams });

  if ((newULXs.length && newResources.length) || params.watchlistId !== previous.watchlistId) {
    return { ...load(params), isFullReload: true };
  }
  if (params.currency !== previous.currency) {
    // New instruments need all their values. The others keep theirs until the answer.
    if (newULXs.length) return load(params);
    const newKeys = new Set(newResources.map(({ key }) => key));
    const resources = params.resources.filter(
      resource => isCurrencyKeyResource(resource) || newKeys.has(resource.key),
    );
    return load({ ...params, resources });
  }
  if (newULXs.length) return load({ ...params, ULXs: newULXs });
  if (newResources.length) return load({ ...params, resources: newResources });
  return load({ ULXs: [], resources: [] });
};

/** Adds a bare row for each id that has none. */
export const createUlmSeedData = (ULXs: readonly ULX[], rows: UlmDataRowMap): UlmDataRowMap => {
  const seed = new Map(rows);
  for (const ULX of ULXs) if (!seed.has(ULX)) seed.set(ULX, createUlmDataRow(ULX));
  return seed;
};

/** The entries of the new row win. Mostly it has them all, and needs no copy. */
const mergeRow = (known: UlmDataRow | undefined, row: UlmDataRow): UlmDataRow => {
  for (const key in known) if (!(key in row)) return { ...known, ...row };
  return row;
};

/** Lays rows over those of the same ids; entries that a row lacks keep their values. */
export const mergeUlmDataItemsIntoMap = (
  items: readonly UlmDataRow[],
  rows: UlmDataRowMap = new Map(),
): Map<ULX, UlmDataRow> => {
  const merged = new Map(rows);
  for (const item of items) merged.set(item.id, mergeRow(merged.get(item.id), item));
  return merged;
};
