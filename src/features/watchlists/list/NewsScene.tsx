import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { NewsType } from '../../../core/model/appTypes';
import { WatchlistTab } from '../../../core/model/category';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { LoadGate } from '../../../design/messages/LoadGate';
import { WatchlistNewsTab } from '../../news/lists/WatchlistNewsTab';
import { getActiveWatchlist, getIsSwitching } from '../watchlistsSelectors';
import { watchlistsActionCreators } from '../watchlistsSlice';

const NEWS_TYPES = {
  [WatchlistTab.NEWS]: [NewsType.news, NewsType.rssNews],
  [WatchlistTab.TRANSCRIPTS]: [NewsType.transcript],
  [WatchlistTab.PRESS_RELEASES]: [NewsType.pressRelease],
};
export type NewsSceneKey = keyof typeof NEWS_TYPES;

interface NewsSceneProps {
  tab: NewsSceneKey;
  isFocused: boolean;
}

/** A tab of news. It waits for the active watchlist: those of the one before would pass for its own. */
export const NewsScene = ({ tab, isFocused }: NewsSceneProps) => {
  const dispatch = useDispatch();
  const isSwitching = useSelector(getIsSwitching);
  const activeId = useSelector(getActiveWatchlist)?.id;

  // A watchlist that could not be loaded gets another try whenever the user comes here.
  const loadIfMissing = useSteadyCallback(() => {
    if (isSwitching && activeId) {
      dispatch(watchlistsActionCreators.getWatchListByIdOnPickWLRequest(activeId));
    }
  });
  useEffect(() => {
    if (isFocused) loadIfMissing();
  }, [isFocused, loadIfMissing]);

  return (
    <LoadGate isLoading={isSwitching} of="watchlist">
      <WatchlistNewsTab newsTypes={NEWS_TYPES[tab]} />
    </LoadGate>
  );
};
