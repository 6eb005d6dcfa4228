import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { NewsType } from '../../../core/model/appTypes';
import type { ULX } from '../../../core/model/types';
import { useFetchNews } from '../../news/feeds/useFetchNews';
import { NewsFeedList } from '../../news/lists/NewsFeedList';

interface SecurityNewsTabProps {
  ULX: ULX;
  newsTypes: readonly NewsType[];
}

/** The publications of these kinds about one security. */
export const SecurityNewsTab = memo(({ ULX, newsTypes }: SecurityNewsTabProps) => {
  const { t } = useTranslation();
  const feed = useFetchNews(newsTypes.map(type => ({ type, ULX })));
  return (
    <NewsFeedList
      emptyTitle={t('news:no_data_title')}
      feed={feed}
      // Transcripts come as one page.
      withInfiniteScroll={newsTypes.some(type => type !== NewsType.transcript)}
      withPullToRefresh
    />
  );
});
SecurityNewsTab.displayName = 'SecurityNewsTab';
