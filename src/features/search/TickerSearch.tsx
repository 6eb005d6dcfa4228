/*
 * Shows recent and popular securities before anything is typed, and the matches of the text
 * afterwards. Two hooks fetch the recent rows and the search rows; their results become the
 * sections of one list, or placeholders while either is loading. A press on a row opens it or,
 * without a handler for opening, adds it to the watchlist or removes it. A parent can also ask
 * through the ref for the first row, and that wish is kept until the rows of the typed text are
 * there.
 */
import { useFocusEffect } from '@react-navigation/native';
import {
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, SectionList, View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import type { Category } from '../../core/model/category';
import type { ULX, ValueOf } from '../../core/model/types';
import { isIOS } from '../../core/platform/device';
import { getApp, getWatchlists } from '../../core/store/rootState';
import { useSteadyCallback } from '../../design/hooks/useSteadyCallback';
import { useTheme } from '../../design/hooks/useTheme';
import { Spinner } from '../../design/loaders/Spinner';
import { EmptyState } from '../../design/messages/EmptyState';
import { LoadError } from '../../design/messages/LoadError';
import { keepPlaceProps } from '../../design/scroll/keepPlaceProps';
import type { ThemeColors } from '../../design/theme/colors';
import { isRefusal } from '../../fetching/nextTry';
import { CategoryFilter } from './CategoryFilter';
import { HeaderLabel } from './HeaderLabel';
import { SearchRow } from './SearchRow';
import type { TickerSearchResult } from './tickerSearchResult';
import { useFetchTickers } from './useFetchTickers';
import { useSearchTickers } from './useSearchTickers';

/** The most recent securities that are shown. */
const LIST_LIMIT = 20;

const SearchSectionKey = { Recent: 'recent', Search: 'search' } as const;
type SearchSectionKey = ValueOf<typeof SearchSectionKey>;

interface SearchSection {
  id: SearchSectionKey;
  title: string;
  data: TickerSearchResult[];
}

/**
 * Rows that have nothing but an id of their own, which the list needs as a key while the real ones
 * load.
 */
const placeholders = Array.from({ length: 10 }, (_, index): TickerSearchResult => ({
  ULX: `loading-${index}`,
}));

/**
 * One shared array, so that a missing watchlist does not look like a new one each time the
 * selector runs.
 */
const NO_ULXS: readonly ULX[] = [];

/**
 * Builds a new object only when one of the two slices changes, so other store updates do not draw
 * the search again.
 */
const getViewModel = createSelector(
  [getApp, getWatchlists],
  ({ recentTickers }, { currentWatchlist }) => ({
    recentTickers,
    watchlistULXs: currentWatchlist?.ULXs ?? NO_ULXS,
  }),
);

export interface TickerSearchHandle {
  /** Opens the first row, as soon as the rows belong to the typed text. */
  goToFirstResult: () => void;
}

interface TickerSearchProps {
  ref?: Ref<TickerSearchHandle>;
  searchString: string;
  category?: Category;
  onChangeCategory: (category?: Category) => void;
  /** Highlights the row that the go key opens. */
  withAutoSelect?: boolean;
  onTickerPress?: (ULX: ULX, name?: string, ticker?: string) => void;
  /** Without `onTickerPress` these two let the user pick securities for the watchlist. */
  onAdd?: (ULX: ULX) => void;
  onRemove?: (ULX: ULX) => void;
  recentTickers: readonly ULX[];
  watchlistULXs: readonly ULX[];
}

const getStyles = (colors: ThemeColors) => ({
  list: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
  /** As high without its spinner: a list that changes its height asks for the next page again. */
  footer: { height: 52, justifyContent: 'center' } satisfies ViewStyle,
  failure: { paddingTop: 24 } satisfies ViewStyle,
});

const getKey = ({ ULX }: TickerSearchResult) => ULX;

/** Finds securities while the user types. */
export const TickerSearchComponent = ({
  ref,
  searchString,
  category,
  onChangeCategory,
  withAutoSelect = false,
  onTickerPress,
  onAdd,
  onRemove,
  recentTickers,
  watchlistULXs,
}: TickerSearchProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const [isFilterVisible, setFilterVisible] = useState(false);
  const included = useMemo(() => new Set(watchlistULXs), [watchlistULXs]);
  const recent = useFetchTickers(recentTickers, category);
  const search = useSearchTickers(searchString, category);
  const { results, failure } = search;
  const hasFailed = !!failure;
  // Waiting for both keeps the popular rows from moving down when the recent ones arrive.
  const isLoading = search.isLoading || recent.isLoading;

  const sections = useMemo<SearchSection[]>(() => {
    const createSection = (title: string, data: TickerSearchResult[]): SearchSection => ({
      id: SearchSectionKey.Search,
      title,
      data,
    });
    if (isLoading) return [createSection(t('search:popular_search'), placeholders)];
    // The rows of an earlier text would pass for an answer.
    const found = hasFailed ? [] : results;
    // No section at all leads to the empty message. A failed search therefore keeps a section
    // without rows: the list stays, and its footer can offer the reload.
    if (searchString) {
      return found.length > 0 || hasFailed ? [createSection(t('search:result'), found)] : [];
    }
    const popular = createSection(t('search:popular_search'), found);
    if (recent.results.length === 0) return [popular];
    return [
      {
        id: SearchSectionKey.Recent,
        title: t('search:recent_search'),
        data: recent.results.slice(0, LIST_LIMIT),
      },
      popular,
    ];
  }, [hasFailed, isLoading, recent.results, results, searchString, t]);
  // Without a typed text this is the first recent security, or the first popular one if there are
  // no recent ones. Rows are compared with it by identity to find the highlighted one.
  const firstRow = isLoading ? undefined : sections[0]?.data[0];

  /** The text for which the go key was pressed before its rows had come. */
  const awaitedText = useRef<string>(undefined);
  const isSettled = search.isSettled && !recent.isLoading;
  const openFirstRow = () => {
    // Cleared before the row opens, so one press opens one row even if later renders are settled
    // too.
    awaitedText.current = undefined;
    if (firstRow) onTickerPress?.(firstRow.ULX, firstRow.name, firstRow.ticker);
  };
  // Runs after every render, as it has no dependency list, and so sees the current text and rows.
  // If the key was pressed at 'ab' and the text is now 'abc', the press is dropped; if the text is
  // still 'ab', the row opens once its rows have come.
  useEffect(() => {
    if (awaitedText.current === undefined) return;
    if (awaitedText.current !== searchString) awaitedText.current = undefined;
    else if (isSettled) openFirstRow();
  });
  // The returned cleanup runs when the screen loses focus, so a late answer does not open a
  // security from a screen the user has left. The callback must stay the same between renders: a
  // new one would run the cleanup and forget a waiting press.
  useFocusEffect(
    useCallback(
      () => () => {
        awaitedText.current = undefined;
      },
      [],
    ),
  );
  // Built anew on each render, so that the handle reads the current text and state instead of
  // those of the first render.
  useImperativeHandle(ref, () => ({
    goToFirstResult: () => {
      if (isSettled) openFirstRow();
      else awaitedText.current = searchString;
    },
  }));

  // Picking needs both callbacks and no onTickerPress. In that mode rows are told whether they are
  // included; otherwise they get undefined.
  const isPicking = !onTickerPress && !!onAdd && !!onRemove;
  // Whether a press adds or removes depends on the watchlist as passed in. If neither mode
  // applies, a press does nothing.
  const press = useSteadyCallback(({ ULX, name, ticker }: TickerSearchResult) => {
    if (onTickerPress) {
      onTickerPress(ULX, name, ticker);
    } else if (isPicking) {
      if (included.has(ULX)) onRemove(ULX);
      else onAdd(ULX);
    }
  });

  const openFilter = () => {
    Keyboard.dismiss();
    setFilterVisible(true);
  };

  // While loading, the placeholders fill the list and no footer is needed. The failure is set only
  // when there are no rows, so a further page that failed leaves the plain footer in place.
  const renderFooter = () => {
    if (isLoading) return null;
    if (hasFailed) {
      return (
        <View style={styles.failure}>
          <LoadError isRefused={isRefusal(failure)} onReload={search.refresh} />
        </View>
      );
    }
    return <View style={styles.footer}>{search.isLoadingMore && <Spinner />}</View>;
  };

  return (
    <View style={styles.list}>
      {sections.length === 0 ? (
        <EmptyState
          icon="faSolidMagnifyingGlass"
          title={t('search:empty_message', { value: search.searchedText || searchString })}
        />
      ) : (
        <SectionList<TickerSearchResult, SearchSection>
          // A list tells of its end once for each height, and many searches are as high.
          key={search.searchKey}
          ListFooterComponent={renderFooter()}
          initialNumToRender={20}
          keyExtractor={getKey}
          keyboardShouldPersistTaps="handled"
          onEndReached={isLoading ? undefined : search.fetchNextPage}
          onEndReachedThreshold={isIOS ? 0 : 1}
          renderItem={({ item }) => (
            <SearchRow
              isHighlighted={withAutoSelect && item === firstRow}
              isIncluded={isPicking ? included.has(item.ULX) : undefined}
              isLoading={isLoading}
              item={item}
              onPress={press}
            />
          )}
          renderSectionHeader={({ section }) => (
            <HeaderLabel
              isFiltered={!!category}
              isLoading={isLoading}
              label={section.title}
              onFilterPress={section === sections[0] ? openFilter : undefined}
            />
          )}
          sections={sections}
          stickySectionHeadersEnabled={false}
          {...keepPlaceProps}
        />
      )}
      <CategoryFilter
        category={category}
        isVisible={isFilterVisible}
        onChangeCategory={onChangeCategory}
        setVisible={setFilterVisible}
      />
    </View>
  );
};

/**
 * With forwardRef the parent's ref passes through the connected wrapper and reaches
 * goToFirstResult.
 */
export const TickerSearch = connect(getViewModel, null, null, { forwardRef: true })(
  TickerSearchComponent,
);
