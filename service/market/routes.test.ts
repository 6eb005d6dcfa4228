/*
 * Tests the key answers and the live socket against one running service, which listens on a free
 * port. Before each test the service is reset to a Saturday and a new token is fetched, so the
 * tests begin at the same time of the service's clock. They move that clock, set quotes or close
 * sockets through the /test routes, then look at what arrives on the socket or in the HTTP answer.
 */
import { once } from 'node:events';
import { WebSocket } from 'ws';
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

/**
 * The token is read at the time of the call, so requests after a new login carry the new one. An
 * empty body, as with status 204, gives undefined data, since JSON.parse would throw on it.
 */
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
    // The listener that fills the records was added first, so a message is already among them when
    // it wakes this loop. The count is tested again because the message may be about another
    // instrument.
    while (own().length < count) await once(socket, 'message');
    return own();
  };
  return { socket, received };
};

const quote = (ULX: string, price: number, time: number): LiveRecord => {
  const none = [null, null, null];
  // The price lands at index 9, its time at 11 and the phase at 16, the same places that the test
  // of the index close reads.
  return [ULX, time, null, null, null, null, ...none, price, 1, time, ...none, null, 'market'];
};

beforeAll(async () => {
  address = await app.listen({ host: '127.0.0.1', port: 0 });
});

beforeEach(async () => {
  await post('/test/reset', { now: SATURDAY });
  token = (await post('/authentication/login', demo)).data.jwt;
});

// splice(0) empties the list while handing over its sockets, so the next test starts with none.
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
  // The second record of this instrument shows that the service has gone on sending, so a repeated
  // close of the index would have had time to arrive.
  await received(BITCOIN, 2);
  const { value, date } = await lastPrice(INDEX);
  const records = await received(INDEX, 1);
  expect(records.map(record => [record[9], record[11], record[16]])).toEqual([
    [value, date, 'post'],
  ]);
});

it('sends a set quote and answers with it until the instrument trades again', async () => {
  const { received } = follow('eq-usfull');
  // Waiting for the first record before setting the quote makes the set one the second, at index
  // 1.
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
