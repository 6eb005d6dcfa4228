import type { AxiosInstance } from 'axios';
import { hasRecordList, isRecordList } from '../core/checks';
import { NewsType, type PublicationType } from '../core/model/appTypes';
import type { ULX } from '../core/model/types';
import { getServiceUrl, Service } from './environment';
import { fixNewsLink } from './fixNewsLink';
import { apiRequestSecure } from './http';
import type {
  CursorPage,
  OutletRecord,
  PressReleaseRecord,
  RecentPublication,
  StoryRecord,
  TranscriptRecord,
} from './pubHubLists';
import { withId } from './withId';

/** One publication as the content hub sends it. */
export type PubHubItem = Record<string, unknown>;
type Parameters = Record<string, unknown>;

export interface RecentNewsRequest {
  publicationTypes: PublicationType[];
  limit?: number;
  /** The cursor of a following page. */
  next?: string;
  ULXs?: ULX[];
  mtnTopics?: unknown;
  filingsSources?: unknown;
  rssSources?: unknown;
  transcriptsSources?: unknown;
}

interface NewsDocument {
  title: string;
  createdAt: string;
  source?: string;
  paragraphs: string[];
  companies: { ULX: ULX; ticker: string }[];
  topics: { id: string; name: string }[];
}

interface RssDocument {
  title: string;
  pubDate: string;
  link: string;
}

export interface TranscriptDocument {
  header: { formattedTitle: string; eventDateTime: string };
  /** The speakers' turns, in order. */
  components: { speakerName?: string; text: string }[];
}

const addNewsType = <T extends object, Type extends NewsType>(items: T[], type: Type) =>
  items.map(item => ({ ...item, type }));

/** These ids hold slashes, and go into paths later on. */
const cleanFeedlyIds = (items: OutletRecord[]) =>
  items.map(item => ({ ...item, id: encodeURIComponent(String(item.id)) }));

const cleanRSSLinks = (items: OutletRecord[]) =>
  items.map(item => ({
    ...item,
    link: typeof item.link === 'string' ? fixNewsLink(item.link) : item.link,
  }));

const withoutRepeats = <T>(items: T[], key: keyof T) => {
  const seen = new Set<unknown>();
  return items.filter(item => !seen.has(item[key]) && seen.add(item[key]));
};

/** News, transcripts and press releases. */
export class PubHubService {
  static secureRequest: AxiosInstance;

  static ENDPOINTS = {
    news: '/news',
    trending: '/trending',
    rss: '/rss',
    newsletters: '/feedly/newsletters',
    transcripts: '/transcript/list',
    transcript: '/v2/transcript',
    pressReleases: '/press-releases',
    pressReleaseRaw: '/press-releases/:id/raw',
    recent: '/v2/recent',
  } as const;

  static init() {
    PubHubService.secureRequest = apiRequestSecure(getServiceUrl(Service.PUB_HUB));
  }

  static async fetchNewsList(filter: Parameters) {
    const { data } = await PubHubService.secureRequest.post<{ hits: StoryRecord[] }>(
      PubHubService.ENDPOINTS.news,
      filter,
      { expects: hasRecordList('hits') },
    );
    return addNewsType(data.hits, NewsType.news);
  }

  static fetchNews(id: string) {
    return PubHubService.fetchItem<NewsDocument>(PubHubService.ENDPOINTS.news, id);
  }

  static async fetchTrendingNewsList(params: Parameters) {
    const items = await PubHubService.fetchList(PubHubService.ENDPOINTS.trending, params);
    return addNewsType(cleanFeedlyIds(items), NewsType.trendingNews);
  }

  static async fetchRssNewsList(params: Parameters) {
    const items = await PubHubService.fetchList(PubHubService.ENDPOINTS.rss, params);
    return addNewsType(cleanRSSLinks(items), NewsType.rssNews);
  }

  static fetchRssNews(id: string) {
    return PubHubService.fetchItem<RssDocument>(PubHubService.ENDPOINTS.rss, id);
  }

  static async fetchNewsletterList(params: Parameters) {
    const items = await PubHubService.fetchList(PubHubService.ENDPOINTS.newsletters, params);
    return addNewsType(cleanFeedlyIds(items), NewsType.newsletters);
  }

  static async fetchTranscriptsList({ ulx, ...params }: Parameters & { ulx?: ULX }) {
    const path = PubHubService.ENDPOINTS.transcripts + (ulx ? `/${ulx}` : '');
    const items = await PubHubService.fetchList<TranscriptRecord>(path, params);
    return addNewsType(withoutRepeats(items, 'transcriptKeyDevId'), NewsType.transcript);
  }

  static fetchTranscript(id: string) {
    return PubHubService.fetchItem<TranscriptDocument>(PubHubService.ENDPOINTS.transcript, id);
  }

  static async fetchPressReleaseList({
    limit,
    next,
    ...filter
  }: Parameters & { limit?: number; next?: string }) {
    const { data } = await PubHubService.secureRequest.post<CursorPage<PressReleaseRecord>>(
      PubHubService.ENDPOINTS.pressReleases,
      filter,
      { params: { limit, next }, expects: hasRecordList('results') },
    );
    return { ...data, results: addNewsType(data.results, NewsType.pressRelease) };
  }

  static fetchPressRelease(id: string) {
    return PubHubService.fetchItem(PubHubService.ENDPOINTS.pressReleases, id);
  }

  /** Publications of several kinds, in one list by date. */
  static async fetchRecentNews({ publicationTypes, limit, next, ...request }: RecentNewsRequest) {
    const { ULXs, mtnTopics, filingsSources, rssSources, transcriptsSources } = request;
    const { data } = await PubHubService.secureRequest.post<CursorPage<RecentPublication>>(
      PubHubService.ENDPOINTS.recent,
      { ULXs, mtnTopics, filingsSources, rssSources, transcriptsSources },
      {
        params: { publicationTypes: publicationTypes.join(','), limit, next },
        expects: hasRecordList('results'),
      },
    );
    return data;
  }

  /** Reads the environment anew each time: the page loads it without this client. */
  static buildPressReleaseLink(id: string) {
    return getServiceUrl(Service.PUB_HUB) + withId(PubHubService.ENDPOINTS.pressReleaseRaw, id);
  }

  private static async fetchList<T = OutletRecord>(path: string, params: Parameters) {
    return (await PubHubService.secureRequest.get<T[]>(path, { params, expects: isRecordList }))
      .data;
  }

  private static fetchItem<Document = PubHubItem>(path: string, id: string) {
    return PubHubService.secureRequest.get<Document>(withId(`${path}/:id`, id));
  }
}
