import { View, type ViewStyle } from 'react-native';
import { Spinner } from '../../../design/loaders/Spinner';
import type { NewsFeed } from '../feeds/useFetchNews';
import { NewsEmptyState } from './NewsEmptyState';
import { NewsList } from './NewsList';
import { useOpenNewsItem } from './useOpenNewsItem';

interface NewsFeedListProps {
  feed: NewsFeed;
  /** For a feed that has nothing to show. */
  emptyTitle: string;
  withInfiniteScroll?: boolean;
  withPullToRefresh?: boolean;
}

/** Always there, so that the spinner appears in sight of whoever has reached the end. */
const footer: ViewStyle = { height: 48, justifyContent: 'center' };

/** A feed as every tab shows it: its rows open, and its end asks for the next page. */
export const NewsFeedList = ({
  feed,
  emptyTitle,
  withInfiniteScroll = true,
  withPullToRefresh = false,
}: NewsFeedListProps) => {
  const openItem = useOpenNewsItem();
  return (
    <NewsList
      key={feed.version}
      ListFooterComponent={<View style={footer}>{feed.isLoading && <Spinner />}</View>}
      emptyState={<NewsEmptyState feed={feed} title={emptyTitle} />}
      news={feed.results}
      onEndReached={() => {
        if (withInfiniteScroll && !feed.isLoading) feed.fetchNextPage();
      }}
      onEndReachedThreshold={1}
      onPress={openItem}
      onScroll={feed.onScroll}
      onRefresh={withPullToRefresh ? feed.refresh : undefined}
      // The loader shows a reload, not the pull indicator.
      refreshing={false}
    />
  );
};
