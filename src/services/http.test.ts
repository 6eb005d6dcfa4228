import * as SecureStore from 'expo-secure-store';
import { sleep } from '../core/sleep';
import { parseErrorInfo, parseErrorMessage } from './errors';
import { getFreshToken, renewToken } from './getFreshToken';
import { apiRequest, apiRequestSecure, configureHttp } from './http';
import { type Answer, makeToken, replaceNetwork } from './testing/testNetwork';
import { clearToken, loadTokenData, saveToken, tokens } from './tokens';

const now = Math.floor(Date.now() / 1000);
const valid = (_id: string) => makeToken({ _id, exp: now + 3600 });
const expired = (_id: string) => makeToken({ _id, exp: now - 3600 });

const onSessionExpired = jest.fn(() => void clearToken());
const isRefresh = ({ url }: { url: string }) => url.endsWith('/authentication/v2/token/refresh');
const getBearers = (requests: ReturnType<typeof replaceNetwork>) =>
  requests.filter(request => !isRefresh(request)).map(({ headers }) => headers.Authorization);

jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });

beforeEach(async () => {
  configureHttp({ getFreshToken, renewToken, onSessionExpired });
  await clearToken();
  jest.clearAllMocks();
});

it('refreshes an expired token once for all calls that need it', async () => {
  const next = valid('next');
  const requests = replaceNetwork(request =>
    isRefresh(request) ? { data: { jwt: next, refreshToken: valid('refresh2') } } : {},
  );
  await saveToken(expired('old'), valid('refresh'));
  const client = apiRequestSecure('https://api');
  const start = Date.now();
  const calls = Promise.all(['/a', '/b', '/c'].map(path => client.get(path)));
  await jest.advanceTimersByTimeAsync(3000);
  await calls;

  expect(requests.filter(isRefresh)).toHaveLength(1);
  expect(requests.find(isRefresh)?.headers).not.toHaveProperty('Authorization');
  expect(getBearers(requests)).toEqual(Array(3).fill(`Bearer ${next}`));
  const waits = requests.filter(request => !isRefresh(request)).map(({ at }) => at - start);
  expect(waits.filter(wait => wait >= 1000)).toHaveLength(2);
  expect(await SecureStore.getItemAsync('accessToken')).toBe(next);
});

it.each([
  ['without a token', undefined, valid('r'), false],
  ['with both tokens expired', expired('a'), expired('r'), false],
  ['after a refused refresh with the old one', expired('a'), valid('r'), true],
])('sends a signed call %s', async (_, access, refresh, isSentAlong) => {
  const requests = replaceNetwork(request => (isRefresh(request) ? { status: 500 } : {}));
  Object.assign(tokens, { accessToken: access, refreshToken: refresh });
  await apiRequestSecure('https://api').get('/a');
  await apiRequestSecure('https://api').get('/a');
  expect(getBearers(requests)).toEqual(Array(2).fill(isSentAlong ? `Bearer ${access}` : undefined));
});

