import type { NewsType, PublicationType } from '../core/model/appTypes';

/* The records of the content hub's lists. Their dates are ISO texts or epoch milliseconds. */

export interface CursorPage<T> {
  results: T[];
  /** `next` is absent or empty on the last page. */
  pagination?: { next?: string };
}

export interface ListedCompany {
  ticker: string;
}

export interface StoryRecord {
  id: string;
  title: string;
  sourceName?: string;
  createdAt: string | number;
  companies?: ListedCompany[];
}

/** An item of another outlet: trending, from an RSS feed, or a newsletter. */
export interface OutletRecord {
  id: string;
  title: string;
  sourceName?: string;
  link?: string;
  pubDate: string | number;
}

export interface TranscriptRecord {
  transcriptKeyDevId: number;
  formattedTitle: string;
  createdAt: string | number;
}

export interface PressReleaseRecord {
  publicationId: string;
  title: string;
  publicationDate: string | number;
  companies?: ListedCompany[];
}

export interface RecentPublication extends PressReleaseRecord {
  publicationType: PublicationType;
  meta?: { source?: string };
}

type Stamped<Fields, Name extends keyof typeof NewsType> = Fields & {
  type: (typeof NewsType)[Name];
};

/** A record of a list of one kind, with the `type` that the client gives it. */
export type NewsRecord =
  | Stamped<StoryRecord, 'news'>
  | Stamped<OutletRecord, 'trendingNews' | 'rssNews' | 'newsletters'>
  | Stamped<TranscriptRecord, 'transcript'>
  | Stamped<PressReleaseRecord, 'pressRelease'>;
