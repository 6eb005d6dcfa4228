import type { NewsType } from '../../../core/model/appTypes';
import { startHub } from '../testing/testHub';
import { fetchMultipleNewsListByType, fetchNewsListByType } from './newsRequests';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const page = { sort: ['x'], limit: 5 };
const ULXs = ['eq-a'];
const companies = [{ type: 'ULX', value: 'eq-a' }];

it.each<[NewsType, number | string, string, object | undefined, object | undefined]>([
  ['news', 0, '/news', undefined, { ...page, skip: 0, companies }],
  ['rssNews', 5, '/rss', { ...page, skip: 5, ULXs }, undefined],
  ['trendingNews', 0, '/trending', { ...page, skip: 0 }, undefined],
  ['transcript', 5, '/transcript/list/eq-a', { ...page, skip: 5 }, undefined],
  ['newsletters', 'c1', '/feedly/newsletters', page, undefined],
  ['pressRelease', 'c1', '/press-releases', { limit: 5, next: 'c1' }, { sort: ['x'], ULXs }],
  ['pressRelease', 5, '/press-releases', { limit: 5 }, { sort: ['x'], ULXs }],
])('asks for %s at the position %j', async (type, position, ...request) => {
  const { getRequests } = startHub();
  void fetchNewsListByType({ type, ULX: 'eq-a', params: { sort: ['x'], limit: 99 } }, 5, position);
  expect(await getRequests()).toEqual([request]);
});

it('leaves a failed source out, and fails when all do', async () => {
  const { answer } = startHub();
  const load = () =>
    fetchMultipleNewsListByType([{ type: 'rssNews' }, { type: 'newsletters' }], 5, 0);
  const items = load();
  await answer(1, { failure: 'Network Error' });
  await answer(0, { data: [{ id: 'a' }] });
  expect(await items).toMatchObject([{ id: 'a' }]);

  const refused = expect(load()).rejects.toMatchObject({ response: { status: 500 } });
  await answer(2, { status: 500 });
  await answer(3, { failure: 'Network Error' });
  await refused;
});