describe('a 401 to calls that left with a token', () => {
  const next = valid('next');
  const pair = { jwt: next, refreshToken: valid('refresh2') };
  const CLOSED = 'This session has been closed';

  it.each<[string, Answer, Answer, string | undefined, boolean]>([
    ['renews it once and repeats them', { data: pair }, {}, undefined, false],
    ['ends the session when it comes again', { data: pair }, { status: 401 }, CLOSED, true],
    ['ends it when the refresh is refused', { status: 401 }, {}, CLOSED, true],
    ['ends it when the refresh is forbidden', { status: 403 }, {}, CLOSED, true],
    ['keeps it without network', { failure: 'Network Error' }, {}, 'Network Error', false],
    ['keeps it when the refresh breaks', { status: 503 }, {}, 'Something went wrong', false],
    ['keeps it when a proxy answers', { data: '<html>' }, {}, 'Something went wrong', false],
  ])('%s', async (_, refreshed, repeated, message, isOver) => {
    const requests = replaceNetwork(request => {
      if (isRefresh(request)) return refreshed;
      return request.headers.Authorization === `Bearer ${next}` ? repeated : { status: 401 };
    });
    await saveToken(valid('old'), valid('refresh'));
    const client = apiRequestSecure('https://api');
    const calls = Promise.allSettled([client.get('/a'), client.post('/b', { b: 1 })]);
    await jest.advanceTimersByTimeAsync(1000);

    const failures = (await calls).map(call => call.status === 'rejected' && call.reason);
    expect(failures.map(failure => failure && parseErrorMessage(failure))).toEqual(
      Array(2).fill(message ? expect.stringContaining(message) : false),
    );
    expect(requests.filter(isRefresh)).toHaveLength(1);
    expect(onSessionExpired).toHaveBeenCalledTimes(isOver ? 1 : 0);
    const isRenewed = refreshed.data === pair;
    expect(tokens.accessToken).toBe(isOver ? '' : isRenewed ? next : valid('old'));
    const bodies = requests.filter(({ url }) => url.endsWith('/b')).map(({ body }) => body);
    expect(bodies).toEqual(Array(isRenewed && !isOver ? 2 : 1).fill({ b: 1 }));
  });

  it('repeats nothing for the user who logs in meanwhile', async () => {
    let refresh = (_answer: Answer) => {};
    const requests = replaceNetwork(request =>
      isRefresh(request) ? new Promise(resolve => (refresh = resolve)) : { status: 401 },
    );
    await saveToken(valid('a'), valid('refresh of a'));
    const call = apiRequestSecure('https://api').delete('/alert');
    const failure = expect(call).rejects.toMatchObject({ response: { status: 401 } });
    await jest.advanceTimersByTimeAsync(0);
    await clearToken();
    await saveToken(valid('b'), valid('refresh of b'));
    refresh({ data: pair });
    await failure;
    expect(getBearers(requests)).toEqual([`Bearer ${valid('a')}`]);
    expect(tokens.accessToken).toBe(valid('b'));
    expect(onSessionExpired).not.toHaveBeenCalled();
  });
});

it.each([
  ['half a minute before its end', 29, 900, 1],
  ['not earlier', 31, 900, 0],
  ['once when it lives for less', 20, 20, 1],
  // The device's clock is ahead: every token looks expired.
  ['once when new ones seem to be over', -60, -60, 1],
])('renews a token %s', async (_, secondsLeft, lifetime, refreshes) => {
  const inSeconds = (exp: number) => makeToken({ exp: Date.now() / 1000 + exp });
  const requests = replaceNetwork(request =>
    isRefresh(request) ? { data: { jwt: inSeconds(lifetime), refreshToken: valid('r2') } } : {},
  );
  await saveToken(inSeconds(secondsLeft), valid('r1'));
  const client = apiRequestSecure('https://api');
  for (const path of ['/a', '/b', '/c']) await client.get(path);
  expect(requests.filter(isRefresh)).toHaveLength(refreshes);
  expect(new Set(getBearers(requests))).toEqual(new Set([`Bearer ${tokens.accessToken}`]));
});

it('a refresh that ends after the sign-out brings no session back', async () => {
  let refuse = (_answer: Answer) => {};
  const requests = replaceNetwork(request =>
    isRefresh(request) ? new Promise(resolve => (refuse = resolve)) : {},
  );
  await saveToken(expired('a'), valid('refresh of a'));
  const call = apiRequestSecure('https://api').put('/profile', { firstName: 'A' });
  await jest.advanceTimersByTimeAsync(0);
  await clearToken();
  await saveToken(valid('b'), valid('refresh of b'));
  refuse({ data: { jwt: valid('a again'), refreshToken: valid('a again') } });
  await call;

  expect(tokens.accessToken).toBe(valid('b'));
  // The former user's change must not reach the account of the next.
  expect(getBearers(requests)).toEqual([undefined]);
});

