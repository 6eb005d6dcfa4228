import { NewsType } from '../../../core/model/appTypes';
import type { CursorPage, NewsRecord } from '../../../services/pubHubLists';
import { PubHubService } from '../../../services/PubHubService';
import type { NewsSource } from '../NewsSource';
import { promiseAllSettled } from './promiseAllSettled';

type NewsPage = NewsRecord[] | CursorPage<NewsRecord> | undefined;

/**
 * One page of one source. Press releases take a cursor for the position and come as a cursor page;
 * all others take the number of items to skip and come as a list.
 */
export const fetchNewsListByType = async (
  { type, ULX, params }: NewsSource,
  limit: number,
  position?: number | string,
): Promise<NewsPage> => {
  const request = { ...params, limit };
  const numbered = { ...request, ...(typeof position === 'number' && { skip: position }) };
  switch (type) {
    case NewsType.news:
      return PubHubService.fetchNewsList({
        ...numbered,
        ...(ULX && { companies: [{ type: 'ULX', value: ULX }] }),
      });
    case NewsType.rssNews:
      return PubHubService.fetchRssNewsList({ ...numbered, ...(ULX && { ULXs: [ULX] }) });
    case NewsType.trendingNews:
      return PubHubService.fetchTrendingNewsList(numbered);
    case NewsType.transcript:
      return PubHubService.fetchTranscriptsList({ ...numbered, ...(ULX && { ulx: ULX }) });
    case NewsType.newsletters:
      return PubHubService.fetchNewsletterList(numbered);
    case NewsType.pressRelease:
      return PubHubService.fetchPressReleaseList({
        ...request,
        ...(ULX && { ULXs: [ULX] }),
        ...(typeof position === 'string' && { next: position }),
      });
    default:
      return undefined;
  }
};

export const toCursorPage = (page: NewsPage = []): CursorPage<NewsRecord> =>
  Array.isArray(page) ? { results: page } : page;

/**
 * The same page of several sources, one after the other. A source that fails adds nothing, but when
 * all do, the page fails too: an empty one would end the feed.
 */
export const fetchMultipleNewsListByType = async (
  sources: readonly NewsSource[],
  limit: number,
  skip: number,
) => {
  const outcomes = await promiseAllSettled(
    sources.map(source => fetchNewsListByType(source, limit, skip)),
  );
  const failures = outcomes.filter(outcome => outcome.status === 'rejected');
  if (failures.length > 0 && failures.length === outcomes.length) throw failures[0].reason;
  return outcomes.flatMap(outcome =>
    outcome.status === 'fulfilled' ? toCursorPage(outcome.value).results : [],
  );
};
