import { memo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useTheme } from '../../design/hooks/useTheme';
import { Icon } from '../../design/icon/Icon';
import { Flex } from '../../design/layout/Flex';
import { Tag } from '../../design/selectors/Tag';
import { TextLabel } from '../../design/text/TextLabel';
import type { ThemeColors } from '../../design/theme/colors';
import { TextTheme } from '../../design/tokens/tokens';
import { Flag } from './Flag';
import { SEARCH_ROW_HEIGHT, SearchRowLoader } from './SearchRowLoader';
import type { TickerSearchResult } from './tickerSearchResult';

export interface SearchRowProps {
  item: TickerSearchResult;
  isLoading?: boolean;
  /** The row that the keyboard's go key opens. */
  isHighlighted?: boolean;
  /** Whether the watchlist holds the security. Given in picking mode alone. */
  isIncluded?: boolean;
  onPress: (item: TickerSearchResult) => void;
}

const getStyles = (colors: ThemeColors) => {
  const row: ViewStyle = {
    // Large text needs more.
    minHeight: SEARCH_ROW_HEIGHT,
    backgroundColor: colors['primary-background'],
  };
  return { row, highlightedRow: { ...row, backgroundColor: colors['primary-backdrop'] } };
};

const firstLine: ViewStyle = { gap: 8 };
const shrinking: ViewStyle = { flexShrink: 1 };
const tagGap: ViewStyle = { width: 12 };

const PickMark = ({ isIncluded }: { isIncluded: boolean }) => (
  <Icon
    icon={isIncluded ? 'faSolidCircleCheck' : 'faRegularCirclePlus'}
    size="XXXXL"
    textTheme={isIncluded ? TextTheme.PrimaryColor : TextTheme.Placeholder}
  />
);

/** One security of the search. */
export const SearchRow = memo(
  ({ item, isLoading = false, isHighlighted = false, isIncluded, onPress }: SearchRowProps) => {
    const { styles } = useTheme(getStyles);
    if (isLoading) return <SearchRowLoader />;
    const { ticker, name, category, country, exchange } = item;
    const exchangeCode = typeof exchange === 'string' ? exchange.toUpperCase() : '';
    const isPicking = isIncluded !== undefined;
    return (
      <Flex
        aria-checked={isIncluded}
        aria-label={[ticker, name, exchangeCode, category].filter(Boolean).join(', ')}
        horizontal
        onPress={() => onPress(item)}
        padding={[4, 16]}
        role={isPicking ? 'checkbox' : 'button'}
        style={isHighlighted ? styles.highlightedRow : styles.row}
        width="Fill"
      >
        <Flex alignItems="flex-start" flex={1}>
          <Flex horizontal style={firstLine}>
            <TextLabel fontWeight="Medium" numberOfLines={1} size="XXL">
              {ticker}
            </TextLabel>
            {!!country && (
              <Flex radius={2}>
                <Flag country={country} height={12} width={17} />
              </Flex>
            )}
            <View style={shrinking}>
              <TextLabel numberOfLines={1} size="S" textTheme="Placeholder">
                {exchangeCode}
              </TextLabel>
            </View>
          </Flex>
          <TextLabel numberOfLines={1} size="L" textTheme="Secondary">
            {name}
          </TextLabel>
        </Flex>
        <View style={tagGap} />
        {!!category && (
          <Tag label={category} size="S" variant={isHighlighted ? 'default' : 'secondary'} />
        )}
        {isPicking && (
          <>
            <View style={tagGap} />
            <PickMark isIncluded={isIncluded} />
          </>
        )}
      </Flex>
    );
  },
);
SearchRow.displayName = 'SearchRow';
