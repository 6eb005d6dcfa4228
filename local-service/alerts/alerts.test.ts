import { once } from 'node:events';
import { WebSocket } from 'ws';
import type { AlertRecord, NotificationRecord } from '../../src/core/model/alerts';
import { newYork } from '../market/calendar';
import { createService } from '../server';

const demo = { email: 'demo@ulmara.example', password: 'demo1234' };
const app = createService({ demo, seed: 1, allowedVersions: [], testControls: true });
const sockets: WebSocket[] = [];
let address: string;
let token: string;

/** No equity moves at this hour. */
const EVENING = newYork('2024-03-05', 20.5);
const ME = '/api/v3/alerts-service/me';
const HUB = '/api/v1/pubhub';

const call = async (method: string, path: string, body?: object) => {
  const response = await fetch(address + path, {
    method,
    body: body && JSON.stringify(body),
    headers: { 'content-type': 'application/json', authorization: `Bearer ${token}` },
  });
  const text = await response.text();
  const isJson = response.headers.get('content-type')?.includes('json');
  return { status: response.status, data: isJson ? JSON.parse(text) : text };
};
const get = async (path: string) => (await call('GET', path)).data;
const post = (path: string, body: object) => call('POST', path, body);

const inbox = (): Promise<NotificationRecord[]> => get(`${ME}/notifications`);
const fired = async () => (await inbox()).filter(({ id }) => !id.startsWith('notification-'));
const alertOf = async (id: string) =>
  ((await get(`${ME}/alerts`)) as AlertRecord[]).find(alert => alert.id === id);

const addAlert = async (fields: Partial<AlertRecord>): Promise<string> => {
  const alert = { type: 'security_data', entityId: 'eq-nobuys', ...fields };
  const condition = { dataType: 'price', operator: 'gt', targetValue: 224.64, frequency: 'once' };
  const body = alert.type.endsWith('_data') ? { ...condition, ...alert } : alert;
  return (await post(`${ME}/alerts`, body)).data.id;
};

const setQuote = (prices: { pre?: number; market?: number; post?: number }, period = 'market') => {
  const trades = [prices.pre, prices.market, prices.post].flatMap(price => [price, 1, EVENING]);
  return post('/test/quotes', [['eq-nobuys', ...Array(5).fill(null), ...trades, 900, period]]);
};

const addDevice = async (pushToken: string): Promise<string> =>
  (await post(`${ME}/devices`, { name: 'Phone', token: pushToken, platform: 'android' })).data.id;

const listen = async (pushToken: string, prefix = '') => {
  const socket = new WebSocket(`${address.replace('http', 'ws')}${prefix}/push`);
  sockets.push(socket);
  const messages: { notification?: { body: string } }[] = [];
  socket.on('message', frame => messages.push(JSON.parse(String(frame))));
  await once(socket, 'open');
  socket.send(pushToken);
  /** All messages that the service has sent so far: they arrive before its answer to a ping. */
  const received = async () => {
    socket.ping();
    await once(socket, 'pong');
    return messages;
  };
  await received();
  return { socket, received };
};

beforeAll(async () => {
  address = await app.listen({ host: '127.0.0.1', port: 0 });
});

beforeEach(async () => {
  await post('/test/reset', { now: EVENING });
  token = (await post('/authentication/login', demo)).data.jwt;
});

afterEach(() => sockets.splice(0).forEach(socket => socket.terminate()));

afterAll(() => app.close());

it('fires a price alert once, beyond its target, into the inbox and to the phone', async () => {
  await addDevice('phone');
  const phone = await listen('phone');
  await setQuote({ market: 187.2 });
  const id = await addAlert({});
  await setQuote({ market: 224.64 });
  expect(await fired()).toEqual([]);

  await setQuote({ market: 225 });
  await setQuote({ market: 226 });
  const notification = {
    title: 'NBUY price alert',
    body: 'Calton Networks Inc has risen above your target price of 224.64.',
  };
  const data = {
    type: 'security_data',
    entityId: 'eq-nobuys',
    id: '',
    sourceType: '',
    ticker: 'NBUY',
    tickers: '["NBUY"]',
  };
  const [stored, ...others] = await fired();
  expect(others).toEqual([]);
  expect(stored).toMatchObject({ ...notification, data, readAt: null });
  expect(stored.sentAt).toMatch(/^2024-03-06T01:3/);
  expect(await alertOf(id)).toMatchObject({ enabled: false, matchedAt: stored.sentAt });
  expect(await phone.received()).toEqual([
    { messageId: expect.any(String), notification, data: { ...data, notificationId: stored.id } },
  ]);
});

it.each([
  ['pre', { pre: 0.1, market: 1, post: 1 }, true],
  ['pre', { pre: 1, market: 0.1, post: 0.1 }, false],
  ['post', { pre: 1, market: 1, post: 0.1 }, true],
  ['post', { market: 0.1 }, true],
  ['market', { pre: 0.1, market: 0.125, post: 0.1 }, false],
  ['market', {}, false],
])('in the period "%s" the prices %j are below 0.125: %s', async (period, prices, isBelow) => {
  await addAlert({ operator: 'lt', targetValue: 0.125 });
  await setQuote(prices, period);
  expect((await fired()).map(({ body }) => body)).toEqual(
    isBelow ? ['Calton Networks Inc has fallen below your target price of 0.125.'] : [],
  );
});

