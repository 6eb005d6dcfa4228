import { weakMapMemoize } from 'reselect';
import { NewsType } from '../../../core/model/appTypes';
import type {
  ListedCompany,
  NewsRecord,
  PressReleaseRecord,
  RecentPublication,
} from '../../../services/pubHubLists';
import { PubHubService } from '../../../services/PubHubService';
import type { NewsItem } from '../NewsItem';
import { NEWS_TYPE_OF } from './publicationTypes';

const trim = (title?: string) => title?.trim() ?? '';

const getTickers = (companies?: ListedCompany[]) =>
  companies?.map(({ ticker }) => ticker).filter(Boolean);

const fromPublication = (record: PressReleaseRecord, type: NewsType): NewsItem => ({
  id: record.publicationId,
  title: trim(record.title),
  date: record.publicationDate,
  ...(type === NewsType.pressRelease && {
    linkRaw: PubHubService.buildPressReleaseLink(record.publicationId),
  }),
  tags: getTickers(record.companies),
  type,
});

const fromRecord = (record: NewsRecord): NewsItem => {
  switch (record.type) {
    case NewsType.news:
      return {
        id: record.id,
        title: trim(record.title),
        date: record.createdAt,
        source: record.sourceName,
        tags: getTickers(record.companies),
        type: record.type,
      };
    case NewsType.transcript:
      return {
        id: String(record.transcriptKeyDevId),
        title: trim(record.formattedTitle),
        date: record.createdAt,
        type: record.type,
      };
    case NewsType.pressRelease:
      return fromPublication(record, record.type);
    default:
      return {
        id: record.id,
        title: trim(record.title),
        date: record.pubDate,
        source: record.sourceName,
        link: record.link,
        type: record.type,
      };
  }
};

/** A missing date compares to nothing and would upset the order of the others, so it goes last. */
const newestFirst = (a: NewsItem, b: NewsItem) => {
  const [first, second] = [a.date ?? '', b.date ?? ''];
  return Number(first < second) - Number(first > second);
};

/**
 * A feed comes through here whole with each new page. A record keeps its item, so that only the new
 * rows are drawn.
 */
const createNormalizer = <T extends object>(toItem: (record: T) => NewsItem) => {
  const getItem = weakMapMemoize(toItem);
  // Not `map(getItem)`: by its further arguments each call would be a new one.
  return (records: readonly T[]) => records.map(record => getItem(record)).sort(newestFirst);
};

export const normalizeNewsListData = createNormalizer(fromRecord);

export const normalizeRecentNewsListData = createNormalizer((record: RecentPublication) => ({
  ...fromPublication(record, NEWS_TYPE_OF[record.publicationType]),
  source: record.meta?.source,
}));