it('calls that waited for a refresh through a sign-out report no expired session', async () => {
  let answer = (_answer: Answer) => {};
  replaceNetwork(request =>
    isRefresh(request) ? new Promise(resolve => (answer = resolve)) : { status: 401 },
  );
  await saveToken(expired('a'), valid('refresh of a'));
  const client = apiRequestSecure('https://api');
  const calls = Promise.allSettled([client.get('/a'), client.get('/b')]);
  await jest.advanceTimersByTimeAsync(0);
  await clearToken();
  answer({ data: { jwt: valid('a again'), refreshToken: valid('a again') } });
  await jest.advanceTimersByTimeAsync(1000);
  expect(await calls).toMatchObject(Array(2).fill({ reason: { response: { status: 401 } } }));
  expect(onSessionExpired).not.toHaveBeenCalled();
});

it('a log-in keeps its pair while the deletion of the last one is still running', async () => {
  await saveToken(valid('a'), valid('a'));
  const deleteItem = jest.mocked(SecureStore.deleteItemAsync);
  const deleteNow = deleteItem.getMockImplementation()!;
  const deleteSlowly = async (key: string) => {
    await sleep(50);
    await deleteNow(key);
  };
  deleteItem.mockImplementationOnce(deleteSlowly).mockImplementationOnce(deleteSlowly);
  void clearToken();
  const save = saveToken(valid('b'), valid('refresh of b'));
  await jest.advanceTimersByTimeAsync(500);
  await save;
  await loadTokenData();
  expect(tokens).toEqual({ accessToken: valid('b'), refreshToken: valid('refresh of b') });
});

it('a 401 ends the session, but only the one under which the call was begun', async () => {
  let answer = (_answer: Answer) => {};
  replaceNetwork(() => new Promise(resolve => (answer = resolve)));
  const client = apiRequest('https://api');
  const first = client.get('/a');
  await jest.advanceTimersByTimeAsync(0);
  answer({ status: 401, data: { message: 'jwt expired' } });
  await expect(first).rejects.toMatchObject({ response: { status: 401 } });
  expect(onSessionExpired).toHaveBeenCalledTimes(1);
  expect(onSessionExpired).toHaveBeenCalledWith(
    expect.stringContaining('This session has been closed'),
  );

  const late = client.get('/a');
  await jest.advanceTimersByTimeAsync(0);
  await saveToken(valid('b'), valid('b'));
  answer({ status: 401 });
  await expect(late).rejects.toMatchObject({ response: { status: 401 } });
  expect(onSessionExpired).toHaveBeenCalledTimes(1);
});

it.each<[string, Answer, string]>([
  [
    'hides what a broken server says',
    { status: 503, data: { message: 'x' } },
    'Something went wrong',
  ],
  ['shows the first of several refusals', { status: 400, data: { message: ['a', 'b'] } }, 'a'],
  [
    'shows the first broken constraint',
    { status: 400, data: { message: [{ constraints: { isEmail: 'bad mail' } }] } },
    'bad mail',
  ],
  ['has a text for an empty list', { status: 400, data: { message: [] } }, 'Something went wrong'],
  ['falls back to the status', { status: 404, data: null }, 'Request failed with status code 404'],
  ['takes no proxy for the service', { data: '\n<!doctype html>' }, 'Something went wrong'],
  ['tells of a lost connection', { failure: 'Network Error' }, 'Network Error'],
])('%s', async (_, answer, text) => {
  replaceNetwork(() => answer);
  const failure: unknown = await apiRequest('https://api')
    .get('/a')
    .catch(error => error);
  expect(parseErrorMessage(failure)).toBe(text);
});

it('never shows an empty toast, and reports what the service answered', async () => {
  expect([parseErrorMessage('x'), parseErrorMessage(undefined)]).toEqual(
    Array(2).fill('Unexpected error'),
  );
  replaceNetwork(() => ({ status: 500, data: { statusCode: 500, message: 'x' } }));
  const failure: unknown = await apiRequest('https://api')
    .get('/a')
    .catch(error => error);
  expect(parseErrorInfo(failure)).toEqual({
    baseURL: 'https://api',
    url: '/a',
    statusCode: 500,
    message: 'x',
  });
  expect(parseErrorInfo(new Error('offline'))).toEqual({});
});
