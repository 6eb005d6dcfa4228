/*
 * Shows the longer list of one market section and keeps its live stream open while the screen is
 * seen. The type in the route picks the section's rows from subSections, so which rows appear does
 * not depend on the store. The store gives this screen just a loading flag; each MarketRow reads
 * its own values from the detailed list by id.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { SectionList, View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import type { MarketTickerItem } from '../../core/model/marketTickers';
import { getMarket, type RootState } from '../../core/store/rootState';
import { CommonDataKey } from '../../data/keys/CommonDataKey';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useTheme } from '../../design/hooks/useTheme';
import { ListGap } from '../../design/messages/ListGap';
import { ListSeparator } from '../../design/messages/ListSeparator';
import { LoadGate } from '../../design/messages/LoadGate';
import { UIBlankSpace } from '../../design/slideUp/UIBlankSpace';
import type { ThemeColors } from '../../design/theme/colors';
import { useWhileSeen } from '../../fetching/useWhileSeen';
import { SecurityGroupHeader } from '../quotes/rows/SecurityGroupHeader';
import type { TickerSection } from './marketListOperations';
import { MarketRow } from './MarketRow';
import { type MarketSectionType, subSections } from './marketSections';
import { marketActionCreators } from './marketSlice';

interface ListDetailedRouteParams {
  /** A section that has a longer list. */
  type: MarketSectionType;
}

interface ListDetailedProps {
  /** No row has its values yet. */
  isLoading: boolean;
  subscribe: () => void;
  unsubscribe: () => void;
}

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
});

/**
 * The same id is what the row looks its values up by, so it has to be unique within the list.
 */
const getKey = ({ id }: MarketTickerItem) => id;

const renderRow = ({ item }: { item: MarketTickerItem }) => (
  <MarketRow item={item} list="detailed" />
);

const renderHeader = ({ section }: { section: TickerSection<MarketTickerItem> }) => (
  <SecurityGroupHeader size="XXXL" textTheme="Primary" title={section.label} />
);

export const ListDetailedComponent = ({ isLoading, subscribe, unsubscribe }: ListDetailedProps) => {
  const { styles } = useTheme(getStyles);
  const { params } = useRoute<RouteProp<Record<string, ListDetailedRouteParams>>>();
  // Undefined for a type without a longer list; the screen then has no title and an empty list
  // instead of failing.
  const list = subSections[params.type];
  useScreenHeader({ theme: 'Primary', title: list?.label }, [list]);
  // The callback opens the stream and returns the function that closes it, in the manner of an
  // effect. useCallback keeps it the same function between renders, so a redraw gives no cause to
  // close and reopen the stream.
  useWhileSeen(
    useCallback(() => {
      subscribe();
      return unsubscribe;
    }, [subscribe, unsubscribe]),
  );
  return (
    <View style={styles.screen}>
      <LoadGate isLoading={isLoading} of="marketList" withSkeletons>
        <SectionList<MarketTickerItem, TickerSection<MarketTickerItem>>
          ItemSeparatorComponent={ListSeparator}
          ListFooterComponent={UIBlankSpace}
          initialNumToRender={20}
          keyExtractor={getKey}
          removeClippedSubviews
          renderItem={renderRow}
          renderSectionFooter={ListGap}
          renderSectionHeader={renderHeader}
          sections={list?.data ?? []}
        />
      </LoadGate>
    </View>
  );
};

/**
 * One row with a ticker is enough to end the loading; an empty list counts as loading, since
 * some() is false for it. The flag is a plain boolean, so connect, which compares props shallowly,
 * does not redraw the screen for later quotes.
 */
export const ListDetailed = connect(
  (state: RootState) => ({
    isLoading: !getMarket(state).detailed.some(row => row[CommonDataKey.TICKER]),
  }),
  {
    subscribe: marketActionCreators.subscribeDetailedMarketData,
    unsubscribe: marketActionCreators.unsubscribeDetailedMarketData,
  },
)(ListDetailedComponent);
