import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { HomeTabsStackRoutes } from '../../../core/navigation/routes';
import { openLink } from '../../../core/platform/openLink';
import type { ArticleRouteParams } from '../ArticleRouteParams';
import type { NewsItem } from '../NewsItem';

type ArticleNavigation = NavigationProp<{ [HomeTabsStackRoutes.Article]: ArticleRouteParams }>;

/** What a press on a row does: an item with a link opens outside, every other as an article. */
export const useOpenNewsItem = () => {
  const navigation = useNavigation<ArticleNavigation>();
  return useCallback(
    (newsItem: NewsItem) => {
      if (newsItem.link) void openLink(newsItem.link);
      // Not the app's `navigate`, which would go back to an article that is open further down, and
      // not `push`, which would open two for a double tap.
      else navigation.navigate(HomeTabsStackRoutes.Article, { newsItem });
    },
    [navigation],
  );
};
