// No screen uses this yet.
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollView as ScrollViewHandle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { Flex } from '../layout/Flex';
import { useHorizontalWheel } from '../scroll/useHorizontalWheel';
import { Pager } from './Pager';

interface CarouselProps<Page> {
  pages: readonly Page[];
  /** Read once, when the first pages are shown. */
  initialPage?: number;
  /** Draws one page, which fills the window's width. */
  renderPage: (page: Page, index: number) => ReactNode;
  /** Between the pages and the dots. */
  children?: ReactNode;
  onPageChange?: (page: Page, index: number) => void;
}

type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

const isBrowser = Platform.OS === 'web';
/** A browser never says that a swipe has come to rest: so long without a scroll event counts. */
const REST_DELAY = 100;
const strip: ViewStyle = { flexGrow: 0 };

const limit = (index: number, pageCount: number) =>
  pageCount === 0 ? undefined : Math.min(Math.max(index, 0), pageCount - 1);

/** Pages through views as wide as the window. */
export const Carousel = <Page,>({
  pages,
  initialPage = 0,
  renderPage,
  children,
  onPageChange,
}: CarouselProps<Page>) => {
  const { width } = useWindowDimensions();
  const scrollView = useRef<ScrollViewHandle>(null);
  useHorizontalWheel(scrollView, width);
  const [currentPage, setCurrentPage] = useState(() => limit(initialPage, pages.length));

  const latest = useRef({ pages, width, currentPage, onPageChange });
  useEffect(() => {
    latest.current = { pages, width, currentPage, onPageChange };
  });

  const scrollToPage = (page: number) =>
    scrollView.current?.scrollTo({ x: page * latest.current.width, animated: false });

  const isStarted = useRef(false);
  const pageCount = pages.length;
  useEffect(() => {
    if (isStarted.current || pageCount === 0) {
      setCurrentPage(current => limit(current ?? 0, pageCount));
      return;
    }
    isStarted.current = true;
    const page = limit(initialPage, pageCount) ?? 0;
    setCurrentPage(page);
    if (initialPage !== 0) {
      scrollToPage(page);
      latest.current.onPageChange?.(latest.current.pages[page], page);
    }
    // The initial page counts once.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [pageCount]);

  // In a resized window the page in view stays.
  const lastWidth = useRef(width);
  useEffect(() => {
    if (lastWidth.current !== width) {
      lastWidth.current = width;
      scrollToPage(latest.current.currentPage ?? 0);
    }
  }, [width]);

  const scrollHandlers = useMemo(() => {
    const settle = (offset: number) => {
      const { pages: allPages, width: pageWidth, currentPage: lastPage } = latest.current;
      const page = limit(Math.round(offset / pageWidth), allPages.length);
      if (page !== undefined && page !== lastPage) {
        setCurrentPage(page);
        latest.current.onPageChange?.(allPages[page], page);
      }
    };
    if (!isBrowser) {
      const handleRest: ScrollHandler = event => settle(event.nativeEvent.contentOffset.x);
      return { onMomentumScrollEnd: handleRest };
    }
    let restTimer: ReturnType<typeof setTimeout>;
    const handleScroll: ScrollHandler = event => {
      const { x } = event.nativeEvent.contentOffset;
      clearTimeout(restTimer);
      restTimer = setTimeout(() => settle(x), REST_DELAY);
    };
    return { onScroll: handleScroll, scrollEventThrottle: 16 };
  }, []);

  return (
    <>
      <ScrollView
        // The two kits disagree on the type of what they hand out.
        ref={scrollView as never}
        {...scrollHandlers}
        contentContainerStyle={{ width: width * pageCount }}
        decelerationRate={0}
        disableIntervalMomentum
        horizontal
        // The browser kit knows no intervals, phones would take the strip's own width for a page.
        pagingEnabled={isBrowser}
        showsHorizontalScrollIndicator={false}
        snapToInterval={isBrowser ? undefined : width}
        style={strip}
      >
        {pages.map((page, index) => (
          <View key={index} style={{ width, flexDirection: 'row' }}>
            {renderPage(page, index)}
          </View>
        ))}
      </ScrollView>
      {children}
      <Flex horizontal justifyContent="center" padding={[12, 0]}>
        <Pager currentPage={currentPage} totalPages={pageCount} />
      </Flex>
    </>
  );
};
