import { UlmDataItemType, type UlmDataItemValue, type UlmDataRow } from './dataItems';
import type { KeyDate } from './wireFormats';

type Missing = null | undefined;

/**
 * The value under a key of a row: of a performance record its high, of a report record its date,
 * of every other item its `value`. The default stands in where there is no item, or no such field;
 * a value of null stays null. Callers name the type that their key has.
 */
export function getUlmDataItemValue<T = UlmDataItemValue>(
  row: UlmDataRow | Missing,
  key: string,
  defaultValue?: T,
): T | Missing {
  if (!row) return row;
  const item = row[key];
  if (!item) return defaultValue;
  switch (item.type) {
    case UlmDataItemType.PERFORMANCE_RECORD:
      return (item.high as T) || defaultValue;
    case UlmDataItemType.REPORT_RECORD:
      return (item.date as T) || defaultValue;
    default:
      return item.value === undefined ? defaultValue : (item.value as T);
  }
}

export function getUlmDataItemDate<T = KeyDate | Date>(
  row: UlmDataRow | Missing,
  key: string,
  defaultValue?: T,
): T | Missing {
  if (!row) return row;
  const date = row[key]?.date;
  return date === undefined ? defaultValue : (date as T);
}

export function getUlmDataItemLabel<T = string>(
  row: UlmDataRow | Missing,
  key: string,
  defaultValue?: T,
): T | Missing {
  if (!row) return row;
  const label = row[key]?.label;
  return label === undefined ? defaultValue : (label as T);
}
