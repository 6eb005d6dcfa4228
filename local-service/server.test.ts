import { once } from 'node:events';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, get } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { listedTickers } from '../src/core/model/marketTickers';
import { createService, type ServiceOptions } from './server';

const demo = { email: 'demo@ulmara.example', password: 'demo1234' };
const stops: (() => Promise<void>)[] = [];

const start = async (options: Partial<ServiceOptions> = {}) => {
  // Options of a test come last and replace a default as a whole, so a `demo` of its own has to
  // bring both address and password.
  const app = createService({ demo, seed: 1, allowedVersions: ['1.0.0'], ...options });
  // Port 0 lets the system choose a free port, so services that run at the same time do not
  // collide.
  const address = await app.listen({ host: '127.0.0.1', port: 0 });
  const stop = () => app.close();
  stops.push(stop);
  const call = async (method: string, path: string, body?: unknown, token?: string) => {
    const response = await fetch(address + path, {
      method,
      body: body === undefined ? undefined : JSON.stringify(body),
      headers: {
        'content-type': 'application/json',
        ...(token ? { authorization: `Bearer ${token}` } : {}),
      },
    });
    // An answer without a body, such as a 204, is not JSON, and `JSON.parse('')` would throw.
    // `data` is undefined then.
    const text = await response.text();
    return { status: response.status, data: text ? JSON.parse(text) : undefined };
  };
  // A refused login has no `jwt` in its answer, so this gives undefined and does not throw. Tests
  // use that to show that a password no longer works.
  const signIn = async (email = demo.email, password = demo.password, prefix = '') =>
    (await call('POST', `${prefix}/authentication/login`, { email, password })).data.jwt;
  return { address, call, signIn, stop };
};

afterEach(async () => {
  // Some tests hold `Date.now` still or silence `console.error`; neither may last into the next
  // test.
  jest.restoreAllMocks();
  // `splice(0)` empties the shared list while it hands over its entries, so the next test does not
  // close these services again.
  await Promise.all(stops.splice(0).map(stop => stop()));
});

const register = { isTermsAccepted: true, email: 'New@Example.com', password: 'abcde1' };

it('a new user signs in, changes what is theirs, and leaves nothing behind', async () => {
  const { call, signIn } = await start();
  const { data: pair } = await call('POST', '/authentication/register', register);
  const profile = (token: string) => call('GET', '/users/profile', undefined, token);
  expect((await profile(pair.jwt)).data).toMatchObject({ email: 'New@Example.com', lastName: ' ' });

  // The body tries to change `id` as well; the checks below expect the name to be taken and the id
  // to stay.
  await call('PUT', '/users/profile', { firstName: 'Robin', id: 'x' }, pair.jwt);
  const { data } = await profile(await signIn('new@example.com', 'abcde1'));
  expect(data).toMatchObject({ firstName: 'Robin', lastName: ' ' });
  expect(data.id).not.toBe('x');

  const { data: next } = await call('POST', '/authentication/v2/token/refresh', pair);
  expect(next.jwt).not.toBe(pair.jwt);
  expect((await profile(next.jwt)).status).toBe(200);
  // A refresh token may fetch a new pair but opens no route by itself, because `requireUser` reads
  // the token as an `access` one.
  expect((await profile(next.refreshToken)).status).toBe(401);

  await call('DELETE', '/users/profile', { currentPassword: 'abcde1' }, pair.jwt);
  // `requireUser` looks up the account at every request, so a token issued earlier is refused as
  // soon as its account is gone.
  expect((await profile(pair.jwt)).status).toBe(401);
});

