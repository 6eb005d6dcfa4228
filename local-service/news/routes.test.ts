/*
 * Checks the hub's routes over real HTTP, from a service started on a free port, and compares what
 * lists, articles and pages tell about the same publication. The address, the token and the
 * service's clock are shared by the tests: the setup fills in the first two, and the clock is put
 * back before each test because several of them move it. Requests go through `call`, and the small
 * helpers on top of it add the hub's path, a filter or the absence of a token. Expected prices and
 * titles are literals, so they hold for the clock set here.
 */
import { DAY, HOUR, newYork } from '../market/calendar';
import { createService } from '../server';

const demo = { email: 'demo@ulmara.example', password: 'demo1234' };
const app = createService({ demo, seed: 1, allowedVersions: [], testControls: true });
/**
 * Written out again because routes.ts does not export its base, so a path changed there fails
 * here.
 */
const HUB = '/api/v1/pubhub';
/** Tuesday, 10 March 2026, 20:30 in New York. */
const EVENING = 1773189000000;
/**
 * EQUI.MN stands twice, so the lists made with this filter also show that a repeated topic does
 * not repeat a story.
 */
const LATEST = { mtnTopics: { included: ['EQUI.MN', 'GMEU.MN', 'AHMS.MN', 'TOPN.MN', 'EQUI.MN'] } };
const USFL = { ULXs: ['eq-usfull'] };
let address: string;
let token = '';

/**
 * The payload decides the method: without one this is a GET with no body. The default bearer is
 * read at each call, so calls after the login carry its token, and an explicit '' asks without
 * one.
 */
const call = async (path: string, payload?: object, bearer = token) => {
  const response = await fetch(address + path, {
    method: payload ? 'POST' : 'GET',
    body: JSON.stringify(payload),
    headers: { 'content-type': 'application/json', authorization: `Bearer ${bearer}` },
  });
  // A response body can be read once, so it is kept as text and parsed on demand; HTML pages would
  // fail as JSON.
  const body = await response.text();
  return { statusCode: response.status, body, json: () => JSON.parse(body) };
};
const get = async (path: string) => (await call(HUB + path)).json();
const recent = async (types: string, filter: object, query = 'limit=40') =>
  (await call(`${HUB}/v2/recent?publicationTypes=${types}&${query}`, filter)).json();
const idsOf = ({ results }: any): string[] => results.map((record: any) => record.publicationId);
const setClock = (now: number) => call('/test/clock', { now });
const pageAt = (link: string) =>
  call(link.replace(new RegExp(`^${address}`, 'i'), ''), undefined, '');

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so the address is known only now and has to be set
  // before the first call.
  address = await app.listen({ port: 0, host: '127.0.0.1' });
  await call('/test/reset', { now: EVENING });
  await call('/test/tokens', { access: 1e9 });
  token = (await call('/authentication/login', demo)).json().jwt;
});
beforeEach(() => setClock(EVENING));
afterAll(() => app.close());

it('reports the close as the markets tab shows it, whatever quote a test has set', async () => {
  const none = [null, null, null];
  const set = [
    'id-5rg2y9',
    EVENING,
    null,
    null,
    null,
    null,
    ...none,
    7,
    1,
    EVENING,
    ...none,
    null,
    'post',
  ];
  await call('/test/quotes', [set]);
  const [record] = (await recent('mtn', { mtnTopics: { included: ['AHMS.MN'] } })).results;
  expect(record).toMatchObject({ publicationType: 'mtn', meta: { source: 'Tessaly Newswire' } });
  // 20:xx in UTC is 16:xx in New York on this day, the hour after the close, though the clock
  // stands at 20:30 there.
  expect(record.publicationDate).toMatch(/^2026-03-10T20:\d\d:\d\d\.\d{3}Z$/);
  expect(idsOf(await recent('mtn', LATEST))).toContain(record.publicationId);

  const story = await get(`/news/${record.publicationId}`);
  expect(story).toMatchObject({ title: record.title, createdAt: record.publicationDate });
  expect(story.paragraphs[0]).toContain('The S&P 500 finished at 6,521.59, up 1.65%.');
  expect(story.companies[0]).toEqual({ ULX: 'id-5rg2y9', ticker: 'SPX' });
  expect(story.topics).toContainEqual({ id: 'TOPN.MN', name: 'Top News' });

  const keys = { ids: [{ type: 'ULX', id: 'id-5rg2y9' }], keys: [{ key: 'p_l' }] };
  // Proves that the quote of 7 took effect; without this, a story that still gives 6,521.59 would
  // show nothing.
  expect((await call('/api/v3/data/keys', keys)).json().ULX['id-5rg2y9'].p_l.value).toBe(7);
});

