import type { NewsType } from '../../core/model/appTypes';

/** One entry of a news list. */
export interface NewsItem {
  id: string;
  title: string;
  /** The publisher's name. */
  source?: string;
  /** An outside address, opened in place of the article screen. */
  link?: string;
  /** The page of a press release. */
  linkRaw?: string;
  /** As the content hub gives it: an ISO text or epoch milliseconds. */
  date: string | number;
  /** The tickers of the companies it is about. */
  tags?: string[];
  type: NewsType;
}