it('a reset code works until the password has been changed with it', async () => {
  const { call, signIn } = await start();
  const path = '/users/profile/forgot-password';
  const body = { email: demo.email, verificationCode: '123456', newPassword: 'newpass1' };
  // Nobody has asked for a code yet, so the very body that passes two lines on is refused here.
  expect((await call('POST', `${path}/verify`, body)).status).toBe(400);
  await call('POST', `${path}/request`, body);
  expect((await call('POST', `${path}/verify`, body)).status).toBe(204);
  expect((await call('POST', `${path}/change`, body)).status).toBe(204);
  // `verify` leaves the code in force and `change` uses it up, so the same change fails the second
  // time.
  expect(await call('POST', `${path}/change`, body)).toMatchObject({
    status: 400,
    data: { message: 'Wrong code.' },
  });
  expect(await signIn(demo.email, 'newpass1')).toBeTruthy();
  expect(await signIn()).toBeUndefined();
});

it.each([
  ['wrong password', 'POST', '/authentication/login', { ...demo, password: 'x' }, 400],
  [
    'taken address',
    'POST',
    '/authentication/register',
    { ...register, email: 'DEMO@ulmara.example' },
    400,
  ],
  ['weak password', 'POST', '/authentication/register', { ...register, password: 'abcdef' }, 400],
  ['name that is no text', 'POST', '/authentication/register', { ...register, firstName: {} }, 400],
  ['body without fields', 'POST', '/authentication/login', undefined, 400],
  ['forged token', 'POST', '/authentication/v2/token/refresh', { refreshToken: 'a.b.c' }, 401],
  ['no token', 'GET', '/users/profile', undefined, 401],
  ['unknown path', 'GET', '/api/v3/nothing', undefined, 404],
  ['unknown path', 'POST', '/nothing', undefined, 404],
])('%s: %s %s is refused', async (_, method, path, body, statusCode) => {
  const { call } = await start();
  const answer = await call(method, path, body);
  // `toEqual` allows no further field, so a refusal has this one shape whether it comes from a
  // route, the check of the schema or the handler for unknown paths.
  expect(answer).toEqual({ status: statusCode, data: { statusCode, message: expect.any(String) } });
});