it("gives a quarter's results in call, release and story as the keys do", async () => {
  const calls = await get('/transcript/list/eq-usfull?limit=40&skip=0');
  expect(calls[0]).toEqual({
    transcriptKeyDevId: expect.any(Number),
    formattedTitle: 'Valdale Silicon Inc, Q4 2025 Earnings Call, Feb 09, 2026',
    createdAt: '2026-02-09T15:00:00.000Z',
  });
  // The route lists the newest call twice, so the nine entries are eight calls and one repeat.
  expect(calls[1]).toEqual(calls[0]);
  expect(calls).toHaveLength(9);
  // Skipping counts the repeat as well: 7 of 9 leaves two. Asking by eq-second has to give the
  // same calls as eq-usfull.
  expect(await get('/transcript/list/eq-second?limit=2&skip=7')).toEqual(calls.slice(7));
  const [record] = (await recent('transcripts', USFL)).results;
  // The same id is a number in the transcript list and a string in the hub's records. The meta is
  // empty because an undefined source drops out of the JSON.
  expect([record.publicationId, record.meta]).toEqual([String(calls[0].transcriptKeyDevId), {}]);
  const { header, components } = await get(`/v2/transcript/${record.publicationId}`);
  expect(header).toEqual({ formattedTitle: record.title, eventDateTime: calls[0].createdAt });
  expect(components.length).toBeGreaterThanOrEqual(12);

  const ofTheDay = ({ results }: any, hour: string) =>
    results.find((entry: any) => entry.publicationDate.startsWith(`2026-02-09T${hour}`));
  const releases = (await call(`${HUB}/press-releases?limit=40`, USFL)).json();
  const page = await pageAt(
    `${HUB}/press-releases/${ofTheDay(releases, '12:00').publicationId}/raw`,
  );
  const earnings = await recent('mtn', USFL, 'limit=200');
  const story = await get(`/news/${ofTheDay(earnings, '12').publicationId}`);
  for (const text of [JSON.stringify(components), page.body, story.paragraphs.join()]) {
    expect(text).toContain('$93.15 billion');
    expect(text).toContain('$1.88 a share');
  }
  // The s flag lets the dots run across lines, so this checks the order of logo, heading, table
  // and closing breaks.
  expect(page.body).toMatch(
    /<a href="[^"]+"><img src="data:[^>]+><\/a>\s*<h1>.*<table>.*<br><br>/s,
  );
  const links = new Set([...page.body.matchAll(/href="([^"]+)"/g)].map(([, link]) => link));
  expect(links.size).toBe(2);
  for (const link of links) expect((await pageAt(link)).body).toContain('Valdale Silicon');
});

it('repeats and hides nothing while the clock runs, and changes no story', async () => {
  await setClock(newYork('2026-03-11', 10.9));
  const whole = await recent('mtn', LATEST, 'limit=80');
  const first = await recent('mtn', LATEST);
  // The clock moves from 10:54 to 12:54 between the two pages. Stories that appear meanwhile must
  // not push the second page along, so 40 and 40 still equal the 80 listed at 10:54.
  await setClock(newYork('2026-03-11', 12.9));
  const second = await recent('mtn', LATEST, `limit=40&next=${first.pagination.next}`);
  expect([...first.results, ...second.results]).toEqual(whole.results);
  expect(new Set(idsOf(whole)).size).toBe(80);

  const later = await recent('mtn', LATEST);
  // The index of the formerly newest story is the number of new ones. Being above 0 rules out both
  // no news and a -1, when the story has left the list.
  const added = idsOf(later).indexOf(idsOf(first)[0]);
  expect(added).toBeGreaterThan(0);
  expect(later.results.slice(added)).toEqual(first.results.slice(0, 40 - added));

  // With the clock turned back, a story from after 10:54 must not be found by its id either.
  await setClock(newYork('2026-03-11', 10.9));
  expect((await call(`${HUB}/news/${idsOf(later)[0]}`)).statusCode).toBe(404);
});

