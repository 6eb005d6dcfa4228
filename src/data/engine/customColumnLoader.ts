// No screen uses this yet.
import {
  EMPTY,
  from,
  groupBy,
  map,
  mergeMap,
  type Observable,
  type ObservableInput,
  of,
  switchMap,
} from 'rxjs';
import { CustomValueType, ViewColumnType } from '../../core/model/dataModel';
import type { ULX } from '../../core/model/types';
import {
  getCustomColumnValueType,
  type UlmCustomColumnValue,
  type UlmCustomColumnValueGroup,
} from './customColumnValues';
import {
  createDropdownLabelItem,
  createOptionalDateItem,
  createOptionalNumberItem,
  createOptionalStringItem,
  createUlmDataRow,
  type DropdownItem,
  type UlmDataEntry,
  type UlmDataItem,
} from './dataItems';
import { isUlmDataUserResource, type UlmCustomColumnResource } from './keyResources';
import type { UlmDataLoaderResponse, UlmDataParams } from './types';

/** Where the values of custom columns are kept. */
export interface ColumnValueService {
  loadValues(
    ULXs: readonly ULX[],
    columnKeys: readonly string[],
  ): ObservableInput<readonly UlmCustomColumnValueGroup[]>;
  subscribeOnChanges(
    ULXs: readonly ULX[],
    columnKeys: readonly string[],
  ): Observable<UlmCustomColumnValueGroup>;
}

const TRANSPARENT = 'transparent';

const toText = (value: UlmCustomColumnValue['value']) => (value ? String(value) : null);

const toNumber = (value: UlmCustomColumnValue['value']) => {
  const number = typeof value === 'string' ? parseFloat(value) : value;
  return typeof number === 'number' && !Number.isNaN(number) ? number : null;
};

/** The item of one column in one row: an item without a value when the user has entered none. */
export const createUserKeyResourceValue = ({
  customValue,
  resource,
  error: otherError,
}: {
  readonly customValue?: UlmCustomColumnValue;
  readonly resource: UlmCustomColumnResource;
  readonly error?: unknown;
}): UlmDataItem | null => {
  try {
    const value = customValue?.value ?? null;
    const error = customValue?.error ?? otherError;
    if (resource.columnType === ViewColumnType.DROPDOWN_COLUMN) {
      return createDropdownLabelItem(toText(value), customValue?.dropdownItems ?? [], error);
    }
    switch (getCustomColumnValueType(resource.columnType)) {
      case CustomValueType.NUMBER:
        return createOptionalNumberItem(toNumber(value), error);
      case CustomValueType.DATE:
        return createOptionalDateItem(value, false, error);
      default:
        return createOptionalStringItem(toText(value), error);
    }
  } catch (failure) {
    console.error(failure);
    return null;
  }
};

const byULX = (values: readonly UlmCustomColumnValue[]) =>
  new Map(values.map(value => [value.ULX, value]));

/** Adds the values of a dropdown column that its options no longer, or never, held. */
export const getAdjDropdownItems = (
  values: readonly UlmCustomColumnValue[],
  { dropdownItems = [] }: UlmCustomColumnResource,
): DropdownItem[] => {
  const known = new Set<unknown>(dropdownItems.map(({ value }) => value));
  const items = [...dropdownItems];
  for (const { value } of values) {
    if (value === null || value === '' || known.has(value)) continue;
    known.add(value);
    items.push({ value: value as string, color: TRANSPARENT });
  }
  return items;
};

/** Gives every row of a dropdown column the same options, rows without a value included. */
export const adjustDropdownColumnValues = (
  values: readonly UlmCustomColumnValue[],
  resource: UlmCustomColumnResource,
  ULXs: readonly ULX[],
): readonly UlmCustomColumnValue[] => {
  if (resource.columnType !== ViewColumnType.DROPDOWN_COLUMN) return values;
  const dropdownItems = getAdjDropdownItems(values, resource);
  const stored = byULX(values);
  return ULXs.map(ULX => ({
    ULX,
    columnKey: resource.key,
    valueType: CustomValueType.STRING,
    watchlistId: null,
    value: null,
    ...stored.get(ULX),
    dropdownItems,
  }));
};

const toKeys = (resources: readonly UlmCustomColumnResource[]) => resources.map(({ key }) => key);

/** Loads the values of a watchlist's custom columns and follows their changes. */
export class WatchlistCustomColumnDataLoader {
  constructor(private readonly columnValueService: ColumnValueService) {}

  load = ({ ULXs, resources, watchlistId }: UlmDataParams): Observable<UlmDataLoaderResponse> => {
    const columns = resources.filter(isUlmDataUserResource);
    if (!watchlistId || !columns.length || !ULXs.length) {
      return of({ data: [], changedResources: [] });
    }
    return from(this.columnValueService.loadValues(ULXs, toKeys(columns))).pipe(
      map(groups => this.createUlmDataLoaderResponse(groups, columns, ULXs)),
    );
  };

  subscribeOnChanges = ({
    ULXs,
    resources,
    watchlistId,
  }: UlmDataParams): Observable<UlmDataLoaderResponse> => {
    if (!watchlistId) return EMPTY;
    const columns = resources.filter(isUlmDataUserResource);

    const toResponse = (group: UlmCustomColumnValueGroup): Observable<UlmDataLoaderResponse> => {
      const column = columns.find(({ key }) => key === group.columnKey);
      if (!column) return EMPTY;
      if (column.columnType !== ViewColumnType.DROPDOWN_COLUMN) {
        const changed = group.values.map(value => value.ULX);
        return of(this.createUlmDataLoaderResponse([group], [column], changed));
      }
      // One row's new value can add an option to all of them.
      return from(this.columnValueService.loadValues(ULXs, [column.key])).pipe(
        map(groups => this.createUlmDataLoaderResponse(groups, [column], ULXs)),
      );
    };

    return this.columnValueService.subscribeOnChanges(ULXs, toKeys(columns)).pipe(
      groupBy(({ columnKey }) => columnKey),
      // Within a column the latest reload wins, however late an earlier one answers.
      mergeMap(changes => changes.pipe(switchMap(toResponse))),
    );
  };

  createUlmDataLoaderResponse = (
    groups: readonly UlmCustomColumnValueGroup[],
    changedResources: readonly UlmCustomColumnResource[],
    ULXs: readonly ULX[],
  ): UlmDataLoaderResponse => {
    const rows = new Map<ULX, Record<string, UlmDataEntry>>();
    for (const { columnKey, values } of groups) {
      const resource = changedResources.find(({ key }) => key === columnKey);
      if (!resource) continue;
      const stored = byULX(adjustDropdownColumnValues(values, resource, ULXs));
      for (const ULX of ULXs) {
        const row = rows.get(ULX) ?? {};
        row[columnKey] = createUserKeyResourceValue({ resource, customValue: stored.get(ULX) });
        rows.set(ULX, row);
      }
    }
    const data = [...rows].map(([ULX, entries]) => createUlmDataRow(ULX, entries));
    return { data, changedResources };
  };
}
