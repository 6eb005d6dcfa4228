import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import type { NewsGroup, NewsSubGroup } from '../../../core/model/news/newsGroups';
import { useFetchNews } from '../feeds/useFetchNews';
import { getItemsPerPage, NEWS_GROUPS } from '../newsCatalogue';
import { NewsFeedList } from './NewsFeedList';

interface NewsTabProps {
  newsGroup: NewsGroup;
  newsSubGroup: NewsSubGroup;
  withInfiniteScroll?: boolean;
}

/** One feed of the news screen, for as long as it lives: another feed needs another tab. */
export const NewsTab = memo(({ newsGroup, newsSubGroup, withInfiniteScroll }: NewsTabProps) => {
  const { t } = useTranslation();
  const source = NEWS_GROUPS[newsGroup][newsSubGroup];
  const feed = useFetchNews(source ? [source] : [], getItemsPerPage(newsSubGroup));
  return (
    <NewsFeedList
      emptyTitle={t('news:no_news_title')}
      feed={feed}
      withInfiniteScroll={withInfiniteScroll}
    />
  );
});
NewsTab.displayName = 'NewsTab';
