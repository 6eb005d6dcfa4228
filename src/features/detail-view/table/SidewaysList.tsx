import { type PropsWithChildren, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { Platform, type ScrollView, StyleSheet } from 'react-native';
import Animated, {
  scrollTo,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { useHorizontalWheel } from '../../../design/scroll/useHorizontalWheel';

export const HEADER_LIST_ID = 'header';

/** What the header and all sections share. Nothing here ever redraws anything. */
export interface SharedOffset {
  scrollX: SharedValue<number>;
  /** The list that writes the offset, and when it was last touched or moved. */
  leader: SharedValue<{ id: string; at: number }>;
}

export const useSharedOffset = (): SharedOffset => {
  const scrollX = useSharedValue(0);
  const leader = useSharedValue({ id: '', at: 0 });
  return useMemo(() => ({ scrollX, leader }), [scrollX, leader]);
};

/** After this many milliseconds without a touch or a move, no list is still gliding. */
const REST_TIME = 300;

const isBrowser = Platform.OS === 'web';
const NO_LIST = { current: null };

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1 },
});

interface SidewaysListProps {
  /** `HEADER_LIST_ID`, or the key of a section. */
  id: string;
  offset: SharedOffset;
}

/** Columns that scroll sideways as one with all others of the table. The last touched list leads. */
export const SidewaysList = ({
  id,
  offset: { scrollX, leader },
  children,
}: PropsWithChildren<SidewaysListProps>) => {
  const list = useAnimatedRef<ScrollView>();
  const isHeader = id === HEADER_LIST_ID;
  /** Where this list was last sent. */
  const followedX = useSharedValue(0);
  const widths = useRef({ list: 0, content: 0 });

  const takeLead = useCallback(() => {
    'worklet';
    leader.set({ id, at: Date.now() });
  }, [id, leader]);

  const handleScroll = useAnimatedScrollHandler({
    onBeginDrag: takeLead,
    onScroll: ({ contentOffset: { x }, layoutMeasurement }) => {
      // Behind another screen the browser measures everything as 0.
      if (layoutMeasurement.width === 0) return;
      const { id: leaderId, at } = leader.get();
      if (leaderId !== id) {
        // A follower never writes: its offsets are old ones, and the others would tremble.
        if (Math.abs(x - followedX.get()) < 1) return;
        // It has moved by itself. Either it still glides from when it led, and must stop, or a
        // screen reader or the Tab key has moved it without a touch.
        if (Date.now() - at < REST_TIME) {
          scrollTo(list, scrollX.get(), 0, false);
          return;
        }
      }
      takeLead();
      followedX.set(x);
      scrollX.set(x);
    },
  });

  useAnimatedReaction(
    () => scrollX.get(),
    x => {
      if (leader.get().id === id) return;
      followedX.set(x);
      scrollTo(list, x, 0, false);
    },
  );

  const join = () => {
    const x = scrollX.get();
    followedX.set(x);
    list.current?.scrollTo({ x, animated: false });
  };
  // eslint-disable-next-line react-hooks/exhaustive-deps
  useLayoutEffect(join, []);

  const resize = (sizes: Partial<typeof widths.current>) => {
    const { list: width, content } = Object.assign(widths.current, sizes);
    // With fewer columns or a wider window there is less to scroll.
    const end = Math.max(0, content - width);
    if (isHeader && content > 0 && scrollX.get() > end) scrollX.set(end);
    join();
  };

  // A mouse has little else to scroll sideways with than its wheel and the header's scroll bar.
  useHorizontalWheel(isHeader ? list : NO_LIST);
  const browserProps = isBrowser && { onWheel: takeLead, onPointerDown: takeLead };

  return (
    <Animated.ScrollView
      {...browserProps}
      ref={list}
      bounces={false}
      contentContainerStyle={styles.content}
      horizontal
      onContentSizeChange={content => content > 0 && resize({ content })}
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && resize({ list: layout.width })}
      onScroll={handleScroll}
      onTouchStart={takeLead}
      overScrollMode="never"
      showsHorizontalScrollIndicator={isBrowser && isHeader}
      style={styles.list}
      tabIndex={-1}
      testID={`sideways-${id}`}
    >
      {children}
    </Animated.ScrollView>
  );
};
