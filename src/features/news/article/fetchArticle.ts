/*
 * Turns a news item into the one content shape that the article screen shows, whatever its kind.
 * Stories, transcripts and RSS items need a request, while a press release only needs an address.
 * The fields that are filled in decide what happens next: `paragraphs` are shown as text, `link`
 * makes the screen leave, and `linkRaw` shows a web page.
 */
import { NewsType } from '../../../core/model/appTypes';
import { PubHubService } from '../../../services';
import { fixNewsLink } from '../../../services/fixNewsLink';
import type { ArticleRouteParams } from '../ArticleRouteParams';
import type { ArticleContent } from './ArticleContent';
import { splitTranscriptTextIntoSubParagraphs } from './splitTranscriptTextIntoSubParagraphs';

/** Fails with the request's error, or with a plain text for a kind that has no article. */
export const fetchArticle = async ({
  id,
  type,
  title,
  date,
}: ArticleRouteParams['newsItem']): Promise<ArticleContent> => {
  switch (type) {
    // Paragraphs get no title, so `Body` joins them into one text. A missing field throws here,
    // which rejects the promise just like a failed request.
    case NewsType.news: {
      const { data } = await PubHubService.fetchNews(id);
      return {
        type,
        title: data.title.trim(),
        date: data.createdAt,
        source: data.source,
        paragraphs: data.paragraphs.map(text => ({ text })),
        tags: {
          tickers: data.companies.map(({ ULX, ticker }) => ({ id: ULX, label: ticker })),
          topics: data.topics.map(topic => ({ id: topic.id, label: topic.name })),
        },
      };
    }
    // Each turn keeps its speaker as the title and is cut into blocks of up to five sentences.
    case NewsType.transcript: {
      const { header, components } = (await PubHubService.fetchTranscript(id)).data;
      return {
        type,
        title: header.formattedTitle.trim(),
        date: header.eventDateTime,
        paragraphs: components.map(({ speakerName, text }) => ({
          title: speakerName,
          text: splitTranscriptTextIntoSubParagraphs(text),
        })),
      };
    }
    case NewsType.rssNews: {
      const { data } = await PubHubService.fetchRssNews(id);
      return { type, title: data.title.trim(), date: data.pubDate, link: fixNewsLink(data.link) };
    }
    // Title and date come from the caller and may be missing, since nothing is fetched here.
    case NewsType.pressRelease:
      return { type, title: title?.trim(), date, linkRaw: PubHubService.buildPressReleaseLink(id) };
    default:
      return Promise.reject('Unhandled source type');
  }
};