it('lets a daily alert rest until midnight in New York, and others until they are forced', async () => {
  await call('DELETE', `${ME}/alerts/alert-price`);
  await addAlert({ dataType: 'price_per_earnings', targetValue: 1 });
  await addAlert({ entityId: 'eq-zzzzzz', targetValue: 1 });
  await addAlert({ targetValue: 1, frequency: 'every_day' });
  const counts = [];
  for (const now of [EVENING, newYork('2024-03-05', 23.9), newYork('2024-03-06', 0.1)]) {
    await post('/test/clock', { now });
    await post('/test/quotes', []);
    counts.push((await fired()).length);
  }
  expect(counts).toEqual([1, 1, 2]);
});

it('begins with the same inbox just after midnight', async () => {
  await post('/test/reset', { now: newYork('2024-03-06', 0.5) });
  await call('PATCH', `${ME}/alerts/alert-price`, { targetValue: 1 });
  await post('/test/quotes', []);
  expect(await fired()).toEqual([]);
});

it('tells of a release when it appears, unasked, and of none that a set clock skipped', async () => {
  for (const id of ['alert-price', 'alert-watchlist']) await call('DELETE', `${ME}/alerts/${id}`);
  await addDevice('phone');
  const phone = await listen('phone');
  const [release] = (await post(`${HUB}/press-releases`, { ULXs: ['eq-nocovr'] })).data.results;
  const time = Date.parse(release.publicationDate);
  for (const now of [time - 60_000, time + 1]) {
    await post('/test/clock', { now });
    await post('/test/quotes', []);
  }
  expect(await fired()).toEqual([]);

  const arrived = once(phone.socket, 'message');
  await post('/test/clock', { now: time - 100 });
  await arrived;
  await post('/test/quotes', []);
  expect(await fired()).toMatchObject([
    { body: release.title, data: { id: release.publicationId, ticker: 'NOCV' } },
  ]);
});

it('pushes to the enabled phones of a user whose alerts are on, and stores in any case', async () => {
  await addDevice('on');
  await addDevice('late');
  await call('PATCH', `${ME}/devices/${await addDevice('off')}`, { enabled: false });
  const listeners = await Promise.all([
    ...['on', 'off', 'stranger', demo.email].map(pushToken => listen(pushToken)),
    listen('on', '/prod'),
  ]);
  await post('/test/alerts', { id: 'alert-price' });
  listeners.push(await listen('late'));
  await call('PATCH', ME, { enabled: false });
  await post('/test/alerts', { id: 'alert-price' });

  const counts = () => Promise.all(listeners.map(async entry => (await entry.received()).length));
  expect(await counts()).toEqual([1, 0, 0, 0, 0, 0]);
  await post('/test/push', { messageId: 'own', data: { type: 'odd' } });
  expect(await counts()).toEqual([2, 1, 1, 1, 1, 1]);
  expect(await listeners[1].received()).toEqual([{ messageId: 'own', data: { type: 'odd' } }]);
  expect(await fired()).toHaveLength(2);
});

it('names in every notification a publication that opens under that title', async () => {
  const ids = [
    'alert-security',
    'alert-watchlist',
    await addAlert({ type: 'security_news', entityId: 'eq-usfull' }),
    await addAlert({ type: 'watchlist_news', entityId: 'watchlist-followed' }),
    await addAlert({ type: 'watchlist_data', entityId: 'watchlist-tech' }),
  ];
  for (const id of ids) expect((await post('/test/alerts', { id })).status).toBe(204);

  const publications = (await inbox()).filter(({ data }) => data?.id);
  expect((await fired()).map(({ title }) => title)).toContain('Press release in your watchlist');
  for (const { body, data } of publications) {
    if (data?.sourceType === 'news')
      expect((await get(`${HUB}/news/${data?.id}`)).title).toBe(body);
    else expect(await get(`${HUB}/press-releases/${data?.id}/raw`)).toContain(body);
  }
});

it('refuses to fire an unknown alert, and one without any publication', async () => {
  const empty = await addAlert({ type: 'watchlist_press_releases', entityId: 'watchlist-empty' });
  expect((await post('/test/alerts', { id: 'none' })).status).toBe(404);
  expect((await post('/test/alerts', { id: empty })).status).toBe(409);
});

it('keeps the newest 200 notifications', async () => {
  for (let count = 0; count < 200; count += 1) await post('/test/alerts', { id: 'alert-price' });
  expect(await inbox()).toHaveLength(200);
  expect(await fired()).toHaveLength(200);
});

it('lists a push socket with its end', async () => {
  const { socket } = await listen('phone');
  const closedAt = async () => (await get('/test/requests?path=/push'))[0].closedAt;
  expect(await closedAt()).toBeNull();
  socket.close();
  while ((await closedAt()) === null);
});

it('sends e-mails to the new address after a change', async () => {
  await addDevice('phone');
  await call('PUT', '/users/profile/update-email', { newEmail: 'new@ulmara.example' });
  expect(await get(`${ME}/devices`)).toMatchObject([
    { token: 'new@ulmara.example' },
    { token: 'phone' },
  ]);
});
