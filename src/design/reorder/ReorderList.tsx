import {
  type ReactElement,
  type ReactNode,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  type RefreshControlProps,
  type Role,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable, { type SortableGridDragEndParams } from 'react-native-sortables';
import { useSteadyCallback } from '../hooks/useSteadyCallback';
import { dropIdleShadows } from './dropIdleShadows';
import { moveItem } from './moveItem';
import { usePressGuard } from './usePressGuard';

export interface Reordering<Item> {
  /** All items in their new order. */
  items: Item[];
  from: number;
  to: number;
}

export interface ReorderListProps<Item> {
  items: readonly Item[];
  /** Must not depend on the item's position. */
  getKey: (item: Item) => string;
  /** `onPress` leads to `onItemPress`. A new function draws all rows again. */
  renderItem: (item: Item, onPress: () => void) => ReactElement;
  /** With "grip" a row is dragged by its `ReorderGrip`; one without only makes way for others. */
  dragBy: 'grip' | 'longPress';
  /** The least that a row measures. It only decides when more rows are drawn. */
  rowHeight: number | ((item: Item) => number);
  /** Also for a drag that ends where it began. The new order must come back as `items`. */
  onDragEnd: (reordering: Reordering<Item>) => void;
  /** Not called for the press that ends a drag. */
  onItemPress?: (item: Item) => void;
  /** Of the row that is dragged. */
  activeScale?: number;
  /** Scroll with the rows, but take no part in their order. */
  header?: ReactNode;
  footer?: ReactNode;
  refreshControl?: ReactElement<RefreshControlProps>;
  /** What the rows are together, for screen readers. */
  role?: Role;
}

/** The grid draws every row it is given, so it gets them in batches. */
const BATCH = 20;
const LOOK_AHEAD = 300;

/** How much wider a dragged row may get: with more, the edges of a tablet cut off its icons. */
const MOST_GROWTH = 20;

const ACTIVATION = {
  // A finger on a grip means nothing else, however fast it moves.
  grip: { customHandle: true, dragActivationDelay: 0, dragActivationFailOffset: Infinity },
  longPress: { dragActivationDelay: 300, dragActivationFailOffset: 8 },
};

const fill: ViewStyle = { flex: 1 };
const grow: ViewStyle = { flexGrow: 1 };

/** A scrolling list whose rows are put in order by dragging. */
export const ReorderList = <Item,>({
  items,
  getKey,
  renderItem,
  dragBy,
  rowHeight,
  onDragEnd,
  onItemPress,
  activeScale = 1.05,
  header,
  footer,
  refreshControl,
  role,
}: ReorderListProps<Item>) => {
  const scrollRef = useAnimatedRef<Animated.ScrollView>();
  const { width } = useWindowDimensions();
  const guard = usePressGuard();
  useEffect(dropIdleShadows, []);
  const [count, setCount] = useState(BATCH);
  const data = useMemo(() => items.slice(0, count), [items, count]);
  // A new batch sends the dragged row back to its first place until it moves on, and it may be let
  // go just then. The grid cannot be told better: a browser ends the drag of a node that is moved.
  const reached = useRef<number>(undefined);

  // Not by the content's height: that lags behind new rows, and all would be drawn at once.
  const drawDownTo = (bottom: number) => {
    let height = 0;
    const last = items.findIndex(item => {
      height += typeof rowHeight === 'number' ? rowHeight : rowHeight(item);
      return height > bottom + LOOK_AHEAD;
    });
    const needed = Math.ceil((last < 0 ? items.length : last + 1) / BATCH) * BATCH;
    if (needed > count) setCount(needed);
  };

  const endDrag = ({ key, toIndex }: SortableGridDragEndParams<Item>) => {
    guard.onDragEnd();
    const to = reached.current ?? toIndex;
    reached.current = undefined;
    // By its key: the items may have changed since the drag began.
    const from = items.findIndex(item => getKey(item) === key);
    if (from >= 0) onDragEnd({ items: moveItem(items, from, to), from, to });
  };

  const press = useSteadyCallback((item: Item) => {
    if (!guard.isPressOfDrag()) onItemPress?.(item);
  });
  const renderRow = useCallback(
    ({ item }: { item: Item }) => renderItem(item, () => press(item)),
    [renderItem, press],
  );

  const viewHeight = useRef(0);
  const offset = useRef(0);
  const drawWhatIsNear = () => drawDownTo(offset.current + viewHeight.current);

  return (
    <Animated.ScrollView
      contentContainerStyle={grow}
      onContentSizeChange={drawWhatIsNear}
      onLayout={({ nativeEvent }) => {
        viewHeight.current = nativeEvent.layout.height;
        drawWhatIsNear();
      }}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
        drawWhatIsNear();
      }}
      ref={scrollRef}
      refreshControl={refreshControl}
      scrollEventThrottle={16}
      style={fill}
    >
      {header}
      <View onStartShouldSetResponderCapture={guard.onTouchBegin} role={role}>
        <Sortable.Grid
          {...ACTIVATION[dragBy]}
          activeItemOpacity={0.8}
          activeItemScale={Math.min(activeScale, 1 + MOST_GROWTH / width)}
          columns={1}
          data={data}
          enableActiveItemSnap={false}
          inactiveItemOpacity={1}
          itemEntering={null}
          itemExiting={null}
          keyExtractor={getKey}
          onDragEnd={endDrag}
          onDragStart={guard.onDragStart}
          onOrderChange={({ toIndex }) => (reached.current = toIndex)}
          overDrag="vertical"
          renderItem={renderRow}
          scrollableRef={scrollRef}
        />
      </View>
      {count >= items.length && footer}
    </Animated.ScrollView>
  );
};
