import { memo, type ReactElement, useCallback, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import {
  FlatList,
  type FlatListProps,
  type ListRenderItem,
  type RefreshControlProps,
  ScrollView,
} from 'react-native';
import { useClock } from '../../../core/dates/useClock';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { ListSeparator } from '../../../design/messages/ListSeparator';
import { PullToRefresh } from '../../../design/refresh/PullToRefresh';
import { keepPlaceProps } from '../../../design/scroll/keepPlaceProps';
import { formatNewsDate } from '../formatNewsDate';
import type { NewsItem } from '../NewsItem';
import { NewsRow } from './NewsRow';

interface NewsListRowProps {
  item: NewsItem;
  onPress: (item: NewsItem) => void;
}

const NewsListRow = memo(({ item, onPress }: NewsListRowProps) => {
  const { t } = useTranslation();
  useClock('day');
  return (
    <NewsRow
      formattedDate={formatNewsDate(item.date)}
      onPress={() => onPress(item)}
      source={item.source || t(`news:types.${item.type}`, { defaultValue: '' })}
      tags={item.tags}
      title={item.title}
    />
  );
});
NewsListRow.displayName = 'NewsListRow';

interface NewsListProps extends Partial<Omit<FlatListProps<NewsItem>, 'data' | 'renderItem'>> {
  news: readonly NewsItem[];
  onPress: (item: NewsItem) => void;
  emptyState?: ReactElement;
}

const fill = { flex: 1 };
const grow = { flexGrow: 1 };

/** An item comes twice when a new one has pushed it on to the next page, and needs two keys then. */
const getKeys = (news: readonly NewsItem[]) => {
  const counts = new Map<string, number>();
  return news.map(({ id, source = '' }) => {
    const key = `${id}|${source}`;
    const count = counts.get(key) ?? 0;
    counts.set(key, count + 1);
    return `${key}|${count}`;
  });
};

/** With `refreshing` and `onRefresh` it can be pulled to refresh, and so can its empty state. */
export const NewsList = ({
  news,
  onPress,
  emptyState,
  refreshing,
  onRefresh,
  ...listProps
}: NewsListProps) => {
  const keys = useMemo(() => getKeys(news), [news]);
  const press = useSteadyCallback(onPress);
  const renderRow = useCallback<ListRenderItem<NewsItem>>(
    ({ item }) => <NewsListRow item={item} onPress={press} />,
    [press],
  );

  const renderList = (refreshControl?: ReactElement<RefreshControlProps>) => (
    <FlatList
      ItemSeparatorComponent={ListSeparator}
      initialNumToRender={12}
      keyExtractor={(_, index) => keys[index]}
      refreshControl={refreshControl}
      style={fill}
      windowSize={7}
      {...keepPlaceProps}
      {...listProps}
      data={news}
      renderItem={renderRow}
    />
  );

  const isEmpty = news.length === 0;
  if (isEmpty && !emptyState) return null;
  if (!onRefresh || typeof refreshing !== 'boolean') return isEmpty ? emptyState : renderList();
  return (
    <PullToRefresh isRefreshing={refreshing} onRefresh={onRefresh}>
      {refreshControl =>
        isEmpty ? (
          <ScrollView contentContainerStyle={grow} refreshControl={refreshControl} style={fill}>
            {emptyState}
          </ScrollView>
        ) : (
          renderList(refreshControl)
        )
      }
    </PullToRefresh>
  );
};
