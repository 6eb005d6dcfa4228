import { firstValueFrom, skip } from 'rxjs';
import { CommonDataKey } from '../data/keys/CommonDataKey';
import { setAPIEnvironment } from './environment';
import {
  AlertsService,
  AuthService,
  DataService,
  initServices,
  PubHubService,
  TickerService,
  UDMService,
} from './index';
import { loadLiveRows } from './loadLiveRows';
import type { EstimateDataRequest } from './TickerService';
import { type Answer, replaceNetwork } from './testing/testNetwork';
import type { Watchlist, WatchlistContainerDTO } from './watchlists';

const start = (answer?: Answer) => {
  const requests = replaceNetwork(() => answer ?? {});
  initServices();
  return requests;
};

it('every client follows a change of the environment', async () => {
  setAPIEnvironment('PROD');
  const requests = start({ data: {} });
  await UDMService.resetUserSetting();
  setAPIEnvironment('QA');
  // Its page is loaded without the client, and must not wait for it.
  expect(PubHubService.buildPressReleaseLink('7')).toBe(
    'http://localhost:8080/api/v1/pubhub/press-releases/7/raw',
  );
  initServices();
  await AuthService.getUserProfile();
  await DataService.getConfig('app-version-allowlist');
  await AlertsService.deleteDevice('../a$&b');
  await PubHubService.fetchNews('../a?b');
  expect(requests.map(({ method, url }) => `${method} ${url}`)).toEqual([
    'DELETE http://localhost:8080/prod/api/v3/users/settings',
    'GET http://localhost:8080/users/profile',
    'POST http://localhost:8080/api/v3/data/config/app-version-allowlist',
    'DELETE http://localhost:8080/api/v3/alerts-service/me/devices/..%2Fa%24%26b',
    'GET http://localhost:8080/api/v1/pubhub/news/..%2Fa%3Fb',
  ]);
});

it('an untidy watchlist is put in order, and sent back whole', async () => {
  const group = { key: 'custom', type: 'tickersList', ULXsOrder: ['B', 'B', 'A'] } as const;
  const container = {
    data: {
      id: '1',
      title: 'Tech',
      ownerId: 'u',
      ULXs: ['A', 'B', 'A'],
      tickersListGroups: [{ ...group, sections: [{ key: 's1', title: 'One', ULXs: ['B'] }] }],
      columnGroups: [],
    },
    ownershipType: 'owner',
    restrictionType: 'none',
  };
  const requests = start({ data: container as unknown as WatchlistContainerDTO });
  const watchlist = (await UDMService.getWatchListById('1')) as Watchlist;
  expect(watchlist).toMatchObject({ ULXs: ['A', 'B'], ownershipType: 'owner', ownerId: 'u' });
  const sections = [
    { key: 's1', title: 'One', ULXs: ['B'] },
    { key: 'unclassified', title: 'Unclassified', ULXs: ['A'] },
  ];
  const tidy = { ...group, ULXsOrder: ['B', 'A'], sections };
  expect(watchlist.groups).toEqual([tidy]);

  await UDMService.updateWatchlist(watchlist);
  expect(requests[1]).toMatchObject({
    method: 'PUT',
    url: 'http://localhost:8080/api/v3/users/watchlists/1',
  });
  expect(requests[1].body).toEqual({
    title: 'Tech',
    ULXs: ['A', 'B'],
    tickersListGroups: [{ ...tidy, title: '' }],
    columnGroups: [],
  });
});

it('a default section with a capital becomes the one that is filled', async () => {
  const section = { key: 'Unclassified', title: 'unclassified', ULXs: ['B'] };
  const group = { key: 'custom', type: 'tickersList', sections: [section] };
  start({ data: { data: { id: '1', title: 'x', ULXs: ['A', 'B'], tickersListGroups: [group] } } });
  const watchlist = await UDMService.getWatchListById('1');
  expect(watchlist?.groups[0]).toMatchObject({
    ULXsOrder: [],
    sections: [{ key: 'unclassified', title: 'Unclassified', ULXs: ['B', 'A'] }],
  });
});

