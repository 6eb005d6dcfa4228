/*
 * Shows the user's watchlists in a sheet and lets the user mark those that hold a security. The
 * selector picks the marked list when there is one and the plain list until then, and a tap goes
 * to the callback in the route's params. The sheet keeps no marks of its own: they change only
 * when the store does.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { FlatList, View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import { getWatchlists } from '../../../core/store/rootState';
import { EmptyState } from '../../../design/messages/EmptyState';
import { CheckmarkItem } from '../../../design/selectors/CheckmarkItem';
import { SlideUp } from '../../../design/slideUp/SlideUp';
import { SlideUpHeader } from '../../../design/slideUp/SlideUpHeader';
import { useCloseSheet } from '../../../design/slideUp/useCloseSheet';
import type { WatchlistStructureItem } from '../../../services/watchlists';

/**
 * The page that opens the sheet passes the callback, so the sheet needs to know neither the
 * security nor the action to send.
 */
export interface WatchlistsStructureRouteParams {
  /** Adds the security to the one watchlist of the list, or removes it from there. */
  onPressWatchlist: (ids: [string]) => void;
}

interface FavoriteEntry extends WatchlistStructureItem {
  /**
   * Missing on entries of the plain list, where it counts as not included.
   */
  isULXIncluded?: boolean;
}

const getViewModel = createSelector(
  [getWatchlists],
  ({ watchlistsStructure, watchlistsStructureWithULX: marked }) => {
    // The marked list is emptied when it is asked for another security.
    const hasMarks = marked.length > 0;
    // The plain list bridges the wait: with two watchlists and no marks yet, two rows are shown,
    // dimmed and deaf to taps. Without a fallback the sheet would claim for a moment that the user
    // has no watchlists.
    const entries: readonly FavoriteEntry[] = hasMarks ? marked : watchlistsStructure;
    return { entries, hasMarks };
  },
);

const listEnd: ViewStyle = { paddingBottom: 40 };
const empty: ViewStyle = { paddingTop: 24, paddingBottom: 64 };
const waiting: ViewStyle = { opacity: 0.5 };

/**
 * The ids are the same in both lists, so the rows keep their identity when the marks arrive.
 */
const getKey = ({ id }: FavoriteEntry) => id;

/** The user's watchlists, with a mark on each that holds the security of the page below. */
export const WatchlistsStructureComponent = ({
  entries,
  hasMarks,
}: ReturnType<typeof getViewModel>) => {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<Record<string, WatchlistsStructureRouteParams>>>();

  const close = useCloseSheet();
  // The callback takes a list, hence the array around the single id.
  const toggle = ({ id }: FavoriteEntry) => params.onPressWatchlist([id]);

  return (
    <SlideUp onBackdropPress={close} withBlankSpace={false}>
      <SlideUpHeader
        buttonLabel={t('common:done')}
        onPressHeaderButton={close}
        title={t('watchlistsStructure:title')}
      />
      {entries.length === 0 ? (
        <View style={empty}>
          <EmptyState
            flex={0}
            fullScreen={false}
            icon="faRegularChartUser"
            title={t('watchlistsStructure:empty_add_watchlists_slide_up')}
          />
        </View>
      ) : (
        <FlatList
          aria-busy={!hasMarks}
          contentContainerStyle={[listEnd, !hasMarks && waiting]}
          data={entries}
          initialNumToRender={20}
          keyExtractor={getKey}
          renderItem={({ item }) => (
            <CheckmarkItem
              isSelected={!!item.isULXIncluded}
              item={{ value: item, label: item.title }}
              onChangeItemSelection={hasMarks ? toggle : undefined}
              size="L"
            />
          )}
        />
      )}
    </SlideUp>
  );
};

/**
 * The empty object keeps connect from passing `dispatch` as a prop.
 */
export const WatchlistsStructure = connect(getViewModel, {})(WatchlistsStructureComponent);