it('single sign-on gives its tokens once, and only to the app', async () => {
  const { call, address } = await start();
  const link = (email: string, originalUrl = 'ulmara://sso') =>
    call('POST', '/prod/authentication/sso/saml/link', { email, originalUrl, platform: 'mobile' });
  expect((await link(demo.email)).status).toBe(404);
  // The tokens are handed over in the query of `originalUrl`, so an address on the web is refused
  // even for an account that may use single sign-on.
  expect((await link('sso@ulmara.example', 'https://elsewhere.example')).status).toBe(400);

  const { data } = await link('SSO@ulmara.example');
  expect(data.url).toMatch(`${address}/prod/`);
  expect(await (await fetch(data.url)).text()).toContain('sso@ulmara.example');
  const press = () => fetch(data.url, { method: 'POST', body: new URLSearchParams() });
  // The page that answers the press holds the app's address with both tokens in its query. The
  // pattern takes everything up to the closing quote.
  const [, query] = /ulmara:\/\/sso\?([^"]+)/.exec(await (await press()).text())!;
  const { jwt, refreshToken } = Object.fromEntries(new URLSearchParams(query));
  expect((await call('GET', '/prod/users/profile', undefined, jwt)).data).toMatchObject({
    authenticationType: 'okta',
  });
  const path = '/prod/authentication/v2/token/refresh';
  expect((await call('POST', path, { refreshToken })).status).toBe(200);
  // The first press has used up the link, so the second finds nothing to give.
  expect((await press()).status).toBe(404);
});

it('pages that the app opens are signed in by its token, and only on this origin', async () => {
  const { address, signIn } = await start();
  const open = async (jwt: string, path: string) => {
    const query = new URLSearchParams({ jwt, path });
    const url = `${address}/prod/authentication/autologin?${query}`;
    // `fetch` would follow the redirect and return the page behind it; with `manual` the 302, its
    // location and its cookie can be checked.
    const { status, headers } = await fetch(url, { redirect: 'manual' });
    return { status, location: headers.get('location'), cookie: headers.get('set-cookie') };
  };
  const token = await signIn(demo.email, demo.password, '/prod');
  // The encoded signs must come back in `location` exactly as they were sent, so a path that is
  // decoded and not encoded again on the way fails the test.
  const chart = '/embedded-chart/index.html?frame=-1%20day&i=gm%3Beq-usfull%3B0%3Bline';
  const { status, location, cookie } = await open(token, chart);
  expect({ status, location }).toEqual({ status: 302, location: `/prod${chart}` });
  expect(cookie).toContain('HttpOnly');

  expect((await fetch(`${address}/prod${chart}`)).status).toBe(401);
  const headers = { cookie: cookie!.split(';')[0] };
  expect((await fetch(`${address}/prod${chart}`, { headers })).status).toBe(200);
  // The cookie is sent by hand, so no rule of a browser about paths holds it back. The service
  // itself has to refuse a cookie that was given for `/prod`.
  expect((await fetch(address + chart, { headers })).status).toBe(401);

  // Browsers read a backslash in an address as a slash and drop a tab, so the first three all lead
  // to another host. The last one does not begin with a slash.
  for (const path of [
    '//elsewhere.example',
    '/\\elsewhere.example',
    '/\t/elsewhere.example',
    'x',
  ]) {
    expect(await open(token, path)).toMatchObject({ status: 400, location: null });
  }
  expect((await open('', chart)).status).toBe(401);
  // This token is valid, but for the environment without a prefix, and `open` asks the one under
  // `/prod`.
  expect((await open(await signIn(), chart)).status).toBe(401);
});

it('the session of a page ends after 15 minutes, and does not tell whose address it is', async () => {
  const { address, signIn } = await start();
  const query = new URLSearchParams({ jwt: await signIn(), path: '/' });
  const now = Date.now();
  // The time stands still at `now`, so the end of the session can be tried to the millisecond
  // without waiting.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  const link = await fetch(`${address}/authentication/autologin?${query}`, { redirect: 'manual' });
  const [cookie] = link.headers.get('set-cookie')!.split(';');
  // The second part of the cookie is merely encoded, and whoever holds the cookie can read it.
  // Hence the address must not stand in it.
  expect(String(Buffer.from(cookie.split('.')[1], 'base64url'))).not.toContain(demo.email);

  const statusAfter = async (minutes: number) => {
    clock.mockReturnValue(now + minutes * 60_000);
    return (await fetch(`${address}/embedded-chart/data`, { headers: { cookie } })).status;
  };
  // 14.9 minutes are 894,000 ms and still inside. At 15 minutes, 900,000 ms, the session is over,
  // so the limit itself no longer counts.
  expect([await statusAfter(14.9), await statusAfter(15)]).toEqual([200, 401]);
});

it('shows a watchlist as a page to its owner alone, and a security to whoever is signed in', async () => {
  const { address, call, signIn } = await start();
  const open = async (path: string, jwt?: string) => {
    const query = new URLSearchParams({ jwt: jwt ?? '', path });
    const link = await fetch(`${address}/prod/authentication/autologin?${query}`, {
      redirect: 'manual',
    });
    // If no cookie was set, splitting the empty string gives one empty cookie. The page is then
    // still asked for, as by someone who is not signed in.
    const [cookie] = (link.headers.get('set-cookie') ?? '').split(';');
    const response = await fetch(`${address}/prod${path}`, { headers: { cookie } });
    // This holds for the refusals too: a 401 or 404 is seen by a person in a browser here, so it
    // has to be a page and not JSON.
    expect(response.headers.get('content-type')).toContain('text/html');
    return { status: response.status, page: await response.text() };
  };
  const owner = await signIn(demo.email, demo.password, '/prod');
  const body = {
    title: '<i>Mine',
    ULXs: ['eq-usfull', '<script>'],
    tickersListGroups: [],
    columnGroups: [],
  };
  const path = `/myw/${(await call('POST', '/prod/api/v3/users/watchlists', body, owner)).data.data.id}`;

  const { status, page } = await open(path, owner);
  expect(status).toBe(200);
  // A known security appears by its ticker and an unknown one by its id, and both title and id
  // arrive escaped. The `s` flag lets the dots run across line breaks.
  expect(page).toMatch(/<h1>&lt;i&gt;Mine<.*USFL.*&lt;script&gt;/s);
  expect((await open(path)).status).toBe(401);
  const stranger = (await call('POST', '/prod/authentication/register', register)).data.jwt;
  // To a stranger the list looks as if it did not exist, whereas a visitor without a session gets
  // 401.
  expect((await open(path, stranger)).status).toBe(404);

  const security = '/snapshot/s/eq-usfull';
  expect((await open(security, stranger)).page).toMatch(/<h1>USFL<.*<p>Valdale/s);
  expect((await open(security)).status).toBe(401);
  expect((await open('/snapshot/s/eq-zzzzzz', owner)).status).toBe(404);
});

it('search finds tickers first, then words of names, page by page', async () => {
  const { call, signIn } = await start();
  const token = await signIn();
  const search = async (searchString: string, page = 1, category?: string) =>
    (
      await call(
        'POST',
        '/api/v3/tickers/search',
        { searchString, page, primaryOnly: false, category },
        token,
      )
    ).data.data;
  expect((await search('usfl'))[0]).toMatchObject({ ULX: 'eq-usfull', country: 'US' });
  // `toWords` turns the slash into a blank on both sides of the comparison, and the last word may
  // be unfinished: " hungarian forint south k" is looked for in the names. The array also demands
  // that this is the only match.
  expect(await search('hungarian forint / south k')).toMatchObject([{ ULX: 'fx-mbj0ff' }]);
  // Without its signs this reads " t search result", which no name or label contains.
  expect(await search('"$t(search:result)"')).toEqual([]);

  expect((await search('bitcoin'))[0]).toMatchObject({ ticker: 'BTCUSD' });
  // The word comes from the label of the markets tab, and a whole label ranks above tickers that
  // merely begin with the text.
  expect((await search('gold'))[0]).toMatchObject({ ticker: 'XAUUSD' });
  for (const { id, label } of listedTickers) {
    // The label stands on both sides only so that a failure shows which one was not found.
    expect([label, await search(label)]).toEqual([
      label,
      expect.arrayContaining([expect.objectContaining({ ULX: id })]),
    ]);
  }

  const first = await search('s');
  expect(first).toHaveLength(20);
  // Tickers come before names, and at least 20 begin with this letter, so no match by name reaches
  // the first page.
  expect(first.every(({ ticker }: any) => ticker.startsWith('S'))).toBe(true);
  expect(await search('s', 2)).not.toContainEqual(first[0]);

  const popular = await Promise.all([1, 2, 3, 4].map(page => search('', page)));
  expect(popular.map(page => page.length)).toEqual([20, 20, 20, 0]);
  const funds = await search('', 1, 'Mutual Funds');
  expect(new Set(funds.map(({ category }: any) => category))).toEqual(new Set(['Mutual Funds']));
});

it('watchlists keep their groups word for word and their order', async () => {
  const { call, signIn } = await start();
  const token = await signIn();
  const path = '/api/v3/users/watchlists';
  const titles = async () =>
    (await call('GET', `${path}/structure`, undefined, token)).data.map((item: any) => item.title);
  const seeded = await titles();

  const groups = {
    tickersListGroups: [{ key: 'custom', sort: null, extra: [1] }],
    columnGroups: [],
  };
  // The same ULX stands twice on purpose, and the groups carry a field called `extra`: the answer
  // has to return both untouched.
  const document = { title: 'Mine', ULXs: ['eq-aaaaaa', 'eq-aaaaaa'], ...groups };
  const { data: made } = await call('POST', path, { ...document, isPublic: false }, token);
  expect(made).toMatchObject({ data: document, ownershipType: 'owner', restrictionType: 'none' });

  await call('PATCH', `${path}/${made.data.id}`, { title: 'Ours' }, token);
  await call('PUT', `${path}/structure`, { structure: ['no-such-id', made.data.id] }, token);
  // The unknown id in the new order is passed over, and lists that the order does not name follow
  // behind in their former sequence.
  expect(await titles()).toEqual(['Ours', ...seeded]);
  const holders = await call('GET', `${path}/v2/structure?ulx=eq-aaaaaa`, undefined, token);
  // The list holds the ULX twice but is reported once.
  expect(holders.data.filter((item: any) => item.isULXIncluded)).toHaveLength(1);

  const { data: other } = await call('POST', '/authentication/register', register);
  expect((await call('GET', `${path}/${made.data.id}`, undefined, other.jwt)).status).toBe(404);
  await call('DELETE', `${path}/${made.data.id}`, undefined, token);
  expect((await call('GET', `${path}/${made.data.id}`, undefined, token)).status).toBe(404);
});

it('alerts, devices and notifications of one user', async () => {
  const { call, signIn } = await start();
  const token = await signIn();
  const ask = (method: string, path: string, body?: unknown) =>
    call(method, `/api/v3/alerts-service/me${path}`, body, token);
  const phone = { name: 'Phone', token: 'push', platform: 'ios' };
  const { data: device } = await ask('POST', '/devices', phone);
  expect(device).toEqual({ id: expect.any(String), ...phone, enabled: true });
  // The push token identifies the device: sending it again returns the first entry and adds no
  // second one.
  expect((await ask('POST', '/devices', phone)).data.id).toBe(device.id);
  const phones = (await ask('GET', '/devices')).data.filter((item: any) => item.token === 'push');
  expect(phones).toEqual([device]);

  const price = { type: 'security_data', entityId: 'eq-usfull', dataType: 'price', operator: 'gt' };
  // `price` has neither a target value nor a frequency, and the alert is refused without them.
  expect((await ask('POST', '/alerts', price)).status).toBe(400);
  const whole = { ...price, targetValue: 5, frequency: 'once' };
  const { data: alert } = await ask('POST', '/alerts', whole);
  const changed = await ask('PATCH', `/alerts/${alert.id}`, { enabled: false, id: 'other' });
  // The `id` in the change is ignored, while `enabled` is taken although the alert was created
  // without it.
  expect(changed.data).toEqual({ ...whole, id: alert.id, enabled: false });

  const unread = async () =>
    (await ask('GET', '/notifications')).data.filter((item: any) => item.readAt === null);
  const [first, ...rest] = await unread();
  // With a single unread notification the last check would also pass if everything were marked as
  // read, so there must be others.
  expect(rest).not.toEqual([]);
  await ask('POST', '/notifications/read', { notifications: [first.id, 'unknown'] });
  expect(await unread()).toEqual(rest);
});

it('the two environments share nothing but their routes', async () => {
  const { call, signIn } = await start();
  const path = '/prod/api/v3/users/watchlists/structure';
  const token = await signIn(demo.email, demo.password, '/prod');
  expect((await call('GET', path, undefined, token)).data).toMatchObject([{ title: 'Production' }]);
  // A token is bound to its environment: the same person, signed in without the prefix, is a
  // stranger under `/prod`.
  expect((await call('GET', path, undefined, await signIn())).status).toBe(401);
});

it('accounts outlive a restart; an unreadable file is set aside', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'service-'));
  const file = join(folder, 'accounts.json');
  const first = await start({ file });
  const { data: pair } = await first.call('POST', '/authentication/register', register);
  await first.stop();
  expect(readFileSync(file, 'utf8')).not.toContain(register.password);

  // The old token still works, so the accounts and the secret behind the tokens were read back.
  // The new demo address was not in the file and has to be added at the start.
  const second = await start({ file, demo: { ...demo, email: 'other@ulmara.example' } });
  expect((await second.call('GET', '/users/profile', undefined, pair.jwt)).status).toBe(200);
  expect(await second.signIn('other@ulmara.example')).toBeTruthy();
  await second.stop();

  // Half a JSON document, as an interrupted write could leave it. The service must start all the
  // same and report the matter once.
  writeFileSync(file, '{"secret": ');
  const report = jest.spyOn(console, 'error').mockImplementation();
  const third = await start({ file });
  expect(await third.signIn()).toBeTruthy();
  expect(report).toHaveBeenCalledTimes(1);
  // Two entries mean that the unreadable file was kept beside the new one.
  expect(readdirSync(folder)).toHaveLength(2);
  rmSync(folder, { recursive: true });
});

