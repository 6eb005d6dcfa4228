import { firstValueFrom, Subject, toArray } from 'rxjs';
import { ViewColumnType } from '../../core/model/dataModel';
import { type ColumnValueService, WatchlistCustomColumnDataLoader } from './customColumnLoader';
import {
  createCustomColumnsDataMap,
  createULXCustomColumnValue,
  getCustomColumnGroupData,
  getCustomColumnValue,
  type UlmCustomColumnValue,
  type UlmCustomColumnValueGroup,
} from './customColumnValues';
import { type UlmCustomColumnResource, UlmResourceType } from './keyResources';
import type { UlmDataLoaderResponse } from './types';
import { UlmDataError, UlmDataErrorCode } from './ulmDataError';

const column = (
  key: string,
  columnType: ViewColumnType,
  dropdownItems?: UlmCustomColumnResource['dropdownItems'],
): UlmCustomColumnResource => ({
  type: UlmResourceType.CUSTOM_COLUMN_RESOURCE,
  key,
  columnType,
  dropdownItems,
});
const group = (
  columnKey: string,
  values: Record<string, UlmCustomColumnValue['value']>,
): UlmCustomColumnValueGroup => ({
  columnKey,
  values: Object.entries(values).map(([ULX, value]) => ({
    ULX,
    columnKey,
    valueType: 'STRING',
    watchlistId: 'w',
    value,
  })),
});

const notes = column('notes', ViewColumnType.SIMPLE_TEXT_COLUMN);
const rating = column('rating', ViewColumnType.DROPDOWN_COLUMN, [
  { value: 'A', color: 'red' },
  { value: 'B', color: 'green' },
]);
const ULXs = ['1', '2', '3', '4', '5'];

const createLoader = (service: Partial<ColumnValueService>) =>
  new WatchlistCustomColumnDataLoader(service as ColumnValueService);
const load = (resource: UlmCustomColumnResource, groups: UlmCustomColumnValueGroup[]) =>
  firstValueFrom(
    createLoader({ loadValues: async () => groups }).load({
      ULXs,
      resources: [resource],
      watchlistId: 'w',
    }),
  );
const read = ({ data }: UlmDataLoaderResponse, key: string) => data.map(row => row[key]?.value);

it('offers the stored values that the options lack', async () => {
  const values = { 1: 'B', 2: 'C', 3: '', 4: 'C' };
  const { data } = await load(rating, [group('rating', values)]);
  expect(data.map(row => [row.rating?.value, row.rating?.color])).toEqual([
    ['B', 'green'],
    ['C', 'transparent'],
    [null, 'transparent'],
    ['C', 'transparent'],
    [null, 'transparent'],
  ]);
  expect(data[4].rating?.items?.map(({ value }) => value)).toEqual(['A', 'B', 'C']);
});

it.each([
  [ViewColumnType.SIMPLE_NUMBER_COLUMN, { 1: '12.5 kg', 2: 'none', 3: 0 }, [12.5, null, 0]],
  [ViewColumnType.SIMPLE_TEXT_COLUMN, { 1: 0, 2: 5 }, [null, '5', null]],
  [ViewColumnType.ISO_DATE_COLUMN, { 1: 86400000, 2: '' }, [new Date(86400000), null, null]],
])('reads the values of a %s', async (type, values, expected) => {
  const answer = await load(column('x', type), [group('x', values)]);
  expect(read(answer, 'x')).toEqual([...expected, null, null]);
});

it('asks nothing without a watchlist, and builds no row without an answer', async () => {
  const loader = createLoader({});
  const empty = { data: [], changedResources: [] };
  expect(await firstValueFrom(loader.load({ ULXs, resources: [notes] }))).toEqual(empty);
  const changes = loader.subscribeOnChanges({ ULXs, resources: [notes] }).pipe(toArray());
  expect(await firstValueFrom(changes)).toEqual([]);
  expect(await load(notes, [])).toEqual({ data: [], changedResources: [notes] });
});

it('reloads a dropdown column after a change, and the latest reload wins', () => {
  const changes = new Subject<UlmCustomColumnValueGroup>();
  const answers: Subject<UlmCustomColumnValueGroup[]>[] = [];
  const seen: unknown[] = [];
  createLoader({
    loadValues: () => {
      const answer = new Subject<UlmCustomColumnValueGroup[]>();
      answers.push(answer);
      return answer;
    },
    subscribeOnChanges: () => changes,
  })
    .subscribeOnChanges({ ULXs: ['1', '2'], resources: [notes, rating], watchlistId: 'w' })
    .subscribe(response => {
      const [{ key }] = response.changedResources;
      seen.push([key, read(response, key)]);
    });
  changes.next(group('rating', { 1: 'A' }));
  changes.next(group('notes', { 2: 'x' }));
  changes.next(group('rating', { 1: 'B' }));
  answers[1].next([group('rating', { 1: 'B' })]);
  answers[0].next([group('rating', { 1: 'A' })]);
  expect(seen).toEqual([
    ['notes', ['x']],
    ['rating', ['B', null]],
  ]);
});

it('keeps values for one watchlist or for all', () => {
  const columns = [
    { key: 'own', type: ViewColumnType.SIMPLE_TEXT_COLUMN, scope: 'WATCHLIST' as const },
    { key: 'all', type: ViewColumnType.SIMPLE_TEXT_COLUMN, scope: 'GLOBAL' as const },
  ];
  const create = (columnKey: string, watchlistId?: string) =>
    createULXCustomColumnValue({ ULX: '1', columnKey, value: 'x', watchlistId }, columns);
  const values = [create('own', 'w'), create('all', 'w')];
  expect(values.map(({ watchlistId }) => watchlistId)).toEqual(['w', null]);
  expect(() => create('own')).toThrow(new UlmDataError(UlmDataErrorCode.UNEXPECTED_ERROR));
  expect(() => create('none', 'w')).toThrow('UlmDataError: 0');

  const data = { columns, columnsDataMap: createCustomColumnsDataMap(values) };
  expect(getCustomColumnValue({ ULX: '1', columnKey: 'all', watchlistId: 'v' }, data)).toBe(
    values[1],
  );
  expect(getCustomColumnGroupData({ columnKey: 'own', watchlistId: 'v' }, data)).toEqual([]);
  expect(getCustomColumnGroupData({ columnKey: 'none' }, data)).toEqual([]);
});

it('wraps another error', () => {
  const cause = new TypeError('bad');
  expect(new UlmDataError(cause)).toMatchObject({ code: 0, name: 'TypeError', message: 'bad' });
  expect(new UlmDataError(cause, 'worse').message).toBe('worse');
  expect(UlmDataErrorCode[new UlmDataError(cause).code]).toBe('UNEXPECTED_ERROR');
});
