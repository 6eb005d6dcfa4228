/*
 * Shows one article, chosen by the route's params. `useFetchArticle` turns the news item into
 * content, and the screen then shows an error with a reload, the page of a press release, or the
 * article's text. Beside that, `useLeaveForLink` watches the same content and removes the screen
 * when the article is only an outside link. New params on the same screen start the next load, so
 * content and params can belong to different articles for a while.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { useScreenHeader } from '../../../design/header/ScreenHeader';
import { useTheme } from '../../../design/hooks/useTheme';
import { UIModuleLoader } from '../../../design/loaders/UIModuleLoader';
import { LoadError } from '../../../design/messages/LoadError';
import type { ThemeColors } from '../../../design/theme/colors';
import { isRefusal } from '../../../fetching/nextTry';
import { alertsActionCreators } from '../../alerts/alertsSlice';
import type { ArticleRouteParams } from '../ArticleRouteParams';
import { ArticleText } from './ArticleText';
import { PressReleasePage } from './PressReleasePage';
import { useFetchArticle } from './useFetchArticle';
import { useLeaveForLink } from './useLeaveForLink';

interface ArticleProps {
  markNotificationsAsRead: (ids: string[]) => void;
}

const getStyles = (colors: ThemeColors) => ({
  container: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

/** One publication of the content hub. */
export const ArticleComponent = ({ markNotificationsAsRead }: ArticleProps) => {
  const { styles } = useTheme(getStyles);
  const { newsItem, notificationId } =
    useRoute<RouteProp<Record<string, ArticleRouteParams>>>().params;
  const { content, isLoading, error, reload } = useFetchArticle(newsItem);
  useScreenHeader({ theme: 'Primary' });
  useLeaveForLink(content, isLoading);

  // Runs again only for another id, so two articles opened in turn with the same notification id
  // mark it once. Without an id nothing is sent.
  useEffect(() => {
    if (notificationId) markNotificationsAsRead([notificationId]);
  }, [markNotificationsAsRead, notificationId]);

  // The error is tested before the content, so a failure takes the place of an article still held.
  // The loader shows only while there is no content at all.
  return (
    <View style={styles.container}>
      {error ? (
        <LoadError isRefused={isRefusal(error)} onReload={reload} />
      ) : (
        <UIModuleLoader loading={isLoading && !content}>
          {content?.linkRaw ? (
            <PressReleasePage linkRaw={content.linkRaw} title={content.title} />
          ) : (
            // Another article begins at its top.
            content && <ArticleText key={`${content.date} ${content.title}`} {...content} />
          )}
        </UIModuleLoader>
      )}
    </View>
  );
};

/**
 * With null for the state, the component does not subscribe to the store and only gets the bound
 * action.
 */
export const Article = connect(null, {
  markNotificationsAsRead: alertsActionCreators.markNotificationsAsReadRequest,
})(ArticleComponent);
