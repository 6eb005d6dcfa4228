import { transformUlmDataWSItems } from './liveQuotes';
import { formatWSULXDataItem } from './wireFormats';

const message = (changes: Record<number, unknown>) =>
  Object.assign(
    [
      'eq-a',
      0,
      10,
      'b',
      9.5,
      'bb',
      10.4,
      5,
      11,
      10.2,
      null,
      12,
      null,
      null,
      null,
      70,
      'market',
      'x',
    ],
    changes,
  );
const transform = (changes: Record<number, unknown>) =>
  transformUlmDataWSItems([formatWSULXDataItem(message(changes))])[0];

it('writes a quote under the keys of an answer', () =>
  expect(transform({})).toEqual({
    id: 'eq-a',
    data: {
      mar_state: 'market',
      p_b_adj: { value: 10, date: 'b' },
      p_l: { value: 10.2, date: 12 },
      p_lupd: 12,
      pre_p: { value: 10.4, date: 11 },
      avol: 70,
      vol: 0,
      pre_vol: 5,
    },
  }));

it('measures the pre-market from the base before, and leaves the volumes of the session', () => {
  const { data } = transform({ 16: 'pre' });
  expect(data.p_b_adj).toEqual({ value: 9.5, date: 'bb' });
  expect(data).not.toHaveProperty('vol');
  expect(data).not.toHaveProperty('avol');
});

it('writes no price without its time and no base without a price', () => {
  const { data } = transform({ 2: 0, 11: 0 });
  expect(data).not.toHaveProperty('p_l');
  expect(data).not.toHaveProperty('p_b_adj');
});
