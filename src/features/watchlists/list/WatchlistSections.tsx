/*
 * Draws the groups of a watchlist as one sectioned, virtualized list that can be pulled to reload.
 * The groups become sections through getSections, and whether there is just one group decides both
 * how they are built and whether headers show. The list renders only a window of rows around the
 * visible part, and that window is capped here so that tall screens do not keep too many live
 * rows.
 */
import { memo, useCallback, useMemo } from 'react';
import { SectionList, useWindowDimensions, type ViewStyle } from 'react-native';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { useTheme } from '../../../design/hooks/useTheme';
import { ListSeparator } from '../../../design/messages/ListSeparator';
import { PullToRefresh } from '../../../design/refresh/PullToRefresh';
import { keepPlaceProps } from '../../../design/scroll/keepPlaceProps';
import { useLiveListWindow } from '../../../design/scroll/useLiveListWindow';
import type { ThemeColors } from '../../../design/theme/colors';
import type { FlexSides } from '../../../design/tokens/tokens';
import { SECURITY_ROW_HEIGHT } from '../../quotes/rows/SecurityRowLoader';
import {
  getSections,
  type SectionWithTickers,
  type SecurityListSection,
} from '../watchlistSections';
import { Item } from './Item';
import { SectionFooter } from './SectionFooter';
import { SectionHeader } from './SectionHeader';

interface WatchlistSectionsProps {
  groups: readonly SectionWithTickers[];
  onRefresh: () => void;
}

/** However tall the screen: each row that is drawn has to follow its quotes. */
const MOST_ROWS_IN_WINDOW = 80;

const getStyles = (colors: ThemeColors) => ({
  list: { backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

const inset: FlexSides = [0, 16];
const Separator = () => <ListSeparator padding={inset} />;

/**
 * This and the two renderers below stand outside the component, so the list gets the same
 * functions on every render and has no cause to draw its rows again.
 */
const getKey = ({ id }: UlmDataRow) => id;
const renderRow = ({ item }: { item: UlmDataRow }) => <Item item={item} />;
const renderFooter = ({ section }: { section: SecurityListSection }) => (
  <SectionFooter section={section} />
);

/** The securities of a watchlist in their groups. A single group has no header, and is always open. */
export const WatchlistSections = memo(({ groups, onRefresh }: WatchlistSectionsProps) => {
  const { styles } = useTheme(getStyles);
  const { height } = useWindowDimensions();
  // windowSize is taken out of the rest on purpose: liveWindow is spread last on the list, and
  // would otherwise replace the capped value.
  const { windowSize, ...liveWindow } = useLiveListWindow();
  // Passed both to getSections and to the header, which must agree. No groups at all does not
  // count as single.
  const isSingle = groups.length === 1;
  // SectionList identifies a section by its key and falls back to its index without one, so the id
  // is copied there. When getSections returns nothing, the list gets an empty array.
  const sections = useMemo(
    () => getSections(groups, isSingle)?.map(section => ({ ...section, key: section.id })) ?? [],
    [groups, isSingle],
  );
  const renderHeader = useCallback(
    ({ section }: { section: SecurityListSection }) => (
      <SectionHeader hide={isSingle} section={section} />
    ),
    [isSingle],
  );
  // A window size counts in lengths of the visible list, so the cap in rows is turned into
  // screens. If a row were 64 high and the window 1024, 80 * 64 / 1024 would allow 5 screens, and
  // a larger value from useLiveListWindow would be cut to that.
  return (
    // The rows show a reload, not the pull indicator.
    <PullToRefresh isRefreshing={false} onRefresh={onRefresh}>
      {refreshControl => (
        <SectionList<UlmDataRow, SecurityListSection>
          ItemSeparatorComponent={Separator}
          initialNumToRender={12}
          keyExtractor={getKey}
          refreshControl={refreshControl}
          renderItem={renderRow}
          renderSectionFooter={renderFooter}
          renderSectionHeader={renderHeader}
          sections={sections}
          style={styles.list}
          testID="watchlist"
          windowSize={Math.min(windowSize, (MOST_ROWS_IN_WINDOW * SECURITY_ROW_HEIGHT) / height)}
          {...keepPlaceProps}
          {...liveWindow}
        />
      )}
    </PullToRefresh>
  );
});
// The component inside memo is an anonymous function, so developer tools would have no name to
// show.
WatchlistSections.displayName = 'WatchlistSections';
