import type { NewsRecord, RecentPublication } from '../../../services/pubHubLists';
import { normalizeNewsListData, normalizeRecentNewsListData } from './normalizers';

const midst = (month: number) => `2020-0${month}-15T12:00:00.000Z`;
const companies = [{ ticker: 'A' }, { ticker: 'B' }];
const linkRaw = expect.stringMatching('/pubhub/press-releases/p/raw$');

it('reads every kind of record, newest first', () => {
  const records: NewsRecord[] = [
    { type: 'news', id: 'n', title: ' N ', sourceName: 'Wire', createdAt: midst(1), companies },
    { type: 'transcript', transcriptKeyDevId: 987, formattedTitle: 'T\n', createdAt: midst(3) },
    { type: 'newsletters', id: 'l', title: 'L', sourceName: 'Post', link: 'x', pubDate: midst(2) },
    { type: 'pressRelease', publicationId: 'p', title: 'P', publicationDate: midst(4), companies },
  ];
  expect(normalizeNewsListData(records)).toEqual([
    { type: 'pressRelease', id: 'p', title: 'P', linkRaw, tags: ['A', 'B'], date: midst(4) },
    { type: 'transcript', id: '987', title: 'T', date: midst(3) },
    { type: 'newsletters', id: 'l', title: 'L', source: 'Post', link: 'x', date: midst(2) },
    { type: 'news', id: 'n', title: 'N', source: 'Wire', tags: ['A', 'B'], date: midst(1) },
  ]);
});

it('reads recent publications, also those that lack something', () => {
  const [title, publicationDate] = ['T', midst(1)];
  const records = [
    { publicationType: 'mtn', publicationId: 'old', title, publicationDate: '2019, some day' },
    { publicationType: 'transcripts', publicationId: 'none', title, companies: null, meta: null },
    { publicationType: 'rss', publicationId: 'r', title, publicationDate, meta: { source: 'S' } },
    { publicationType: 'pressRelease', publicationId: 'p', title, publicationDate, companies },
  ] as RecentPublication[];
  expect(normalizeRecentNewsListData(records)).toEqual([
    { type: 'rssNews', id: 'r', title, source: 'S', date: midst(1) },
    { type: 'pressRelease', id: 'p', title, linkRaw, tags: ['A', 'B'], date: midst(1) },
    { type: 'news', id: 'old', title, date: '2019, some day' },
    { type: 'transcript', id: 'none', title },
  ]);
});