it('news lists are stamped with their kind and mended', async () => {
  const get = async <T>(data: unknown, load: () => Promise<T>) => {
    start({ data });
    return load();
  };
  expect(
    await get([{ link: 'http://a|b|http://c' }], () => PubHubService.fetchRssNewsList({})),
  ).toEqual([{ link: 'https://a%7Cb|http://c', type: 'rssNews' }]);
  expect(await get([{ id: 'feed/1' }], () => PubHubService.fetchTrendingNewsList({}))).toEqual([
    { id: 'feed%2F1', type: 'trendingNews' },
  ]);
  const transcripts = [1, 2, 1].map((transcriptKeyDevId, id) => ({ id, transcriptKeyDevId }));
  const list = await get(transcripts, () => PubHubService.fetchTranscriptsList({ ulx: 'A' }));
  expect(list).toMatchObject([{ id: 0 }, { id: 1 }]);
});

it('the first page of recent news goes without a cursor', async () => {
  const requests = start({ data: { results: [], pagination: {} } });
  await PubHubService.fetchRecentNews({ publicationTypes: ['mtn', 'rss'], limit: 20, ULXs: ['A'] });
  expect(JSON.parse(JSON.stringify(requests[0]))).toMatchObject({
    params: { publicationTypes: 'mtn,rss', limit: 20 },
    body: { ULXs: ['A'] },
  });
  expect(requests[0].params?.next).toBeUndefined();
});

it.each<[string, () => Promise<unknown>, string?]>([
  ['devices', AlertsService.getDevices],
  ['alerts', AlertsService.getAlerts],
  ['notifications', AlertsService.getNotifications],
  ['watchlists', UDMService.getWatchlistsStructure],
  ['watchlists of a security', () => UDMService.getWatchListsStructureWithULX('A')],
  ['feedback boards', UDMService.cannyBoards],
  ['search', () => TickerService.search({ searchString: '', page: 1, primaryOnly: false }), 'data'],
  ['news', () => PubHubService.fetchNewsList({}), 'hits'],
  ['trending news', () => PubHubService.fetchTrendingNewsList({})],
  ['RSS items', () => PubHubService.fetchRssNewsList({})],
  ['newsletters', () => PubHubService.fetchNewsletterList({})],
  ['transcripts', () => PubHubService.fetchTranscriptsList({ ulx: 'A' })],
  ['press releases', () => PubHubService.fetchPressReleaseList({}), 'results'],
  ['recent news', () => PubHubService.fetchRecentNews({ publicationTypes: ['mtn'] }), 'results'],
])('%s: anything but a list of records is a failed call', async (...[, load, field]) => {
  const inBody = (list: unknown) => (field ? { [field]: list } : list);
  for (const data of [{}, null, '<html>', inBody({}), inBody([null])]) {
    start({ data });
    await expect(load()).rejects.toThrow('Something went wrong');
  }
  start({ data: inBody([]) });
  await expect(load()).resolves.toBeDefined();
});

it('a feedback form stays a form', async () => {
  const requests = start();
  const form = new FormData();
  form.append('title', 'Idea');
  await UDMService.cannyFeedback(form);
  expect(requests[0].body).toBe(form);
});

it.each([
  ['single keys', () => DataService.getTickerData('A', ['price'])],
  ['estimates', () => TickerService.estimates({} as EstimateDataRequest)],
  ['live rows', () => firstValueFrom(loadLiveRows(['A'], [CommonDataKey.TICKER]).pipe(skip(1)))],
])('%s: a text or a list is a failed call, no records are none', async (_, load) => {
  for (const data of ['<html>', [{}]]) {
    start({ data });
    await expect(load()).rejects.toThrow('Something went wrong');
  }
  for (const data of [{}, null]) {
    start({ data });
    await load();
  }
});

it('a missing record or key gives nothing', async () => {
  start({ data: { ULX: { A: { price: 1 } } } });
  expect([
    await DataService.getTickerKey('A', 'price'),
    await DataService.getTickerKey('A', 'name'),
    await DataService.getTickerKey('B', 'price'),
  ]).toEqual([1, undefined, undefined]);
});
