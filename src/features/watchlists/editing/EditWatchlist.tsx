/*
 * Frames the editor of the current watchlist: a sheet with a switch between its tickers and its
 * groups. Just the chosen list is mounted, and it makes its own changes, so closing the sheet has
 * nothing to save. The loader is on while the store asks for a refresh or the watchlist has no
 * sections yet. An effect takes the refresh flag back after a pause.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { goToScreen } from '../../../core/navigation/navigator';
import { WatchlistsStackRoutes } from '../../../core/navigation/routes';
import { animateLayout } from '../../../core/platform/animateLayout';
import { getWatchlists, type RootState } from '../../../core/store/rootState';
import { Segmented } from '../../../design/choices/Segmented';
import { Flex } from '../../../design/layout/Flex';
import { UIModuleLoader } from '../../../design/loaders/UIModuleLoader';
import { SlideUp } from '../../../design/slideUp/SlideUp';
import { SlideUpHeader } from '../../../design/slideUp/SlideUpHeader';
import { getCustomWatchlistTickerGroup } from '../getCustomWatchlistTickerGroup';
import { useLeaveWithWatchlist } from '../useOpenWatchlist';
import { getCurrentWatchlist } from '../watchlistsSelectors';
import { watchlistsActionCreators } from '../watchlistsSlice';
import { EditGroups } from './EditGroups';
import { EditTickers } from './EditTickers';

/**
 * The state `segment` is an index into this array, so the order here is that of the switch, and
 * the first entry is the one that opens. The labels are keys that are translated when drawn.
 */
const SEGMENTS = [
  { id: 'TICKERS', label: 'watchlists:tickers', List: EditTickers },
  { id: 'GROUPS', label: 'watchlists:groups', List: EditGroups },
] as const;

const SEGMENTED_HEIGHT = 42;
const SEGMENTED_MARGIN = 8;
const SEGMENTED_FULL_HEIGHT = SEGMENTED_HEIGHT + SEGMENTED_MARGIN;

/**
 * In milliseconds: how long the loader stays on at least once the flag is up.
 */
const REFRESH_PAUSE = 500;

const fill = { flex: 1 };
const segmentedBox = { minHeight: SEGMENTED_FULL_HEIGHT };

const getNeedsToRefresh = (state: RootState) => getWatchlists(state).watchlistNeedsToRefresh;
/**
 * Made once for the module, as it depends on nothing in the component.
 */
const close = goToScreen(WatchlistsStackRoutes.Watchlists);

interface EditWatchlistViewProps {
  onCancel: () => void;
  children: ReactNode;
}

/**
 * The backdrop and the button do the same, because there is no draft that one of them could
 * discard.
 */
const EditWatchlistView = ({ onCancel, children }: EditWatchlistViewProps) => {
  const { t } = useTranslation();
  return (
    <SlideUp fullHeight onBackdropPress={onCancel} withBlankSpace={false}>
      <SlideUpHeader
        buttonLabel={t('common:done')}
        onPressHeaderButton={onCancel}
        title={t('watchlists:edit')}
      />
      {children}
    </SlideUp>
  );
};

/** The tickers and the groups of the current watchlist. Every change is saved when it is made. */
export const EditWatchlist = () => {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const watchlist = useSelector(getCurrentWatchlist);
  const needsToRefresh = useSelector(getNeedsToRefresh);
  const [segment, setSegment] = useState(0);
  useLeaveWithWatchlist();

  // The dispatch sets the flag to false, which runs this effect once more; the early return then
  // ends it.
  useEffect(() => {
    if (!needsToRefresh) return;
    // Not cancelled: the flag must fall even if the sheet is closed meanwhile.
    setTimeout(
      () => dispatch(watchlistsActionCreators.setWatchlistNeedsToRefresh(false)),
      REFRESH_PAUSE,
    );
  }, [needsToRefresh, dispatch]);

  const { List } = SEGMENTS[segment];
  // False without a watchlist, without a custom ticker group and with an empty list of sections
  // alike. `EditTickers` needs a first row, so it has to wait for this.
  const hasSections = !!getCustomWatchlistTickerGroup(watchlist?.groups)?.sections.length;
  // The key makes another watchlist mount a new list, so that no rows or marks of the previous one
  // are carried over.
  return (
    <EditWatchlistView onCancel={close}>
      <Flex padding={[SEGMENTED_MARGIN, 16]} style={segmentedBox} width="Fill">
        <Segmented
          items={SEGMENTS.map(({ label }) => t(label))}
          label={t('watchlists:edit')}
          onSelect={index => {
            animateLayout();
            setSegment(index);
          }}
          selectedIndex={segment}
        />
      </Flex>
      <View style={fill}>
        <UIModuleLoader loading={needsToRefresh || !hasSections}>
          {watchlist && <List key={watchlist.id} watchlist={watchlist} />}
        </UIModuleLoader>
      </View>
    </EditWatchlistView>
  );
};
