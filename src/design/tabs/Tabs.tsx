import { useEffect, useRef, useState } from 'react';
import { FlatList, type ViewStyle, type ViewToken } from 'react-native';
import { useSteadyCallback } from '../hooks/useSteadyCallback';
import { useTheme } from '../hooks/useTheme';
import { useHorizontalWheel } from '../scroll/useHorizontalWheel';
import { Tab } from './Tab';
import type { TabItem } from './tabStyles';

interface TabsProps {
  items: readonly TabItem[];
  selectedItemKey?: string;
  setSelectedItemKey: (key: string) => void;
}

/** At both ends of the row. Twice as much stays free beside a tab that is scrolled to. */
export const HORIZONTAL_PADDING = 12;

const VIEWABILITY = { itemVisiblePercentThreshold: 100, minimumViewTime: 0 };

const getStyles = () => ({
  row: { flexGrow: 0, maxWidth: '100%' } satisfies ViewStyle,
  content: { paddingHorizontal: HORIZONTAL_PADDING } satisfies ViewStyle,
});

/** A row of tabs that scrolls sideways and keeps the chosen one in view. */
export const Tabs = ({ items, selectedItemKey, setSelectedItemKey }: TabsProps) => {
  const { styles } = useTheme(getStyles);
  const list = useRef<FlatList<TabItem>>(null);
  useHorizontalWheel(list);
  const [initialKey] = useState(selectedItemKey);
  const visibleKeys = useRef<string[]>([]);
  const isPlaced = useRef(false);
  const markPlaced = () => {
    isPlaced.current = true;
  };

  const scrollToKey = useSteadyCallback((key: string, isForward: boolean) => {
    const index = items.findIndex(item => item.key === key);
    if (index >= 0) {
      const margin = 2 * HORIZONTAL_PADDING;
      list.current?.scrollToIndex({
        index,
        viewPosition: isForward ? 1 : 0,
        viewOffset: isForward ? -margin : margin,
      });
    }
  });

  const showSelected = useSteadyCallback(() => {
    if (selectedItemKey) scrollToKey(selectedItemKey, false);
  });
  useEffect(showSelected, [items, showSelected]);
  useEffect(() => {
    const keys = visibleKeys.current;
    if (selectedItemKey && keys.length > 0 && !keys.includes(selectedItemKey)) {
      const positionOf = (key: string) => items.findIndex(item => item.key === key);
      scrollToKey(selectedItemKey, positionOf(selectedItemKey) > positionOf(keys[keys.length - 1]));
    }
  }, [items, selectedItemKey, scrollToKey]);

  // The list allows no other handler later.
  const handleVisible = useSteadyCallback(({ viewableItems }: { viewableItems: ViewToken[] }) => {
    visibleKeys.current = viewableItems.map(({ key }) => key);
    // A late first report, or one after a screen that has hidden the row, must not move it back.
    if (isPlaced.current) return;
    markPlaced();
    // On phones that report comes with the layout of the first tab, just before that of the others.
    if (initialKey) requestAnimationFrame(() => scrollToKey(initialKey, false));
  });

  return (
    <FlatList
      ref={list}
      contentContainerStyle={styles.content}
      data={items}
      extraData={selectedItemKey}
      horizontal
      initialNumToRender={items.length}
      keyExtractor={({ key }) => key}
      onScroll={markPlaced}
      // A tab that is not laid out yet cannot be scrolled to; it is once the row has been measured.
      onScrollToIndexFailed={() => {}}
      onViewableItemsChanged={handleVisible}
      renderItem={({ item }) => (
        <Tab
          isActive={item.key === selectedItemKey}
          item={item}
          setActiveItem={({ key }) => setSelectedItemKey(key)}
        />
      )}
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      viewabilityConfig={VIEWABILITY}
    />
  );
};