it('test controls plan answers, list requests, end sessions and reset', async () => {
  const { call, signIn } = await start({ testControls: true });
  const path = '/api/v3/data/config/app-version-allowlist';
  const ask = () => call('POST', path);
  await call('POST', '/test/answers', { method: 'POST', path, status: 503 });
  await call('POST', '/test/answers', { method: 'POST', path, body: [], times: 2 });
  expect((await ask()).status).toBe(503);
  // Plans for a path are used up in the order they were made: one 503, then the empty list twice,
  // then the real answer again.
  expect([(await ask()).data, (await ask()).data, (await ask()).data]).toEqual([[], [], ['1.0.0']]);

  await call('POST', '/test/answers', { method: 'POST', path, delay: 200 });
  const begin = Date.now();
  expect((await ask()).data).toEqual(['1.0.0']);
  // A plan with nothing but a delay gives the real answer late. The limit is 190 and not 200
  // because a timer and the clock can differ by a little.
  expect(Date.now() - begin).toBeGreaterThanOrEqual(190);
  // A misprint would plan nothing, and a test would look for the fault elsewhere.
  const misprint = { method: 'POST', path: '/api/v3/data/confg/app-version-allowlist' };
  expect((await call('POST', '/test/answers', misprint)).status).toBe(400);
  const { data: requests } = await call('GET', `/test/requests?path=${path}`);
  // One request got the 503, three followed and one was delayed, which makes five. The misprinted
  // path is not among them.
  expect(requests).toHaveLength(5);

  const token = await signIn();
  await call('POST', '/test/tokens', { revoke: true });
  expect((await call('GET', '/users/profile', undefined, token)).status).toBe(401);
  await call('POST', '/test/tokens', { access: -1 });
  // With a lifetime of -1 even a token fresh from signing in has already run out.
  expect((await call('GET', '/users/profile', undefined, await signIn())).status).toBe(401);

  await call('POST', '/authentication/register', register);
  await call('POST', '/test/reset', { now: Date.UTC(2026, 0, 5) });
  // The reset removes the account that was just registered. It also restores the lifetime of
  // tokens, or the profile below could not be read.
  expect(await signIn(register.email, register.password)).toBeUndefined();
  const profile = await call('GET', '/users/profile', undefined, await signIn());
  // The clock runs on from the time that was set.
  expect(profile.data.createdAt).toMatch(/^2026-01-05T00:00:/);
  expect((await call('GET', `/test/requests?path=${path}`)).data).toEqual([]);
});

