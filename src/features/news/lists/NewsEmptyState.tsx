import { useTranslation } from 'react-i18next';
import type { ViewStyle } from 'react-native';
import { UIModuleLoader } from '../../../design/loaders/UIModuleLoader';
import { BlankMessage } from '../../../design/messages/BlankMessage';
import { LoadError } from '../../../design/messages/LoadError';
import { isRefusal } from '../../../fetching/nextTry';
import type { NewsFeed } from '../feeds/useFetchNews';

interface NewsEmptyStateProps {
  feed: NewsFeed;
  /** For a feed that has nothing to show. */
  title: string;
}

/** The loader's own height is a share of its parent's, and a scroll view's content has none. */
const fill: ViewStyle = { height: 'auto', flexGrow: 1 };

/** Stands in for a list without rows: it is loading, has failed, or is empty indeed. */
export const NewsEmptyState = ({ feed, title }: NewsEmptyStateProps) => {
  const { t } = useTranslation();
  if (feed.isLoading) return <UIModuleLoader loading style={fill} />;
  if (feed.error === null)
    return <BlankMessage subtitle={t('news:no_data_subtitle')} title={title} />;
  return <LoadError isRefused={isRefusal(feed.error)} onReload={feed.refresh} />;
};
