import type { ULX } from '../../core/model/types';
import { createUlmDataRow, type UlmDataEntry, type UlmDataRow } from './dataItems';
import { resourceKeyHandlers } from './handlerRegistry';
import type { KeyHandlerType } from './keyHandlerTypes';
import {
  getAPIRequestDTOKey,
  type KeyResourceInput,
  TICKER_ULX_INPUT,
  type UlmDataKeyResource,
} from './keyResources';
import type { UlmDataHandler } from './types';
import type { KeyDataRecord } from './wireFormats';

const getApiKeyField = (input: KeyResourceInput) =>
  typeof input === 'string' ? input : getAPIRequestDTOKey(input);

/** What is the same for every instrument and every quote, worked out once for a resource. */
interface Plan {
  readonly key: string;
  readonly handlerType: KeyHandlerType;
  readonly handler: UlmDataHandler | undefined;
  readonly options: UlmDataKeyResource['options'];
  /** The handler's inputs, filled anew for each call: that is cheaper than building them. */
  readonly data: Record<string | number, unknown>;
  /** The inputs' places in `data`: names or positions. */
  readonly places: readonly (string | number)[];
  /** The answer fields of the same inputs; null for the row's own id. */
  readonly fields: readonly (string | null)[];
}

const createPlan = ({ key, handlerType, options, data }: UlmDataKeyResource): Plan => {
  const isList = Array.isArray(data);
  const places = isList ? [...data.keys()] : Object.keys(data);
  return {
    key,
    handlerType,
    handler: resourceKeyHandlers[handlerType],
    options,
    data: (isList ? [...data] : { ...data }) as Plan['data'],
    places,
    fields: Object.values(data).map((input, i) =>
      places[i] === TICKER_ULX_INPUT ? null : getApiKeyField(input),
    ),
  };
};

/** The handler's inputs, or undefined while one of them has not arrived. */
const getRequiredHandlerData = (id: ULX, { data, places, fields }: Plan, record: KeyDataRecord) => {
  for (let i = 0, count = fields.length; i < count; i++) {
    const field = fields[i];
    const value = field === null ? id : record[field];
    if (value === undefined) return undefined;
    // A key that failed for this instrument has no value.
    data[places[i]] = (value as { error?: unknown } | null)?.error ? null : value;
  }
  return data;
};

const runPlan = (
  id: ULX,
  plan: Plan,
  record: KeyDataRecord,
  prevItemValue: UlmDataEntry,
): UlmDataEntry => {
  const { handler, options } = plan;
  if (!handler) throw new Error(`Invalid load type ${plan.handlerType}`);
  const data = getRequiredHandlerData(id, plan, record);
  if (data === undefined) return undefined;
  const item = handler({ data, options, prevItemValue });
  const value = item?.value;
  return typeof value === 'number' && !Number.isFinite(value) ? null : item;
};

/** The entry of one resource in the row of one instrument. */
export const createKeyResourceValue = (
  id: ULX,
  resource: UlmDataKeyResource,
  record: KeyDataRecord,
  prevItemValue: UlmDataEntry = null,
) => runPlan(id, createPlan(resource), record, prevItemValue);

interface RowPlan {
  readonly plans: readonly Plan[];
  /** A row that has all its keys from the start is filled several times faster than one that grows. */
  readonly emptyRow: UlmDataRow;
}

const rowPlans = new WeakMap<readonly UlmDataKeyResource[], RowPlan>();

const getRowPlan = (resources: readonly UlmDataKeyResource[]): RowPlan => {
  let rowPlan = rowPlans.get(resources);
  if (!rowPlan) {
    const entries = Object.fromEntries(resources.map(({ key }) => [key, undefined]));
    rowPlan = { plans: resources.map(createPlan), emptyRow: createUlmDataRow('', entries) };
    rowPlans.set(resources, rowPlan);
  }
  return rowPlan;
};

/** A row with the entries of these resources computed anew on top of another row. */
export const createUlmDataItemFromKeyResources = (
  id: ULX,
  resources: readonly UlmDataKeyResource[],
  record: KeyDataRecord | null | undefined,
  base?: UlmDataRow,
): UlmDataRow => {
  if (!record) return base ?? createUlmDataRow(id);
  const { plans, emptyRow } = getRowPlan(resources);
  const row: Record<string, unknown> = base ? { ...base } : { ...emptyRow, id };
  for (let i = 0; i < plans.length; i++) {
    const plan = plans[i];
    const { key } = plan;
    try {
      row[key] = runPlan(id, plan, record, (row[key] as UlmDataEntry) ?? null);
    } catch (error) {
      console.error(error);
      row[key] = null;
    }
  }
  return row as unknown as UlmDataRow;
};
