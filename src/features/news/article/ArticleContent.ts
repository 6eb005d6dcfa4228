import type { NewsType } from '../../../core/model/appTypes';
import type { ULX } from '../../../core/model/types';

export interface ArticleParagraph {
  /** In a transcript, the speaker. */
  title?: string;
  /** A speaker's turn comes in blocks. */
  text: string | string[];
}

/** One publication, of whatever kind, as the article screen shows it. */
export interface ArticleContent {
  type: NewsType;
  /** A notification knows no title of its press release. */
  title?: string;
  date?: string | number;
  source?: string;
  paragraphs?: ArticleParagraph[];
  tags?: {
    tickers: { id: ULX; label: string }[];
    topics: { id: string; label: string }[];
  };
  /** The outside address of an RSS item. */
  link?: string;
  /** The page of a press release. */
  linkRaw?: string;
}
