import { act, renderHook } from '@testing-library/react-native';
import type { NewsType } from '../../../core/model/appTypes';
import { FocusedScreen as wrapper } from '../../../core/navigation/testing/FocusedScreen';
import { NEWS_GROUPS } from '../newsCatalogue';
import type { NewsSource } from '../NewsSource';
import { pageOf, settle, startHub } from '../testing/testHub';
import { useFetchNews } from './useFetchNews';
import { useFetchRecentNews } from './useFetchRecentNews';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const start = (sources: NewsSource[], limit?: number) => {
  const hub = startHub();
  const { result: feed, rerender } = renderHook(() => useFetchNews([...sources], limit), {
    wrapper,
  });
  const reachEnd = () => act(() => feed.current.fetchNextPage());
  const getIds = () => feed.current.results.map(({ id }) => id);
  return { ...hub, feed, rerender, reachEnd, getIds };
};

const ofSecurity = (...types: NewsType[]) => types.map(type => ({ type, ULX: 'eq-a' }));
const transcripts = (...ids: number[]) => ({
  data: ids.map(id => ({ transcriptKeyDevId: id, formattedTitle: 'Call', createdAt: 1000 })),
});

it('pages "Latest" by cursor, each page once', async () => {
  const { getRequests, answer, reachEnd, rerender, getIds } = start([NEWS_GROUPS.TOP_NEWS.latest!]);
  rerender({});
  const [[path, query, body], ...others] = await getRequests();
  expect([path, query, others]).toEqual(['/v2/recent', { publicationTypes: 'mtn', limit: 40 }, []]);
  expect(body).toEqual({ mtnTopics: { included: expect.any(Array) } });
  const { included } = (body as { mtnTopics: { included: string[] } }).mtnTopics;
  expect([included.length, included[1], included[7]]).toEqual([17, 'EQUI.MN', 'EQUI.MN']);

  await answer(0, pageOf(['a', 'b'], 'c1'));
  reachEnd();
  reachEnd();
  await answer(1, pageOf(['c'], ''));
  reachEnd();
  expect((await getRequests()).slice(1)).toEqual([
    [path, { ...(query as object), next: 'c1' }, body],
  ]);
  expect(getIds()).toEqual(['a', 'b', 'c']);
});

it.each<[NewsType[], string, object, object | undefined]>([
  [
    ['news', 'rssNews'],
    '/v2/recent',
    { publicationTypes: 'mtn,rss', limit: 40 },
    { ULXs: ['eq-a'] },
  ],
  [['transcript'], '/transcript/list/eq-a', { limit: 40, skip: 0 }, undefined],
  [['pressRelease'], '/press-releases', { limit: 40 }, { ULXs: ['eq-a'] }],
])('asks for the %j of a security in one request', async (types, ...request) => {
  const { feed, getRequests } = start(ofSecurity(...types));
  expect(await getRequests()).toEqual([request]);
  // The two idle loaders have given up by now.
  expect(feed.current).toMatchObject({ isLoading: true, error: null });
});

it.each([
  ['news', pageOf(['1'], 'c1')],
  ['pressRelease', pageOf(['1'], 'c1')],
  ['transcript', transcripts(1)],
] as const)('%s: a page that fails comes by itself, whichever it is', async (type, page) => {
  const { feed, answer, reachEnd, getIds } = start(ofSecurity(type));
  const waitForNextTry = () => act(() => jest.advanceTimersByTimeAsync(4000));
  await answer(0, { failure: 'Network Error' });
  expect(feed.current).toMatchObject({ isLoading: false, error: { message: 'Network Error' } });
  await waitForNextTry();
  expect(feed.current.isLoading).toBe(false);
  await answer(1, page);
  expect(feed.current.error).toBeNull();

  reachEnd();
  await answer(2, { status: 500 });
  expect([getIds(), feed.current.isLoading]).toEqual([['1'], false]);
  await waitForNextTry();
  await answer(3, page);
  expect(getIds()).toEqual(['1', '1']);
});

it('pages by number up to the first empty page, and gets by with one source of two', async () => {
  const sources: NewsSource[] = [{ type: 'newsletters' }, ...ofSecurity('transcript')];
  const { feed, answer, reachEnd, getRequests, getIds } = start(sources, 25);
  for (const [page, data] of [transcripts(1), transcripts(2), transcripts()].entries()) {
    await answer(2 * page, { status: 500 });
    await answer(2 * page + 1, data);
    reachEnd();
    expect(feed.current).toMatchObject({ isLoading: false, error: null });
  }
  expect((await getRequests()).map(([, query]) => query)).toEqual(
    [0, 0, 25, 25, 50, 50].map(skip => ({ limit: 25, skip })),
  );
  expect(getIds()).toEqual(['1', '2']);
});

it('drops what answers after a refresh, and goes on loading', async () => {
  const { feed, answer, reachEnd, getIds } = start(ofSecurity('news'));
  await answer(0, pageOf(['a'], 'c1'));
  reachEnd();
  await settle();
  act(() => feed.current.refresh());
  await answer(1, pageOf(['late'], 'c2'));
  expect([getIds(), feed.current.isLoading]).toEqual([[], true]);
  await answer(2, pageOf(['b']));
  expect([getIds(), feed.current.isLoading]).toEqual([['b'], false]);
});

it('refuses sources that cannot be paged together', async () => {
  const two = start(ofSecurity('pressRelease', 'pressRelease'));
  expect(await two.getRequests()).toEqual([]);
  expect(two.feed.current).toMatchObject({ results: [], isLoading: false });

  const three = start(ofSecurity('news', 'pressRelease', 'transcript'));
  await settle();
  expect(three.feed.current).toMatchObject({
    isLoading: false,
    error: 'Cannot merge news types pagination',
  });
});

it.each<[NewsType[], object, string | null, unknown[]]>([
  [[], { ULXs: ['eq-a'] }, 'No types provided', []],
  [['news'], {}, 'No params provided', []],
  [
    ['trendingNews', 'news'],
    { ULXs: [] },
    null,
    [['/v2/recent', { publicationTypes: 'mtn', limit: 100 }, { ULXs: [] }]],
  ],
])('recent publications of %j with the filter %j', async (types, filter, error, requests) => {
  const { getRequests } = startHub();
  const { result } = renderHook(() => useFetchRecentNews(types, filter), { wrapper });
  expect(await getRequests()).toEqual(requests);
  expect(result.current.error).toBe(error);
});
