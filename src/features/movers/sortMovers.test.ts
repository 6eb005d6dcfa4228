import type { UlmDataRow } from '../../data/engine/dataItems';
import { activeMovers, bottomMovers, topMovers } from './sortMovers';

const createRows = (key: string, values: (number | undefined)[]) =>
  values.map(
    (value, index) =>
      ({
        id: `eq-00000${index}`,
        ...(value === undefined ? {} : { [key]: { value } }),
      }) as unknown as UlmDataRow,
  );
const getPlaces = (rows: { id: string }[]) => rows.map(({ id }) => Number(id.slice(-1)));

it('divides the day into gainers and losers', () => {
  const rows = createRows('today-change-pct', [2, 0, -1, 2, undefined, -3, 4]);
  expect(getPlaces(topMovers(rows))).toEqual([6, 0, 3]);
  expect(getPlaces(bottomMovers(rows))).toEqual([5, 2]);
});

it('keeps a row without volume among the active ones, at the end', () => {
  const rows = createRows('relativeVolume', [1.5, undefined, 3]);
  expect(getPlaces(activeMovers(rows))).toEqual([2, 0, 1]);
  expect(getPlaces(rows)).toEqual([0, 1, 2]);
});
