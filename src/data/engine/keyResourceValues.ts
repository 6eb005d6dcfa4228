import type { ULX } from '../../core/types';
import { createUlmDataRow, type UlmDataEntry, type UlmDataRow } from './dataItems';
import { resourceKeyHandlers } from './handlerRegistry';
import {
  getAPIRequestDTOKey,
  type KeyResourceInput,
  TICKER_ULX_INPUT,
  type UlmDataKeyResource,
} from './keyResources';
import type { KeyDataRecord } from './wireFormats';

const getApiKeyField = (input: KeyResourceInput) =>
  typeof input === 'string' ? input : getAPIRequestDTOKey(input);

interface Inputs {
  /** Without names the handler takes a list. */
  readonly names: readonly string[] | null;
  readonly fields: readonly string[];
}

/** Worked out once for each resource: live quotes compute the same ones over and over. */
const inputsOf = new WeakMap<UlmDataKeyResource, Inputs>();

const getInputs = (resource: UlmDataKeyResource): Inputs => {
  let inputs = inputsOf.get(resource);
  if (!inputs) {
    const { data } = resource;
    inputs = Array.isArray(data)
      ? { names: null, fields: data.map(getApiKeyField) }
      : { names: Object.keys(data), fields: Object.values(data).map(getApiKeyField) };
    inputsOf.set(resource, inputs);
  }
  return inputs;
};

/** A key that failed for this instrument has no value. */
const validValueResponseData = (value: unknown) =>
  typeof value === 'object' && (value as { error?: unknown } | null)?.error ? null : value;

/** The handler's inputs, or undefined while one of them has not arrived. */
const getRequiredHandlerData = (
  id: ULX,
  resource: UlmDataKeyResource,
  record: KeyDataRecord,
): unknown => {
  const { names, fields } = getInputs(resource);
  const data: unknown[] | Record<string, unknown> = names ? {} : new Array(fields.length);
  for (let i = 0; i < fields.length; i++) {
    const name = names ? names[i] : i;
    const value = name === TICKER_ULX_INPUT ? id : validValueResponseData(record[fields[i]]);
    if (value === undefined) return undefined;
    (data as Record<string | number, unknown>)[name] = value;
  }
  return data;
};

/** The entry of one resource in the row of one instrument. */
export const createKeyResourceValue = (
  id: ULX,
  resource: UlmDataKeyResource,
  record: KeyDataRecord,
  prevItemValue: UlmDataEntry = null,
): UlmDataEntry => {
  const { handlerType, options } = resource;
  const handler = resourceKeyHandlers[handlerType];
  if (!handler) throw new Error(`Invalid load type ${handlerType}`);
  const data = getRequiredHandlerData(id, resource, record);
  if (data === undefined) return undefined;
  const item = handler({ data, options, prevItemValue });
  return typeof item?.value === 'number' && !Number.isFinite(item.value) ? null : item;
};

const emptyRows = new WeakMap<readonly UlmDataKeyResource[], UlmDataRow>();

/** A row that has all its keys from the start is filled several times faster than one that grows. */
const createEmptyRow = (id: ULX, resources: readonly UlmDataKeyResource[]): UlmDataRow => {
  let emptyRow = emptyRows.get(resources);
  if (!emptyRow) {
    const entries = Object.fromEntries(resources.map(({ key }) => [key, undefined]));
    emptyRows.set(resources, (emptyRow = createUlmDataRow('', entries)));
  }
  return { ...emptyRow, id } as unknown as UlmDataRow;
};

/** A row with the entries of these resources computed anew on top of another row. */
export const createUlmDataItemFromKeyResources = (
  id: ULX,
  resources: readonly UlmDataKeyResource[],
  record: KeyDataRecord | null | undefined,
  base?: UlmDataRow,
): UlmDataRow => {
  if (!record) return base ?? createUlmDataRow(id);
  const row = (base ? { ...base } : createEmptyRow(id, resources)) as Record<string, UlmDataEntry>;
  for (const resource of resources) {
    const { key } = resource;
    try {
      row[key] = createKeyResourceValue(id, resource, record, row[key] ?? null);
    } catch (error) {
      console.error(error);
      row[key] = null;
    }
  }
  return row as unknown as UlmDataRow;
};
