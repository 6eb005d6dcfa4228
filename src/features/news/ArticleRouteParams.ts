import type { NewsItem } from './NewsItem';

export interface ArticleRouteParams {
  /** A list hands over its whole item, a notification nothing but `id` and `type`. */
  newsItem: Pick<NewsItem, 'id' | 'type'> & Partial<NewsItem>;
  /** The notification that led here. */
  notificationId?: string;
}
