import { once } from 'node:events';
import { WebSocket } from 'ws';
import { estimatesTable } from '../../src/core/texts/estimatesTable';
import { createService } from '../server';
import { newYork } from './calendar';
import type { LiveRecord } from './market';

const demo = { email: 'demo@ulmara.example', password: 'demo1234' };
const app = createService({ demo, seed: 1, allowedVersions: [], testControls: true });
const sockets: WebSocket[] = [];
let address: string;
let token: string;

const INDEX = 'id-5rg2y9';
const BITCOIN = 'fx-yom8ay';
const SATURDAY = newYork('2026-03-14', 11);

const post = async (path: string, body: object) => {
  const response = await fetch(address + path, {
    method: 'POST',
    body: JSON.stringify(body),
    headers: { 'content-type': 'application/json', authorization: `Bearer ${token}` },
  });
  const text = await response.text();
  return { status: response.status, data: text ? JSON.parse(text) : undefined };
};

const lastPrice = async (id: string) => {
  const body = { ids: [{ type: 'ULX', id }], keys: [{ key: 'p_l' }] };
  return (await post('/api/v3/data/keys', body)).data.ULX[id].p_l;
};

const follow = (...ULXs: string[]) => {
  const socket = new WebSocket(`${address.replace('http', 'ws')}/v2/live-data?tickers=${ULXs}`);
  sockets.push(socket);
  const records: LiveRecord[] = [];
  socket.on('message', frame => records.push(JSON.parse(String(frame))));
  /** All records of an instrument, once there are at least so many. */
  const received = async (ULX: string, count: number) => {
    const own = () => records.filter(([id]) => id === ULX);
    while (own().length < count) await once(socket, 'message');
    return own();
  };
  return { socket, received };
};

const quote = (ULX: string, price: number, time: number): LiveRecord => {
  const none = [null, null, null];
  return [ULX, time, null, null, null, null, ...none, price, 1, time, ...none, null, 'market'];
};

beforeAll(async () => {
  address = await app.listen({ host: '127.0.0.1', port: 0 });
});

beforeEach(async () => {
  await post('/test/reset', { now: SATURDAY });
  token = (await post('/authentication/login', demo)).data.jwt;
});

afterEach(() => sockets.splice(0).forEach(socket => socket.terminate()));

afterAll(() => app.close());

it.each([
  ['an unknown kind of id', { ids: [{ type: 'ulx', id: 'eq-usfull' }], keys: [] }],
  ['an unknown period', { ids: [], keys: [{ key: 'f_r', params: { period: 'ltm' } }] }],
  [
    'an unknown year',
    { ids: [], keys: [{ key: 'fest_esteps', params: { relativePeriod: 'fy' } }] },
  ],
])('refuses a request for keys with %s', async (_, body) => {
  expect((await post('/api/v3/data/keys', body)).status).toBe(400);
});

it('sends the close of an index once while other instruments trade on', async () => {
  await post('/test/clock', { now: newYork('2026-03-10', 18) });
  const { received } = follow(INDEX, 'no-such-id', BITCOIN);
  await received(BITCOIN, 2);
  const { value, date } = await lastPrice(INDEX);
  const records = await received(INDEX, 1);
  expect(records.map(record => [record[9], record[11], record[16]])).toEqual([
    [value, date, 'post'],
  ]);
});

it('sends a set quote and answers with it until the instrument trades again', async () => {
  const { received } = follow('eq-usfull');
  await received('eq-usfull', 1);
  const record = quote('eq-usfull', 12345, SATURDAY);
  await post('/test/quotes', [record]);
  expect((await received('eq-usfull', 2))[1]).toEqual(record);
  expect(await lastPrice('eq-usfull')).toEqual({ value: 12345, date: SATURDAY });

  await post('/test/clock', { now: newYork('2026-03-10', 11) });
  expect((await lastPrice('eq-usfull')).value).not.toBe(12345);
});

it.each([1000, 1006, 4000])('closes the sockets with the code %i', async close => {
  const { socket, received } = follow(INDEX);
  await received(INDEX, 1);
  const closed = once(socket, 'close');
  expect((await post('/test/sockets', { close })).status).toBe(204);
  expect((await closed)[0]).toBe(close);
});

describe('estimates against actuals', () => {
  const query = {
    id: 'eq-usfull',
    currency: 'USD',
    periodTypeId: 1,
    startYear: 2025,
    endYear: 2028,
  };
  const ask = (changes: object = {}) => post('/api/v3/fa/estimate-data', { ...query, ...changes });

  it.each([{ periodTypeId: 2 }, { currency: undefined }, { endYear: 2045 }, { startYear: -1e9 }])(
    'refuses %p',
    async changes => expect((await ask(changes)).status).toBe(400),
  );

  it.each(['et-uslive', 'eq-zzzzzz'])('has no periods for %s', async id => {
    expect((await ask({ id, currency: null })).data).toEqual({ dates: {}, data: {} });
  });

  it.each(['USD', 'JPY'])('agrees with the keys in %s', async currency => {
    const { dates, data } = (await ask({ currency })).data;
    const keys = ['f_r', 'fest_estsales', 'f_ev', 'f_ebitda_margin'].map(key => ({ key }));
    const body = { ids: [{ type: 'ULX', id: query.id }], keys, currency };
    const row = (await post('/api/v3/data/keys', body)).data.ULX[query.id];
    const sales = data.f_estact_blended_sales;
    const margin = data.f_estact_blended_gm_pct;

    const period = { date: '2025-12-31', fy: 2025, fq: 4, cy: 2025, cq: 4, actual: true };
    expect(dates).toMatchObject({ FY2025: period, FY2026: { actual: false } });
    const rows = Object.keys(estimatesTable).filter(key => /^f(est)?_/.test(key));
    // The app has a label for the implied market cap, but no row.
    expect(rows.filter(key => !(key in data))).toEqual(['f_imkt']);
    expect(Object.values(data).flatMap(years => Object.values(years as object))).not.toContain(
      null,
    );
    expect(sales.FY2025).toBeCloseTo(row.f_r.value, 2);
    expect(sales.FY2026).toBeCloseTo(row.fest_estsales.value, 2);
    expect(data.f_ev.FY2027).toBe(row.f_ev.value);
    expect(data.f_ev.FY2025).not.toBe(row.f_ev.value);
    expect(data.f_evs.FY2025).toBeCloseTo(data.f_ev.FY2025 / sales.FY2025, 6);
    expect(data.f_ebitda_margin.FY2025).toBeCloseTo(row.f_ebitda_margin.value / 100, 6);
    expect(data.fest_sales_pct_chg_yoy.FY2026).toBeCloseTo(sales.FY2026 / sales.FY2025 - 1, 6);
    expect(data.fest_gm_chg_yoy.FY2026).toBeCloseTo((margin.FY2026 - margin.FY2025) / 100, 6);
  });

  it('has no consensus without analysts, and no market value before the listing', async () => {
    const { dates, data } = (await ask({ id: 'eq-nocovr' })).data;
    expect(dates.FY2025).toMatchObject({ date: '2025-09-30', fq: 4, cq: 3 });
    expect(data.f_ps).toMatchObject({ FY2025: expect.any(Number), FY2026: null });
    const { f_mkt: size } = (await ask({ id: 'eq-newipo' })).data.data;
    expect(size).toMatchObject({ FY2025: null, FY2026: expect.any(Number) });
  });
});
