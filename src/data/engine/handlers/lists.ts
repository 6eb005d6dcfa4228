/*
 * Turns lists from the service into list items, and picks single points, facts or fields out of
 * larger inputs. Series are either cut to a window between a start and the last price or sorted to
 * find one point by position. Where the kind of a value is known only from the options, the work
 * is handed on to the date, text or number handler.
 */
import {
  createNumberDateArrayItem,
  createNumberDateLabelItem,
  createNumberItem,
  createRelativeIdsArrayItem,
  createStringArrayItem,
  createStringItem,
  type UlmDataItemValue,
} from '../dataItems';
import { KeyHandlerType } from '../keyHandlerTypes';
import { arrayStartRangeDates, type Series } from '../series';
import type { ListedInputs, NamedInputs, UlmDataHandler } from '../types';
import { containsValue, getField, isEmptyArray } from '../values';
import type { KeyValueRecord } from '../wireFormats';
import { ulmDateItemDataHandler } from './dates';
import { ulmNumberDataHandler } from './numbers';
import { ulmStringDataHandler } from './text';

export const ulmStringArrayDataHandler: UlmDataHandler<ListedInputs> = ({ data: [input] }) =>
  Array.isArray(input) ? createStringArrayItem(input) : null;

/** Related instruments: their ids alone, or a record of each. */
export const ulmRelativeIdsArrayDataHandler: UlmDataHandler<ListedInputs> = ({ data: [input] }) => {
  if (!Array.isArray(input)) return null;
  // The first element stands for the whole list, so a list must not mix ids and records. An empty
  // one has no first element and becomes an empty text list.
  return !input.length || typeof input[0] === 'string'
    ? createStringArrayItem(input)
    : createRelativeIdsArrayItem(input);
};

export const ulmNumberDateArrayDataHandler: UlmDataHandler<
  NamedInputs<'arr' | 'start' | 'last'>,
  { readonly includeLast?: boolean }
> = ({ data: { arr, start, last }, options }) => {
  if (isEmptyArray(arr) || !containsValue(start) || !containsValue(last)) return null;
  // The last price is part of the points unless the option is explicitly false.
  const points = arrayStartRangeDates(arr as Series, start, last, options?.includeLast ?? true);
  return points.length ? createNumberDateArrayItem(points) : null;
};

const byNewestFirst = (a: KeyValueRecord, b: KeyValueRecord) => {
  // The empty text stands before every date: what has none counts as the oldest.
  const [first, second] = [a.date ?? '', b.date ?? ''];
  // Entries of the same date keep the order they came in, because the sort is stable.
  if (first === second) return 0;
  return first < second ? 1 : -1;
};

export const ulmNumberDateArraySingleDataHandler: UlmDataHandler<
  NamedInputs<'arr'>,
  { readonly index: number }
> = ({ data: { arr }, options }) => {
  if (isEmptyArray(arr)) return null;
  // Sorting works in place, so it runs on a copy; otherwise the shared input series would be
  // reordered for its other readers. A missing index reads position -1, which no array has, and so
  // ends in null.
  const point = [...(arr as Series)].sort(byNewestFirst)[options?.index ?? -1];
  return point?.value ? createNumberDateLabelItem(point) : null;
};

/** A fact about a value, such as the pay day of a dividend. */
export const ulmMetaKeyDataHandler: UlmDataHandler<
  ListedInputs,
  { readonly metaTag: string; readonly handlerType: KeyHandlerType }
> = ({ data: [input], options }) => {
  const fact = (input as KeyValueRecord | null)?._meta?.[options?.metaTag ?? ''];
  if (!fact) return null;
  // The handlers for lists of inputs expect an array, hence the wrapping of the single fact.
  switch (options?.handlerType) {
    case KeyHandlerType.DATE:
      return ulmDateItemDataHandler({ data: [fact] });
    case KeyHandlerType.STRING:
      return ulmStringDataHandler({ data: [fact] });
    case KeyHandlerType.NUMBER:
      return ulmNumberDataHandler({ data: [fact] });
    default:
      return null;
  }
};

/** A field of what the service sends with a fund's holding, such as its weight. */
export const ulmHdsContextDataHandler: UlmDataHandler<ListedInputs, { readonly field: string }> = ({
  data: [context],
  options,
}) => {
  const value = getField(context, options?.field ?? '');
  // Tests for null and undefined alone, so a weight of 0 still gets an item.
  if (value == null) return null;
  return typeof value === 'number'
    ? createNumberItem(value)
    : createStringItem(value as UlmDataItemValue);
};