it('pages to the end through releases of one instant', async () => {
  await setClock(newYork('2026-02-09', 7.01));
  const path = `${HUB}/press-releases?limit=`;
  const first = (await call(`${path}3`, {})).json();
  const second = (await call(`${path}3&next=${first.pagination.next}`, {})).json();
  // The page ends between two releases of the same time, so a cursor with the time alone would
  // repeat or lose one.
  expect(second.results[0].publicationDate).toBe(first.results[2].publicationDate);
  expect([...idsOf(first), ...idsOf(second)]).toEqual(idsOf((await call(`${path}6`, {})).json()));

  const { results } = await recent('transcripts', USFL);
  // A limit equal to the number of results fills the page exactly, and there must be no cursor to
  // an empty one.
  expect((await recent('transcripts', USFL, `limit=${results.length}`)).pagination).toEqual({});
});

it('links trending items, newsletters and RSS items to pages that need no token', async () => {
  const trending = await get('/trending?hoursRange=8&limit=40&skip=0&sort[]=-engagementRate');
  expect(trending.length).toBeGreaterThanOrEqual(14);
  expect(Date.parse(trending.at(-1).pubDate)).toBeGreaterThan(EVENING - 8 * HOUR);
  const letters = await get('/feedly/newsletters?limit=25&skip=75');
  expect(Date.parse(letters.at(-1).pubDate)).toBeLessThan(EVENING - 89 * DAY);
  expect(await get('/feedly/newsletters?limit=25&skip=100')).toEqual([]);
  for (const { id, link, sourceName } of [trending[0], letters[0]]) {
    expect(id).toContain('/');
    expect(link).toContain(`${address}/outlets/`);
    expect((await pageAt(link)).body).toContain(sourceName.replace('&', '&amp;'));
  }
  const [record] = (await recent('rss', USFL)).results;
  const item = await get(`/rss/${record.publicationId}`);
  expect(item).toMatchObject({ title: record.title, link: expect.stringMatching(/^HTTP:\/\//) });
  expect((await pageAt(item.link)).body).toContain('(USFL)');
});

it("has a page for each release in the demo account's inbox", async () => {
  const notifications = (await call('/api/v3/alerts-service/me/notifications')).json();
  const releases = notifications.filter(({ data }: any) => data.id);
  expect(releases).toHaveLength(3);
  for (const { data, body } of releases) {
    // Asked for under /prod, the page has to keep that prefix in its own links.
    const page = await pageAt(`/prod${HUB}/press-releases/${data.id}/raw`);
    expect(page.body).toContain(`<h1>${body}</h1>`);
    expect(page.body).toContain(`href="${address}/prod/outlets/`);
  }
});

// An empty list of ULXs must match nothing rather than count as no filter. Each case is wrapped
// once more because it.each spreads the outer array into arguments.
it.each([[[]], [['eq-newipo']], [['eq-zzzzzz']]])('lists nothing for the ULXs %j', async ULXs => {
  expect(await recent('mtn,rss,transcripts,pressRelease', { ULXs })).toEqual({
    results: [],
    pagination: {},
  });
});

// Malformed input gets 400 and a well-formed request for something that is not there gets 404.
// "constructor" is a name that plain objects inherit, and the rss id is asked of the route for mtn
// stories.
it.each([
  [400, '/v2/recent?publicationTypes=mtn&next=nonsense', LATEST],
  [400, '/v2/recent?publicationTypes=constructor', LATEST],
  [400, '/v2/recent?publicationTypes=mtn', { ULXs: 'eq-usfull' }],
  [400, '/trending?limit=-1', undefined],
  [404, '/news/mtn-2026-03-10-9999', undefined],
  [404, '/news/mtn-2026-13-45-1', undefined],
  [404, '/news/mtn-1980-01-02-1', undefined],
  [404, '/news/rss-2026-03-09-1', undefined],
  [404, '/v2/transcript/99999999999999999999', undefined],
  [404, '/press-releases/press-release-4/raw', undefined],
])('answers %i to %s', async (status, path, body) => {
  expect((await call(HUB + path, body)).statusCode).toBe(status);
});

it('answers lists and articles only with a token', async () => {
  for (const path of ['/trending', '/transcript/list/eq-usfull', '/news/mtn-2026-03-09-1']) {
    expect((await call(HUB + path, undefined, '')).statusCode).toBe(401);
  }
  expect((await call(`${HUB}/v2/recent?publicationTypes=mtn`, LATEST, '')).statusCode).toBe(401);
});
