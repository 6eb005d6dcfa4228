/*
 * Sets the screen header for the active watchlist: its name as the title, with icons to pick a
 * watchlist, add tickers, open the detail view and open the settings. Without a title, the header
 * has a general one and no icons. Adding and settings are held back while a switch of watchlists
 * is under way.
 */
import { useTranslation } from 'react-i18next';
import { useSelector, useStore } from 'react-redux';
import { goToScreen, navigate } from '../../../core/navigation/navigator';
import { PrivateStackRoutes, WatchlistsStackRoutes } from '../../../core/navigation/routes';
import type { ActiveItem } from '../../../core/store/appSlice';
import type { RootState } from '../../../core/store/rootState';
import { useScreenHeader } from '../../../design/header/ScreenHeader';
import type { TopNavigationProps } from '../../../design/header/TopNavigation';
import { getIsSwitching, getWatchlistItems } from '../watchlistsSelectors';

export const useWatchlistHeader = (
  activeItem: ActiveItem | undefined,
  hasWatchlists: boolean,
  showAddTickerSlideUp: () => void,
) => {
  const { t } = useTranslation();
  // The store is read at the moment of a press. This hook does not subscribe to the switching
  // flag, so a value taken at render could be out of date by then.
  const store = useStore<RootState>();
  // The item remembers the name of its choice. Since then the watchlist may have got a new one.
  const newestName = useSelector(
    (state: RootState) => getWatchlistItems(state).find(({ id }) => id === activeItem?.id)?.label,
  );
  // The current name wins over the remembered one: an item chosen as 'Tech' and since renamed
  // 'Chips' shows 'Chips'. The remembered label serves while the item is not found in the list.
  const title = hasWatchlists ? (newestName ?? activeItem?.label) : undefined;

  // Edits act on the loaded watchlist. Until that is the named one, they would hit the one before.
  const onceLoaded = (open: () => void) => () => {
    // A press during a switch is dropped, not kept for later.
    if (!getIsSwitching(store.getState())) open();
  };
  const icons: TopNavigationProps = {
    leftIcons: [
      {
        iconName: 'faRegularListUl',
        label: t('watchlists:header_title'),
        onPress: goToScreen(WatchlistsStackRoutes.SelectWatchlist),
      },
      {
        iconName: 'faRegularPlus',
        label: t('accessibility:add_tickers'),
        onPress: onceLoaded(showAddTickerSlideUp),
      },
    ],
    rightIcons: [
      {
        iconName: 'faRegularDetailView',
        label: t('accessibility:detail_view'),
        // Not wrapped in onceLoaded, so it opens during a switch too, with the title as the name.
        onPress: () => navigate(WatchlistsStackRoutes.DetailView, { watchlistName: title }),
      },
      {
        iconName: 'faRegularEllipsis',
        label: t('watchlists:settings'),
        onPress: onceLoaded(goToScreen(PrivateStackRoutes.WatchlistSettings)),
      },
    ],
  };
  // When the title is undefined, the spread of false adds nothing, which leaves the icons out.
  useScreenHeader(
    {
      theme: 'Primary',
      title: title ?? t('watchlists:header_title'),
      ...(title !== undefined && icons),
    },
    [title, showAddTickerSlideUp],
  );
};