it('a request that an earlier test has sent does nothing in the next one', async () => {
  const { address, call } = await start({ testControls: true });
  const send = async (test: number, path: string) =>
    (await fetch(address + path, { method: 'POST', headers: { cookie: `a=b; test=${test}` } }))
      .status;
  const path = '/api/v3/data/config/app-version-allowlist';
  await send(2, '/test/reset');
  await call('POST', '/test/answers', { method: 'POST', path, status: 503 });
  // The reset came from test 2, so the late request of test 1 gets 410 and does not use up the
  // planned 503.
  expect([await send(1, path), await send(2, path)]).toEqual([410, 503]);
  expect((await call('GET', '/test/requests')).data).toHaveLength(1);
});

it('every address that names no file gives the app’s page, and none a file outside the build', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'service-'));
  const pages = join(folder, 'web');
  mkdirSync(pages);
  writeFileSync(join(pages, 'index.html'), 'page');
  writeFileSync(join(pages, 'app.js'), 'script');
  writeFileSync(join(folder, 'outside'), 'secret');
  const { address } = await start({ pages });
  const get = async (path: string) => (await fetch(address + path)).text();
  expect(await get('/app.js')).toBe('script');
  // These lead through a file, exceed the length of a file name, contain a null character or climb
  // out of the folder. The last one has its slash encoded because `fetch` resolves a plain `..`
  // before it sends anything; the service turns "/../outside" into "/outside", which does not
  // exist in the build.
  for (const path of ['/menu', '/app.js/x', `/${'x'.repeat(300)}`, '/x%00', '/..%2Foutside']) {
    expect([path, await get(path)]).toEqual([path, 'page']);
  }
  rmSync(folder, { recursive: true });
});

