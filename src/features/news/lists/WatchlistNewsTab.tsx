import { useLayoutEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import type { NewsType } from '../../../core/model/appTypes';
import type { ULX } from '../../../core/model/types';
import { getWatchlists, type RootState } from '../../../core/store/rootState';
import { useDidMount } from '../../../design/hooks/useDidMount';
import { useFetchRecentNews } from '../feeds/useFetchRecentNews';
import { NewsFeedList } from './NewsFeedList';

const NO_ULXS: ULX[] = [];

const getViewModel = createSelector(
  [(state: RootState) => getWatchlists(state).currentWatchlist],
  watchlist => ({
    currentWatchlistULXs: watchlist?.ULXs ?? NO_ULXS,
    currentWatchlistID: watchlist?.id,
  }),
);

interface WatchlistNewsTabProps extends ReturnType<typeof getViewModel> {
  newsTypes: readonly NewsType[];
}

/** What has been published of late about the securities of the current watchlist. */
export const WatchlistNewsTabComponent = ({
  newsTypes,
  currentWatchlistULXs,
  currentWatchlistID,
}: WatchlistNewsTabProps) => {
  const { t } = useTranslation();
  const feed = useFetchRecentNews(newsTypes, { ULXs: currentWatchlistULXs });
  const [didMount] = useDidMount();
  // Before the next frame, which would show the former watchlist's rows under the new one's name.
  useLayoutEffect(() => {
    if (didMount) feed.refresh();
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [currentWatchlistID, currentWatchlistULXs.length]);
  return <NewsFeedList emptyTitle={t('news:no_data_title')} feed={feed} withPullToRefresh />;
};

export const WatchlistNewsTab = connect(getViewModel, {})(WatchlistNewsTabComponent);
