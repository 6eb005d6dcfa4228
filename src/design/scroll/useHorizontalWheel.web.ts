import { useCallback, type Ref } from 'react';
import type { ScrollView } from 'react-native';

const LINE_HEIGHT = 16;

const handleWheel = (event: WheelEvent) => {
  const row = event.currentTarget as HTMLElement;
  if (event.ctrlKey || Math.abs(event.deltaX) >= Math.abs(event.deltaY)) {
    return;
  }
  const delta = event.deltaY * (event.deltaMode === WheelEvent.DOM_DELTA_LINE ? LINE_HEIGHT : 1);
  const end = row.scrollWidth - row.clientWidth;
  const isAtEnd = delta > 0 ? row.scrollLeft >= end - 1 : row.scrollLeft <= 0;
  if (!isAtEnd) {
    event.preventDefault();
    row.scrollLeft += delta;
  }
};

/** The ordinary wheel moves a row that scrolls sideways; at its end the page scrolls on. */
export const useHorizontalWheel = (): Ref<ScrollView> =>
  useCallback((row: ScrollView | null) => {
    const node = row?.getScrollableNode() as HTMLElement | undefined;
    // React's own wheel listeners cannot keep the page from scrolling.
    node?.addEventListener('wheel', handleWheel, { passive: false });
    return () => node?.removeEventListener('wheel', handleWheel);
  }, []);