it('in development the bundler alone is asked, whatever host a path names', async () => {
  const serve = async (name: string) => {
    const server = createServer(({ url }, response) => response.end(`${name} ${url}`));
    await once(server.listen(0, '127.0.0.1'), 'listening');
    // `fetch` keeps its connections open for later use, so they are ended along with the server.
    stops.push(async () => server.close().closeAllConnections());
    return `127.0.0.1:${(server.address() as AddressInfo).port}`;
  };
  const { address } = await start({ devServer: `http://${await serve('bundler')}` });
  // If the second path were resolved as an address, its two slashes would make the other server
  // the host. It has to reach the bundler unchanged.
  for (const path of ['/index.bundle?platform=web', `//${await serve('stranger')}/page`]) {
    expect(await (await fetch(address + path)).text()).toBe(`bundler ${path}`);
  }
});

// The last two columns are the status of a page and of a websocket. The page depends on the host
// alone, so a foreign origin still gets 200. The websocket also compares the origin, if there is
// one, and there the port counts: 3000 does not fit 8080.
it.each([
  ['localhost:8080', 'http://localhost:8080', 200, 101],
  ['127.0.0.1:8080', undefined, 200, 101],
  ['localhost:8080', 'http://foreign.example', 200, 403],
  ['localhost:8080', 'http://localhost:3000', 200, 403],
  ['foreign.example', 'http://foreign.example', 421, 403],
  ['localhost.foreign.example:8080', undefined, 421, 403],
])('called as %s from %s it answers %i, a websocket %i', async (host, origin, page, socket) => {
  const { address } = await start();
  const headers = { host, ...(origin && { origin }) };
  const statusOf = async (path: string, more = {}) => {
    // `fetch` cannot ask for a websocket. With `get`, an accepted upgrade raises `upgrade` and
    // anything else `response`, and whichever comes first holds the status.
    const request = get(address + path, { headers: { ...headers, ...more } });
    const [answer] = await Promise.race([once(request, 'response'), once(request, 'upgrade')]);
    // An accepted websocket would otherwise stay open after its status has been read.
    answer.socket.destroy();
    return answer.statusCode;
  };
  expect(await statusOf('/privacy-policy')).toBe(page);
  const upgrade = {
    connection: 'Upgrade',
    upgrade: 'websocket',
    'sec-websocket-version': 13,
    'sec-websocket-key': 'AAAAAAAAAAAAAAAAAAAAAA==',
  };
  expect(await statusOf('/v2/live-data?tickers=eq-usfull', upgrade)).toBe(socket);
});

it('without test controls there are none', async () => {
  const { call } = await start();
  expect((await call('POST', '/test/reset', {})).status).toBe(404);
});
