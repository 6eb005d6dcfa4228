import { NewsType, PublicationType } from '../../../core/model/appTypes';

/** Trending items and newsletters are no publications of the hub. */
export const NEWS_TYPE_OF: Readonly<Record<PublicationType, NewsType>> = {
  [PublicationType.mtn]: NewsType.news,
  [PublicationType.rss]: NewsType.rssNews,
  [PublicationType.transcripts]: NewsType.transcript,
  [PublicationType.pressRelease]: NewsType.pressRelease,
};

export const toPublicationTypes = (types: readonly NewsType[]) =>
  types.flatMap(type => Object.values(PublicationType).filter(kind => NEWS_TYPE_OF[kind] === type));
